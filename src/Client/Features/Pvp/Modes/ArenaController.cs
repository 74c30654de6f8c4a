/*
 * Runs a battle of all against all on the client, from the request to enter up to the result, and
 * draws its HUD. The arena controller's constructor sends the request; the reply fills the member
 * list, and later server events start the battle, change the points and end it. The controller
 * keeps the list sorted and hands it to Ui, while the panel counts the player's kills itself until
 * the server's points replace them. On the panel AdaptDisplay has to come first, because it makes
 * the lines that the score methods write to. The handlers at the end unpack the messages for the
 * controller.
 */
namespace Zererizoz.Client;

/// <summary>The view of any battle between many heroes.</summary>
public abstract partial class BattleView() : ModeView("BGM_A_Arena");

public sealed partial class ArenaView : BattleView
{
    protected override InGameController NewController() => new ArenaController(this);

    protected override void Frame()
    {
        // The cast relies on NewController above: it fails if this view is ever given another kind
        // of controller.
        if (App.Input.IsPressed(Key.Keypad5)) ((ArenaController)Controller).SendArenaExit();
    }
}

/// <summary>Everybody against everybody, as in the arena and in both rounds of the tournament.</summary>
public abstract class FreeForAllController(ModeView view, PlayerLocation location) : BattleController<ArenaMember>(view, location)
{
    /// <summary>
    /// Goes from false to true in ReceiveStart and isn't reset, so it holds for the life of the
    /// controller.
    /// </summary>
    bool hasBegun;

    /// <summary>
    /// The id plays no part: before the start nobody is a rival, after it everybody is.
    /// </summary>
    protected override bool IsRival(int heroId) => hasBegun;

    public void ReceiveEnter(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes)
    {
        // The player's own hero comes apart from the others in the reply, so he is put in front of
        // them to be enrolled too.
        foreach (var hero in accountHeroes.Prepend(myAccountHero)) Enrol(hero);
        Arrive(myAccountHero, accountHeroes);
        Ui.UpdateDungeonState(HeroDataManager.Count);
    }

    /// <summary>Who finds no room hears of it in the field.</summary>
    public void ReceiveRefusal(int returnCode, int isFull)
    {
        // Assigned on every refusal, so a full arena noted earlier is cleared when the next
        // refusal has another reason. With isFull 103, code 103 sets the flag and leads back to
        // the previous scene; another code goes to the inherited ReceiveRefusal.
        Hero.IsArenaMemberCountFull = returnCode == isFull;
        if (Hero.IsArenaMemberCountFull) MovePrevScene();
        else ReceiveRefusal(returnCode);
    }

    /// <summary>
    /// Enrols first, so that the hero is already in Members when the base class deals with his
    /// arrival.
    /// </summary>
    public override void ReceiveEnterUser(PDAccountHero hero)
    {
        Enrol(hero);
        base.ReceiveEnterUser(hero);
    }

    /// <summary>
    /// Heroes who leave stay in Members, so one who returns is found by his id and keeps his kills
    /// and points. Without the test he would stand in the list twice, the second time with nothing.
    /// </summary>
    void Enrol(PDAccountHero hero)
    {
        if (MemberOf(hero.accountHeroId) == null) Members.Add(new(hero.accountHeroId, hero.name));
    }

    /// <summary>
    /// The flag has to be set before MarkRivals, since IsRival answers from it. The list is sorted
    /// before Ui gets it, because the panel gives its lines to the members in list order.
    /// </summary>
    public virtual void ReceiveStart()
    {
        hasBegun = true;
        Ui.UpdateDungeonState(HeroDataManager.Count);
        MarkRivals();
        SortMembers();
        Ui.UpdateArenaMember(Members);
        Ui.DungeonStart();
    }

    /// <summary>
    /// The first member is remembered before the update and compared by reference afterwards;
    /// sorting builds a new list but keeps the same objects. With A at 30 and B at 20, B rising to
    /// 40 is announced, and B going on to 50 is not. Drawing level with a later time doesn't take
    /// the lead. An unknown id changes no standing, and an empty list never reaches Members[0], as
    /// both lookups give null.
    /// </summary>
    public void ReceiveMemberPointChanged(int heroId, int killCount, int point, DateTimeOffset time)
    {
        const int newLeader = 40;
        var leader = Members.FirstOrDefault();
        MemberOf(heroId)?.UpdateBattleFieldMember(killCount, point, time);
        SortMembers();
        if (Members.FirstOrDefault() != leader) AnnounceLeader(newLeader, Members[0].Name);
        Ui.UpdateArenaMember(Members);
    }

    /// <summary>Without a time the buffs stay as they are.</summary>
    protected void BeginBuffs(List<BaseBuff> buffs, float remainingTime)
    {
        if (remainingTime <= 0) return;
        // The server sends how long the buffs still last, but the list wants the moment they end,
        // so the time left is added to the present.
        buffs.EndAt(Clock.RealNow + remainingTime);
        Ui.UpdateBuffs();
    }
}

public sealed class ArenaController : FreeForAllController
{
    /// <summary>
    /// The handlers are added before the request goes out, so that the reply finds one waiting.
    /// </summary>
    public ArenaController(ModeView view) : base(view, PlayerLocation.Arena)
    {
        AddHandlers(this);
        AskToEnter(new ArenaEnterCommandBody());
    }

    /// <summary>Null in every other scene.</summary>
    public static new ArenaController Inst => InGameController.Inst as ArenaController;

    /// <summary>
    /// The ways out differ in their replies: an exit only brings back hp and continent, while an
    /// abandon also goes through Abandoned, which applies and shows what the hero earned.
    /// </summary>
    public void SendArenaExit() => GiveUp(new ArenaExitCommandBody());
    public void SendArenaAbandon() => GiveUp(new ArenaAbandonCommandBody());

    /// <summary>
    /// The battle starts either way, but when IsCounted is already true neither the play count nor
    /// the daily activity goes up again.
    /// </summary>
    public override void ReceiveStart()
    {
        base.ReceiveStart();
        if (IsCounted) return;
        Config.Arena.PlayCount++;
        Config.CountDailyActivity(DailyActiveKind.Arena);
    }

    /// <summary>
    /// Only the winner's event brings a buff time; a defeat goes straight to Conclude.
    /// </summary>
    public void ReceiveArenaVictory(SEBArenaVictoryEventBody body)
    {
        BeginBuffs(Config.Arena.ArenaWinnerBuffList, body.winnerBuffRemainingTime);
        Conclude(body, isWon: true);
    }

    public void ReceiveArenaDefeat(SEBArenaDefeatEventBody body) => Conclude(body, isWon: false);
}

/// <summary>Puts the hero into a scene as the arena does, without a match. It serves to try a scene out.</summary>
public sealed partial class CreatableView : BattleView
{
    /// <summary>
    /// This controller is no ArenaController, so ArenaController.Inst is null here.
    /// ArenaUIControl.Leave goes by that and returns to the previous scene without asking the
    /// server.
    /// </summary>
    protected override InGameController NewController() => new CreatableController(this);
}

/// <inheritdoc cref="CreatableView"/>
public sealed class CreatableController(ModeView view) : BattleController(view, PlayerLocation.Arena);

/// <summary>What the HUD shows where all fight all: how many they are, the best five, and the hero's own score.</summary>
public abstract partial class FreeForAllPanel : BattlePanel
{
    /// <summary>
    /// The panel's own tally, raised by one for each kill reported after the start. At 10 points
    /// per kill the third kill shows 30.
    /// </summary>
    int killCount;

    protected abstract DateTime StartTime { get; }
    protected abstract int LimitTime { get; }
    protected abstract int PointPerKill { get; }

    protected abstract void ShowResult(BattlePay pay);

    public override void AdaptDisplay()
    {
        AwaitBattle(StartTime, places: 5, "A28_TXT_054");
        Run(Panel.ICountDown(StartTime));
    }

    /// <summary>
    /// Kills are listened for only from here on, and Conclude ends that. A battle whose Return is
    /// set belongs to a hero who comes back, so his earlier kills are fetched as well.
    /// </summary>
    public override void DungeonStart()
    {
        base.DungeonStart();
        InGameController.Inst.OnPlayerKillUser.On(this, UpdateDungeonKillCount);
        StartBattleClock(LimitTime);
        if (InGameController.Inst is FreeForAllController { Return: not null } battle) Run(TakeUpScore(battle));
    }

    /// <summary>Who comes back has his kills from before. The standings follow the news of the start.</summary>
    IEnumerator<Wait> TakeUpScore(FreeForAllController battle)
    {
        yield return Wait.Frame;
        // Adds to the tally instead of setting it, so a kill counted during the awaited frame
        // isn't lost. A hero who isn't in Members adds 0.
        killCount += battle.Members.Find(member => member.AccountHeroId == Hero.CharacterAccountId)?.KillCount ?? 0;
        ShowScore(killCount * PointPerKill);
    }

    /// <summary>The server's points take this figure's place in the result.</summary>
    public override void UpdateDungeonKillCount() => ShowScore(++killCount * PointPerKill);

    void ShowScore(int score) => ownLine.Value = Dye.Yellow($"{score:n0}");

    /// <summary>
    /// The state is a number of heroes here: the controller passes HeroDataManager.Count.
    /// </summary>
    public override void UpdateDungeonState(int state) => Panel.Title.Content = $"{Say("A28_TXT_062")} : {state}";

    /// <summary>
    /// Expects the members sorted with the best first, and each an ArenaMember, or the cast throws.
    /// The player's own line gets colour type 5, the others 1.
    /// </summary>
    public override void UpdateMembers(IReadOnlyList<object> members) =>
        ShowTheBest(members.Cast<ArenaMember>(), member => member.AccountHeroId == Hero.CharacterAccountId ? 5 : 1);

    public override void DisplayDungeonClear(Body eventBody) => Conclude(BattlePay.Of(eventBody), isWon: true);
    public override void DisplayDungeonFail(Body eventBody) => Conclude(BattlePay.Of(eventBody), isWon: false);

    /// <summary>
    /// Listening stops first, so that a late kill can't write the local estimate over the server's
    /// points.
    /// </summary>
    void Conclude(BattlePay pay, bool isWon)
    {
        InGameController.Inst.OnPlayerKillUser.Off(this);
        ShowScore(pay.Point);
        Finish(isWon);
        ShowResult(pay);
    }
}

public sealed partial class ArenaUIControl : FreeForAllPanel
{
    protected override DateTime StartTime => Config.Arena.StartTime;
    protected override int LimitTime => Config.Arena.LimitTime;
    protected override int PointPerKill => Config.Arena.PointPerKill;

    protected override void Exit() => Leave(arena => arena.SendArenaExit());
    public override void AbandonDungeon() => Leave(arena => arena.SendArenaAbandon());

    /// <summary>In a scene that is only tried out there is no match to leave.</summary>
    static void Leave(Action<ArenaController> ask)
    {
        if (ArenaController.Inst is { } arena) ask(arena);
        else InGameController.Inst.MovePrevScene();
    }

    protected override void ShowResult(BattlePay pay) => Panel.OpenArenaResultPopup(pay).Clicked.On(this, Exit);

    /// <summary>
    /// The button at this path now just removes the popup, whereas the click wired in ShowResult
    /// asks the server to leave.
    /// </summary>
    public override void KeepResult(SceneObject result) =>
        Ui.Rewire(result.Find<Button>("PopupArenaResult/PopupBackground/ButtonApply"), () => result.Destroy());

    /// <summary>
    /// The popup gets no Exit here: the server has already answered, and Abandoned goes on to the
    /// next scene by itself.
    /// </summary>
    public override void UpdateDungeonAbandon(Body responseBody)
    {
        Withdraw();
        Panel.OpenArenaResultPopup(BattlePay.Of(responseBody));
        ModeResults.CheckTrainingReward();
    }
}

// --- Messages ---

sealed class ArenaEnterHandler(ArenaController arena) : ReplyHandler<ArenaEnterResponseBody>(
    body => arena.ReceiveEnter(body.myAccountHero, body.accountHeroes), refused: code => arena.ReceiveRefusal(code, isFull: 103));

sealed class ArenaExitHandler(ArenaController arena) : ReplyHandler<ArenaExitResponseBody>(body => arena.ReturnWith(body.hp, body.continentId));
sealed class ArenaAbandonHandler(ArenaController arena) : ReplyHandler<ArenaAbandonResponseBody>(body => arena.Abandoned(body, body.continentId));
/// <summary>
/// The body isn't read, as the length of the battle comes from Config.Arena.
/// </summary>
sealed class ArenaStartEventHandler(ArenaController arena) : ServerEventHandler<SEBArenaStartEventBody>(_ => arena.ReceiveStart());
sealed class ArenaVictoryEventHandler(ArenaController arena) : ServerEventHandler<SEBArenaVictoryEventBody>(arena.ReceiveArenaVictory);
sealed class ArenaDefeatEventHandler(ArenaController arena) : ServerEventHandler<SEBArenaDefeatEventBody>(arena.ReceiveArenaDefeat);

/// <summary>
/// The body's id is matched against AccountHeroId.
/// </summary>
sealed class ArenaMemberPointChangedEventHandler(ArenaController arena) : ServerEventHandler<SEBArenaMemberPointChangedEventBody>(
    body => arena.ReceiveMemberPointChanged(body.id, body.killCount, body.point, body.pointUpdateTime));
