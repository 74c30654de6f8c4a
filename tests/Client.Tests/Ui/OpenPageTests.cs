using System.Text.RegularExpressions;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// A page that stays open while the hero hunts on must say what it says when it is opened anew. All pages are found by themselves: by their
/// codes, and by the tabs that stand in each.
/// </summary>
public sealed partial class OpenPageTests : IDisposable
{
    const int Level = 50;

    /// <summary>What is compiled or drawn by lot at the moment of opening, and stays as the player has read it.</summary>
    static readonly string[] Momentary = ["PanelPopupRanking", "PanelPackage"];

    readonly PlayedGame game = Veteran();
    readonly List<string> faults = [];

    /// <summary>By what is lit on it: many ways lead to the same page.</summary>
    readonly HashSet<string> seenPages = [];

    readonly HashSet<string> seenTabs = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_page_that_is_open_shows_the_hero_as_he_is()
    {
        foreach (var box in Config.LimitedPickEventList) game.App.Preferences.Switch($"{box.EventId}HelpPopup", true);
        foreach (var page in Enum.GetValues<GameUI.Popup>()) Explore(() => Ui.Open(page));
        Assert.InRange(seenPages.Count, 100, 1_000);
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <param name="tabs">are pressed one after another.</param>
    void Explore(Action open, params string[] tabs)
    {
        BeginAnew();
        bool isNew = Reach(open, tabs) && seenPages.Add(Where());
        if (isNew && GarbageOfAFrame() is > 0 and var bytes) faults.Add($"{Where()}: looking at the hero costs {bytes} bytes in each frame");
        string[] more = isNew ? [.. TabsInView.Where(tab => !tab.IsOn).Select(PathOf).Where(seenTabs.Add)] : [];
        if (isNew && FindStale(open, tabs) != null)
        {
            // An event may have begun or ended just then; what is stale is so again.
            CloseAll();
            BeginAnew();
            Reach(open, tabs);
            if (FindStale(open, tabs) is { } stale) faults.Add(stale);
        }
        CloseAll();
        foreach (string tab in more) Explore(open, [.. tabs, tab]);
    }

    /// <summary>Whatever follows the hero looks at him all the time, and mostly nothing has changed.</summary>
    static long GarbageOfAFrame()
    {
        Follower[] followers = [.. SceneObject.All<Follower>()];
        long garbage = 0;
        for (int frame = 0; frame < 2; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var follower in followers) follower.Look();
            garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return garbage;
    }

    /// <returns>null if the open page goes along with the hero.</returns>
    string FindStale(Action open, string[] tabs)
    {
        GoOn();
        string[] now = Lines();
        CloseAll();
        Reach(open, tabs);
        string[] anew = Lines();
        return now.SequenceEqual(anew) ? null
            : $"{Where()}:\n  {string.Join("\n  ", now.Except(anew))}\nOpened anew:\n  {string.Join("\n  ", anew.Except(now))}\n";
    }

    /// <returns>whether there is such a page now.</returns>
    bool Reach(Action open, string[] tabs)
    {
        game.Ask(open);
        foreach (string tab in tabs)
        {
            if (!CanPress(tab)) return false;
            if (!IsOn(tab)) game.Ask(() => Press(tab));
        }
        game.Frame(3);
        if (Ui.OpenWindows.SelectMany(window => window.GetInChildren<GearRow>()).FirstOrDefault() is { } gear) game.Ask(gear.Need<Button>("Tab").Press);
        game.Frame(20); // long lists are drawn bit by bit
        return Ui.OpenWindows.Any();
    }

    void CloseAll() => game.Ask(Ui.ClearPopup, () => Ui.CloseLuxuryMarketPopup());

    static IEnumerable<Toggle> TabsInView =>
        from window in Ui.OpenWindows
        from row in window.GetInChildren<Tabs>()
        from tab in Toggles.In(row.Object)
        where tab.Object.IsActiveInTree && tab.IsInteractable
        select tab;

    static string PathOf(Component part) => part.Object.FullPath[(Ui.MainCanvas.FullPath.Length + 1)..];

    static string Where() => string.Join(' ', [
        .. Ui.OpenWindows.Select(window => window.Name), .. TabsInView.Where(tab => tab.IsOn).Select(PathOf),
        .. SceneObject.All<WorkDisplay>().Where(display => display.IsRunning).Select(PathOf),
    ]);

    /// <summary>All that can be seen, but for times.</summary>
    static string[] Lines() =>
    [
        .. from window in Ui.OpenWindows
           where !Momentary.Contains(window.Name)
           from graphic in window.GetInChildren<Graphic>()
           let look = graphic switch { Text text => text.Content, Image { Sprite: { } sprite } => sprite.Name, _ => "" }
           let isUsable = graphic.Get<Control>() is not { IsInteractable: false }
           where !Time().IsMatch(look)
           select $"{PathOf(graphic)}: {look} {graphic.Color}{(isUsable ? "" : " barred")}",
    ];

    [GeneratedRegex(@"\d:\d\d|\d min")]
    private static partial Regex Time();

    // --- The hero's life ---

    /// <summary>Each page begins with a poor hero of the same level, who has one piece of gear in his bag.</summary>
    void BeginAnew()
    {
        var (own, saved) = (Own, game.Saved);
        (own.Gold, own.OwnGold, saved.Self.gold, saved.Self.ownGold) = (0, 0, 0, 0);
        own.Level = own.MyAccountHero.Level = saved.Self.level = Level;
        own.InventoryList.Clear();
        saved.Bag.Clear();
        Find(gearTier: 4);
        game.Settle();
        Ui.RecountBattlePower();
    }

    /// <summary>He strikes a monster down and reaches the next level, finds gold, gear and all kinds of things, gets a letter, and time passes.</summary>
    void GoOn()
    {
        var (realm, hero) = (game.Realm, game.Saved);
        var person = realm.World.Find(hero.Id);
        hero.Self.exp = realm.Data.LevelOf(hero.Self).requiredLevelUpExp - 1;
        var monster = realm.World.NewCreature<PDContinentMonsterInstance>(realm.Data.Tables.monsters[0], person.Position);
        monster.HasLoot = false;
        person.Place.Enter(monster);
        realm.World.Fell(monster, person);
        hero.Earn(Currency.Gold, 10_000_000, isBound: true);
        Find(gearTier: 3, [.. realm.Data.Tables.items.Select(item => item.itemId).Where(id => id % 10 < 3)]);
        Mail.Post(realm, hero, new("MAIL_NAME_SMITH", "MAIL_DESC_SMITH") { Values = ["you"] });
        game.Skip(minutes: 1);
        game.Seconds(1.2f);
        game.Ask();
    }

    void Find(int gearTier, params int[] itemIds)
    {
        var (realm, self, bag) = (game.Realm, game.Saved.Self, new Bag(game.Saved));
        var gear = NewGear.Make(realm.Data, Gears.Id(GearKind.Sword, 1, gearTier), 2, new(1));
        bag.Put(gear);
        foreach (int itemId in itemIds) bag.Put(itemId, 3);
        foreach (var slot in bag.Changes)
            game.Saved.Player.Send(new SEBDropObjectAcquiredEventBody
            {
                gold = self.gold, ownGold = self.ownGold, changedInventorySlot = slot, gear = slot.eq_accountHeroGearId == gear.id ? gear : null,
            });
    }
}
