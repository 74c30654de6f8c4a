/*
 * Carries the ranking lists for battle power, level, gold, field of honor and abyss tower. The
 * commands have no fields, and each answer pairs the ranking rows with a list of equipped gear.
 * The abyss tower pair also names its command through CarriedBy, on both classes, and the two must
 * stay alike.
 */
namespace Zererizoz.Protocol;

public sealed partial class BattlePowerRankingsCommandBody : CommandBody;
public sealed partial class BattlePowerRankingsResponseBody : ResponseBody
{
    public PDBattlePowerRanking[] battlePowerRankings;
    /// <summary>
    /// A flat list beside the rows, not nested in them, so the receiver has to match gear to rows.
    /// </summary>
    public PDRankingEquippedGear[] rankingEquippedGear;
}

public sealed partial class LevelRankingsCommandBody : CommandBody;
public sealed partial class LevelRankingsResponseBody : ResponseBody
{
    public PDLevelRanking[] levelRankings;
    public PDRankingEquippedGear[] rankingEquippedGear;
}

public sealed partial class GoldRankingsCommandBody : CommandBody;
public sealed partial class GoldRankingsResponseBody : ResponseBody
{
    public PDGoldRanking[] goldRankings;
    public PDRankingEquippedGear[] rankingEquippedGear;
}

public sealed partial class FieldOfHonorRankingsCommandBody : CommandBody;
public sealed partial class FieldOfHonorRankingsResponseBody : ResponseBody
{
    public PDFieldOfHonorRanking[] fieldOfHonorRankings;
    /// <summary>
    /// Plural here, unlike rankingEquippedGear in the other rankings; code that goes by field name
    /// must follow the difference.
    /// </summary>
    public PDRankingEquippedGear[] rankingEquippedGears;
}

[CarriedBy(ClientCommandName.kCommnad_AbyssTowerRankings)]
public sealed partial class AbyssTowerRankingsCommandBody : CommandBody;
[CarriedBy(ClientCommandName.kCommnad_AbyssTowerRankings)]
public sealed partial class AbyssTowerRankingsResponseBody : ResponseBody
{
    public PDAbyssTowerRanking[] abyssTowerRankings;
    public PDRankingEquippedGear[] rankingEquippedGear;
}
