namespace Zererizoz.Protocol;

/// <summary>
/// The numbers of items that the code knows. Of those that come in several sorts it is the first, or the one before it: the game data say how many there
/// are. An item's number is also its picture's.
/// </summary>
public static class Items
{
    public const int
        SmallPotion = 1001, MediumPotion = 1002, LargePotion = 1003, ElementStone = 3000, WeaponRune = 4000, ArmorRune = 5000, JewelShard = 8000,
        UltimateGemPiece = 8050, UltimateGem = 8070, Jewel = 9000, Orichalcum = 10001, ShiningOrichalcum = 10002, BrilliantOrichalcum = 10003,
        AwakeningBoard = 10004, Moonstone = 11001, Essence = 13000, QuestItem = 14000, ProtectionScroll = 15001,
        ElixirOfLearning = 16005, GreatElixirOfLearning = 16006, MarblePiece = 17001, RiddlePiece = 17002,
        StatMarble = 18000, WaterOfLife = 19001, GoldBar = 20001, GearTicket = 21001, GoldPocket = 23001, MagicPowder = 26001,
        ExpTicket = 26101, OwnDiaPocket = 26201, Crystal = 27001, ShiningCrystal = 27002, BrilliantCrystal = 27003, UnknownMarble = 28001, StarEssence = 30001,
        PetTicket = 33001, Heart = 36001, BeadPowder = 37001, RevivalStone = 41001, Foundling = 43001, LuckyBag = 43002, BonusDiamonds = 44001,
        PatternScroll = 45000, CostumeTicket = 46000, BlessScroll = 50000, EnchantAid = 51000, CostumeThread = 55001, CostumeShuffle = 56001,
        CostumeSeal = 56002, PetSeal = 56003, Seed = 57001, Catalyst = 58000, NameTicket = 59001, MagicParchment = 63001, WindStone = 63002,
        HonorSymbol = 68001, GrandHonorSymbol = 68002, VipToken = 72001;

    /// <summary>
    /// A box only stands for gear in a mode's list of rewards: clients can't open one. A chest is a box to keep and open. To both numbers come
    /// 10 for a weapon, 20 for armor or 30 for jewelry, and the grade.
    /// </summary>
    public const int GearBox = 22000, GearChest = 22100;
}
