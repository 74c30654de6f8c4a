namespace Zererizoz.Client;

// Music, and the sounds of buttons.
public sealed partial class Intro
{
    const string IntroBGM = "BGM_A_IntroMovie", MainBGM = "BGM_A_Intro", SelectBGM = "BGM_S_Region_02";

    [Child("Music")] SoundSource music;

    /// <summary>What plays, or would play if the player wanted music.</summary>
    string tune;

    static SoundClip Clip(string name) => App.Current.Resources.Load<SoundClip>($"Sound/{name}");

    /// <param name="from">seconds into it, unless it plays already.</param>
    void PlayMusic(string name, float from = 0)
    {
        if (tune != name) (tune, music.Clip) = (name, Clip(name));
        if (music.IsPlaying || App.Preferences.GetInt(PreferenceKeys.BackgroundSoundId, 1) == 0) return;
        music.Play();
        music.Time = from;
    }

    void PlaySelectionMusic() => PlayMusic(SelectBGM);

    /// <summary>The music grows to its full volume in ten seconds.</summary>
    void SwellMusic(string name)
    {
        music.Volume = 0;
        PlayMusic(name);
        Tween.Value(music, 0, 1, 10, volume => music.Volume = volume).With(Ease.Linear);
    }

    /// <summary>The player switched music on or off.</summary>
    public void Config_SetBGMSound(bool isOn)
    {
        if (isOn) PlayMusic(tune, tune == MainBGM ? 3.5f : 0);
        else music.Stop();
    }

    /// <summary>The sound of every button.</summary>
    public void Sound_Button_Play() => PlaySound("sound_gui_tab002");

    /// <summary>What a hero says when he is chosen.</summary>
    public void Sound_SelectedCharacter_Play(int heroClass) => PlaySound($"sound_intro_selectedCharacter_{heroClass}", 0.6f);

    /// <summary>The sound of a box that is ticked. Templates call it.</summary>
    public void Sound_Check_Play(bool isOn)
    {
        if (isOn) PlaySound("sound_gui_check");
    }

    void PlaySound(string name, float loudness = 1)
    {
        if (App.Preferences.GetInt(PreferenceKeys.SfxSoundId, 1) != 0) Get<SoundSource>().PlayOnce(Clip(name), loudness);
    }

    // --- Called by name only ---

    public void Sound_IntroBGM_Stop() => music.Stop();
    public void Sound_MainBGM_Stop() => music.Stop();
    public void Sound_SelectBGM_Stop() => music.Stop();
}
