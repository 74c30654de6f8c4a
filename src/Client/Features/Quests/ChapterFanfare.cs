namespace Zererizoz.Client;

/// <summary>The music at a chapter's end.</summary>
public sealed class ChapterFanfare
{
    const string ChapterMusic = "BGM_A_CompChapter";

    string interrupted;

    /// <summary>A fanfare, and then the music that it has interrupted.</summary>
    public void PlayChapterMusic()
    {
        if (InGameController.Inst?.ControlledView is not InGame view) return;
        var sounds = SoundController.Instance;
        if (sounds.PlayingBGMKey != ChapterMusic) interrupted = sounds.PlayingBGMKey;
        view.PlayBGM(ChapterMusic, loop: false);
        if (sounds.PlayingBGMKey == ChapterMusic) Ui.CallLater(PlayOn, sounds.GetAudioClipLength(ChapterMusic));
    }

    /// <summary>Music that has begun in the meantime, here or in the next place, plays on.</summary>
    void PlayOn()
    {
        if (!string.IsNullOrEmpty(interrupted) && InGameController.Inst?.ControlledView is InGame { PlayedBgmKey: ChapterMusic } view)
            view.PlayBGM(interrupted, loop: true);
    }
}
