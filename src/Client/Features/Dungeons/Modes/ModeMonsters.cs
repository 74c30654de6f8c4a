using System.Numerics;

namespace Zererizoz.Client;

/// <summary>In the experience dungeon all monsters go for the player's hero from the start.</summary>
public sealed partial class CExpDungeonMonsterObject : CMonsterObject
{
    protected override void Start()
    {
        base.Start();
        Ownership = Ownership.Target;
        SetTargetPlayer();
    }

    /// <summary>The player's own hero is its target, whoever was before.</summary>
    public void SetTargetPlayer() => Target = Owner;
}

/// <summary>In the gold dungeon monsters carry their gold to the exit, and don't fight.</summary>
public sealed partial class CGoldDungeonMonsterObject : CMonsterObject
{
    bool isAtExit;

    protected override void Start()
    {
        base.Start();
        HeadForExit();
        Running = false;
        Animator.Fire("dig");
        Animator.Fire("take");
        TakePocket();
    }

    /// <summary>The purse hangs on the monster's own bones.</summary>
    void TakePocket()
    {
        var pocket = App.Resources.Load<SceneObject>("Mob/@mob_1001_pocket_blue").Copy(Position, Object.Rotation, Object);
        foreach (var part in pocket.GetInChildren<ModelPart>(hidden: true))
        {
            (part.Object.Tag, part.Object.Layer) = ("Mob", Layers.Mob);
            part.BindBones(Object);
        }
    }

    protected override void Frame()
    {
        if (Object.Tag != "Mob" || Clock.Now <= ReportedAt + 1) return;
        Report();
        // A stun or a push has taken it off its way.
        if (!IsStunned && !isAtExit && !Agent.HasPath) HeadForExit();
    }

    void HeadForExit()
    {
        if (Config.GoldDungeonList is [var dungeon, ..])
            SetDestination(new((float)dungeon.TargetXPosition, (float)dungeon.TargetYPosition, (float)dungeon.TargetZPosition));
    }

    protected override void TouchBegan(Collider other)
    {
        if (other.Object.Tag != "Portal" || Object.Tag == "Dead") return;
        isAtExit = true;
        Agent.ClearPath();
        Running = false;
        (Scene as GoldDungeonController)?.SendGoldDungeonMonsterRunAwayCommand(InstanceId);
    }

    /// <summary>It has got away.</summary>
    public void ArriveObject()
    {
        Ownership = Ownership.None;
        TakeOffEffect();
        Object.Tag = "Dead";
        Object.Destroy();
    }
}

/// <summary>A thing that can be struck, such as a part of the trade ship. It stands still and shows no states.</summary>
public sealed partial class CTradeShipObject : CMonsterObject
{
    protected override void Frame() { }

    public override void AddDamage(int damage, int baseClass, int weaponIndex) => AddSkillDamage(damage);

    public override void AddAbnormalState(AbnormalState abnormalState, long abnormalStateInstanceId, int skillLevel, int skillId, int attackerId) =>
        AbnormalStates.Add(new() { AbnormalStateInstanceId = abnormalStateInstanceId, abnormalStateInstance = abnormalState });

    public override void RemoveAbnormalState(long abnormalStateInstanceId, object body)
    {
        int index = AbnormalStates.FindIndex(state => state.AbnormalStateInstanceId == abnormalStateInstanceId);
        if (index >= 0) AbnormalStates.RemoveAt(index);
    }
}
