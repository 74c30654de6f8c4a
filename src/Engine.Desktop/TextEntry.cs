using SDL;
using static SDL.SDL3;

namespace Zererizoz.Engine.Desktop;

/// <summary>What the player writes, key by key or with an input method that composes letters, such as Korean ones.</summary>
sealed unsafe class TextEntry(SDL_Window* window, InputQueue input)
{
    /// <summary>In milliseconds. To an input method that is told of places while it answers keys, their order gets lost.</summary>
    const int Pause = 300;

    string composed = "";

    /// <summary>
    /// What the input method was composing when it was interrupted. Some tell it at the end of what they compose next, until that is finished;
    /// others give it after all, when the field has it already.
    /// </summary>
    string interrupted = "", owed = "";

    Area? caret, told;
    ulong movedAt;

    public bool IsComposing => composed != "";

    public void Write(string text)
    {
        if (text != owed) input.Add(new(InputKind.Text, Text: text));
        composed = interrupted = owed = "";
    }

    public void Compose(string text)
    {
        if (text == "" || !text.EndsWith(interrupted, StringComparison.Ordinal)) interrupted = "";
        if (text != "") owed = "";
        composed = text[..^interrupted.Length];
        input.Add(new(InputKind.Composing, Text: composed));
    }

    /// <summary>The player goes on elsewhere: what he was composing is written.</summary>
    public void Finish()
    {
        if (composed == "") return;
        input.Add(new(InputKind.Text, Text: composed));
        Stop();
        SDL_StartTextInput(window);
    }

    void Stop()
    {
        (interrupted, owed, composed) = (composed + interrupted, composed, "");
        SDL_StopTextInput(window);
    }

    /// <param name="next">where he writes, in the window's units from its top left; none while he doesn't.</param>
    public void Follow(Area? next)
    {
        if (next != caret) (caret, movedAt) = (next, SDL_GetTicks());
        bool begins = told == null, rests = !IsComposing && SDL_GetTicks() - movedAt > Pause;
        if (caret == told || caret != null && !begins && !rests) return;
        told = caret;
        if (caret is { } place) ShowPlace(place);
        else Stop();
        if (begins) SDL_StartTextInput(window);
    }

    /// <summary>The input method shows its list of choices below it.</summary>
    void ShowPlace(Area place)
    {
        var line = new SDL_Rect { x = (int)place.X, y = (int)place.Y, w = (int)place.Width, h = (int)place.Height };
        SDL_SetTextInputArea(window, &line, 0);
    }
}
