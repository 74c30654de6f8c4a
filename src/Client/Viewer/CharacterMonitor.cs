namespace Zererizoz.Client;

/// <summary>
/// The view of the character viewer, a developer's scene that nothing in the game leads to. It shows one hero or monster at
/// a time. Until its controller has fetched all that the game would, only the console line is seen.
/// </summary>
public sealed partial class CharacterMonitor : View
{
    public const string SceneName = nameof(CharacterMonitor);

    [Child("Canvas/ConsoleView/Text")] Text console;
    [Child("Canvas/LeftTopPanel")] SceneObject leftTopPanel;

    CharacterMonitorController controller;

    protected override void Wake()
    {
        Config.SetCharacterMonitorFont();
        leftTopPanel.Active = parameterPanel.Active = false;
        PeerEngine.UseExistingOrCreateNewPeerEngine("", "");
        Controller = controller = new(this);
    }

    public void LogDebug(string message)
    {
        Write(message, Color.White);
        Log.Info(message);
    }

    public void LogError(string message)
    {
        Write(message, new(255, 0, 0));
        Log.Error(message);
    }

    void Write(string message, Color color) => (console.Content, console.Color) = (message, color);
}
