namespace Zererizoz.Protocol;

/// <summary>The monsters with whom chapters of the story end.</summary>
public static class GreatFoe
{
    public const int
        Snatch = 109, Liar = 209, Doorkeeper = 309, HarborWife = 409, Hush = 509, LastFounder = 609, MirrorWeaver = 709, Hoarder = 909, Borrower = 1009;
}
