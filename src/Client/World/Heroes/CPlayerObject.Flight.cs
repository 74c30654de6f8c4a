using System.Numerics;

namespace Zererizoz.Client;

// Taking off, landing, and the mount between a hero and the ground.
public partial class CPlayerObject
{
    const float SecondsPerUnit = 0.04f, FartherInAir = 50;

    static readonly Vector3 CameraLift = new(0, 10, 0);

    /// <summary>Tell whether the hero takes off, or else lands.</summary>
    public readonly Signal<bool> OnStartFlyingLiftSequence = new(), OnEndFlyingLiftSequence = new();

    public bool IsInFlyingLiftSequence { get; private set; }

    /// <summary>At once as the hero's data say.</summary>
    public void UpdateFlying() => UpdateFlying(IsOwn ? Hero.IsFlying : Record.IsFlying, false, true);

    /// <param name="tellsServer">the server is told when the hero has arrived; only with <paramref name="isAnimated"/>.</param>
    public void UpdateFlying(bool isFlying, bool isAnimated, bool tellsServer)
    {
        var scene = InGameController.Inst;
        var target = Position with { Y = isFlying ? scene.MaxHeight : scene.GetMapHeight(Position) };
        if (isAnimated)
        {
            Run(FlyingSequence(isFlying, target, tellsServer));
            return;
        }
        Mount(isFlying);
        OnStartFlyingLiftSequence.Raise(isFlying);
        ShowShadow(!isFlying);
        Jump(target);
        LiftCamera(isFlying ? 1 : 0);
        OnEndFlyingLiftSequence.Raise(isFlying);
    }

    IEnumerator<Wait> FlyingSequence(bool isFlying, Vector3 moveTo, bool tellsServer)
    {
        OnStartFlyingLiftSequence.Raise(isFlying);
        var scene = InGameController.Inst;
        Agent.Enabled = false;
        if (isFlying)
        {
            ShowShadow(false);
            Mount(true);
        }
        var start = Position with { Y = isFlying ? scene.GetMapHeight(Position) : scene.MaxHeight };
        float duration = Vector3.Distance(start, moveTo) * SecondsPerUnit;
        for (float time = 0; time < duration; time += Clock.FrameLength)
        {
            float part = TweenFunctions.EaseQuadInOut(0, 1, time, duration);
            (Position, Object.Rotation) = (Vector3.Lerp(start, moveTo, part), Quaternion.Identity);
            LiftCamera(isFlying ? part : 1 - part);
            yield return Wait.Frame;
        }
        Object.Rotation = Quaternion.Identity;
        if (!isFlying)
        {
            ShowShadow(true);
            Mount(false);
        }
        Jump(moveTo);
        LiftCamera(isFlying ? 1 : 0);
        EndFlyingLiftSequence(isFlying, tellsServer);
    }

    public void EndFlyingLiftSequence(bool isFlying, bool tellsServer)
    {
        if (IsOwn && tellsServer)
        {
            if (isFlying) InGameController.Inst.SendCompleteTakeOff();
            else InGameController.Inst.SendCompleteLanding();
        }
        OnEndFlyingLiftSequence.Raise(isFlying);
    }

    void ShowShadow(bool isVisible)
    {
        var shadow = Find("Shadow");
        if (shadow != null) shadow.Active = isVisible;
    }

    /// <summary>The player sees his hero from higher up in the air.</summary>
    void LiftCamera(float part)
    {
        if (!IsOwn) return;
        var camera = Camera.Main == null ? null : Camera.Main.Get<CameraControl>();
        if (camera == null) return;
        camera.PositionOffset = CameraControl.PositionOffsetOrigin + CameraLift * part;
        InGame.LookFarther(Camera.Main, FartherInAir * part);
    }

    // --- The mount ---

    void Mount(bool isFlying)
    {
        SetMount(isFlying);
        Dresser.SetBroom(isFlying, -1);
    }

    /// <summary>Puts the mount under the hero, or takes it away.</summary>
    /// <returns>whether the hero has one.</returns>
    public bool SetMount(bool isFlying)
    {
        LeaveMount();
        int tier = IsOwn ? Hero.MountTierId : Dresser.MountTierId;
        if (tier == 0) return false;
        if (isFlying) SitOnMount(tier);
        else
        {
            Dresser.SetVisibleWeapon(true);
            Dresser.SetVisibleShield(true);
            TakeController("HeroController_Default");
        }
        SetVisibleDurationEffect(!isFlying);
        Animator.Set("ride", isFlying);
        return true;
    }

    /// <summary>His mount has grown into another. In the air he sits on that one from now on.</summary>
    public void ChangeMount(int tier)
    {
        bool isUp = Vehicle != null;
        Dresser.SetBroom(isUp, tier);
        if (isUp) SetMount(true);
    }

    void SitOnMount(int tier)
    {
        var template = App.Resources.Load<SceneObject>($"Mount/Mount_Tier{tier:00}");
        if (template == null) return;
        Vehicle = template.Copy(Skin).Get<CVehicleObject>();
        Vehicle.SetOwner(this);
        Vehicle.StartRiding();
        PlaceBody(Vehicle.RidePositionTransform);
        TakeController($"HeroController_Mount_{tier:0000}");
    }

    /// <summary>The body steps off first: it would go with the mount.</summary>
    void LeaveMount()
    {
        if (Vehicle == null) return;
        PlaceBody(Skin);
        Vehicle.Kill();
        Vehicle = null;
    }

    void PlaceBody(SceneObject place)
    {
        Animator.HoldBones(); // a hero may be first seen in the saddle
        Body.SetParent(place, keepPlacement: false);
        (Body.LocalPosition, Body.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    void TakeController(string name)
    {
        if (App.Resources.Load<Controller>($"Animation/{BaseClass}/{name}") is { } controller) Animator.Controller = controller;
    }

    // --- The cast before taking off ---

    public void PlayFlyCastingEffect(bool isPlay) => PlayDurationEffect("Fly_cast01", Object, isPlay, false, default, default, false);
    public void PlayFlyCastingCompleteEffect() => PlayCompleteEffect("Fly_cast02");
}
