using System.Text.Json.Nodes;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class PurchaseTests : IDisposable
{
    readonly App app = new();
    readonly ListeningSdk sdk = new();

    public PurchaseTests()
    {
        app.Part<ConnectionSettings>().DeviceSdk = sdk;
        PKOmbrik.instance.isNativeBuild = true;
        Config.CurrentUser = new();
        Config.SelectedPlayCharacter = new() { CharacterAccountId = 7 };
        Config.GameConfig = new() { ServerTime = new(2026, 3, 7, 23, 59, 0) };
        var price = new InAppProductPrice(new() { storeType = 1, priceString = "₩1,200" });
        Config.InAppProductList = [new(new() { inAppProductId = 5, inAppProductKey = "dia_10" }) { InAppProductPriceList = { price } }];
        Config.TrackingLocationList =
        [
            new("revenue", "r", "", true), new("Buyer", "b", "all", true), new("Tutorial", "", "t", false), new("Silent", "", "", false),
        ];
    }

    public void Dispose() => app.Dispose();

    /// <summary>The desktop's SDK, with what it was asked.</summary>
    sealed class ListeningSdk : IDeviceSdk
    {
        readonly DesktopSdk failing = new() { Stores = OutsideAnswer.Fail };

        public DesktopSdk Inner { get; } = new();
        public List<string> Asked { get; } = [];
        public bool IsDown { get; set; }

        public long Request(string request, string objectName, string methodName)
        {
            var asked = JsonNode.Parse(request);
            Asked.Add((string)asked["cmd"] == "SendTracking" ? $"{asked["locationId"]} {asked["token"]} {asked["value"]}".Trim() : (string)asked["cmd"]);
            return IsDown ? failing.Request("""{"cmd":"Charge"}""", objectName, methodName) : Inner.Request(request, objectName, methodName);
        }
    }

    string[] Asked()
    {
        for (int i = 0; i < 3; i++) app.Frame(1 / 60f);
        string[] asked = [.. sdk.Asked];
        sdk.Asked.Clear();
        return asked;
    }

    [Theory]
    [InlineData(EnServiceMode.Vadu, OutsideAnswer.Accept, ReturnValue.Purchase_Complete, null)]
    [InlineData(EnServiceMode.Vadu, OutsideAnswer.Refuse, ReturnValue.Purchase_Cancel, null)]
    [InlineData(EnServiceMode.Vadu, OutsideAnswer.Fail, ReturnValue.Purchase_Fail, "StoreKitPurchase isn't available.")]
    [InlineData(EnServiceMode.Rirarovev, OutsideAnswer.Accept, ReturnValue.Purchase_Complete, null)]
    [InlineData(EnServiceMode.Rirarovev, OutsideAnswer.Fail, ReturnValue.Purchase_Fail, "Charge isn't available.")]
    public void A_purchase_ends_as_the_store_says(EnServiceMode mode, OutsideAnswer answer, ReturnValue outcome, string message)
    {
        Config.ServiceMode = mode;
        sdk.Inner.Stores = answer;
        Config.PurchaseProduct(5, Guid.NewGuid());
        Assert.Equal(ReturnValue.None, Config.LastestReturnValue);
        Assert.Equal([mode == EnServiceMode.Vadu ? "StoreKitPurchase" : "Charge"], Asked());
        Assert.Equal((outcome, message), (Config.LastestReturnValue, Config.LastestErrorMessage));
        // Nobody was told yet: that is left for later.
        Assert.Equal(mode == EnServiceMode.Vadu && outcome != ReturnValue.Purchase_Complete, Config.IsSendedAdjustRevenue);
    }

    [Fact]
    public void With_an_offerwall_a_purchase_is_reported_at_once()
    {
        Config.SystemSettingList["offerwall_aos"] = "key";
        Config.PurchaseProduct(5, Guid.NewGuid());
        Assert.Equal(["StoreKitPurchase", "revenue r 1200", "Buyer b", "Buyer all"], Asked());
        Assert.True(Config.IsSendedAdjustRevenue);
    }

    [Fact]
    public void Some_points_are_reported_once_ever_buyers_once_a_day_and_others_always()
    {
        void PassAll()
        {
            foreach (string point in (string[])["Tutorial", "Buyer", "revenue", "Silent", "nowhere"]) Config.SendTrackEvent(point);
        }
        PassAll();
        Assert.Equal(["Tutorial t", "Buyer b", "revenue r", "Buyer all"], Asked());
        Assert.False(app.Preferences.Has("Silent"));
        PassAll();
        Assert.Equal(["revenue r"], Asked());
        Config.GameConfig.ServerTime = new(2026, 3, 8);
        PassAll();
        Assert.Equal(["Buyer b", "revenue r", "Buyer all"], Asked());
    }

    [Fact]
    public void The_second_token_of_a_failed_report_follows_the_next_one_that_succeeds()
    {
        sdk.IsDown = true;
        Config.SendTrackEvent("Buyer");
        Assert.Equal(["Buyer b"], Asked());
        sdk.IsDown = false;
        Config.SendTrackEvent("revenue");
        Assert.Equal(["revenue r", "Buyer all"], Asked());
    }

    [Theory]
    [InlineData(null, "3, 21, 0, 4, +09:00")]
    [InlineData("ko", "3, 21, 0, 4, +09:00, ko")]
    public void The_offerwall_learns_who_plays(string language, string groups)
    {
        string told = null;
        app.Logged += (_, line) => told = line;
        Config.SystemSettingList["offerwall_aos"] = "key";
        (Config.SelectedVirtualServerId, Config.SelectedServerId, Config.SelectedServerTimeZone) = (2, 4, "+09:00");
        Config.SelectedPlayCharacter = new() { CharacterAccountId = 52, CharacterId = 21, Tradition = 1, Level = 5, VIPLevel = 3 };
        if (language != null) app.Preferences.Set(PreferenceKeys.Language, language);
        Config.InitOfferwall();
        Asked();
        Config.SetOfferwallUser();
        Assert.Equal($"Offerwall: user 2:52, level 105, groups {groups}", told);
        Asked();
        Assert.Equal("freecharge", Config.PlacementFreeCharge.Name);
    }

    [Fact]
    public void Offers_are_asked_for_once_until_they_come()
    {
        var offerwall = app.Part<Offerwall>();
        int asked = 0;
        offerwall.RequestFailed += _ => asked++;
        offerwall.Connect("key");
        Config.SetOfferwallPlacementEvent();
        Asked();
        var placement = Config.PlacementFreeCharge = new("freecharge");
        Assert.False(Config.ShowOfferwallPlacement(placement));
        Assert.False(Config.ShowOfferwallPlacement(placement));
        Asked();
        Assert.Equal(1, asked);

        offerwall.HasOffers = true;
        Assert.False(Config.ShowOfferwallPlacement(placement));
        Asked();
        Assert.True(Config.ShowOfferwallPlacement(placement));
    }
}
