using static Zererizoz.Protocol.GearValue;

namespace Zererizoz.Client;

// What the refinery makes of a piece, in earnest or only to show it.
public partial class HeroGear
{
    /// <summary>Work has gone into it that no shop gives back.</summary>
    public bool IsDear => EnchantAwakeningLevel > 0 || AttrEnchantLevel > 0 || HeroGearRuneList.Exists(rune => rune.Value > 0);

    /// <summary>The element that all gear of its type takes.</summary>
    public int TypeElementId => attrEnchantMaterialItemId % 100;

    /// <summary>Looks at the piece as it would be after a change. Afterwards it is as it was, whatever has happened.</summary>
    /// <param name="change">null for none.</param>
    public void Suppose(Action change, Action look)
    {
        var before = (GearId, Grade, Owned, EnchantLevel, AwakeningLevel, AttrEnchantLevel, HeroGearRuneList);
        var rolled = (double[,])values.Clone();
        try
        {
            change?.Invoke();
            look();
        }
        finally
        {
            (GearId, Grade, Owned, EnchantLevel, AwakeningLevel, AttrEnchantLevel, HeroGearRuneList) = before;
            Array.Copy(rolled, values, rolled.Length);
        }
    }

    /// <summary>Takes the one of the two levels that its kind has.</summary>
    public void SetLevel(int enchantLevel, int awakeningLevel)
    {
        if (IsUltimate) AwakeningLevel = awakeningLevel;
        else EnchantLevel = enchantLevel;
    }

    // --- Composing ---

    public void ClearBlessing() => Clear(Blessing);

    void Clear(int kind, int upTo = AttributeId.MagicalDefenseAmp)
    {
        foreach (int attrId in attributesOf[kind].Where(attrId => attrId <= upTo)) values[kind, attrId] = 0;
    }

    /// <summary>Composing has made another kind of it.</summary>
    /// <param name="attributes">the values that it has now. A server may leave out the amplifications that stay as they were.</param>
    public void Become(int gearId, PDAccountHeroGearAttribute[] attributes)
    {
        GearId = gearId;
        Clear(Base, upTo: AttributeId.MoveSpeed);
        Clear(Option, upTo: AttributeId.AllStat);
        ClearBlessing();
        foreach (var attribute in attributes.Where(attribute => Exists(attribute.type, attribute.id)))
            values[attribute.type, attribute.id] = attribute.id is AttributeId.AttackSpeed or AttributeId.MoveSpeed ? attribute.value : (int)attribute.value;
    }

    // --- Feeding ultimate gear ---

    /// <summary>Jewelry feeds on what it is composed of, other gear on fine gear of its own kind and class; a heavy crossbow also on a plain one.</summary>
    public bool FeedsOn(HeroGear spare) => spare is { Identified: true } && GearRank.IsFine(spare.Tier, spare.Grade) && spare != this
        && (GearType >= GearKind.Necklace
            ? spare.NextUltimateGearId == GearId
            : Config.GetParentHeroId(spare.CharacterId) == Config.GetParentHeroId(CharacterId)
                && (spare.GearType == GearType || (GearType, spare.GearType) is (GearKind.HeavyCrossbow, GearKind.Crossbow)));

    /// <summary>Its values grow by what a material gear gives, each up to its cap.</summary>
    public void Feed(HeroGear material, float factor)
    {
        foreach (var gain in Config.GearUltimateNormalEnchantResultList.Where(row => row.MaterialGearId == material.GearId))
            if (GetMaxValue(gain.AttrId, gain.Type) is { } cap)
                SetOption(gain.AttrId, gain.Type, Math.Min(GetOption(gain.AttrId, gain.Type) + gain.Value * factor, cap));
    }

    // --- Runes ---

    /// <summary>Those that gear of its type can bear.</summary>
    public GearRune[] Runes => [.. from row in Config.GearTypeRuneList where row.GearType == GearType select Config.GearRuneList.Get(row.RuneId)];

    public float GetRuneValue(int runeId) => HeroGearRuneList.Find(rune => rune.RuneId == runeId)?.Value ?? 0;

    /// <returns>null if the game data has none for its kind and grade.</returns>
    public float? GetRuneCap(int runeId) =>
        Config.GearRuneEnchantSettingList.Find(static row => (row.GearId, row.Grade, row.RuneId), (GearId, Grade, runeId))?.MaxValue;

    public void SetRune(int runeId, float value) => HeroGearRuneList =
        [.. HeroGearRuneList.Where(rune => rune.RuneId != runeId).Append(new(AccountHeroGearId, runeId, value)).OrderBy(rune => rune.RuneId)];

    public void SetRunes(PDAccountHeroGearRune[] runes) =>
        HeroGearRuneList = [.. from rune in runes ?? [] where rune != null select new HeroGearRune(AccountHeroGearId, rune.id, rune.value)];
}
