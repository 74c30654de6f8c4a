namespace Zererizoz.Client;

// The winners' statues in town can be looked at and praised.
public sealed partial class GameUI
{
    static readonly Window<PopupStatueControl> StatueWindow = new("popup", "PanelPopupStatue") { StaysOpen = true, IsNotBuilt = true };

    public PopupStatueControl m_popStatueCtrl => Find(StatueWindow);

    public void OpenStatuePopup(StatueType type) => Open(StatueWindow, window =>
    {
        window.Init(type);
        window.PraiseStatue.On(this, OnPraiseStatueHandler);
        window.InquiryHero.On(this, InquiryCharacter);
        window.PlaySound.On(this, PlaySound);
    });

    public void CloseStatuePopup() => Close(StatueWindow);

    public void OnPraiseStatueHandler(StatueType statueType, int nType) => NotBuilt();
}
