namespace Zererizoz.Client;

/// <summary>
/// The account's heroes, three a page, with the chosen one on the terrace. From here the player starts the game, deletes a hero
/// or goes on to make another one.
/// </summary>
public sealed partial class HeroesPanel : StartPanel
{
    const int PerPage = 3;

    [Child("RightPanel")] SceneObject list;
    [Child("GameStartButton")] Button start;
    [Child("BackButton")] Button back;
    [Child("Page")] SceneObject pages;
    [Child("Page/PrevButton")] Button previous;
    [Child("Page/NextButton")] Button next;
    [Child("Page/Text")] Text pageNumber;

    readonly HeroSlot[] slots = new HeroSlot[PerPage];
    readonly Button[] emptySlots = new Button[PerPage];
    int page, chosen;

    static List<Character> Heroes => Config.CharacterList;

    protected override void Wake()
    {
        for (int i = 0; i < PerPage; i++)
        {
            int slot = i;
            slots[slot] = Find<HeroSlot>($"RightPanel/Character/Character{slot + 1}");
            emptySlots[slot] = Find<Button>($"RightPanel/Slot/Empty{slot + 1}");
            Wire(slots[slot].Find<Button>("frame"), () => Choose(slot));
            Wire(slots[slot].Find<Button>("DeleteButton"), () => View.OpenHeroDeletion(HeroAt(slot)));
            Wire(emptySlots[slot], View.OpenHeroCreation);
        }
        Wire(previous, () => Turn(-1));
        Wire(next, () => Turn(1));
        Wire(start, Flow.Play);
        Wire(back, View.LeaveHeroes);
    }

    Character HeroAt(int slot) => Heroes[page * PerPage + slot];

    /// <summary>Shows the page of the selected hero.</summary>
    /// <param name="delay">seconds until he greets.</param>
    public void Open(float delay)
    {
        IsOpen = true;
        start.Object.Active = !Flow.SelectedServer.IsYetToOpen;
        int selected = Heroes.IndexOf(Config.SelectedPlayCharacter);
        page = selected / PerPage;
        ShowPages();
        ShowHeroes();
        Run(SlideIn);
        chosen = -1;
        Choose(selected % PerPage, delay);
    }

    void ShowPages()
    {
        int last = (Heroes.Count - 1) / PerPage;
        pages.Active = last > 0;
        pageNumber.Content = $"{page + 1}/{last + 1}";
        previous.Object.Active = page > 0;
        next.Object.Active = page < last;
        // Who has more than a page of heroes gets no more.
        for (int i = 0; i < PerPage; i++) emptySlots[i].Object.Active = last == 0 && i >= Heroes.Count;
    }

    void ShowHeroes()
    {
        View.Stage.Clear();
        for (int i = 0; i < PerPage; i++)
        {
            slots[i].Object.Active = page * PerPage + i < Heroes.Count;
            if (!slots[i].Object.Active) continue;
            slots[i].Show(HeroAt(i));
            Dress(View.Stage.Spots[i], HeroAt(i));
        }
    }

    static void Dress(HeroSpot spot, Character hero)
    {
        spot.Enter(hero.ParentHeroId);
        spot.Scale = Config.DefaultCharacterList.Find(hero.CharacterId).ViewScale;
        var dresser = spot.Dresser;
        dresser.Init(hero.ParentHeroId);
        dresser.SetBroom(bFlying: false, hero.MountTierId);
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
        Config.SelectedPlayCharacter = Heroes[(page + step) * PerPage];
        View.ShowHeroes();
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
