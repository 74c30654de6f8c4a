namespace Zererizoz.Client;

/// <summary>Shows what somebody says: his portrait, his name, and the words as he speaks them.</summary>
public sealed partial class NpcTalkDialogueControl : Behaviour
{
    const string Portraits = "gui_quests", UnknownPortrait = "npc_0002";

    [Child("PopupBackground/ImageNpc")] Image portrait;
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/TextContents/Viewport/Text")] Text m_scriptText;
    [Child("PopupBackground/ButtonNext")] Button next;
    [Child("PopupBackground/ButtonNext/Image")] SceneObject waiting;

    Continent m_continent;

    protected override void Wake() => m_continent = Config.ContinentList.Find(Config.SelectedPlayCharacter.ContinentId);

    /// <param name="nNpcId">somebody of the hero's continent; 0 for the hero.</param>
    public void ChangeNpcImage(int nNpcId)
    {
        var hero = Config.SelectedPlayCharacter;
        portrait.Sprite = nNpcId == 0
            ? Config.LoadBundleAsset<Sprite>(Portraits, $"npc_{hero.ParentHeroId}00{hero.FaceId}")
            : Config.LoadBundleAsset<Sprite>(Portraits, $"npc_{nNpcId:0000}") ?? Config.LoadBundleAsset<Sprite>(Portraits, UnknownPortrait);
        title.Content = nNpcId == 0 ? hero.Name : m_continent?.NpcList.Find(npc => npc.NpcId == nNpcId)?.Name;
    }

    /// <summary>Types a text into the empty line. Then the player can go on.</summary>
    public IEnumerator<Wait> TextOutput(string npcScript)
    {
        const int Group = 3;

        for (int from = 0; from < npcScript.Length; from += Group)
        {
            if (from > 0) yield return Wait.PhysicsStep;
            yield return Wait.PhysicsStep;
            m_scriptText.Content += npcScript[from..Math.Min(from + Group, npcScript.Length)];
        }
        if (npcScript == "") yield break;
        next.IsInteractable = true;
        waiting.Active = false;
    }
}
