namespace Zererizoz.Client;

/// <summary>The music at a chapter's end.</summary>
public sealed class ChapterFanfare
{
    const string ChapterMusic = "BGM_A_CompChapter";

    string _prevBGM;

    /// <summary>A fanfare, and then the music that it has interrupted.</summary>
    public void PlayChapterMusic()
    {
        if (InGameController.Inst?.ControlledView is not InGame view) return;
        var sounds = SoundController.Instance;
        if (sounds.PlayingBGMKey != ChapterMusic) _prevBGM = sounds.PlayingBGMKey;
        view.PlayBGM(ChapterMusic, loop: false);
        if (sounds.PlayingBGMKey == ChapterMusic) Ui.CallLater(PlayPrevBGM, sounds.GetAudioClipLength(ChapterMusic));
    }

    /// <summary>Music that has begun in the meantime, here or in the next place, plays on.</summary>
    void PlayPrevBGM()
    {
        if (!string.IsNullOrEmpty(_prevBGM) && InGameController.Inst?.ControlledView is InGame { PlayedBgmKey: ChapterMusic } view)
            view.PlayBGM(_prevBGM, loop: true);
    }
}
