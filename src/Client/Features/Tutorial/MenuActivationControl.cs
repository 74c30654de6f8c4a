namespace Zererizoz.Client;

/// <summary>Shows the menus that the main quest has opened so far, and presents each new one.</summary>
public sealed partial class MenuActivationControl : Behaviour
{
    public readonly Signal OnMenuActivationComplete = new();

    /// <summary>Whether daily and suppression quests are open.</summary>
    public readonly Signal<bool, bool> OnUpdateSubQuest = new();

    public readonly Signal<bool> OnUpdateCanFlying = new();
    public readonly Signal<bool> OnUpdatePetRiding = new();
    public readonly Signal PopupClearEvent = new();

    public void UpdateMenuActivationByQuest(bool playActivationEffect)
    {
        NotBuilt();
        if (playActivationEffect) OnMenuActivationComplete.Raise();
    }

    public void UpdateMenuActivationByLevel() => NotBuilt();
    public void CloseMenuActivationAlert() => NotBuilt();
}
