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
    public void UpdateFlying() => UpdateFlying(m_bPlayer ? Config.SelectedPlayCharacter.IsFlying : m_accountHero.IsFlying, false, true);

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
        m_nav.Enabled = false;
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
        if (m_bPlayer && tellsServer)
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
        if (!m_bPlayer) return;
        var camera = Camera.Main == null ? null : Camera.Main.Get<CameraControl>();
        if (camera == null) return;
        camera.PositionOffset = CameraControl.PositionOffsetOrigin + CameraLift * part;
        InGame.LookFarther(Camera.Main, FartherInAir * part);
    }

    // --- The mount ---

    void Mount(bool isFlying)
    {
        SetMount(isFlying);
        m_switchEquipment.SetBroom(isFlying, -1);
    }

    /// <summary>Puts the mount under the hero, or takes it away.</summary>
    /// <returns>whether the hero has one.</returns>
    public bool SetMount(bool isFlying)
    {
        LeaveMount();
        int tier = m_bPlayer ? Config.SelectedPlayCharacter.MountTierId : m_switchEquipment.MountTierId;
        if (tier == 0) return false;
        if (isFlying) SitOnMount(tier);
        else
        {
            m_switchEquipment.SetVisibleWeapon(true);
            m_switchEquipment.SetVisibleShield(true);
            TakeController("HeroController_Default");
        }
        SetVisibleDurationEffect(!isFlying);
        m_ani.Set("ride", isFlying);
        return true;
    }

    /// <summary>His mount has grown into another. In the air he sits on that one from now on.</summary>
    public void ChangeMount(int tier)
    {
        bool isUp = m_vehicleObject != null;
        m_switchEquipment.SetBroom(isUp, tier);
        if (isUp) SetMount(true);
    }

    void SitOnMount(int tier)
    {
        var template = App.Resources.Load<SceneObject>($"Mount/Mount_Tier{tier:00}");
        if (template == null) return;
        m_vehicleObject = template.Copy(m_trnfSkin).Get<CVehicleObject>();
        m_vehicleObject.SetOwner(this);
        m_vehicleObject.StartRiding();
        PlaceBody(m_vehicleObject.RidePositionTransform);
        TakeController($"HeroController_Mount_{tier:0000}");
    }

    /// <summary>The body steps off first: it would go with the mount.</summary>
    void LeaveMount()
    {
        if (m_vehicleObject == null) return;
        PlaceBody(m_trnfSkin);
        m_vehicleObject.Kill();
        m_vehicleObject = null;
    }

    void PlaceBody(SceneObject place)
    {
        m_ani.HoldBones(); // a hero may be first seen in the saddle
        m_trnfSkinCharacter.SetParent(place, keepPlacement: false);
        (m_trnfSkinCharacter.LocalPosition, m_trnfSkinCharacter.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    void TakeController(string name)
    {
        if (App.Resources.Load<Controller>($"Animation/{m_nCharId}/{name}") is { } controller) m_ani.Controller = controller;
    }

    // --- The cast before taking off ---

    public void PlayFlyCastingEffect(bool isPlay) => PlayDurationEffect("Fly_cast01", Object, isPlay, false, default, default, false);
    public void PlayFlyCastingCompleteEffect() => PlayCompleteEffect("Fly_cast02");
}
