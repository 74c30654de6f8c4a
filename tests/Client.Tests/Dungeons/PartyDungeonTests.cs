using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.PlayedParty;

namespace Zererizoz.Client.Tests;

public sealed class PartyDungeonTests
{
    static int? Plays(Venture dungeon) => dungeon switch
    {
        Venture.CursedDock => Config.CursedDock.PlayCount, Venture.FallenCity => Config.FallenCity.PlayCount,
        Venture.SecretChamber => Config.SecretChamber.PlayCount, _ => null,
    };

    static void Begin(PlayedGame game, Venture dungeon, bool isMaster)
    {
        if (isMaster)
        {
            game.Found(dungeon);
            Press(Advertise);
            game.UntilPlaying(); // five start by themselves
            return;
        }
        game.JoinQuickly(dungeon);
        game.SetOut();
    }

    /// <summary>Without residents. It is the friend's turn afterwards.</summary>
    static void SetOutTogether(PlayedGame master, PlayedGame friend)
    {
        GetReady(master, friend);
        Press(Main);
        master.Until(() => !friend.Room.IsRoom);
        friend.TakeTurn();
    }

    /// <inheritdoc cref="SetOutTogether"/>
    static void GetReady(PlayedGame master, PlayedGame friend)
    {
        Press(Main);
        friend.Settle();
        var run = friend.Room;
        master.TakeTurn();
        while (run.Members.FirstOrDefault(member => member.Player == null) is { } resident) run.Banish(resident);
        master.Settle();
    }

    /// <summary>Steps into the portal of this floor that leads to another.</summary>
    static void PassTo(PlayedGame game, Func<int, bool> isGoal)
    {
        int here = Own.SecretChamberFloor + 1;
        var link = ((ChamberRun)game.Room).Links.First(link => link.floor == here && isGoal(link.linkedFloor));
        var (portal, before) = (Config.SecretChamber.SecretChamberFloorList[here - 1].SecretChamberFloorPortalList[link.portalId - 1], Scene);
        game.StepTo(new(portal.XPosition, 0, portal.ZPosition));
        game.Until(() => Scene != before && PlayedGame.Player != null && Ui is { IsSceneChanging: false, IsMovable: true });
        game.Settle();
        Assert.Equal($"SecretChamber{link.linkedFloor:00}", Scene.SceneName);
    }

    [Theory]
    [InlineData(Venture.CursedDock), InlineData(Venture.FallenCity), InlineData(Venture.SecretChamber), InlineData(Venture.SkyDungeon)]
    public void Who_loses_his_link_in_the_fight_is_asked_in_again(Venture dungeon)
    {
        using var game = Veteran();
        Begin(game, dungeon, isMaster: false);
        var run = game.Room;
        if (!IsOn(Auto)) Press(Auto);
        game.Seconds(20);
        game.CutLinkInTown();
        Assert.Null(game.Part);

        game.Seconds(2);
        if (dungeon == Venture.SkyDungeon) // whose advertisements have no link
        {
            game.Browse(dungeon);
            Press(RowOf(run));
        }
        else game.FollowTheLink();
        game.Until(() => game.Part != null, 5);
        for (int step = 0; step < 20 && Scene is not PartyDungeonController && !Ui.IsSceneChanging; step++) game.StepAside(); // still in town
        game.Until(() => Scene is PartyDungeonController && Ui.IsMovable, 30);
        Assert.Same(run, game.Part.Run);
        Assert.True(game.Part.Person.IsWithin(run.Terms.Start, 3));
        game.Seconds(9); // as long as at the start
        var left = TimeSpan.ParseExact(TextOf(Clock), @"mm\:ss", null).TotalSeconds;
        Assert.Equal(run.Terms.Times.Limit - run.PlayTime, left, tolerance: 2);
        Assert.All(game.Part.Person.Place.Creatures, creature => Assert.NotNull(Scene.FindMonster(creature.Record.instanceId)));
        Assert.Equal(game.Part.Person.Place.People.Count(), Scene.HeroManager.Count);
        run.End(isWon: true);
        Assert.Equal(Outcome.Won, game.Part.Outcome);
    }

    /// <summary>His game hears of the start and of all that came after it in one frame.</summary>
    [Theory]
    [InlineData(Venture.CursedDock), InlineData(Venture.FallenCity), InlineData(Venture.SecretChamber), InlineData(Venture.SkyDungeon)]
    public void Whose_game_hangs_at_the_start_finds_the_fight_as_his_friend_does(Venture dungeon)
    {
        using var mirabel = Veteran();
        mirabel.Found(dungeon);
        using var bruno = mirabel.Join("Bruno");
        bruno.Join(mirabel.Room);
        GetReady(mirabel, bruno);
        var run = mirabel.Room;
        bruno.Hang(() =>
        {
            Press(Main);
            mirabel.UntilPlaying();
            if (dungeon == Venture.CursedDock) mirabel.Until(() => run.Creatures.Any(), 60);
            mirabel.Seconds(4);
            if (dungeon != Venture.SecretChamber) mirabel.Slay(run.Creatures.First());
        });
        bruno.Until(() => Scene is PartyDungeonController && Ui is { IsSceneChanging: false, IsMovable: true });
        bruno.Seconds(5);
        bruno.Until(() => bruno.Part.Person.Place.Creatures.Count() == Scene.MonsterDataManager.Count); // a death may be on its way
        string[] seen = Seen(bruno);
        Assert.Equal(Seen(mirabel), seen);

        string[] Seen(PlayedGame game)
        {
            game.TakeTurn();
            Assert.Equal(run.TimeLeft, TimeSpan.ParseExact(TextOf(Clock), @"mm\:ss", null).TotalSeconds, tolerance: 2);
            return
            [
                $"waits: {Ui.DungeonPanel.IsWaiting}, counts down: {IsShown(Panel + "PanelBackground/fx_count")}", Ui.DungeonPanel.Title.Content, .. PanelLines,
                .. from monster in game.Part.Person.Place.Creatures select $"{monster.Record.instanceId}: {Scene.FindMonster(monster.Record.instanceId).Record.Hp}",
                $"fence: {Engine.SceneObject.Named("Noway_00") != null}",
            ];
        }
    }

    [Fact]
    public void A_weaker_companion_is_let_in_and_each_hears_of_the_others_comings_and_goings()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno", (_, hero) => hero.Gears.RemoveAll(gear => gear.equippedGearSlotId > 0));
        mirabel.TakeAlong(bruno);
        mirabel.TakeTurn();
        mirabel.Browse(Venture.CursedDock);
        Press(Other);
        Press(NewParty + "Button"); // which asks for as much as the founder has
        mirabel.Until(() => Own.IsDungeonParty);
        var run = mirabel.Room;
        Assert.Equal(Own.BattlePower, run.Founding.RequiredPower);

        bruno.TakeTurn();
        bruno.Join(run);
        Assert.Same(run, bruno.Room);
        SetOutTogether(mirabel, bruno);
        bruno.Until(() => run.Phase == Phase.Playing);
        bruno.Until(() => Scene is PartyDungeonController && Ui.IsMovable);
        bruno.Settle();

        bruno.CutLinkInTown();
        mirabel.AssertHeraldSaid("Bruno's link has broken. The place is kept for 5 minutes.");
        bruno.TakeTurn();
        bruno.Until(() => bruno.Started.Question != null);
        Assert.Equal("Cursed Dock: the fight is still going on, and your place is kept. Go back to it?", bruno.Started.Question);
        SayYes();
        bruno.Until(() => Scene is PartyDungeonController && Ui.IsMovable, 30);
        Assert.Same(run, bruno.Room);
        mirabel.AssertHeraldSaid("Bruno is back in the dungeon.");
        bruno.TakeTurn();
        bruno.LeaveFor(0);
        mirabel.AssertHeraldSaid("Bruno has left the dungeon.");
    }

    [Fact]
    public void A_broken_link_brings_no_second_clear()
    {
        using var game = Veteran();
        game.Found(Venture.FallenCity);
        game.SetOut();
        var first = game.Room;
        game.CutLinkInTown();
        game.Found(Venture.FallenCity);
        game.SetOut();
        game.Room.End(isWon: true);
        game.LeaveFor(0);

        Scene.SendGenericCommand(new FallenCityEnterCommandBody { instanceId = first.Founding.InstanceId });
        game.Until(() => Config.ListSendedCommands.Count == 0);
        Assert.Equal((null, 1), (game.Part, game.Realm.Today(game.Saved)[Venture.FallenCity.Plays()]));
    }

    [Fact]
    public void Who_is_away_at_the_start_pays_when_he_comes_and_finds_monsters_of_his_strength()
    {
        using var mirabel = Veteran();
        mirabel.Found(Venture.SkyDungeon);
        using var bruno = mirabel.Join("Bruno", (_, hero) => hero.Self.tradition++);
        int points = Own.Fp;
        var run = mirabel.Room;
        bruno.Join(run);
        bruno.CutLinkInTown();
        mirabel.TakeTurn();
        while (run.Members.Count() > 1) run.Banish(run.Members.Last());
        mirabel.Settle();
        Press(Main);
        mirabel.Until(() => run.Phase == Phase.Playing, 20);
        Assert.Equal((mirabel.Saved.TotalLevel + bruno.Saved.TotalLevel) / 2, run.Creatures.First().Record.level);

        bruno.TakeTurn();
        bruno.Browse(Venture.SkyDungeon);
        Press(RowOf(run));
        bruno.Until(() => Scene is PartyDungeonController && Ui.IsMovable, 30);
        Assert.Equal((points - run.Terms.Fp, points - run.Terms.Fp), (Own.Fp, bruno.Saved.Self.fp));

        bruno.Seconds((float)run.Terms.Times.Wait.Value); // until he fights
        bruno.Saved.Self.fp = 0;
        bruno.CutLinkInTown();
        bruno.Browse(Venture.SkyDungeon);
        Press(RowOf(run)); // he has paid
        bruno.Until(() => Scene is PartyDungeonController && Ui.IsMovable, 30);
        Assert.Same(run, bruno.Room);
    }

    [Theory]
    [InlineData(Venture.CursedDock), InlineData(Venture.FallenCity), InlineData(Venture.SecretChamber), InlineData(Venture.SkyDungeon)]
    public void Who_starts_alone_and_loses_his_link_before_the_fight_finds_it_when_he_comes_back(Venture dungeon)
    {
        using var game = Veteran();
        game.Found(dungeon);
        Press(Main);
        game.Until(() => !game.Room.IsRoom);
        var run = game.Room;
        game.CutLinkInTown();
        game.Until(() => run.Phase == Phase.Playing);
        game.Browse(dungeon);
        Press(RowOf(run));
        game.Until(() => Scene is PartyDungeonController && Scene.MonsterManager.Count > 0, 40);
        Assert.Equal(game.Part.Person.Place.Creatures.Count(), Scene.MonsterManager.Count);
    }

    [Theory, InlineData("wave"), InlineData("victory")]
    public void What_happens_while_a_returning_player_loads_the_dock_he_hears_afterwards(string news)
    {
        using var game = Veteran();
        Begin(game, Venture.CursedDock, isMaster: false);
        var run = (DockRun)game.Room;
        game.CutLinkInTown();
        game.Seconds(2);
        game.FollowTheLink();
        game.Until(() => game.Part != null);
        if (news == "victory") run.End(isWon: true);
        else
        {
            foreach (var creature in run.Creatures.ToArray()) creature.Place.Leave(creature);
            foreach (var pier in game.Realm.Data.Tables.cursedDockWayPoints) run.Lead(new((float)pier.xPosition, 0, (float)pier.zPosition), 0);
            Assert.NotEmpty(run.Creatures);
        }
        game.Until(() => news == "victory" ? CanPress(Card(0)) : Scene is CursedDockController && Scene.MonsterManager.Count == run.Creatures.Count());
    }

    [Theory, InlineData("start"), InlineData("return")]
    public void A_last_step_in_the_town_moves_nobody_in_the_dungeon(string way)
    {
        using var mirabel = Veteran();
        mirabel.Found(Venture.CursedDock);
        using var bruno = mirabel.Join("Bruno");
        bruno.Join(mirabel.Room);
        SetOutTogether(mirabel, bruno);
        if (way == "return")
        {
            bruno.Until(() => Scene is CursedDockController && Ui.IsMovable);
            bruno.CutLinkInTown();
            bruno.Seconds(2);
            bruno.FollowTheLink();
            bruno.Until(() => bruno.Part != null);
        }
        bruno.StepTo(new(12, 0, 20));
        bruno.Until(() => Scene is CursedDockController && Ui.IsMovable);
        var place = PlayedGame.Player.Position;
        mirabel.TakeTurn();
        mirabel.Until(() => Scene is CursedDockController && Ui.IsMovable);
        mirabel.Seconds(1);
        Assert.InRange(System.Numerics.Vector3.Distance(place, Scene.FindHero(bruno.Saved.Id).Position), 0, 2);
    }

    [Theory]
    [InlineData(Venture.CursedDock, true), InlineData(Venture.CursedDock, false), InlineData(Venture.FallenCity, true), InlineData(Venture.FallenCity, false)]
    [InlineData(Venture.SkyDungeon, true), InlineData(Venture.SkyDungeon, false)]
    public void A_hero_and_residents_clear_it_and_pick_a_card(Venture dungeon, bool isMaster)
    {
        using var game = Veteran();
        Begin(game, dungeon, isMaster);
        Assert.Equal(game.Room.Members.Count(), Scene.HeroManager.Count);
        Assert.True(game.Part.Person.IsWithin(game.Room.Terms.Start, 3));
        if (!IsOn(Auto)) Press(Auto);
        game.Until(() => game.Part.Outcome != null, 240);
        Assert.Equal(Outcome.Won, game.Part.Outcome);
        Assert.All(game.Room.Members, member => Assert.True(member.Damage > 0, $"{member.Hero.Self.name} hasn't fought"));
        game.Settle();
        if (dungeon == Venture.FallenCity)
            foreach (var boss in Config.FallenCity.FallenCityHiddenBossMonsterList)
                Assert.Contains(Say("A28_TXT_144", Config.MonsterList.Find(boss.MonsterId).Name), PanelLines);

        game.Until(() => CanPress(Card(0)));
        Press(Card(0));
        game.Until(() => CanPress(Victory + "Button"));
        Press(Victory + "Button");
        game.AssertAlike();
        Assert.True(Plays(dungeon) is 1 or null);
        game.LeaveFor(0);
        game.Restart();
        Assert.True(Plays(dungeon) is 1 or null);
    }

    [Theory, InlineData(1, 2), InlineData(3, 3), InlineData(4, 2), InlineData(5, 3)]
    public void Every_sky_is_cleared_and_pays_its_runes(int sky, int classId)
    {
        using var game = Veteran(classId: classId);
        int rune = game.Realm.Data.Tables.skyDungeonAvailableRewards.First(row => (row.dungeonId, row.rewardNo) == (sky, 2)).itemId;
        int before = Own.GetItemCount(rune);
        game.JoinQuickly(Venture.SkyDungeon, sky);
        game.SetOut();
        if (!IsOn(Auto)) Press(Auto);
        game.WatchTheBossCome();
        game.Until(() => game.Part.Outcome != null, 400);
        game.Until(() => CanPress(Card(0)));
        Assert.Equal($"flydg_0{sky}", game.App.Scenes.Active.Name);
        Assert.InRange(Own.GetItemCount(rune), before + sky, before + 2 * sky - 1); // a monster may have dropped one, too
        game.Ask(() => Press(Card(0)));
        game.Until(() => CanPress(Victory + "Button"));
        Press(Victory + "Button");
        game.LeaveFor(0);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_chambers_portals_lead_to_its_hidden_room_and_its_boss(bool isMaster)
    {
        using var game = Veteran();
        Scene.SendRidePet();
        game.Until(() => Own.IsRiding);
        Begin(game, Venture.SecretChamber, isMaster);
        var (panel, powder) = (Ui.DungeonPanel, game.Saved.Self.beadPowder);
        var run = (ChamberRun)game.Room;
        PassTo(game, floor => floor == 1);
        Assert.False(Own.IsRiding); // he has come on foot, also to this floor
        Assert.Single(Enumerable.Range(0, 5), slot => Engine.SceneObject.Named($"tr_portal_01_Red:0{slot}").Position.X < 50);

        for (int floor = 1; floor < ChamberFloor.Boss; floor++)
        {
            if (run.Links.Any(link => link.floor == floor && link.linkedFloor == ChamberFloor.Hidden))
            {
                PassTo(game, goal => goal == ChamberFloor.Hidden);
                Assert.Equal(Say("A28_TXT_114", "The Forgotten"), PanelLines[1]);
                game.Slay(game.Part.Person.Place.Creatures.Single());
                PassTo(game, goal => goal == floor);
            }
            PassTo(game, goal => goal == floor + 1);
        }
        Assert.Equal(run.Members.Count(), Scene.HeroManager.Count);
        if (!IsOn(Auto)) Press(Auto);
        game.Until(() => game.Part.Outcome == Outcome.Won, 240);
        game.Settle();
        Assert.Equal([Say("A28_TXT_122", "The Locksmith"), Say("A28_TXT_116")], PanelLines);
        Assert.Equal((panel, 750, 1), (Ui.DungeonPanel, game.Saved.Self.beadPowder - powder, Plays(Venture.SecretChamber)));
        game.AssertAlike();
        game.UntilIn(0, seconds: 12);
    }

    [Fact]
    public void A_hero_who_fights_by_himself_goes_from_floor_to_floor_and_says_where_to()
    {
        using var game = Veteran();
        Begin(game, Venture.SecretChamber, isMaster: true);
        if (!IsOn(Auto)) Press(Auto);
        game.Until(() => Toasts.Contains(Say("A28_TXT_915")), 100);
        game.Until(() => game.Part.Outcome != null, 600);
        Assert.Equal(Outcome.Won, game.Part.Outcome);
    }

    [Fact]
    public void A_hero_who_fights_by_himself_keeps_up_with_the_escort()
    {
        using var game = Veteran();
        Begin(game, Venture.CursedDock, isMaster: true);
        if (!IsOn(Auto)) Press(Auto);
        float farthest = 0;
        game.Until(() =>
        {
            if (!game.Room.Creatures.Any()) farthest = Math.Max(farthest, DistanceTo(CursedDockController.Inst.cursedDockNpc.Object.Position));
            return game.Part.Outcome != null;
        }, 240);
        Assert.InRange(farthest, 0, 16);
    }

    [Theory]
    [InlineData(Venture.CursedDock), InlineData(Venture.FallenCity), InlineData(Venture.SecretChamber), InlineData(Venture.SkyDungeon)]
    public void A_lost_or_abandoned_run_leads_back_and_is_not_counted(Venture dungeon)
    {
        using var game = Veteran();
        game.Found(dungeon);
        Press(Main);
        game.Until(() => !game.Room.IsRoom);
        game.Seconds(1);
        if (dungeon == Venture.CursedDock)
        {
            Press(Out);
            Assert.Equal(Say("A28_TXT_086"), TextOf(Panel + "PopupAlert/PopupBackground/Display/Text")); // no word of an entry
            Press(Yes);
        }
        else Ui.DeathPanel.GoToTown(false);
        game.UntilIn(0);
        Assert.Equal((0, null), (Own.InDungeonInfo.PartyInstanceId, game.Part));

        game.Found(dungeon);
        game.SetOut();
        game.Room.End(isWon: false);
        game.UntilIn(0);
        game.AssertAlike();
        Assert.True(Plays(dungeon) is 0 or null);
    }

    [Fact]
    public void The_dock_is_lost_with_its_escort()
    {
        using var game = Veteran();
        game.Found(Venture.CursedDock);
        game.SetOut();
        var part = game.Part;
        game.Until(() => game.Room.Creatures.Any());
        foreach (var creature in game.Room.Creatures) creature.Hp = creature.Record.maxHP = int.MaxValue;
        ((DockRun)game.Room).Npc.hp = 500;
        game.UntilIn(0);
        Assert.Equal(Outcome.Lost, part.Outcome);
    }

    [Fact]
    public void On_the_dock_monsters_of_any_figure_go_for_the_escort()
    {
        const int wolf = 501;
        using var game = Veteran((realm, _) => Array.ForEach(realm.Data.Tables.monsters, monster => monster.monsterCharacterId = wolf));
        Begin(game, Venture.CursedDock, isMaster: true);
        game.Until(() => Scene.MonstersCount() > 0);
        game.Frame();
        Assert.All(Scene.MonsterManager.Values, monster => Assert.Equal(CursedDockController.Inst.cursedDockNpc.Object, monster.Target));
    }

    [Fact]
    public void The_citys_guards_count_from_the_first_that_falls()
    {
        using var game = Veteran((realm, _) => Array.ForEach(realm.Data.Tables.fallenCityHiddenBossMonsters, boss => boss.requiredMonsterCount += 10));
        Begin(game, Venture.FallenCity, isMaster: true);
        game.Seconds(2);
        foreach (var boss in Config.FallenCity.FallenCityHiddenBossMonsterList)
            Assert.Contains(Say("A28_TXT_123", Config.MonsterList.Find(boss.RequiredMonsterId).Name, 0, boss.RequiredMonsterCount), PanelLines);
    }

    [Fact]
    public void A_second_wave_in_the_same_place_leads_the_escort_no_further()
    {
        using var game = Veteran();
        game.Found(Venture.CursedDock);
        game.SetOut();
        var dock = CursedDockController.Inst;
        game.Until(() => dock.MonstersCount() > 0);
        int goal = dock.cursedDockNpc.NowWayPointIdx;
        dock.ReceiveCursedDockBattleStart(new() { monsters = [] });
        Assert.Equal(goal, dock.cursedDockNpc.NowWayPointIdx);
    }

    [Fact]
    public void A_refused_floor_leads_back()
    {
        using var game = Veteran();
        game.Found(Venture.SecretChamber);
        game.SetOut();
        SecretChamberController.Inst.SendSecretChamberPortalEnter(0);
        game.Until(() => Ui.IsSceneChanging);
        game.Room.Leave(game.Part);
        game.UntilIn(0);
    }

    [Fact]
    public void Who_inherits_the_escort_leads_him_on()
    {
        using var master = Veteran();
        master.Found(Venture.CursedDock);
        using var heir = master.Join("Osric");
        heir.Join(master.Room);
        Press(Main);
        var run = (DockRun)heir.Room;
        Both(() => Own.partyDungeonReady && run.Members.Count() > 2);
        Both(() => run.Beside(run.Master).All(member => member.partyDungeonReady));
        master.TakeTurn();
        master.Settle();
        Press(Main);

        // The master leaves between the second and the third wave.
        Both(() => run.Npc.position.z > -6);
        master.TakeTurn();
        CursedDockController.Inst.SendCursedDockAbandon();
        Both(() => heir.Part.Outcome != null);
        Assert.Equal((Outcome.Won, heir.Part), (heir.Part.Outcome, run.Master));

        void Both(Func<bool> reached)
        {
            for (int frames = 0; !reached(); frames++)
            {
                Assert.True(frames < 200 * StartedGame.FramesPerSecond, "it never came to that");
                master.TakeTurn();
                master.Frame();
                heir.TakeTurn();
                heir.Frame();
            }
        }
    }
}
