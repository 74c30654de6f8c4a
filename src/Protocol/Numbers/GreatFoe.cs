namespace Zererizoz.Protocol;

/// <summary>The monsters to whom chapters of the story lead up.</summary>
public static class GreatFoe
{
    /// <summary>The bosses of the story's dungeons are numbered from here, ten for each dungeon. The first of them awaits the hero of its quest.</summary>
    public const int InDungeon = 10_000;

    public const int
        Snatch = 109, Liar = 209, Doorkeeper = 309, HarborWife = 409, Hush = 509, LastFounder = 609, MirrorWeaver = 709, Hoarder = 909, Borrower = 1009,
        Grask = InDungeon + 30, Saltbone = InDungeon + 40, Icewing = InDungeon + 50, Darar = 72_130;

    /// <summary>The Mirror Weaver hangs up some, and each has something to say when it breaks.</summary>
    public const int Mirror = 708;

    /// <summary>For so many seconds the ground glows under the Last Founder, and mends him.</summary>
    public const int EmbersGlow = 14;

    /// <summary>
    /// The parts of his life that are left when each of them does something that asks for the player's hand, or only speaks. The realm does it, and the
    /// client tells of it. With the last one he falls.
    /// </summary>
    static readonly Dictionary<int, float[]> moments = new()
    {
        [Snatch] = [0.5f, 0],
        [Liar] = [0.5f, 0.25f, 0],
        [Doorkeeper] = [0.5f, 0],
        [Grask] = [0.5f, 0],
        [Darar] = [0.5f, 0],
        [HarborWife] = [0.5f, 0],
        [Saltbone] = [0.5f, 0],
        [Hush] = [0.5f, 0],
        [Icewing] = [0.7f, 0.35f, 0],
        [LastFounder] = [0.5f, 0],
        [MirrorWeaver] = [0.6f, 0],
        [Hoarder] = [0.6f, 0],
        [Borrower] = [0.75f, 0.5f, 0.25f, 0],
    };

    public static bool Is(int monsterId) => moments.ContainsKey(Of(monsterId));

    /// <summary>Darar is as strong as the tradition of whoever has woken him, and has a number for each.</summary>
    public static int Of(int monsterId) => monsterId / 10 == Darar / 10 ? Darar : monsterId;

    /// <returns>how many of his moments have come with so much of his life left; 0 for any other monster.</returns>
    public static int MomentsReached(int monsterId, int hp, int maxHp) =>
        moments.TryGetValue(Of(monsterId), out float[] own) ? own.Count(left => hp <= left * maxHp) : 0;
}
