namespace Zererizoz.Client;

// The six tutorials. Each method runs the one step that its tutorial has come to.
public sealed partial class TutorialControl
{
    const string CharacterWindow = "PanelPopupCharacter", RefineryWindow = "PanelPopupRefinery", GachaWindow = "PanelPopupGachaShop";

    /// <summary>The piece that is enchanted.</summary>
    string weaponId = "", weaponName = "";

    /// <summary>The pieces of which the first three are made into one.</summary>
    List<string> gearIds = [];

    // --- What they share ---

    /// <summary>Takes the window that has just been asked for. If it hasn't come, there is nothing to learn.</summary>
    bool TakeWindow(string name)
    {
        window = Ui.MainCanvas.Find(name);
        if (window == null) TutorialCompleteEvent.Raise();
        return window != null;
    }

    void GoOnInWindow(string name)
    {
        if (!TakeWindow(name)) return;
        Veil.Enabled = true;
        currentStep++;
        Run(Wait1FrameAndDo);
    }

    void BeginInCharacterWindow(int tab)
    {
        OpenCharacterPopupEvent.Raise(tab);
        GoOnInWindow(CharacterWindow);
    }

    void BeginInRefinery()
    {
        OpenRefineryPopupEvent.Raise();
        GoOnInWindow(RefineryWindow);
    }

    void TurnRefineryTo(int page, string gearId)
    {
        ShortCutRefineryEvent.Raise(page, gearId);
        GoOn();
    }

    void HighlightClose() => Highlight("PopupBackground/ButtonClose", ArrowPosition.BOTTOM, GoOn);

    static IEnumerable<HeroGear> PlainGearInBag(int gearId) =>
        Hero.SlotsAtHand.Select(slot => slot.SlotItem).OfType<HeroGear>().Where(gear => gear.GearId == gearId && gear.EnchantLevel == 0);

    // --- In the character's window ---

    public void VehicleEnchantTutorial()
    {
        switch (currentStep)
        {
            case 0 when Hero.MountTier is { Tier: > 1 }:
                Log.Info("Mount Level is Not 1");
                TutorialCompleteEvent.Raise();
                break;
            case 0: BeginInCharacterWindow(PopupCharacterControl.FlightTab); break;
            case 1: Highlight("PopupBackground/Display5/ImageEnchant/ButtonEnchant", ArrowPosition.TOP, () => EnchantMountEvent.Raise(Hero.MountTier)); break;
            case 2: HighlightClose(); break;
            case 3: EndTutorial(); break;
        }
    }

    public void ConstellationTutorial()
    {
        const string page = "PopupBackground/Display6/ImageCenterBackground";
        switch (currentStep)
        {
            case 0: BeginInCharacterWindow(PopupCharacterControl.StarTab); break;
            case 1: Highlight($"{page}/ImageMain/Constels/ButtonConstel01", ArrowPosition.TOP, Select, size: new(163)); break;
            case 2: Highlight($"{page}/Constel/ImageCnd/Button", ArrowPosition.TOP, LightStar); break;
            case 3: HighlightClose(); break;
            case 4: EndTutorial(); break;
        }

        void Select()
        {
            SelectConstellationEvent.Raise();
            GoOn();
        }

        void LightStar() => AcquireConstellationEvent.Raise(Config.ConstellationList.Find(1), 1);
    }

    // --- In the refinery ---

    public void GearEnchantTutorial()
    {
        switch (currentStep)
        {
            case 0 when ReadyForGearEnchant(): BeginInRefinery(); break;
            case 0: TutorialCompleteEvent.Raise(); break;
            case 1: TurnRefineryTo(RefineryTabs.Enchant, weaponId); break;
            case 2: Highlight("PopupBackground/ReinforcementRefinery(Clone)/LeftDisplay/Display0/ButtonApply", ArrowPosition.TOP, Enchant); break;
            case 3: HighlightClose(); break;
            case 4:
                ToastingEvent.Raise(Say("A02_TXT_135", weaponName), (int)ToastType.Normal, GameUI.ToastPosition.Center);
                EndTutorial();
                break;
        }

        void Enchant() => EnchantGearEvent.Raise(weaponId, true, false, 0);
    }

    /// <summary>The hero still has the weapon that the story gave him, as it was, and bound ore to enchant it with.</summary>
    public bool ReadyForGearEnchant()
    {
        const int grade = 4;
        int gearId = Hero.ParentHeroId switch { HeroClass.Mercenary => 2001, HeroClass.Acrobat => 4001, HeroClass.Magician => 6001, _ => 0 };
        var weapon = PlainGearInBag(gearId).FirstOrDefault(gear => gear.Grade == grade)
            ?? Hero.EquippedHeroGearList.Find(worn => worn.HeroGear.GearId == gearId)?.HeroGear;
        if (weapon is not { EnchantLevel: 0 }) return false;
        (weaponId, weaponName) = (weapon.AccountHeroGearId, weapon.ItemName);
        return Hero.SlotsAtHand.Any(slot => slot is { SlotItem: HeroItem { ItemId: Items.Orichalcum, Owned: true }, Count: > 0 });
    }

    public void GearComposeTutorial()
    {
        var gears = gearIds;
        switch (currentStep)
        {
            case 0 when ReadyForGearCompose(): BeginInRefinery(); break;
            case 0: TutorialCompleteEvent.Raise(); break;
            case 1: TurnRefineryTo(RefineryTabs.Compose, gears[0]); break;
            case 2: Highlight("PopupBackground/EnchantRefinery(Clone)/LeftDisplay/Display0/ButtonApply", ArrowPosition.TOP, Compose); break;
            case 3: HighlightClose(); break;
            case 4: EndTutorial(); break;
        }

        void Compose() => ComposeGearEvent.Raise(gears[0], gears[1], gears[2], true, 0);
    }

    /// <summary>The hero has three bound pieces like the one that the last quest gave him, all of a grade and without work on them, and the powder.</summary>
    public bool ReadyForGearCompose()
    {
        const int pieces = 3, tier = 3;
        var given = (Hero.PrevMainQuest?.MainQuestRewardList ?? []).Select(reward => reward.GearId).Distinct()
            .Where(gearId => Config.GearList.Find(gearId)?.CharacterId == Hero.ParentHeroId);
        // Only pieces of one grade can be joined, and the hero may have found another before.
        var alike = given.SelectMany(PlainGearInBag).Where(gear => gear is { Owned: true, IsDear: false })
            .GroupBy(gear => (gear.GearId, gear.Grade)).FirstOrDefault(kind => kind.Count() >= pieces);
        gearIds = [.. alike?.Select(gear => gear.AccountHeroGearId) ?? []];
        return gearIds.Count >= pieces && Hero.MagicPowder >= Config.GearComposeRecipeList.Find(tier)?.MagicPowder;
    }

    // --- In the shops ---

    /// <summary>Somebody explains the shop of wishes, and leaves the player in it.</summary>
    public void GachaTutorial()
    {
        if (currentStep == 1) TutorialCompleteEvent.Raise();
        if (currentStep != 0) return;
        OpenGachaPopupEvent.Raise();
        if (!TakeWindow(GachaWindow)) return;
        var talk = Config.LoadBundleAsset<SceneObject>("popup", "PanelPopupTalk").Copy(Object);
        talk.Rectangle.Fill();
        talk.Get<PopupTalkControl>().FinishEvent.On(this, () =>
        {
            talk.Destroy();
            GoOn();
        });
    }

    public void ExchangeShopTutorial()
    {
        if (currentStep == 0) EndTutorial();
    }
}
