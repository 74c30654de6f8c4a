namespace Zererizoz.Client;

/// <summary>
/// The account's heroes, three a page, with the chosen one on the terrace. From here the player starts the game, deletes a hero
/// or goes on to make another one.
/// </summary>
public sealed partial class HeroesPanel : StartPanel
{
    const int SlotPerPage = 3;

    [Child("RightPanel")] SceneObject list;
    [Child("GameStartButton")] Button start;
    [Child("BackButton")] Button back;
    [Child("Page")] SceneObject pages;
    [Child("Page/PrevButton")] Button previous;
    [Child("Page/NextButton")] Button next;
    [Child("Page/Text")] Text pageNumber;

    readonly HeroSlot[] slots = new HeroSlot[SlotPerPage];
    readonly Button[] emptySlots = new Button[SlotPerPage];
    int page, chosen;

    static List<Character> Heroes => Config.CharacterList;

    protected override void Wake()
    {
        for (int i = 0; i < SlotPerPage; i++)
        {
            int slot = i;
            slots[slot] = Find<HeroSlot>($"RightPanel/Character/Character{slot + 1}");
            emptySlots[slot] = Find<Button>($"RightPanel/Slot/Empty{slot + 1}");
            Wire(slots[slot].Find<Button>("frame"), () => Choose(slot));
            Wire(slots[slot].Find<Button>("DeleteButton"), () => View.CharacterSelect_DeletePopup_Open(HeroAt(slot)));
            Wire(emptySlots[slot], View.CharacterSelect_OpenCreate);
        }
        previous.Clicked.On(this, () => Turn(-1));
        next.Clicked.On(this, () => Turn(1));
        Wire(start, Flow.CharacterSelect_GameStart);
        Wire(back, View.CharacterSelect_Close);
    }

    /// <summary>The way into the game appears as soon as it is open.</summary>
    protected override void Frame() => start.Object.Active = App.Ui.TakesInput && !Flow.SelectedServer.IsYetToOpen;

    Character HeroAt(int slot) => Heroes[page * SlotPerPage + slot];

    /// <summary>Shows the page of the selected hero.</summary>
    /// <param name="delay">seconds until he greets.</param>
    public void Open(float delay)
    {
        IsOpen = true;
        start.Object.Active = false;
        int selected = Config.SelectedIndex;
        page = selected / SlotPerPage;
        ShowPages();
        ShowHeroes();
        Run(SlideIn);
        chosen = -1;
        Choose(selected % SlotPerPage, delay);
    }

    void ShowPages()
    {
        int last = (Heroes.Count - 1) / SlotPerPage;
        pages.Active = last > 0;
        pageNumber.Content = $"{page + 1}/{last + 1}";
        previous.Object.Active = page > 0;
        next.Object.Active = page < last;
        // Who has more than a page of heroes gets no more.
        for (int i = 0; i < SlotPerPage; i++) emptySlots[i].Object.Active = last == 0 && i >= Heroes.Count;
    }

    void ShowHeroes()
    {
        View.Stage.Clear();
        for (int i = 0; i < SlotPerPage; i++)
        {
            slots[i].Object.Active = page * SlotPerPage + i < Heroes.Count;
            if (!slots[i].Object.Active) continue;
            slots[i].CharacterSelect_Open_InitData(HeroAt(i));
            Dress(View.Stage.Spots[i], HeroAt(i));
        }
    }

    static void Dress(IntroCharacter spot, Character hero)
    {
        spot.SetSceneObject(hero.ParentHeroId);
        spot.CharacterScale = Config.DefaultCharacterList.Find(hero.CharacterId).ViewScale;
        var dresser = spot.Dresser;
        dresser.Init(hero.ParentHeroId);
        dresser.SetBroom(isFlying: false, hero.MountTierId);
        var gears = hero.EquippedHeroGearList.ConvertAll(worn => (worn.SlotId, worn.HeroGear.GearId, worn.HeroGear.EnchantLevel));
        if (hero.CostumeId > 0 && hero.CostumeVisible) dresser.SetCostume(hero.CostumeId, gears);
        else foreach (var (slot, gear, level) in gears) dresser.ChangeEquipment(slot, gear, level);
    }

    IEnumerator<Wait> SlideIn()
    {
        list.LocalPosition = new(700, 0, 0);
        yield return Wait.Seconds(0.2f);
        Tween.MoveLocal(list, default, 0.25f);
    }

    void Turn(int step)
    {
        Config.SelectedPlayCharacter = Heroes[(page + step) * SlotPerPage];
        View.CharacterSelect_Open();
    }

    void Choose(int slot) => Choose(slot, delay: 0);

    void Choose(int slot, float delay)
    {
        if (slot == chosen) return;
        if (chosen >= 0) slots[chosen].IsChosen = false;
        chosen = slot;
        Config.SelectedPlayCharacter = HeroAt(slot);
        slots[slot].IsChosen = true;
        View.Stage.Present(slot, delay);
    }
}
