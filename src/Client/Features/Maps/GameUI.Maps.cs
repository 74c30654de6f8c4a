using System.Numerics;

namespace Zererizoz.Client;

// The map window, the name of the place, and the quick ways to other places.
public sealed partial class GameUI
{
    /// <summary>How far before a place chosen on a map the hero stops.</summary>
    internal const float WalkStopDistance = 3;

    static readonly Window<PopupMapControl> MapWindow = new(MapViewUtil.Bundle, "PanelPopupMap");

    public PopupMapControl MapPopup => Find(MapWindow);

    /// <param name="isGetWay">the player wants to know where to get something.</param>
    public void OpenMapPopup(bool isGetWay) => Open(MapWindow, window =>
    {
        Log.Info("OpenMapPopup");
        window.Need<Toggle>("PopupBackground/Toggles/Toggle0").IsInteractable = InGameController.Inst is { IsField: true };
        (window.isGetWay, window.GetPlayerLocationName) = (isGetWay, GetPlayerLocationName);
        window.DisplayToastMessage.On(this, DisplayToastMessage);
        window.Teleport.On(this, Teleport);
        window.RequestClosePopup.On(this, CloseMapPopup);
    });

    public void CloseMapPopup() => Close(MapWindow);

    // --- Where the hero is ---

    public void SetContinent() => minimapPanel.Need<Text>("Image/Text").Content = GetPlayerLocationName();

    public string GetPlayerLocationName() => NameOf(Whereabouts.InScene);

    public static string NameOf(PlayerLocation location) => Config.ModeAt(location)?.Name ?? Config.ContinentList.Find(Hero.ContinentId)?.Name;

    // --- Teleports ---

    public void Teleport(int continentId, Vector3 position, float rotationY)
    {
        if (InGameController.Inst == null) return;
        CloseMapPopup();
        OnCloseTrainingPopup();
        if (!HasHero(out var control) || control.RefusesOrders() || RefusesTeleport()) return;
        control.LayDownWeapons();
        InGameController.Inst.Teleport(continentId, position, rotationY);
    }

    /// <summary>Tells a flier to land first.</summary>
    internal bool RefusesTeleport()
    {
        if (Hero.IsFlying) Tell("A02_TXT_122");
        return Hero.IsFlying;
    }

    /// <summary>Ends what the hero does by himself, and sends him to the town a second later, unless he is told otherwise meanwhile.</summary>
    public void TeleportTownDelay(bool goesToVarietyMarket = false)
    {
        if (!HasHero(out var control) || control.RefusesOrders() || Hero.CanTeleport && RefusesTeleport()) return;
        control.LayDownWeapons(goesToVarietyMarket);
        control.Later(Wait.Seconds(1), TeleportTown);
    }

    /// <summary>A hero who may not teleport walks.</summary>
    public void TeleportTown()
    {
        var (hero, town) = (Hero, Config.ContinentList.Get(0));
        if (hero.CanTeleport) InGameController.Inst.Teleport(town.ContinentId, town.StartPosition, hero.TeleportRotationY);
        else if (HasHero(out var control)) control.AutoMoveTarget(town.ContinentId, town.StartPosition, WalkStopDistance, false);
    }
}
