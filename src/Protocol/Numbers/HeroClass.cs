namespace Zererizoz.Protocol;

/// <summary>The classes that new heroes choose from. Each advances to one of two others, whose numbers are its own, times ten, plus 1 or 2.</summary>
public static class HeroClass
{
    public const int Mercenary = 1, Acrobat = 2, Magician = 3;

    public static readonly int[] Advanced = [11, 12, 21, 22, 31, 32];
}
