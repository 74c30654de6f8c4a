using System.Numerics;

namespace Zererizoz.Client;

// The server announces an attack, then says whom it hit; both wait here until the monster's movement reaches its blow.
public partial class CMonsterObject
{
    /// <summary>More would leave the monster far behind the server. What the others do is added to what waits.</summary>
    const int MostWaiting = 3;

    const int Skill = -1;

    /// <param name="attackNo">the movement, from 0; -1 for a skill.</param>
    public sealed class AttackInfo(int attackNo, int skillId, Vector3 targetPosition, float rotationY)
    {
        public int AttackNo => attackNo;
        public int SkillId => skillId;
        public Vector3 TargetPosition => targetPosition;
        public float RotationY => rotationY;

        /// <summary>Results of the first blow, and of the later ones of a skill that strikes several times.</summary>
        public readonly List<AttackInfoNode> HeroHitEventBody1 = [], HeroHitEventBody2 = [];

        /// <summary>Its first blow has been seen.</summary>
        public bool HasStruck { get; set; }

        /// <summary>Its movement and its shots, as long as they go on.</summary>
        internal int UnderWay;
        internal bool HasBegun;

        internal IEnumerable<AttackInfoNode> Results => HeroHitEventBody1.Concat(HeroHitEventBody2);
        internal bool IsUserIdExist(int accountHeroId) => Results.Any(result => result.Body.accountHeroId == accountHeroId);

        internal void RemoveAttackInfoUserId(int accountHeroId)
        {
            HeroHitEventBody1.RemoveAll(result => result.Body.accountHeroId == accountHeroId);
            HeroHitEventBody2.RemoveAll(result => result.Body.accountHeroId == accountHeroId);
        }

        // --- The names by which others know some of it ---

        public int m_nAttackNo => AttackNo;
        public int m_nSkillID => SkillId;
        public Vector3 m_vecTargetPosition => TargetPosition;
        public float m_fRotateY => RotationY;
        public bool m_bFirstAttackComplate { get => HasStruck; set => HasStruck = value; }
    }

    public sealed class AttackInfoNode(SEBHeroHitEventBody body)
    {
        public SEBHeroHitEventBody Body => body;
        public SEBHeroHitEventBody m_body => body;

        /// <summary>What attacks that found no place have done.</summary>
        public int nAddDamage;
    }

    public readonly List<AttackInfo> AttackInfoQueue = [];

    /// <summary>An attack is being shown.</summary>
    public bool Strikes { get; set; }

    bool hasDroppedAttack; // an attack found no place
    AttackInfo shownAttack;

    // --- What the server says ---

    public void AddAttackInfo(int attackNo, int skillId, Vector3 targetPosition, float rotationY)
    {
        if (AttackInfoQueue.Count < MostWaiting) AttackInfoQueue.Add(new(attackNo, skillId, targetPosition, rotationY));
        else hasDroppedAttack = true;
    }

    /// <summary>Keeps what the latest attack has done to a hero until the blow is seen.</summary>
    public void AddAttackHitResult(SEBHeroHitEventBody body, bool isSkill)
    {
        var result = new AttackInfoNode(body);
        if (AttackInfoQueue is not [.., var latest]) Show(result);
        else if (hasDroppedAttack && latest.IsUserIdExist(body.accountHeroId)) AddToWaiting(body);
        else (isSkill && body.hitResult.hitCount > 1 ? latest.HeroHitEventBody2 : latest.HeroHitEventBody1).Add(result);
    }

    /// <summary>Spreads a result over those that wait for the same hero.</summary>
    void AddToWaiting(SEBHeroHitEventBody body)
    {
        int damage = body.hitResult.hpDamage;
        if (damage == 0) return;
        var waiting = AttackInfoQueue.SelectMany(attack => attack.Results).Where(result => result.Body.accountHeroId == body.accountHeroId).ToList();
        foreach (var result in waiting) result.nAddDamage += damage / waiting.Count;
        waiting[0].nAddDamage += damage % waiting.Count;
        waiting[^1].Body.hp = body.hp;
    }

    /// <summary>Drops what waits for a hero who has died, and attacks that then strike nobody.</summary>
    public void RemoveAttackInfoUserId(int accountHeroId)
    {
        foreach (var attack in AttackInfoQueue) attack.RemoveAttackInfoUserId(accountHeroId);
        AttackInfoQueue.RemoveAll(attack => !attack.Results.Any());
    }

    public void ClearAttackInfo()
    {
        while (AttackInfoQueue.Count > 0) Finish(AttackInfoQueue[0]);
    }

    // --- Showing them in turn ---

    void PlayNextAttack()
    {
        if (!Strikes && !IsShotFlying && AttackInfoQueue is [{ HasBegun: false } next, ..]) Play(next);
    }

    /// <summary>Shows an attack now. It has begun when the animator gets there.</summary>
    public void Play(AttackInfo attack)
    {
        if (attack.AttackNo == Skill) UpdateSkill(attack.RotationY, attack.SkillId, attack.TargetPosition);
        else UpdateAttack(attack.AttackNo, attack.RotationY);
        // One without a movement is over at once.
        if (attack.AttackNo is < Skill or > 3) Finish(attack);
    }

    internal void AttackBegan()
    {
        Strikes = true;
        if (AttackInfoQueue is not [var attack, ..] || attack == shownAttack) return;
        shownAttack = attack;
        attack.HasBegun = true;
        attack.UnderWay++;
    }

    internal void AttackEnded()
    {
        Strikes = false;
        End(shownAttack);
        shownAttack = null;
    }

    /// <summary>A movement or a shot of an attack is over. With the last one it leaves.</summary>
    void End(AttackInfo attack)
    {
        if (attack != null && --attack.UnderWay == 0) Finish(attack);
    }

    /// <summary>Takes an attack out of the queue, and everything that it still holds counts.</summary>
    void Finish(AttackInfo attack)
    {
        if (!AttackInfoQueue.Remove(attack)) return;
        hasDroppedAttack = false;
        ShowAll(attack.HeroHitEventBody1);
        ShowAll(attack.HeroHitEventBody2);
    }

    void ShowAll(List<AttackInfoNode> results)
    {
        var all = results.ToArray();
        results.Clear();
        foreach (var result in all) Show(result);
    }

    void Show(AttackInfoNode result) => Scene?.HandlePlayerHitResult(result.Body, result.nAddDamage);

    // --- Called by the movements ---

    public void AttackCastingEvent() => PlaySound(SoundOf("attack_cast"), 0.8f);

    /// <summary>The blow lands.</summary>
    public void AttackEvent()
    {
        if (AttackInfoQueue is [{ HeroHitEventBody1.Count: > 0 } attack, ..]) Finish(attack);
    }

    public void AttackEffectEvent(int index) =>
        View.PlayMonsterAttackEffect(Record.MonsterCharacterId, index + 1, Position, Object.Rotation, EffectTime);
}
