namespace Zererizoz.Client;

/// <summary>A number of pieces between minus and plus. Tapping it opens a number pad, whose keys change it at once and can bring it to 0.</summary>
public sealed partial class CountStepper : Behaviour, IWakesFirst
{
    [Child("ButtonPlus")] RepeatButton plus;
    [Child("ButtonMinus")] RepeatButton minus;
    [Child("Text")] Text shown;

    public readonly Signal<int> Changed = new();

    int most;
    NumberDialog pad;
    NumberQuestion ownQuestion;

    public int Value { get; private set; }

    protected override void Wake()
    {
        plus.OnRepeatClick.On(this, () => Step(Value + 1));
        minus.OnRepeatClick.On(this, () => Step(Value > 1 ? Value - 1 : Value));
        Get<Button>().Does(OpenPad);
    }

    protected override void Hidden() => ClosePad();

    /// <param name="question">for a pad with bounds of its own, whose number counts when it is confirmed.</param>
    public void Begin(int start, int highest, NumberQuestion question = null)
    {
        ClosePad();
        ownQuestion = question;
        (Value, most, shown.Content) = (start, highest, $"{start}");
    }

    /// <summary>For a button that takes all there is.</summary>
    public void ChooseMost() => Choose(most);

    void Step(int value)
    {
        Ui.PlayButtonSound();
        Choose(value);
    }

    void Choose(long value) => Take(Math.Min(value, most));

    void Take(long value)
    {
        Value = (int)value;
        shown.Content = $"{Value}";
        Changed.Raise(Value);
    }

    void OpenPad()
    {
        ClosePad();
        pad = NumberDialog.Open(this,
            ownQuestion == null ? new(Say("A24_TXT_026"), Value, most) { Typed = Choose } : ownQuestion with { Entered = Take });
    }

    void ClosePad()
    {
        if (pad != null) pad.Close();
    }
}
