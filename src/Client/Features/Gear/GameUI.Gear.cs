namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>The hero has put gear on: all that depends on it follows.</summary>
    /// <param name="bRemoveShield">a weapon for both hands has taken the shield's place, too.</param>
    public void UpdateEquipGear(int nEquipSlotId, bool bRemoveShield)
    {
        UpdateSetBuff(isFirst: false);
        ShowNewStrength();
        SkillBar.UpdateHeroSkills();
        SkillBar.UpdateSkillPopup();
        UpdatePlayerGears(nEquipSlotId, bRemoveShield);
        WhenOpen(CharacterWindow, window => window.UpdateInventorySlotAll());
        OfferCards.GoOnAfterEquip();
        if (HasHero(out var control)) control.RefreshMoveSpeed();
    }

    public void UpdatePlayerGears(int nEquipSlotId, bool bRemoveShield)
    {
        UpdatePlayerGear(nEquipSlotId);
        if (bRemoveShield) UpdatePlayerGear((int)EnGearSlot.Shield);
    }

    /// <summary>The hero in the world shows what he wears there now.</summary>
    public void UpdatePlayerGear(int nSlotId)
    {
        var gear = Hero.GetEquippedHeroGear(nSlotId);
        if (InGameController.Inst?.FindPlayer() is { } player) player.m_switchEquipment.ChangeEquipment(nSlotId, gear?.GearId ?? 0, gear?.EnchantLevel ?? 0);
    }
}
