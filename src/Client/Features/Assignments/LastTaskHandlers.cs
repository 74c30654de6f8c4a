/*
 * Each handler passes one kind of reply about yesterday's tasks to its method in GameUIController.
 */
namespace Zererizoz.Client;

sealed class LastTaskInfoHandler(GameUIController ui) : ReplyHandler<LastTaskInfoResponseBody>(ui.ResponseLastTaskInfo);

sealed class LastTaskRewardDiaAccomplishedHandler(GameUIController ui) : ReplyHandler<LastTaskRewardDiaAccomplishedResponseBody>(
    ui.ResponseLastTaskRewardDiaAccomplished, log: "LastTaskRewardDiaAccomplishedComplete");

/// <summary>
/// Of the two purchases, only the one for gold gives a refusal its own message, for code 102.
/// </summary>
sealed class LastTaskRewardGoldAccomplishedHandler(GameUIController ui) : ReplyHandler<LastTaskRewardGoldAccomplishedResponseBody>(
    ui.ResponseLastTaskRewardGoldAccomplished, refused: Toasts((102, "A22_TXT_039")), log: "LastTaskRewardGoldAccomplishedComplete");
