using System.Numerics;

namespace Zererizoz.Client;

// Walking by the joystick.
public partial class PlayerControl
{
    const float ReportInterval = 0.125f, TurnSpeed = 20;

    float m_fmoveTime; // of the last report while moving

    void ManualMove()
    {
        if (joystick.Move && !Doing.Strikes && !m_bAttackButton) Walk();
        else if (!m_bAttackButton) StopManualMove();
    }

    void Walk()
    {
        StopGathering();
        (m_trnfTarget, m_monsterObject) = (null, null);

        var direction = GetDirection();
        m_nav.Velocity = direction * m_nav.Speed;
        Doing = Doing with { IsSteered = true };
        ReportPositionInTurn();
        if (direction != default)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, Angles3D.Looking(direction), Math.Min(Clock.FrameLength * TurnSpeed, 1));
        m_playerObject.Running = true;
    }

    /// <summary>The stick's direction as the player sees it, over the ground.</summary>
    Vector3 GetDirection()
    {
        var camera = Camera.Main;
        if (camera == null) return default;
        var direction = Vector3.Transform(joystick.GetDirection(), camera.Object.Rotation) with { Y = 0 };
        return direction == default ? default : Vector3.Normalize(direction);
    }

    /// <summary>The stick pushes for one frame at a time: whatever else moves the hero, or nothing, comes next.</summary>
    void EndPush()
    {
        if (!Doing.IsSteered) return;
        m_nav.Velocity = default;
        Doing = Doing with { IsSteered = false };
    }

    void StopManualMove()
    {
        if (m_playerObject.Running)
        {
            ReportPosition();
            m_playerObject.Running = false;
        }
        if (!m_bAutoBattle || !m_toggleAuto.IsOn || !MaintainsAutoBattle) return;
        m_bAutoBattle = false;
        AutoBattle(true);
    }

    bool MaintainsAutoBattle => App.Preferences.GetInt(PreferenceKeys.MaintainAutoBattleId) == 1;

    void MoveChanged(bool bRun)
    {
        var scene = InGameController.Inst;
        if (bRun)
        {
            scene.SendHeroMoveStartEventBody(m_playerObject.Id);
            return;
        }
        ReportPosition();
        scene.SendHeroMoveEndEventBody(m_playerObject.Id);
    }

    /// <summary>On the way, several times a second.</summary>
    void ReportPositionInTurn()
    {
        if (Clock.RealNow - m_fmoveTime <= ReportInterval) return;
        ReportPosition();
        m_fmoveTime = Clock.RealNow;
    }

    void ReportPosition() => InGameController.Inst.SendPlayerMovement(m_playerObject.Id, Position, Object.Angles.Y, true);

    public void RefreshMoveSpeed() => m_playerObject.RefreshMoveSpeed();
}
