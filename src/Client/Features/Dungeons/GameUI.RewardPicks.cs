using Zererizoz.Protocol;

namespace Zererizoz.Client;

// After a dungeon is cleared the player turns over one of its rewards, or pays for all of them.
public sealed partial class GameUI
{
    public void ResponseRewardPick(PDInventorySlot[] changedInventorySlots, int dia, int pickedPickEntryId, PDAccountHeroGearEx heroGearEx) => NotBuilt();
    public void ResponseRewardPickAll(PDInventorySlot[] changedInventorySlots, int dia, PDAccountHeroGearEx[] heroGearExs) => NotBuilt();
}

// --- Messages, which every play scene hears ---

sealed class StoryDungeonClearRewardPickHandler(InGameController scene) : ReplyHandler<StoryDungeonClearRewardPickResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPick(body.changedInventorySlot is { } slot ? [slot] : null, body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class StoryDungeonClearRewardPickAllHandler(InGameController scene) : ReplyHandler<StoryDungeonClearRewardPickAllResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));

sealed class ExpDungeonClearRewardPickHandler(InGameController scene) : ReplyHandler<ExpDungeonClearRewardPickResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPick(body.changedInventorySlot is { } slot ? [slot] : null, body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class ExpDungeonClearRewardPickAllHandler(InGameController scene) : ReplyHandler<ExpDungeonClearRewardPickAllResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));

sealed class CursedDockRewardPickHandler(InGameController scene) : ReplyHandler<CursedDockRewardPickResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPick(body.changedInventorySlots, body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class CursedDockRewardPickAllHandler(InGameController scene) : ReplyHandler<CursedDockRewardPickAllResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));

sealed class FallenCityRewardPickHandler(InGameController scene) : ReplyHandler<FallenCityRewardPickResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPick(body.changedInventorySlots, body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class FallenCityRewardPickAllHandler(InGameController scene) : ReplyHandler<FallenCityRewardPickAllResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));

sealed class SkyDungeonClearRewardPickHandler(InGameController scene) : ReplyHandler<SkyDungeonClearRewardPickResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPick(body.changedInventorySlot is { } slot ? [slot] : null, body.dia, body.pickedPickEntryId, body.rewardGear));
sealed class SkyDungeonClearRewardPickAllHandler(InGameController scene) : ReplyHandler<SkyDungeonClearRewardPickAllResponseBody>(body =>
    scene.View.gameUI.ResponseRewardPickAll(body.changedInventorySlots, body.dia, body.rewardGears));
