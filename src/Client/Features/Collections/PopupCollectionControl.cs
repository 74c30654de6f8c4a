namespace Zererizoz.Client;

/// <summary>The window of costume and pet collections. Its last tab leads to the hero's own costumes.</summary>
public sealed partial class PopupCollectionControl : Behaviour
{
    public const string Bundle = "gui_collection";
    public const int PetTab = 1;
    const int CostumesTab = 5, QuestOfFirstPet = 12;

    [Child("PopupBackground/Toggles")] Tabs tabs;

    public readonly Signal<int> SendPetCollectionActivateEvent = new();

    /// <summary>With the collection, and whether the hero owns all of it.</summary>
    public readonly Signal<int, bool> SendCostumeCollectionApplyEvent = new();

    /// <summary>With the offer and its product.</summary>
    public readonly Signal<int, int> SendCostumeProductBuyEvent = new();

    public readonly Signal SendCostumeCollectionShuffleEvent = new();

    readonly WindowPart<CollectionHelp> help = new(Bundle, "ImageCollectionHelp");

    protected override void Wake()
    {
        for (int number = 0; number < CostumesTab; number++) tabs.Page<CollectionPage>(number, Bundle, $"Display{number}", shown: page => page.Draw());
        tabs[PetTab].Object.Active = Hero.MainQuestId > QuestOfFirstPet;
        tabs.Changed.On(this, number =>
        {
            if (number == CostumesTab) Ui.ShortCut(0, Ui.OnCloseCollectionPopup, Ui.OpenCostumePopup);
        });
    }

    public void EntryAction(int Idx) => tabs.Show(Idx);

    /// <summary>The other pages are drawn when they are shown.</summary>
    public void Redraw() => tabs.Show(tabs.Current);

    internal static void GoToDraws() => Ui.ShortCut(0, Ui.OnCloseCollectionPopup, () => Ui.OpenGachaMarketPopup());

    internal void OpenCollectionHelpPopup() => help.Show(Object, made => made.Fill());

    internal static string Describe(IEnumerable<Gain> bonuses, string gap) =>
        string.Concat(bonuses.Select(one => Say("A41_TXT_011", one.Name, one.Value) + gap));
}

public abstract partial class CollectionPage : Behaviour
{
    protected PopupCollectionControl Window => Object.GetInParents<PopupCollectionControl>();

    public abstract void Draw();
}

/// <summary>The seals that something takes, and how many the hero has.</summary>
public sealed partial class SealCount : Behaviour, IWakesFirst
{
    [Child("Cell")] ThingCell seal;
    [Child("Count")] Text count;

    public void Show(int itemId, int needed)
    {
        seal.ShowItem(itemId);
        count.Follow(() => Hero.GetItemCount(itemId), held => Say("A41_TXT_005", Dye.ShortIf(held < needed, $"{held:n0}"), needed));
    }
}
