namespace Zererizoz.Client;

// What heroes wear.
public partial class InGameController
{
    const int Weapon = (int)EnGearSlot.Weapon, Shield = (int)EnGearSlot.Shield;

    /// <summary>Puts into a hero's hands what he has; an empty hand keeps its shield.</summary>
    public static void ChangeWeapon(SwitchEquipment switchEquipment, PDAccountHeroGear[] heroGear)
    {
        foreach (var gear in heroGear)
            if (gear.equippedGearSlotId is Weapon or Shield) switchEquipment.ChangeEquipment(gear.equippedGearSlotId, gear.gearId, gear.enchantLevel);
        if (!SwitchEquipment.IsGearSlot(heroGear, Weapon)) switchEquipment.ChangeEquipment(Weapon, 0, 0);
    }

    public static void StartChangeEquipment(SwitchEquipment switchEquipment, PDAccountHeroGear[] heroGear)
    {
        foreach (var gear in heroGear) switchEquipment.ChangeEquipment(gear.equippedGearSlotId, gear.gearId, gear.enchantLevel);
    }

    // --- Gear ---

    static bool HidesOthers => App.Current.Preferences.GetInt(PreferenceKeys.NotLoadingUserId) != 0;

    public virtual void ReceiveEquipGearEvent(int accountHeroId, int slotNo, int gearId, int enchantLevel, float moveSpeed)
    {
        if (FindHeroData(accountHeroId) is { } record)
        {
            record.MoveSpeed = moveSpeed;
            record.PutOn(slotNo, gearId, enchantLevel);
        }
        var hero = FindHero(accountHeroId);
        if (hero == null) return;
        if (!HidesOthers) hero.Record.MoveSpeed = moveSpeed;
        hero.Dresser.ChangeEquipment(slotNo, gearId, enchantLevel);
        AfterDressing(hero);
    }

    public virtual void ReceiveUnEquipGearEvent(int accountHeroId, int slotNo, float moveSpeed)
    {
        TakeOff(FindHeroData(accountHeroId));
        var hero = FindHero(accountHeroId);
        if (hero == null) return;
        if (!HidesOthers) hero.Dresser.ChangeEquipment(slotNo, 0, 0);
        TakeOff(hero.Record);
        AfterDressing(hero);

        void TakeOff(AccountHero record)
        {
            if (record == null) return;
            record.MoveSpeed = moveSpeed;
            if (record.GearIn(slotNo) is { } worn) worn.gearId = 0;
        }
    }

    protected virtual bool AreHandsForWeapons => true;

    void AfterDressing(CPlayerObject hero)
    {
        hero.RefreshMoveSpeed();
        if (!AreHandsForWeapons) HeroActState.ShowWeapons(hero.Dresser, false);
    }

    public void ReceiveHeroGearEnchantLevelChangedEvent(SEBHeroGearEnchantLevelChangedEventBody body)
    {
        if (FindHeroData(body.accountHeroId)?.GearIn(body.gearSlotId) is { } worn) worn.enchantLevel = body.enchantLevel;
        var hero = FindHero(body.accountHeroId);
        if (hero != null) hero.Dresser.SetEquipmentMaterial(body.gearSlotId, body.enchantLevel);
    }

    // --- Costume, class and mount ---

    public void ReceiveCostumeChangedEvent(SEBCostumeChangedEventBody body)
    {
        if (FindHeroData(body.accountHeroId) is not { } record) return;
        (record.CostumeId, record.CostumeVisible) = (body.costumeId, body.costumeVisible);
        var hero = FindHero(body.accountHeroId);
        if (hero != null) Clothe(hero.Dresser, hero.BaseClass, body.costumeId, body.costumeVisible, record.EquippedGears);
    }

    public void ReceiveHeroAdvanceEvent(SEBHeroAdvanceEventBody body) => AdvanceCharacterScale(body.accountHeroId, body.heroId);

    /// <summary>The records take the class, too: the hero's next object and his next pet are made from them.</summary>
    public void AdvanceCharacterScale(int accountHeroId, int newHeroId)
    {
        FindHeroData(accountHeroId)?.UpdateClass(newHeroId);
        WithHero(accountHeroId, hero =>
        {
            hero.Record.UpdateClass(newHeroId);
            hero.AdvanceCharacterScale(newHeroId);
        });
    }

    public void ReceiveHeroMountTierChangeEvent(SEBHeroMountTierChangeEventBody body)
    {
        if (FindHeroData(body.accountHeroId) is { } record) record.MountTier = body.tier;
        var hero = FindHero(body.accountHeroId);
        if (hero != null) hero.ChangeMount(body.tier);
    }

    public void ReceiveHeroSkillDegreeChanged(SEBHeroSkillDegreeChangedEventBody body) => OwnSkill(body.skillId)?.UpdateSkillDegree(body.skillDegree);
}

// --- Messages ---

sealed class EquipRegionGearEventHandler(InGameController scene) : ServerEventHandler<SEBEquipGearEventBody>(body =>
    scene.ReceiveEquipGearEvent(body.accountHeroId, body.gearSlotId, body.gearId, body.enchantLevel, body.moveSpeed));

sealed class UnequipRegionGearEventHandler(InGameController scene)
    : ServerEventHandler<SEBUnequipGearEventBody>(body => scene.ReceiveUnEquipGearEvent(body.accountHeroId, body.gearSlotId, body.moveSpeed));

sealed class HeroSkillDegreeChangedHandler(InGameController scene)
    : ServerEventHandler<SEBHeroSkillDegreeChangedEventBody>(scene.ReceiveHeroSkillDegreeChanged);

sealed class HeroMountTierChangeEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroMountTierChangeEventBody>(scene.ReceiveHeroMountTierChangeEvent);
