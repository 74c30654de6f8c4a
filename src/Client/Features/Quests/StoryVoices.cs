namespace Zererizoz.Client;

/// <summary>What is heard in the fights to which the story leads. The texts are named by their quests, as those of a <see cref="StoryThing"/> are.</summary>
static class StoryVoices
{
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

    /// <param name="number">from 1.</param>
    static void Speak(Mob foe, int number)
    {
        var moment = GreatFoe.MomentOf(foe.MonsterId, number);
        CObject at = moment.IsAtFoe ? InGameController.Inst.FindMonster(foe.InstanceId) : InGameController.Inst.FindPlayer();
        string words = $"STORY_TXT_{Hero.MainQuestId:000}{(number > 1 ? $"_{number}" : "")}";
        StoryThing.Tell(words, moment.Sound, at == null ? null : moment.Shines, at == null ? null : at.Object, moment.SecondsTold);
    }

    /// <summary>Each of those that hang there says something else.</summary>
    static void Break(Mob mirror)
    {
        const int words = 3;
        StoryThing.Tell($"STORY_TXT_MIRROR_{mirror.InstanceId % words + 1}", "sound_story_ice", shines: null, at: null);
    }
}
