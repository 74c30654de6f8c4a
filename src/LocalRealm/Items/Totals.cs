namespace Zererizoz.LocalRealm;

/// <summary>Items that raise a total of the hero, each by its first value.</summary>
sealed class Totals : Feature
{
    const int NotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        // Money
        Earn<UseGoldBarCommandBody, UseGoldBarResponseBody>(20, Currency.Gold, self => new() { date = Today, ownGold = self.ownGold });
        Earn<UseGoldPocketCommandBody, UseGoldPocketResponseBody>(25, Currency.Gold, self => new() { date = Today, ownGold = self.ownGold });
        Earn<UseOwnDiaPocketCommandBody, UseOwnDiaPocketResponseBody>(30, Currency.Dia, self => new() { date = Today, ownDia = self.ownDia });
        Earn<UseBonusDiaPocketCommandBody, UseBonusDiaPocketResponseBody>(48, Currency.Dia, self => new() { date = Today, dia = self.dia }, isBound: false);

        // Materials
        Earn<UseMagicPowderBundleCommandBody, UseMagicPowderBundleResponseBody>(28, Currency.MagicPowder, self =>
            new() { date = Today, magicPowder = self.magicPowder });
        Earn<UseStarEssensePocketCommandBody, UseStarEssensePocketResponseBody>(34, Currency.StarEssence, self =>
            new() { date = Today, starEssense = self.starEssense });
        Earn<UseNormalStarEssensePocketCommandBody, UseNormalStarEssensePocketResponseBody>(58, Currency.StarEssence, self =>
            new() { date = Today, starEssense = self.starEssense });
        Earn<UseHeartCommandBody, UseHeartResponseBody>(40, Currency.Hearts, self => new() { date = Today, heart = self.heart });
        Earn<UseBeadPocketCommandBody, UseBeadPocketResponseBody>(38, Currency.BeadPowder, self => new() { date = Today, beadPowder = self.beadPowder });
        Earn<UseBeadPowderCommandBody, UseBeadPowderResponseBody>(41, Currency.BeadPowder, self => new() { date = Today, beadPowder = self.beadPowder });

        // Points
        Earn<UseAchieveSealCommandBody, UseAchieveSealResponseBody>(26, Currency.AchievePoints, self =>
            new() { date = Today, achievePoint = self.achievePoint });
        Earn<UseHighRankAchieveSealCommandBody, UseHighRankAchieveSealResponseBody>(35, Currency.AchievePoints, self =>
            new() { date = Today, achievePoint = self.achievePoint });
        Earn<UseFameSealCommandBody, UseFameSealResponseBody>(27, Currency.FamePoints, self => new() { date = Today, famePoint = self.famePoint });
        Earn<UseHighRankFameSealCommandBody, UseHighRankFameSealResponseBody>(36, Currency.FamePoints, self =>
            new() { date = Today, famePoint = self.famePoint });
        Restore<UseAtonePotionCommandBody, UseAtonePotionResponseBody>(39, self => self.pkPoint > 0, (self, gain) =>
            new() { date = Today, pkPoint = self.pkPoint = Math.Max(0, self.pkPoint - gain) }, notNow: 102);

        // Strength
        Restore<UseFPPotionCommandBody, UseFPPotionResponseBody>(33, LacksFP, (self, gain) => new() { date = Today, fp = AddFP(self, gain) }, notNow: 102);
        Restore<UseNormalFPPotionCommandBody, UseNormalFPPotionResponseBody>(57, LacksFP, (self, gain) => new() { date = Today, fp = AddFP(self, gain) });

        void Earn<TCommand, TReply>(int itemType, Currency currency, Func<WPDAccountHero, TReply> reply, bool isBound = true)
            where TCommand : UseItemCommandBody, new() where TReply : ResponseBody, new() => commands.Play<TCommand, TReply>((player, command) =>
                Realm.Use(player.Hero, command, itemType) is { } item && player.Hero.Earn(currency, (long)item.value1 * command.count, isBound)
                    ? reply(player.Hero.Self)
                    : NotNow);

        // Who lacks nothing keeps his potion.
        void Restore<TCommand, TReply>(int itemType, Func<WPDAccountHero, bool> lacks, Func<WPDAccountHero, int, TReply> restore, int notNow = NotNow)
            where TCommand : UseItemCommandBody, new() where TReply : ResponseBody, new() => commands.Play<TCommand, TReply>((player, command) =>
            {
                if (!lacks(player.Hero.Self)) return Guidance.Refuse(player, Guidance.LacksNothing);
                return Realm.Use(player.Hero, command, itemType) is { } item ? restore(player.Hero.Self, item.value1 * command.count) : notNow;
            });
    }

    bool LacksFP(WPDAccountHero self) => self.fp < Realm.Data.TraditionOf(self).maxFP;

    int AddFP(WPDAccountHero self, int gain) => self.fp = Math.Min(self.fp + gain, Realm.Data.TraditionOf(self).maxFP);

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        entry.itemTypeUseCounts = [.. Realm.Today(player.Hero).All(ItemUse.Uses)
            .Select(uses => new PDAccountHeroItemTypeUseCount { itemType = uses.Key, count = uses.Value })];
}
