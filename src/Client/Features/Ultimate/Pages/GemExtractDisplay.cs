namespace Zererizoz.Client;

/// <summary>Breaks up to ten stacks of gems into pieces. The player registers them in his bag, one by one or all of a kind.</summary>
public sealed partial class GemExtractDisplay : WorkDisplay
{
    [Child("ImageInventory")] BagGrid bag;
    [Child("JamList")] SceneObject stackCells;
    [Child("ToggleList")] SceneObject toggleList;
    [Child("Result/ResultList")] Rows results;

    /// <summary>In the order in which they were registered.</summary>
    readonly List<InventorySlot> registered = [];

    Toggle[] kinds;

    protected override string UseOwnedPath => null;

    PopupUltimateRefineryControl Hub => (PopupUltimateRefineryControl)Page.Hub;

    /// <summary>One for each toggle and each result.</summary>
    static UltimateGemExtractRecipe[] Kinds =>
        [.. Config.UltimateGemExtractRecipeList.DistinctBy(recipe => recipe.UltimateGemPieceId).OrderBy(recipe => recipe.UltimateGemPieceId)];

    /// <returns>null for all that is no gem.</returns>
    static int? PieceOf(InventorySlot slot) =>
        slot.SlotItem is HeroItem item ? Config.UltimateGemExtractRecipeList.Find(item.ItemId)?.UltimateGemPieceId : null;

    protected override void Wake()
    {
        base.Wake();
        kinds = Toggles.In(toggleList);
        kinds.OnChanged(this, SwitchKind);
        bag.Tapped.On(this, ChangeSlot);
        bag.RentalAsked.On(this, () => Hub.BuyRentalBag());
        bag.Decorate = (cell, slot) =>
        {
            cell.ShowTier(slot);
            (cell.IsCovered, cell.IsTicked) = (slot != null && PieceOf(slot) == null, registered.Contains(slot));
        };
    }

    public override void InitDisplay()
    {
        Clear();
        bag.ShowBag(isExtendable: false);
        base.InitDisplay();
    }

    public override void Conclude(HeroGear gear, bool isSuccess) => Clear();

    void Clear()
    {
        registered.Clear();
        foreach (var toggle in kinds) toggle.SetSilently(false);
    }

    // --- Registering ---

    void ChangeSlot(InventorySlot slot)
    {
        if (slot.IsExpired) Ui.Tell("A03_TXT_518");
        if (slot.IsExpired || PieceOf(slot) == null || registered.Count >= Limits.CutStacks) return;
        if (!registered.Remove(slot)) registered.Add(slot);
        Draw();
    }

    void SwitchKind(bool isOn, int index)
    {
        int pieceId = Kinds[index].UltimateGemPieceId;
        InventorySlot[] more = [.. Hero.InventoryList.Where(slot => PieceOf(slot) == pieceId && !slot.IsExpired && !registered.Contains(slot))];
        if (isOn) registered.AddRange(more.Take(Limits.CutStacks - registered.Count));
        else registered.RemoveAll(slot => PieceOf(slot) == pieceId);
        Draw();
    }

    protected override void Draw()
    {
        registered.RemoveAll(slot => !Hero.Has(slot));
        foreach (var (index, cell) in stackCells.Children.Select(child => child.Get<ThingCell>()).Index())
        {
            cell.Show(registered.ElementAtOrDefault(index));
            if (index < registered.Count) cell.Tapped = () => Unregister(index);
        }
        results.Show(Kinds, (SceneObject row, UltimateGemExtractRecipe kind) =>
        {
            row.Need<ThingCell>("Cell").ShowItem(kind.ItemId);
            row.Need<Text>("Text").Content = $"{registered.Where(slot => PieceOf(slot) == kind.UltimateGemPieceId).Sum(slot => slot.Count):n0}";
        });
        bag.Redraw();
    }

    void Unregister(int index)
    {
        registered.RemoveAt(index);
        Draw();
    }

    // --- Asking and sending ---

    protected override string[] Losses
    {
        get
        {
            var gems = registered.GroupBy(slot => slot.SlotItemId,
                (id, slots) => Say("A05_TXT_908", Config.ItemList.Get(id).Name, slots.Sum(slot => slot.Count)));
            int pieces = registered.Sum(slot => slot.Count * Config.UltimateGemExtractRecipeList.Get(slot.SlotItemId).AcquiredCount);
            return [Say("A05_TXT_907", string.Join(", ", gems), pieces)];
        }
    }

    protected override string StockAlert(Bill bill) => null;

    protected override void Apply()
    {
        Draw();
        if (registered.Count == 0) Ui.Tell("A05_TXT_187");
        else AskAndSend(new(0), () => Hub.SendGemExtractEvent.Raise(registered));
    }
}
