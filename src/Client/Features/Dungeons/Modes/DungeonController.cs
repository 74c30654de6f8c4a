/*
 * Runs a story dungeon from the request to enter until the exit. The controller's constructor sets
 * up handlers and obstacles and asks the server for entry; from then on the handler classes at the
 * end pass each message to a Receive method. The Dungeon view plays the opening talk and marks the
 * clear on the HUD. The chosen dungeon, its level and the retry flag are kept on Hero, so they
 * outlast the scene load that builds a new controller.
 */
namespace Zererizoz.Client;

/// <summary>The view of a story dungeon.</summary>
public sealed partial class Dungeon() : ModeView("BGM_A_StoryDungeon")
{
    protected override InGameController NewController() => new DungeonController(this);

    public void OpenDungeonTalk(TalkScriptElement[] scripts) => Run(OpenDungeonTalkSequence(scripts));

    public IEnumerator<Wait> OpenDungeonTalkSequence(TalkScriptElement[] scripts)
    {
        // Locked before the wait, so the hero can't walk off in the second before the popup opens.
        Ui.IsMovable = false;
        yield return Wait.Seconds(1);
        Ui.OpenDungeonTalkPopup(scripts);
    }

    public override IEnumerator<Wait> DungeonClear(Body body)
    {
        const int cleared = 3;
        // Without a yield in this method, the state changes as soon as it is called, before the
        // base sequence takes its first step.
        Ui.UpdateDungeonState(cleared);
        return base.DungeonClear(body);
    }
}

/// <summary>A story dungeon: rooms full of monsters, and a boss behind them.</summary>
public sealed class DungeonController : ModeController
{
    static TalkScriptElement HeroSays(string words) => new("Player", "Player", words);

    /// <summary>With these a dungeon begins when the story leads into it.</summary>
    static readonly Dictionary<int, TalkScriptElement[]> TalkScripts = new()
    {
        [1] = [HeroSays("A98_TXT_001"), new("MONSTER_NAME_0007", "dg_talk_0001", "A98_TXT_002")],
        [2] = [HeroSays("A98_TXT_003"), new("MONSTER_NAME_0011", "dg_talk_0002", "A98_TXT_004")],
        [3] = [HeroSays("A98_TXT_005"), new("MONSTER_NAME_0025", "dg_talk_0003", "A98_TXT_006")],
        [4] = [HeroSays("A98_TXT_007"), new("MONSTER_NAME_0039", "dg_talk_0005", "A98_TXT_008")],
        [5] = [new("MONSTER_NAME_9001", "dg_talk_0007", "A98_TXT_009"), new("MONSTER_NAME_0059", "dg_talk_0006", "A98_TXT_010")],
    };

    public DungeonController(Dungeon view) : base(view, PlayerLocation.Dungeon, Hero.StoryDungeonId, Hero.StoryDungeonDifficultyLevel)
    {
        // The handlers have to be in place before AskToEnter, or the reply could find nobody to
        // take it.
        AddHandlers(this);
        // Set before RaiseObstacles, which reads the obstacle list from it.
        Dungeon = StoryDungeon.Find(Hero.StoryDungeonId);
        RaiseObstacles();
        AskToEnter(new StoryDungeonPlayCommandBody { storyDungeonId = Hero.StoryDungeonId, difficulty = Hero.StoryDungeonDifficultyLevel });
    }

    /// <summary>Null in every other scene.</summary>
    public static new DungeonController Inst => InGameController.Inst as DungeonController;

    /// <summary>Null if the hero has chosen none; the server doesn't let him in then.</summary>
    public StoryDungeon Dungeon { get; }

    public override string DungeonName => Dungeon?.Name ?? "";

    /// <summary>
    /// Null if the dungeon has no row for the chosen level, which is why users write Difficulty?.
    /// It needs a Dungeon that isn't null.
    /// </summary>
    StoryDungeonDifficulty Difficulty => Dungeon.StoryDungeonDifficultyList.Find(row => row.Difficulty == Hero.StoryDungeonDifficultyLevel);

    /// <summary>
    /// Being on a quest isn't enough: the current main quest must be the one this dungeon requires.
    /// Both the opening talk and the completion of the quest hang on this.
    /// </summary>
    bool IsGoalOfQuest => Mode.IsOnQuest && Dungeon.RequiredMainQuestId == Hero.MainQuestId;

    void RaiseObstacles()
    {
        var stage = SceneObject.Named("Stage", _view.Object.Scene);
        if (stage == null) return;
        // Obstacle 3 switches on the wall Noway_03. An id without a wall in the stage is passed
        // over, and a null Dungeon raises none.
        foreach (var obstacle in Dungeon?.StoryDungeonObstacleList ?? [])
            if (stage.Find($"Noway_{obstacle.ObstacleId:00}") is var wall && wall != null) wall.Active = true;
    }

    // --- The way in ---

    public void ReceiveEnter(StoryDungeonPlayResponseBody body)
    {
        // A null slot means that the entry changed nothing in the bag.
        if (body.changedInventorySlot is { } paid) Requests.MergeSlots([paid], new() { ItemsOnly = true });
        // A play at the required quest itself isn't counted. With 10 required, main quest 10
        // leaves PlayCount as it is and 11 raises it, provided that Hear returns true.
        if (Ui.DayChange.Hear(body.date) && Dungeon.RequiredMainQuestId < Hero.MainQuestId) Dungeon.PlayCount++;
        ReceiveEnterPlayer(body.myAccountHero, null, body.monsters, null);
        bool hasTalk = TalkScripts.TryGetValue(Dungeon.StoryDungeonId, out var talk);
        if (hasTalk && IsGoalOfQuest && Hero.MainQuest.Kind == QuestKind.Mode) ((Dungeon)_view).OpenDungeonTalk(talk);
        // When there is a talk and the mode is on its quest, the auto battle flags are left alone
        // here.
        if (!hasTalk || !Mode.IsOnQuest) AllowAutoBattle();
        if (Config.MonsterList.Find(Difficulty?.MonsterId ?? 0) is { } boss) MonsterTemplate(boss.MonsterCharacterId); // his entrance mustn't jerk
    }

    /// <summary>The game may want the first run through a dungeon to be played by hand.</summary>
    void AllowAutoBattle()
    {
        // A missing row or a best time of 0 makes the dungeon unknown, unless this is a retry.
        bool isKnown = Difficulty?.BestPlayTime > 0 || Hero.IsRetryStoryDungeon;
        Hero.IsFirstPlay = !isKnown && !Config.GameConfig.AutoBattleConditionEnabled;
        Hero.FightsAtOnce = isKnown && Config.GameConfig.AutoBattleBaseSetting;
    }

    public void retryDungeon(string sceneName)
    {
        // Set before the scene loads, because the next controller reads it in AllowAutoBattle.
        Hero.IsRetryStoryDungeon = true;
        Ui.Run(Ui.SceneChanger.LoadScene, sceneName);
    }

    // --- The fight and its end ---

    public void ReceiveMonstersAddEvent(PDMonsterInstance[] monsters) => AnnounceBoss(monsters);

    public void ReceiveClearDungeonEvent(SEBStoryDungeonClearEventBody body)
    {
        Ui.DeathPanel.CloseDeadPopup();
        // Keeps the death panel shut from the clear onwards; ReceiveExitDungeonEvent allows it
        // again.
        Ui.DeathPanel.MayOpen = false;
        if (GameUI.HasHero(out var control)) control.RevivePlayerAfterClear();
        StoryDungeon.CountClear(Hero.InDungeonInfo.DungeonDifficultyLevel);
        if (BossInScene != null) BossInScene.PlayDeadSound();
        Win(body, body.accountHero);
        // Stored after Win, so the row still holds the earlier grade while Win runs. Without a row
        // nothing is stored.
        Difficulty?.StoryDungeonClearGradeId = body.clearGradeId;
        if (IsGoalOfQuest) CompleteQuest();
    }

    public void ReceiveFailDungeonEvent(SEBStoryDungeonFailEventBody body)
    {
        ReviveAll();
        Lose(body, body.accountHero);
    }

    // --- The way out ---

    public void SendStoryDungeonExitEvent() => SendGenericEvent(new CEBStoryDungeonExitEventBody());
    public void SendStoryDungeonAbandonEvent() => SendGenericEvent(new CEBStoryDungeonAbandonEventBody());

    public override void ReceiveExitDungeonEvent(int continentId)
    {
        // Undoes what the run has left on shared objects before the base class handles the exit:
        // the death panel may open again, and both flags drop so that the next dungeon isn't taken
        // for a retry or a first play.
        Ui.DeathPanel.MayOpen = true;
        ReviveAll();
        Hero.IsRetryStoryDungeon = Hero.IsFirstPlay = false;
        GoOnWithQuest();
        base.ReceiveExitDungeonEvent(continentId);
    }

    // --- The names by which others know them ---

    public StoryDungeon m_storyDungeon => Dungeon;
}

// --- Messages ---

sealed class EnterDungeonHandler(DungeonController story) : EnterModeHandler<StoryDungeonPlayResponseBody>(story, story.ReceiveEnter, anyCode: true);

/// <summary>
/// These monsters are only announced as the boss, not added to the scene here, unlike the waves of
/// ExpDungeonController.
/// </summary>
sealed class StoryDungeonBossBattleStartEventHandler(DungeonController story)
    : ServerEventHandler<SEBStoryDungeonBossBattleStartEventBody>(body => story.ReceiveMonstersAddEvent(body.monsters));

sealed class StoryDungeonClearEventHandler(DungeonController story)
    : ServerEventHandler<SEBStoryDungeonClearEventBody>(story.ReceiveClearDungeonEvent, log: ClassName);

sealed class StoryDungeonFailEventHandler(DungeonController story)
    : ServerEventHandler<SEBStoryDungeonFailEventBody>(story.ReceiveFailDungeonEvent, log: ClassName);

sealed class StoryDungeonExitEventHandler(DungeonController story)
    : ServerEventHandler<SEBStoryDungeonExitEventBody>(body => story.ReceiveExitDungeonEvent(body.continentId), log: ClassName);
