namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void AddEventChatControl() => NotBuilt();
    public void AssignListadd() => NotBuilt();
    public int GetTouchPanelCount() => NotBuilt<int>();
    public void Init() => NotBuilt();
    public void InquiryCharacter(int nAccountHeroId) => NotBuilt();
    public void MuteBGM(bool isMute) => NotBuilt();
    public void NoticeAtStart() => NotBuilt();
    public void OnPanelTouchClicked() => NotBuilt();
    public void Popup() => NotBuilt();
    public void PrintTime() => NotBuilt();
    public void RegisterHandlers(ViewController controller) => NotBuilt();
    public void RemoveEventChatControl() => NotBuilt();
    public void UpdateMissionNoticeDelegate() => NotBuilt();
}
