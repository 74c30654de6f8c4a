using System.Globalization;
using System.Numerics;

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

    int _value, _internalValue;

    [Setting] public int _minValue { get; set; }

    public readonly Signal<string> AddValue = new(), SubtractValue = new();
    public readonly Signal<string, int> SetValue = new();

    /// <summary>How many points the owner still has to give.</summary>
    public Func<int> GetRemainStatEvent;

    public int Value
    {
        get => _value;
        set
        {
            _value = value;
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

    protected override void Start() => Value = _value;

    public void OnAddValue()
    {
        if (Config.SelectedPlayCharacter.StatPoint >= _value + 1) AddValue.Raise(Row);
    }

    public void OnSubstractValue()
    {
        if (_value - 1 >= _minValue) SubtractValue.Raise(Row);
    }

    public void CreatePopupCalculator()
    {
        _internalValue = _value;
        var template = Config.LoadBundleAsset<SceneObject>("gui_popupcharacter", "PopupCalculator");
        if (template == null) return;
        var popup = template.Copy(SceneObject.Named("Canvas2"));
        popup.Name = "PopupCalculator";
        popup.LocalScale = Vector3.One;
        popup.Rectangle.Fill();

        var background = popup.Find("PopupBackground");
        var quantity = background.Find<Text>("ImageQuantity/Text");
        quantity.Content = _value.ToString(CultureInfo.InvariantCulture);
        background.Find<Text>("TextTitle").Content = Config.Dic["A03_NAME_015"];
        background.Find<Text>("NumberList/ButtonOk/Text").Content = Config.Dic["A03_BTN_011"];

        background.Find<Button>("ButtonClose").Clicked.On(this, popup.Destroy);
        for (int digit = 0; digit <= 9; digit++)
        {
            int number = digit;
            background.Find<Button>($"NumberList/Button{digit}").Clicked.On(this, () => OnClickNumber(number, quantity));
        }
        background.Find<Button>("NumberList/ButtonDel").Clicked.On(this, () => OnClickNumber(-1, quantity));
        background.Find<Button>("NumberList/ButtonOk").Clicked.On(this, () =>
        {
            SetValue.Raise(Row, _internalValue);
            popup.Destroy();
        });
    }

    /// <param name="digit">-1 deletes the last one.</param>
    public void OnClickNumber(int digit, Text quantity)
    {
        long typed = digit switch
        {
            >= 0 and <= 9 => _internalValue * 10L + digit,
            -1 => _internalValue / 10,
            _ => _internalValue,
        };
        int most = (GetRemainStatEvent?.Invoke() ?? 0) + _value;
        _internalValue = (int)Math.Clamp(typed, _minValue, Math.Max(most, _minValue));
        quantity.Content = _internalValue.ToString(CultureInfo.InvariantCulture);
    }
}
