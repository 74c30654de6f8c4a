namespace Zererizoz.Client;

// Whom the hero may attack in the field.
public partial class GameUIController
{
    public void SendSetPvpMode(int pvpModeId) => SendGenericCommand(new SetPvpModeCommandBody { pvpModeId = pvpModeId });

    public void ResponseSetPvpMode()
    {
        int old = Hero.PvpModeId;
        Hero.PvpModeId = Request<SetPvpModeCommandBody>().pvpModeId;
        Ui.PvpModePanel.UpdatePvpModeButton();
        var player = InGameController.Inst.FindPlayer();
        if (player != null) (player.IsAttackedByHero, player.AttackerId) = (false, 0);
        Toast("A02_TXT_126", Config.PvpModeList.Find(old)?.Name, Config.PvpModeList.Find(Hero.PvpModeId)?.Name);
    }

    public void SetPvpModeFail()
    {
        if (!Config.ListSendedCommands.IsAskedAnew) Ui.PvpModePanel.RestorePvpMode();
    }
}

sealed class SetPvpModeHandler(GameUIController ui) : ReplyHandler<SetPvpModeResponseBody>(ui.ResponseSetPvpMode, refused: _ => ui.SetPvpModeFail());
