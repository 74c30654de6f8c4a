/*
 * Asks the server what was done of yesterday's tasks and buys back the rest. Each reply is first
 * written into the task entries, the hero or the play modes, and only then is the UI told, since
 * it redraws from those. The replies to a purchase name no tasks here, so the ids are taken from
 * the request that was sent.
 */
namespace Zererizoz.Client;

// What was left of yesterday's tasks, and buying it back.
public partial class GameUIController
{
    public void SendLastTaskInfo() => SendGenericCommand(new LastTaskInfoCommandBody());

    public void ResponseLastTaskInfo(LastTaskInfoResponseBody response)
    {
        foreach (var entry in response.lastTaskEntries)
        {
            // An entry id that the task list lacks is skipped here.
            Config.TaskEntryList.Find(entry.entryId)?.ReceivedEntryId = entry.rewarded ? 1 : 0;
            KeepYesterday(entry.entryId, entry.count);
        }
        Ui.UpdateLastTaskInfo();
    }

    static void KeepYesterday(int entryId, int count)
    {
        switch (entryId)
        {
            // Kept as the round that would have come next: a count of 3 becomes round 4, and a
            // full count becomes null, for no round left.
            case AssignmentId.DailyQuests: (Hero.DailyQuestOfLastDate ??= new(new())).CurrentRound =
                count == Config.GameConfig.DailyQuestRoundCount ? null : new(new() { no = count + 1 }); break;
            case AssignmentId.SuppressionQuests: (Hero.SuppressionQuestOfLastDate ??= new(new())).CurrentRound =
                count == Config.GameConfig.SuppressionQuestRoundCount ? null : new(new() { no = count + 1 }); break;
            // Other tasks keep the plain count in their play mode, if they have one.
            default: PlayMode.OfTask(entryId)?.SetYesterday(count); break;
        }
    }

    public void SendLastTaskRewardGoldAccomplished(int[] entryIds) => SendGenericCommand(new LastTaskRewardGoldAccomplishedCommandBody { entryIds = entryIds });
    public void SendLastTaskRewardDiaAccomplished(int[] entryIds) => SendGenericCommand(new LastTaskRewardDiaAccomplishedCommandBody { entryIds = entryIds });

    public void ResponseLastTaskRewardGoldAccomplished(LastTaskRewardGoldAccomplishedResponseBody body) =>
        MarkBoughtBack(body.accountHero, Request<LastTaskRewardGoldAccomplishedCommandBody>().entryIds);

    public void ResponseLastTaskRewardDiaAccomplished(LastTaskRewardDiaAccomplishedResponseBody body)
    {
        // Set before the marking, which ends by redrawing the UI.
        Hero.SetDia(body.dia);
        MarkBoughtBack(body.accountHero, Request<LastTaskRewardDiaAccomplishedCommandBody>().entryIds);
    }

    void MarkBoughtBack(PDAccountHero own, int[] entryIds)
    {
        UpdateAccountHero(own);
        foreach (int entryId in entryIds) Config.TaskEntryList.Find(entryId)?.ReceivedEntryId = 1;
        Ui.UpdateLastTaskRewardAccomplished();
    }
}
