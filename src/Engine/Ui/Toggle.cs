namespace Zererizoz.Engine;

public sealed partial class Toggle : Control, IClickHandler
{
    bool isOn;
    ToggleGroup group;
    SceneObject mark;

    /// <summary>The new value, each time it really changes, whoever changed it.</summary>
    public readonly Signal<bool> Changed = new();

    [Setting] public TemplateCall[] ChangeCalls { get; set; } = [];

    /// <summary>Shown while it is on.</summary>
    [Setting]
    public SceneObject Mark
    {
        get => mark;
        set
        {
            mark = value;
            ShowMark();
        }
    }

    /// <summary>The caption has one colour while the toggle is on, and another while it is off.</summary>
    [Setting] public Color OnColor { get; set; } = Color.White;
    [Setting] public Color OffColor { get; set; } = Color.White;

    [Setting] public bool IsOn { get => isOn; set => Set(value, tells: true); }

    /// <summary>Of a group's toggles one at most is on.</summary>
    [Setting]
    public ToggleGroup Group
    {
        get => group == null ? null : group;
        set
        {
            if (group != null) group.Remove(this);
            group = value;
            if (group != null) group.Add(this);
        }
    }

    /// <summary>Changes the value and, if it goes on, its group's others without telling anyone.</summary>
    public void SetSilently(bool value) => Set(value, tells: false);

    internal void Set(bool value, bool tells)
    {
        if (isOn == value) return;
        isOn = value;
        ShowMark();
        if (Object.IsBeingMade) return;
        if (value && group != null && IsActiveInTree) group.TurnOthersOff(this, tells);
        // A handler of the others may have switched this one off again, and has told so.
        if (!tells || isOn != value) return;
        TemplateCall.Run(ChangeCalls, value);
        Changed.Raise(value);
    }

    protected override void Shown()
    {
        base.Shown();
        ShowMark();
    }

    void ShowMark()
    {
        if (mark != null) mark.Active = isOn;
        if (Caption != null) Caption.Color = isOn ? OnColor : OffColor;
    }

    void IClickHandler.Click(PointerEvent e)
    {
        if (!IsUsable) return;
        App.Ui.Selected = Object;
        if (!isOn || group == null || group.AllowsNone) Use(() => IsOn = !isOn);
    }
}

/// <summary>Toggles of which one at most is on. It never picks one by itself, and leaves hidden ones as they are.</summary>
public sealed partial class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    /// <summary>Whether the player may switch off the one that is on. Code always may.</summary>
    [Setting] public bool AllowsNone { get; set; }

    /// <summary>The toggle that is on; none if there is none.</summary>
    public Toggle On => toggles.Find(t => t.IsOn && t.IsActiveInTree);

    internal void Add(Toggle toggle)
    {
        toggles.RemoveAll(static t => t.IsDestroyed);
        toggles.Add(toggle);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    /// <summary>Handlers may switch toggles of the group meanwhile: it ends as soon as another one has won.</summary>
    internal void TurnOthersOff(Toggle winner, bool tells)
    {
        toggles.RemoveAll(static t => t.IsDestroyed);
        foreach (var toggle in toggles.ToArray())
        {
            if (!winner.IsOn) return;
            if (!ReferenceEquals(toggle, winner) && toggle.IsActiveInTree) toggle.Set(false, tells);
        }
    }
}
