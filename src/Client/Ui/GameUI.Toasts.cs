namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ClearAllHUDs() => NotBuilt();
    public void ClearToastQueue(ToastPosition position) => NotBuilt();
    public void DisplayToastMessageWithDelay(string sMsg) => NotBuilt();
    public void PlayButtonSound() => NotBuilt();
    public void PlaySound(string sDv) => NotBuilt();
}
