namespace Zererizoz.Client;

/// <summary>The hero's costumes. He tries on the chosen one, beside what it gives and what its next level takes.</summary>
public sealed partial class CostumePage : CharacterPage
{
    const string Page = "ImageBackground/", Enchanting = Page + "ImageCostumeEnchant/";
    [Child(Page + "ImageCostumeList/Scroll View")] Rows list;
    [Child(Page + "Preview/Place")] SceneObject place;
    [Child(Page + "ImageCostumeOption/Lines/Rows")] Rows options;
    [Child(Page + "ImageCostumeOption/Lines/Description/Text")] Text description;
    [Child(Enchanting + "CostumeItem")] ThingCell costumeCell;
    [Child(Enchanting + "ReinforceItem")] MaterialCell material;
    [Child(Enchanting + "ButtonEnchant")] Button enchant;
    [Child(Enchanting + "ButtonDisassemble")] Button dismantle;
    [Child(Page + "CheckBox")] Toggle isShown;
    [Child(Page + "ButtonCostumeCollection")] Button collection;
    [Child(Page + "ButtonHelp")] Button openHelp;
    [Child(Page + "ImageCostumeHelp")] SceneObject help;
    [Child(Page + "ImageCostumeHelp/ImageClose")] Button closeHelp;

    int chosenId;

    protected override void Wake()
    {
        enchant.Does(() => Window.CostumeEnchant.Raise(chosenId));
        dismantle.Does(Dismantle);
        collection.Object.Active = Ui.IsMenuActivated(MenuNo.Collections);
        collection.Does(() => Window.OpenCostumeCollectionEvent.Raise());
        openHelp.Does(() => help.Active = true);
        closeHelp.Does(() => help.Active = false);
        isShown.Changed.On(this, Window.CostumeVisibilityChange.Raise);
    }

    public override void Enter() => Show(choosesWorn: true);

    public void Show(bool choosesWorn)
    {
        if (choosesWorn) chosenId = Hero.CostumeId;
        help.Active = false;
        isShown.SetSilently(Hero.CostumeVisible);
        // The game data may have left out a costume that he owns.
        var known = Hero.HeroCostumeList.FindAll(costume => costume.Costume != null);
        list.Show<SceneObject, HeroCostume>(known, DrawRow, ShowDetails);
        list.Choose(known.FindIndex(costume => costume.CostumeId == chosenId));
        if (list.ChosenIndex < 0) ShowDetails(null);
    }

    public void Celebrate()
    {
        Show(choosesWorn: false);
        if (list.ChosenIndex >= 0 && !GameUI.HasTurnedAway) Sparkle("fx_costumeup01", list[list.ChosenIndex].Find("CostumeItem"));
    }

    void DrawRow(SceneObject row, HeroCostume costume)
    {
        bool isWorn = costume.CostumeId == Hero.CostumeId;
        row.Need<ThingCell>("CostumeItem").ShowCostume(costume.CostumeId);
        row.Need<Text>("Label").Content = costume.Costume.Name + (costume.Level == 0 ? "" : " " + Say("A37_TXT_004", costume.Level));
        (row.Need("ImagCheck").Active, row.Need<Text>("Button/Text").Content) = (isWorn, Say(isWorn ? "A37_BTN_002" : "A37_TXT_024"));
        row.Need<Button>("Button").Does(isWorn ? () => Window.CostumeUnequip.Raise() : () => Window.CostumeEquip.Raise(costume.CostumeId));
    }

    /// <param name="costume">with null the hero stands in his armour.</param>
    void ShowDetails(HeroCostume costume)
    {
        chosenId = costume?.CostumeId ?? 0;
        Window.ShowHero(place, chosenId);
        var next = costume?.GetCostumeLevel(costume.Level + 1);
        options.Show(Gain.Between(costume?.GetCostumeLevel(costume.Level)?.CostumeLevelAttrList, next?.CostumeLevelAttrList));
        description.Content = costume?.Costume.Description ?? Say("A99_TXT_2802");
        int? materialId = costume?.Costume.CostumeType?.MaterialItemId;
        (enchant.IsInteractable, dismantle.IsInteractable) = (materialId != null, costume != null);
        if (costume == null) costumeCell.ShowEmpty();
        else costumeCell.ShowCostume(costume.CostumeId);
        material.Show(materialId ?? 0, materialId == null ? null : next?.MaterialItemCount);
    }

    void Dismantle()
    {
        if (chosenId == Hero.CostumeId) Tell("A37_TXT_026");
        else Window.DisassembleCostume.Raise(chosenId);
    }
}
