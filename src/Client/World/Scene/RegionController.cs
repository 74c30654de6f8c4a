namespace Zererizoz.Client;

/// <summary>Brings the hero into a region.</summary>
public sealed class RegionController : InGameController
{
    public RegionController(Region view) : base(view)
    {
        Location = PlayerLocation.Region;
        AddHandlers(this);
        Arrive(Whereabouts.ByServer);
        Hero.InDungeonInfo.Set(PlayerLocation.Region);
    }

    /// <summary>None in every other scene.</summary>
    public static new RegionController Inst => InGameController.Inst as RegionController;

    /// <summary>Tells the server how the hero comes. At the beginning of play, and after a lost connection, the interface does it.</summary>
    void Arrive(PlayerLocation from)
    {
        if (from == PlayerLocation.None) return;
        if (!from.IsField()) SendEnterPrevPlaceCommand();
        else if (Hero.Errand.Travel == Travel.Teleport) GoOnByTeleport();
        else SendHeroPortalEnterCommand();
    }

    public void SendHeroPortalEnterCommand()
    {
        int portalId = PortalInto(FieldScene.ContinentOf(_view.Object.Scene));
        Log.Info($"SendHeroPortalEnterCommand :: {portalId}");
        SendGenericCommand(new EnterPortalCommandBody { portalId = portalId });
    }

    internal void ReceiveEnterPortal(EnterPortalResponseBody body) =>
        ReceiveEnterPlayer(body.myAccountHero, body.accountHeroes, body.monsters, body.dropObjects);
}

// --- Messages ---

sealed class EnterRegionPortalHandler(RegionController region) : ArrivalHandler<EnterPortalResponseBody>(region, region.ReceiveEnterPortal);
