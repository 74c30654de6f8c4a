using System.Globalization;
using System.Text;

namespace Zererizoz.Engine;

public enum InputContent { Any, Integer, Decimal }

/// <summary>A text that the player writes.</summary>
public sealed partial class InputField : Control, ISelectHandler, IKeyHandler, IDragHandler, IAfterLayout
{
    string content = "";

    /// <summary>What an input method is composing at the caret. It isn't part of the content yet.</summary>
    string composed = "";

    Text text;
    SceneObject placeholder;
    int caret, anchor;
    bool isEditing;

    /// <summary>The new text, each time it really changes, whoever changed it.</summary>
    public readonly Signal<string> Changed = new();

    /// <summary>The player is done: by the enter key, by going elsewhere, or because the field was hidden.</summary>
    public readonly Signal<string> Ended = new();

    /// <summary>The player has ended his writing with the Enter key.</summary>
    public readonly Signal Submitted = new();

    [Setting]
    public string Content
    {
        get => content;
        set => Set(value ?? "", caret);
    }

    /// <summary>Shows the text.</summary>
    [Setting] public Text Text { get => text; set => Use(ref text, value); }

    /// <summary>Shown while there is no text.</summary>
    [Setting] public SceneObject Placeholder { get => placeholder; set => Use(ref placeholder, value); }

    /// <summary>The most characters; 0 is no limit. A locked field shows texts of any length.</summary>
    [Setting] public int Limit { get; set; }

    /// <summary>What the player can write. Code can set any text.</summary>
    [Setting] public InputContent Kind { get; set; }

    [Setting] public bool HasLines { get; set; }

    /// <summary>The player can read and select, but not write.</summary>
    [Setting] public bool IsLocked { get; set; }

    public bool IsFocused => isEditing;

    /// <summary>Where the selection starts and ends; the caret stands at its end.</summary>
    public (int Start, int End) Selection
    {
        get => (anchor, caret);
        set
        {
            (anchor, caret) = (Math.Clamp(value.Start, 0, content.Length), Math.Clamp(value.End, 0, content.Length));
            ShowCaret();
        }
    }

    /// <summary>Lets the player write at once.</summary>
    public void Focus()
    {
        App.Ui.Selected = Object;
        Begin();
    }

    /// <summary>Ends writing, as if the player had gone elsewhere.</summary>
    public void Unfocus()
    {
        if (!isEditing) return;
        if (composed != "") Take(composed);
        isEditing = false;
        App.Ui.InputMethod.Caret = null;
        ShowCaret();
        Scroll(-scrolled);
        Ended.Raise(content);
    }

    void Begin()
    {
        if (isEditing || !IsUsable) return;
        isEditing = true;
        Selection = (0, content.Length);
    }

    void Set(string value, int newCaret)
    {
        if (Limit > 0 && !IsLocked && value.Length > Limit) value = value[..Limit];
        if (value == content) return;
        content = value;
        caret = anchor = Math.Clamp(newCaret, 0, value.Length);
        ShowContent();
        if (!Object.IsBeingMade) Changed.Raise(value);
    }

    void Use<T>(ref T field, T part)
    {
        field = part;
        ShowContent();
    }

    void ShowContent()
    {
        if (Text != null) (Text.HasTags, Text.Content) = (false, content.Insert(caret, composed));
        if (Placeholder != null) Placeholder.Active = content == "" && composed == "";
        ShowCaret();
    }

    protected override void Shown()
    {
        base.Shown();
        App.Ui.AfterLayout.Add(this);
    }

    protected override void Hidden()
    {
        base.Hidden();
        App.Ui.AfterLayout.Remove(this);
        Unfocus();
    }

    void ISelectHandler.Select(bool isSelected)
    {
        if (isSelected) Begin();
        else Unfocus();
    }

    // --- Writing ---

    void IKeyHandler.Take(InputEvent e)
    {
        if (!isEditing) return;
        if (e.Kind == InputKind.Text) Take(e.Text);
        else if (e.Kind == InputKind.Composing) Compose(e.Text);
        else if (e.Kind == InputKind.KeyDown) Press(e.Key);
        else if (e.Kind == InputKind.Back)
        {
            // The back key closes the keyboard first, and windows only when there is none.
            App.Input.TakeBack();
            Unfocus();
        }
    }

    void Take(string text)
    {
        Compose("");
        Write(text);
    }

    /// <summary>Shows as much of it as could be written.</summary>
    void Compose(string text)
    {
        if (text != "" && caret != anchor) Write("");
        text = IsLocked ? "" : Allowed(content[..caret], text, content[caret..]);
        if (composed == text) return;
        composed = text;
        ShowContent();
    }

    void Press(Key key)
    {
        bool selects = App.Input.IsHeld(Key.Shift);
        if (App.Input.IsHeld(Key.Control))
        {
            PressWithControl(key);
            return;
        }
        switch (key)
        {
            case Key.Enter when HasLines: Write("\n"); break;
            case Key.Enter:
                Unfocus();
                Submitted.Raise();
                break;
            case Key.Backspace: Erase(Step(caret, -1)); break;
            case Key.Delete: Erase(Step(caret, 1)); break;
            case Key.Left: MoveCaret(caret != anchor && !selects ? Math.Min(caret, anchor) : Step(caret, -1), selects); break;
            case Key.Right: MoveCaret(caret != anchor && !selects ? Math.Max(caret, anchor) : Step(caret, 1), selects); break;
            case Key.Home: MoveCaret(0, selects); break;
            case Key.End: MoveCaret(content.Length, selects); break;
            case Key.Up or Key.Down when HasLines && Text != null: MoveCaret(Text.LetterBeside(caret, key == Key.Up ? -1 : 1), selects); break;
        }
    }

    void PressWithControl(Key key)
    {
        string selected = content[Math.Min(anchor, caret)..Math.Max(anchor, caret)];
        if (key == Key.A) Selection = (0, content.Length);
        if (key == Key.V) Write(App.Ui.Clipboard.Read());
        if (key is not (Key.C or Key.X) || selected == "") return;
        App.Ui.Clipboard.Write(selected);
        if (key == Key.X) Write("");
    }

    void Erase(int other)
    {
        if (caret == anchor) anchor = other;
        Write("");
    }

    /// <summary>Puts text in place of the selection, as far as it is allowed and there is room.</summary>
    void Write(string text)
    {
        if (IsLocked || text == null) return;
        int from = Math.Min(anchor, caret), to = Math.Max(anchor, caret);
        string before = content[..from], after = content[to..];
        string added = Allowed(before, text, after);
        Set(before + added + after, from + added.Length);
    }

    string Allowed(string before, string text, string after)
    {
        int room = Limit > 0 ? Limit - before.Length - after.Length : int.MaxValue;
        var added = new StringBuilder();
        foreach (var letter in text.EnumerateRunes())
        {
            if (added.Length + letter.Utf16SequenceLength > room) break;
            if (IsAllowed(letter, before.Length + added.Length, before + added + after)) added.Append(letter);
        }
        return added.ToString();
    }

    bool IsAllowed(Rune letter, int at, string around) => letter.Value switch
    {
        '\n' => HasLines,
        < ' ' or 127 => false,
        >= '0' and <= '9' => true,
        '-' when Kind != InputContent.Any => at == 0 && !around.Contains('-'),
        '.' when Kind == InputContent.Decimal => !around.Contains('.'),
        _ => Kind == InputContent.Any,
    };

    /// <summary>The next place to one side; what looks like one letter is passed as one.</summary>
    int Step(int from, int side)
    {
        if (side > 0) return from + StringInfo.GetNextTextElementLength(content, from);
        int last = 0;
        for (int i = 0; i < from; i += StringInfo.GetNextTextElementLength(content, i)) last = i;
        return last;
    }
}
