/*
 * Checks commands to the device and the reports of crashes. A command sends a JSON request through
 * the IDeviceSdk in ConnectionSettings and gets back a number; the answer arrives later as a
 * message to a scene object and finds its command by that number. DesktopSdk answers by itself
 * within a frame, while SilentSdk leaves it to the test. The last tests swap or use the crash
 * report client in the same settings.
 */
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

public sealed class DeviceCommandTests : IDisposable
{
    readonly App app = new();
    readonly List<string> logged = [];

    public DeviceCommandTests()
    {
        // Kept so that a test can check what was logged.
        app.Logged += (_, line) => logged.Add(line);
        PKOmbrik.instance.isNativeBuild = true;
    }

    public void Dispose() => app.Dispose();

    ConnectionSettings Settings => app.Part<ConnectionSettings>();

    /// <summary>Keeps requests and leaves the answers to the test.</summary>
    sealed class SilentSdk : IDeviceSdk
    {
        public List<string> Requests { get; } = [];

        public long Request(string request, string objectName, string methodName)
        {
            Requests.Add(request);
            // Counted after adding, so the first request gets 41 and the second 42. Answers must
            // name these numbers as asyncToken.
            return 40 + Requests.Count;
        }

        public static void Answer(string message) => SceneObject.SendTo("NSApiClient", "OnResponse", message);
    }

    /// <summary>
    /// For an SDK that answers by itself: the command must still be open after Run and be done one
    /// frame later. With SilentSdk the second check would fail.
    /// </summary>
    T Ask<T>(T command) where T : JsonCommand
    {
        command.Run();
        Assert.False(command.IsDone);
        app.Frame(1 / 60f);
        Assert.True(command.IsDone);
        return command;
    }

    [Fact]
    public void Every_command_gets_a_good_answer_on_a_desktop()
    {
        Running.Config.InAppProductList = [];
        var kinds = typeof(JsonCommand).Assembly.GetTypes().Where(t => !t.IsAbstract && t.Name.EndsWith("NACommand")).ToList();
        // Guards against a search that finds too few commands, for example after a change of the
        // name ending, which would let the loop pass without testing much.
        Assert.True(kinds.Count > 30);
        foreach (var kind in kinds)
        {
            // This command's constructor has arguments that may be left out in C#, but
            // Activator.CreateInstance looks for one without parameters.
            var command =
                Ask((JsonCommand)(kind == typeof(StoreKitGetProductsNACommand) ? new StoreKitGetProductsNACommand() : Activator.CreateInstance(kind)));
            Assert.True(command.IsAllOK, command.Trace());
        }
    }

    [Fact]
    public void Stores_and_accounts_refuse_or_fail_when_they_are_told_to()
    {
        var log = new Guid("fbff0000-0000-0000-0000-0000000000ff");
        var bought = Ask(new StoreKitPurchaseNACommand { ProductId = "dia_10", LogId = log });
        // The Base64 form of the id uses - and _ and drops the padding, so plain Base64 wouldn't
        // match.
        Assert.Equal((log.ToString(), "AAD_-wAAAAAAAAAAAAAA_w"), (bought.Response.LogId, bought.LogIdBase64String));

        Settings.DeviceSdk = new DesktopSdk { Stores = OutsideAnswer.Refuse };
        var cancelled = Ask(new StoreKitPurchaseNACommand { LogId = log });
        // Cancelling isn't a failure of the command: IsOK stays true, and the refusal stands in
        // the response's Result.
        Assert.Equal((true, StoreResult.Cancelled, null), (cancelled.IsOK, cancelled.Response.Result, cancelled.Response.LogId));

        Settings.DeviceSdk = new DesktopSdk { Stores = OutsideAnswer.Fail };
        // A failure, in contrast, is named after the response type.
        Assert.Equal("ChargeNAResponse Error", Ask(new ChargeNACommand { PurchaseLogId = log }).FailureName);
    }

    [Fact]
    public void Answers_find_their_command_in_any_order()
    {
        var sdk = new SilentSdk();
        Settings.DeviceSdk = sdk;
        var first = new AdopRewardNACommand { ZoneId = "z", Type = 1 };
        var second = new NativeClientInfoNACommand();
        first.Run();
        second.Run();
        Assert.Equal("""{"cmd":"AdopReward","logId":null,"zoneId":"z","type":1,"url":null,"userAccessToken":null,"serverId":0,"accountHeroId":0}""",
            sdk.Requests[0]);

        // The second command is answered first. The content is JSON packed into a string, and 7.0
        // is accepted for a whole number.
        SilentSdk.Answer("""{"asyncToken":42,"content":"{\"result\":0,\"versionName\":\"3.2\",\"buildNo\":7.0}"}""");
        Assert.Equal((7, false), (second.Response.BuildNo, first.IsDone));
        // A repeated answer to 42 must not spoil the command that is already done.
        SilentSdk.Answer("""{"asyncToken":42,"content":"{\"result\":1}"}""");
        // Content that is an object instead of a string is passed over, and the command goes on
        // waiting.
        SilentSdk.Answer("""{"asyncToken":41,"content":{"result":0}}""");
        Assert.Equal((true, false), (second.IsAllOK, first.IsDone));
        // Now the form is right and the command ends, but with an error, as result 0 alone isn't
        // enough for this one.
        SilentSdk.Answer("""{"asyncToken":41,"content":"{\"result\":0}"}""");
        Assert.Equal(CommandResult.Error, first.Result);
    }

    [Fact]
    public void Without_an_sdk_a_command_is_told_to_the_log_and_never_ends()
    {
        Settings.DeviceSdk = null;
        var command = new OpenHelpNACommand();
        command.Run();
        app.Frame(1);
        // IsAllOK is true even though the command still runs, so it tells nothing about whether an
        // answer has come.
        Assert.Equal((CommandStatus.Running, true), (command.Status, command.IsAllOK));
        Assert.Single(logged);
    }

    [Fact]
    public void Credentials_stay_out_of_traces()
    {
        Settings.DeviceSdk = new SilentSdk();
        var transfer = new UserTransSendNACommand { UserAccessToken = "hidden" };
        transfer.Run();
        // The secret is in both the request and the answer, and the trace must leave out both. The
        // visible name shows that the trace isn't merely empty.
        SilentSdk.Answer("""{"asyncToken":41,"content":"{\"result\":0,\"users\":[{\"rirarovevPrivateKey\":\"hidden\",\"name\":\"seen\"}]}"}""");
        Assert.DoesNotContain("hidden", transfer.Trace());
        Assert.Contains("seen", transfer.Trace());
    }

    [Fact]
    public void Prices_of_the_store_reach_the_price_list_of_that_store()
    {
        var product = new InAppProduct(new() { inAppProductKey = "dia_10" });
        product.InAppProductPriceList.AddRange([new(new() { storeType = 1 }), new(new() { storeType = 2, priceString = "$9" })]);
        Running.Config.InAppProductList = [product];
        Assert.True(Ask(new StoreKitGetProductsNACommand("dia_10")).IsAllOK);
        // The desktop store's price goes to the entry with store type 1; the other store keeps its
        // $9.
        Assert.Equal(["$0.00", "$9"], product.InAppProductPriceList.Select(p => p.PriceString));
        // One unknown key makes the whole command fail, even beside a known one.
        Assert.Equal(CommandResult.Error, Ask(new StoreKitGetProductsNACommand("dia_10", "unknown")).Result);
    }

    // --- Reports ---

    sealed class Reports : List<CrashReport>, ICrashReportClient
    {
        public void Send(CrashReport report) => Add(report);
    }

    [Fact]
    public void Errors_are_reported_once_play_has_begun()
    {
        var reports = new Reports();
        Settings.CrashReports = reports;
        var reporter = new SceneObject("CrashReport").Add<CrashReportInit>();
        // Registered before reporting is switched on, so the error that follows must not be sent.
        reporter.RegisterLogCallBack();
        Log.Error("too early");
        reporter.UseCrashReport(true);
        reporter.SetCrashReportClientUser(3, 12345);
        // Registering twice must not double the report, which Assert.Single checks below.
        reporter.RegisterLogCallBack();
        reporter.RegisterLogCallBack();
        Log.Warning("no error");
        Log.Exception(new InvalidOperationException("broken"), "Somewhere");
        var report = Assert.Single(reports);
        Assert.Equal(("269_3.2.65", "S3 : 12345"), (report.ApplicationVersion, report.User));
        Assert.StartsWith("Somewhere: ", report.Message);
    }

    [Fact]
    public void Reports_are_kept_in_a_file_when_no_service_takes_them()
    {
        // Uses the client that is set from the start, which writes to crashes.txt in the data
        // folder.
        Settings.CrashReports.Send(new("1", "S1 : 2", "message", "trace"));
        Assert.Contains("message\ntrace", File.ReadAllText(Path.Combine(app.DataFolder, "crashes.txt")));
    }
}
