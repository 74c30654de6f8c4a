/*
 * Checks how a hero's totals are put together from gear, titles, mounts, pets and other sources,
 * on the small numbers of HeroTest. Give switches on one source by name, either on the hero or in
 * Config, and the theory then recomputes the totals and compares one of them exactly. Further
 * tests cover gear requirements, the limit on HP, speeds, experience and memory use. Amplifying
 * values count in ten-thousandths, so 1000 adds a tenth.
 */
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class TotalsTests : HeroTest
{
    void Give(string source)
    {
        // A name without a case does nothing, which the empty string relies on for the plain hero.
        // A misspelt name passes silently too.
        switch (source)
        {
            // Five more strength at 2 offence each make 120 from 110, so the fraction of 5.9 is
            // dropped. The second argument is the time at which the effect ends.
            case "elixir": hero.ElixirList[0].SetValue(5.9f, Clock.RealNow + 10); break;
            case "drunk long ago": hero.ElixirList[0].SetValue(5, Clock.RealNow); break;
            case "helmet": Wear(new() { GearId = Helmet, MaxHp = 200, Stamina = 3, OptHpAmp = 1000 }); break;
            case "giant's helmet":
                // One more strength than the hero's 20, so the helmet is worn but adds nothing.
                AddKind(new() { gearId = 1, gearType = Helmet, requiredStrength = 21 });
                Wear(new() { GearId = 1, MaxHp = 200 });
                break;
            case "title": GiveTitle(7, 10.9f); break;
            case "amplifying title": GiveTitle(17, 2000); break;
            case "amplifying gear and title":
                Wear(new() { GearId = Helmet, OptPhysicalOffenseAmp = 200, OptPhysicalDefenseAmp = 200 });
                GiveTitle(17, 600);
                // Has to follow GiveTitle, which replaces the whole list of titles.
                Config.FameList[0].FameBuffList.Add(new(29, 600));
                break;
            case "mount":
                Config.MountTierList = [new(new() { tier = 2 })];
                Config.MountTierList[0].MountTierLevelList.Add(new(new() { level = 3, maxHP = 40, hpPerHit = 6, moveSpeed = 4 }));
                (hero.MountTierId, hero.MountLevel) = (2, 3);
                break;
            case "constellation":
                var entry = new ConstellationStepEntry(new() { entryId = 1 });
                // Both buffs have 25, but just the maximum HP rises, from 1250 to 1275, while
                // critical stays at 10.
                entry.ConstellationStepEntryBuffList.AddRange([new(5, 25), new(13, 25)]);
                var cycle = new ConstellationCycle(new() { cycle = 1 }) { ConstellationStepEntryList = { entry } };
                var step = new ConstellationStep(new() { step = 1 }) { ConstellationCycleList = { cycle } };
                (step.IsActivated, step.MaxEntryId) = (true, 1);
                // The buffs hang four levels deep: constellation, step, cycle, entry. The step is
                // activated and its highest entry id is 1, so it covers the entry made here.
                Config.ConstellationList = [new(new()) { ConstellationStepList = { step } }];
                break;
            case "crumbs": // each less than half of what a single can tell apart at 80
                // Must come first, as the next statement adds a buff to the entry it builds.
                Give("constellation");
                Config.ConstellationList[0].ConstellationStepList[0].ConstellationCycleList[0].ConstellationStepEntryList[0]
                    .ConstellationStepEntryBuffList.Add(new(11, 3e-6f));
                // The second crumb comes from another source. Summed beforehand, the two would
                // make 6e-6, more than half of the step of about 7.6e-6 between singles at 80, and
                // could lift the total. Added in turn, each is rounded away.
                Config.CostumeCollectionBuffList = [new(new() { attrId = 11, value = 3e-6f })];
                hero.CostumeCollectionActivated = true;
                break;
            case "pet":
                // Names the pet as the active one. Without this the same equipped pet adds
                // nothing, which is the difference between the two cases.
                hero.ActivatedAccountHeroPetId = "p";
                goto case "pet at home";
            case "pet at home":
                hero.EquippedPetList.Add(new(1, new() { AccountHeroPetId = "p", OptMaxHp = 30, OptCritical = 4, OptHpAmp = 1000 }));
                break;
            case "beads":
                // Beads need the active pet: block then goes from 6 to 11. The 9 of the other bead
                // never reach critical, which gets just the pet's 4.
                Config.BeadLevelList =
                    [new(new() { beadId = 1, attrId = 13, value = 9 }), new(new() { beadId = 2, attrId = 14, value = 5 })];
                hero.BeadSocketList = [new(1, new("a", 0, 0, 1, 0)), new(2, new("b", 0, 0, 2, 0))];
                break;
            // Guild buffs are factors on the finished total: 1250 x 1.1 is 1375, and the third one
            // makes 60 x 1.5 = 90.
            case "guild": hero.GuildBuffList[0].SetValue(1.1f, Clock.RealNow + 10); break;
            case "guild's shield": hero.GuildBuffList[2].SetValue(1.5f, Clock.RealNow + 10); break;
            // Ends at this very moment and so no longer counts.
            case "guild of yesterday": hero.GuildBuffList[0].SetValue(1.1f, Clock.RealNow); break;
            // Reaches the second chaotic step, whose factor 0.5 halves offence from 110 to 55 but
            // leaves accuracy alone.
            case "murders": hero.PkPoint = 150; break;
        }
    }

    /// <summary>
    /// Throws away earlier titles, so that id 1 leads to this one.
    /// </summary>
    void GiveTitle(int attrId, float value)
    {
        Config.FameList = [new(new() { fameId = 1 }) { FameBuffList = { new(attrId, value) } }];
        hero.FameId = 1;
    }

    /// <summary>
    /// The plain sums not spelled out below are 10 + 30 + 20 strength x 1 for defence, 5 + 45 + 10
    /// agility x 3 for accuracy, 7 + 3 for critical and 4 + 2 for block.
    /// </summary>
    [Theory]
    [InlineData("", "MaxHp", 1250)] // 100 + 1000 + 15 stamina x 10
    [InlineData("", "PhysicalOffense", 110)] // 20 + 50 + 20 strength x 2
    [InlineData("", "PhysicalDefense", 60)]
    [InlineData("", "Accuracy", 80)]
    [InlineData("", "Critical", 10)]
    [InlineData("", "Block", 6)]
    [InlineData("", "HpPerHit", 0)]
    [InlineData("elixir", "PhysicalOffense", 120)]
    [InlineData("drunk long ago", "PhysicalOffense", 110)]
    [InlineData("helmet", "MaxHp", 1628)] // (1250 + 200 + 3 x 10) x 1.1: its stamina counts once
    [InlineData("giant's helmet", "MaxHp", 1250)]
    [InlineData("title", "PhysicalOffense", 120)] // without the fraction
    [InlineData("amplifying title", "PhysicalOffense", 132)]
    [InlineData("amplifying gear and title", "PhysicalOffense", 118.8f)] // 110 x (0.02 + 0.06 + 1)
    [InlineData("amplifying gear and title", "PhysicalDefense", 64.799995f)] // 60 x (0.02 + 1 + 0.06): the last digit tells
    [InlineData("crumbs", "Accuracy", 80)] // added one by one
    [InlineData("mount", "MaxHp", 1290)]
    [InlineData("mount", "HpPerHit", 6)]
    [InlineData("constellation", "MaxHp", 1275)]
    [InlineData("constellation", "Critical", 10)] // constellations don't raise it
    [InlineData("pet", "MaxHp", 1408)] // (1250 + 30) x 1.1
    [InlineData("pet", "Critical", 14)]
    [InlineData("pet at home", "MaxHp", 1250)]
    [InlineData("beads", "Block", 6)]
    [InlineData("beads, pet", "Block", 11)]
    [InlineData("beads, pet", "Critical", 14)] // beads don't raise it
    [InlineData("guild", "MaxHp", 1375)]
    [InlineData("guild's shield", "PhysicalDefense", 90)]
    [InlineData("guild of yesterday", "MaxHp", 1250)]
    [InlineData("murders", "PhysicalOffense", 55)]
    [InlineData("murders", "Accuracy", 80)]
    public void A_total_has_its_own_sources(string sources, string attribute, float total)
    {
        foreach (string source in sources.Split(", ")) Give(source);
        // Many cases write straight into Config or the hero, so the maximum has to be worked out
        // again before it is read.
        hero.UpdateTotalMaxHp();
        // There is no tolerance, so the order in which singles are added and multiplied is part of
        // what is tested.
        Assert.Equal(total, Values()["Total" + attribute]);
    }

    [Fact]
    public void Asking_for_totals_leaves_no_garbage()
    {
        foreach (string source in (string[])["helmet", "title", "mount", "constellation", "pet", "beads", "guild"]) Give(source);
        long garbage = 0;
        // The result is overwritten in each round, so the last one decides. What is allocated
        // once, on first use, doesn't count against the code.
        for (int i = 0; i < 3; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            hero.UpdateBattlePower();
            // Reads the speeds as well, since they aren't asked for by name elsewhere in this
            // test.
            _ = hero.TotalAttackSpeed + hero.FlightMoveSpeed + hero.RidePetMoveSpeed;
            garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Assert.Equal(0, garbage);
    }

    [Fact]
    public void Taking_off_what_was_put_on_leaves_the_hero_as_before()
    {
        Wear(new() { GearId = Helmet, MaxHp = 200, Strength = 3 });
        var before = Values();
        var sword = Wear(new() { GearId = Sword, PhysicalOffense = 30, OptAllStat = 7, MoveSpeed = 1.5f, OptPhysicalOffenseAmp = 50 });
        // Makes sure the sword counted at all, or the last check would prove nothing.
        Assert.NotEqual(before, Values());
        TakeOff(sword);
        // Compares every value exactly, so even a leftover rounding error would fail.
        Assert.Equal(before, Values());
    }

    [Fact]
    public void Gear_can_count_thanks_to_other_gear_but_not_to_itself()
    {
        AddKind(new() { gearId = 1, gearType = Helmet, requiredStrength = 25 });
        AddKind(new() { gearId = 2, gearType = Shield, requiredStrength = 25 });
        // Helmet and shield each need 25 strength and bring 10. With 20 to start from, either
        // would do if it counted itself or the other, but neither may, so strength stays at 20.
        Wear(new() { GearId = 1, Strength = 10 });
        Wear(new() { GearId = 2, Strength = 10 });
        Assert.Equal(20, hero.CharacterStrength);
        // The sword has no requirement and lifts strength to 25. That admits the other two: 20 + 5
        // + 10 + 10 = 45, of which 25 come from equipment.
        Wear(new() { GearId = Sword, Strength = 5 });
        Assert.Equal((45, 25), (hero.CharacterStrength, hero.EquipmentStrength));
    }

    [Fact]
    public void A_lower_maximum_takes_the_HP_above_it()
    {
        // -500 + 1000 + 150 from stamina gives 650, below the hero's 900 HP, which are cut to
        // match.
        hero.MaxHp = -500;
        hero.UpdateBattlePower();
        Assert.Equal((650, 650, 650), (hero.TotalMaxHp, hero.Hp, hero.HpBar));
        hero.MaxHp = 100;
        hero.UpdateBattlePower();
        // Raising the maximum again doesn't give back the HP that were lost.
        Assert.Equal((1250, 650), (hero.TotalMaxHp, hero.Hp));
    }

    [Fact]
    public void Mount_and_pet_have_speeds_of_their_own()
    {
        Wear(new() { GearId = Sword, MoveSpeed = 1.5f, AttackSpeed = 0.5f, OptAddDamage = 30 });
        // The level's 5 and the sword's 1.5. Without a mount or pet, the other two speeds are 0
        // instead of the walking speed.
        Assert.Equal((6.5f, 0, 0), (hero.TotalMoveSpeed, hero.FlightMoveSpeed, hero.RidePetMoveSpeed));
        Config.PetList = [new(new() { petId = 4 }) { PetLevelList = { new(new() { level = 2, moveSpeed = 2 }) } }];
        // Comes before HeroPet is used below, as that is the pet made active here.
        Give("pet");
        Give("mount");
        (hero.HeroPet.PetId, hero.HeroPet.Level) = (4, 2);
        // Each adds its own speed to the 6.5 on foot: 4 from the mount, 2 from the pet.
        Assert.Equal((10.5f, 8.5f), (hero.FlightMoveSpeed, hero.RidePetMoveSpeed));
        // The speeds of hero, level and sword add up to 1 + 1 + 0.5. The bracket takes the 20 and
        // 50 of physical offence without the 40 that strength gives.
        Assert.Equal((20 + 50 + 6 + 30) * 2.5f, hero.TotalAttackSpeed);
    }

    [Theory]
    [InlineData(30, 50, 25)]
    [InlineData(99, 50, 125)] // the last level: measured against a tenth of what it took
    public void The_bar_of_experience_is_filled(int level, long experience, double percentage)
    {
        // At level 30 the bar shows 50 of 200. The own row for level 99 has no requirement, so 50
        // is set against 40, a tenth of the 400 in the row before it, which belongs to class 2.
        // The result may exceed 100.
        Config.CharacterLevelList =
        [
            new(new() { heroId = 1, level = 30, requiredLevelUpExp = 200 }, null),
            new(new() { heroId = 2, level = 99, requiredLevelUpExp = 400 }, null),
            new(new() { heroId = 1, level = 99 }, null),
        ];
        (hero.Level, hero.Experience) = (level, experience);
        Assert.Equal(percentage, hero.ExperiencePercentage);
    }
}
