using System.Numerics;

namespace Zererizoz.Client;

// The hero follows a quest by himself: to its monsters or its place, and then to whoever wants to hear of it.
public partial class PlayerControl
{
    const float kWaitQuestTime = 0.5f;

    /// <summary>Whether the main quest asks for nothing more than to be handed in.</summary>
    public bool CompleteQuest() => Hero.MainQuest is { CanBeHandedIn: true };

    // --- Where he is bound ---

    /// <summary>Where he is to go now.</summary>
    internal Destination Bound => Hero.Errand.To;

    /// <summary>All that the way of a quest depends on.</summary>
    readonly record struct QuestStage(Goal Goal, int SentOn, MainQuest Quest, bool IsMet, bool IsHandingIn, int Prey, int HuntedChapter);

    QuestStage Stage => new(Hero.Errand.Goal, Hero.Errand.QuestId, Hero.MainQuest, CompleteQuest(), Ui.HandIn.IsUnderWay, QuestPrey, HuntedChapter);

    (QuestStage Stage, Destination Goal) followed;

    /// <summary>The way of a quest changes with it: to its monsters or its place, and then to whoever wants to hear of it.</summary>
    void FollowQuest()
    {
        if (!OnQuestAutomatically) return;
        // Looking for the place in every frame would leave garbage.
        if (Stage is var stage && stage != followed.Stage) followed = (stage, GoalOfQuest());
        Hero.Errand = Hero.Errand with { To = followed.Goal };
    }

    bool IsBoundElsewhere => Bound is { } to && to.ContinentId != Hero.ContinentId;

    Destination GoalOfQuest()
    {
        if (!Hero.AutoQuest) return GroundOfHunt() is { } hunt ? new(hunt.ContinentId, PlaceOf(hunt), Beside) : null;
        // While a quest is being handed in, nobody has told him of the next.
        if (Hero.MainQuest is not { } quest || quest.MainQuestId != Hero.Errand.QuestId || Ui.HandIn.IsUnderWay) return null;
        if (CompleteQuest()) return QuestNpc is { } npc ? new(npc.ContinentId, PlaceOf(npc), Beside) : null;
        if (quest.Way == QuestWay.TradeShip) return PlaceOf(Config.TradeShip.PlaceId);
        return quest.Kind switch
        {
            QuestKind.Kill or QuestKind.Gather when GroundOf(quest) is { } ground => new(quest.TargetContinentId, PlaceOf(ground), 0),
            QuestKind.Deed => new(quest.TargetContinentId, PlaceOf(quest), Beside),
            _ => null,
        };
    }

    /// <summary>The kind of monster that the automatic quest is after; 0 for none.</summary>
    int QuestPrey => Hero switch
    {
        { AutoQuest: true, MainQuest: { Kind: QuestKind.Kill or QuestKind.Gather } quest } when !CompleteQuest() => quest.MonsterId,
        { AutoDailyQuest: true, DailyQuest.CurrentRound: { } hunt } => hunt.MonsterId,
        { AutoSuppressionQuest: true, SuppressionQuest.CurrentRound: { } suppression } => suppression.MonsterId,
        _ => 0,
    };

    // --- The main quest ---

    /// <summary>Whoever is on his way already stops, and sets out anew.</summary>
    public void StartAutoQuest()
    {
        if (Hero.MainQuest is not { } quest || RefusesOrders() || !Ui.IsMovable) return;
        if (!CompleteQuest() && quest.TargetContinentId < 0 && quest.Way != QuestWay.TradeShip)
        {
            EnterQuestMode(quest);
            return;
        }
        bool wasOn = Hero.AutoQuest;
        LayDownWeapons();
        if (wasOn)
        {
            if (Config.GameConfig.AutoQuestBaseSetting) Ui.MainQuestLine.SetVisibleMainQuestArrow(false);
            Later(Wait.Seconds(kWaitQuestTime), StartAutoQuest);
            return;
        }
        Hero.AutoQuest = true;
        ShowErrand();
        if (quest.MoveType == QuestTravel.ByTeleport && GoalOfQuest() is { } goal)
            TeleportAfterBlow(goal.ContinentId, CompleteQuest() ? PlaceBeside(QuestNpc) : goal.Place);
    }

    static Vector3 PlaceBeside(Npc npc)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(npc.YRotation + 90));
        return PlaceOf(npc) + new Vector3(cos, 0, sin) * 2;
    }

    void TeleportAfterBlow(int continentId, Vector3 place)
    {
        if (Doing.Strikes) Later(Wait.While(() => Doing.Strikes), Leap);
        else Leap();

        void Leap() => InGameController.Inst.Teleport(continentId, place, Object.Angles.Y);
    }

    /// <summary>The frame around a quest's line tells that the hero is at it.</summary>
    void ShowErrand()
    {
        bool isOnMainQuest = Hero.AutoQuest;
        Ui.MainQuestLine.SetVisibleMainQuestBorder(isOnMainQuest);
        Ui.MainQuestLine.SetVisibleMainQuestArrow(!isOnMainQuest && Hero.Tradition == 0);
        Ui.SubQuestLines.SetVisibleSubQuestBorder(Hero.AutoDailyQuest || Hero.AutoSuppressionQuest);
    }

    /// <summary>
    /// In the first chapter the player learns from windows what to put on and where to go. His hero neither goes on nor begins anything by himself
    /// meanwhile, or his first fights would be lost behind them. He only strikes back.
    /// </summary>
    bool WaitsForReader => Hero.LastCompletedMainChapterId < 1 && Ui.HasWindows && (Hero.AutoQuest || Hero.FightsAtOnce) && !joystick.Move;

    /// <summary>Blow for blow: he takes up no battle, which would keep him from his way.</summary>
    void WaitForReader()
    {
        Pause();
        var assailant = Doing.Strikes ? null : Assailant;
        if (assailant == null || Position.SquaredAcross(assailant.Position) > AttackRange * AttackRange) return;
        TargetObject = assailant;
        OnAttack();
    }

    public void StopAutoQuest()
    {
        StopAutoMoveResetPath();
        animator.ResetTriggers();
        figure.SetHUDStopAuto();
        ForgetQuests();
    }

    void ForgetQuests()
    {
        later?.Stop();
        Hero.Errand = Hero.Errand.Halted();
        view.FollowBackCamera(false);
        ShowErrand();
    }

    // --- Handing it in ---

    Npc QuestNpc => Hero.MainQuest is { CompleteNpcId: var id }
        ? MainQuest.GetContinentByCompleteNpcId(id)?.NpcList.Find(npc => npc.NpcId == id)
        : null;

    /// <param name="near">squared.</param>
    void TalkToQuestNpc(float near)
    {
        var npc = QuestNpc;
        StopAuto(false);
        if (Position.SquaredAcross(PlaceOf(npc)) >= near) return;
        string name = $"npc_{npc.NpcId:0000}";
        Log.Info(name);
        Face(PlaceOf(npc));
        StartNpcTalk(name);
    }

    void StartNpcTalk(string name)
    {
        Ui.MainQuestLine.SetVisibleMainQuestArrow(false);
        Later(Wait.Seconds(kWaitQuestTime), () => Ui.HandIn.OnNpcDialogue(name));
    }

    // --- Main quests that lead into a mode ---

    void EnterQuestMode(MainQuest quest)
    {
        switch (quest.Way)
        {
            case QuestWay.StoryDungeon: EnterStoryDungeon(quest); break;
            case QuestWay.DailyPage: Ui.GoToDailyDungeon(); break;
            case QuestWay.PartyPage: Ui.GotoPartyDungeon(); break;
            case QuestWay.SpecialPage: Ui.GoToSpecificTraining(); break;
            case QuestWay.GoldDungeon when Config.GoldDungeonList is [var vault, ..] && HasPlaysLeft(vault.PlayCount, vault.EnterCount):
                LoadMode(vault.SceneName);
                break;
            case QuestWay.ExpDungeon when Config.ExpDungeonList is [var trial, ..] && HasPlaysLeft(trial.PlayCount, trial.EnterCount):
                LoadMode(trial.SceneName);
                break;
            case QuestWay.Tomb: Run(FlyToTomb); break;
            case QuestWay.BossAnnihilation: Ui.SendBossAnnihilationEnter(); break;
            case QuestWay.CursedDock: Ui.SendCursedDockCreate(); break;
        }
    }

    void EnterStoryDungeon(MainQuest quest)
    {
        var dungeon = Config.ContinentList.SelectMany(continent => continent.StoryDungeonList)
            .FirstOrDefault(dungeon => dungeon.RequiredMainQuestId == quest.MainQuestId);
        if (dungeon == null || !HasPlaysLeft(dungeon.PlayCount, dungeon.EnterCount) || !Exists(dungeon.SceneName)) return;
        (Hero.ContinentId, Hero.StoryDungeonId) = (dungeon.ContinentId, dungeon.StoryDungeonId);
        Hero.StoryDungeonDifficultyLevel = quest.Kind == QuestKind.Mode ? 0 : 1;
        LoadMode(dungeon.SceneName);
    }

    /// <summary>If not, the player is told so.</summary>
    bool HasPlaysLeft(int played, int allowed)
    {
        if (played < allowed) return true;
        Tell(Config.Dic["A07_TXT_017"]);
        StopAuto(false);
        return false;
    }

    void LoadMode(string scene)
    {
        if (Exists(scene)) Ui.Run(Ui.SceneChanger.LoadScene, scene);
    }

    /// <summary>The field is unloaded before a mode is loaded: nobody may set out for one that isn't there.</summary>
    bool Exists(string scene)
    {
        if (App.Scenes.Has(scene)) return true;
        Log.Error($"The quest leads to the unknown scene {scene}");
        StopAuto(false);
        return false;
    }

    IEnumerable<Wait> Dismount()
    {
        if (Hero.IsRiding) InGameController.Inst.SendUnRidePet();
        while (Hero.IsRiding) yield return Wait.Frame;
    }

    IEnumerator<Wait> FlyToTomb()
    {
        foreach (var wait in Dismount()) yield return wait;
        StopAuto(false);
        Hero.ForceMovePlaceId = Config.DararTomb.PlaceId;
        ForceMovePlay(true);
    }

    // --- The hunts of the day ---

    public void StartAutoDailyQuest(bool isTeleport) => StartHunt(Goal.DailyQuest, isTeleport);
    public void StartAutoSuppressionQuest(bool isTeleport) => StartHunt(Goal.SuppressionQuest, isTeleport);

    void StartHunt(Goal hunt, bool isTeleport)
    {
        if (RefusesOrders() || isTeleport && Ui.RefusesTeleport()) return;
        LayDownWeapons();
        Hero.Follow(hunt, isOn: true);
        if (GoalOfQuest() is not { } ground)
        {
            ForgetQuests();
            return;
        }
        ShowErrand();
        if (isTeleport) TeleportAfterBlow(ground.ContinentId, ground.Place);
    }

    ContinentMonster GroundOfHunt()
    {
        if (QuestPrey == 0) return null;
        int chapterId = HuntedChapter;
        var kind = Hero.AutoDailyQuest ? HuntingGround.ForDailyQuests : HuntingGround.ForSuppressionQuests;
        return GroundOf(QuestPrey, kind, continent => continent.EnterRequiredMainChapterId <= chapterId);
    }

    /// <summary>0 while no such quest is on.</summary>
    static int HuntedChapter => Hero switch
    {
        { AutoDailyQuest: true, DailyQuest: { } hunt } => hunt.ChapterId,
        { AutoSuppressionQuest: true, SuppressionQuest: { } suppression } => suppression.ChapterId,
        _ => 0,
    };

    // --- Places ---

    static ContinentMonster GroundOf(MainQuest quest) =>
        GroundOf(quest.MonsterId, HuntingGround.OnMap, continent => continent.ContinentId == quest.TargetContinentId);

    static ContinentMonster GroundOf(int monsterId, HuntingGround kind, Func<Continent, bool> among) =>
        Config.MonsterList.Find(monsterId) is { } monster
            ? Config.ContinentList.Where(among).SelectMany(continent => continent.ContinentMonsterList)
                .FirstOrDefault(ground => ground.MonsterCharacterId == monster.MonsterCharacterId && ground.Type == (int)kind)
            : null;

    static Vector3 PlaceOf(ContinentMonster ground) => new(ground.XPosition, ground.YPosition, ground.ZPosition);
    static Vector3 PlaceOf(Npc npc) => new(npc.XPosition, npc.YPosition, npc.ZPosition);

    /// <summary>Below the gate of a place that only fliers reach.</summary>
    static Destination PlaceOf(int linkedPlace) => Config.LinkPlaceList.Find(linkedPlace) is { } place
        ? new(place.ContinentId, new(place.XPosition, place.YPosition, place.ZPosition), 0, TakesOff: true)
        : null;

    static Vector3 PlaceOf(MainQuest quest) => new(quest.TargetXPosition, quest.TargetYPosition, quest.TargetZPosition);

    // --- Called by name only ---

    /// <summary>Goes up to the nearest monster of a kind.</summary>
    public void MoveQuestMonster(int monsterId)
    {
        if (TargetObject != null) return;
        SetSearchRange();
        TargetObject = FindTarget(searchRadius * searchRadius, monsterId);
        if (TargetObject != null) Begin(new Chase(this, figure, AttackRange), then: null);
    }

    /// <summary>Who has landed among his quest's monsters fights them.</summary>
    public void FlightEndAutoBattle(bool isFlying)
    {
        if (!isFlying && Hero.AutoQuest && !IsBoundElsewhere) AutoBattle(true);
    }

    /// <summary>Who has landed beside the one who waits for his quest's end speaks to him.</summary>
    public void FlightEndNpcTalk(bool isFlying)
    {
        if (!isFlying && CompleteQuest() && QuestNpc is { } npc && npc.ContinentId == Hero.ContinentId) TalkToQuestNpc(near: 16);
    }
}
