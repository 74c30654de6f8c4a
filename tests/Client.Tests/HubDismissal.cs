using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>
/// The reward hub greets a hero on each entry while the day's spin waits, and then a package is offered. For tests of other things, the player has seen
/// both already.
/// </summary>
sealed class HubDismissal
{
    public bool IsOn { get; set; } = true;

    public void Watch(App app) => app.Each(Phase.Layout, () =>
    {
        if (!IsOn || GameUI.Inst == null) return;
        GameUI.Inst.Greetings.End(GameUI.RewardWindow);
        GameUI.Inst.Greetings.End(GameUI.PackageWindow);
    });
}
