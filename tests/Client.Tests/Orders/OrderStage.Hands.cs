using System.Numerics;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

// What the player presses.
sealed partial class OrderStage
{
    const string Sheet = "PanelPopupMap/PopupBackground", Lists = $"{Sheet}/Display1/ImageToggles";

    bool isHolding;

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
        if (!IsWithinReach(path)) throw new OutOfReachException(path);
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

    SceneObject Top(string path) =>
        Hud(path).Rectangle is var target && game.App.Ui.Hits(target.ToScreen(target.Area.Center)) is [var top, ..] ? top.Object : null;

    /// <summary>Closes all windows and questions.</summary>
    public static void PutAway()
    {
        Ui.CloseWindows();
        if (IsShown("PopupAlert/PopupBackground/ButtonCancel")) Press("PopupAlert/PopupBackground/ButtonCancel");
        if (ModalPanel.Instance().IsOpen) ModalPanel.Instance().ClosePanel();
    }

    public void OpenMap(int list = 0)
    {
        if (Ui.MapPopup == null) Touch("PanelMinimap/Map");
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
            bool isFar = Vector3.Distance(from, place) > away / 2;
            if (!isFar || Navigation.Path(from, place, NavigationAreas.Walkable).State != PathState.Complete) continue;
            PointTo(place);
            if (Ui.MapPopup == null) return Goal = place;
            Ui.CloseMapPopup(); // a marker lies there
        }
        throw new StrandedException($"No way leads on from here; {Seen()}");
    }

    /// <summary>A tap on the monster that is nearest shows it in the panel.</summary>
    public void TouchMonster()
    {
        if (PlayedGame.Scene.MonsterManager.Values.MinBy(Hunt.Away) is not { Record: var monster }) throw new OutOfReachException("a monster");
        Ui.TargetPanels.OpenTargetInfo(0, monster.InstanceId, monster.Name, monster.Level, monster.MaxHP, monster.HpBar);
    }

    /// <summary>He enters the mine, and is sent to a crater there.</summary>
    public void GoToMine()
    {
        Ui.Run(Ui.SceneChanger.LoadScene, "Velmoria");
        Crater near = null;
        Await("the mine", 20, () => IsInPlay && Ui.IsMovable && (near = RedevevMineController.Inst?.CraterObject.Values
            .Where(crater => crater.HasMineral).MinBy(crater => DistanceTo(crater.Object.Position))) != null);
        Figure.CollectSmoke(near.Object, near.ArrangeId, near.InstanceId);
    }

    /// <summary>From now on the map teleports him.</summary>
    public void BecomeVip() => Own.VIPLevel = Saved.Self.vipLevel = 1;
}
