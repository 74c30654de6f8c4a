namespace Zererizoz.Client;

// What a hero takes home from a battle against other heroes.

public sealed record BattleFieldResult(int TeamTotalPoint, int Point, int MyRanking,
    long RewardExp, int RewardHonorPoint, long MagicPowder, string WonTeamName);

public sealed record TeamBattleFieldResult(int TeamTotalPoint, int Point, int MyRanking,
    long RewardExp, int RewardAchievePoint, long MagicPowder, string WonTeamName);

/// <param name="MyRanking">0 for a hero without a final place.</param>
public abstract record TournamentArenaResult(int Point, int MyRanking, long RewardExp, int RewardFamePoint, int RewardAchievePoint);

public sealed record TournamentArenaTrialResult(int Point, int MyRanking, long RewardExp, int RewardFamePoint, int RewardAchievePoint)
    : TournamentArenaResult(Point, MyRanking, RewardExp, RewardFamePoint, RewardAchievePoint);

public sealed record TournamentArenaFinalResult(int Point, int MyRanking, long RewardExp, int RewardFamePoint, int RewardAchievePoint)
    : TournamentArenaResult(Point, MyRanking, RewardExp, RewardFamePoint, RewardAchievePoint);
