namespace Zererizoz.Client;

/// <summary>Makes a marble of marble pieces and question pieces. Which stat it will raise, the server decides.</summary>
public sealed partial class MarbleDisplay : ItemMakingDisplay
{
    [Child("SlotTopCenter")] WorkSlot slot;
    [Child("ImageMidBg/Resource/SlotLeft")] ResourceSlot marblePieces;
    [Child("ImageMidBg/Resource/SlotRight")] ResourceSlot questionPieces;
    [Child("MarbleMakingList/Slots/Slot0/Slot")] ThingCell marble;
    [Child("MarbleMakingList/Slots/Slot0/Tab")] Button choose;

    static MarbleRecipe Recipe => Config.MarbleRecipe;

    static Bill Bill => new(Recipe.RequiredGold, new(Recipe.MarblePieceId, Recipe.MarblePieceCount), new(Recipe.QuestionPieceId, Recipe.QuestionPieceCount));

    protected override void Wake()
    {
        base.Wake();
        marble.ShowItem(Items.UnknownMarble);
        choose.Does(Draw);
    }

    protected override void Draw()
    {
        var bill = Bill;
        slot.ShowItem(Items.UnknownMarble);
        slot.Glows = bill.Resources.All(resource => resource.IsEnough);
        marblePieces.Show(bill.Resources[0]);
        questionPieces.Show(bill.Resources[1]);
        ShowTerms(bill.Price, Say("A05_TXT_133", Recipe.SuccessRate / 100));
    }

    protected override void Apply() => Make(Items.UnknownMarble, Bill, () => ((PopupRefineryControl)Page.Hub).SendCreateMarbleEvent.Raise(UseOwned));
}
