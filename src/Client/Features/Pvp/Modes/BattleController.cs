namespace Zererizoz.Client;

/// <summary>A hero's standing in the arena or in a round of the tournament.</summary>
public class ArenaMember(int accountHeroId, string name)
{
    public int AccountHeroId { get; } = accountHeroId;
    public string Name { get; } = name;
    public int KillCount { get; private set; }
    public int Point { get; private set; }
    public DateTimeOffset PointUpdateTime { get; private set; }

    public void UpdateBattleFieldMember(int killCount, int points, DateTimeOffset dateTimeOffset) =>
        (KillCount, Point, PointUpdateTime) = (killCount, points, dateTimeOffset);
}

/// <summary>The scene of a battle between heroes: who takes part and how they stand, the result, and the two ways out.</summary>
public abstract class BattleController<TMember>(ModeView view, PlayerLocation location) : BattleController(view, location) where TMember : ArenaMember
{
    /// <summary>The best first. Heroes who leave stay in it.</summary>
    public List<TMember> Members { get; private set; } = [];

    /// <returns>null for a hero who doesn't take part.</returns>
    protected TMember MemberOf(int heroId) => Members.Find(member => member.AccountHeroId == heroId);

    /// <summary>Of two with equal points the one who had them earlier comes first.</summary>
    protected void SortMembers() => Members = [.. Members.OrderByDescending(member => member.Point).ThenBy(member => member.PointUpdateTime)];
}

/// <inheritdoc cref="BattleController{TMember}"/>
public abstract class BattleController(ModeView view, PlayerLocation location) : ModeController(view, location, 1, Hero.Tradition)
{
    protected override bool ShowsEverybody => true;
    protected override bool ShowsHeroCount => true;
    public override AfterFall AfterFall => AfterFall.Rising;

    public override void LeaveFallen() => WakeElsewhere();

    protected void Arrive(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes)
    {
        Hero.MyAccountHero.Update(myAccountHero);
        ReceiveEnterPlayer(myAccountHero, accountHeroes, null, null);
        GoOnFighting();
    }

    /// <param name="name">is shown letter for letter.</param>
    /// <returns>false if the game data has no such message.</returns>
    protected bool AnnounceLeader(int messageId, string name)
    {
        if (Config.SystemMessageList.Find(messageId) is not { } message) return false;
        Ui.EventSystemMessage(string.Format(message.Description, ColorUtility.Literal(name)));
        return true;
    }

    // --- The end ---

    protected void Take(Body result)
    {
        Ui.SaveCurrentBattlePower();
        bool hasGrown = BattlePay.Of(result).Apply();
        Ui.NoticeAcquirableAchieve();
        Ui.HeroCorner.SetHP();
        Ui.HeroCorner.SetExperience();
        if (!hasGrown) return;
        Ui.HeroCorner.SetLevel();
        Ui.DisplayBattlePower();
        Ui.HeroCorner.SetBattlePower();
        Ui.MainQuestLine.OnUpdateMainQuest();
    }

    /// <summary>The server has let the fallen get up, so their panels close.</summary>
    protected void Conclude(Body result, bool isWon)
    {
        ReviveAll();
        StopAutoPlay();
        Take(result);
        if (isWon) Ui.DisplayDungeonClear(result, false, 0);
        else Ui.DisplayDungeonFail(result, false, 0);
    }

    /// <summary>The hero has given up, and sees in the next scene what he has for it.</summary>
    public void Abandoned(Body reply, int continentId)
    {
        Take(reply);
        Ui.UpdateDungeonAbandon(reply);
        ReceiveExitDungeonEvent(continentId);
    }
}

/// <summary>What the HUD shows of a battle between heroes: the wait, the clock and the standings.</summary>
public abstract partial class BattlePanel : ModePanel
{
    /// <summary>The lines of the best heroes, from the first.</summary>
    InfoLine[] memberLines;

    protected InfoLine ownLine;

    /// <summary>What is told while the heroes wait for the start.</summary>
    protected virtual string WaitingKey => DungeonUI.StartsSoon;

    /// <summary>Until the start nothing is at stake.</summary>
    protected void AwaitBattle(DateTime start, int places, string ownKey)
    {
        memberLines = [.. Enumerable.Range(0, places).Select(_ => Panel.CreateTextInfo())];
        foreach (var line in memberLines) line.Object.Active = false;
        ownLine = AddLine(ownKey);
        ownLine.Value = Dye.Yellow("0");
        Panel.Info.Active = Panel.BuffButton.Object.Active = false;
        IsOver = true;
        Panel.ShowWaiting(true);
        Run(Panel.DisplayWaitingMessage(start, WaitingKey));
        Run(Panel.ITimeLimit(start, 0, announcesEnd: false));
    }

    public override void DungeonStart()
    {
        Panel.ShowWaiting(false);
        (Panel.Info.Active, IsOver) = (true, false);
    }

    /// <summary>It shows a second less than is left, so that it ends before the result comes.</summary>
    protected void StartBattleClock(int seconds) => Run(Panel.ITimeLimit(In(TimeLeft(seconds)), -1, announcesEnd: true));

    /// <summary>A line appears with the first hero who has points at its place.</summary>
    /// <param name="colorOf">gives a member's colour type.</param>
    protected void ShowTheBest<TMember>(IEnumerable<TMember> members, Func<TMember, int> colorOf) where TMember : ArenaMember
    {
        foreach (var (i, (line, member)) in memberLines.Zip(members).Index())
        {
            if (member.Point <= 0) continue;
            line.Label = ColorUtility.CoverColorToString(colorOf(member), Say("A28_TXT_106", i + 1, ColorUtility.Literal(member.Name)));
            (line.Value, line.Object.Active) = (Say("A28_TXT_149", member.Point), true);
        }
    }

    /// <summary>Makes room for what a hero has who gave up. No music plays for him.</summary>
    protected void Withdraw()
    {
        Panel.InitResultDisplay();
        StopRoutines();
        IsOver = true;
    }
}
