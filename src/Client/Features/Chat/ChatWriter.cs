namespace Zererizoz.Client;

/// <summary>Lays lines of the chat out as rows of coloured texts, each of which may be pressed.</summary>
/// <param name="margin">a text goes on in the next row when it has come so near the right edge.</param>
sealed class ChatWriter(SceneObject display, float margin)
{
    const string Plain = "ChatMsg", Pressable = "ItemMsg";

    SceneObject row;
    float rest;

    /// <summary>Begins a line below the others.</summary>
    public void BeginLine(string header, Color color, Action pressed)
    {
        NewRow();
        if (header == "") return;
        var sender = CreateChatUnit(pressed, color, header.TrimEnd());
        sender.Name = "ChatSender";
        Take(sender);
    }

    /// <summary>Goes on with the line, over as many rows as it takes. A link breaks only if it is longer than a row.</summary>
    /// <param name="color">null for the template's.</param>
    /// <param name="pressed">null for plain text.</param>
    public void CheckOverflow(string text, Color? color, Action pressed = null)
    {
        while (true)
        {
            var unit = CreateChatUnit(pressed, color, text);
            int fitting = Fitting(unit, text);
            if (fitting == text.Length)
            {
                unit.Content = text;
                Take(unit);
                return;
            }
            if (pressed != null && row.ChildCount > 1) fitting = 0;
            int blank = text.AsSpan(0, fitting).LastIndexOfAny(' ', '\u3000');
            unit.Content = text[..(blank < 0 ? fitting : blank)];
            text = text[(blank < 0 ? fitting : blank + 1)..];
            NewRow();
        }
    }

    /// <returns>how many letters the unit takes: up to the first that reaches the margin, and at least one in an empty row.</returns>
    int Fitting(Text unit, string text)
    {
        float room = rest - margin;
        if (unit.PreferredWidth < room) return text.Length;
        if (room <= 0 && row.ChildCount > 1) return 0;
        int few = 1, many = text.Length;
        while (few < many)
        {
            int middle = (few + many) / 2;
            unit.Content = text[..middle];
            if (unit.PreferredWidth < room) few = middle + 1;
            else many = middle;
        }
        return few < text.Length && char.IsSurrogatePair(text[few - 1], text[few]) ? few + 1 : few;
    }

    void Take(Text unit) => rest -= unit.PreferredWidth + row.Get<RowLayout>().Spacing;

    void NewRow()
    {
        row = Copy("ChatGroup", display);
        rest = display.Rectangle.Width;
    }

    Text CreateChatUnit(Action pressed, Color? color, string text)
    {
        var unit = Copy(pressed == null ? Plain : Pressable, row).Get<Text>();
        (unit.Color, unit.Content) = (color ?? unit.Color, text);
        if (pressed != null) unit.Object.Get<Button>().Clicked.On(unit, pressed);
        return unit;
    }

    static SceneObject Copy(string template, SceneObject parent)
    {
        var copy = parent.AddCopy("gui_chat", template);
        return copy;
    }
}
