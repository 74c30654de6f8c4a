using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The skills of the hero classes: five for each. The base classes share the numbers from 1, the advanced ones those from
/// 101; the animations count on it.
/// </summary>
public static class Skills
{
    public const int PerClass = 5, MaxLevel = 50;

    const int Sector = 1, Box = 3;
    const int AtCaster = 1, AtTarget = 2;
    const int Buff = 1, Ailment = 2;

    /// <summary>What a skill leaves behind, by the client's kinds of abnormal state.</summary>
    enum State { None, Stun = 1, Slow = 2, KnockBack = 3, Bleeding = 4, Shield = 5, Offense = 6, Defense = 7 }

    /// <param name="Reach">of the hit area; the angle to either side makes it a sector, 0 a box as long as that.</param>
    sealed record Skill(Words Name, int Anchor, double Reach, int Angle, double Factor, double CoolTime, int Mp, State State = State.None,
        double Strength = 0, double Seconds = 0);

    static readonly int[] RequiredLevels = [1, 5, 12, 25, 40];

    static readonly Dictionary<int, Skill[]> All = new()
    {
        [1] =
        [
            new(("Cleave", "가르기"), AtCaster, 4, 60, 1.4, 5, 15),
            new(("Shield Rush", "방패 돌진"), AtCaster, 6, 0, 1.6, 9, 20, State.KnockBack, 0, 0.5),
            new(("War Cry", "전투 함성"), AtCaster, 8, 180, 0, 30, 30, State.Defense, 0.2, 12),
            new(("Earthbreaker", "대지 가르기"), AtCaster, 5, 180, 2.2, 16, 40, State.Stun, 0, 2),
            new(("Last Stand", "최후의 일격"), AtCaster, 5, 90, 3.2, 28, 55),
        ],
        [2] =
        [
            new(("Double Shot", "연속 사격"), AtTarget, 2, 180, 1.5, 5, 15),
            new(("Backflip", "뒤로 뛰기"), AtCaster, 5, 60, 1.5, 9, 20, State.Slow, 0.4, 4),
            new(("Light Step", "가벼운 발걸음"), AtCaster, 2, 180, 0, 30, 30, State.Offense, 0.2, 12),
            new(("Rain of Steel", "강철비"), AtTarget, 5, 180, 2.3, 16, 40),
            new(("Perfect Throw", "완벽한 투척"), AtCaster, 12, 0, 3.3, 28, 55, State.Bleeding, 0.3, 6),
        ],
        [3] =
        [
            new(("Fireball", "화염구"), AtTarget, 3, 180, 1.6, 5, 20),
            new(("Frost Ring", "서리 고리"), AtCaster, 5, 180, 1.4, 10, 30, State.Slow, 0.5, 4),
            new(("Arcane Veil", "비전 장막"), AtCaster, 2, 180, 0, 30, 40, State.Shield, 0.3, 12),
            new(("Thunderfall", "낙뢰"), AtTarget, 5, 180, 2.4, 16, 55, State.Stun, 0, 1.5),
            new(("Falling Star", "유성"), AtTarget, 6, 180, 3.5, 30, 75),
        ],
        [11] =
        [
            new(("Bulwark", "성채"), AtCaster, 2, 180, 0, 25, 60, State.Shield, 0.5, 10),
            new(("Judgement", "심판"), AtCaster, 6, 60, 4, 14, 60),
            new(("Chain Pull", "사슬 당기기"), AtCaster, 12, 0, 3, 18, 60, State.Stun, 0, 2),
            new(("Holy Ground", "성스러운 대지"), AtCaster, 7, 180, 4.5, 22, 80),
            new(("Unbroken", "불굴"), AtCaster, 8, 180, 7, 60, 120),
        ],
        [12] =
        [
            new(("Rage", "분노"), AtCaster, 2, 180, 0, 25, 60, State.Offense, 0.4, 10),
            new(("Skull Splitter", "두개골 쪼개기"), AtCaster, 4, 40, 4.6, 13, 60),
            new(("Whirlwind", "회오리"), AtCaster, 6, 180, 4, 16, 70),
            new(("Avalanche", "눈사태"), AtCaster, 14, 0, 4.8, 22, 80, State.KnockBack, 0, 0.5),
            new(("Ruin", "파멸"), AtCaster, 8, 180, 7.6, 60, 120),
        ],
        [21] =
        [
            new(("Hunter's Mark", "사냥꾼의 표식"), AtTarget, 2, 180, 2, 15, 50, State.Bleeding, 0.5, 8),
            new(("Piercing Arrow", "관통 화살"), AtCaster, 16, 0, 4.5, 13, 60),
            new(("Snare", "올가미"), AtTarget, 4, 180, 3, 18, 60, State.Slow, 0.7, 5),
            new(("Arrow Storm", "화살 폭풍"), AtTarget, 7, 180, 4.8, 22, 80),
            new(("Silent Death", "고요한 죽음"), AtTarget, 4, 180, 8, 60, 120),
        ],
        [22] =
        [
            new(("Spin Up", "회전 가속"), AtCaster, 2, 180, 0, 25, 60, State.Offense, 0.35, 10),
            new(("Ricochet", "튕겨 치기"), AtTarget, 5, 180, 4.3, 13, 60),
            new(("Blade Wheel", "칼날 바퀴"), AtCaster, 7, 180, 4.1, 16, 70),
            new(("Cross Cut", "교차 베기"), AtCaster, 9, 0, 4.9, 20, 80, State.Bleeding, 0.4, 6),
            new(("Grand Finale", "대단원"), AtCaster, 9, 180, 7.8, 60, 120),
        ],
        [31] =
        [
            new(("Fire Wall", "화염벽"), AtTarget, 8, 0, 4.2, 12, 80, State.Bleeding, 0.4, 5),
            new(("Ice Age", "빙하기"), AtCaster, 8, 180, 4, 16, 90, State.Slow, 0.7, 5),
            new(("Storm Call", "폭풍 부르기"), AtTarget, 7, 180, 4.8, 18, 100),
            new(("Elemental Bond", "원소의 유대"), AtCaster, 2, 180, 0, 25, 80, State.Offense, 0.4, 10),
            new(("Cataclysm", "대재앙"), AtTarget, 10, 180, 8.4, 60, 160),
        ],
        [32] =
        [
            new(("Foresight", "예지"), AtCaster, 2, 180, 0, 25, 80, State.Defense, 0.4, 12),
            new(("Bright Lance", "빛의 창"), AtCaster, 14, 0, 4.6, 13, 80),
            new(("Stasis", "정지"), AtTarget, 5, 180, 3, 18, 90, State.Stun, 0, 3),
            new(("Mirror of Fate", "운명의 거울"), AtCaster, 2, 180, 0, 30, 90, State.Shield, 0.6, 10),
            new(("Foretold End", "예언된 종말"), AtTarget, 9, 180, 8, 60, 160),
        ],
    };

    /// <summary>The first of a class's five numbers.</summary>
    public static int FirstOf(int heroId) =>
        heroId < 5 ? (heroId - 1) * PerClass + 1 : 101 + ((heroId / 10 - 1) * 2 + heroId % 10 - 1) * PerClass;

    internal static void Fill(WPDGameDatas data, Texts texts) =>
        data.heroSkills = [.. from skills in All
                              from i in Enumerable.Range(0, PerClass)
                              select Row(skills.Key, i, skills.Value[i], texts)];

    static WPDHeroSkill Row(int heroId, int index, Skill skill, Texts texts)
    {
        int id = FirstOf(heroId) + index;
        bool isAdvanced = heroId > 10, isUltimate = isAdvanced && index == PerClass - 1;
        return new()
        {
            heroSkillId = id, heroId = heroId,
            nameKey = texts.Add("SKILL_NAME", id, skill.Name), descriptionKey = texts.Add("SKILL_DESC", id, Description(skill)),
            requiredHeroLevel = isAdvanced ? 100 + index * 20 : RequiredLevels[index],
            isUltimateSkill = isUltimate, requiredAllSkillLevel = isUltimate ? 10 : 0, usable = true,
            range = skill.Reach, castRange = skill.Anchor == AtTarget ? 10 : skill.Reach, mp = skill.Mp, mpPerLevel = skill.Mp / 15,
            coolTime = skill.CoolTime,
            skillType = skill.Factor == 0 ? 1 : skill.Anchor == AtTarget ? 3 : 2, anchorType = skill.Anchor, hitTarget = 2,
            damaged = skill.Factor > 0,
            areaType = skill.Angle == 0 ? Box : Sector, areaDistance = skill.Angle == 0 ? skill.Reach / 2 : 0,
            radius = skill.Reach, angle = skill.Angle, width = 3, height = skill.Reach,
            factor = skill.Factor, factorPerLevel = skill.Factor / 25, duration = 1, hitCount = 1, hitDelay = 0.4,
            abnormalStateId = (int)skill.State, as_type = (int)skill.State, as_buffType = skill.State >= State.Shield ? Buff : Ailment,
            as_factor = skill.Strength, as_factorPerLevel = skill.Strength / 50, as_duration = skill.Seconds, as_hitCount = 1,
            as_resetEnabled = true, as_value1 = skill.State == State.KnockBack ? 3 : 0,
        };
    }

    /// <summary>A class's skills as a hero begins with them; the first four lie at hand.</summary>
    public static IEnumerable<PDAccountHeroSkill> FirstOnes(int heroId) =>
        from i in Enumerable.Range(0, PerClass)
        select AtLevel(new() { heroSkillId = FirstOf(heroId) + i, slotId = i < PerClass - 1 ? i : -1, maxHeroSkillLevel = MaxLevel }, 1);

    /// <summary>Brings a skill to a level, and with it what the next one takes.</summary>
    public static PDAccountHeroSkill AtLevel(PDAccountHeroSkill skill, int level)
    {
        (skill.level, skill.requiredHeroLevel) = (level, level * 2);
        (skill.requiredGold, skill.requiredMagicPowder) = (200 * level * level, 5 * level * level);
        return skill;
    }

    static Words Description(Skill skill) => skill.State switch
    {
        State.None => ("Strikes every foe in its area.", "범위 안의 모든 적을 공격합니다."),
        State.Stun => ("Strikes and stuns.", "공격하고 기절시킵니다."),
        State.Slow => ("Strikes and slows.", "공격하고 느리게 만듭니다."),
        State.KnockBack => ("Strikes and throws foes back.", "공격하고 적을 밀어냅니다."),
        State.Bleeding => ("Strikes, and the wound goes on hurting.", "공격하고 지속 피해를 줍니다."),
        State.Shield => ("Takes the edge off every blow for a while.", "잠시 동안 받는 피해를 줄입니다."),
        State.Offense => ("Raises attack for a while.", "잠시 동안 공격력을 높입니다."),
        _ => ("Raises defense for a while.", "잠시 동안 방어력을 높입니다."),
    };
}
