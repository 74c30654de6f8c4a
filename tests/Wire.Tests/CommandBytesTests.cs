/*
 * Checks the bytes of selected command, response and event bodies, and how Body turns bytes into
 * objects. Sizes of fresh bodies catch a field of the wrong width, and the RecordFixture tests set
 * hex beside the field values it stands for. The remaining tests call Body directly, for
 * polymorphic monsters, surplus bytes, types known only at run time and absent input.
 */
using Xunit;
using Zererizoz.Protocol;

namespace Zererizoz.Wire.Tests;

public sealed class CommandBytesTests
{
    /// <summary>One field too wide or too narrow, and the peer misreads everything behind it.</summary>
    [Theory]
    [InlineData(0, typeof(GuildExitCommandBody))]
    [InlineData(1, typeof(CostumeVisibilityChangeCommandBody))]
    [InlineData(4, typeof(SuperCashbackEventRewardReceiveResponseBody))]
    [InlineData(5, typeof(UseCostumeCollectionDesignationTicketCommandBody))]
    [InlineData(8, typeof(LevelUpPackageEvent3RewardReceiveResponseBody))]
    [InlineData(12, typeof(BuybackProductListCommandBody))]
    [InlineData(12, typeof(DeduzPassEventEntryCompleteResponseBody))]
    [InlineData(21, typeof(AdvertisementCancelCommandBody))]
    [InlineData(24, typeof(EnchantAchieveTrophyResponseBody))]
    [InlineData(47, typeof(UltimateGearNormalEnchantCommandBody))]
    [InlineData(64, typeof(AccountHeroAdvanceQuestReceiveResponseBody))]
    [InlineData(72, typeof(TournamentArenaTrialAbandonResponseBody))]
    [InlineData(72, typeof(TournamentArenaFinalAbandonResponseBody))]
    public void Fixed_sizes(int size, Type body) => Assert.Equal(size, ((Body)Activator.CreateInstance(body)).Serialize().Length);

    /// <summary>
    /// The three times share their first eight bytes though they are different instants, because
    /// the clock time is stored and the offset follows it; -9 hours is the negative tick count
    /// 00581890B4FFFFFF. The lists at the end show that null takes one byte, while an empty list
    /// takes a presence byte and a count of 0.
    /// </summary>
    [Fact]
    public void Times_with_their_offset() => RecordFixture.Check<LuckyBagEventInfoResponseBody>("""
        01000000                           eventId = 1
        00007C8B4D8ED708 00A8E76F4B000000  startTime = 01/01/2020 00:00:00 +09:00
        00007C8B4D8ED708 0000000000000000  endTime = 01/01/2020 00:00:00 +00:00
        00007C8B4D8ED708 00581890B4FFFFFF  rewardEndTime = 01/01/2020 00:00:00 -09:00
        02000000                           buffDuration = 2
        03000000                           luckyBagItemId = 3
        01 01 61                           imageFileName = "a"
        00                                 lukcyBagEventRewardEntries = null
        01 01000000 04000000               receiveRewardEntries[0] = 4
        01 00000000                        receiveRewardCounts.Length = 0
        """);

    /// <summary>
    /// 4294967297 is 2^32 + 1, so an id cut to four bytes would show. The position is three bare
    /// floats; a presence byte before it would shift everything from position.x on.
    /// </summary>
    [Fact]
    public void Positions_without_presence() => RecordFixture.Check<MonsterTeleportCommandBody>("""
        0100000001000000  instanceId = 4294967297
        0000803F          position.x = 1
        00000040          position.y = 2
        00004040          position.z = 3
        0000B442          rotationY = 90
        """);

    /// <summary>
    /// A missing date takes one byte and a present one nine, so the fields behind have no fixed
    /// place.
    /// </summary>
    [Fact]
    public void Dates_that_may_be_missing() => RecordFixture.Check<NewServerEventActivateResponseBody>("""
        00                   startDate = null
        01 00007C8B4D8ED708  endDate = 2020-01-01 00:00:00 Unspecified
        01000000             activateAccountHeroId = 1
        02000000             activateVipLevel = 2
        """);

    [Fact]
    public void Monsters_of_other_kinds_than_the_modes_own_are_refused()
    {
        var normal = new PDFallenCityNormalMonsterInstance { hp = 1 };
        var boss = new PDFallenCityBossMonsterInstance { hp = 2 };
        var bytes = new FallenCityStartResponseBody { monsters = [normal, null, boss] }.Serialize();
        var monsters = Body.DeserializeRaw<FallenCityStartResponseBody>(bytes).monsters;

        // The null in the middle must keep its place, and each monster must come back as its own
        // class rather than a common base.
        Assert.Equal([typeof(PDFallenCityNormalMonsterInstance), null, typeof(PDFallenCityBossMonsterInstance)], monsters.Select(m => m?.GetType()));

        foreach (byte kind in new[] { 10, 123 }) // a monster of the continent, and none at all
        {
            // Index 6 is the low byte of the first monster's kind: the list's presence byte is at
            // 0, its count at 1 to 4 and the monster's presence byte at 5. Only the kind changes,
            // so the refusal can't come from anything else.
            bytes[6] = kind;
            Assert.Throws<CodecException>(() => Body.DeserializeRaw<FallenCityStartResponseBody>(bytes));
        }
    }

    /// <summary>
    /// Deserialize returns the bytes it used, not the bytes it was given: 4 of 6 here, where
    /// 0000803F is the float 1.
    /// </summary>
    [Fact]
    public void Bytes_behind_the_last_field_dont_matter()
    {
        var body = new GuildDisbandResponseBody();
        Assert.Equal(4, body.Deserialize([0, 0, 0x80, 0x3F, 99, 99]));
        Assert.Equal(1, body.disbandRemainingTime);
    }

    /// <summary>
    /// The count arrives through the out parameter, and is 0 when null bytes give a null body. A
    /// type that is no body is the caller's mistake, hence ArgumentException and not the
    /// CodecException kept for bad bytes.
    /// </summary>
    [Fact]
    public void A_body_can_be_of_a_class_that_is_known_only_at_run_time()
    {
        var type = new GuildDisbandResponseBody().GetType();
        var body = Body.DeserializeRaw([0, 0, 0x80, 0x3F, 99], type, out long read);
        Assert.Equal((4, 1f, "GuildDisbandResponseBody"), (read, ((GuildDisbandResponseBody)body).disbandRemainingTime, body.Trace()));
        Assert.Null(Body.DeserializeRaw<GuildDisbandResponseBody>(null, out read));
        Assert.Equal(0, read);
        Assert.Throws<ArgumentException>(() => Body.DeserializeRaw([], typeof(string), out _));
    }

    /// <summary>
    /// Null and empty differ: null bytes mean that there is no body, while an empty array still
    /// makes an instance.
    /// </summary>
    [Fact]
    public void No_bytes_give_no_body()
    {
        Assert.Null(Body.DeserializeRaw<GuildExitResponseBody>(null));
        Assert.NotNull(Body.DeserializeRaw<GuildExitResponseBody>([]));
        Assert.Null(Body.SerializeRaw(null));
    }
}
