using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>The reward hub opens with every scene while the day's spin waits. This closes it again before it is seen, for tests of other things.</summary>
sealed class HubDismissal
{
    bool wasEntering;

    public bool IsOn { get; set; } = true;

    public void Watch(App app) => app.Each(Phase.Layout, () =>
    {
        var ui = GameUI.Inst;
        if (IsOn && wasEntering && ui != null && ui.m_popRewardCtrl != null)
        {
            if (ui.m_nPopup == (int)GameUI.Popup.EventLogin) ui.m_nPopup = 0;
            ui.CloseRewardPopup();
        }
        wasEntering = ui != null && GameUI.IsUnanswered(ClientCommandName.kCommand_HeroLogin);
    });
}
