using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A veteran whose gear has names, and the ways to the buttons of both refineries.</summary>
sealed class Forge : IDisposable
{
    public const string Window = "PanelPopupRefinery", Alert = $"{Window}/PopupAlert/PopupBackground", Card = $"{Window}/EquipmentInfo";
    public const string Dialog = $"{Window}/PopupSelectAdjuvant/PopupBackground", Toggles = "ImageMidBg/Resource/Toggles";
    public const int Steel = 1, Arcane = 2, Hawk = 3;

    readonly Dictionary<string, Guid> ids = [];

    /// <param name="outfit">gives the hero his things, and enters his gear by name. With null he has gear for every kind of plain work.</param>
    public Forge(Action<Realm, Hero, Dictionary<string, Guid>> outfit = null) => Game = Veteran((realm, hero) => (outfit ?? Outfit)(realm, hero, ids));

    /// <summary>All gear but the ultimate sword is tradeable, and so are all materials.</summary>
    static void Outfit(Realm realm, Hero hero, Dictionary<string, Guid> ids)
    {
        hero.Bag.Clear();
        hero.Gears.RemoveAll(gear => gear.equippedGearSlotId == 0);
        ids["worn"] = hero.Worn.First().id;
        PDAccountHeroGearEx Carry(string name, int type, int tier, int grade, int classId = 1)
        {
            var gear = NewGear.Make(realm.Data, Gears.Id(type, classId, tier), grade, new(ids.Count), owned: classId > 10);
            new Bag(hero).Put(gear);
            ids[name] = gear.id;
            return gear;
        }
        var old = Carry("old", GearKind.Sword, tier: 6, grade: 4);
        (old.enchantLevel, old.attrEnchantLevel, old.runes) = (7, 8, [new() { id = Steel, value = 170 }, new() { id = Hawk, value = 5 }]);
        Carry("new", GearKind.Sword, tier: 7, grade: 2);
        Carry("ultimate", GearKind.Sword, tier: 9, grade: 5, classId: 11).physicalOffense = 700;
        foreach (int level in (int[])[3, 0, 2, 1]) Carry($"helmet{level}", GearKind.Helmet, tier: 2, grade: 3).enchantLevel = level;
        foreach (var item in realm.Data.Tables.items.Where(item => item.itemType is 3 or 6 or 10 or 11 or 12 or 15 or 17 or 54 or 55 or 62 or 64))
            new Bag(hero).Put(item.itemId, 40, owned: false);
    }

    public PlayedGame Game { get; }
    public WPDGameDatas Tables => Game.Realm.Data.Tables;
    static RefineryHub OpenHub => Ui.RefineryPopup != null ? Ui.RefineryPopup : Ui.UltimateRefineryPopup;
    public static EnhancementPage Page => OpenHub.Page;
    public static HeroGear Chosen => ((GearDisplay)Page.Display).Gear;
    public static HeroGear[] Listed => Page.Need<GearList>("RightDisplay").Gears;

    public string Id(string name) => $"{ids[name]}";
    public HeroGear this[string name] => Own.FindGear(Id(name));
    public PDAccountHeroGearEx Saved(string name) => Game.Saved.Gears.Find(gear => gear.id == ids[name]);

    public PDInventorySlot SlotOf(string name) => Game.Saved.Bag.Find(slot => slot.eq_accountHeroGearId == ids[name]);

    public void Dispose() => Game.Dispose();

    public static string OnPage(string path) => $"{OpenHub.Name}/PopupBackground/{Page.Name}/{path}";
    public static string OnTab(string path) => OnPage($"LeftDisplay/Display{Page.DisplayIndex}/{path}");

    public void Pick(string name, string button = "Tab")
    {
        string list = OnPage($"RightDisplay/Toggles/Toggle{(name == "worn" ? 0 : 1)}");
        if (!IsOn(list)) Press(list);
        Press(OnPage($"RightDisplay/Panel/List/Viewport/Content/Row{Array.IndexOf(Listed, this[name])}/{button}"));
    }

    /// <summary>Presses a button of the tab and agrees to all that is asked.</summary>
    /// <returns>the keys of the questions, without the losses that the first may name before.</returns>
    public static string Apply(string button = "ButtonApply")
    {
        List<string> asked = [];
        for (Press(OnTab(button)); IsShown(Alert); Press($"{Alert}/ButtonApply"))
        {
            string question = TextOf($"{Alert}/ImageBoard/Text");
            asked.Add(Array.Find(["058", "059", "060", "217", "218", "906"], key => question.EndsWith(Running.Say($"A05_TXT_{key}"), StringComparison.Ordinal)));
        }
        return string.Join(' ', asked);
    }

    /// <summary>Waits for the replies. Game and realm must then agree on the stock, and on all values of all gear.</summary>
    public string Ask(params Action[] requests)
    {
        string told = Game.Ask(requests);
        Assert.Equal(Describe(Game.Saved.Gears.Select(gear => new HeroGear(gear))), Describe());
        return told;
    }

    public string Describe() => Describe(Game.Saved.Gears.Select(gear => Own.FindGear($"{gear.id}")));

    static string Describe(IEnumerable<HeroGear> gears) => string.Join('\n', gears.Select(gear =>
        $"{gear.GearId} {gear.Owned} +{gear.EnchantLevel} {gear.AwakeningLevel} {gear.AttrEnchantLevel} {gear.BattlePoint} {gear.IsBlessed} "
        + $"{gear.TotalNormalDefaultOption} {gear.TotalRareDefaultOption} {gear.Grade} "
        + string.Join(' ', gear.HeroGearRuneList.OrderBy(rune => rune.RuneId).Select(rune => (rune.RuneId, rune.Value)))));

    /// <summary>The word of the effect that shows.</summary>
    public static string Effect => Page.Display.Need<Text>($"{nameof(ResultEffect)}/Words/Text").Content;
}
