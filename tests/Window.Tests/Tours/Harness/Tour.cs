using System.Numerics;
using System.Reflection;
using Xunit.Sdk;
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

/// <summary>Runs a tour once in each language.</summary>
sealed class InBothLanguagesAttribute : DataAttribute
{
    public override IEnumerable<object[]> GetData(MethodInfo testMethod) => [["English"], ["Korean"]];
}

/// <summary>
/// A veteran stands in town, to be led through a feature by the mouse. Only his pictures are painted, so it takes a few seconds.
/// The test fails at its end, with all that was wrong: errors in the log, missing assets, and what the <see cref="Proofreader"/> found in the pictures.
/// </summary>
sealed class Tour : Sitting
{
    readonly string language;
    readonly HashSet<(Flaw, string Place)> reported = [];

    /// <summary>The program has just started.</summary>
    Tour(string language, TimeSpan later, bool promotes, string foreign = null) : base(dataFolder: null, later, promotes, foreign)
    {
        (this.language, IsWatchful) = (language, false);
        Directory.CreateDirectory(Path.Combine(PictureFolder, language));
        new HubDismissal().Watch(App);
    }

    /// <param name="prepare">changes the hero as the realm keeps him, before he enters.</param>
    public Tour(string language, Action<Realm, Hero> prepare = null, TimeSpan later = default, bool promotes = false, string foreign = null,
        int classId = HeroClass.Mercenary)
        : this(language, later, promotes, foreign)
    {
        try
        {
            BeginAsVeteran(prepare, classId);
        }
        catch
        {
            base.Dispose();
            throw;
        }
    }

    /// <summary>A tour that begins with the program's first picture.</summary>
    public static Tour FromTheStart(string language) => new(language, TimeSpan.Zero, promotes: false);

    public void BeginAsVeteran(Action<Realm, Hero> prepare, int classId = HeroClass.Mercenary)
    {
        double delay = App.Web.Delay;
        App.Web.Delay = 0; // a tour goes by the clock from here on, wherever the server is
        this.BeginAsNewPlayer(look: _ => { }, language, GameServers.ForVeterans, hero => prepare?.Invoke(Realm, hero), classId: classId);
        App.Web.Delay = delay;
        Wait(2);
    }

    /// <summary>The hero as the realm keeps him.</summary>
    public Hero Saved => Realm.Accounts.Heroes.Single();

    /// <summary>His part in the mode that he plays.</summary>
    public Member Member => Realm.World.Find(Saved.Id).Member;

    /// <summary>Lets things settle, leaves a picture in the language's folder, and has it proofread.</summary>
    public void Look(string name, float after = 0.6f)
    {
        Wait(after);
        Picture(Path.Combine(language, name));
        List<SceneObject> shown = [.. Proofreader.Shown()];
        Album.Of(language).Note(shown, InGameController.Inst);
        foreach (var finding in Proofreader.Read(shown, Frame))
            if (reported.Add((finding.Flaw, finding.Place))) Complaints.Add($"{name}: {finding}");
    }

    /// <summary>Taps, and looks at what comes of it.</summary>
    public void Visit(string path, string picture)
    {
        Album.Of(language).NoteTap(SceneObject.Named(path));
        Tap(path);
        Look(picture);
    }

    /// <summary>Looks at the other tabs of a row, and turns back to the one that was chosen.</summary>
    public void LeafThrough(string row, string picture)
    {
        var tabs = SceneObject.Named(row).GetInChildren<Toggle>();
        var chosen = tabs.Single(tab => tab.IsOn);
        foreach (var (number, tab) in tabs.Index().Where(entry => entry.Item != chosen))
        {
            Tap(tab.Object);
            Look($"{picture}-{number}", after: 0.3f);
        }
        Tap(chosen.Object);
        Wait(0.3f);
    }

    const string HeroMenus = "Canvas/PanelMenuBottom";

    static readonly string[] MenuPlaces =
    [
        $"{HeroMenus}/Grid", $"{HeroMenus}/Default", "Canvas/PanelMenuRightTop/Grid", "Canvas/PanelMenuLeftTop/Grid",
        "Canvas/PanelMenuRight/ImageSubMenu", "Canvas/PanelMenuRightBottom1/Grid",
    ];

    static SceneObject MenuButton(string menu) => MenuPlaces.Select(place => SceneObject.Named($"{place}/ButtonMenu{menu}")).First(found => found != null);

    public static bool Offers(string menu) => MenuButton(menu).Active;

    /// <summary>Taps the HUD's button "ButtonMenu…". The hero's menus are unfolded or folded first.</summary>
    public void Open(string menu)
    {
        var button = MenuButton(menu);
        bool isHeroMenu = button.Parent == SceneObject.Named(MenuPlaces[0]);
        if (isHeroMenu != IsShown(MenuPlaces[0]))
        {
            Tap($"{HeroMenus}/{(isHeroMenu ? "Toggle" : "Background")}");
            Wait(0.8f);
        }
        Tap(button.Find("Menu") is { } inner ? inner : button);
        Wait(0.4f);
    }

    /// <summary>Taps the button that leads into a mode.</summary>
    public Run Enter(string button)
    {
        var before = InGameController.Inst;
        Tap(button);
        Until($"the mode behind {button}", () => !ReferenceEquals(InGameController.Inst, before) && StartScreens.IsInPlay);
        return Member.Run;
    }

    public void UntilInTown() => Until("the town", () => StartScreens.IsInPlay && InGameController.Inst.IsField);

    /// <summary>Closes the window to which a mode has led back.</summary>
    public void BackInTown()
    {
        UntilInTown();
        Wait(1);
        CloseWindows();
    }

    public void CloseWindows() => Until("the HUD", () => CanTap("Canvas/PanelMinimap/Map"), meanwhile: () =>
    {
        PressBack();
        Wait(0.3f);
    });

    /// <summary>Closes the card of a gear, an item or a pet.</summary>
    public void CloseCard() => Tap(SceneObject.Any<InfoCard>().Object.GetInChildren<Button>().Last(button => button.Name == "ButtonClose").Object);

    /// <summary>Is put down before something in the world, and taps it unless it has gone behind the HUD.</summary>
    public void Touch(SceneObject thing)
    {
        InGameController.Inst.FindPlayer().SetPositionByForce(thing.Position + new Vector3(2, 0, -2), -1);
        Wait(1);
        var point = Camera.Main.ToScreen(thing.Position + Vector3.UnitY);
        if (App.Ui.Hits(new(point.X, point.Y)) is [{ Name: "PanelTouch" }, ..]) Tap(new Vector2(point.X, point.Y));
    }

    /// <summary>Leaves a mode before its end.</summary>
    public void Leave()
    {
        Tap("PanelInDungeon/PanelBackground/ImageTimeBg/ButtonOut");
        Wait(0.3f);
        if (IsShown("PopupAlert")) Tap("PopupAlert/PopupBackground/ButtonApply");
        BackInTown();
    }

    /// <summary>Spares him the walk to a region.</summary>
    public void Travel(int continentId)
    {
        var middle = Continents.MiddleOf(continentId);
        InGameController.Inst.Teleport(continentId, new(middle.X, 0, middle.Y), 0);
        Until("the region", () => Running.Hero is { Teleport: false } hero && hero.ContinentId == continentId && StartScreens.IsInPlay);
        Wait(1);
    }

    public void FightByItself()
    {
        const string auto = "PanelMenuRight/ToggleAuto";
        Wait(0.3f); // he may be about to begin unasked
        if (!SceneObject.Named(auto).Get<Toggle>().IsOn) Tap(auto);
    }

    /// <summary>Looks at a boss while he shows himself, and at the fight that follows.</summary>
    public void LookAtBoss(string name)
    {
        const string banner = "DisplayBossAppears/PopupBackground";
        Until(banner, 120);
        Look(name, after: 2);
        Until("the fight", () => GameUI.Inst.IsMovable && !IsShown(banner));
        Look($"{name}-fight", after: 4);
    }

    public override void Dispose()
    {
        string[] complaints = [.. Complaints];
        base.Dispose();
        Assert.True(complaints.Length == 0, string.Join('\n', complaints));
    }
}
