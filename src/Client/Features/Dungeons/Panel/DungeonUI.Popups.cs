namespace Zererizoz.Client;

// The panel's two dialogs: a question, and the buffs that money buys.
public sealed partial class DungeonUI
{
    readonly WindowPart<QuestionDialog> alertDialog = new(Bundle, "PopupAlert");
    readonly WindowPart<MoneyBuffDialog> buffDialog = new(Bundle, "PopupBPBuff");

    /// <summary>A buff was bought in this place, and the next one may take its place.</summary>
    bool hasBought;

    public void OpenAlertPopup(string displayText, Action callBack) => alertDialog.Show(Object).AskOnce(displayText, callBack);

    public void OpenBuffPopup() => buffDialog.Show(Object, dialog => dialog.Apply.Clicked.On(this, ApplyBuff)).Begin();

    public void CloseAllPopup()
    {
        alertDialog.Hide();
        buffDialog.Hide();
    }

    void ApplyBuff()
    {
        string question = !hasBought ? null : Works(Hero.DiaBuffList) ? "A28_TXT_097" : Works(Hero.GoldBuffList) ? "A28_TXT_095" : null;
        if (question == null) SendUseBuff();
        else OpenAlertPopup(Say(question), SendUseBuff);

        static bool Works(List<BaseBuff> buffs) => buffs.Exists(buff => buff.AttrId == (int)AttributeId.PhysicalOffenseAmp);
    }

    void SendUseBuff()
    {
        hasBought = true;
        SendMoneyBuffUseEvent.Raise(buffDialog.Made.BuffId);
        buffDialog.Hide();
    }
}

/// <summary>Offers a buff for gold and a stronger one for diamonds.</summary>
public sealed partial class MoneyBuffDialog : Behaviour
{
    [Child("PopupBackground/ButtonApply")] public Button Apply;
    [Child("PopupBackground/ButtonClose")] Button close;
    [Child("PopupBackground/Display/Toggles/Image0/Toggle")] Toggle gold;
    [Child("PopupBackground/Display/Toggles/Image1/Toggle")] Toggle diamonds;
    [Child("PopupBackground/Display/Text")] Text offer;

    public int BuffId => diamonds.IsOn ? MoneyBuffNo.ForDia : MoneyBuffNo.ForGold;

    protected override void Wake()
    {
        close.Clicked.On(this, () => Object.Active = false);
        diamonds.Changed.On(this, _ => Describe());
    }

    public void Begin()
    {
        gold.IsOn = true;
        Describe();
    }

    void Describe()
    {
        if (Config.MoneyBuffList.Find(BuffId) is not { } buff) return;
        int useless = (int)(Hero.ParentHeroId == HeroClass.Magician ? AttributeId.PhysicalOffenseAmp : AttributeId.MagicalOffenseAmp);
        var effects = from effect in buff.MoneyBuffAttrList
                      where effect.AttrId > 0 && effect.AttrId != useless
                      select $"{Config.GetAttrName(effect.AttrId)} {(effect.Value / 100).ToText()}% ";
        offer.Content = Say(BuffId == MoneyBuffNo.ForGold ? "A28_TXT_094" : "A28_TXT_096",
            Dye.Green($"{buff.Price:n0}"), Dye.Green(string.Join("/ ", effects)), Dye.Green($"{buff.Duration / 60}"));
    }
}
