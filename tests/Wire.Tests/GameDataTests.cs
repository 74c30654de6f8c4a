/*
 * Fixes the byte layout of game data records and their transport as Base64 text. Written pairs a
 * record with its expected hex, and A_record_is_written_as serializes and compares; these records
 * are only written, not read back. The text tests send a WPDClientTexts through
 * SerializeBase64String and DeserializeFromBase64String, then try texts that must fail.
 */
using Xunit;
using Zererizoz.Protocol;

namespace Zererizoz.Wire.Tests;

/// <summary>
/// The values are chosen so that their width shows: 1.5 is 0000C03F as a float but 000000000000F83F
/// as a double, and an itemId of 5 is 05000000 as an int but 0000000000001440 as a double. Records
/// with nothing set come out as zeros, so there the count checks the size alone.
/// </summary>
public class GameDataTests
{
    /// <summary>Roots, and the records that break a pattern: another width, another order, values in the middle.</summary>
    public static TheoryData<WPDPacketData, string> Written => new()
    {
        { new WPDGameDatas(), Zeros(316) },
        { new WPDAccountHeroInfo(), Zeros(65) },
        { new WPDGameConfig(), Zeros(500) },

        { new WPDFameBuff { fameId = 1, attrId = 2, value = 1.5 }, "01000000 02000000 000000000000F83F" },
        { new WPDFameTrophyBuff { trophyId = 1, attrId = 2, value = 1.5f }, "01000000 02000000 0000C03F" },
        { new WPDFameTrophySwitchEntryBuff { trophyId = 1, value = 1.5f }, "01000000 00000000 00000000 00000000 0000C03F" },
        { new WPDAchieveTrophyBuff { trophyId = 1, attrId = 2, value = 1.5f }, "01000000 02000000 0000C03F" },
        { new WPDAchieveTrophySwitchEntryBuff { trophyId = 1, value = 1.5f }, "01000000 00000000 00000000 00000000 0000C03F" },
        { new WPDUltimateNormalEnchantResult { attrId = 1, value = 1.5f }, "00000000 00000000 01000000 0000C03F" },
        { new WPDPetCollectionBuff { attrId = 1, value = 1.5f }, "00000000 01000000 0000C03F" },
        { new WPDCostumeCollectionBuff { attrId = 1, value = 1.5f }, "00000000 01000000 0000C03F" },
        { new WPDMountBreathTierLevelAttr { attrId = 1, value = 1.5f }, "00000000 00000000 00000000 01000000 0000C03F" },
        { new WPDMountBreathEnchantSetBuff { attrId = 1, value = 1.5f }, "00000000 01000000 0000C03F" },
        { new WPDMountAdditionalEnchantEntryAttr { attrId = 1, value = 1.5f }, "00000000 00000000 01000000 0000C03F" },

        { new WPDArenaAvailableReward { rewardNo = 1, itemId = 5 }, "01000000 0000000000001440" },
        { new WPDTeamBattlefieldAvailableReward { rewardNo = 1, itemId = 5 }, "01000000 0000000000001440" },
        { new WPDGuildBattlefieldAvailableReward { rewardNo = 1, itemId = 5 }, "01000000 0000000000001440" },
        { new WPDJobBattlefieldAvailableReward { rewardNo = 1, itemId = 5 }, "01000000 0000000000001440" },
        { new WPDTournamentArenaTrialAvailableReward { rewardNo = 1, itemId = 5 }, "01000000 05000000" },

        {
            new WPDEquipedGear
            {
                // The order of these assignments doesn't matter, only the order in which the
                // record writes. skillDegree comes after 366 bytes of fields left at zero, so a
                // field too many or too few among them moves the 04.
                accountHeroId = 1, accountHeroGearId = "a", slotId = 2, gearId = 3, skillDegree = 4, equipRequirementIgnored = true,
            },
            $"01000000 010161 02000000 03000000 {Zeros(366)} 04000000 01"
        },
        {
            new WPDAccountHeroGear
            {
                // Here the id text leads and accountHeroId follows, the reverse of the equipped
                // gear. The slotNo of -1 shows as FFFFFFFF.
                accountHeroGearId = "a", accountHeroId = 1, gearId = 3, skillDegree = 4, slotNo = -1, isExtraSlot = true,
            },
            $"010161 01000000 03000000 {Zeros(366)} 04000000 FFFFFFFF 01 00"
        },
        {
            new WPDWarehouseSlotGear { accountHeroGearId = "a", accountHeroId = 1, gearId = 3, skillDegree = 4, slotNo = 5 },
            $"010161 01000000 03000000 {Zeros(366)} 04000000 05000000 00"
        },
        {
            new WPDPickAvailableProductGear { productNo = 1, gearId = 3, bless_critical = 4, equipRequirementIgnored = true },
            $"01000000 03000000 {Zeros(262)} 04000000 01"
        },
        {
            new WPDPickProductWarehouseSlotGear
            {
                // bless_critical is the last field of the zero block and skillDegree follows it
                // directly; the different values, 4 and 6, would reveal a swap.
                accountHeroGearId = "a", accountHeroId = 1, gearId = 3, bless_critical = 4, skillDegree = 6, slotNo = -1,
            },
            $"010161 01000000 03000000 {Zeros(262)} 04000000 06000000 FFFFFFFF 00"
        },

        { new WPDPetInventorySlot { accountHeroId = 1, slotNo = 2, accountHeroPetId = "a" }, $"01000000 02000000 010161 {Zeros(57)}" },
        { new WPDEquippedPet { accountHeroId = 1, accountHeroPetId = "a", slotId = 2 }, $"01000000 010161 02000000 {Zeros(57)}" },
        { new WPDPickPetWarehouseSlot { accountHeroId = 1, accountHeroPetId = "a", slotNo = 2 }, $"01000000 010161 02000000 {Zeros(57)}" },
    };

    /// <summary>
    /// Takes a number of bytes, each of which is two hex digits.
    /// </summary>
    static string Zeros(int count) => new('0', 2 * count);

    [Theory]
    [MemberData(nameof(Written))]
    public void A_record_is_written_as(WPDPacketData record, string bytes)
    {
        var writer = new PacketWriter();
        record.Serialize(writer);
        Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(writer.Written));
    }

    [Fact]
    public void A_text_brings_back_what_was_written_and_ignores_what_follows()
    {
        var sent = new WPDClientTexts { languageId = 1, clientTexts = [new() { name = "A", value = "" }, null, new() { value = "길" }] };
        var text = sent.SerializeBase64String();
        // Decoded: 01000000 is the language, 01 03000000 a list of three, 01 010141 0100 the entry
        // with "A" and an empty value, 00 the null entry, and 01 00 0103EAB8B8 the entry without a
        // name.
        Assert.Equal("AQAAAAEDAAAAAQEBQQEAAAEAAQPquLg=", text);

        var received = new WPDClientTexts();
        // The surplus is added to the bytes and encoded again, because text behind Base64 padding
        // would no longer be valid.
        received.DeserializeFromBase64String(Convert.ToBase64String([.. Convert.FromBase64String(text), 7, 7, 7]));

        Assert.Equal(1, received.languageId);
        Assert.Equal(["A:", null, ":길"], received.clientTexts.Select(t => t == null ? null : $"{t.name}:{t.value}"));
        // The interpolation above renders null and an empty name alike, so this needs a check of
        // its own.
        Assert.Null(received.clientTexts[2].name);
    }

    /// <summary>
    /// Each error names the layer that failed: no text at all, text that isn't Base64 (a foreign
    /// character, or a length that is no multiple of four), or valid Base64 whose bytes hold no
    /// record. FFFFFFFF is the count -1, and FFFFFF7F is 2,147,483,647.
    /// </summary>
    [Theory]
    [InlineData(null, typeof(ArgumentNullException))]
    [InlineData("AQAA*AA=", typeof(FormatException))]
    [InlineData("AQAAAAA", typeof(FormatException))]
    [InlineData("", typeof(CodecException))]
    [InlineData("AQAAAAH/////", typeof(CodecException))] // -1 texts
    [InlineData("AQAAAAH///9/", typeof(CodecException))] // two thousand million texts in no bytes
    public void A_text_that_holds_no_record_fails(string text, Type error) =>
        Assert.Throws(error, () => new WPDClientTexts().DeserializeFromBase64String(text));
}
