namespace Zererizoz.Wire;

/// <summary>What no peer can make an end exceed.</summary>
static class LinkLimits
{
    public const int ApplicationName = 64;
    public const int Message = 16 << 20;

    /// <summary>Bytes that wait for a peer that doesn't read.</summary>
    public const int Backlog = 4 * Message;

    /// <summary>Bytes taken in by one service call, so that a flood can't hold up a frame.</summary>
    public const int TakenPerCall = 1 << 20;
}
