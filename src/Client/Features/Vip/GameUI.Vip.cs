/*
 * Opens, refreshes and closes the VIP window, and holds the VIP pieces that other screens use,
 * such as bonus amounts and the level-up effect. A hero who can't use the variety shop from afar
 * gets an alert; accepting it runs GoToVarietyMarket, which starts the way to town where needed
 * and leaves a flag that the market is the goal.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupVipControl> VipWindow = new("gui_vip", "PanelPopupVip") { StartsAnew = true };

    /// <param name="type">has no effect: the window opens on its first page.</param>
    public void OpenVIPPopup(int type) => Open(VipWindow, window => window.DisplayPrivilege());

    public void CloseVipPopup() => Close(VipWindow);

    public void UpdateAcquireVipLevelReward(VIPLevel level)
    {
        // Only an open window is refreshed, but new items are offered whether it is open or not.
        WhenOpen(VipWindow, window => window.UpdateAcquireVipReward(level));
        OfferNewItems();
    }

    /// <returns>the lowest VIP level that reaches the warehouse from anywhere; -1 if none does.</returns>
    public static int GetRemoteWarehouseEnabledVIPLevel() =>
        Enumerable.Range(0, Config.VIPLevelList.Count).Skip(1).FirstOrDefault(level => Config.VIPLevelList.Find(level) is { RemoteWarehouseEnabled: true }, -1);

    /// <summary>Offers the way to the variety shop to a hero who can't buy from afar.</summary>
    public void openVIPPopupAlert()
    {
        // Each alert is a fresh copy that its own buttons destroy; accepting destroys it inside
        // GoToVarietyMarket.
        var alert = Config.LoadBundleAsset<SceneObject>("gui_vip", "PopupAlert").Copy(TopCanvas);
        alert.Name = "PopupAlert";
        On(alert, "PopupBackground/ButtonApply", () => GoToVarietyMarket(alert));
        On(alert, "PopupBackground/ButtonCancel", () => alert.Destroy());
        On(alert, "PopupBackground/ButtonClose", () => alert.Destroy());
    }

    void GoToVarietyMarket(SceneObject alert)
    {
        // A dead hero gets a message and the alert stays open, because the method returns before
        // it is destroyed.
        if (HasHero(out var control) && control.Dead)
        {
            Tell("A02_TXT_167");
            return;
        }
        var location = Whereabouts.InScene;
        // From a region the hero teleports to town, and from most other places he leaves the
        // dungeon first. In town, in a party dungeon or with no place known, nothing is started
        // here.
        if (location == PlayerLocation.Region) TeleportTownDelay();
        else if (location is not (PlayerLocation.None or PlayerLocation.Town or PlayerLocation.PartyDungeon)) TellMode(mode => mode.DungeonExit());
        // Set on each path that gets past the check for death, even where no travel was started
        // above.
        GoesToVarietyMarket = true;
        alert.Destroy();
        CloseVipPopup();
    }

    /// <summary>
    /// Gives 0 without a hero, at level 0 and when the level has no row, so callers can add the
    /// result to a base amount unchecked.
    /// </summary>
    internal static int VipExtra(Func<VIPLevel, int> extra) => Hero is { VIPLevel: >= 1, MyVIPLevel: { } level } ? extra(level) : 0;

    public void ShowVipLevelUpEffect(int vipLevel)
    {
        const float seconds = 2;
        PlaySound("VIP_GRADEUP");
        var effect = Config.LoadBundleAsset<SceneObject>("gui_vip", "LevelUpEffect").Copy(TopCanvas);
        (effect.Name, effect.Need<Text>("TextVip").Content) = ("LevelUpEffect", Say("A23_TXT_001", vipLevel));
        // The effect isn't waited for: it is set to vanish after two seconds while the code goes
        // on.
        effect.Destroy(seconds);
        // Level 0 is no VIP level to report, and mayRepeat is false because a level is reached
        // only once.
        if (vipLevel >= 1) Config.SendOfferwallTracking($"Become VIP{vipLevel}", mayRepeat: false);
    }
}
