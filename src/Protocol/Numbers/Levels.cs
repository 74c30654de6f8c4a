namespace Zererizoz.Protocol;

/// <summary>The level that players see: each tradition begins at level 1 again, and counts as a hundred.</summary>
public static class Levels
{
    public const int OfTradition = 100;

    public static int Total(int level, int tradition) => level + tradition * OfTradition;
}
