namespace Zererizoz.Client;

/// <summary>What is heard in the fights to which the story leads. The texts are named by their quests, as those of a <see cref="StoryThing"/> are.</summary>
static class StoryVoices
{
    /// <summary>Whoever speaks when half of his life is gone, by the quest that sends the hero against him.</summary>
    static readonly Dictionary<int, (int MonsterId, string Sound)> halfway = new() { [18] = (209, "sound_story_ram") };

    /// <param name="before">what the monster's bar showed before the last blow.</param>
    public static void Follow(Mob monster, int before)
    {
        int half = monster.MaxHP / 2;
        if (before <= half || monster.HpBar > half) return;
        if (halfway.TryGetValue(Hero.MainQuestId, out var voice) && voice.MonsterId == monster.MonsterId) Speak(voice.Sound);
    }

    /// <summary>Says the line of the hero's quest.</summary>
    public static void Speak(string sound)
    {
        SoundController.Instance.PlayPlayerSound(sound);
        Ui.DisplayToastMessage(Say($"STORY_TXT_{Hero.MainQuestId:000}"), ToastType.Story, GameUI.ToastPosition.Bottom);
    }
}
