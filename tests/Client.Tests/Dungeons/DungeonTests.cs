using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The three dungeons that a hero plays alone, from the way in to the way back.</summary>
public class DungeonTests
{
    const int Woods = 2;

    static readonly Protocol.PDVector3 Clearing = Continents.At(Woods, 3, -8);

    public static readonly TheoryData<Venture> Dungeons = [Venture.StoryDungeon, Venture.ExpDungeon, Venture.GoldDungeon];

    static PlayedGame InTheWoods() => Veteran((_, hero) => (hero.ContinentId, hero.Position) = (Woods, Clearing));

    static int PlaysOf(Venture dungeon) => dungeon switch
    {
        Venture.StoryDungeon => Config.ContinentList.Get(1).StoryDungeonList[0].PlayCount,
        Venture.ExpDungeon => Config.ExpDungeonList[0].PlayCount,
        _ => Config.GoldDungeonList[0].PlayCount,
    };

    /// <summary>The hero stands where he left the woods, nothing of the dungeon is left, and both sides agree on what he has.</summary>
    static void AssertBack(PlayedGame game, Venture dungeon, int plays = 1)
    {
        game.UntilIn(Woods, 70);
        game.Seconds(1.5f);
        var at = PlayedGame.Player.Position;
        Assert.True(float.Hypot(at.X - Clearing.x, at.Z - Clearing.z) < 1, $"he stands at {at}");
        Assert.Empty(game.Realm.World.Runs);
        Assert.Null(Hud("PanelInDungeon"));
        Assert.True(Ui.UICamera1.Enabled && Own.Hp > 0);
        game.AssertAlike();
        Assert.Equal(plays, PlaysOf(dungeon));
        game.Reenter();
        Assert.Equal(plays, PlaysOf(dungeon));
    }

    [Theory, MemberData(nameof(Dungeons))]
    public void A_clear_pays_and_is_remembered(Venture dungeon)
    {
        using var game = InTheWoods();
        long gold = Own.TotalGold;
        int things = Things();
        game.Enter(dungeon);
        Assert.Equal(Own.LocationId, game.Realm.LocationOf(game.Saved));
        game.FightToTheEnd(isBossComing: dungeon == Venture.StoryDungeon);
        Assert.Equal(Outcome.Won, game.Part.Outcome);
        int time = game.Part.Run.PlayTime;
        if (dungeon != Venture.GoldDungeon)
        {
            game.Until(() => CanPress(Card(2)));
            Press(Card(2));
            game.Until(() => CanPress(Victory + "Button"));
            Press(Victory + "Button");
        }
        game.Seconds(4);
        Assert.True(Things() > things);
        Assert.Equal(dungeon != Venture.ExpDungeon, Own.TotalGold > gold);

        // He lets his time run out.
        AssertBack(game, dungeon);
        game.Restart();
        var board = dungeon == Venture.StoryDungeon ? new Board(dungeon, 1, 2) : new(dungeon);
        Assert.Equal((time, 1), (board.Of(game.Saved).Value, PlaysOf(dungeon)));

        int Things() => game.Saved.Bag.Where(slot => slot.cm_itemId != Items.LargePotion).Sum(slot => Math.Max(slot.cm_count, 1));
    }

    [Fact]
    public void Automatic_battle_strikes_a_thief_from_behind()
    {
        using var game = InTheWoods();
        game.Realm.Data.Tables.goldDungeons[0].spawnInterval = 60;
        game.Enter(Venture.GoldDungeon);
        game.StepTo(new(0, 0, 43));
        game.Until(() => game.Part.Run.Creatures.Any(thief => thief.Position.z < 36));
        Own.AccountHeroSkillList.Clear();
        if (!IsOn(Auto)) Press(Auto);
        game.Until(() => game.Part.MonsterKills == 1, 18);
    }

    [Fact]
    public void The_gold_box_empties_step_by_step()
    {
        using var game = InTheWoods();
        game.Enter(Venture.GoldDungeon);
        var box = new SceneObject("01_Gd_3");
        for (int level = 1; level <= 5; level++) new SceneObject($"Gd_3_{level}", box).Active = false;
        foreach (var (fill, level) in ((float, int)[])[(1, 5), (0.9f, 4), (0.7f, 3), (0.5f, 2), (0.1f, 1)])
        {
            ((GoldDungeonView)InGameController.Inst.View).ChangeGoldBox(fill);
            Assert.Equal([$"Gd_3_{level}"], from heap in box.Children where heap.Active select heap.Name);
        }
    }

    [Theory, MemberData(nameof(Dungeons))]
    public void Who_does_nothing_loses(Venture dungeon)
    {
        using var game = InTheWoods();
        game.Realm.Data.Tables.gameConfig.storyDungeonLimitTime = game.Realm.Data.Tables.expDungeons[0].limitTime = 10;
        Config.GameConfig.AutoBattleBaseSetting = false;
        game.Enter(dungeon);
        var part = game.Part;
        game.Until(() => part.Outcome != null, 100);
        Assert.Equal(Outcome.Lost, part.Outcome);
        if (dungeon != Venture.GoldDungeon) game.Until(() => IsShown(Defeat + "Button"), 1);
        game.UntilIn(Woods, 12);
        if (dungeon == Venture.GoldDungeon) game.UntilToast("A07_TXT_906");
        AssertBack(game, dungeon);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Reading_costs_no_time_and_who_has_to_fight_by_hand_is_told(bool fightsByItself)
    {
        int questId = Quests.FirstThat(goal => goal.DungeonId == 3);
        using var game = StoryGame.At(questId, prepare: (realm, hero) => StoryGame.Equip(realm, hero, questId));
        Config.GameConfig.AutoBattleBaseSetting = fightsByItself;
        Press(StoryPlayer.Line);
        game.Until(() => CanPress($"{StoryGame.Talk}/ButtonNext"), 60);
        game.Seconds(60);
        Assert.Equal(("04:00", 1), (TextOf(PlayedDungeon.Clock), game.Part.Run.PlayTime));
        Assert.False(IsShown(Arrow));
        game.HearOut();
        if (fightsByItself)
        {
            for (int moment = 0; moment < 20; moment++, game.Seconds(0.25f)) Assert.False(IsShown(Arrow));
            Assert.True(IsOn(Auto));
            return;
        }
        Ui.OpenConfigPopup();
        game.Seconds(4);
        Assert.False(IsShown(Arrow));
        game.PressBack();
        game.UntilToast("A28_TXT_920");
        Assert.True(IsShown(Arrow));
        game.Seconds(10);
        Assert.Equal("04:00", TextOf(PlayedDungeon.Clock));
        game.StepAside();
        game.Until(() => TextOf(PlayedDungeon.Clock) == "03:50", 11);
        Assert.Equal(9, game.Part.Run.PlayTime); // whole seconds, as on the clock
        game.Until(() => IsShown(Defeat + "Button"), 250);
        Assert.Equal((Outcome.Lost, Say("A28_TXT_918")), (game.Part.Outcome, TextOf(Defeat + "Reason")));
    }

    const string Arrow = Auto + "/TutorialArrow";

    [Theory, MemberData(nameof(Dungeons))]
    public void Who_gives_up_is_asked_first_and_gets_nothing(Venture dungeon)
    {
        using var game = InTheWoods();
        long gold = Own.TotalGold;
        game.Enter(dungeon);
        game.Seconds(6);
        Press(Out);
        Assert.Equal($"{Say("A28_TXT_086")}\n{Say("A28_TXT_905")}", TextOf(Panel + "PopupAlert/PopupBackground/Display/Text"));
        Press(Panel + "PopupAlert/PopupBackground/ButtonCancel");
        game.Seconds(1);
        Assert.Null(game.Part.Outcome);
        game.LeaveFor(Woods);
        AssertBack(game, dungeon);
        Assert.Equal(gold, Own.TotalGold);
    }

    [Theory, MemberData(nameof(Dungeons))]
    public void A_lost_link_ends_the_run(Venture dungeon)
    {
        using var game = InTheWoods();
        game.Enter(dungeon);
        // In the story dungeon it is lost while the boss is being shown.
        if (dungeon == Venture.StoryDungeon && !IsOn(Auto)) Press(Auto);
        game.Until(() => dungeon == Venture.StoryDungeon ? !Ui.UICamera1.Enabled : PlayedGame.Scene.MonstersCount() > 0, 120);
        game.Cable.Pull();
        game.Until(() => game.Started.Question != null && game.Started.Button().IsInteractable);
        game.Cable.IsPulled = false;
        game.Started.Press();
        AssertBack(game, dungeon);
    }

    [Fact]
    public void A_fallen_hero_gets_up_where_he_lies_or_leaves()
    {
        using var game = InTheWoods();
        game.Enter(Venture.ExpDungeon);
        Die();
        var where = PlayedGame.Player.Position;
        Ui.DeathPanel.GoToRevive();
        game.Until(() => !PlayedGame.Player.Dead);
        Assert.True(System.Numerics.Vector3.Distance(where, PlayedGame.Player.Position) < 1);
        Die();
        Ui.DeathPanel.GoToTown(false);
        AssertBack(game, Venture.ExpDungeon);

        void Die() => game.Until(() =>
        {
            game.Saved.Self.hp = Math.Min(game.Saved.Self.hp, 1);
            return IsShown("PanelDeadPopup");
        }, 60);
    }

    [Fact]
    public void Three_entries_are_free_three_cost_an_item_and_the_seventh_leads_back()
    {
        using var game = InTheWoods();
        int pieces = Own.GetItemCount(Items.RiddlePiece);
        for (int entry = 1; entry <= 6; entry++)
        {
            game.Enter(Venture.StoryDungeon);
            Assert.Equal(pieces - Math.Max(entry - 3, 0), Own.GetItemCount(Items.RiddlePiece));
        }
        game.LeaveFor(Woods);
        SetOutInto(Venture.StoryDungeon);
        game.UntilToast("A07_TXT_017");
        AssertBack(game, Venture.StoryDungeon, plays: 6);

        game.Skip(days: 1);
        game.Enter(Venture.StoryDungeon);
        Assert.Equal(pieces - 3, Own.GetItemCount(Items.RiddlePiece));
    }

    [Theory, MemberData(nameof(Dungeons))]
    public void A_beginner_is_sent_back(Venture dungeon)
    {
        using var game = new PlayedGame();
        SetOutInto(dungeon);
        game.UntilToast("A28_TXT_900");
        Assert.Equal(("Town", 0), (game.App.Scenes.Active.Name, PlaysOf(dungeon)));
    }

    [Fact]
    public void Twenty_entries_leave_as_many_objects_as_one()
    {
        using var game = InTheWoods();
        game.Realm.Data.Tables.gameConfig.storyDungeonEnterCount = Config.GameConfig.StoryDungeonEnterCount = 20;
        Config.GameConfig.AutoBattleBaseSetting = false;
        game.Enter(Venture.StoryDungeon);
        var first = Census();
        for (int entry = 2; entry <= 20; entry++)
        {
            game.Part.Run.End(isWon: true);
            game.Until(() => CanPress(Again));
            game.UntilInside(() => Press(Again));
        }
        Assert.Empty(Census().Except(first));
        Assert.Single(game.Realm.World.Runs);

        // How many objects there are of each path.
        List<KeyValuePair<string, int>> Census()
        {
            game.Seconds(8);
            return [.. game.App.Scenes.Loaded.SelectMany(scene => scene.Objects).SelectMany(Paths).CountBy(path => path)];
        }

        // Notices and the lines of the chat stay for a while, and monsters are named by their ids.
        static IEnumerable<string> Paths(SceneObject top) => top.Name is "Toast Panel" or "PanelChat"
            ? []
            : top.Children.SelectMany(Paths).Append("").Select(below => $"{top.Name.TrimEnd("0123456789".ToCharArray())}/{below}");
    }

    [Fact]
    public void A_second_buff_is_bought_only_after_a_question_and_strengthens()
    {
        const string dialog = Panel + "PopupBPBuff/PopupBackground/";
        using var game = InTheWoods();
        game.Enter(Venture.GoldDungeon);
        var (offense, dia) = (game.Part.Person.Offense, Own.Dia);
        game.Ask(() => Press(Panel + "PanelBackground/ButtonBuff"), () => Press(dialog + "ButtonApply"));
        Assert.Equal(Own.TotalPhysicalOffense + Own.TotalMagicalOffense, game.Part.Person.Offense);
        Assert.InRange(game.Part.Person.Offense, offense * 1.05, offense * 1.1);

        game.Ask(() => Press(Panel + "PanelBackground/ButtonBuff"), () => Press(dialog + "Display/Toggles/Image1/Toggle"), () => Press(dialog + "ButtonApply"));
        Assert.Equal(dia, Own.Dia);
        game.Ask(() => Press(Yes));
        Assert.Equal((dia - 20, false), (Own.Dia, IsShown(dialog + "ButtonApply")));
        game.LeaveFor(Woods);
        Assert.Equal(offense, game.Realm.World.Find(game.Saved.Id).Offense);
    }
}
