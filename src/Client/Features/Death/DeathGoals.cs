namespace Zererizoz.Client;

/// <summary>The death panel's advice for seasoned heroes: what they have, beside what others of their level have.</summary>
public sealed partial class DeathGoals : HudBehaviour
{
    /// <summary>Answers of the checks that measure, beside the hero's best value.</summary>
    const int GoalReached = -1, NothingToMeasure = -2;

    static readonly EnGearSlot[] ArmorSlots = [EnGearSlot.Helmet, EnGearSlot.Suit, EnGearSlot.Gauntlet, EnGearSlot.Boots];
    public static readonly EnGearSlot[] JewelrySlots = [EnGearSlot.Necklace, EnGearSlot.EarringL, EnGearSlot.EarringR, EnGearSlot.RingL, EnGearSlot.RingR];

    /// <summary>One half of a comparison of things.</summary>
    readonly record struct TipItem(string Image, int Grade, string Line, string Mark = "", string Bundle = "gui_equipments");

    [Child("Canvas/PanelDeadPopup")] SceneObject deathPanel;

    SceneObject CurrentTipSide => deathPanel.Find("Image2/Tip/HighLv/Left");
    SceneObject AdvisedTipSide => deathPanel.Find("Image2/Tip/HighLv/Right");

    // --- The advice ---

    /// <returns>whether the tip is on the panel now: not if the hero has reached the goal, or the game data doesn't know it.</returns>
    public bool TryAdvise(DeadTipHighLevelEntry tip, int goal) => tip.EntryId switch
    {
        1 => AdviseNumber(tip, TierBelow(goal), WearableTier(goal), "A02_TXT_159", "gui_game", "ico_recomm_05"),
        2 => AdviseTier(tip, goal, EnGearSlot.Weapon),
        >= 3 and <= 6 => AdviseTier(tip, goal, ArmorSlots[tip.EntryId - 3]),
        7 => AdviseTier(tip, goal, EnGearSlot.Necklace),
        8 => AdviseTier(tip, goal, EnGearSlot.EarringL, EnGearSlot.EarringR),
        9 => AdviseTier(tip, goal, EnGearSlot.RingL, EnGearSlot.RingR),
        10 => AdviseEnchanting(tip, goal, EnGearSlot.Weapon),
        11 => AdviseEnchanting(tip, goal, ArmorSlots),
        12 => AdviseEnchanting(tip, goal, JewelrySlots),
        13 => AdviseNumber(tip, ElementBelow(goal), goal, "A02_TXT_160", "gui_items", "item_47001"),
        14 => LacksMount(goal) && AdviseItem(tip, goal, null, null, goal),
        15 => LacksPet(goal) && AdviseItem(tip, goal, null, null, goal),
        16 => AdviseNumber(tip, StarCycleBelow(goal), goal, "A02_TXT_162", "gui_game", "ico_recomm_01"),
        17 => LacksFame(goal) && AdviseName(tip, Config.FameList.Find(Hero.FameId)?.Title, Config.FameList.Find(goal)?.Title, "ico_recomm_03"),
        18 => LacksTitle(goal) && AdviseName(tip, AchieveTitleOf(Hero.AchieveId), AchieveTitleOf(goal), "ico_recomm_02"),
        19 => LacksBook(goal) && AdviseName(
            tip, Config.ContinentList.Where(HasFinishedBook).MaxBy(continent => continent.ContinentId)?.Name,
            Config.ContinentList.Find(goal).Name, "ico_recomm_04"),
        _ => false,
    };

    bool AdviseNumber(DeadTipHighLevelEntry tip, int best, int goal, string lineKey, string bundle, string icon)
    {
        if (best == GoalReached) return false;
        HeadTip(tip, goal, usesItems: false);
        ShowTipIcons(Config.LoadBundleAsset<Sprite>(bundle, icon), tip, best == NothingToMeasure ? "" : Say(lineKey, best), Say(lineKey, goal));
        return true;
    }

    bool AdviseName(DeadTipHighLevelEntry tip, string current, string advised, string icon)
    {
        if (advised == null) return false;
        HeadTip(tip, advised, usesItems: false);
        ShowTipIcons(Config.LoadBundleAsset<Sprite>("gui_game", icon), tip, current ?? "", advised);
        return true;
    }

    bool AdviseTier(DeadTipHighLevelEntry tip, int goal, params EnGearSlot[] slots)
    {
        var slot = Array.Find(slots, slot => LacksTier(goal, (int)slot));
        int tier = WearableTier(goal), wearer = tier == GearRank.FirstUltimateTier ? Hero.CharacterId : Hero.ParentHeroId;
        bool usesBothHands = DeathTipRules.WornAt(EnGearSlot.Weapon)?.TwoHand ?? DeathTipRules.WornAt(EnGearSlot.Shield) == null;
        int weapon = Hero.IsAdvanced ? GearKind.WeaponOf(Hero.CharacterId) : BaseWeaponType(usesBothHands);
        return FindAdvisedGear(slot, weapon, wearer, tier) is { } advised && AdviseItem(tip, tier, DeathTipRules.WornAt(slot), advised, 0);
    }

    bool AdviseEnchanting(DeadTipHighLevelEntry tip, int goal, params EnGearSlot[] slots)
    {
        var slot = Array.Find(slots, slot => LacksLevel(goal, (int)slot));
        int weapon = BaseWeaponType(usesBothHands: DeathTipRules.WornAt(EnGearSlot.Shield) == null);
        return FindAdvisedGear(slot, weapon, Hero.ParentHeroId, tier: 1) is { } advised && AdviseItem(tip, goal, DeathTipRules.WornAt(slot), advised, goal);
    }

    bool AdviseItem(DeadTipHighLevelEntry tip, int goal, HeroGear worn, Gear advised, int value)
    {
        HeadTip(tip, goal, usesItems: true);
        ShowTipItems(tip, worn, advised, value);
        return true;
    }

    // --- What the hero lacks ---

    static int WearableTier(int tier) => tier == GearRank.FirstUltimateTier && !Hero.IsAdvanced ? tier - 1 : tier;

    static int BestBelow(int goal, IEnumerable<int> values) => values.DefaultIfEmpty(NothingToMeasure).Max() is var best && best < goal ? best : GoalReached;

    static int TierBelow(int goal) => BestBelow(WearableTier(goal), DeathTipRules.WornGear.Select(gear => gear.Tier));

    static int ElementBelow(int goal) => BestBelow(goal, DeathTipRules.WornGear.Select(gear => gear.AttrEnchantLevel));

    static int StarCycleBelow(int goal) =>
        BestBelow(goal, Config.ConstellationList.SelectMany(constellation => constellation.ConstellationStepList).Select(step => step.MaxCycle));

    static bool LacksTier(int goal, int slotId) => Hero.GetEquippedHeroGear(slotId) is not { } gear || gear.Tier < WearableTier(goal);

    static bool LacksLevel(int goal, int slotId) => Hero.GetEquippedHeroGear(slotId) is not { } gear || gear.EnchantLevel < goal;

    static bool LacksMount(int goal) => Hero.MountTier?.Tier < goal;

    static bool LacksPet(int goal) => !Hero.EquippedPetList.Exists(pet => pet.HeroPet.Level >= goal);

    static bool LacksFame(int goal) => Hero.FameId < goal;

    static bool LacksTitle(int goal) => Hero.AchieveId < goal;

    static bool LacksBook(int goal) => Config.ContinentList.Find(goal) is { } continent && !HasFinishedBook(continent);

    static bool HasFinishedBook(Continent continent) => continent.MonsterBookList.Exists(book => book.IsEnd);

    static string AchieveTitleOf(int achieveId) => Config.AchieveList.Find(title => title.AchieveId == achieveId)?.Title;

    // --- What he should have. Each base class has two kinds of weapon; each of its advanced classes keeps one of them. ---

    static int BaseWeaponType(bool usesBothHands) => GearKind.WeaponOf(Hero.ParentHeroId) + (usesBothHands ? 1 : 0);

    /// <returns>null for no slot, and where the game data has no such gear.</returns>
    static Gear FindAdvisedGear(EnGearSlot slot, int weaponType, int wearer, int tier)
    {
        const int firstJewelryId = 20001;
        int type = slot == EnGearSlot.Weapon ? weaponType : GearKind.WornIn((int)slot);
        bool isJewelry = JewelrySlots.Contains(slot);
        return Config.GearList.Find(gear =>
            gear.GearType == type && gear.Tier == tier && (isJewelry ? gear is { CharacterId: 0, GearId: >= firstJewelryId } : gear.CharacterId == wearer));
    }

    // --- The two sides ---

    void HeadTip(DeadTipHighLevelEntry tip, object goal, bool usesItems)
    {
        deathPanel.Need<Text>("Image2/Text0").Content = string.Format(tip.Name, goal);
        SwitchTipSides(usesItems);
    }

    void SwitchTipSides(bool usesItems)
    {
        foreach (var side in (SceneObject[])[CurrentTipSide, AdvisedTipSide])
        {
            Show(side, "Item", usesItems);
            Show(side, "Icon", !usesItems);
        }
    }

    void ShowTipIcons(Sprite sprite, DeadTipHighLevelEntry entry, string current, string advised)
    {
        CurrentTipSide.Need<Image>("Icon").Sprite = AdvisedTipSide.Need<Image>("Icon").Sprite = sprite;
        CaptionTipSide(CurrentTipSide, entry.CurrentName, current);
        CaptionTipSide(AdvisedTipSide, entry.RecommendName, advised);
    }

    void ShowTipItems(DeadTipHighLevelEntry entry, HeroGear worn, Gear advisedGear, int goal)
    {
        var (current, advised) = entry.EntryId switch
        {
            14 => (MountTipItem(Hero.MountTier.Tier), MountTipItem(goal)),
            15 => ComparePets(goal),
            >= 10 and <= 12 => CompareEnchantments(worn, advisedGear, goal),
            _ => CompareGear(worn, advisedGear),
        };
        FillTipSide(CurrentTipSide, entry.CurrentName, current);
        FillTipSide(AdvisedTipSide, entry.RecommendName, advised);
    }

    const int PlainFrame = 1, AdvisedFrame = 4;

    static TipItem MountTipItem(int tier) => new($"mount_{tier:00}", PlainFrame, Say("A02_TXT_159", tier));

    static (TipItem, TipItem) ComparePets(int level)
    {
        string advised = Say("A02_TXT_161", level);
        if (Hero.EquippedPetList.MaxBy(pet => pet.HeroPet.Level)?.HeroPet is not { Pet: { } kind } best)
            return (new("img_noeqm_15", PlainFrame, "", Bundle: "gui_pet"), new("img_pet_3004", AdvisedFrame, advised, Bundle: "gui_pet"));
        var own = new TipItem($"img_pet_{best.PetId}", kind.Grade, Say("A02_TXT_161", best.Level), Bundle: "gui_pet");
        return (own, own with { Line = advised });
    }

    static (TipItem, TipItem) CompareGear(HeroGear worn, Gear advised)
    {
        TipItem current = worn != null
            ? new($"eqmt_{worn.GearId}", worn.Grade, worn.ItemName)
            : new($"img_noeqm_{(advised.GearType < GearKind.Shield ? 0 : advised.GearType)}", PlainFrame, "");
        return (current, new($"eqmt_{advised.GearId}", AdvisedFrame, advised.Name));
    }

    static (TipItem, TipItem) CompareEnchantments(HeroGear worn, Gear advised, int level)
    {
        var (current, better) = CompareGear(worn, advised);
        return (worn == null ? current : Enchanted(current, worn.EnchantLevel), Enchanted(better, level));

        static TipItem Enchanted(TipItem item, int level) => item with { Line = Say("A02_TXT_160", level), Mark = $"{level}" };
    }

    static void FillTipSide(SceneObject side, string caption, TipItem item)
    {
        CaptionTipSide(side, caption, item.Line);
        side.Need<Image>("Item/Image").Sprite = Config.LoadBundleAsset<Sprite>(item.Bundle, item.Image);
        side.Need<Image>("Item/Frame").Sprite = Config.LoadBundleAsset<Sprite>("gui_equipments", $"grd_{item.Grade:00}");
        side.Need<Text>("Item/Text").Content = item.Mark;
    }

    static void CaptionTipSide(SceneObject side, string caption, string line) =>
        (side.Need<Text>("Text0").Content, side.Need<Text>("Text1").Content) = (caption, line);
}
