using System.Numerics;

namespace Zererizoz.Client;

// Walking by the joystick.
public partial class PlayerControl
{
    const float ReportInterval = 0.125f, TurnSpeed = 20;

    float lastReportTime; // of the last report while moving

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
        agent.Velocity = direction * agent.Speed;
        Doing = Doing with { IsSteered = true };
        ReportPositionInTurn();
        if (direction != default)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, Angles3D.Looking(direction), Math.Min(Clock.FrameLength * TurnSpeed, 1));
        hero.Running = true;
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
        agent.Velocity = default;
        Doing = Doing with { IsSteered = false };
    }

    void StopManualMove()
    {
        if (hero.Running)
        {
            ReportPosition();
            hero.Running = false;
        }
        if (!HasBattleErrand || !autoToggle.IsOn || !MaintainsAutoBattle) return;
        HasBattleErrand = false;
        AutoBattle(true);
    }

    bool MaintainsAutoBattle => App.Preferences.GetInt(PreferenceKeys.MaintainAutoBattleId) == 1;

    void MoveChanged(bool runs)
    {
        var scene = InGameController.Inst;
        if (runs)
        {
            scene.SendHeroMoveStartEventBody(hero.Id);
            return;
        }
        ReportPosition();
        scene.SendHeroMoveEndEventBody(hero.Id);
    }

    /// <summary>On the way, several times a second.</summary>
    void ReportPositionInTurn()
    {
        if (Clock.RealNow - lastReportTime <= ReportInterval) return;
        ReportPosition();
        lastReportTime = Clock.RealNow;
    }

    void ReportPosition() => InGameController.Inst.SendPlayerMovement(hero.Id, Position, Object.Angles.Y, true);

    public void RefreshMoveSpeed() => hero.RefreshMoveSpeed();
}
