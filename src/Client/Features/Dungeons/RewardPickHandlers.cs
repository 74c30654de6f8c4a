namespace Zererizoz.Client;

// Every play scene hears these replies.
abstract class RewardPickHandler<TBody>(InGameController scene, Action<GameUI, TBody> picked)
    : ReplyHandler<TBody>(body => picked(scene.View.gameUI, body), refused: _ => scene.View.gameUI.RefuseRewardPick()) where TBody : ResponseBody, new();

sealed class StoryDungeonClearRewardPickHandler(InGameController scene) : RewardPickHandler<StoryDungeonClearRewardPickResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPick(body.changedInventorySlot is { } slot ? [slot] : [], body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class StoryDungeonClearRewardPickAllHandler(InGameController scene) : RewardPickHandler<StoryDungeonClearRewardPickAllResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));

sealed class ExpDungeonClearRewardPickHandler(InGameController scene) : RewardPickHandler<ExpDungeonClearRewardPickResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPick(body.changedInventorySlot is { } slot ? [slot] : [], body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class ExpDungeonClearRewardPickAllHandler(InGameController scene) : RewardPickHandler<ExpDungeonClearRewardPickAllResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));

sealed class CursedDockRewardPickHandler(InGameController scene) : RewardPickHandler<CursedDockRewardPickResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPick(body.changedInventorySlots, body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class CursedDockRewardPickAllHandler(InGameController scene) : RewardPickHandler<CursedDockRewardPickAllResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));

sealed class FallenCityRewardPickHandler(InGameController scene) : RewardPickHandler<FallenCityRewardPickResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPick(body.changedInventorySlots, body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class FallenCityRewardPickAllHandler(InGameController scene) : RewardPickHandler<FallenCityRewardPickAllResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));

sealed class SkyDungeonClearRewardPickHandler(InGameController scene) : RewardPickHandler<SkyDungeonClearRewardPickResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPick(body.changedInventorySlot is { } slot ? [slot] : [], body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class SkyDungeonClearRewardPickAllHandler(InGameController scene) : RewardPickHandler<SkyDungeonClearRewardPickAllResponseBody>(scene, (ui, body) =>
    ui.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));
