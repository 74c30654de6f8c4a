using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>The story as a new player goes through it: he presses what the screen offers, and leaves the rest to his hero.</summary>
public sealed class StoryTests
{
    /// <summary>In seconds. Who needs longer for one quest is stuck.</summary>
    const float Patience = 240;

    const string Line = "PanelQuest/ImageQuest1";

    static readonly string[] Offers =
    [
        $"{Talk}/ButtonNext", $"{Reward}/ButtonGetReward", "PanelChapterOpen/ChapterOpenAlert/Button", "PanelGame/ImageEqmpt/Button",
        "PanelGame/ImageMarble/Button", "PanelPopupTutorial/ButtonApply", "PanelPopupTutorial/ButtonClose",
        "PanelPopupTutorial/ButtonConstel01", "PanelPopupTutorial/Button", "PanelPopupTutorial/ButtonEnchant",
    ];

    static Character Mirabel => Running.Hero;

    static void PlayUntil(PlayedGame game, int questId)
    {
        Press(Line);
        while (Mirabel.MainQuestId < questId)
        {
            int id = Mirabel.MainQuestId;
            for (float seconds = 0; Mirabel.MainQuestId == id; seconds += 0.5f)
            {
                Assert.True(seconds < Patience, $"stuck in quest {id}, in {game.Saved.ContinentId} at {game.Saved.Position.x}, {game.Saved.Position.z}");
                Assert.True(game.Saved.Self.hp > 0, $"died in quest {id}");
                game.Seconds(0.5f);
                if (IsShown(Alert)) SitThroughAlerts(game);
                if (Array.Find(Offers, CanPress) is { } offer) Press(offer);
                else if (ButtonFor(Quests.ObjectiveOf(id).Feat) is { } button && Mirabel.MainQuestId == id && Ui.IsMovable && seconds % 6 == 5) Press(button);
            }
        }
    }

    /// <summary>A new skill stops the hero on his way. If nothing else follows its alert, the player sends him on.</summary>
    static void SitThroughAlerts(PlayedGame game)
    {
        do
        {
            game.Until(() => !IsShown(Alert));
            game.Seconds(1);
        }
        while (IsShown(Alert));
        if (!Mirabel.AutoQuest && Ui.IsMovable && !Array.Exists(Offers, IsShown)) Press(Line);
    }

    /// <summary>The deeds that the player does by hand. After them he sends his hero on again.</summary>
    static string ButtonFor(Feat deed) => deed switch
    {
        not (Feat.Ride or Feat.Fly) => null,
        _ when Mirabel.MainQuest.IsMet => Mirabel.AutoQuest ? null : Line,
        Feat.Fly when !Mirabel.IsRiding => "PanelMenuBottom/Default/ButtonMenuFly",
        _ => "PanelMenuBottom/Default/ButtonMenuPetRide",
    };

    static bool CanPress(string path) => IsShown(path) && Hud(path).Get<Button>().IsInteractable;

    [Fact]
    public void The_first_ten_quests_lead_from_the_town_over_the_meadow_into_the_woods()
    {
        using var game = new PlayedGame();
        PlayUntil(game, questId: 11);

        Assert.Equal((2, 1), (game.Saved.ContinentId, Mirabel.LastCompletedMainChapterId));
        Assert.Single(game.Saved.Gears, gear => gear.enchantLevel == 1); // he has been taught enchanting
        Assert.InRange(Mirabel.Level, Quests.Story[9].Level - 1, Quests.Story[9].Level + 2);
    }

    // These are the longest of all tests. In classes of their own they run side by side.
    public sealed class OfAnAcrobat
    {
        [Fact]
        public void The_story_can_be_played_to_its_end() => PlayToTheEnd(classId: 2);
    }

    public sealed class OfAMagician
    {
        [Fact]
        public void The_story_can_be_played_to_its_end() => PlayToTheEnd(classId: 3);
    }

    static void PlayToTheEnd(int classId)
    {
        using var game = new PlayedGame(classId: classId);
        PlayUntil(game, Quests.Story.Length);
        Assert.Equal((3, 3), (game.Saved.ContinentId, Mirabel.LastCompletedMainChapterId));

        // The last quest leads into the quarry. Who gives up there isn't led straight back in.
        EnterTheQuarry();
        game.LeaveFor(3);
        game.Seconds(5);
        Assert.Null(game.Part);
        EnterTheQuarry();
        game.FightToTheEnd();
        Assert.Equal(Outcome.Won, game.Part.Outcome);
        game.Until(() => IsShown(PlayedDungeon.Again));
        Assert.False(CanPress(PlayedDungeon.Again));
        game.LeaveFor(3);
        Ui.ClearPopup();
        PlayUntil(game, Quests.Story.Length + 1);
        Assert.Equal(0, Config.ContinentList.Get(3).StoryDungeonList[0].PlayCount);
        game.AssertAlike();

        void EnterTheQuarry()
        {
            Press(Line);
            game.Until(() =>
            {
                if (Array.Find(Offers, CanPress) is { } offer) Press(offer);
                return Ui.m_popDungeonTalkCtrl != null;
            });
            Ui.CloseDungeonTalkPopup();
        }
    }

    /// <summary>A hero in the woods who has done that quest, and is about to hand it in.</summary>
    static PlayedGame Finishing(int questId)
    {
        var game = At(questId, isMet: true, (realm, hero) =>
        {
            (hero.Self.lastCompletedMainChapterId, hero.Self.level) = (1, Quests.Story[questId - 1].Level);
            (hero.ContinentId, hero.Position) = (2, Continents.At(2, 0, 0));
            hero.Self.hp = HeroValues.MaxHp(realm.Data, hero);
        });
        Running.Config.GameConfig.AutoQuestBaseSetting = true;
        return game;
    }

    [Theory]
    [InlineData(Feat.Ride)]
    [InlineData(Feat.Fly)]
    public void What_one_quest_gives_carries_the_hero_in_the_next(Feat deed)
    {
        int questId = FirstQuest(quest => Quests.ObjectiveOf(quest.mainQuestId).Feat == deed);
        using var game = Finishing(questId - 1);
        PlayUntil(game, questId + 1);
        Assert.Equal(deed == Feat.Ride ? Gait.Riding : Gait.OnFoot, game.Saved.Gait);
    }
}
