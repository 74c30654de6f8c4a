namespace Zererizoz.Wire;

/// <summary>What no peer can make an end exceed.</summary>
static class LinkLimits
{
    public const int ApplicationName = 64;
    public const int Message = 16 << 20;

    /// <summary>A message from somebody who hasn't signed in.</summary>
    public const int StrangersMessage = 1 << 16;

    /// <summary>Bytes that wait for a peer that doesn't read.</summary>
    public const int Backlog = 4 * Message;

    /// <summary>Bytes taken in by one service call, so that a flood can't hold up a frame.</summary>
    public const int TakenPerCall = 1 << 20;

    /// <summary>Messages of one client that a server plays in one service call, so that the others get their turn.</summary>
    public const int PlayedPerCall = 10;

    /// <summary>Messages of one client that wait to be played.</summary>
    public const int Waiting = 2000;
}
