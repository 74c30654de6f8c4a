/*
 * Carries the events by which the server reports the field of honor, the arena and the tournament
 * arena to a client. An arena runs from a start event through changes of members' points to a
 * result; the tournament does so twice, for trial and final. Result events hold both the rewards
 * and the hero's values after them. Envelope.ServerEvent takes the number sent with each from the
 * body's Name, so the type alone decides how an event is labelled.
 */
namespace Zererizoz.Protocol;

// Field of honor

public sealed partial class SEBFieldOfHonorVictoryEventBody : SEBServerEventBody
{
    /// <summary>
    /// An int here but a long in the arena events, so shared code should use long.
    /// </summary>
    public int rewardExp;
    public int rewardFamePoint;
    public float waitingRemainingTime;
    /// <summary>
    /// The ranking and the best run of victories come only with a victory; the defeat event has
    /// neither, so a client keeps the values it has.
    /// </summary>
    public int ranking;
    public int bestSuccessiveVictories;

    // the hero afterwards
    public int level;
    /// <summary>
    /// The reward is already in these values. Set them as they are, since adding rewardExp on top
    /// would count it twice.
    /// </summary>
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
}

public sealed partial class SEBFieldOfHonorDefeatEventBody : SEBServerEventBody
{
    public int rewardExp;
    public int rewardFamePoint;
    public float waitingRemainingTime;

    // the hero afterwards
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
}

// Arena

public sealed partial class SEBArenaStartEventBody : SEBServerEventBody
{
    public DateTime date;
}

public sealed partial class SEBArenaMemberPointChangedEventBody : SEBServerEventBody
{
    /// <summary>
    /// Each event updates one member, so a client replaces that member's three values and then
    /// sorts its list again.
    /// </summary>
    public int id; // a hero
    public int killCount;
    public int point;
    /// <summary>
    /// For example, of two heroes with 30 points, one updated at 10:05 stands above one updated at
    /// 10:07.
    /// </summary>
    public DateTimeOffset pointUpdateTime; // the earlier of two equals ranks higher
}

public sealed partial class SEBArenaVictoryEventBody : SEBServerEventBody
{
    public int killCount;
    public int point;
    public long rewardExp;
    public int rewardAchievePoint;

    // the hero afterwards
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int achievePoint;
    /// <summary>
    /// The defeat event has no such field, so a handler for both outcomes must not expect it there.
    /// </summary>
    public float winnerBuffRemainingTime; // seconds; 0 or less: none
}

public sealed partial class SEBArenaDefeatEventBody : SEBServerEventBody
{
    public int killCount;
    /// <summary>
    /// The fields match those of the victory event except for the winner's buff, so a field added
    /// to one usually concerns the other.
    /// </summary>
    public int point;
    public long rewardExp;
    public int rewardAchievePoint;

    // the hero afterwards
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int achievePoint;
}

public sealed partial class SEBArenaWinnerChangeEventBody : SEBServerEventBody
{
    public int winnerId; // 0: nobody
    /// <summary>
    /// Means something only while winnerId is not 0, so test the id and not the name.
    /// </summary>
    public string name;
}

public sealed partial class SEBArenaStatueChangeEventBody : SEBServerEventBody
{
    /// <summary>
    /// The replies for entering a place bring the same type; this event replaces the statue
    /// received there.
    /// </summary>
    public PDArenaStatue statue;
}

// Tournament arena

public sealed partial class SEBTournamentArenaTrialStartEventBody : SEBServerEventBody
{
    public DateTime date;
}

public sealed partial class SEBTournamentArenaTrialCompleteEventBody : SEBServerEventBody
{
    public int ranking;
    public int killCount;
    public int point;
    public long rewardExp;
    public int rewardAchievePoint;
    /// <summary>
    /// The tournament rewards fame as well as achievement points, while the plain arena rewards
    /// only the latter.
    /// </summary>
    public int rewardFamePoint;

    // the hero afterwards
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int achievePoint;
    /// <summary>
    /// The list ends here for the trial; only the final adds a time for the winner's buff.
    /// </summary>
    public int famePoint;
}

public sealed partial class SEBTournamentArenaTrialMemberPointChangedEventBody : SEBServerEventBody
{
    /// <summary>
    /// The final has an event with the same fields but of another type, so the type tells which
    /// round's list to update.
    /// </summary>
    public int id; // a hero
    public int killCount;
    public int point;
    public DateTimeOffset pointUpdateTime; // the earlier of two equals ranks higher
}

public sealed partial class SEBTournamentArenaFinalStartEventBody : SEBServerEventBody
{
    public DateTime date;
}

public sealed partial class SEBTournamentArenaFinalCompleteEventBody : SEBServerEventBody
{
    public int ranking;
    public int killCount;
    public int point;
    public long rewardExp;
    public int rewardAchievePoint;
    public int rewardFamePoint;

    // the hero afterwards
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
    /// <summary>
    /// Sent with every final ranking, as there is no separate victory event here, so the value
    /// itself has to show whether there is a buff.
    /// </summary>
    public float winnerBuffRemainingTime; // seconds; 0 or less: none
}

public sealed partial class SEBTournamentArenaFinalMemberPointChangedEventBody : SEBServerEventBody
{
    public int id; // a hero
    public int killCount;
    public int point;
    public DateTimeOffset pointUpdateTime; // the earlier of two equals ranks higher
}

public sealed partial class SEBTournamentArenaWinnerChangeEventBody : SEBServerEventBody
{
    /// <summary>
    /// Separate from the winner in SEBArenaWinnerChangeEventBody, so a client keeps the two winners
    /// apart.
    /// </summary>
    public int winnerId; // 0: nobody
    public string name;
}
