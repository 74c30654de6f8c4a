/*
 * Keeps two HUD lines up to date during the fight and replaces them with a result at its end.
 * AdaptDisplay creates the lines, so it has to run before any update or clear. Leaving goes
 * through ExpDungeonController.Inst, which exists only in that scene.
 */
namespace Zererizoz.Client;

/// <summary>What the HUD shows in the experience dungeon: the wave, and how many of it are left.</summary>
public sealed partial class EXPDungeonUIControl : ModePanel
{
    InfoLine waveLine, monsterLine;

    /// <summary>
    /// Reads the first row of the list, so the list must not be empty.
    /// </summary>
    static ExpDungeon Record => Config.ExpDungeonList[0];

    protected override int RewardDuration => Record.RewardDuration;

    protected override void Exit() => ExpDungeonController.Inst.SendExpDungeonExitEvent();
    public override void AbandonDungeon() => ExpDungeonController.Inst.SendExpDungeonAbandonEvent();

    public override void AdaptDisplay()
    {
        (waveLine, monsterLine) = (AddLine("A28_TXT_027"), AddLine("A28_TXT_004"));
        // Zeros stand in both lines until the first wave is reported.
        UpdateDungeonWaveCount(0);
        UpdateDungeonMonsterCount(0);
        AwaitStart(Record.StartDelayTime, Record.LimitTime);
    }

    public override void UpdateDungeonWaveCount(int wave) => waveLine.Value = Say("A28_TXT_028", wave, Record.WaveCount);
    public override void UpdateDungeonMonsterCount(int monsterCount) => monsterLine.Value = Say("A28_TXT_030", monsterCount);

    public override void DisplayDungeonClear(Body eventBody)
    {
        // The parameter is the general Body, so another kind is logged and leaves the panel as it
        // was.
        if (eventBody is not SEBExpDungeonClearEventBody body)
        {
            Log.Info("EventBody is Not EXP DungeonClear EventBody");
            return;
        }
        // Makes one prize for each pick entry, in the order in which the server sent them.
        var prizes = Array.ConvertAll(body.pickEntries, card => Prize.Of(card.id, card.type, card.rewardGear, card.itemId));
        ShowClear(new(DungeonType.ExpDungeon, Record.RewardPickUnOwnDia, prizes)
        {
            Grade = body.clearGradeId, PlayTime = body.playTime, Exp = body.rewardExp,
        });
        // Only the monster line goes; the wave line is handed to OfferRetry, together with the
        // plays used and allowed.
        monsterLine.Object.Active = false;
        OfferRetry(waveLine, Record.PlayCount, Record.EnterCount, ExpDungeonController.Inst.retryDungeon);
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        if (eventBody is SEBExpDungeonFailEventBody body) ShowLoss("A28_TXT_011", new RewardLine(DungeonUI.RewardType.EXP, body.rewardExp));
        else Log.Info("EventBody is Not EXP DungeonFail EventBody");
    }
}
