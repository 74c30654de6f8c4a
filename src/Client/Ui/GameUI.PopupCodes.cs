namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>Windows in hundreds, their pages in ones.</summary>
    public enum Popup
    {
        Character = 100, Inventory = 101, Skill = 103, Tradition = 104, Flight = 105, Constellation = 106,
        AchievementTitle = 200, AchievementAll = 201,
        FameTitle = 300,
        Friend = 400, FriendBlock = 401,
        RankingBattlePower = 500, RankingLevel = 501, RankingGold = 502, RankingFieldOfHonor = 503, RankingAbyssTower = 504,
        Illustration = 600, ExchangeEssence = 610,
        LuxuryMarket = 700, LuxuryMarketOwnDia = 701, LuxuryMarketConsumables = 702, LuxuryMarketDaily = 703, LuxuryMarketFreeCharge = 704,
        LuxuryMarketCharge = 708, LuxuryMarketLimit = 709,
        QuestMain = 800, QuestDaily = 801, QuestSuppress = 802,
        PetGuard = 900, PetBead = 901,
        GameSetting = 1000,
        DungeonStory = 1100, DungeonDaily = 1101, DungeonParty = 1102, SkyDungeon = 1103,
        Training = 1200, TrainingChoral = 1201, TrainingSpecial = 1202, TrainingCloud = 1203, TrainingFOH = 1204, TrainingAbyss = 1205,
        ExchangeShop = 1300, ExchangeShopSell = 1301, ExchangeShopHistory = 1302,
        GachaMarket = 1400, GachMarketWarehouse = 1401, GachMarketPetWarehouse = 1402,
        EventChargeBonus = 1500, EventPlusCard = 1501, EventDailyActivity = 1502, EventLevel = 1503, EventLogin = 1504, EventAccLoing = 1505,
        EventEverydayConn = 1506, EventExchangeCoupon = 1507,
        Growth = 1600, GrowthSet = 1601,
        Assignment = 1700, AssignmentPast = 1701,
        ExchangeDaily = 1800, ExchangeMagicPowder = 1801,
        Refinery = 1900, Reinforcement = 1911, ReinforcementElement = 1912, ReinforcementElementChange = 1913, Enchant = 1921, EnchantTranscend = 1922,
        Inherit = 1931, InheritElement = 1932, InheritRune = 1933, Making = 1941, MakingRuneMount = 1942, MakingRuneRemove = 1943, MakingMarble = 1944,
        Shop = 2000, ShopVariety = 2100, ShopVarietyGold = 2101,
        Guild = 2200, GuildTown = 2300, GuildManagement = 2310, GuildHouse = 2320, GuildDungeon = 2330, GuildShop = 2340,
        Chatting = 2500,
        SpecialEvent = 2600, NewServer = 2610, Package = 2620, Banner = 2630,
        UltimateRefinery = 2700, UltimateEnchant = 2711, UltimateAwake = 2721, UltimateReinforcement = 2722, UltimateEnchantGem = 2723,
        UltimateExtractGem = 2731, UltimateMakeGem = 2732,
        AdvanceQuest = 2800, Collection = 2900, ServiceRelocation = 3000, ServiceTransfer = 3100, NewServerEvent = 3200, Appraisal = 3300,
        EventCoupon = 3400, SelectWinnerTeam = 3500, FlashSalePackage = 3600, PickEvent = 3700,
    }

    /// <summary>Offers, events and what opens once for all: nobody returns there by a remembered code.</summary>
    static readonly Popup[] WithoutReturn =
    [
        Popup.SkyDungeon, Popup.EventChargeBonus, Popup.EventPlusCard, Popup.EventExchangeCoupon, Popup.InheritRune, Popup.Shop,
        Popup.SpecialEvent, Popup.NewServer, Popup.Package, Popup.Banner, Popup.AdvanceQuest, Popup.Collection, Popup.ServiceRelocation,
        Popup.ServiceTransfer, Popup.NewServerEvent, Popup.Appraisal, Popup.EventCoupon, Popup.SelectWinnerTeam, Popup.FlashSalePackage, Popup.PickEvent,
    ];

    /// <summary>Opens the window and the page that <see cref="PopupCode"/> names. A code without a way back is left as it is.</summary>
    public void RecoveryPopup()
    {
        if (!WithoutReturn.Contains((Popup)PopupCode)) WayTo((Popup)PopupCode)?.Invoke();
    }

    /// <summary>Opens a window at a page, or says why the hero can't go there.</summary>
    public void Open(Popup page) => WayTo(page).Invoke();

    /// <summary>Where to find a page among those of its window.</summary>
    internal static int NumberOf(Popup page) => (int)page % 100;

    Action WayTo(Popup window)
    {
        int page = NumberOf(window);
        return window switch
        {
            Popup.Character or Popup.Inventory or (>= Popup.Skill and <= Popup.Constellation) => () => OpenCharacterPopup(page),
            Popup.AchievementTitle or Popup.AchievementAll => () => OpenAchievePopup(page),
            Popup.FameTitle => OpenHonorPopup,
            Popup.Friend or Popup.FriendBlock => OpenFriendsPopup,
            >= Popup.RankingBattlePower and <= Popup.RankingAbyssTower => OpenRankingPopup,
            Popup.Illustration => OpenIllustedPopup,
            Popup.ExchangeEssence => OpenExchangeEssencePopup,
            (>= Popup.LuxuryMarket and <= Popup.LuxuryMarketFreeCharge) or Popup.LuxuryMarketCharge or Popup.LuxuryMarketLimit
                => () => OpenLuxuryMarketPopup(page),
            >= Popup.QuestMain and <= Popup.QuestSuppress => () => OpenQuestPopup(page),
            Popup.PetGuard or Popup.PetBead => OpenPetPopup,
            Popup.GameSetting => OpenGameSettingPopup,
            >= Popup.DungeonStory and <= Popup.SkyDungeon => () => OpenDungeonPopup(page),
            >= Popup.Training and <= Popup.TrainingAbyss => () => OpenTrainingPopup(page),
            >= Popup.ExchangeShop and <= Popup.ExchangeShopHistory => OpenExchangeShopPopup,
            >= Popup.GachaMarket and <= Popup.GachMarketPetWarehouse => () => OpenGachaMarketPopup(page),
            >= Popup.EventChargeBonus and <= Popup.EventExchangeCoupon => () => OpenRewardsPopup(page),
            Popup.Growth or Popup.GrowthSet => OpenGrowthPopup,
            Popup.Assignment or Popup.AssignmentPast => OpenAssignmentPopup,
            Popup.ExchangeDaily or Popup.ExchangeMagicPowder => () => OpenDailyExchangeShopPopup(page),
            Popup.Refinery => OpenRefineryPopup,
            (>= Popup.Reinforcement and <= Popup.InheritRune) or (>= Popup.Making and <= Popup.MakingMarble) => () => ShortCutRefinery(page, ""),
            Popup.Shop => OpenMarketPopup,
            Popup.ShopVariety or Popup.ShopVarietyGold => () => SendVarietyMarketLimitedProduct(page),
            Popup.Guild => () => OpenGuildPopup(PopupGuildControl.Management),
            >= Popup.GuildTown and <= Popup.GuildShop => () => ShortCutGuild(page),
            Popup.Chatting => OpenChatPopup,
            Popup.SpecialEvent => OpenSpecialEventPopup,
            Popup.NewServer => OpenNewServerPopup,
            Popup.Package => OpenPackagePopup,
            Popup.Banner => OpenBannerPopup,
            Popup.UltimateRefinery => OpenUltimateRefineryPopup,
            >= Popup.UltimateEnchant and <= Popup.UltimateMakeGem => () => ShortCutUltimateRefinery(page, ""),
            Popup.AdvanceQuest => OpenAdvanceQuestPopup,
            Popup.Collection => () => OpenCollectionPopup(0),
            Popup.ServiceRelocation => OpenServiceRelocationPopup,
            Popup.ServiceTransfer => OpenServiceTransferPopup,
            Popup.NewServerEvent => OpenNewServerEventPopup,
            Popup.Appraisal => OpenAppraisalPopup,
            Popup.EventCoupon => OpenEventCouponPopup,
            Popup.SelectWinnerTeam => OpenWinnerTeamSelectPopup,
            Popup.FlashSalePackage => OpenFlashSalePackagePopup,
            Popup.PickEvent => OpenPickEventPopup,
            _ => null,
        };
    }

    /// <summary>
    /// A hero on his way by himself may come into the next region while the player looks through his things, or shops. That window
    /// comes back there; what leads to other places has done its work.
    /// </summary>
    internal Action WayBack()
    {
        var (code, draw) = (PopupCode, DrawsPopup == null ? null : DrawsPopup.Listed);
        return () =>
        {
            ReturnToWindow(code);
            if (draw != null) TellDraws(window => window.ListPrizes(draw));
        };
    }

    void ReturnToWindow(int code)
    {
        var window = (Popup)(code / 100 * 100);
        bool comesBack = window is Popup.Character or Popup.AchievementTitle or Popup.FameTitle or Popup.Friend
            or Popup.RankingBattlePower or Popup.PetGuard or Popup.Refinery or Popup.Chatting or Popup.UltimateRefinery
            or Popup.LuxuryMarket or Popup.ShopVariety or Popup.GachaMarket or Popup.ExchangeDaily
            || (window == Popup.ExchangeShop && IsMarketAtHand);
        if (!comesBack || OpenWindows.Any(open => open.Parent == MainCanvas)) return;
        PopupCode = code;
        RecoveryPopup();
    }
}
