namespace Zererizoz.Client;

// What a mode needs to let its hero out.
public partial class InGameController
{
    public void StopAutoPlay()
    {
        if (GameUI.HasHero(out var control)) control.StopAuto(false);
    }

    protected void GiveUp(CommandBody leave, bool isReliable = true, bool isEncrypted = false)
    {
        StopAutoPlay();
        SendGenericCommand(leave, isReliable, isEncrypted);
    }
}
