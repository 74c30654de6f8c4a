namespace Zererizoz.Client;

public sealed partial class GameUI
{
    [Child(".")] public HelpHints HelpHints { get; private set; }
    public void StartHelpMessage(int nType) => HelpHints.StartHelpMessage(nType);

    // --- Called by name only ---

    public IEnumerator<Wait> StartMarquee() => HelpHints.StartMarquee();
}
