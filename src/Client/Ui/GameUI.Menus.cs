namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseBottomGridMenu(object toggle) => NotBuilt();
    public void CloseBottomMenu() => NotBuilt();
    public void CloseRightBottomMenu() => NotBuilt();
    public void CloseStartAdventurePopup() => NotBuilt();
    public void OnValueChangedAutoPlay() => NotBuilt();
    public void OnValueChangedBottomMenu() => NotBuilt();
    public void OnValueChangedRightButtom1Menu() => NotBuilt();
    public void OnValueChangedRightTopMenu() => NotBuilt();
    public void OpenEventPopup() => NotBuilt();
    public void OpenSystemSubMemu() => NotBuilt();
    public void ShowAutoPlayerButton() => NotBuilt();
    public void ShowRightBottomBattleMenu(bool bVisible) => NotBuilt();
    public void ShowRightBottomTownMenu(bool bVisible) => NotBuilt();
    public void ShowRightTopMenu(bool bVisible) => NotBuilt();
    public void StartOpenContinuationPopup() => NotBuilt();
    public void TurnBottomGridButton(object noticeTarget, bool bVisible) => NotBuilt();
    public void ShowLeftTopMenu(bool bShow) => NotBuilt();
}
