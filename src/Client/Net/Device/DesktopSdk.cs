using System.Text.Json.Nodes;

namespace Zererizoz.Client;

/// <summary>What somebody outside the game says: yes; the player cancelled; something went wrong.</summary>
public enum OutsideAnswer { Accept, Refuse, Fail }

/// <summary>
/// Stands in for the device's SDK where there is none. It answers every command in a later frame, so nothing waits for
/// ever. Nobody is charged, tracked or shown a page.
/// </summary>
public sealed class DesktopSdk : IDeviceSdk
{
    readonly Queue<(long Frame, Action Deliver)> answers = new();
    long lastToken;
    bool pushEnabled = true;
    string player;

    /// <summary>What the account providers answer.</summary>
    public OutsideAnswer Accounts { get; set; }

    /// <summary>How purchases and videos end.</summary>
    public OutsideAnswer Stores { get; set; }

    public string GateServerApiUrl { get; set; } = "http://localhost/gate";

    /// <summary>The folder of the bundles, with a "/" at its end.</summary>
    public string AssetBundlePath { get; set; } = "";

    /// <summary>The player's language as the system names it, such as "ko_KR.UTF-8"; of several, with ":" between them, the first counts.</summary>
    public string Locale { get; set; } = "en_US";

    public long Request(string request, string objectName, string methodName)
    {
        if (lastToken == 0)
        {
            App.Current.Each(Phase.Input, Deliver);
            player = Identity(App.Current);
        }
        long token = ++lastToken;
        string content = Answer(JsonDataUtil.Parse(request)).ToJsonString();
        string message = new JsonObject { ["asyncToken"] = token, ["content"] = content }.ToJsonString();
        answers.Enqueue((Clock.FrameCount, () => SceneObject.SendTo(objectName, methodName, message)));
        return token;
    }

    /// <summary>
    /// Who the player is to Google and the others: each data folder is somebody of his own. All were "player" once. A folder of
    /// that time, which has its texts already, says so first, and the realm finds by it what he had.
    /// </summary>
    static string Identity(App app)
    {
        var store = app.ProtectedStore;
        if (!store.Has(PreferenceKeys.DesktopPlayer))
            store.Set(PreferenceKeys.DesktopPlayer, (app.Preferences.Has(PreferenceKeys.ClientText) ? "player/" : "") + Guid.NewGuid());
        return store.Get(PreferenceKeys.DesktopPlayer);
    }

    void Deliver()
    {
        while (answers.TryPeek(out var answer) && answer.Frame < Clock.FrameCount) answers.Dequeue().Deliver();
    }

    JsonObject Answer(JsonObject request)
    {
        string command = request.Get<string>("cmd");
        var outside = AskedBy(command);
        if (outside == OutsideAnswer.Refuse) return new() { ["result"] = StoreResult.Cancelled, ["errMsg"] = "cancelled" };
        if (outside == OutsideAnswer.Fail) return new() { ["result"] = 1, ["errMsg"] = $"{command} isn't available." };
        var answer = Accept(command, request);
        answer["result"] = 0;
        return answer;
    }

    OutsideAnswer AskedBy(string command) => command switch
    {
        "LoginWithApple" or "LoginWithFacebook" or "LoginWithGoogle" or "LoginWithRirarovev" => Accounts,
        "StoreKitPurchase" or "Charge" or "AdmobVidioReward" or "AdopReward" => Stores,
        _ => OutsideAnswer.Accept,
    };

    /// <summary>What a command's reply has beside its result. Most have nothing.</summary>
    JsonObject Accept(string command, JsonObject request) => command switch
    {
        "AuthServerInfo" => new()
        {
            ["platformId"] = (int)EnPlatformID.ANDROID,
            ["serviceCode"] = (int)EnServiceCode.US,
            ["serviceMode"] = (int)EnServiceMode.Vadu,
            ["gateServerApiUrl"] = GateServerApiUrl,
            ["assetBundlePath"] = AssetBundlePath,
            ["exChange"] = false,
            ["moneyType"] = 0,
        },
        "NativeClientInfo" => new() { ["versionName"] = Config.VersionName, ["buildNo"] = Config.VersionCode },
        "SystemLanguage" => Language(Locale.Split(':', '.', '@')[0]),
        "ServerList" => new() { ["serverList"] = "" },
        "AccessAuthority" => new() { ["checkpermission"] = "true" },
        "IsVisibleFriend" => new() { ["isVisibleFriend"] = true },
        "GetPush" => new() { ["pushEnabled"] = pushEnabled },
        "TogglePush" => new() { ["pushEnabled"] = pushEnabled = !pushEnabled },
        "Clipboard" => new() { ["isTextCapy"] = Copy(request.Get<string>("couponText")) },
        "FirebaseDynamicLink" => new() { ["isTextCapy"] = Copy(request.Get<string>("content")) },
        "LoginWithApple" => new() { ["appleUserId"] = $"apple-{player}" },
        "LoginWithFacebook" => new() { ["facebookAppId"] = "desktop", ["facebookUserId"] = $"facebook-{player}" },
        "LoginWithGoogle" => new() { ["googleUserId"] = $"google-{player}" },
        "LoginWithRirarovev" => new() { ["rirarovevUserId"] = $"publisher-{player}", ["rirarovevPrivateKey"] = "desktop" },
        "StoreKitGetProducts" => new() { ["products"] = Prices(request.Get<string>("products")) },
        "StoreKitPurchase" => new() { ["logId"] = request.Get<string>("developerPayload"), ["skuDetails"] = "{}" },
        "Charge" => new() { ["logId"] = request.Get<string>("logId") },
        "AdopReward" => new() { ["completed"] = true },
        _ => [],
    };

    static JsonObject Language(string withCountry) => new() { ["SystemLanguage"] = withCountry.Split('_')[0], ["values"] = withCountry };

    static bool Copy(string text)
    {
        App.Current.Ui.Clipboard.Write(text ?? "");
        return true;
    }

    static JsonArray Prices(string products) =>
        [.. products.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(p => new JsonObject { ["productId"] = p, ["price"] = "$0.00" })];
}
