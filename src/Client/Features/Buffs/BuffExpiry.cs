/*
 * Ends the hero's bonuses whose time is up. EndBuffs goes through one kind after another; for each
 * that has run out, BeginEnd saves the battle power before the bonus is removed or reset, and
 * Ui.UpdateBuffs follows once at the end. A pattern that ends skips both steps. The skillBuffs
 * table ties icons to buff types and attributes, and BuffPanel reads it too.
 */
namespace Zererizoz.Client;

/// <summary>Buffs run out by the clock, a frame at a time.</summary>
public static class BuffExpiry
{
    /// <summary>What skills do for the hero: each kind has an icon and raises its attributes together.</summary>
    public sealed record SkillBuffKind(int Icon, EnBuffType Type, params int[] Attributes)
    {
        public bool Includes(BaseBuff buff) => buff.BuffType == Type && Attributes.Contains(buff.AttrId);

        /// <returns>the first buff to the main attribute, or none.</returns>
        public BaseBuff FindIn(List<BaseBuff> buffs)
        {
            foreach (var buff in buffs)
                if (buff.BuffType == Type && buff.AttrId == Attributes[0]) return buff;
            return null;
        }
    }

    public static readonly SkillBuffKind[] skillBuffs =
    [
        new(4, EnBuffType.Skill, AttributeId.PhysicalOffenseAmp, AttributeId.MagicalOffenseAmp),
        new(5, EnBuffType.Skill, AttributeId.PhysicalDefenseAmp, AttributeId.MagicalDefenseAmp),
        new(20, EnBuffType.Skill, AttributeId.Critical),
        new(33, EnBuffType.UltimateSkill, AttributeId.PhysicalOffenseAmp, AttributeId.MagicalOffenseAmp),
        new(34, EnBuffType.UltimateSkill, AttributeId.Critical),
        new(32, EnBuffType.UltimateSkill, AttributeId.HpPerHit),
    ];

    public static SkillBuffKind KindOfIcon(int icon) => Array.Find(skillBuffs, kind => kind.Icon == icon);

    /// <summary>
    /// A missing buff is not over, but one with an EndTime of 0 is, which HasRun would pass over.
    /// </summary>
    static bool IsOver(BaseBuff buff) => buff != null && buff.EndTime <= Clock.RealNow;

    /// <summary>For buffs whose place remains: 0 says that there is none.</summary>
    static bool HasRun(BaseBuff buff) => buff.EndTime > 0 && buff.EndTime < Clock.RealNow;

    /// <summary>
    /// The list pattern also turns down null and empty lists, so callers may pass either. The first
    /// buff speaks for the whole list.
    /// </summary>
    static bool HasRun(List<BaseBuff> winnerBuffs) => winnerBuffs is [{ EndTime: > 0 } first, ..] && IsOver(first);

    /// <summary>Takes away what has run out. However much that is, the hero's values are shown anew once.</summary>
    public static void EndBuffs()
    {
        if (Hero.PatternId > 0 && Hero.PatternEndTime <= Clock.RealNow) Hero.PatternId = 0;

        // The single | runs each call even after one has returned true; with || the rest would
        // wait for a later frame.
        bool hasEnded = EndSkillBuffs(Hero) | EndBoughtBuffs(Hero.GoldBuffList) | EndBoughtBuffs(Hero.DiaBuffList) | EndBlessings(Hero);
        if (Hero.WorldBuff is { Value: 0, EndTime: > 0 } world)
        {
            hasEnded = BeginEnd();
            world.SetValue(0, 0);
        }
        if (IsOver(Hero.FullMoonBuff))
        {
            hasEnded = BeginEnd();
            Hero.SetFullMonBuff(0, 0);
            Ui.Overheads.UpdatePlayerHUD();
        }
        foreach (var elixir in Hero.ElixirList)
        {
            // Setting EndTime to 0 below makes HasRun false from then on, so an elixir ends once
            // but keeps its place, which sets its icon.
            if (!HasRun(elixir)) continue;
            hasEnded = BeginEnd();
            elixir.SetEndTime(0);
        }
        foreach (var buff in Hero.GuildBuffList)
        {
            if (!HasRun(buff)) continue;
            hasEnded = BeginEnd();
            buff.SetValue(0, 0);
        }
        hasEnded |= EndWinnerBuffs(Config.Arena?.ArenaWinnerBuffList) | EndWinnerBuffs(Config.TournamentArenaFinal?.TournamentArenaWinnerBuffList)
            | EndWinnerBuffs(Config.GuildBattlefield?.GuildBattlefieldWinnerBuffList);
        if (hasEnded) Ui.UpdateBuffs();
    }

    /// <summary>Keeps the battle power of before.</summary>
    static bool BeginEnd()
    {
        Ui.SaveCurrentBattlePower();
        return true;
    }

    static bool EndSkillBuffs(Character hero)
    {
        bool hasEnded = false;
        foreach (var kind in skillBuffs)
        {
            // Only the main attribute's buff is checked, yet the whole kind goes: for icon 4, both
            // offense amps of type Skill.
            if (!IsOver(kind.FindIn(hero.BuffList))) continue;
            hasEnded = BeginEnd();
            hero.BuffList.RemoveAll(kind.Includes);
        }
        return hasEnded;
    }

    static bool EndBoughtBuffs(List<BaseBuff> buffs)
    {
        // The physical offense buff stands for the whole list; without one, nothing is cleared.
        if (!IsOver(BuffPanel.FindBought(buffs))) return false;
        BeginEnd();
        buffs.Clear();
        return true;
    }

    /// <summary>A villager's blessings come together and go together.</summary>
    static bool EndBlessings(Character hero)
    {
        foreach (var blessing in hero.NpcBuffList)
        {
            // The negation lets a null EndTime count as over, since comparing null gives false.
            // The first blessing that is over clears them all, so the method must return before
            // the loop goes on over the changed list.
            if (!(blessing.EndTime <= Clock.RealNow)) continue;
            BeginEnd();
            blessing.EndTime = null;
            hero.NpcBuffList.Clear();
            hero.IsNpcBuff = false;
            return true;
        }
        return false;
    }

    static bool EndWinnerBuffs(List<BaseBuff> buffs)
    {
        if (!HasRun(buffs)) return false;
        BeginEnd();
        buffs.EndAt(0);
        return true;
    }
}
