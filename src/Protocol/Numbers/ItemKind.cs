namespace Zererizoz.Protocol;

/// <summary>The types of items.</summary>
public static class ItemKind
{
    public const int
        HpPotion = 1, MpPotion = 2, ElementStone = 3, Rune = 6, ArmorRune = 7, JewelShard = 8, Jewel = 9, Orichalcum = 10, Moonstone = 11, ShiningOrichalcum = 12,
        MonsterEssence = 13, Quest = 14, ProtectionScroll = 15, Elixir = 16, MarblePiece = 17, Marble = 18, WaterOfLife = 19, GoldBar = 20,
        GearDrawTicket = 21, GearBox = 22, UnknownMarble = 23, GoldPocket = 25, AchieveSeal = 26, FameSeal = 27, MagicPowderBundle = 28,
        ExpTicket = 29, OwnDiaPocket = 30, Crystal = 31, FPPotion = 33, StarEssensePocket = 34, HighRankAchieveSeal = 35, HighRankFameSeal = 36,
        PetDrawTicket = 37, BeadPocket = 38, AtonePotion = 39, Heart = 40, BeadPowder = 41, GuildPoint = 43, RevivalStone = 45,
        UniqueGearTicket = 46, ExchangeTicket = 47, BonusDiaPocket = 48, PatternScroll = 49, CostumeTicket = 50, AttributeStone = 51,
        UltimateGemPiece = 52, UltimateGem = 53, BlessScroll = 54, EnchantAid = 55, AwakeningBoard = 56, NormalFPPotion = 57,
        NormalStarEssensePocket = 58, CostumeThread = 59, CollectionSeal = 60, Seed = 61, Catalyst = 62, NameTicket = 63, BrilliantOrichalcum = 64,
        FlightMaterial = 67, HonorSymbol = 72, CostumeCollectionTicket = 75, VipPointToken = 76, EventItem = 90;
}
