/*
 * Defines the bodies for four party dungeons, Cursed Dock, Fallen City, Secret Chamber and Sky
 * Dungeon, and for the member commands that name none of them. Each dungeon follows the same path:
 * List shows the open instances, Create or Enter puts the hero into one, Start begins it, and
 * Abandon or Exit leaves it. Three of them have reward picks. Start, Abandon, Exit and the picks
 * take no arguments, so the instance they act on follows from the sender. The four sets look alike
 * but differ in single fields, so compare them before sharing a handler.
 */
namespace Zererizoz.Protocol;

public sealed partial class PartyDungeonBanishMemberCommandBody : CommandBody
{
    public int targetMemberId;
}

public sealed partial class PartyDungeonBanishMemberResponseBody : ResponseBody;

public sealed partial class PartyDungeonChangeMasterCommandBody : CommandBody
{
    public int targetMemberId; // the new master
}

public sealed partial class PartyDungeonChangeMasterResponseBody : ResponseBody;

public sealed partial class PartyDungeonMemberChangeReadyCommandBody : CommandBody;
public sealed partial class PartyDungeonMemberChangeReadyResponseBody : ResponseBody
{
    /// <summary>
    /// The command carries no wanted value, so take the state from here instead of assuming it.
    /// </summary>
    public bool ready; // the hero's own, after the change
}

public sealed partial class PartyDungeonAdvertiseCommandBody : CommandBody;
public sealed partial class PartyDungeonAdvertiseResponseBody : ResponseBody
{
    /// <summary>
    /// Same type as lastAdvertisementTime in the Create and Enter replies, so the two can be
    /// compared as instants even if their offsets differ.
    /// </summary>
    public DateTimeOffset time;
}

public sealed partial class CursedDockListCommandBody : CommandBody;
public sealed partial class CursedDockListResponseBody : ResponseBody
{
    public PDPartyDungeonListItem[] items;
}

public sealed partial class CursedDockCreateCommandBody : CommandBody
{
    /// <summary>
    /// The Create reply does not repeat these two settings, so the creator keeps its own copy;
    /// those who join get them from the Enter reply.
    /// </summary>
    public int requiredBattlePower;
    public bool autoStart;
}

public sealed partial class CursedDockCreateResponseBody : ResponseBody
{
    /// <summary>
    /// The value another hero sends in CursedDockEnterCommandBody to join this instance.
    /// </summary>
    public long instanceId;
    public DateTimeOffset lastAdvertisementTime;
    public PDAccountHero myAccountHero;
    public PDCursedDockNpcInstance npc; // escorted by the party
}

public sealed partial class CursedDockEnterCommandBody : CommandBody
{
    public long instanceId;
}

public sealed partial class CursedDockEnterResponseBody : ResponseBody
{
    public int requiredBattlePower;
    public bool autoStart;
    public DateTimeOffset lastAdvertisementTime;
    public PDAccountHero myAccountHero;
    public PDCursedDockNpcInstance npc;
    public int masterId;
    /// <summary>
    /// The full roster is this array plus myAccountHero, so a party of four arrives here as three
    /// entries. Code that counts or lists members has to add the hero.
    /// </summary>
    public PDAccountHero[] members; // without the hero itself
}

public sealed partial class CursedDockStartCommandBody : CommandBody;
public sealed partial class CursedDockStartResponseBody : ResponseBody;

public sealed partial class CursedDockAbandonCommandBody : CommandBody;
public sealed partial class CursedDockAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// Exit answers with the same single field, so both ways out of the Cursed Dock can share their
    /// handling. The Abandon replies of the other dungeons also bring the hero.
    /// </summary>
    public int continentId;
}

public sealed partial class CursedDockExitCommandBody : CommandBody;
public sealed partial class CursedDockExitResponseBody : ResponseBody
{
    public int continentId;
}

public sealed partial class CursedDockRewardPickCommandBody : CommandBody;
public sealed partial class CursedDockRewardPickResponseBody : ResponseBody
{
    public int dia;
    /// <summary>
    /// The command has no fields, so the entry is not the sender's choice and is learned only here.
    /// </summary>
    public int pickedPickEntryId;
    public PDAccountHeroGearEx rewardGear;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class CursedDockRewardPickAllCommandBody : CommandBody;
public sealed partial class CursedDockRewardPickAllResponseBody : ResponseBody
{
    /// <summary>
    /// No picked entry ids are listed, unlike in the single pick; the outcome shows only in the
    /// gears and the changed slots.
    /// </summary>
    public int dia;
    public PDAccountHeroGearEx[] rewardGears;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class FallenCityListCommandBody : CommandBody;
public sealed partial class FallenCityListResponseBody : ResponseBody
{
    public PDPartyDungeonListItem[] items;
    /// <summary>
    /// Of the four List replies, the Fallen City and Sky Dungeon ones have this flag.
    /// </summary>
    public bool abnormalPlayRewarded;
}

public sealed partial class FallenCityCreateCommandBody : CommandBody
{
    public int requiredBattlePower;
    public bool autoStart;
}

public sealed partial class FallenCityCreateResponseBody : ResponseBody
{
    public long instanceId;
    public DateTimeOffset lastAdvertisementTime;
    public PDAccountHero myAccountHero;
}

public sealed partial class FallenCityEnterCommandBody : CommandBody
{
    public long instanceId;
}

public sealed partial class FallenCityEnterResponseBody : ResponseBody
{
    public int requiredBattlePower;
    public bool autoStart;
    public DateTimeOffset lastAdvertisementTime;
    public PDAccountHero myAccountHero;
    public int masterId;
    public PDAccountHero[] members; // without the hero itself
}

public sealed partial class FallenCityStartCommandBody : CommandBody;
public sealed partial class FallenCityStartResponseBody : ResponseBody
{
    /// <summary>
    /// Monsters arrive with the start, not with Create or Enter, so there is nothing to place
    /// before this reply.
    /// </summary>
    public PDFallenCityMonsterInstance[] monsters; // normal, hidden-boss and boss kinds
}

public sealed partial class FallenCityAbandonCommandBody : CommandBody;
public sealed partial class FallenCityAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// The hero is sent anew here but not on Exit, so a handler shared by the two must keep its own
    /// copy of the hero when the reply has none.
    /// </summary>
    public PDAccountHero myAccountHero;
    public int continentId;
}

public sealed partial class FallenCityExitCommandBody : CommandBody;
public sealed partial class FallenCityExitResponseBody : ResponseBody
{
    public int continentId;
}

public sealed partial class FallenCityRewardPickCommandBody : CommandBody;
public sealed partial class FallenCityRewardPickResponseBody : ResponseBody
{
    public int dia;
    public int pickedPickEntryId;
    public PDAccountHeroGearEx rewardGear;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class FallenCityRewardPickAllCommandBody : CommandBody;
public sealed partial class FallenCityRewardPickAllResponseBody : ResponseBody
{
    public int dia;
    public PDAccountHeroGearEx[] rewardGears;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class SecretChamberListCommandBody : CommandBody;
public sealed partial class SecretChamberListResponseBody : ResponseBody
{
    public PDPartyDungeonListItem[] items;
}

public sealed partial class SecretChamberCreateCommandBody : CommandBody
{
    public int requiredBattlePower;
    public bool autoStart;
}

public sealed partial class SecretChamberCreateResponseBody : ResponseBody
{
    public long instanceId;
    public DateTimeOffset lastAdvertisementTime;
    public PDAccountHero myAccountHero;
}

public sealed partial class SecretChamberEnterCommandBody : CommandBody
{
    public long instanceId;
}

public sealed partial class SecretChamberEnterResponseBody : ResponseBody
{
    public int requiredBattlePower;
    public bool autoStart;
    public DateTimeOffset lastAdvertisementTime;
    public PDAccountHero myAccountHero;
    public int masterId;
    public PDAccountHero[] members; // without the hero itself
}

public sealed partial class SecretChamberStartCommandBody : CommandBody;
public sealed partial class SecretChamberStartResponseBody : ResponseBody;

public sealed partial class SecretChamberAbandonCommandBody : CommandBody;
public sealed partial class SecretChamberAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// As in Fallen City, abandoning returns the hero as well as the continent, while Exit returns
    /// the continent alone.
    /// </summary>
    public PDAccountHero myAccountHero;
    public int continentId;
}

public sealed partial class SecretChamberExitCommandBody : CommandBody;
public sealed partial class SecretChamberExitResponseBody : ResponseBody
{
    public int continentId;
}

public sealed partial class SecretChamberPortalEnterCommandBody : CommandBody
{
    public int portalId;
}

public sealed partial class SecretChamberPortalEnterResponseBody : ResponseBody
{
    /// <summary>
    /// Tells which scene to load. What stands on that floor is not included; it comes with the
    /// PortalExit reply, which is requested once the scene is running.
    /// </summary>
    public int floor; // from 1; where the portal leads
}

// Asked when the new floor's scene has started: who and what is there.
public sealed partial class SecretChamberPortalExitCommandBody : CommandBody;
public sealed partial class SecretChamberPortalExitResponseBody : ResponseBody
{
    /// <summary>
    /// Position and rotation place the hero on the new floor, which the PortalEnter reply left
    /// open.
    /// </summary>
    public PDVector3 position;
    public float rotationY;
    public PDSecretChamberPortalInstance[] portals;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] members;
    /// <summary>
    /// A single instance, not an array as in Fallen City, so a floor is described with one monster
    /// at most.
    /// </summary>
    public PDSecretChamberMonsterInstance monster;
    public PDDropObject[] dropObjects;
}

public sealed partial class SkyDungeonListCommandBody : CommandBody
{
    /// <summary>
    /// Sky Dungeon covers several dungeons, so List and Create must say which one. Enter needs no
    /// such id, because the instance id settles it.
    /// </summary>
    public int dungeonId;
}

public sealed partial class SkyDungeonListResponseBody : ResponseBody
{
    public PDPartyDungeonListItem[] items;
    public bool abnormalPlayRewarded;
}

public sealed partial class SkyDungeonCreateCommandBody : CommandBody
{
    public int dungeonId;
    public int requiredBattlePower;
    public bool autoStart;
}

public sealed partial class SkyDungeonCreateResponseBody : ResponseBody
{
    public long instanceId;
    /// <summary>
    /// No lastAdvertisementTime comes with Create or Enter here, unlike in the other three
    /// dungeons, so shared code cannot count on one.
    /// </summary>
    public PDAccountHero myAccountHero;
}

public sealed partial class SkyDungeonEnterCommandBody : CommandBody
{
    public long instanceId;
}

public sealed partial class SkyDungeonEnterResponseBody : ResponseBody
{
    public int requiredBattlePower;
    public bool autoStart;
    public PDAccountHero myAccountHero;
    public int masterId;
    public PDAccountHero[] members; // without the hero itself
}

public sealed partial class SkyDungeonStartCommandBody : CommandBody;
public sealed partial class SkyDungeonStartResponseBody : ResponseBody
{
    /// <summary>
    /// The Start replies differ by dungeon: this one brings a number, Fallen City's brings
    /// monsters, and the other two are empty.
    /// </summary>
    public int fp;
}

public sealed partial class SkyDungeonAbandonCommandBody : CommandBody;
public sealed partial class SkyDungeonAbandonResponseBody : ResponseBody
{
    public PDAccountHero myAccountHero;
    public int continentId;
}

public sealed partial class SkyDungeonExitCommandBody : CommandBody;
public sealed partial class SkyDungeonExitResponseBody : ResponseBody
{
    public int continentId;
}

public sealed partial class SkyDungeonClearRewardPickCommandBody : CommandBody;
public sealed partial class SkyDungeonClearRewardPickResponseBody : ResponseBody
{
    public int dia;
    public int pickedPickEntryId;
    public PDAccountHeroGearEx rewardGear;
    /// <summary>
    /// One slot, where the single picks of Cursed Dock and Fallen City return an array; a common
    /// handler has to wrap it.
    /// </summary>
    public PDInventorySlot changedInventorySlot;
}

public sealed partial class SkyDungeonClearRewardPickAllCommandBody : CommandBody;
public sealed partial class SkyDungeonClearRewardPickAllResponseBody : ResponseBody
{
    public int dia;
    public PDAccountHeroGearEx[] rewardGears;
    public PDInventorySlot[] changedInventorySlots;
}
