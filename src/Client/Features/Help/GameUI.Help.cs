/*
 * Gives access to HelpHints and forwards StartMarquee to it.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    [Child(".")] public HelpHints HelpHints { get; private set; }

    // --- Called by name only ---

    public IEnumerator<Wait> StartMarquee() => HelpHints.StartMarquee();
}
