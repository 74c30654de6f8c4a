/*
 * Draws the worn gear, the pattern and the bag, and decides what a tap on a bag slot does. Enter
 * leaves picking mode, draws the worn gear at once and starts ShowBag for the bag. Taps go through
 * ClickInventorySlot, which looks at potion cool-down, picking mode, expiry and kind of item in
 * that order. Frame carries the potion cool-down into the cells through Decorate, which is also
 * handed to the bag. Wake must come before Enter, because it prepares the grade toggles and the
 * bag's handlers.
 */
namespace Zererizoz.Client;

/// <summary>What the hero wears, beside his bag.</summary>
public sealed partial class InventoryPage : CharacterPage
{
    const string Worn = "ImageCenterBackground/Inventory/";
    const int Places = 12, Sorter = 1;

    [Child("ImageInventory")] BagGrid bag;
    [Child("ImageCenterBackground/Inventory")] SceneObject wornPanel;
    [Child(Worn + "ImageCharacterName/Text")] Text heroName;
    [Child(Worn + "ImageBattlePoint/Text")] Text power;
    [Child(Worn + "Place")] SceneObject place;
    [Child(Worn + "Equipments/Pattern/ImagePattern")] ThingCell pattern;
    [Child(Worn + "Equipments/Pattern/Text")] Countdown patternTime;
    [Child(Worn + "BottomButtons/ButtonEnchant")] Button enchantSets;
    [Child(Worn + "BottomButtons/ButtonRare")] Button gradeSets;
    [Child(Worn + "BottomButtons/ButtonAchieve")] Button achieveBuffs;
    [Child(Worn + "BottomButtons/ButtonHonor")] Button fameBuffs;
    [Child("Inventory")] SceneObject plainBar;
    [Child("Inventory/ButtonDisassemble")] Button beginPicking;
    [Child("Inventory/ButtonArrange")] Button arrange;

    /// <summary>
    /// The cool-down as last drawn. Frame needs it to notice that the end has yet to be drawn.
    /// </summary>
    float shownCoolTime;

    protected override void Wake()
    {
        bag.Tapped.On(this, ClickInventorySlot);
        bag.ClosedTapped.On(this, slotNo => Window.Pages.OpenExtendSlot(slotNo));
        bag.RentalAsked.On(this, () => Window.Pages.OpenBuyRentalBag());
        bag.Decorate = Decorate;
        arrange.Does(SortBag);
        enchantSets.Does(() => Window.Pages.OpenBuffInfo2(1));
        gradeSets.Does(() => Window.Pages.OpenBuffInfo2(2));
        // Without a current achievement both arguments are null, and ShowTitleBuffs gives a
        // message instead of opening the window.
        achieveBuffs.Does(() => ShowTitleBuffs(Hero.CurrentAchieve?.Title, Hero.CurrentAchieve?.AchieveBuffList));
        fameBuffs.Does(() => ShowTitleBuffs(Hero.CurrentFame?.Title, Hero.CurrentFame?.FameBuffList));
        patternTime.Format = left => SayClock("A03_TXT_403", left);
        patternTime.Ended.On(this, EndPattern);
        heroName.Follow(() => Hero.TotalLevel, level => Say("A03_TXT_029", level, Hero.Name));
        power.Follow(() => Hero.BattlePower, points => Say("A03_TXT_030", points));
        WakePicking();
    }

    public override void Enter()
    {
        // Picking ends before the gear is drawn, since DisplayCharacterEquipments does nothing in
        // that mode.
        SetPicking(false);
        DisplayCharacterEquipments();
        Run(ShowBag);
    }

    /// <summary>The bag comes a frame later: together, both would hold up the frame in which the window opens for the first time.</summary>
    IEnumerator<Wait> ShowBag()
    {
        yield return Wait.Frame;
        bag.ShowBag();
    }

    public void Redraw()
    {
        DisplayCharacterEquipments();
        DrawPicks();
    }

    /// <summary>
    /// Redraws a single cell and leaves the worn gear and the picks alone.
    /// </summary>
    public void Redraw(int slotNo, bool isExtraSlot) => bag.Redraw(slotNo, isExtraSlot);

    // --- What is worn ---

    void DisplayCharacterEquipments()
    {
        // The worn gear is hidden while picking. What changes meanwhile is caught up when
        // CloseDisassemble redraws.
        if (IsPicking) return;
        Window.ShowHero(place, Hero.CostumeId);
        // Slots count from 1, and slot 3 is drawn in Eqmt03. A slot with nothing worn has its cell
        // hidden.
        for (int slotId = 1; slotId <= Places; slotId++)
        {
            var cell = Need<ThingCell>($"{Worn}Equipments/Eqmt{slotId:00}/InvenItem");
            var worn = Hero.EquippedHeroGearList.Find(static one => one.SlotId, slotId);
            cell.Object.Active = worn != null;
            if (worn == null) continue;
            cell.Show(worn.HeroGear);
            cell.Tapped = () => Window.Pages.OpenEquippedHeroGearInfo(worn);
        }
        DrawPattern();
        Label(enchantSets, Say("A03_BTN_022", Hero.EnchantBuffID), Hero.CheckEnchantSetOptionNotification());
        Label(gradeSets, Say("A03_BTN_023", Hero.GradeBuffID), Hero.CheckGradeSetOptionNotification());
        Label(achieveBuffs, Say("A03_BTN_024", Hero.AchieveId), false);
        Label(fameBuffs, Say("A03_BTN_025", Hero.FameId), false);

        static void Label(Button button, string text, bool hasNotice) =>
            (button.Need<Text>("Text").Content, button.Need("ContentsNoticeMark").Active) = (text, hasNotice);
    }

    public void DrawPattern()
    {
        var kind = Config.PatternList.Find(Hero.PatternId);
        pattern.Object.Active = kind != null;
        // An id that is not in the list means no pattern: the picture goes, and the clock stops on
        // a fixed text.
        if (kind == null)
        {
            patternTime.Stop(Say("A99_TXT_2801"));
            return;
        }
        pattern.ShowPicture(CardParts.Picture($"pattern_{kind.PatternId:0000}"), kind.Grade);
        pattern.Tapped = () => Window.Pages.OpenPatternInfo();
        // The time left is worked out from the end time on each reading rather than counted down,
        // so it does not drift.
        patternTime.Follow(() => Hero.PatternEndTime - Clock.RealNow);
    }

    /// <summary>
    /// The hero's data is cleared here before drawing. With the old id still set, DrawPattern would
    /// start the clock again on a time that has run out.
    /// </summary>
    void EndPattern()
    {
        (Hero.PatternId, Hero.PatternEndTime) = (0, -1);
        DrawPattern();
    }

    void ShowTitleBuffs(string title, List<BaseBuff> buffs)
    {
        if (title == null) Tell("A03_TXT_359");
        else Window.Pages.OpenBuffInfo(title, buffs);
    }

    // --- The bag ---

    static bool IsPotion(InventorySlot slot) => slot?.SlotItem is HeroItem { Item.ItemType: ItemKind.HpPotion };

    /// <summary>
    /// The slot may be null for an empty cell, which gets neither cool-down nor tick.
    /// </summary>
    void Decorate(ThingCell cell, InventorySlot slot)
    {
        if (IsPotion(slot)) cell.ShowCoolDown(shownCoolTime, Config.GameConfig.ManualHpPotionCoolTime);
        // While picking, whatever is not gear is covered, and the picked pieces carry a tick.
        if (IsPicking && slot != null) (cell.IsCovered, cell.IsTicked) = (slot.SlotItem is not HeroGear, picks.Contains(slot));
    }

    protected override void Frame()
    {
        // One more pass is made after the end: with 0.5 drawn and 0 left, the cells are still set
        // to 0, and only the next frame returns here.
        if (shownCoolTime <= 0 && Window.HpCoolTime <= 0) return;
        shownCoolTime = Window.HpCoolTime;
        // Only potions are touched, and a slot for which the bag has no cell is skipped.
        foreach (var slot in Hero.InventoryList)
            if (IsPotion(slot) && bag.CellOf(slot.SlotNo, slot.IsExtraSlot) is { } cell) Decorate(cell, slot);
    }

    /// <summary>From a bag whose rental has ended, things can only be taken out.</summary>
    void ClickInventorySlot(InventorySlot slot)
    {
        // During the cool-down a tap on a potion is ignored in any mode, even in an expired bag.
        if (IsPotion(slot) && Window.HpCoolTime > 0) return;
        bool isExpired = slot.IsExpired;
        // Picking is tested before expiry, so a tap in an expired bag brings a message from Pick
        // and withdraws nothing.
        if (IsPicking) Pick(slot, isExpired);
        else if (isExpired) Window.SendExtraInventoryWithdrawEvent.Raise(slot.SlotNo, slot.Count);
        else if (slot.SlotItem is HeroGear) Window.Pages.OpenInventoryHeroGearInfo(slot);
        else Window.Pages.OpenInventoryHeroItemInfo(slot);
    }

    void SortBag()
    {
        // The picks are bag slots, so they are given up before the slots are put in a new order.
        if (IsPicking) CloseDisassemble();
        Window.ArrangeInventory.Raise(Sorter);
    }

    // --- Called by name only ---

    /// <summary>Empties a cell.</summary>
    public static void InitiateSlot(SceneObject slot) => slot.Get<ThingCell>().ShowEmpty();

    /// <summary>Shows a picture as soon as it has been read; the game goes on meanwhile.</summary>
    public IEnumerator<Wait> LoadSpriteAsync(SceneObject picture, string bundleName, string spriteName)
    {
        Log.Info($"{bundleName}    {spriteName}");
        // Stays null when there is no such bundle; the picture is then left as it was.
        var load = Config.GetAssetBundleFromDic(bundleName)?.LoadLater<Sprite>(spriteName);
        yield return load;
        Log.Info($"{load?.Asset}");
        // The target is tested after the wait, as it may have gone while the sprite was being
        // read.
        if (load?.Asset is { } sprite && picture != null) picture.Get<Image>().Sprite = sprite;
    }
}
