/*
 * Checks the bonuses a hero gets from buffs, purchases, trophies, villagers, the guild, the moon,
 * pets and mount breaths. Most tests fill the Config lists, switch the bonus on and compare a
 * total with the bare hero's 110 offense, 80 accuracy or 1250 HP. Wait moves the time on, and a
 * bonus is over as soon as its full duration has passed. Attributes go by number, such as 5 for HP
 * and 11 for accuracy.
 */
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>Where bonuses come from and how long they last.</summary>
public sealed class BonusTests : HeroTest
{
    [Fact]
    public void A_buff_that_is_over_does_not_hide_another_one()
    {
        // The values are ten-thousandths: 110 x 1.2 = 132 while both run, not 143, so the two
        // don't add up. Once the first is over, the weaker one shows with 110 x 1.1 = 121.
        hero.AddBuff(1, 2000, Clock.RealNow + 1);
        hero.AddBuff(4, 1000, Clock.RealNow + 5);
        Assert.Equal(132, hero.TotalPhysicalOffense);
        Wait(1);
        Assert.Equal(121, hero.TotalPhysicalOffense);
        Wait(4);
        Assert.Equal(110, hero.TotalPhysicalOffense);
    }

    /// <summary>
    /// One effect can leave several entries: 1, 1 and 4 end with attributes 17 and 18 once for each
    /// buff type, as the repeated effect replaces its own entries. In the last case RemoveBuff
    /// clears the list except for an entry of type UltimateSkill.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 1, 4 }, "17 Skill, 18 Skill, 17 UltimateSkill, 18 UltimateSkill")]
    [InlineData(new[] { 2, 6, 9 }, "23 UltimateSkill")]
    [InlineData(new[] { 3, 5, 11 }, "13 Normal")]
    [InlineData(new[] { 1, 2, 3, 6, 0 }, "23 UltimateSkill")] // 0: the hero dies
    public void A_buff_replaces_those_of_its_kind(int[] effects, string left)
    {
        foreach (int effect in effects)
        {
            if (effect == 0) hero.RemoveBuff();
            else hero.AddBuff(effect, 1, Clock.RealNow + 10);
        }
        Assert.Equal(left, string.Join(", ", hero.BuffList.Select(buff => $"{buff.AttrId} {buff.BuffType}")));
    }

    [Fact]
    public void Bought_buffs_replace_each_other_and_end()
    {
        Config.MoneyBuffList =
        [
            new(new() { buffId = 1, duration = 9 }) { MoneyBuffAttrList = { new(11, 20) } },
            new(new() { buffId = 2, duration = 2 }) { MoneyBuffAttrList = { new(11, 5) } },
        ];
        hero.AddGoldBuff();
        Assert.Equal(100, hero.TotalAccuracy);
        // The second purchase gives 80 + 5, not 105, so the first is gone. It doesn't return after
        // 2 seconds either, though its own duration of 9 isn't over.
        hero.AddDiaBuff();
        Assert.Equal(85, hero.TotalAccuracy);
        Wait(2);
        Assert.Equal(80, hero.TotalAccuracy);
    }

    [Fact]
    public void Trophies_give_their_last_entries_and_the_one_under_way_what_is_reached()
    {
        Config.AchieveTrophyList = [.. Enumerable.Range(1, 3).Select(NewTrophy)];
        Assert.Equal(0, hero.GetAchieveTrophyBuff(5));
        hero.CompleteAchieveTrophyId = 2;
        // Trophies up to 2 are complete and give the last entry of their last switch, 122 and 222.
        // The first item here belongs to a completed trophy and must not count again, the second
        // matches no entry, and the third gives 312.
        hero.ActivateAchieveTrophy = [new(2, 1, 1), new(3, 0, 0), new(3, 1, 2)];
        Assert.Equal(122 + 222 + 312, hero.GetAchieveTrophyBuff(5));

        static Trophy NewTrophy(int id) => new(id, 0)
        {
            TrophySwitchList = { NewSwitch(id, 1), NewSwitch(id, 2) },
        };
        static TrophySwitch NewSwitch(int trophy, int id) => new(trophy, id)
        {
            SwitchEntryList = { NewEntry(trophy, id, 1), NewEntry(trophy, id, 2) },
        };
        static TrophySwitchEntry NewEntry(int trophy, int part, int id) => new(trophy, part, id, 0, 0)
        {
            SwitchEntryBuffList = { new(4, 1000), new(5, trophy * 100 + part * 10 + id) },
        };
    }

    [Fact]
    public void Villagers_the_guild_and_the_moon_help_for_a_time()
    {
        Config.NpcBuffMaster = new(new() { duration = 2 });
        Config.NpcBuffList = [new(new() { buffId = 3 }) { NpcBuffAttrList = { new(new() { attrId = 11, value = 7 }) } }];
        Config.FullMoonBuffList = [new(new() { buffId = 4, attrId = 11, value = 3 })];
        Config.GuildBuffList = [new(new() { buffId = 1 }) { GuildBuffLevelList = { new(new() { level = 5, factor = 2 }) } }];
        // There is no villager's buff 99; it is passed over and 3 still counts.
        hero.AddNpcBuff([99, 3]);
        hero.SetFullMonBuff(4, 2);
        hero.SetGuildBuff(1, 5, 2);
        // The unknown level leaves the earlier bonus in force, so the HP are still doubled to
        // 2500.
        hero.SetGuildBuff(1, 6, 9); // there is no such level
        hero.UpdateTotalMaxHp();
        Assert.Equal((90, 2500), (hero.TotalAccuracy, hero.TotalMaxHp));
        Wait(2);
        // The maximum HP are brought up to date again after the wait, before they are read; the
        // accuracy is read directly.
        hero.UpdateTotalMaxHp();
        Assert.Equal((80, 1250), (hero.TotalAccuracy, hero.TotalMaxHp));
        // A duration of 0 takes the moon's buff away at once, object and ID.
        hero.SetFullMonBuff(4, 0);
        Assert.Equal((null, 0), (hero.FullMoonBuff, hero.FullMoonBuffId));
    }

    /// <summary>
    /// Part 0 is the whole, 1 what the pets' levels give, 2 their options, and 3 the level values
    /// of attributes without options. For attribute 19 that is 1 + 2 = 3 and 20 + 40 = 60, and part
    /// 3 stays 0; for 7 part 3 gives 6 + 4. Speed, 16, is only the 2 of pet "b", not 9 + 2.
    /// </summary>
    [Theory]
    [InlineData(19, 0, 63)]
    [InlineData(19, 1, 3)]
    [InlineData(19, 2, 60)]
    [InlineData(19, 3, 0)]
    [InlineData(7, 3, 10)] // pets have no options for it
    [InlineData(16, 0, 2)] // only of the pet at the hero's side
    [InlineData(14, 0, 0)]
    public void Pets_help_with_what_they_are_and_with_their_options(int attrId, int part, float value)
    {
        Config.PetList =
        [
            new(new() { petId = 1 }) { PetLevelList = { new(new() { physicalOffense = 6, hpAmp = 1, moveSpeed = 9 }) } },
            new(new() { petId = 2 }) { PetLevelList = { new(new() { physicalOffense = 4, hpAmp = 2, moveSpeed = 2 }) } },
        ];
        hero.EquippedPetList = [new(1, new() { PetId = 1, OptHpAmp = 20 }), new(2, new() { PetId = 2, OptHpAmp = 40, AccountHeroPetId = "b" })];
        hero.ActivatedAccountHeroPetId = "b";
        Assert.Equal(value, hero.GetPetBuff(attrId, part));
    }

    /// <summary>
    /// A set needs its count of breaths at its tier or above. Tiers 2, 1, 1 have three at 1 but
    /// just one at 2, so the bonus is 10; 2, 0, 3 have two at 2, and the 20 replaces the 10.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 0 }, 0)]
    [InlineData(new[] { 1, 2, 0 }, 10)]
    [InlineData(new[] { 2, 1, 1 }, 10)]
    [InlineData(new[] { 2, 0, 3 }, 20)]
    public void The_best_set_of_breaths_counts(int[] tiers, float bonus)
    {
        Config.MountBreathList = [.. tiers.Select((tier, id) => new MountBreath(new() { breathId = id }) { CurrentTier = tier })];
        // Set 3 asks for 0 breaths of tier 9. It must not count as met, or its 30 would show up
        // even without a single breath.
        Config.MountBreathEnchantSetList = [Set(1, tier: 1, count: 2, 10), Set(2, tier: 2, count: 2, 20), Set(3, tier: 9, count: 0, 30)];
        Assert.Equal(bonus, hero.GetMountBreathSetBuff(5));

        static MountBreathEnchantSet Set(int id, int tier, int count, float bonus) =>
            new(new() { mountBreathEnchantSetId = id, tier = tier, breathCount = count }) { MountBreathEnchantSetBuffList = { new(5, bonus) } };
    }
}
