namespace Zererizoz.LocalRealm;

/// <summary>What is set into gear, as a hero's snapshot lists it. Worn gear, the bag's and the warehouse's have records of their own, with the same fields.</summary>
static class GearParts
{
    public static T[] SocketsOf<T>(IEnumerable<PDAccountHeroGearEx> gears) where T : WPDPacketData, new() =>
    [
        .. from gear in gears
           from socket in gear.sockets
           where socket.itemId > 0
           select Alike<WPDSocket, T>.Of(new() { accountHeroGearId = $"{gear.id}", socketNo = socket.no, itemId = socket.itemId }),
    ];

    public static T[] RunesOf<T>(IEnumerable<PDAccountHeroGearEx> gears) where T : WPDPacketData, new() =>
    [
        .. from gear in gears
           from rune in gear.runes
           select Alike<WPDInventorySlotGearRune, T>.Of(new() { accountHeroGearId = $"{gear.id}", runeId = rune.id, value = rune.value }),
    ];
}
