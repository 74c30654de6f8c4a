using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

// The second page: sound, and the level of drawing, which the interface applies when it next begins.
public sealed partial class PopupConfigControl
{
    readonly WindowPart<SoundGraphicPage> soundGraphicPage = new(Bundle, "Display1");

    void PrepareSoundAndGraphics(SoundGraphicPage page)
    {
        page.Music.Changed.On(this, SetMusic);
        page.Effects.Changed.On(this, isOn => Preferences.Switch(SfxSoundId, isOn));
        page.Levels.OnChosen(this, SetQuality);
    }

    void ShowSoundAndGraphics(SoundGraphicPage page)
    {
        page.Music.SetSilently(Preferences.IsOn(BackgroundSoundId));
        page.Effects.SetSilently(Preferences.IsOn(SfxSoundId));
        foreach (var (level, toggle) in page.Levels.Index()) toggle.SetSilently(level == Preferences.GetInt(QualityLevelId));
    }

    void SetMusic(bool isOn)
    {
        bool wasOn = Preferences.IsOn(BackgroundSoundId);
        Preferences.Switch(BackgroundSoundId, isOn);
        if (isOn != wasOn) MuteBGMSound.Raise(!isOn);
    }

    void SetQuality(int level)
    {
        if (level == Preferences.GetInt(QualityLevelId)) return;
        Preferences.Set(QualityLevelId, level);
        OpenAlarm("A18_TXT_050");
    }
}

sealed partial class SoundGraphicPage : Behaviour
{
    [Child("ImageSound/Toggles/Toggle0")] public Toggle Music;
    [Child("ImageSound/Toggles/Toggle1")] public Toggle Effects;
    [Child("ImageGraphic/Toggles")] SceneObject levels;

    public Toggle[] Levels => Toggles.In(levels);
}
