using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What becomes of a hero's part in a fight that isn't over when he goes.</summary>
enum Fate
{
    /// <summary>His place is kept, and he is paid like those who stay.</summary>
    IsKept,

    /// <summary>He is paid for what he has done.</summary>
    HasGivenUp,

    /// <summary>The fight hasn't taken place.</summary>
    IsUndone,
}

/// <summary>How a hero is gone and comes back.</summary>
/// <param name="Go">plays it. What it is given happens in the realm while he is away.</param>
sealed record WayOut(string Name, Fate Fate, Action<PlayedGame, Action> Go)
{
    /// <summary>He comes back with a game that has started anew.</summary>
    public bool IsNewGame { get; init; }

    public static readonly WayOut[] All =
    [
        new("the link breaks", Fate.IsKept, (game, meanwhile) =>
        {
            game.LoseLink();
            meanwhile();
            game.Reconnect();
        }),
        new("the game crashes", Fate.IsKept, (game, meanwhile) =>
        {
            game.LoseLink();
            meanwhile();
            game.StartAnew();
        }) { IsNewGame = true },
        new("he signs in anew", Fate.IsKept, (game, meanwhile) =>
        {
            meanwhile();
            game.StartAnew();
        }) { IsNewGame = true },
        new("he doesn't go back", Fate.HasGivenUp, (game, meanwhile) =>
        {
            game.LoseLink();
            meanwhile();
            game.Reconnect();
            game.Seconds(5);
            if (game.Started.Question != null) game.Started.Press(2); // "No"
            game.Seconds(60);
        }),
        new("he comes back with another hero", Fate.HasGivenUp, (game, meanwhile) =>
        {
            var account = game.Saved.Player.Account;
            game.LoseLink();
            meanwhile();
            using (var visitor = new Visitor(game.Realm) { AccessToken = Accounts.SignIn(account) })
            {
                visitor.Choose((int)visitor.CreateHero("Rowan")["accountHero"]["accountHeroId"]);
                visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
            }
            account.LastHeroId = game.Saved.Id;
            game.StartAnew();
        }),
        new("he closes the game and his realm", Fate.HasGivenUp, (game, _) => game.Restart()),
        new("the realm is told to end", Fate.IsUndone, (game, _) =>
        {
            game.Realm.CallOffFights();
            game.Restart();
        }),
    ];

    public static readonly WayOut Stay = new("he stays", Fate.IsKept, (_, meanwhile) => meanwhile()),
        Leave = new("he leaves", Fate.HasGivenUp, (game, meanwhile) =>
        {
            game.Part.Run.Leave(game.Part);
            meanwhile();
        });
}
