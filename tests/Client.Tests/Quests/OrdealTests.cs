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
    [Theory]
    [InlineData(GreatFoe.Snatch, HeroClass.Mercenary)]
    [InlineData(GreatFoe.Liar, HeroClass.Acrobat)]
    [InlineData(GreatFoe.Doorkeeper, HeroClass.Magician)]
    [InlineData(GreatFoe.Grask, HeroClass.Mercenary)]
    [InlineData(GreatFoe.Darar, HeroClass.Acrobat)]
    [InlineData(GreatFoe.HarborWife, HeroClass.Magician)]
    [InlineData(GreatFoe.Saltbone, HeroClass.Acrobat)]
    [InlineData(GreatFoe.Hush, HeroClass.Mercenary)]
    [InlineData(GreatFoe.Icewing, HeroClass.Magician)]
    [InlineData(GreatFoe.LastFounder, HeroClass.Acrobat)]
    [InlineData(GreatFoe.MirrorWeaver, HeroClass.Mercenary)]
    [InlineData(GreatFoe.Hoarder, HeroClass.Magician)]
    public void A_player_who_does_what_he_was_told_spares_his_hero_much(int foe, int classId)
    {
        var (watched, played) = (Fight(foe, classId, isPlayed: false), Fight(foe, classId, isPlayed: true));
        bool mends = foe is GreatFoe.Snatch or GreatFoe.LastFounder or GreatFoe.MirrorWeaver or GreatFoe.Hoarder;
        Assert.True(mends ? played.Seconds < watched.Seconds - 8 : played.Lowest > watched.Lowest + 0.12, $"only watched: {watched}; played: {played}");
    }

    [Theory, InlineData(GreatFoe.Doorkeeper, ""), InlineData(GreatFoe.HarborWife, ""), InlineData(GreatFoe.Borrower, "_2")]
    public void No_blow_falls_before_its_words_have_gone(int foeId, string line)
    {
        int questId = Quests.FirstThat(goal => goal.MonsterId == foeId);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId));
        var hero = game.Realm.World.Find(game.Saved.Id);
        WearDown(game, foeId);
        string words = Say($"STORY_TXT_{questId:000}{line}");
        game.Until(() => Toasts.Contains(words));
        hero.Hp = hero.MaxHp;
        game.Until(() => !Toasts.Contains(words), seconds: 10);
        Assert.True(hero.Hp > 0.8 * hero.MaxHp);
        game.Until(() => hero.Hp < 0.5 * hero.MaxHp, seconds: 1);
    }

    [Fact]
    public void Hushs_bell_is_touched_where_it_hangs_and_never_missed()
    {
        const float hangs = 2.3f;
        int questId = Quests.FirstThat(goal => goal.MonsterId == GreatFoe.Hush);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId));
        var hush = WearDown(game, GreatFoe.Hush);
        game.Until(() => Beside(hush).Any());
        PlayedGame.Player.Control.StopAuto(false);
        game.Seconds(1);
        var bell = InGameController.Inst.FindMonster(Beside(hush).Single().Record.instanceId);
        var point = Camera.Main.ToScreen(bell.Position + hangs * Vector3.UnitY);
        var (origin, direction) = Camera.Main.ToRay(new(point.X, point.Y));
        Assert.True(Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.Mob) && hit.Object == bell.Object);
        Assert.Equal(0, new Impact(game.Realm.World.Find(game.Saved.Id).Values, Beside(hush).Single().Values).DodgeChance);
    }

    [Fact]
    public void The_hoarder_is_seen_to_lose_a_voice_as_soon_as_he_does()
    {
        int questId = Quests.FirstThat(goal => goal.MonsterId == GreatFoe.Hoarder);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId));
        var hoarder = WearDown(game, GreatFoe.Hoarder);
        game.Until(() => Toasts.Contains(Say($"STORY_TXT_{questId:000}")));
        PlayedGame.Player.Control.AutoBattle(false);
        game.Seconds(2);
        int before = hoarder.Hp;
        game.Until(() => hoarder.Hp < before, seconds: 8);
        game.Seconds(0.2f);
        Assert.Equal(hoarder.Hp, InGameController.Inst.FindMonster(hoarder.Record.instanceId).Record.HpBar);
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
    static IEnumerable<Creature> Beside(Creature foe) => foe.Place.Creatures.Where(other => other.Manner == Manner.Stands && other.IsWithin(foe, 10));

    static StoryPlayer.Bout Fight(int foe, int classId, bool isPlayed)
    {
        int questId = Quests.FirstThat(goal => goal.MonsterId == foe || goal.DungeonId != 0 && GreatFoe.InDungeon + 10 * goal.DungeonId == foe
            || foe == GreatFoe.Darar && goal.Ventures.Contains(Venture.Tomb));
        using var game = At(questId, classId: classId, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            new Bag(hero).Put(ItemData.PotionFor(hero.TotalLevel), 30);
        });
        Press(StoryPlayer.Line);
        var player = new StoryPlayer(game);
        var hand = new Hand(game, foe);
        player.Hand = () =>
        {
            foreach (var guard in game.Part?.Run.Creatures.Where(creature => creature.Record.monsterId != foe) ?? []) guard.Hp = 1;
            if (isPlayed) hand.Act();
        };
        player.WatchUntilMet();
        return player.Bouts.Single(bout => bout.MonsterId == foe);
    }

    /// <summary>Does what the hero has been told, each time that the foe asks for it.</summary>
    sealed class Hand(PlayedGame game, int foeId)
    {
        /// <summary>The words are long, and his hero fights on by himself meanwhile.</summary>
        const float Reads = 4;

        int answered;

        static PlayerControl Control => PlayedGame.Player.Control;
        double Now => game.Realm.World.Now;
        IEnumerable<Creature> Near => game.Realm.World.Find(game.Saved.Id).Place?.Creatures ?? [];

        public void Act()
        {
            if (Near.FirstOrDefault(other => other.Record.monsterId == foeId) is not { } foe) return;
            int moment = GreatFoe.MomentsReached(foeId, foe.Hp, foe.MaxHp);
            if (moment <= answered) return;
            answered = moment;
            game.Seconds(Reads);
            Control.AutoBattle(false);
            Answer(foe);
            if (game.Part == null) Press(StoryPlayer.Line);
        }

        void Answer(Creature foe)
        {
            Vector3 at = foe.Position, own = PlayedGame.Player.Position;
            switch (foeId)
            {
                case GreatFoe.Snatch or GreatFoe.Hush or GreatFoe.MirrorWeaver: StrikeWhatStandsBeside(); break;
                case GreatFoe.Liar: Cast(foe); break;
                case GreatFoe.Doorkeeper: StayAt(own - new Vector3(0, 0, 6), foe); break;
                case GreatFoe.Grask: WalkAbout(foe); break;
                case GreatFoe.Darar: StayAt(at - new Vector3(0, 0, 12), foe); break;
                case GreatFoe.HarborWife: StayAt(at + new Vector3(0, 0, 3), foe); break; // he looks north
                case GreatFoe.Icewing when answered == 1: StayAt((Vector3)SoloDungeons.Nest - new Vector3(0, 0, 4), foe); break;
                case GreatFoe.Icewing: StayAt(new(0, 0, 36), foe); break;
                case GreatFoe.LastFounder: LeadAway(foe); break;
                default: StayAt(own, foe); break;
            }
        }

        void StayAt(Vector3 position, Creature foe)
        {
            if (position != PlayedGame.Player.Position) game.StepTo(position);
            game.Until(() => Now >= foe.BusyUntil, seconds: 12);
        }

        void WalkAbout(Creature foe)
        {
            var middle = PlayedGame.Player.Position;
            for (int step = 0; Now < foe.BusyUntil; step++)
            {
                game.StepTo(middle with { X = middle.X + step % 3 });
                game.Seconds(0.3f);
            }
        }

        void LeadAway(Creature foe)
        {
            var embers = foe.Position;
            game.StepTo((Vector3)embers + new Vector3(0, 0, 11));
            game.Until(() => !foe.IsWithin(embers, 5), seconds: 10);
            game.Seconds(1);
        }

        void StrikeWhatStandsBeside()
        {
            while (Near.FirstOrDefault(other => other.Manner == Manner.Stands) is { } thing)
            {
                game.StepTo((Vector3)thing.Position - new Vector3(1.5f, 0, 1.5f));
                Control.AutoBattle(true);
                game.Until(() => thing.Place == null || !thing.IsAlive, seconds: 12);
                Control.AutoBattle(false);
            }
        }

        /// <summary>He presses in the middle of a blow, as soon as a skill is ready.</summary>
        void Cast(Creature foe)
        {
            double begun = Now;
            int slot = 0;
            Press(StoryPlayer.Line);
            game.Until(() => Control.Attack && (slot = Enumerable.Range(1, 4).FirstOrDefault(IsReady)) != 0, seconds: 6);
            Control.OnSkillEvent(slot);
            game.Until(() => foe.SkilledAt >= begun, seconds: 2);
        }

        static bool IsReady(int slot) => Own.GetAccountHeroSkillBySlotId(slot) is { RemainCoolTime: <= 0 };
    }
}
