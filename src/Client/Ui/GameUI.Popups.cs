namespace Zererizoz.Client;

// The dialog, the toasts and what else all windows share.
public sealed partial class GameUI
{
    /// <summary>Tells something in front of everything else. Its one button closes it first and acts then.</summary>
    public void Alert(string message, string buttonText, Action action) =>
        ModalPanel.Instance().NewChoice(new() { question = message, button1Details = new() { buttonTitle = buttonText, action = action } });

    /// <summary>Asks something in front of everything else. Either button closes it; one without an action does no more.</summary>
    public void Confirm(string message, string buttonText1, string buttonText2, Action action1, Action action2) => ModalPanel.Instance().NewChoice(new()
    {
        question = message,
        button1Details = new() { buttonTitle = buttonText1, action = action1 },
        button2Details = new() { buttonTitle = buttonText2, action = action2 },
    });

    /// <summary>Asks a question that is answered with the usual yes or no.</summary>
    public void Confirm(string question, Action yes) => Confirm(question, Say("A03_BTN_011"), Say("A03_BTN_012"), yes, null);

    /// <summary>Acts at once, or asks first if the player may not want what it costs. The texts are keys.</summary>
    internal void AskIf(bool isDoubtful, string question, string yes, string no, Action act)
    {
        if (isDoubtful) Confirm(Say(question), Say(yes), Say(no), act, null);
        else act();
    }

    /// <summary>The player has been told that play ends here.</summary>
    internal bool IsSentAway => ModalPanel.Instance().OnScreen is { button1Details.action: var action } && action == GotoLogin;

    public void DisplayToastMessage(string message, ToastType type, ToastPosition position = ToastPosition.Top) => toasts.DispatchToast(message, type, position);

    /// <param name="lasts">whether it still stands; null if it goes after the usual time.</param>
    internal void TellStory(string message, Func<bool> lasts = null) => toasts.DispatchToast(message, ToastType.Story, ToastPosition.Bottom, lasts);

    public void DisplayToastMessage(string message, int type = 0, ToastPosition position = ToastPosition.Top) =>
        DisplayToastMessage(message, (ToastType)type, position);

    public void OnDisplayMessage(string message) => DisplayToastMessage(message, ToastType.Normal, ToastPosition.Center);

    /// <summary>Says a text of the game in a toast in the middle of the screen. What only our own realm would say is empty with others.</summary>
    public void Tell(string key, params object[] values)
    {
        if (Say(key, values) is { Length: > 0 } message) OnDisplayMessage(message);
    }

    /// <summary>Says a server's words, which stay for as long as it takes to read them, or until the player goes on.</summary>
    internal void TellAtLength(string message)
    {
        const float usual = ToastControl.ReadingTime, lettersASecond = 25;
        int letters = message.Length + message.Count(letter => letter >= '가'); // a Korean one is a whole syllable
        float begun = Clock.Now, reading = usual + letters / lettersASecond;
        int presses = App.Ui.Presses;
        toasts.DispatchToast(message, ToastType.Normal, ToastPosition.Center,
            () => Clock.Now < begun + (App.Ui.Presses == presses ? reading : usual));
    }

    /// <summary>Brings a panel that the player must answer before all windows and cards. Only toasts, the busy sign and the dialog stay before it.</summary>
    internal void BringToFront(SceneObject panel)
    {
        panel.SetParent(TopCanvas);
        panel.MoveLast();
        KeepToastsInFront();
    }

    /// <summary>Windows and cards may have come onto their canvas since the last one.</summary>
    internal void KeepToastsInFront()
    {
        foreach (string upper in (string[])["Toast Panel", "Loading", "Modal Panel"]) TopCanvas.Need(upper).MoveLast();
    }

    /// <summary>Closes everything.</summary>
    public void ClearPopup()
    {
        CloseWindows();
        BuffPanel.CloseBuffPopup();
    }

    internal void CloseWindows()
    {
        PopupCode = 0;
        PopupClear.Raise();
    }

    /// <summary>Whether the window is open already in which the player can get what he lacks.</summary>
    public bool CheckPopupControl(GetWay getway) => getway switch
    {
        GetWay.RedevevMine or GetWay.SpecialTraining or GetWay.VelmoriaGift => TrainingPopup != null,
        GetWay.SuppressionQuest or GetWay.DailyQuest => QuestPopup != null,
        _ => false,
    };

    public bool IsMenuActivated(int menuNo) => Config.MenuActivationList.Find(menuNo)?.IsMenuActivated ?? false;

    /// <summary>Whether a menu is open to the hero. If it isn't, he is told which main quest opens it.</summary>
    /// <param name="menuNo">0 for what is always open.</param>
    public bool MayEnter(int menuNo)
    {
        if (menuNo == 0 || IsMenuActivated(menuNo)) return true;
        if (Config.MenuActivationList.Find(menuNo) is { } menu) Tell("A03_TXT_388", menu.RequiredMainQuestId);
        else Log.Error($"The game data has no menu {menuNo}");
        return false;
    }

    /// <summary>Leads from one window to another, if that one's menu is open.</summary>
    public void ShortCut(int menuNo, Action close, Action open)
    {
        if (!MayEnter(menuNo)) return;
        close();
        open();
    }

    public void UpdateMenuActivationByQuest(bool playActivationEffect) => menuActivation.UpdateMenuActivationByQuest(playActivationEffect);

    /// <summary>A new menu or skill has the middle of the screen.</summary>
    internal bool IsPresentingNews => menuActivation.IsPresenting;
    internal bool IsNewsShown => menuActivation.IsShown;

    public void SwitchUICamera1(bool isEnabled) => UICamera1.Enabled = isEnabled;

    /// <summary>Shows a picture from the web.</summary>
    public static IEnumerator<Wait> LoadingBannerImageRoutine(Image banner, string url) => LoadPicture(url, picture =>
    {
        if (banner != null) banner.Sprite = picture;
    });

    /// <param name="arrived">hears nothing of a picture that can't be had.</param>
    public static IEnumerator<Wait> LoadPicture(string url, Action<Sprite> arrived)
    {
        var request = App.Current.Web.Get(url);
        yield return request;
        if (request.Error != null) Log.Info(request.Error);
        else if (PictureFile.Read(request.Data) is { } picture) arrived(new(url, picture));
    }

    internal static bool IsMenuOpen(string titleKey) => Config.MenuActivationList.Find(static menu => menu.TitleKey, titleKey)?.IsMenuActivated ?? false;

    /// <summary>Whether a toast stands in the middle of the screen.</summary>
    internal bool IsMiddleTaken => toasts.IsMiddleTaken;

    /// <summary>Moves a banner down until it is clear of other notices, and of buttons.</summary>
    internal void FindRoom(SceneObject banner) => toasts.FindRoom(banner, banner.Rectangle, banner.Rectangle.Width, direction: -1);

    public void ClearToastQueue(ToastPosition position) => toasts.ClearToastQueue(position);

    public IEnumerator<Wait> DisplayToastMessageWithDelay(string message)
    {
        yield return Wait.Seconds(2);
        OnDisplayMessage(message);
    }

    public void PlaySound(string sound)
    {
        if (!IsSceneChanging && App.Preferences.GetInt(PreferenceKeys.SfxSoundId, 1) != 0) SoundController.Instance.PlayGUISound(sound);
    }

    public void PlayButtonSound() => PlaySound("BTN");

    // --- Called by name only ---

    /// <summary>What was shown before the HUD was hidden.</summary>
    readonly List<SceneObject> PanelActivationList = [];

    /// <summary>Hides all of the HUD behind a black ground, until <see cref="PanelOn"/> shows it again.</summary>
    public void OpenPanelPopup(bool isTranslucence)
    {
        const byte translucent = 107;
        PanelOff();
        backdrop.Color = Color.Black.WithAlpha(isTranslucence ? translucent / 255f : 1);
        backdrop.Object.Active = true;
    }

    /// <summary>Has no effect: <see cref="PanelOn"/> shows the HUD again.</summary>
    public void ClosePanelPopup() { }

    /// <summary>
    /// Hides all of the HUD, and remembers what was shown. If it is hidden already, only what has come since goes too. The next scene brings
    /// it back.
    /// </summary>
    public void PanelOff()
    {
        backdrop.Object.Active = false;
        foreach (var panel in MainCanvas.Children.Where(panel => panel.Active))
        {
            PanelActivationList.Add(panel);
            panel.Active = false;
        }
    }

    public void PanelOn()
    {
        backdrop.Object.Active = false;
        foreach (var panel in PanelActivationList.Where(panel => panel != null)) panel.Active = true;
        PanelActivationList.Clear();
    }

    public void DestroyTarget(SceneObject obj) => obj.Destroy();
}
