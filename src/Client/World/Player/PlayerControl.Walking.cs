using System.Numerics;

namespace Zererizoz.Client;

// Walking by the joystick.
public partial class PlayerControl
{
    const float ReportInterval = 0.125f, TurnSpeed = 20;

    float lastReportTime; // of the last report while moving

    /// <summary>With so much health the player has steered him to where he is, and has pressed no other button since; else 0.</summary>
    int steeredWith;

    /// <summary>
    /// Whoever has gone where a great foe sends him isn't taken back by automatic battle before the foe's words have gone, unless he is struck there.
    /// </summary>
    bool StaysWhereSteered => steeredWith > 0 && Hero.Hp >= steeredWith && StoryVoices.AskForHand;

    void ManualMove()
    {
        if (ActsByHand) steeredWith = 0;
        else if (joystick.Move && !Doing.Strikes) Walk();
        else StopManualMove();
    }

    void Walk()
    {
        StopGathering();
        TargetObject = null;

        var direction = GetDirection();
        agent.Velocity = direction * agent.Speed;
        (Doing, steeredWith) = (Doing with { IsSteered = true }, Hero.Hp);
        ReportPositionInTurn();
        if (direction != default)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, Angles3D.Looking(direction), Math.Min(Clock.FrameLength * TurnSpeed, 1));
        figure.Running = true;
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
        if (figure.Running)
        {
            ReportPosition();
            figure.Running = false;
        }
        if (!HasBattleErrand || !autoToggle.IsOn || !MaintainsAutoBattle || StaysWhereSteered) return;
        HasBattleErrand = false;
        AutoBattle(true);
    }

    bool MaintainsAutoBattle => App.Preferences.GetInt(PreferenceKeys.MaintainAutoBattleId) == 1;

    void MoveChanged(bool runs)
    {
        var scene = InGameController.Inst;
        if (runs)
        {
            scene.SendHeroMoveStartEventBody(figure.Id);
            return;
        }
        ReportPosition();
        scene.SendHeroMoveEndEventBody(figure.Id);
    }

    /// <summary>On the way, several times a second.</summary>
    void ReportPositionInTurn()
    {
        if (Clock.RealNow - lastReportTime <= ReportInterval) return;
        ReportPosition();
        lastReportTime = Clock.RealNow;
    }

    void ReportPosition() => InGameController.Inst.SendPlayerMovement(figure.Id, Position, Object.Angles.Y, true);

    public void RefreshMoveSpeed() => figure.RefreshMoveSpeed();
}
