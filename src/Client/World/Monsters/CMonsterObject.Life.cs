namespace Zererizoz.Client;

public partial class CMonsterObject
{
    float hitShine;

    /// <summary>The body's parts, each with the look that it shares with others of its kind.</summary>
    (ModelPart Part, Material Look)[] ownLooks;

    // --- A blow lights it up ---

    public void PlayHitShining() => hitShine = 1;

    protected override void PhysicsStep()
    {
        const float perSecond = 3, brightest = 0.5f;
        if (hitShine <= 0) return;
        hitShine = Math.Clamp(hitShine - perSecond * Clock.FrameLength, 0, brightest);
        Shine(hitShine);
    }

    void Shine(float strength)
    {
        ownLooks ??= [.. Object.GetInChildren<ModelPart>(hidden: true).Select(part => (part, part.Material))];
        foreach (var (part, look) in ownLooks)
            if (strength > 0) part.OwnMaterial.Glow = Color.Between(Color.Black, Color.White, strength);
            else part.Material = look;
    }

    // --- Its end ---

    public override void PlayDeadSound()
    {
        if (!IsDestroyed) PlaySound("sound_mon_die_default", 0.5f);
    }

    /// <summary>It falls, and is gone a little later.</summary>
    public override void RemoveObject()
    {
        const float liesFor = 2;
        hitShine = 0;
        if (ownLooks != null) Shine(0);
        Ownership = Ownership.None;
        Stop(AttackSequence);
        Object.Destroy(liesFor);
        (Object.Tag, Object.Layer) = ("Dead", Layers.Default);
        FetchParts();
        Running = false;
        if (Animator != null)
        {
            Animator.Reset("attack1");
            Animator.Fire("dead");
        }
        if (Agent != null) Agent.Enabled = false;
        TakeOffEffect();
        ClearAttackInfo();
    }

    protected override void Destroyed()
    {
        if (Scene == null) return;
        TakeOffEffect();
        ClearAttackInfo();
    }

    // --- Called by name only ---

    public void ReserveDead() => CallLater(RemoveObject, 0.5f);

    /// <summary>Brings the bar to where the last hit left it.</summary>
    public void SyncHP()
    {
        if (LastHp != 0) Record.HpBar = LastHp;
    }

    public void DeadEffectEvent() => View.PlayMonsterDeadEffect(Record.MonsterCharacterId, 1, Position, Object.Rotation, EffectTime);
}
