using System.Globalization;
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;
using Zererizoz.Protocol;

namespace Zererizoz;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    public const string Help = """
        Usage: ./play [option]...
          --full-screen       begin without a window's frame (F11 or Alt+Enter switches)
          --size 1280x720     the window's size
          --data FOLDER       keep settings, sign-in and heroes there
          --serve PORT        run the realm on its own, without a window, for players at this machine; it takes the next port, too
          --realm ADDRESS     play in the realm whose gate has this address
          --accounts ANSWER   what Google, Apple and Facebook say to a sign-in: accept, refuse or fail
          --stores ANSWER     how purchases and videos end: accept, refuse or fail
          --log               print the whole log, not only warnings and errors
          --viewer            look at heroes and monsters, their movements and effects, instead of playing
          --show BUNDLE/NAME  show a template or a scene instead of playing
          --picture FILE      save a picture as PNG and end
          --frames N          how many frames to play before the picture (60)
          --script FILE       play by a script: lines like "press Canvas/MainLobby/GameStart"
          --watch             play the script at a player's pace
        ZERERIZOZ_PASSPHRASE in the environment replaces the passphrase that the game shares with its auth server.
        """;

    int width = 1280, height = 720, frames = 60;
    string pictureFile, scriptFile;
    bool isWatched;
    OutsideAnswer accounts, stores;

    public bool WantsHelp { get; private set; }
    public bool IsFullScreen { get; private set; }
    public bool WantsLog { get; private set; }
    public bool WantsViewer { get; private set; }

    public string Passphrase { get; } = FromEnvironment("ZERERIZOZ_PASSPHRASE") ?? AuthCipher.UsualPassphrase;

    /// <summary>Where a realm on its own lets players in; none to play.</summary>
    public int? ServedPort { get; private set; }

    /// <summary>Stays the same as well, so that games find a realm again that has started anew.</summary>
    public int ServedLinkPort => ServedPort is > 0 and var port ? port + 1 : 0;

    /// <summary>The gate of a realm elsewhere; none to bring an own one.</summary>
    public string RealmAddress { get; private set; }

    public string DataFolder { get; private set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Zererizoz");

    /// <summary>The template or scene to show; none to play.</summary>
    public string Shown { get; private set; }

    /// <summary>Who of this process writes to the data folder.</summary>
    public string[] FolderUsers => ServedPort != null ? ["realm"] : Shown != null ? [] : RealmAddress != null ? ["game"] : ["realm", "game"];

    public static bool TryRead(string[] arguments, out Options options, out string message)
    {
        options = new();
        message = null;
        for (int i = 0; i < arguments.Length; i++)
        {
            string name = arguments[i], value = i + 1 < arguments.Length ? arguments[i + 1] : "";
            if (options.Take(name)) continue;
            if (options.Take(name, value)) i++;
            else message ??= $"\"{name} {value}\" is no option.\n{Help}";
        }
        return message == null;
    }

    bool Take(string name)
    {
        switch (name)
        {
            case "--help" or "-h": return WantsHelp = true;
            case "--watch": return isWatched = true;
            case "--full-screen": return IsFullScreen = true;
            case "--viewer": return WantsViewer = true;
            case "--log": return WantsLog = true;
            default: return false;
        }
    }

    bool Take(string name, string value)
    {
        switch (name)
        {
            case "--picture" when value != "":
                pictureFile = value;
                return true;
            case "--realm" when Uri.IsWellFormedUriString(value, UriKind.Absolute):
                RealmAddress = value;
                return true;
            case "--serve" when ushort.TryParse(value, CultureInfo.InvariantCulture, out ushort port) && port < ushort.MaxValue:
                ServedPort = port;
                return true;
            case "--accounts":
                return TryAnswer(value, out accounts);
            case "--stores":
                return TryAnswer(value, out stores);
            case "--data" when value != "":
                DataFolder = value;
                return true;
            case "--script" when File.Exists(value):
                scriptFile = value;
                return WantsLog = true;
            case "--show" when value.Contains('/'):
                Shown = value;
                return true;
            case "--frames":
                return TryNumber(value, out frames);
            case "--size":
                var parts = value.Split('x');
                return parts.Length == 2 && TryNumber(parts[0], out width) && TryNumber(parts[1], out height);
            default:
                return false;
        }
    }

    static bool TryNumber(string text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number) && number is > 0 and <= 100_000;

    static bool TryAnswer(string text, out OutsideAnswer answer) => Enum.TryParse(text, ignoreCase: true, out answer) && Enum.IsDefined(answer);

    /// <returns>the first of the variables that is set; none if none is.</returns>
    static string FromEnvironment(params string[] names) =>
        names.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value));

    /// <summary>The game runs in the invariant culture, so only the environment knows the player's language.</summary>
    public DesktopSdk ForDevice(string gateAddress) => new()
    {
        GateServerApiUrl = gateAddress,
        Locale = FromEnvironment("LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG") ?? "",
        Accounts = accounts,
        Stores = stores,
    };

    /// <summary>A realm in another process can't be hurried.</summary>
    bool IsRealTime => isWatched || RealmAddress != null || (pictureFile ?? scriptFile) == null;

    /// <returns>the program's exit code.</returns>
    public int RunWindow(App app)
    {
        var script = scriptFile == null ? null : new PlayScript(app, scriptFile, IsRealTime);
        int code = DesktopWindow.Run(app, ForWindow(app, script));
        return script is { IsStuck: true } ? 1 : code;
    }

    WindowOptions ForWindow(App app, PlayScript script) => new()
    {
        Icon = app.Resources.Load<Sprite>("common/window_icon")?.Texture,
        Width = width,
        Height = height,
        OpensBrowser = scriptFile == null,
        FrameLength = IsRealTime ? null : 1 / 60f,
        Script = script != null ? script.Play : pictureFile != null ? SavePicture : null,
    };

    IEnumerable<int> SavePicture(DesktopWindow window)
    {
        yield return frames - 1;
        window.SavePicture(pictureFile);
    }
}
