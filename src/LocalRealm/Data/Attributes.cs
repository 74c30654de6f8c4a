namespace Zererizoz.LocalRealm;

/// <summary>The attributes of heroes, gear, pets and buffs.</summary>
static class Attributes
{
    /// <summary>By attribute, from 1: its name and how much a point counts in battle power, of 10000.</summary>
    static readonly (Words Name, int Weight)[] All =
    [
        (("Strength", "힘"), 0), (("Agility", "민첩"), 0), (("Intelligence", "지능"), 0), (("Stamina", "체력"), 0),
        (("Max HP", "최대 생명력"), 1000), (("Max MP", "최대 마나"), 0),
        (("Physical Attack", "물리 공격력"), 10000), (("Magic Attack", "마법 공격력"), 10000),
        (("Physical Defense", "물리 방어력"), 8000), (("Magic Defense", "마법 방어력"), 8000),
        (("Accuracy", "명중"), 6000), (("Dodge", "회피"), 6000), (("Critical", "치명타"), 500), (("Block", "막기"), 4000),
        (("Attack Speed", "공격 속도"), 0), (("Move Speed", "이동 속도"), 0),
        (("Physical Attack Boost", "물리 공격력 증폭"), 0), (("Magic Attack Boost", "마법 공격력 증폭"), 0),
        (("HP Boost", "생명력 증폭"), 0), (("MP Boost", "마나 증폭"), 0),
        (("HP per Second", "초당 생명력 회복"), 0), (("MP per Second", "초당 마나 회복"), 0),
        (("Life Leech", "생명력 흡수"), 9000), (("MP per Hit", "타격 시 마나 회복"), 0),
        (("Added Damage", "추가 피해"), 12000), (("Damage Reduction", "피해 감소"), 12000), (("Damage Reflection", "피해 반사"), 9000),
        (("All Stats", "모든 능력치"), 0),
        (("Physical Defense Boost", "물리 방어력 증폭"), 0), (("Magic Defense Boost", "마법 방어력 증폭"), 0),
        (("Flight Cost", "비행 소모량"), 0),
    ];

    internal static void Fill(WPDGameDatas data, Texts texts) =>
        data.attrs = [.. All.Select((attr, i) => new WPDAttr
        {
            attrId = i + 1, nameKey = texts.Add("ATTR_NAME", i + 1, attr.Name), weightingFactor = attr.Weight,
        })];
}
