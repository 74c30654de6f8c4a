namespace Zererizoz.Client;

/// <summary>An attack of a monster, as its animator shows it.</summary>
public class CMonsterAttackState : StateHook
{
    protected CMonsterObject Monster { get; private set; }

    public override void Enter(Animator animator, AnimatorState state, int layer)
    {
        if (Monster == null) Monster = animator.Get<CMonsterObject>();
        if (Monster != null) Monster.AttackBegan();
    }

    /// <summary>One attack may lead straight into the next.</summary>
    public override void Exit(Animator animator, AnimatorState state, int layer)
    {
        if (Monster != null && animator.State(layer).Tag != "attack") Monster.AttackEnded();
    }
}

public sealed class CMonsterSkillState : CMonsterAttackState
{
    public override void Exit(Animator animator, AnimatorState state, int layer)
    {
        if (Monster != null) Monster.UsesSkill = false;
        base.Exit(animator, state, layer);
    }
}

/// <summary>Lets an animator repeat a state so many times: as long as its "loop" is on, the state leads back to itself.</summary>
public sealed class MultiPlayState : StateHook
{
    public int Count;

    int played = 1;

    public override void Enter(Animator animator, AnimatorState state, int layer)
    {
        bool isLast = played >= Count;
        animator.Set("loop", !isLast);
        played = isLast ? 1 : played + 1;
    }
}
