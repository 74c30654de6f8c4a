/*
 * Opens, wires and closes the character window, and keeps the world from being drawn behind it.
 * Opening hides the world, connects the window's events to this class's handlers and to the server
 * requests, and only then selects the tab. Closing shows the world again through the window's
 * Closed callback, from the camera layers remembered when it was hidden. The rest decides whether
 * the character button carries its mark, from the hero's skills and the material for his mount.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>
    /// Closed undoes the hiding done in OpenCharacterPopup; without it the camera would go on
    /// drawing no layers after the window is gone.
    /// </summary>
    static readonly Window<PopupCharacterControl> CharacterWindow =
        new(PopupCharacterControl.Bundle, "PanelPopupCharacter", Popup.Character) { Closed = ui => ui.ToggleMainCameraTemp(isVisible: true) };

    /// <summary>The layers of the world, while a window keeps the camera from drawing them.</summary>
    int usualLayers;

    public PopupCharacterControl CharacterPopup => Find(CharacterWindow);

    public void OpenCharacterPopup(int menu) => Open(CharacterWindow, window =>
    {
        ToggleMainCameraTemp(isVisible: false);
        SetBackgroundTemp(window.Object);
        window.DisassembleCheck = DisassembleCheck;
        // Both sets of listeners go on before a tab is selected, so that an event raised while the
        // page fills already has somewhere to go.
        HearOfThings(window);
        HearOfGrowth(window);
        window.SelectLeftMenu(menu);
        // A tab's page number is its index added to the window's own: menu 2 gives the value of
        // Popup.Character plus 2.
        SetPopupPage((int)Popup.Character + menu);
    });

    public void OnCloseCharacterPopup() => OnClose(CharacterWindow);
    public void CloseCharacterPopup() => Close(CharacterWindow);

    /// <summary>
    /// Leaves a plain black surface, since the world behind isn't drawn. The object must carry an
    /// Image, as the result isn't checked for null.
    /// </summary>
    public static void SetBackgroundTemp(SceneObject background) => (background.Get<Image>().Sprite, background.Get<Image>().Color) = (null, Color.Black);

    /// <summary>Behind a window that hides it, the world isn't drawn. A second such window finds nothing to remember, and leaves the memory alone.</summary>
    public void ToggleMainCameraTemp(bool isVisible)
    {
        var camera = Camera.Main;
        if (camera == null) return;
        // Showing a world that isn't hidden changes nothing: with layers 5, say, 5 is remembered
        // and written straight back.
        if (camera.Layers != 0) usualLayers = camera.Layers;
        camera.Layers = isVisible ? usualLayers : 0;
    }

    void HearOfThings(PopupCharacterControl window)
    {
        window.PutOnGear.On(this, OnPutOnGear);
        window.TakeOffGear.On(this, OnTakeOffGear);
        window.DisassembleGear.On(this, OnDisassembleGear);
        window.IdentifyGear.On(this, Requests.SendIdentifyGear);
        window.GoRefinery.On(this, OnGoRefinery);
        window.GoUltimateRefinery.On(this, OnGoUltimateRefinery);
        window.UseHeroItem.On(this, ItemHandling.OnUseHeroItem);
        window.SellHeroItem.On(this, OnSellHeroItem);
        window.SplitHeroItem.On(this, OnSplitHeroItem);
        window.ExtendSlots.On(this, OnExtendSlots);
        window.ArrangeInventory.On(this, OnArrangeInventory);
        window.SendBuyRentalBagEvent.On(this, Requests.SendExtraInventoryPurchase);
        window.SendExtraInventoryWithdrawEvent.On(this, Requests.SendExtraInventoryWithdrawItem);
        window.CostumeEnchant.On(this, OnCostumeEnchant);
        window.CostumeEquip.On(this, Requests.SendCostumeEquip);
        window.CostumeUnequip.On(this, Requests.CostumeUnequip);
        window.CostumeVisibilityChange.On(this, Requests.SendCostumeVisibilityChange);
        window.DisassembleCostumeTicket.On(this, OnDisassembleCostumeTicket);
        window.DisassembleCostume.On(this, OnDisassembleCostume);
        window.OpenCostumeCollectionEvent.On(this, OpenCostumeCollectionPopupFromPetPopup);
        window.GoResource.On(this, OnGoResource);
        window.DisplayMessage.On(this, OnDisplayMessage);
        window.DisplayToast.On(this, DisplayToastMessage);
        window.Confirm.On(this, (question, yes, no) => Confirm(question, Say("A03_BTN_011"), Say("A03_BTN_012"), yes, no));
    }

    void HearOfGrowth(PopupCharacterControl window)
    {
        window.ChangeAutoDistribute.On(this, Requests.SendSetStatAutoDistribution);
        window.InitiateStats.On(this, InitiateStats);
        window.ChangeStats.On(this, ChangeStats);
        window.AcquireOrb.On(this, OnAcquireMarble);
        window.LevelUpSkill.On(this, OnLevelUpSkill);
        window.AcquireTradition.On(this, OnAcquireTradition);
        window.AcquireConstellation.On(this, OnAcquireConstellationHandler);
        window.AcquireConstellationStep.On(this, OnAcquireConstellationStepHandler);
        window.EnchantMount.On(this, OnEnchantMountHandler);
        window.EvolveMount.On(this, OnEvolveMountHandler);
        window.SendMountBreathEnchantEvent.On(this, Requests.SendMountBreathEnchant);
        window.SendMountBreathEvolveEvent.On(this, Requests.SendMountBreathEvolve);
        window.SendMountAdditionalEnchantEvent.On(this, SendMountAdditionalEnchant);
        window.UpdateMenuActivationByLevelEvent.On(this, UpdateMenuActivationByLevel);
    }

    /// <param name="hasChanged">a worn weapon has reached another step of its mastery.</param>
    public void UpdateGearSkillDegreeChangedEvent(bool hasChanged)
    {
        // Both steps below depend on the open window: with it closed, the call ends before the new
        // strength is shown too.
        if (!hasChanged || CharacterPopup == null) return;
        ShowNewStrength();
        CharacterPopup.UpdateCurrentDiaplay();
    }

    // --- The mark on its button: a skill or the mount can be raised with what the hero has ---

    public void UpdateCharacterButton() => TurnCharacterButton(Hero.AccountHeroSkillList.Exists(SkillPage.CanGrowNow) || CheckMountUpgrade());

    public void TurnCharacterButton(bool isVisible) => MenuMarks.TurnBottomGridButton(ContentsNotice.Character, isVisible);

    /// <summary>The material for the mount's next level is in the bag; at a tier's last level, that for the next tier.</summary>
    public static bool CheckMountUpgrade()
    {
        if (Hero.MountTier is not { } tier || Hero.MountTierLevel == null) return false;
        // No row for the next level means that the tier is used up. In a tier of 10 levels, level
        // 9 finds row 10 and compares the enchanting material; level 10 finds none and goes on to
        // the evolution material below.
        if (tier.GetLevel(Hero.MountLevel + 1) != null) return Hero.GetItemCount(tier.EnchantMaterialItemId) >= tier.EnchantMaterialItemCount;
        // At the highest tier no next one is found, so the answer is false however much material
        // there is.
        return Config.MountTierList.Find(tier.Tier + 1) != null && Hero.GetItemCount(tier.EvolutionMaterialItemId) >= tier.EvolutionMaterialItemCount;
    }

    // --- Called by name only ---

    /// <summary>Turns the open window to a tab.</summary>
    public void SelectCharacterMenu(int menu) => WhenOpen(CharacterWindow, window => window.SelectLeftMenu(menu));
}
