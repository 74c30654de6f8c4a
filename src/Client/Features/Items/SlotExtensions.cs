namespace Zererizoz.Client;

/// <summary>Prices and times count from the first slot that is sold: one slot costs the difference to the one before it.</summary>
public abstract class SlotExtendRecipe(int slotNo, int unOwnDia, int requiredTime) : IRecord
{
    public int SlotNo => slotNo; // the slot that it opens
    public int UnOwnDia => unOwnDia;
    public int RequiredTime => requiredTime; // seconds logged in, after which it opens without payment
    int IRecord.Id => SlotNo;
}

public sealed class InventorySlotExtendRecipe(WPDInventorySlotExtendRecipe row) : SlotExtendRecipe(row.slotNo, row.unOwnDia, row.requiredTime);

public sealed class WarehouseSlotExtendRecipe(WPDWarehouseSlotExtendRecipe row) : SlotExtendRecipe(row.slotNo, row.unOwnDia, row.requiredTime);

/// <summary>How far the bag or the warehouse is open at this moment, and what more of it costs.</summary>
/// <param name="Played">seconds of play that count towards the next slot.</param>
public readonly record struct SlotExtension(int OpenCount, int Played, Func<int, SlotExtendRecipe> Recipe)
{
    public static SlotExtension OfBag => new(Hero.InventorySlotCount, PlayedSince(Hero.InventoryExtendLoginDuration, Hero.RealtimeSinceStartup),
        static slotNo => Config.InventorySlotExtendRecipeList.Find(slotNo));

    public static SlotExtension OfWarehouse => new(Hero.WarehouseSlotCount, PlayedSince(Hero.WarehouseExtendLoginDuration, Hero.WarehouseRealtimeSinceStartup),
        static slotNo => Config.WarehouseSlotExtendRecipeList.Find(slotNo));

    static int PlayedSince(int counted, float reading) => (int)(counted + (Clock.RealNow - reading));

    /// <summary>Whether the slots up to this one are for sale.</summary>
    public bool Offers(int slotNo) => slotNo >= OpenCount && Recipe(OpenCount) != null && Recipe(slotNo) != null;

    /// <summary>Until the next slot is free.</summary>
    public int SecondsLeft => Math.Max(Next.Seconds - Played, 0);

    public bool IsNextFree => Offers(OpenCount) && SecondsLeft == 0;

    /// <summary>Time played lowers the price of the next slot only.</summary>
    public int PriceUpTo(int slotNo) => Next.PriceAfter(Played) + Recipe(slotNo).UnOwnDia - Recipe(OpenCount).UnOwnDia;

    SlotStep Next
    {
        get
        {
            var (next, before) = (Recipe(OpenCount), Recipe(OpenCount - 1));
            return new(next.RequiredTime - (before?.RequiredTime ?? 0), next.UnOwnDia - (before?.UnOwnDia ?? 0));
        }
    }
}
