/*
 * Plays a game through PlayedGame and feeds hand-made messages into Scene, then checks what became
 * of the static Hero and Config. Operation replies go through Answer, while news the server sends
 * unasked goes through Scene.OnEvent. Some tests send a request first, because the reply itself
 * doesn't say what was asked for. The game is disposed after each test, since xUnit makes a new
 * instance of the class for each one.
 */
using Xunit;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the server's word does to a hero in play. The test answers in the realm's place.</summary>
public sealed class HeroReplyTests : IDisposable
{
    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The envelope is named after the body, so a reply finds its handler by the type of body
    /// passed in. A return code other than 0 stands for a refusal.
    /// </summary>
    static void Answer(ResponseBody body, short returnCode = 0) => Scene.OnOperationResponse(new(0, returnCode, "", Envelope.Reply(body.Name, body)));

    [Fact]
    public void An_entry_counts_whatever_its_code_is_and_leads_to_the_sign_in_without_a_body()
    {
        var entry = game.Realm.Describe(game.Realm.Players.Single());
        entry.dia += 500;
        Answer(entry, returnCode: 1);
        Assert.Equal((entry.dia, null), (Hero.Dia, game.Started.Question));
        // The same code 1, but with no body to take values from: now a question with a single
        // caption to check comes up, where it was null before.
        Scene.OnOperationResponse(new(0, 1, "", Envelope.Reply(entry.Name)));
        Assert.Equal((Say("A01_TXT_072"), Say("A04_BTN_016")), (game.Started.Question, game.Started.Caption()));
    }

    [Fact]
    public void What_is_refused_changes_nothing_even_with_a_body_except_for_trophies()
    {
        // Both values are read before the request, so that the checks compare with the untouched
        // hero.
        var (spreads, dia) = (Hero.StatAutoDistribution, Hero.Dia);
        Requests.SendSetStatAutoDistribution(!spreads);
        Answer(new SetStatAutoDistributionResponseBody(), returnCode: 1);
        Assert.Equal(spreads, Hero.StatAutoDistribution);
        // The body of this reply is taken over in spite of code 101: the dia rise by 500 and the
        // trophy is listed as active.
        Answer(new EnchantAchieveTrophyResponseBody { trophyId = 1, switchId = 1, entryId = 1, dia = dia + 500 }, returnCode: 101);
        Assert.Equal(dia + 500, Hero.Dia);
        Assert.Single(Hero.ActivateAchieveTrophy);
    }

    [Fact]
    public void The_hero_can_advance_while_every_quest_is_cleared()
    {
        var first = Config.HeroAdvanceQuestList[0];
        // The reply below carries no quest id, so the quest to mark as taken has to be known from
        // this request.
        Requests.SendAccountHeroAdvanceQuestReceive(first.AdvanceQuestId);
        Answer(new AccountHeroAdvanceQuestReceiveResponseBody { gold = 1, ownGold = 2, dia = 3, ownDia = 4, starEssence = 5 });
        // Five different numbers, so that two mixed up fields would show.
        Assert.Equal((AdvanceQuestState.Taken, 1, 2, 3, 4, 5), (first.Status, Hero.Gold, Hero.OwnGold, Hero.Dia, Hero.OwnDia, Hero.StarEssense));

        foreach (var quest in Config.HeroAdvanceQuestList)
        {
            // Checked before each quest is cleared, so it must still be false when one is left.
            // The first quest starts the loop as Taken, which doesn't count as Cleared.
            Assert.False(Hero.CompleteAdvanceQuest);
            Tell(quest, AdvanceQuestState.Cleared, clearCount: 3);
        }
        Assert.Equal((true, 3), (Hero.CompleteAdvanceQuest, first.ClearCount));
        // One quest that falls back from Cleared to Taken is enough to stop the advance.
        Tell(first, AdvanceQuestState.Taken, clearCount: 0);
        Assert.False(Hero.CompleteAdvanceQuest);

        static void Tell(HeroAdvanceQuest quest, int status, int clearCount) => Scene.OnEvent(Envelope.ServerEvent(
            new SEBHeroAdvanceQuestClearCountChangedEventBody { heroAdvanceQuestId = quest.AdvanceQuestId, status = status, clearCount = clearCount }));
    }

    [Fact]
    public void A_suppression_goes_from_round_to_round_until_none_follows()
    {
        // The local variable and the hero share this object, so the replies to the hero's quest
        // can be read from it.
        var quest = Hero.SuppressionQuest = new(new() { currentRound = new() { no = 1 } });
        var next = new PDAccountHeroSuppressionQuestRound { no = 2, monsterId = Config.MonsterList[0].MonsterId, monsterCount = 5 };
        Answer(new SuppressionQuestRoundCompleteResponseBody { ownDia = Hero.OwnDia + 20, nextRound = next });
        Assert.Equal((2, false), (quest.CurrentRound.No, quest.Completed));
        // Without nextRound the current round becomes null and the quest counts as completed.
        Answer(new SuppressionQuestRoundCompleteResponseBody { ownDia = Hero.OwnDia });
        Assert.Equal((null, true), (quest.CurrentRound, quest.Completed));
    }

    [Fact]
    public void Essences_leave_the_bag_and_complete_their_page_while_the_book_is_closed()
    {
        var page = Config.ContinentList.Find(1).MonsterBookList[0];
        // Exactly as many essences as the page needs, so the slot has to end up empty and the page
        // full.
        Hero.InventoryList.Add(new() { SlotNo = 9, SlotItem = new HeroItem { ItemId = page.EssenceItemId }, Count = page.EssenceCount });
        Requests.SendSubmitMonsterEssence(1);
        Answer(new SubmitMonsterEssenceResponseBody
        {
            submittedMonsterEssences = [new() { monsterCharacterId = page.MonsterCharacterId, count = page.EssenceCount }],
            changedInventorySlots = [new() { slotNo = 9 }],
        });
        Assert.Equal((true, 0), (page.IsEnd, Hero.GetItemCount(page.EssenceItemId)));
    }

    [Fact]
    public void A_rented_bag_lasts_as_long_as_the_server_says()
    {
        Answer(new ExtraInventoryPurchaseResponseBody { dia = 7, remainingTime = 0.5f });
        Assert.Equal((7, true), (Hero.Dia, Hero.IsExtraInventoryUseable));
        // The 0.5 seconds granted run out by the game's own time, without a further message from
        // the server.
        game.Seconds(0.6f);
        Assert.False(Hero.IsExtraInventoryUseable);
    }
}
