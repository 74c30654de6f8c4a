using System.Text.RegularExpressions;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>All that the game asks of a hero is to be had by playing, and where the game says it is.</summary>
public sealed partial class MaterialTests
{
    const string Ways = "PanelPopupGetWay/PopupBackground/ScrollRect/Viewport/Content";
    const int Berserker = 12;

    static readonly WPDGameDatas Tables = new GameData(FrameClock.Start, []).Tables;

    /// <param name="Page">where its button must lead.</param>
    /// <param name="Things">the numbers of items, and kinds of <see cref="Money"/>.</param>
    sealed record Place(string Page, params IEnumerable<object> Things);

    /// <summary>The places that the window of ways can name, by their labels, with what the realm's tables let them give.</summary>
    static readonly Dictionary<string, Place> Places = new()
    {
        ["Achievements"] = new("Achieve/Missions",
            Paid(Honors.StartingEntries(), (row => row.ownDia, Money.OwnDia), (row => row.achievePoint, Money.AchievePoint))),
        ["Buy diamonds"] = new("LuxuryShop/Diamonds", Paid(Tables.inAppProducts, (row => row.unOwnDia, Money.Dia))),
        ["Bound diamond shop"] = new("LuxuryShop/Bound Diamonds", Sold(product => (product.storeId, product.categoryId) == (StoreNo.Luxury, 1))),
        ["Magic powder exchange"] = new("DailyExchangeShop/Magic Powder/Materials", Given(Exchanges.ForPowder(Berserker), row => row.itemId)),
        ["Daily exchange"] = new("DailyExchangeShop/Daily Exchange",
            Paid(Exchanges.Daily.Select(row => Exchanges.Yield(row, 0)), (row => row.ownGold, Money.OwnGold))),
        ["Take gear apart"] = new("Character/Inventory", Paid(Tables.gearGradeDisassembleResults, (row => row.magicPowder, Money.MagicPowder))),
        ["Release pets"] = new("Pet/Pets", Paid(Tables.petLevels, (row => row.disassembleHeart, Money.Heart))),
        ["Guild points"] = new("Guild", Given(Tables.guildProducts, row => row.itemId)),
        ["Essence exchange"] = new("ExchangeEssence", Given(Tables.essenceExchangeRoundRewardEntries, row => row.itemId)),
        ["Make gems"] = new("UltimateRefinery/GemCreateDisplay", Given(Tables.ultimateGemCreateRecipes, row => row.itemId)),
        ["Extract gems"] = new("UltimateRefinery/GemExtractDisplay", Given(Tables.ultimateGemExtractRecipes, row => row.ultimateGemPieceId)),
        ["Market"] = new("ExchangeShop", Money.Gold, Money.Dia), // no table says so: residents buy for both, as the market's tests show
        ["Daily quests"] = new("Quest/Daily",
            [.. Given(Tables.dailyQuestRoundRewardItems, row => row.itemId), .. Given(Tables.dailyQuestRewardItems, row => row.itemId)]),
        ["Suppression quests"] = new("Quest/Suppression", Paid(Tables.suppressionQuestRoundRewards, (row => row.ownDia, Money.OwnDia))),
        ["Story dungeons"] = new("Dungeon/Story", Given(Tables.storyDungeonAvailableRewards, row => row.itemId)),
        ["Gold Vault"] = new("Dungeon/Daily", Given(Tables.goldDungeonAvailableRewards, row => row.itemId)),
        ["Party dungeons"] = new("Dungeon/Party", Paid([Tables.secretChamber], (row => row.beadPowder, Money.BeadPowder))),
        ["Sky dungeon"] = new("Dungeon/Sky", Given(Tables.skyDungeonAvailableRewards, row => row.itemId)),
        ["Daily Drill"] = new("Training/Daily Drill", Paid(Tables.traditions, (row => row.trainingRewardStarEssense, Money.StarEssence))),
        ["Coral Island"] = new("Training/Coral Island", Money.OwnGold), // no table says so: every monster leaves gold
        ["Missions"] = new("Training/Missions",
            [.. Tomb(isAdvanced: false).Intersect(Tomb(isAdvanced: true)), .. Paid(Tables.dararTombDifficulties, (row => row.ownGold, Money.OwnGold))]),
        ["Darar's Tomb"] = new("Training/Missions", Tomb(isAdvanced: true)),
        ["Trade Ship"] = new("Training/Missions", Given(Tables.tradeShipAvailableRewards.Where(row => row.isAdvanced), row => row.itemId)),
        ["Redevev Mine"] = new("Training/Mine", Paid(Tables.redevevMineMinerals,
            (row => row.ownGold, Money.OwnGold), (row => row.ownDia, Money.OwnDia), (row => row.magicPowder, Money.MagicPowder))),
        ["Abyss Tower"] = new("Training/Abyss Tower",
            [.. Given(Tables.abyssTowerFloors, row => row.sweepItemId), .. Paid(Tables.abyssTowerFloors, (row => row.sweepStarEssense, Money.StarEssence))]),
        ["Field bosses"] = new("Training/Field Bosses", Given(Tables.continentBossMonsterAvailableRewards, row => row.itemId)),
        ["Monsters of the field"] = new("Map/World", FieldLoot()),
    };

    static object[] Paid<T>(IEnumerable<T> rows, params (Func<T, long> Amount, Money Money)[] kinds) =>
        [.. from kind in kinds where rows.Any(row => kind.Amount(row) > 0) select (object)kind.Money];

    /// <summary>An item that turns into money counts as that money, too.</summary>
    static object[] Given<T>(IEnumerable<T> rows, Func<T, int> itemId) =>
    [
        .. rows.Select(itemId).Distinct().SelectMany(id => (object[])[id, .. Array.Find(Tables.items, item => item.itemId == id)?.itemType switch
        {
            ItemKind.GoldPocket => [Money.OwnGold], ItemKind.StarEssensePocket => [Money.StarEssence], ItemKind.Heart => [Money.Heart],
            ItemKind.BeadPowder => [Money.BeadPowder], _ => Array.Empty<object>(),
        }]),
    ];

    static object[] Sold(Func<WPDProduct, bool> isThere) => Given(Shops.Products.Select(row => row.Product).Where(isThere), product => product.itemId);
    static object[] Tomb(bool isAdvanced) => Given(Tables.dararTombAvailableRewards.Where(row => row.isAdvanced == isAdvanced), row => row.itemId);

    static object[] FieldLoot()
    {
        var (luck, level) = (new Random(1), Tables.monsters.Where(row => Monsters.Book().Any(page => page.nameKey == row.nameKey)).Max(row => row.level));
        return Given(Enumerable.Range(0, 50_000), _ => Materials.Find(level, luck));
    }

    static object[] Series(int after, int count) => [.. Enumerable.Range(after + 1, count).Cast<object>()];

    /// <returns>all that the hero may lack when the game reports that shortage.</returns>
    static object[] Lacked(ShortageItem shortage) => shortage switch
    {
        ShortageItem.OwnGold or ShortageItem.TotalGold => [Money.OwnGold], ShortageItem.Gold => [Money.Gold], ShortageItem.OwnDia => [Money.OwnDia],
        ShortageItem.Dia => [Money.Dia], ShortageItem.MagicPowder => [Money.MagicPowder], ShortageItem.StarEssense => [Money.StarEssence],
        ShortageItem.Heart => [Money.Heart], ShortageItem.BeadPowder => [Money.BeadPowder],
        ShortageItem.Orichalcum => [Items.Orichalcum], ShortageItem.ShiningOrichalcum => [Items.ShiningOrichalcum],
        ShortageItem.BrilliantOrichalcum => [Items.BrilliantOrichalcum], ShortageItem.ProtectScroll => [Items.ProtectionScroll],
        ShortageItem.MoonStone => [Items.Moonstone], ShortageItem.Card => Series(Items.ElementStone, 5),
        ShortageItem.Rune => [.. Tables.gearRunes.Select(row => row.materialItemId).Cast<object>()],
        ShortageItem.JewelPiece => [Items.JewelShard + 1], ShortageItem.MarblePiece => [Items.MarblePiece], ShortageItem.DoubtPiece => [Items.RiddlePiece],
        ShortageItem.Crystal => [Items.Crystal], ShortageItem.ShiningCrystal => [Items.ShiningCrystal],
        ShortageItem.BrilliantCrystal => [Items.BrilliantCrystal], ShortageItem.GemPeice => Series(Items.UltimateGemPiece, 5),
        ShortageItem.Gem => Series(Items.UltimateGem, 5), ShortageItem.FreeGachaPet => [Items.PetTicket], ShortageItem.FreeGachaEquipment => [Items.GearTicket],
        ShortageItem.Seed => [Items.Seed], ShortageItem.AwakeningBoard => [Items.AwakeningBoard], ShortageItem.HonorSymbol => [Items.HonorSymbol],
        ShortageItem.CostumeCollectionShuffleItem => [Items.CostumeShuffle], ShortageItem.CostumeCollectionActivationItem => [Items.CostumeSeal],
        ShortageItem.PetCollectionActivationItem => [Items.PetSeal], ShortageItem.MagicParchment => [Items.MagicParchment],
        ShortageItem.WindStone => [Items.WindStone],
        _ => throw new ArgumentOutOfRangeException(nameof(shortage)),
    };

    [Fact]
    public void Every_way_leads_to_a_place_that_gives_what_is_lacking()
    {
        using var game = Veteran((_, hero) => hero.Self.heroId = Berserker);
        List<string> lies = [];
        HashSet<string> followed = [];

        // No window asks for jewels.
        foreach (var shortage in Enum.GetValues<ShortageItem>().Except([ShortageItem.Jewel]))
        {
            Ui.OpenGetWayPopup(shortage, action: null);
            string[] labels = [.. Rows().Select(LabelOf)];

            // Without a way, the window names these two in words.
            foreach (string label in labels.Length > 0 ? labels : ["Monsters of the field", "Magic powder exchange"])
                lies.AddRange(Lacked(shortage).Except(Places[label].Things).Select(thing => $"{shortage}: {label} doesn't give {thing}"));
            foreach (string label in labels.Where(followed.Add))
            {
                Ui.OpenGetWayPopup(shortage, action: null);
                game.Ask(Rows().First(row => LabelOf(row) == label).Get<Button>().Press);
                game.Seconds(0.2f);
                if (RelayTests.OpenPage() is var page && !page.StartsWith(Places[label].Page, StringComparison.Ordinal)) lies.Add($"{label} leads to {page}");
                Ui.OnCloseLuxuryMarketPopup();
                Ui.ClearPopup();
                game.Frame();
            }
        }
        Assert.True(lies.Count == 0, string.Join('\n', lies));
        Assert.Equal(Places.Keys.Order(), followed.Order());

        static IEnumerable<SceneObject> Rows() => Hud(Ways).Children.Where(row => row.Active);
        static string LabelOf(SceneObject row) => row.Need<Text>("Text").Content;
    }

    /// <summary>The fields in which the game data name an item that is to be handed over.</summary>
    [GeneratedRegex("(material|required|assist|rateIncrea|protection|enchant|evolution|activate|shuffle|essence).*ItemId$|(piece|orichalcum)Id$",
        RegexOptions.IgnoreCase)]
    private static partial Regex Price { get; }

    [Fact]
    public void All_that_is_asked_for_can_be_had_without_real_money()
    {
        // No window makes jewels, and none transcends gear.
        string[] unused = [nameof(WPDGameDatas.jewelRecipes), nameof(WPDGameDatas.gearTranscendRecipes)];
        var asked = from table in typeof(WPDGameDatas).GetFields()
                    where !unused.Contains(table.Name)
                    from row in table.GetValue(Tables) as object[] ?? [table.GetValue(Tables)]
                    from field in row.GetType().GetFields()
                    where Price.IsMatch(field.Name)
                    select field.GetValue(row);
        object[] needs =
        [
            .. asked.Distinct().Except([0]), .. Tables.storyDungeonAdditionalEnters.Select(row => (object)row.itemId),
            .. from item in Tables.items
               where item.itemType is ItemKind.BlessScroll or ItemKind.EnchantAid or ItemKind.Seed or ItemKind.Catalyst
               select (object)item.itemId,
            Items.GearTicket, Items.PetTicket, Items.RevivalStone, Items.WaterOfLife,
            .. Enum.GetValues<Money>().Where(money => money.Shortage() != null).SelectMany(money => Lacked(money.Shortage().Value)), Money.AchievePoint,
        ];
        object[] sources =
        [
            .. Places.Where(place => place.Key != "Buy diamonds").SelectMany(place => place.Value.Things),
            .. Sold(product => product.storeId == StoreNo.Variety),
            .. Given(Tables.tournamentArenaFinalRankingRewards, row => row.itemId),
            .. Given(Monsters.Book(), page => Items.Essence + Monsters.ShapeOf(page.monsterCharacterId)),
        ];
        Assert.Superset(new HashSet<object> { Items.Moonstone, Items.WindStone, Items.GrandHonorSymbol, Items.CostumeThread }, needs.ToHashSet());
        Assert.Empty(needs.Except(sources));
    }

    [Theory]
    [InlineData(14, EnGearSlot.Weapon, EnGearSlot.Weapon)]
    [InlineData(33, EnGearSlot.Necklace, EnGearSlot.RingR)]
    public void A_chest_is_opened_for_gear_of_its_kind_and_grade(int chest, EnGearSlot firstSlot, EnGearSlot lastSlot)
    {
        using var game = Veteran((_, hero) =>
        {
            hero.Bag.Clear();
            new Bag(hero).Put(Items.GearChest + chest, 1, true);
        });
        game.Ask(() => Ui.ItemHandling.OnUseHeroItem(SlotOf(Items.GearChest + chest).SlotNo, 1, isExtraSlot: false));
        var gear = Assert.IsType<HeroGear>(Assert.Single(Own.InventoryList).SlotItem);
        Assert.Equal((chest % 10, true, true), (gear.Grade, gear.Owned, Own.IsWearable(gear)));
        Assert.InRange((EnGearSlot)gear.EquippedSlotId, firstSlot, lastSlot);
    }
}
