namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CheckAdvanceNotice() => NotBuilt();
    public void FormatFPTime(float fSec) => NotBuilt();
    public void FormatTime(float fSec) => NotBuilt();
    public void NoticeLevelReward() => NotBuilt();
    public void SetCharacterImage() => NotBuilt();
    public void SetCharacterName() => NotBuilt();
    public void SetExperience() => NotBuilt();
    public void SetFP() => NotBuilt();
    public void SetLevel() => NotBuilt();
    public void SetPartyMemberCount() => NotBuilt();
    public void SetVIPLevel() => NotBuilt();
    public void ShowHpWarning() => NotBuilt();
    public void ShowInventoryFullWarning() => NotBuilt();
    public void ShowTraditionWarning() => NotBuilt();
    public void UpdateLastData(object dateTime) => NotBuilt();
    public void InitializeCharacterInfo() => _controller.InitializeCharacterInfo();
}
