using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What skills of heroes and monsters say about the place that they strike.</summary>
interface ISkillArea
{
    int AreaType { get; } // a SkillShape
    int HitTarget { get; } // 2: whoever is in the area
    float Radius { get; }
    int Angle { get; }
    float Width { get; }
    float Height { get; }
    float AreaDistance { get; }
    float HitDelay { get; }
}

/// <summary>A skill's area in the world: it opens for a moment and notes who is in it.</summary>
public abstract partial class SkillArea : Behaviour
{
    const int WhoeverIsInside = 2;

    ISkillArea skill;

    private protected static bool Collects(ISkillArea skill) => skill.HitTarget == WhoeverIsInside;

    private protected IEnumerator<Wait> Open(ISkillArea area, float seconds)
    {
        skill = area;
        yield return Wait.Seconds(skill.HitDelay);
        var volume = AddVolume();
        if (volume != null) Object.Position += Object.Forward * skill.AreaDistance;
        yield return Wait.Seconds(seconds);
        if (volume != null) volume.Enabled = false;
    }

    Collider AddVolume()
    {
        const float high = 5;
        if (skill.AreaType == SkillShape.Box)
        {
            var box = Object.Add<BoxCollider>();
            (box.IsTrigger, box.Size) = (true, new(skill.Width, high, skill.Height));
            return box;
        }
        if (skill.AreaType != SkillShape.Sector) return null;
        var capsule = Object.Add<CapsuleCollider>();
        (capsule.IsTrigger, capsule.Radius, capsule.Height) = (true, skill.Radius, high);
        return capsule;
    }

    private protected bool Holds(Collider other)
    {
        if (skill.AreaType == SkillShape.Box) return true;
        if (skill.AreaType != SkillShape.Sector) return false;
        var way = other.Object.Position with { Y = Position.Y } - Position;
        if (way == default) return true;
        float cosine = Vector3.Dot(Object.Forward, Vector3.Normalize(way));
        return MathF.Acos(Math.Clamp(cosine, -1, 1)) * 180 / MathF.PI < skill.Angle;
    }
}

/// <summary>The area of a hero's skill. It tells the server whom it has struck.</summary>
public sealed partial class CSkillObject : SkillArea
{
    const float OpenFor = 0.05f;

    HeroSkill castSkill;
    int casterId, skillId;
    bool tellsServer;

    /// <summary>Who came in, in that order; whoever has two shapes counts twice.</summary>
    public List<long> monsterInstanceId { get; } = [];
    public List<int> heroInstanceId { get; } = [];

    /// <summary>Places the area of a skill that is being cast. One that needs a target has none without it.</summary>
    public static void Place(CPlayerObject caster, SceneObject target, HeroSkill skill)
    {
        const float lifeTime = 3;
        bool isAtTarget = skill.AnchorType == SkillAnchor.AtTarget;
        if (skill.SkillType == SkillAim.Directly || isAtTarget && target == null && skill.SkillType == SkillAim.AtTarget) return;
        var area = new SceneObject("Skill")
        {
            Position = !isAtTarget ? caster.Position : target != null ? target.Position : caster.Position + caster.Object.Forward * skill.Range,
            Rotation = caster.Object.Rotation,
        };
        area.Destroy(lifeTime);
        area.Add<CSkillObject>().Init(caster.Id, skill, skill.HeroSkillId, true);
    }

    public void Init(int attackerId, HeroSkill heroskill, int heroSkillId, bool isSent)
    {
        (casterId, castSkill, skillId, tellsServer) = (attackerId, heroskill, heroSkillId, isSent);
        if (Collects(heroskill)) Run(SetCollider);
        else Send();
    }

    IEnumerator<Wait> SetCollider()
    {
        yield return Run(Open(castSkill, OpenFor));
        Send();
    }

    void Send() => InGameController.Inst.SendPlayerSkillHitEvent(casterId, monsterInstanceId, skillId, heroInstanceId, tellsServer);

    protected override void TouchBegan(Collider other)
    {
        var hero = other.Get<CPlayerObject>();
        if (other.Object.Tag == "Mob" && Holds(other))
        {
            var monster = other.Get<CMonsterObject>();
            if (monster != null) monsterInstanceId.Add(monster.InstanceId);
            if (hero != null) heroInstanceId.Add(hero.Record.AccountHeroId);
        }
        // Whoever attacks a hero in the area is struck back, wherever he stands.
        if (hero != null && hero.IsAttackedByHero) heroInstanceId.Add(hero.AttackerId);
    }
}

/// <summary>The area of a monster's skill.</summary>
public sealed partial class CMonsterSkillObject : SkillArea
{
    const float OpenFor = 0.02f;

    MonsterSkill castSkill;

    public long m_lnInstanceId { get; private set; }
    public List<int> accountheroInstanceIds { get; } = [];

    public void Init(MonsterSkill monsterSkill, long instanceId)
    {
        (castSkill, m_lnInstanceId) = (monsterSkill, instanceId);
        if (Collects(monsterSkill)) Run(SetCollider);
    }

    IEnumerator<Wait> SetCollider() => Open(castSkill, OpenFor);

    protected override void TouchBegan(Collider other)
    {
        if (other.Object.Tag == "Player" && Holds(other)) accountheroInstanceIds.Add(other.Get<CPlayerObject>().Id);
    }
}
