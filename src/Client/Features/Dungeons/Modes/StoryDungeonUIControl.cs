/*
 * Drives the HUD of a story dungeon run through the current DungeonController. AdaptDisplay
 * creates the task line, which state changes relabel and a victory hands to the retry offer, so it
 * must run before both. Victory and defeat read their rewards from the event body, and show no
 * result if its type is wrong.
 */
namespace Zererizoz.Client;

/// <summary>What the HUD shows in a story dungeon: what is to be done next, and the time that is left.</summary>
public sealed partial class StoryDungeonUIControl : ModePanel
{
    InfoLine taskLine;

    static DungeonController Story => DungeonController.Inst;

    protected override int RewardDuration => Config.GameConfig.StoryDungeonRewardDuration;
    protected override bool WarnsOfDrops => true;

    protected override void Exit() => Story.SendStoryDungeonExitEvent();
    public override void AbandonDungeon() => Story.SendStoryDungeonAbandonEvent();

    public override void AdaptDisplay()
    {
        Panel.HookAutoPlayToggle(hintsWhenIdle: true);
        taskLine = AddLine("A28_TXT_018");
        taskLine.HideValue();
        StartClock(Config.GameConfig.StoryDungeonLimitTime);
    }

    /// <param name="state">1 in the rooms, 2 before the boss, 3 after him.</param>
    public override void UpdateDungeonState(int state)
    {
        // Any other state keeps the last label; AnnounceBoss, for example, passes 2, which selects
        // A28_TXT_019.
        if (state is >= 1 and <= 3) taskLine.Label = Say(state switch { 1 => "A28_TXT_018", 2 => "A28_TXT_019", _ => "A28_TXT_020" });
    }

    public override void DisplayDungeonClear(Body eventBody)
    {
        // Set before the type check, so the success is recorded even when no result can be shown.
        Hero.SucceededStoryDungeonId = Hero.StoryDungeonId;
        if (eventBody is not SEBStoryDungeonClearEventBody body)
        {
            Log.Info("EventBody is not DungeonClear EventBody");
            return;
        }
        var dungeon = Story.Dungeon;
        // Keep the server's order: where no prize has the id sent, ClearWindow.Reveal takes it as
        // a place from 1, so 2 means prizes[1].
        var prizes = Array.ConvertAll(body.pickEntries, card => Prize.Of(card.id, card.type, card.rewardGear, card.itemId));
        ShowClear(new(DungeonType.StoryDungeon, dungeon.RewardPickUnOwnDia, prizes)
        {
            Grade = body.clearGradeId, PlayTime = body.playTime, Exp = body.rewardExp, Gold = body.rewardOwnGold, DealsAtRandom = true,
        });
        Panel.OffAutoPlayToggleArrow();
        // Difficulty 0 counts as a quest run, and passes null in place of the retry action.
        bool isForQuest = Hero.StoryDungeonDifficultyLevel == 0;
        OfferRetry(taskLine, dungeon.PlayCount, Config.GameConfig.StoryDungeonEnterCount, isForQuest ? null : Retry);
    }

    void Retry()
    {
        string scene = Story.Dungeon.SceneName;
        // With drops still there, the retry is only handed to the popup as its callback; otherwise
        // it starts at once.
        if (Story.IsExistDropItem()) Panel.OpenAlertPopup(Say("A28_TXT_174"), () => Story.retryDungeon(scene));
        else Story.retryDungeon(scene);
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        if (eventBody is not SEBStoryDungeonFailEventBody body)
        {
            Log.Info("EventBody is not DungeonFail EventBody");
            return;
        }
        ShowLoss("A28_TXT_079", new(DungeonUI.RewardType.EXP, body.rewardExp), new(DungeonUI.RewardType.OWNGOLD, body.rewardOwnGold));
        Panel.OffAutoPlayToggleArrow();
    }
}
