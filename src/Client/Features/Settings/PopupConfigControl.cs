using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

/// <summary>The options: the frame with its tabs, and the notice that its pages share. Each page has a file of its own.</summary>
public sealed partial class PopupConfigControl : Behaviour
{
    const string Bundle = "gui_system";
    const int AccountMenu = 0, SoundGraphicMenu = 1, DenyMenu = 2, PushAlarmMenu = 3;

    /// <summary>True silences the music.</summary>
    public readonly Signal<bool> MuteBGMSound = new();

    /// <summary>What is refused, or no longer: 0 parties, 1 whispers, 2 trades, 3 duels.</summary>
    public readonly Signal<int, bool> GamePreferencesSetting = new();

    /// <summary>Push notices at all, for training time, for the ranking, for mail.</summary>
    public readonly Signal<IReadOnlyList<bool>> AccountPreferencesSetting = new();

    /// <summary>1 the home page, 2 customer service, 3 a coupon.</summary>
    public readonly Signal<int> GoLink = new();

    public readonly Signal ClosePopupEvent = new();

    [Child("PopupBackground")] SceneObject background;
    [Child("PopupBackground/MenuList")] SceneObject menuList;
    [Child("Popup")] SceneObject dialogs;

    readonly WindowPart<AlarmDialog> alarmDialog = new(Bundle, "AlarmPopup");

    Toggle[] menus;
    int shownMenu = -1;

    static bool IsPublishers => Config.ServiceMode == EnServiceMode.Rirarovev;

    Preferences Preferences => App.Preferences;

    protected override void Wake()
    {
        SetDefaults();
        menus = [.. menuList.GetInChildren<Toggle>(hidden: true)];
        menus.OnChanged(this, OnValueChangedMenu);
        menus[AccountMenu].IsOn = true;
    }

    void SetDefaults()
    {
        Preferences.SetDefault(BackgroundSoundId, 1);
        Preferences.SetDefault(SfxSoundId, 1);
        Preferences.SetDefault(QualityLevelId, Math.Clamp(App.Display.Quality, 0, 3));
        foreach (string off in (string[])[NotLoadingEffectId, NotLoadingUserId, NotLoadingMyPetId, ShowHelp, ViewAdsInPlayerSetting])
            Preferences.SetDefault(off, 0);
    }

    // --- The tabs ---

    public void OnValueChangedMenu(bool value, int index)
    {
        if (!value || index == shownMenu) return;
        shownMenu = index;
        foreach (var (number, menu) in menus.Index()) menu.Caption.Get<Outline>().Enabled = number == index;
        accountPage.Hide();
        soundGraphicPage.Hide();
        denyPage.Hide();
        pushAlarmPage.Hide();
        ShowPage();
    }

    void ShowPage()
    {
        switch (shownMenu)
        {
            case AccountMenu: accountPage.Show(background, PrepareAccount); break;
            case SoundGraphicMenu: ShowSoundAndGraphics(soundGraphicPage.Show(background, PrepareSoundAndGraphics)); break;
            case DenyMenu: ShowRefusals(denyPage.Show(background, PrepareRefusals)); break;
            case PushAlarmMenu: ShowNotices(pushAlarmPage.Show(background, PrepareNotices)); break;
        }
    }

    // --- The notice ---

    void OpenAlarm(string textKey) => alarmDialog.Show(dialogs, PrepareAlarm).Message.Content = Say(textKey);

    void PrepareAlarm(AlarmDialog dialog)
    {
        dialog.Ok.Clicked.On(this, CloseAlarm);
        dialog.Close.Clicked.On(this, CloseAlarm);
    }

    void CloseAlarm()
    {
        ClearCode();
        alarmDialog.Hide();
    }
}

sealed partial class AlarmDialog : Behaviour
{
    [Child("PopupBackground/ImageBg/Text")] public Text Message;
    [Child("PopupBackground/Button")] public Button Ok;
    [Child("PopupBackground/ButtonClose")] public Button Close;
}
