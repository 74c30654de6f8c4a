using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

static class PlayScreen
{
    /// <summary>Adds the play screen alone: it shows what it is told, and begins nothing by itself.</summary>
    public static GameUI AddPlayScreen(this App app)
    {
        app.AddBuiltBundle("gui_game");
        app.Components.Add(new Client.ComponentList());
        app.Resources = app.Bundles.OpenFile(BuiltContent.Resources);
        app.Resources.Load<SceneFile>("gameui/GameUI").ToTemplate().Copy();
        var ui = GameUI.Inst;
        (ui.Enabled, ui.LoadingCtrl.Object.Active) = (false, false);
        ui.Overheads.LoadHudTemplates();
        ui.BuffPanel.LoadBuffTemplates();
        return ui;
    }
}
