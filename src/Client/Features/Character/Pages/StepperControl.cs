using System.Globalization;

namespace Zererizoz.Client;

/// <summary>
/// A number between minus and plus; tapping it opens a number pad. It never changes its own value: it asks its owner, by
/// the name of the row that it stands in.
/// </summary>
public sealed partial class StepperControl : Behaviour
{
    [Child("ButtonPlus")] RepeatButton buttonPlus;
    [Child("ButtonMinus")] RepeatButton buttonMinus;
    [Child("Text")] Text valueText;

    int count;

    [Setting] public int _minValue { get; set; }

    public readonly Signal<string> AddValue = new(), SubtractValue = new();
    public readonly Signal<string, int> SetValue = new();

    /// <summary>How many points the owner still has to give.</summary>
    public Func<int> GetRemainStatEvent;

    public int Value
    {
        get => count;
        set
        {
            count = value;
            valueText.Content = value.ToString("#,##0", CultureInfo.InvariantCulture);
        }
    }

    string Row => Object.Parent.Name;

    protected override void Wake()
    {
        buttonPlus.OnRepeatClick.On(this, OnAddValue);
        buttonMinus.OnRepeatClick.On(this, OnSubstractValue);
        Get<Button>().Clicked.On(this, CreatePopupCalculator);
    }

    protected override void Start() => Value = count;

    public void OnAddValue()
    {
        if (Hero.StatPoint >= count + 1) AddValue.Raise(Row);
    }

    public void OnSubstractValue()
    {
        if (count - 1 >= _minValue) SubtractValue.Raise(Row);
    }

    public void CreatePopupCalculator() => NumberDialog.Open(this, new(Say("A03_NAME_015"), count, (GetRemainStatEvent?.Invoke() ?? 0) + count)
    {
        Least = _minValue, Entered = typed => SetValue.Raise(Row, (int)typed),
    });
}
