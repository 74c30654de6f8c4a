/*
 * Gathers a hero's state in one object, together with the stores, draws, tasks and rewards offered
 * to that hero. The arrays are flat: children such as sockets, runes and buffs are not nested in
 * their owners but lie in arrays of their own and are joined by ids. Gears and pets appear in
 * several arrays according to where they are, so a search for one has to look in each place.
 */
namespace Zererizoz.Protocol;

/// <summary>A hero as the server keeps it. Everything but mainQuest is always there: an empty list, never null.</summary>
public sealed partial class WPDAccountHeroInfo : WPDPacketData
{
    public WPDAccountHero accountHero;
    /// <summary>
    /// An array field starts out null in C#, so code that builds this object must assign an empty
    /// array where there is nothing to send.
    /// </summary>
    public WPDAccountHeroVipLevelReward[] accountHeroVipLevelRewards;
    /// <summary>
    /// Worn gears have their own sockets and runes in the next two arrays, apart from those of the
    /// gears not worn.
    /// </summary>
    public WPDEquipedGear[] equipedGears; // worn
    public WPDEquippedGearSocket[] equippedGearSockets;
    public WPDEquippedGearRune[] equippedGearRunes;
    public WPDInventory[] inventories;
    public WPDAccountHeroGear[] accountHeroGears; // owned and not worn
    public WPDSocket[] sockets; // of accountHeroGears
    public WPDInventorySlotGearRune[] inventorySlotGearRunes; // of accountHeroGears
    public WPDAccountHeroSkill[] accountHeroSkills;
    public WPDMainQuestComplete mainQuestComplete;
    /// <summary>
    /// Check for null before use. The dialogues and rewards that follow are still arrays then, if
    /// empty ones.
    /// </summary>
    public WPDMainQuest mainQuest; // null: none at the moment
    public WPDMainQuestDialogue[] mainQuestDialogues;
    public WPDMainQuestReward[] mainQuestRewards;
    public WPDGearInstance[] gearInstances; // gears that rewards give
    public WPDGearInstanceAttr[] gearInstanceAttrs;
    public WPDAccountHeroAchieveEntry[] accountHeroAchieveEntries;
    public WPDAccountHeroMonsterBook[] accountHeroMonsterBooks;
    /// <summary>
    /// Matched to accountHeroMonsterBooks by monsterCharacterId and continentId together, as a
    /// monster may be listed for more than one continent.
    /// </summary>
    public WPDMonsterBookBuff[] monsterBookBuffs;
    /// <summary>
    /// A slot of type 1 holds only a gear id. The gear itself is in warehouseSlotGears, and its
    /// sockets and runes are in the two arrays after that, by accountHeroGearId.
    /// </summary>
    public WPDWarehouseSlotItem[] warehouseSlotItems;
    public WPDWarehouseSlotGear[] warehouseSlotGears;
    public WPDWarehouseSlotGearSocket[] warehouseSlotGearSockets;
    public WPDWarehouseSlotGearRune[] warehouseSlotGearRunes;
    public WPDAHStoryDungeonDifficulty[] storyDungeonDifficulties;
    public WPDAHExpDungeonDifficulty[] expDungeonDifficulties;
    public WPDStore[] stores;
    public WPDStoreCategory[] storeCategories;
    public WPDProduct[] products;
    public WPDLimitedProductMaster[] limitedProductMasters;
    public WPDLimitedProduct[] limitedProducts;
    public WPDDailyExchangeProduct[] dailyExchangeProducts;
    public WPDDailyExchangeProductTarget[] dailyExchangeProductTargets;
    public WPDMagicPowderExchangeProduct[] magicPowderExchangeProducts;
    /// <summary>
    /// Products of type 1 find their gear in pickAvailableProductGears by productNo.
    /// </summary>
    public WPDPickAvailableProduct[] pickAvailableProducts;
    public WPDPickAvailableProductGear[] pickAvailableProductGears;
    public WPDPickPointExchangeProduct[] pickPointExchangeProducts;
    public WPDPickProductWarehouseSlotItem[] pickProductWarehouseSlotItems;
    public WPDPickProductWarehouseSlotGear[] pickProductWarehouseSlotGears;
    public WPDEquipmentProduct[] equipmentProducts;
    public WPDPickPetAvailableProduct[] pickPetAvailableProducts;
    public WPDAHDararTombDifficulty[] dararTombDifficulties;
    public WPDAHBossAnnihilationDifficulty[] bossAnnihilationDifficulties;
    public WPDAHTradeShipDifficulty[] tradeShipDifficulties;
    public WPDTaskEntry[] taskEntries;
    /// <summary>
    /// Holds rows by tradition step, so pick those that fit the hero.
    /// </summary>
    public WPDTaskTraditionReward[] taskTraditionRewards;
    public WPDTaskMainChapterReward[] taskMainChapterRewards;
    public WPDTaskRewardItem[] taskRewardItems;
    public WPDDailyActiveEntry[] dailyActiveEntries;
    public WPDDailyActiveReward[] dailyActiveRewards;
    public WPDDailyActiveRewardItem[] dailyActiveRewardItems;
    public WPDHeroLevelReward[] heroLevelRewards;
    public WPDHeroLevelRewardItem[] heroLevelRewardItems;
    public WPDContinuationLoginRewardItem[] continuationLoginRewardItems;
    public WPDAccumulateLoginReward[] accumulateLoginRewards;
    public WPDAccumulateLoginRewardItem[] accumulateLoginRewardItems;
    public WPDDailyAccessReward[] dailyAccessRewards;
    public WPDAHConstellationStepEntry[] constellationStepEntries;
    public WPDPetInventorySlot[] petInventorySlots;
    /// <summary>
    /// Equipped pets have a class of their own with slotId, where the inventory's has slotNo.
    /// </summary>
    public WPDEquippedPet[] equippedPets;
    public WPDPickPetWarehouseSlot[] pickPetWarehouseSlots;
    /// <summary>
    /// Not pets the hero has: rows here carry no accountHeroId.
    /// </summary>
    public WPDPetInstance[] petInstances; // pets that rewards and draws give
    public WPDPetInstanceAttr[] petInstanceAttrs;
    public WPDBeadInventorySlot[] beadInventorySlots;
    public WPDBeadSocket[] beadSockets;
    public WPDAccountHeroMenuActivation[] accountHeroMenuActivations;
}
