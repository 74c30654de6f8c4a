namespace Zererizoz.Client;

/// <summary>What a number pad asks for. Its keys go on from the start, and can't leave the bounds.</summary>
public sealed record NumberQuestion(string Title, long Start, long Most)
{
    public long Least { get; init; }

    /// <summary>Hears every key's result, for an owner that shows the number at once.</summary>
    public Action<long> Typed { get; init; }

    /// <summary>With it, a digit too many begins the number anew, and this is told. Without, the number stops at its bound.</summary>
    public Action Overflowed { get; init; }

    /// <summary>Hears the number when the player presses OK.</summary>
    public Action<long> Entered { get; init; }
}

/// <summary>The number pad, in front of everything else, worked by touch or keyboard. It is gone when its owner is hidden or ends.</summary>
public sealed partial class NumberDialog : Behaviour, IKeyHandler
{
    [Child("PopupBackground/TextTitle")] Text title;
    [Child("PopupBackground/ImageQuantity/Text")] Text shown;
    [Child("PopupBackground/NumberList")] SceneObject keys;
    [Child("PopupBackground/ButtonClose")] Button close;

    Component owner;
    NumberQuestion question;
    long value;

    public static NumberDialog Open(Component owner, NumberQuestion question)
    {
        var pad = SceneObject.Named("Canvas2").AddCopy("gui_popupcharacter", "PopupCalculator").Get<NumberDialog>();
        (pad.owner, pad.question, pad.title.Content) = (owner, question, question.Title);
        pad.Show(question.Start);
        return pad;
    }

    protected override void Wake()
    {
        foreach (int digit in Enumerable.Range(0, 10)) Wire($"Button{digit}", () => Append(digit));
        Wire("ButtonDel", Erase);
        Wire("ButtonOk", Enter);
        close.Does(Close);
    }

    void Wire(string name, Action pressed) => keys.Need<Button>(name).Does(pressed);

    void IKeyHandler.Take(InputEvent e)
    {
        if (e.Kind != InputKind.KeyDown) return;
        switch (e.Key)
        {
            case >= Key.Digit0 and <= Key.Digit9: Append(e.Key - Key.Digit0); break;
            case >= Key.Keypad0 and <= Key.Keypad9: Append(e.Key - Key.Keypad0); break;
            case Key.Backspace: Erase(); break;
            case Key.Enter: Enter(); break;
        }
    }

    protected override void LateFrame()
    {
        if (owner == null || !owner.IsActiveInTree) Close();
        else if (App.Ui.Selected != Object) App.Ui.Selected = Object; // a touched key takes the keyboard away
    }

    void Append(int digit) => Type(value * 10 + digit);
    void Erase() => Type(value / 10);

    void Enter()
    {
        Close();
        question.Entered?.Invoke(value);
    }

    void Type(long typed)
    {
        if (typed > question.Most && question.Overflowed != null)
        {
            typed = 0;
            question.Overflowed();
        }
        Show(Math.Clamp(typed, question.Least, Math.Max(question.Most, question.Least)));
        question.Typed?.Invoke(value);
    }

    void Show(long number) => (value, shown.Content) = (number, $"{number:n0}");

    public void Close() => Object.Destroy();
}
