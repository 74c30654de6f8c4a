using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Items that raise a total of the hero, each by its first value.</summary>
sealed class Totals : Feature
{
    const int NotNow = 101;

    DateTime Today => Realm.Now.Date;

    public override void Add(RealtimeCommands commands)
    {
        // Money
        Raise<UseGoldBarCommandBody, UseGoldBarResponseBody>(20, (self, gain) => new() { date = Today, ownGold = self.ownGold += gain });
        Raise<UseGoldPocketCommandBody, UseGoldPocketResponseBody>(25, (self, gain) => new() { date = Today, ownGold = self.ownGold += gain });
        Raise<UseOwnDiaPocketCommandBody, UseOwnDiaPocketResponseBody>(30, (self, gain) => new() { date = Today, ownDia = self.ownDia += gain });
        Raise<UseBonusDiaPocketCommandBody, UseBonusDiaPocketResponseBody>(48, (self, gain) => new() { date = Today, dia = self.dia += gain });

        // Materials
        Raise<UseMagicPowderBundleCommandBody, UseMagicPowderBundleResponseBody>(28, (self, gain) =>
            new() { date = Today, magicPowder = self.magicPowder += gain });
        Raise<UseStarEssensePocketCommandBody, UseStarEssensePocketResponseBody>(34, (self, gain) =>
            new() { date = Today, starEssense = self.starEssense += gain });
        Raise<UseNormalStarEssensePocketCommandBody, UseNormalStarEssensePocketResponseBody>(58, (self, gain) =>
            new() { date = Today, starEssense = self.starEssense += gain });
        Raise<UseHeartCommandBody, UseHeartResponseBody>(40, (self, gain) => new() { date = Today, heart = self.heart += gain });
        Raise<UseBeadPocketCommandBody, UseBeadPocketResponseBody>(38, (self, gain) => new() { date = Today, beadPowder = self.beadPowder += gain });
        Raise<UseBeadPowderCommandBody, UseBeadPowderResponseBody>(41, (self, gain) => new() { date = Today, beadPowder = self.beadPowder += gain });

        // Points
        Raise<UseAchieveSealCommandBody, UseAchieveSealResponseBody>(26, (self, gain) =>
            new() { date = Today, achievePoint = self.achievePoint += gain });
        Raise<UseHighRankAchieveSealCommandBody, UseHighRankAchieveSealResponseBody>(35, (self, gain) =>
            new() { date = Today, achievePoint = self.achievePoint += gain });
        Raise<UseFameSealCommandBody, UseFameSealResponseBody>(27, (self, gain) => new() { date = Today, famePoint = self.famePoint += gain });
        Raise<UseHighRankFameSealCommandBody, UseHighRankFameSealResponseBody>(36, (self, gain) =>
            new() { date = Today, famePoint = self.famePoint += gain });
        Raise<UseAtonePotionCommandBody, UseAtonePotionResponseBody>(39, (self, gain) =>
            new() { date = Today, pkPoint = self.pkPoint = Math.Max(0, self.pkPoint - gain) }, refused: 102);

        // Strength
        Raise<UseFPPotionCommandBody, UseFPPotionResponseBody>(33, (self, gain) => new() { date = Today, fp = AddFP(self, gain) }, refused: 102);
        Raise<UseNormalFPPotionCommandBody, UseNormalFPPotionResponseBody>(57, (self, gain) => new() { date = Today, fp = AddFP(self, gain) });

        void Raise<TCommand, TReply>(int itemType, Func<WPDAccountHero, int, TReply> raise, int refused = NotNow)
            where TCommand : UseItemCommandBody, new() where TReply : ResponseBody, new() => commands.Play<TCommand, TReply>((player, command) =>
                Realm.Use(player.Hero, command, itemType) is { } item ? raise(player.Hero.Self, item.value1 * command.count) : refused);
    }

    int AddFP(WPDAccountHero self, int gain) => self.fp = Math.Max(self.fp, Math.Min(self.fp + gain, Realm.Data.TraditionOf(self).maxFP));

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        entry.itemTypeUseCounts = [.. Realm.Today(player.Hero).All(ItemUse.Uses)
            .Select(uses => new PDAccountHeroItemTypeUseCount { itemType = uses.Key, count = uses.Value })];
}
