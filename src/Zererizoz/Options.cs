using System.Globalization;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

namespace Zererizoz;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    public const string Help = """
        Usage: ./play [option]...
          --full-screen     begin without a window's frame (F11 or Alt+Enter switches)
          --size 1280x720   the window's size
          --realm ADDRESS   play in the realm whose gate has this address
          --data FOLDER     keep settings, sign-in and heroes there
          --show BUNDLE/NAME  show a template or a scene instead of playing
          --picture FILE    save a picture as PNG and end
          --frames N        how many frames to play before the picture (60)
          --script FILE     play by a script: lines like "press Canvas/MainLobby/GameStart"
        """;

    int width = 1280, height = 720, frames = 60;
    string pictureFile, scriptFile;

    public bool WantsHelp { get; private set; }
    public bool IsFullScreen { get; private set; }

    /// <summary>The gate of a realm elsewhere; none to bring an own one.</summary>
    public string RealmAddress { get; private set; }

    public string DataFolder { get; private set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Zererizoz");

    /// <summary>The template or scene to show; none to play.</summary>
    public string Shown { get; private set; }

    public static bool TryRead(string[] arguments, out Options options, out string message)
    {
        options = new();
        message = null;
        for (int i = 0; i < arguments.Length; i++)
        {
            string name = arguments[i], value = i + 1 < arguments.Length ? arguments[i + 1] : "";
            if (options.Take(name)) continue;
            if (options.Take(name, value)) i++;
            else message = $"\"{name} {value}\" is no option.\n{Help}";
        }
        return message == null;
    }

    bool Take(string name)
    {
        switch (name)
        {
            case "--help" or "-h": return WantsHelp = true;
            case "--full-screen": return IsFullScreen = true;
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
            case "--data" when value != "":
                DataFolder = value;
                return true;
            case "--script" when File.Exists(value):
                scriptFile = value;
                return true;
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

    public WindowOptions ForWindow(App app) => new()
    {
        Width = width,
        Height = height,
        OpensBrowser = scriptFile == null,
        FrameLength = pictureFile == null && scriptFile == null ? null : 1 / 60f,
        Script = scriptFile != null ? new PlayScript(app, scriptFile, isRealTime: RealmAddress != null).Play : pictureFile != null ? SavePicture : null,
    };

    IEnumerable<int> SavePicture(Window window)
    {
        yield return frames - 1;
        window.SavePicture(pictureFile);
    }
}
