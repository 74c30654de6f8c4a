/*
 * Keeps the list of bag slots chosen for disassembly and swaps the worn gear for the panel that
 * shows them. Grade toggles, taps in the bag and taps on a chosen piece change the list, and then
 * DrawPicks drops stale entries and redraws bag and panel. WakePicking has to run before
 * SetPicking, which needs the toggles that it gathers.
 */
namespace Zererizoz.Client;

// Taking many pieces apart at once. They are picked one by one or by their grade, and lie where the worn gear otherwise does.
public sealed partial class InventoryPage
{
    const string Picked = "ImageCenterBackground/Disassemble/";
    const int MostPicks = 20;

    [Child("ImageCenterBackground/Disassemble")] SceneObject pickPanel;
    [Child(Picked + "Image")] SceneObject gradeRow;
    [Child(Picked + "Grid")] Rows pickCells;
    [Child(Picked + "ButtonDisassemble")] Button disassemble;
    [Child("Disassemble")] SceneObject pickBar;
    [Child("Disassemble/ButtonCancel")] Button endPicking;
    [Child("Disassemble/ButtonArrange")] Button arrangeInstead;
    [Child("Disassemble/Text")] Text pickHint;
    [Child("Disassemble/Image/TextCur")] Text powderOwned;
    [Child("Disassemble/Image/TextAdd")] Text powderGained;

    readonly List<InventorySlot> picks = [];
    Toggle[] grades;

    /// <summary>
    /// The panel's own visibility is the mode; there is no second flag to keep in step with it.
    /// </summary>
    bool IsPicking => pickPanel.Active;
    /// <summary>
    /// The cast relies on Pick and PickGrade letting in gear only.
    /// </summary>
    IEnumerable<HeroGear> PickedGears => picks.Select(slot => (HeroGear)slot.SlotItem);

    void WakePicking()
    {
        pickHint.Content = Say("A03_TXT_040", MostPicks);
        grades = Toggles.In(gradeRow);
        // Toggles count from 0 and grades from 1, so toggle 2 picks grade 3.
        grades.OnChanged(this, (isOn, number) => PickGrade(number + 1, isOn));
        beginPicking.Does(OpenDisassemble);
        endPicking.Does(CloseDisassemble);
        arrangeInstead.Does(SortBag);
        disassemble.Does(DisassemblePicks);
    }

    void SetPicking(bool isOn)
    {
        picks.Clear();
        grades.Show([.. grades.Select((_, number) => isOn && number == 0)]);
        pickPanel.Active = pickBar.Active = isOn;
        wornPanel.Active = plainBar.Active = !isOn;
    }

    void OpenDisassemble()
    {
        // The mode comes first, since DrawPicks leaves the panel unfilled outside it.
        SetPicking(true);
        PickGrade(1, true);
    }

    public void CloseDisassemble()
    {
        // The mode ends first, or Redraw would skip the worn gear.
        SetPicking(false);
        Redraw();
    }

    void PickGrade(int grade, bool isOn)
    {
        // With 15 picked and 8 more of the grade, 5 are added. The query reads the list it
        // extends, so its result is collected before anything is added. Switching a grade off also
        // drops pieces of it that were picked singly.
        if (isOn) picks.AddRange([.. Hero.SlotsAtHand.Where(IsOfGrade).Except(picks).Take(MostPicks - picks.Count)]);
        else picks.RemoveAll(IsOfGrade);
        DrawPicks();

        bool IsOfGrade(InventorySlot slot) => slot.SlotItem is HeroGear { Identified: true } gear && gear.Grade == grade;
    }

    void Pick(InventorySlot slot, bool isExpired)
    {
        if (slot.SlotItem is not HeroGear { Identified: true }) return;
        // A piece in an expired bag is refused with a message; one too many or one already picked
        // is passed over.
        if (isExpired) Tell("A03_TXT_518");
        else if (picks.Count < MostPicks && !picks.Contains(slot)) picks.Add(slot);
        DrawPicks();
    }

    void DrawPicks()
    {
        // A picked piece may have been put on meanwhile, from the card that offers new gear.
        picks.RemoveAll(slot => slot.SlotItem is not HeroGear || !Hero.InventoryList.Contains(slot));
        // Comes before the test of the mode, so that the ticks also vanish from the bag when
        // picking ends.
        bag.Redraw();
        if (!IsPicking) return;
        // All 20 places are filled: with 3 picks the other 17 get null and cannot be unpicked.
        pickCells.Show(Enumerable.Range(0, MostPicks).Select(picks.ElementAtOrDefault), (ThingCell cell, InventorySlot slot) =>
        {
            cell.Show(slot);
            if (slot != null) cell.Tapped = () => Unpick(slot);
        });
        disassemble.IsInteractable = picks.Count > 0;
        powderOwned.Content = $"{Hero.MagicPowder:n0}";
        powderGained.Content = Say("A03_TXT_041", $"{PickedGears.Sum(gear => gear.MagicPowderCount):n0}");
    }

    void Unpick(InventorySlot slot)
    {
        picks.Remove(slot);
        DrawPicks();
    }

    void DisassemblePicks()
    {
        if (picks.Count > 0) Window.Disassemble([.. PickedGears], Window.Pages.CloseDisassembleConfirmWithPopup);
    }

    // --- Called by name only ---

    /// <summary>For the places of the list: takes the gear out of the one that was pressed.</summary>
    public void OnClickRemoveDisassembleGear()
    {
        // The position among the siblings serves as the index into the picks; an empty place
        // yields null.
        if (picks.ElementAtOrDefault(App.Ui.Selected.SiblingIndex) is { } slot) Unpick(slot);
    }
}
