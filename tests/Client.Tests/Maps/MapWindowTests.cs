using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The map window, and the ways on foot and by teleport that begin in it.</summary>
public sealed class MapWindowTests : IDisposable
{
    const string Window = "PanelPopupMap/PopupBackground", Lists = $"{Window}/Display1/ImageToggles", List = $"{Lists}/Scroll View/Viewport/Content";
    const int People = 0, Monsters = 1, Portals = 2;

    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    static SceneObject Picture => Hud($"{Window}/Display1/ImageMap").Child(0).Find("Offset/Image");
    static SceneObject[] Dots => [.. Picture.Children.Where(icon => icon.Active && icon.Name.StartsWith("PathIcon", StringComparison.Ordinal))];
    static string[] Entries => [.. Hud(List).Children.Select(entry => entry.Name.Split(':')[1])];

    void Open(int list = People)
    {
        Press("PanelMinimap/Map");
        game.Frame(2);
        if (list != People) Press($"{Lists}/Toggles/ToggleMap{list}");
    }

    void ChooseRegion(int continentId, PlayedGame player = null)
    {
        Ui.OpenMapPopup(isGetWay: true);
        (player ?? game).Frame();
        Press($"{Window}/Display0/Scroll View/Viewport/Content/ButtonRegion{continentId}");
    }

    void Tap(Vector3 place, string scene = "Town") =>
        game.Tap(Picture.Rectangle.ToScreen(MapViewUtil.ToMapPosition(place, MapViewUtil.GetMapOffset(scene, 4), 0.5f, 4)));

    void UntilStandsAt(Vector3 place) => game.Until(() => DistanceTo(place) < 3.5f && !Player.Agent.HasPath, 90);

    [Fact]
    public void A_tap_on_open_ground_sends_the_hero_there_and_he_takes_up_the_dots_of_his_way()
    {
        Vector3 fountain = new(8, 0, 12), northGate = new(8, 0, 58);
        Open();
        Tap(fountain);
        Assert.False(Player.Agent.HasPath);
        Assert.Empty(Dots);

        Tap(northGate);
        Assert.Null(Ui.MapPopup);
        game.Seconds(3);
        Open();
        var hero = Picture.Find("PlayerIcon(Clone)");
        int dots = Dots.Length;
        Assert.InRange(dots, 5, 15);
        game.Seconds(1);
        Assert.InRange(Dots.Length, 1, dots - 1);
        Assert.All(Dots, dot => Assert.True(dot.Position.Y > hero.Position.Y));

        UntilStandsAt(northGate);
        game.Seconds(0.3f);
        Assert.Empty(Dots);
    }

    [Fact]
    public void The_dots_go_when_the_hero_gives_up_his_way()
    {
        Player.Control.AutoMoveTarget(0, new(8, 0, 58), 3, false);
        Open();
        game.Frame(3);
        Assert.NotEmpty(Dots);
        Player.Control.StopAuto(false);
        game.Seconds(0.3f);
        Assert.Empty(Dots);
    }

    [Fact]
    public void The_page_shows_and_lists_what_is_there()
    {
        Hero.MyParty = new(1)
        {
            PartyMemberList =
            {
                new(new() { id = Hero.CharacterAccountId, isSamePlace = true }),
                new(new() { id = 501, name = "Odile", isSamePlace = true }), new(new() { id = 502 }),
            },
        };
        Config.ContinentList.Remove(Config.ContinentList.Find(10)); // another server may lack a land
        Open();
        Assert.Equal("Eldermoor", TextOf($"{Window}/ImageTitle/Text"));
        Assert.Equal(["1", "2", "3", "4", "5", "6"], Entries.Order());
        Assert.Equal("Meadow of Mornings", Picture.Need<Text>("portalIcon_0001/Text").Content);
        Assert.Equal($"npcIcon_{Hero.MainQuest.CompleteNpcId:0000}", Picture.Children.Single(icon => icon.Find<Image>("QuestMark") is { Enabled: true }).Name);

        var member = Picture.Children.Single(icon => icon.Name.StartsWith("party", StringComparison.Ordinal));
        Ui.UpdatePartyMemberOnMap(501, new(18, 0, 10));
        Assert.Equal(("Odile", new(20, 0, 0)), (member.Need<Text>("Text").Content, member.LocalPosition));

        Press($"{Lists}/Toggles/ToggleMap{Portals}");
        Assert.Equal(["1", "100", "3", "5", "7"], Entries.Order());
        Press($"{Lists}/Toggles/ToggleMap{Monsters}");
        Assert.Empty(Entries);

        Press($"{Window}/Toggles/Toggle0");
        Assert.Equal((Say("A02_NAME_001"), 0), (TextOf($"{Window}/ImageTitle/Text"), Hud($"{Window}/Display1/ImageMap").ChildCount));
        Assert.Equal(Say("A02_TXT_132", 12, 32), TextOf($"{Window}/Display0/Scroll View/Viewport/Content/ButtonRegion2/Image/TextLevel"));
        Assert.False(IsShown($"{Window}/Display0/Scroll View/Viewport/Content/ButtonRegion10"));
        Press($"{Window}/Toggles/Toggle1");
        Assert.Equal(6, Entries.Length);
    }

    [Fact]
    public void A_companions_name_crosses_no_other_wherever_he_hunts()
    {
        Open();
        Hero.MyParty = new(1) { PartyMemberList = { new(new() { id = 501, name = "Odile", isSamePlace = true }) } };
        var map = Hud($"{Window}/Display1/ImageMap").GetInChildren<MapViewPopup>().Single();
        map.Initialize(FieldScene.Of(1));
        game.Frame(2);
        var names = Picture.GetInChildren<Text>().Where(text => text.Content != "").ToList();
        var own = names.Single(text => text.Content == "Odile");
        foreach (var monster in Config.ContinentList.Find(1).MonstersOnMap)
            for (int north = -12; north <= 12; north += 3)
            {
                Ui.UpdatePartyMemberOnMap(501, new(monster.XPosition, 0, monster.ZPosition + north));
                Assert.DoesNotContain(names, name => name != own && AreaOf(name).Overlap(AreaOf(own)) is { Width: > 0, Height: > 0 });
            }

        static Area AreaOf(Text name)
        {
            var corner = new Vector2(name.PreferredWidth / 2, 9);
            var (from, to) = (name.Rectangle.ToScreen(-corner), name.Rectangle.ToScreen(corner));
            return new(from.X, Math.Min(from.Y, to.Y), to.X - from.X, Math.Abs(to.Y - from.Y));
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void An_entry_leads_beside_its_person_on_foot_or_at_once(int vipLevel, bool isAtOnce)
    {
        var besideMayor = new Vector3(8, 0, 30);
        Hero.VIPLevel = vipLevel;
        Open();
        Press($"{List}/ImageMapItem:1/Text");
        game.Settle();
        Assert.Null(Ui.MapPopup);
        Assert.Equal(isAtOnce, DistanceTo(besideMayor) < 0.1f);
        UntilStandsAt(besideMayor);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Whoever_waits_for_the_quest_offers_its_reward_when_the_hero_comes(int vipLevel)
    {
        var host = SceneObject.Named($"npc_{Hero.MainQuest.CompleteNpcId:0000}");
        game.StepTo(host.Position - 15 * Vector3.UnitZ);
        Hero.VIPLevel = vipLevel;
        Open();
        Press($"{List}/ImageMapItem:{Hero.MainQuest.CompleteNpcId}/Text");
        game.Until(() => IsShown(StoryGame.Reward));
        Assert.InRange(DistanceTo(host.Position), 0, 4);
    }

    [Fact]
    public void Two_entries_of_one_monster_lead_each_to_its_own_place()
    {
        var town = Config.ContinentList.Find(0);
        foreach (int z in (int[])[-20, 45])
            town.ContinentMonsterList.Add(new(new WPDContinentMonsterPosition
            {
                monsterCharacterId = 7, type = 1, nameKey = town.NameKey, xPosition = 8, zPosition = z,
            }));
        Hero.VIPLevel = 1;
        Open(Monsters);
        Hud(List).Child(1).Need<Button>("Text").Press();
        game.Settle();
        Assert.InRange(DistanceTo(new(8, 0, 45)), 0, 1);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_region_is_reached_on_foot_or_by_teleport_once_its_chapter_is_done(int vipLevel)
    {
        Hero.VIPLevel = vipLevel;
        ChooseRegion(3);
        game.Frame(5);
        Assert.Contains(Say("A02_TXT_050", 2), Toasts);
        Assert.False(Player.Agent.HasPath || Ui.IsSceneChanging);

        ChooseRegion(1);
        Assert.Null(Ui.MapPopup);
        game.Frame(5);
        Assert.Equal(vipLevel > 0, Hero.Teleport || Hero.ContinentId == 1);
        game.UntilIn(1);
        UntilStandsAt(Config.ContinentList.Find(1).StartPosition);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Friends_who_are_sent_to_the_same_region_stand_beside_each_other(int vipLevel)
    {
        using var bruno = game.Join("Bruno");
        PlayedGame[] friends = [game, bruno];
        foreach (var friend in friends)
        {
            friend.TakeTurn();
            Hero.VIPLevel = vipLevel;
            ChooseRegion(1, friend);
        }
        foreach (var friend in friends)
        {
            friend.UntilIn(1, 90);
            friend.Until(() => DistanceTo(Config.ContinentList.Find(1).StartPosition) < 3.5f && !Player.Agent.HasPath, 90);
        }
        var places = Array.ConvertAll(friends, friend => friend.Realm.World.Find(friend.Saved.Id).Position);
        Assert.InRange(Vector3.Distance(places[0], places[1]), 1.2f, 7);
    }

    [Fact]
    public void A_tap_on_another_continents_picture_only_starts_the_walk_there()
    {
        // Only a level beyond the first teleporting one that can't teleport itself gets to see other continents.
        Hero.VIPLevel = 99;
        var goal = Config.ContinentList.Find(1).StartPosition;
        ChooseRegion(1);
        game.Frame();
        Assert.Equal("Meadow of Mornings", TextOf($"{Window}/ImageTitle/Text"));
        Assert.Null(Picture.Find("PlayerIcon(Clone)"));

        Tap(goal, "Region_01");
        Assert.Equal(1, Hero.AutomoveContinentId);
        game.UntilIn(1);
        UntilStandsAt(goal);
    }

    [Fact]
    public void Nobody_teleports_in_flight()
    {
        var before = Player.Position;
        (Hero.VIPLevel, Hero.IsFlying) = (1, true);
        ChooseRegion(1);
        game.Frame(5);
        Assert.Null(Ui.MapPopup);
        Assert.Contains(Say("A02_TXT_122"), Toasts);
        Assert.InRange(DistanceTo(before), 0, 0.1f);

        Open();
        Press($"{List}/ImageMapItem:3/Text");
        Assert.Equal((false, 0), (Hero.Teleport, Hero.AutomoveContinentId));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 0)]
    public void The_way_back_to_town_begins_after_a_second(int vipLevel, float stopsBefore)
    {
        var start = Config.ContinentList.Find(0).StartPosition;
        Hero.VIPLevel = vipLevel;
        game.StepTo(start with { Z = start.Z - 25 });
        Ui.TeleportTownDelay();
        game.Seconds(0.9f);
        Assert.Equal(25, DistanceTo(start), 0.1f);
        UntilStandsAt(start);
        Assert.Equal(stopsBefore, DistanceTo(start), 0.3f);
    }
}
