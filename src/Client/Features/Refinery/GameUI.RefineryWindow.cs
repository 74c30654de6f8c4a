namespace Zererizoz.Client;

// The refinery: the ways into it, and its results.
public sealed partial class GameUI
{
    internal static readonly Window<PopupRefineryControl> RefineryWindow = new(RefineryHub.Bundle, "PanelPopupRefinery", Popup.Refinery);

    public PopupRefineryControl RefineryPopup => Find(RefineryWindow);

    public EnchantNotice EnchantNotice { get; } = new();

    public void OpenRefineryPopup() => Open(RefineryWindow, window =>
    {
        WireRefinery(window, OnCloseRefineryPopup);
        window.SendEnchantGearEvent.On(this, Requests.SendEnchantGear);
        window.SendUltimateGearNormalEnchantEvent.On(this, Requests.SendUltimateGearNoramlEnchant);
        window.SendEnchantGearElementalEvent.On(this, Requests.SendGearAttributeEnchant);
        window.SendEnchantRuneEvent.On(this, Requests.SendGearRuneEnchant);
        window.SendComposeGearEvent.On(this, Requests.SendComposeGear);
        window.SendCreateJewelEvent.On(this, Requests.SendCreateJewel);
        window.Enchantable = EnchantNotice.HasEnchantable;
        window.InitButton();
        PopupCode = (int)Popup.Refinery;
    });

    /// <summary>What both refineries need.</summary>
    void WireRefinery(RefineryHub hub, Action close)
    {
        hub.SetPopupPageEvent.On(this, SetPopupPage);
        hub.OpenGetWayEvent.On(this, shortage => OpenGetWayPopup(shortage, close));
        hub.GoUltimateRefinery.On(this, OnGoUltimateRefinery);
        hub.SendCreateShiningOrichalcumEvent.On(this, Requests.SendCreateShiningOrichalcume);
        hub.SendCreateMarbleEvent.On(this, Requests.SendCreateMarble);
        hub.SendInheritGearEnchantLevelEvent.On(this, Requests.SendInheritGearEnchantLevel);
        hub.SendInheritGearAttrEnchantLevelEvent.On(this, Requests.SendInheritGearAttrEnchantLevel);
        hub.SendInheritGearRuneEvent.On(this, Requests.SendInheritGearRune);
    }

    public void OnCloseRefineryPopup() => OnClose(RefineryWindow);

    // --- Ways in ---

    /// <param name="accountHeroGearId">empty for none.</param>
    public void ShortCutRefinery(int tabCode, string accountHeroGearId)
    {
        OpenRefineryPopup();
        WhenOpen(RefineryWindow, window => ShortCutHub(window, tabCode, accountHeroGearId));
    }

    static void ShortCutHub(RefineryHub hub, int tabCode, string accountHeroGearId)
    {
        if (string.IsNullOrEmpty(accountHeroGearId)) hub.ShortCutRefinery(tabCode);
        else hub.ShortCutRefinery(tabCode, accountHeroGearId);
    }

    /// <summary>An emblem that the hero wears is enchanted at once, without the window.</summary>
    public void OnGoRefinery(int tabCode, string accountHeroGearId)
    {
        int menu = tabCode switch
        {
            RefineryTabs.Compose or RefineryTabs.ComposeRare => MenuNo.Composition,
            >= RefineryTabs.InheritLevels and <= RefineryTabs.InheritRunes => MenuNo.Inheritance,
            >= RefineryTabs.Making and <= RefineryTabs.Marbles => MenuNo.Crafting,
            _ => MenuNo.Refinery,
        };
        if (Hero.GetEquippedHeroGear(accountHeroGearId) is { IsEmblem: true }) Requests.SendEnchantGear(accountHeroGearId, true, false, 0);
        else if (!IsMenuActivated(menu)) Tell("A03_TXT_280");
        else
        {
            OnClose(CharacterWindow);
            ShortCutRefinery(tabCode, accountHeroGearId);
        }
    }

    public void OnAcquireMarble()
    {
        if (IsMenuActivated(MenuNo.Crafting)) OnGoRefinery(RefineryTabs.Making, "");
        else Tell("A05_TXT_201", Config.MenuActivationList.Find(MenuNo.Crafting)?.RequiredMainQuestId);
    }

    public void OnGoUltimateRefinery(int tabCode, string accountHeroGearId)
    {
        if (!Hero.IsAdvanced)
        {
            Tell("A03_TXT_485");
            return;
        }
        OnClose(CharacterWindow);
        CloseWarehousePopup();
        OnCloseRefineryPopup();
        ShortCutUltimateRefinery(tabCode, accountHeroGearId);
    }

    public void DirectOpenUltimateRefineryPopup()
    {
        OnCloseRefineryPopup();
        OpenUltimateRefineryPopup();
    }

    /// <summary>The ultimate refinery shows a paid offer, which is lost when its page goes.</summary>
    public bool HasUnsavedOffer => Find(UltimateRefineryWindow) is var window && window != null && window.HasUnsavedOffer;

    /// <summary>The hero has put on other gear: a page that lists it opens anew, or only draws its lists again for the sake of an offer.</summary>
    public void OnRefineryRefresh()
    {
        if (HasUnsavedOffer)
        {
            Find(UltimateRefineryWindow).Page.Display.Refresh();
            return;
        }
        int tab = NumberOf((Popup)PopupCode);
        switch ((Popup)PopupCode)
        {
            case Popup.Refinery or (>= Popup.Reinforcement and <= Popup.ReinforcementElementChange) or Popup.Enchant
                or (>= Popup.Inherit and <= Popup.InheritRune):
                OnCloseRefineryPopup();
                ShortCutRefinery(tab > 0 ? tab : RefineryTabs.Enchant, "");
                break;
            case Popup.UltimateRefinery or Popup.UltimateEnchant or Popup.UltimateReinforcement or Popup.UltimateEnchantGem:
                OnCloseUltimateRefineryPopup();
                ShortCutUltimateRefinery(tab > 0 ? tab : UltimateRefineryTabs.Compose, "");
                break;
        }
    }

    // --- Results. The gear has changed already; it is null if the hero has it no longer. ---

    public void UpdateEnchantGear(HeroGear gear, bool isSuccess)
    {
        ShowRefined(window => window.UpdateEnchantGear(gear, isSuccess));
        WhenOpen(TutorialWindow, tutorial => tutorial.UpdateEnchantGear());
        EnchantNotice.RestartEnchantNotice();
    }

    public void UpdateUltimateGearNormalEnchant(HeroGear gear)
    {
        ShowRefined(window => window.UpdateEnchantGear(gear, isSuccess: true));
        EnchantNotice.RestartEnchantNotice();
    }

    public void UpdateComposeGear(HeroGear gear)
    {
        ShowRefined(window => window.UpdateComposeGear(gear));
        WhenOpen(TutorialWindow, tutorial => tutorial.UpdateComposeGear());
    }

    public void UpdateGearAttributeEnchant(HeroGear gear) => ShowRefined(window => window.UpdateGearAttributeEnchant(gear));
    public void UpdateGearRuneEnchant(HeroGear gear, bool isSuccess) => ShowRefined(window => window.UpdateGearRuneEnchant(gear, isSuccess));
    public void UpdateInheritGear(HeroGear source, bool isSuccess) => ShowRefined(window => window.UpdateInheritGear(source, isSuccess));
    public void UpdateCreateJewel() => WhenOpen(RefineryWindow, window => window.UpdateCreateItem(isSuccess: true));

    public void UpdateCreateMarble(bool isSuccess)
    {
        WhenOpen(RefineryWindow, window => window.UpdateCreateItem(isSuccess));
        OfferNewItems();
    }

    void ShowRefined(Action<PopupRefineryControl> show)
    {
        UpdateRefinedPower();
        WhenOpen(RefineryWindow, show);
    }

    /// <summary>The hero's values follow his gear, whether or not a refinery is open.</summary>
    void UpdateRefinedPower()
    {
        Hero.UpdateCharacterStat(Hero.EquippedHeroGearList);
        UpdateSetBuff(isFirst: false);
        ShowNewPower();
    }

    // --- Called by name only ---

    public void UpdateCreateShiningOrichalcum() => UpdateCreateJewel();
    public void SendCreateShiningOrichalcum(bool usesOwnFirst) => Requests.SendCreateShiningOrichalcume(usesOwnFirst);
    public void SendUltimateGearNormalEnchant(string targetGearId, string materialGearId, int subMaterialItemId, bool usesOwnFirst) =>
        Requests.SendUltimateGearNoramlEnchant(targetGearId, materialGearId, subMaterialItemId, usesOwnFirst);
}
