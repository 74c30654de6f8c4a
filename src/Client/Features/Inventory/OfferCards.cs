using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Two cards of the HUD offer what has just come into the bag: better gear to put on, and items to use. Each waits for five seconds in which the
/// player has an eye for it.
/// </summary>
public sealed partial class OfferCards : HudBehaviour
{
    const int OfferSeconds = 5;

    [Child("Canvas2/PanelGame")] SceneObject panel;
    [Child("Canvas2/PanelGame/ImageEqmpt")] SceneObject gearCard;
    [Child("Canvas2/PanelGame/ImageMarble")] SceneObject marbleCard;

    [Child("Canvas2/PanelGame/GearBelowWindow")] SceneObject gearBelowWindow;
    [Child("Canvas2/PanelGame/ItemBelowWindow")] SceneObject itemBelowWindow;

    Place gearInPlay, itemInPlay;
    Routine gearClosing, marbleClosing;

    /// <summary>The gear that the server is asked to put on comes from the card.</summary>
    bool isPuttingOn;

    protected override void Wake()
    {
        On(gearCard, "Button", EquipCurrentGear);
        On(marbleCard, "Button", UseMarble);
        (gearInPlay, itemInPlay) = (Place.Of(gearCard), Place.Of(marbleCard));
    }

    protected override void Frame()
    {
        ShowCards();
        if (!panel.Active) return;
        bool isBelow = (Ui.HasWindows && !Ui.IsListening) || Ui.ChapterOpening.IsOpen || Ui.IsRunInFront;
        (isBelow ? Place.Of(gearBelowWindow) : gearInPlay).Take(gearCard);
        (isBelow ? Place.Of(itemBelowWindow) : itemInPlay).Take(marbleCard);
    }

    readonly record struct Place(Vector2 AnchorMin, Vector2 AnchorMax, Vector3 Position)
    {
        public static Place Of(SceneObject part) => new(part.Rectangle.AnchorMin, part.Rectangle.AnchorMax, part.Rectangle.AnchoredPosition);

        public void Take(SceneObject card) =>
            (card.Rectangle.AnchorMin, card.Rectangle.AnchorMax, card.Rectangle.AnchoredPosition) = (AnchorMin, AnchorMax, Position);
    }

    // --- Gear ---

    static bool GetIsBlessed(HeroGear heroGear) => heroGear.IsBlessed;

    /// <summary>Offers the next gear that would make the hero stronger.</summary>
    public void OpenGearPopup()
    {
        if (gearCard.Active) return;
        while (Ui.GearOffers is [var first, ..] && !IsWorthWearing(first.SlotItem as HeroGear)) Ui.GearOffers.RemoveAt(0);
        if (Ui.GearOffers is not [{ SlotItem: HeroGear gear } slot, ..])
        {
            Ui.HandIn.GoOnAfterOffers();
            return;
        }
        gearCard.Need<Text>("BattlePower/Text1").Content = $"{gear.BattlePoint:n0}";
        gearCard.Need<Text>("BattlePower/Text3").Content = $"{Hero.GetBattlePowerGain(gear):n0}";
        var blessing = gearCard.Find<Image>("ImageBg/ImageEffect");
        blessing.Object.Active = GetIsBlessed(gear);
        if (blessing.Object.Active) blessing.Sprite = Config.LoadBundleAsset<Sprite>("gui_equipments", $"opt_{gear.Grade:00}");
        ShowCard(gearCard, gear.ItemName, Config.LoadBundleAsset<Sprite>("gui_equipments", $"eqmt_{gear.GearId}"), gear.Grade, gear.Owned);
        Ui.GearOffers.Shown = slot;
        gearClosing = Run(AwaitGearAnswer, slot);
    }

    /// <summary>While gear waits for its card, it may be taken apart, sold or stored.</summary>
    static bool IsInBag(HeroGear gear) => gear != null && Hero.InventoryList.Exists(slot => slot.SlotItem == gear);

    /// <summary>The card never costs the hero his shield.</summary>
    static bool IsWorthWearing(HeroGear gear)
    {
        if (!IsInBag(gear) || !gear.Identified) return false;
        bool lacksHand = (EnGearSlot)gear.EquippedSlotId switch
        {
            EnGearSlot.Shield => Hero.GetEquippedHeroGear((int)EnGearSlot.Weapon) is { TwoHand: true },
            EnGearSlot.Weapon => gear.TwoHand && Hero.GetEquippedHeroGear((int)EnGearSlot.Shield) != null,
            _ => false,
        };
        return !lacksHand && Hero.IsWorthWearing(gear);
    }

    /// <summary>Without an answer the gear is put on only where the hero wears nothing, and never while he decides about an offer of the refinery.</summary>
    IEnumerator<Wait> AwaitGearAnswer(InventorySlot slot)
    {
        var gear = (HeroGear)slot.SlotItem;
        foreach (var second in CountDown(gearCard))
        {
            if (!IsInBag(gear)) break;
            yield return second;
        }
        if (IsInBag(gear) && Hero.GetEquippedHeroGear(Hero.GetSlotFor(gear)) == null && !Ui.HasUnsavedOffer)
        {
            Ui.Tell("A02_TXT_084", gear.ItemName);
            EquipCurrentGear();
            yield break;
        }
        PutAwayCard(gearCard, Ui.GearOffers);
        OpenGearPopup();
    }

    void EquipCurrentGear()
    {
        Log.Info($"EquipCurrentGear : {Ui.GearOffers.Count}");
        Stop(gearClosing);
        if (PutAwayCard(gearCard, Ui.GearOffers)?.SlotItem is not HeroGear gear || !IsInBag(gear))
        {
            OpenGearPopup();
            return;
        }
        Ui.SaveCurrentBattlePower();
        isPuttingOn = true;
        Requests.SendEquipGear(Hero.GetSlotFor(gear), gear.AccountHeroGearId);
    }

    /// <summary>The server has put gear on, or refused to. If it was the card's, the next card comes.</summary>
    public void GoOnAfterEquip()
    {
        if (!isPuttingOn) return;
        isPuttingOn = false;
        OpenGearPopup();
    }

    // --- Items ---

    /// <returns>1 for items that are used one at a time, 0 for those used by the stack, -1 for those that aren't offered.</returns>
    static int UsedAtOnce(int itemType) => itemType == ItemKind.Elixir ? 1 : IsItemUsePopup(itemType) ? 0 : -1;

    public static bool IsItemUsePopup(int itemType) => GameUIController.IsItemUsePopup(itemType);

    public void OpenMarblePopup()
    {
        if (marbleCard.Active) return;
        Ui.MarbleInventorySlotList.RemoveAll(slot => !IsStillInBag(slot));
        if (Ui.MarbleInventorySlotList is not [{ SlotItem: HeroItem held } first, ..])
        {
            Ui.HandIn.GoOnAfterOffers();
            return;
        }
        ShowCard(marbleCard, held.Item.Name, Config.LoadBundleAsset<Sprite>("gui_items", $"item_{held.Item.ItemId}"), held.Item.Grade, held.Owned);
        Ui.MarbleInventorySlotList.Shown = first;
        marbleClosing = Run(AwaitItemAnswer);
    }

    IEnumerator<Wait> AwaitItemAnswer()
    {
        foreach (var second in CountDown(marbleCard)) yield return second;
        PutAwayCard(marbleCard, Ui.MarbleInventorySlotList);
        OpenMarblePopup();
    }

    void UseMarble()
    {
        Stop(marbleClosing);
        var slot = PutAwayCard(marbleCard, Ui.MarbleInventorySlotList);
        if (IsStillInBag(slot) && UsedAtOnce(((HeroItem)slot.SlotItem).Item.ItemType) is >= 0 and var count)
            Ui.ItemHandling.OnUseHeroItem(slot.SlotNo, count == 0 ? slot.Count : count, slot.IsExtraSlot);
        OpenMarblePopup();
    }

    /// <summary>While an item waits for its card it may be used up, and another may have its place.</summary>
    static bool IsStillInBag(InventorySlot slot) => slot?.SlotItem is HeroItem && Hero.InventoryList.Contains(slot);

    // --- Both cards ---

    void ShowCard(SceneObject card, string name, Sprite picture, int grade, bool isOwned)
    {
        card.Need<Text>("TextName").Content = name;
        card.Need<Image>("ImageBg/Image").Sprite = picture;
        card.Need<Image>("ImageBg/ImageFrame").Sprite = Config.LoadBundleAsset<Sprite>("gui_equipments", $"grd_{grade:00}");
        Show(card, "ImageBg/Soulbound", isOwned);
        card.Active = true;
        ShowCards();
    }

    /// <summary>While a film is on, or the hero is on his way to another place, the cards wait out of sight.</summary>
    void ShowCards() => panel.Active = Ui.UICamera1.Enabled && !Ui.IsSceneChanging && (gearCard.Active || marbleCard.Active);

    static IEnumerable<Wait> CountDown(SceneObject card)
    {
        var (seconds, answer) = (card.Need<Text>("Sec"), card.Need<Button>("Button"));
        for (int left = OfferSeconds; left > 0; left--)
        {
            seconds.Content = $"{left}";
            for (float seen = 0; seen < 1; seen += IsSeen(answer) ? Clock.FrameLength : 0) yield return Wait.Frame;
        }
    }

    /// <summary>Nothing lies over a card, and the player neither listens nor reads news.</summary>
    static bool IsSeen(Button answer) =>
        !Ui.IsListening && Ui.TutorialPopup == null && !Ui.IsNewsShown && !Ui.ChapterOpening.IsOpen && answer.IsWithinReach;

    /// <returns>the slot that the card was about.</returns>
    InventorySlot PutAwayCard(SceneObject card, OfferQueue offers)
    {
        card.Active = false;
        ShowCards();
        return offers.TakeShown();
    }
}
