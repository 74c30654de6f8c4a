namespace Zererizoz.Client;

/// <summary>What somebody says in a scene of the story. The next one speaks in the same window.</summary>
public sealed partial class StoryTalkControl : TalkBox
{
    /// <summary>The player wants to hear the next one.</summary>
    public bool IsRead { get; private set; }

    public void Show(int npcId, string line)
    {
        IsRead = false;
        Say(Speaker.Of(npcId), line, atOnce: 0, perStep: 3);
    }

    public override void OnNextScript() => IsRead = true;
}
