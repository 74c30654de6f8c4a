namespace Zererizoz.Client;

/// <summary>What the hero should see to. Each button leads to where its trouble ends.</summary>
public sealed partial class WarningButtons : HudBehaviour
{
    [Child("Canvas/PanelWarning")] SceneObject warnings;
    [Child("Canvas/PanelWarning/Warnings/ButtonWarning3")] SceneObject bagFullWarning;

    public void ShowTraditionWarning() =>
        Show(warnings, "Warnings/ButtonWarning1", Hero.Tradition < Config.TraditionList[^1].TraditionId && Hero.Tradition < Hero.TotalLevel / 100);

    /// <summary>The server would give the hero a potion, but there is none.</summary>
    public void ShowHpWarning()
    {
        bool isLow = Hero.Hp / Hero.TotalMaxHp < Hero.HpPotionAutoRate / 100f;
        Show(warnings, "Warnings/ButtonWarning2",
            isLow && !Hero.SlotsAtHand.Any(slot => slot is { Count: > 0, SlotItem: HeroItem { Item.ItemType: ItemKind.HpPotion } }));
    }

    public void ShowInventoryFullWarning() => bagFullWarning.Active = Hero.UseableInventorySlotCount < 1;

    public void ShowPlayTimeWarning(bool waits) => Show(warnings, "Warnings/ButtonWarning5", waits);

    public void CheckAdvanceNotice()
    {
        bool isInField = Whereabouts.InScene.IsField();
        Show(warnings, "Warnings/ButtonWarning6",
            isInField && !Hero.IsAdvanced && Hero.TotalLevel >= Config.GameConfig.HeroAdvanceActivationLevel);
    }

    /// <summary>Each warning leads to where its trouble ends. The last character of the button's name says which one it is.</summary>
    public void OpenWarningPopup()
    {
        string button = App.Ui.Selected.Name;
        Log.Info(button);
        switch (button[^1])
        {
            case '1': Ui.Open(GameUI.Popup.Tradition); break;
            case '2' when Hero.MyVIPLevel is { RemotePotionShopEnabled: true } || Whereabouts.InScene == PlayerLocation.Town:
                Ui.Open(GameUI.Popup.ShopVariety);
                break;
            case '2': Ui.openVIPPopupAlert(); break;
            case '3': Ui.OpenInventoryPopup(); break;
            case '5': Ui.OpenRewardsPopup(RewardTab.PlayTime); break;
            case '6': Ui.OpenAdvanceQuestPopup(); break;
            case '7': Ui.OpenWinnerTeamSelectPopup(); break;
            case '8': Ui.OpenEventCouponPopup(); break;
            case '9': Ui.OpenFlashSalePackagePopup(); break;
        }
    }
}
