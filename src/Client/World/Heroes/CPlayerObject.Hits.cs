using System.Numerics;

namespace Zererizoz.Client;

// Blows and skills of heroes. What they have done is often known before they land: then it waits here until the movement shows it.
public partial class CPlayerObject
{
    /// <summary>Shows another hero's cast.</summary>
    public override void UpdateSkill(float rotationY, int skillId, Vector3 targetPosition)
    {
        TurnTo(rotationY);
        FetchParts();
        (SummonSkill, TargetPosition, SkillId) = (Config.HeroSkillList.Find(skillId), targetPosition, skillId);
        State = ActorState.Attack;
        Running = false;
        if (Animator != null) BeginSkillMotion(skillId);
    }

    /// <summary>The two advanced classes of a base class share their triggers. Their skills' hundreds take turns: 101, 201, 301 and so on.</summary>
    internal void BeginSkillMotion(int skillId)
    {
        Animator.Set("branch", (skillId / 100 + 1) % 2);
        Animator.Fire($"skill{PlayerControl.MotionOf(skillId)}");
    }

    /// <summary>His blows are told to the server from here. Others' are announced together with what they do.</summary>
    protected virtual bool StrikesFromHere => IsOwn;

    /// <summary>So many hits at one target have still to be seen to land, and can wait for it. Those that come later are shown at once.</summary>
    /// <param name="skillId">0 for a plain blow.</param>
    public int LandingsAhead(int skillId)
    {
        const int asManyAsCome = int.MaxValue;
        if (Dead || Animator == null) return 0;
        if (!StrikesFromHere && Animator.HasTrigger) return asManyAsCome;
        if (skillId == 0 && Clock.Now < lastShot.ArrivesAt) return IsNewsDue(lastShot.BlowBeganAt) ? 1 : 0;
        if (skillId == 0 && !IsNewsDue(MovementBeganAt)) return 0;
        bool[] landings = [.. Animator.Calls().Where(one => Lands(one.Call, skillId)).Select(one => one.IsAhead)];
        return landings is [true, ..] ? asManyAsCome : landings.Count(isAhead => isAhead);
    }

    bool Lands(ClipEvent call, int skillId) => call.Method switch
    {
        nameof(AttackEvent) or nameof(AttackProjectileEvent) => skillId == 0,
        nameof(SkillEvent) => call.Argument is int id && id == skillId,
        nameof(SkillProjectileEvent) => call.Argument is string shot && SkillOf(shot) == skillId,
        _ => false,
    };

    float MovementBeganAt
    {
        get
        {
            var movement = Animator.State();
            return Clock.Now - movement.Part * movement.Length;
        }
    }

    /// <summary>Whoever strikes on has the next blow under way when a far server tells of the last one. News of this one can't be there yet.</summary>
    bool IsNewsDue(float blowBeganAt)
    {
        const float uneven = 0.15f; // no two messages take equally long
        float thereAndBack = (PeerEngine.Instance.Peer?.RoundTripTime ?? 0) / 1000f;
        return !StrikesFromHere || Clock.Now > blowBeganAt + thereAndBack - uneven;
    }

    /// <summary>Keeps what a skill has done until it is seen to land. Each landing is for one hit at a target.</summary>
    /// <returns>the first hit, if its landing is past.</returns>
    internal T Keep<T>(T hit, List<T> waiting, int skillId, Predicate<T> isAtThatTarget) where T : class
    {
        waiting.Add(hit);
        var alike = waiting.FindAll(isAtThatTarget);
        if (alike.Count <= LandingsAhead(skillId)) return null;
        waiting.Remove(alike[0]);
        return alike[0];
    }

    public void AniResetTrigger()
    {
        FetchParts();
        if (Animator == null) return;
        for (int i = 1; i <= 4; i++)
        {
            Animator.Reset($"attack{i}");
            Animator.Reset($"skill{i}");
        }
    }

    // --- Called by the movements: the blow lands ---

    public void AttackEvent(int index)
    {
        LandOnMonster();
        LandOnHero();
    }

    /// <returns>whether the last blow has done anything to a monster.</returns>
    bool LandOnMonster()
    {
        if (AttackReceiveBody is not { } hit) return false;
        AttackReceiveBody = null;
        HeroAttackHit(hit);
        return true;
    }

    bool LandOnHero()
    {
        if (AttackReceiveHeroHitBody is not { } hit) return false;
        AttackReceiveHeroHitBody = null;
        HeroHitByHero(hit);
        return true;
    }

    /// <summary>
    /// Each target feels one hit now; what is left waits for the skill's next one. Whatever an earlier skill has done counts
    /// at last, unseen.
    /// </summary>
    public void SkillEvent(int skillId)
    {
        var monsters = new HashSet<long>();
        var heroes = new HashSet<int>();
        foreach (var hit in Take(SkillReceivedBodyList, hit => hit.hitResult.skillId == skillId && monsters.Add(hit.monsterInstanceId))) HeroSkillHit(hit);
        foreach (var hit in Take(SkillReceivedPlayerBodyList, hit => hit.hitResult.skillId == skillId && heroes.Add(hit.accountHeroId))) HeroHitByHero(hit);
        foreach (var hit in Take(SkillReceivedBodyList, hit => hit.hitResult.skillId != skillId)) HeroHideSkillHit(hit);
        foreach (var hit in Take(SkillReceivedPlayerBodyList, hit => hit.hitResult.skillId != skillId)) HeroHideHitByHero(hit);
    }

    internal static List<T> Take<T>(List<T> waiting, Predicate<T> isMeant)
    {
        var taken = waiting.FindAll(isMeant);
        waiting.RemoveAll(taken.Contains);
        return taken;
    }

    /// <summary>Whom death has overtaken doesn't feel earlier blows: they would give him the health that he had then.</summary>
    internal void ForgetHitsOn(int heroId)
    {
        SkillReceivedPlayerBodyList.RemoveAll(hit => hit.accountHeroId == heroId);
        if (AttackReceiveHeroHitBody?.accountHeroId == heroId) AttackReceiveHeroHitBody = null;
    }

    /// <summary>A hero who goes away, or falls, leaves behind what he has done.</summary>
    void SettleHits()
    {
        if (AttackReceiveBody != null) SkillReceivedBodyList.Add(AttackReceiveBody);
        if (AttackReceiveHeroHitBody != null) SkillReceivedPlayerBodyList.Add(AttackReceiveHeroHitBody);
        (AttackReceiveBody, AttackReceiveHeroHitBody) = (null, null);
        foreach (var hit in Take(SkillReceivedBodyList, _ => true)) HeroHideSkillHit(hit);
        foreach (var hit in Take(SkillReceivedPlayerBodyList, _ => true)) HeroHideHitByHero(hit);
    }

    public void HeroAttackHit(SEBMonsterHitEventBody body) => InGameController.Inst?.HandleMonsterHitResult(body);
    public void HeroSkillHit(SEBMonsterHitEventBody body) => InGameController.Inst?.HandleMonsterSkillHitResult(body);
    public void HeroHideSkillHit(SEBMonsterHitEventBody body) => InGameController.Inst?.HandleHideMonsterSkillHitResult(body);
    public void HeroHitByHero(SEBHeroHitEventBody body) => InGameController.Inst?.HandlePlayerHitResult(body, 0);
    public void HeroHideHitByHero(SEBHeroHitEventBody body) => InGameController.Inst?.HandleHidePlayerHitResult(body);

    // --- Sounds ---

    public void RunSoundEvent()
    {
        if (IsOwn && IsHeard) SoundController.Instance.PlayPlayerSound("sound_p_run001");
    }

    public void AttackSoundEvent(int index) => PlaySound($"sound_p_{BaseClass}_{WeaponIndex}_attack{index + 1:00}_cast", Position);
    public void SkillSoundEvent(int skillId) => PlaySound($"sound_p_{BaseClass}_skill{skillId:00}_cast", Position);
    public override void PlayDeadSound() => PlaySound($"sound_p_{BaseClass}_Die", Position);
    public void PlayGetItemSound() => PlaySound("sound_gui_sorting", Position);
    public void PlayDropUniqueItemSound() => PlaySound("sound_p_drop_unique", Position);

    static void PlaySound(string name, Vector3 position)
    {
        if (IsHeard) SoundController.Instance.PlayPlayerSoundFalloff(name, position);
    }
}
