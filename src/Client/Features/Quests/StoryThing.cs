namespace Zererizoz.Client;

/// <summary>
/// Something that stands in a land for a part of the story only. The hero whose deed brings it sees and hears it come, and stops to look.
/// </summary>
public sealed partial class StoryThing : Behaviour
{
    const float SecondsToLook = 2.5f, SecondsOfLight = 4;

    /// <summary>The main quest with whose deed it comes; 0 if it is there from the beginning.</summary>
    [Setting] public int From { get; set; }

    /// <summary>The main quest with whose deed it goes; 0 if it stays.</summary>
    [Setting] public int Until { get; set; }

    /// <summary>A text's key. What says nothing comes unseen.</summary>
    [Setting] public string Says { get; set; }

    [Setting] public string Sounds { get; set; }

    /// <summary>One of the common effects.</summary>
    [Setting] public string Shines { get; set; }

    [Child("Thing")] SceneObject thing;
    bool hidesHud;

    /// <summary>A land that is only looked at has no hero, and shows everything.</summary>
    bool IsTime => Hero == null || IsDone(From) && (Until == 0 || !IsDone(Until));

    static bool IsDone(int questId) =>
        Hero.MainQuest is not { } quest || quest.MainQuestId > questId || quest.MainQuestId == questId && quest.IsMet;

    protected override void Wake() => thing.Active = IsTime;

    protected override void Frame()
    {
        if (thing.Active == IsTime) return;
        thing.Active = !thing.Active;
        if (thing.Active && Says != null && GameUI.HasHero(out var control)) Run(Appear, control);
    }

    IEnumerator<Wait> Appear(PlayerControl control)
    {
        control.StopAutoMoveResetPath(); // his quest goes on when the camera has come back
        control.Face(Position);
        var view = InGameController.Inst.View;
        float seconds = view.cameraControl.LookAction(control.Object, Object, SecondsToLook);
        if (Shines != null) view.PlayCommonEffect(Shines, Position, Object.Rotation, SecondsOfLight);
        if (Sounds != null) SoundController.Instance.PlayPlayerSound(Sounds);
        Ui.DisplayToastMessage(Say(Says), ToastType.Story, GameUI.ToastPosition.Bottom);
        ShowHud(false);
        yield return Wait.Seconds(seconds);
        ShowHud(true);
    }

    void ShowHud(bool isShown)
    {
        hidesHud = !isShown;
        Ui.SwitchUICamera1(isShown);
    }

    /// <summary>The hero may be taken elsewhere while he looks.</summary>
    protected override void Hidden()
    {
        if (hidesHud) ShowHud(true);
    }
}
