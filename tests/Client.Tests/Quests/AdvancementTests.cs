using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class AdvancementTests
{
    const string Popup = "PanelPopupAdvanceQuest/", First = Popup + "Popup/QuestList/Viewport/Content/Quest0/", Info = Popup + "PanelAdvanceInfo/",
        Choice = Popup + "PanelAdvanceSelect/Popup/";

    [Fact]
    public void A_hero_pays_for_a_quest_clears_its_dungeon_and_changes_class()
    {
        using var game = Veteran((_, hero) => (hero.Self.ownGold, hero.Of<AdvanceQuests>().Clears[2], hero.Of<AdvanceQuests>().Clears[3]) = (100_000, 5, 7));
        Press("PanelMenuRightTop/Grid/ButtonMenuAdvanceQuest");
        game.Ask(() => Press(First + "ButtonStart"), SayYes, () => Requests.SendAccountHeroAdvanceQuestReceive(1), () => Requests.SendAccountHeroAdvance(12));
        Assert.Equal((0, 49_800_000, 1), (Own.OwnGold, Own.Gold, Own.CharacterId));
        Assert.Equal(Say("A03_TXT_490"), game.Ask(() => Press(Popup + "Popup/ButtonChoose")));

        foreach (int difficulty in (int[])[3, 2, 3]) game.Saved.Did(new Deed.Cleared(Venture.StoryDungeon, 1, difficulty));
        game.UntilInside(() => Press(First + "QuestIng"));
        Assert.Equal(2, Config.HeroAdvanceQuestList[0].ClearCount);
        game.SkipToTheCards();
        game.LeaveFor(0);
        game.Until(() => IsShown(First + "QuestComplete"));

        game.Restart();
        Ui.OpenAdvanceQuestPopup();
        Press(Popup + "Popup/ButtonChoose");
        Assert.Equal(Say("A03_TXT_484"), game.Ask(() => Press(Choice + "ButtonChangeJob")));
        int power = Own.BattlePower;
        game.Ask(() => Press(Choice + "JobList/Toggle1"), () => Press(Choice + "ButtonChangeJob"), SayYes);
        Assert.True(Own.BattlePower > power);
        Assert.Equal(Say("A02_TXT_001", Own.BattlePower), TextOf("PanelCharacterInfo/TextBattlePower"));
        Assert.Equal((12, 0, false), (Own.CharacterId, Ui.PopupCode, IsShown("PanelPopupAdvanceQuest")));
        game.Restart();
        Ui.OpenAdvanceQuestPopup();
        Assert.Equal((12, false), (Own.CharacterId, IsShown("PanelPopupAdvanceQuest")));
    }

    [Theory]
    [InlineData(1, 11)]
    [InlineData(2, 21)]
    [InlineData(3, 31)]
    public void The_view_shows_both_classes_of_the_heros_own_and_closes_the_popup(int classId, int firstOffered)
    {
        using var game = Veteran(classId: classId);
        Ui.OpenAdvanceQuestPopup();
        Press(Popup + "Popup/ButtonSelect");
        foreach (int index in (int[])[0, 1])
        {
            Press($"{Info}Popup/JobList/Toggle{index}");
            Assert.Equal(Config.DefaultCharacterList.Get(firstOffered + index).Name, TextOf(Info + "Popup/ImageJobExplain/ImageTopNameBg/Text"));
            Assert.Contains(Config.HeroSkillList.Find(skill => skill.HeroId == firstOffered + index && skill.IsUltimateSkill).Name,
                TextOf(Info + "Popup/ImageSkillExplain/Scroll View/Viewport/Content/Text"));
        }
        Press(Info + "PopupBackground/ButtonClose");
        Assert.Equal((0, false), (Ui.PopupCode, IsShown("PanelPopupAdvanceQuest")));
    }

    [Fact]
    public void Only_the_popups_own_request_leads_into_a_dungeon_and_only_while_an_entry_is_left()
    {
        using var game = Veteran((_, hero) => hero.Of<AdvanceQuests>().Clears[1] = 0);
        Ui.OpenAdvanceQuestPopup();
        game.Ask(() => Requests.SendStoryDungeonInfo(1));
        Press(First + "QuestIng");
        Ui.UpdateStoryDungeonInfo(1, new StoryDungeonInfoResponseBody { playCount = 6 });
        game.Ask();
        Assert.Equal((true, false, false), (ModalPanel.Instance().IsOpen, Ui.IsSceneChanging, Own.EnterDungeonByAdvanceQuest));
    }
}
