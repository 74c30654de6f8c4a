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

    /// <summary>The page on which the luxury shop opens.</summary>
    internal int m_nLuxuryMarketPopupToggleIndex;

    /// <summary>Opens the window and the page that the code tells.</summary>
    public void RecoveryPopup()
    {
        int code = m_nPopup, page = code % 100;
        switch (code)
        {
            case 100 or 101 or >= 103 and <= 106: OpenCharacterPopup(page); break;
            case 200 or 201: OpenAchievePopup(page); break;
            case 300: OpenHonorPopup(); break;
            case 400 or 401: OpenFriendsPopup(); break;
            case >= 500 and <= 504: OpenRankingPopup(); break;
            case 600: OpenIllustedPopup(); break;
            case 610: OpenExchangeEssencePopup(); break;
            case >= 700 and <= 704 or 708 or 709:
                m_nLuxuryMarketPopupToggleIndex = page;
                OpenLuxuryMarketPopup();
                m_nPopup = code;
                break;
            case >= 800 and <= 802: OpenQuestPopup(page); break;
            case 900 or 901: OpenPetPopup(); break;
            case 1000: OpenGameSettingPopup(); break;
            case >= 1100 and <= 1102: OpenDungeonPopup(page); break;
            case >= 1200 and <= 1205: OpenTrainingPopup(page); break;
            case >= 1300 and <= 1302: OpenExchangeShopPopup(); break;
            case >= 1400 and <= 1402: OpenGachaMarketPopup(page); break;
            case >= 1502 and <= 1506: OpenRewardsPopup(page); break;
            case 1600 or 1601: OpenGrowthPopup(); break;
            case 1700 or 1701: OpenAssignmentPopup(); break;
            case 1800 or 1801: OpenDailyExchangeShopPopup(page); break;
            case 1900: OpenRefineryPopup(); break;
            case >= 1911 and <= 1913 or 1921 or 1922 or 1931 or 1932 or >= 1941 and <= 1944: ShortCutRefinery(page, ""); break;
            case 2100 or 2101: SendVarietyMarketLimitedProduct(page); break;
            case 2200: OpenGuildPopup(10); break;
            case 2300 or 2310 or 2320 or 2330 or 2340: ShortCutGuild(page); break;
            case 2500: OpenChatPopup(); break;
            case 2700: OpenUltimateRefineryPopup(); break;
            case 2711 or >= 2721 and <= 2723 or 2731 or 2732: ShortCutUltimateRefinery(page, ""); break;
        }
    }
}
