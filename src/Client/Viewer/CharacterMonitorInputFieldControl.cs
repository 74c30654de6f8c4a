/*
 * Passes the events of an input field and its button on as signals that carry the text. Nothing is
 * raised until Initialize has connected them.
 */
namespace Zererizoz.Client;

/// <summary>A field of the viewer with a title and a button. Each signal tells the field's text.</summary>
public sealed partial class CharacterMonitorInputFieldControl : Behaviour
{
    public readonly Signal<string> OnClickedSubmitButton = new(), OnValueChangedInputField = new(), OnEndEditInputField = new();

    [Child("Title")] Text titleTextComponent;
    [Child("InputField")] InputField inputFieldComponent;
    [Child("InputField/Placeholder")] Text placeholder;
    [Child("Button")] Button buttonComponent;
    [Child("Button/Text")] Text buttonTextComponent;

    public void Initialize()
    {
        // Only the untouched default text gives way to the title; any other hint stays.
        if (placeholder.Content == "PlaceHolder") placeholder.Content = titleTextComponent.Content;
        inputFieldComponent.Ended.On(this, OnEndEditInputField.Raise);
        inputFieldComponent.Changed.On(this, OnValueChangedInputField.Raise);
        // The text is read at the click, so it is the current one.
        buttonComponent.Clicked.On(this, () => OnClickedSubmitButton.Raise(inputFieldComponent.Content));
    }

    // --- Called by name only ---

    public void Initialize(string title, string hint, string caption, InputContent kind)
    {
        // Runs first, so the hint set below has the last word over the title that it may put
        // there.
        Initialize();
        (titleTextComponent.Content, placeholder.Content, buttonTextComponent.Content, inputFieldComponent.Kind) = (title, hint, caption, kind);
    }
}
