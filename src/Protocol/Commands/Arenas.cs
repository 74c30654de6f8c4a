/*
 * Carries three kinds of contest between heroes: ranked duels in the field of honor, the arena,
 * and a tournament with a trial and a final. Of the requests only the field of honor challenge has
 * fields, so for the rest the server must already know which hero is asking. Enter and challenge
 * replies bring the heroes taking part; abandon replies bring the rewards together with the hero's
 * new state. Trial and final have matching abandon, exit and revival replies, but each class
 * belongs to its own command.
 */
namespace Zererizoz.Protocol;

public sealed partial class FieldOfHonorTopRankerListCommandBody : CommandBody;
public sealed partial class FieldOfHonorTopRankerListResponseBody : ResponseBody
{
    public int myRanking;
    public bool abnormalPlayLogRewarded;
    /// <summary>
    /// Blank turns a null array into an empty one, so a reply made through it can be looped over
    /// without a null check.
    /// </summary>
    public PDFieldOfHonorRanker[] rankers;
}

public sealed partial class FieldOfHonorMatchingRankerListCommandBody : CommandBody;
public sealed partial class FieldOfHonorMatchingRankerListResponseBody : ResponseBody
{
    public int myRanking;
    public bool abnormalPlayLogRewarded;
    public PDFieldOfHonorRanker[] rankers; // whom the hero may challenge
}

public sealed partial class FieldOfHonorChallengeCommandBody : CommandBody
{
    /// <summary>
    /// Both the rank and the hero holding it are sent, because a rank alone wouldn't show whether
    /// it has changed hands since the list was fetched.
    /// </summary>
    public int targetRanking;
    public int targetAccountHeroId;
    public bool isFree;
}

public sealed partial class FieldOfHonorChallengeResponseBody : ResponseBody
{
    public DateTime date;
    public int advertisementRewardCount;
    /// <summary>
    /// Blank fills only texts and arrays, so a single record like this stays null until whoever
    /// makes the reply sets it.
    /// </summary>
    public PDAccountHero targetAccountHero; // the opponent
    public int dia;
    public int hp;
}

public sealed partial class FieldOfHonorAbandonCommandBody : CommandBody;
public sealed partial class FieldOfHonorAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// The gain is an int here but a long in the arena replies. Copying a long into it through
    /// Alike throws if the value doesn't fit, as Convert.ChangeType checks the range: 2147483648 is
    /// already too much.
    /// </summary>
    public int rewardExp;
    public int rewardFamePoint;
    /// <summary>
    /// A span rather than a moment, so the client can count it down without comparing its clock
    /// with the server's.
    /// </summary>
    public float waitingRemainingTime; // until the next challenge
    /// <summary>
    /// From here to statStamina comes the hero's state after the reward, to be set and not added,
    /// since the gains have fields of their own. The same seven fields come in the same order in
    /// the arena and tournament abandon replies.
    /// </summary>
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
}

public sealed partial class FieldOfHonorExitCommandBody : CommandBody;
public sealed partial class FieldOfHonorExitResponseBody : ResponseBody
{
    /// <summary>
    /// Swapping the two to match the other exit replies would raise no error, as both are ints, but
    /// a peer with the old order would misread them: continent 3 and hp 900 would arrive as
    /// continent 900 and hp 3.
    /// </summary>
    public int continentId; // first here, after hp everywhere else
    public int hp;
}

public sealed partial class FieldOfHonorBattleRecordListCommandBody : CommandBody;
public sealed partial class FieldOfHonorBattleRecordListResponseBody : ResponseBody
{
    public PDFieldOfHonorBattleRecord[] records;
}

public sealed partial class FieldOfHonorWaitingTimeRemoveCommandBody : CommandBody;
public sealed partial class FieldOfHonorWaitingTimeRemoveResponseBody : ResponseBody
{
    public int dia;
}

public sealed partial class FieldOfHonorRankingRewardReceiveCommandBody : CommandBody;
public sealed partial class FieldOfHonorRankingRewardReceiveResponseBody : ResponseBody
{
    public float rankingRewardRemainingTime;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    /// <summary>
    /// Lists just the slots that changed, so the client keeps the rest of its inventory; an empty
    /// array means that none did.
    /// </summary>
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class ArenaInfoCommandBody : CommandBody;
public sealed partial class ArenaInfoResponseBody : ResponseBody
{
    /// <summary>
    /// Three flags instead of one state, so that a contest which is open but can no longer be
    /// entered can be told apart from one that is over.
    /// </summary>
    public bool isEnterableTime;
    public bool isOpened;
    public bool isFinished;
    public int memberCount;
    /// <summary>
    /// Check both best records for null before reading them: Blank doesn't create records, only
    /// empty texts and arrays.
    /// </summary>
    public PDArenaBestRecord myBestRecord;
    public PDArenaBestRecord bestRecord;
    public bool isEvent;
    public bool isEventEnterable;
}

public sealed partial class ArenaEnterCommandBody : CommandBody;
public sealed partial class ArenaEnterResponseBody : ResponseBody
{
    /// <summary>
    /// A whole number, where the battlefield enter replies have a float. Alike would round between
    /// them, with halves going to the even number: 4.5 becomes 4 and 5.5 becomes 6.
    /// </summary>
    public int startRemainingTime;
    /// <summary>
    /// The player's own hero has a field apart from the list, so the client needn't search for it
    /// by id.
    /// </summary>
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
}

public sealed partial class ArenaExitCommandBody : CommandBody;
public sealed partial class ArenaExitResponseBody : ResponseBody
{
    public int hp;
    public int continentId;
}

public sealed partial class ArenaAbandonCommandBody : CommandBody;
public sealed partial class ArenaAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// Includes hp and continentId, so giving up needs nothing from ArenaExitResponseBody. In the
    /// field of honor the abandon reply names no continent; only the exit reply does.
    /// </summary>
    public int killCount;
    public int point;
    public long rewardExp;
    public int rewardAchievePoint;
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    /// <summary>
    /// The total that belongs to the gain in rewardAchievePoint: 30 gained on top of 120 gives 150
    /// here.
    /// </summary>
    public int achievePoint;
    public int continentId;
}

public sealed partial class ArenaGoldPraiseCommandBody : CommandBody;
public sealed partial class ArenaGoldPraiseResponseBody : ResponseBody
{
    public long rewardExp;
    public int rewardFamePoint;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
    /// <summary>
    /// Gold is held in two purses, and both balances are sent because a payment may touch either.
    /// The sum is left to the client: 300 here and 200 in ownGold make 500.
    /// </summary>
    public long gold;
    public long ownGold;
}

public sealed partial class ArenaUnOwnDiaPraiseCommandBody : CommandBody;
public sealed partial class ArenaUnOwnDiaPraiseResponseBody : ResponseBody
{
    public long rewardExp;
    public int rewardFamePoint;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
    /// <summary>
    /// Only dia that isn't own pays for this praise, so no ownDia stands beside it.
    /// </summary>
    public int dia;
}

public sealed partial class TournamentArenaTrialEnterCommandBody : CommandBody;
public sealed partial class TournamentArenaTrialEnterResponseBody : ResponseBody
{
    public int startRemainingTime;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
}

[CarriedBy(ClientCommandName.kCommand_TournamentArenaTrialAbdon)]
public sealed partial class TournamentArenaTrialAbandonCommandBody : CommandBody;
[CarriedBy(ClientCommandName.kCommand_TournamentArenaTrialAbdon)]
public sealed partial class TournamentArenaTrialAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// The class says Abandon where the command is spelled Abdon, so CarriedBy has to link them, on
    /// the request and on the reply alike. Renaming the class doesn't remove that need unless it
    /// takes the command's spelling.
    /// </summary>
    public int killCount;
    public int point;
    public long rewardExp;
    public int rewardAchievePoint;
    /// <summary>
    /// Stands before hp, not at the end, so from here on the layout differs from
    /// ArenaAbandonResponseBody and neither class can read the other's bytes.
    /// </summary>
    public int rewardFamePoint;
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int achievePoint;
    public int famePoint;
    public int continentId;
}

public sealed partial class TournamentArenaTrialExitCommandBody : CommandBody;
public sealed partial class TournamentArenaTrialExitResponseBody : ResponseBody
{
    public int hp;
    public int continentId;
}

public sealed partial class TournamentArenaTrialInfoCommandBody : CommandBody;
public sealed partial class TournamentArenaTrialInfoResponseBody : ResponseBody
{
    public bool isEnterableTime;
    public bool isOpened;
    public bool isFinished;
    public PDTournamentArenaBestRecord myBestRecord; // null: none yet
    public PDTournamentArenaBestRecord bestRecord;
}

public sealed partial class TournamentArenaTrialRevivalCommandBody : CommandBody;
public sealed partial class TournamentArenaTrialRevivalResponseBody : ResponseBody
{
    public int hp;
    public PDVector3 position;
    public float rotationY;
    public float revivalInvincibilityRemainingTime;
    /// <summary>
    /// An array in spite of its singular name: it may hold no slot, one or several.
    /// </summary>
    public PDInventorySlot[] changedInventorySlot;
    /// <summary>
    /// The client takes this off the balance it holds: 20 from 500 leaves 480. Applying the same
    /// reply twice would count it twice, which a plain balance would not.
    /// </summary>
    public int usedDia; // spent, not the balance
}

public sealed partial class TournamentArenaFinalEnterCommandBody : CommandBody;
public sealed partial class TournamentArenaFinalEnterResponseBody : ResponseBody
{
    public int startRemainingTime;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
}

[CarriedBy(ClientCommandName.kCommand_TournamentArenaFinalAbdon)]
public sealed partial class TournamentArenaFinalAbandonCommandBody : CommandBody;
[CarriedBy(ClientCommandName.kCommand_TournamentArenaFinalAbdon)]
public sealed partial class TournamentArenaFinalAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// Field for field the same as the trial's abandon reply. Keep the two in step if they are
    /// handled alike, since nothing in the types ties them together.
    /// </summary>
    public int killCount;
    public int point;
    public long rewardExp;
    public int rewardAchievePoint;
    public int rewardFamePoint;
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int achievePoint;
    public int famePoint;
    public int continentId;
}

public sealed partial class TournamentArenaFinalExitCommandBody : CommandBody;
public sealed partial class TournamentArenaFinalExitResponseBody : ResponseBody
{
    public int hp;
    public int continentId;
}

public sealed partial class TournamentArenaFinalRevivalCommandBody : CommandBody;
public sealed partial class TournamentArenaFinalRevivalResponseBody : ResponseBody
{
    public int hp;
    public PDVector3 position;
    public float rotationY;
    public float revivalInvincibilityRemainingTime;
    public PDInventorySlot[] changedInventorySlot;
    public int usedDia; // spent, not the balance
}
