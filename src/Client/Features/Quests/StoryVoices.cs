namespace Zererizoz.Client;

/// <summary>What is heard in the fights to which the story leads. The texts are named by their quests, as those of a <see cref="StoryThing"/> are.</summary>
static class StoryVoices
{
    /// <param name="Left">the part of his life that is left when he speaks, or does something of which the player has to know.</param>
    /// <param name="Shines">at the hero's feet, if the place where he stands matters.</param>
    readonly record struct Moment(float Left, string Sound, string Shines = null);

    /// <summary>Whoever has such moments, by the quest that sends the hero against him.</summary>
    static readonly Dictionary<int, (int MonsterId, Moment[] Moments)> moments = new()
    {
        [9] = (GreatFoe.Snatch, [new(0.5f, "sound_story_chalk")]),
        [18] = (GreatFoe.Liar, [new(0.5f, "sound_story_child"), new(0.25f, "sound_story_ram")]),
        [26] = (GreatFoe.Doorkeeper, [new(0.5f, "sound_story_mountain", "story_dust")]),
        [161] = (GreatFoe.Borrower, [new(0.75f, "sound_story_child"), new(0.5f, "sound_story_thunder", "story_flash"), new(0.25f, "sound_story_child")]),
    };

    /// <param name="before">what the monster's bar showed before the last blow.</param>
    public static void Follow(Mob monster, int before)
    {
        if (!moments.TryGetValue(Hero.MainQuestId, out var own) || own.MonsterId != monster.MonsterId) return;
        foreach (var (i, moment) in own.Moments.Index())
        {
            // Somebody may heal him meanwhile.
            if (i < monster.MomentsHeard || before <= moment.Left * monster.MaxHP || monster.HpBar > moment.Left * monster.MaxHP) continue;
            monster.MomentsHeard = i + 1;
            Speak(moment.Sound, moment.Shines, i + 1);
        }
    }

    /// <summary>The hero has fallen: it all begins anew.</summary>
    public static void Forget()
    {
        foreach (var monster in InGameController.Inst.MonsterManager.Values) monster.MobData.MomentsHeard = 0;
    }

    /// <summary>Says the line of the hero's quest.</summary>
    public static void Speak(string sound, string shines = null, int line = 1) =>
        StoryThing.Tell($"STORY_TXT_{Hero.MainQuestId:000}{(line > 1 ? $"_{line}" : "")}", sound, shines, InGameController.Inst.FindPlayer().Object);
}
