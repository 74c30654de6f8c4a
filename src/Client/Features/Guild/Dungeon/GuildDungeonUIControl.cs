namespace Zererizoz.Client;

/// <summary>What the HUD shows in the guild dungeon: who is there, the hero's share of the damage, and what is left of the week.</summary>
public sealed partial class GuildDungeonUIControl : ModePanel
{
    InfoLine heroesLine, damageLine;

    protected override void Exit() => GuildDungeonController.Inst.SendExitDungeon();

    /// <summary>Nothing is lost by leaving, so nothing is asked.</summary>
    protected override void OnClickOut() => Exit();

    public override void AdaptDisplay()
    {
        Panel.Title.Content = Say("A27_TXT_176");
        (heroesLine, damageLine) = (AddLine("A27_TXT_177"), AddLine("A27_TXT_178"));
        UpdateDungeonDamage(0);
        Run(ShowTimeLeft);
    }

    public override void UpdateDungeonDamage(int damage) => damageLine.Value = Say("A27_TXT_179", damage);
    public override void UpdateDungeonState(int state) => heroesLine.Value = $"{state}";

    IEnumerator<Wait> ShowTimeLeft()
    {
        while (true)
        {
            Panel.ShowTime(SayClock("A27_TXT_180", GuildWeek.SecondsLeft()));
            yield return Wait.Seconds(1);
        }
    }

    public override void DisplayDungeonClear(Body eventBody)
    {
        if (eventBody is not SEBGuildDungeonClearEventBody body) return;
        var rows = CreateResultDisplay("DisplayGuildDungeonWin", isWon: true).Need("RewardList/Content");
        foreach (var (row, value) in ((int, int)[])[(0, body.ranking), (2, body.rewardOwnGold), (3, body.rewardExp), (4, body.rewardGuildPoint)])
            (rows.Need($"Item{row}").Active, rows.Need<Text>($"Item{row}/Value").Content) = (value != 0, $"{value:n0}");
        Ui.MainQuestLine.OnUpdateMainQuest();
    }

    public override void DisplayDungeonFail(Body eventBody)
    {
        if (eventBody is SEBGuildDungeonFailEventBody) CreateResultDisplay("DisplayGuildDungeonLose", isWon: false);
    }

    SceneObject CreateResultDisplay(string assetName, bool isWon)
    {
        Finish(isWon);
        var window = Panel.CreateResult(assetName);
        window.Need<Button>("Button").Does(Exit);
        Run(PopupTimer(window.Need<Text>("Timer/Text")));
        return window;
    }
}
