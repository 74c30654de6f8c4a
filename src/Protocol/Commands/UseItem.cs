/*
 * Carries the commands that use items from inventory slots, two settings for HP potions, and the
 * replies to them. Most commands add no field to one of two abstract bases: UseSlotCommandBody
 * names a slot, and UseItemCommandBody adds a count. Each kind of item still has its own type, and
 * its reply holds the values which that kind affects. The HP potion, the MP potion and the costume
 * ticket disassembly derive from CommandBody directly, so code written for the bases does not
 * reach them.
 */
namespace Zererizoz.Protocol;

/// <summary>Uses one item of a slot.</summary>
public abstract partial class UseSlotCommandBody : CommandBody
{
    /// <summary>
    /// Decides how slotNo is read: the same number can mean an extra slot or an ordinary one, so
    /// the two fields belong together.
    /// </summary>
    public bool isExtraSlot;
    public int slotNo;
}

/// <summary>Uses several items of a slot at once.</summary>
public abstract partial class UseItemCommandBody : UseSlotCommandBody
{
    /// <summary>
    /// Commands that derive from UseSlotCommandBody directly, such as UsePatternScrollCommandBody,
    /// have no place for a number and stand for one item per message.
    /// </summary>
    public int count;
}

public sealed partial class UseHPPotionCommandBody : CommandBody
{
    public bool isExtraSlot;
    /// <summary>
    /// Plays the part that slotNo has in UseSlotCommandBody, but under another name and without the
    /// base, so shared slot code needs its own case for this command.
    /// </summary>
    public int useItemInventorySlotNo;
}

public sealed partial class UseHPPotionResponseBody : ResponseBody
{
    public int hp;
    public int restoredHP;
}

public sealed partial class UseMPPotionCommandBody : CommandBody
{
    /// <summary>
    /// Without an isExtraSlot beside it, this command cannot point to an extra slot.
    /// </summary>
    public int slotNo;
}

public sealed partial class UseMPPotionResponseBody : ResponseBody
{
    public int mp;
}

public sealed partial class UseElixirCommandBody : UseItemCommandBody;

public sealed partial class UseElixirResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// A time left and not an end time, so a receiver counts down from the arrival and needs no
    /// clock that agrees with the server's.
    /// </summary>
    public float remainingTime; // of its effect
}

public sealed partial class UseMarbleCommandBody : UseItemCommandBody;

public sealed partial class UseMarbleResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// The reply does not say which of the four stats the marbles changed, so a receiver takes over
    /// all four.
    /// </summary>
    public int strength;
    public int agility;
    public int intelligence;
    public int stamina;
}

public sealed partial class UseGoldBarCommandBody : UseItemCommandBody;

public sealed partial class UseGoldBarResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// Gold is a long here, as in the trade bodies; storing it in an int could overflow.
    /// </summary>
    public long ownGold;
}

public sealed partial class UseGoldPocketCommandBody : UseItemCommandBody;

public sealed partial class UseGoldPocketResponseBody : ResponseBody
{
    public DateTime date;
    public long ownGold;
}

public sealed partial class UseAchieveSealCommandBody : UseItemCommandBody;

public sealed partial class UseAchieveSealResponseBody : ResponseBody
{
    public DateTime date;
    public int achievePoint;
}

public sealed partial class UseFameSealCommandBody : UseItemCommandBody;

public sealed partial class UseFameSealResponseBody : ResponseBody
{
    public DateTime date;
    public int famePoint;
}

public sealed partial class UseMagicPowderBundleCommandBody : UseItemCommandBody;

public sealed partial class UseMagicPowderBundleResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// Wider than the rewardMagicPowder of the battlefield events, which is an int, so add the two
    /// as long.
    /// </summary>
    public long magicPowder;
}

public sealed partial class UseExpTicketCommandBody : UseItemCommandBody;

public sealed partial class UseExpTicketResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// A whole hero object where most replies to counted items bring single numbers, so a handler
    /// has more than one value to refresh.
    /// </summary>
    public PDAccountHero accountHero;
}

public sealed partial class UseOwnDiaPocketCommandBody : UseItemCommandBody;

public sealed partial class UseOwnDiaPocketResponseBody : ResponseBody
{
    public DateTime date;
    public int ownDia;
}

public sealed partial class UseFPPotionCommandBody : UseItemCommandBody;

public sealed partial class UseFPPotionResponseBody : ResponseBody
{
    public DateTime date;
    public int fp;
}

public sealed partial class UseNormalFPPotionCommandBody : UseItemCommandBody;

public sealed partial class UseNormalFPPotionResponseBody : ResponseBody
{
    public DateTime date;
    public int fp;
}

public sealed partial class UseStarEssensePocketCommandBody : UseItemCommandBody;

public sealed partial class UseStarEssensePocketResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// UseNormalStarEssensePocketResponseBody has the same fields but is a type of its own; a field
    /// added to one does not appear in the other.
    /// </summary>
    public long starEssense;
}

public sealed partial class UseNormalStarEssensePocketCommandBody : UseItemCommandBody;

public sealed partial class UseNormalStarEssensePocketResponseBody : ResponseBody
{
    public DateTime date;
    public long starEssense;
}

public sealed partial class UseHighRankAchieveSealCommandBody : UseItemCommandBody;

public sealed partial class UseHighRankAchieveSealResponseBody : ResponseBody
{
    public DateTime date;
    public int achievePoint;
}

public sealed partial class UseHighRankFameSealCommandBody : UseItemCommandBody;

public sealed partial class UseHighRankFameSealResponseBody : ResponseBody
{
    public DateTime date;
    public int famePoint;
}

public sealed partial class UseBeadPocketCommandBody : UseItemCommandBody;

public sealed partial class UseBeadPocketResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// UseBeadPowderResponseBody brings a field of the same name, so the handlers of both replies
    /// have to update the same value.
    /// </summary>
    public long beadPowder;
}

public sealed partial class UseAtonePotionCommandBody : UseItemCommandBody;

public sealed partial class UseAtonePotionResponseBody : ResponseBody
{
    public DateTime date;
    public int pkPoint;
}

public sealed partial class UseHeartCommandBody : UseItemCommandBody;

public sealed partial class UseHeartResponseBody : ResponseBody
{
    public DateTime date;
    public long heart;
}

public sealed partial class UseBeadPowderCommandBody : UseItemCommandBody;

public sealed partial class UseBeadPowderResponseBody : ResponseBody
{
    public DateTime date;
    public long beadPowder;
}

public sealed partial class UseGuildPointCommandBody : UseItemCommandBody;

public sealed partial class UseGuildPointResponseBody : ResponseBody
{
    public DateTime date;
    public int guildPoint;
}

public sealed partial class UseUniqueGearTicketCommandBody : UseSlotCommandBody;

public sealed partial class UseUniqueGearTicketResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// Holds just the slots that changed. Merge them into the known inventory; replacing the
    /// inventory with this list would lose the slots that stayed as they were.
    /// </summary>
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroGearEx[] gears;
}

public sealed partial class UseExchangeTicketCommandBody : UseSlotCommandBody;

public sealed partial class UseExchangeTicketResponseBody : ResponseBody
{
    public DateTime date;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroGearEx[] gears;
    /// <summary>
    /// An exchange can bring gears as well as pets, so handle both lists; one without entries is
    /// empty and not null once Envelope has read the body.
    /// </summary>
    public PDAccountHeroPetEx[] pets;
}

public sealed partial class UseBonusDiaPocketCommandBody : UseItemCommandBody;

public sealed partial class UseBonusDiaPocketResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// Not the ownDia of UseOwnDiaPocketResponseBody: the two pockets report different fields, so
    /// do not store them in one place.
    /// </summary>
    public int dia;
}

public sealed partial class UsePatternScrollCommandBody : UseSlotCommandBody;

public sealed partial class UsePatternScrollResponseBody : ResponseBody
{
    public DateTime date;
    public int patternId;
    /// <summary>
    /// Belongs to patternId and has to be stored with it, or the countdown would run for another
    /// pattern.
    /// </summary>
    public float patternRemainingTime;
}

public sealed partial class UseCostumeTicketCommandBody : UseSlotCommandBody;

public sealed partial class UseCostumeTicketResponseBody : ResponseBody
{
    /// <summary>
    /// Unlike most replies to used items, this one has no date, so general code cannot count on
    /// finding one.
    /// </summary>
    public int costumeId;
    public int costumeLevel;
}

public sealed partial class CostumeTicketDisassembleCommandBody : CommandBody
{
    /// <summary>
    /// These three fields repeat those of UseItemCommandBody without inheriting them, so a change
    /// to that base does not reach this command.
    /// </summary>
    public bool isExtraSlot;
    public int slotNo;
    public int count;
}

public sealed partial class CostumeTicketDisassembleResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class UseExchangeNameTicketCommandBody : UseSlotCommandBody
{
    /// <summary>
    /// Travels with the slot of the ticket, so naming and using the ticket are one step. The
    /// promise that missing lists become empty does not cover strings, so null has to be reckoned
    /// with.
    /// </summary>
    public string changeName;
}

public sealed partial class UseExchangeNameTicketResponseBody : ResponseBody;

public sealed partial class UseVipPointTokenCommandBody : UseItemCommandBody;

public sealed partial class UseVipPointTokenResponseBody : ResponseBody
{
    public DateTime date;
    public int vipPoint;
    /// <summary>
    /// Sent along with the points, so a receiver need not work out the level from them.
    /// </summary>
    public int vipLevel;
}

public sealed partial class HpPotionSettingCommandBody : CommandBody
{
    /// <summary>
    /// Names a potion and not a slot, so the setting does not depend on where in the inventory the
    /// potion lies.
    /// </summary>
    public int manualHpPotionId;
}

public sealed partial class HpPotionSettingResponseBody : ResponseBody;

public sealed partial class AutomaticUseHpPotionCommandBody : CommandBody
{
    /// <summary>
    /// The wanted state and not a switch to the opposite one, so sending the same value twice
    /// leaves the same setting as sending it once.
    /// </summary>
    public bool isAutomaticUseHpPotion;
}

public sealed partial class AutomaticUseHpPotionResponseBody : ResponseBody;

[CarriedBy(ClientCommandName.kCommand_CostumeCollectionDesignationTicket)]
public sealed partial class UseCostumeCollectionDesignationTicketCommandBody : UseSlotCommandBody;

[CarriedBy(ClientCommandName.kCommand_CostumeCollectionDesignationTicket)]
public sealed partial class UseCostumeCollectionDesignationTicketResponseBody : ResponseBody
{
    /// <summary>
    /// This class name begins with Use while the command name in CarriedBy does not, so the
    /// attribute makes the link. The command body has the same attribute, and both must name the
    /// same command.
    /// </summary>
    public DateTime date;
    public int costumeCollectionId;
}
