namespace Zererizoz.Client;

/// <summary>The chat in full.</summary>
public sealed partial class PopupChatControl : Behaviour
{
    public void GoDirectWhisper(string sName) => NotBuilt();
}
