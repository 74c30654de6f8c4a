using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A hero falls among the monsters of the first region, and finds his way back.</summary>
public sealed class DeathTests : IDisposable
{
    const string Panel = "PanelDeadPopup", Battlefield = "PanelDeadPopupInBattlefield";
    const string Revive = $"{Panel}/ButtonHp", Leave = $"{Panel}/ButtonSafe", Price = $"{Panel}/ImageVip/Text", Timer = $"{Panel}/ImageTimer/Text";
    const int Stone = Items.RevivalStone;

    PlayedGame game;

    public void Dispose() => game.Dispose();

    static bool IsDead => PlayedGame.Player.Dead;

    static string Left(int seconds) => Say("A02_TXT_033", seconds);

    /// <summary>The hero has one point of life left. A VIP level is a free revival, and one for diamonds costs 5.</summary>
    void Begin(int vip = 0, int stones = 0, int dia = 0, bool isAutomatic = false)
    {
        game = Hunt.Begin((_, hero) =>
        {
            (hero.Self.hp, hero.Self.hpPotionAutoRate, hero.Self.vipLevel, hero.Self.dia) = (1, 0, vip, dia);
            hero.Self.statPoint = 1; // so there is something to advise
            if (stones > 0) new Bag(hero).Put(Stone, stones);
        });
        if (isAutomatic) game.App.Preferences.Set(PreferenceKeys.AutoReviveId, 1);
    }

    void Fall()
    {
        game.Meet();
        game.Until(() =>
        {
            game.Saved.Self.hp = Math.Min(game.Saved.Self.hp, 1); // he doesn't recover meanwhile
            return IsDead;
        });
    }

    void FallUntil(string panel)
    {
        Fall();
        game.Seconds(1.9f);
        Assert.False(IsShown(panel) || Ui.IsMovable);
        game.Until(() => IsShown(panel), 0.2f);
    }

    [Theory]
    [InlineData(2, 3, 9, "Free today: 2 of 2", "img_resurrection_04", 1, 3, 9)]
    [InlineData(0, 3, 9, "Costs one revival stone; you have 3", "img_resurrection_03", 0, 2, 9)]
    [InlineData(0, 0, 5, "Costs 5 diamonds", "img_resurrection_01", 0, 0, 0)]
    public void He_gets_up_on_the_spot_by_the_cheapest_means(int vip, int stones, int dia, string price, string icon, int freeUsed, int stonesLeft, int diaLeft)
    {
        Begin(vip, stones, dia);
        FallUntil(Panel);
        Assert.Equal((price, icon), (TextOf(Price), Hud($"{Revive}/Image").Get<Engine.Image>().Sprite.Name));
        Assert.Equal(Scene.MonsterManager.Values.MinBy(Hunt.Away).Record.Name, TextOf($"{Panel}/Title/TextMon"));
        Assert.NotNull(Ui.DeathTips.LowLevelTip);

        Press(Revive);
        game.Until(() => !IsDead, 1);
        Assert.Equal((freeUsed, stonesLeft, diaLeft), (Own.GetRevivalCount(), Own.GetItemCount(Stone), Own.Dia));
        Assert.Equal((false, true, null), (IsShown(Panel), Ui.IsMovable, Ui.DeathTips.LowLevelTip));
    }

    [Fact]
    public void A_level_that_comes_while_he_lies_there_doesnt_keep_him_from_getting_up()
    {
        Begin(vip: 1);
        FallUntil(Panel);
        var person = game.Realm.World.Find(game.Saved.Id);
        int level = Own.Level;
        for (int kills = 0; kills < 50 && game.Saved.Self.level == level; kills++) game.Realm.World.Fell(person.Sight.OfType<Creature>().First(), person);
        game.Until(() => Own.Level > level, 1);
        Assert.Equal((0, 0, true), (game.Saved.Self.hp, Own.HpBar, IsDead));
        Press(Revive);
        game.Until(() => !IsDead, 1);
    }

    [Fact]
    public void At_midnight_the_open_panel_offers_the_days_free_revivals()
    {
        Begin(vip: 1, dia: 9);
        game.Realm.Today(game.Saved)["FreeRevivals"] = 1;
        Own.AddRevivalCount();
        FallUntil(Panel);
        Assert.Equal("Costs 5 diamonds", TextOf(Price));
        game.Skip(days: 1);
        Assert.Equal("Free today: 1 of 1", TextOf(Price));
        Press(Revive);
        game.Until(() => !IsDead, 1);
        Assert.Equal((1, 9), (Own.GetRevivalCount(), Own.Dia));
    }

    [Fact]
    public void The_panel_stands_before_the_bag_and_its_card_and_takes_no_click_that_was_meant_for_a_foe()
    {
        Begin(vip: 1);
        Fall();
        Ui.OpenInventoryPopup();
        InfoCard.Over(Ui.TopCanvas).Show(Own.EquippedHeroGearList[0].HeroGear);
        game.Until(() => IsShown(Panel), 3);
        game.Tap(Hud(Revive).Rectangle.ScreenPoint);
        game.Seconds(1.1f);
        Assert.True(IsDead);
        game.Tap(Hud(Revive).Rectangle.ScreenPoint);
        game.Until(() => !IsDead, 1);
        Assert.True(IsShown("PanelPopupCharacter"));
    }

    [Theory, InlineData(Venture.GoldDungeon), InlineData(Venture.CursedDock)]
    public void Who_leaves_for_a_dungeon_from_where_he_lies_lies_there_again_afterwards(Venture dungeon)
    {
        game = Veteran((_, hero) => (hero.ContinentId, hero.Position) = (1, Continents.At(1, 0, 0)));
        var hero = game.Realm.World.Find(game.Saved.Id);
        while (hero.IsAlive) game.Realm.World.Combat.Strike(hero.Place.Creatures.First(), hero, new(100_000, IsSure: true));
        game.Until(() => IsShown(Leave));
        if (dungeon == Venture.GoldDungeon) game.Enter(dungeon);
        else game.JoinQuickly(dungeon);
        Assert.True(hero.IsAlive);
        if (dungeon == Venture.GoldDungeon) game.Part.Run.Dismiss(game.Part);
        else game.Ask(Requests.SendCursedDockExit);
        game.UntilIn(1);
        game.Until(() => IsShown(Leave));
        Assert.Equal((false, true), (hero.IsAlive, IsDead));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_comes_back_to_where_he_lies_still_reads_who_has_felled_him(bool closesTheGame)
    {
        const string killer = $"{Panel}/Title/TextMon";
        Begin();
        FallUntil(Panel);
        string name = TextOf(killer);
        Assert.NotEqual("", name);
        if (closesTheGame) game.Restart();
        else game.CutLinkInTown();
        game.Until(() => IsShown(Leave), 5);
        Assert.Equal(name, TextOf(killer));
        Press(Leave);
        game.UntilIn(0);
        Assert.Equal("", Ui.DeathPanel.Killer);
    }

    [Fact]
    public void Who_lies_in_the_field_and_falls_in_a_dungeon_too_wakes_in_town()
    {
        game = Veteran((_, hero) => (hero.ContinentId, hero.Position) = (1, Continents.At(1, 0, 0)));
        var hero = game.Realm.World.Find(game.Saved.Id);
        void Strike() => game.Realm.World.Combat.Strike(hero.Place.Creatures.First(), hero, new(100_000, IsSure: true));
        while (hero.IsAlive) Strike();
        game.Until(() => IsShown(Leave));
        game.Enter(Venture.GoldDungeon);
        game.Until(() => hero.Place.Creatures.Any());
        while (hero.IsAlive) Strike();
        game.UntilIn(0, seconds: 60);
        game.Seconds(1);
        Assert.Equal((true, false), (hero.IsAlive, IsDead));
    }

    [Fact]
    public void Who_sets_out_for_a_dungeon_before_he_is_carried_to_town_stays_in_it()
    {
        game = Veteran((_, hero) => (hero.ContinentId, hero.Position) = (1, Continents.At(1, 0, 0)));
        var hero = game.Realm.World.Find(game.Saved.Id);
        hero.SafeUntil = 0;
        while (hero.IsAlive) game.Realm.World.Combat.Strike(hero.Place.Creatures.First(), hero, new(100_000));
        game.Until(() => IsShown(Leave));
        Press(Leave);
        game.Enter(Venture.GoldDungeon);
        game.Seconds(2);
        Assert.IsType<GoldDungeonController>(Scene);
    }

    [Theory]
    [InlineData(Leave, false)]
    [InlineData($"{Panel}/Image2/Button", true)]
    public void He_wakes_in_town_where_the_tip_opens_if_he_asked_for_it(string button, bool opensTip)
    {
        Begin();
        FallUntil(Panel);
        Assert.False(IsUsable(Revive));
        Ui.DeathTips.LowLevelTip = Config.DeadTipLowLevelEntryList.Find(19);

        Press(button);
        game.UntilIn(0);
        game.Seconds(0.5f);
        Assert.Equal((false, false, null), (IsDead, IsShown(Panel), Ui.DeathTips.LowLevelTip));
        Assert.Equal(opensTip, IsShown("PanelPopupAchieve"));
    }

    [Fact]
    public void The_tip_opens_also_on_the_way_out_of_a_story_dungeon()
    {
        game = Veteran();
        game.Enter(Venture.StoryDungeon);
        var hero = game.Realm.World.Find(game.Saved.Id);
        game.Until(() => hero.Place.Creatures.Any());
        hero.SafeUntil = 0;
        while (hero.IsAlive) game.Realm.World.Combat.Strike(hero.Place.Creatures.First(), hero, new(100_000, IsSure: true));
        game.Until(() => IsShown(Leave));
        (Ui.DeathTips.LowLevelTip, Ui.DeathTips.HighLevelTip) = (Config.DeadTipLowLevelEntryList.Find(19), null);
        Press($"{Panel}/Image2/Button");
        game.Until(() => IsShown("PanelPopupAchieve"));
    }

    [Fact]
    public void Who_has_come_far_wakes_in_the_refuge()
    {
        game = new((realm, hero) =>
        {
            var home = realm.Data.Tables.continentMonsterPositions.First(row => row.continentId == 6);
            (hero.ContinentId, hero.Position, hero.Self.hp) = (6, new((float)home.xPosition, 0, (float)home.zPosition), 1);
        });
        game.Until(() => Scene.MonsterManager.Count > 0);
        FallUntil(Panel);
        Press(Leave);
        game.UntilIn(8);
        Assert.True(!IsDead && Own.Hp > 0 && game.Saved.ContinentId == 8);
    }

    [Fact]
    public void The_countdown_takes_him_home_and_an_alert_left_open_brings_no_panel_after_him()
    {
        Begin(stones: 1, dia: 9);
        FallUntil(Panel);
        Own.InventoryList.RemoveAll(slot => slot.SlotItemId == Stone);
        Press(Revive);
        Assert.Equal((Left(30), true), (TextOf(Timer), ModalPanel.Instance().IsOpen));
        game.Seconds(1.1f);
        Assert.Equal(Left(29), TextOf(Timer));

        SayYes();
        Assert.Equal((Left(30), "Costs 5 diamonds"), (TextOf(Timer), TextOf(Price)));
        game.Seconds(29.5f);
        Assert.True(IsShown(Panel));
        game.UntilIn(0, seconds: 5);
        Ui.DeathPanel.ReOpenDeadPopup();
        Assert.Equal((false, false, 9), (IsDead, IsShown(Panel), Own.Dia));
    }

    [Fact]
    public void He_gets_up_by_himself_while_he_has_the_means()
    {
        Begin(stones: 1, isAutomatic: true);
        Fall();
        game.Seconds(3.9f);
        Assert.Equal((true, false), (IsDead, IsShown(Panel)));
        game.Until(() => !IsDead, 1);
        Assert.Equal(0, Own.GetItemCount(Stone));

        Fall();
        game.Frame(5);
        Assert.Contains(Say("A02_TXT_062"), Toasts);
        game.Until(() => IsShown(Panel), 2.1f);
        Press($"{Panel}/AutoRevive/Toggle");
        Assert.Equal(0, game.App.Preferences.GetInt(PreferenceKeys.AutoReviveId, -1));
    }

    [Fact]
    public void The_panel_comes_when_the_means_are_gone_before_he_gets_up_by_himself()
    {
        Begin(dia: 5, isAutomatic: true);
        Fall();
        Own.Dia = 0;
        game.Until(() => IsShown(Panel), 4.1f);
        Assert.Equal((true, false), (IsDead, Ui.IsMovable));
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 0)]
    [InlineData(0, 0, 5)]
    public void A_refused_revival_brings_the_panel_back(int vip, int stones, int dia)
    {
        Begin(vip, stones, dia);
        FallUntil(Panel);
        (game.Saved.Self.vipLevel, game.Saved.Self.dia) = (0, 0);
        new Bag(game.Saved).Take(Stone, stones);
        Press(Revive);
        Assert.False(IsShown(Panel));
        game.Until(() => IsShown(Panel), 1);
        Assert.Equal((true, false, Left(30)), (IsDead, Ui.IsMovable, TextOf(Timer)));
    }

    [Theory]
    [InlineData(false, 1)] // before the panel
    [InlineData(false, 3)] // during its countdown
    [InlineData(true, 1)] // before he gets up by himself
    public void Whoever_raises_him_ends_all_that_his_death_began(bool isAutomatic, float after)
    {
        Begin(vip: 1, isAutomatic: isAutomatic);
        Fall();
        game.Seconds(after);
        // The realm still has him dead, and would grant any revival that was asked for.
        PlayedGame.Player.ReviveHero(10);
        for (int second = 0; second < 32; second++, game.Seconds(1))
            Assert.False(IsShown(Panel) || !game.IsIn(1), $"after {second} s");
        Assert.Equal(0, Own.GetRevivalCount());
    }

    void FallInTheArena()
    {
        game = Veteran(delay: 0.05);
        var own = game.JoinBattle(Venture.Arena);
        game.Fell(own, by: own.Foe);
        game.Until(() => IsDead);
        game.Seconds(1.85f);
        Assert.False(IsShown(Battlefield) || Ui.IsMovable);
        game.Until(() => IsShown(Battlefield), 0.25f);
    }

    [Fact]
    public void On_a_battlefield_he_is_up_again_after_five_seconds()
    {
        FallInTheArena();
        foreach (int left in (int[])[3, 2, 1])
        {
            Assert.Equal((Say("A28_TXT_167", left), true), (TextOf($"{Battlefield}/ImageTimer/Text"), IsDead));
            game.Seconds(1.05f);
        }
        game.Until(() => !IsDead, 1);
        Assert.False(IsShown(Battlefield) || IsShown(Panel));
    }

    [Fact]
    public void A_battlefields_countdown_ends_when_somebody_else_raises_him()
    {
        FallInTheArena();
        PlayedGame.Player.ReviveHero(10);
        game.Seconds(5);
        Assert.False(IsShown(Battlefield) || game.Sent.Contains(new InstantRevivalCommandBody().Name));
    }

    [Fact]
    public void A_battlefields_countdown_does_not_follow_him_into_the_next_place()
    {
        FallInTheArena();
        game.LeaveFor(0);
        Assert.False(IsShown(Battlefield));
    }

    [Fact]
    public void Who_left_the_game_dead_lies_there_again_and_may_get_up_in_town()
    {
        game = new((_, hero) => (hero.Self.hp, hero.ContinentId, hero.Position) = (0, 1, Continents.At(1, 0, 0)));
        Assert.True(IsDead && Own.Hp <= 0);
        game.Until(() => IsShown(Panel), 3);
        Press(Leave);
        game.Until(() => game.Saved.Self.hp > 0);
        game.UntilIn(0);
        Assert.False(IsDead);
    }

    [Fact]
    public void No_panel_comes_after_a_clear()
    {
        Begin();
        Ui.DeathPanel.MayOpen = false;
        Fall();
        game.Seconds(3);
        Assert.Equal((false, true), (IsShown(Panel), Ui.DeathPanel.MayOpen));
    }

    // --- Play modes, which the hero has entered only in the game: the realm may refuse their commands ---

    bool WasAsked(ClientCommandName command)
    {
        game.Errors.RemoveAll(error => error.StartsWith("Unexpected Operation error ", StringComparison.Ordinal));
        return game.Sent.Contains(command);
    }

    [Theory]
    [InlineData(2, 2, 0, "Revival stones: costs 2, you have 2", true)]
    [InlineData(2, 1, 20, "Costs 20 diamonds", true)]
    [InlineData(8, 3, 39, "Costs 40 diamonds", false)]
    public void In_the_tournament_each_revival_costs_more(int earlierDeaths, int stones, int dia, string price, bool canPay)
    {
        game = Veteran((_, hero) =>
        {
            hero.Self.dia = dia;
            new Bag(hero).Take(Items.RevivalStone, 20 - stones);
        });
        var own = game.JoinBattle(Venture.Tournament);
        Own.TournamentArenaRevivalCount = own.Deaths = earlierDeaths;
        game.Fell(own, by: own.Foe);
        game.Until(() => IsDead);
        game.Until(() => IsShown(Panel), 2.1f);
        Assert.Equal((price, true, false), (TextOf(Price), IsShown($"{Panel}/Image3"), IsShown($"{Panel}/AutoRevive")));

        Press(Revive);
        game.App.Time.Scale = 0.5f;
        game.Seconds(12.5f);
        Assert.Equal((canPay, !canPay),
            (WasAsked(new TournamentArenaTrialRevivalCommandBody().Name), WasAsked(new TournamentArenaTrialAbandonCommandBody().Name)));
    }
}
