using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// A veteran in the Frostbell Heights, among people, monsters and a portal, and the player who tells him what to do. Here are the player's hands and
/// eyes: what he can press, and what he sees of his hero.
/// </summary>
sealed class OrderStage : IDisposable
{
    public const int Snow = 5, Shore = 4, Una = 51, Wick = 52, Wolf = 501, Lobster = 401;

    const string Sheet = "PanelPopupMap/PopupBackground", Lists = $"{Sheet}/Display1/ImageToggles", Talk = "PanelPopupNpcTalk/PopupBackground/ButtonNext";

    /// <summary>Between the bellkeeper, the portal and the wolves.</summary>
    static readonly PDVector3 home = Continents.At(Snow, 60, 12);

    readonly PlayedGame game;
    readonly List<string> told = [], complaints = [];
    OtherPlayer rival;
    bool isHolding;

    // What the hero was seen doing last, and since when he has done nothing.
    Vector3 lastPlace;
    double lastBlow;
    float idleSince;

    public OrderStage(int classId)
    {
        game = Veteran((realm, hero) =>
        {
            realm.Breed(kind => (kind.physicalOffense, kind.damageReflex) = (1, 0));
            (hero.ContinentId, hero.Position) = (Snow, home);
        }, classId);
        FillPools("effect_common", $"effect_{classId}");
        Config.GameConfig.RemoteMarketAvailableLevel = int.MaxValue;
    }

    public PlayedGame Game => game;

    public static CPlayerObject Figure => PlayedGame.Player;
    public LocalRealm.Hero Saved => game.Saved;
    public Person Person => game.Realm.World.Find(game.Saved.Id);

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
    public bool Acts(string movement) => Figure.m_ani.State().Name.StartsWith(movement, StringComparison.Ordinal);

    /// <summary>What the player was told since the order.</summary>
    public IReadOnlyList<string> Told => told;

    /// <summary>What was seen that must not be.</summary>
    public IReadOnlyList<string> Complaints => complaints;

    public void Dispose()
    {
        rival?.Dispose();
        game.Errors.Clear(); // they were reported with their pair
        game.Dispose();
    }

    /// <summary>The hero stands at home in full health, and nothing of before goes on.</summary>
    public void Begin(Action<LocalRealm.Hero> prepare)
    {
        game.App.Preferences.Set(PreferenceKeys.AutoReviveId, 0);
        PutAway();
        if (IsOn(PlayedDungeon.Auto)) Press(PlayedDungeon.Auto);
        Steer(0.2f);
        game.Change(hero =>
        {
            var (story, self) = (hero.Of<StoryProgress>(), hero.Self);
            (story.QuestId, story.Count, story.ObjectiveCompleted) = (OrdersGiven.WolfHunt, 0, false);
            self.vipLevel = 0;
            game.Realm.Today(hero).Values.Clear(); // the modes let him in again
            prepare(hero);
            (hero.ContinentId, hero.Position, hero.Gait) = (Snow, home, Gait.OnFoot);
            (self.hp, self.mp, self.fp) = (HeroValues.MaxHp(game.Realm.Data, hero), 10_000, game.Realm.Data.TraditionOf(self).maxFP);
        });
        PutAway();
        Listen();
        Await("his way home", 20, () => game.IsIn(Snow));
        game.StepTo(PlayedGame.Scene.AdjustDestinationPoint(new(home.x, 0, home.z), false)); // his last step may have been told after the change
        Await("his stand at home", 20, () => game.IsIn(Snow) && PlayedGame.Scene.MonsterManager.Count > 0 && !IsCovered);
        Look(anew: true);
        complaints.Clear();
    }

    // --- Time ---

    /// <summary>Plays on for so long, or until something has come about. The player reads what people say to his hero.</summary>
    public bool Play(float seconds, Func<bool> until = null)
    {
        for (int frame = 0; frame < seconds * StartedGame.FramesPerSecond; frame++)
        {
            if (until?.Invoke() == true) return true;
            game.Frame();
            Look();
            if (frame % 15 == 0 && CanPress(Talk)) Press(Talk);
        }
        return until?.Invoke() != false;
    }

    /// <summary>Plays on until it is clear what he is at: he acts, or he stands there and nothing says otherwise.</summary>
    public void Settle()
    {
        Play(2);
        Play(6, () => IdleFor < 0.5f || !IsInPlay || !Signs().Any() && !Runs);
    }

    public void Await(string what, float seconds, Func<bool> until)
    {
        if (!Play(seconds, until)) throw new StrandedException($"{what} never came about; {Seen()}");
    }

    // --- Hands ---

    static Vector2 StickMiddle => Hud("JoystickImg").Rectangle is var stick ? stick.ToScreen(stick.Area.Center) : default;

    /// <summary>Pushes the stick away from the portal.</summary>
    public void HoldStick()
    {
        game.App.Input.Add(new(InputKind.PointerDown, StickMiddle));
        game.App.Input.Add(new(InputKind.PointerMove, StickMiddle + new Vector2(-100, 0)));
        isHolding = true;
    }

    public void ReleaseStick()
    {
        if (isHolding) game.App.Input.Add(new(InputKind.PointerUp, StickMiddle));
        isHolding = false;
        game.Frame();
    }

    public void Steer(float seconds)
    {
        HoldStick();
        game.Seconds(seconds);
        ReleaseStick();
    }

    /// <summary>Pushes the stick until he goes where it points; a blow is finished first.</summary>
    public bool SteerAway()
    {
        var from = Figure.Position;
        HoldStick();
        bool moves = Play(3, () => DistanceTo(from) > 1);
        ReleaseStick();
        return moves;
    }

    /// <summary>Presses what lies open on the screen. Nobody can press what is covered.</summary>
    public void Touch(string path)
    {
        if (!IsWithinReach(path)) throw new OutOfReachException($"{path}, under {Cover(path)}");
        Press(path);
        game.Frame();
    }

    /// <summary>In a window: what is scrolled away can be reached.</summary>
    static void PressIfThere(string path)
    {
        if (!CanPress(path)) throw new OutOfReachException(path);
        Press(path);
    }

    public bool IsWithinReach(string path)
    {
        if (!CanPress(path) || !game.App.Ui.TakesInput) return false;
        for (var hit = Top(path); hit != null; hit = hit.Parent)
            if (hit == Hud(path)) return true;
        return false;
    }

    SceneObject Top(string path) => Hud(path).Rectangle is var target && game.App.Ui.Hits(target.ToScreen(target.Area.Center)) is [var top, ..] ? top.Object : null;

    string Cover(string path) => !game.App.Ui.TakesInput ? "no input" : !IsShown(path) ? "hidden" : Top(path) is { } top ? top.FullPath : "nothing";

    /// <summary>Closes all windows and questions.</summary>
    public static void PutAway()
    {
        Ui.CloseWindows();
        if (IsShown("PopupAlert/PopupBackground/ButtonCancel")) Press("PopupAlert/PopupBackground/ButtonCancel");
        if (ModalPanel.Instance().IsOpen) ModalPanel.Instance().ClosePanel();
    }

    public void OpenMap(int list = 0)
    {
        if (Ui.m_popMapCtrl == null) Touch("PanelMinimap/Map");
        game.Frame(2);
        if (list != 0) Press($"{Lists}/Toggles/ToggleMap{list}");
    }

    public void ChooseOnMap(int list, int id)
    {
        OpenMap(list);
        PressIfThere($"{Lists}/Scroll View/Viewport/Content/ImageMapItem:{id}/Text");
        game.Frame();
    }

    public void ChooseRegion(int continentId)
    {
        OpenMap();
        PressIfThere($"{Sheet}/Toggles/Toggle0");
        PressIfThere($"{Sheet}/Display0/Scroll View/Viewport/Content/ButtonRegion{continentId}");
        game.Frame();
    }

    /// <summary>Points to open ground on the map.</summary>
    public void PointTo(Vector3 place)
    {
        if (!Whereabouts.ByServer.IsField()) throw new OutOfReachException("a place that isn't on this map");
        OpenMap();
        var picture = Hud($"{Sheet}/Display1/ImageMap").Child(0).Find("Offset/Image");
        game.Tap(picture.Rectangle.ToScreen(MapViewUtil.ToMapPosition(place, MapViewUtil.GetMapOffset(game.App.Scenes.Active.Name, 4), 0.5f, 4)));
    }

    /// <summary>Sends him some steps away by a tap on the map.</summary>
    /// <returns>where to.</returns>
    public Vector3 SendNearby(float away = 10)
    {
        var from = PlayedGame.Scene.AdjustDestinationPoint(Figure.Position, false);
        var middle = Continents.MiddleOf(Own.ContinentId);
        float inwards = MathF.Atan2(middle.Y - from.Z, middle.X - from.X); // portals lie at the edge
        foreach (int turn in (int[])[0, 30, -30, 60, -60, 90, -90, 120, -120, 180])
        {
            var (sin, cos) = MathF.SinCos(inwards + float.DegreesToRadians(turn));
            var place = PlayedGame.Scene.AdjustDestinationPoint(from + new Vector3(cos, 0, sin) * away, false);
            if (Navigation.Path(from, place, NavigationAreas.Walkable).State != PathState.Complete || Vector3.Distance(from, place) < away / 2) continue;
            PointTo(place);
            if (Ui.m_popMapCtrl == null) return Goal = place;
            Ui.CloseMapPopup(); // a marker lies there
        }
        throw new StrandedException($"No way leads on from here; {Seen()}");
    }

    /// <summary>A tap on the monster that is nearest shows it in the panel.</summary>
    public void TouchMonster()
    {
        if (PlayedGame.Scene.MonsterManager.Values.MinBy(Hunt.Away) is not { MobData: var monster }) throw new OutOfReachException("a monster");
        Ui.TargetPanels.OpenTargetInfo(0, monster.InstanceId, monster.Name, monster.Level, monster.MaxHP, monster.HpBar);
    }

    /// <summary>He enters the mine, and is sent to a crater there.</summary>
    public void GoToMine()
    {
        Ui.Run(Ui.SceneChanger.LoadScene, "Velmoria");
        Await("the mine", 20, () => IsInPlay && RedevevMineController.Inst is { } mine && Ui.IsMovable && mine.CraterObject.Values.Any(crater => crater.HasMineral));
        var near = RedevevMineController.Inst.CraterObject.Values.Where(crater => crater.HasMineral).MinBy(crater => DistanceTo(crater.Object.Position));
        Figure.CollectSmoke(near.Object, near.ArrangeId, near.InstanceId);
    }

    /// <summary>From now on the map teleports him.</summary>
    public void BecomeVip() => Own.VIPLevel = Saved.Self.vipLevel = 1;

    // --- What comes over him ---

    /// <summary>Only who goes on foot can.</summary>
    public void StepIntoPortal()
    {
        if (WasInAir || WasDead || !Whereabouts.ByServer.IsField()) throw new OutOfReachException("a portal");
        Figure.SetPositionByForce(SceneObject.Tagged("Portal").MinBy(portal => DistanceTo(portal.Position)).Position, 0);
    }

    /// <summary>Another hero strikes him with a skill.</summary>
    public void Suffer(int skillId, Vector3 push = default)
    {
        if (!Whereabouts.ByServer.IsField()) throw new OutOfReachException("a hero whom others meet");
        if (rival == null || game.Realm.World.Find(rival.Id) == null)
        {
            rival?.Dispose();
            rival = new(game, $"Rowan{game.App.Time.FrameCount}");
        }
        var (foe, hero) = (game.Realm.World.Find(rival.Id), Person);
        if (!hero.CanFight) throw new OutOfReachException("a hero whom nobody can strike");
        if (foe.Place != hero.Place) foe.Place.Leave(foe);
        hero.SafeUntil = 0;
        var at = hero.Position;
        foe.Place.Move(foe, new(at.x - 1, at.y, at.z), 90);
        game.Until(() => rival.Body != null, 3);
        var blow = Blow.Of(game.Realm.Data.Tables.heroSkills.First(skill => skill.heroSkillId == skillId), 1);
        foe.Cast(skillId, at);
        for (int tries = 0; tries < 20 && !IsAffected(); tries++)
            game.Realm.World.Combat.Strike(foe, hero, blow, new(at.x + push.X, at.y, at.z + push.Z));

        bool IsAffected() => push != default ? hero.Position.x != at.x : hero.IsStunned;
    }

    public void Fall()
    {
        var hero = Person;
        hero.SafeUntil = 0;
        if (hero.Place.Creatures.FirstOrDefault() is not { } killer) throw new OutOfReachException("a hero among enemies");
        while (hero.IsAlive) game.Realm.World.Combat.Strike(killer, hero, new(100_000));
        game.Frame(2);
    }

    public void CutLink()
    {
        game.Cable.Pull();
        game.Cable.IsPulled = false;
        Await("the loss of the link", 5, () => PeerEngine.Instance.State == GameState.Disconnected);
        var lost = PlayedGame.Scene;
        Ui.Reconnection.Reconnect();
        Await("the way back into play", 20, () => PlayedGame.Scene != lost && IsInPlay && !IsCovered);
    }

    // --- Eyes ---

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
        if (IsShown("PanelQuest/ImageQuest1/SelectEffect")) yield return "the main quest's frame";
        if (IsShown("PanelQuest/ImageQuestScroll/SelectEffect")) yield return "the hunt's frame";
        const float left = 15;
        if (IsShown("PanelGame/Target") && Ui.TargetPanels.ShownTarget is var shown && shown != null && DistanceTo(shown.Position) > left) yield return "the panel of somebody whom he has left";
    }

    static bool Runs => Figure.Running;

    public float IdleFor => game.App.Time.RealNow - idleSince;

    /// <summary>Whether he fights by himself, and strikes.</summary>
    public bool HasStruckSince(double time) => Person is { } person && person.StruckAt > time;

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
        if (Figure.Dead && !anew && lastPlace != default && wasDead && Vector3.Distance(place with { Y = lastPlace.Y }, lastPlace) > step) Complain("the dead hero moved");
        wasDead = Figure.Dead;
        if (anew || hasMoved || blow != lastBlow || IsTalking || Figure.Dead || Figure.bCC || !Ui.IsMovable || ModalPanel.Instance().IsOpen)
            (idleSince, lastPlace, lastBlow) = (game.App.Time.RealNow, place, blow);
        if (IdleFor < patience || !Whereabouts.ByServer.IsField()) return; // modes let heroes wait
        if (Runs) Complain("he ran on the spot");
        foreach (string sign in Signs()) Complain($"he did nothing for {patience} s under {sign}");
    }

    bool wasDead;

    public void Complain(string what)
    {
        if (!complaints.Contains(what)) complaints.Add(what);
    }

    /// <summary>Begins to note what the player is told.</summary>
    public void Listen()
    {
        (ToldAt, WasIn, WasInAir, WasRiding, WasDead) = (game.Realm.World.Now, Saved.ContinentId, Saved.IsInAir, Saved.Gait == Gait.Riding, Saved.Self.hp <= 0);
        told.Clear();
        var toasts = Hud("Toast Panel").Get<ToastControl>();
        if (toasts == heard) return;
        heard = toasts;
        toasts.Dispatched += (text, type) =>
        {
            if (type == ToastType.Normal) told.Add(text);
        };
    }

    ToastControl heard;

    /// <returns>what the player sees, in a few words.</returns>
    public string Seen()
    {
        if (!IsInPlay) return $"the screen shows no hero, scene {game.App.Scenes.Active.Name}";
        var middle = Continents.MiddleOf(Own.ContinentId);
        string[] states =
        [
            $"at ({Figure.Position.X - middle.X:0}, {Figure.Position.Z - middle.Y:0}) of {game.App.Scenes.Active.Name}", Figure.Dead ? "dead" : null, $"{Saved.Gait}",
            Ui.IsMovable ? null : "held", IsShown("PanelDeadPopup") ? "the panel of his death" : null, Runs ? "running" : null, $"idle for {IdleFor:0} s", .. Signs(), .. Ui.OpenWindows.Select(window => window.Name),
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
        const int scratches = 50; // what monsters have done is shown with their blows
        var (hero, kept) = (Own, person.Position);
        if (person.Member == null && hero.ContinentId != Saved.ContinentId) return $"the game has him in {hero.ContinentId}, the realm in {Saved.ContinentId}";
        float away = DistanceTo(new(kept.x, 0, kept.z));
        if (away > far) return $"game and realm have him {away:0} m apart";
        if (Math.Abs(Math.Max(hero.Hp, 0) - Saved.Self.hp) > scratches) return $"the game gives him {hero.Hp} HP, the realm {Saved.Self.hp}";
        if (Figure.Dead != !person.IsAlive) return $"the game has him {(Figure.Dead ? "dead" : "alive")}, the realm not";
        return hero.IsFlying != (Saved.Gait == Gait.Flying) || hero.IsRiding != (Saved.Gait == Gait.Riding)
            ? $"the realm has him {Saved.Gait}, the game flying {hero.IsFlying}, riding {hero.IsRiding}" : null;
    }
}

/// <summary>Something was to come about, and never did.</summary>
sealed class StrandedException(string message) : Exception(message);

/// <summary>The player can't press that now.</summary>
sealed class OutOfReachException(string path) : Exception(path);
