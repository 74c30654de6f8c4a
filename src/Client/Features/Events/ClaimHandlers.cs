/*
 * Passes the server's replies and events about special events and new-server races on to
 * GameUIController. Claims go through two base classes: SpecialClaimHandler works from a table of
 * refusals that its subclasses supply, while RaceClaimHandler has its codes built in. Both hand
 * the body to the controller on code 0, answer a refusal with texts and closed popups, and end by
 * telling the interface that the claim is over. The info and event handlers just forward a body,
 * or some fields of it, to one method of the controller. No handler here keeps state between
 * replies.
 */
namespace Zererizoz.Client;

// --- The special events ---

/// <summary>What the player sees of a refused claim.</summary>
readonly record struct ClaimRefusal(int Code, string Toast = null, string Alert = null, bool Closes = true);

/// <summary>Every reply ends the waiting claim.</summary>
abstract class SpecialClaimHandler<TBody>(GameUIController ui, Action<TBody> granted, params ClaimRefusal[] refusals) : ReplyHandler<TBody>((body, code) =>
{
    /// <summary>
    /// Code 0 is success. The tables below have no entry for 0, so a granted claim passes the loop
    /// without showing or closing anything.
    /// </summary>
    if (code == 0) granted(body);
    /// <summary>
    /// A code without an entry in the table shows no text and leaves the popup open; only the last
    /// call of this handler runs for it.
    /// </summary>
    foreach (var refusal in refusals.Where(refusal => refusal.Code == code))
    {
        // Alert and Toast hold text keys, not texts; Say turns them into words just before they
        // are shown. Null means that there is nothing to tell.
        if (refusal.Alert != null) Ui.Alert(Say(refusal.Alert), Say("A03_BTN_011"), null);
        // Closes is true unless the entry says otherwise, so a bare new(101) closes the popup
        // without a word.
        if (refusal.Closes) Ui.CloseSpecialEventPopup();
        if (refusal.Toast != null) ui.DisplayToastMessage(Say(refusal.Toast));
    }
    /// <summary>
    /// Stands outside the test for code 0, so that refusals, listed or not, release the waiting
    /// claim as well. Keep it last: the reaction to the code is then complete.
    /// </summary>
    Ui.ReceiveSpecialEventReward();
}) where TBody : ResponseBody, new();

/// <summary>
/// The second position of an entry is the toast; an alert has to be named. So 102 closes the popup
/// and shows a toast, 104 shows an alert and closes the popup, and 106 shows a toast but leaves the
/// popup open.
/// </summary>
sealed class FirstChargeEventRewardReceiveHandler(GameUIController ui) : SpecialClaimHandler<FirstChargeEventRewardReceiveResponseBody>(
    ui, ui.ReceiveFirstChargeEventRewardReceive, new(101), new(102, "A22_TXT_039"), new(103, "A35_TXT_063"), new(104, Alert: "A35_TXT_062"),
    new(105, Alert: "A35_TXT_062"), new(106, "A35_TXT_064", Closes: false), new(107, "A35_TXT_065"));

/// <summary>
/// The three level-up packages are refused with the same codes, so the table is kept once here and
/// the subclasses differ only in the body and the method that takes it. A change to an entry
/// affects all three.
/// </summary>
abstract class LevelUpPackageHandler<TBody>(GameUIController ui, Action<TBody> granted) : SpecialClaimHandler<TBody>(
    ui, granted, new(101), new(102, Alert: "A35_TXT_051"), new(103, Alert: "A35_TXT_050"), new(104, Alert: "A35_TXT_050")) where TBody : ResponseBody, new();

sealed class LevelUpPackageEventRewardReceiveHandler(GameUIController ui)
    : LevelUpPackageHandler<LevelUpPackageEventRewardReceiveResponseBody>(ui, ui.ReceiveLevelUpPackageEventRewardReceive);

sealed class LevelUpPackageEvent2RewardReceiveHandler(GameUIController ui)
    : LevelUpPackageHandler<LevelUpPackageEvent2RewardReceiveResponseBody>(ui, ui.ReceiveLevelUpPackageEvent2RewardReceive);

sealed class LevelUpPackageEvent3RewardReceiveHandler(GameUIController ui)
    : LevelUpPackageHandler<LevelUpPackageEvent3RewardReceiveResponseBody>(ui, ui.ReceiveLevelUpPackageEvent3RewardReceive);

/// <summary>
/// Code 106 alone leaves the popup open; 101 closes it silently, and 103 to 105 explain themselves
/// with an alert.
/// </summary>
sealed class DungeonKingEventRewardReceiveHandler(GameUIController ui) : SpecialClaimHandler<DungeonKingEventRewardReceiveResponseBody>(
    ui, ui.ReceiveDungeonKingEventRewardReceive, new(101), new(102, "A22_TXT_039"), new(103, Alert: "A35_TXT_031"), new(104, Alert: "A35_TXT_030"),
    new(105, Alert: "A35_TXT_030"), new(106, "A35_TXT_008", Closes: false));

/// <summary>
/// Codes 105 and 107 show their toast over the popup, which stays open; 101, 102 and 103 close it.
/// </summary>
sealed class LuckyBagEventRewardReceiveHandler(GameUIController ui) : SpecialClaimHandler<LuckyBagEventRewardReceiveResponseBody>(
    ui, ui.ReceiveLuckyBagEventRewardReceive, new(101), new(102, "A22_TXT_039"), new(103, "A35_TXT_009"), new(105, "A35_TXT_008", Closes: false),
    new(107, "A20_TXT_112", Closes: false));

/// <summary>
/// The code is dropped here, so the controller gets the body without learning whether the request
/// was refused.
/// </summary>
sealed class LuckybagEventInfoHandler(GameUIController ui) : ReplyHandler<LuckyBagEventInfoResponseBody>((body, _) => ui.ResponseLuckybagEventInfo(body));

sealed class LuckyBagAcquiredEventHandler(GameUIController ui) : ServerEventHandler<SEBLuckyBagAcquiredEventBody>(ui.ReceiveLuckyBagAcquired, log: "");

sealed class DungeonKingEventClearCountChangedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBDungeonKingEventClearCountChangedEventBody>(ui.ReceiveDungeonKingEventClearCountChanged, log: "");

sealed class FlashProductSaleStartEventHandler(GameUIController ui) : ServerEventHandler<SEBOnSaleFlashProductChangeEventBody>(ui.EventFlashProductSaleStart);

sealed class PickEventInfoHandler(GameUIController ui) : ReplyHandler<PickEventInfoResponseBody>(ui.ResponsePickEventInfo);

sealed class PickEventChangeEventHandler(GameUIController ui) : ServerEventHandler<SEBPickEventChangeEventBody>(ui.EventPickEventChange);

// --- The races of a new server ---

abstract class RaceClaimHandler<TBody>(GameUIController ui, Action<TBody> granted) : ReplyHandler<TBody>((body, code) =>
{
    /// <summary>
    /// Runs before the window is told that the claim has ended, so the controller has already taken
    /// in the reward by then.
    /// </summary>
    if (code == 0) granted(body);
    /// <summary>
    /// Toasts builds an action from the pairs of code and text key, and the brackets at the end
    /// call it at once with this reply's code.
    /// </summary>
    Toasts((101, "A34_TXT_025"), (102, "A22_TXT_039"), (103, "A34_TXT_024"), (104, "A34_TXT_023"))(code);
    /// <summary>
    /// After 101 and 102 the popup is closed; after 103 and 104 it stays and fresh event data is
    /// requested instead.
    /// </summary>
    if (code is 101 or 102) Ui.TellNewServer(_ => Ui.CloseNewServerPopup());
    if (code is 103 or 104) ui.SendLevelUpMasterEventInfo();
    /// <summary>
    /// Comes after the switch on codes and depends on none of them, so a refused claim ends in the
    /// window just as a granted one does.
    /// </summary>
    Ui.TellNewServer(window => window.EndClaim());
}) where TBody : ResponseBody, new();

sealed class LevelUpMasterEventInfoHandler(GameUIController ui) : ReplyHandler<LevelUpMasterEventInfoResponseBody>(ui.ReceiveLevelUpMasterEventInfo);

sealed class LevelUpMasterEventEntryRewardReceiveHandler(GameUIController ui)
    : RaceClaimHandler<LevelUpMasterEventEntryRewardReceiveResponseBody>(ui, ui.ReceiveLevelUpMasterEventEntryRewardReceive);

sealed class BossSlayerEventInfoHandler(GameUIController ui) : ReplyHandler<BossSlayerEventInfoResponseBody>(ui.ReceiveBossSlayerEventInfo);

sealed class BossSlayerEventRewardReceiveHandler(GameUIController ui)
    : RaceClaimHandler<BossSlayerEventRewardReceiveResponseBody>(ui, ui.ReceiveBossSlayerEventRewardReceive);

/// <summary>
/// Only the ranking is taken out of the body; the controller never sees the rest. The charge and
/// consume races do the same.
/// </summary>
sealed class BossSlayerEventRankingDeterminedEventHandler(GameUIController ui) : ServerEventHandler<SEBBossSlayerEventRankingDeterminedEventBody>(
    body => ui.EventBossSlayerEventRankingDetermined(body.ranking), log: "BossSlayerEventRankingDeterminedEvent");

sealed class ChargeMasterEventInfoHandler(GameUIController ui) : ReplyHandler<ChargeMasterEventInfoResponseBody>(ui.ReceiveChargeMasterEventInfo);

sealed class ChargeMasterEventRewardReceiveHandler(GameUIController ui)
    : RaceClaimHandler<ChargeMasterEventRewardReceiveResponseBody>(ui, ui.ReceiveChargeMasterEventRewardReceive);

sealed class ChargeMasterEventRankingDeterminedEventHandler(GameUIController ui) : ServerEventHandler<SEBChargeMasterEventRankingDeterminedEventBody>(
    body => ui.EventChargeMasterEventRankingDetermined(body.ranking), log: "ChargeMasterEventRankingDeterminedEvent");

sealed class ConsumeMasterEventInfoHandler(GameUIController ui) : ReplyHandler<ConsumeMasterEventInfoResponseBody>(ui.ReceiveConsumeMasterEventInfo);

sealed class ConsumeMasterEventRewardReceiveHandler(GameUIController ui)
    : RaceClaimHandler<ConsumeMasterEventRewardReceiveResponseBody>(ui, ui.ReceiveConsumeMasterEventRewardReceive);

sealed class ConsumeMasterEventRankingDeterminedEventHandler(GameUIController ui) : ServerEventHandler<SEBConsumeMasterEventRankingDeterminedEventBody>(
    body => ui.EventConsumeMasterEventRankingDetermined(body.ranking), log: "ConsumeMasterEventRankingDeterminedEvent");

sealed class SuperCashbackEventInfoHandler(GameUIController ui) : ReplyHandler<SuperCashbackEventInfoResponseBody>(ui.ReceiveSuperCashbackEventInfo);

/// <summary>
/// The receiving method is static, so the controller passed in serves only the base class.
/// </summary>
sealed class SuperCashbackEventRewardReceiveHandler(GameUIController ui)
    : RaceClaimHandler<SuperCashbackEventRewardReceiveResponseBody>(ui, GameUIController.ReceiveSuperCashbackEventRewardReceive);

/// <summary>
/// Unlike the other races, this one also hands over the entry and the cashback bonus along with the
/// ranking.
/// </summary>
sealed class SuperCashbackEventRankingDeterminedEventHandler(GameUIController ui) : ServerEventHandler<SEBSuperCashbackEventRankingDeterminedEventBody>(
    body => ui.EventSuperCashbackEventRankingDetermined(body.entryId, body.ranking, body.cashbackBonusUnOwnDia),
        log: "SuperCashbackEventRankingDeterminedEvent");
