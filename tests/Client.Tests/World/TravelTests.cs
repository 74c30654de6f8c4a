/*
 * Sends a played hero between the town and the regions and checks that client, scene and saved
 * game agree on where he ends up. Each test has its own PlayedGame, starts a journey by a scene
 * load, a teleport, a portal or a hand-made server reply, and then lets frames pass with Until or
 * UntilIn, because arrival takes several frames. Only after that wait are Player, Scene and Config
 * compared with game.Saved. Scene and Player are read anew after a journey rather than kept from
 * before it.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A player's hero in the town and the regions of a realm: who is there, and the ways from one to the other.</summary>
public sealed class TravelTests : IDisposable
{
    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    static InGameController Scene => PlayedGame.Scene;

    /// <summary>
    /// Goes through the scene changer as a routine, so the call only begins the journey; callers
    /// have to wait, mostly with UntilIn, before they look at the result.
    /// </summary>
    static void Load(int continentId) => Ui.Run(Ui.SceneChanger.LoadScene, FieldScene.Of(continentId));

    [Fact]
    public void A_scene_that_cannot_be_made_leads_back_to_the_start()
    {
        SetOutFor(1);
        PlayWithoutRealm(seconds: 10);
        Assert.Null(game.Started.Question); // a slow server is no error
        // The lists are there but empty and myAccountHero is left out, so the reply arrives in
        // good form and yet gives no hero to build the scene around.
        var withoutHero = new TeleportOtherResponseBody { accountHeroes = [], monsters = [], dropObjects = [] };
        Scene.OnOperationResponse(new(0, 0, "", Envelope.Reply(withoutHero.Name, withoutHero)));
        PlayWithoutRealm(seconds: 10);
        Assert.Equal((Config.Dic["A01_TXT_072"], Config.Dic["A04_BTN_016"]), (game.Started.Question, game.Started.Caption()));
        var button = game.Started.Button().Object;
        // Asks for the hits at the middle of the button and looks at the first one, so the test
        // also fails if something else lies over the button and would take the press.
        Assert.StartsWith("Button1", game.App.Ui.Hits(button.Rectangle.ToScreen(button.Rectangle.Area.Center))[0].Name);
        game.Errors.Clear();
        game.Started.Press();
        game.Until(() => game.Started.View != null);

        void PlayWithoutRealm(int seconds)
        {
            // Ten frames of 0.1 seconds make one second, so 10 seconds are 100 frames. They go
            // straight to the app and not through the game's own Frame.
            for (int i = 0; i < seconds * 10; i++) game.App.Frame(0.1f);
        }
    }

    [Fact]
    public void A_refused_journey_leads_back_whatever_else_the_reply_says()
    {
        // The body holds a complete hero, so a client that looked at the body before the return
        // code of 101 would take the journey as granted.
        var elsewhere = new TeleportOtherResponseBody { myAccountHero = Own.MyAccountHero.ToPDAccountHero() };
        // Emptied first, so that the hero info command found below can only have been sent after
        // the refusal.
        game.Sent.Clear();
        Scene.OnOperationResponse(new(0, 101, "", Envelope.Reply(elsewhere.Name, elsewhere)));
        game.Until(() => game.Sent.Contains(new MyAccountHeroInfoCommandBody().Name), 1);
        game.UntilIn(0);
    }

    [Fact]
    public void Who_reads_what_a_draw_can_yield_reads_on_in_the_next_place()
    {
        const string draws = "PanelPopupGachaShop/";
        Ui.OpenGachaMarketPopup(0);
        game.Frame(2);
        Ui.DrawsPopup.ListPrizes(DrawsPage.Categories[0]);
        // Read before the journey as the yardstick; the same path must give the same text once the
        // scene around the popup has been replaced.
        string title = TextOf($"{draws}PopupGachaDetail/PopupBackground/ImageTitle/Text");
        game.TravelTo(1);
        game.Frame(2);
        Assert.Equal(title, TextOf($"{draws}PopupGachaDetail/PopupBackground/ImageTitle/Text"));
    }

    [Fact]
    public void The_hero_is_in_town_among_others()
    {
        Assert.Equal(("Player", "Player"), (Player.Object.Name, Player.Object.Tag));
        Assert.Equal(game.Saved.Position.x, Player.Position.X, 0.1);
        // Heroes and townspeople appear over several frames. More than 8 heroes means at least 8
        // besides the player, so the checks on all others below can't pass merely because there is
        // nobody to check.
        game.Until(() => Scene.HeroManager.Count > 8 && SceneObject.Named("npc_0003") != null && SceneObject.Named("npc_0001") != null);
        Assert.All(Scene.HeroManager.Values.Where(hero => hero != Player), hero =>
            Assert.Equal(("Player", Layers.User, true), (hero.Object.Tag, hero.Object.Layer, hero.Need("Skin").Active)));
        Assert.DoesNotContain(Scene.HeroManager.Values, hero => hero != Player && Vector3.Distance(hero.Position, Player.Position) < 4);
        Assert.NotNull(SceneObject.Named("ArenaStatue"));
        Assert.NotNull(SceneObject.Named("GuildBattlefieldStatue"));
        Assert.Empty(game.Errors);

        // Whoever is left behind vanishes, and comes back with the player.
        var other = Scene.HeroManager.Values.First(hero => hero != Player);
        // Kept as a number because the object is destroyed on the way, and the hero who comes back
        // is looked up by id.
        int id = other.Id;
        var home = Player.Position;
        // 41 units along x from the other hero is far enough for him to be dropped from the scene.
        game.StepTo(other.Position + new Vector3(41, 0, 0));
        Assert.False(Scene.HeroManager.ContainsKey(id));
        // The variable still holds its reference; == is the engine's comparison, which takes a
        // destroyed object for null. Assert.Null would look at the bare reference and fail.
        Assert.True(other == null);
        game.StepTo(home);
        game.Until(() => Scene.HeroManager.ContainsKey(id));
    }

    [Fact]
    public void Portals_lead_out_and_home_again()
    {
        Load(1);
        game.UntilIn(1);
        // Three views must agree after the journey: the saved game, the client's own hero and the
        // scene's kind of place.
        Assert.Equal((1, 1, PlayerLocation.Region), (game.Saved.ContinentId, Config.SelectedPlayCharacter.ContinentId, Scene.Location));
        game.Until(() => SceneObject.Named("npc_0011") != null);
        // MonsterDataManager knows monsters that have no object yet. MonsterManager gets an entry
        // under the same instance id once the player stands near, which is why the test steps
        // there first.
        var herd = Scene.MonsterDataManager.Values.First();
        game.StepTo(herd.Position);
        game.Until(() => Scene.MonsterManager.ContainsKey(herd.InstanceId));

        Load(0);
        game.UntilIn(0);
        Assert.Empty(Scene.MonsterDataManager);

        // The woods open later in the story: the server keeps the hero where he is.
        Load(2);
        // The region does become the active scene before the hero is sent back. Without this wait
        // the next line could be content with the town he has not left yet.
        game.Until(() => game.App.Scenes.Active.Name == "Region_02");
        game.UntilIn(0);
        Assert.Equal(0, game.Saved.ContinentId);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Teleports_lead_near_and_far()
    {
        Teleport(0, 20, 20);
        // Compared exactly, without tolerance. The height is left out, since Teleport passes 0 for
        // it whatever the ground is like.
        Assert.Equal((20, 20), (Player.Position.X, Player.Position.Z));
        Teleport(1, 290, 200);
        game.UntilIn(1);
        game.Frame(2); // his control starts anew
        Assert.Equal((290, 200), (game.Saved.Position.x, game.Saved.Position.z));

        // Nothing is there, and the woods open later in the story.
        var before = Player.Position;
        // The place at x 5000 is turned down without moving the hero at all, whereas the closed
        // continent below ends with him in region 1 again.
        Teleport(1, 5000, 0);
        Assert.Equal(before, Player.Position);
        Teleport(2, 244, 244);
        game.UntilIn(1);
    }

    [Fact]
    public void Monsters_known_from_afar_are_there_after_a_teleport_to_them()
    {
        var middle = LocalRealm.Continents.At(1, 0, 0);
        Teleport(1, middle.x, middle.z);
        game.UntilIn(1);
        game.Seconds(1);
        // Takes a monster more than 45 units away, so that it is known by its data only and its
        // object has to be made after the second teleport.
        var (id, far) = Scene.MonsterDataManager.First(monster => Vector3.Distance(monster.Value.Position, Player.Position) > 45);
        Teleport(1, far.Position.X, far.Position.Z);
        game.Until(() => Scene.MonsterManager.ContainsKey(id), seconds: 1);
    }

    /// <summary>
    /// Asks for the teleport and waits until the hero's Teleport flag is down. That says nothing
    /// about the scene being ready, so tests that go to another continent wait with UntilIn as
    /// well.
    /// </summary>
    void Teleport(int continentId, float x, float z)
    {
        Scene.Teleport(continentId, new(x, 0, z), 0);
        game.Until(() => !Config.SelectedPlayCharacter.Teleport);
    }

    [Fact]
    public void Whoever_travels_by_the_map_finds_something_to_hunt()
    {
        using var veteran = PlayedGame.Veteran();
        foreach (var land in Config.ContinentList.Where(land => land.ContinentMonsterList.Count > 0))
        {
            veteran.TravelTo(land.ContinentId);
            var from = Player.Position;
            // Nobody steers him here, so a way of more than 5 units within 10 seconds has to be
            // the hero's own walk towards something to hunt.
            veteran.Until(() => Vector3.Distance(from, Player.Position) > 5, seconds: 10);
        }
    }

    [Fact]
    public void After_a_mode_the_hero_is_back_in_the_field()
    {
        var hero = Config.SelectedPlayCharacter;
        // Who falls in a dungeon is revived in town, and who falls in a battle as soon as he leaves it.
        foreach (var (mode, hp, saved) in new[] { (PlayerLocation.Dungeon, 50, 50), (PlayerLocation.Arena, 0, 50), (PlayerLocation.Dungeon, 0, 0) })
        {
            hero.InDungeonInfo.Set(mode, dungeonId: 1);
            (hero.Hp, game.Saved.Self.hp) = (hp, saved);
            Load(0);
            game.UntilIn(0);
            Assert.Equal((PlayerLocation.Town, true), (hero.InDungeonInfo.Location, hero.Hp > 0));
        }
    }

    [Fact]
    public void Monsters_of_a_region_come_for_the_player_and_strike()
    {
        var herd = game.Realm.Data.Tables.continentMonsterPositions.First(row => row.continentId == 1);
        Scene.Teleport(1, new((float)herd.xPosition, 0, (float)herd.zPosition), 0);
        game.UntilIn(1);
        CMonsterObject hunter = null;
        // The condition also stores what it finds, so when the wait ends hunter is the very
        // monster that was striking in that frame.
        game.Until(() => (hunter = Scene.MonsterManager.Values.FirstOrDefault(monster => monster.Strikes)) != null);
        Assert.Equal((Ownership.Target, Player.Object), (hunter.Ownership, hunter.Target));
        // Half a unit of slack is given on top of the attack range, as both sides may move between
        // the strike and this check.
        Assert.InRange(Vector3.Distance(hunter.Position, Player.Position), 0, hunter.Record.AttackRange + 0.5f);
        Assert.True(game.Saved.Self.hp < Config.SelectedPlayCharacter.TotalMaxHp);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_hero_who_steps_into_a_portal_comes_out_in_the_next_land_and_back()
    {
        Player.SetPositionByForce(SceneObject.Named("Portal:1").Position, 0);
        game.UntilIn(1);
        Assert.Equal(1, game.Saved.ContinentId);
        // Single also makes sure that the region has exactly one portal of this name; leftovers
        // from an earlier scene would make it throw.
        var way = SceneObject.Tagged("Portal").Single(portal => portal.Name == "Portal:2");
        Player.SetPositionByForce(way.Position, 0);
        game.UntilIn(0);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_land_of_a_later_chapter_stays_closed()
    {
        // Collects the portal ids of the first land that asks for a main chapter; the gate is then
        // the town portal whose link leads to one of them. First throws if the tables hold no such
        // pair, so the test can't pass without a gate.
        var closed = Config.ContinentList.First(land => land.EnterRequiredMainChapterId > 0).PortalList.Select(portal => portal.PotalId).ToHashSet();
        var gate = Config.ContinentList.Get(0).PortalList.First(portal => closed.Contains(portal.LinkedPotalId));
        Player.SetPositionByForce(SceneObject.Named($"Portal:{gate.PotalId}").Position, 0);
        // Nothing is expected to happen, so there is no condition to wait for; 60 frames give the
        // portal its chance to act.
        game.Frame(60);
        Assert.True(game.IsIn(0));
        Assert.False(Player.Control.Doing.Has(Underway.Portal));
        Assert.Empty(game.Errors);
    }
}
