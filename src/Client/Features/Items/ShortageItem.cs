namespace Zererizoz.Client;

/// <summary>What a hero lacks, for the window that tells him where to get it.</summary>
public enum ShortageItem
{
    OwnGold, Gold, TotalGold, OwnDia, Dia, MagicPowder, Orichalcum, ProtectScroll, Card, ShiningOrichalcum, Jewel, JewelPiece, MoonStone,
    StarEssense, Heart, Crystal, MarblePiece, DoubtPiece, BeadPowder, ShiningCrystal, Rune, GemPeice, Gem, FreeGachaPet, FreeGachaEquipment,
    BrilliantOrichalcum, Seed, CostumeCollectionShuffleItem, CostumeCollectionActivationItem, PetCollectionActivationItem, AwakeningBoard,
    BrilliantCrystal, HonorSymbol, MagicParchment, WindStone,
}
