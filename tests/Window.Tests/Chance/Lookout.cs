using System.Runtime.CompilerServices;
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.WindowTests;

/// <summary>Looks over a player's shoulder, for errors and for what may be so for a moment but must not last.</summary>
sealed class Lookout
{
    /// <param name="look">says what is wrong just now; null if nothing is.</param>
    sealed class Worry(float patience, Func<string> look)
    {
        public float? Since { get; private set; }

        /// <returns>what has been wrong for too long; null otherwise.</returns>
        public string Check(float now)
        {
            string wrong = look();
            Since = wrong == null ? null : Since ?? now;
            return now - Since > patience ? $"Since second {Since:0.0}: {wrong}" : null;
        }
    }

    /// <summary>What was loaded once stays at hand, so memory grows until most windows and places were seen. All of them fit into this.</summary>
    const int MostMegabytes = 560;

    /// <summary>Of a window, a scene or the hero there may be the present one and a few that somebody remembers. More are a leak.</summary>
    const int MostCopies = 3;

    /// <summary>All of these that were met, with their names, for as long as anything holds on to them.</summary>
    readonly ConditionalWeakTable<object, string> met = [];

    readonly Sitting player;
    readonly Diary diary;
    readonly Worry disagreement;
    readonly Worry[] worries;

    public Lookout(Sitting player, Diary diary)
    {
        (this.player, this.diary) = (player, diary);
        player.Realm.Commands.Taken += (_, command) =>
        {
            diary.Reach("commands", $"{command}"["kCommand_".Length..]);
            diary.Write($"  {command}");
        };
        worries =
        [
            disagreement = new(patience: 8, Difference),
            new(patience: 8, () => IsLinked && Sitting.IsShown("Canvas2/Loading") && !ModalPanel.Instance().IsOpen ? "the busy sign" : null),
            new(patience: 20, () => IsLinked && Sitting.IsShown("LoadingScreen/Loading") && !ModalPanel.Instance().IsOpen ? "the loading screen" : null),
            new(patience: 8, () => IsLinked && IsInPlace && Config.ListSendedCommands is { Count: > 0, Names: var names } ? $"no reply to {names.First()}" : null),
            new(patience: 20, () => player.App.Ui.TakesInput ? null : "no input is taken"),
        ];
    }

    /// <summary>Game and realm agree on the hero, so that a new login would hide nothing.</summary>
    public bool IsAgreed => disagreement.Since == null;

    /// <summary>Something has lasted too long, and only a new start will end it.</summary>
    public bool HasGivenUp { get; private set; }

    static bool IsLinked => GameUI.Inst != null && PeerEngine.Instance.State == GameState.Connected;
    static bool IsInPlace => !GameUI.Inst.IsSceneChanging && Hero.InDungeonInfo.Location != PlayerLocation.None;

    public void Check()
    {
        foreach (string complaint in player.Complaints) diary.Fault(complaint[(complaint.IndexOf(':') + 2)..]);
        player.Complaints.Clear();
        if (GameUI.Inst != null)
        {
            diary.Reach("scenes", player.App.Scenes.Active.Name);
            diary.Reach("modes", $"{Hero.InDungeonInfo.Location}");
            foreach (var window in GameUI.Inst.OpenWindows)
                if (met.TryAdd(window, window.Name)) diary.Reach("windows", window.Name);
            met.TryAdd(Hero, "the hero");
            met.TryAdd(GameUI.Inst, "the interface");
            if (InGameController.Inst is { } scene) met.TryAdd(scene, "a scene's controller");
        }
        foreach (var worry in worries)
            if (worry.Check(player.App.Time.RealNow) is { } wrong) GiveUp(wrong);
    }

    public void CheckMemory()
    {
        long megabytes = GC.GetTotalMemory(forceFullCollection: true) >> 20;
        var copies = met.CountBy(one => one.Value).Where(kind => kind.Value > 1).ToList();
        diary.Write($"memory: {megabytes} MB {string.Join(' ', copies)}");
        if (megabytes > MostMegabytes) diary.Fault($"Memory has grown past {MostMegabytes} MB");
        foreach (var kind in copies.Where(kind => kind.Value > MostCopies)) diary.Fault($"Memory holds on to old copies of {kind.Key}");
    }

    public void GiveUp(string why)
    {
        if (HasGivenUp) return;
        HasGivenUp = true;
        diary.Fault(why);
        player.Picture(diary.PictureName);
    }

    string Difference()
    {
        if (!IsLinked || !IsInPlace) return null;
        string[] known = Belongings.Of(Hero).Split('\n');
        string[] kept = Belongings.Of(player.Realm.Accounts.Heroes.First(hero => hero.Id == Hero.CharacterAccountId)).Split('\n');
        return known.SequenceEqual(kept) ? null : string.Join('\n', known.Zip(kept).Where(line => line.First != line.Second).Select(Tell));

        static string Tell((string Game, string Realm) line) => line.Game.Length < 100 ? $"the game has {line.Game}; the realm has {line.Realm}"
            : $"only the game has {Surplus(line.Game, line.Realm)}; only the realm has {Surplus(line.Realm, line.Game)}";

        static string Surplus(string line, string other) => string.Join(' ', line.Split(' ').Except(other.Split(' ').Skip(1)));
    }
}
