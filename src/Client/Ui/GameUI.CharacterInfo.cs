namespace Zererizoz.Client;

// Who the hero is and how he stands, in the corner; and what he should see to.
public sealed partial class GameUI
{
    [Child("Canvas/PanelWarning/Warnings/ButtonWarning3")] SceneObject bagFullWarning;

    Text InfoText(string path) => m_trnfPanelCharacterInfo.Find<Text>(path);

    public void InitializeCharacterInfo() => _controller.InitializeCharacterInfo();

    public void SetVIPLevel() => InfoText("TextVIP").Content = $"{Config.SelectedPlayCharacter.VIPLevel}";

    public void SetLevel()
    {
        InfoText("TextLevel").Content = $"{Config.SelectedPlayCharacter.TotalLevel}";
        ShowTraditionWarning();
        NoticeLevelReward();
        CheckAdvanceNotice();
    }

    public void SetCharacterName() => InfoText("TextName").Content = Config.SelectedPlayCharacter.Name;

    public void SetCharacterImage()
    {
        var hero = Config.SelectedPlayCharacter;
        m_trnfPanelCharacterInfo.Find<Image>("ImageCharacter").Sprite =
            Config.LoadBundleAsset<Sprite>("gui_game", $"img_face_{hero.ParentHeroId:00}_{hero.FaceId:00}");
    }

    public void SetFP()
    {
        var hero = Config.SelectedPlayCharacter;
        int most = hero.MaxFp;
        m_trnfPanelCharacterInfo.Find<Slider>("SliderMp").Value = most > 0 ? (float)hero.Fp / most : 0;
        InfoText("SliderMp/Text").Content = $"{hero.Fp} / {most}";
    }

    public void SetExperience()
    {
        double percentage = Config.SelectedPlayCharacter.ExperiencePercentage;
        m_trnfPanelCharacterInfo.Find<Slider>("SliderExp").Value = (float)percentage / 100;
        InfoText("TextExp").Content = $"{(int)percentage}%";
    }

    public void SetPartyMemberCount() => InfoText("ButtonParty/Text").Content =
        Say("A02_BTN_003", Config.SelectedPlayCharacter.MyParty?.PartyMemberList?.Count ?? 0);

    // --- What the hero should see to ---

    public void ShowTraditionWarning()
    {
        var hero = Config.SelectedPlayCharacter;
        Show(m_trnfPanelWarning, "Warnings/ButtonWarning1", hero.Tradition < Config.TraditionList[^1].TraditionId && hero.Tradition < hero.TotalLevel / 100);
    }

    /// <summary>The server would give the hero a potion, but there is none.</summary>
    public void ShowHpWarning()
    {
        var hero = Config.SelectedPlayCharacter;
        bool isLow = hero.Hp / hero.TotalMaxHp < hero.HpPotionAutoRate / 100f;
        Show(m_trnfPanelWarning, "Warnings/ButtonWarning2",
            isLow && !hero.InventoryList.Exists(slot => slot is { Count: > 0, SlotItem: HeroItem { Item.ItemType: ItemKind.HpPotion } }));
    }

    public void ShowInventoryFullWarning() => bagFullWarning.Active = Config.SelectedPlayCharacter.UseableInventorySlotCount < 1;

    public void CheckAdvanceNotice()
    {
        var hero = Config.SelectedPlayCharacter;
        bool isInField = InGameController.Inst?.Location is PlayerLocation.Town or PlayerLocation.Region;
        Show(m_trnfPanelWarning, "Warnings/ButtonWarning6",
            isInField && !hero.IsAdvanced && hero.TotalLevel >= Config.GameConfig.HeroAdvanceActivationLevel);
    }

    /// <summary>Each warning leads to where its trouble ends. The last character of the button's name says which one it is.</summary>
    public void OpenWarningPopup()
    {
        const int traditionPage = 4, playTimePage = 6;
        string button = App.Ui.Selected.Name;
        Log.Info(button);
        switch (button[^1])
        {
            case '1': OpenCharacterPopup(traditionPage); break;
            case '2' when Hero.MyVIPLevel is { RemotePotionShopEnabled: true } || InGameController.Inst.Location == PlayerLocation.Town:
                SendVarietyMarketLimitedProduct(-1);
                break;
            case '2': openVIPPopupAlert(); break;
            case '3': OpenInventoryPopup(); break;
            case '5': OpenRewardsPopup(playTimePage); break;
            case '6': OpenAdvanceQuestPopup(); break;
            case '7': OpenWinnerTeamSelectPopup(); break;
            case '8': OpenEventCouponPopup(); break;
            case '9': OpenFlashSalePackagePopup(); break;
        }
    }

    // --- Times ---

    /// <summary>Hours, minutes and seconds.</summary>
    public static string FormatTime(float fSec) => $"{(int)fSec / 3600:00}:{(int)fSec / 60 % 60:00}:{(int)fSec % 60:00}";

    /// <summary>Minutes and seconds.</summary>
    public static string FormatFPTime(float fSec) => $"{(int)fSec / 60 % 60:00}:{(int)fSec % 60:00}";
}
