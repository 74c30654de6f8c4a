namespace Zererizoz.Client;

/// <summary>A talk, line by line: who speaks, the words as they come, and a button that works once they are all there.</summary>
public abstract partial class TalkBox : Behaviour
{
    [Child("PopupBackground/ImageNpc")] Image portrait;
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/TextContents/Viewport/Text")] Text words;
    [Child("PopupBackground/ButtonNext")] Button next;
    [Child("PopupBackground/ButtonNext/Image")] SceneObject waiting;

    /// <summary>The player has read the line.</summary>
    public abstract void OnNextScript();

    protected override void Wake() => next.Clicked.On(this, OnNextScript);

    /// <param name="atOnce">how many letters stand there from the start.</param>
    /// <param name="perStep">how many come with each step of the physics, which is as long on every machine.</param>
    protected void Say(Speaker speaker, string line, int atOnce, int perStep)
    {
        (title.Content, portrait.Sprite) = speaker;
        StopRoutines();
        Run(Spell(line, atOnce, perStep));
    }

    IEnumerator<Wait> Spell(string line, int atOnce, int perStep)
    {
        (next.IsInteractable, waiting.Active) = (false, true);
        for (int shown = atOnce; shown < line.Length; shown += perStep)
        {
            words.Content = line[..shown];
            yield return Wait.PhysicsStep;
        }
        words.Content = line;
        (next.IsInteractable, waiting.Active) = (true, false);
    }
}
