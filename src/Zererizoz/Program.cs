using System.Globalization;
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

namespace Zererizoz;

static class Program
{
    static int Main(string[] arguments)
    {
        if (!Options.TryRead(arguments, out var options, out string message))
        {
            Console.Error.WriteLine(message);
            return 2;
        }
        if (options.WantsHelp)
        {
            Console.WriteLine(Options.Help);
            return 0;
        }
        using var app = new App(options.DataFolder);
        app.Logged += (kind, text) => (kind == LogKind.Info ? Console.Out : Console.Error).WriteLine(text);
        app.Display.IsFullScreen = options.IsFullScreen;
        if (options.Shown != null)
        {
            Showcase.Show(app, options.Shown);
            return Window.Run(app, options.ForWindow(app));
        }
        using var realm = options.RealmAddress == null ? new OwnRealm(app) : null;
        StartGame(app, options.RealmAddress ?? realm.GateAddress);
        return Window.Run(app, options.ForWindow(app));
    }

    public static void StartGame(App app, string gateAddress)
    {
        app.Part<ConnectionSettings>().DeviceSdk = new DesktopSdk
        {
            GateServerApiUrl = gateAddress,
            Language = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName,
        };
        Game.SetUp(app);
        app.Scenes.Load(0);
    }
}
