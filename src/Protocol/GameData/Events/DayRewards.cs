namespace Zererizoz.Protocol;

public sealed partial class WPDDay30Reward : WPDPacketData
{
    public int day;
    public int fixedItemId;
    public int fixedItemCount;
    public int itemId;
    public int itemCount;
}

public sealed partial class WPDDay30DiaReward : WPDPacketData
{
    public int day;
    public int ownDia;
    public int unOwnDia;
}

/// <summary>Dia at once, an item each day, and another item from time to time. Never left out of the game data.</summary>
public sealed partial class WPDDay180Reward : WPDPacketData
{
    public int immediateOwndia;
    public int immediateUnOwnDia;
    public int immediateBonusDia;
    public int dailyItemId;
    public int dailyItemCount;
    public bool dailyItemOwned;
    public int additionalRewardPeriod;
    public int additionalItemId;
    public int additionalItemCount;
    public bool additionalItemOwned;
}

/// <summary>A day's reward on a new server.</summary>
public sealed partial class WPDNewServerEventRewardEntry : WPDPacketData
{
    public int vipLevel;
    public int day;
    public int type; // 1 an item, else own dia
    public int itemId;
    public int itemCount;
    public int ownDia;
}
