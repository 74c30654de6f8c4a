namespace Zererizoz.Protocol;

public sealed partial class WPDTournamentArenaTrial : WPDPacketData
{
    public int requiredMainQuestId;
    public int requiredMountTier;
    public int recommendPower;
    public int maxPlayCount;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int resurrectionPopupTime; // seconds
    public int resurrectionInvincibleTime;
    public int maxMemberCount;
    public int pointPerKill;
    public int resultPopupTime; // seconds
    public int locationId;
    public string sceneName;
}

public sealed partial class WPDTournamentArenaTrialAvailableReward : WPDPacketData
{
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDTournamentArenaTrialOpenSchedule : WPDPacketData
{
    public int scheduleId;
    public int openTime; // seconds after midnight
}

public sealed partial class WPDTournamentArenaTrialRankingReward : WPDPacketData
{
    public int ranking;
    public int itemId;
    public int count;
    public bool owned;
}

/// <summary>The price of getting up again, by how often it was done.</summary>
public sealed partial class WPDTournamentArenaTrialResurrection : WPDPacketData
{
    public int resurrectionCount;
    public int revivalStone; // stones used up
    public int unOwnDia;
}

/// <summary>What a hero of one tradition step gets out of the result.</summary>
public sealed partial class WPDTournamentArenaTrialReward : WPDPacketData
{
    public int tradition;
    public long exp;
    public int pointPerExp;
    public int expPointLimit;
    public int achievePoint;
    public int pointPerAchievePoint;
    public int achievePointLimit;
    public int famePoint;
    public int pointPerFamePoint;
    public int famePointLimit;
}

public sealed partial class WPDTournamentArenaFinal : WPDPacketData
{
    public int cutoffRanking;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int resurrectionPopupTime; // seconds
    public int resurrectionInvincibleTime;
    public int pointPerKill;
    public int winnerPoint;
    public int winnerBuffDuration;
    public int resultPopupTime; // seconds
    public int locationId;
    public string sceneName;
}

public sealed partial class WPDTournamentArenaFinalRankingReward : WPDPacketData
{
    public int ranking;
    public int itemId;
    public int count;
    public bool owned;
}

/// <summary>The price of getting up again, by how often it was done.</summary>
public sealed partial class WPDTournamentArenaFinalResurrection : WPDPacketData
{
    public int resurrectionCount;
    public int revivalStone; // stones used up
    public int unOwnDia;
}

/// <summary>What a hero of one tradition step gets out of the result.</summary>
public sealed partial class WPDTournamentArenaFinalReward : WPDPacketData
{
    public int tradition;
    public long exp;
    public int pointPerExp;
    public int expPointLimit;
    public int achievePoint;
    public int pointPerAchievePoint;
    public int achievePointLimit;
    public int famePoint;
    public int pointPerFamePoint;
    public int famePointLimit;
}

/// <summary>The reward of the winner of the final.</summary>
public sealed partial class WPDTournamentArenaWinnerBuff : WPDPacketData
{
    public int attrId;
    public double value;
}
