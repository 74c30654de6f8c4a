namespace Zererizoz.Client;

/// <summary>A number of pieces between minus and plus. Tapping it opens a number pad, whose keys change it at once and can bring it to 0.</summary>
public sealed partial class CountStepper : Behaviour
{
    [Child("ButtonPlus")] RepeatButton plus;
    [Child("ButtonMinus")] RepeatButton minus;
    [Child("Text")] Text shown;

    public readonly Signal<int> Changed = new();

    int most;
    SceneObject pad;

    public int Value { get; private set; }

    protected override void Wake()
    {
        plus.OnRepeatClick.On(this, () => Choose(Value + 1));
        minus.OnRepeatClick.On(this, () => Choose(Value > 1 ? Value - 1 : Value));
        Get<Button>().Clicked.On(this, OpenPad);
    }

    protected override void Hidden() => ClosePad();

    public void Begin(int start, int highest)
    {
        ClosePad();
        (Value, most, shown.Content) = (start, highest, $"{start}");
    }

    void Choose(long value)
    {
        GameUI.Inst.PlayButtonSound();
        Value = (int)Math.Min(value, most);
        shown.Content = $"{Value}";
        if (pad != null) pad.Find<Text>("PopupBackground/ImageQuantity/Text").Content = shown.Content;
        Changed.Raise(Value);
    }

    void OpenPad()
    {
        ClosePad();
        pad = Config.LoadBundleAsset<SceneObject>("gui_popupcharacter", "PopupCalculator").Copy(GameUI.Inst.m_trnfCanvas2);
        pad.Name = "PopupCalculator";
        pad.Find<Text>("PopupBackground/TextTitle").Content = Config.Dic["A24_TXT_026"];
        foreach (int digit in Enumerable.Range(0, 10)) On($"NumberList/Button{digit}", () => Choose(Value * 10L + digit));
        On("NumberList/ButtonDel", () => Choose(Value / 10));
        On("NumberList/ButtonOk", ClosePad);
        On("ButtonClose", ClosePad);
        Choose(Value);

        void On(string key, Action pressed) => pad.Find<Button>($"PopupBackground/{key}").Clicked.On(this, pressed);
    }

    void ClosePad()
    {
        if (pad != null) pad.Destroy();
    }
}
