using System.Numerics;
using System.Text.RegularExpressions;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.Hub;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// A hero in town opens each menu and touches whatever lies open. Each touch changes something on the screen, brings a toast that says why not, or moves him:
/// a button that can do nothing is greyed out. He clicks twice out of habit, which asks the server for no more than one click does.
/// </summary>
public sealed class PressTests
{
    public enum Who { Newcomer, Veteran, Leader }

    [Theory, InlineData(Who.Newcomer), InlineData(Who.Veteran), InlineData(Who.Leader)]
    public void Whatever_can_be_pressed_answers(Who who)
    {
        const int ram = 2002;
        using var game = who == Who.Newcomer ? StoryGame.At(15, prepare: (_, hero) => hero.TakeInPet(ram)) : Veteran();
        if (who == Who.Leader) Lead(game);
        var finger = new Finger(game);
        finger.TouchAll();
        Assert.True(finger.Faults.Count == 0, string.Join(Environment.NewLine, finger.Faults));
        Assert.InRange(finger.Touches, 200, int.MaxValue);
    }

    /// <summary>He doesn't wait for an answer: it finds the window opened anew, or another page.</summary>
    [Fact]
    public void Answers_do_no_harm_to_who_has_gone_on()
    {
        using var game = Veteran();
        Lead(game);
        var finger = new Finger(game) { IsImpatient = true };
        finger.TouchAll();
        Assert.True(finger.Faults.Count == 0, string.Join(Environment.NewLine, finger.Faults));
        Assert.InRange(finger.Touches, 200, int.MaxValue);
    }

    /// <summary>His guild sells to him, and two heroes wait to be let into his party.</summary>
    static void Lead(PlayedGame game)
    {
        game.Found("Owls");
        game.Change(hero =>
        {
            hero.Of<TokenPoints>().Guild = 10_000;
            new Bag(hero).Put(Items.WaterOfLife, 5);
        });
        Requests.SendPartyCreate();
        game.Until(() => Own.MyParty is { ApplicationList.Count: 2 });
    }
}

/// <summary>Touches one of each kind of button and every tab that it finds, and notes which of them stay silent, or ask twice.</summary>
sealed partial class Finger(PlayedGame game)
{
    const int Town = 0;

    static readonly string[] Bars =
        ["PanelMenuBottom/Default", "PanelMenuBottom/Grid", "PanelMenuRightTop/Grid", "PanelMenuRightBottom1/Grid", "PanelMenuRight/ImageSubMenu"];

    /// <summary>These change by themselves.</summary>
    static readonly string[] Restless = ["PanelHUD", "PanelMinimap", "PanelChat", "SystemMessagePanel", "Toast Panel", "PanelWarning", "PanelStatus"];

    /// <summary>What closes something, leads out of the town, or ends the guild or the game.</summary>
    [GeneratedRegex(@"(Close|Break|Backdrop|Background|Enter|Entrance|Start|Challenge|Go|GoTo|Move)(Button)?\w?$|RightPanel/Buttons/|Withdrawal|Display2/Button$|Immediately$|MissionTimeNotice|PanelPopupTraining/.*Button\d?$")]
    private static partial Regex Taboo { get; }

    /// <summary>
    /// Nobody wonders about these: less than the least number and more than the most, also as typed, a zero before all others, sorting what is sorted, searching for the
    /// same again, and one's own card. The last two answer where nobody looks here: the day's lines move as a whole, and other heroes vanish.
    /// </summary>
    [GeneratedRegex("/(ButtonMinus|ButtonMax|NumberList/Button0?|ButtonArrange|Search/ButtonSearch|Page/Member|PanelQuest/Toggle|LoadingUserToggle)$")]
    private static partial Regex MayBeSilent { get; }

    [GeneratedRegex(@":?\d+")]
    private static partial Regex Number { get; }

    [GeneratedRegex(@"\d+:\d\d|\d+ s\b")]
    private static partial Regex TimeLeft { get; }

    readonly HashSet<string> touched = [];
    int toasts;
    Vector2 lastPoint;
    Action openAgain;

    /// <summary>He goes on before the server has answered. What he finds is no matter then, as long as nothing fails.</summary>
    public bool IsImpatient { get; init; }

    public List<string> Faults { get; } = [];
    public int Touches => touched.Count;

    bool IsInTown => game.App.Scenes.Active.Name == FieldScene.Of(Town) && !Ui.IsSceneChanging && PlayedGame.Player != null;

    public void TouchAll()
    {
        Hud("Toast Panel").Get<ToastControl>().Dispatched += (_, _) => toasts++;
        string[] menus =
            [.. from bar in Bars from button in Hud(bar).GetInChildren<Button>(hidden: true) where button.Object.Active select button.Object.FullPath];
        foreach (string menu in menus) TouchAllIn(() => SceneObject.Named(menu).Get<Button>().Press());
        TouchAllIn(() => { });
        int[] guildPages = Own.Guild == null ? [] : [PopupGuildControl.House, PopupGuildControl.Shop]; // other pages lead there, each only once
        foreach (int page in guildPages) TouchAllIn(() => Ui.OpenGuildPopup(page));
    }

    /// <summary>A touch may lead to another window, so the rest of this one is seen when it opens again.</summary>
    void TouchAllIn(Action open)
    {
        int before;
        do
        {
            before = Touches;
            CloseAll();
            openAgain = open;
            open();
            game.Seconds(0.5f);
            while (Next() is var (control, point, name))
            {
                if (IsImpatient) TouchAndGoOn(point, name);
                else Touch(control, point, name);
            }
        }
        while (Touches > before);
        CloseAll();
    }

    void CloseAll()
    {
        Arrive();
        Ui.CloseDungeonPopup(); // an advertisement in the chat may have led him into a room, which asks whether he leaves
        while (Ui.HasWindows) game.PressBack();
        Arrive(); // an errand may have led him on meanwhile
        if (IsInTown) return;
        SetOutFor(Town);
        game.Until(() => IsInTown);
    }

    void Arrive() => game.Until(() => !Ui.IsSceneChanging && PlayedGame.Player != null);

    // --- Choosing ---

    (Control Control, Vector2 Point, string Name)? Next()
    {
        if (!IsInTown) return null;
        foreach (var control in SceneObject.All<Control>().Where(control => control is Button or Toggle).OrderBy(control => control is Toggle))
        {
            if (!control.IsUsable || control.IsBackdrop || IsChosen(control) || control.Object.Get<ThingCell>() is { Tapped: null }) continue;
            string name = control is Toggle && !IsInList(control.Object) ? control.Object.FullPath : NameOf(control.Object);
            if (touched.Contains(name) || Taboo.IsMatch(name) || Reach(control.Object) is not { } point) continue;
            touched.Add(name);
            return (control, point, name);
        }
        return null;
    }

    static bool IsChosen(Control control) => control is Toggle { IsOn: true } toggle && toggle.Group != null || control.Find("Mark") is { Active: true };

    /// <returns>the middle of an object on the screen; null if something covers it.</returns>
    Vector2? Reach(SceneObject target)
    {
        if (!target.IsActiveInTree) return null;
        var point = target.Rectangle.ToScreen(target.Rectangle.Area.Center);
        if (game.App.Ui.Hits(point) is not [var top, ..]) return null;
        for (var hit = top.Object; hit != null; hit = hit.Parent)
            if (hit == target) return point;
        return null;
    }

    /// <summary>Its path, from its window on, in which those of many are called alike.</summary>
    static string NameOf(SceneObject one)
    {
        if (one.Parent == null || one.Get<Canvas>() != null) return "";
        string name = IsOneOfMany(one) ? Number.Replace(one.Name, "") : one.Name.Replace("(Clone)", "", StringComparison.Ordinal);
        return name == "PopupBackground" ? NameOf(one.Parent) : $"{NameOf(one.Parent)}/{name}".TrimStart('/');
    }

    static bool IsOneOfMany(SceneObject one) =>
        IsInList(one) || one.Origin.Count > 0 && one.Parent.Children.Any(other => other != one && other.Origin.SequenceEqual(one.Origin));

    static bool IsInList(SceneObject one)
    {
        if (one.Parent == null) return false;
        var view = one.Parent.GetInParents<ScrollView>();
        return one.Parent.Get<Rows>() != null || view != null && view.Content == one.Parent.Rectangle && view.Get<Rows>() != null;
    }

    // --- Touching ---

    void Touch(Control control, Vector2 point, string name)
    {
        const int patience = 120, step = 4; // frames
        string caption = string.Join(' ', control.Object.GetInChildren<Text>().Select(text => text.Content));
        var restless = new HashSet<Graphic>();
        if (Vector2.Distance(point, lastPoint) < game.App.Ui.DragThreshold) game.Seconds(UserInterface.DoubleClick); // or it would belong to the last touch
        lastPoint = point;
        var before = Look();
        for (int frame = 0; frame < 3; frame++)
        {
            game.Frame();
            restless.UnionWith(Changes(before, Look()));
        }
        if (PlayedGame.Player == null) return;
        var (told, place) = (toasts, PlayedGame.Player.Position);
        before = Look();
        bool isQuick = control is Button { TakesDoubleClicks: true }, asksTwice = Click(point).Intersect(Click(point)).Any();
        if (asksTwice && !isQuick && IsInTown) Faults.Add($"{name}: {caption} asks twice");
        for (int frame = 0; frame < patience; frame += step)
        {
            game.Frame(step);
            if (toasts > told || !IsInTown || DistanceTo(place) > 0.2f || Changes(before, Look()).Except(restless).Any()) return;
        }
        if (!MayBeSilent.IsMatch(name)) Faults.Add($"{name}: {caption} stays silent");
    }

    /// <returns>what the server is asked for.</returns>
    ClientCommandName[] Click(Vector2 point)
    {
        int before = game.Sent.Count;
        Tap(point);
        game.Seconds((float)Cable.Delay + 0.05f); // the server has received it
        return [.. game.Sent.Skip(before)];
    }

    void Tap(Vector2 point)
    {
        game.App.Input.Add(new(InputKind.PointerDown, point));
        game.Frame(2);
        game.App.Input.Add(new(InputKind.PointerUp, point));
    }

    void TouchAndGoOn(Vector2 point, string name)
    {
        int underWay = Running.Config.ListSendedCommands.Count;
        game.Cable.IsSilent = true;
        Tap(point);
        game.Frame();
        if (Running.Config.ListSendedCommands.Count > underWay)
        {
            var tabs = SceneObject.All<Tabs>().SelectMany(tabs => tabs.Object.GetInChildren<Toggle>()).Where(tab => !tab.IsOn && tab.IsUsable).ToList();
            if (Touches % 2 == 0 && tabs.Count > 0) game.Tap(tabs[Touches % tabs.Count].Object);
            else
            {
                Ui.ClearPopup();
                game.Frame();
                openAgain();
            }
            game.Frame(3);
        }
        game.Cable.IsSilent = false;
        game.Settle();
        Faults.AddRange(game.Errors.Select(error => $"{name}: {error}"));
        game.Errors.Clear();
    }

    static IEnumerable<Graphic> Changes(Dictionary<Graphic, object> before, Dictionary<Graphic, object> after) =>
        before.Keys.Union(after.Keys).Where(graphic => !Equals(before.GetValueOrDefault(graphic), after.GetValueOrDefault(graphic)));

    static Dictionary<Graphic, object> Look() => (
        from canvas in (SceneObject[])[Ui.MainCanvas, Ui.TopCanvas]
        from part in canvas.Children
        where part.Active && !Restless.Contains(part.Name)
        from graphic in part.GetInChildren<Graphic>()
        select graphic).ToDictionary(graphic => graphic, LookOf);

    static object LookOf(Graphic graphic)
    {
        object content = graphic switch
        {
            Text text => TimeLeft.Replace(text.Content ?? "", ""),
            Image image => (image.Sprite?.Name, image.FillAmount),
            _ => null,
        };
        return (content, graphic.Color, graphic.Enabled, graphic.Object.Rectangle.AnchoredPosition);
    }
}
