namespace Zererizoz.Client;

/// <summary>A number of pieces between minus and plus. Tapping it opens a number pad, whose keys change it at once.</summary>
public sealed partial class CountStepper : Behaviour, IWakesFirst
{
    [Child("ButtonPlus")] RepeatButton plus;
    [Child("ButtonMinus")] RepeatButton minus;
    [Child("Text")] Text shown;

    public readonly Signal<int> Changed = new();

    CountChoice choice;
    NumberDialog pad;
    Color ink;

    public int Value { get; private set; }

    /// <summary>The hero can't pay for so many.</summary>
    public bool IsTooMany { set => shown.Color = value ? PriceTag.Short : ink; }

    protected override void Wake()
    {
        ink = shown.Color;
        plus.OnRepeatClick.On(this, Add);
        minus.OnRepeatClick.On(this, Subtract);
        Get<Button>().Does(OpenPad);
    }

    protected override void Hidden() => ClosePad();

    public void Begin(CountChoice given)
    {
        ClosePad();
        (choice, Value, shown.Content) = (given, given.Start, $"{given.Start}");
    }

    /// <summary>For a button that takes all there is.</summary>
    public void ChooseMost() => Take(choice.Most);

    void Add() => Take(Value < choice.Most ? Value + 1 : Value);
    void Subtract() => Take(Value > 1 ? Value - 1 : Value);

    void Take(long value)
    {
        Value = (int)Math.Max(value, choice.Least);
        shown.Content = $"{Value}";
        Changed.Raise(Value);
    }

    /// <summary>A pad of its own may allow more than the steps reach, such as more than the hero can pay for now.</summary>
    void OpenPad()
    {
        ClosePad();
        pad = NumberDialog.Open(this,
            choice.Pad is { } own ? own with { Entered = Take } : new(Say("A24_TXT_026"), Value, choice.Most) { Typed = Take });
    }

    void ClosePad()
    {
        if (pad != null) pad.Close();
    }
}
