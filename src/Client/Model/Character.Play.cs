/*
 * Keeps the hero's standing in PvP, dungeons, party and guild, mostly as values that other code
 * sets and reads. A few answers are worked out on each read: ChaoticStep follows PkPoint and in
 * turn colours the hero's name, and CanSweepAbyssTower follows the floor and the sweep count. A
 * party invitation is spread over three properties that belong together and are cleared together.
 */
namespace Zererizoz.Client;

// PvP, dungeons, party and guild.
public partial class Character
{
    /// <summary>For killing other heroes.</summary>
    public int PkPoint
    {
        get;
        set
        {
            // Logs each assignment, even one that changes nothing, such as a repeated record from
            // the server.
            Log.Info($"PK POINT : {field} => {value}");
            field = value;
        }
    }

    /// <summary>
    /// May be null, in which case ColoredName shows the plain name.
    /// </summary>
    public ChaoticStep ChaoticStep => Config.GetChaoticStep(PkPoint);
    public int PvpModeId { get; set; }
    public List<int> EnemyIdList { get; set; } = [];
    public int ArenaWinnerId { get; set; }
    public int TournamentArenaWinnerId { get; set; }
    public bool IsArenaMemberCountFull { get; set; }
    public int TournamentArenaRevivalCount { get; set; }
    public bool PossiblePraise { get; set; }
    public bool PossibleGuildBattlefieldStatuePraise { get; set; }
    public int FieldOfHonorRanking { get; set; }
    public int CurrentFieldOfHonorSuccessiveVictories { get; set; }
    /// <summary>
    /// Kept apart from the current run: raising that one doesn't raise this.
    /// </summary>
    public int BestFieldOfHonorSuccessiveVictories { get; set; }
    public int AbyssTowerFloor { get; set; }
    public int AbyssTowerSweepCount { get; set; }
    /// <summary>
    /// Floor 7 with a count of 0 allows it, and a count of 1 doesn't. The count carries no date, so
    /// the sweep opens again only once it is set back to 0.
    /// </summary>
    public bool CanSweepAbyssTower => AbyssTowerFloor >= 1 && AbyssTowerSweepCount == 0; // once a day
    public int SecretChamberFloor { get; set; }
    public InDungeonType InDungeonInfo { get; set; } = new();
    public int LastFieldId { get; set; } // the continent of the town or region in which he stood last
    public int StoryDungeonId { get; set; }
    public int StoryDungeonDifficultyLevel { get; set; }
    public int SkyDungeonId { get; set; }
    public int SucceededStoryDungeonId { get; set; }
    public bool IsFirstPlay { get; set; }
    public bool IsRetryStoryDungeon { get; set; }
    public bool IsDungeonParty { get; set; }
    public DateTime PartyDungeonAdvertiseTime { get; set; }
    public bool partyDungeonReady { get; set; }
    public PlayerLocation PartyLocation { get; set; }
    public Party MyParty { get; set; }
    public int PartyInvitationMasterId { get; set; }
    public string PartyInvitationMasterName { get; set; } = "";
    public long PartyInvitationInstanceId { get; set; }

    /// <summary>
    /// Returns all three to the values they start with; the name becomes empty text, not null.
    /// </summary>
    public void ForgetPartyInvitation() => (PartyInvitationMasterId, PartyInvitationMasterName, PartyInvitationInstanceId) = (0, "", 0);
    public Guild Guild { get; set; }
    public int GuildDungeonDamage { get; set; }
    public long GuildDungeonId { get; set; }
    public bool GuildAutoJoinRefused { get; set; }
}
