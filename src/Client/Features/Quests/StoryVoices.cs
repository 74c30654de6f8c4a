namespace Zererizoz.Client;

/// <summary>What is heard in the fights to which the story leads. The texts are named by their quests, as those of a <see cref="StoryThing"/> are.</summary>
static class StoryVoices
{
    /// <param name="Shines">at the hero's feet, if the place where he stands matters.</param>
    /// <param name="IsAtFoe">it shines at the feet of the foe.</param>
    /// <param name="ShinesFor">seconds.</param>
    readonly record struct Voice(string Sound, string Shines = null, bool IsAtFoe = false, float ShinesFor = 4);

    /// <summary>What goes with the words of each great foe, at each of his moments.</summary>
    static readonly Dictionary<int, Voice[]> voices = new()
    {
        [GreatFoe.Snatch] = [new("sound_story_chalk"), new("sound_story_chalk")],
        [GreatFoe.Liar] = [new("sound_story_child"), new("sound_story_ram"), new("sound_story_child")],
        [GreatFoe.Doorkeeper] = [new("sound_story_mountain", "story_dust"), new("sound_story_mountain")],
        [GreatFoe.Grask] = [new("sound_story_flash"), new("sound_story_chalk")],
        [GreatFoe.Darar] = [new("sound_story_mountain", "story_dust", IsAtFoe: true), new("sound_story_bell")],
        [GreatFoe.HarborWife] = [new("sound_story_child", "story_light", IsAtFoe: true), new("sound_story_child")],
        [GreatFoe.Saltbone] = [new("sound_story_bell"), new("sound_story_chalk")],
        [GreatFoe.Hush] = [new(Sound: null, "story_cold", IsAtFoe: true), new("sound_story_bell")],
        [GreatFoe.Icewing] = [new("sound_story_ice", "story_cold"), new("sound_story_mountain", "story_cold"), new("sound_story_bell")],
        [GreatFoe.LastFounder] = [new("sound_story_bellows", "story_embers", IsAtFoe: true, ShinesFor: GreatFoe.EmbersGlow), new("sound_story_bell")],
        [GreatFoe.MirrorWeaver] = [new("sound_story_flash", "story_flash", IsAtFoe: true), new("sound_story_ice")],
        [GreatFoe.Hoarder] = [new("sound_story_child"), new("sound_story_child", "story_light", IsAtFoe: true)],
        [GreatFoe.Borrower] = [new("sound_story_child"), new("sound_story_thunder", "story_flash"), new("sound_story_child"), new("sound_story_child")],
    };

    /// <summary>To be told whenever the server has told a monster's HP.</summary>
    public static void Follow(Mob monster)
    {
        if (monster.MonsterId == GreatFoe.Mirror && monster.Hp == 0) Break(monster);
        if (monster.Hp == 0 && monster.MonsterId == Hero.MainQuest?.MonsterId && StrikesByHand) TellOfHand();
        if (monster.Hp == monster.MaxHP && !IsFighting(monster)) monster.MomentsHeard = 0;
        int reached = GreatFoe.MomentsReached(monster.MonsterId, monster.Hp, monster.MaxHP);
        if (reached <= monster.MomentsHeard || !IsAwaited(monster)) return;
        monster.MomentsHeard = reached;
        Speak(monster, reached);
    }

    static bool StrikesByHand => GameUI.HasHero(out var control) && !(control.IsBlowAutomatic && control.IsSkillAutomatic);

    /// <summary>If the hero breaks off, his foe goes home and mends, and it all begins anew.</summary>
    static bool IsFighting(Mob monster) =>
        InGameController.Inst.FindMonster(monster.InstanceId) is var figure && figure != null && figure.Ownership == Ownership.Target;

    /// <summary>The hero's quest leads to him.</summary>
    static bool IsAwaited(Mob monster) =>
        Hero.MainQuest?.MonsterId == monster.MonsterId || Config.ModeAt(InGameController.Inst.Location) is { IsExercise: true };

    /// <summary>Whatever lies so far from the hero's prey has blown away, and comes to nobody by itself.</summary>
    public static void Follow(PDDropObject drop, CMonsterObject prey)
    {
        const float away = 3;
        bool isWanted = drop.ownerId == InGameController.Inst.PlayerId && drop.itemId > 0 && drop.itemId == Hero.MainQuest?.ItemId;
        if (isWanted && prey != null && prey.Position.SquaredAcross(drop.position) > away * away) TellOfHand();
    }

    /// <summary>On some hunts the player's own hand does what automatic battle can't. He hears of it once, and only they have words for it.</summary>
    static void TellOfHand()
    {
        string words = $"STORY_TXT_{Hero.MainQuestId:000}_HAND";
        if (Hero.MainQuest is { IsMet: true } or { IsHandTold: true } || !Config.Dic.ContainsKey(words)) return;
        Hero.MainQuest.IsHandTold = true;
        StoryThing.Tell(words, "sound_story_chalk", shines: null, at: null);
    }

    /// <summary>The hero has fallen: it all begins anew.</summary>
    public static void Forget()
    {
        foreach (var monster in InGameController.Inst.MonsterManager.Values) monster.Record.MomentsHeard = 0;
    }

    /// <param name="moment">from 1.</param>
    static void Speak(Mob foe, int moment)
    {
        var voice = voices[GreatFoe.Of(foe.MonsterId)][moment - 1];
        CObject at = voice.IsAtFoe ? InGameController.Inst.FindMonster(foe.InstanceId) : InGameController.Inst.FindPlayer();
        string line = moment > 1 ? $"_{moment}" : "";
        StoryThing.Tell($"STORY_TXT_{Hero.MainQuestId:000}{line}", voice.Sound, at == null ? null : voice.Shines, at == null ? null : at.Object, voice.ShinesFor);
    }

    /// <summary>Each of those that hang there says something else.</summary>
    static void Break(Mob mirror)
    {
        const int words = 3;
        StoryThing.Tell($"STORY_TXT_MIRROR_{mirror.InstanceId % words + 1}", "sound_story_ice", shines: null, at: null);
    }
}
