namespace Zererizoz.Engine;

/// <summary>What holds for an object and everything below it.</summary>
public sealed partial class CanvasGroup : UiPart
{
    float alpha = 1;
    bool takesTouches = true, isInteractable = true;

    /// <summary>Multiplied with the groups around it.</summary>
    [Setting]
    public float Alpha
    {
        get => alpha;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (alpha == value) return;
            alpha = value;
            Switched();
        }
    }

    /// <summary>Off, touches go through to what lies behind.</summary>
    [Setting]
    public bool TakesTouches
    {
        get => takesTouches;
        set
        {
            if (takesTouches == value) return;
            takesTouches = value;
            Switched();
        }
    }

    /// <summary>Off, the player can't use the controls in it, as if each were switched off.</summary>
    [Setting]
    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            if (isInteractable == value) return;
            isInteractable = value;
            ShowStates();
        }
    }

    internal override void Attached()
    {
        Object.NeedRectangle().Group = this;
        Switched();
    }

    internal override void Detached()
    {
        if (ReferenceEquals(Rectangle.Group, this)) Rectangle.Group = null;
        Switched();
    }

    internal override void Switched()
    {
        Canvas.OrderChanged(Object);
        if (!isInteractable) ShowStates();
    }

    void ShowStates()
    {
        foreach (var control in Object.GetInChildren<Control>()) control.ShowState();
    }
}
