namespace Zererizoz.Client;

/// <summary>Another hero, with his gear and his values.</summary>
public sealed partial class PopupDetailControl : Behaviour
{
    public readonly Signal<int, int, string> SendFriendAddEvent = new();
    public readonly Signal<int> SendPartyInviteEvent = new();
    public readonly Signal OpenPlayerTradingEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    public readonly Signal<string> GoWhisperEvent = new(), PlaySound = new();

    public void SettingInfo(
        AccountHero accountHero, int nVIP, int nBattlePower, HeroGear[] heroGearArray,
        int nFriendType, int nFriendCount, int nBlockCount, int nEnemyCount) => NotBuilt();

    public void RevivalCamera() => NotBuilt();
    public void UpdatePartyInvite() => NotBuilt();
}
