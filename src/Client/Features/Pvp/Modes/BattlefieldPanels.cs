/*
 * Draws the HUD for battles between sides, reading members, totals and leader from the current
 * BattlefieldController instead of keeping a copy. AdaptDisplay sets up the lines and the wait,
 * DungeonStart ends the wait, and UpdateMembers refreshes the lines after each change of points.
 * Teams have a stretch to get ready between the start and the battle, with a clock of its own; the
 * other panels start the battle clock at once. A result comes either from the completed event or,
 * for a hero who gives up, from the reply to his request.
 */
namespace Zererizoz.Client;

/// <summary>What the HUD shows on a battlefield: the side that leads, the best heroes in their sides' colours, and the hero's own points.</summary>
public abstract partial class BattlefieldPanel : BattlePanel
{
    /// <summary>
    /// Made hidden in AwaitSides and shown by UpdateMembers as soon as there is a leader.
    /// </summary>
    protected InfoLine lead;

    /// <summary>
    /// Looked up at each use, and null once another scene's controller has taken over.
    /// </summary>
    protected static BattlefieldController Field => BattlefieldController.Inst;

    /// <summary>From 1; 0 for a hero who doesn't take part.</summary>
    protected static int MyRanking => Field.Members.IndexOf(Field.Own) + 1;

    protected abstract FlightMission Record { get; }

    /// <returns>the side's name and its points, as the first line shows them.</returns>
    protected virtual (string Name, string Points) Describe(string side, int total) => (side, Say("A28_TXT_148", total));

    /// <summary>
    /// A body of another type opens nothing, so a panel for another kind of battle has to override
    /// this.
    /// </summary>
    protected virtual void ShowResult(Body result, bool isWon)
    {
        if (result is SEBTeamBattlefieldCompletedEventBody body)
            Panel.OpenTeamBattleFieldResult(isWon, BattleFieldMember.NameOfTeam(body.winnerTeamNo), BattlePay.Of(body));
    }

    /// <param name="noticeKey">of what is said a little before the wait is over.</param>
    protected void AwaitSides(int places, string noticeKey, int noticeAhead)
    {
        // Made before AwaitBattle adds the lines for the heroes, so that the leading side comes
        // ahead of them.
        lead = Panel.CreateTextInfo();
        lead.Object.Active = false;
        Panel.Title.Content = Say("A28_TXT_146");
        AwaitBattle(Record.StartTime, places, "A28_TXT_150");
        // The cast drops fractions: 90.7 seconds to the start count as 90.
        Run(Panel.DisplayDelayMessage(Config.Dic[noticeKey], (int)DungeonUI.SecondsTo(Record.StartTime), noticeAhead));
    }

    /// <summary>
    /// Whatever isn't known yet keeps its look: without an own member the points stay as they were,
    /// and without a leader the first line isn't touched. The name is made literal before Describe
    /// gets it, so an override mustn't do that again.
    /// </summary>
    public override void UpdateMembers(IReadOnlyList<object> members)
    {
        ShowTheBest(members.Cast<BattleFieldMember>(), Field.ColorOf);
        if (Field.Own is { } own) ownLine.Value = Dye.Yellow($"{own.Point}");
        if (Field.Leader is not { } leader) return;
        var (name, points) = Describe(ColorUtility.Literal(leader.TeamName), Field.TotalOf(leader));
        (lead.Label, lead.Value, lead.Object.Active) = (ColorUtility.CoverColorToString(Field.ColorOf(leader), name), points, true);
    }

    public override void DisplayDungeonClear(Body eventBody) => Conclude(eventBody, isWon: true);
    public override void DisplayDungeonFail(Body eventBody) => Conclude(eventBody, isWon: false);

    void Conclude(Body result, bool isWon)
    {
        Finish(isWon);
        ShowResult(result, isWon);
    }
}

public sealed partial class TeamBattlefieldUIControl : BattlefieldPanel
{
    static TeamBattlefield Rules => Config.TeamBattlefield;

    protected override string WaitingKey => "A38_TXT_007";

    protected override FlightMission Record => Rules;

    protected override void Exit() => TeamBattlefieldController.Inst.SendTeamBattlefieldExit();
    public override void AbandonDungeon() => TeamBattlefieldController.Inst.SendTeamBattlefieldAbandon();

    public override void AdaptDisplay()
    {
        // Made first but moved to the end once AwaitSides has added the other lines, so it stands
        // below them.
        var goal = Panel.CreateTextInfo();
        goal.Label = Say("A28_TXT_169", Rules.WinPoint);
        AwaitSides(places: 3, "A38_TXT_101", noticeAhead: Rules.BattleDelayTime + 3);
        goal.Object.MoveLast();
    }

    /// <summary>The teams are drawn, and get ready.</summary>
    public override void DungeonStart()
    {
        base.DungeonStart();
        // FormSides updates the members before it reports the start, so the line may have just
        // been shown.
        lead.Object.Active = false; // until the next score
        StartClock(Rules.BattleDelayTime);
        // Counts to the end of the time to get ready, the same moment the clock above runs to.
        Run(Panel.ICountDown(In(Rules.BattleDelayTime)));
    }

    /// <summary>
    /// The routines from the time to get ready have to stop before the battle clock starts; the
    /// other way round, the new clock would be stopped with them.
    /// </summary>
    public override void BattlefieldBattleStart()
    {
        StopRoutines();
        StartBattleClock(Rules.LimitTime);
    }

    /// <summary>
    /// Total and rank are read from the controller, which works because Abandoned calls this before
    /// it leaves the scene. For a hero without a side they come out as 0 and the name as null.
    /// </summary>
    public override void UpdateDungeonAbandon(Body responseBody)
    {
        var pay = BattlePay.Of(responseBody);
        Withdraw();
        Panel.OpenTeamBattleFieldResultEvent.Raise(
            new(Field.TotalOf(Field.Own), pay.Point, MyRanking, pay.RewardExp, pay.RewardAchievePoint, pay.RewardMagicPowder, Field.Own?.TeamName));
    }
}

/// <summary>A battle at the hours of the guilds', which needs no time to get ready.</summary>
public abstract partial class PromptBattlefieldPanel : BattlefieldPanel
{
    protected override FlightMission Record => Config.GuildBattlefield;

    public override void AdaptDisplay()
    {
        AwaitSides(places: 5, "A38_TXT_201", noticeAhead: 10);
        // Counts to the start itself, since the battle begins there; the team panel counts to the
        // end of its delay.
        Run(Panel.ICountDown(Record.StartTime));
    }

    public override void DungeonStart()
    {
        base.DungeonStart();
        StartBattleClock(Config.GuildBattlefield.LimitTime);
    }
}

public sealed partial class GuildBattlefieldUIControl : PromptBattlefieldPanel
{
    protected override (string, string) Describe(string side, int total) => (Say("A28_TXT_164", side), Say("A28_TXT_165", total));

    protected override void Exit() => GuildBattlefieldController.Inst.SendGuildBattlefieldExit();
    public override void AbandonDungeon() => GuildBattlefieldController.Inst.SendGuildBattlefieldAbandon();

    /// <summary>
    /// When the result names no winner, the side leading on this client is shown, or null if nobody
    /// has scored.
    /// </summary>
    protected override void ShowResult(Body result, bool isWon)
    {
        if (result is not SEBGuildBattlefieldCompletedEventBody body) return;
        string winner = string.IsNullOrEmpty(body.winnerGuildName) ? Field.Leader?.TeamName : body.winnerGuildName;
        Panel.OpenBattleFieldResult(isWon, winner, BattlePay.Of(body));
    }

    /// <summary>
    /// The battle goes on without him, so the popup names the guild that leads at this moment, not
    /// a winner.
    /// </summary>
    public override void UpdateDungeonAbandon(Body responseBody)
    {
        var pay = BattlePay.Of(responseBody);
        Withdraw();
        Panel.OpenBattleFieldResultEvent.Raise(new(0, pay.Point, MyRanking, pay.RewardExp, pay.RewardFamePoint, pay.RewardMagicPowder,
            Field.Leader?.TeamName));
    }
}

// --- Called by name only ---

/// <summary>The panel of the battle between classes, for templates of servers that hold one.</summary>
public sealed partial class JobBattlefieldUIControl : PromptBattlefieldPanel
{
    /// <summary>
    /// Sends no command to the server, unlike the team and guild panels; it just goes back a scene.
    /// </summary>
    protected override void Exit() => InGameController.Inst.MovePrevScene();
}
