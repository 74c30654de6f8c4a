/*
 * Sends the hero after his main, daily or suppression quest. A start method runs a routine that
 * ends the former pursuit, marks the new one on m_character and then orders a walk, a flight, a
 * teleport or the loading of a mode. A main quest that can be handed in is left to CheckAutoQuest,
 * which steers to the npc frame by frame, and TalkToQuestNpc opens the dialogue once he is near.
 * The routines share the flags in Doing and the destination kept on m_character, so a new pursuit
 * must be marked only after StopAuto.
 */
using System.Numerics;

namespace Zererizoz.Client;

// The hero follows a quest by himself: to its monsters or its place, and then to whoever wants to hear of it.
public partial class PlayerControl
{
    /// <summary>
    /// In seconds: the gap before a quest that was already on starts again, and before an npc's
    /// dialogue opens.
    /// </summary>
    const float kWaitQuestTime = 0.5f;

    /// <summary>Which of a continent's hunting grounds a kind of quest leads to.</summary>
    enum Ground { MainQuest = 1, DailyQuest = 2, SuppressionQuest = 3 }

    /// <summary>
    /// The hunting ground chosen last, by a main quest or a hunt of the day. Deeds and talks leave
    /// it as it was.
    /// </summary>
    public Vector3 m_vecAutoQuestPos;

    /// <summary>Whether the main quest asks for nothing more than to be handed in.</summary>
    public bool CompleteQuest() => m_character.MainQuest is { CanBeHandedIn: true };

    // --- The main quest ---

    /// <summary>Whoever is on his way already stops, and sets out anew.</summary>
    public void StartAutoQuest() => Run(AutoQuestRoutine);

    /// <summary>
    /// A press while the quest is on passes through here twice: the first pass stops everything,
    /// waits and calls StartAutoQuest, and the second finds the quest off and sets out.
    /// </summary>
    IEnumerator<Wait> AutoQuestRoutine()
    {
        const int byTeleport = 2;
        if (!m_gameUI.IsMovable || m_character.MainQuest is not { } quest) yield break;
        // A negative continent stands for a mode instead of a place in the field, as -8 does for
        // the trade ship. A quest that can be handed in skips this, since its npc has to be
        // reached instead.
        if (!CompleteQuest() && quest.TargetContinentId < 0)
        {
            EnterQuestMode(quest);
            yield break;
        }
        // Read before StopAuto, because the choice below depends on the state at entry.
        bool wasOn = m_character.AutoQuest;
        StopAuto(false);
        if (wasOn)
        {
            if (Config.GameConfig.AutoQuestBaseSetting) m_gameUI.MainQuestLine.SetVisibleMainQuestArrow(false);
            yield return Wait.Seconds(kWaitQuestTime);
            StartAutoQuest();
            yield break;
        }
        m_toggleAuto.IsOn = false;
        m_character.AutoQuest = true;
        m_inGame.FollowBackCamera(!Doing.Fights);
        m_gameUI.MainQuestLine.SetVisibleMainQuestBorder(true);
        m_gameUI.MainQuestLine.SetVisibleMainQuestArrow(false);

        // Nothing is ordered here for a finished quest without teleport. AutoQuest is on by now,
        // and CheckAutoQuest leads the hero to the npc.
        if (quest.MoveType != byTeleport && CompleteQuest()) yield break;
        while (Doing.Strikes) yield return Wait.Frame;
        if (quest.MoveType == byTeleport) TeleportToQuest(quest);
        else WalkToQuest(quest);
    }

    /// <summary>
    /// Each case needs its target to be found. If the npc or the ground is missing, no case matches
    /// and the hero stays where he is.
    /// </summary>
    void TeleportToQuest(MainQuest quest)
    {
        float heading = Object.Angles.Y;
        var scene = InGameController.Inst;
        switch (quest.Kind)
        {
            case QuestKind.Talk when QuestNpc is { } npc:
                // The hero lands two units from the npc, not on top of him. With a YRotation of 0
                // the angle is 90 degrees, cos is 0 and sin is 1, so the offset is (0, 0, 2).
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(npc.YRotation + 90));
                scene.Teleport(npc.ContinentId, PlaceOf(npc) + new Vector3(cos, 0, sin) * 2, heading);
                break;
            case QuestKind.Kill or QuestKind.Gather when GroundOf(quest) is { } ground:
                scene.Teleport(quest.TargetContinentId, m_vecAutoQuestPos = PlaceOf(ground), heading);
                break;
            case QuestKind.Deed:
                scene.Teleport(quest.TargetContinentId, PlaceOf(quest), heading);
                break;
        }
    }

    /// <summary>
    /// A deed is approached up to the distance Beside, while a hunt goes to the very point of its
    /// ground, with a stopping distance of 0.
    /// </summary>
    void WalkToQuest(MainQuest quest)
    {
        if (quest.Kind == QuestKind.Deed) AutoMoveTarget(quest.TargetContinentId, PlaceOf(quest), Beside, false);
        // Deeds leave here too, their way being ordered already. What follows is for hunts alone.
        if (quest.Kind is not (QuestKind.Kill or QuestKind.Gather) || GroundOf(quest) is not { } ground) return;
        AutoMoveTarget(quest.TargetContinentId, m_vecAutoQuestPos = PlaceOf(ground), 0, false);
        TakeTarget(null);
        AfterLift(FlightEndAutoBattle);
    }

    /// <summary>Each frame in which the hero is on his main quest, and neither walks nor fights.</summary>
    void CheckAutoQuest()
    {
        if (Doing.Strikes) return;
        // The player's own steering outranks the quest and ends it.
        if (joystick.Move) StopAuto(false);
        else if (CompleteQuest() && QuestNpc is { } npc)
        {
            // Tested before the move is ordered: once the npc's place is the recorded destination,
            // later frames don't ask for the landing callback again.
            if (m_character.IsFlying && m_character.AutomovePosition != PlaceOf(npc)) AfterLift(FlightEndNpcTalk);
            AutoMoveTarget(npc.ContinentId, PlaceOf(npc), Beside, false);
            search?.Stop();
        }
    }

    /// <summary>
    /// In the first chapter the player learns from windows what to put on and where to go. His hero neither goes on nor begins anything by himself
    /// meanwhile, or his first fights would be lost behind them.
    /// </summary>
    bool WaitsForReader()
    {
        bool isBeginner = m_character.LastCompletedMainChapterId < 1;
        bool waits = isBeginner && m_gameUI.HasWindows && (m_character.AutoQuest || m_character.IsTeleport) && !Doing.Fights && !joystick.Move;
        // Only a hero on his way gets the Pause mark. It records that there is a way to take up
        // again when the windows are closed.
        if (waits && Doing.GoesHisWay)
        {
            StopAutoMoveResetPath();
            Doing = Doing.With(Underway.Pause, true);
        }
        // Without the mark there is nothing to resume, and the answer is simply whether he waits.
        if (waits || !Doing.Has(Underway.Pause)) return waits;
        Doing = Doing.With(Underway.Pause, false);
        // The way is rebuilt from the destination kept on m_character, so whatever halts the hero
        // for a pause must leave these four values alone.
        AutoMoveTarget(m_character.AutomoveContinentId, m_character.AutomovePosition, m_character.AutoMoveStoppingDistance, m_character.AutoMoveEndFly);
        return false;
    }

    public void StopAutoQuest()
    {
        m_ani.Set("run", false);
        m_ani.ResetTriggers();
        m_nav.StoppingDistance = 0;
        // -1 means that no destination is set.
        m_character.AutomoveContinentId = -1;
        m_playerObject.SetHUDStopAuto();
        EndWay();
        // Otherwise WaitsForReader would later resume the way that has just been given up.
        Doing = Doing.With(Underway.Pause, false);
        ForgetQuests();
    }

    /// <summary>
    /// Drops the pursuit whichever quest it was for, so the borders of both quest lines go out
    /// together. The arrow comes back only while Tradition is 0.
    /// </summary>
    void ForgetQuests()
    {
        m_character.Pursuit = m_character.Pursuit.Halted();
        m_inGame.FollowBackCamera(false);
        m_gameUI.MainQuestLine.SetVisibleMainQuestBorder(false);
        m_gameUI.SubQuestLines.SetVisibleSubQuestBorder(false);
        if (m_character.Tradition == 0) m_gameUI.MainQuestLine.SetVisibleMainQuestArrow(true);
    }

    // --- Handing it in ---

    Npc QuestNpc => m_character.MainQuest is { CompleteNpcId: var id }
        ? MainQuest.GetContinentByCompleteNpcId(id)?.NpcList.Find(npc => npc.NpcId == id)
        : null;

    /// <param name="near">squared.</param>
    void TalkToQuestNpc(float near)
    {
        // The limit is squared and exclusive: with 16 the hero must be less than 4 units away. An
        // npc on another continent is ruled out first, as positions there can't be compared.
        if (QuestNpc is not { } npc || npc.ContinentId != m_character.ContinentId || Position.SquaredAcross(PlaceOf(npc)) >= near) return;
        // The number is padded to four digits, so npc 7 becomes npc_0007.
        string name = $"npc_{npc.NpcId:0000}";
        Log.Info(name);
        StopAuto(false);
        Face(PlaceOf(npc));
        Run(StartNpcTalk, name);
        m_playerObject.SetHUDStopAuto();
    }

    /// <summary>
    /// Called with true while the hero is still in the air, which leaves the callback in place for
    /// the landing. On landing it removes itself first, so one flight leads to one talk.
    /// </summary>
    public void FlightEndNpcTalk(bool bFlying)
    {
        if (bFlying) return;
        m_playerObject.OnEndFlyingLiftSequence.Off(FlightEndNpcTalk);
        TalkToQuestNpc(near: 16);
    }

    public IEnumerator<Wait> StartNpcTalk(string sName)
    {
        m_gameUI.MainQuestLine.SetVisibleMainQuestArrow(false);
        yield return Wait.Seconds(kWaitQuestTime);
        m_gameUI.OnNpcDialogue(sName);
    }

    // --- Main quests that lead into a mode ---

    void EnterQuestMode(MainQuest quest)
    {
        // A way that isn't listed, or whose condition fails, does nothing further.
        switch (quest.Way)
        {
            case QuestWay.StoryDungeon: EnterStoryDungeon(quest); break;
            case QuestWay.DailyPage: m_gameUI.GoToDailyDungeon(); break;
            case QuestWay.PartyPage: m_gameUI.GotoPartyDungeon(); break;
            case QuestWay.SpecialPage: m_gameUI.GoToSpecificTraining(); break;
            // Only the first dungeon of the list counts, and an empty list doesn't match. The
            // condition also acts: with no plays left, HasPlaysLeft tells the player and stops the
            // automatic mode.
            case QuestWay.GoldDungeon when Config.GoldDungeonList is [var vault, ..] && HasPlaysLeft(vault.PlayCount, vault.EnterCount):
                LoadMode(vault.SceneName);
                break;
            case QuestWay.ExpDungeon when Config.ExpDungeonList is [var trial, ..] && HasPlaysLeft(trial.PlayCount, trial.EnterCount):
                LoadMode(trial.SceneName);
                break;
            case QuestWay.Tomb: Run(FlyToTomb); break;
            case QuestWay.TradeShip: Run(FlyToTradeShip); break;
            case QuestWay.BossAnnihilation: m_gameUI.SendBossAnnihilationEnter(); break;
            case QuestWay.CursedDock: m_gameUI.SendCursedDockCreate(); break;
        }
    }

    void EnterStoryDungeon(MainQuest quest)
    {
        // The dungeon is found by the main quest it requires, over all continents.
        var dungeon = Config.ContinentList.SelectMany(continent => continent.StoryDungeonList)
            .FirstOrDefault(dungeon => dungeon.RequiredMainQuestId == quest.MainQuestId);
        // All checks come before the character is changed, so a refused entry leaves his continent
        // and dungeon untouched.
        if (dungeon == null || !HasPlaysLeft(dungeon.PlayCount, dungeon.EnterCount) || !Exists(dungeon.SceneName)) return;
        (m_character.ContinentId, m_character.StoryDungeonId) = (dungeon.ContinentId, dungeon.StoryDungeonId);
        m_character.StoryDungeonDifficultyLevel = quest.Kind == QuestKind.Mode ? 0 : 1;
        LoadMode(dungeon.SceneName);
    }

    /// <summary>If not, the player is told so.</summary>
    bool HasPlaysLeft(int played, int allowed)
    {
        // With 3 plays allowed, the third is granted at a count of 2 and a fourth is refused at 3.
        if (played < allowed) return true;
        Tell(Config.Dic["A07_TXT_017"]);
        StopAuto(false);
        return false;
    }

    void LoadMode(string scene)
    {
        if (Exists(scene)) m_gameUI.Run(m_gameUI.SceneChanger.LoadScene, scene);
    }

    /// <summary>The field is unloaded before a mode is loaded: nobody may set out for one that isn't there.</summary>
    bool Exists(string scene)
    {
        if (App.Scenes.Has(scene)) return true;
        Log.Error($"The quest leads to the unknown scene {scene}");
        StopAuto(false);
        return false;
    }

    /// <summary>
    /// Asks for the dismount once and then waits until IsRiding is cleared. A hero on foot passes
    /// without losing a frame.
    /// </summary>
    IEnumerable<Wait> Dismount()
    {
        if (m_character.IsRiding) InGameController.Inst.SendUnRidePet();
        while (m_character.IsRiding) yield return Wait.Frame;
    }

    bool IsOnQuestToTradeShip => m_character is { AutoQuest: true, MainQuest.Way: QuestWay.TradeShip } && !CompleteQuest();

    /// <summary>The hero takes off below the ship's gate. On the ground he would only turn to the nearest monsters.</summary>
    IEnumerator<Wait> FlyToTradeShip()
    {
        foreach (var wait in Dismount()) yield return wait;
        MoveFlyDungeon(Config.TradeShip.PlaceId);
        // Set after the flight is ordered, and needed by IsOnQuestToTradeShip.
        m_character.AutoQuest = true;
    }

    IEnumerator<Wait> FlyToTomb()
    {
        foreach (var wait in Dismount()) yield return wait;
        StopAuto(false);
        // ForceMovePlay takes no place, so the number has to be stored before the call.
        m_nForceMovePlaceId = m_character.ForceMovePlaceId = Config.DararTomb.PlaceId;
        ForceMovePlay(true);
    }

    // --- The hunts of the day ---

    public void StartAutoDailyQuest(bool isTeleport)
    {
        if (m_character.DailyQuest is { CurrentRound: { } round } quest) Run(HuntRoutine(Ground.DailyQuest, quest.ChapterId, round.MonsterId, isTeleport));
    }

    public void StartAutoSuppressionQuest(bool isTeleport)
    {
        if (m_character.SuppressionQuest is { CurrentRound: { } round } quest)
            Run(HuntRoutine(Ground.SuppressionQuest, quest.ChapterId, round.MonsterId, isTeleport));
    }

    /// <summary>
    /// The ground is sought before anything is stopped: if there is none, the hero goes on with
    /// what he was doing.
    /// </summary>
    IEnumerator<Wait> HuntRoutine(Ground kind, int chapterId, int monsterId, bool isTeleport)
    {
        // Only continents open by the quest's chapter are searched. For chapter 3, one that
        // requires chapter 3 counts and one that requires 4 doesn't.
        if (GroundOf(monsterId, kind, continent => continent.EnterRequiredMainChapterId <= chapterId) is not { } ground) yield break;
        while (Doing.Strikes) yield return Wait.Frame;
        // The old pursuit ends before Follow names the new goal, or the stop could take the new
        // one with it.
        StopAuto(false);
        m_toggleAuto.IsOn = false;
        m_character.Follow(kind == Ground.DailyQuest ? Goal.DailyQuest : Goal.SuppressionQuest, isOn: true);
        TakeTarget(null);
        m_vecAutoQuestPos = PlaceOf(ground);
        if (isTeleport) m_gameUI.Teleport(ground.ContinentId, m_vecAutoQuestPos, m_character.TeleportRotationY);
        else AutoMoveTarget(ground.ContinentId, m_vecAutoQuestPos, Beside, false);
        m_gameUI.SubQuestLines.SetVisibleSubQuestBorder(true);
    }

    // --- Places ---

    static ContinentMonster GroundOf(MainQuest quest) =>
        GroundOf(quest.MonsterId, Ground.MainQuest, continent => continent.ContinentId == quest.TargetContinentId);

    /// <summary>
    /// Grounds list a monster's character and not its id, so the id is translated first. The first
    /// ground with that character and the kind's number as its Type wins, 2 for a daily quest. An
    /// unknown monster or no match gives null.
    /// </summary>
    static ContinentMonster GroundOf(int monsterId, Ground kind, Func<Continent, bool> among) =>
        Config.MonsterList.Find(monsterId) is { } monster
            ? Config.ContinentList.Where(among).SelectMany(continent => continent.ContinentMonsterList)
                .FirstOrDefault(ground => ground.MonsterCharacterId == monster.MonsterCharacterId && ground.Type == (int)kind)
            : null;

    static Vector3 PlaceOf(ContinentMonster ground) => new(ground.XPosition, ground.YPosition, ground.ZPosition);
    static Vector3 PlaceOf(Npc npc) => new(npc.XPosition, npc.YPosition, npc.ZPosition);
    static Vector3 PlaceOf(LinkPlace place) => new(place.XPosition, place.YPosition, place.ZPosition);
    static Vector3 PlaceOf(MainQuest quest) => new(quest.TargetXPosition, quest.TargetYPosition, quest.TargetZPosition);
}
