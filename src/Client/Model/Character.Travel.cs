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
    public int LocationId => InGameController.Inst?.Location switch
    {
        PlayerLocation.Town or PlayerLocation.Region => Config.ContinentList.Find(ContinentId)?.LocationId ?? 0,
        PlayerLocation.Dungeon => 101,
        PlayerLocation.ExpDungeon or PlayerLocation.GoldDungeon => 102,
        PlayerLocation.PartyDungeon or PlayerLocation.CursedDock or PlayerLocation.FallenCity or PlayerLocation.SecretChamber => 103,
        PlayerLocation.DararTomb or PlayerLocation.BossAnnihilation or PlayerLocation.TradeShip => 104,
        PlayerLocation.RedevevMine => 105,
        PlayerLocation.FieldOfHonor => 106,
        PlayerLocation.AbyssTower => 107,
        PlayerLocation.Arena => 108,
        PlayerLocation.ActualTraining => 109,
        PlayerLocation.GuildDungeon => 110,
        _ => 0,
    };
}
