using System.Numerics;

namespace Zererizoz.Client;

// Where the hero is, and where automatic ways lead.
public partial class Character
{
    public int ContinentId { get; set; }
    public int AutomoveContinentId { get; set; } = -1;
    public Vector3 AutomovePosition { get; set; }
    public float AutoMoveStoppingDistance { get; set; }
    public bool AutoMoveEndFly { get; set; }
    public int ForceMovePlaceId { get; set; }
    public bool AutoQuest { get; set; }
    public bool AutoDailyQuest { get; set; }
    public bool AutoSuppressionQuest { get; set; }
    public bool IsAutoMovingByIllust { get; set; }
    public bool IsTeleport { get; set; }
    public bool Teleport { get; set; }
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
