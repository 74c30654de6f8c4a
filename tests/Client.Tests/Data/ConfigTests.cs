using System.Text;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class ConfigTests : IDisposable
{
    readonly App app = new();
    readonly List<string> logged = [];

    public ConfigTests() => app.Logged += (_, line) => logged.Add(line);
    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("ko", EnServerLanguage.Korean)]
    [InlineData("bas", EnServerLanguage.Basque)]
    [InlineData("iw", EnServerLanguage.Hebrew)]
    [InlineData("hu", EnServerLanguage.Hungarian)]
    [InlineData("KO", EnServerLanguage.English)]
    [InlineData("he", EnServerLanguage.English)]
    [InlineData(null, EnServerLanguage.English)]
    public void Devices_name_languages_in_their_own_way(string code, EnServerLanguage language)
    {
        Assert.Equal(language, Config.ConvertToServerLanguage(code));
        Assert.Equal(language == EnServerLanguage.English ? "en" : code, Config.ConvertToDeviceLanguage(language));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(43)]
    public void A_language_without_code_is_English(int language) =>
        Assert.Equal("en", Config.ConvertToDeviceLanguage((EnServerLanguage)language));

    [Theory]
    [InlineData(13, 1250, "12.5%")]
    [InlineData(30, 7, "0.07%")]
    [InlineData(-1, 10000, "100%")]
    [InlineData(5, 12345, "12,345")]
    [InlineData(14, 999.6f, "1,000")]
    public void Attribute_values_are_rates_or_amounts(int attrId, float value, string shown) =>
        Assert.Equal(shown, Config.FormatAttributeValue(attrId, value));

    [Theory]
    [InlineData(-5, 1)]
    [InlineData(0, 0)]
    [InlineData(99, 1)]
    [InlineData(100, 2)]
    [InlineData(799, 5)]
    [InlineData(800, 6)]
    public void Killing_other_heroes_leads_down_step_by_step(int pkPoints, int step)
    {
        Config.ChaoticStepList = [.. Enumerable.Range(0, 7).Select(id => new ChaoticStep(new() { chaoticStepId = id }))];
        Assert.Equal(step, Config.GetChaoticStep(pkPoints).ChaoticStepId);
    }

    [Fact]
    public void A_bundle_is_found_by_its_name_before_others_with_the_word_in_theirs()
    {
        Config.VersionList = ["Android/`gui_pet_icons`4", "Android/`gui_pet`12"];
        Assert.Null(Config.GetAssetBundle("gui_pet"));
        Config.SystemSettingList["assetBundleUrl"] = "http://files/";
        Config.AssetBundleVersion = "1/";
        Config.AssetBundleRefList[("http://files/Android/1/gui_pet_icons", 4)] = NewBundle("icon");
        Assert.Null(Config.GetAssetBundleFromDic("gui_pet"));
        Config.AssetBundleRefList[("http://files/Android/1/gui_pet", 12)] = NewBundle("window");

        Assert.Equal("window", Config.LoadBundleAsset<string>("gui_pet", "what"));
        Assert.Equal("icon", Config.LoadBundleAsset<string>("pet_ic", "what"));

        Config.Unload("http://files/Android/1/gui_pet", 12);
        Assert.Null(Config.LoadBundleAsset<string>("gui_pet", "what"));
        Assert.Null(Config.LoadBundleAsset<string>("pet_ic", "else"));
        Assert.Equal(["Cannot Find Bundle :: Bundle Name :gui_pet", "Cannot Find Assset :: Bundle Name : pet_ic :: Asset Name : else"], logged);
    }

    Bundle NewBundle(string content)
    {
        var writer = new BundleWriter();
        writer.Add("text", "what", Encoding.UTF8.GetBytes(content));
        string path = Path.Combine(app.DataFolder, content);
        writer.Save(path);
        return app.Bundles.OpenFile(path);
    }

    [Fact]
    public void Texts_learn_to_shrink_once()
    {
        var window = new SceneObject("Canvas");
        var text = new SceneObject("Text", window) { Active = false }.Add<Text>();
        text.FontSize = 30;
        Config.SetFontIntro();
        text.FontSize = 40;
        Config.SetFontIntro();
        Assert.Equal((true, 30, 2), (text.FitsBest, text.BestFitMax, text.BestFitMin));
    }

    [Fact]
    public void Time_goes_on_from_the_last_answer_of_the_server()
    {
        var noon = new DateTime(2026, 1, 1, 12, 0, 0);
        var clock = new GameConfig { ServerTime = noon };
        for (int i = 0; i < 8; i++) app.Frame(0.25f);
        Assert.Equal(noon.AddSeconds(2), clock.GetCurrentServerTime());

        clock.ServerTime = noon.AddMinutes(1);
        clock.RealtimeSinceStartup = Clock.RealNow;
        app.Frame(0.25f);
        Assert.Equal(noon.AddSeconds(60.25), clock.GetCurrentServerTime());
    }

    [Fact]
    public void Uses_of_a_day_are_forgotten_on_the_next()
    {
        const int GoldBars = 20;
        Config.Dic["bars"] = "Gold bars";
        Config.ItemTypeList = [new(new() { itemType = GoldBars, nameKey = "bars", dailyUseMaxCount = 5 })];
        Config.VIPLevelList = [];
        Config.SelectedPlayCharacter = new();
        Config.GameConfig = new() { ServerTime = new(2026, 1, 1, 23, 59, 59) };
        Assert.Equal(5, Config.GetItemTypeRemainCount(GoldBars));
        Assert.Equal(2, Config.AddItemTypeUseCount(new(2026, 1, 1, 8, 0, 0), GoldBars, 3));
        Assert.Equal(1, Config.AddItemTypeUseCount(new(2026, 1, 1), GoldBars, 1));
        Assert.Equal(1, Config.GetItemTypeRemainCount(GoldBars));
        for (int i = 0; i < 8; i++) app.Frame(0.25f);
        Assert.Equal(5, Config.GetItemTypeRemainCount(GoldBars));
        Assert.Equal(0, Config.GetItemTypeRemainCount(21));
    }
}
