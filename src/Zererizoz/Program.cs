using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz;

static class Program
{
    public static int Main(string[] arguments)
    {
        ClosableTerminal.Use();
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
        using var folder = FolderLock.Take(options.DataFolder, options.FolderUsers, out message);
        if (folder == null)
        {
            Console.Error.WriteLine(message);
            return 1;
        }
        try
        {
            return options.ServedPort != null ? ServedRealm.Run(options) : Play(options);
        }
        catch (SaveException e)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    static int Play(Options options)
    {
        using var app = new App(options.FindServerFolder(), options.DataFolder) { Chance = new() };
        app.Logged += (kind, text) =>
        {
            if (kind != LogKind.Info) Console.Error.WriteLine(text);
            else if (options.WantsLog) Console.WriteLine(text);
        };
        app.Display.IsFullScreen = options.IsFullScreen;
        if (options.Shown != null)
        {
            if (Showcase.Show(app, options.Shown)) return new Showing(app, options).Run();
            Console.Error.WriteLine($"There is no template or scene {options.Shown}.");
            return 1;
        }
        app.Part<ConnectionSettings>().AuthPassphrase = options.Passphrase;
        using var realm = options.RealmAddress == null ? new OwnRealm(app) : null;
        StartGame(app, options.ForDevice(options.RealmAddress ?? realm.GateAddress), options.WantsViewer);
        return new Showing(app, options).Run();
    }

    public static void StartGame(App app, DesktopSdk device, bool asViewer = false)
    {
        app.Part<ConnectionSettings>().DeviceSdk = device;
        Game.SetUp(app);
        if (asViewer) app.Scenes.Load(CharacterMonitor.SceneName);
        else app.Scenes.Load(0);
    }
}
