namespace Zererizoz.Protocol;

/// <summary>The kinds of places. Dungeon is a story dungeon, and PartyDungeon the room in which a party gathers before its dungeon.</summary>
public enum PlayerLocation
{
    None, Town, Region, Dungeon, ExpDungeon, GoldDungeon, PartyDungeon, CursedDock, DararTomb, BossAnnihilation, TradeShip,
    RedevevMine, FieldOfHonor, Arena, ActualTraining, AbyssTower, GuildDungeon, FallenCity, SecretChamber, TeamBattleField,
    GuildBattleField, JobBattleField, SkyDungeon, TournamentArenaTrial, TournamentArenaFinal,
}
