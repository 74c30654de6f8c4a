namespace Zererizoz.Client;

public enum ToastType { Normal = 0, Skill = 2, Exp = 4, BattlePower = 5, SetOption = 6 }

/// <summary>Shows short messages, one after the other at each place.</summary>
public sealed partial class ToastControl : Behaviour
{
    public void DispatchToast(string message, ToastType type, GameUI.ToastPosition position) => NotBuilt();
}
