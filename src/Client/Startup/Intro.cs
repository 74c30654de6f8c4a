namespace Zererizoz.Client;

/// <summary>
/// The view of the start scene: shows its screens and tells <see cref="IntroController"/> what the player chooses there. What
/// comes next is the controller's affair.
/// </summary>
public sealed partial class Intro : View
{
    IntroController controller;

    protected override void Wake()
    {
        PeerEngine.UseExistingOrCreateNewPeerEngine("", "ProxyServer");
        Config.NameCacheFiles();
        SetUpDevice();
        Controller = controller = new(this);
    }

    void SetUpDevice()
    {
        var display = App.Display;
        (Config.DeviceScreenWidth, Config.DeviceScreenHeight) = (display.ScreenWidth, display.ScreenHeight);
        (display.Width, display.Height, display.Quality) = (1920, 1080, 3);
        App.Preferences.SetDefault(PreferenceKeys.BackgroundSoundId, 1);
        App.Preferences.SetDefault(PreferenceKeys.SfxSoundId, 1);
        App.Preferences.SetDefault(PreferenceKeys.QualityLevelId, 2);
        App.Preferences.SetDefault(PreferenceKeys.MaintainAutoBattleId, 1);
    }

    protected override void Start()
    {
        SilencePlay();
        controller.Start();
    }

    /// <summary>The start scene has music and a listener of its own.</summary>
    static void SilencePlay()
    {
        var sounds = SoundController.Instance;
        if (!sounds.Initialized) return;
        sounds.StopBgm(forgetPaused: true);
        sounds.Listener.Enabled = false;
    }

    /// <summary>The texts and the servers are there, and nobody has signed in yet.</summary>
    public void Init()
    {
        if (controller.IsFirstVisit) PlayMusic(IntroBGM);
        else if (Config.isTransform_CharacterSelect) PlayMusic(SelectBGM);
        else PlayMusic(MainBGM, from: 3.5f);
    }
}
