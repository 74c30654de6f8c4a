namespace Zererizoz.Client;

// The controllers of the dungeons, as far as a hero needs them to get out.

public partial class DararTombController : InGameController
{
    public DararTombController(InGame view) : base(view) => Location = PlayerLocation.DararTomb;

    public void SendDararTombAbandon() => GiveUp(new DararTombAbandonCommandBody());
}

public partial class BossAnnihilationController : InGameController
{
    /// <summary>The names of all who have struck the boss, near or not.</summary>
    public readonly Dictionary<int, string> AttackerDic = [];

    public BossAnnihilationController(InGame view) : base(view) => Location = PlayerLocation.BossAnnihilation;

    public void SendBossAnnihilationExit() => GiveUp(new BossAnnihilationExitCommandBody());
}

public partial class TradeShipController : InGameController
{
    public TradeShipController(InGame view) : base(view) => Location = PlayerLocation.TradeShip;

    public void SendTradeShipAbandon() => GiveUp(new TradeShipAbandonCommandBody());
}

public partial class ActualTrainingController : InGameController
{
    public ActualTrainingController(InGame view) : base(view) => Location = PlayerLocation.ActualTraining;

    public void SendActualTrainingExit() => SendGenericCommand(new ActualTrainingExitCommandBody());
}

public partial class AbyssTowerController : InGameController
{
    public AbyssTowerController(InGame view) : base(view) => Location = PlayerLocation.AbyssTower;

    public void SendAbyssTowerExit() => SendGenericCommand(new AbyssTowerExitCommandBody());
}

public partial class FallenCityController : InGameController
{
    public FallenCityController(InGame view) : base(view) => Location = PlayerLocation.FallenCity;

    public void SendFallenCityAbandon() => GiveUp(new FallenCityAbandonCommandBody());
}

public partial class SecretChamberController : InGameController
{
    public SecretChamberController(InGame view) : base(view) => Location = PlayerLocation.SecretChamber;

    public void SendSecretChamberAbandon() => GiveUp(new SecretChamberAbandonCommandBody());
}

public partial class SkyDungeonController : InGameController
{
    public SkyDungeonController(InGame view) : base(view) => Location = PlayerLocation.SkyDungeon;

    public void SendSkyDungeonAbandon() => GiveUp(new SkyDungeonAbandonCommandBody());
}

public partial class InGameController
{
    public void StopAutoPlay()
    {
        if (GameUI.HasHero(out var control)) control.StopAuto(false);
    }

    protected void GiveUp(CommandBody leave, bool bReliable = true, bool bEncrypt = false)
    {
        StopAutoPlay();
        SendGenericCommand(leave, bReliable, bEncrypt);
    }
}
