/*
 * Keeps the sides, scores and lead of battles between two teams or between guilds, and passes the
 * server's messages on to Ui. Entering only places the heroes; the start event brings the members
 * with their sides, and FormSides builds the list that colours, rivals and totals are worked out
 * from. BeginBattle then makes the other side rivals: at once for guilds, but for teams only with
 * a second event. Each change of points updates the member, the leader and the order of the list,
 * and the completed event ends the battle through Conclude. Before FormSides has run there are no
 * members, so Own and Leader are null.
 */
namespace Zererizoz.Client;

/// <summary>A hero's standing on a battlefield. He has a team's number or a guild's id, never both.</summary>
public sealed class BattleFieldMember : ArenaMember
{
    public BattleFieldMember(PDTeamBattlefieldMember member) : base(member.id, member.name)
    {
        (TeamNo, TeamName) = (member.teamNo, NameOfTeam(member.teamNo));
        // The message carries the score so far, so a hero who joins a battle under way starts with
        // what he already has.
        UpdateBattleFieldMember(member.killCount, member.point, member.pointUpdateTime);
    }

    /// <summary>
    /// The member's message holds only the id of his camp, so the caller has to look up the name.
    /// </summary>
    public BattleFieldMember(PDGuildBattlefieldMember member, string teamName) : base(member.id, member.name)
    {
        (Guid, TeamName) = (member.campId, teamName);
        UpdateBattleFieldMember(member.killCount, member.point, member.pointUpdateTime);
    }

    /// <summary>
    /// The kind of battle that doesn't use this leaves it at its default, and likewise Guid.
    /// IsBeside compares both, so one test serves both kinds: teams differ in the number, guilds in
    /// the id.
    /// </summary>
    public int TeamNo { get; }
    public Guid Guid { get; }
    public string TeamName { get; }

    /// <summary>
    /// Only 1 gives the first name; 2, and also 0, gives the second.
    /// </summary>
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

    /// <summary>
    /// Apart from the member list because teams know their sides before they may fight. Set by
    /// BeginBattle.
    /// </summary>
    bool isUnderWay;

    /// <summary>Null in every other scene.</summary>
    public static new BattlefieldController Inst => InGameController.Inst as BattlefieldController;

    /// <summary>The player's hero; null until the start.</summary>
    public BattleFieldMember Own => MemberOf(PlayerId);

    /// <summary>A member of the side that leads; null until somebody has scored.</summary>
    public BattleFieldMember Leader { get; private set; }

    /// <summary>Everybody has heard of that side's lead.</summary>
    BattleFieldMember announced;

    /// <summary>
    /// Any member can stand for his side. A null side matches nobody and gives 0, which lets
    /// FindLeader compare with a leader who doesn't exist yet. Members with 30 and 20 points make
    /// 50.
    /// </summary>
    public int TotalOf(BattleFieldMember side) => Members.Where(member => member.IsBeside(side)).Sum(member => member.Point);

    protected override bool ShowsEverybody => false;

    /// <returns>a colour type.</returns>
    public abstract int ColorOf(BattleFieldMember member);

    protected abstract void AnnounceLead(string side);

    /// <summary>
    /// For a hero without a side the comparison is null == false, which is false, so he is no
    /// rival.
    /// </summary>
    protected override bool IsRival(int heroId) => isUnderWay && MemberOf(heroId)?.IsBeside(Own) == false;

    /// <summary>
    /// Null until the hero has a side, which is why ShowSide redraws the plate later. The name is
    /// made literal so that characters in it aren't taken for markup.
    /// </summary>
    public override string NameOnPlate(int heroId) =>
        MemberOf(heroId) is { } member ? $"<color=#{ColorUtility.GetHaxColor(ColorOf(member))}>{ColorUtility.Literal(member.Name)}</color>" : null;

    /// <summary>
    /// Nobody is enrolled here, unlike in the arena: the sides come only with the start event.
    /// </summary>
    public void ReceiveEnter(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes) => Arrive(myAccountHero, accountHeroes);

    /// <summary>
    /// Builds everything anew from the start event, for heroes who return as well. The order by
    /// time matters to FindLeader: of two sides with equal totals, the one whose member comes first
    /// in the list leads.
    /// </summary>
    protected void FormSides(IEnumerable<BattleFieldMember> members)
    {
        Members.Clear();
        Members.AddRange(members.OrderBy(member => member.PointUpdateTime));
        // Both point to members of the old list, so they go before the search. The leader found
        // next isn't announced at once; the news comes with that side's next score.
        Leader = announced = null;
        FindLeader();
        // Reaches the heroes already in the scene; FinishUser does the same for those who appear
        // later.
        foreach (var hero in HeroManager.Values) ShowSide(hero);
        if (!IsCounted) Mode.PlayCount++;
        Ui.UpdateBattleFieldMember(Members);
        Ui.DungeonStart();
    }

    /// <summary>
    /// A hero may be finished before the sides are known. ShowSide then does nothing, and FormSides
    /// catches up on him.
    /// </summary>
    protected override void FinishUser(CPlayerObject user)
    {
        base.FinishUser(user);
        ShowSide(user);
    }

    /// <summary>
    /// Does nothing without a hero or without a side for him. The ring follows the colour type, so
    /// it agrees with the name on the plate.
    /// </summary>
    void ShowSide(CPlayerObject hero)
    {
        if (hero == null || MemberOf(hero.Id) is not { } member) return;
        RedrawPlate(hero.Id);
        App.Current.Resources.Load<SceneObject>(ColorOf(member) == Red ? "arena/redring" : "arena/bluering").Copy(hero.Object);
    }

    /// <summary>
    /// The flag comes first, because IsRival says no to everybody while it is false.
    /// </summary>
    protected void BeginBattle()
    {
        isUnderWay = true;
        MarkRivals();
    }

    /// <summary>A side takes the lead by passing the leader, not by drawing level.</summary>
    void FindLeader()
    {
        // Takes one member from each side and compares totals. With the leader at 50, a side
        // reaching 50 changes nothing and one reaching 51 takes over. Without a leader the mark is
        // 0, so a side needs at least one point.
        foreach (var side in Members.DistinctBy(member => (member.TeamNo, member.Guid)))
            if (TotalOf(side) > TotalOf(Leader)) Leader = side;
    }

    /// <summary>
    /// Points for an unknown hero are dropped before anything is redrawn. The lead is announced
    /// when the scorer's side leads and wasn't the last one announced: if Red was announced at 50
    /// and Blue goes from 40 to 60, Blue is announced, and its next score is silent.
    /// </summary>
    public void ReceiveMemberPointChanged(int heroId, int killCount, int point, DateTimeOffset time)
    {
        if (MemberOf(heroId) is not { } member) return;
        member.UpdateBattleFieldMember(killCount, point, time);
        FindLeader();
        if (member.IsBeside(Leader) && !member.IsBeside(announced)) AnnounceLead((announced = Leader).TeamName);
        SortMembers();
        Ui.UpdateBattleFieldMember(Members);
    }
}

public sealed class TeamBattlefieldController : BattlefieldController
{
    public TeamBattlefieldController(ModeView view) : base(view, PlayerLocation.TeamBattleField)
    {
        AddHandlers(this);
        Requests.SendTeamBattlefieldEnter();
    }

    /// <summary>Null in every other scene.</summary>
    public static new TeamBattlefieldController Inst => InGameController.Inst as TeamBattlefieldController;

    /// <summary>
    /// 0 as long as the hero isn't in Members, as before the start event.
    /// </summary>
    public int MyTeamNo => Own?.TeamNo ?? 0;

    public void SendTeamBattlefieldExit() => GiveUp(new TeamBattlefieldExitCommandBody());
    public void SendTeamBattlefieldAbandon() => GiveUp(new TeamBattlefieldAbandonCommandBody());
    /// <summary>
    /// Goes by the team's number, so a team has the same colour for all players. On the guild
    /// battlefield the colour depends on who is looking.
    /// </summary>
    public override int ColorOf(BattleFieldMember member) => member.TeamNo == 1 ? Red : Blue;
    protected override void AnnounceLead(string side) => AnnounceLeader(messageId: 41, side);

    /// <summary>
    /// Only draws up the sides. Nobody is a rival until the battle start event calls BeginBattle.
    /// </summary>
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
        Requests.SendGuildBattlefieldEnter();
    }

    /// <summary>Null in every other scene.</summary>
    public static new GuildBattlefieldController Inst => InGameController.Inst as GuildBattlefieldController;

    /// <summary>
    /// Null, not a default id, while the hero has no entry in Members.
    /// </summary>
    public Guid? MyTeamId => Own?.Guid;

    public void SendGuildBattlefieldExit() => GiveUp(new GuildBattlefieldExitCommandBody());
    public void SendGuildBattlefieldAbandon() => GiveUp(new GuildBattlefieldAbandonCommandBody());
    /// <summary>
    /// The player's own guild is blue on his screen, and the others are red.
    /// </summary>
    public override int ColorOf(BattleFieldMember member) => member.IsBeside(Own) ? Blue : Red;

    /// <summary>
    /// The second message depends on the first: if the game data has no message 42, neither
    /// appears. AnnounceLeader makes the name literal itself, so it gets the plain one, while Tell
    /// needs it done here.
    /// </summary>
    protected override void AnnounceLead(string side)
    {
        if (AnnounceLeader(messageId: 42, side)) Ui.Tell("A38_TXT_202", ColorUtility.Literal(side));
    }

    /// <summary>
    /// The join gives each member the name of his camp. It is an inner join, so a member whose camp
    /// isn't in the message is left out and has no side. Guilds need no time to get ready, so the
    /// fight begins at once.
    /// </summary>
    public void ReceiveGuildBattlefieldStart(SEBGuildBattlefieldStartEventBody body)
    {
        FormSides(from member in body.members join camp in body.camps on member.campId equals camp.id select new BattleFieldMember(member, camp.name));
        BeginBattle();
    }

    public void ReceiveGuildBattlefieldCompleted(SEBGuildBattlefieldCompletedEventBody body) => Conclude(body, isWon: body.winnerGuildId == MyTeamId);

    /// <summary>
    /// The time left becomes a moment of ending, as with the arena's buffs.
    /// </summary>
    public void ReceiveGuildBattlefieldWinnerBuffStart(SEBGuildBattlefieldWinnerBuffStartEventBody body)
    {
        Config.GuildBattlefield.SetBuff(Clock.RealNow + body.remainingTime);
        Ui.UpdateBuffs();
    }
}

// --- Messages ---

sealed class TeamBattlefieldStartEventHandler(TeamBattlefieldController field)
    : ServerEventHandler<SEBTeamBattlefieldStartEventBody>(field.ReceiveTeamBattlefieldStart);

sealed class TeamBattlefieldBattleStartEventHandler(TeamBattlefieldController field)
    : ServerEventHandler<SEBTeamBattlefieldBattleStartEventBody>(field.ReceiveTeamBattlefieldBattleStart);

/// <summary>
/// The id in the body is the hero's, not the team's.
/// </summary>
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

/// <summary>
/// Each refusal goes to the inherited ReceiveRefusal; a full battlefield isn't told apart as it is
/// in the arena.
/// </summary>
sealed class TeamBattlefieldEnterHandler(TeamBattlefieldController field)
    : ReplyHandler<TeamBattlefieldEnterResponseBody>(body => field.ReceiveEnter(body.myAccountHero, body.accountHeroes), refused: field.ReceiveRefusal);

sealed class TeamBattlefieldExitHandler(TeamBattlefieldController field)
    : ReplyHandler<TeamBattlefieldExitResponseBody>(body => field.ReturnWith(body.hp, body.continentId));

/// <summary>
/// The body is handed over whole because the pay is read from it, and the continent apart because
/// Abandoned knows it only as a Body.
/// </summary>
sealed class TeamBattlefieldAbandonHandler(TeamBattlefieldController field)
    : ReplyHandler<TeamBattlefieldAbandonResponseBody>(body => field.Abandoned(body, body.continentId));

sealed class GuildBattlefieldEnterHandler(GuildBattlefieldController field)
    : ReplyHandler<GuildBattlefieldEnterResponseBody>(body => field.ReceiveEnter(body.myAccountHero, body.accountHeroes), refused: field.ReceiveRefusal);

sealed class GuildBattlefieldExitHandler(GuildBattlefieldController field)
    : ReplyHandler<GuildBattlefieldExitResponseBody>(body => field.ReturnWith(body.hp, body.continentId));

sealed class GuildBattlefieldAbandonHandler(GuildBattlefieldController field)
    : ReplyHandler<GuildBattlefieldAbandonResponseBody>(body => field.Abandoned(body, body.continentId));
