namespace Zererizoz.Protocol;

/// <summary>The hero's best result.</summary>
public sealed partial class WPDAHStoryDungeonDifficulty : WPDPacketData
{
    public int storyDungeonId;
    public int difficulty;
    public int bestPlayTime; // 0: never cleared
    public int storyDungeonClearGradeId;
}

/// <summary>The hero's best result.</summary>
public sealed partial class WPDAHExpDungeonDifficulty : WPDPacketData
{
    public int expDungeonId;
    public int tradition;
    public int bestPlayTime;
}

/// <summary>The hero's best result.</summary>
public sealed partial class WPDAHDararTombDifficulty : WPDPacketData
{
    public int tradition;
    public bool isAdvanced;
    public int point;
}

/// <summary>The hero's best result.</summary>
public sealed partial class WPDAHBossAnnihilationDifficulty : WPDPacketData
{
    public int tradition;
    public int damage;
}

/// <summary>The hero's best result.</summary>
public sealed partial class WPDAHTradeShipDifficulty : WPDPacketData
{
    public int tradition;
    public int point;
}
