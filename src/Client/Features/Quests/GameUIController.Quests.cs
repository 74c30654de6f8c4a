namespace Zererizoz.Client;

// The day's two hunts. A request names the hero's day and round, so that the server can tell one that comes too late.
public partial class GameUIController
{
    static int DailyRoundNo => Hero.DailyQuest?.CurrentRound?.No ?? 0;

    public void SendDailyQuestRoundStarGradeUpgrade() =>
        SendGenericCommand(new DailyQuestRoundStarGradeUpgradeCommandBody { date = Hero.Date, roundNo = DailyRoundNo });

    public void ResponseDailyQuestRoundStarGradeUpgrade(DailyQuestRoundStarGradeUpgradeResponseBody response)
    {
        Hero.OwnGold = response.ownGold;
        Hero.DailyQuest?.CurrentRound?.IsStarGradeUp = true;
        Ui.UpdateDailyQuestRoundStarGradeUpgrade();
    }

    public void SendDailyQuestRoundComplete() => SendGenericCommand(new DailyQuestRoundCompleteCommandBody { date = Hero.Date, roundNo = DailyRoundNo });

    public void ResponseDailyQuestRoundComplete(DailyQuestRoundCompleteResponseBody response)
    {
        TakeDailyReward(response.nextRound, response.changedInventorySlots, response.accountHero);
        Ui.UpdateDailyQuestRoundComplete();
    }

    public void SendDailyQuestRoundPayComplete() => SendGenericCommand(new DailyQuestRoundPayCompleteCommandBody { date = Hero.Date, roundNo = DailyRoundNo });

    public void ResponseDailyQuestRoundPayComplete(DailyQuestRoundPayCompleteResponseBody response)
    {
        Hero.SetDia(response.dia);
        TakeDailyReward(response.nextRound, response.changedInventorySlots, response.accountHero);
        Ui.UpdateDailyQuestRoundComplete();
    }

    public void SendDailyQuestTotalComplete() => SendGenericCommand(new DailyQuestTotalCompleteCommandBody { date = Hero.Date });

    public void ResponseDailyQuestTotalComplete(DailyQuestTotalCompleteResponseBody response)
    {
        Hero.SetDia(response.dia);
        TakeDailyReward(next: null, response.changedInventorySlots, response.accountHero);
        Ui.UpdateDailyQuestTotalComplete();
    }

    /// <param name="next">null after the day's last round.</param>
    void TakeDailyReward(PDAccountHeroDailyQuestRound next, PDInventorySlot[] slots, PDAccountHero rewarded)
    {
        if (Hero.DailyQuest is { } quest) (quest.CurrentRound, quest.Completed) = next == null ? (null, true) : (new DailyQuestRound(next), false);
        foreach (var change in MergeSlots(slots, new() { ItemsOnly = true })) Toast("A08_TXT_034", change.Name, change.Gain);
        Ui.SaveCurrentBattlePower();
        UpdateAccountHero(rewarded);
    }

    public void SendSuppressionQuestRoundComplete() =>
        SendGenericCommand(new SuppressionQuestRoundCompleteCommandBody { date = Hero.Date, roundNo = Hero.SuppressionQuest?.CurrentRound?.No ?? 0 });

    /// <summary>After the day's last round no other follows.</summary>
    public void ResponseSuppressionQuestRoundComplete(SuppressionQuestRoundCompleteResponseBody body)
    {
        if (Hero.SuppressionQuest is { } quest)
            (quest.CurrentRound, quest.Completed) = body.nextRound is { } next ? (new SuppressionQuestRound(next), false) : (null, true);
        int gain = body.ownDia - Hero.OwnDia;
        (Hero.OwnDia, Hero.Experience) = (body.ownDia, body.exp);
        if (body.level != Hero.Level && InGameController.Inst is { } scene)
        {
            scene.CharacterLevelUp(body.level, body.statPoint, body.statStamina, body.statStrength, body.statAgility, body.statIntelligence);
            Ui.HudMenus.UpdateAdvanceQuestButton();
        }
        Ui.HeroCorner.SetExperience();
        Ui.UpdateSuppressionQuestRoundComplete();
        Toast("A08_TXT_033", Say("A11_TXT_018"), gain);
    }

    /// <param name="newDailyQuest">null for a hunt that isn't open to the hero; the same for the next.</param>
    public void EventDailyContentAdd(DateTime dateTime, PDAccountHeroDailyQuest newDailyQuest, PDAccountHeroSuppressionQuest newSuppressionQuest)
    {
        if (Ui.DayChange.Hear(dateTime) && Hero.AwaitsHunts)
        {
            Hero.AwaitsHunts = false;
            Hero.DailyQuest = newDailyQuest == null ? null : new(newDailyQuest);
            Hero.SuppressionQuest = newSuppressionQuest == null ? null : new(newSuppressionQuest);
        }
        Ui.UpdateHuntPages();
        Ui.SubQuestLines.UpdateDailyQuest();
        Ui.SubQuestLines.UpdateSupressionQuest();
    }
}

sealed class DailyQuestRoundCompleteHandler(GameUIController ui) : ReplyHandler<DailyQuestRoundCompleteResponseBody>(body =>
{
    Config.CountDailyActivity(DailyActiveKind.DailyQuests);
    ui.ResponseDailyQuestRoundComplete(body);
}, refused: Toasts((102, "A22_TXT_039")));

sealed class DailyQuestRoundPayCompleteHandler(GameUIController ui)
    : ReplyHandler<DailyQuestRoundPayCompleteResponseBody>(ui.ResponseDailyQuestRoundPayComplete, refused: Toasts((102, "A22_TXT_039")));

sealed class DailyQuestRoundStarGradeUpgradeHandler(GameUIController ui)
    : ReplyHandler<DailyQuestRoundStarGradeUpgradeResponseBody>(ui.ResponseDailyQuestRoundStarGradeUpgrade);

sealed class DailyQuestTotalCompleteHandler(GameUIController ui)
    : ReplyHandler<DailyQuestTotalCompleteResponseBody>(ui.ResponseDailyQuestTotalComplete, refused: Toasts((102, "A22_TXT_039")));

sealed class SuppressionQuestRoundCompleteHandler(GameUIController ui) : ReplyHandler<SuppressionQuestRoundCompleteResponseBody>(
    ui.ResponseSuppressionQuestRoundComplete, log: "SuppressionQuestRoundComplete");

sealed class DailyContentAddEventHandler(GameUIController ui) : ServerEventHandler<SEBDailyContentAddEventBody>(
    body => ui.EventDailyContentAdd(body.date, body.dailyQuest, body.suppressionQuest), log: ClassName);
