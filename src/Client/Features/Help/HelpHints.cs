namespace Zererizoz.Client;

/// <summary>
/// Hints that fit the hero's level or quest. A small friend brings one up again and again, until the player has read it, has
/// outgrown it or wants no help.
/// </summary>
public sealed partial class HelpHints : HudBehaviour
{
    static readonly Window<PopupHelpControl> HelpWindow = new("gui_system", "PanelPopupHelp") { CloseButtons = [] };

    [Child("Canvas/PanelGame/HelpMessage")] SceneObject helpMessage;
    [Child("Canvas/PanelGame/HelpMessage/ImageMask/Text")] Text hint;
    [Child("Canvas/PanelGame/HelpMessage/InfoPeng")] Animator helpFriend;

    /// <summary>The hint that is due; -1 for none.</summary>
    int shownEntryId = -1;

    /// <summary>The hero's level when a hint for it was last looked for.</summary>
    int lastLevel;

    Routine intervalRoutine, durationRoutine;

    public PopupHelpControl HelpPopup => Ui.Find(HelpWindow);

    bool WantsNoHelp => App.Preferences.GetInt(PreferenceKeys.ShowHelp) != 0;

    protected override void Wake()
    {
        lastLevel = Hero.TotalLevel;
        helpMessage.Get<Button>().Clicked.On(this, DisplayHelpPopup);
        On(helpMessage, "InfoPeng", DisplayHelpPopup);
    }

    /// <param name="change">what has changed, as a <see cref="HintCause"/>.</param>
    public void StartHelpMessage(int change)
    {
        RememberHelp();
        if (WantsNoHelp)
        {
            StopHelpAllRoutine();
            return;
        }
        var entry = change switch
        {
            HintCause.Level => FindForLevel(),
            HintCause.MainQuest => Config.HelpEntryList.Find(help => help.Type == HintCause.MainQuest && help.RequiredMainQuestId == Hero.MainQuestId),
            _ => null,
        };
        if (entry == null)
        {
            if (Config.HelpEntryList.Find(shownEntryId) is { IsOutgrown: true } current && current.Type == change) ForgetHelp();
            return;
        }
        StopHelpAllRoutine();
        shownEntryId = entry.EntryId;
        intervalRoutine = Run(StartHelpInterval);
    }

    /// <summary>A quest may lift the hero by several levels at once, and between quests he rises unseen.</summary>
    HelpEntry FindForLevel()
    {
        int level = Hero.TotalLevel, before = Math.Min(lastLevel, level - 1);
        lastLevel = level;
        return Config.HelpEntryList.Where(help => help.Type == HintCause.Level && help.RequiredHeroLevel > before && help.RequiredHeroLevel <= level && !help.IsOutgrown)
            .MaxBy(help => help.RequiredHeroLevel);
    }

    /// <summary>The choice is on file from the first hint on.</summary>
    void RememberHelp() => App.Preferences.SetDefault(PreferenceKeys.ShowHelp, 0);

    void ForgetHelp()
    {
        shownEntryId = -1;
        StopHelpAllRoutine();
    }

    // --- The rhythm ---

    IEnumerator<Wait> StartHelpInterval()
    {
        while (true)
        {
            durationRoutine?.Stop();
            if (HelpPopup == null) durationRoutine = Run(StartHelpDuration);
            yield return Wait.Seconds(Config.GameConfig.HelpDisplayInterval);
            if (!WantsNoHelp) continue;
            StopHelpAllRoutine();
            yield break;
        }
    }

    /// <summary>Only the time counts in which the player can press it. A quest, too, begins with a talk and new menus.</summary>
    IEnumerator<Wait> StartHelpDuration()
    {
        DisplayHelpMessage();
        for (float seconds = 0; seconds < Config.GameConfig.HelpDisplayDuration; seconds += Ui.CanBeSpokenTo ? Clock.FrameLength : 0) yield return Wait.Frame;
        CloseHelpMessage();
    }

    void DisplayHelpMessage()
    {
        if (Config.HelpEntryList.Find(shownEntryId) is not { } entry)
        {
            StopHelpAllRoutine();
            return;
        }
        hint.Content = entry.Title;
        helpMessage.Active = true;
        bool waves = Chance.Next(2) == 1;
        helpFriend.Set("Idle", !waves);
        helpFriend.Set("Hand", waves);
    }

    void CloseHelpMessage()
    {
        durationRoutine?.Stop();
        durationRoutine = null;
        helpMessage.Active = false;
    }

    void StopHelpRoutine()
    {
        intervalRoutine?.Stop();
        durationRoutine?.Stop();
        intervalRoutine = durationRoutine = null;
    }

    void StopHelpAllRoutine()
    {
        StopHelpRoutine();
        CloseHelpMessage();
        CloseHelpPopup();
    }

    // --- The window ---

    /// <summary>The player wants to know more.</summary>
    public void DisplayHelpPopup()
    {
        RememberHelp();
        if (WantsNoHelp || shownEntryId <= 0) return;
        StopHelpRoutine();
        CloseHelpMessage();
        OpenHelpPopup();
        if (HelpPopup != null) HelpPopup.DisplayHelp(shownEntryId);
    }

    public void OpenHelpPopup() => Ui.Open(HelpWindow, window =>
    {
        Log.Info("OpenHelpPopup");
        window.HelpConfirm.On(this, OnCloseHelpPopup);
        On(window.Object, "PopupBackground/ButtonClose", OnCloseHelpPopup);
    });

    /// <summary>The player has read it, and isn't told again.</summary>
    void OnCloseHelpPopup() => ForgetHelp();

    void CloseHelpPopup() => Ui.Close(HelpWindow);

    // --- The names by which others know them ---

    public PopupHelpControl m_popHelpCtrl => HelpPopup;

    // --- Called by name only ---

    /// <summary>The hint runs through its line from right to left, again and again.</summary>
    public IEnumerator<Wait> StartMarquee()
    {
        const float step = 1.5f;
        var line = hint.Object;
        float start = line.Parent.Rectangle.Width;
        while (true)
        {
            float x = line.LocalPosition.X;
            line.LocalPosition = new(x > -line.Rectangle.Width ? x - step : start, 0, 0);
            yield return Wait.Frame;
        }
    }
}
