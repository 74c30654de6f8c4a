namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>The hero has put gear on: all that depends on it follows.</summary>
    /// <param name="bRemoveShield">a weapon for both hands has taken the shield's place, too.</param>
    public void UpdateEquipGear(int nEquipSlotId, bool bRemoveShield, int nRemoveSlotNo, bool bIsExtraSlot, PDInventorySlotSimple[] placedInventorySlots)
    {
        UpdateSetBuff(isFirst: false);
        ShowNewStrength();
        UpdateHeroSkills();
        UpdateSkillPopup();
        var window = m_popCharcCtrl;
        if (window != null)
        {
            window.UpdateEquipGear(nEquipSlotId, bRemoveShield, nRemoveSlotNo, bIsExtraSlot, placedInventorySlots);
            window.UpdateCurrentDiaplay();
        }
        else UpdatePlayerGears(nEquipSlotId, bRemoveShield);
        GoOnAfterEquip();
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
        var gear = Config.SelectedPlayCharacter.GetEquippedHeroGear(nSlotId);
        if (InGameController.Inst?.FindPlayer() is { } player) player.m_switchEquipment.ChangeEquipment(nSlotId, gear?.GearId ?? 0, gear?.EnchantLevel ?? 0);
    }

}
