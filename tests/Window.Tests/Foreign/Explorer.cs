using System.Text.RegularExpressions;
using Zererizoz.Client;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>Opens every menu, and in its windows every tab that it finds and a card of each list. It needs no script, so it knows new windows too.</summary>
/// <param name="isThorough">it presses each kind of button as well, which takes some minutes.</param>
/// <param name="look">is called after each tap, with what was tapped.</param>
sealed partial class Explorer(Tour tour, bool isThorough, Action<string> look)
{
    const string Hud = "Canvas/PanelMinimap/Map";
    const int MostTaps = 400, MostReturns = 30;

    static readonly string[] Menus =
    [
        "Character", "Pets", "Collection", "Refinery", "Guild", "Friends", "Post", "Warehouse", "Quests", "Illust", "Achieve", "Assignment", "Growth", "Essense",
        "Ranking", "GameSetting", "Dungeon", "Training", "AdvanceQuest", "Notice", "Rewards", "Exchange", "Swap", "Select", "SpecialEvent", "PickEvent", "Market",
    ];

    /// <summary>What closes something, leads away from the town or ends the program.</summary>
    [GeneratedRegex(@"(Close|Cancel|Backdrop|Back|Background|Enter|Entrance|Start|Challenge|Go|GoTo|Move|Auto)(Button)?\w?$|RightPanel/Buttons/|Withdrawal|Party/Buttons/Button0$|Monster/Button$|QuestMark$")]
    private static partial Regex Taboo { get; }

    readonly HashSet<string> tapped = [];

    public void LookAtAll()
    {
        foreach (string menu in Menus.Where(Tour.Offers))
        {
            // A tap may lead to another window, so the rest of this one is seen when it opens again.
            for (int before = -1, returns = 0; before != tapped.Count && returns < MostReturns; returns++)
            {
                before = tapped.Count;
                BackToTown();
                tour.Open(menu);
                look(menu);
                LeafThrough();
            }
        }
    }

    void LeafThrough()
    {
        for (int taps = 0; !tour.CanTap(Hud); taps++)
        {
            if (taps < MostTaps && Next() is { } next)
            {
                tour.Tap(next);
                tour.Wait(0.3f);
                look(next.FullPath);
                BackToTown();
            }
            else Close();
        }
    }

    /// <summary>Some buttons lead away after all. A dialogue that stops the hero doesn't.</summary>
    void BackToTown()
    {
        if (GameUI.Inst is { IsSceneChanging: false } && InGameController.Inst is { IsField: true }) return;
        tour.Until("the next place", () => StartScreens.IsInPlay);
        if (InGameController.Inst.IsField) tour.BackInTown();
        else tour.Leave();
    }

    /// <summary>The cards of a page come before the next page, and of many one is enough.</summary>
    SceneObject Next() => (from control in SceneObject.All<Control>()
                           let isCard = IsOneOfMany(control.Object)
                           where control is Toggle { IsOn: false } || control is Button && (isThorough || isCard)
                           let name = control is Toggle && ListOf(control.Object) == null ? control.Object.FullPath : NameOf(control.Object)
                           where control.IsUsable && !tapped.Contains(name) && !Taboo.IsMatch(name) && tour.Reach(control.Object) != null
                           orderby control is Toggle
                           select (control.Object, name)).FirstOrDefault(found => tapped.Add(found.name)).Object;

    void Close()
    {
        var way = SceneObject.All<Button>().LastOrDefault(button => button.Name.EndsWith("Close", StringComparison.Ordinal) && tour.Reach(button.Object) != null);
        if (way != null) tour.Tap(way.Object);
        else tour.PressBack();
        tour.Wait(0.3f);
    }

    static Rows ListOf(SceneObject one) => one.Parent is not { } above ? null
        : above.Get<Rows>() ?? (above.GetInParents<ScrollView>() is { } view && view.Content == above.Rectangle ? view.Get<Rows>() : null);

    /// <summary>A list or a template has more like it.</summary>
    static bool IsOneOfMany(SceneObject one) => ListOf(one) != null
        || one.Origin.Count > 0 && one.Parent.Children.Any(other => other != one && other.Origin.SequenceEqual(one.Origin));

    /// <summary>Its path, from its window on, in which those of many are called alike.</summary>
    public static string NameOf(SceneObject one)
    {
        if (one.Parent == null || one.Get<Canvas>() != null) return "";
        string name = IsOneOfMany(one) ? Number.Replace(one.Name, "") : one.Name.Replace("(Clone)", "", StringComparison.Ordinal);
        return name == "PopupBackground" ? NameOf(one.Parent) : $"{NameOf(one.Parent)}/{name}".TrimStart('/');
    }

    [GeneratedRegex(@":?\d+")]
    private static partial Regex Number { get; }
}
