using static Zererizoz.Protocol.AttributeId;
using static Zererizoz.Client.CardParts;

namespace Zererizoz.Client;

/// <summary>A piece of gear in full: what it is and asks for at the left, its options at the right. Windows get it from <see cref="InfoCard"/>.</summary>
public sealed partial class GearDetailPanel : Behaviour
{
    const string Info = "ImageEquipmentInfo/";
    const int BaseLines = 3, FirstWeapon = 100;

    static readonly int[] BaseAfterStats = [.. Enumerable.Range(MaxHp, MagicalOffenseAmp - MaxHp + 1), PhysicalDefenseAmp, MagicalDefenseAmp, HpAmp];

    [Child("ImageEquipmentInfo")] SceneObject info;
    [Child("ImageEquipmentOptions")] SceneObject optionView;
    [Child(Info + "ItemName")] Text itemName;
    [Child(Info + "Item/Slot")] ThingPicture picture;
    [Child(Info + "Item")] GearKindLines kind;
    [Child(Info + "Item/TextTier")] Text tier;
    [Child(Info + "Item/TextBattlePower/Text")] Text battlePoint;
    [Child(Info + "TextOption")] CardBlock baseValues;
    [Child(Info + "TextOption/TextOpt0")] Text skillStep;
    [Child(Info + "TextOption/TextOpt0/Slider/Fill")] Image skillFill;
    [Child(Info + "TextOption/TextOpt0/Slider/Text")] Text skillShare;
    [Child(Info + "TextOptionCnd/TextJob")] Text job;
    [Child(Info + "TextOptionCnd/TextLvl")] Text level;
    [Child(Info + "TextOptionCnd/TextStat1")] Text firstStat;
    [Child(Info + "TextOptionCnd/TextStat2")] Text secondStat;
    [Child(Info + "TextDisassemble")] CardPriceLine price;
    [Child(Info + "Buttons")] CardButtons buttons;

    HeroGear gear;
    CardOptions options;

    internal SceneObject[] Views => [info, optionView];

    bool IsPopup => options.Layout == GearLayout.Popup;

    /// <summary>The two layouts disagree on the place of stamina.</summary>
    int[] Stats => IsPopup ? [Strength, Agility, Intelligence, Stamina] : [Strength, Agility, Stamina, Intelligence];

    internal void Fill(HeroGear heroGear, CardOptions given)
    {
        Begin(heroGear, given);
        itemName.Content = gear.ItemName;
        picture.Show(gear, hasArrow: !IsPopup && !options.HidesArrow && options.Comparison != GearComparison.None,
            options.IsLocked ?? (!IsPopup && !Hero.IsWearable(gear)));
        if (options.HidesLevel) picture.HideLevel();
        if (options.HidesTier) picture.Corner = "";
        foreach (int attrId in Stats.Concat(BaseAfterStats).Where(attrId => gear.GetBaseValue(attrId) > 0).Take(BaseLines))
            baseValues.Add($"TextOpt{baseValues.Count + 1}", Config.GetAttrName(attrId), Plus(attrId, gear.GetBaseValue(attrId)));
        FillOptions();
    }

    /// <summary>Fills what a gear of the hero and a reward have in common.</summary>
    void Begin(HeroGear heroGear, CardOptions given)
    {
        (gear, options) = (heroGear, given);
        bool isUltimate = gear.Gear is { IsUltimateGear: true };
        battlePoint.Content = gear.BattlePoint.ToString(IsPopup ? "0" : "#,##0");
        tier.Content = gear.Gear == null ? ""
            : isUltimate && !options.ShowsTierOfUltimate ? Say("A03_TXT_448", gear.ItemColor, gear.GradeName)
            : Say("A03_TXT_051", gear.ItemColor, gear.Tier, gear.GradeName);
        kind.Show(gear, firstWeapon: IsPopup ? FirstWeapon : 0);
        baseValues.Begin(title: Say("A03_TXT_056") + (isUltimate ? " " + Say("A03_TXT_496", gear.GetUltimateNormalEnchantRate()) : ""));
        ShowSkillDegree();
        ShowRequirements();
        price.Show(options, new(Say("A03_TXT_053"), gear.MagicPowderCount, "ico_magic_01"));
        buttons.Show(options.IsPreview ? [] : options.Buttons);
        scroll.VerticalPosition = 1;
    }

    void ShowSkillDegree()
    {
        skillStep.Object.Active = options.ShowsSkillBar && gear.EquippedSlotId == (int)EnGearSlot.Weapon;
        float share = gear.GetGearGrade() is { MaxSkillDegree: > 0 and var most } ? (float)gear.SkillDegree / most : 0;
        (skillStep.Content, skillFill.FillAmount, skillShare.Content) = (Say("A03_TXT_389", gear.GetSkillDegreeStep()), share, $"{share * 100:0}%");
    }

    void ShowRequirements()
    {
        Require(job, Say("A03_TXT_057"), gear.CharacterName, gear.CheckCharacterType);
        Require(level, Say("A03_TXT_058"), Say(IsPopup ? "A03_TXT_187" : "A03_TXT_059", gear.RequiredHeroLevel),
            Hero.TotalLevel >= gear.RequiredHeroLevel);
        firstStat.Object.Active = secondStat.Object.Active = false;
        if (options.HidesStatRequirements) return;
        RequireStat(Strength, gear.RequiredStrength, Hero.CharacterStrength);
        RequireStat(Agility, gear.RequiredAgility, Hero.CharacterAgility);
        RequireStat(Intelligence, gear.RequiredIntelligence, Hero.CharacterIntelligence);
        RequireStat(Stamina, gear.RequiredStamina, Hero.CharacterStamina);
    }

    /// <summary>There are two lines. A third requirement takes the second one over.</summary>
    void RequireStat(int attrId, int needed, int had)
    {
        if (needed < 1) return;
        string color = had < needed ? Red : White;
        Write(firstStat.Object.Active ? secondStat : firstStat, Say("A03_TXT_278", color, Config.GetAttrName(attrId)), Say("A03_TXT_211", color, needed));
    }

    static string Plus(int attrId, float value) => Say("A03_TXT_207", Config.FormatAttributeValue(attrId, value));
}

/// <summary>The kind of a weapon, and the hands that it takes. Other gear has no such line.</summary>
public sealed partial class GearKindLines : Behaviour
{
    [Child("TextWeapon")] Text weapon;
    [Child("TextHand")] Text hands;

    public void Show(HeroGear gear, int firstWeapon = 0)
    {
        weapon.Object.Active = hands.Object.Active = gear.GearType >= firstWeapon && gear.GearType < GearKind.Shield;
        (weapon.Content, hands.Content) = (gear.GearTypeName, Say(gear.TwoHand ? "A03_TXT_206" : "A03_TXT_205"));
    }
}
