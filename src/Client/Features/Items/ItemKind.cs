namespace Zererizoz.Client;

/// <summary>The values of <see cref="Item.ItemType"/> that the hero can use.</summary>
public static class ItemKind
{
    public const int HpPotion = 1, MonsterEssence = 13, Elixir = 16, Marble = 18, GoldBar = 20, GearDrawTicket = 21, GoldPocket = 25,
        AchieveSeal = 26, FameSeal = 27, MagicPowderBundle = 28, ExpTicket = 29, OwnDiaPocket = 30, FPPotion = 33, StarEssensePocket = 34,
        HighRankAchieveSeal = 35, HighRankFameSeal = 36, PetDrawTicket = 37, BeadPocket = 38, AtonePotion = 39, Heart = 40, BeadPowder = 41,
        GuildPoint = 43, UniqueGearTicket = 46, ExchangeTicket = 47, BonusDiaPocket = 48, PatternScroll = 49, CostumeTicket = 50,
        NormalFPPotion = 57, NormalStarEssensePocket = 58, NameTicket = 63, CostumeCollectionTicket = 75, VipPointToken = 76;

    /// <summary>What a quest asks for. It has no other use.</summary>
    public const int Quest = 14;

    /// <summary>The first value of the elixirs that come in several strengths. Only one of them runs at a time.</summary>
    public const int GradedElixir = 5;
}
