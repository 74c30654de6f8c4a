namespace Zererizoz.Client;

// The ultimate refinery: the ways into it, its requests and its results.
public sealed partial class GameUI
{
    static readonly Window<PopupUltimateRefineryControl> UltimateRefineryWindow = new(RefineryHub.Bundle, "PanelPopupUltimateRefinery", Popup.UltimateRefinery);

    public PopupUltimateRefineryControl m_popUltimateRefineryCtrl => Find(UltimateRefineryWindow);

    public void OpenUltimateRefineryPopup()
    {
        if (!Hero.IsAdvanced) Tell("A03_TXT_485");
        else Open(UltimateRefineryWindow, WireUltimateRefinery);
    }

    void WireUltimateRefinery(PopupUltimateRefineryControl window)
    {
        WireRefinery(window, OnCloseUltimateRefineryPopup);
        window.SendUltimateComposeGearEvent.On(this, order =>
            SendUltimateComposeGear(order.MainGearId, order.SubGearId1, order.SubGearId2, order.UseOwn, order.AssistantItemId, order.IsProtectionUse));
        window.SendUltimateAwakeGearEvent.On(this, SendUltimateAwakeGear);
        window.SendUltimateGearEnchantEvent.On(this, SendUltimateGearEnchant);
        window.SendUltimateGearEnchantResultSaveEvent.On(this, SendUltimateGearEnchantResultSave);
        window.SendUltimateGearGemEnchantEvent.On(this, SendUltimateGearGemEnchant);
        window.SendCreateGemEvent.On(this, SendCreateGem);
        window.SendGemExtractEvent.On(this, SendGemExtract);
        window.SendBuyRentalBagEvent.On(this, SendBuyRentalBag);
        window.SendCreateShiningOrichalcumEvent.On(this, SendCreateShiningOrichalcum);
        window.SendCreateMarbleEvent.On(this, SendCreateMarble);
        window.SendInheritGearEnchantLevelEvent.On(this, SendInheritGearEnchantLevel);
        window.SendInheritGearAttrEnchantLevelEvent.On(this, SendInheritGearAttrEnchantLevel);
        window.SendInheritGearRuneEvent.On(this, SendInheritGearRune);
        window.DirectOpenRefinery.On(this, DirectOpenRefineryPopup);
        window.GoRefinery.On(this, (nDv, sAccountHeroGearId) =>
        {
            OnGoRefinery(nDv, sAccountHeroGearId);
            if (m_popRefineryCtrl != null) CloseUltimateRefineryPopup();
        });
        window.InitButton();
        m_nPopup = (int)Popup.UltimateRefinery;
    }

    public void CloseUltimateRefineryPopup() => Close(UltimateRefineryWindow);

    public void OnCloseUltimateRefineryPopup() => OnClose(UltimateRefineryWindow);

    /// <param name="accountHeroGearId">empty for none.</param>
    public void ShortCutUltimateRefinery(int nCombinationIndex, string accountHeroGearId)
    {
        OpenUltimateRefineryPopup();
        WhenOpen(UltimateRefineryWindow, window => ShortCutHub(window, nCombinationIndex, accountHeroGearId));
    }

    public void DirectOpenRefineryPopup()
    {
        OnCloseUltimateRefineryPopup();
        OpenRefineryPopup();
    }

    // --- Requests ---

    public void SendUltimateGearEnchant(string sAccountHeroGearID, bool bUseOwn, bool bUseGold) =>
        _controller.SendUltimateGearEnchant(sAccountHeroGearID, bUseOwn, bUseGold);

    /// <summary>One save at a time is under way.</summary>
    public void SendUltimateGearEnchantResultSave(string sAccountHeroGearID, PDAccountHeroGearAttribute[] changedAttributes)
    {
        if (IsUnanswered(ClientCommandName.kCommand_UltimateGearEnchantResultSave)) return;
        _controller.SendUltimateGearEnchantResultSave(sAccountHeroGearID, changedAttributes);
    }

    public void SendUltimateGearGemEnchant(string sAccountHeroGearID, int nUltimateGemId, bool bOwnFirstUse) =>
        _controller.SendUltimateGearGemEnchant(sAccountHeroGearID, nUltimateGemId, bOwnFirstUse);

    public void SendCreateGem(int nItemId, bool bUseOwn) => _controller.SendCreateGem(nItemId, bUseOwn);
    public void SendGemExtract(List<InventorySlot> list) => _controller.SendGemExtract(list);

    // --- Results. The gear has changed already; it is null if the hero has it no longer. ---

    public void UpdateUltimateComposeGear(HeroGear gear, bool bIsSuccess) => ShowUltimate(window => window.UpdateUltimateComposeGear(gear, bIsSuccess));
    public void UpdateUltimateAwakeGear(HeroGear gear, bool bIsSuccess) => ShowUltimate(window => window.UpdateUltimateAwakeGear(gear, bIsSuccess));
    public void UpdateUltimateGearEnchantResultSave(HeroGear gear) => ShowUltimate(window => window.UpdateUltimateGearEnchantResultSave(gear));
    public void UpdateUltimateGearGemEnchant(HeroGear gear) => ShowUltimate(window => window.UpdateUltimateGearGemEnchant(gear));

    public void UpdateUltimateGearEnchant(HeroGear gear, PDAccountHeroGearAttribute[] changedAttributes) =>
        WhenOpen(UltimateRefineryWindow, window => window.UpdateUltimateGearEnchant(gear, changedAttributes));

    public void UpdateCreateGem(bool bSuccess) => WhenOpen(UltimateRefineryWindow, window => window.UpdateCreateGem(bSuccess));
    public void UpdateGemExtract() => WhenOpen(UltimateRefineryWindow, window => window.UpdateGemExtract());

    void ShowUltimate(Action<PopupUltimateRefineryControl> show)
    {
        UpdateRefinedPower();
        WhenOpen(UltimateRefineryWindow, show);
    }
}
