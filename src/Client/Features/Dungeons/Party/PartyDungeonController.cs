namespace Zererizoz.Client;

/// <summary>The view of a dungeon that a party plays. Nobody asks for entry: the heroes are known from the room.</summary>
public abstract partial class PartyDungeon(string music) : ModeView(music)
{
    protected override void Start()
    {
        base.Start();
        Ui.HudMenus.ShowAutoPlayerButton(true);
        App.Scenes.Activate(Object.Scene); // the heroes belong to it
        ((PartyDungeonController)Controller).Begin();
    }
}

/// <summary>What the controllers of party dungeons have in common: the party, its start, and a victory that is shown at once.</summary>
public abstract class PartyDungeonController : ModeController
{
    protected PartyDungeonController(PartyDungeon view, PlayerLocation location, IPartyDungeon dungeon, int dungeonId, int difficulty)
        : base(view, location, dungeonId, difficulty)
    {
        Dungeon = dungeon;
        Party = DungeonParty.OwnIn(dungeon);
        MasterId = Party?.MasterId ?? 0;
    }

    /// <summary>Null in every other scene.</summary>
    public static new PartyDungeonController Inst => InGameController.Inst as PartyDungeonController;

    public IPartyDungeon Dungeon { get; }
    public int MasterId { get; protected set; }
    public bool IsMaster => MasterId == PlayerId;

    /// <summary>As it left the room; null if the hero has come without one.</summary>
    protected DungeonParty Party { get; }

    protected abstract CommandBody StartCommand { get; }

    /// <summary>Only the master's client starts the run.</summary>
    public virtual void Begin()
    {
        if (SetPlayers() && IsMaster) SendGenericCommand(StartCommand);
    }

    /// <returns>false if the hero has no party, and goes back.</returns>
    protected bool SetPlayers()
    {
        if (Party?.Member(PlayerId) is not { } own)
        {
            _view.CallLater(() => ReceiveRefusal(1), 1); // when this change of scenes is over
            return false;
        }
        own.fp = Hero.Fp;
        ReceiveEnterPlayer(own, [.. Party.MemberList.Where(member => member != own)], null, null);
        return true;
    }

    public void ReceiveStart()
    {
        CompleteQuest();
        GoOnFighting();
    }

    protected void WinAtOnce(Body body, PDAccountHero accountHero)
    {
        ReviveAll();
        if (FindPlayer() is var player && player != null) _view.cameraControl.FocusAction(player.Object, 3);
        Ui.DisplayDungeonClear(body, false, 0);
        Ui.DeathPanel.CloseDeadPopup();
        UpdateCharacter(accountHero, showsBattlePower: false);
        StopAutoPlay();
    }

    /// <param name="accountHero">null if the event doesn't tell.</param>
    public void ReceiveFail(Body body, PDAccountHero accountHero)
    {
        ReviveAll();
        Lose(body, accountHero);
    }

    /// <inheritdoc cref="ReceiveFail"/>
    public void ReceiveAbandon(PDAccountHero accountHero, int continentId)
    {
        if (accountHero != null) Requests.UpdateAccountHero(accountHero);
        ReceiveExitDungeonEvent(continentId);
    }

    public override void ReceiveExitDungeonEvent(int continentId) => Requests.UpdatePartyDungeonLeave(continentId);
}

/// <summary>When the party's fight ends. Who comes back to it after a lost link has no more time than the others.</summary>
sealed class PartyClock
{
    /// <summary>Parties of different dungeons may have the same number.</summary>
    (IPartyDungeon Dungeon, long Id) party;
    DateTime end;

    /// <summary>Whether the hero has been in that party's fight, and it isn't over yet.</summary>
    public bool IsRunningFor(IPartyDungeon dungeon, long id) => party == (dungeon, id) && end > ServerNow;

    /// <summary>The server has told it.</summary>
    public void Set(IPartyDungeon dungeon, long id, DateTime endsAt) => (party, end) = ((dungeon, id), endsAt);

    public double TimeLeft(IPartyDungeon dungeon, long id, double limit)
    {
        if (!IsRunningFor(dungeon, id)) Set(dungeon, id, ServerNow.AddSeconds(limit));
        return (end - ServerNow).TotalSeconds;
    }
}

/// <summary>What the panels of party dungeons have in common.</summary>
public abstract partial class PartyDungeonPanel : ModePanel
{
    protected override double TimeLeft(int limit) =>
        App.Part<PartyClock>().TimeLeft(PartyDungeonController.Inst.Dungeon, Hero.InDungeonInfo.PartyInstanceId, base.TimeLeft(limit));

    /// <summary>A defeat brings nothing to show.</summary>
    protected void ShowDefeat() => ShowLoss("A28_TXT_079", new(DungeonUI.RewardType.EXP, 0), new(DungeonUI.RewardType.OWNGOLD, 0));

    /// <summary>A line of words alone.</summary>
    protected InfoLine AddNote()
    {
        var line = Panel.CreateTextInfo();
        line.HideValue();
        return line;
    }

    protected static string NameOf(int monsterId) => Config.MonsterList.Find(monsterId)?.Name;
}
