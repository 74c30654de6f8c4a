namespace Zererizoz.Client;

// The templates name their texts themselves. What remains here depends on the hero, the day and the service.
public sealed partial class GameUI
{
    void InitString()
    {
        const int market = 7;
        if (Config.ServiceMode == EnServiceMode.Rirarovev && Config.PlatformID != EnPlatformID.IOS)
        {
            m_trnfPanelMenuBottom.Find("Grid/ButtonGooglePlayGame").Active = true;
            On(m_trnfPanelMenuBottom, "Grid/ButtonGooglePlayGame/Menu", ShowAchievement);
        }
        SetVisibleServiceRelocationButton(Config.SystemSettingList.GetValueOrDefault("serviceRelocationRequestBtnYn") == "Y");
        SendServiceRelocationInfo();
        if (IsMenuActivated(market)) m_trnfPanelMenuRightTop.Find("Grid/ButtonMenuExchange").Active = true;
        m_trnfPanelMenuRight.Find("ImageSubMenu/ButtonMenuNotice").Active = Config.IsVisibleFriend;
        m_trnfPanelMenuRightTop.Find("Grid/ButtonNewServerEvent").Active = IsNewServerEventOn();
        m_trnfPanelMenuRightTop.Find("Grid/ButtonMenuSpecialEvent").Active = true;
        UpdateAdvanceQuestButton();
        OnValueChangedAutoPlay();
        m_trnfPanelGame.Find("TargetPlayer/ImageMenu/ImageBg/ButtonTrade").Active = Config.GameConfig.IsTradeAvailable;

        On(m_trnfPanelMenuRightTop, "Grid/ButtonMenuAdvanceQuest", OpenAdvanceQuestPopup);
        On(m_trnfPanelMenuRightTop, "Grid/ButtonMenuNewServerEvent", OpenNewServerEventPopup);
        On(m_trnfPanelMenuRightTop, "Grid/ButtonMenuPickEvent", OpenPickEventPopup);
        On(m_trnfPanelGame2, "ImageEqmpt/Button", EquipCurrentGear);
        On(m_trnfPanelGame2, "ImageMarble/Button", OnUseOneMarbleHandler);
        On(m_trnfPanelGame, "HelpMessage", DisplayHelpPopup);
        On(m_trnfPanelGame, "HelpMessage/InfoPeng", DisplayHelpPopup);
        WireDialogs();
        NamePvpModes();
    }

    void WireDialogs()
    {
        On(couponDialog, "PopupBackground/Buttons/Button0", SendCoupon);
        On(couponDialog, "PopupBackground/Buttons/Button1", CloseCouponPopup);
        On(couponDialog, "PopupBackground/ButtonClose", CloseCouponPopup);
        On(heroNameDialog, "PopupBackground/Buttons/Button1", CloseChangeHeroNamePopup);
        On(heroNameDialog, "PopupBackground/ButtonClose", CloseChangeHeroNamePopup);
    }

    void NamePvpModes()
    {
        for (int i = 0; i < Config.PvpModeList.Count; i++)
        {
            var row = m_trnfPanelPvpMode.Find($"PvpModeList/PvpMode{i}");
            if (row == null) break;
            row.Find<Text>("Text").Content = Config.PvpModeList[i].Description;
            row.Find<Text>($"PvpButton{i}/Text").Content = Config.PvpModeList[i].Name;
        }
        m_trnfPanelPvpMode.Find("PvpModeList/PvpMode2").Active = false;
    }

    /// <summary>Gold bars tell how many the hero may use in a day.</summary>
    static void InitStringGoldBar()
    {
        const int freeUses = 10;
        int uses = freeUses + (Config.SelectedPlayCharacter.MyVIPLevel?.AdditionalUseGoldCount ?? 0);
        foreach (var item in Config.ItemList)
            if (item.ItemType == ItemKind.GoldBar) item.SetDescription(Say("ITEM_DESC_0000", uses));
    }
}
