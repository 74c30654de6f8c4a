namespace Zererizoz.Client;

public sealed partial class PopupQuestEqmtControl
{
    [Child("EquipmentInfo/ImageEquipmentInfo")] SceneObject gearView;
    [Child("EquipmentInfo/ImageEquipmentOptions")] SceneObject optionView;
    [Child("EquipmentInfo/ImageEquipmentOptions/Scroll View/Viewport/Content")] SceneObject options;

    public void DisplayHeroGearInfo(int gearId, GearInstance gearIns)
    {
        var gear = SetHeroGear(gearId, gearIns);
        if (gear.Gear == null) return;
        gearView.Active = optionView.Active = true;
        Write(gearView, "ItemName", gear.IsBlessed ? $"{Config.Dic["A24_TXT_050"]} {gear.Gear.Name}" : gear.Gear.Name);
        if (gear.Gear.IsUltimateGear) Write(gearView, "TextOption", $"{Config.Dic["A03_TXT_056"]} {Say("A03_TXT_496", gear.GetUltimateNormalEnchantRate())}");
        ShowKind(gear);
        ShowRequirements(gear);
        ShowAttributes(gearIns.GearInstanceAttrList);
        ShowElement(gear);
        ShowSockets(gear.SocketCount);
    }

    /// <returns>the gear as it would be. It belongs to nobody.</returns>
    public static HeroGear SetHeroGear(int gearId, GearInstance instance)
    {
        const int criticalBlessing = 5;
        var gear = new HeroGear
        {
            AccountHeroGearId = "", GearId = gearId, Grade = instance.Grade, Owned = instance.Owned, Identified = true, EnchantLevel = instance.EnchantLevel,
            ElementalId = instance.Elemental, ElementalLevel = instance.ElementalLevel, SocketCount = instance.SocketCount,
        };
        foreach (var attr in instance.GearInstanceAttrList.Where(attr => attr.Type <= HeroGear.Blessing).DistinctBy(attr => (attr.Type, attr.AttrId)))
            gear.SetOption(attr is { Type: HeroGear.Blessing, AttrId: criticalBlessing } ? AttributeId.Critical : attr.AttrId, attr.Type, attr.Value);
        return gear;
    }

    void ShowKind(HeroGear gear)
    {
        const int firstNoWeapon = 200;
        var slot = gearView.Find("Item");
        Draw(slot, "ImageEquipment", Gears, $"eqmt_{gear.GearId:0000}");
        Draw(slot, "ImageFrame", Gears, $"grd_{gear.Grade:00}");
        slot.Find("ImageBelong").Active = gear.Owned;
        Write(slot, "TextTier", gear.Gear.IsUltimateGear
            ? Say("A03_TXT_448", gear.ItemColor, gear.GradeName) : Say("A03_TXT_051", gear.ItemColor, gear.Tier, gear.GradeName));
        Write(slot, "TextBattlePower/Text", $"{gear.BattlePoint:#,##0}");
        if (gear.GearType >= firstNoWeapon) return;
        Write(slot, "TextHand", Config.Dic[gear.TwoHand ? "A03_TXT_206" : "A03_TXT_205"]);
        Write(slot, "TextWeapon", gear.GearTypeName);
    }

    void ShowRequirements(HeroGear gear)
    {
        var section = gearView.Find("TextOptionCnd");
        Require(section, "TextJob", Config.Dic["A03_TXT_057"], gear.CharacterName, gear.IsFor(Hero));
        Require(section, "TextLvl", Config.Dic["A03_TXT_058"], Say("A03_TXT_059", gear.RequiredHeroLevel), Hero.TotalLevel >= gear.RequiredHeroLevel);
        (int AttrId, int Needed, int Had)[] stats =
        [
            (AttributeId.Strength, gear.RequiredStrength, Hero.CharacterStrength), (AttributeId.Agility, gear.RequiredAgility, Hero.CharacterAgility),
            (AttributeId.Intelligence, gear.RequiredIntelligence, Hero.CharacterIntelligence),
            (AttributeId.Stamina, gear.RequiredStamina, Hero.CharacterStamina),
        ];
        foreach (var (index, stat) in stats.Where(stat => stat.Needed > 0).Index())
        {
            string color = stat.Had < stat.Needed ? Red : White;
            Fill(section.Find(index == 0 ? "TextStat1" : "TextStat2"),
                Say("A03_TXT_278", color, Config.GetAttrName(stat.AttrId)), Say("A03_TXT_211", color, stat.Needed));
        }
    }

    void ShowAttributes(List<GearInstanceAttr> attributes)
    {
        foreach (var (index, attr) in attributes.Index())
        {
            string name = Config.GetAttrName(attr.AttrId);
            switch (attr.Type)
            {
                case HeroGear.Base when gearView.Find($"TextOption/TextOpt{index + 1}") is { } line:
                    Fill(line, name, Say("A03_TXT_207", attr.Value));
                    break;
                case HeroGear.Option:
                    options.Find("TextOptionRare/TextNo").Active = false;
                    MakeTextOptRare(options.Find("TextOptionRare"), name, attr.Value);
                    break;
                case HeroGear.Blessing:
                    options.Find("ImageSplit4").Active = options.Find("TextOptionBless").Active = true;
                    MakeTextOptRare(options.Find("TextOptionBless"), name, attr.Value);
                    break;
            }
        }
    }

    static void MakeTextOptRare(SceneObject block, string name, float value) => Fill(
        Config.LoadBundleAsset<SceneObject>(Gears, "TextOpt").Copy(block),
        Say("A03_TXT_211", White, name), Say(value < 0 ? "A03_TXT_210" : "A03_TXT_209", White, $"{Math.Abs(value):#,##0}"));

    void ShowElement(HeroGear gear)
    {
        var block = options.Find("TextOptionAttr");
        block.Get<Text>().Content = Say("A03_TXT_138", gear.ElementalLevel, Config.GearTierList.Find(tier => tier.Tier == gear.Tier)?.MaxElementalLevel);
        bool hasElement = gear.ElementalId != 0;
        (block.Find("Image").Active, block.Find("TextNo").Active) = (hasElement, !hasElement);
        if (!hasElement) return;
        Draw(block, "Image", Gears, $"elem_{gear.ElementalId}");
        Fill(block.Find("Image/TextAttr"), gear.ElementalName, Say("A03_TXT_207", $"{gear.ElementalLevel:#,##0}"));
    }

    void ShowSockets(int count)
    {
        var block = options.Find("TextOptionPiercing");
        options.Find("ImageSplit3").Active = block.Active = count > 0;
        block.Get<Text>().Content = Say("A03_TXT_144", 0, count);
        foreach (var socket in block.Children.Take(count)) socket.Active = true;
    }
}
