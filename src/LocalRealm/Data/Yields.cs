namespace Zererizoz.LocalRealm;

/// <summary>What one play brings beside its monsters and its prizes.</summary>
/// <param name="Exp">minutes of hunting that bring as much experience.</param>
/// <param name="Gold">minutes of hunting that bring as much gold.</param>
sealed record Yield(double Exp, double Gold = 0)
{
    public int Fame { get; init; }
    public int Achievement { get; init; }
    public int MagicPowder { get; init; }
    public int BeadPowder { get; init; }
}

/// <summary>
/// The one table of what everything yields. Rewards, promises, prices and exchanges are taken from it. The measure is a minute of hunting, which
/// brings more with each level; each tradition is paid as at its first level.
/// </summary>
static class Yields
{
    /// <summary>What a diamond is worth where heroes trade.</summary>
    public const int GoldPerDia = 500;

    /// <summary>So many monsters fall to a hero in a minute, with the ways between them.</summary>
    const int KillsAMinute = 10;

    /// <summary>About here, the first of what is paid by tradition opens.</summary>
    const int FirstLevel = 40;

    static readonly Dictionary<Venture, Yield> plays = new()
    {
        [Venture.StoryDungeon] = new(1, 2),
        [Venture.ExpDungeon] = new(4),
        [Venture.GoldDungeon] = new(0, 55),
        [Venture.Tomb] = new(6, 10),
        [Venture.TradeShip] = new(4, 20),
        [Venture.CursedDock] = new(4, 6),
        [Venture.FallenCity] = new(8, 12),
        [Venture.SecretChamber] = new(8, 12) { BeadPowder = 500 },
        [Venture.SkyDungeon] = new(4, 6),
        [Venture.BossAnnihilation] = new(0, 20) { Fame = 140 },
        [Venture.Mine] = new(0.2, 1) { MagicPowder = 30 },
        [Venture.Arena] = new(2) { Achievement = 10 },
        [Venture.FieldOfHonor] = new(0.5) { Fame = 10 },
        [Venture.Tournament] = new(4) { Achievement = 5, Fame = 5 },
        [Venture.TeamBattlefield] = new(3) { Achievement = 20, MagicPowder = 400 },
        [Venture.GuildBattlefield] = new(3) { Fame = 20, MagicPowder = 400 },
    };

    public static Yield Of(Venture play) => plays[play];

    static int LevelOf(int tradition) => Math.Max(tradition * Levels.OfTradition, FirstLevel);

    // --- So many minutes of hunting, at a level or in a tradition ---

    public static int ExpAt(int level, double minutes) => Round(minutes * KillsAMinute * Monsters.Worth(level));
    public static int GoldAt(int level, double minutes) => Round(minutes * KillsAMinute * Monsters.GoldOf(level));
    public static int Exp(int tradition, double minutes) => ExpAt(LevelOf(tradition), minutes);
    public static int Gold(int tradition, double minutes) => GoldAt(LevelOf(tradition), minutes);

    public static int ExpOf(Venture play, int tradition) => Exp(tradition, Of(play).Exp);
    public static int GoldOf(Venture play, int tradition) => Gold(tradition, Of(play).Gold);

    /// <summary>Half of what experience and gold are worth. Who missed them buys three quarters for gold, or all for diamonds.</summary>
    public static (int Gold, int Dia) PriceOf(int level, long exp, long gold)
    {
        const int least = 5;
        double price = (gold + (double)exp / Monsters.Worth(level) * Monsters.GoldOf(level)) / 2;
        return (Math.Max(Round(price), least * GoldPerDia), Math.Max((int)(price / GoldPerDia), least));
    }

    public static (int Gold, int Dia) PriceOf(Venture play, int tradition) =>
        PriceOf(LevelOf(tradition), ExpOf(play, tradition), GoldOf(play, tradition));

    /// <summary>To the two digits that a player reads.</summary>
    static int Round(double amount)
    {
        double unit = Math.Pow(10, Math.Max(Math.Floor(Math.Log10(Math.Max(amount, 1))) - 1, 0));
        return (int)(Math.Round(amount / unit) * unit);
    }
}
