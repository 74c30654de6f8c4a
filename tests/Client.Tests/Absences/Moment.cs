using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>When a hero is torn out of a run.</summary>
/// <param name="Come">leads him there from his entry on.</param>
sealed record Moment(string Name, Action<PlayedGame> Come)
{
    public static readonly Moment[] All =
    [
        new("before the start", _ => { }) { IsEarly = true },
        new("in the fight", Fight),
        new("wounded", game =>
        {
            Fight(game);
            game.Part.Person.Hp = game.Part.Person.MaxHp * 2 / 3;
        }),
        new("fallen", game =>
        {
            Fight(game);
            var part = game.Part;
            game.Until(() => part.Run is Battle or Duel || part.Run.Creatures.Any());
            part.Person.SafeUntil = 0;
            var foe = part.Run.Creatures.FirstOrDefault() ?? (Fighter)part.Foe.Person;
            while (part.Person.IsAlive && part.Run.Phase == Phase.Playing) game.Realm.World.Combat.Strike(foe, part.Person, new(1_000));
            game.Frame(3);
        }),
        new("away at the victory", Fight) { Meanwhile = run => run.End(isWon: true) },
        new("at the victory", game =>
        {
            Fight(game);
            game.Part.Run.End(isWon: true);
        }),
        new("at the cards", SeeTheResult),
        new("after the end", game =>
        {
            SeeTheResult(game);
            if (CanPress(Card(0))) game.Ask(() => Press(Card(0)));
            game.Seconds(1);
        }),
    ];

    /// <summary>The fight hasn't begun.</summary>
    public bool IsEarly { get; private init; }

    /// <summary>What becomes of the fight while he is away, if it goes on.</summary>
    public Action<Run> Meanwhile { get; private init; } = _ => { };

    /// <summary>He has done his part, by which some modes pay.</summary>
    static void Fight(PlayedGame game)
    {
        game.Until(() => game.Part.Run.Phase == Phase.Playing, 60);
        game.Seconds(2);
        var (part, combat) = (game.Part, game.Realm.World.Combat);
        if (part.Run is Battle) game.Fell(part.Foe, by: part, times: 2);
        if (part.Run.Creatures.FirstOrDefault() is not { } monster) return;
        do combat.Strike(part.Person, monster, new(5));
        while (part.Run is BossRun && monster.Hp > monster.MaxHp * 0.7); // so nobody overtakes him
    }

    static void SeeTheResult(PlayedGame game)
    {
        Fight(game);
        game.Part.Run.End(isWon: true);
        game.Seconds(4);
    }
}
