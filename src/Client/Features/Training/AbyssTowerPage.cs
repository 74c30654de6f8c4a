/*
 * Shows the block of floors around the hero's progress and lets him challenge the next floor or
 * sweep the cleared ones. Init builds the list and raises the event that asks for the tower's
 * record, which UpdateAbyssTowerInfo then shows. Choosing a row leads to ShowFloor, which fills in
 * power and rewards. A sweep goes from AskForSweep through a confirmation to an event, and
 * UpdateAbyssTowerSweep shows its outcome. The progress itself is read afresh from Hero and Config
 * each time.
 */
namespace Zererizoz.Client;

/// <summary>The tower's lobby: some twenty floors about the hero's next one, their rewards, the challenge and the daily sweep.</summary>
public sealed partial class AbyssTowerPage : TrainingPage
{
    /// <summary>
    /// ListedFloors is both the length of the list and the size of the blocks that Bottom and the
    /// scroll position are reckoned in.
    /// </summary>
    const int ListedFloors = 20, SweepsADay = 1;

    [Child("Section0/ImageBanner/TextTopRecord/TextFloor")] Text topRecord;
    [Child("Section0/ImageBanner/TextMyRecord/TextFloor")] Text ownRecord;
    [Child("Section0/ScrollView")] Rows floors;
    [Child("Section1/ImageFloorNumberBg/TextFloorNumber/Text")] Text number;
    [Child("Section1/TextRecommand/Text")] Text power;
    [Child("Section2/Reward")] FloorReward sweepReward;
    [Child("Section2/FirstReward")] FloorReward firstReward;
    [Child("Section3/TextCount")] Text sweeps;
    [Child("ButtonClear")] Button sweep;
    [Child("ButtonChallenge")] Button challenge;

    readonly WindowPart<SweepResult> result = new(PopupTrainingControl.Bundle, "PopupSweepResult");

    static List<AbyssTowerFloor> Floors => Config.AbyssTower.AbyssTowerFloorList;
    static int Cleared => Hero.AbyssTowerFloor;
    /// <summary>
    /// Cleared is a count and floors are numbered from 1, so reaching the list's Count means that
    /// no floor is left.
    /// </summary>
    static bool IsAtTop => Cleared >= Floors.Count;

    /// <summary>The list's last floor and its first, which is the highest. At the top, these are the tower's last ones.</summary>
    static int Bottom => IsAtTop ? Math.Max(Floors.Count - ListedFloors, 0) + 1 : Cleared - Cleared % ListedFloors + 1;
    /// <summary>
    /// With 50 floors and 45 cleared, Bottom is 45 - 5 + 1 = 41 and Top is 50, cut from 60. With 20
    /// cleared they are 21 and 40. With all 50 cleared they are 31 and 50.
    /// </summary>
    static int Top => Math.Min(Bottom + ListedFloors - 1, Floors.Count);

    protected override void Init()
    {
        (ownRecord.Content, sweep.IsInteractable) = ($"{Cleared}", Cleared >= 1);
        ShowSweeps();
        sweep.Does(AskForSweep);
        challenge.Does(Challenge);
        // Reversed so that the highest floor comes first. Row 0 is therefore Top, and a floor's
        // row is Top minus its number, which Activate relies on.
        floors.Show(Enumerable.Range(Bottom, Top - Bottom + 1).Reverse(), (TowerFloor row, int floor) => row.Show(floor, Cleared), chosen: ShowFloor);
        Window.AbyssTowerInfoEvent.Raise();
    }

    /// <summary>A hero who has just finished a block of floors has none of them in the list.</summary>
    public override void Activate()
    {
        // Picks the last cleared floor, or floor 1 if none is cleared. With 45 of 100 cleared, Top
        // is 60 and row 15 is chosen. With 20 cleared, Top is 40 and the index 20 lies past the
        // last row, 19, so ShowFloor is called directly to fill the details anyway.
        int floor = Math.Max(Math.Min(Cleared, Floors.Count), 1);
        floors.Choose(Top - floor);
        ShowFloor(floor);
        // 0 is the bottom of the list and 1 its top. With 45 cleared this is 5 / 20 = 0.25;
        // without the cast the whole-number division would give 0.
        floors.Get<ScrollView>().VerticalPosition = IsAtTop ? 1 : (float)(Cleared % ListedFloors) / ListedFloors;
    }

    void ShowFloor(int floorNo)
    {
        // For a number that has no floor, the details shown before stay as they are.
        if (Floors.Find(floor => floor.Floor == floorNo) is not { } shown) return;
        (number.Content, power.Content) = (Say("A09_TXT_049", floorNo), $"{shown.RecommendPower:n0}");
        sweepReward.Show(shown.SweepItemId, shown.SweepItemCount, shown.SweepOwnGold, shown.SweepStarEssense);
        firstReward.Show(shown.ClearItemId, shown.ClearItemCount, shown.ClearOwnGold, shown.ClearStarEssense);
    }

    public void UpdateAbyssTowerInfo(int topFloor) => topRecord.Content = $"{topFloor}";

    /// <summary>
    /// Once the last floor is cleared there is no next one to enter, so the player only gets a
    /// message.
    /// </summary>
    void Challenge()
    {
        if (IsAtTop) Toast("A09_TXT_090");
        else Window.AbyssTowerEnterEvent.Raise();
    }

    // --- The sweep ---

    void ShowSweeps() => sweeps.Content = Dye.RedIf(Hero.AbyssTowerSweepCount >= SweepsADay, Say("A09_TXT_053", Hero.AbyssTowerSweepCount, SweepsADay));

    /// <summary>
    /// Only redraws the count; AbyssTower.EndDay is what sets it back to 0.
    /// </summary>
    protected override void BeginDay() => ShowSweeps();

    void AskForSweep()
    {
        // The day's limit is tested before the question, so that nobody confirms a sweep he can't
        // make.
        if (Hero.AbyssTowerSweepCount >= SweepsADay) Toast("A09_TXT_084");
        else Window.OpenAlertPopup(Say("A09_TXT_060", Cleared), () =>
        {
            Window.AbyssTowerSweepEvent.Raise();
            Window.CloseAlertPopup();
        });
    }

    /// <summary>
    /// Expects the hero's sweep count to be updated already. The count is redrawn even if no result
    /// dialog is awaited.
    /// </summary>
    public void UpdateAbyssTowerSweep()
    {
        ShowSweeps();
        if (result.IsAwaited) result.Show(Window.Dialogs).Show(Floors.FindAll(floor => floor.Floor <= Cleared));
    }
}

/// <summary>A floor in the list. Those above the next one are locked.</summary>
public sealed partial class TowerFloor : Behaviour
{
    [Child("Text")] Text number;
    [Child("ImageLock")] SceneObject padlock;
    [Child("ImageClear")] SceneObject tick;

    public void Show(int floor, int cleared)
    {
        // With 5 floors cleared, 1 to 5 are open and ticked, 6 is open and has the gradient, and
        // from 7 on they are locked and show no number.
        bool isOpen = Get<Button>().IsInteractable = floor <= cleared + 1;
        (Name, number.Content) = ($"Floor{floor}", isOpen ? Say("A09_TXT_049", floor) : "");
        (padlock.Active, tick.Active, number.Get<Gradient>().Enabled) = (!isOpen, floor <= cleared, floor == cleared + 1);
    }
}

/// <summary>What a floor gives.</summary>
public sealed partial class FloorReward : Behaviour
{
    [Child("ImageItemBg0")] ThingCell item;
    [Child("ImageGoldBg/Text")] Text gold;
    [Child("ImageStarBg/Text")] Text essence;

    public void Show(int itemId, int count, long ownGold, long starEssence)
    {
        // Without a count there is no item to give, so the cell gets item 0 whatever the row's id
        // is.
        item.ShowItem(count > 0 ? itemId : 0, count);
        (gold.Content, essence.Content) = ($"{ownGold:n0}", $"{starEssence:n0}");
    }
}

/// <summary>All that the swept floors have given.</summary>
public sealed partial class SweepResult : ClosableDialog
{
    const string Sheet = "PopupBackground/Display/";

    [Child(Sheet + "TextRewardBg")] Text heading;
    [Child(Sheet + "TextGold/TextValue")] Text gold;
    [Child(Sheet + "TextStarEssense/TextValue")] Text essence;
    [Child(Sheet + "ItemList")] Rows items;
    [Child("PopupBackground/ButtonApply")] Button apply;

    /// <summary>
    /// Gold and essence are added up as long, because the sum of many int rewards could overflow,
    /// and Sum throws when it does.
    /// </summary>
    public void Show(List<AbyssTowerFloor> swept)
    {
        heading.Content = Say("A09_TXT_089", Hero.AbyssTowerFloor);
        (gold.Content, essence.Content) = ($"{swept.Sum(floor => (long)floor.SweepOwnGold):n0}", $"{swept.Sum(floor => (long)floor.SweepStarEssense):n0}");
        // Floors that give the same item share a row: 2 from one floor and 3 from another show as
        // 5. Floors without an item or a count are left out.
        var kinds = swept.Where(floor => floor.SweepItemId != 0 && floor.SweepItemCount > 0).GroupBy(floor => floor.SweepItemId, floor => floor.SweepItemCount);
        items.Show(kinds, (SweptItem row, IGrouping<int, int> kind) => row.Show(kind.Key, kind.Sum()));
        apply.Does(Hide);
    }
}

public sealed partial class SweptItem : Behaviour
{
    [Child("ImageItem")] ThingCell cell;
    [Child("TextCount")] Text caption;

    public void Show(int itemId, int count)
    {
        cell.ShowItem(itemId);
        // An unknown item leaves the name empty, but the count still stands on the second line.
        caption.Content = Config.ItemList.Find(itemId)?.Name + "\n" + Say("A21_TXT_086", count);
    }
}
