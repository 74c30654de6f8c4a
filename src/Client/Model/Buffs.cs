namespace Zererizoz.Client;

public enum EnBuffType { Normal, Skill, UltimateSkill }

/// <summary>A bonus to one attribute.</summary>
public partial class BaseBuff(int attrId, float value, float endTime = 0, EnBuffType buffType = EnBuffType.Normal)
{
    public int AttrId { get; set; } = attrId;
    public float Value { get; set; } = value; // of 10000 for attributes that amplify
    public string Name { get; set; } = Config.AttrList.Find(attrId)?.Name ?? "";
    public float EndTime { get; set; } = endTime; // in real time since the start; 0 for bonuses that last
    public EnBuffType BuffType { get; set; } = buffType;
    public bool IsLive => EndTime > Clock.RealNow;

    public void SetEndTime(float endTime) => EndTime = endTime;
    public void SetValue(float value, float endTime) => (Value, EndTime) = (value, endTime);
}

public static class BuffLists
{
    /// <returns>the first bonus to that attribute, or 0.</returns>
    public static float ValueOf<TBuff>(this List<TBuff> buffs, int attrId) where TBuff : BaseBuff
    {
        foreach (var buff in buffs)
            if (buff.AttrId == attrId) return buff.Value;
        return 0;
    }

    /// <returns>the first bonus to that attribute whose time isn't over, or 0.</returns>
    public static float LiveValueOf(this List<BaseBuff> buffs, int attrId)
    {
        foreach (var buff in buffs)
            if (buff.AttrId == attrId && buff.IsLive) return buff.Value;
        return 0;
    }
}

/// <summary>A bonus that the full moon gives to everyone.</summary>
public partial class FullMoonBuff(WPDFullMoonBuff row) : IRecord
{
    public int BuffId { get; } = row.buffId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public string Color { get; } = row.colorCode; // of its name above the hero
    public int AttrId { get; } = row.attrId;
    public float Value { get; } = (float)row.value;
    int IRecord.Id => BuffId;
}
