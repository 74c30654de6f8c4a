namespace Zererizoz.Protocol;

/// <summary>How monsters are numbered by what they look like, as <c>monsterCharacterId</c> tells it.</summary>
public static class Figures
{
    /// <summary>The figures of one shape are numbered twenty apart, from the shape's own number on.</summary>
    public static int ShapeOf(int monsterCharacterId) => monsterCharacterId % 20;
}
