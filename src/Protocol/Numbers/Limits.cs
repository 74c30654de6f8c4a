namespace Zererizoz.Protocol;

/// <summary>Bounds that the game keeps by itself, and the server insists on.</summary>
public static class Limits
{
    /// <summary>Of a line in the chat, in UTF-8.</summary>
    public const int ChatBytes = 128;

    /// <summary>Of a daily hunt.</summary>
    public const int HuntStars = 5;

    /// <summary>Of a constellation's step, until its next cycle begins.</summary>
    public const int StarsACycle = 12;

    /// <summary>That are cut into gems at once.</summary>
    public const int CutStacks = 10;
}
