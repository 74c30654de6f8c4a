namespace Zererizoz.Client;

/// <summary>The latest lines of the chat on the play screen.</summary>
public sealed partial class ChatControl : Behaviour
{
    /// <summary>A linked gear's owner, and its id.</summary>
    public readonly Signal<int, string> SendAccountHeroGearInfoEvent = new();

    /// <summary>The dungeon window's page, the kind of dungeon, and the party.</summary>
    public readonly Signal<int, int, long> JoinPartyEvent = new();

    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    public readonly Signal<string> PlaySound = new();
    public readonly Signal<int> InquiryCharacter = new();
}
