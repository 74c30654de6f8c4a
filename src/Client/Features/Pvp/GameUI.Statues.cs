namespace Zererizoz.Client;

// The winners' statues in town can be looked at and praised.
public sealed partial class GameUI
{
    static readonly Window<PopupStatueControl> StatueWindow = new("popup", "PanelPopupStatue") { StaysOpen = true };

    public void OpenStatuePopup(StatueType type) => Open(StatueWindow, window =>
    {
        window.Init(type);
        window.PraiseStatue.On(this, OnPraiseStatueHandler);
        window.InquiryHero.On(this, InquiryCharacter);
    });

    public void CloseStatuePopup() => Close(StatueWindow);

    /// <param name="currency">0 for gold, 1 for diamonds.</param>
    public void OnPraiseStatueHandler(StatueType statueType, int currency)
    {
        Action send = (statueType == StatueType.GUILD, currency == 0) switch
        {
            (false, true) => Requests.SendArenaGoldPraise,
            (false, false) => Requests.SendArenaUnOwnDiaPraise,
            (true, true) => Requests.SendGuildBattlefieldGoldPraise,
            (true, false) => Requests.SendGuildBattlefieldUnOwnDiaPraise,
        };
        if (!PopupStatueControl.MayPraise(statueType)) Tell("A32_TXT_011");
        else PopupStatueControl.PriceOf(currency).Pay(send, CloseStatuePopup, question: null);
    }

    public void UpdatePraise(long exp, int famePoint)
    {
        WhenOpen(StatueWindow, window => window.DisplayInfo());
        Tell("A32_TXT_009", $"{exp:n0}");
        Tell("A32_TXT_010", $"{famePoint:n0}");
    }
}
