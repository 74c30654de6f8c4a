using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The advice on the death panel, from the realm's game data.</summary>
public sealed class DeathTipTests : IDisposable
{
    const string Area = "PanelDeadPopup/Image2";
    const int Sword = 101, Axe = 102, Shield = 201, Helmet = 301, Suit = 302, Gauntlet = 303, Boots = 304, Necklace = 401, Earring = 402, Ring = 403;

    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    static void Strip() => (Own.EquippedHeroGearList, Own.InventoryList, Own.EquippedPetList) = ([], [], []);

    HeroGear Make(int type, int tier = 1, int enchant = 0)
    {
        var gear = NewGear.Make(game.Realm.Data, Gears.Id(type, type > 400 ? 0 : 1, tier), grade: 1, luck: new(1));
        gear.enchantLevel = enchant;
        return new(gear);
    }

    HeroGear Wear(int type, int tier = 1, int enchant = 0, int slot = 0)
    {
        var gear = Make(type, tier, enchant);
        Own.EquippedHeroGearList.Add(new() { SlotId = slot == 0 ? gear.EquippedSlotId : slot, HeroGear = gear });
        return gear;
    }

    static void Carry(HeroGear gear) => Own.InventoryList.Add(new() { SlotItemType = 1, SlotItem = gear });
    static void Carry(int itemId, int count = 1) =>
        Own.InventoryList.Add(new() { SlotItemType = 2, SlotItem = new HeroItem { ItemId = itemId }, Count = count });

    static void Advise()
    {
        Ui.DeathTips.DisplayDeadTip();
        Ui.DeathTips.SettingDeadTip(Ui.DeathTips.LowLevelTip != null, Ui.DeathTips.HighLevelTip != null);
    }

    // --- Young heroes ---

    [Fact]
    public void A_tip_holds_from_the_moment_when_it_is_of_use()
    {
        var book = Config.ContinentList.Find(1).MonsterBookList[0];
        var sky = Config.SkyDungeonList.Find(1);
        var story = Config.ContinentList.Find(1).StoryDungeonList[0];
        // The hero owns nothing. The first step takes him to the brink, the second over it.
        (int Kind, Action Almost, Action Enough)[] cases =
        [
            (1, () => { Wear(Axe); Carry(Make(Shield)); Wear(Ring); }, () => Carry(Make(Ring))),
            (2, () => Wear(Suit, enchant: 5), () => Carry(Items.Orichalcum, 99)),
            (3, () => Carry(Items.Orichalcum, 99), () => Wear(Sword)),
            (4, () => Carry(Items.Orichalcum, 99), () => Wear(Helmet)),
            (5, () => Carry(Items.Orichalcum, 99), () => Wear(Gauntlet)),
            (6, () => Carry(Items.Orichalcum, 99), () => Wear(Boots)),
            (7, () => { Carry(Items.Orichalcum, 99); Wear(Necklace, enchant: 6); }, () => Wear(Earring, enchant: 3)),
            (8, () => { Wear(Sword, enchant: 2); Carry(Make(Axe, enchant: 2)); Carry(Make(Suit, enchant: 3)); }, () => Carry(Make(Axe, enchant: 3))),
            (9, () => { Wear(Sword); Carry(Make(Sword)); Carry(Make(Sword, tier: 2)); }, () => Carry(Make(Sword))),
            (10, () => { (Own.MountTierId, Own.MountLevel) = (1, 10); Carry(Own.MountTier.EnchantMaterialItemId, 999); }, () => Own.MountLevel = 9),
            (11, () =>
            {
                (Own.MountTierId, Own.MountLevel) = (Config.MountTierList[^1].Tier, 10);
                Carry(Config.MountTierList[0].EvolutionMaterialItemId, 999);
            }, () => Own.MountTierId = 1),
            (12, () => Wear(Sword).AttrEnchantLevel = 1, Strip),
            (13, () => Wear(Sword).HeroGearRuneList = [new("", 1, 1)], Strip),
            (14, () => Own.Level = Own.AccountHeroSkillList.Min(skill => skill.RequiredHeroLevel) - 1, () => Own.Level++),
            (15, () => Config.GameConfig.PickFreeInterval = int.MaxValue, () => Carry(21001)),
            (16, () => (Config.GameConfig.PickPetFreeInterval, Own.PetEquipSlotCount) = (int.MaxValue, Config.TraditionList[0].PetEquipSlotCount),
                () => Own.PetEquipSlotCount--),
            (17, () => { (Own.Level, Own.OwnGold, Own.StarEssense) = (59, 999_999, 0); Config.ConstellationList[0].ConstellationStepList[0].MaxEntryId = 1; },
                () => Own.StarEssense = 9999),
            (18, () => (Own.FameId, Own.FamePoint) = (1, Config.FameList.Find(2).Point - 1), () => Own.FamePoint++),
            (19, () => (Own.AchieveId, Own.AchievePoint) = (0, Config.AchieveList[0].Point - 1), () => Own.AchievePoint++),
            (20, () => Own.StatPoint = 0, () => Own.StatPoint = 1),
            (21, () => { Carry(18002); Own.Agility = Config.TraditionList[0].MarbleStatLimit - 1; }, () => Own.Agility--),
            (22, () => { Carry(book.EssenceItemId); Own.OpenedContinentId = 0; }, () => Own.OpenedContinentId = 1),
            (23, () => Carry(1003), Strip),
            (24, () => story.PlayCount = 3, () => story.PlayCount = 2),
            (25, () => (Own.MountTierId, Own.Fp) = (sky.RequiredMountTier, sky.RequiredConsumeFp - 1), () => Own.Fp++),
            (26, () => Config.DailyExchangeProductList[0].ExchangedCount = 1, () => Config.DailyExchangeProductList[0].ExchangedCount = 0),
            (27, () => Config.ExpDungeonList[0].PlayCount = Config.ExpDungeonList[0].EnterCount, () => Config.ExpDungeonList[0].PlayCount--),
            (28, () => (Own.VIPLevel, Config.DararTomb.PlayCount) = (0, Config.DararTomb.EnterCount), () => Own.VIPLevel = 12),
            (29, () => (Own.VIPLevel, Config.TradeShip.PlayCount) = (0, Config.TradeShip.EnterCount), () => Own.VIPLevel = 12),
            (30, () => Own.DailyQuest = null, () => Own.DailyQuest = new(new() { currentRound = new() { no = Config.GameConfig.DailyQuestRoundCount } })),
            (31, () => Own.SuppressionQuest = null,
                () => Own.SuppressionQuest = new(new() { currentRound = new() { no = Config.GameConfig.SuppressionQuestRoundCount } })),
            (32, () => Config.ActualTraining.SetRemainTime(59), () => Config.ActualTraining.SetRemainTime(60)),
            (33, () => Config.BossAnnihilation.PlayCount = Config.BossAnnihilation.MaxPlayCount, () => Config.BossAnnihilation.PlayCount--),
            (34, () => Config.GameConfig.RedevevMineMiningCount = 0, () => Config.GameConfig.RedevevMineMiningCount = 1),
        ];
        Assert.All(cases, tip =>
        {
            Strip();
            tip.Almost();
            bool before = DeathTipRules.HoldsLowLevelTip(tip.Kind);
            tip.Enough();
            Assert.Equal((false, true), (before, DeathTipRules.HoldsLowLevelTip(tip.Kind)));
        });
    }

    [Fact]
    public void Tips_come_in_their_order_until_they_are_worn_out()
    {
        const int lockedMenu = 32, unknownMenu = 999;
        Strip();
        (Own.StatPoint, Config.ExpDungeonList) = (1, []);
        Config.DeadTipLowLevelEntryList =
        [
            Tip(23, order: 9, repeats: 1), Tip(20, order: 8, repeats: 2, menu: unknownMenu),
            Tip(12, order: 1, menu: lockedMenu), Tip(13, order: 2, minLevel: 2), Tip(37, order: 3), Tip(27, order: 4),
        ];
        foreach (int? expected in (int?[])[20, 20, 23, null])
        {
            Advise();
            Assert.Equal(expected, Ui.DeathTips.LowLevelTip?.EntryId);
            Assert.Equal((expected != null, expected == null), (Hud($"{Area}/Button").Active, Hud($"{Area}/TextNone").Active));
        }

        static DeadTipLowLevelEntry Tip(int kind, int order, int repeats = 0, int menu = 0, int minLevel = 1) => new(new()
        {
            entryId = kind, displaySeq = order, repeatCount = repeats, requiredMenuActivationNo = menu, minLevel = minLevel, maxLevel = 59,
            nameKey = "A02_TXT_157", iconName = "ico_tip_star",
        });
    }

    [Fact]
    public void Each_of_the_realms_tips_has_a_picture() =>
        Assert.All(Config.DeadTipLowLevelEntryList, tip => Assert.NotNull(Config.LoadBundleAsset<Sprite>("gui_game", tip.IconName)));

    // --- Seasoned heroes ---

    /// <summary>A side's picture and line.</summary>
    static string Side(string name)
    {
        var side = Hud($"{Area}/Tip/HighLv/{name}");
        return $"{side.Need<Image>(side.Need("Item").Active ? "Item/Image" : "Icon").Sprite.Name} {side.Need<Text>("Text1").Content}".Trim();
    }

    static string Piece(int type, int tier, int classId = 1) =>
        Config.GearList.Find(Gears.Id(type, type > 400 ? 0 : classId, tier)) is var gear ? $"eqmt_{gear.GearId} {gear.Name}" : null;

    static string Enchanted(int type, int level) => $"eqmt_{Gears.Id(type, type > 400 ? 0 : 1, 1)} Enchanted to +{level}";

    [Fact]
    public void A_goal_stands_beside_what_the_hero_has()
    {
        HeroGear worn = null;
        string Worn() => $"eqmt_{worn.GearId} {worn.ItemName}";
        string Land(int id) => $"ico_recomm_04 {Config.ContinentList.Find(id).Name}";
        var book = Config.ContinentList.Find(1).MonsterBookList[0];
        // No sides: the tip is passed over.
        (int Kind, int Goal, Action Prepare, Func<string> Left, string Right)[] cases =
        [
            (1, 9, () => { }, () => "ico_recomm_05", "ico_recomm_05 Tier 8"),
            (1, 4, () => { Wear(Suit, 3); Wear(Sword, 2); }, () => "ico_recomm_05 Tier 3", "ico_recomm_05 Tier 4"),
            (1, 9, () => Wear(Suit, 8), null, null),
            (2, 9, () => { }, () => "img_noeqm_0", Piece(Axe, 8)),
            (2, 3, () => Wear(Shield), () => "img_noeqm_0", Piece(Sword, 3)),
            (2, 3, () => worn = Wear(Sword, 2), Worn, Piece(Sword, 3)),
            (2, 9, () => Own.CharacterId = 12, () => "img_noeqm_0", Piece(Axe, 9, classId: 12)),
            (3, 8, () => Own.CharacterId = 12, () => "img_noeqm_301", Piece(Helmet, 8)),
            (4, 9, () => Own.CharacterId = 11, () => "img_noeqm_302", Piece(Suit, 9, classId: 11)),
            (5, 2, () => Wear(Gauntlet, 2), null, null),
            (6, 99, () => { }, null, null),
            (7, 2, () => { }, () => "img_noeqm_401", Piece(Necklace, 2)),
            (8, 3, () => { Wear(Earring, 3); worn = Wear(Earring, 2, slot: 3); }, Worn, Piece(Earring, 3)),
            (9, 3, () => worn = Wear(Ring), Worn, Piece(Ring, 3)),
            (10, 5, () => Wear(Sword, enchant: 4), () => Enchanted(Sword, 4), Enchanted(Axe, 5)),
            (11, 5, () => Wear(Helmet, enchant: 5), () => "img_noeqm_302", Enchanted(Suit, 5)),
            (12, 1, () => { Wear(Necklace, enchant: 1); Wear(Earring, enchant: 1); Wear(Earring, enchant: 1, slot: 3); Wear(Ring); },
                () => Enchanted(Ring, 0), Enchanted(Ring, 1)),
            (13, 3, () => Wear(Sword).AttrEnchantLevel = 2, () => "item_47001 Enchanted to +2", "item_47001 Enchanted to +3"),
            (14, 3, () => Own.MountTierId = 0, null, null),
            (14, 3, () => Own.MountTierId = 2, () => "mount_02 Tier 2", "mount_03 Tier 3"),
            (15, 9, () => { }, () => "img_noeqm_15", "img_pet_3004 Level 9"),
            (15, 9, () => Own.EquippedPetList = [new(0, new() { PetId = 1001, Level = 2 }), new(1, new() { PetId = 2001, Level = 8 })],
                () => "img_pet_2001 Level 8", "img_pet_2001 Level 9"),
            (16, 2, () => { }, () => "ico_recomm_01 Cycle 1", "ico_recomm_01 Cycle 2"),
            (17, 2, () => Own.FameId = 1, () => $"ico_recomm_03 {Config.FameList.Find(1).Title}", $"ico_recomm_03 {Config.FameList.Find(2).Title}"),
            (17, 999, () => { }, null, null),
            (18, 1, () => Own.AchieveId = 0, () => "ico_recomm_02", $"ico_recomm_02 {Config.AchieveList[0].Title}"),
            (19, 2, () => book.Count = book.EssenceCount, () => Land(1), Land(2)),
            (19, 1, () => { }, null, null),
            (19, 999, () => { }, null, null),
        ];
        Assert.All(cases, tip =>
        {
            Strip();
            Own.CharacterId = 1;
            tip.Prepare();
            bool isShown = Ui.DeathGoals.TryAdvise(Config.DeadTipHighLevelEntryList.Find(tip.Kind), tip.Goal);
            Assert.Equal((tip.Left?.Invoke(), tip.Right), isShown ? (Side("Left"), Side("Right")) : (null, null));
        });
    }

    [Fact]
    public void Goals_take_turns_and_who_has_reached_them_all_is_sent_to_exchange_essences()
    {
        Strip();
        Own.Level = Config.GameConfig.HeroHighLevelMinLevel;
        Config.DeadTipHighLevelEntryList.Remove(Config.DeadTipHighLevelEntryList.Find(1));
        Config.HeroLevelDeadTipHighLevelEntryList = [Goal(15), Goal(3), new(new() { level = Own.Level + 1, entryId = 2, value = 2 })];
        foreach (string expected in (string[])["Get a helmet of tier 2.", "Raise a pet to level 2.", "Get a helmet of tier 2."])
        {
            Advise();
            Assert.Equal((expected, true, null), (TextOf($"{Area}/Text0"), Hud($"{Area}/Tip/HighLv").Active, Ui.DeathTips.LowLevelTip));
        }

        Wear(Suit, 2);
        Config.HeroLevelDeadTipHighLevelEntryList = [Goal(1), Goal(4)];
        Advise();
        Assert.Equal(("Exchange essences.", false, null),
            (TextOf($"{Area}/Tip/LowLv/Text"), Hud($"{Area}/Tip/HighLv").Active, Ui.DeathTips.HighLevelTip));

        static HeroLevelDeadTipHighLevelEntry Goal(int kind) => new(new() { level = Own.Level, entryId = kind, value = 2 });
    }
}
