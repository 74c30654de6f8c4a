using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What a player chose to pick up, to refuse and to be told.</summary>
sealed class Preferences : Feature
{
    public override void Add(RealtimeCommands commands)
    {
        commands.Play<LootingBattleSettingCommandBody, LootingBattleSettingResponseBody>((player, command) =>
        {
            var self = player.Hero.Self;
            (self.isLootGearGrade1, self.isLootGearGrade2) = (command.isLootGearGrade1, command.isLootGearGrade2);
            (self.isLootGearGrade3, self.isLootGearGrade4) = (command.isLootGearGrade3, command.isLootGearGrade4);
            (self.isLootGearGrade5, self.isLootJewel) = (command.isLootGearGrade5, command.isLootJewel);
            (self.isLootPotion, self.isLootGold) = (command.isLootPotion, command.isLootGold);
            (self.isLootMonsterEssense, self.isLootEtc) = (command.isLootMonsterEssense, command.isLootEtc);
            return new LootingBattleSettingResponseBody();
        });
        commands.Play<GamePreferencesSettingCommandBody, GamePreferencesSettingResponseBody>((player, command) =>
        {
            var self = player.Hero.Self;
            (self.partyInviteRefused, self.whisperRefused) = (command.partyInviteRefused, command.whisperRefused);
            (self.tradeRequestRefused, self.dualRequestRefused) = (command.tradeRequestRefused, command.dualRequestRefused);
            return new GamePreferencesSettingResponseBody();
        });
        commands.Play<AccountPreferencesSettingCommandBody, AccountPreferencesSettingResponseBody>((player, command) =>
        {
            var self = player.Hero.Self;
            (self.pushEnabled, self.trainingTimePushEnabled) = (command.pushEnabled, command.trainingTimePushEnabled);
            (self.fieldOfHonorRankingChangePushEnabled, self.receiveMailPushEnabled) = (command.arenaRankingChangePushEnabled, command.receiveMailPushEnabled);
            return new AccountPreferencesSettingResponseBody();
        });
        commands.Play<PingLogAddCommandBody, PingLogAddResponseBody>((_, _) => new PingLogAddResponseBody());
        commands.Play<MoneyBuffUseCommandBody, MoneyBuffUseResponseBody>(BuyBuff);
    }

    /// <summary>A buff that money buys lasts no longer than the hero stays where he is.</summary>
    Reply<MoneyBuffUseResponseBody> BuyBuff(Player player, MoneyBuffUseCommandBody command)
    {
        const int notNow = 101, gold = 1;
        var (gold0, own0, dia0) = (player.Hero.Self.gold, player.Hero.Self.ownGold, player.Hero.Self.dia);
        var buff = Realm.Data.Tables.moneyBuffs.FirstOrDefault(buff => buff.buffId == command.buffId);
        if (buff == null || !(buff.buffId == gold ? player.Hero.PayGold(buff.price) : player.Hero.PayDia(buff.price))) return notNow;
        double part = Realm.Data.Tables.moneyBuffAttrs.First(row => (row.buffId, row.attrId) == (buff.buffId, Attr.PhysicalOffenseAmp)).value / 10_000;
        if (Realm.World.Find(player) is { } person) person.Boost = (part, person.Place, Realm.World.Now + buff.duration);
        var self = player.Hero.Self;
        return new MoneyBuffUseResponseBody
        {
            usedGold = (int)(gold0 - self.gold), usedOwnGold = (int)(own0 - self.ownGold), usedDia = dia0 - self.dia,
        };
    }
}
