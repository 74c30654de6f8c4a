using System.Numerics;

namespace Zererizoz.Client;

// Where the hero is, and where automatic ways lead.
public partial class Character
{
    public int ContinentId { get; set; }

    // --- What he has been told to do. The flags are views of one value, so they can't contradict each other. ---

    public Errand Errand { get; set; }

    public bool AutoQuest { get => Errand.Goal == Goal.MainQuest; set => Follow(Goal.MainQuest, value); }
    public bool AutoDailyQuest { get => Errand.Goal == Goal.DailyQuest; set => Follow(Goal.DailyQuest, value); }
    public bool AutoSuppressionQuest { get => Errand.Goal == Goal.SuppressionQuest; set => Follow(Goal.SuppressionQuest, value); }

    /// <summary>Takes a goal up, or gives it up if it is the hero's.</summary>
    public void Follow(Goal goal, bool isOn)
    {
        if (isOn != (Errand.Goal == goal)) Errand = Errand with { Goal = isOn ? goal : Goal.Nothing, QuestId = MainQuestId, To = null };
    }

    /// <summary>He is on his way at once, or through the air, and not on his feet.</summary>
    public bool Teleport
    {
        get => Errand.Travel != Travel.None;
        set => Errand = Errand with { Travel = value ? Travel.Teleport : Travel.None }; // also out of a carriage
    }

    /// <summary>Automatic battle begins as soon as he stands free.</summary>
    public bool FightsAtOnce { get => Errand.Fight == Onset.AtOnce; set => FightWhen(Onset.AtOnce, value); }

    /// <summary>Automatic battle begins where his walk ends.</summary>
    public bool FightsOnArrival { get => Errand.Fight == Onset.OnArrival; set => FightWhen(Onset.OnArrival, value); }

    // The names by which others know the two.
    public bool IsTeleport { get => FightsAtOnce; set => FightsAtOnce = value; }
    public bool IsAutoMovingByIllust { get => FightsOnArrival; set => FightsOnArrival = value; }

    void FightWhen(Onset onset, bool isOn)
    {
        if (isOn != (Errand.Fight == onset)) Errand = Errand with { Fight = isOn ? onset : Onset.Never };
    }

    /// <summary>Where he goes by himself; -1 if he doesn't.</summary>
    public int AutomoveContinentId => Errand.To?.ContinentId ?? -1;
    public Vector3 AutomovePosition => Errand.To?.Place ?? default;
    public float AutoMoveStoppingDistance => Errand.To?.Within ?? 0;
    public bool AutoMoveEndFly => Errand.To is { TakesOff: true };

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
