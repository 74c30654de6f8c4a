/*
 * Defines the bodies for random picks of products, pets and costumes, for the warehouse that holds
 * picked items, and for the pick events. Single and tenfold picks have separate types: the single
 * reply has one field for each kind of gain, the tenfold reply has arrays. Picked products and
 * costumes can land in the pick warehouse, from which PickWarehouseWithdrawItem moves them to the
 * inventory, while picked pets come back as whole pets. Limited events are named by an eventId and
 * resend the event's state after each pick.
 */
namespace Zererizoz.Protocol;

public sealed partial class PickProductCommandBody : CommandBody
{
    /// <summary>
    /// Sent as a plain int, so convert it to and from PickMethod explicitly.
    /// </summary>
    public int pickMethod; // a PickMethod
    public int pickCategoryId;
}

public sealed partial class PickProductResponseBody : ResponseBody
{
    /// <summary>
    /// A DateTime holds no offset, so it should not be compared directly with the DateTimeOffset
    /// values used for party dungeons.
    /// </summary>
    public DateTime date;
    public int freeItemPickAdvertisementCount; // free picks taken through advertisements
    public int advertisementRewardCount;
    public PDInventorySlot changedInventorySlot;
    public PDPickWarehouseSlot addedPickWarehouseSlot;
    public PDAccountHeroGearEx addedGear; // null: the pick is no gear
    public int dia;
    public int pickPoint;
}

public sealed partial class ArrangePickWarehouseCommandBody : CommandBody;
public sealed partial class ArrangePickWarehouseResponseBody : ResponseBody
{
    public PDPickWarehouseSlot[] pickWarehouseSlots; // all, in their new order
}

public sealed partial class PickWarehouseWithdrawItemCommandBody : CommandBody
{
    public int withdrawPickWarehouseSlotNo;
    public int withdrawCount;
}

public sealed partial class PickWarehouseWithdrawItemResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class PickTenProductCommandBody : CommandBody
{
    /// <summary>
    /// There is no pick method here, and the reply has no advertisement counts, unlike the single
    /// pick.
    /// </summary>
    public int categoryId;
}

public sealed partial class PickTenProductResponseBody : ResponseBody
{
    /// <summary>
    /// Gears are listed apart from warehouse slots, so read both arrays to see everything that was
    /// gained.
    /// </summary>
    public PDPickWarehouseSlot[] addedPickWarehouseSlots;
    public PDAccountHeroGearEx[] addedGears;
    public int dia;
    public int pickPoint;
}

public sealed partial class PickPetCommandBody : CommandBody
{
    public int pickMethod; // a PickMethod
    public int pickCategoryId;
}

public sealed partial class PickPetResponseBody : ResponseBody
{
    public DateTime date;
    public int freePetPickAdvertisementCount;
    public int advertisementRewardCount;
    public PDInventorySlot changedInventorySlot;
    /// <summary>
    /// Pets have their own field instead of a pick warehouse slot, so this reply needs different
    /// handling from PickProduct's.
    /// </summary>
    public PDAccountHeroPetEx addedPet;
    public int dia;
    public int pickPoint;
}

public sealed partial class PickTenPetCommandBody : CommandBody;
public sealed partial class PickTenPetResponseBody : ResponseBody
{
    public PDAccountHeroPetEx[] addedPets;
    public int dia;
    public int pickPoint;
}

public sealed partial class PickCostumeCommandBody : CommandBody;
public sealed partial class PickCostumeResponseBody : ResponseBody
{
    public PDPickWarehouseSlot addedPickWarehouseSlot;
    public int dia;
}

public sealed partial class PickTenCostumeCommandBody : CommandBody;
public sealed partial class PickTenCostumeResponseBody : ResponseBody
{
    public PDPickWarehouseSlot[] addedPickWarehouseSlots;
    public int dia;
}

public sealed partial class PickEventInfoCommandBody : CommandBody;
public sealed partial class PickEventInfoResponseBody : ResponseBody
{
    /// <summary>
    /// The request names no event, so the reply has to say which one it describes.
    /// </summary>
    public int eventId;
    public float remainingTime;
    public PDPickEventRanking[] rankings;
    public int myPoint;
    /// <summary>
    /// With myPoint 120 and this at 100, the last 20 points have not been rewarded yet.
    /// </summary>
    public int myRewardedPoint; // rewarded up to here
}

public sealed partial class LimitedPickEventInfoCommandBody : CommandBody
{
    public int eventId;
}

public sealed partial class LimitedPickEventInfoResponseBody : ResponseBody
{
    public PDLimitedPickEvent limitedPickEvent;
}

public sealed partial class LimitedPickEventPickCommandBody : CommandBody
{
    public int eventId;
}

public sealed partial class LimitedPickEventPickResponseBody : ResponseBody
{
    /// <summary>
    /// Gold and dia are each split into an own and an unOwn part here, while the ordinary picks
    /// return a single dia figure; do not feed both into the same field.
    /// </summary>
    public long ownGold;
    public long unOwnGold;
    public int ownDia;
    public int unOwnDia;
    /// <summary>
    /// The state after the pick, in the same type as LimitedPickEventInfo returns, so it can
    /// replace the stored event without another request.
    /// </summary>
    public PDLimitedPickEvent limitedPickEvent;
    public PDLimitedPickEventPickResult result;
    public int[] receivedRewardNos;
    public int totalPickCount;
    public bool isLastPicked;
}

public sealed partial class LimitedPickEventPickTotallyCommandBody : CommandBody
{
    public int eventId;
}

public sealed partial class LimitedPickEventPickTotallyResponseBody : ResponseBody
{
    public long ownGold;
    public long unOwnGold;
    public int ownDia;
    public int unOwnDia;
    public PDLimitedPickEvent limitedPickEvent;
    /// <summary>
    /// One entry per pick, where the single pick has one result; the other fields match, so the
    /// rest of the handling can be shared.
    /// </summary>
    public PDLimitedPickEventPickResult[] results;
    public int[] receivedRewardNos;
    public int totalPickCount;
    public bool isLastPicked;
}
