/*
 * Shows the growth guide in two tabs, which PopupGrowthControl sets up. GrowthGoalsPage takes the
 * rows for the hero's total level, measures the hero against each in EvaluateEntry, and gives each
 * row a button that closes the guide and leads to the matching window. GearSetsPage lists the
 * tiers; choosing one makes ShowSet gather the advised pieces through SetOf and show them in the
 * cells, on the model and as a sum of battle points. Both pages read the hero and the game data
 * afresh whenever they fill, and hand nothing to each other.
 */
using Popup = Zererizoz.Client.GameUI.Popup;

namespace Zererizoz.Client;

/// <summary>The growth guide holds the hero against what others of his level have, and shows the gear of each tier.</summary>
public sealed partial class PopupGrowthControl : Behaviour
{
    [Child("PopupBackground/Toggles")] Tabs tabs;

    protected override void Wake()
    {
        // Each page gets its own Fill as the step to run once it is made. Both are registered
        // before the first tab is shown.
        tabs.Page<GrowthGoalsPage>(0, "gui_growth", "Display0", made: page => page.Fill());
        tabs.Page<GearSetsPage>(1, "gui_growth", "Display1", made: page => page.Fill());
        tabs.Show(0);
    }

    // --- Called by name only ---

    public int m_nHeroSkillLevelAverage { get; private set; }

    /// <summary>
    /// The property holds the result of the last call and doesn't follow the skills by itself. The
    /// division drops the fraction: levels 3, 4 and 4 add up to 11 and give 3. Without skills it is
    /// 0, which also avoids dividing by zero.
    /// </summary>
    public void SetHeroSkillLevelAverage()
    {
        var skills = Hero.AccountHeroSkillList;
        m_nHeroSkillLevelAverage = skills.Count == 0 ? 0 : skills.Sum(skill => skill.Level) / skills.Count;
    }

    /// <summary>Nine more short ways out of the guide.</summary>
    public void ClickMoveImmediately(int way)
    {
        // Comes before the choice, so a number outside 0 to 8 closes the guide and opens nothing.
        Ui.OnCloseGrowthPopup();
        switch (way)
        {
            // Counts on from Popup.Reinforcement, so the two members after it must stay in their
            // order: 0 opens Reinforcement itself and 2 the second one after it.
            case >= 0 and <= 2: Ui.Open(Popup.Reinforcement + way); break;
            case 3: Ui.OpenDungeonPopup(); break;
            case 4: Ui.OpenVIPPopup(-1); break;
            case 5: Ui.OpenHonorPopup(); break;
            case 6: Ui.Open(Popup.AchievementTitle); break;
            case 7: Ui.Open(Popup.Skill); break;
            case 8: Ui.Open(Popup.Tradition); break;
        }
    }

    /// <returns>the colour of a grade of gear; empty for a number that is none.</returns>
    public static string ItemColor(int tier) => tier < 1 ? "" : new HeroGear { Grade = tier }.ItemColor;

    public static string ItemGradeString(int grade) => Config.GetGradeName(grade);
}

/// <summary>The goals of the hero's level, each with the way to the window in which it is reached.</summary>
public sealed partial class GrowthGoalsPage : Behaviour
{
    /// <summary>
    /// Entry ids that need special care. The values of 9 to 11 are ids that FillGoal turns into
    /// names, and 12 is judged by whether the hero has advanced, not by a number.
    /// </summary>
    const int FameGoal = 9, TitleGoal = 10, BookGoal = 11, AdvanceGoal = 12;

    static readonly Color Exceeded = ColorUtility.Green, Reached = new(106, 213, 255), Missed = PriceTag.Short;
    /// <summary>
    /// Slot numbers, compared with EquippedSlotId. Slots 7 and 12 are in no group, so the enchant
    /// and awakening goals pass them over.
    /// </summary>
    static readonly int[] Weapon = [6], Armor = [8, 9, 10, 11], Jewelry = [1, 2, 3, 4, 5];

    [Child("Power/TextNowBattle")] Text now;
    [Child("Power/TextNextBattle")] Text advised;
    [Child("Power/Slider/Fill")] Image bar;
    [Child("Power/Slider/Text")] Text percent;
    [Child("ImageBackground/Goals")] Rows goals;

    static IEnumerable<HeroGear> Worn => Hero.EquippedHeroGearList.Select(slot => slot.HeroGear);

    protected override void Wake() => this.Follow(() => (Hero.TotalLevel, Hero.BattlePower), Fill);

    public void Fill()
    {
        // The row must match both the level and the tradition. Without one the power is 0, and the
        // next line then takes the share as 1 instead of dividing by zero.
        float power = Config.CharacterLevelList.Find(row => (row.Level, row.Trandition) == (Hero.Level, Hero.Tradition))?.RecommendBattlePower ?? 0;
        // The bar stops at full but the text doesn't: 1500 against an advised 1000 gives a full
        // bar and 150.
        float share = power > 0 ? Hero.BattlePower / power : 1;
        (now.Content, advised.Content) = (Say("A25_TXT_045", Hero.BattlePower), Say("A25_TXT_047", Hero.TotalLevel, power));
        (bar.FillAmount, percent.Content) = (Math.Min(share, 1), Say("A25_TXT_046", $"{share * 100:0.#}"));

        bool mayAdvance = Hero.TotalLevel >= Config.GameConfig.HeroAdvanceActivationLevel;
        // If the table names an entry twice for a level, the first row counts.
        var wanted = Config.HeroLevelGrowthEntryList.Where(goal => goal.Level == Hero.TotalLevel).DistinctBy(goal => goal.EntryId);
        // Drops goals whose entry is unknown, since FillGoal reads the entry's description without
        // a check. Entries for advanced heroes are left out until the total level allows
        // advancing.
        goals.Show<SceneObject, HeroLevelGrowthEntry>(
            wanted.Where(goal => Config.GrowthEntryList.Find(goal.EntryId) is { } entry && (mayAdvance || !entry.isAdvancedEntry))
                .OrderBy(goal => goal.EntryId),
            FillGoal);
    }

    static void FillGoal(SceneObject row, HeroLevelGrowthEntry goal)
    {
        // What goes into the gap of the description: a name for the goals that hold an id, else
        // the number. If the id isn't found the value is null, which string.Format writes as
        // nothing.
        object value = goal.EntryId switch
        {
            FameGoal => Config.FameList.Find(goal.Value)?.Title,
            TitleGoal => Config.AchieveList.Find(title => title.AchieveId == goal.Value)?.Title,
            BookGoal => Config.ContinentList.Find(goal.Value)?.Name,
            _ => goal.Value,
        };
        // Advancing is decided here because EvaluateEntry compares an id it doesn't know with
        // itself, which gives 0 and would show the goal as reached.
        var (key, color) = goal.EntryId == AdvanceGoal
            ? Hero.IsAdvanced ? ("A25_TXT_053", Exceeded) : ("A25_TXT_054", Missed)
            : EvaluateEntry(goal) switch { > 0 => ("A25_TXT_048", Exceeded), 0 => ("A25_TXT_049", Reached), _ => ("A25_TXT_050", Missed) };
        var state = row.Need<Text>("TextState");
        (state.Content, state.Color) = (Say(key), color);
        row.Need<Image>("ImageItem").Sprite = Config.LoadBundleAsset<Sprite>("gui_growth", $"img_growth_{goal.EntryId:00}");
        row.Need<Text>("TextGoal").Content = string.Format(Config.GrowthEntryList.Get(goal.EntryId).Description, value);
        row.Need<Button>("ButtonImmediatelyMove").Does(() => MoveImmediately(goal.EntryId));
    }

    /// <returns>-1 if the hero is behind the goal, 1 if he is beyond it.</returns>
    internal static int EvaluateEntry(HeroLevelGrowthEntry goal) => (goal.EntryId switch
    {
        1 => Most(Worn.Select(gear => gear.Tier), none: -1),
        2 => Enchanted(Weapon),
        3 => Enchanted(Armor),
        4 => Enchanted(Jewelry),
        5 => Most(Worn.Select(gear => gear.AttrEnchantLevel)),
        6 => Hero.MountTierId,
        7 => Most(Hero.EquippedPetList.Select(pet => pet.HeroPet.Level), none: -1),
        8 => Most(Config.ConstellationList.SelectMany(constellation => constellation.ConstellationStepList).Select(step => step.MaxCycle)),
        FameGoal => Hero.FameId,
        TitleGoal => Hero.AchieveId,
        BookGoal => Most(Config.ContinentList.Where(land => land.MonsterBookList.Exists(page => page.IsEnd)).Select(land => land.ContinentId)),
        13 => Worn.Count(IsUltimate),
        14 => Awakened(Weapon),
        15 => Awakened(Armor),
        16 => Awakened(Jewelry),
        _ => goal.Value,
    }).CompareTo(goal.Value);

    /// <summary>
    /// The value for an empty list decides how a goal of 0 turns out. With no gear worn, goal 1
    /// compares -1 with 0 and is missed, while goal 5 compares 0 with 0 and is reached.
    /// </summary>
    static int Most(IEnumerable<int> values, int none = 0) => values.DefaultIfEmpty(none).Max();
    static bool IsUltimate(HeroGear gear) => gear.Gear is { IsUltimateGear: true };
    /// <summary>
    /// Takes one piece for each slot, the first if a slot comes up twice.
    /// </summary>
    static IEnumerable<HeroGear> In(int[] slots) => Worn.Where(gear => slots.Contains(gear.EquippedSlotId)).DistinctBy(gear => gear.EquippedSlotId);
    /// <summary>
    /// The best piece speaks for the whole group: armor at 3, 7 and 5 counts as 7. An empty group
    /// counts as 0.
    /// </summary>
    static int Enchanted(int[] slots) => Most(In(slots).Select(gear => gear.EnchantLevel));
    /// <summary>
    /// Plain gear is left out, so a group without ultimate pieces counts as 0.
    /// </summary>
    static int Awakened(int[] slots) => Most(In(slots).Where(IsUltimate).Select(gear => gear.AwakeningLevel));

    /// <summary>
    /// Uses the same entry ids as EvaluateEntry. Where the hero's advancement rules the way out,
    /// only a message appears and the guide stays open; an unknown id just closes it.
    /// </summary>
    static void MoveImmediately(int entryNum)
    {
        switch (entryNum)
        {
            case 1: Leave(() => Ui.OpenGachaMarketPopup()); break;
            case 2 or 3 or 4: Leave(() => Ui.Open(Popup.Reinforcement), menu: MenuNo.Refinery); break;
            case 5: Leave(() => Ui.Open(Popup.ReinforcementElement), menu: MenuNo.Elements); break;
            case 6: Leave(() => Ui.Open(Popup.Flight), menu: MenuNo.Flight); break;
            case 7: Leave(Ui.OpenPetPopup, menu: MenuNo.Pets); break;
            case 8: Leave(() => Ui.Open(Popup.Constellation), menu: MenuNo.Constellations); break;
            case FameGoal: Leave(Ui.OpenHonorPopup, menu: MenuNo.FieldOfHonor); break;
            case TitleGoal: Leave(() => Ui.Open(Popup.AchievementTitle)); break;
            case BookGoal: Leave(Ui.OpenIllustedPopup, menu: MenuNo.MonsterBook); break;
            case AdvanceGoal when Hero.IsAdvanced: Ui.Tell("A25_TXT_052"); break;
            case AdvanceGoal: Leave(Ui.OpenAdvanceQuestPopup); break;
            case 13: Leave(Ui.OpenInventoryPopup); break;
            case >= 14 and <= 16 when Hero.IsAdvanced: Leave(() => Ui.Open(Popup.UltimateAwake)); break;
            case >= 14 and <= 16: Ui.Tell("A03_TXT_485"); break;
            default: Ui.OnCloseGrowthPopup(); break;
        }
    }

    /// <summary>
    /// The guide closes in either case. If the menu is still locked, a message naming the main
    /// quest it requires takes the place of the window. A menu of 0 means no condition.
    /// </summary>
    static void Leave(Action open, int menu = 0)
    {
        Ui.OnCloseGrowthPopup();
        if (menu == 0 || Ui.IsMenuActivated(menu)) open();
        else Ui.Tell("A25_TXT_051", Config.MenuActivationList.Find(menu)?.RequiredMainQuestId);
    }
}

/// <summary>The gear that is advised for each tier, worn by a hero of the player's class.</summary>
public sealed partial class GearSetsPage : Behaviour
{
    /// <summary>
    /// Slots count from 1 but the arrays of this page from 0, so a slot's piece is at its number
    /// less 1.
    /// </summary>
    const int WeaponSlot = (int)EnGearSlot.Weapon, ShieldSlot = (int)EnGearSlot.Shield, LastWornSlot = 11, EmblemSlot = 12;

    /// <summary>
    /// The type of gear for each slot from 1 to 12. SetOf looks the pieces up by it, and ShowSet
    /// picks the picture of an empty cell by it.
    /// </summary>
    static readonly int[] Types = [.. Enumerable.Range(1, EmblemSlot).Select(GearKind.WornIn)];

    /// <summary>
    /// Indexed by tier less 1. ShowSet reads it for each tier that can be chosen, the first
    /// ultimate one included, so it must reach that far.
    /// </summary>
    static readonly string[] TierNames =
        ["A25_TXT_002", "A25_TXT_003", "A25_TXT_004", "A25_TXT_005", "A25_TXT_006", "A25_TXT_007", "A25_TXT_040", "A25_TXT_041", "A25_TXT_042"];

    [Child("ImageRightBackground/TierToggles")] Rows tiers;
    [Child("ImageCenterBackground/TextTitle")] Text title;
    [Child("ImageCenterBackground/CharacterModel")] ModelView model;
    [Child("ImageCenterBackground/Equipments")] SceneObject cells;
    [Child("ImageCenterBackground/ImageBattlePoint/Text")] Text battlePoints;
    [Child("ImageCenterBackground/TextGetPath")] Text source;

    public void Fill()
    {
        source.Content = Say("A25_TXT_009", Say("CONTINENT_NAME_0001"));
        // The second argument is a count, but as the range starts at 1 it is the last tier too.
        // Only advanced heroes get the ultimate tier.
        tiers.Show(Enumerable.Range(1, Hero.IsAdvanced ? GearRank.FirstUltimateTier : GearRank.LastPlainTier), (SceneObject row, int tier) =>
        {
            row.Need<Text>("Label").Content = Say(tier == GearRank.FirstUltimateTier ? "A25_TXT_055" : TierNames[tier - 1]);
            // The weapon stands for its tier. If none is advised, the icon stays as it is.
            if (SetOf(tier)[WeaponSlot - 1] is { } weapon) row.Need<Image>("Icon").Sprite = Pictures.Gear(weapon.GearId);
        }, chosen: ShowSet);
        // Row 0 is tier 1.
        tiers.Choose(0);
    }

    void ShowSet(int tier)
    {
        // Empty slots stay null, so that the index still tells the slot.
        var set = Array.ConvertAll(SetOf(tier), piece => piece == null ? null : SetHeroGear(piece));
        foreach (var (index, gear) in set.Index())
        {
            // Index 0 belongs to the cell Eqmt01, so the cells must be named in slot order.
            var cell = cells.Need<ThingCell>($"Eqmt{index + 1:00}");
            if (gear != null) cell.Show(gear, isLocked: false, without: PictureMarks.Level);
            else cell.ShowPicture(CardParts.Picture($"img_noeqm_{Types[index]}"));
        }
        // The model gets the slots from the weapon's up to 11. The emblem in slot 12 and the slots
        // before the weapon appear in the cells only.
        var worn = set.Index().Where(piece => piece is { Item: not null, Index: >= WeaponSlot - 1 and < LastWornSlot });
        // Adds 1 to turn the index back into a slot number.
        model.ShowHero(new(Hero.CharacterId, [.. worn.Select(piece => (piece.Index + 1, piece.Item.GearId, piece.Item.EnchantLevel))]));
        (title.Content, battlePoints.Content) = (Say(TierNames[tier - 1]), Say("A25_TXT_008", set.Sum(gear => gear?.BattlePoint ?? 0)));
    }

    /// <returns>a piece for each slot; null where none is advised.</returns>
    internal static HeroSetGear[] SetOf(int tier)
    {
        // Sets of plain tiers are listed under the parent class, ultimate ones under the hero's
        // own.
        int wearer = tier < GearRank.FirstUltimateTier ? Hero.ParentHeroId : Hero.CharacterId;
        var set = Config.HeroSetGearList.Where(piece => (piece.Tier, piece.HeroId) == (tier, wearer)).ToList();
        // Wearers 12, 22 and 32 have a weapon type of their own. For 22 a plain crossbow steps in
        // when the set has no heavy one.
        var great = wearer switch { 12 => Of(GearKind.Axe), 22 => Of(GearKind.HeavyCrossbow) ?? Of(GearKind.Crossbow), 32 => Of(GearKind.Staff), _ => null };
        var pieces = Array.ConvertAll(Types, Of);
        // Replaces what the lookup by slot type put into the weapon's place, so it has to come
        // after it. The three special wearers also lose the shield, even if the table lists one;
        // others keep it and get the weapon of their parent class.
        if (wearer is 12 or 22 or 32) (pieces[WeaponSlot - 1], pieces[ShieldSlot - 1]) = (great, null);
        else pieces[WeaponSlot - 1] = Of(GearKind.WeaponOf(Hero.ParentHeroId));
        return pieces;

        // The first piece of the type wins. A gear that the game data doesn't know matches no type
        // and is thereby left out.
        HeroSetGear Of(int type) => set.Find(piece => Config.GearList.Find(piece.GearId)?.GearType == type);
    }

    /// <summary>
    /// The table row has no battle points and can't be shown in a cell, so it is made into a piece
    /// of gear first.
    /// </summary>
    internal static HeroGear SetHeroGear(HeroSetGear setGear) => HeroGear.Best(setGear.GearId, setGear.Grade, setGear.EnchantLevel);
}
