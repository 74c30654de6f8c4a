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

    public int Value { get; private set; }

    protected override void Wake()
    {
        plus.OnRepeatClick.On(this, () => Step(Value + 1));
        minus.OnRepeatClick.On(this, () => Step(Value > 1 ? Value - 1 : Value));
        Get<Button>().Does(OpenPad);
    }

    protected override void Hidden() => ClosePad();

    public void Begin(int start, int highest)
    {
        ClosePad();
        (Value, most, shown.Content) = (start, highest, $"{start}");
    }

    /// <summary>For a button that takes all there is.</summary>
    public void ChooseMost() => Choose(most);

    void Step(int value)
    {
        GameUI.Inst.PlayButtonSound();
        Choose(value);
    }

    void Choose(long value)
    {
        Value = (int)Math.Min(value, most);
        shown.Content = $"{Value}";
        Changed.Raise(Value);
    }

    void OpenPad()
    {
        ClosePad();
        pad = NumberDialog.Open(this, new(Config.Dic["A24_TXT_026"], Value, most) { Typed = Choose });
    }

    void ClosePad()
    {
        if (pad != null) pad.Close();
    }
}
