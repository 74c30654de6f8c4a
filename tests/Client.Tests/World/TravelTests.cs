using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>A player's hero in the town and the regions of a realm: who is there, and the ways from one to the other.</summary>
public sealed class TravelTests : IDisposable
{
    readonly Realm realm = new(new() { Languages = [Language.English], TextFiles = [BuiltContent.Texts], Network = new MemoryNetwork() });
    readonly StartedGame game;

    public TravelTests()
    {
        game = new(realm, hasWorld: true);
        game.ComeToLobby();
        foreach (string bundle in (string[])["gui_map", "npc", "monster", "equip_1"]) game.App.AddBuiltBundle(bundle);
        game.EnterServer();
        game.Controller.CreateHero(1, 2, "Mirabel");
        game.Until(() => IsIn(0));
        game.Errors.Clear();
    }

    public void Dispose()
    {
        game.Dispose();
        realm.Dispose();
    }

    Hero Saved => realm.Accounts.Heroes.Single();
    static InGameController Scene => InGameController.Inst;
    static CPlayerObject Player => Scene?.FindPlayer();

    /// <summary>The hero stands there, and the loading screen has gone.</summary>
    bool IsIn(int continentId) => game.App.Scenes.Active.Name == FieldScene.Of(continentId) && Player != null && !GameUI.Inst.IsSceneChanging;

    void Load(int continentId) => GameUI.Inst.Run(GameUI.Inst.LoadScene, FieldScene.Of(continentId));

    [Fact]
    public void The_hero_stands_in_town_among_others()
    {
        Assert.Equal(("Player", "Player"), (Player.Object.Name, Player.Object.Tag));
        Assert.Equal(Saved.Position.x, Player.Position.X, 0.1);
        game.Until(() => Scene.HeroManager.Count > 8 && SceneObject.Named("npc_0003") != null && SceneObject.Named("npc_0001") != null);
        Assert.All(Scene.HeroManager.Values.Where(hero => hero != Player), hero =>
            Assert.Equal(("Player", Layers.User, true), (hero.Object.Tag, hero.Object.Layer, hero.Find("Skin").Active)));
        Assert.NotNull(SceneObject.Named("ArenaStatue"));
        Assert.NotNull(SceneObject.Named("GuildBattlefieldStatue"));
        Assert.Empty(game.Errors);
    }
}
