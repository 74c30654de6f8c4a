using System.Numerics;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

// What the player sees and hears, and whether it is true.
sealed partial class OrderStage
{
    const string MainFrame = "PanelQuest/ImageQuest1/SelectEffect", HuntFrame = "PanelQuest/ImageQuestScroll/SelectEffect";

    readonly List<string> told = [], complaints = [];
    ToastControl heard;

    // What the hero was seen doing last, and since when he has done nothing.
    Vector3 lastPlace;
    double lastBlow;
    float idleSince;
    bool wasDead;

    /// <summary>When the order was given, by the realm's clock.</summary>
    public double ToldAt { get; private set; }

    /// <summary>Where in his region he was sent last.</summary>
    public Vector3 Goal { get; private set; }

    /// <summary>Where he was when the order came.</summary>
    public int WasIn { get; private set; }

    /// <summary>How he went about when the order came.</summary>
    public bool WasInAir { get; private set; }
    public bool WasRiding { get; private set; }
    public bool WasDead { get; private set; }

    /// <summary>The stick has moved him.</summary>
    public bool HasGone { get; set; }

    /// <summary>Whether his body shows such a movement.</summary>
    public bool Acts(string movement) => Figure.Animator.State().Name.StartsWith(movement, StringComparison.Ordinal);

    /// <summary>What the player was told since the order.</summary>
    public IReadOnlyList<string> Told => told;

    /// <summary>What was seen that must not be.</summary>
    public IReadOnlyList<string> Complaints => complaints;

    public static bool IsInPlay => Ui is { IsSceneChanging: false } && Figure != null && PlayedGame.Scene != null;

    /// <summary>The loading screen is still fading.</summary>
    public static bool IsCovered => Ui.Need("LoadingScreen/Loading").Active;

    public static bool IsIn(int continentId) => IsInPlay && Own.ContinentId == continentId && Whereabouts.ByServer.IsField();

    static bool IsLit(string sign) => IsShown($"PanelHUD/{PlayedGame.Scene.PlayerId}/{sign}");

    /// <summary>All that tells the player what his hero does by himself.</summary>
    public static IEnumerable<string> Signs()
    {
        if (IsLit("AutoRun")) yield return "the sign of an automatic way";
        if (IsLit("AutoBattle")) yield return "the words \"Auto battle\"";
        if (IsOn(PlayedDungeon.Auto)) yield return "the switch of automatic battle";
        if (IsShown(MainFrame)) yield return "the main quest's frame";
        if (IsShown(HuntFrame)) yield return "the hunt's frame";
        if (IsShown("PanelGame/Target") && HasLeft(Ui.TargetPanels.ShownTarget)) yield return "the panel of somebody whom he has left";
    }

    static bool HasLeft(SceneObject somebody) => somebody != null && DistanceTo(somebody.Position) > 15;

    static bool Runs => Figure.Running;

    public float IdleFor => game.App.Time.RealNow - idleSince;

    /// <summary>Whether he fights by himself, and strikes.</summary>
    public bool HasStruckSince(double time) => Person is { } person && person.StruckAt > time;

    /// <summary>After a fight it takes a while until others come. A hunter waits for his prey.</summary>
    static bool HasFoes => PlayedGame.Scene.MonsterManager.Values.Any(monster =>
        monster != null && monster.Object.Tag == "Mob" && (!IsHunting || monster.Record.MonsterId is Wolf or Lobster));

    static bool IsHunting => IsShown(MainFrame) || IsShown(HuntFrame);

    static bool IsHeld => IsTalking || Figure.Dead || Figure.IsStunned || !Ui.IsMovable || ModalPanel.Instance().IsOpen;

    static bool IsTalking => IsShown("PanelPopupNpcTalk") || IsShown("PanelPopupQuestReward");

    /// <summary>A glance at the hero, each frame.</summary>
    void Look(bool anew = false)
    {
        const float step = 0.3f, patience = 6;
        if (!IsInPlay)
        {
            (idleSince, lastPlace) = (game.App.Time.RealNow, default);
            return;
        }
        var (place, blow) = (Figure.Position, Person?.StruckAt ?? 0);
        bool hasMoved = Vector3.Distance(place, lastPlace) > step;
        if (wasDead && Figure.Dead && !anew && lastPlace != default && DistanceTo(lastPlace) > step) Complain("the dead hero moved");
        wasDead = Figure.Dead;
        if (anew || hasMoved || blow != lastBlow || IsHeld || IsLit("AutoBattle") && !HasFoes)
            (idleSince, lastPlace, lastBlow) = (game.App.Time.RealNow, place, blow);
        if (IdleFor < patience || !Whereabouts.ByServer.IsField()) return; // modes let heroes wait
        if (Runs) Complain("he ran on the spot");
        foreach (string sign in Signs()) Complain($"he did nothing for {patience} s under {sign}");
    }

    public void Complain(string what)
    {
        if (!complaints.Contains(what)) complaints.Add(what);
    }

    /// <summary>Begins to note what the player is told.</summary>
    public void Listen()
    {
        (ToldAt, WasIn) = (game.Realm.World.Now, Saved.ContinentId);
        (WasInAir, WasRiding, WasDead) = (Saved.IsInAir, Saved.Gait == Gait.Riding, Saved.Self.hp <= 0);
        told.Clear();
        var toasts = Hud("Toast Panel").Get<ToastControl>();
        if (toasts == heard) return;
        heard = toasts;
        toasts.Dispatched += (text, type) =>
        {
            if (type == ToastType.Normal) told.Add(text);
        };
    }

    /// <returns>what the player sees, in a few words.</returns>
    public string Seen()
    {
        if (!IsInPlay) return $"the screen shows no hero, scene {game.App.Scenes.Active.Name}";
        var middle = Continents.MiddleOf(Own.ContinentId);
        string[] states =
        [
            $"at ({Figure.Position.X - middle.X:0}, {Figure.Position.Z - middle.Y:0}) of {game.App.Scenes.Active.Name}", $"{Saved.Gait}",
            Figure.Dead ? "dead" : null, Ui.IsMovable ? null : "held", Runs ? "running" : null, $"idle for {IdleFor:0} s", .. Signs(),
            IsShown("PanelDeadPopup") ? "the panel of his death" : null, .. Ui.OpenWindows.Select(window => window.Name),
            told.Count > 0 ? $"told: {string.Join(" | ", told)}" : null,
        ];
        return string.Join(", ", states.Where(state => state != null));
    }

    // --- Game and realm ---

    /// <returns>in what they differ; null if they agree.</returns>
    public string Disagreement()
    {
        if (!IsInPlay || Person is not { Place: not null } person) return null;
        const float far = 4;
        const int scratches = 200; // what monsters have done is shown with their blows, and healing at once
        var (hero, kept) = (Own, person.Position);
        if (person.Member == null && hero.ContinentId != Saved.ContinentId)
            return $"the game has him in {hero.ContinentId}, the realm in {Saved.ContinentId}";
        float away = DistanceTo(new(kept.x, 0, kept.z));
        if (away > far) return $"game and realm have him {away:0} m apart";
        if (Math.Abs(Math.Max(hero.Hp, 0) - Saved.Self.hp) > scratches) return $"the game gives him {hero.Hp} HP, the realm {Saved.Self.hp}";
        if (Figure.Dead != !person.IsAlive) return $"the game has him {(Figure.Dead ? "dead" : "alive")}, the realm not";
        return hero.IsFlying != (Saved.Gait == Gait.Flying) || hero.IsRiding != (Saved.Gait == Gait.Riding)
            ? $"the realm has him {Saved.Gait}, the game flying {hero.IsFlying}, riding {hero.IsRiding}" : null;
    }
}
