/*
 * Turns one table of skills into what the client needs to show and play them. A skill's number
 * comes from its class and its place in that class's array, through FirstOf, so the order of the
 * entries is data in itself. Fill walks the table and has Row work out each game data row, while
 * Description, Numbers and Presentation supply the words that Row puts into the shared texts.
 * FirstOnes and AtLevel make the skills that an account holds, and AttackOf picks an attack by
 * turn; they rely on the same numbers and need no earlier call to Fill.
 */
using static Zererizoz.Protocol.SkillAnchor;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The skills of the hero classes: five for each. The client knows their numbers: the last of a base class is its buff, so are
/// 102, 202 and 302, and each has its movement with so many blows in it.
/// </summary>
public static class Skills
{
    /// <summary>
    /// PerClass is built into the numbering of base classes: 1 to 5, 6 to 10, 11 to 15. Raising it
    /// would shift the numbers of classes 2 and 3, and Fill and Row would read past the end of any
    /// array here that still has five entries.
    /// </summary>
    public const int PerClass = 5, MaxLevel = 50;

    /// <param name="Reach">of the hit area; the angle to either side makes it a sector, 0 a box as long as that.</param>
    /// <param name="Factor">of all its hits together; 0 for a buff.</param>
    sealed record Skill(Words Name, int Anchor, double Reach, int Angle, double Factor, double CoolTime, int Mp, SkillState State = SkillState.None,
        double Strength = 0, double Seconds = 0, int Hits = 1);

    /// <summary>
    /// For base classes only, by the skill's place in its class; Row reckons those of advanced
    /// classes itself. FirstOnes doesn't look here: it hands out all five skills at once.
    /// </summary>
    static readonly int[] RequiredLevels = [1, 3, 6, 10, 15];

    /// <summary>The advanced classes in the order of their skills' numbers: from 101, from 201 and so on.</summary>
    static readonly int[] Advanced = [12, 11, 22, 21, 31, 32];

    /// <summary>
    /// By class, then by place: swapping two entries swaps their numbers. The values after the
    /// cooldown and mana are the state, its strength and its seconds, so Hobbling Volley, number 7,
    /// slows with 0.5 for 4 seconds. An angle of 180 to either side is a full circle. The first
    /// four of a base class must stay attacks, for AttackOf takes turns among them. A new advanced
    /// class has to be entered in Advanced too, or FirstOf would give it 1, which is Cleave's
    /// number.
    /// </summary>
    static readonly Dictionary<int, Skill[]> All = new()
    {
        [1] =
        [
            new(("Cleave", "가르기"), AtCaster, 4, 60, 1.8, 5, 15),
            new(("Steel Circle", "강철의 원"), AtCaster, 3.5, 180, 2.4, 8, 20, Hits: 3),
            new(("Shield Rush", "방패 돌진"), AtCaster, 5, 0, 2, 10, 25, SkillState.Push),
            new(("Earthbreaker", "대지 가르기"), AtCaster, 5, 180, 2.6, 16, 40, SkillState.Stun, 0, 2.5),
            new(("War Cry", "전투 함성"), AtCaster, 2, 180, 0, 30, 30, SkillState.Defense, 0.3, 20),
        ],
        [2] =
        [
            new(("True Shot", "정조준"), AtTarget, 2, 180, 1.9, 5, 15),
            new(("Hobbling Volley", "발목 연사"), AtTarget, 2, 180, 2.4, 8, 20, SkillState.Slow, 0.5, 4, Hits: 3),
            new(("Rain of Steel", "강철비"), AtTarget, 4, 180, 2.3, 12, 30),
            new(("Perfect Throw", "완벽한 투척"), AtCaster, 10, 0, 2.2, 16, 40, SkillState.Bleeding, 0.3, 5),
            new(("Keen Eye", "매의 눈"), AtCaster, 2, 180, 0, 30, 30, SkillState.Critical, 0.25, 20),
        ],
        [3] =
        [
            new(("Fireball", "화염구"), AtTarget, 2.5, 180, 1.6, 5, 20, SkillState.Burning, 0.15, 3),
            new(("Frost Ring", "서리 고리"), AtTarget, 4, 180, 1.7, 9, 30, SkillState.Slow, 0.5, 4),
            new(("Thunderfall", "낙뢰"), AtTarget, 3.5, 180, 2.4, 13, 40, SkillState.Stun, 0, 1.5, Hits: 2),
            new(("Falling Star", "유성"), AtTarget, 5, 180, 3.4, 18, 55, Hits: 2),
            new(("Arcane Fire", "비전의 불꽃"), AtCaster, 2, 180, 0, 30, 40, SkillState.Offense, 0.2, 20),
        ],
        [11] =
        [
            new(("Judgement", "심판"), AtCaster, 6, 60, 4, 14, 60),
            new(("Resolve", "결의"), AtCaster, 2, 180, 0, 25, 60, SkillState.Critical, 0.3, 10),
            new(("Chain Pull", "사슬 당기기"), AtCaster, 12, 0, 3, 18, 60, SkillState.Stun, 0, 2),
            new(("Holy Ground", "성스러운 대지"), AtCaster, 7, 180, 4.5, 22, 80),
            new(("Unbroken", "불굴"), AtCaster, 8, 180, 7, 60, 120),
        ],
        [12] =
        [
            new(("Skull Splitter", "두개골 쪼개기"), AtCaster, 4, 40, 4.6, 13, 60),
            new(("Rage", "분노"), AtCaster, 2, 180, 0, 25, 60, SkillState.Offense, 0.4, 10),
            new(("Whirlwind", "회오리"), AtCaster, 6, 180, 4, 16, 70),
            new(("Avalanche", "눈사태"), AtCaster, 14, 0, 4.8, 22, 80, SkillState.Push),
            new(("Ruin", "파멸"), AtCaster, 8, 180, 7.6, 60, 120, Hits: 3),
        ],
        [21] =
        [
            new(("Hunter's Mark", "사냥꾼의 표식"), AtTarget, 2, 180, 2, 15, 50, SkillState.Bleeding, 0.5, 8),
            new(("Piercing Arrow", "관통 화살"), AtCaster, 16, 0, 4.5, 13, 60),
            new(("Snare", "올가미"), AtTarget, 4, 180, 3, 18, 60, SkillState.Slow, 0.3, 5),
            new(("Arrow Storm", "화살 폭풍"), AtTarget, 7, 180, 4.8, 22, 80),
            new(("Silent Death", "고요한 죽음"), AtTarget, 4, 180, 8, 60, 120),
        ],
        [22] =
        [
            new(("Ricochet", "튕겨 치기"), AtTarget, 5, 180, 4.3, 13, 60),
            new(("Second Wind", "숨 고르기"), AtCaster, 2, 180, 0, 25, 60, SkillState.Recovery, 0.08, 10),
            new(("Blade Wheel", "칼날 바퀴"), AtCaster, 7, 180, 4.1, 16, 70),
            new(("Cross Cut", "교차 베기"), AtCaster, 9, 0, 4.9, 20, 80, SkillState.Bleeding, 0.4, 6),
            new(("Grand Finale", "대단원"), AtCaster, 9, 180, 7.8, 60, 120),
        ],
        [31] =
        [
            new(("Fire Wall", "화염벽"), AtTarget, 8, 0, 4.2, 12, 80, SkillState.Burning, 0.4, 5),
            new(("Ice Age", "빙하기"), AtCaster, 8, 180, 4, 16, 90, SkillState.Slow, 0.3, 5),
            new(("Storm Call", "폭풍 부르기"), AtTarget, 7, 180, 4.8, 18, 100),
            new(("Ember Rain", "불씨 비"), AtTarget, 6, 180, 5, 25, 80, SkillState.Burning, 0.4, 5),
            new(("Cataclysm", "대재앙"), AtTarget, 10, 180, 8.4, 60, 160),
        ],
        [32] =
        [
            new(("Bright Lance", "빛의 창"), AtCaster, 14, 0, 4.6, 13, 80),
            new(("Omen", "전조"), AtTarget, 6, 180, 3.6, 16, 80, SkillState.Slow, 0.4, 6),
            new(("Stasis", "정지"), AtTarget, 5, 180, 3, 18, 90, SkillState.Stun, 0, 3),
            new(("Mirror of Fate", "운명의 거울"), AtTarget, 6, 180, 5.2, 25, 90),
            new(("Foretold End", "예언된 종말"), AtTarget, 9, 180, 8, 60, 160),
        ],
    };

    /// <summary>The first of a class's five numbers.</summary>
    public static int FirstOf(int heroId) => heroId < 5 ? (heroId - 1) * PerClass + 1 : (Array.IndexOf(Advanced, heroId) + 1) * 100 + 1;

    /// <summary>The attacks of a base class take turns. Its last skill is a buff.</summary>
    public static int AttackOf(int baseClass, int turn) => FirstOf(baseClass) + turn % (PerClass - 1);

    /// <summary>
    /// Replaces the list of skills instead of adding to it, as the dungeons do with monsters. The
    /// spread runs the query at once, so all the texts have been added by the time this returns.
    /// </summary>
    internal static void Fill(WPDGameDatas data, Texts texts) =>
        data.heroSkills =
        [
            .. from skills in All
               from i in Enumerable.Range(0, PerClass)
               select Row(skills.Key, i, skills.Value[i], texts),
        ];

    /// <summary>
    /// Besides making the row, this adds the skill's name and description to the texts under its
    /// number, and the row keeps the keys that come back.
    /// </summary>
    static WPDHeroSkill Row(int heroId, int index, Skill skill, Texts texts)
    {
        // For the third skill of class 22, index 2, this is 301 + 2 = 303.
        int id = FirstOf(heroId) + index;
        // The last place means an ultimate only in an advanced class; in a base class it is the
        // buff. Hence both conditions.
        bool isAdvanced = heroId > 10, isUltimate = isAdvanced && index == PerClass - 1;
        // The key isn't kept, since no field of the row refers to this text. It is filed under the
        // skill's number, such as 105 for Ruin.
        if (isUltimate) texts.Add("SKILL_INFO", id, Presentation(skill));
        // The table's factor is for all hits together, the row's for one: Steel Circle has 2.4 / 3
        // = 0.8, and 0.8 / 25 = 0.032 more per level. Mana per level is a whole-number division,
        // so 20 / 15 gives 1. Skills aimed at a target can be cast from 10 away whatever their
        // reach; the others only as far as they reach. A box has its middle half its length ahead.
        // The strength of a slow doesn't grow with levels. The level 10 asked of other skills is
        // also written out in Presentation, so change both together.
        return new()
        {
            heroSkillId = id, heroId = heroId,
            nameKey = texts.Add("SKILL_NAME", id, skill.Name), descriptionKey = texts.Add("SKILL_DESC", id, Description(skill) + Numbers(id, skill)),
            requiredHeroLevel = isAdvanced ? 100 + index * 20 : RequiredLevels[index],
            isUltimateSkill = isUltimate, requiredAllSkillLevel = isUltimate ? 10 : 0, usable = true,
            range = skill.Reach, castRange = skill.Anchor == AtTarget ? 10 : skill.Reach, mp = skill.Mp, mpPerLevel = skill.Mp / 15,
            coolTime = skill.CoolTime,
            skillType = skill.Factor == 0 ? SkillAim.Directly : skill.Anchor == AtTarget ? SkillAim.AtTarget : SkillAim.ByArea,
            anchorType = skill.Anchor, hitTarget = 2,
            damaged = skill.Factor > 0,
            areaType = skill.Angle == 0 ? SkillShape.Box : SkillShape.Sector, areaDistance = skill.Angle == 0 ? skill.Reach / 2 : 0,
            radius = skill.Reach, angle = skill.Angle, width = 3, height = skill.Reach,
            factor = skill.Factor / skill.Hits, factorPerLevel = skill.Factor / skill.Hits / 25, duration = 1, hitCount = skill.Hits,
            hitDelay = 0.05, // so soon that the verdict is back before the movement gets to its blow
            projectileRange = 10,
            abnormalStateId = IdOf(skill.State, isAdvanced), as_type = (int)skill.State,
            as_buffType = skill.Factor == 0 ? SkillStateSide.Buff : SkillStateSide.Ailment,
            as_factor = skill.Strength, as_factorPerLevel = skill.State == SkillState.Slow ? 0 : skill.Strength / 50, as_duration = skill.Seconds,
            as_hitCount = 1, as_resetEnabled = true, as_value1 = skill.State == SkillState.Push ? 3 : 0,
        };
    }

    /// <summary>By these numbers the client tells the buffs of base classes from those of advanced ones.</summary>
    static int IdOf(SkillState state, bool isAdvanced) => state switch
    {
        SkillState.Offense => isAdvanced ? 13 : 8,
        SkillState.Critical => isAdvanced ? 14 : 11,
        SkillState.Recovery => 15,
        _ => (int)state,
    };

    /// <summary>A class's skills as a hero begins with them; the first four lie at hand.</summary>
    public static IEnumerable<PDAccountHeroSkill> FirstOnes(int heroId) =>
        from i in Enumerable.Range(0, PerClass)
        select AtLevel(new() { heroSkillId = FirstOf(heroId) + i, slotId = i < PerClass - 1 ? i : -1, maxHeroSkillLevel = MaxLevel }, 1);

    /// <summary>Brings a skill to a level, and with it what the next one takes.</summary>
    public static PDAccountHeroSkill AtLevel(PDAccountHeroSkill skill, int level)
    {
        // Every ten levels take another tradition, and nothing follows the last.
        (skill.level, skill.requiredHeroLevel) = (level, level >= MaxLevel ? 0 : level < 10 ? level * 2 : level * 10 + 1);
        // Skill degree grows evenly with the level, gold and powder with its square: at level 10
        // they are 400, 20,000 and 500.
        skill.requiredSkillDegree = 40 * level;
        (skill.requiredGold, skill.requiredMagicPowder) = (200 * level * level, 5 * level * level);
        // Handing the skill back lets FirstOnes create it and bring it to level 1 in a single
        // expression.
        return skill;
    }

    /// <summary>The client fills in the placeholders. Where it puts the strength depends on the skill's number.</summary>
    static Words Numbers(int id, Skill skill)
    {
        // Recovery leaves early because its text shows no strength. This string isn't
        // interpolated, so its braces are single; those below are doubled to come out as
        // placeholders. The triple ones put a computed number between literal braces: number 6
        // gets {2}%, number 7 gets {3}%. For buffs {2} is already the duration, and their numbers
        // must therefore stay out of the list that follows.
        if (skill.State == SkillState.Recovery) return ("Lasts {2}\u00A0s, ready again after {0}\u00A0s.", "{2}초 지속, 재사용 대기 {0}초.");
        string strength = $"= <color=#526609>{{{(id is 2 or 4 or 6 or 9 or 11 ? 2 : 3)}}}%</color>";
        return skill.Factor == 0
            ? ($"Lasts {{2}}\u00A0s, ready again after {{0}}\u00A0s.\nEffect {strength}", $"{{2}}초 지속, 재사용 대기 {{0}}초.\n효과 {strength}")
            : ($"Ready again after {{0}}\u00A0s.\nDamage of each hit {strength}", $"재사용 대기 {{0}}초.\n타격당 피해 {strength}");
    }

    /// <summary>An ultimate skill, for those who are about to choose their class.</summary>
    static Words Presentation(Skill skill) =>
    (
        $"<color=#FFD466>{skill.Name.English}</color>\nStrikes all within {skill.Reach} metres for {skill.Factor * 100:0}% of your attack, "
            + $"every {skill.CoolTime} seconds. It takes an ultimate weapon, and all other skills at level 10.",
        $"<color=#FFD466>{skill.Name.Korean}</color>\n{skill.CoolTime}초마다 {skill.Reach}미터 안의 모든 적에게 공격력의 {skill.Factor * 100:0}% 피해를 줍니다. "
            + "궁극 무기를 착용하고 다른 모든 스킬이 10레벨이어야 합니다."
    );

    /// <summary>
    /// Chosen by the state alone, not by whether the skill does damage. Defense has no case of its
    /// own but falls to the last one, so a new state needs a case here or it will be described as
    /// raising defense.
    /// </summary>
    static Words Description(Skill skill) => skill.State switch
    {
        SkillState.None => ("Strikes every foe in its area.", "범위 안의 모든 적을 공격합니다."),
        SkillState.Stun => ("Strikes and stuns.", "공격하고 기절시킵니다."),
        SkillState.Slow => ("Strikes and slows.", "공격하고 느리게 만듭니다."),
        SkillState.Push => ("Strikes and throws foes back.", "공격하고 적을 밀어냅니다."),
        SkillState.Bleeding => ("Strikes, and the wound goes on hurting.", "공격하고 지속 피해를 줍니다."),
        SkillState.Burning => ("Strikes and sets on fire.", "공격하고 불태웁니다."),
        SkillState.Critical => ("Makes critical hits more likely for a while.", "잠시 동안 치명타 확률을 높입니다."),
        SkillState.Recovery => ("For a while, each blow gives you life.", "잠시 동안 공격할 때마다 생명력을 흡수합니다."),
        SkillState.Offense => ("Raises attack for a while.", "잠시 동안 공격력을 높입니다."),
        _ => ("Raises defense for a while.", "잠시 동안 방어력을 높입니다."),
    };
}
