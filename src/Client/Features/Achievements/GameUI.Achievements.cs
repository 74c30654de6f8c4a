namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseAchievePopup() => NotBuilt();
    public void CloseHonorPopup() => NotBuilt();
    public void OnCloseAchievePopup() => NotBuilt();
    public void OnCloseHonorPopup() => NotBuilt();
    public void OpenAchievePopup(int nDv) => NotBuiltWindow();
    public void OpenHonorPopup() => NotBuiltWindow();
}
