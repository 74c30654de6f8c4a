using System.Numerics;

namespace Zererizoz.Client;

// What is seen of the states that weigh on a character.
public abstract partial class CObject
{
    /// <summary>The effect of the state that came last; earlier ones aren't seen any more.</summary>
    public SceneObject DebuffEffect { get; private set; }

    long shownState;

    /// <summary>Shows a state that has begun.</summary>
    /// <param name="head">where the stars of a stun turn.</param>
    protected void Wear(AbnormalState state, long instanceId, int skillId, Vector3 head)
    {
        const int knockedOut = 4, aroundBody = 17;
        switch ((SkillState)state.Type)
        {
            case SkillState.Slow: Wear(instanceId, Position, $"1_Skill{skillId:00}", "1"); break;
            case SkillState.Stun when state.AbnormalStateId == aroundBody: Wear(instanceId, Position, "8"); break;
            case SkillState.Stun: Wear(instanceId, head, state.AbnormalStateId == knockedOut ? "4" : "0"); break;
            case >= SkillState.Bleeding and <= SkillState.Burning: Wear(instanceId, Position, $"{state.Type}"); break;
            case (SkillState)14: Wear(instanceId, Position, "9"); break;
        }
    }

    /// <param name="names">the first that there is.</param>
    void Wear(long state, Vector3 position, params ReadOnlySpan<string> names)
    {
        TakeOffEffect();
        if (InGameController.Inst is not { } scene || scene.View == null) return;
        foreach (string name in names)
        {
            var effect = scene.View.PlayCommonEffect($"mzorel_debuff_{name}", position, Quaternion.Identity, 0);
            if (effect == null) continue;
            (DebuffEffect, shownState) = (effect, state);
            effect.SetParent(Object);
            return;
        }
    }

    /// <summary>At the end of a state, if its effect is the one to be seen.</summary>
    protected void TakeOffEffect(long state)
    {
        if (state == shownState) TakeOffEffect();
    }

    protected void TakeOffEffect()
    {
        if (DebuffEffect != null && InGameController.Inst is { } scene && scene.View != null)
            scene.View.PushObjectInPool(DebuffEffect.Name, DebuffEffect);
        (DebuffEffect, shownState) = (null, 0);
    }
}
