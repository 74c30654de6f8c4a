namespace Zererizoz.Client;

// The mount grows: by levels and tiers, by its breaths, and by its additional enchants.
public sealed partial class GameUI
{
    public void OnEnchantMountHandler(MountTier mount) => FeedMount(mount.EnchantMaterialItemId, mount.EnchantMaterialItemCount, Requests.SendEnchantMount);

    public void OnEvolveMountHandler(MountTier mount) =>
        FeedMount(mount.EvolutionMaterialItemId, mount.EvolutionMaterialItemCount, Requests.SendEvolveMount);

    void FeedMount(int itemId, int count, Action send)
    {
        if (Hero.GetItemCount(itemId) >= count)
        {
            SaveCurrentBattlePower();
            send();
            return;
        }
        WhenOpen(CharacterWindow, window => window.OffToggle());
        ShortageItem? lack = itemId switch
        {
            Items.Crystal => ShortageItem.Crystal, Items.ShiningCrystal => ShortageItem.ShiningCrystal,
            Items.BrilliantCrystal => ShortageItem.BrilliantCrystal, _ => null,
        };
        if (lack != null) OpenGetWayPopup(lack.Value, OnCloseCharacterPopup);
    }

    public void UpdateEnchantMount(bool isLevelUp, bool isJackpot)
    {
        WhenOpen(TutorialWindow, tutorial => tutorial.UpdateEnchantMount());
        WhenOpen(CharacterWindow, window => window.UpdateEnchantMount());
        UpdateCharacterButton(); // the next step takes another number, or other things
        OnDisplayMessage(isJackpot ? Say("A03_TXT_368", Hero.MountTier.EnchantJackpotExp) : Say("A02_TXT_131", Hero.MountTier.EnchantExp));
        if (isLevelUp) ShowNewStrength();
    }

    public void UpdateEvolveMount(bool isTierUp, bool isJackpot)
    {
        WhenOpen(CharacterWindow, window => window.UpdateEvolveMount(isJackpot));
        UpdateCharacterButton();
        if (!isTierUp) return;
        ShowNewStrength();
        if (InGameController.Inst?.FindPlayer() is { } player) player.ChangeMount(Hero.MountTierId);
    }

    /// <summary>A breath or an additional enchant has grown.</summary>
    public void UpdateMountReinforcement()
    {
        WhenOpen(CharacterWindow, window => window.UpdateMountReinforcement());
        ShowNewStrength();
    }

    public void SendMountAdditionalEnchant(int enchantId, int requiredGold)
    {
        if (Hero.TotalGold < requiredGold) OpenGetWayPopup(ShortageItem.TotalGold, OnCloseCharacterPopup);
        else AskIf(Hero.OwnGold < requiredGold, "A25_TXT_027", "A03_BTN_011", "A03_BTN_012", () => Requests.SendMountAdditionalEnchant(enchantId));
    }

    [Child(".")] public FlightControls FlightControls { get; private set; }
}
