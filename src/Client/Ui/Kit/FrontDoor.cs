namespace Zererizoz.Client;

/// <summary>The lock on a large button of a front menu.</summary>
public sealed partial class FrontDoor : Behaviour, IWakesFirst
{
    [Child("Dim")] SceneObject dim;
    [Child("ImageLock")] SceneObject padlock;
    [Child("ImageLock/Text")] Text condition;

    /// <param name="menuNo">the menu that must be open; 0 for none.</param>
    public void ShowLock(int menuNo)
    {
        dim.Active = padlock.Active = menuNo != 0 && !Ui.IsMenuActivated(menuNo);
        condition.Content = Say("A10_TXT_115", Config.MenuActivationList.Find(menuNo)?.RequiredMainQuestId);
    }
}
