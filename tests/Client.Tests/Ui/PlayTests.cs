using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>The interface in play, from the hero's entry on.</summary>
public sealed class PlayTests : IDisposable
{
    readonly Realm realm = new(new() { Languages = [Language.English], TextFiles = [BuiltContent.Texts], Network = new MemoryNetwork() });

    public void Dispose() => realm.Dispose();

    StartedGame Play()
    {
        var game = new StartedGame(realm);
        game.ComeToLobby();
        game.EnterServer();
        game.Controller.CreateHero(1, 2, "Mirabel");
        game.Until(() => GameUI.Inst != null);
        game.Errors.Clear();
        return game;
    }

    [Fact]
    public void A_hero_enters()
    {
        using var game = Play();
        game.Until(() => game.App.Scenes.Active.Name == "Town");
        game.Frame(60);
        Assert.True(game.Errors.Count == 0, string.Join('\n', game.Errors));
    }
}
