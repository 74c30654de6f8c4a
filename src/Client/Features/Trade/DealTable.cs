namespace Zererizoz.Client;

/// <summary>What one of the two heroes offers.</summary>
public sealed partial class DealOffer : Behaviour, IWakesFirst
{
    [Child("ImageTitle/Text")] Text heroName;
    [Child("ImageItemList")] Rows cells;
    [Child("ImageGold/Text")] Text goldText;
    [Child("ImageLock")] SceneObject padlock;

    /// <summary>What pictures don't tell in a trade.</summary>
    public const PictureMarks Untold = PictureMarks.Tier | PictureMarks.ItemGrade | PictureMarks.ClassLock;

    InventorySlot[] slots;
    Action<InventorySlot> tapped;

    public long Gold { get; set => goldText.Content = $"{field = value:n0}"; }
    public bool IsLocked { get => padlock.Active; set => padlock.Active = value; }
    public int Count => slots.Count(slot => slot != null);
    public bool Has(InventorySlot slot) => slots.Contains(slot);

    public void Begin(string name, Action<InventorySlot> onTap)
    {
        (heroName.Content, slots, tapped, Gold) = (name, new InventorySlot[Config.GameConfig.TradeSlotCount], onTap, 0);
        Draw();
    }

    /// <param name="slot">null empties the place.</param>
    /// <param name="number">from 1.</param>
    public void Put(InventorySlot slot, int number)
    {
        if (number < 1 || number > slots.Length) return;
        slots[number - 1] = slot;
        Draw();
    }

    void Draw() => cells.Show(slots, (ThingCell cell, InventorySlot slot) =>
    {
        cell.Show(slot, without: Untold);
        cell.Tapped = slot == null ? null : () => tapped(slot);
    });
}

/// <summary>Both offers at the left, and the hero's bag at the right.</summary>
public sealed partial class DealTable : Behaviour
{
    [Child("PopupBackground/ImageLeft/ImageMyInven")] public DealOffer Mine;
    [Child("PopupBackground/ImageLeft/ImageTargetInven")] public DealOffer Other;
    [Child("PopupBackground/ImageRight/ImageInventory")] public BagGrid Bag;
    [Child("PopupBackground/ImageRight/ButtonArrange")] public Button Arrange;
    [Child("PopupBackground/ImageGold/Text")] Text goldLeft;
    [Child("PopupBackground/ImageLeft/ImageMyInven/ButtonGold")] Button offerGold;
    [Child("PopupBackground/ImageLeft/ImageBottom/ButtonLock")] Button lockButton;
    [Child("PopupBackground/ImageLeft/ImageBottom/ButtonDeal")] Button confirm;
    [Child("PopupBackground/ImageLeft/ImageBottom/ButtonDealCancel")] Button takeBack;
    [Child("PopupBackground/ButtonClose")] Button close;

    InfoCard card;
    long shownGold = -1;

    public bool IsConfirmed { get => takeBack.Object.Active; set => (takeBack.Object.Active, confirm.Object.Active) = (value, !value); }

    public void Begin(string otherName, InfoCard infoCard)
    {
        card = infoCard;
        Mine.Begin(Hero.Name, slot => Inspect(slot, new("ButtonOut", Say("A22_BTN_019"), () => Requests.SendTradeDeleteInventory(slot.SlotNo)), of: Mine));
        Other.Begin(otherName, slot => Inspect(slot, null, of: Other));
        close.Does(Requests.SendTradeCancel);
        lockButton.Does(Requests.SendTradeLock);
        confirm.Does(Confirm);
        takeBack.Does(Requests.SendTradeConfirmCancel);
        offerGold.Does(AskForGold);

        Bag.Without = DealOffer.Untold;
        Bag.Decorate = (cell, slot) => cell.IsCovered = slot is { IsBound: true };
        Bag.Tapped.On(this, TapSlot);
        Bag.ShowBag();
    }

    /// <summary>The purse shows what stays after the offer.</summary>
    protected override void LateFrame()
    {
        if (shownGold != Hero.Gold - Mine.Gold) goldLeft.Content = $"{shownGold = Hero.Gold - Mine.Gold:n0}";
    }

    void TapSlot(InventorySlot slot)
    {
        bool isTradeable = slot.SlotItem is HeroGear { Identified: false }
            || (!slot.IsBound && slot.SlotItem is not HeroItem { Item.ItemType: ItemKind.Quest });
        if (slot.IsExpired) Ui.Tell("A03_TXT_518");
        else Inspect(slot, isTradeable ? new("ButtonIn", Say("A22_BTN_018"), Offer) : null, isTradeable);

        void Offer() => Requests.SendTradeRegisterInventory(slot.SlotNo, slot.IsExtraSlot);
    }

    /// <param name="isOffer">the player may offer what the slot holds, and always offers all of it.</param>
    /// <param name="of">the offer that the slot is part of. Its card closes when the thing is withdrawn, so that nobody is shown what he won't get.</param>
    void Inspect(InventorySlot slot, CardButton button, bool isOffer = false, DealOffer of = null) => card.Show(slot, new()
    {
        IsThere = of == null ? null : () => of.Has(slot),
        Buttons = [button], HidesStatRequirements = true, HidesTier = true,
        Price = slot.SlotItem is HeroItem { Item: { } item } stack ? CardPrice.OfSelling(item, stack.Owned) : null,
        Choice = isOffer && slot.Count > 1 ? new(slot.Count, slot.Count) { IsFixed = true, Label = Say("A06_TXT_003") } : null,
    });

    /// <summary>Who names more than he has offers all of it.</summary>
    void AskForGold() => NumberDialog.Open(this, new(Say("A22_TXT_015"), 0, Limits.Money)
    {
        Overflowed = () => Ui.Tell("A21_TXT_007"), Entered = gold => Requests.SendTradeRegisterGold(Math.Min(gold, Hero.Gold)),
    });

    public void LockOwn() => (Mine.IsLocked, lockButton.IsInteractable, offerGold.IsInteractable) = (true, false, false);

    void Confirm()
    {
        bool isLocked = Mine.IsLocked || Other.IsLocked || GameUI.IsUnanswered(ClientCommandName.kCommand_TradeLock);
        if (!isLocked) Ui.Tell("A22_TXT_016");
        else if (Other.Count > Hero.UseableInventorySlotCount) Ui.Tell("A22_TXT_019");
        else Requests.SendTradeConfirm();
    }
}
