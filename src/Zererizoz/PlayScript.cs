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
/// play town.play               the steps of another script, which lies beside this one
/// </code>
/// </summary>
/// <param name="isRealTime">whoever answers is in another process and can't be hurried.</param>
sealed class PlayScript(App app, string file, bool isRealTime)
{
    const float FrameLength = 1 / 60f;

    /// <summary>Seconds of the game after which nobody believes any more that an object will come.</summary>
    const float Patience = 60;

    public IEnumerable<int> Play(Window window)
    {
        foreach (string line in Steps(file))
        {
            var words = line.Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            if (!TryPlay(words[0], words.ElementAtOrDefault(1) ?? ""))
            {
                Console.Error.WriteLine($"{file}: \"{line}\" can't be done");
                yield break;
            }
            if (words[0] != "picture") continue;
            // Only now somebody looks.
            yield return 1;
            window.SavePicture(words[1]);
        }
    }

    static IEnumerable<string> Steps(string file) => File.ReadLines(file).SelectMany(line =>
        line.StartsWith("play ", StringComparison.Ordinal) ? Steps(Path.Combine(Path.GetDirectoryName(file), line[5..].Trim())) : [line]);

    bool TryPlay(string step, string what)
    {
        switch (step)
        {
            case "wait" when Numbers(what) is [var seconds]: return Wait(() => false, seconds);
            case "until": return Wait(() => IsShown(what), Patience) && IsShown(what);
            case "press" when Find<Button>(what) is { } button: button.Press(); break;
            case "press" when Find<Toggle>(what) is { } toggle: toggle.IsOn = !toggle.IsOn; break;
            case "write" when Find<InputField>(what[..Math.Max(what.LastIndexOf(' '), 0)]) is { } field: field.Content = what[(what.LastIndexOf(' ') + 1)..]; break;
            case "call" when what.Split(' ', 3) is [var target, var method, .. var argument]: return SceneObject.SendTo(target, method, argument.FirstOrDefault());
            case "travel" when Numbers(what) is [var continent, var x, var z]: return Travel((int)continent, new(x, z));
            case "picture": break;
            default: return false;
        }
        return true;
    }

    /// <returns>nothing if a word is no number.</returns>
    static float[] Numbers(string words)
    {
        float[] numbers = [.. words.Split(' ').Select(word => float.TryParse(word, CultureInfo.InvariantCulture, out float number) ? number : float.NaN)];
        return numbers.Any(float.IsNaN) ? [] : numbers;
    }

    bool Travel(int continentId, Vector2 place)
    {
        if (InGameController.Inst is not { } scene || !Continents.Ids.Contains(continentId)) return false;
        place += Continents.MiddleOf(continentId);
        scene.Teleport(continentId, new(place.X, 0, place.Y), 0);
        var hero = Running.Config.SelectedPlayCharacter;
        return Wait(() => !hero.Teleport, Patience) && hero.ContinentId == continentId;
    }

    bool Wait(Func<bool> isOver, float seconds)
    {
        for (float end = app.Time.RealNow + seconds; app.Time.RealNow < end && !isOver();)
        {
            app.Frame(FrameLength);
            if (isRealTime) Thread.Sleep(TimeSpan.FromSeconds(FrameLength));
        }
        return true;
    }

    static bool IsShown(string path) => SceneObject.Named(path) is var found && found != null && found.IsActiveInTree;

    static T Find<T>(string path) where T : class => SceneObject.Named(path) is var found && found != null ? found.Get<T>() : null;
}
