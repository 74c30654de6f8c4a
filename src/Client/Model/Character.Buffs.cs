namespace Zererizoz.Client;

// What strengthens the hero for a time. Buffs whose time is over stay in their lists until others replace them.
public partial class Character
{
    public List<BaseBuff> BuffList { get; } = []; // from skills
    public List<BaseBuff> GoldBuffList { get; } = []; // bought for gold, and below for diamonds: only one of them at a time
    public List<BaseBuff> DiaBuffList { get; } = [];
    public List<NpcBuff> NpcBuffList { get; } = [];
    public bool IsNpcBuff { get; set; }
    public BaseBuff WorldBuff { get; set; }
    /// <summary>The first value of the elixirs that come in several strengths. Only one of them runs at a time.</summary>
    public const int GradedElixir = 5;

    public List<BaseBuff> ElixirList { get; } = []; // for strength, agility, intelligence and stamina; the last one raises no attribute
    public List<BaseBuff> GuildBuffList { get; } = []; // their attribute is the guild buff's id, their value a factor
    public BaseBuff FullMoonBuff { get; private set; }
    public int FullMoonBuffId { get; private set; } // 0 for none

    /// <param name="effect">what a skill does to its hero.</param>
    public void AddBuff(int effect, float value, float endTime)
    {
        switch (effect)
        {
            case 1: Replace(EnBuffType.Skill, AttributeId.PhysicalOffenseAmp, AttributeId.MagicalOffenseAmp); break;
            case 2: Replace(EnBuffType.Skill, AttributeId.PhysicalDefenseAmp, AttributeId.MagicalDefenseAmp); break;
            case 3: Replace(EnBuffType.Skill, AttributeId.Critical); break;
            case 4: Replace(EnBuffType.UltimateSkill, AttributeId.PhysicalOffenseAmp, AttributeId.MagicalOffenseAmp); break;
            case 5: Replace(EnBuffType.UltimateSkill, AttributeId.Critical); break;
            case 6: Replace(EnBuffType.UltimateSkill, AttributeId.HpPerHit); break;
            case 9: Remove(AttributeId.PhysicalDefenseAmp, AttributeId.MagicalDefenseAmp); break;
            case 11:
                Remove(AttributeId.Critical);
                Replace(EnBuffType.Normal, AttributeId.Critical);
                break;
        }

        void Replace(EnBuffType type, params int[] attributes)
        {
            BuffList.RemoveAll(buff => buff.BuffType == type && attributes.Contains(buff.AttrId));
            foreach (int attrId in attributes) BuffList.Add(new(attrId, value, endTime, type));
        }
    }

    /// <summary>When the hero dies. What heals by hitting stays.</summary>
    public void RemoveBuff() => Remove(
        AttributeId.PhysicalOffenseAmp, AttributeId.MagicalOffenseAmp, AttributeId.PhysicalDefenseAmp, AttributeId.MagicalDefenseAmp,
        AttributeId.Critical);

    void Remove(params int[] attributes) => BuffList.RemoveAll(buff => attributes.Contains(buff.AttrId));

    public void AddGoldBuff() => AddGoodsBuff(GoldBuffList, 1);
    public void AddDiaBuff() => AddGoodsBuff(DiaBuffList, 2);

    /// <summary>What he had bought in a mode when his link broke. It is his again if he goes back there.</summary>
    List<BaseBuff> tornGoldBuffs = [], tornDiaBuffs = [];

    /// <param name="before">the hero until his link broke.</param>
    public void KeepGoodsBuffsOf(Character before) => (tornGoldBuffs, tornDiaBuffs) = before is { GoldBuffList.Count: 0, DiaBuffList.Count: 0 }
        ? (before.tornGoldBuffs, before.tornDiaBuffs)
        : (before.GoldBuffList, before.DiaBuffList);

    public void ResumeGoodsBuffs()
    {
        GoldBuffList.AddRange(tornGoldBuffs);
        DiaBuffList.AddRange(tornDiaBuffs);
        (tornGoldBuffs, tornDiaBuffs) = ([], []);
    }

    public void ClearGoodsBuffs()
    {
        GoldBuffList.Clear();
        DiaBuffList.Clear();
    }

    void AddGoodsBuff(List<BaseBuff> list, int buffId)
    {
        ClearGoodsBuffs();
        if (Config.MoneyBuffList.Find(buffId) is not { } bought) return;
        foreach (var buff in bought.MoneyBuffAttrList) list.Add(new(buff.AttrId, buff.Value, Clock.RealNow + bought.Duration));
    }

    /// <param name="seconds">null for the whole time that a blessing lasts.</param>
    public void AddNpcBuff(int[] buffIds, float? seconds = null)
    {
        IsNpcBuff = true;
        NpcBuffList.Clear();
        foreach (int buffId in buffIds)
        {
            if (Config.NpcBuffList.Find(buffId) is not { } buff) continue;
            buff.EndTime = Clock.RealNow + (seconds ?? Config.NpcBuffMaster.Duration);
            NpcBuffList.Add(buff);
        }
    }

    public void SetGuildBuff(int buffId, int level, float seconds)
    {
        if (Config.GuildBuffList.Find(buffId)?.GetLevel(level) is { } row)
            GuildBuffList.Find(static buff => buff.AttrId, buffId)?.SetValue(row.Factor, Clock.RealNow + seconds);
    }

    public void SetFullMonBuff(int buffId, float remainingSeconds)
    {
        FullMoonBuffId = 0;
        if (remainingSeconds <= 0) FullMoonBuff = null;
        else if (Config.FullMoonBuffList.Find(buffId) is { } row)
        {
            FullMoonBuffId = buffId;
            FullMoonBuff = new(row.AttrId, row.Value, Clock.RealNow + remainingSeconds);
        }
    }

    /// <summary>The last kind comes in several strengths.</summary>
    public void StartElixir(Item item, float endTime)
    {
        var elixir = ElixirList[item.Value1 - 1];
        elixir.SetValue(item.Value1 == GradedElixir ? item.Value2 : elixir.Value, endTime);
    }

    // --- Called by name only ---

    public void ClearNpcBuffs() => NpcBuffList.Clear();
}
