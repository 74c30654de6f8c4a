namespace Zererizoz.LocalRealm;

/// <summary>What a hero made on the veterans' server has behind him: the story that opens the menus, and the levels before advancing.</summary>
sealed class Veterans : Feature
{
    /// <summary>Of what he wears and of better gear in his bag: the set of enchanted gear holds when he changes it.</summary>
    public const int EnchantLevel = 5;

    const int Grade = 3, BagSlots = 90;

    /// <summary>Veterans of old saves stand here, behind what was then the whole story.</summary>
    const int FormerEnd = 29;

    public override void Open()
    {
        foreach (var hero in Realm.Accounts.Heroes)
            if (hero.ServerId == GameServers.ForVeterans && hero.Of<StoryProgress>().QuestId == FormerEnd) SkipStory(hero);
    }

    /// <summary>He goes on from the step that asks for his first tradition. All menus and modes have opened by then.</summary>
    static void SkipStory(Hero veteran)
    {
        int questId = veteran.Of<StoryProgress>().QuestId = Quests.FirstThat(goal => goal.Count > Levels.OfTradition);
        veteran.Self.lastCompletedMainChapterId = Quests.ChapterBefore(questId).Chapter - 1;
    }

    public override void Outfit(Hero veteran)
    {
        var (data, self) = (Realm.Data, veteran.Self);
        SkipStory(veteran);
        self.openedContinentId = Continents.All.Last(land => land.Chapter <= self.lastCompletedMainChapterId).Id;
        while (self.level < data.Tables.gameConfig.heroAdvanceActivationLevel) veteran.Gain(data, data.LevelOf(self).requiredLevelUpExp);

        int tier = Gears.TierAt(self.level);
        veteran.Gears.RemoveAll(gear => gear.equippedGearSlotId > 0);
        NewGear.Wear(data, veteran, tier, Grade, EnchantLevel);

        (self.gold, self.ownGold, self.dia, self.ownDia) = (50_000_000, 50_000_000, 100_000, 100_000);
        (self.magicPowder, self.starEssense, self.inventorySlotCount) = (500_000, 50_000, BagSlots);
        var bag = new Bag(veteran);
        bag.Put(Items.LargePotion, 200);
        bag.Put(Items.RevivalStone, 20);
    }
}
