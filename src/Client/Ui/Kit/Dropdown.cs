namespace Zererizoz.Client;

/// <summary>A button that names a choice, and opens the list of all choices below it. Of those that stand side by side, one is open at most.</summary>
public sealed partial class Dropdown : Behaviour, IWakesFirst
{
    [Child("ButtonCategory")] Button button;
    [Child("ButtonCategory/Text")] Text choice;
    [Child("Viewport")] Rows list;

    /// <summary>With the option's place, when it differs from the one before.</summary>
    public readonly Signal<int> Chosen = new();

    string[] labels;

    public int Current { get; private set; }

    protected override void Wake() => button.Does(SwitchDropdown);
    protected override void Hidden() => list.Object.Active = false;

    /// <summary>The first option is chosen.</summary>
    public void Offer(string[] options) => (labels, Current, choice.Content) = (options, 0, options[0]);

    public void Choose(int option)
    {
        list.Object.Active = false;
        if (option == Current) return;
        (Current, choice.Content) = (option, labels[option]);
        Chosen.Raise(option);
    }

    void SwitchDropdown()
    {
        foreach (var dropdown in Object.Parent.GetInChildren<Dropdown>()) dropdown.list.Object.Active = dropdown == this && !list.Object.Active;
        if (list.Object.Active) list.Show(Enumerable.Range(0, labels.Length), (SceneObject row, int option) =>
        {
            (row.Need<Text>("Text").Content, row.Need("Mark").Active) = (labels[option], option == Current);
            row.Get<Button>().Does(() => Choose(option));
        });
    }
}
