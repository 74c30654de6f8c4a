using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;
using Zererizoz.LocalRealm;

namespace Zererizoz;

/// <summary>
/// Plays in a player's place and saves pictures on the way: for whoever draws windows. Each line is a step, and a path names
/// an object as <see cref="SceneObject.Named"/> finds it:
/// <code>
/// until Canvas/MainLobby       plays on until the object is there
/// press Canvas/MainLobby/GameStart
/// write Canvas/CharacterCreate/TextNickname Mirabel
/// call GameUI ShowRightTopMenu true
/// travel 2 -16 2               to a continent, and there to a place from its middle
/// wait 0.5                     seconds
/// picture lobby.png
/// time in the lobby            tells the seconds since the program's start
/// play town.play               the steps of another script, which lies beside this one
/// </code>
/// </summary>
/// <param name="isRealTime">otherwise the frames between pictures aren't painted, and follow each other at once.</param>
sealed class PlayScript(App app, string file, bool isRealTime)
{
    const float FrameLength = 1 / 60f;

    /// <summary>Seconds of the game after which nobody believes any more that an object will come.</summary>
    const float Patience = 60;

    /// <summary>What follows a step: the game goes on for so long, or until something has come about, which it must.</summary>
    sealed record Pause(float Seconds = 0, Func<bool> IsOver = null);

    /// <summary>A step couldn't be done, and the script ended there.</summary>
    public bool IsStuck { get; private set; }

    public IEnumerable<int> Play(DesktopWindow window)
    {
        foreach (string line in Steps(file))
        {
            var words = line.Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            // Only now somebody looks.
            if (words[0] == "picture") yield return 1;
            var pause = Begin(window, words[0], words.ElementAtOrDefault(1) ?? "");
            for (float end = app.Time.RealNow + (pause?.Seconds ?? 0); app.Time.RealNow < end && pause.IsOver?.Invoke() != true;)
                if (isRealTime) yield return 1;
                else app.Frame(FrameLength);
            if (pause != null && pause.IsOver?.Invoke() != false) continue;
            Console.Error.WriteLine($"{file}: \"{line}\" can't be done");
            IsStuck = true;
            yield break;
        }
    }

    /// <summary>A line that names no script stays, and can't be done.</summary>
    static IEnumerable<string> Steps(string file) => File.ReadLines(file).SelectMany(line =>
        line.StartsWith("play ", StringComparison.Ordinal) && Path.Combine(Path.GetDirectoryName(file), line[5..].Trim()) is var other && File.Exists(other)
            ? Steps(other) : [line]);

    /// <returns>none if the step can't be done.</returns>
    static Pause Begin(DesktopWindow window, string step, string what)
    {
        int lastWord = what.LastIndexOf(' ') + 1;
        switch (step)
        {
            case "wait" when Numbers(what) is [var seconds]: return new(seconds);
            case "until": return new(Patience, () => IsShown(what));
            case "travel" when Numbers(what) is [var continent, var x, var z]: return Travel((int)continent, new(x, z));
            case "press" when Find<Button>(what) is { } button: button.Press(); break;
            case "press" when Find<Toggle>(what) is { } toggle: toggle.IsOn = !toggle.IsOn; break;
            case "write" when Find<InputField>(what[..lastWord].TrimEnd()) is { } field: field.Content = what[lastWord..]; break;
            case "call" when what.Split(' ', 3) is [var target, var method, .. var argument]:
                return SceneObject.SendTo(target, method, argument.FirstOrDefault()) ? new() : null;
            case "picture": return Showing.TrySavePicture(window, what) ? new() : null;
            case "time": Console.WriteLine($"Time: {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s, {what}"); break;
            default: return null;
        }
        return new();
    }

    /// <returns>nothing if a word is no number.</returns>
    static float[] Numbers(string words)
    {
        float[] numbers = [.. words.Split(' ').Select(word => float.TryParse(word, CultureInfo.InvariantCulture, out float number) ? number : float.NaN)];
        return numbers.Any(float.IsNaN) ? [] : numbers;
    }

    static Pause Travel(int continentId, Vector2 place)
    {
        if (InGameController.Inst is not { } scene || !Continents.Ids.Contains(continentId)) return null;
        place += Continents.MiddleOf(continentId);
        scene.Teleport(continentId, new(place.X, 0, place.Y), 0);
        var hero = Running.Config.SelectedPlayCharacter;
        return new(Patience, () => !hero.Teleport && hero.ContinentId == continentId);
    }

    static bool IsShown(string path) => SceneObject.Named(path) is var found && found != null && found.IsActiveInTree;

    static T Find<T>(string path) where T : class => SceneObject.Named(path) is var found && found != null ? found.Get<T>() : null;
}
