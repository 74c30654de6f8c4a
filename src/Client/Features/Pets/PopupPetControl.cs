namespace Zererizoz.Client;

/// <summary>The window of pets and beads: its two tabs, its signals, and the dialogs that both pages use.</summary>
public sealed partial class PopupPetControl : Behaviour
{
    public const string Bundle = "gui_pet";
    public const int PetTab = 0, BeadTab = 1;
    [Child("PopupBackground/Toggles")] Tabs tabs;

    /// <summary>With the id of an owned pet.</summary>
    public readonly Signal<string> EquipPetEvent = new(), LevelUpPetEvent = new();

    /// <summary>With a slot or a socket.</summary>
    public readonly Signal<int> UnEquipPetEvent = new(), ParticipatePetEvent = new(), PetSlotExtendEvent = new(),
        BeadEquipEvent = new(), BeadUnEquipEvent = new(), BeadSocketExtendEvent = new();

    /// <summary>With slots of the pet inventory.</summary>
    public readonly Signal<List<int>> DisassemblePetEvent = new(), DiaDisassemblePetEvent = new();

    /// <summary>With the id of a bead, and the slots of its materials.</summary>
    public readonly Signal<string, List<int>> BeadEnchantEvent = new();

    public readonly Signal UnParticipatePetEvent = new(), ArrangePetInventoryEvent = new(), OpenGachaPopupEvent = new(), OpenPetCollectionEvent = new(),
        BeadMakeOneEvent = new(), BeadMakeDozenEvent = new(), BeadMakeStepChangeEvent = new(), BeadArrangeInventoryEvent = new();

    public readonly Signal<ShortageItem, SceneObject> OpenGetWayPopupEvent = new();

    /// <summary>With the text and the type of a toast in the middle.</summary>
    public readonly Signal<string, int> ToastingEvent = new();

    readonly WindowPart<QuestionDialog> alert = new(Bundle, "PopupAlert");
    readonly WindowPart<SlotOfferDialog> extension = new(Bundle, "PopupExtendSlot");

    public PetPage Pets => tabs.Made<PetPage>();

    /// <summary>Null until the beads have been shown.</summary>
    public BeadPage Beads => tabs.Made<BeadPage>();

    protected override void Wake()
    {
        tabs.Page<PetPage>(PetTab, Bundle, "Display0", made: page => page.SelectFirst(), shown: page => page.Draw());
        tabs.Page<BeadPage>(BeadTab, Bundle, "Display1", shown: page => page.Draw());
        tabs[BeadTab].Object.Active = Ui.IsMenuActivated(MenuNo.Beads);
        tabs.Changed.On(this, _ => tabs.SetNotice(PetTab, GameUI.HasPetDraw));
    }

    public void EntryAction() => tabs.Show(PetTab);
    public void DisplayMenuPage(int num) => tabs.Show(num);

    /// <summary>Shows the values of the chosen pet.</summary>
    public void OpenPetInventory() => Pets.OpenPetBuffDisplay();

    // --- For the pages ---

    internal void Tell(string key, params object[] values) => ToastingEvent.Raise(Say(key, values), 0);

    internal void ShowWaysTo(Money money) => OpenGetWayPopupEvent.Raise(money.Shortage().Value, Object);

    /// <summary>If the hero can't pay, he is shown where to get the money.</summary>
    internal bool CanPay(Money money, long price)
    {
        if (money.Balance() >= price) return true;
        ShowWaysTo(money);
        return false;
    }

    /// <param name="callBack">closes the question, or asks the next.</param>
    internal void OpenAlertPopup(string text, Action callBack) => alert.Show(Object).Ask(text, callBack);

    internal void CloseAlertPopup() => alert.Hide();

    /// <summary>Acts at once, or asks first if something precious would be lost. What only our own realm would take is no question with others.</summary>
    internal void AskIf(bool isPrecious, string key, Action act)
    {
        if (isPrecious && Say(key) is { Length: > 0 } question) OpenAlertPopup(question, () => AskIf(false, key, act));
        else
        {
            CloseAlertPopup();
            act();
        }
    }

    /// <summary>Shows a slot or socket that holds nothing. They open in their order.</summary>
    internal void ShowVacant(ThingCell cell, int number, int openCount, string picture, Func<int, SlotOffer> offerOf, Signal<int> extend)
    {
        if (number <= openCount)
        {
            cell.ShowSign(Picture(picture));
            return;
        }
        var offer = offerOf(number);
        cell.ShowClosed(isNext: number == openCount + 1);
        cell.HasNotice = offer.IsEarned;
        cell.Tapped = number > openCount + 1 ? () => Tell("A31_TXT_074", number - 1)
            : () => extension.Show(Object).Offer(offer, () => extend.Raise(number));
    }

    internal static Sprite Picture(string name) => Config.LoadBundleAsset<Sprite>(Bundle, name);
}

/// <summary>What the next pet slot or bead socket costs: diamonds, until the hero has reached a tradition.</summary>
/// <param name="TraditionId">null if none makes it free.</param>
public readonly record struct SlotOffer(int? TraditionId, int Diamonds)
{
    /// <summary>The hero's tradition has made it free, which a mark tells him.</summary>
    public bool IsEarned => Hero.Tradition >= TraditionId;

    public int Price => IsEarned ? 0 : Diamonds;

    public string Terms => IsEarned || (TraditionId, Diamonds) == (null, 0) ? Say("A31_TXT_080") : TraditionId is { } id ? Say("A31_TXT_081", id) : "-";

    public static SlotOffer OfPetSlot(int slotId) => new(
        FirstWith(row => row.PetEquipSlotCount >= slotId), Config.PetEquippedSlotExtendRecipeList.Find(slotId)?.UnOwnDia ?? 0);

    /// <summary>A socket that no tradition reaches is free from the start.</summary>
    public static SlotOffer OfBeadSocket(int socketId) => FirstWith(row => row.BeadSocketCount >= socketId) is { } id
        ? new(id, Config.BeadSocketExtendRecipeList.Find(socketId)?.UnOwnDia ?? 0)
        : default;

    static int? FirstWith(Func<Tradition, bool> opensIt) => Config.TraditionList.Where(opensIt).Min(row => (int?)row.TraditionId);
}
