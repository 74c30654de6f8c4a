using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>The moments in which the story's great foes ask for the player's hand.</summary>
public sealed class OrdealTests
{
    /// <summary>
    /// Each is obeyed and ignored by one class. All three obey if they are asked to: <c>EVERY_CLASS=1 ./test client --filter OrdealTests</c>.
    /// </summary>
    public static TheoryData<int, int, bool> Fights()
    {
        int[] foes =
        [
            GreatFoe.Snatch, GreatFoe.Liar, GreatFoe.Doorkeeper, GreatFoe.Grask, GreatFoe.Darar, GreatFoe.HarborWife, GreatFoe.Saltbone, GreatFoe.Hush,
            GreatFoe.Icewing, GreatFoe.LastFounder, GreatFoe.MirrorWeaver, GreatFoe.Hoarder, GreatFoe.Borrower,
        ];
        const int classes = 3;
        int playing = Environment.GetEnvironmentVariable("EVERY_CLASS") != null ? classes : 1;
        TheoryData<int, int, bool> fights = [];
        foreach (var (i, foe) in foes.Index())
        {
            for (int other = 0; other < playing; other++) fights.Add(foe, 1 + (i + other) % classes, true);
            fights.Add(foe, 1 + i % classes, false);
        }
        return fights;
    }

    [Theory, MemberData(nameof(Fights))]
    public void What_a_great_foe_asks_costs_nothing_if_it_is_done_and_much_if_not(int foeId, int classId, bool isDone) => Fight(foeId, classId, isDone);

    [Theory, InlineData(GreatFoe.Saltbone), InlineData(GreatFoe.Borrower)]
    public void A_great_foe_who_watches_believes_a_hero_who_obeys_on_a_slow_machine_too(int foeId) => Fight(foeId, classId: 1, isDone: true, frameLength: 0.1f);

    static void Fight(int foeId, int classId, bool isDone, float frameLength = 1f / StartedGame.FramesPerSecond)
    {
        const double much = 0.2, nothing = 0.1; // a common blow may fall just before it is measured
        int questId = QuestOf(foeId);
        using var game = At(questId, classId: classId, prepare: (realm, hero) => Prepare(realm, hero, questId));
        game.Started.FrameLength = frameLength;
        var (foe, hero) = (Meet(game, foeId), game.Realm.World.Find(game.Saved.Id));
        foe.SafeUntil = double.MaxValue; // only his moments change his life
        string words = $"STORY_TXT_{questId:000}";
        int number = 1;
        do
        {
            var moment = GreatFoe.MomentOf(foeId, number);
            double begun = game.Realm.World.Now;
            game.Realm.World.Combat.Prick(foe, (int)Math.Ceiling(foe.Hp - moment.Left * foe.MaxHp), hero);
            (int foesLife, hero.Hp) = (foe.Hp, hero.MaxHp);
            game.Until(() => Toasts.Contains(Say(words)), seconds: 3);
            if (isDone) new Hand(game, foe).Answer(number);
            else if ((foeId, number) == (GreatFoe.Icewing, 2)) game.StepTo(SoloDungeons.Nest); // only who hides there is counted
            game.Until(() => game.Realm.World.Now > begun + moment.Seconds + 0.7 || isDone && Toasts.Contains(Say($"{words}_DONE")), seconds: 40);
            game.Until(() => !Toasts.Contains(Say(words)), seconds: 0.5f);
            Assert.True(isDone == Toasts.Contains(Say($"{words}_DONE")),
                $"moment {number}: hero at {hero.Position.x}, {hero.Position.z}, foe at {foe.Position.x}, {foe.Position.z}");
            bool mends = foeId is GreatFoe.Snatch or GreatFoe.LastFounder or GreatFoe.MirrorWeaver or GreatFoe.Hoarder;
            if (isDone && !mends) game.Until(() => game.Realm.World.Now > begun + moment.Seconds + 0.7);
            double cost = mends ? (double)(foe.Hp - foesLife) / foe.MaxHp : 1 - (double)hero.Hp / hero.MaxHp;
            Assert.True(isDone ? cost < nothing : cost > much, $"moment {number} costs {cost:P0}");
            words = $"STORY_TXT_{questId:000}_{++number}";
        }
        while (Config.Dic.ContainsKey($"{words}_DONE")); // at the others he only speaks
    }

    static int QuestOf(int foeId) => Quests.FirstThat(goal => goal.MonsterId == foeId
        || goal.DungeonId != 0 && GreatFoe.InDungeon + 10 * goal.DungeonId == foeId || foeId == GreatFoe.Darar && goal.Ventures.Contains(Venture.Tomb));

    /// <summary>He stands before his foe already, if that one is in the field.</summary>
    static void Prepare(Realm realm, Hero hero, int questId)
    {
        Equip(realm, hero, questId);
        if (Quests.ObjectiveOf(questId) is { MonsterId: not 0, Continent: var land, Place: var (x, z) })
            (hero.ContinentId, hero.Position) = (land, Continents.At(land, x, z - 12));
    }

    /// <returns>the foe, as soon as they fight. His guards don't hold the hero up.</returns>
    static Creature Meet(PlayedGame game, int foeId)
    {
        var hero = game.Realm.World.Find(game.Saved.Id);
        Creature foe = null;
        Press(StoryPlayer.Line);
        game.Until(() =>
        {
            if (IsShown($"{Talk}/ButtonNext")) Ui.CloseDungeonTalkPopup();
            bool isPlaying = game.Part?.Run.Phase == LocalRealm.Phase.Playing && Ui is { IsMovable: true, IsSceneChanging: false };
            if (isPlaying && IsShown(PlayedDungeon.Auto) && !IsOn(PlayedDungeon.Auto)) Press(PlayedDungeon.Auto);
            foreach (var guard in game.Part?.Run.Creatures.Where(other => other.Record.monsterId != foeId) ?? []) guard.Hp = 1;
            return (foe = hero.Place?.Creatures.FirstOrDefault(other => other.Record.monsterId == foeId))?.Attacker == hero;
        }, seconds: 200);
        return foe;
    }

    [Theory, InlineData(HeroClass.Mercenary), InlineData(HeroClass.Acrobat)]
    public void Hushs_bell_is_touched_where_it_hangs_and_never_missed(int classId)
    {
        const float hangs = 2.3f;
        int questId = Quests.FirstThat(goal => goal.MonsterId == GreatFoe.Hush);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId), classId: classId);
        var hush = WearDown(game, GreatFoe.Hush);
        game.Until(() => Beside(hush).Any());
        game.Seconds(2); // he strikes from where his class does
        PlayedGame.Player.Control.StopAuto(false);
        var bell = InGameController.Inst.FindMonster(Beside(hush).Single().Record.instanceId);
        var point = Camera.Main.ToScreen(bell.Position + hangs * Vector3.UnitY);
        Assert.Equal("PanelTouch", game.App.Ui.Hits(new(point.X, point.Y))[0].Name); // no menu hides it
        var (origin, direction) = Camera.Main.ToRay(new(point.X, point.Y));
        Assert.True(Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.Mob) && hit.Object == bell.Object);
        Assert.Equal(0, new Impact(game.Realm.World.Find(game.Saved.Id).Values, Beside(hush).Single().Values).DodgeChance);
    }

    [Fact]
    public void Automatic_battle_takes_nobody_back_from_where_his_foe_has_sent_him_and_goes_on_when_it_is_over()
    {
        int questId = QuestOf(GreatFoe.HarborWife);
        using var game = At(questId, prepare: (realm, hero) => Prepare(realm, hero, questId));
        WearDown(game, GreatFoe.HarborWife);
        Press(PlayedDungeon.Auto);
        game.Until(() => Toasts.Contains(Say($"STORY_TXT_{questId:000}")));
        var stick = Hud("JoystickImg").Rectangle;
        var middle = stick.ToScreen(stick.Area.Center);
        game.App.Input.Add(new(InputKind.PointerDown, middle));
        game.App.Input.Add(new(InputKind.PointerMove, middle - 100 * Vector2.UnitY));
        game.Seconds(2);
        game.App.Input.Add(new(InputKind.PointerUp, middle));
        game.Until(() => Toasts.Contains(Say($"STORY_TXT_{questId:000}_DONE")), seconds: 7);
        game.Until(() => PlayedGame.Player.Control.IsAutoAttack, seconds: 1);
    }

    [Fact]
    public void Who_jumps_to_town_leaves_his_foes_words_behind()
    {
        int questId = QuestOf(GreatFoe.MirrorWeaver);
        using var game = At(questId, prepare: (realm, hero) => Prepare(realm, hero, questId));
        game.Realm.World.Find(game.Saved.Id).SafeUntil = double.MaxValue;
        WearDown(game, GreatFoe.MirrorWeaver);
        string words = Say($"STORY_TXT_{questId:000}");
        game.Until(() => Toasts.Contains(words));
        SetOutFor(Continents.Town);
        game.UntilIn(Continents.Town);
        game.Frame(2);
        Assert.DoesNotContain(words, Toasts);
    }

    [Fact]
    public void A_foe_asks_for_nothing_where_the_server_has_no_words_for_him()
    {
        int questId = QuestOf(GreatFoe.Hush);
        using var game = At(questId, prepare: (realm, hero) => Prepare(realm, hero, questId));
        string words = $"STORY_TXT_{questId:000}", said = Say(words);
        Config.Dic.Remove(words);
        var hush = WearDown(game, GreatFoe.Hush);
        game.Until(() => Beside(hush).Any());
        game.Seconds(1);
        Assert.DoesNotContain(said, Toasts);
        Assert.DoesNotContain(words, Toasts);
    }

    [Fact]
    public void Who_stands_outside_of_a_foes_ring_of_light_is_out_of_his_reach()
    {
        const float isSeen = 0.9f; // the part of its picture that a ring fills
        using var game = new PlayedGame();
        foreach (var (ring, reach) in ((string, float)[])[("story_shadow", 3.5f), ("story_reach", 8), ("story_embers", 5)])
        {
            var light = Config.LoadBundleAsset<SceneObject>("effect_common", ring);
            var edge = light.GetInChildren<Particles>(hidden: true).Single(cloud => cloud.Picture == ParticlePicture.Ring);
            Assert.Equal((0, edge.Size.X), (edge.Variety, edge.Size.Y)); // it stays as wide
            Assert.InRange(isSeen * edge.Size.X / 2, reach - 0.1f, reach + 0.5f);
        }
    }

    [Theory, InlineData(HeroClass.Mercenary), InlineData(HeroClass.Acrobat)]
    public void None_of_the_hoarders_voices_hangs_hidden_behind_him(int classId)
    {
        const float clear = 250; // of his crown, on the screen
        int questId = QuestOf(GreatFoe.Hoarder);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId), classId: classId);
        var hoarder = WearDown(game, GreatFoe.Hoarder);
        game.Until(() => Beside(hoarder).Any());
        Assert.All(Beside(hoarder), voice => Assert.True(Math.Abs(Across(voice) - Across(hoarder)) > clear));

        static float Across(Creature creature) => Camera.Main.ToScreen((Vector3)creature.Position).X;
    }

    [Fact]
    public void The_hoarder_is_seen_to_lose_a_voice_as_soon_as_he_does()
    {
        int questId = QuestOf(GreatFoe.Hoarder);
        using var game = At(questId, prepare: (realm, hero) => Prepare(realm, hero, questId));
        var hoarder = WearDown(game, GreatFoe.Hoarder);
        game.Until(() => Beside(hoarder).Any());
        PlayedGame.Player.Control.AutoBattle(false);
        game.Seconds(2);
        int before = hoarder.Hp;
        game.StepTo((Vector3)Beside(hoarder).First().Position + 3 * Vector3.UnitZ);
        game.Until(() => hoarder.Hp < before, seconds: 1);
        game.Until(() => InGameController.Inst.FindMonster(hoarder.Record.instanceId).Record.HpBar < before, seconds: 0.5f);
    }

    [Theory, InlineData(GreatFoe.Hush, 1), InlineData(GreatFoe.MirrorWeaver, 3)]
    public void Who_runs_far_finds_his_foe_as_he_left_him_and_who_breaks_off_finds_it_all_anew(int foeId, int helpers)
    {
        int questId = Quests.FirstThat(goal => goal.MonsterId == foeId);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId));
        var hero = game.Realm.World.Find(game.Saved.Id);
        hero.SafeUntil = double.MaxValue;
        for (int time = 0; time < 2; time++)
        {
            var foe = SetOutAgainst(game, foeId);
            foe.Hp = foe.MaxHp / 2;
            game.Until(() => Beside(foe).Count() == helpers && Toasts.Contains(Say($"STORY_TXT_{questId:000}")));
            PlayedGame.Player.Control.StopAuto(false);
            game.StepTo((Vector3)foe.Position - new Vector3(0, 0, 25));
            game.Seconds(3);
            Assert.True(foe.Hp < foe.MaxHp);
            game.StepTo((Vector3)foe.Position - new Vector3(0, 0, 90));
            game.Until(() => foe.Hp == foe.MaxHp);
            Assert.Empty(Beside(foe));
            game.Until(() => Toasts.Length == 0);
        }
    }

    [Fact]
    public void Who_comes_back_from_his_fall_sees_the_cook_again_before_his_skills_can_fell_him()
    {
        const string leave = "PanelDeadPopup/ButtonSafe";
        int questId = Quests.FirstThat(goal => goal.MonsterId == GreatFoe.Snatch);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId));
        var hero = game.Realm.World.Find(game.Saved.Id);
        for (int time = 0; time < 2; time++)
        {
            hero.SafeUntil = double.MaxValue;
            var snatch = SetOutAgainst(game, GreatFoe.Snatch);
            snatch.Hp = snatch.MaxHp / 2;
            game.Until(() => Beside(snatch).Any());
            game.Seconds(2);
            Assert.True(Beside(snatch).Single().IsAlive);
            (hero.SafeUntil, hero.Hp) = (0, 1);
            game.Until(() => IsShown(leave), seconds: 60);
            game.Realm.World.Combat.Prick(snatch, 1, hero); // his last shot arrives
            game.Seconds(0.5f);
            Assert.DoesNotContain(Say($"STORY_TXT_{questId:000}"), Toasts);
            Press(leave);
            game.Until(() => hero.IsAlive);
            game.UntilIn(game.Saved.ContinentId);
        }
    }

    [Fact]
    public void Darar_has_his_moment_for_a_hero_with_a_tradition_too()
    {
        int questId = Quests.FirstThat(goal => goal.Ventures.Contains(Venture.Tomb));
        using var game = At(questId, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            hero.Self.tradition = 1;
        });
        Press(StoryPlayer.Line);
        bool isHeard = false;
        new StoryPlayer(game)
        {
            Hand = () =>
            {
                game.Realm.World.Find(game.Saved.Id).SafeUntil = double.MaxValue;
                isHeard |= Toasts.Contains(Say($"STORY_TXT_{questId:000}"));
                foreach (var creature in game.Part?.Run.Creatures ?? [])
                    creature.Hp = Math.Min(creature.Hp, isHeard || !GreatFoe.Is(creature.Record.monsterId) ? 1 : creature.MaxHp / 2);
            },
        }.WatchUntilMet();
        Assert.True(isHeard);
    }

    [Fact]
    public void Whose_link_breaks_after_a_foes_moment_isnt_surprised_by_it_again()
    {
        int questId = Quests.FirstThat(goal => goal.MonsterId == GreatFoe.Hush);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId));
        var hero = game.Realm.World.Find(game.Saved.Id);
        hero.SafeUntil = double.MaxValue;
        var hush = SetOutAgainst(game, GreatFoe.Hush);
        hush.Hp = hush.MaxHp / 2;
        game.Until(() => Beside(hush).Any());
        game.LoseLink();
        game.Seconds(10); // the bell has gone
        game.Reconnect();
        Assert.Same(hush, SetOutAgainst(game, GreatFoe.Hush));
        game.Seconds(1);
        Assert.True(hush.IsAlive && hush.Hp < hush.MaxHp * 0.6);
        Assert.Empty(Beside(hush));
    }

    /// <returns>the foe, as soon as the hero has struck him.</returns>
    static Creature SetOutAgainst(PlayedGame game, int foeId)
    {
        var hero = game.Realm.World.Find(game.Saved.Id);
        Creature foe = null;
        Press(StoryPlayer.Line);
        game.Until(() => (foe = hero.Sight.OfType<Creature>().FirstOrDefault(other => other.Record.monsterId == foeId))?.Attacker == hero, seconds: 90);
        return foe;
    }

    /// <returns>the foe, with half of his life left, of which the client knows.</returns>
    static Creature WearDown(PlayedGame game, int foeId)
    {
        var foe = SetOutAgainst(game, foeId);
        game.Realm.World.Combat.Prick(foe, foe.Hp - foe.MaxHp / 2, game.Realm.World.Find(game.Saved.Id));
        return foe;
    }

    /// <summary>Whoever or whatever has come to help his foe.</summary>
    static IEnumerable<Creature> Beside(Creature foe) => foe.Place.Creatures.Where(other => other.Manner == Manner.Stands && other.IsWithin(foe, 20));

    /// <summary>Does what the hero has been told.</summary>
    sealed class Hand(PlayedGame game, Creature foe)
    {
        /// <summary>The words are long, and his hero fights on by himself meanwhile.</summary>
        const float Reads = 4;

        readonly Person hero = game.Realm.World.Find(game.Saved.Id);

        static PlayerControl Control => PlayedGame.Player.Control;

        IEnumerable<Creature> Things => Beside(foe);

        /// <param name="number">of the moment.</param>
        public void Answer(int number)
        {
            game.Seconds(Reads);
            switch (GreatFoe.Of(foe.Record.monsterId))
            {
                case GreatFoe.Snatch or GreatFoe.Hush or GreatFoe.MirrorWeaver: StrikeThings(); break;
                case GreatFoe.Hoarder: GoToThings(); break;
                case GreatFoe.Liar: Cast(); break;
                case GreatFoe.Grask: WalkAbout(); break;
                case GreatFoe.Saltbone: SwitchAutoOff(); break;
                case GreatFoe.HarborWife: Walk(AwayFrom(foe.Position)); break;
                case GreatFoe.Icewing when number == 1: Walk((Vector3)SoloDungeons.Nest + new Vector3(3.6f, 0, -4.5f)); break; // a few steps from the nest
                case GreatFoe.Icewing: Walk(AwayFrom(SoloDungeons.Nest)); break;
                case GreatFoe.Borrower when number == 2: Walk(Behind(4)); break;
                case GreatFoe.Borrower when number == 3:
                    SwitchAutoOff();
                    Walk(Behind(-3));
                    break;
                default: Walk(AwayFrom(foe.Position)); break;
            }
        }

        /// <summary>By one press, also on a quest, where he fights although the button isn't lit.</summary>
        static void SwitchAutoOff()
        {
            if (Control.Doing.Fights) Press(PlayedDungeon.Auto);
            Assert.False(Control.Doing.Fights || IsOn(PlayedDungeon.Auto));
        }

        /// <summary>His player has touched a point of the ground.</summary>
        static void Walk(Vector3 goal)
        {
            Control.AutoBattle(false);
            Control.AutoMoveTarget(Own.ContinentId, goal, 0.5f, false);
        }

        /// <summary>Some foes have their backs to a wall, and so may he.</summary>
        Vector3 AwayFrom(Vector3 point)
        {
            const float far = 10;
            Vector3 own = PlayedGame.Player.Position;
            return (from turn in (int[])[0, 40, -40, 80, -80]
                    let goal = own + far * Vector3.Transform(Vector3.Normalize((own - point) with { Y = 0 }), Angles3D.ToRotation(0, turn, 0))
                    where Navigation.Path(own, goal, NavigationAreas.Walkable).State == PathState.Complete
                    select goal).First();
        }

        Vector3 Behind(float way)
        {
            var (sin, cos) = MathF.SinCos(foe.RotationY * MathF.PI / 180);
            return (Vector3)foe.Position - way * new Vector3(sin, 0, cos);
        }

        void WalkAbout()
        {
            var middle = PlayedGame.Player.Position;
            for (int step = 1; game.Realm.World.Now < foe.BusyUntil; step++)
            {
                Walk(middle with { X = middle.X + step % 2 * 6 });
                game.Seconds(1.2f);
            }
        }

        void GoToThings()
        {
            while (Things.FirstOrDefault() is { } thing)
            {
                Walk(thing.Position);
                game.Until(() => thing.Place == null, seconds: 8);
            }
        }

        void StrikeThings()
        {
            while (Things.FirstOrDefault() is { } thing)
            {
                Walk(thing.Position);
                game.Until(() => hero.IsWithin(thing, 3), seconds: 8);
                Control.PointAt(InGameController.Inst.FindMonster(thing.Record.instanceId).Object);
                Control.AutoBattle(true);
                game.Until(() => thing.Place == null || !thing.IsAlive, seconds: 12);
            }
        }

        /// <summary>His hero has cast all by himself, and one has to cool down first.</summary>
        void Cast()
        {
            int slot = 0;
            SwitchAutoOff();
            game.Until(() => (slot = Enumerable.Range(1, 4).FirstOrDefault(IsReady)) != 0, seconds: 6);
            Control.OnSkillEvent(slot);
        }

        static bool IsReady(int slot) => Own.GetAccountHeroSkillBySlotId(slot) is { RemainCoolTime: <= 0 };
    }
}
