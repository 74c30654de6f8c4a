/*
 * Ties toggles to stored preferences: Wake sets them silently from the saved values, and
 * afterwards each change is written at once. Music also tells the view, so that the change is
 * heard without a restart of the scene.
 */
namespace Zererizoz.Client;

/// <summary>Sound and drawing, as far as they matter before the game. Play scenes apply the level of drawing.</summary>
public sealed partial class OptionsPanel : StartPanel
{
    const int Levels = 4, UsualLevel = 2;

    [Child("PopupBackground/ImageSound/Items/SoundItem0")] Toggle music;
    [Child("PopupBackground/ImageSound/Items/SoundItem1")] Toggle effects;
    [Child("PopupBackground/ButtonClose")] Button close;

    protected override void Wake()
    {
        Wire(close, () => View.Config_Close());
        Follow(music, PreferenceKeys.BackgroundSoundId, () => View.Config_SetBGMSound(music.IsOn));
        Follow(effects, PreferenceKeys.SfxSoundId);
        int chosen = App.Preferences.GetInt(PreferenceKeys.QualityLevelId, UsualLevel);
        for (int i = 0; i < Levels; i++)
        {
            // The handlers run later and need a copy of their own, since i is shared by all rounds
            // and ends at 4.
            int level = i;
            var choice = Find<Toggle>($"PopupBackground/ImageGraphic/Items/GraphicItem{level}");
            choice.SetSilently(level == chosen);
            choice.Changed.On(this, isOn =>
            {
                // The toggle being switched off must not write, or it could overwrite the newly
                // chosen level with its own.
                if (isOn) App.Preferences.Set(PreferenceKeys.QualityLevelId, level);
            });
        }
    }

    void Follow(Toggle toggle, string preference, Action changed = null)
    {
        // A preference that was never stored counts as on.
        toggle.SetSilently(App.Preferences.GetInt(preference, 1) == 1);
        toggle.Changed.On(this, isOn =>
        {
            App.Preferences.Switch(preference, isOn);
            changed?.Invoke();
        });
    }
}
