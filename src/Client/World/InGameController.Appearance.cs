/*
 * Copies a hero's gear rows onto a SwitchEquipment, with one ChangeEquipment call per row and no
 * state of its own. ChangeWeapon restricts itself to the two hand slots, while
 * StartChangeEquipment passes every row. The handler classes take the scene in their constructor
 * and hand a server event to one of its Receive methods, either whole or unpacked into single
 * values.
 */
namespace Zererizoz.Client;

// What heroes wear.
public partial class InGameController
{
    /// <summary>
    /// Both are compared with equippedGearSlotId, and they have to be constants to stand in the "is
    /// Weapon or Shield" pattern.
    /// </summary>
    const int Weapon = 6, Shield = 7;

    /// <summary>Puts into a hero's hands what he has; an empty hand keeps its shield.</summary>
    public static void ChangeWeapon(SwitchEquipment switchEquipment, PDAccountHeroGear[] heroGear)
    {
        foreach (var gear in heroGear)
            if (gear.equippedGearSlotId is Weapon or Shield) switchEquipment.ChangeEquipment(gear.equippedGearSlotId, gear.gearId, gear.enchantLevel);
        // Gear id 0 at level 0 empties the weapon slot. With a row for slot 7 alone, the calls are
        // slot 7 with its gear, then (6, 0, 0). Slot 7 gets no such call when it has no row.
        if (!SwitchEquipment.IsGearSlot(heroGear, Weapon)) switchEquipment.ChangeEquipment(Weapon, 0, 0);
    }

    public static void StartChangeEquipment(SwitchEquipment switchEquipment, PDAccountHeroGear[] heroGear)
    {
        // A slot without a row gets no call, so whatever was there before is not cleared, and an
        // empty array changes nothing.
        foreach (var gear in heroGear) switchEquipment.ChangeEquipment(gear.equippedGearSlotId, gear.gearId, gear.enchantLevel);
    }

    public void AdvanceCharacterScale(int nAccountHeroId, int nChangedHeroId) => NotBuilt();

    public virtual void ReceiveEquipGearEvent(int nHeroAccountId, int nSlotNo, int nGearId, int nEnchantLevel, float fMoveSpeed) => NotBuilt();
    public virtual void ReceiveUnEquipGearEvent(int nHeroAccountId, int nSlotNo, float fMoveSpeed) => NotBuilt();
    public void ReceiveHeroGearEnchantLevelChangedEvent(SEBHeroGearEnchantLevelChangedEventBody body) => NotBuilt();
    public void ReceiveCostumeChangedEvent(SEBCostumeChangedEventBody body) => NotBuilt();
    public void ReceiveHeroAdvanceEvent(SEBHeroAdvanceEventBody body) => NotBuilt();
    public void ReceiveHeroMountTierChangeEvent(SEBHeroMountTierChangeEventBody body) => NotBuilt();
    public void ReceiveHeroSkillDegreeChanged(SEBHeroSkillDegreeChangedEventBody body) => NotBuilt();
}

// --- Messages ---

sealed class EquipRegionGearEventHandler(InGameController scene) : ServerEventHandler<SEBEquipGearEventBody>(body =>
    scene.ReceiveEquipGearEvent(body.accountHeroId, body.gearSlotId, body.gearId, body.enchantLevel, body.moveSpeed));

/// <summary>
/// The receiving method is virtual and is called through the scene, so an override in a derived
/// controller runs.
/// </summary>
sealed class UnequipRegionGearEventHandler(InGameController scene)
    : ServerEventHandler<SEBUnequipGearEventBody>(body => scene.ReceiveUnEquipGearEvent(body.accountHeroId, body.gearSlotId, body.moveSpeed));

sealed class HeroSkillDegreeChangedHandler(InGameController scene)
    : ServerEventHandler<SEBHeroSkillDegreeChangedEventBody>(scene.ReceiveHeroSkillDegreeChanged);

sealed class HeroMountTierChangeEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroMountTierChangeEventBody>(scene.ReceiveHeroMountTierChangeEvent);
