namespace Zererizoz.Client;

/// <summary>Shows what somebody says: his portrait, his name, and the words as he speaks them.</summary>
public sealed partial class NpcTalkDialogueControl : Behaviour
{
    [Child("PopupBackground/ImageNpc")] Image portrait;
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/TextContents/Viewport/Text")] Text speech;
    [Child("PopupBackground/ButtonNext")] Button next;
    [Child("PopupBackground/ButtonNext/Image")] SceneObject waiting;

    // --- Called by name only ---

    /// <inheritdoc cref="Speaker.Of"/>
    public void ChangeNpcImage(int npcId) => (title.Content, portrait.Sprite) = Speaker.Of(npcId);

    /// <summary>Types a text into the empty line. Then the player can go on.</summary>
    public IEnumerator<Wait> TextOutput(string npcScript)
    {
        const int group = 3;

        for (int from = 0; from < npcScript.Length; from += group)
        {
            if (from > 0) yield return Wait.PhysicsStep;
            yield return Wait.PhysicsStep;
            speech.Content += npcScript[from..Math.Min(from + group, npcScript.Length)];
        }
        if (npcScript == "") yield break;
        next.IsInteractable = true;
        waiting.Active = false;
    }
}
