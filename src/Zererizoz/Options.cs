using System.Globalization;
using Zererizoz.Client;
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

    /// <summary>A served realm takes the next port, too.</summary>
    const int LastPort = ushort.MaxValue - 1;

    const int LongestSide = 16_384, MostFrames = 100_000;
    const string Answers = "the answers are accept, refuse and fail";

    int width = 1280, height = 720, frames = 60;
    OutsideAnswer accounts, stores;

    public bool WantsHelp { get; private set; }
    public bool IsFullScreen { get; private set; }
    public bool WantsLog { get; private set; }
    public bool WantsViewer { get; private set; }

    /// <summary>The script is played at a player's pace.</summary>
    public bool IsWatched { get; private set; }

    /// <summary>Of the window.</summary>
    public (int Width, int Height) Size => (width, height);

    /// <summary>By which the game is played; none for a player.</summary>
    public string ScriptFile { get; private set; }

    /// <summary>The picture after which the game ends; none to go on.</summary>
    public string PictureFile { get; private set; }

    public int FramesBeforePicture => frames;

    public string Passphrase { get; } = FromEnvironment("ZERERIZOZ_PASSPHRASE") ?? AuthCipher.UsualPassphrase;

    /// <summary>Where a realm on its own lets players in; none to play.</summary>
    public int? ServedPort { get; private set; }

    /// <summary>Stays the same as well, so that games find a realm again that has started anew.</summary>
    public int ServedLinkPort => ServedPort is > 0 and var port ? port + 1 : 0;

    /// <summary>The gate of a realm elsewhere; none to bring an own one.</summary>
    public string RealmAddress { get; private set; }

    /// <summary>Nothing asks for the usual one, or makes it, unless it is needed: the player's home may be closed to him.</summary>
    public string DataFolder { get; private set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Zererizoz");

    /// <summary>What belongs to the server that is played with lies there.</summary>
    public string FindServerFolder() => Shown != null ? DataFolder : ServerFolder.Find(DataFolder, RealmAddress);

    /// <summary>The template or scene to show; none to play.</summary>
    public string Shown { get; private set; }

    /// <summary>Who of this process writes to the data folder.</summary>
    public string[] FolderUsers => ServedPort != null ? ["realm"] : Shown != null ? [] : RealmAddress != null ? ["game"] : ["realm", "game"];

    public static bool TryRead(string[] arguments, out Options options, out string message)
    {
        (options, message) = (new(), null);
        for (int i = 0; i < arguments.Length && message == null; i++)
        {
            string name = arguments[i], value = arguments.ElementAtOrDefault(i + 1) ?? "";
            if (options.Take(name)) continue;
            bool isMissing = value == "" || value.StartsWith("--", StringComparison.Ordinal);
            if (options.FaultOf(name, isMissing ? "" : value) is { } fault) message = isMissing ? $"{name}: {fault}" : $"{name} {value}: {fault}";
            i++;
        }
        return message == null;
    }

    bool Take(string name)
    {
        switch (name)
        {
            case "--help" or "-h": return WantsHelp = true;
            case "--watch": return IsWatched = true;
            case "--full-screen": return IsFullScreen = true;
            case "--viewer": return WantsViewer = true;
            case "--log": return WantsLog = true;
            default: return false;
        }
    }

    /// <summary>Takes an option that has a value.</summary>
    /// <returns>null if it could be taken; otherwise why not.</returns>
    string FaultOf(string name, string value)
    {
        switch (name)
        {
            case "--picture":
                PictureFile = value;
                return PictureFault(value);
            case "--realm":
                RealmAddress = value;
                return Uri.TryCreate(value, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
                    ? null : "a realm's address looks like http://127.0.0.1:4520/gate";
            case "--serve":
                ServedPort = TryNumber(value, 0, LastPort, out int port) ? port : null;
                return ServedPort != null ? null : $"a port is at most {LastPort}, and 0 takes a free one";
            case "--accounts":
                return TryAnswer(value, out accounts) ? null : Answers;
            case "--stores":
                return TryAnswer(value, out stores) ? null : Answers;
            case "--data":
                DataFolder = value;
                return value != "" ? null : "name a folder";
            case "--script":
                (ScriptFile, WantsLog) = (value, true);
                return value == "" ? "name a file" : File.Exists(value) ? null : $"{value} doesn't exist";
            case "--show":
                Shown = value;
                return value.Contains('/') ? null : "name a bundle and what to show of it, such as gui_guild/PanelPopupGuild";
            case "--frames":
                return TryNumber(value, 1, MostFrames, out frames) ? null : $"a number from 1 to {MostFrames} is needed";
            case "--size":
                var sides = value.Split('x');
                return sides.Length == 2 && TryNumber(sides[0], 1, LongestSide, out width) && TryNumber(sides[1], 1, LongestSide, out height)
                    ? null : $"a size looks like 1280x720, and no side is longer than {LongestSide}";
            default:
                return $"there is no such option\n{Help}";
        }
    }

    static bool TryNumber(string text, int least, int most, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number) && number >= least && number <= most;

    static bool TryAnswer(string text, out OutsideAnswer answer) => Enum.TryParse(text, ignoreCase: true, out answer) && Enum.IsDefined(answer);

    /// <summary>Tries it out: nobody wants to wait for a picture that can't be saved.</summary>
    static string PictureFault(string file)
    {
        if (!file.EndsWith(".png", StringComparison.OrdinalIgnoreCase)) return "a picture's name ends in .png";
        try
        {
            bool isNew = !File.Exists(file);
            File.OpenWrite(file).Dispose();
            if (isNew) File.Delete(file);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return $"no picture can be saved there: {e.Message}";
        }
    }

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
}
