namespace Zererizoz.Client;

/// <summary>A hero's standing on a battlefield. He has a team's number or a guild's id, never both.</summary>
public sealed class BattleFieldMember : ArenaMember
{
    public BattleFieldMember(PDTeamBattlefieldMember member) : base(member.id, member.name)
    {
        (TeamNo, TeamName) = (member.teamNo, NameOfTeam(member.teamNo));
        UpdateBattleFieldMember(member.killCount, member.point, member.pointUpdateTime);
    }

    public BattleFieldMember(PDGuildBattlefieldMember member, string sTeamName) : base(member.id, member.name)
    {
        (Guid, TeamName) = (member.campId, sTeamName);
        UpdateBattleFieldMember(member.killCount, member.point, member.pointUpdateTime);
    }

    public int TeamNo { get; }
    public Guid Guid { get; }
    public string TeamName { get; }

    public static string NameOfTeam(int teamNo) => Say(teamNo == 1 ? "A28_TXT_156" : "A28_TXT_157");

    /// <param name="other">may be null.</param>
    public bool IsBeside(BattleFieldMember other) => other != null && (TeamNo, Guid) == (other.TeamNo, other.Guid);
}

public sealed partial class TeamBattlefieldView : BattleView
{
    protected override InGameController NewController() => new TeamBattlefieldController(this);
}

public sealed partial class GuildBattlefieldView : BattleView
{
    protected override InGameController NewController() => new GuildBattlefieldController(this);
}

/// <summary>Sides against each other. The heroes' names, and rings at their feet, have their sides' colours.</summary>
public abstract class BattlefieldController(ModeView view, PlayerLocation location) : BattleController<BattleFieldMember>(view, location)
{
    protected const int Red = 8, Blue = 9; // colour types

    bool isUnderWay;

    /// <summary>Null in every other scene.</summary>
    public static new BattlefieldController Inst => InGameController.Inst as BattlefieldController;

    /// <summary>The player's hero; null until the start.</summary>
    public BattleFieldMember Own => MemberOf(PlayerId);

    /// <summary>A member of the side that leads; null until somebody has scored.</summary>
    public BattleFieldMember Leader { get; private set; }

    public int TotalOf(BattleFieldMember side) => Members.Where(member => member.IsBeside(side)).Sum(member => member.Point);

    /// <returns>a colour type.</returns>
    public abstract int ColorOf(BattleFieldMember member);

    protected abstract void AnnounceLead(string side);

    protected override bool IsRival(int heroId) => isUnderWay && MemberOf(heroId)?.IsBeside(Own) == false;

    public override string NameOnPlate(int heroId) =>
        MemberOf(heroId) is { } member ? $"<color=#{ColorUtility.GetHaxColor(ColorOf(member))}>{ColorUtility.Literal(member.Name)}</color>" : null;

    public void ReceiveEnter(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes) => Arrive(myAccountHero, accountHeroes);

    protected void FormSides(IEnumerable<BattleFieldMember> members)
    {
        Members.Clear();
        Members.AddRange(members.OrderBy(member => member.PointUpdateTime));
        foreach (var hero in HeroManager.Values) ShowSide(hero);
        Ui.UpdateBattleFieldMember(Members);
        Ui.DungeonStart();
    }

    protected override void FinishUser(CPlayerObject user)
    {
        base.FinishUser(user);
        ShowSide(user);
    }

    void ShowSide(CPlayerObject hero)
    {
        if (hero == null || MemberOf(hero.Id) is not { } member) return;
        RedrawPlate(hero.Id);
        App.Current.Resources.Load<SceneObject>(ColorOf(member) == Red ? "arena/redring" : "arena/bluering").Copy(hero.Object);
    }

    protected void BeginBattle()
    {
        isUnderWay = true;
        MarkRivals();
    }

    /// <summary>A side takes the lead by passing the leader, not by drawing level.</summary>
    public void ReceiveMemberPointChanged(int heroId, int killCount, int point, DateTimeOffset time)
    {
        if (MemberOf(heroId) is not { } member) return;
        member.UpdateBattleFieldMember(killCount, point, time);
        if (!member.IsBeside(Leader) && TotalOf(member) > TotalOf(Leader)) AnnounceLead((Leader = member).TeamName);
        SortMembers();
        Ui.UpdateBattleFieldMember(Members);
    }
}

public sealed class TeamBattlefieldController : BattlefieldController
{
    public TeamBattlefieldController(ModeView view) : base(view, PlayerLocation.TeamBattleField)
    {
        AddHandlers(this);
        Ui.SendTeamBattlefieldEnter();
    }

    public int MyTeamNo => Own?.TeamNo ?? 0;

    public override void SendExit() => GiveUp(new TeamBattlefieldExitCommandBody());
    public override void SendAbandon() => GiveUp(new TeamBattlefieldAbandonCommandBody());
    public override int ColorOf(BattleFieldMember member) => member.TeamNo == 1 ? Red : Blue;
    protected override void AnnounceLead(string side) => AnnounceLeader(messageId: 41, side);

    public void ReceiveTeamBattlefieldStart(SEBTeamBattlefieldStartEventBody body)
    {
        FormSides(body.members.Select(member => new BattleFieldMember(member)));
        Ui.Tell("A38_TXT_102");
    }

    public void ReceiveTeamBattlefieldBattleStart(SEBTeamBattlefieldBattleStartEventBody body)
    {
        BeginBattle();
        Ui.BattlefieldBattleStart();
    }

    public void ReceiveTeamBattlefieldCompleted(SEBTeamBattlefieldCompletedEventBody body) => Conclude(body, isWon: body.winnerTeamNo == MyTeamNo);
}

public sealed class GuildBattlefieldController : BattlefieldController
{
    public GuildBattlefieldController(ModeView view) : base(view, PlayerLocation.GuildBattleField)
    {
        AddHandlers(this);
        Ui.SendGuildBattlefieldEnter();
    }

    public Guid? MyTeamId => Own?.Guid;

    public override void SendExit() => GiveUp(new GuildBattlefieldExitCommandBody());
    public override void SendAbandon() => GiveUp(new GuildBattlefieldAbandonCommandBody());
    public override int ColorOf(BattleFieldMember member) => member.IsBeside(Own) ? Blue : Red;

    protected override void AnnounceLead(string side)
    {
        if (AnnounceLeader(messageId: 42, side)) Ui.Tell("A38_TXT_202", ColorUtility.Literal(side));
    }

    public void ReceiveGuildBattlefieldStart(SEBGuildBattlefieldStartEventBody body)
    {
        FormSides(from member in body.members join camp in body.camps on member.campId equals camp.id select new BattleFieldMember(member, camp.name));
        BeginBattle();
    }

    public void ReceiveGuildBattlefieldCompleted(SEBGuildBattlefieldCompletedEventBody body) => Conclude(body, isWon: body.winnerGuildId == MyTeamId);

    public void ReceiveGuildBattlefieldWinnerBuffStart(SEBGuildBattlefieldWinnerBuffStartEventBody body)
    {
        Config.GuildBattlefield.SetBuff(Clock.RealNow + body.remainingTime);
        Ui.UpdateBuffs();
    }
}

/// <summary>What the HUD shows on a battlefield: the side that leads, the best heroes in their sides' colours, and the hero's own points.</summary>
public abstract partial class BattlefieldPanel : BattlePanel
{
    InfoLine lead;

    protected static BattlefieldController Field => BattlefieldController.Inst;

    /// <summary>From 1; 0 for a hero who doesn't take part.</summary>
    protected static int MyRanking => Field.Members.IndexOf(Field.Own) + 1;

    protected abstract FlightMission Record { get; }

    /// <returns>the side's name and its points, as the first line shows them.</returns>
    protected abstract (string Name, string Points) Describe(string side, int total);

    protected abstract void ShowResult(Body result, bool isWon);

    /// <param name="noticeKey">of what is said a little before the wait is over.</param>
    protected void AwaitSides(int places, string noticeKey, int noticeAhead)
    {
        lead = m_dungeonUI.CreateTextInfo();
        lead.Object.Active = false;
        m_dungeonUI.Title.Content = Say("A28_TXT_146");
        AwaitBattle(Record.StartTime, places, "A28_TXT_150");
        Run(m_dungeonUI.DisplayDelayMessage(Config.Dic[noticeKey], (int)DungeonUI.SecondsTo(Record.StartTime), noticeAhead));
    }

    public override void DungeonStart()
    {
        base.DungeonStart();
        Record.PlayCount++;
    }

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

    protected override FlightMission Record => Rules;
    protected override (string, string) Describe(string side, int total) => (side, Say("A28_TXT_148", total));

    public override void AdaptDisplay()
    {
        var goal = m_dungeonUI.CreateTextInfo();
        goal.Label = Say("A28_TXT_169", Rules.WinPoint);
        AwaitSides(places: 3, "A38_TXT_101", noticeAhead: Rules.BattleDelayTime + 3);
        goal.Object.MoveLast();
    }

    /// <summary>The teams are drawn, and get ready.</summary>
    public override void DungeonStart()
    {
        base.DungeonStart();
        StartClock(Rules.BattleDelayTime);
        Run(m_dungeonUI.ICountDown(In(Rules.BattleDelayTime)));
    }

    public override void BattlefieldBattleStart() => StartBattleClock(Rules.LimitTime);

    protected override void ShowResult(Body result, bool isWon)
    {
        if (result is SEBTeamBattlefieldCompletedEventBody body)
            m_dungeonUI.OpenTeamBattleFieldResult(isWon, BattleFieldMember.NameOfTeam(body.winnerTeamNo), BattlePay.Of(body));
    }

    public override void UpdateDungeonAbandon(Body responseBody)
    {
        var pay = BattlePay.Of(responseBody);
        Withdraw();
        m_dungeonUI.OpenTeamBattleFieldResultEvent.Raise(
            new(Field.TotalOf(Field.Own), pay.Point, MyRanking, pay.RewardExp, pay.RewardAchievePoint, pay.RewardMagicPowder, Field.Own?.TeamName));
    }
}

public sealed partial class GuildBattlefieldUIControl : BattlefieldPanel
{
    protected override FlightMission Record => Config.GuildBattlefield;
    protected override (string, string) Describe(string side, int total) => (Say("A28_TXT_164", side), Say("A28_TXT_165", total));

    public override void AdaptDisplay()
    {
        AwaitSides(places: 5, "A38_TXT_201", noticeAhead: 10);
        Run(m_dungeonUI.ICountDown(Record.StartTime));
    }

    public override void DungeonStart()
    {
        base.DungeonStart();
        StartBattleClock(Config.GuildBattlefield.LimitTime);
    }

    protected override void ShowResult(Body result, bool isWon)
    {
        if (result is SEBGuildBattlefieldCompletedEventBody body)
            m_dungeonUI.OpenBattleFieldResult(isWon, isWon ? body.winnerGuildName : Field.Leader?.TeamName, BattlePay.Of(body));
    }

    public override void UpdateDungeonAbandon(Body responseBody)
    {
        var pay = BattlePay.Of(responseBody);
        Withdraw();
        m_dungeonUI.OpenBattleFieldResultEvent.Raise(new(0, pay.Point, MyRanking, pay.RewardExp, pay.RewardFamePoint, pay.RewardMagicPowder,
            Field.Leader?.TeamName));
    }
}

// --- Messages ---

sealed class TeamBattlefieldStartEventHandler(TeamBattlefieldController field)
    : ServerEventHandler<SEBTeamBattlefieldStartEventBody>(field.ReceiveTeamBattlefieldStart);

sealed class TeamBattlefieldBattleStartEventHandler(TeamBattlefieldController field)
    : ServerEventHandler<SEBTeamBattlefieldBattleStartEventBody>(field.ReceiveTeamBattlefieldBattleStart);

sealed class TeamBattlefieldMemberPointChangedEventHandler(TeamBattlefieldController field) : ServerEventHandler<SEBTeamBattlefieldMemberPointChangedEventBody>(
    body => field.ReceiveMemberPointChanged(body.id, body.killCount, body.point, body.pointUpdateTime));

sealed class TeamBattlefieldCompletedEventHandler(TeamBattlefieldController field)
    : ServerEventHandler<SEBTeamBattlefieldCompletedEventBody>(field.ReceiveTeamBattlefieldCompleted);

sealed class GuildBattlefieldStartEventHandler(GuildBattlefieldController field)
    : ServerEventHandler<SEBGuildBattlefieldStartEventBody>(field.ReceiveGuildBattlefieldStart);

sealed class GuildBattlefieldMemberPointChangedEventHandler(GuildBattlefieldController field)
    : ServerEventHandler<SEBGuildBattlefieldMemberPointChangedEventBody>(
        body => field.ReceiveMemberPointChanged(body.id, body.killCount, body.point, body.pointUpdateTime));

sealed class GuildBattlefieldCompletedEventHandler(GuildBattlefieldController field)
    : ServerEventHandler<SEBGuildBattlefieldCompletedEventBody>(field.ReceiveGuildBattlefieldCompleted);

sealed class GuildBattlefieldWinnerBuffStartEventHandler(GuildBattlefieldController field)
    : ServerEventHandler<SEBGuildBattlefieldWinnerBuffStartEventBody>(field.ReceiveGuildBattlefieldWinnerBuffStart);

sealed class TeamBattlefieldEnterHandler(TeamBattlefieldController field)
    : ReplyHandler<TeamBattlefieldEnterResponseBody>(body => field.ReceiveEnter(body.myAccountHero, body.accountHeroes), refused: field.ReceiveRefusal);

sealed class TeamBattlefieldExitHandler(TeamBattlefieldController field)
    : ReplyHandler<TeamBattlefieldExitResponseBody>(body => field.ReturnWith(body.hp, body.continentId));

sealed class TeamBattlefieldAbandonHandler(TeamBattlefieldController field)
    : ReplyHandler<TeamBattlefieldAbandonResponseBody>(body => field.Abandoned(body, body.continentId));

sealed class GuildBattlefieldEnterHandler(GuildBattlefieldController field)
    : ReplyHandler<GuildBattlefieldEnterResponseBody>(body => field.ReceiveEnter(body.myAccountHero, body.accountHeroes), refused: field.ReceiveRefusal);

sealed class GuildBattlefieldExitHandler(GuildBattlefieldController field)
    : ReplyHandler<GuildBattlefieldExitResponseBody>(body => field.ReturnWith(body.hp, body.continentId));

sealed class GuildBattlefieldAbandonHandler(GuildBattlefieldController field)
    : ReplyHandler<GuildBattlefieldAbandonResponseBody>(body => field.Abandoned(body, body.continentId));
