/*
 * Ties the death screen's tips, goals and panel to the main interface.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    [Child(".")] public DeathTips DeathTips { get; private set; }
    [Child(".")] public DeathGoals DeathGoals { get; private set; }
    [Child(".")] public DeathPanel DeathPanel { get; private set; }
}
