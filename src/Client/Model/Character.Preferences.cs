/*
 * Stores the player's choices as plain switches, all off in a new object. The constructor that
 * takes a WPDAccountHero copies them from the server's record; Update doesn't touch them, so a
 * later PDAccountHero leaves the choices as they are.
 */
namespace Zererizoz.Client;

// What the player chose to pick up, to refuse and to be told.
public partial class Character
{
    public bool IsLootGearGrade1 { get; set; }
    public bool IsLootGearGrade2 { get; set; }
    public bool IsLootGearGrade3 { get; set; }
    public bool IsLootGearGrade4 { get; set; }
    public bool IsLootGearGrade5 { get; set; }
    public bool IsLootJewel { get; set; }
    public bool IsLootPotion { get; set; }
    public bool IsLootGold { get; set; }
    public bool IsLootMonsterEssense { get; set; }
    public bool IsLootEtc { get; set; }
    public bool PartyInviteRefused { get; set; }
    public bool WhisperRefused { get; set; }
    public bool TradeRequestRefused { get; set; }
    public bool DualRequestRefused { get; set; }
    public bool PushEnabled { get; set; }
    public bool TrainingTimePushEnabled { get; set; }
    public bool FieldOfHonorRankingChangePushEnabled { get; set; }
    public bool ReceiveMailPushEnabled { get; set; }
}
