using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A computer's clock can be wrong for a while. Nobody loses anything by it, and nobody gains.</summary>
public sealed class WrongClockTests : IDisposable
{
    const string Plays = "Plays";

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    void DrinkPotion()
    {
        game.Change(hero => hero.Self.hp = 1);
        game.Ask(() => Requests.SendUseHPPotion(SlotOf(Items.SmallPotion).SlotNo, false));
        Assert.InRange(game.Saved.Self.hp, 2, int.MaxValue);
    }

    /// <summary>A game's own realm learns of another time when it starts; one that serves others, at once.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_clock_set_back_a_day_makes_nobody_wait_longer_than_a_pause_lasts(bool whileItRuns)
    {
        DrinkPotion();
        if (whileItRuns) game.Skip(days: -1);
        else game.Restart(() => game.Clock.Skip(TimeSpan.FromDays(-1)));
        game.Seconds(10);
        DrinkPotion();
    }

    [Fact]
    public void After_a_minute_in_another_month_everything_is_as_it_was()
    {
        var away = TimeSpan.FromDays(30);
        var hero = game.Saved;
        Mail.Post(game.Realm, hero, new("MAIL_NAME_BAG", "MAIL_DESC_BAG") { Items = [new(Items.Orichalcum, 7)] });
        hero.Of<PassProgress>().State.purchasedSpecialPass = true;
        (game.Realm.Today(hero)[Plays], game.Realm.ThisWeek(hero)[Plays], game.Realm.ThisMonth(hero)[Plays]) = (1, 2, 3);
        var hunt = hero.Of<HuntingDays>().Latest.Daily.currentRound;
        (hunt.no, hunt.monsterKillCount) = (4, 5);
        game.Change(hero => hero.Self.dia += 10_000);
        game.Ask(Requests.SendExtraInventoryPurchase);
        int rented = game.Saved.Of<RentedBag>().Slots;
        Assert.NotEqual(0, rented);

        game.Restart(() => game.Clock.Skip(away));
        Assert.Equal((0, 0, 0), Counted());
        Assert.Equal((false, 0), (game.Saved.Of<PassProgress>().State.purchasedSpecialPass, game.Saved.Of<RentedBag>().Slots));
        game.Realm.Today(game.Saved)[Plays] = 9;
        game.Ask(Requests.SendMailList, () => Ui.SendPickGacha(DrawId.FreeItem, 1));
        DrinkPotion();
        game.Saved.Of<Drill>().Since = game.Realm.Now;
        game.Realm.Of<FieldBossesSlain>().At[1] = game.Realm.Now.DateTime;

        game.Restart(() => game.Clock.Skip(-away));
        hero = game.Saved;
        Assert.Equal((1, 2, 3), Counted());
        Assert.Equal((true, rented), (hero.Of<PassProgress>().State.purchasedSpecialPass, hero.Of<RentedBag>().Slots));
        Assert.Contains(hero.Of<Mailbox>().Letters, letter => letter.Items.Contains(new(Items.Orichalcum, 7)) && letter.Expires > game.Realm.Now);
        Assert.Equal((4, 5), (hero.Of<HuntingDays>().Latest.Daily.currentRound.no, hero.Of<HuntingDays>().Latest.Daily.currentRound.monsterKillCount));
        game.Seconds(10);
        DrinkPotion();
        Assert.InRange((game.Realm.Now - hero.Of<Drill>().Since).Value.TotalSeconds, 10, 60);
        Assert.InRange(game.Realm.Of<FieldBossesSlain>().At[1], game.Realm.Now.DateTime.AddMinutes(-1), game.Realm.Now.DateTime);
        Assert.InRange(Season.Read(hero.Self.freeItemPickTime), game.Realm.Now.AddMinutes(-1), game.Realm.Now);

        (int, int, int) Counted() =>
            (game.Realm.Today(game.Saved)[Plays], game.Realm.ThisWeek(game.Saved)[Plays], game.Realm.ThisMonth(game.Saved)[Plays]);
    }
}
