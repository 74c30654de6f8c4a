namespace Zererizoz.Client;

/// <summary>Makes a marble of marble pieces and question pieces. Which stat it will raise, the server decides.</summary>
public sealed partial class MarbleDisplay : WorkDisplay
{
    const int Marble = 28001, Stack = 99;

    [Child("SlotTopCenter")] WorkSlot slot;
    [Child("ImageMidBg/Resource/SlotLeft")] ResourceSlot marblePieces;
    [Child("ImageMidBg/Resource/SlotRight")] ResourceSlot questionPieces;

    protected override string UseOwnedPath => "ImageMidBg/Resource/ToggleCenter";

    static MarbleRecipe Recipe => Config.MarbleRecipe;

    static Bill Bill => new(Recipe.RequiredGold, new(Recipe.MarblePieceId, Recipe.MarblePieceCount), new(Recipe.QuestionPieceId, Recipe.QuestionPieceCount));

    public override void InitDisplay()
    {
        const string Row = "RightDisplay/MarbleMakingList/Slots/Slot0";
        Page.Need<ThingCell>($"{Row}/Slot").ShowItem(Marble);
        Page.Need<Button>($"{Row}/Tab").Does(Draw);
        base.InitDisplay();
    }

    protected override void Draw()
    {
        var bill = Bill;
        slot.ShowItem(Marble);
        slot.Glows = bill.Resources.All(resource => resource.IsEnough);
        marblePieces.Show(bill.Resources[0]);
        questionPieces.Show(bill.Resources[1]);
        ShowTerms(bill.Price, Say("A05_TXT_133", Recipe.SuccessRate / 100));
    }

    /// <summary>Who has just enough of a material isn't asked about its tradeable part.</summary>
    protected override void Apply()
    {
        var bill = Bill;
        bool takesTradeable = bill.GoldTakesTradeable
            || bill.Resources.Any(resource => resource.OwnItemCount < resource.RequireItemCount && resource.RequireItemCount < resource.ItemCount);
        ManageEventSending(bill, [UseOwned && takesTradeable ? TakesTradeableMoney : null], () =>
        {
            if (CheckSurplusSlot(bill)) ((PopupRefineryControl)Page.Hub).SendCreateMarbleEvent.Raise(UseOwned);
            else Toast("A05_TXT_193");
        });
    }

    /// <summary>A full bag has room on a stack that isn't full, and is as bound or as tradeable as the marble will be.</summary>
    bool CheckSurplusSlot(Bill bill)
    {
        var pieces = bill.Resources[0];
        bool isBound = UseOwned
            ? pieces.OwnItemCount > 0 || Hero.OwnGold > 0
            : pieces.UnOwnItemCount < pieces.RequireItemCount || Hero.Gold < bill.Price.Amount;
        return Hero.UseableInventorySlotCount > 0 || Hero.GetItemCount(Marble, isBound) % Stack != 0;
    }
}
