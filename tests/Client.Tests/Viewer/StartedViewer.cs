using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>A data folder and a realm with all bundles, on which the viewer and the game are started in turn. An error in the log fails the test.</summary>
sealed class StartedViewer : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("viewer");
    readonly Realm realm = new(StartedGame.RealmOptions with { Languages = [Language.English, Language.Korean], BundleFolder = BuiltContent.Bundles });

    public StartedGame Run { get; private set; }

    /// <summary>The whole log of this run.</summary>
    public List<string> Logged { get; } = [];

    public static CharacterMonitor Tool => SceneObject.Any<CharacterMonitor>();
    public static string Console => At("ConsoleView/Text").Get<Text>().Content;

    public static SceneObject At(string path) => Tool.Find($"Canvas/{path}");

    public StartedGame Start(bool asViewer = true)
    {
        End();
        Logged.Clear();
        Run = new(realm, folder.FullName, asViewer: asViewer);
        Run.App.Logged += (_, line) => Logged.Add(line);
        return Run;
    }

    public StartedGame StartReady()
    {
        Start().Until(() => Console == "준비 완료.");
        return Run;
    }

    void End()
    {
        if (Run == null) return;
        string[] errors = [.. Run.Errors];
        Run.Dispose();
        Assert.True(errors.Length == 0, string.Join(Environment.NewLine, errors));
    }

    public void Dispose()
    {
        End();
        realm.Dispose();
        folder.Delete(recursive: true);
    }
}
