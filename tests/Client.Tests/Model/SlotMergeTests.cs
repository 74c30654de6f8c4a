using Xunit;

namespace Zererizoz.Client.Tests;

/// <summary>
/// The bags in short: "3 A5" is five of item A in slot 3, "x3" that slot of the extra bag, "3 g1" the gear g1 there and
/// "3 -" an emptied slot.
/// </summary>
public sealed class SlotMergeTests : HeroTest
{
    static readonly Dictionary<string, Guid> gears = new[] { "g1", "g2", "g3" }.ToDictionary(name => name, _ => Guid.NewGuid());

    static PDInventorySlot Entry(string text)
    {
        var (place, content) = (text.Split(' ')[0], text.Split(' ')[1]);
        var entry = new PDInventorySlot { isExtraSlot = place[0] == 'x', slotNo = int.Parse(place.TrimStart('x')) };
        if (content[0] == 'g') (entry.inventoryItemType, entry.eq_accountHeroGearId) = (PDInventorySlot.kInventoryItemType_Gear, gears[content]);
        else if (content != "-")
            (entry.inventoryItemType, entry.cm_itemId, entry.cm_count) = (PDInventorySlot.kInventoryItemType_Item, content[0], int.Parse(content[1..]));
        return entry;
    }

    static string Text(InventorySlot slot) => (slot.IsExtraSlot ? "x" : "") + slot.SlotNo + " " + (slot.SlotItem is HeroGear gear
        ? gears.Single(one => $"{one.Value}" == gear.AccountHeroGearId).Key
        : $"{(char)slot.SlotItemId}{slot.Count}");

    static PDInventorySlot[] Entries(string text) => [.. text.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(Entry)];

    static HeroGear[] Gears(string names) =>
        [.. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => new HeroGear { AccountHeroGearId = $"{gears[name]}" })];

    [Theory]
    // Items: each entry is the whole new content of its slot, and the gain is told.
    [InlineData("3 A3", "3 A5", "", "3 A5", "2")]
    [InlineData("3 A3", "3 A2", "", "3 A2", "-1")]
    [InlineData("3 B9", "3 A5", "", "3 A5", "5")]
    [InlineData("", "3 A5", "", "3 A5", "5")]
    [InlineData("3 g1", "3 A5", "", "3 A5", "5")]
    // The two bags count their slots each for itself.
    [InlineData("3 A1, x3 A1", "x3 -", "", "3 A1", "0")]
    [InlineData("3 A1, x3 B1", "3 A2", "", "x3 B1, 3 A2", "1")]
    // Gear moves, changes places, stays, or comes with the reply.
    [InlineData("4 g1", "9 g1, 4 -", "", "9 g1", "0 0")]
    [InlineData("4 g1, 9 g2", "9 g1, 4 g2", "", "9 g1, 4 g2", "0 0")]
    [InlineData("4 g1", "4 g1", "", "4 g1", "0")]
    [InlineData("4 A1", "4 g1, 5 g2", "g1 g2", "4 g1, 5 g2", "1 1")]
    [InlineData("4 g1", "4 g3", "", "", "0")]
    public void Slots_take_over_what_the_reply_says(string before, string reply, string came, string after, string gains)
    {
        var bags = Fill(before);
        var changes = new SlotMerge { Gears = Gears(came) }.Apply(bags, Entries(reply));
        Assert.Equal(after, string.Join(", ", bags.Select(Text)));
        Assert.Equal(gains, string.Join(" ", changes.Select(change => change.Gain)));
    }

    [Fact]
    public void Some_replies_leave_gear_or_other_things_alone()
    {
        var bags = Fill("1 g1, 2 A1, 3 A1");
        new SlotMerge { ItemsOnly = true }.Apply(bags, Entries("1 g2, 2 A4"));
        new SlotMerge { KeepsOthers = true }.Apply(bags, Entries("1 A7, 2 B7, 3 A7, 4 A7"));
        Assert.Equal("1 g1, 2 A4, 3 A7, 4 A7", string.Join(", ", bags.Select(Text)));
    }

    static List<InventorySlot> Fill(string content)
    {
        var bags = new List<InventorySlot>();
        new SlotMerge { Gears = Gears("g1 g2") }.Apply(bags, Entries(content));
        return bags;
    }
}
