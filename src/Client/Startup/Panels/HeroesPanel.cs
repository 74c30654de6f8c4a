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
    [Child("CharacterBaner")] SceneObject banners;

    HeroSlot[] slots;
    Button[] emptySlots;
    int page, chosen;

    static List<Character> Heroes => Config.CharacterList;

    protected override void Wake()
    {
        slots = [.. Numbers.Select(i => Find<HeroSlot>($"RightPanel/Character/Character{i}"))];
        emptySlots = [.. Numbers.Select(i => Find<Button>($"RightPanel/Slot/Empty{i}"))];
        for (int i = 0; i < PerPage; i++)
        {
            int slot = i;
            Wire(slots[slot].Choice, () => Choose(slot));
            Wire(slots[slot].Deletion, () => View.OpenHeroDeletion(HeroAt(slot)));
            Wire(emptySlots[slot], View.OpenHeroCreation);
        }
        Wire(previous, () => Turn(-1));
        Wire(next, () => Turn(1));
        Wire(start, Flow.Play);
        Wire(back, View.LeaveHeroes);
    }

    static IEnumerable<int> Numbers => Enumerable.Range(1, PerPage);

    Character HeroAt(int slot) => Heroes[page * PerPage + slot];

    /// <summary>Shows the page of the selected hero.</summary>
    /// <param name="delay">seconds until he greets.</param>
    public void Open(float delay)
    {
        IsOpen = true;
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
        if (chosen >= 0)
        {
            slots[chosen].IsChosen = false;
            View.Stage.Spots[chosen].StepAside();
        }
        chosen = slot;
        Config.SelectedPlayCharacter = HeroAt(slot);
        slots[slot].IsChosen = true;
        View.Stage.Spots[slot].StepForward();
        Run(Greet, delay);
    }

    IEnumerator<Wait> Greet(float delay)
    {
        int slot = chosen;
        yield return Wait.Seconds(delay);
        if (slot == chosen) View.Stage.Spots[slot].Greet();
    }

    /// <summary>Heroes on a server that will open later can't start yet.</summary>
    public void ShowStartButton(bool isShown) => start.Object.Active = isShown;

    /// <summary>Fills the screen with the hero's class until play begins.</summary>
    public void ShowBanner(int heroClass) => banners.Find($"Character{heroClass}").Active = true;
}
