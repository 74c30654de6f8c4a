/*
 * Pins the byte layout of wire records with fixtures written by hand. RecordFixture.Check joins
 * the hex of the lines, reads it into a new record, finds each path by reflection to compare its
 * value, and writes the record again to compare the bytes. CheckNew first compares the bytes of an
 * untouched record, which pins the defaults. Numbers are little-endian, and a leading 01 or 00
 * tells a present string, array or object from null. The last two tests go through Body instead
 * and check which monster types come back and which are refused.
 */
using Xunit;
using Zererizoz.Protocol;

namespace Zererizoz.Wire.Tests;

public class RecordBytesTests
{
    /// <summary>
    /// Nothing but order separates the fields, so one added, dropped or moved in the record shifts
    /// all that follows, and these lines must change with it. Neighbours mostly hold different
    /// numbers, so a swap shows. A string carries its length in UTF-8 bytes, not characters: "é" is
    /// 01 02 C3A9, while "" is 01 00 and null is 00. exp has 64 bits: 6 + 4294967296 = 4294967302.
    /// The Guid travels as 16 counted bytes, with its first three groups in reversed byte order.
    /// </summary>
    [Fact]
    public void A_hero() => RecordFixture.Check<PDAccountHero>("""
        01000000                 accountHeroId = 1
        01 02 C3A9               name = "é"
        01                       isGM = True
        02000000                 heroId = 2
        03000000                 faceId = 3
        04000000                 tradition = 4
        05000000                 level = 5
        0600000001000000         exp = 4294967302
        07000000                 achieveId = 7
        08000000                 achievePoint = 8
        01 00                    achieveTitleKey = ""
        09000000                 fameId = 9
        0A000000                 famePoint = 10
        00                       fameTitleKey = null
        0B000000                 ownDia = 11
        0C00000000000000         gold = 12
        0D00000000000000         owndGold = 13
        0E00000000000000         magicPowder = 14
        0F00000000000000         starEssense = 15
        1000000000000000         heart = 16
        1100000000000000         beadPowder = 17
        12000000                 hp = 18
        13000000                 mp = 19
        14000000                 strength = 20
        15000000                 agility = 21
        16000000                 intelligence = 22
        17000000                 stamina = 23
        18000000                 maxHP = 24
        19000000                 maxMP = 25
        1A000000                 hpRecovery = 26
        1B000000                 mpRecovery = 27
        1C000000                 physicalOffense = 28
        1D000000                 magicalOffense = 29
        1E000000                 physicalDefense = 30
        1F000000                 magicalDefense = 31
        20000000                 accuracy = 32
        21000000                 dodge = 33
        22000000                 critical = 34
        23000000                 block = 35
        0000C03F                 attackSpeed = 1.5
        00002040                 moveSpeed = 2.5
        24000000                 statPoint = 36
        00                       statAutoDistribution = False
        25000000                 statStrength = 37
        26000000                 statStamina = 38
        27000000                 statAgility = 39
        28000000                 statIntelligence = 40
        29000000                 realMaxHP = 41
        2A000000                 realMaxMP = 42
        2B000000                 battlePower = 43
        2C000000                 mountTier = 44
        01                       isFlying = True
        2D000000                 takingOffAndLanding = 45
        FFFFFFFF                 fp = -1
        2E000000                 participatePetId = 46
        00                       isRiding = False
        2F000000                 pkPoint = 47
        0000003F                 revivalInvincibilityRemainingTime = 0.5
        01 10000000 33221100 5544 7766 8899 AABBCCDDEEFF  guildId = 00112233-4455-6677-8899-aabbccddeeff
        01 03 EAB8B8             guildName = "길"
        01 02000000              abnormalStateEffects.Length = 2
        01 3000000000000000      abnormalStateEffects[0].instanceId = 48
        31000000                 abnormalStateEffects[0].abnormalStateId = 49
        32000000                 abnormalStateEffects[0].skillId = 50
        33000000                 abnormalStateEffects[0].skillLevel = 51
        00                       abnormalStateEffects[1] = null
        34000000                 partyDungeonEnterNo = 52
        01                       partyDungeonReady = True
        3500000000000000         redevevMineMiningMineralInstId = 53
        36000000                 costumeId = 54
        01                       costumeVisible = True
        01 01000000              equippedGears.Length = 1
        01 37000000              equippedGears[0].gearId = 55
        38000000                 equippedGears[0].enchantLevel = 56
        39000000                 equippedGears[0].equippedGearSlotId = 57
        01 00000000              equippedGearExs.Length = 0
        0000803F                 position.x = 1
        00000040                 position.y = 2
        00004040                 position.z = 3
        0000B442                 rotationY = 90
        """);

    /// <summary>
    /// The time reads as 0x4000000000989680: the low 62 bits are 10,000,000 ticks of 100 ns, which
    /// is one second, and the top two bits, 01, mean Utc. Attacker and killer each begin with a
    /// presence byte and a type number, and their own fields follow. The line "hitResult" has no
    /// value to compare and only accounts for the presence byte. Elements of a long array have no
    /// such byte, so the two removed effects take 1 + 4 + 2 × 8 = 21 bytes.
    /// </summary>
    [Fact]
    public void A_hit_by_a_monster_that_kills() => RecordFixture.Check<SEBHeroHitEventBody>("""
        01000000                 accountHeroId = 1
        64000000                 maxHP = 100
        00000000                 hp = 0
        00004040                 moveSpeed = 3
        01                       hitResult
        01 02000000              hitResult.attacker.type = 2
        2A00000000000000         hitResult.attacker.monsterInstanceId = 42
        05000000                 hitResult.skillId = 5
        06000000                 hitResult.skillLevel = 6
        00                       hitResult.isDodged = False
        01                       hitResult.isCritical = True
        00                       hitResult.isBlocked = False
        07000000                 hitResult.damage = 7
        08000000                 hitResult.hpDamage = 8
        09000000                 hitResult.addedDamage = 9
        0A000000                 hitResult.absorbedHP = 10
        0B000000                 hitResult.reflectedDamage = 11
        0C00000000000000         hitResult.abnormalStateInstanceId = 12
        0D000000                 hitResult.abnormalStateId = 13
        01 02000000              hitResult.removedAbnormalStateEffects.Length = 2
        0E00000000000000         hitResult.removedAbnormalStateEffects[0] = 14
        0F00000000000000         hitResult.removedAbnormalStateEffects[1] = 15
        8096980000000040         hitResult.time = 0001-01-01 00:00:01 Utc
        10000000                 hitResult.hitCount = 16
        0000803F                 hitResult.position.x = 1
        00000040                 hitResult.position.y = 2
        00004040                 hitResult.position.z = 3
        0000B442                 hitResult.rotationY = 90
        01 02000000              killer.type = 2
        2A00000000000000         killer.instanceId = 42
        11000000                 killer.monsterId = 17
        """);

    /// <summary>
    /// The kind, 71, comes before the other fields because it decides which class is created and so
    /// what is read next. Find looks members up on the runtime type, so a path such as
    /// monster.ownerId works on the class that was made. A position is three floats without a
    /// presence byte, 12 bytes; the two positions hold 1, 2, 3 and 3, 2, 1, so mixing them up
    /// shows. ownerType travels as the number 2, but the fixture gives the enum's name, as Show
    /// prints it.
    /// </summary>
    [Fact]
    public void A_monster_with_fields_of_its_own_kind() => RecordFixture.Check<SEBMonsterAddEventBody>("""
        01 47000000              monster.instanceType = 71
        0100000000000000         monster.instanceId = 1
        02000000                 monster.monsterCharacterId = 2
        03000000                 monster.monsterId = 3
        01 01 41                 monster.nameKey = "A"
        04000000                 monster.hpRecovery = 4
        0000003F                 monster.attackSpeed = 0.5
        0000803F                 monster.moveSpeed = 1
        0000C03F                 monster.visibilityDistance = 1.5
        00000040                 monster.attackRange = 2
        00002040                 monster.hitRange = 2.5
        00004040                 monster.scale = 3
        05000000                 monster.level = 5
        06000000                 monster.maxHP = 6
        07000000                 monster.hp = 7
        08000000                 monster.skillId = 8
        00                       monster.abnormalStateEffects = null
        0000803F                 monster.spawnedPosition.x = 1
        00000040                 monster.spawnedPosition.y = 2
        00004040                 monster.spawnedPosition.z = 3
        0000003F                 monster.spawnedRotationY = 0.5
        00004040                 monster.position.x = 3
        00000040                 monster.position.y = 2
        0000803F                 monster.position.z = 1
        0000C03F                 monster.rotationY = 1.5
        09000000                 monster.ownerId = 9
        02000000                 monster.ownerType = Target
        0A000000                 monster.objectId = 10
        0B000000                 monster.stepId = 11
        """);

    /// <summary>
    /// One array holds both kinds, and each element names its own. After the type number, kind 1
    /// takes 10 bytes here (owned, a null id in one byte, gearId, grade) and kind 2 takes 9 (owned,
    /// itemId, count), so reading an element as the wrong kind would put the rest out of step.
    /// </summary>
    [Fact]
    public void Rewards_of_both_kinds() => RecordFixture.Check<SEBBossAnnihilationClearEventBody>("""
        01000000                 damage = 1
        02000000                 rank = 2
        03000000                 rewardFamePoint = 3
        04000000                 rewardOwnGold = 4
        00                       rewardGear = null
        00                       changedInventorySlots = null
        01 02000000              rewards.Length = 2
        01 01000000              rewards[0].type = 1
        01                       rewards[0].owned = True
        00                       rewards[0].accountHeroGearId = null
        05000000                 rewards[0].gearId = 5
        06000000                 rewards[0].grade = 6
        01 02000000              rewards[1].type = 2
        00                       rewards[1].owned = False
        07000000                 rewards[1].itemId = 7
        08000000                 rewards[1].count = 8
        """);

    /// <summary>
    /// No kind number leads this record: the first four bytes are already productId, and type comes
    /// late as a plain value. The product's fields run up to buyCount, so a field added among them
    /// also moves id and what follows. The four strings differ, so a swap among them shows.
    /// </summary>
    [Fact]
    public void A_reward_card_that_begins_as_a_shop_product() => RecordFixture.Check<PDSkyDungeonClearRewardPickEntry>("""
        01000000                 productId = 1
        02000000                 inAppProductId = 2
        01 01 61                 imageName = "a"
        03000000                 buyLimitCount = 3
        01 01 62                 inAppProductKey = "b"
        01 01 63                 priceString = "c"
        01 01 64                 originalPriceString = "d"
        04000000                 buyCount = 4
        05000000                 id = 5
        06000000                 type = 6
        00                       rewardGear = null
        07000000                 itemId = 7
        """);

    /// <summary>
    /// The first bytes are the ranking itself, not a type number. gold closes the record with 64
    /// bits, 8 + 4294967296 = 4294967304. A reader that took only four of them would end short of
    /// the last byte, which Check notices by comparing reader.Position with the length.
    /// </summary>
    [Fact]
    public void A_line_of_a_ranking_without_a_kind() => RecordFixture.Check<PDGoldRanking>("""
        01000000                 ranking = 1
        02000000                 accountHeroId = 2
        03000000                 heroId = 3
        01 01 61                 name = "a"
        04000000                 heroLevel = 4
        05000000                 tradition = 5
        06000000                 costumeId = 6
        01                       costumeVisible = True
        07000000                 mountTier = 7
        0800000001000000         gold = 4294967304
        """);

    /// <summary>
    /// The lines state what the constructor and initializers leave behind: display and saleable are
    /// true, and the strings are empty, not null, hence 01 00 instead of 00. A date that nobody set
    /// is eight zero bytes, tick 0 with the kind bits 00 for Unspecified. Changing a default in the
    /// record changes these bytes.
    /// </summary>
    [Fact]
    public void A_new_diamond_product_is_on_sale() => RecordFixture.CheckNew<PDPurchaseProduct>("""
        00000000                 productId = 0
        00000000                 inAppProductId = 0
        00000000                 type = 0
        01 00                    name = ""
        01 00                    nameKey = ""
        00000000                 addOwnDia = 0
        00000000                 addUnOwnDia = 0
        00000000                 discountRate = 0
        00000000                 eventLimitCount = 0
        00000000                 tagType = 0
        00000000                 sortNo = 0
        01                       display = True
        01                       saleable = True
        01 00                    imgFileName = ""
        0000000000000000         startTime = 0001-01-01 00:00:00 Unspecified
        0000000000000000         endTime = 0001-01-01 00:00:00 Unspecified
        """);

    /// <summary>
    /// The untouched Guid is still sent as present: 01, the length 16 in four bytes and sixteen
    /// zeros, 21 bytes in all. accountHeroName and regTime start as null and take one byte each.
    /// </summary>
    [Fact]
    public void A_new_guild_log_names_an_all_zero_dungeon() => RecordFixture.CheckNew<PDGuildActiveLog>("""
        00000000                 type = 0
        00                       accountHeroName = null
        00000000                 waterOfLife = 0
        00000000                 unOwnGold = 0
        00000000                 donationCount = 0
        00000000                 oldMemberGrade = 0
        00000000                 newMemberGrade = 0
        01 10000000 00000000 0000 0000 0000 000000000000  guildDungeonInstanceId = 00000000-0000-0000-0000-000000000000
        00000000                 dungeonId = 0
        00000000                 damage = 0
        00                       regTime = null
        """);

    [Fact]
    public void The_fallen_city_takes_its_three_kinds_of_monsters()
    {
        // The monsters are otherwise untouched, because only their kinds matter here. The null
        // among them checks that an empty place keeps its position in the array.
        var sent = new SEBFallenCityStartEventBody
        {
            monsters = [new PDFallenCityBossMonsterInstance(), new PDFallenCityNormalMonsterInstance(), null, new PDFallenCityHiddenBossMonsterInstance()],
        };

        var received = Body.DeserializeRaw<SEBFallenCityStartEventBody>(sent.Serialize());

        // The ?. turns a null monster into a null type, so the expected order is boss, normal,
        // null, hidden boss. Field values are not compared.
        Assert.Equal(sent.monsters.Select(m => m?.GetType()), received.monsters.Select(m => m?.GetType()));
    }

    [Fact]
    public void A_monster_of_another_mode_fails_the_event()
    {
        // Both bodies are serialized outside Assert.Throws, so an error while writing fails the
        // test instead of passing for a refusal.
        var one = new SEBMonsterAddEventBody { monster = new PDContinentMonsterInstance() }.Serialize();
        var several = new SEBAbyssTowerStartEventBody { monsters = [new PDAbyssTowerMonsterInstance()] }.Serialize();

        // Assert.Throws accepts exactly CodecException, neither a derived nor another type. The
        // bytes are those of a different event, and a monster kind that the receiving event does
        // not take must stop the whole read, not come back as null.
        Assert.Throws<CodecException>(() => Body.DeserializeRaw<SEBBossAnnihilationStartEventBody>(one));
        Assert.Throws<CodecException>(() => Body.DeserializeRaw<SEBFallenCityStartEventBody>(several));
    }
}
