/*
 * Keeps the hero's skills, pets, beads, costumes and mount as plain lists and ids that other code
 * fills. The worn costume, the mount's tier and level and the pet at the hero's side are not
 * stored: each read looks them up again from the current id, so changing an id or a list is enough
 * to change the answer. The lookups by slot or socket work the same way on their own lists.
 * GetSkillSlotCount weighs the skills against TotalLevel, so its result can change with the hero's
 * level alone.
 */
namespace Zererizoz.Client;

// Skills, pets, beads, costumes and mounts.
public partial class Character
{
    /// <summary>
    /// The order matters: GetSkillSlotCount looks at the first five entries only, and GetSkillIndex
    /// answers with a position in this list.
    /// </summary>
    public List<AccountHeroSkill> AccountHeroSkillList { get; set; } = [];
    public List<PetInventorySlot> PetInventorySlotList { get; set; } = [];
    public List<EquippedPet> EquippedPetList { get; set; } = [];
    public List<PetInventorySlot> PickPetWarehouseSlotList { get; set; } = [];
    public int PetEquipSlotCount { get; set; }
    /// <summary>
    /// Takes effect only while that pet is also in EquippedPetList; otherwise HeroPet is null.
    /// </summary>
    public string ActivatedAccountHeroPetId { get; set; }
    public List<BeadInventorySlot> BeadInventoryList { get; set; } = [];
    public List<BeadSocket> BeadSocketList { get; set; } = [];
    public int BeadSocketCount { get; set; }
    public int BeadMakeStepId { get; set; }
    public List<HeroCostume> HeroCostumeList { get; set; } = [];
    public int CostumeId { get; set; } // 0 for none
    public bool CostumeVisible { get; set; } = true;
    public bool CostumeCollectionActivated { get; set; }
    public int CostumeCollectionId { get; set; }
    public int MountTierId { get; set; } // 0 for none
    public int MountTierExp { get; set; }
    public int MountLevel { get; set; }
    public int MountLevelExp { get; set; }
    public bool IsRiding { get; set; }
    public bool IsFlying { get; set; }
    public bool IsLanding { get; set; }
    public int SelectedFlyDungeon { get; set; }
    public int PatternId { get; set; }
    public float PatternEndTime { get; set; }

    /// <summary>The costume worn, or none.</summary>
    public HeroCostume HeroCostume => HeroCostumeList.Find(static costume => costume.CostumeId, CostumeId);
    public MountTier MountTier => Config.MountTierList.Find(MountTierId);
    /// <summary>
    /// Null without a tier, since MountLevel means something only within one.
    /// </summary>
    public MountTierLevel MountTierLevel => MountTier?.GetLevel(MountLevel);

    /// <summary>The pet at the hero's side, or none.</summary>
    public HeroPet HeroPet => ActivatedAccountHeroPetId == null ? null :
        EquippedPetList.Find(static pet => pet.HeroPet.AccountHeroPetId, ActivatedAccountHeroPetId)?.HeroPet;

    public EquippedPet GetEquippedPet(int slotId) => EquippedPetList.Find(static place => place.SlotId, slotId);
    public BeadInventorySlot GetBeadInventorySlot(int slotNo) => BeadInventoryList.Find(static slot => slot.SlotNo, slotNo);
    public BeadSocket GetBeadSocket(int socketId) => BeadSocketList.Find(static socket => socket.SocketId, socketId);

    /// <summary>How many of the four skill buttons work.</summary>
    public int GetSkillSlotCount()
    {
        int usable = 0;
        // A skill without its HeroSkill compares as null, which is never <=, so it isn't counted.
        for (int i = 0; i < Math.Min(5, AccountHeroSkillList.Count); i++)
            if (AccountHeroSkillList[i].HeroSkill?.RequiredHeroLevel <= TotalLevel) usable++;
        // Five entries are checked for four buttons. With required levels 1, 10, 20, 30 and 40, a
        // total level of 25 gives 3, and 40 gives 5, cut to 4.
        return Math.Min(usable, 4);
    }

    public AccountHeroSkill GetAccountHeroSkillBySlotId(int slotId) => AccountHeroSkillList.Find(static skill => skill.SlotId, slotId);

    /// <returns>the skill's place in the list, or -1.</returns>
    public int GetSkillIndex(AccountHeroSkill skill) => AccountHeroSkillList.FindIndex(entry => entry.HeroSkillId == skill.HeroSkillId);
}
