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
        AskToLeave(leave, isReliable, isEncrypted);
    }

    /// <summary>Once, though the player presses in the moment in which his time is over.</summary>
    protected void AskToLeave(CommandBody leave, bool isReliable = true, bool isEncrypted = false) =>
        SendGenericCommand(leave, isReliable, isEncrypted, isOnce: true);
}
