/*
 * Links the two tables of PopupGetWayControl: ResourceOf lists these values for a shortage, and
 * WayOf turns each into a row. A new value needs its own arm in WayOf, which throws otherwise.
 */
namespace Zererizoz.Client;

/// <summary>Where the player gets what he lacks.</summary>
public enum GetWay
{
    GoldDungeon, DailyExchange, RedevevMine, SpecialTraining, Auction, VelmoriaGift, SuppressionQuest, Achievement, ChargeDia, Disassemble,
    StroyDungeon, DailyQuest, AbyssTower, PetDisassemble, GuildPoint, LuxuryDiaShop, MagicPowderExchange, CoralIsland, PartyDungeon, FieldOfHonor,
    SecretRoom, Field, SkyDungeon, ExchangeEssence, UltimateRefineryGem, UltimateRefineryGemPeice, FieldBoss, DararTomb, TradeShip, FieldMonster,
}
