using static Zererizoz.Protocol.AttributeId;
using static Zererizoz.Client.CardParts;

namespace Zererizoz.Client;

// The blocks of options, which scroll.
public sealed partial class GearDetailPanel
{
    const string Content = "ImageEquipmentOptions/Scroll View/Viewport/Content/";
    const int HighestGrade = 5, ElementLines = 2;

    [Child("ImageEquipmentOptions/Scroll View")] ScrollView scroll;
    [Child(Content + "TextOptionChange")] CardBlock comparison;
    [Child(Content + "TextOptionChange/TextNo")] Text noDifference;
    [Child(Content + "TextOptionRare")] CardBlock rare;
    [Child(Content + "TextOptionAttr")] CardBlock element;
    [Child(Content + "TextOptionPiercing")] CardBlock runes;
    [Child(Content + "TextOptionBless")] CardBlock blessing;
    [Child(Content + "TextOptionUltimate")] CardBlock ultimate;
    [Child(Content + "TextOptionGem")] CardBlock gems;

    /// <summary>The popup layout doesn't know the amplified defenses.</summary>
    IEnumerable<int> Attributes => Enumerable.Range(1, IsPopup ? AllStat : MagicalDefenseAmp);

    void FillOptions()
    {
        ShowComparison();
        ShowRareOptions();
        ShowElement();
        ShowRunes();
        ShowBlessing();
        ShowAwakened(ultimate, GearValue.Ultimate, "A03_TXT_450", gear.GetUltimateOption, options.ShortCuts.Ultimate);
        ShowAwakened(gems, GearValue.Gem, "A03_TXT_451", gear.GetGemOption, options.ShortCuts.Gem);
    }

    void ShowComparison()
    {
        var other = Compared();
        comparison.Begin(other != null || options.Comparison == GearComparison.Replaced);
        noDifference.Content = Say(other == null ? "A99_TXT_921" : "A99_TXT_920");
        if (other == null) return;
        foreach (int attrId in Attributes)
        {
            float difference = gear.GetDifference(attrId, other);
            if (difference != 0) AddColored(comparison, attrId, difference, (difference > 0 ? Green : Red) + (IsPopup ? "FF" : ""));
        }
    }

    HeroGear Compared()
    {
        int slot = gear.EquippedSlotId;
        bool hasTwin = !IsPopup && slot is (int)EnGearSlot.EarringL or (int)EnGearSlot.RingL;
        return options.Comparison switch
        {
            GearComparison.Worn => Hero.GetEquippedHeroGear(slot) ?? (hasTwin ? Hero.GetEquippedHeroGear(slot + 1) : null),
            GearComparison.Replaced => Hero.GetEquippedHeroGear(Hero.GetSlotFor(gear)),
            _ => null,
        };
    }

    static void AddColored(CardBlock block, int attrId, float value, string color) => block.Add(
        $"TextOpt{attrId}", Say("A03_TXT_211", color, Config.GetAttrName(attrId)),
        Say(value < 0 ? "A03_TXT_210" : "A03_TXT_209", color, Config.FormatAttributeValue(attrId, Math.Abs(value))));

    /// <summary>The way to better ones is composing, which emblems can't be.</summary>
    void ShowRareOptions()
    {
        rare.Begin();
        if (gear.Grade < HighestGrade && !gear.IsEmblem) OfferShortCut(rare, "A03_BTN_040", options.ShortCuts.Rare);
        if (IsPopup && gear.Grade < 2) return;
        foreach (int attrId in Attributes)
        {
            float value = gear.GetOption(attrId, GearValue.Option);
            if (value <= 0) continue;
            if (IsPopup) rare.Add($"TextOpt{attrId}", Config.GetAttrName(attrId), Plus(attrId, value));
            else AddColored(rare, attrId, value, White);
        }
    }

    void ShowElement()
    {
        if (!element.Begin(gear.attrEnchantEnabled, Say("A03_TXT_138", gear.AttrEnchantLevel, gear.MaxGearAttrEnchantLevel))) return;
        if (gear.AttrEnchantLevel < gear.MaxGearAttrEnchantLevel) OfferShortCut(element, "A03_BTN_041", options.ShortCuts.Element);
        if (gear.AttrEnchantLevel == 0) return;
        foreach (var row in gear.GetGearAttrEnchantLevelAttrList().Take(ElementLines))
            element.Add($"TextAttr{element.Count}", Config.GetAttrName(row.AttrId), Plus(row.AttrId, row.Value),
                $"elem_{gear.attrEnchantMaterialItemId % 100}");
    }

    void ShowRunes()
    {
        if (!runes.Begin(gear.BearsRunes, Say("A03_TXT_401"))) return;
        OfferShortCut(runes, "A03_BTN_042", options.ShortCuts.Runes);
        foreach (var socket in Config.GearTypeRuneList.Where(row => row.GearType == gear.GearType))
        {
            if (Config.GearRuneList.Find(socket.RuneId) is not { } rune) continue;
            var mounted = gear.HeroGearRuneList.Find(own => own.RuneId == rune.RuneId);
            var limit = Config.GearRuneEnchantSettingList.Find(static row => (row.GearId, row.Grade, row.RuneId), (gear.GearId, gear.Grade, rune.RuneId));
            runes.Add($"TextP{runes.Count}", Config.GetAttrName(rune.AttrId), mounted == null ? "0" : Config.FormatAttributeValue(rune.AttrId, mounted.Value),
                $"socket_{rune.MaterialItemId % 100}", limit is { MaxValue: > 0 } ? AtMost(rune.AttrId, (float)limit.MaxValue) : Say("A05_TXT_236"));
        }
    }

    /// <summary>Of several blessings, the popup layout shows the last and the other one the first.</summary>
    void ShowBlessing()
    {
        int[] blessed = [.. Stats.Append(Critical).Where(attrId => gear.GetBlessing(attrId) > 0)];
        if (!blessing.Begin(blessed.Length > 0)) return;
        int shown = IsPopup ? blessed[^1] : blessed[0];
        blessing.Add("TextBless", Config.GetAttrName(shown), Plus(shown, gear.GetBlessing(shown)));
    }

    /// <summary>What ultimate gear can have at its awakening level. The button leaves the card open, for the refinery may refuse the hero.</summary>
    void ShowAwakened(CardBlock block, int type, string titleKey, Func<int, int> valueOf, Action shortCut)
    {
        UltimateAwakeLevelAttr[] rows = options.HidesAwakening || gear.Gear is not { IsUltimateGear: true } ? []
            : [.. Config.UltimateAwakeLevelAttrList.Where(row => (row.GearId, row.AwakeLevel, row.Type) == (gear.GearId, gear.AwakeningLevel, type))];
        if (!block.Begin(rows.Length > 0, (gear.AwakeningLevel < 1 ? "" : Say("A03_TXT_449", gear.AwakeningLevel)) + Say(titleKey))) return;
        if (shortCut != null) block.Offer("A03_BTN_042", shortCut);
        foreach (var row in rows.OrderBy(row => row.AttrId))
            block.Add($"TextP{block.Count}", Config.GetAttrName(row.AttrId), Config.FormatAttributeValue(row.AttrId, valueOf(row.AttrId)),
                most: AtMost(row.AttrId, row.AttrMaxValue));
    }

    void OfferShortCut(CardBlock block, string popupTextKey, Action shortCut)
    {
        if (shortCut != null && !options.IsPreview) block.Offer(IsPopup ? popupTextKey : "A03_BTN_042", () => Get<InfoCard>().Leave(shortCut));
    }

    static string AtMost(int attrId, float most) => Say("A03_TXT_398", Config.FormatAttributeValue(attrId, most));
}
