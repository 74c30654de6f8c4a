namespace Zererizoz.Client;

/// <summary>Keeps a hero from chatting or playing for a while.</summary>
public partial class AccountHeroBlock(int accountHeroId, string reason, int type, string blockTime, string regTime)
{
    public const int Chat = 1, Play = 2;

    public int AccountHeroId { get; } = accountHeroId;
    public string Reason { get; } = reason;
    public int Type { get; } = type;
    public DateTime BlockTime { get; } = ServerDate.Parse(blockTime); // it still holds at this very moment
    public DateTime RegTime { get; } = ServerDate.Parse(regTime);
}
