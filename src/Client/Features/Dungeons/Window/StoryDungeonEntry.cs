namespace Zererizoz.Client;

/// <summary>The way into a story dungeon: free a few times a day, and as often again for an item.</summary>
/// <param name="IsForAdvancement">the advancement popup opens again when the hero is back.</param>
sealed record StoryDungeonEntry(StoryDungeon Dungeon, int Difficulty, bool IsForAdvancement = false)
{
    /// <summary>The extra entries of a day are counted from here.</summary>
    public const int BeforeExtra = 3;

    /// <returns>whether there is one left, for free or for an item.</returns>
    public static bool IsLeftAfter(int playCount) => playCount - BeforeExtra < Config.GameConfig.StoryDungeonEnterCount;

    /// <returns>"" for a difficulty that the player can't choose.</returns>
    public static string GetDifficultyName(int difficulty) => difficulty is >= 1 and <= 3 ? Say($"A07_TXT_{5 + difficulty:000}") : "";

    /// <summary>Enters, or asks whether an item shall pay for it.</summary>
    /// <returns>whether the day has an entry left.</returns>
    public bool Offer(int playCount)
    {
        if (playCount < Config.GameConfig.StoryDungeonEnterCount) Enter();
        else if (PriceOf(playCount) is not { } price) return false;
        else
        {
            string question = Say("A07_TXT_138", price.Name, Dungeon.Name, GetDifficultyName(Difficulty));
            Ui.Confirm(question, () => EnterFor(price));
        }
        return true;
    }

    /// <returns>the item that an extra entry takes; null if the day has no more of them.</returns>
    Item PriceOf(int playCount)
    {
        var row = Config.StoryDungeonAdditionalEnterList.Find(row => row.Difficulty == Difficulty && row.Turn == playCount - BeforeExtra + 1);
        return row != null && IsLeftAfter(playCount) ? Config.ItemList.Find(row.ItemId) : null;
    }

    /// <summary>The server takes the item when the hero arrives.</summary>
    void EnterFor(Item price)
    {
        if (Hero.GetItemCount(price.ItemId) > 0) Enter();
        else Ui.Tell("A07_TXT_139");
    }

    void Enter()
    {
        if (GameUI.HasHero(out var control) && control.RefusesOrders()) return;
        (Hero.ContinentId, Hero.StoryDungeonId, Hero.StoryDungeonDifficultyLevel) = (Dungeon.ContinentId, Dungeon.StoryDungeonId, Difficulty);
        Hero.EnterDungeonByAdvanceQuest = IsForAdvancement;
        Ui.Run(Ui.SceneChanger.LoadScene, Dungeon.SceneName);
    }
}
