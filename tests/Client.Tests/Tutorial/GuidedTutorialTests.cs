using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>The tutorials play in their windows, or in stand-ins that have only the buttons that the steps point at.</summary>
public sealed class GuidedTutorialTests
{
    const string Overlay = "PanelPopupTutorial", Skip = $"{Overlay}/TextSkip", Close = "PopupBackground/ButtonClose";
    const string Stars = "PopupBackground/Display6/ImageCenterBackground";
    const string Choose = $"{Stars}/ImageMain/Constels/ButtonConstel01", Light = $"{Stars}/Constel/ImageCnd/Button";

    static TutorialControl Tutorial => Ui.TutorialPopup;
    static Rectangle Highlighted => Tutorial.Object.GetInChildren<Button>().Single(button => button.Object.Name != "TextSkip").Rectangle;
    static int ConstellationQuest => Quests.QuestThatOpens(MenuNo.Constellations) + 1;

    static SceneObject StandIn(string name, params string[] buttons)
    {
        var window = new SceneObject(name, Ui.MainCanvas);
        foreach (var (i, path) in buttons.Index())
        {
            var button = path.Split('/').Aggregate(window, (parent, child) => parent.Find(child) is { } found ? found : new(child, parent));
            button.Add<Image>();
            button.Add<Button>().Clicked.On(window, () => Assert.Fail($"the real {path} was pressed"));
            (button.Rectangle.Size, button.Rectangle.Pivot, button.Rectangle.AnchoredPosition) = (new(200, 60), new(0.25f), new(300 * i - 400, 150 * i, 0));
        }
        return window;
    }

    /// <summary>Taps where the window has that button, after a look at the copy and the arrow.</summary>
    static void Follow(PlayedGame game, SceneObject window, string path, bool isArrowAbove = true)
    {
        var real = window.Find<Rectangle>(path);
        game.Until(() => IsShown($"{Overlay}/{real.Object.Name}"), seconds: 1);
        Assert.Equal(0, Vector2.Distance(real.ScreenPoint, Highlighted.ScreenPoint), tolerance: 0.1);
        var arrow = Assert.Single(Tutorial.Object.GetInChildren<Image>(hidden: true), image => image.Object.Name == "Pointer").Rectangle;
        var beside = Highlighted.ToLocal(arrow.ScreenPoint);
        Assert.Equal((isArrowAbove, !isArrowAbove), (beside.Y > Highlighted.Area.Top, beside.Y < Highlighted.Area.Y));
        game.Tap(real.ScreenPoint);
    }

    /// <summary>Makes the hero's quest the one at which that tutorial begins, and begins it.</summary>
    static void Begin(TutorialType type)
    {
        var talk = Own.MainQuest.MainQuestDialogueList;
        Own.MainQuest = new(new() { mainQuestId = TutorialControl.QuestOf(type).Value });
        Own.MainQuest.MainQuestDialogueList.AddRange(talk);
        Ui.OpenTutorial();
    }

    [Fact]
    public void After_its_quest_and_its_alert_the_tutorial_of_the_stars_lights_one_and_the_talk_follows()
    {
        using var game = At(ConstellationQuest - 1, isMet: true, (_, hero) => (hero.Self.level, hero.Self.ownGold, hero.Self.starEssense) = (24, 5_000, 100));
        var window = StandIn("PanelPopupCharacter", Choose, Light, Close);
        game.HandIn();
        game.Until(() => Tutorial != null);
        Tutorial.CloseCharacterPopupEvent.On(window, window.Destroy);
        long essence = Own.StarEssense;

        game.Tap(window.Need<Rectangle>(Close).ScreenPoint);
        game.PressBack();
        Follow(game, window, Choose);
        Press($"{Overlay}/Button");
        Press($"{Overlay}/Button");
        game.Until(() => IsShown($"{Overlay}/ButtonClose"));
        game.Seconds(6);
        Assert.Single(game.Sent, ClientCommandName.kCommand_AcquireConstellation);
        Assert.Equal((1, false, false), (game.Saved.Of<StarMap>().Entries.Count, IsShown(Skip), IsShown(Talk)));
        Assert.InRange(Own.StarEssense, 1, essence - 1);

        Follow(game, window, Close, isArrowAbove: false);
        Assert.Equal((false, true, true), (IsShown(Overlay), window.IsDestroyed, IsShown(Talk)));
    }

    [Fact]
    public void Who_quits_in_a_tutorial_finds_it_again_until_he_has_done_what_it_teaches()
    {
        using var game = At(ConstellationQuest - 1, isMet: true, (_, hero) => (hero.Self.level, hero.Self.ownGold, hero.Self.starEssense) = (24, 5_000, 100));
        game.HandIn();
        game.Until(() => Tutorial != null);
        game.Restart();
        Press(StoryPlayer.Line);
        game.Until(() => Tutorial != null);
        Assert.False(IsShown(Talk));

        Tutorial.AcquireConstellationEvent.Raise(Config.ConstellationList.Find(1), 1);
        game.Until(() => game.Saved.Of<StarMap>().Entries.Count == 1);
        game.Seconds(1);
        game.Restart();
        Press(StoryPlayer.Line);
        game.Until(() => IsShown(Talk));
        Assert.Null(Tutorial);
    }

    [Fact]
    public void A_step_that_does_not_move_on_after_its_click_can_be_skipped()
    {
        using var game = At(ConstellationQuest, prepare: (_, hero) => (hero.Self.ownGold, hero.Self.starEssense) = (5_000, 0));
        var window = StandIn("PanelPopupCharacter", Choose, Light, Close);
        Ui.OpenTutorial();
        Tutorial.CloseCharacterPopupEvent.On(window, window.Destroy);
        Follow(game, window, Choose);
        game.Seconds(6);
        Follow(game, window, Light);
        Tutorial.UpdateEnchantGear();
        game.Seconds(4.8f);
        Assert.Equal((false, "Button"), (IsShown(Skip), Highlighted.Object.Name));

        game.Seconds(0.4f);
        game.Tap(Hud(Skip).Rectangle.ScreenPoint);
        Assert.Equal((false, true, true), (IsShown(Overlay), window.IsDestroyed, IsShown(Talk)));
    }

    [Fact]
    public void Without_its_window_or_its_button_a_tutorial_completes_in_silence_and_the_talk_goes_on()
    {
        using var game = At(1);
        foreach (var type in Enum.GetValues<TutorialType>().Except([TutorialType.VehicleEnchant, TutorialType.Constellation, TutorialType.Gacha]))
            CompletesAtOnce(type, frames: 1);
        StandIn("PanelPopupCharacter", Close);
        CompletesAtOnce(TutorialType.Constellation, frames: 2);

        void CompletesAtOnce(TutorialType type, int frames)
        {
            Begin(type);
            Assert.Equal((true, false, type != TutorialType.ExchangeShop), (IsShown(Overlay), IsShown(Talk), Ui.IsExchangeShopTutorialOver));
            game.Frame(frames);
            Assert.Equal((type, false, true, true), (type, IsShown(Overlay), IsShown(Talk), Ui.IsExchangeShopTutorialOver));
            Ui.CloseNpcTalkPopup();
        }
    }

    [Fact]
    public void Closing_all_windows_ends_a_tutorial_without_a_talk()
    {
        using var game = At(1);
        Begin(TutorialType.ExchangeShop);
        Ui.ClearPopup();
        game.Frame(2);
        Assert.Equal((false, false, true), (IsShown(Overlay), IsShown(Talk), Ui.IsExchangeShopTutorialOver));
    }

    [Fact]
    public void The_first_mount_is_enchanted_and_a_better_one_needs_no_lesson()
    {
        const string enchant = "PopupBackground/Display5/ImageEnchant/ButtonEnchant";
        using var game = At(1);
        var window = StandIn("PanelPopupCharacter", enchant, Close);
        Own.MountTierId = 1;
        Begin(TutorialType.VehicleEnchant);
        List<object> asked = [];
        Tutorial.OpenCharacterPopupEvent.On(window, tab => asked.Add(tab));
        Tutorial.EnchantMountEvent.On(window, asked.Add);
        Follow(game, window, enchant);
        Tutorial.UpdateEnchantMount();
        Follow(game, window, Close, isArrowAbove: false);
        Assert.Equal([5, Own.MountTier], asked);

        Own.MountTierId = 2;
        Ui.OpenTutorial();
        game.Frame();
        Assert.False(IsShown(Overlay));
    }

    /// <param name="axes">each by its grade and enchant level; the first is worn.</param>
    /// <param name="chosen">the place of the one that is enchanted; -1 for none.</param>
    [Theory]
    [InlineData("4+0 4+1 3+0 4+0", true, 3), InlineData("1+0", true, 0), InlineData("4+1", true, -1), InlineData("4+0 4+0", false, -1)]
    public void The_weapon_to_enchant_is_an_untouched_one_from_the_bag_or_else_the_one_in_hand(string axes, bool isOreBound, int chosen)
    {
        using var game = At(Quests.QuestThatOpens(MenuNo.Refinery) + 1);
        var gears = Array.ConvertAll(axes.Split(' '), axe => Axe(game, grade: axe[0] - '0', enchantLevel: axe[2] - '0'));
        int[] levels = [.. gears.Select((gear, place) => gear.enchantLevel + (place == chosen ? 1 : 0))];
        game.Change(hero =>
        {
            hero.Gears.RemoveAll(gear => gear.equippedGearSlotId == (int)EnGearSlot.Weapon);
            foreach (var gear in gears[1..]) new Bag(hero).Put(gear);
            gears[0].equippedGearSlotId = (int)EnGearSlot.Weapon;
            hero.Gears.Add(gears[0]);
            new Deal(hero).Give(Items.Orichalcum, 1, isOreBound).Give(Currency.Gold, 1000).Close();
        });
        Begin(TutorialType.GearEnchant);
        game.Frame();
        if (chosen >= 0)
        {
            string praise = Say("A02_TXT_135", new HeroGear(gears[chosen]).ItemName);
            Assert.Equal(praise, game.Ask(() => Work(game, "ReinforcementRefinery")));
        }
        Assert.Equal(levels, gears.Select(gear => gear.enchantLevel));
        Assert.Equal((false, false, true), (IsShown(Overlay), IsShown(Forge.Window), IsShown(Talk)));
    }

    [Fact]
    public void The_first_three_plain_bound_pieces_of_the_last_reward_are_composed_if_the_powder_is_there()
    {
        using var game = At(Quests.QuestThatOpens(MenuNo.Refinery));
        PDAccountHeroGearEx[] gears = [Axe(game), Axe(game, owned: false), Axe(game, enchantLevel: 2), Axe(game), Axe(game), Axe(game)];
        gears[3].attrEnchantLevel = 1;
        int powder = Config.GearComposeRecipeList.Find(3).MagicPowder;
        game.Change(hero =>
        {
            foreach (var gear in gears) new Bag(hero).Put(gear);
            hero.Self.magicPowder = powder;
        });
        (Own.PrevMainQuest, Own.MagicPowder) = (Own.MainQuest, powder - 1);
        Begin(TutorialType.GearCompose);
        Assert.False(Tutorial.ReadyForGearCompose());

        Own.MagicPowder++;
        game.Frame();
        Work(game, "EnchantRefinery");
        Assert.Equal([2002, 2001, 2001, 2001, 0, 0], gears.Select(gear => Own.FindGear($"{gear.id}")?.GearId ?? 0));
        Assert.True(IsShown(Talk));
    }

    static PDAccountHeroGearEx Axe(PlayedGame game, int grade = 4, int enchantLevel = 0, bool owned = true)
    {
        var axe = NewGear.Make(game.Realm.Data, 2001, grade, new(1), owned);
        axe.enchantLevel = enchantLevel;
        return axe;
    }

    /// <summary>However often he presses the button before the reply is there, the work is done once.</summary>
    static void Work(PlayedGame game, string page)
    {
        game.Until(() => IsShown($"{Overlay}/ButtonApply"), seconds: 1);
        Press($"{Overlay}/ButtonApply");
        Follow(game, Hud(Forge.Window), $"PopupBackground/{page}(Clone)/LeftDisplay/Display0/ButtonApply");
        Follow(game, Hud(Forge.Window), Close, isArrowAbove: false);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_shop_of_wishes_is_explained_until_the_player_has_read_it_or_drawn(bool reads)
    {
        using var game = At(1);
        Begin(TutorialType.Gacha);
        Tutorial.CloseGachaPopupEvent.On(Ui, () => Assert.Fail("the shop was closed"));
        if (!reads) Tutorial.UpdatePickProduct();
        game.Seconds(1.9f);
        Assert.NotNull(Ui.DrawsPopup);
        Assert.True(IsShown(Overlay));
        if (reads) Press($"{Overlay}/PanelPopupTalk(Clone)/PopupBackground/ButtonNext");
        else game.Seconds(0.2f);
        Assert.Equal((false, true), (IsShown(Overlay), IsShown(Talk)));
    }
}
