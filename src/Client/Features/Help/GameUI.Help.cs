namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseHelpMessage() => NotBuilt();
    public void CloseHelpPopup() => NotBuilt();
    public void DisplayHelpMessage() => NotBuilt();
    public void DisplayHelpPopup() => NotBuilt();
    public void OnCloseHelpPopup() => NotBuilt();
    public void OpenHelpPopup() => NotBuilt();
    public void StartHelpDuration() => NotBuilt();
    public void StartHelpInterval() => NotBuilt();
    public void StartHelpMessage(int nType) => NotBuilt();
    public void StartMarquee() => NotBuilt();
    public void StopHelpAllRoutine() => NotBuilt();
    public void StopHelpRoutine() => NotBuilt();
}
