/*
 * Writes a chat line through a ChatWriter and answers presses on its parts. WriteLine begins with
 * the header, then adds either a party advertisement or the pieces that ChatText.Read yields. A
 * pressed link goes to OpenInfoPopup, which shows an item at once but sends gear on to be looked
 * up by owner. The player's own gear is shown directly, while another's is asked for by signal;
 * UpdateRequestGearInfo shows either kind on the subclass's Card.
 */
namespace Zererizoz.Client;

/// <summary>What the chat's box and its window have in common: how a line is written, and where its links lead.</summary>
public abstract partial class ChatView : Behaviour
{
    const int JoinMessage = 34, Green = 6;

    /// <summary>A linked gear's owner, and its id.</summary>
    public readonly Signal<int, string> SendAccountHeroGearInfoEvent = new();

    /// <summary>The dungeon window's page, the kind of dungeon, and the party.</summary>
    public readonly Signal<int, int, long> JoinPartyEvent = new();

    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    /// <summary>
    /// Carries the sender's account hero id when the header of a line is pressed.
    /// </summary>
    public readonly Signal<int> InquiryCharacter = new();

    private protected void WriteLine(Chat chat, ChatWriter writer)
    {
        int sender = chat.SenderAccountHeroId;
        // An advertisement's header gets no action, so the writer makes it plain text.
        writer.BeginLine(chat.Header, ColorUtility.GetColor32(chat.ChatColorType), chat.PartyAdvertisement ? null : () => InquiryCharacter.Raise(sender));
        if (chat.PartyAdvertisement) WriteAdvertisement(chat, writer);
        else
        {
            // Null marks plain text for the writer; a link gets an action and moves to a new row
            // before it is broken.
            foreach (var (text, color, link) in ChatText.Read(chat))
                writer.CheckOverflow(text, color, link == null ? null : WithSound(() => OpenInfoPopup(link, sender)));
        }
    }

    void WriteAdvertisement(Chat chat, ChatWriter writer)
    {
        writer.CheckOverflow(chat.Message, color: null);
        writer.CheckOverflow(Config.SystemMessageList.Find(JoinMessage)?.Description ?? "", ColorUtility.GetColor32(Green),
            WithSound(() => JoinPartyEvent.Raise(PopupDungeonControl.PartyPage, chat.DungeonType, chat.DungeonInstanceId)));
    }

    Action WithSound(Action pressed) => () =>
    {
        Ui.PlayButtonSound();
        pressed();
    };

    // --- Links ---

    void OpenInfoPopup(PDChatItem chatItem, int senderId)
    {
        // The id becomes text here because own gears are matched by comparing strings. Other link
        // types, and items missing from the configuration, do nothing.
        if (chatItem.type == PDChatItem.kType_Gear) SendAccountHeroGearInfo(senderId, $"{chatItem.accountHeroGearId}");
        else if (chatItem.type == PDChatItem.kType_Item && Config.ItemList.Find(chatItem.itemId) is { } item) Card.Show(item);
    }

    void SendAccountHeroGearInfo(int accountHeroId, string accountHeroGearId)
    {
        if (accountHeroId != Hero.CharacterAccountId) SendAccountHeroGearInfoEvent.Raise(accountHeroId, accountHeroGearId);
        else if (OwnGears.FirstOrDefault(gear => gear.AccountHeroGearId == accountHeroGearId) is { } own) UpdateRequestGearInfo(own);
        else ToastingEvent.Raise(Say("A04_TXT_021"), 0, GameUI.ToastPosition.Center);
    }

    /// <summary>
    /// Covers worn gear, the bag and the pick products; OfType drops empty slots and plain items.
    /// Being lazy, it reads the lists at each press, so gear parted with since the message leads to
    /// the toast.
    /// </summary>
    static IEnumerable<HeroGear> OwnGears => Hero.EquippedHeroGearList.Select(worn => worn.HeroGear)
        .Concat(Hero.InventoryList.Concat(Hero.PickProductList).Select(slot => slot.SlotItem).OfType<HeroGear>());

    /// <summary>Shows a linked gear in the gear panel, or on the card of the unidentified.</summary>
    public void UpdateRequestGearInfo(HeroGear heroGear) => Card.Show(heroGear, new() { Layout = GearLayout.Popup });

    private protected abstract InfoCard Card { get; }
}
