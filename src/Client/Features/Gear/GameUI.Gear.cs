namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>The hero has put gear on.</summary>
    /// <param name="removesShield">a weapon for both hands has taken the shield's place, too.</param>
    public void UpdateEquipGear(int slotId, bool removesShield)
    {
        ShowGearChange(slotId, removesShield);
        SkillBar.UpdateSkillPopup();
        OfferCards.GoOnAfterEquip();
    }

    public void UpdateUnequipGear(int slotId) => ShowGearChange(slotId, removesShield: false);

    void ShowGearChange(int slotId, bool removesShield)
    {
        UpdateSetBuff(isFirst: false);
        ShowNewStrength();
        SkillBar.UpdateHeroSkills();
        UpdatePlayerGears(slotId, removesShield);
        WhenOpen(CharacterWindow, window => window.UpdateInventorySlotAll());
        if (HasHero(out var control)) control.RefreshMoveSpeed();
    }

    public void UpdatePlayerGears(int slotId, bool removesShield)
    {
        UpdatePlayerGear(slotId);
        if (removesShield) UpdatePlayerGear((int)EnGearSlot.Shield);
    }

    /// <summary>The hero in the world shows what he wears there now.</summary>
    public void UpdatePlayerGear(int slotId)
    {
        var gear = Hero.GetEquippedHeroGear(slotId);
        if (InGameController.Inst?.FindPlayer() is { } player) player.Dresser.ChangeEquipment(slotId, gear?.GearId ?? 0, gear?.EnchantLevel ?? 0);
    }
}
