/*
 * Turns a shortage into a list of buttons. DisplayGetWay looks the shortage up in ResourceOf and
 * fills a row for each way found there, with the picture, text, condition and destination that
 * WayOf gives. A press runs OpenGetway, which checks the condition, has the calling window closed
 * and raises a signal; GameUI listens to the signals and opens the window that is meant. GameUI
 * must therefore connect them and set IsMenuActivateEvent before a row is pressed, and it names
 * the caller through SetCallPopup or SetCloseAction.
 */
using Popup = Zererizoz.Client.GameUI.Popup;

namespace Zererizoz.Client;

/// <summary>Lists the ways to something that the hero lacks, and leads him there.</summary>
public sealed partial class PopupGetWayControl : Behaviour
{
    /// <summary>In place of a menu's number.</summary>
    const int AlwaysOpen = 0, ForAdvanced = -1;

    /// <param name="Name">the number of its text.</param>
    /// <param name="Ways">one for each row; a null leaves its row out.</param>
    sealed record Resource(int Name, params GetWay?[] Ways);

    /// <param name="Icon">the number of its picture, and <paramref name="Label"/> that of its text.</param>
    sealed record Way(int Icon, int Label, int Menu, Action Go);

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/ScrollRect/Viewport/Content")] SceneObject rows;
    [Child("PopupBackground/ButtonClose")] Button close;

    // Where the ways lead, with the page of that window.
    public readonly Signal<int> CharacterEvent = new(), ExchangeEvent = new(), QuestEvent = new(), DungeonEvent = new(), TrainingEvent = new(),
        GuildPointEvent = new(), LuxuryMarketEvent = new(), UltimateRefineryEvent = new();

    /// <summary>
    /// These carry no page. GameUI connects two handlers to PetEvent, one for the pet window and
    /// one for taking pets apart.
    /// </summary>
    public readonly Signal AchieveEvent = new(), AuctionEvent = new(), PetEvent = new(), ExchangeEssenceEvent = new();

    /// <summary>With whether the map shows where monsters leave things.</summary>
    public readonly Signal<bool> MapPopupEvent = new();

    /// <summary>
    /// Carries the calling window, so that the listener knows which one to close.
    /// </summary>
    public readonly Signal<SceneObject> ClosePopupEvent = new();
    /// <summary>
    /// Carries the finished text of a refusal, not its key.
    /// </summary>
    public readonly Signal<string> ToastingEvent = new();

    /// <summary>
    /// The caller is known either by its window or by an action. With neither, CloseCallPopup does
    /// nothing.
    /// </summary>
    SceneObject callingWindow;
    Action closeAction;

    /// <summary>
    /// Tells whether the menu of a number is open to the hero. Refusal calls it without a null
    /// check, but only for ways that depend on a menu.
    /// </summary>
    public Func<int, bool> IsMenuActivateEvent { get; set; }

    public void SetCallPopup(SceneObject caller) => callingWindow = caller;

    /// <summary>It goes before the calling window's own close button.</summary>
    public void SetCloseAction(Action action) => closeAction = action;

    public void CloseCallPopup()
    {
        if (closeAction != null) closeAction();
        else if (callingWindow != null) ClosePopupEvent.Raise(callingWindow);
    }

    public void DisplayGetWay(ShortageItem type)
    {
        Object.MoveFirst();
        // The loop below touches only the rows it needs, so without this the rows of the last
        // shortage would stay visible.
        foreach (var row in rows.Children) row.Active = false;
        // A shortage without an entry leaves the list empty and the title as it was.
        if (ResourceOf(type) is not { } resource) return;
        // The inner text is the name of the thing, which is put into the outer one. For OwnGold
        // the number 2 becomes A26_NAME_002.
        title.Content = Say("A26_NAME_001", Say($"A26_NAME_{resource.Name:000}"));
        // Ways and rows are paired by position, and the shorter side ends the loop, so a way
        // beyond the last row is dropped. A null uses up its row: Card has three of them before
        // SkyDungeon, which thus lands in the fourth row.
        foreach (var (way, row) in resource.Ways.Zip(rows.Children))
            if (way != null) FillRow(row, way.Value);
    }

    void FillRow(SceneObject row, GetWay getWay)
    {
        var way = WayOf(getWay);
        row.Active = true;
        // The number is padded to two digits, so 5 gives ico_getway_05. The label below is padded
        // to three.
        row.Need<Image>("Image").Sprite = Config.LoadBundleAsset<Sprite>("gui_getway", $"ico_getway_{way.Icon:00}");
        row.Need<Text>("Text").Content = Say($"A26_BTN_{way.Label:000}");
        // The condition is checked at the press and not here, so ways that are still closed to the
        // hero are listed too. Only PetDisassemble leaves the calling window open.
        row.Get<Button>().Does(() => OpenGetway(way, keepsCaller: getWay == GetWay.PetDisassemble));
    }

    void OpenGetway(Way way, bool keepsCaller)
    {
        // This comes before anything is closed, so after a refusal both this window and its caller
        // are still there and the player can pick another way.
        if (Refusal(way.Menu) is { } refusal)
        {
            ToastingEvent.Raise(refusal);
            return;
        }
        // The caller goes before the new window opens, so that closing it can't act on the window
        // just opened.
        if (!keepsCaller) CloseCallPopup();
        way.Go();
        // Pressing the button, rather than hiding the window, runs whatever is bound to it, as if
        // the player had closed the list.
        close.Press();
    }

    /// <returns>null if the hero may go there.</returns>
    string Refusal(int menu) => menu switch
    {
        AlwaysOpen => null,
        ForAdvanced => Hero.IsAdvanced ? null : Say("A26_TXT_900"),
        _ => IsMenuActivateEvent(menu) ? null : Say("A02_TXT_097", Config.MenuActivationList.Find(menu)?.Title),
    };

    /// <summary>
    /// The first number picks the name in the title, and two shortages may share one, as Jewel and
    /// Gem do with 12. The order of the ways is the order of the rows. An entry without ways, such
    /// as ProtectScroll, shows a title over an empty list, whereas a shortage that falls through to
    /// null doesn't even change the title.
    /// </summary>
    static Resource ResourceOf(ShortageItem shortage) => shortage switch
    {
        ShortageItem.OwnGold => new(2, GetWay.GoldDungeon, GetWay.DailyExchange, GetWay.RedevevMine, GetWay.SpecialTraining),
        ShortageItem.Gold => new(3, GetWay.Auction),
        ShortageItem.TotalGold => new(4, GetWay.GoldDungeon, GetWay.DailyExchange, GetWay.RedevevMine, GetWay.CoralIsland),
        ShortageItem.OwnDia => new(5, GetWay.SuppressionQuest, GetWay.RedevevMine, GetWay.Achievement),
        ShortageItem.Dia => new(6, GetWay.ChargeDia, GetWay.Auction),
        ShortageItem.MagicPowder => new(7, GetWay.Disassemble, GetWay.RedevevMine),
        ShortageItem.Orichalcum => new(8, GetWay.StroyDungeon),
        ShortageItem.ProtectScroll => new(9),
        ShortageItem.Card => new(10, null, null, null, GetWay.SkyDungeon),
        ShortageItem.ShiningOrichalcum => new(11, GetWay.StroyDungeon),
        ShortageItem.Jewel => new(12),
        ShortageItem.JewelPiece => new(13, GetWay.StroyDungeon),
        ShortageItem.MoonStone => new(14),
        ShortageItem.StarEssense => new(15, GetWay.AbyssTower, GetWay.VelmoriaGift, GetWay.DailyQuest),
        ShortageItem.Heart => new(16, GetWay.PetDisassemble, GetWay.GuildPoint),
        ShortageItem.Crystal => new(17, GetWay.LuxuryDiaShop, GetWay.AbyssTower, GetWay.MagicPowderExchange, GetWay.GuildPoint),
        ShortageItem.MarblePiece => new(19, GetWay.SpecialTraining, GetWay.StroyDungeon),
        ShortageItem.DoubtPiece => new(18, GetWay.DailyQuest),
        ShortageItem.BeadPowder => new(20, GetWay.LuxuryDiaShop, GetWay.SecretRoom, GetWay.GuildPoint),
        ShortageItem.ShiningCrystal => new(21, GetWay.LuxuryDiaShop, GetWay.AbyssTower, GetWay.MagicPowderExchange, GetWay.GuildPoint),
        ShortageItem.Rune => new(22, null, null, GetWay.SkyDungeon),
        ShortageItem.GemPeice => new(13, GetWay.UltimateRefineryGemPeice, GetWay.TradeShip),
        ShortageItem.Gem => new(12, GetWay.UltimateRefineryGem),
        ShortageItem.FreeGachaPet => new(23, GetWay.ExchangeEssence, GetWay.SpecialTraining),
        ShortageItem.FreeGachaEquipment => new(24, GetWay.ExchangeEssence, GetWay.LuxuryDiaShop),
        ShortageItem.BrilliantOrichalcum => new(25, GetWay.TradeShip, GetWay.FieldMonster),
        ShortageItem.Seed => new(26, GetWay.StroyDungeon, GetWay.FieldMonster, GetWay.FieldBoss),
        ShortageItem.CostumeCollectionShuffleItem => new(27, GetWay.DararTomb, GetWay.FieldMonster),
        ShortageItem.CostumeCollectionActivationItem => new(28, GetWay.DararTomb, GetWay.FieldMonster),
        ShortageItem.PetCollectionActivationItem => new(29, GetWay.DararTomb, GetWay.FieldMonster),
        ShortageItem.AwakeningBoard => new(30, GetWay.DararTomb, GetWay.FieldBoss),
        ShortageItem.BrilliantCrystal => new(31, GetWay.AbyssTower, GetWay.TradeShip, GetWay.FieldMonster),
        ShortageItem.HonorSymbol => new(32, GetWay.TradeShip, GetWay.FieldMonster),
        ShortageItem.MagicParchment => new(33, GetWay.DararTomb, GetWay.TradeShip, GetWay.FieldMonster),
        ShortageItem.WindStone => new(34, GetWay.DararTomb, GetWay.TradeShip, GetWay.FieldMonster),
        _ => null,
    };

    /// <summary>
    /// Gives picture, text, condition and destination, in this order. The condition is a menu's
    /// number or one of the two constants that Refusal handles itself. Several ways may end at one
    /// page under different conditions: SpecialTraining needs the menu Tomb, while DararTomb and
    /// TradeShip open the same page to advanced heroes only. Field and FieldMonster both lead to
    /// the map and differ in the flag they send.
    /// </summary>
    Way WayOf(GetWay way) => way switch
    {
        GetWay.GoldDungeon => new(5, 5, MenuNo.GoldDungeon, To(DungeonEvent, Popup.DungeonDaily)),
        GetWay.DailyExchange => new(3, 22, MenuNo.Exchange, To(ExchangeEvent, Popup.ExchangeDaily)),
        GetWay.RedevevMine => new(6, 6, MenuNo.Mine, To(TrainingEvent, Popup.TrainingCloud)),
        GetWay.SpecialTraining => new(6, 7, MenuNo.Tomb, To(TrainingEvent, Popup.TrainingSpecial)),
        GetWay.Auction => new(7, 8, MenuNo.Market, AuctionEvent.Raise),
        GetWay.VelmoriaGift => new(6, 13, AlwaysOpen, To(TrainingEvent, Popup.Training)),
        GetWay.SuppressionQuest => new(8, 9, MenuNo.SuppressionQuests, To(QuestEvent, Popup.QuestSuppress)),
        GetWay.Achievement => new(1, 1, AlwaysOpen, AchieveEvent.Raise),
        GetWay.ChargeDia => new(2, 2, AlwaysOpen, To(LuxuryMarketEvent, Popup.LuxuryMarketCharge)),
        GetWay.Disassemble => new(4, 4, AlwaysOpen, To(CharacterEvent, Popup.Inventory)),
        GetWay.StroyDungeon => new(12, 11, MenuNo.Dungeons, To(DungeonEvent, Popup.DungeonStory)),
        GetWay.DailyQuest => new(8, 12, MenuNo.DailyQuests, To(QuestEvent, Popup.QuestDaily)),
        GetWay.AbyssTower => new(11, 14, MenuNo.AbyssTower, To(TrainingEvent, Popup.TrainingAbyss)),
        GetWay.PetDisassemble => new(9, 15, MenuNo.Pets, PetEvent.Raise),
        GetWay.GuildPoint => new(10, 16, MenuNo.Guild, To(GuildPointEvent, Popup.GuildManagement)),
        GetWay.LuxuryDiaShop => new(2, 17, AlwaysOpen, To(LuxuryMarketEvent, Popup.LuxuryMarketOwnDia)),
        GetWay.MagicPowderExchange => new(3, 3, MenuNo.Exchange, To(ExchangeEvent, Popup.ExchangeMagicPowder)),
        GetWay.CoralIsland => new(6, 19, MenuNo.CoralIsland, To(TrainingEvent, Popup.TrainingChoral)),
        GetWay.PartyDungeon or GetWay.SecretRoom => new(12, 20, MenuNo.CursedDock, To(DungeonEvent, Popup.DungeonParty)),
        GetWay.FieldOfHonor => new(13, 21, MenuNo.FieldOfHonor, To(TrainingEvent, Popup.TrainingFOH)),
        GetWay.Field => new(14, 23, AlwaysOpen, To(MapPopupEvent, false)),
        GetWay.SkyDungeon => new(12, 24, MenuNo.Dungeons, To(DungeonEvent, Popup.SkyDungeon)),
        GetWay.ExchangeEssence => new(19, 30, MenuNo.EssenceExchange, ExchangeEssenceEvent.Raise),
        GetWay.UltimateRefineryGem => new(17, 28, ForAdvanced, To(UltimateRefineryEvent, Popup.UltimateMakeGem)),
        GetWay.UltimateRefineryGemPeice => new(18, 29, ForAdvanced, To(UltimateRefineryEvent, Popup.UltimateExtractGem)),
        GetWay.FieldBoss => new(14, 31, AlwaysOpen, To(TrainingEvent, PopupTrainingControl.BossPage)),
        GetWay.DararTomb => new(16, 26, ForAdvanced, To(TrainingEvent, Popup.TrainingSpecial)),
        GetWay.TradeShip => new(15, 25, ForAdvanced, To(TrainingEvent, Popup.TrainingSpecial)),
        GetWay.FieldMonster => new(20, 27, AlwaysOpen, To(MapPopupEvent, true)),
        _ => throw new ArgumentOutOfRangeException(nameof(way)),
    };

    /// <summary>
    /// Only wraps the call. Nothing is raised until Way.Go runs, so WayOf can be used just to fill
    /// a row.
    /// </summary>
    static Action To<T>(Signal<T> window, T page) => () => window.Raise(page);
    /// <summary>
    /// Taken when the page is given as a Popup. The signals carry plain numbers, so it is converted
    /// first; BossPage goes straight to the overload above.
    /// </summary>
    static Action To(Signal<int> window, Popup page) => To(window, GameUI.NumberOf(page));
}
