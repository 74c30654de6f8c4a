/*
 * Sends the hero's four requests about the season pass and writes the answers into his pass state.
 * Each reply first changes the state, then has the page redrawn from it, and only then passes on
 * the changed bag slots, if it brings any. The handlers at the end tie each reply to its method
 * here, and each return code of a refusal to a warning or a log line through PassRefusals.
 */
namespace Zererizoz.Client;

// The season pass. A reply for a pass of which the hero has no state changes only his bag.
public partial class GameUIController
{
    public void SendDeduzPassEventEntryComplete(int eventId, int entryId) =>
        SendGenericCommand(new DeduzPassEventEntryCompleteCommandBody { eventId = eventId, entryId = entryId });

    public void ResponseDeduzPassEventEntryComplete(DeduzPassEventEntryCompleteResponseBody body)
    {
        // The reply names neither pass nor mission, so both ids are taken from the request it
        // answers.
        var asked = Request<DeduzPassEventEntryCompleteCommandBody>();
        var state = Hero.PassState(asked.eventId);
        // Without a state, or without this mission in it, the pattern fails and level and points
        // stay as they were too.
        if (state?.HeroDeduzPassEventEntryList.Find(static entry => entry.EntryId, asked.entryId) is { } mission)
            (state.Level, state.Point, mission.Received) = (body.level, body.point, true);
        Ui.UpdatePassPage();
    }

    public void SendDeduzPassEventEntryAllComplete(int eventId) => SendGenericCommand(new DeduzPassEventEntryAllCompleteCommandBody { eventId = eventId });

    public void ResponseDeduzPassEventEntryAllComplete(DeduzPassEventEntryAllCompleteResponseBody body)
    {
        if (Hero.PassState(Request<DeduzPassEventEntryAllCompleteCommandBody>().eventId) is { } state)
        {
            (state.Level, state.Point) = (body.level, body.point);
            // These entries go into the state before the redraw below, which counts and ticks
            // missions from it.
            foreach (var entry in body.completedEntries) state.Note(entry);
        }
        Ui.UpdatePassPage();
    }

    public void EventDeduzPassEventEntriesUpdated(SEBDeduzPassEventEntriesUpdatedEventBody body)
    {
        // Each entry names its own pass, so the state is looked up for each one, and an entry of a
        // pass without state is passed over.
        foreach (var entry in body.entries) Hero.PassState(entry.eventId)?.Note(entry);
    }

    public void SendDeduzPassLevelRewardReceive(int eventId, int level) =>
        SendGenericCommand(new DeduzPassLevelRewardReceiveCommandBody { eventId = eventId, level = level });

    public void ResponseDeduzPassLevelRewardReceive(DeduzPassLevelRewardReceiveResponseBody body)
    {
        // Unlike the mission replies, this one carries the event id within the reward, so the
        // request isn't needed.
        Hero.PassState(body.reward.eventId)?.Note(body.reward);
        Ui.UpdatePassPage();
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
    }

    public void SendDeduzPassSpecialPassRewardReceive(int eventId) =>
        SendGenericCommand(new DeduzPassSpecialPassRewardReceiveCommandBody { eventId = eventId });

    public void ResponseDeduzPassSpecialPassRewardReceive(DeduzPassSpecialPassRewardReceiveResponseBody body)
    {
        // Without a state the assignment is skipped, while the page and the bag are still brought
        // up to date.
        Hero.PassState(Request<DeduzPassSpecialPassRewardReceiveCommandBody>().eventId)?.RewardedSpecialLevelReward = true;
        Ui.UpdatePassPage();
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
    }
}

/// <summary>Of the pass's refusals only a full bag is shown. The others are logged.</summary>
static class PassRefusals
{
    /// <summary>
    /// The lines that more than one handler uses. Those used once stand with their handler.
    /// </summary>
    public const string NotBought = "스페셜패스를 구매하지 않았습니다.", TooLow = "이벤트레벨이 부족합니다.", Trading = "현재 개인거래중입니다.";

    /// <param name="bagIsFull">its return code; 0 where it has none.</param>
    public static Action<int> Of(int bagIsFull, params (int Code, string Line)[] logged) => code =>
    {
        // The order decides: the full bag, then 101, then the handler's own list. With bagIsFull
        // 103, code 103 opens the warning and 104 logs its line. For a code in no list Array.Find
        // gives a default pair whose Line is null, so nothing happens.
        if (code == bagIsFull) Ui.CreateInventoryWarningPopup();
        else if (code == 101) Log.Info("날짜가 유효하지 않습니다.");
        else if (Array.Find(logged, known => known.Code == code).Line is { } line) Log.Info(line);
    };
}

sealed class DeduzPassEventEntryCompleteHandler(GameUIController ui) : ReplyHandler<DeduzPassEventEntryCompleteResponseBody>(
    ui.ResponseDeduzPassEventEntryComplete, PassRefusals.Of(0, (102, PassRefusals.NotBought), (103, "이미 완료했습니다."), (104, "목표가 완료되지 않았습니다.")));

sealed class DeduzPassEventEntryAllCompleteHandler(GameUIController ui)
    : ReplyHandler<DeduzPassEventEntryAllCompleteResponseBody>(ui.ResponseDeduzPassEventEntryAllComplete, PassRefusals.Of(0));

/// <summary>
/// The same code means different things from one command to the next: 103 is a full bag here, but a
/// reward already taken for the special pass. So each handler brings its own list.
/// </summary>
sealed class DeduzPassLevelRewardReceiveHandler(GameUIController ui) : ReplyHandler<DeduzPassLevelRewardReceiveResponseBody>(
    ui.ResponseDeduzPassLevelRewardReceive, PassRefusals.Of(bagIsFull: 103, (102, PassRefusals.TooLow), (104, PassRefusals.Trading)));

sealed class DeduzPassSpecialPassRewardReceiveHandler(GameUIController ui) : ReplyHandler<DeduzPassSpecialPassRewardReceiveResponseBody>(
    ui.ResponseDeduzPassSpecialPassRewardReceive,
    PassRefusals.Of(bagIsFull: 105, (102, PassRefusals.NotBought), (103, "이미 보상을 받았습니다."), (104, PassRefusals.TooLow), (106, PassRefusals.Trading)));

sealed class DeduzPassEventEntriesUpdatedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBDeduzPassEventEntriesUpdatedEventBody>(ui.EventDeduzPassEventEntriesUpdated, log: ClassName);
