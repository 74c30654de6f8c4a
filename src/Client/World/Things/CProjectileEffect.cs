using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The flight of a shot, as it is seen.</summary>
public sealed partial class CProjectileEffect : Behaviour
{
    /// <summary>So many metres a second, all shots alike.</summary>
    public const float FixedSpeed = 20;

    public const float MaxLifeTime = 0.6f;
    public const float MaxProjectileDistance = FixedSpeed * MaxLifeTime;

    public Vector3 TargetPosition { get; private set; }
    public float LifeTime { get; private set; }
    public bool Initiated { get; private set; }

    /// <summary>Any effect can fly.</summary>
    public static CProjectileEffect Of(SceneObject effect)
    {
        var flight = effect.Get<CProjectileEffect>();
        return flight != null ? flight : effect.Add<CProjectileEffect>();
    }

    /// <param name="targetPosition">the origin stands for straight ahead.</param>
    public void Init(Vector3 targetPosition, float lifeTime)
    {
        (TargetPosition, LifeTime, Initiated) = (targetPosition, lifeTime, true);
        CallLater(Kill, lifeTime);
    }

    protected override void Frame()
    {
        if (!Initiated) return;
        if (TargetPosition != default) Object.LookAt(TargetPosition);
        Position += Object.Forward * (FixedSpeed * Clock.FrameLength);
    }

    public void Kill()
    {
        if (!Initiated) return;
        CancelCalls(Kill);
        (Initiated, TargetPosition) = (false, default);
        if (InGameController.Inst is { } scene) scene.View.PushObjectInPool(Name, Object);
        else
        {
            Log.Info($"Projectile {Name} has been destroyed.");
            Object.Destroy();
        }
    }
}
