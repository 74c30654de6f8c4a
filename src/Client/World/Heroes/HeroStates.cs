namespace Zererizoz.Client;

/// <summary>
/// What a hero's animator shows is told to the server: a blow or a skill of the player's hero, and of the opponent that this
/// client plays in the field of honor, begins with its movement.
/// </summary>
public abstract class HeroActState : StateHook
{
    protected static InGameController Scene => InGameController.Inst;

    protected CPlayerObject Figure { get; private set; }

    public sealed override void Enter(Animator animator, AnimatorState state, int layer)
    {
        Figure = animator.Get<CPlayerObject>();
        if (Figure == null) return;
        HoldWeapons(true);
        if (Figure is CPvpUserObject opponent) Begin(opponent, state);
        else Begin(Figure.Control, state);
    }

    public sealed override void Exit(Animator animator, AnimatorState state, int layer)
    {
        if (Figure == null) return;
        if (Figure is CPvpUserObject opponent) End(opponent);
        End();
        HoldWeapons(false);
        var control = Figure.Control;
        if (control == null) return;
        // One blow may lead straight into the next.
        if (animator.State(layer).Tag != "attack") control.Attack = false;
        control.ActsByHand = false;
        End(control);
    }

    /// <summary>Who has a tool in his hands puts it away for a fight.</summary>
    void HoldWeapons(bool areHeld)
    {
        if (!Figure.HasTool) return;
        if (areHeld) Figure.SleepCollect();
        else Figure.AwakeCollect();
        ShowWeapons(Figure.Dresser, areHeld);
    }

    internal static void ShowWeapons(SwitchEquipment dress, bool areShown)
    {
        if (dress == null) return;
        dress.SetVisibleWeapon(areShown);
        dress.SetVisibleShield(areShown);
    }

    protected abstract void Begin(CPvpUserObject opponent, AnimatorState state);

    /// <param name="control">none for heroes of other players, who announce themselves.</param>
    protected abstract void Begin(PlayerControl control, AnimatorState state);

    protected abstract void End(CPvpUserObject opponent);
    protected virtual void End() { }
    protected abstract void End(PlayerControl control);
}

public sealed class CAttackState : HeroActState
{
    const int AtHero = 1, AtMonster = 2;

    /// <summary>The states are called attack0 to attack3.</summary>
    static int NumberOf(AnimatorState state) => Math.Max(Array.IndexOf(["attack0", "attack1", "attack2", "attack3"], state.Name), 0);

    protected override void Begin(CPvpUserObject opponent, AnimatorState state)
    {
        opponent.Attack = true;
        Scene.SendPlayerBeginAttackEvent(opponent.Id, NumberOf(state), opponent.Position, opponent.Object.Angles.Y);
        if (opponent.Target != null) Scene.SendPlayerAttackHitEvent(opponent.Id, opponent.TargetInstanceId, AtHero);
    }

    protected override void Begin(PlayerControl control, AnimatorState state)
    {
        const int own = 0;
        if (control == null) return;
        Figure.PredictableTarget = true;
        Scene.SendPlayerBeginAttackEvent(own, NumberOf(state), Figure.Position, Figure.Object.Angles.Y);
        if (control.Target != null) Scene.SendPlayerAttackHitEvent(own, control.TargetInstanceId, control.Target is CPlayerObject ? AtHero : AtMonster);
        control.Attack = true;
    }

    protected override void End(CPvpUserObject opponent) => opponent.Attack = false;

    /// <summary>A blow that was broken off doesn't land any more: what it has done counts now. A shot may still be in the air.</summary>
    protected override void End()
    {
        if (Figure.LandingsAhead(skillId: 0) == 0) Figure.AttackEvent(0);
    }

    /// <summary>Only the player's hand leads straight on to the next blow, which is his from its start.</summary>
    protected override void End(PlayerControl control) => control.IsBlowAutomatic = !control.Attack;
}

public sealed class CSkillState : HeroActState
{
    int skillId;

    protected override void Begin(CPvpUserObject opponent, AnimatorState state)
    {
        opponent.Strikes = true;
        skillId = opponent.SkillId;
        if (Config.HeroSkillList.Find(skillId) is not { } skill) return;
        Announce(opponent.Target);
        if (skill.SkillType == SkillAim.Directly) Scene.SendPlayerBeginSkillEvent(opponent.Id, skillId);
        else for (int i = 0; i < skill.HitCount; i++) opponent.SkillSequence();
    }

    protected override void Begin(PlayerControl control, AnimatorState state)
    {
        skillId = control == null ? Figure.SkillId : control.CastingSkillIndex;
        if (control == null) return;
        Announce(control.TargetObject);
        if (Config.HeroSkillList.Find(skillId) is { SkillType: not SkillAim.Directly } skill)
            for (int i = 0; i < skill.HitCount; i++) control.SkillSequence();
        else Scene.SendPlayerBeginSkillEvent(Figure.Id, skillId);
        control.Attack = true;
    }

    void Announce(SceneObject target) =>
        Scene.SendPlayerBeginCastEvent(Figure.Id, skillId, Figure.Object.Angles.Y, Figure.Position, target == null ? Figure.Position : target.Position);

    protected override void End(CPvpUserObject opponent)
    {
        opponent.Strikes = false;
        opponent.RandomSkill();
    }

    /// <summary>Whatever the skill has done and nobody has seen yet counts now.</summary>
    protected override void End()
    {
        foreach (var body in CPlayerObject.Take(Figure.SkillReceivedBodyList, body => body.hitResult.skillId == skillId))
            Scene.HandleMonsterSkillHitResult(body);
        foreach (var body in CPlayerObject.Take(Figure.SkillReceivedPlayerBodyList, body => body.hitResult.skillId == skillId))
            Scene.HandlePlayerHitResult(body, 0);
    }

    protected override void End(PlayerControl control) => control.IsSkillAutomatic = true;
}

public sealed class CChangeWeponState : StateHook
{
    public override void Exit(Animator animator, AnimatorState state, int layer) => animator.Set("change", false);
}

/// <summary>Who rides has his hands free.</summary>
public sealed class CVehicleState : StateHook
{
    public override void Enter(Animator animator, AnimatorState state, int layer) => HeroActState.ShowWeapons(animator.Get<SwitchEquipment>(), false);

    public override void Exit(Animator animator, AnimatorState state, int layer) =>
        HeroActState.ShowWeapons(animator.Get<SwitchEquipment>(), animator.Get<CPlayerObject>() is not { HasTool: true });
}

/// <summary>Tells others that a state begins and ends.</summary>
public sealed class CsAnimStateBehaviour : StateHook
{
    public int m_nKey;

    public readonly Signal<AnimatorState, int> EventStateEnter = new(), EventStateExit = new();

    public override void Enter(Animator animator, AnimatorState state, int layer) => EventStateEnter.Raise(state, m_nKey);
    public override void Exit(Animator animator, AnimatorState state, int layer) => EventStateExit.Raise(state, m_nKey);
}
