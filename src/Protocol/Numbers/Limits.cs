namespace Zererizoz.Protocol;

/// <summary>Bounds that the game keeps by itself, and the server insists on.</summary>
public static class Limits
{
    /// <summary>Of a line in the chat, in UTF-8.</summary>
    public const int ChatBytes = 128;

    /// <summary>A day, for those on the boards.</summary>
    public const int Cheers = 10;

    /// <summary>Of a daily hunt.</summary>
    public const int HuntStars = 5;

    /// <summary>Of a constellation's steps. Each cycle has as many stars.</summary>
    public const int StarCycles = 3, StarsACycle = 12;

    /// <summary>That are cut into gems at once.</summary>
    public const int CutStacks = 10;

    /// <summary>That are dismantled at once.</summary>
    public const int DismantledPets = 20;

    /// <summary>The highest of a bead.</summary>
    public const int BeadLevel = 100;

    /// <summary>Of a season pass.</summary>
    public const int PassWeeks = 4;

    /// <summary>That a player can name in a deal.</summary>
    public const int Money = 999_999_999;
}
