using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

namespace Zererizoz;

/// <summary>Runs a game in its window: for a player, by a script, or until a picture is saved.</summary>
sealed class Showing(App app, Options options)
{
    bool lacksPicture;

    /// <summary>A realm in another process can't be hurried.</summary>
    bool IsRealTime => options.IsWatched || options.RealmAddress != null || (options.PictureFile ?? options.ScriptFile) == null;

    /// <returns>the program's exit code.</returns>
    public int Run()
    {
        var script = options.ScriptFile == null ? null : new PlayScript(app, options.ScriptFile, IsRealTime);
        int code = DesktopWindow.Run(app, ForWindow(script));
        return script is { IsStuck: true } || lacksPicture ? 1 : code;
    }

    WindowOptions ForWindow(PlayScript script) => new()
    {
        Icon = app.Resources.Load<Sprite>("common/window_icon")?.Texture,
        Width = options.Size.Width,
        Height = options.Size.Height,
        OpensBrowser = script == null,
        FrameLength = IsRealTime ? null : 1 / 60f,
        Script = script != null ? script.Play : options.PictureFile != null ? SavePicture : null,
    };

    IEnumerable<int> SavePicture(DesktopWindow window)
    {
        yield return options.FramesBeforePicture - 1;
        lacksPicture = !TrySavePicture(window, options.PictureFile);
    }

    /// <returns>false, after a line that says why, if the disk doesn't take it.</returns>
    public static bool TrySavePicture(DesktopWindow window, string file)
    {
        try
        {
            window.SavePicture(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(e.Message);
            return false;
        }
    }
}
