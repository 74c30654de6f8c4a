namespace Zererizoz.Client;

// Small questions that many screens ask.
public partial class ConfigStore
{
    public string GetAttrName(int attrId) => AttrList.Find(attrId)?.Name ?? "";
    public string GetGradeName(int gradeId) => GradeList.Find(gradeId)?.Name ?? "";
    public Gear GetGear(int gearId) => GearList.Find(gearId);

    /// <summary>What a point of the attribute adds to the battle power.</summary>
    public float GetAttrWeightingFactor(int attrId) => (AttrList.Find(attrId)?.WeightingFactor ?? 0) / 10000f;

    /// <summary>What a point of a base stat adds to the attribute that depends on it.</summary>
    public int GetStatWeightingFactor(int heroId, int attrId) =>
        StatWeightingFactorList.Find(static row => (row.HeroId, row.AttrId), (heroId, attrId))?.Value ?? 0;

    /// <summary>An attribute's value as it is shown: some are rates, the others are amounts.</summary>
    public string FormatAttributeValue(int attrId, float value)
    {
        const int anyRate = -1;
        bool isRate = attrId is anyRate or AttributeId.Critical || AttributeId.IsAmplifier(attrId);
        return isRate ? (value / 100).ToString("0.####") + "%" : value.ToString("#,##0");
    }

    public ChaoticStep GetChaoticStep(int pkPoints) => ChaoticStepList.Find(pkPoints switch
    {
        0 => 0,
        <= 99 => 1,
        <= 199 => 2,
        <= 399 => 3,
        <= 599 => 4,
        <= 799 => 5,
        _ => 6,
    });

    /// <summary>The base class of a hero class: 2 for 21, for example.</summary>
    public int GetParentHeroId(int heroId) => heroId < 5 ? heroId : heroId / 10;

    public EnServiceCode ConvertServiceCode(int code) => code is >= 1 and <= 7 ? (EnServiceCode)code : EnServiceCode.NONE;

    /// <summary>Whether the country's players must be asked before their data is used.</summary>
    public bool CheckCountryCode(string country) => country is
        "AL" or "AD" or "AT" or "BY" or "BE" or "BA" or "BG" or "HR" or "CY" or "CZ" or "DK" or "EE" or "FO" or "FI" or "FR" or "DE" or
        "GI" or "GR" or "HU" or "IS" or "IE" or "IM" or "IT" or "XK" or "LV" or "LI" or "LT" or "LU" or "MK" or "MT" or "MD" or "MC" or
        "ME" or "NL" or "NO" or "PL" or "PT" or "RO" or "RU" or "SM" or "RS" or "SK" or "SI" or "ES" or "SE" or "CH" or "UA" or "GB" or
        "VA";
}
