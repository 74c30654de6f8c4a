using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Purchases in the device's store, and videos: whatever happens, they pay once or not at all.</summary>
public sealed class PurchaseRoadTests : IDisposable
{
    const int Pack = 2, Paid = 550, Bonus = 50, FirstBonus = 500;

    readonly PlayedGame game = Veteran((_, hero) => (hero.Self.dia, hero.Self.ownDia) = (0, 0));

    public PurchaseRoadTests()
    {
        game.Ask(Requests.SendPurchaseProductList);
        game.Frame(3);
    }

    public void Dispose() => game.Dispose();

    static string Alert => ModalPanel.Instance().IsOpen ? TextOf("Modal Panel/Model Dialogue Panel/Question Panel/Text") : null;
    int Product => game.NumberOf(Pack);
    int BuyCount => Config.PurchaseProductList.Find(product => product.ProductId == Product).BuyCount;

    void Begin() => Ui.SendPurchaseProductBegin(Product, Pack, ProductKind.Product);

    void Buy()
    {
        Begin();
        game.Settle();
        game.AssertAlike();
    }

    [Theory]
    [InlineData(OutsideAnswer.Accept, "A21_TXT_073", 1)]
    [InlineData(OutsideAnswer.Refuse, "A21_TXT_075", 0)]
    [InlineData(OutsideAnswer.Fail, "A21_TXT_074", 0)]
    public void The_stores_answer_decides_and_the_next_purchase_can_begin(OutsideAnswer answer, string news, int bought)
    {
        game.Started.Device.Stores = answer;
        Begin();
        Buy();
        Assert.Equal((Config.Dic[news], bought), (Alert, BuyCount));
        Assert.Equal((Paid * bought, (Bonus + FirstBonus) * bought, bought), (Own.Dia, Own.OwnDia, Own.VIPLevel));
        Assert.Empty(game.Saved.Of<PurchaseLog>().Open);
        Assert.Equal(0, Config.FlashProductBuyCount);

        game.Started.Device.Stores = OutsideAnswer.Accept;
        game.Restart();
        game.Ask(Requests.SendPurchaseProductList);
        Buy();
        Assert.Equal((Paid * (bought + 1), Bonus * (bought + 1) + FirstBonus, 50 * (bought + 1), bought + 1), (Own.Dia, Own.OwnDia, Own.VIPPoint, BuyCount));
    }

    [Fact]
    public void Of_several_offers_with_one_price_the_one_that_was_bought_counts()
    {
        int slots = Own.InventorySlotCount;
        Config.PurchaseProductList.Insert(0, new(new() { productId = 99, inAppProductId = Pack, type = PurchaseProduct.StarterPackage, nameKey = "A21_TXT_010" }));
        Buy();
        Assert.Equal((1, slots), (BuyCount, Own.InventorySlotCount));
    }

    [Fact]
    public void What_the_devices_store_lacks_cannot_be_bought()
    {
        Config.InAppProductList.Clear();
        Assert.Equal(Config.Dic["SHOP_CLOSED"], game.Ask(Begin));
        Assert.DoesNotContain(ClientCommandName.kCommand_PurchaseProductBegin, game.Sent);
    }

    [Fact]
    public void A_completion_that_is_refused_is_told_as_a_failure()
    {
        Begin();
        game.Until(() => game.Saved.Of<PurchaseLog>().Open.Count > 0);
        game.Saved.Of<PurchaseLog>().Open.Clear();
        game.Settle();
        Assert.Equal((Config.Dic["A21_TXT_074"], 0, 0), (Alert, BuyCount, Own.Dia));
    }

    /// <summary>A purchase goes to the server and back twice, and the link breaks on each of these ways.</summary>
    [Fact]
    public void A_link_that_is_lost_at_any_step_pays_what_the_store_has_confirmed_once()
    {
        var paid = new List<int>();
        for (int ways = 0; ways < 6; ways++)
        {
            int before = game.Saved.Self.dia;
            Begin();
            game.Seconds(ways * (float)Cable.Delay);
            game.Frame(ways);
            game.CutLinkInTown();
            paid.Add(game.Saved.Self.dia - before);
            Ui.OnCloseLuxuryMarketPopup();
        }
        Assert.Equal([0, Paid], paid.Distinct().Order());
        int had = Own.Dia;
        Buy();
        Assert.Equal(had + Paid, Own.Dia);
    }

    [Theory]
    [InlineData(false, "A21_TXT_073")]
    [InlineData(true, null)]
    public void A_completion_without_a_reply_is_sent_again_and_pays_once(bool hasArrived, string news)
    {
        const Protocol.ClientCommandName Completion = Protocol.ClientCommandName.kCommand_PurchaseProductComplete;
        if (!hasArrived) game.Realm.Commands.Instead = name => name == Completion ? new Protocol.PurchaseProductCompleteResponseBody() : null;
        Begin();
        game.Until(() => game.Sent.Contains(Completion));
        game.Realm.Commands.Instead = null;
        PeerEngine.Instance.Disconnect();
        game.CutLinkInTown();
        Assert.Equal((Paid, 1, news == null ? null : Config.Dic[news]), (Own.Dia, BuyCount, Alert));
        game.Reenter();
        Assert.Equal(2, game.Sent.Count(name => name == Completion));
    }

    /// <summary>Where it is booked, it may be tomorrow already.</summary>
    [Fact]
    public void A_purchase_begins_no_new_day()
    {
        var (today, booked) = (Own.Date, game.Realm.Now.AddDays(1));
        game.Realm.Commands.Instead = name =>
            name == ClientCommandName.kCommand_PurchaseProductComplete ? new Protocol.PurchaseProductCompleteResponseBody { purchaseTime = booked } : null;
        Buy();
        Assert.Equal((today, 1), (Own.Date, BuyCount));
    }

    [Fact]
    public void A_payment_that_finds_the_link_down_is_reported_after_the_next_entry()
    {
        Begin();
        game.Until(() => Config.ListSendedCommands.Count == 0);
        PeerEngine.Instance.Disconnect();
        game.Until(() => game.Saved.Self.dia > 0);
        game.Seconds(1);
        Assert.Equal((Paid, 1, Config.Dic["A21_TXT_073"]), (Own.Dia, BuyCount, Alert));
        game.AssertAlike();
    }

    [Fact]
    public void A_video_counts_after_its_start_cools_down_and_is_rewarded_three_times_a_day()
    {
        const int Place = VideoPlace.Dungeons;
        int fp = Own.Fp;
        game.Ask(() => Requests.SendAdvertisementComplete(Place), () => Requests.SendAdvertisementRewardReceive(Place));
        Assert.Empty(Config.AccountHeroAdvertisementList);
        for (int video = 0; video < 3; video++)
        {
            Watch(Place);
            if (video == 0) Assert.Equal(Config.Dic["A25_TXT_062"], Watch(Place));
            game.Ask(() => Requests.SendAdvertisementRewardReceive(Place), () => Requests.SendAdvertisementRewardReceive(Place));
            game.Skip(minutes: 11);
        }
        Assert.Equal(fp + 60, Own.Fp);
        game.Restart();
        Assert.Equal(Config.Dic["A25_TXT_061"], Watch(Place));
        game.Skip(days: 1);
        Assert.Null(Watch(Place));
        Assert.Equal((0, 1), (Config.AccountHeroAdvertisementList[0].RewardCount, Config.AccountHeroAdvertisementList[0].ProgressCount));
    }

    [Fact]
    public void Videos_that_overlap_go_to_their_own_offers()
    {
        Ui.SendAdvertisementStart(VideoPlace.FieldOfHonor);
        Watch(VideoPlace.Dungeons);
        Assert.Equal([(3, 1, 0), (4, 0, 1)], Config.AccountHeroAdvertisementList.Select(state => (state.ContentId, state.RewardCount, state.ProgressCount)));
        Assert.Equal(1, Config.FOH.AddChallengeCount);
    }

    [Fact]
    public void A_video_of_the_other_network_counts_too()
    {
        game.Saved.Of<VideosWatched>().Playing[VideoPlace.Dungeons] = Guid.NewGuid();
        Requests.AdmobVidioReward(VideoPlace.Dungeons);
        game.Until(() => Config.AccountHeroAdvertisementList.Count > 0, seconds: 2);
        Assert.Equal(1, Config.AccountHeroAdvertisementList[0].ProgressCount);
    }

    string Watch(int place)
    {
        string told = game.Ask(() => Ui.SendAdvertisementStart(place));
        game.Settle();
        return told;
    }
}
