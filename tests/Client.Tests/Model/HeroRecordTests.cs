using System.Reflection;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class HeroRecordTests : HeroTest
{
    [Fact]
    public void The_snapshot_and_later_records_fill_the_hero()
    {
        var snapshot = Fill(new WPDAccountHero());
        Assert.Equal("accountId extraInventorySlotsEndTime mp hpUpdateTime mpUpdateTime fieldOfHonorRankingRewardTime",
            LeftOut(snapshot, new(snapshot)));

        var record = Fill(new PDAccountHero());
        record.accountHeroId = hero.CharacterAccountId;
        hero.Update(record);
        hero.Update(new() { accountHeroId = 8 });
        Assert.Equal("isGM mp realMaxHP realMaxMP battlePower mountTier isFlying takingOffAndLanding fp participatePetId isRiding " +
            "revivalInvincibilityRemainingTime guildName partyDungeonEnterNo partyDungeonReady redevevMineMiningMineralInstId costumeId " +
            "position rotationY",
            LeftOut(record, hero));
    }

    static T Fill<T>(T record)
    {
        int next = 1;
        foreach (var field in typeof(T).GetFields())
        {
            if (field.FieldType == typeof(bool)) field.SetValue(record, true);
            else if (field.FieldType == typeof(string)) field.SetValue(record, $"text {next++}");
            else if (field.FieldType.IsPrimitive) field.SetValue(record, Convert.ChangeType(next++, field.FieldType));
        }
        return record;
    }

    /// <returns>the fields whose values the hero doesn't have.</returns>
    static string LeftOut(object record, Character hero)
    {
        return string.Join(' ', record.GetType().GetFields().Where(IsLeftOut).Select(field => field.Name));

        bool IsLeftOut(FieldInfo field)
        {
            string name = field.Name switch
            {
                "heroId" => "CharacterId", "accountHeroId" => "CharacterAccountId", "exp" => "Experience", "owndGold" => "OwnGold", _ => field.Name,
            };
            var property = typeof(Character).GetProperty(name, BindingFlags.IgnoreCase | BindingFlags.Public | BindingFlags.Instance);
            return Convert.ToString(field.GetValue(record)) != Convert.ToString(property?.GetValue(hero));
        }
    }

    [Fact]
    public void A_level_belongs_to_its_tradition()
    {
        var young = new Character(8, 21, 0, "", 1, 5);
        Assert.Equal((105, 105, 2, true), (young.TotalLevel, young.OldLevel, young.ParentHeroId, young.IsAdvanced));
        young.Update(new() { accountHeroId = 8, heroId = 21, level = 1, tradition = 2 });
        Assert.Equal((201, 105), (young.TotalLevel, young.OldLevel));
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(0, 3)] // once more on the same day
    [InlineData(2, 1)]
    [InlineData(-1, 1)]
    public void Days_in_a_row_with_a_purchase_are_counted(int daysLater, int run)
    {
        hero.ContinuationChargeDayCount = 2;
        hero.UpdateChargeDia(noon, 10);
        Assert.Equal(3, hero.ContinuationChargeDayCount);
        hero.UpdateChargeDia(noon.AddDays(daysLater).AddHours(-11), 5);
        Assert.Equal((run, 15), (hero.ContinuationChargeDayCount, hero.DailyAccumulateChargeDia));
    }

    [Fact]
    public void Spent_diamonds_are_counted()
    {
        Config.DailyActiveEntryList = [new(new() { objectType = 2 }), new(new() { objectType = 3 })];
        foreach (int dia in (int[])[100, 90, 120]) hero.Dia = dia;
        Assert.Equal(10, hero.TotalConsumedDia);
        Assert.Equal([0, 10], Config.DailyActiveEntryList.Select(entry => entry.CurrentObjectCount));
    }

    [Fact]
    public void The_last_kill_of_a_round_opens_the_quest_window()
    {
        hero.Date = noon;
        hero.DailyQuest = new(new() { currentRound = new() { monsterId = 9, monsterCount = 5, monsterKillCount = 4 } });
        hero.SuppressionQuest = new(new() { currentRound = new() { monsterId = 9, monsterCount = 5, monsterKillCount = 3 } });
        hero.UpdateDailyQuestRound(noon.AddDays(1), 9);
        hero.UpdateDailyQuestRound(noon, 8);
        Assert.Equal((4, false), (hero.DailyQuest.CurrentRound.MonsterKillCount, hero.OpenDailyQuestPopupAuto));
        hero.UpdateDailyQuestRound(noon.AddHours(-9), 9);
        Assert.Equal((true, false), (hero.OpenDailyQuestPopupAuto, hero.OpenSupressionQuestPopupAuto));
        hero.UpdateDailyQuestRound(9);
        hero.UpdateDailyQuestRound(9);
        Assert.True(hero.OpenSupressionQuestPopupAuto);
        Assert.Equal((5, 5), (hero.DailyQuest.CurrentRound.MonsterKillCount, hero.SuppressionQuest.CurrentRound.MonsterKillCount));
    }

    [Fact]
    public void What_is_counted_by_day_starts_again_on_the_next()
    {
        hero.SetRevivalCount(noon, 2);
        hero.AddRevivalCount();
        hero.AddCheerHero(noon, 1);
        hero.AddCheerHero(noon, 2);
        Assert.Equal((3, 2), (hero.GetRevivalCount(), hero.GetCheerCount()));
        Config.GameConfig.ServerTime = noon.AddDays(1);
        Assert.Equal((0, 0), (hero.GetRevivalCount(), hero.GetCheerCount()));
        hero.AddRevivalCount();
        hero.AddCheerHero(noon.AddDays(1), 3);
        Assert.Equal((1, 1), (hero.GetRevivalCount(), hero.GetCheerCount()));
    }

    [Fact]
    public void Timers_go_on_between_answers()
    {
        hero.TrainingTime = 90;
        hero.StartTraining();
        hero.SetFieldOfHonorWaitingTime(6.5f);
        hero.SetFreeItemPickDuration(-1);
        Wait(6);
        Assert.Equal((96, 0, 506), (hero.CurrentTrainingTime, hero.CurrentFieldOfHonorWaitingTime, hero.CurrentFreeItemPickDuration));
        Wait(6);
        hero.EndTraining();
        Wait(1);
        Assert.Equal((100, 0), (hero.CurrentTrainingTime, hero.CurrentFieldOfHonorWaitingTime));
    }

    [Theory]
    [InlineData("2026-01-05 11:59:00 +09:00", 60)]
    [InlineData("2026-01-05 12:01:00 +00:00", 600)]
    [InlineData("0001-01-01 00:00:00 +00:00", 600)]
    [InlineData("soon", 600)]
    [InlineData(null, 600)]
    public void A_free_pet_is_due_when_none_was_picked(string last, int seconds)
    {
        hero.FreePetPickTime = last;
        hero.SetFreePetPickDuration();
        Assert.Equal(seconds, hero.CurrentFreePetPickDuration);
    }

    [Fact]
    public void The_extra_bag_counts_while_it_is_paid()
    {
        for (int i = 0; i < 51; i++)
        {
            var item = new HeroItem { ItemId = i % 3, Owned = i % 2 == 0 };
            hero.InventoryList.Add(new() { SlotNo = i % 48, IsExtraSlot = i >= 48, SlotItem = item, Count = 2 });
        }
        Assert.Equal((2, 32, 16), (hero.UseableInventorySlotCount, hero.GetItemCount(0), hero.GetItemCount(0, owned: true)));
        hero.ExtraInventoryRemainingTime = 1;
        Assert.Equal((9, 34), (hero.UseableInventorySlotCount, hero.GetItemCount(0)));
        Assert.NotSame(hero.GetInventorySlot(1, false), hero.GetInventorySlot(1, true));
        Wait(1);
        Assert.Equal((false, 32), (hero.IsExtraInventoryUseable, hero.GetItemCount(0)));
    }

    [Theory]
    [InlineData("2026-01-05 12:00:30 +09:00", 30f)]
    [InlineData("", null)]
    [InlineData("tomorrow", null)]
    public void The_extra_bag_ends_at_the_servers_time(string end, float? seconds) =>
        Assert.Equal(seconds, new Character(new() { extraInventorySlotsEndTime = end }).ExtraInventoryRemainingTime);

    [Theory]
    [InlineData(new[] { 1, 10, 30, 50, 1 }, 4)]
    [InlineData(new[] { 1, 10, 31, 50, 1 }, 3)]
    [InlineData(new[] { 1, 1, 1, 1, 1, 1 }, 4)]
    [InlineData(new[] { 1, 50 }, 1)]
    [InlineData(new int[0], 0)]
    public void Skills_within_reach_have_buttons(int[] requiredLevels, int buttons)
    {
        Config.HeroSkillList =
            [.. requiredLevels.Select((level, id) => new HeroSkill(new() { heroSkillId = id, requiredHeroLevel = level }))];
        hero.AccountHeroSkillList = [.. requiredLevels.Select((_, id) => new AccountHeroSkill(id, 1, 0, id, 0, 0, 0, 0, 0))];
        Assert.Equal(buttons, hero.GetSkillSlotCount());
    }

    [Fact]
    public void A_hero_can_be_kept_from_chatting_and_from_playing_at_once()
    {
        Config.AccountHeroBlockList = [Block(7, 1, 0), Block(7, 2, 1), Block(8, 2, 1)];
        Assert.Equal((true, true), (hero.IsBlocked(AccountHeroBlock.Chat), hero.IsBlocked(AccountHeroBlock.Play)));
        Wait(0.25f);
        Assert.Equal((false, true), (hero.IsBlocked(AccountHeroBlock.Chat), hero.IsBlocked(AccountHeroBlock.Play)));

        static AccountHeroBlock Block(int heroId, int type, int seconds) =>
            new(heroId, "", type, $"2026-01-05 12:00:0{seconds} +00:00", "2026-01-01 00:00:00 +00:00");
    }
}
