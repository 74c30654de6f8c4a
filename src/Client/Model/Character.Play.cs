namespace Zererizoz.Client;

// PvP, dungeons, party and guild.
public partial class Character
{
    public int PkPoint { get; set; }
    public ChaoticStep ChaoticStep { get; set; }
    public int PvpModeId { get; set; }
    public List<int> EnemyIdList { get; set; }
    public int ArenaWinnerId { get; set; }
    public int TournamentArenaWinnerId { get; set; }
    public bool IsArenaMemberCountFull { get; set; }
    public int TournamentArenaRevivalCount { get; set; }
    public bool PossiblePraise { get; set; }
    public bool PossibleGuildBattlefieldStatuePraise { get; set; }
    public List<int> CheerAccountHeroList { get; set; }
    public int ReceivedCheerCount { get; set; }
    public int FieldOfHonorRanking { get; set; }
    public int CurrentFieldOfHonorSuccessiveVictories { get; set; }
    public int BestFieldOfHonorSuccessiveVictories { get; set; }
    public DateTime FieldOfHonorRankingRewardTime { get; set; }
    public float FieldOfHonorRankingRewardRemainingTime { get; set; }
    public float FieldOfHonorRankingRewardReceiveTime { get; set; }
    public float FieldOfHonorWaitingRemainingTime { get; set; }
    public float FieldOfHonorWaitingStartTime { get; set; }
    public DateTime ReDate { get; set; }
    public int ReCnt { get; set; }
    public int AbyssTowerFloor { get; set; }
    public int AbyssTowerSweepCount { get; set; }
    public int SecretChamberFloor { get; set; }
    public InDungeonType InDungeonInfo { get; set; }
    public int StoryDungeonId { get; set; }
    public int StoryDungeonDifficultyLevel { get; set; }
    public int SkyDungeonId { get; set; }
    public int SucceededStoryDungeonId { get; set; }
    public bool IsFirstPlay { get; set; }
    public bool IsRetryStoryDungeon { get; set; }
    public long MonsterKillCount { get; set; }
    public int BossMonsterKillCount { get; set; }
    public int ComposeSuccessCount { get; set; }
    public int TranscendSuccessCount { get; set; }
    public int Difficulty1DungeonClearCount { get; set; }
    public int Difficulty2DungeonClearCount { get; set; }
    public int Difficulty3DungeonClearCount { get; set; }
    public bool IsDungeonParty { get; set; }
    public DateTime PartyDungeonAdvertiseTime { get; set; }
    public bool partyDungeonReady { get; set; }
    public int PartyLocation { get; set; }
    public Party MyParty { get; set; }
    public int PartyInvitationMasterId { get; set; }
    public string PartyInvitationMasterName { get; set; }
    public long PartyInvitationInstanceId { get; set; }
    public Guild Guild { get; set; }
    public int GuildDungeonDamage { get; set; }
    public long GuildDungeonId { get; set; }
    public bool GuildAutoJoinRefused { get; set; }
}
