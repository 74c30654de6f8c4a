using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public class DungeonWindowTests
{
    const string Frame = "PanelPopupDungeon/PopupBackground/", Popups = "PanelPopupDungeon/Popup/";
    const string Story = Popups + "PopupStory/PopupBackground/", Daily = Popups + "PopupDaily/PopupBackground/";
    const string Video = Popups + "PopupViewAdd/PopupBackground/";
    const string Mill = Frame + "Displays/Display0/Dungeon/Scroll View/List/Grid0/Card1", DailyCards = Frame + "Displays/Display1/Scroll View/List/Grid0/";

    static PopupDungeonControl Window => Ui.DungeonPopup;

    static void Cleared(Hero hero, int difficulty, int seconds) => new Board(Venture.StoryDungeon, 1, difficulty).Note(hero, seconds);

    static PlayedGame AtTheMill(Action<Realm, Hero> prepare = null)
    {
        var game = Veteran(prepare);
        game.Ask(Ui.OpenDungeonPopup, () => Press(Mill));
        return game;
    }

    [Fact]
    public void A_beginner_finds_all_locked_and_is_told_which_quest_opens_a_page()
    {
        using var game = new PlayedGame();
        Assert.Equal(Say("A07_TXT_128", Config.FallenCity.RequiredMainQuestId), game.Ask(Ui.GotoPartyDungeon));
        Assert.Equal((0, true, false), (Window.CurrentPage, IsShown(Mill + "/ImageLock"), IsUsable(Mill)));
        Assert.NotNull(game.Ask(() => Press(Frame + "Toggles/Toggle3")));
        Assert.True(IsOn(Frame + "Toggles/Toggle0"));

        Ui.OpenDungeonPopup(1);
        Assert.Equal((1101, false, false), (Ui.PopupCode, IsUsable(DailyCards + "CardExp"), IsUsable(DailyCards + "CardGold")));
        Assert.DoesNotContain(Enumerable.Range(0, 4), tab => IsShown($"{Frame}Toggles/Toggle{tab}/ContentsNoticeMark"));
        Press(Frame + "ButtonClose");
        Assert.Equal((null, 0), (Window, Ui.PopupCode));
    }

    [Fact]
    public void Only_a_time_below_the_limit_sweeps_and_the_sheet_returns_to_the_last_difficulty()
    {
        using var game = AtTheMill((_, hero) =>
        {
            Cleared(hero, difficulty: 1, seconds: 100);
            Cleared(hero, difficulty: 2, seconds: 99);
        });
        Assert.Equal((true, false), (IsOn(Story + "Display0/Toggles/Toggle0"), IsUsable(Story + "ButtonSweep")));
        Assert.Equal("01:40", TextOf(Story + "Display1/ImageLine1/Text/Text1"));
        game.Ask(() => Press(Story + "Display0/Toggles/Toggle2"));
        Assert.Equal(Config.Dic["A07_TXT_117"], TextOf(Story + "Display1/ImageLine1/Text/Text2"));

        game.Ask(() => Press(Story + "Display0/Toggles/Toggle1"));
        long gold = Own.OwnGold;
        game.Ask(() => Press(Story + "ButtonSweep"), () => Press(Story + "ButtonSweep"));
        Assert.Single(game.Sent, ClientCommandName.kCommand_StoryDungeonSweep);
        Assert.True(Own.OwnGold > gold);
        Assert.Equal(game.Saved.Self.difficulty2DungeonClearCount, Own.Difficulty2DungeonClearCount);

        game.Restart();
        game.Ask(Ui.OpenDungeonPopup, () => Press(Mill));
        Assert.Equal((Say("A07_TXT_130", 1, 3), true), (TextOf(Mill + "/PlayCount"), IsOn(Story + "Display0/Toggles/Toggle1")));
    }

    [Fact]
    public void The_prize_of_a_sweep_comes_by_mail_if_the_bag_is_full()
    {
        using var game = AtTheMill((_, hero) =>
        {
            Cleared(hero, difficulty: 1, seconds: 30);
            hero.Bag.Clear();
            FillBag(hero);
        });
        game.Ask(() => Press(Story + "ButtonSweep"));
        game.UntilToast("A07_TXT_122");
        Assert.Equal((1, 1), (StoryDungeon.Find(1).PlayCount, game.Saved.Of<Mailbox>().Letters.Count(letter => letter.TitleKey == "MAIL_NAME_BAG")));
    }

    [Fact]
    public void A_refused_sweep_leaves_the_count_and_the_button_and_one_that_outlives_the_window_is_counted()
    {
        using var game = AtTheMill((_, hero) => Cleared(hero, difficulty: 1, seconds: 30));
        var today = game.Realm.Today(game.Saved);
        today[Venture.StoryDungeon.Plays(), 1] = 3; // the game doesn't know
        Press(Story + "ButtonSweep");
        Assert.Equal(Say("A07_TXT_130", 1, 3), TextOf(Mill + "/PlayCount"));
        game.Settle();
        Assert.Contains(Config.Dic["A07_TXT_127"], Toasts);
        Assert.Equal(Say("A07_TXT_130", 0, 3), TextOf(Mill + "/PlayCount"));

        today[Venture.StoryDungeon.Plays(), 1] = 0;
        game.Ask(() => Press(Story + "ButtonSweep"), Ui.CloseDungeonPopup);
        Assert.Equal(1, StoryDungeon.Find(1).PlayCount);
    }

    [Fact]
    public void After_the_free_entries_an_item_lets_the_hero_in()
    {
        using var game = AtTheMill((_, hero) => Cleared(hero, difficulty: 1, seconds: 30));
        for (int i = 0; i < 3; i++) game.Ask(() => Press(Story + "ButtonSweep"));
        Assert.Equal((false, Config.Dic["A07_TXT_137"]), (IsUsable(Story + "ButtonSweep"), TextOf(Story + "ButtonEnter/Text")));

        game.Change(hero => new Bag(hero).Take(Items.RiddlePiece, Own.GetItemCount(Items.RiddlePiece)));
        game.Ask(Ui.OpenDungeonPopup, () => Press(Mill));
        Assert.Equal(Config.Dic["A07_TXT_139"], game.Ask(() => Press(Story + "ButtonEnter"), SayYes));

        game.Give(Items.RiddlePiece);
        game.Ask(Ui.OpenDungeonPopup, () => Press(Mill));
        Press(Story + "ButtonEnter");
        SayYes();
        game.Until(() => DungeonController.Inst != null && PlayedGame.Player != null);
        game.AssertAlike();
        Assert.Equal((0, 4, null), (Own.GetItemCount(Items.RiddlePiece), StoryDungeon.Find(1).PlayCount, Window));
    }

    [Fact]
    public void Who_comes_out_of_a_dungeon_is_shown_it_if_he_can_play_it_again()
    {
        int opening = Quests.FirstThat(goal => goal.DungeonId != 0);
        foreach (int questId in (int[])[opening, opening + 1])
        {
            using var game = StoryGame.At(questId);
            Own.SucceededStoryDungeonId = Config.ContinentList.SelectMany(land => land.StoryDungeonList)
                .Single(dungeon => dungeon.RequiredMainQuestId == opening).StoryDungeonId;
            Ui.GreetIn("Town");
            Assert.Equal((questId > opening, 0), (Window != null, Own.SucceededStoryDungeonId));
        }
    }

    [Fact]
    public void The_window_opens_at_the_continent_of_the_last_clear_and_shuts_what_is_used_up()
    {
        using var game = Veteran();
        (Own.SucceededStoryDungeonId, StoryDungeon.Find(4).PlayCount, Config.ExpDungeonList[0].PlayCount) = (4, 6, 2);
        Ui.OpenDungeonPopup();
        string galleon = Mill.Replace("Card1", "Card4");
        Assert.Equal((true, false, 0), (IsShown(galleon + "/ImageClear"), IsUsable(galleon), Own.SucceededStoryDungeonId));

        Press(Frame + "Toggles/Toggle1");
        Assert.Equal((false, true), (IsUsable(DailyCards + "CardExp"), IsUsable(DailyCards + "CardGold")));
        Assert.True(IsShown(Frame + "Toggles/Toggle1/ContentsNoticeMark"));
        Press(Frame + "Toggles/Toggle0");
        Assert.True(IsUsable(Mill));
    }

    [Fact]
    public void After_several_replies_the_daily_sheet_shows_and_enters_the_last_dungeon()
    {
        using var game = Veteran();
        game.Ask(Ui.GoToDailyDungeon, () => Press(DailyCards + "CardExp"), () => Press(DailyCards + "CardGold"));
        var rewards = Hud(Daily + "Display1/Scroll View").Get<Rows>();
        var listed = Config.GoldDungeonList[0].GoldDungeonDifficultyList.Find(row => row.Tradition == Own.Tradition).GoldDungeonAvailableRewardList;
        Assert.Equal(listed.Count, rewards.Count);
        rewards[0].Get<Engine.Button>().Press();
        Assert.Equal(Config.ItemList.Find(listed[0].ItemId).Name, TextOf("PanelPopupDungeon/EquipmentInfo/ImageItemInfo/ItemName"));

        Press(Daily + "ButtonEnter");
        game.Until(() => Scene is ModeController && PlayedGame.Player != null);
        Assert.Equal(PlayerLocation.GoldDungeon, Scene.Location);
    }

    [Fact]
    public void The_video_dialog_shows_the_button_that_is_due()
    {
        using var game = Veteran();
        Ui.OpenDungeonPopup();
        Window.OpenViewAddPopup();
        Assert.Equal("ButtonViewAdd", Due());

        var progress = new AccountHeroAdvertisement(VideoPlace.Dungeons, default, rewardCount: 0, remainingTime: 2.5f, progressCount: 1);
        Config.AccountHeroAdvertisementList.Add(progress);
        Window.UpdateViewAdvertisementPopup();
        Assert.Equal("ButtonReceive", Due());
        progress.ProgressCount = 0;
        Window.UpdateViewAdvertisementPopup();
        Assert.Equal(("ButtonCoolTime", "00:00:02"), (Due(), TextOf(Video + "Buttons/ButtonCoolTime/Text2")));
        game.Seconds(3);
        Assert.Equal("ButtonViewAdd", Due());

        Config.CountryCode = "DE";
        game.App.Preferences.Switch(PreferenceKeys.ViewAdsInPlayerSetting, false);
        game.App.Preferences.Delete(PreferenceKeys.AgreeViewAds);
        Assert.False(Config.MayOfferAds);
        Press(Video + "Buttons/ButtonViewAdd");
        Assert.True(IsShown("PopupAgreement"));

        Press(Video + "Buttons/ButtonCancel");
        progress.RewardCount = 3;
        Assert.Equal(Config.Dic["A25_TXT_061"], game.Ask(Window.OpenViewAddPopup));
        Assert.False(IsShown(Video + "Buttons/ButtonCancel"));

        // One reward may not be enough for the way.
        (progress.RewardCount, progress.ProgressCount) = (0, 1);
        Window.OpenViewAddPopup();
        progress.ProgressCount = 0;
        Ui.ResponseAdvertisementRewardReceive(VideoPlace.Dungeons);
        Assert.Equal("ButtonViewAdd", Due());

        static string Due() => Assert.Single((string[])["ButtonViewAdd", "ButtonCoolTime", "ButtonReceive"], button => IsShown($"{Video}Buttons/{button}"));
    }
}
