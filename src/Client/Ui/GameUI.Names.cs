namespace Zererizoz.Client;

// The names by which others know parts of the interface. Our own code uses the clear ones.
public partial class GameUI
{
    internal bool m_bDirect
    {
        get => Config.FlightMissions.Exists(mission => mission.EntersAtOnce);
        set => Config.FlightMissions.ForEach(mission => mission.EntersAtOnce = value);
    }

    internal bool m_bGoToVarietyMarket { get => GoesToVarietyMarket; set => GoesToVarietyMarket = value; }
    internal bool m_bIsFinishedExchangeShopTutorial { get => IsExchangeShopTutorialOver; set => IsExchangeShopTutorialOver = value; }
    internal ChapterOpenControl m_chapterOpenCtrl => ChapterOpening;
    public DungeonUI m_DungeonUI => DungeonPanel;
    internal LoadingControl m_loadingCtrl => LoadingScreen;
    public int m_nPopup { get => PopupCode; set => PopupCode = value; }
    public PopupCharacterControl m_popCharcCtrl => CharacterPopup;
    public PopupChatControl m_popChatCtrl => ChatPopup;
    public PopupCollectionControl m_popCollectionCtrl => CollectionPopup;
    public PopupConfigControl m_popConfigCtrl => ConfigPopup;
    public PopupCustomerService m_popCustomerServiceCtrl => CustomerServicePopup;
    public PopupDetailControl m_popDetailCtrl => DetailPopup;
    public PopupDungeonControl m_popDungeonCtrl => DungeonPopup;
    public PopupDungeonTalkControl m_popDungeonTalkCtrl => DungeonTalkPopup;
    public PopupExchangeShopControl m_popExchangeShopCtrl => MarketPopup;
    public PopupGachaShopControl m_popGachaShopCtrl => DrawsPopup;
    public PopupGameSettingControl m_popGameSettingCtrl => GameSettingPopup;
    public PopupGetWayControl m_popGetWayCtrl => WaysPopup;
    public PopupLuxuryShopControl m_popLuxuryShopCtrl => LuxuryShopPopup;
    public PopupMapControl m_popMapCtrl => MapPopup;
    public PopupNoticeControl m_popNoticeCtrl => NoticePopup;
    public PopupPackageControl m_popPackageCtrl => PackagePopup;
    public PopupPartyControl m_popPartyCtrl => PartyPopup;
    public PopupPetControl m_popPetCtrl => PetPopup;
    public PopupPostControl m_popPostCtrl => MailPopup;
    public PopupQuestControl m_popQuestCtrl => QuestPopup;
    public PopupQuestRewardControl m_popQuestRewardCtrl => QuestRewardPopup;
    public PopupRefineryControl m_popRefineryCtrl => RefineryPopup;
    public PopupRewardControl m_popRewardCtrl => RewardPopup;
    public PopupTrainingControl m_popTrainingCtrl => TrainingPopup;
    public PopupUltimateRefineryControl m_popUltimateRefineryCtrl => UltimateRefineryPopup;
    public PopupVarietyShopControl m_popVarietyShopCtrl => VarietyShopPopup;
    public PopupWarehouseControl m_popWarehouseCtrl => WarehousePopup;
    public SceneObject m_trnfCanvas => MainCanvas;
    public SceneObject m_trnfCanvas2 => TopCanvas;
    public TutorialControl m_tutorialCtrl => TutorialPopup;
}
