/*
 * Shows the wave line, the start and the outcome of a gold dungeon run, using the first gold
 * dungeon record. AdaptDisplay must run first, because it creates the line that wave updates write
 * to. A victory begins a stay, while a defeat sends the exit request at once.
 */
namespace Zererizoz.Client;

/// <summary>What the HUD shows in the gold dungeon. It has no window for a victory: the reward lies on the ground.</summary>
public sealed partial class GoldDungeonUIControl : ModePanel
{
    InfoLine waveLine;

    static GoldDungeon Record => Config.GoldDungeonList[0];

    protected override int RewardDuration => Record.RewardDuration;
    protected override bool WarnsOfDrops => true;

    protected override void Exit() => GoldDungeonController.Inst.SendGoldDungeonExitEvent();
    public override void AbandonDungeon() => GoldDungeonController.Inst.SendGoldDungeonAbandonEvent();

    public override void AdaptDisplay()
    {
        waveLine = AddLine("A28_TXT_027");
        UpdateDungeonWaveCount(0);
        AwaitStart(Record.StartDelayTime, Record.LimitTime);
    }

    public override void UpdateDungeonWaveCount(int wave) => waveLine.Value = Say("A28_TXT_028", wave, Record.WaveCount);

    public override void DisplayDungeonClear(Body eventBody)
    {
        // Nothing is read from the body, only its type is checked; with another type the run isn't
        // finished here and no stay begins.
        if (eventBody is not SEBGoldDungeonClearEventBody)
        {
            Log.Info("EventBody is Not Gold DungeonClear EventBody");
            return;
        }
        Finish(isWon: true);
        BeginStay();
        Panel.Toast(Say("A07_TXT_905", RewardDuration));
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        ShowLoss("A28_TXT_040");
        Exit();
        ModeResults.TellOutside(Say("A07_TXT_906"));
    }
}
