namespace Zererizoz.Client;

/// <summary>What is heard in the fights to which the story leads. The texts are named by their quests, as those of a <see cref="StoryThing"/> are.</summary>
static class StoryVoices
{
    /// <summary>To be told whenever the server has told a monster's HP.</summary>
    public static void Follow(Mob monster)
    {
        if (monster.Hp == 0 && monster.MonsterId == Hero.MainQuest?.MonsterId && StrikesByHand) TellOfHand();
        if (monster.Hp == monster.MaxHP && !IsFighting(monster)) monster.MomentsHeard = 0;
        int reached = GreatFoe.MomentsReached(monster.MonsterId, monster.Hp, monster.MaxHP);
        if (reached <= monster.MomentsHeard || !IsAwaited(monster) || Hero.Hp == 0) return; // nobody asks anything of a hero who has fallen
        if (!Config.Dic.ContainsKey(WordsOf(reached))) return; // only a server that has words for it does what they say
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

    /// <summary>Where there are words for it, what the hero seeks blows away from his prey, and comes to nobody by itself.</summary>
    public static void Follow(PDDropObject drop)
    {
        if (drop.ownerId == InGameController.Inst.PlayerId && drop.itemId > 0 && drop.itemId == Hero.MainQuest?.ItemId) TellOfHand();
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

    /// <summary>His words and his light go when his time is over, when the hero has done right, or when the next moment comes.</summary>
    /// <param name="number">from 1.</param>
    static void Speak(Mob foe, int number)
    {
        var (scene, moment) = (InGameController.Inst, GreatFoe.MomentOf(foe.MonsterId, number));
        CObject at = moment.IsAtFoe ? scene.FindMonster(foe.InstanceId) : scene.FindPlayer();
        (foe.Answer, foe.AsksUntil) = (null, Clock.RealNow + moment.Seconds);
        if (moment.Shines != null && at != null) scene.View.Run(Shine(moment, at.Object, Lasts));
        if (moment.Sound != null) SoundController.Instance.PlayPlayerSound(moment.Sound);
        TellHere(WordsOf(number), Lasts);

        bool Lasts() => foe.MomentsHeard == number && foe.Asks;
    }

    /// <summary>The words stay behind when the hero goes elsewhere.</summary>
    static void TellHere(string words, Func<bool> last)
    {
        var scene = InGameController.Inst;
        Ui.TellStory(Say(words), () => InGameController.Inst == scene && last());
    }

    /// <summary>A great foe waits for the player's hand.</summary>
    public static bool AskForHand => Asking.Any();

    /// <summary>One has told the player to switch automatic battle off.</summary>
    public static bool AskToStopAuto => Asking.Any(foe => GreatFoe.MomentOf(foe.MonsterId, foe.MomentsHeard).StopsAuto);

    static IEnumerable<Mob> Asking =>
        InGameController.Inst.MonsterManager.Values.Select(monster => monster.Record).Where(foe => foe is { Asks: true, Hp: > 0, MomentsHeard: > 0 });

    static string WordsOf(int number) => $"STORY_TXT_{Hero.MainQuestId:000}{(number > 1 ? $"_{number}" : "")}";

    static IEnumerator<Wait> Shine(GreatFoe.Moment moment, SceneObject at, Func<bool> lasts)
    {
        const float fades = 2;
        var light = InGameController.Inst.View.PlayCommonEffect(moment.Shines, at.Position, at.Rotation, moment.Seconds + fades);
        yield return Wait.While(lasts);
        if (light == null) yield break;
        foreach (var cloud in light.GetInChildren<Particles>()) cloud.Stop();
    }

    /// <summary>The hero has done what he was told, or a part of it. Button approves. Who does the next part at once hears only of that.</summary>
    public static void Hear(FoeAnswer answer)
    {
        const float reads = 4;
        if (InGameController.Inst.FindMonsterData(answer.FoeId) is not { } foe) return;
        int number = foe.MomentsHeard;
        float until = Clock.Now + reads;
        foe.Answer = answer;
        SoundController.Instance.PlayPlayerSound("sound_story_ram");
        TellHere($"{WordsOf(number)}_DONE{(answer.Part > 0 ? $"_{answer.Part}" : "")}",
            () => foe.Answer == answer && foe.MomentsHeard == number && Clock.Now < until);
    }
}
