namespace Zererizoz.Client;

/// <summary>A hint with its picture.</summary>
public sealed partial class PopupHelpControl : Behaviour
{
    public readonly Signal HelpConfirm = new();

    public void DisplayHelp(int nEntryId) => NotBuilt();
}
