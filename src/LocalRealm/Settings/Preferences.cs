/*
 * Registers commands that copy a player's settings from the command body straight onto the hero's
 * Self and answer with an empty body. Each handler writes its group of flags whole and checks
 * nothing, so it has no refusal to give. The settings belong to the hero in play, including those
 * that arrive under the name of account preferences.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What a player chose to pick up, to refuse and to be told.</summary>
sealed class Preferences : Feature
{
    public override void Add(RealtimeCommands commands)
    {
        commands.Play<LootingBattleSettingCommandBody, LootingBattleSettingResponseBody>((player, command) =>
        {
            // The command carries the full set of flags, and all ten are overwritten. To change
            // one choice, the sender has to repeat the other nine as they were.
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
        // Answered so that the command has a reply; its content is discarded and nothing is
        // stored.
        commands.Play<PingLogAddCommandBody, PingLogAddResponseBody>((_, _) => new PingLogAddResponseBody());
    }
}
