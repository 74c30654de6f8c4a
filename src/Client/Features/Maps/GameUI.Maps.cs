using System.Numerics;

namespace Zererizoz.Client;

// The map window, the name of the place, and the quick ways to other places.
public sealed partial class GameUI
{
    /// <summary>How far before a place chosen on a map the hero stops.</summary>
    internal const float WalkStopDistance = 3;

    static readonly Window<PopupMapControl> MapWindow = new(MapViewUtil.Bundle, "PanelPopupMap");

    public PopupMapControl m_popMapCtrl => Find(MapWindow);

    /// <param name="isGetWay">the player wants to know where to get something.</param>
    public void OpenMapPopup(bool isGetWay) => Open(MapWindow, window =>
    {
        Log.Info("OpenMapPopup");
        window.Need<Toggle>("PopupBackground/Toggles/Toggle0").IsInteractable = InGameController.Inst is { IsField: true };
        (window.isGetWay, window.GetPlayerLocationName) = (isGetWay, GetPlayerLocationName);
        window.PlaySound.On(this, PlaySound);
        window.DisplayToastMessage.On(this, DisplayToastMessage);
        window.Teleport.On(this, Teleport);
        window.RequestClosePopup.On(this, CloseMapPopup);
    });

    public void CloseMapPopup() => Close(MapWindow);

    // --- Where the hero is ---

    public void SetContinent() => m_trnfPanelMinimap.Need<Text>("Image/Text").Content = GetPlayerLocationName();

    public string GetPlayerLocationName() => NameOf(InGameController.Inst.Location);

    public static string NameOf(PlayerLocation location)
    {
        return location switch
        {
            PlayerLocation.Dungeon or PlayerLocation.SkyDungeon => InGameController.Inst.DungeonName,
            PlayerLocation.ExpDungeon => Say("A07_NAME_036"),
            PlayerLocation.GoldDungeon => Say("A07_NAME_037"),
            PlayerLocation.CursedDock => Say("A07_NAME_035"),
            PlayerLocation.DararTomb => Say(Hero.IsAdvanced ? "A10_BTN_052" : "A10_NAME_003"),
            PlayerLocation.BossAnnihilation => Say("A10_NAME_004"),
            PlayerLocation.TradeShip => Say(Hero.IsAdvanced ? "A10_BTN_053" : "A10_NAME_002"),
            PlayerLocation.RedevevMine => Say("LOCATION_NAME_012"),
            PlayerLocation.FieldOfHonor => Say("A09_NAME_001"),
            PlayerLocation.Arena => Say("A10_NAME_005"),
            PlayerLocation.ActualTraining => Say("A10_NAME_015"),
            PlayerLocation.AbyssTower => Say("A28_TXT_003", Hero.AbyssTowerFloor + 1),
            PlayerLocation.GuildDungeon => Say("A27_TXT_176"),
            PlayerLocation.FallenCity => Say("A07_NAME_038"),
            PlayerLocation.SecretChamber => Say("A07_NAME_039"),
            PlayerLocation.TeamBattleField => Say("A10_TXT_190"),
            PlayerLocation.GuildBattleField => Say("A10_TXT_192"),
            PlayerLocation.TournamentArenaTrial or PlayerLocation.TournamentArenaFinal => Say("A10_NAME_019"),
            _ => Config.ContinentList.Find(Hero.ContinentId)?.Name,
        };
    }

    // --- Teleports ---

    public void Teleport(int nContinentId, Vector3 position, float fRotationY)
    {
        if (InGameController.Inst == null) return;
        CloseMapPopup();
        LeaveTrainingPopup();
        if (Hero.IsFlying) Tell("A02_TXT_122");
        else InGameController.Inst.Teleport(nContinentId, position, fRotationY);
    }

    /// <summary>Ends what the hero does by himself, and sends him to the town a second later.</summary>
    public void TeleportTownDelay(bool bShowVarietyMarket = false)
    {
        if (HasHero(out var control)) control.StopAuto(bShowVarietyMarket);
        CallLater(TeleportTown, 1);
    }

    /// <summary>A hero who may not teleport walks.</summary>
    public void TeleportTown()
    {
        var (hero, town) = (Hero, Config.ContinentList.Get(0));
        if (hero.CanTeleport) Teleport(town.ContinentId, town.StartPosition, hero.TeleportRotationY);
        else if (HasHero(out var control)) control.AutoMoveTarget(town.ContinentId, town.StartPosition, WalkStopDistance, false);
    }
}
