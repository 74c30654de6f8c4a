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
    public void ShowRightBottomBattleMenu() => NotBuilt();
    public void ShowRightBottomTownMenu() => NotBuilt();
    public void ShowRightTopMenu() => NotBuilt();
    public void StartOpenContinuationPopup() => NotBuilt();
    public void TurnBottomGridButton(object noticeTarget, bool bVisible) => NotBuilt();
    public void ShowLeftTopMenu() => NotBuilt();
}
