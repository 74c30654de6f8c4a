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

/// <summary>The number pad, in front of everything else. It is gone when its owner is hidden or ends.</summary>
public sealed partial class NumberDialog : Behaviour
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
        foreach (int digit in Enumerable.Range(0, 10)) Key($"Button{digit}", () => Type(value * 10 + digit));
        Key("ButtonDel", () => Type(value / 10));
        Key("ButtonOk", () =>
        {
            Close();
            question.Entered?.Invoke(value);
        });
        close.Does(Close);
    }

    void Key(string name, Action pressed) => keys.Need<Button>(name).Does(pressed);

    protected override void LateFrame()
    {
        if (owner == null || !owner.IsActiveInTree) Close();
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
