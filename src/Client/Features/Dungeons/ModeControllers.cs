/*
 * Lets a hero give up certain dungeons. Each controller sets its Location when built and hands its
 * own abandon command to the shared GiveUp, which stops auto play and then sends it.
 */
namespace Zererizoz.Client;

// The controllers of the dungeons, as far as a hero needs them to get out.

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
        // With no hero at hand there is nothing to stop, and GiveUp still goes on to send its
        // command.
        if (GameUI.HasHero(out var control)) control.StopAuto(false);
    }

    protected void GiveUp(CommandBody leave, bool bReliable = true, bool bEncrypt = false)
    {
        // Comes first, so that auto play is off before the command goes out.
        StopAutoPlay();
        SendGenericCommand(leave, bReliable, bEncrypt);
    }
}
