namespace Zererizoz.Client;

/// <summary>The view of the mine.</summary>
public sealed partial class RedevevMineView : InGame
{
    protected override InGameController NewController() => new RedevevMineController(this);

    protected override void Wake()
    {
        base.Wake();
        RedevevMineController.Inst.SendRedevevMineEnter();
    }

    protected override void Start()
    {
        base.Start();
        gameUI.RegisterHandlers(Controller);
        Initialize();
    }

    void Initialize() => NotBuilt();
    public void StartMiningProgress(float duration) => NotBuilt();
    public void ClearMiningProgress() => NotBuilt();
}

/// <summary>The mine: the way in and out, and the own hero's work at a crater.</summary>
public sealed class RedevevMineController : InGameController
{
    int m_nArrangeId; // of the crater that the hero asked for last

    public RedevevMineController(InGame view) : base(view)
    {
        Location = PlayerLocation.RedevevMine;
        AddHandlers(this);
        Character.InDungeonInfo.Set(PlayerLocation.RedevevMine, 1, 1);
        (Character.AutoQuest, Character.AutomoveContinentId) = (false, -1);
        view.FollowBackCamera(false);
    }

    /// <summary>None in every other scene.</summary>
    public static new RedevevMineController Inst => InGameController.Inst as RedevevMineController;

    RedevevMineView Mine => (RedevevMineView)_view;

    void Send(CommandBody body) => SendGenericCommand(body, bReliable: false, bEncrypt: true);

    // --- In and out ---

    public void SendRedevevMineEnter() => Send(new RedevevMineEnterCommandBody());

    public void ReceiveRedevevMineEnter(RedevevMineEnterResponseBody response)
    {
        ReceiveEnterPlayer(response.myAccountHero, response.accountHeroes, null, null);
        CreateCraters(response);
    }

    void CreateCraters(RedevevMineEnterResponseBody response) => NotBuilt();

    public void SendRedevevMineExit() => GiveUp(new RedevevMineExitCommandBody(), bReliable: false, bEncrypt: true);

    public void HandleRedevevMineExit(int continentId, int hp)
    {
        Ui.UpdateAssignSet(false);
        Character.Hp = Character.HpBar = hp;
        Ui.Run(Ui.LoadScene, FieldScene.Of(continentId));
    }

    // --- Mining ---

    public void SendRedevevMineMiningStart(int nArrangeId, long lnInstanceId)
    {
        m_nArrangeId = nArrangeId;
        Send(new RedevevMineMiningStartCommandBody { mineralInstanceId = lnInstanceId });
    }

    public void SendRedevevMineMiningComplete(long lnInstanceId) => Send(new RedevevMineMiningCompleteCommandBody { mineralInstanceId = lnInstanceId });

    public void ReceiveRedevevMineMiningStart()
    {
        FindPlayer().playerControl.StartSmokeCollect();
        Mine.StartMiningProgress(Config.RedevevMine.MineralAt(m_nArrangeId).MiningDuration + 1);
    }

    public void ReceiveRedevevMineMiningComplete(RedevevMineMiningCompleteResponseBody body)
    {
        Character.MagicPowder += body.minedMagicPowder;
        Character.OwnGold += body.minedOwnGold;
        Character.OwnDia += body.minedOwnDia;
        FindPlayer().playerControl.CompleteSmokeCollect();
        Mine.ClearMiningProgress();
        ShowYield(body);
    }

    /// <summary>The toasts, the empty crater, the day's count and the experience.</summary>
    void ShowYield(RedevevMineMiningCompleteResponseBody body) => NotBuilt();
}

// --- Messages ---

sealed class RedevevMineEnterHandler(RedevevMineController mine)
    : ReplyHandler<RedevevMineEnterResponseBody>(mine.ReceiveRedevevMineEnter, refused: _ => mine.MovePrevScene());

sealed class RedevevMineExitHandler(RedevevMineController mine)
    : ReplyHandler<RedevevMineExitResponseBody>(body => mine.HandleRedevevMineExit(body.continentId, body.hp));

sealed class RedevevMineMiningStartHandler(RedevevMineController mine) : ReplyHandler<RedevevMineMiningStartResponseBody>(mine.ReceiveRedevevMineMiningStart);

sealed class RedevevMineMiningCompleteHandler(RedevevMineController mine)
    : ReplyHandler<RedevevMineMiningCompleteResponseBody>(mine.ReceiveRedevevMineMiningComplete);
