namespace Zererizoz.Client;

// The ultimate refinery: the ways into it, its requests and its results.
public sealed partial class GameUI
{
    internal static readonly Window<PopupUltimateRefineryControl> UltimateRefineryWindow =
        new(RefineryHub.Bundle, "PanelPopupUltimateRefinery", Popup.UltimateRefinery) { CloseButtons = [] };

    public PopupUltimateRefineryControl UltimateRefineryPopup => Find(UltimateRefineryWindow);

    public void OpenUltimateRefineryPopup()
    {
        if (!Hero.IsAdvanced) Tell("A03_TXT_485");
        else Open(UltimateRefineryWindow, WireUltimateRefinery);
    }

    void WireUltimateRefinery(PopupUltimateRefineryControl window)
    {
        WireRefinery(window, OnCloseUltimateRefineryPopup);
        window.SendUltimateComposeGearEvent.On(this, order =>
            Requests.SendUltimateComposeGear(order.MainGearId, order.SubGearId1, order.SubGearId2, order.UseOwn, order.AssistantItemId, order.IsProtectionUse));
        window.SendUltimateAwakeGearEvent.On(this, Requests.SendUltimateAwakeGear);
        window.SendUltimateGearEnchantEvent.On(this, Requests.SendUltimateGearEnchant);
        window.SendUltimateGearEnchantResultSaveEvent.On(this, SendUltimateGearEnchantResultSave);
        window.SendUltimateGearGemEnchantEvent.On(this, Requests.SendUltimateGearGemEnchant);
        window.SendCreateGemEvent.On(this, Requests.SendCreateGem);
        window.SendGemExtractEvent.On(this, Requests.SendGemExtract);
        window.SendBuyRentalBagEvent.On(this, Requests.SendExtraInventoryPurchase);
        window.GoRefinery.On(this, (tabCode, accountHeroGearId) =>
        {
            OnGoRefinery(tabCode, accountHeroGearId);
            if (RefineryPopup != null) CloseUltimateRefineryPopup();
        });
        window.InitButton();
        PopupCode = (int)Popup.UltimateRefinery;
    }

    public void CloseUltimateRefineryPopup() => Close(UltimateRefineryWindow);

    /// <summary>An offer that the player hasn't dropped brings the window back, so this isn't the end of its greeting.</summary>
    public void OnCloseUltimateRefineryPopup()
    {
        PopupCode = 0;
        CloseUltimateRefineryPopup();
    }

    /// <param name="accountHeroGearId">empty for none.</param>
    public void ShortCutUltimateRefinery(int tabCode, string accountHeroGearId)
    {
        OpenUltimateRefineryPopup();
        WhenOpen(UltimateRefineryWindow, window => ShortCutHub(window, tabCode, accountHeroGearId));
    }

    public void DirectOpenRefineryPopup()
    {
        OnCloseUltimateRefineryPopup();
        OpenRefineryPopup();
    }

    // --- Requests ---

    /// <summary>One save at a time is under way.</summary>
    public void SendUltimateGearEnchantResultSave(string accountHeroGearId, PDAccountHeroGearAttribute[] changedAttributes)
    {
        if (!MustWaitFor(ClientCommandName.kCommand_UltimateGearEnchantResultSave))
            Requests.SendUltimateGearEnchantResultSave(accountHeroGearId, changedAttributes);
    }

    // --- Results. The gear has changed already; it is null if the hero has it no longer. ---

    public void UpdateUltimateComposeGear(HeroGear gear, bool isSuccess) => ShowUltimate(window => window.UpdateUltimateComposeGear(gear, isSuccess));
    public void UpdateUltimateAwakeGear(HeroGear gear, bool isSuccess) => ShowUltimate(window => window.UpdateUltimateAwakeGear(gear, isSuccess));
    public void UpdateUltimateGearEnchantResultSave(HeroGear gear) => ShowUltimate(window => window.UpdateUltimateGearEnchantResultSave(gear));
    public void UpdateUltimateGearGemEnchant(HeroGear gear) => ShowUltimate(window => window.UpdateUltimateGearGemEnchant(gear));

    public void UpdateUltimateGearEnchant(HeroGear gear, PDAccountHeroGearAttribute[] changedAttributes) =>
        WhenOpen(UltimateRefineryWindow, window => window.UpdateUltimateGearEnchant(gear, changedAttributes));

    public void UpdateCreateGem(bool isSuccess) => WhenOpen(UltimateRefineryWindow, window => window.UpdateCreateGem(isSuccess));
    public void UpdateGemExtract() => WhenOpen(UltimateRefineryWindow, window => window.UpdateGemExtract());

    void ShowUltimate(Action<PopupUltimateRefineryControl> show)
    {
        UpdateRefinedPower();
        WhenOpen(UltimateRefineryWindow, show);
    }
}
