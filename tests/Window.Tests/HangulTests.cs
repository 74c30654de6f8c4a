using System.Diagnostics;
using System.Numerics;
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public class HangulTests
{
    /// <summary>A greeting, and its keys on a Korean keyboard.</summary>
    const string Greeting = "안녕하세요", Keys = "dkssudgktpdy";

    const string Chat = "PanelPopupChat/PopupBackground";

    [Fact]
    public void A_name_and_two_lines_arrive_whole_though_key_and_button_follow_the_last_syllable_at_once()
    {
        using var desktop = new Desktop();
        desktop.ComposeKorean();
        using var player = new Sitting(dataFolder: null) { IsWatchful = false };
        player.BeginAsNewPlayer(look: _ => { }, serverId: GameServers.ForVeterans, name: () =>
            Do($"key shift+space sleep 0.5 {Write} {Click("Canvas/CharacterCreate/CreateButton")}", () => player.Realm.Accounts.Heroes.Any()));
        Assert.Equal(Greeting, player.Realm.Accounts.Heroes.Single().Self.name);

        GameUI.Inst.OpenChatPopup();
        player.Wait(1);
        Do($"{Click($"{Chat}/InputChat")} sleep 0.5 {Write} key Return", () => Said().Any());
        player.Wait(2);
        Do($"{Write} {Click($"{Chat}/ButtonSending")}", () => Said().Count() > 1);
        Assert.Equal([Greeting, Greeting], Said());
        Assert.Equal("", SceneObject.Named($"{Chat}/InputChat").Get<InputField>().Content);

        void Do(string actions, Func<bool> hasArrived)
        {
            player.Paint(); // the window hears of the field that has the focus
            using var hands = Process.Start("xdotool", $"search --sync --onlyvisible --name Zererizoz {actions}");
            for (var time = Stopwatch.StartNew(); !(hands.HasExited && hasArrived()) && time.Elapsed < TimeSpan.FromSeconds(30);) player.Paint();
        }

        string Click(string path)
        {
            Vector2 point = player.Reach(SceneObject.Named(path)).Value;
            return $"mousemove --window %1 {(int)point.X} {(int)(player.App.Picture.Height - point.Y)} click 1";
        }
    }

    static string Write => $"type --delay 60 --args 1 {Keys}";

    /// <summary>The lines of heroes, without who has said them.</summary>
    static IEnumerable<string> Said() =>
        from row in SceneObject.Named($"{Chat}/DisplayChat/Viewport/Content").Children
        let line = string.Concat(row.GetInChildren<Text>().Select(text => text.Content))
        where line.Contains($"{Greeting}:")
        select line[(line.IndexOf(':') + 1)..].Trim();
}
