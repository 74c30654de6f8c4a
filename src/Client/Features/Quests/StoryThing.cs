using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Something that stands in a land for a part of the story only. The hero whose deed brings it sees and hears it come, and stops to look.
/// If it has <see cref="StoryStep"/>s, he looks until they are over.
/// </summary>
public sealed partial class StoryThing : Behaviour
{
    const float SecondsToLook = 2.5f, SecondsOfLight = 4, SoundsEvery = 4;

    /// <summary>In metres. Who comes back sees it from no farther away.</summary>
    const float InSight = 20;

    /// <summary>The main quest with whose deed it comes; 0 if it is there from the beginning.</summary>
    [Setting] public int From { get; set; }

    /// <summary>The main quest with whose deed it goes; 0 if it stays.</summary>
    [Setting] public int Until { get; set; }

    /// <summary>The main quest that it stays for, until that one is handed in; 0 if it doesn't go then.</summary>
    [Setting] public int Through { get; set; }

    /// <summary>A text's key. What says nothing comes unseen.</summary>
    [Setting] public string Says { get; set; }

    /// <summary>Heard with its coming; again and again from what says nothing.</summary>
    [Setting] public string Sounds { get; set; }

    /// <summary>One of the common effects.</summary>
    [Setting] public string Shines { get; set; }

    [Child("Thing")] SceneObject thing;
    bool hidesHud, isTold, isMissed;
    Routine scene;
    float nextSound;

    /// <summary>A land that is only looked at has no hero, and shows everything. To another server's quests the story has nothing to say.</summary>
    bool IsTime => Hero == null || Config.Dic.TellsStory && IsDone(From) && (Until == 0 || !IsDone(Until)) && (Through == 0 || !IsHandedIn(Through));

    static bool IsDone(int questId) => IsHandedIn(questId) || Hero.MainQuest.MainQuestId == questId && Hero.MainQuest.IsMet;
    static bool IsHandedIn(int questId) => Hero.MainQuest is not { } quest || quest.MainQuestId > questId;

    protected override void Wake()
    {
        // The hero may have been taken away, or the game closed, in the middle: until he hands his quest in, it comes once more for him.
        isMissed = Says != null && Hero?.MainQuest is { IsMet: true } quest && quest.MainQuestId == From;
        LetFade();
        thing.Active = IsTime && !isMissed;
    }

    /// <summary>What can come between the camera and the hero becomes see-through, as all other large things of a land do.</summary>
    void LetFade()
    {
        const float overhead = 2.5f, narrow = 1;
        var (low, high) = (Vector3.Zero, Vector3.Zero);
        foreach (var part in thing.GetInChildren<ModelPart>(hidden: true))
            if (part.Mesh is { } mesh) (low, high) = (Vector3.Min(low, mesh.Lowest), Vector3.Max(high, mesh.Highest));
        var size = (high - low) * thing.WorldScale;
        if (size.Y < overhead || size.X < narrow) return;
        thing.Layer = Layers.CullFar;
        var box = thing.Add<BoxCollider>();
        (box.Center, box.Size) = ((low + high) / 2, high - low);
        thing.Add<SemiTransparentProp>();
    }

    protected override void Frame()
    {
        if (Says == null && Sounds != null && thing.Active && Clock.Now > nextSound)
        {
            SoundController.Instance.PlayPlayerSoundFalloff(Sounds, Position);
            nextSound = Clock.Now + SoundsEvery;
        }
        if (scene is { IsRunning: true } || thing.Active == IsTime) return;
        if (Hero.MainQuest == null) return; // who came for the story's end stays until the hero leaves
        if (!GameUI.HasHero(out var control)) return;
        thing.Active = !thing.Active;
        if (!thing.Active || Says == null || isTold) return;
        isTold = true;
        if (isMissed && Vector3.Distance(control.Position, Position) > InSight) return;
        scene = Run(Appear, control);
    }

    IEnumerator<Wait> Appear(PlayerControl control)
    {
        var steps = Object.GetInChildren<StoryStep>();
        if (steps.Exists(step => step.Does == StoryStep.Appear)) thing.Active = false;
        if (IsLoading) // he has been brought here
        {
            ShowHud(false); // so that nobody speaks to him first
            yield return Wait.While(() => IsLoading);
            ShowHud(true); // windows that greet him lie in it
        }
        while (Ui.HasWindows) // the player is reading
        {
            Ui.IsMovable = false;
            yield return Wait.Frame;
        }
        control.StopAutoMoveResetPath(); // his quest goes on when the camera has come back
        control.Face(Position);
        ShowHud(false);
        Tell(Says, Sounds, Shines, Object);
        if (steps.Count > 0)
        {
            var story = new StoryScene(thing, InGameController.Inst.FindPlayer());
            Ui.OfferToSkip();
            var play = Run(story.Play(steps));
            yield return Wait.While(() => play.IsRunning && Ui.CanSkip);
            play.Stop();
            Ui.CloseSkip();
            foreach (var wait in story.End()) yield return wait;
        }
        else
        {
            InGameController.Inst.View.cameraControl.LookAction(control.Object, Object, zoom: 0.1f, Wait.Seconds(SecondsToLook));
            yield return Wait.Seconds(SecondsToLook + 2 * CameraControl.SecondsToReturn);
        }
        ShowHud(true);
    }

    static bool IsLoading => Ui.IsSceneChanging || Ui.LoadingScreen.IsLoadingActiveSelf;

    /// <param name="shines">comes from there.</param>
    internal static void Tell(string says, string sounds, string shines, SceneObject at)
    {
        if (shines != null) InGameController.Inst.View.PlayCommonEffect(shines, at.Position, at.Rotation, SecondsOfLight);
        if (sounds != null) SoundController.Instance.PlayPlayerSound(sounds);
        if (says != null) Ui.TellStory(Say(says));
    }

    void ShowHud(bool isShown)
    {
        hidesHud = !isShown;
        Ui.SwitchUICamera1(isShown);
    }

    /// <summary>The hero may be taken elsewhere while he looks.</summary>
    protected override void Hidden()
    {
        if (!hidesHud) return;
        ShowHud(true);
        Ui.CloseStoryTalk();
        Ui.CloseSkip();
    }
}
