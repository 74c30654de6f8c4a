using System.Numerics;

namespace Zererizoz.Client;

// Where the hero is, and where automatic ways lead.
public partial class Character
{
    public int ContinentId { get; set; }

    // --- What he is after by himself. The flags are views of one value, so they can't contradict each other. ---

    public Pursuit Pursuit { get; set; }

    public bool AutoQuest { get => Pursuit.Goal == Goal.MainQuest; set => Follow(Goal.MainQuest, value); }
    public bool AutoDailyQuest { get => Pursuit.Goal == Goal.DailyQuest; set => Follow(Goal.DailyQuest, value); }
    public bool AutoSuppressionQuest { get => Pursuit.Goal == Goal.SuppressionQuest; set => Follow(Goal.SuppressionQuest, value); }

    /// <summary>Takes a goal up, or gives it up if it is the hero's.</summary>
    public void Follow(Goal goal, bool isOn)
    {
        if (isOn != (Pursuit.Goal == goal)) Pursuit = Pursuit with { Goal = isOn ? goal : Goal.Nothing };
    }

    /// <summary>He is on his way at once, or through the air, and not on his feet.</summary>
    public bool Teleport
    {
        get => Pursuit.Travel is Travel.Teleport or Travel.Carriage;
        set
        {
            if (value || Teleport) Pursuit = Pursuit with { Travel = value ? Travel.Teleport : Travel.None }; // also out of a carriage
        }
    }

    /// <summary>Automatic battle begins as soon as he stands free.</summary>
    public bool IsTeleport { get => Pursuit.Fight == Onset.AtOnce; set => FightWhen(Onset.AtOnce, value); }

    /// <summary>Automatic battle begins where his walk ends.</summary>
    public bool IsAutoMovingByIllust { get => Pursuit.Fight == Onset.OnArrival; set => FightWhen(Onset.OnArrival, value); }

    void FightWhen(Onset onset, bool isOn)
    {
        if (isOn != (Pursuit.Fight == onset)) Pursuit = Pursuit with { Fight = isOn ? onset : Onset.Never };
    }

    /// <summary>Where he walks to; -1 if he doesn't. Nobody walks out of a teleport.</summary>
    public int AutomoveContinentId
    {
        get => Pursuit.Travel == Travel.Walk ? field : -1;
        set
        {
            field = value;
            if (value != -1 && !Teleport) Pursuit = Pursuit with { Travel = Travel.Walk };
            else if (value == -1 && Pursuit.Travel == Travel.Walk)
                Pursuit = Pursuit with { Travel = Travel.None, Fight = IsTeleport ? Onset.AtOnce : Onset.Never };
        }
    }

    public Vector3 AutomovePosition { get; set; }
    public float AutoMoveStoppingDistance { get; set; }
    public bool AutoMoveEndFly { get; set; }
    public int ForceMovePlaceId { get; set; }
    public int TeleportContinentID { get; set; }
    public Vector3 TeleportPosition { get; set; }
    public float TeleportRotationY { get; set; }

    public bool CanTeleport => MyVIPLevel is { TeleportEnabled: true };

    /// <summary>What parties are told about where the hero is.</summary>
    public int LocationId => InGameController.Inst switch
    {
        null => 0,
        { IsField: true } => Config.ContinentList.Find(ContinentId)?.LocationId ?? 0,
        var scene => Config.ModeAt(scene.Location)?.PartyLocationId ?? 0,
    };
}
