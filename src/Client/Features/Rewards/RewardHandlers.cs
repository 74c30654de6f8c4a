/*
 * Ties each server message about rewards to the GameUIController method that takes it. A handler
 * names the body it expects, the method for an accepted reply and, where it has one, its answer to
 * a refusal: toasts by result code, or a method of the controller. The claims that share the same
 * two refusals derive from GetRewardHandler.
 */
namespace Zererizoz.Client;

/// <summary>
/// An event, not the reply to a request, so it has no refusals.
/// </summary>
sealed class DailyActiveEntryEventHandler(GameUIController ui) : ServerEventHandler<SEBDailyActiveEntryEventBody>(ui.EventDailyActiveEntry);

/// <summary>
/// Stands apart from GetRewardHandler because its codes differ: 102 has a text of its own here, and
/// the text that the others show for 102 belongs to 103.
/// </summary>
sealed class DailyAccessGetRewardHandler(GameUIController ui) : ReplyHandler<DailyAccessGetRewardResponseBody>(
    ui.ResponseDailyAccessGetReward, refused: Toasts((101, "A21_TXT_031"), (102, "A20_TXT_069"), (103, "A22_TXT_039")), log: "dailyAccessGetReward");

/// <summary>
/// A change to these toasts reaches every track derived from it. A subclass gives only its body
/// type, its method and its log name.
/// </summary>
abstract class GetRewardHandler<TBody>(Action<TBody> accepted, string log)
    : ReplyHandler<TBody>(accepted, refused: Toasts((101, "A21_TXT_031"), (102, "A22_TXT_039")), log) where TBody : ResponseBody, new();

sealed class AccumulateLoginGetRewardHandler(GameUIController ui)
    : GetRewardHandler<AccumulateLoginGetRewardResponseBody>(ui.ResponseAccumulateLoginGetReward, "accumulateLoginGetReward");

sealed class ContinuationLoginGetRewardHandler(GameUIController ui)
    : GetRewardHandler<ContinuationLoginGetRewardResponseBody>(ui.ResponseContinuationLoginGetReward, "continuationLoginGetReward");

sealed class HeroLevelGetRewardHandler(GameUIController ui)
    : GetRewardHandler<HeroLevelGetRewardResponseBody>(ui.ResponseHeroLevelGetReward, "heroLevelGetReward");

sealed class DailyActiveGetRewardHandler(GameUIController ui)
    : GetRewardHandler<DailyActiveGetRewardResponseBody>(ui.ResponseDailyActiveGetReward, "dailyActiveGetReward");

/// <summary>
/// The four charge and consume tracks leave refusals to one shared method, so a change in
/// ChargeStepRefused touches them all.
/// </summary>
sealed class ContinuationChargeRewardReceiveHandler(GameUIController ui)
    : ReplyHandler<ContinuationChargeRewardReceiveResponseBody>(ui.ReceiveContinuationChargeRewardReceive, refused: ui.ChargeStepRefused);

sealed class DailyChargeRewardReceiveHandler(GameUIController ui)
    : ReplyHandler<DailyChargeRewardReceiveResponseBody>(ui.ReceiveDailyChargeRewardReceive, refused: ui.ChargeStepRefused);

sealed class AccumulateChargeRewardReceiveHandler(GameUIController ui)
    : ReplyHandler<AccumulateChargeRewardReceiveResponseBody>(ui.ReceiveAccumulateChargeRewardReceive, refused: ui.ChargeStepRefused);

sealed class AccumulateConsumeRewardReceiveHandler(GameUIController ui)
    : ReplyHandler<AccumulateConsumeRewardReceiveResponseBody>(ui.ReceiveAccumulateConsumeRewardReceive, refused: ui.ChargeStepRefused);

/// <summary>
/// Only code 102 is given a text, the same as for the 180-day card.
/// </summary>
sealed class Day30RewardReceiveHandler(GameUIController ui)
    : ReplyHandler<Day30RewardReceiveResponseBody>(ui.ReceiveDay30RewardReceive, refused: Toasts((102, "A24_TXT_028")));

/// <summary>
/// Passes no answer to a refusal, so whatever ReplyHandler does by default applies.
/// </summary>
sealed class Day30DiaRewardReceiveHandler(GameUIController ui) : ReplyHandler<Day30DiaRewardReceiveResponseBody>(ui.ReceiveDay30DiaRewardReceive);

sealed class Day180RewardReceiveHandler(GameUIController ui)
    : ReplyHandler<Day180RewardReceiveResponseBody>(ui.ReceiveDay180RewardReceive, refused: Toasts((102, "A24_TXT_028")));
