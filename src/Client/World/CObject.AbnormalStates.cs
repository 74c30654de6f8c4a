using System.Numerics;

namespace Zererizoz.Client;

// What is seen of the states that weigh on a character.
public abstract partial class CObject
{
    /// <summary>The effect of the state that came last; earlier ones aren't seen any more.</summary>
    public SceneObject m_trnfDebuffEffect;

    long shownState;

    /// <param name="names">the first that there is.</param>
    protected void Wear(long state, Vector3 position, params ReadOnlySpan<string> names)
    {
        TakeOffEffect();
        if (InGameController.Inst is not { } scene || scene.View == null) return;
        foreach (string name in names)
        {
            var effect = scene.View.PlayCommonEffect($"mzorel_debuff_{name}", position, Quaternion.Identity, 0);
            if (effect == null) continue;
            (m_trnfDebuffEffect, shownState) = (effect, state);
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
        if (m_trnfDebuffEffect != null && InGameController.Inst is { } scene && scene.View != null)
            scene.View.PushObjectInPool(m_trnfDebuffEffect.Name, m_trnfDebuffEffect);
        (m_trnfDebuffEffect, shownState) = (null, 0);
    }
}
