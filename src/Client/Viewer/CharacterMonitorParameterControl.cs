/*
 * Shows one animator parameter and raises the signal of its kind when the user acts on it. Wake
 * connects the button and the field to InvokeParameter, and Initialize picks which of the two is
 * visible. The row never touches the animator: listeners get the parameter's name and value and
 * must apply them.
 */
namespace Zererizoz.Client;

/// <summary>A row of the viewer for one parameter of an animator: a field for a number, a button for a bool or a trigger.</summary>
public sealed partial class CharacterMonitorParameterControl : Behaviour
{
    public readonly Signal<string> OnActivatedTrigger = new();
    public readonly Signal<string, bool> OnValueChangedBool = new();
    public readonly Signal<string, int> OnValueChangedInt = new();
    public readonly Signal<string, float> OnValueChangedFloat = new();

    [Child("Title")] Text titleTextComponent;
    [Child("Button")] Button buttonComponent;
    [Child("Button/Text")] Text buttonTextComponent;
    [Child("InputField")] InputField inputFieldComponent;

    /// <summary>
    /// The row's own copy of a bool, begun from the parameter's default. Only Flip changes it
    /// later, so it doesn't follow changes made to the animator elsewhere.
    /// </summary>
    bool isOn;

    public ParameterKind ParameterType { get; private set; }
    public string ParameterName { get; private set; }

    protected override void Wake()
    {
        buttonComponent.Clicked.On(this, InvokeParameter);
        // The signal's text is ignored because InvokeParameter reads the field itself.
        inputFieldComponent.Ended.On(this, _ => InvokeParameter());
    }

    public void Initialize(char prefix, AnimatorParameter parameter)
    {
        (ParameterName, ParameterType, isOn) = (parameter.Name, parameter.Kind, parameter.Default != 0);
        titleTextComponent.Content = $"{prefix}. {ParameterName}";
        bool isNumber = ParameterType is ParameterKind.Float or ParameterKind.Int;
        (inputFieldComponent.Object.Active, buttonComponent.Object.Active) = (isNumber, !isNumber);
        if (isNumber) inputFieldComponent.Kind = ParameterType == ParameterKind.Float ? InputContent.Decimal : InputContent.Integer;
        else buttonTextComponent.Content = ParameterType == ParameterKind.Bool ? $"{isOn}" : "Activate Trigger";
    }

    /// <summary>Applies the field's number, flips the bool or fires the trigger.</summary>
    public void InvokeParameter()
    {
        switch (ParameterType)
        {
            case ParameterKind.Float: OnValueChangedFloat.Raise(ParameterName, CharacterMonitorUtils.NumberIn<float>(inputFieldComponent.Content)); break;
            // Text that is no whole number is sent as 0, so "1.5" or an empty field sets the
            // parameter to 0.
            case ParameterKind.Int: OnValueChangedInt.Raise(ParameterName, CharacterMonitorUtils.NumberIn<int>(inputFieldComponent.Content)); break;
            case ParameterKind.Bool: Flip(); break;
            case ParameterKind.Trigger: OnActivatedTrigger.Raise(ParameterName); break;
        }
    }

    void Flip()
    {
        // Flipped first, so that the caption and the signal both tell the new value.
        isOn = !isOn;
        buttonTextComponent.Content = $"{isOn}";
        OnValueChangedBool.Raise(ParameterName, isOn);
    }
}
