using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Whoever has no room reads just that, whatever he asks for.</summary>
public sealed class RoomTests
{
    static readonly (string What, Action Ask, string Key)[] Refusals =
    [
        ("the reward of a level", () => Ui.SendHeroLevelGetReward(1), "A24_TXT_028"),
        ("the reward of login days", () => Ui.SendAccumulateLoginGetReward(Config.AccumulateLoginRewardList[0].LoginCount), "A24_TXT_028"),
        ("the reward of activity", () => Ui.SendDailyActiveGetReward(1), "A24_TXT_028"),
        ("a round of the daily quest", Ui.SendDailyQuestRoundComplete, "A24_TXT_028"),
        ("all rounds at once", Ui.SendDailyQuestTotalComplete, "A24_TXT_028"),
        ("the tower's sweep", Ui.SendAbyssTowerSweep, "A24_TXT_028"),
        ("goods of the guild", () => Requests.GuildProductBuyFail(102), "A24_TXT_028"),
        ("a weapon for both hands", () => Ui.OnPutOnGear((int)EnGearSlot.Weapon, GearInBag.AccountHeroGearId), "A35_TXT_064"),
        ("gear that is taken off", () => Ui.OnTakeOffGear((int)EnGearSlot.Weapon), "A35_TXT_064"),
        ("the material of a costume", () => Requests.SendCostumeDisassemble(Own.HeroCostumeList[0].CostumeId), "A03_TXT_408"),
        ("the material of a ticket", () => Requests.SendCostumeTicketDisassemble(SlotOf(Items.CostumeTicket + 1).SlotNo, 1, false), "A03_TXT_408"),
        ("the gifts of the first purchase", Requests.SendFirstChargeEventRewardReceive, "A35_TXT_065"),
        ("a drawn pet", () => Ui.SendPickPetWarehouseWithdraw(0), "A31_TXT_065"),
    ];

    static HeroGear GearInBag => Own.InventoryList.Select(slot => slot.SlotItem).OfType<HeroGear>().Single();

    static Letter[] LettersOf(PlayedGame game) => [.. game.Saved.Of<Mailbox>().Letters.Where(letter => letter.TitleKey == "MAIL_NAME_BAG")];

    [Fact]
    public void Each_refusal_names_the_bag_that_is_full()
    {
        using var game = Veteran((realm, hero) =>
        {
            DailyHunts.DayOf(realm, hero).Daily.currentRound.monsterKillCount = 10;
            hero.Of<PurchaseLog>().Completed = 1;
            hero.Bag.Clear();
            new Bag(hero).Put(NewGear.Make(realm.Data, Gears.Id(GearKind.Axe, 1, 1), grade: 2, luck: new(1)));
            new Bag(hero).Put(Items.CostumeTicket + 1, 2);
            FillBag(hero);
            while (hero.RoomForPets > 0) hero.TakeInPet(Pets.Button);
        });
        var wrong = Refusals.Select(refusal => (refusal.What, Expected: Say(refusal.Key), Told: game.Ask(refusal.Ask))).Where(row => row.Told != row.Expected);
        Assert.Empty(wrong);
        Assert.All(Refusals, refusal => Assert.Contains("bag", Say(refusal.Key)));
    }

    [Fact]
    public void Two_prizes_of_a_kind_need_one_slot()
    {
        using var game = new PlayedGame((_, hero) =>
        {
            FillBag(hero);
            hero.Bag.RemoveRange(0, MainQuests.RoomForSupplies(hero) + 1);
        });
        Assert.Single(Mail.Deliver(game.Realm, game.Saved, [new(Items.Moonstone, 1), new(Items.Moonstone, 1)]));
    }

    /// <param name="free">The bag's last slot is for what the story needs.</param>
    [Theory, InlineData(0), InlineData(1)]
    public void The_story_goes_on_with_a_full_bag_and_the_rewards_come_by_mail(int free)
    {
        const int GivesGear = 2;
        using var game = new PlayedGame((_, hero) =>
        {
            (hero.Of<StoryProgress>().QuestId, hero.Of<StoryProgress>().ObjectiveCompleted) = (GivesGear, true);
            hero.Bag.Clear(); // of what he has already, there could come more
            FillBag(hero);
            hero.Bag.RemoveRange(0, free);
        });
        Ui.HandIn.SendCompleteMainQuest();
        game.UntilToast("A07_TXT_122");
        Assert.Equal(free, new Bag(game.Saved).FreeSlots);
        var gear = Assert.Single(Assert.Single(LettersOf(game)).Gears);
        Assert.Equal((GivesGear + 1, false), (Own.MainQuestId, game.Saved.Gears.Contains(gear)));

        game.Change(hero => hero.Bag.Clear());
        game.Ask(() => Requests.SendReceiveMail([$"{LettersOf(game)[0].Id}"]));
        Assert.Equal($"{gear.id}", GearInBag.AccountHeroGearId);
    }

    [Theory, InlineData(Facility.Inheritance), InlineData(Facility.Runes), InlineData(Facility.Marbles)]
    public void What_the_next_step_needs_takes_the_room_that_is_kept_for_it_and_only_the_rest_comes_by_mail(Facility facility)
    {
        int questId = Quests.FirstThat(goal => goal.Facility == facility);
        using var game = StoryGame.At(questId - 1, isMet: true, prepare: (realm, hero) =>
        {
            StoryGame.Equip(realm, hero, questId - 1);
            FillBag(hero);
            hero.Bag.RemoveRange(0, MainQuests.RoomForSupplies(hero));
        });
        Ui.HandIn.SendCompleteMainQuest();
        game.Until(() => Own.MainQuestId == questId);
        game.Seconds(1);
        Assert.False(Own.MainQuest.IsMet, "He was let off");
        Assert.NotEmpty(LettersOf(game));
        game.AssertAlike();
    }

    [Fact]
    public void A_full_bag_takes_what_may_join_a_stack_unless_it_is_known_that_it_cannot()
    {
        using var game = Veteran((_, hero) =>
        {
            hero.Bag.Clear();
            new Bag(hero).Put(Items.Moonstone, 1, owned: false);
            FillBag(hero);
        });
        bool?[] told = [null, false, true];
        Assert.Equal([true, true, false], told.Select(areBound => Ui.HasRoomFor(new() { Items = [Items.Moonstone], AreBound = areBound })));
    }

    /// <summary>A potion that does nothing, and a reward that only seems to join the stacks in the bag.</summary>
    [Fact]
    public void Why_the_realm_refuses_is_read_over_the_open_window()
    {
        const int flightPotion = 29001;
        using var game = Veteran((_, hero) =>
        {
            hero.Bag.Clear();
            new Bag(hero).Put(flightPotion, 1);
            foreach (var item in Rewards.LevelSteps[0].Items) new Bag(hero).Put(item.ItemId, 1, owned: false);
            FillBag(hero);
        });
        Ui.OpenRewardsPopup(RewardTab.Levels);
        game.Saved.Player.Send(Guidance.Tell(game.Saved, Guidance.Obtained, new(SentText.Literal, Own.Name), new(SentText.Literal, "a sword")));
        game.Settle();
        Assert.Empty(Toasts); // everybody hears that
        Assert.Equal("You have no need of that now.", game.Ask(() => Ui.ItemHandling.OnUseHeroItem(SlotOf(flightPotion).SlotNo, 1, false)));
        Assert.Equal("There isn't enough room in your bag for this reward.", game.Ask(() => Ui.SendHeroLevelGetReward(1)));
    }
}
