namespace Zererizoz.Client;

// Skills, pets, beads, costumes and mounts.
public partial class Character
{
    public List<AccountHeroSkill> AccountHeroSkillList { get; set; }
    public List<PetInventorySlot> PetInventorySlotList { get; set; }
    public List<EquippedPet> EquippedPetList { get; set; }
    public List<PetInventorySlot> PickPetWarehouseSlotList { get; set; }
    public int PetEquipSlotCount { get; set; }
    public string ActivatedAccountHeroPetId { get; set; }
    public List<BeadInventorySlot> BeadInventoryList { get; set; }
    public List<BeadSocket> BeadSocketList { get; set; }
    public int BeadSocketCount { get; set; }
    public int BeadMakeStepId { get; set; }
    public List<HeroCostume> HeroCostumeList { get; set; }
    public int CostumeId { get; set; }
    public HeroCostume HeroCostume { get; set; }
    public bool CostumeVisible { get; set; }
    public bool CostumeCollectionActivated { get; set; }
    public int CostumeCollectionId { get; set; }
    public int MountTierId { get; set; }
    public int MountTierExp { get; set; }
    public int MountLevel { get; set; }
    public int MountLevelExp { get; set; }
    public MountTier MountTier { get; set; }
    public MountTierLevel MountTierLevel { get; set; }
    public bool IsRiding { get; set; }
    public bool IsFlying { get; set; }
    public bool IsLanding { get; set; }
    public int SelectedFlyDungeon { get; set; }
    public int PatternId { get; set; }
    public float PatternEndTime { get; set; }
}
