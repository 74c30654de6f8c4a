namespace Zererizoz.Client;

/// <summary>An item that can be made, and what it takes.</summary>
/// <param name="SuccessRate">of 10000.</param>
public sealed record MadeItem(int ItemId, Bill Bill, Action Send, int SuccessRate = 10_000);

/// <summary>A tab that makes one of several items. The player picks it from a list at the right, and a second tap drops it.</summary>
public abstract partial class ItemListDisplay : ItemMakingDisplay
{
    [Child("SlotTopCenter")] WorkSlot slot;
    [Child("ImageMidBg/TextDescription")] SceneObject description;
    [Child("ImageMidBg/Resource")] SceneObject resources;
    [Child("MakingList/Slots")] Rows list;

    /// <summary>0 while none is chosen.</summary>
    int chosenId;

    /// <summary>All that can be made, in the order of the list.</summary>
    protected abstract IEnumerable<MadeItem> Offered { get; }

    public override void InitDisplay()
    {
        chosenId = 0;
        list.Choose(-1);
        base.InitDisplay();
    }

    protected override void Draw()
    {
        MadeItem[] items = [.. Offered];
        list.Show(items, (AdjuvantRow row, MadeItem item) => row.Fill(Config.ItemList.Get(item.ItemId), Describe(item.Bill)), chosen: Choose);
        var made = Array.Find(items, item => item.ItemId == chosenId);
        (description.Active, resources.Active) = (made == null, made != null);
        ShowTerms(made?.Bill.Price ?? new(Money.TotalGold, 0), made == null ? "" : Say("A05_TXT_006", made.SuccessRate / 100.0));
        if (made == null)
        {
            slot.ShowEmpty(isAwaited: true);
            return;
        }
        slot.ShowItem(made.ItemId);
        foreach (var (index, material) in resources.GetInChildren<ResourceSlot>(hidden: true).Index())
            material.Show(made.Bill.Resources.ElementAtOrDefault(index), "A05_TXT_184");
    }

    /// <summary>Where a line ends, a name takes its numbers along.</summary>
    static string Describe(Bill bill)
    {
        const char unbreakable = '\u00A0';
        return string.Join("   ", bill.Resources.Select(resource =>
            resource.ItemName + $"  {ResourceSlot.CountText("A05_TXT_184", resource)}".Replace(' ', unbreakable)));
    }

    void Choose(MadeItem item)
    {
        chosenId = chosenId == item.ItemId ? 0 : item.ItemId;
        if (chosenId == 0) list.Choose(-1);
        Draw();
    }

    protected override void Apply()
    {
        if (Offered.FirstOrDefault(item => item.ItemId == chosenId) is { } made) Make(made.ItemId, made.Bill, made.Send);
        else Ui.Tell("A05_TXT_187");
    }
}
