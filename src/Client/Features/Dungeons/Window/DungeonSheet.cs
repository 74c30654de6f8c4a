namespace Zererizoz.Client;

/// <summary>What the player reads before he enters a dungeon: entries, power, best times and rewards.</summary>
public sealed partial class DungeonSheet : ClosableDialog, IWakesFirst
{
    public sealed record BestTime(string Name, int Seconds);

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/Display0/Frame/ImagePrev")] Image picture;
    [Child("PopupBackground/Display0/ImageLimit")] Text entriesLabel;
    [Child("PopupBackground/Display0/ImageLimit/TextValue")] Text entries;
    [Child("PopupBackground/Display0/TextPower/TextValue")] Text power;
    [Child("PopupBackground/Display1/ImageLine0")] BestTimeLine best;
    [Child("PopupBackground/Display1/ImageLine1")] BestTimeLine own;
    [Child("PopupBackground/Display1/Scroll View")] Rows rewards;
    [Child("PopupBackground/ButtonEnter")] public Button Enter;

    public void ShowDungeon(string name, Sprite sprite) => (title.Content, picture.Sprite) = (name, sprite);

    /// <param name="areExtra">the free ones are used up, and these are counted anew.</param>
    public void ShowEntries(int used, int most, bool areExtra = false) => (entriesLabel.Content, entries.Content) =
        (Say(areExtra ? "A07_TXT_904" : "A07_TXT_003"), Dye.RedOrWhite(used >= most, Say("A07_TXT_004", used, most)));

    /// <summary>A tap on a reward opens the item's card.</summary>
    public void ShowDifficulty(int recommendedPower, IEnumerable<AvailableReward> available)
    {
        power.Content = $"{recommendedPower:n0}";
        rewards.Show(available);
    }

    /// <summary>Either is null where there is no record.</summary>
    public void ShowBestTimes(BestTime ofAll, int? ownSeconds)
    {
        best.Show(ofAll, "A07_TXT_047");
        own.Show(ownSeconds is { } seconds ? new(Hero.Name, seconds) : null, "A07_TXT_048");
    }
}

public sealed partial class BestTimeLine : Behaviour
{
    [Child("Text/Text0")] Text holder;
    [Child("Text/Text1")] Text time;
    [Child("Text/Text2")] Text none;

    public void Show(DungeonSheet.BestTime record, string timeKey)
    {
        int seconds = record?.Seconds ?? 0;
        ShowResult(record?.Name, Say(timeKey, $"{seconds / 60:00}", $"{seconds % 60:00}", "00"));
    }

    /// <param name="name">null where there is no record.</param>
    public void ShowResult(string name, string result) =>
        (holder.Content, time.Content, none.Content) = name == null ? ("", "", Say("A07_TXT_117")) : (name, result, "");
}

/// <summary>What a story dungeon's sheet has beyond the others'.</summary>
public sealed partial class StoryDungeonSheet : Behaviour
{
    /// <summary>Difficulty 1 is the first tab.</summary>
    [Child("PopupBackground/Display0/Toggles")] public Tabs Difficulties;
    [Child("PopupBackground/ButtonSweep")] public Button Sweep;
    [Child("PopupBackground/TextSweep")] public Text SweepRule;
    [Child("PopupBackground/ButtonEnter/Text")] public Text EnterCaption;
}
