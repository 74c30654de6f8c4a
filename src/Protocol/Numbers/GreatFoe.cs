namespace Zererizoz.Protocol;

/// <summary>The monsters to whom chapters of the story lead up.</summary>
public static class GreatFoe
{
    /// <summary>The bosses of the story's dungeons are numbered from here, ten for each dungeon. The first of them awaits the hero of its quest.</summary>
    public const int InDungeon = 10_000;

    public const int
        Snatch = 109, Liar = 209, Doorkeeper = 309, HarborWife = 409, Hush = 509, LastFounder = 609, MirrorWeaver = 709, Hoarder = 909, Borrower = 1009,
        Grask = InDungeon + 30, Saltbone = InDungeon + 40, Icewing = InDungeon + 50, Darar = 72_130;

    /// <summary>
    /// Something that a great foe does that asks for the player's hand, or only says. The realm does it, and the client tells of it: neither has a number
    /// of its own for it.
    /// </summary>
    /// <param name="Left">the part of his life that is left when it comes.</param>
    /// <param name="Sound">heard with its words.</param>
    /// <param name="Seconds">that the player has, to read and to act. So long its words stand and its light shines, unless he has done right before.</param>
    /// <param name="Shines">at the hero's feet, if the place where he stands matters.</param>
    /// <param name="IsAtFoe">it shines at the feet of the foe.</param>
    /// <param name="StopsAuto">its words tell the player to switch automatic battle off.</param>
    public sealed record Moment(float Left, string Sound, float Seconds = 5, string Shines = null, bool IsAtFoe = false, bool StopsAuto = false);

    /// <summary>With the last one he falls.</summary>
    static readonly Dictionary<int, Moment[]> moments = new()
    {
        [Snatch] = [new(0.5f, "sound_story_chalk", 20), new(0, "sound_story_chalk")],
        [Liar] = [new(0.5f, "sound_story_child", 11, StopsAuto: true), new(0.25f, "sound_story_ram"), new(0, "sound_story_child")],
        [Doorkeeper] = [new(0.5f, "sound_story_mountain", 7, "story_shadow"), new(0, "sound_story_mountain")],
        [Grask] = [new(0.5f, "sound_story_flash", 9), new(0, "sound_story_chalk")],
        [Darar] = [new(0.5f, "sound_story_mountain", 9, "story_reach", IsAtFoe: true), new(0, "sound_story_bell")],
        [HarborWife] = [new(0.5f, "sound_story_child", 7, "story_light", IsAtFoe: true), new(0, "sound_story_child")],
        [Saltbone] = [new(0.5f, "sound_story_bell", 9, StopsAuto: true), new(0, "sound_story_chalk")],
        [Hush] = [new(0.5f, Sound: null, 9, "story_cold", IsAtFoe: true), new(0, "sound_story_bell")],
        [Icewing] =
        [
            new(0.7f, "sound_story_ice", 9, "story_cold"), new(0.35f, "sound_story_mountain", 8, "story_cold"), new(0, "sound_story_bell"),
        ],
        [LastFounder] = [new(0.5f, "sound_story_bellows", 20, "story_embers", IsAtFoe: true), new(0, "sound_story_bell")],
        [MirrorWeaver] = [new(0.6f, "sound_story_flash", 28, "story_flash", IsAtFoe: true), new(0, "sound_story_ice")],
        [Hoarder] = [new(0.6f, "sound_story_child", 24), new(0, "sound_story_child", Shines: "story_light", IsAtFoe: true)],
        [Borrower] =
        [
            new(0.75f, "sound_story_thunder", 7, "story_shadow"), new(0.5f, "sound_story_child", 10, "story_light", IsAtFoe: true),
            new(0.25f, "sound_story_child", 10, "story_cold", IsAtFoe: true, StopsAuto: true), new(0, "sound_story_child"),
        ],
    };

    public static bool Is(int monsterId) => moments.ContainsKey(Of(monsterId));

    /// <summary>Darar is as strong as the tradition of whoever has woken him, and has a number for each.</summary>
    public static int Of(int monsterId) => monsterId / 10 == Darar / 10 ? Darar : monsterId;

    /// <returns>how many of his moments have come with so much of his life left; 0 for any other monster.</returns>
    public static int MomentsReached(int monsterId, int hp, int maxHp) =>
        moments.TryGetValue(Of(monsterId), out var own) ? own.Count(moment => hp <= moment.Left * maxHp) : 0;

    /// <param name="number">from 1.</param>
    public static Moment MomentOf(int monsterId, int number) => moments[Of(monsterId)][number - 1];
}
