using System.Numerics;

namespace Zererizoz.Client;

// Whom the hero fights, and the panel that shows it.
public partial class PlayerControl
{
    /// <summary>Whom he fights: a monster or a hero.</summary>
    internal SceneObject TargetObject { get; private set; }

    public CObject Target => TargetObject == null ? null : TargetObject.Get<CObject>();

    public long TargetInstanceId => Target switch { CMonsterObject monster => monster.InstanceId, CPlayerObject hero => hero.Id, _ => 0 };

    internal bool HasLiveTarget => TargetObject != null && TargetObject.Tag != "Dead" && !IsAloft(TargetObject);

    /// <summary>From the ground nobody strikes a flier.</summary>
    static bool IsAloft(SceneObject target) => target.Get<CPlayerObject>() is { Record.IsFlying: true };

    /// <summary>Turns to the target, or takes the nearest one in reach.</summary>
    void Aim(float reach)
    {
        TurnTo(FindTarget(reach * reach, 0));
        if (TargetObject == null) return;
        ShowTarget();
        Face(TargetObject.Position);
    }

    SceneObject pointedAt;

    /// <summary>The monster that the player has touched. While it is at hand, the hero strikes it before all others.</summary>
    SceneObject PointedAt
    {
        get
        {
            const float atHand = 12;
            return pointedAt != null && pointedAt.Tag == "Mob" && Position.SquaredAcross(pointedAt.Position) < atHand * atHand ? pointedAt : null;
        }
    }

    /// <param name="monster">null if the player has touched something else.</param>
    public void PointAt(SceneObject monster) => pointedAt = monster;

    /// <summary>He keeps to his target, unless the player has touched the one that was found.</summary>
    void TurnTo(SceneObject found)
    {
        if (!HasLiveTarget || found != null && found == PointedAt) TargetObject = found;
    }

    internal void Face(Vector3 point) => Object.LookAt(point with { Y = Position.Y });

    // --- Searching ---

    /// <param name="squaredDistance">squared.</param>
    /// <param name="monsterId">a kind of monster; 0 for any target.</param>
    public SceneObject FindTarget(float squaredDistance, int monsterId)
    {
        bool staysThere = Doing.Fights && App.Preferences.GetInt(PreferenceKeys.AutoBattleRangeId, 2) != 2;
        return FindTarget(squaredDistance, staysThere ? BattleCenter : Position, monsterId);
    }

    public SceneObject FindTarget(float squaredDistance, Vector3 centerPosition, int monsterId)
    {
        if (PointedAt != null && Vector3.DistanceSquared(pointedAt.Position, centerPosition) < squaredDistance) return pointedAt;
        SceneObject nearest = null;
        foreach (var collider in Physics.Overlap(centerPosition, squaredDistance, 1 << Layers.Mob))
        {
            var candidate = collider.Object;
            if (candidate.Tag != "Mob" || candidate == Object || monsterId != 0 && IsOtherMonster(candidate, monsterId) || IsAloft(candidate)) continue;
            if (!ActsByHand && outOfReach.Exists(other => other.Who == candidate && Clock.Now < other.Until)) continue;
            float distance = Vector3.DistanceSquared(candidate.Position, centerPosition);
            if (distance < squaredDistance) (nearest, squaredDistance) = (candidate, distance);
        }
        return nearest;
    }

    static bool IsOtherMonster(SceneObject candidate, int monsterId) =>
        candidate.Get<CMonsterObject>() is var monster && monster != null && monster.Record.MonsterId != monsterId;

    // --- On his way to somebody ---

    readonly List<(SceneObject Who, float Until)> outOfReach = [];

    /// <summary>Monsters come and go while he is on his way, and others may be nearer now.</summary>
    internal void LookForTarget()
    {
        bool isChase = InGameController.Inst.IsChase;
        var found = figure.IsAttackedByHero ? Attacker : isChase ? FindByWay() : FindNextTarget();
        if (found != null || !isChase) TargetObject = found;
    }

    /// <summary>No way leads to him: for a while he is left alone.</summary>
    internal void LetGoOfTarget()
    {
        const float seconds = 20;
        outOfReach.RemoveAll(other => Clock.Now >= other.Until);
        outOfReach.Add((TargetObject, Clock.Now + seconds));
        if (TargetObject == pointedAt) pointedAt = null;
        ClosePanel();
        TargetObject = null;
    }

    float nextLook;

    /// <summary>Whether a monster that he hunts is in sight. Looking costs time.</summary>
    internal bool SeesPrey()
    {
        const float secondsBetweenLooks = 0.5f;
        if (QuestPrey == 0) return false;
        if (HasLiveTarget) return true;
        if (Clock.Now < nextLook) return false;
        nextLook = Clock.Now + secondsBetweenLooks;
        SetSearchRange();
        TargetObject = FindTarget(searchRadius * searchRadius, QuestPrey);
        return TargetObject != null;
    }

    internal bool IsAtPrey => Position.SquaredAcross(TargetObject.Position) <= AttackRange * AttackRange;

    /// <summary>His quest leads elsewhere now, or he has been taken away from its monsters.</summary>
    bool IsFarFromPrey => QuestPrey != 0 && !HasLiveTarget && battleRange != StaysThere && Bound is { } ground
        && (ground.ContinentId != Hero.ContinentId || Position.SquaredAcross(ground.Place) > InSight * InSight);

    SceneObject FindByWay() => Physics.Overlap(Position, searchRadius, 1 << Layers.Mob)
        .Select(collider => collider.Object).Where(candidate => candidate.Tag == "Mob" && candidate != Object).MinBy(WayTo);

    /// <summary>Thieves run around walls. Long stretches count more than many short ones. Whom no way leads to comes last.</summary>
    float WayTo(SceneObject candidate)
    {
        var way = Navigation.Path(Position, candidate.Position, agent.Areas);
        if (way.State != PathState.Complete) return float.MaxValue;
        float length = 0;
        for (int i = 1; i < way.Corners.Count; i++) length += Vector3.DistanceSquared(way.Corners[i - 1], way.Corners[i]);
        return length;
    }

    // --- Each frame ---

    /// <summary>Ends the pursuit of an attacker who is dead or has got away.</summary>
    void WatchAttacker()
    {
        if (!figure.IsAttackedByHero) return;
        var attacker = Attacker;
        bool isOutOfReach = attacker != null && IsAloft(attacker);
        if (attacker != null && attacker.Tag != "Dead" && !isOutOfReach
            && Vector3.Distance(Position, attacker.Position) < Config.GameConfig.AutoCounterAttackTraceDistance) return;
        // Who has left the place or the ground doesn't keep the hero from his monsters.
        if (attacker != null && !isOutOfReach) StopAuto(false);
        InGameController.Inst.SendCounterAttackTraceTargetClear();
        ForgetAttacker();
    }

    SceneObject Attacker => figure.Attacker;

    void ForgetAttacker() => (figure.AttackerId, figure.IsAttackedByHero) = (0, false);

    void ForgetLostTarget()
    {
        if (HasLiveTarget || TargetObject == null && (joystick.Move || !IsTargetShown)) return;
        ClosePanel();
        TargetObject = null;
    }

    // --- The panel ---

    /// <summary>Whom the panel shows because the hero fights him, and not because the player has touched him.</summary>
    SceneObject shownTarget;

    bool IsTargetShown => shownTarget != null && shownTarget == Ui.TargetPanels.ShownTarget;

    /// <summary>With his values of now.</summary>
    void ShowTarget()
    {
        shownTarget = TargetObject;
        if (Target is CMonsterObject { Record: var monster })
            Ui.TargetPanels.OpenTargetInfo(0, monster.InstanceId, monster.Name, monster.Level, monster.MaxHP, monster.HpBar);
        else if (Target is CPlayerObject { Record: var hero })
            Ui.TargetPanels.OpenTargetInfo(hero.AccountHeroId, 0, hero.Name, hero.TotalLevel, hero.MaxHp, hero.HpBar);
    }

    public void CloseTargetUI()
    {
        if (IsTargetShown) ClosePanel();
    }

    void ClosePanel()
    {
        shownTarget = null;
        Ui.TargetPanels.CloseTargetInfo();
    }

    // --- Called by name only ---

    public void OpenTargetUI(int accountHeroId, long instanceId, string name, int level, int maxHp, int hp)
    {
        if (IsTargetShown) return;
        shownTarget = TargetObject;
        Ui.TargetPanels.OpenTargetInfo(accountHeroId, instanceId, name, level, maxHp, hp);
    }

    /// <summary>Follows a hit on the target.</summary>
    /// <param name="instanceId">0 if nobody knows who was hit, which ends a monster's panel.</param>
    public void UpdateTargetHpBar(bool isDead, int hp, long instanceId)
    {
        bool lives = instanceId != 0 && !isDead;
        if (Target is CMonsterObject monster)
        {
            if (instanceId != 0 && instanceId != monster.InstanceId) return;
            if (lives) Ui.TargetPanels.UpdateTargetHp(0, instanceId, monster.Record.Level, hp, monster.Record.MaxHP);
            else ClosePanel();
        }
        else if (Target is CPlayerObject { Record: var hero } && (int)instanceId == hero.AccountHeroId)
        {
            if (lives)
            {
                Ui.TargetPanels.UpdateTargetHp(hero.AccountHeroId, 0, hero.TotalLevel, hp, hero.MaxHp);
                Ui.TargetPanels.UpdateTargetPlayerHp(hero.AccountHeroId, hero.TotalLevel, hp, hero.MaxHp);
                return;
            }
            ClosePanel();
            TargetObject = null;
        }
    }
}
