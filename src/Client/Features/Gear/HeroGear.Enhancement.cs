using static Zererizoz.Protocol.GearValue;

namespace Zererizoz.Client;

// How far the piece can still be improved.
public partial class HeroGear
{
    public bool attrEnchantEnabled => Gear is { AttrEnchantEnabled: true };
    public bool RuneEnchantEnabled => Gear is { RuneEnchantEnabled: true };
    public bool BearsRunes => RuneEnchantEnabled && Config.GradeList.Find(Grade) is { RuneEnchantEnabled: true }; // kind and grade allow them
    public int MaxGearAttrEnchantLevel => Config.GradeList.Find(Grade)?.MaxGearAttrEnchantLevel ?? 0;
    public int attrEnchantMaterialItemId => Config.GearTypeList.Find(GearType)?.AttrEnchantMaterialItemId ?? 0;

    /// <summary>What composing it as ultimate gear leads to, or 0. Armour can lead to that of two classes.</summary>
    public int NextUltimateGearId
    {
        get
        {
            int heroClass = Hero.CharacterId;
            var first = Config.GearList.Find(Gear?.UltimateComposeResultGearId1 ?? 0);
            if (first is { GearType: < GearKind.Helmet or (>= GearKind.Necklace and < GearKind.Emblem) } || first?.CharacterId == heroClass)
                return first.GearId;
            var second = Config.GearList.Find(Gear?.UltimateComposeResultGearId2 ?? 0);
            return second?.CharacterId == heroClass ? second.GearId : 0;
        }
    }

    /// <summary>Ultimate gear grows until each of its values has reached its maximum, other gear until the last level.</summary>
    public bool IsEnchantable
    {
        get
        {
            if (!IsUltimate) return Config.GearEnchantRecipeList.Find(EnchantLevel + 1) != null;
            for (int attrId = 1; attrId < 32; attrId++)
                if (CanGrow(attrId, Base) || CanGrow(attrId, Option)) return true;
            return false;
        }
    }

    bool CanGrow(int attrId, int kind) => GetOption(attrId, kind) < GetMaxValue(attrId, kind);

    public int TotalNormalDefaultOption => GetTotalDefaultOption(Base);
    public int TotalRareDefaultOption => GetTotalDefaultOption(Option);

    /// <summary>All base values, or all options, added up as they were rolled.</summary>
    public int GetTotalDefaultOption(int kind)
    {
        if (kind is not (Base or Option)) return 0;
        int sum = 0;
        foreach (int attrId in attributesOf[kind]) sum += this[kind, attrId];
        return sum;
    }

    /// <summary>What <see cref="GetTotalDefaultOption"/> can become at most, for ultimate gear.</summary>
    public int GetTotalMaxValueUltimateNormalEnchant(int kind)
    {
        int sum = 0;
        for (int attrId = 1; attrId < 32; attrId++) sum += GetMaxValue(attrId, kind) ?? 0;
        return sum;
    }

    /// <summary>How much of that is reached, in per cent.</summary>
    public float GetUltimateNormalEnchantRate()
    {
        return IsUltimate ? (Rate(Base) + Rate(Option)) * 0.5f : 0;

        float Rate(int kind)
        {
            int max = GetTotalMaxValueUltimateNormalEnchant(kind);
            return max < 1 ? 0 : (float)GetTotalDefaultOption(kind) / max * 100;
        }
    }

    /// <returns>null for attributes that pieces of this kind don't have.</returns>
    int? GetMaxValue(int attrId, int kind) => kind switch
    {
        Base => Config.GearAttrList
            .Find(static row => (row.GearId, row.Type, row.AttrId), (GearId, Base, attrId))?.UltimateNormalEnchantMaxValue,
        Option => Config.GearOptionAttrList
            .Find(static row => (row.GearId, row.Grade, row.AttrId), (GearId, Grade, attrId))?.UltimateNormalEnchantMaxValue,
        _ => null,
    };

    // --- Called by name only ---

    public static int GetElementLevelValue(int level) => Config.GearElementalLevelList.Find(level)?.Value ?? 0;
}
