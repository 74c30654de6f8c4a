using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class SeasonPassTests : IDisposable
{
    const string Tab = "PanelPopupQuest/PopupBackground/Toggles/Toggle3", Page = "PanelPopupQuest/PopupBackground/Displays/Display3/",
        Popup = "PanelPopupQuest/PanelPopupDeduzPassReward/PopupBackground/", Missions = Popup + "PanelPassQuestList/Scroll View/Viewport/Content/",
        Take = Popup + "PanelReceiveReward/Button", Buy = Page + "ImageRightBottomBg/ButtonBuySpecialPass", Extra = Page + "ImageRightBottomBg/ButtonReceive",
        OpenRewards = Page + "ImageCenterBg/ImageCompleteDisplay/ButtonReceiveReward";

    const int Kills = 102, Gold = 107, Stars = 110;

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    int Season => game.NumberOf(Pass.EventId);
    HeroDeduzPassEvent State => Own.PassState(Season);
    PDAccountHeroDeduzPassEvent Saved => game.Saved.Of<PassProgress>().State;

    void Do(Deed deed)
    {
        game.Saved.Did(deed);
        game.Settle();
    }

    void OpenPopup() => game.Ask(() => Ui.OpenQuestPopup(0), () => Press(Tab), () => Press(OpenRewards));

    [Fact]
    public void A_mission_brings_a_level_whose_special_reward_follows_the_normal_one_after_the_purchase()
    {
        Do(new Deed.Slew(0, IsBoss: false) { Count = 200 });
        OpenPopup();
        Assert.Equal((true, false), (IsShown(Tab + "/ContentsNoticeMark"), CanPress(Take)));
        Press(Popup + "PanelWeekList/Toggle1");
        Assert.Equal(Say("A46_TXT_016"), TextOf(Missions + "Quest0/ImageTitle/TextTitle"));
        game.Ask(() => Press(Missions + "Quest2/ButtonAction"));
        Assert.Equal((1, 10, true), (State.Level, State.Point, IsShown(Missions + "Quest9/ImageCheck")));

        var row = Config.DeduzPassEventList.Find(Season).DeduzPassEventLevelList[1];
        var (normal, special) = (Own.GetItemCount(row.NormalRewardItemId), Own.GetItemCount(row.SpecialRewardItemId));
        game.Ask(() => Press(Take), () => Press(Popup + "ButtonClose"));
        Assert.False(IsShown(Tab + "/ContentsNoticeMark"));
        Press(Buy);
        game.Until(() => IsShown(Extra), seconds: 2);
        Assert.False(CanPress(Extra));

        game.Restart();
        OpenPopup();
        game.Ask(() => Press(Take), () => Requests.SendDeduzPassLevelRewardReceive(Season, 1), () => Requests.SendDeduzPassLevelRewardReceive(Season, 2));
        Assert.Equal((normal + row.NormalRewardItemCount, special + row.SpecialRewardItemCount),
            (Own.GetItemCount(row.NormalRewardItemId), Own.GetItemCount(row.SpecialRewardItemId)));
        Assert.True(Assert.Single(State.HeroDeduzPassEventRewardList).RewardedSpecialPass);
    }

    [Fact]
    public void Each_reply_marks_its_own_mission_and_only_what_is_met_and_open_counts()
    {
        Do(new Deed.Spent(Currency.Gold, 0) { Count = 50_000 });
        Do(new Deed.Slew(0, IsBoss: false) { Count = 200 });
        Do(new Deed.LitStar { Count = 5 });
        game.Ask([.. from id in (int[])[Kills, Gold, Stars, 101, Kills] select (Action)(() => Requests.SendDeduzPassEventEntryComplete(Season, id))]);
        Assert.Equal([Kills, Gold], State.HeroDeduzPassEventEntryList.Where(entry => entry.Received).Select(entry => entry.EntryId).Order());
        Assert.Equal((2, 19), (State.Level, State.Point));
    }

    [Fact]
    public void The_free_missions_reach_the_top_where_a_full_bag_warns_and_the_next_month_begins_anew()
    {
        var start = Config.DeduzPassEventList.Find(Season).StartTime;
        game.Skip(hours: (start.AddMonths(1).AddHours(12) - game.Realm.Now.DateTime).TotalHours);
        Assert.Equal([101], Saved.entries.Select(entry => entry.entryId));
        game.Restart(() => game.Clock.Pass(TimeSpan.FromDays(22).TotalSeconds));
        Saved.entries =
        [
            .. from mission in Config.DeduzPassEventList.Find(Season).DeduzPassEventEntryList
               select new PDAccountHeroDeduzPassEventEntry { eventId = Pass.EventId, entryId = mission.EntryId, progressCount = mission.TargetCount },
        ];
        game.Reenter();
        OpenPopup();
        game.Ask(() => Press(Popup + "PanelWeekList/ButtonReceivePointAll"));
        Assert.Equal((Pass.Levels, false), (State.Level, CanPress(Popup + "PanelWeekList/ButtonReceivePointAll")));

        game.Change(hero => (Saved.purchasedSpecialPass, hero.Self.inventorySlotCount) = (true, 0));
        game.Ask(() => Requests.SendDeduzPassLevelRewardReceive(Season, 1), () => Requests.SendDeduzPassSpecialPassRewardReceive(Season));
        for (int warning = 0; warning < 2; warning++) Press("PopupDeduzPassWarning/PopupBackground/ButtonCancel2");
        Assert.False(IsShown("PopupDeduzPassWarning"));
        game.Change(hero => hero.Self.inventorySlotCount = 100);
        Ui.OnCloseQuestPopup();
        game.Ask(() => Ui.OpenQuestPopup(0), () => Press(Tab), () => Press(Extra));
        Assert.Equal((true, false), (State.RewardedSpecialLevelReward, CanPress(Extra)));

        game.Restart(() => game.Clock.Pass(TimeSpan.FromDays(10).TotalSeconds));
        Assert.Equal((0, false), (State.Level, State.PurchasedSpecialPass));
    }

    [Fact]
    public void A_mission_leads_to_its_place_unless_that_is_locked_and_a_hero_without_a_state_has_no_pass()
    {
        game.Change(hero => hero.Of<StoryProgress>().QuestId = 28);
        OpenPopup();
        Assert.Equal(Say("A03_TXT_388", 28), game.Ask(() => PopupQuestControl.GoToQuestContent(PopupQuestControl.EnQuestType.TournamentArena)));
        game.Ask(() => Press(Missions + "Quest5/ButtonAction"));
        Assert.Equal(((int)GameUI.Popup.QuestSuppress, false), (Ui.PopupCode, IsShown(Popup + "ButtonClose")));

        Ui.OnCloseQuestPopup();
        Own.HeroDeduzPassEventList.Clear();
        game.Ask(() => Ui.OpenQuestPopup(1));
        Assert.Equal((false, (int)GameUI.Popup.QuestDaily), (IsShown(Tab), Ui.PopupCode));
    }
}
