namespace Zererizoz.Client;

public sealed partial class PopupTrainingControl : Behaviour
{
    public void DisplayMenuPage(int num) => NotBuilt();
    public void SetMark(bool isActive, int toggleIndex) => NotBuilt();
    public void SetMarkButtonMenu(bool isActive, int toggleIndex, int buttonIndex) => NotBuilt();
}
