using System.Numerics;
using Zererizoz.Wire;

namespace Zererizoz.Client;

// Teleports, ways between scenes, and the ground that heroes can reach.
public partial class InGameController
{
    const float Degree = MathF.PI / 180;

    // --- Teleports ---

    /// <summary>Within a continent the hero jumps. To another one leads a change of scenes, whose new controller asks the server for the jump.</summary>
    public void Teleport(int continentId, Vector3 position, float rotationY)
    {
        if (!IsField) return;
        ChangeMonsterTarget();
        if (GameUI.HasHero(out var control)) control.StopAutoMoveResetPath();
        (Hero.Teleport, Hero.TeleportContinentID) = (true, continentId);
        (Hero.TeleportPosition, Hero.TeleportRotationY) = (position, rotationY);
        if (continentId == Hero.ContinentId) SendTeleportSame(position, rotationY);
        else Ui.Run(Ui.SceneChanger.LoadScene, FieldScene.Of(continentId));
    }

    public void SendTeleportSame(Vector3 position, float rotationY) =>
        SendGenericCommand(new TeleportSameCommandBody { position = position, rotationY = rotationY });

    public void SendTeleportOther(int continentId, Vector3 position, float rotationY) =>
        SendGenericCommand(new TeleportOtherCommandBody { continentId = continentId, position = position, rotationY = rotationY });

    /// <summary>The scene of the continent that the hero is sent to is there.</summary>
    protected void GoOnByTeleport() => SendTeleportOther(Hero.TeleportContinentID, Hero.TeleportPosition, Hero.TeleportRotationY);

    public void ReceiveTeleportSame(TeleportSameResponseBody body)
    {
        Ui.StartLoadingDisplay();
        Put(PlayerId, Hero.TeleportPosition, -1);
        ReceiveInterestTargetChagneEvent(body.addedAccountHeroes, body.addedDropObjects, body.addedMonsters,
            body.removedAccountHeroes, body.removedDropObjects, body.removedMonsters);
        GoOnFighting();
        Hero.Teleport = false;
        Ui.EndLoadingDisplay();
    }

    /// <summary>
    /// Automatic battle begins on arrival, where the game is set so. A hunter has come to fight in any case; nobody in a haven, and nobody who
    /// has been sent to a person or a portal: he would run away from there.
    /// </summary>
    protected static void GoOnFighting()
    {
        bool hunts = Hero.AutoDailyQuest || Hero.AutoSuppressionQuest;
        if (FieldScene.IsHaven(App.Current.Scenes.Active)) Hero.FightsAtOnce = false;
        else if (hunts || Config.GameConfig.AutoBattleBaseSetting && !IsBesideSomebody) Hero.FightsAtOnce = true;
    }

    static bool IsBesideSomebody
    {
        get
        {
            const float beside = 4;
            return Whereabouts.InScene.IsField() && Config.ContinentList.Find(Hero.TeleportContinentID) is { } land
                && (land.NpcList.Exists(npc => IsNear(npc.XPosition, npc.ZPosition))
                    || land.PortalList.Exists(portal => IsNear(portal.StartXPosition, portal.StartZPosition)));

            static bool IsNear(float x, float z) => Hero.TeleportPosition.SquaredAcross(new(x, 0, z)) < beside * beside;
        }
    }

    /// <summary>Somebody has jumped within this place, perhaps the player.</summary>
    public void HandleTeleportSameEvent(int accountHeroId, Vector3 position, float rotationY)
    {
        Ui.EndLoadingDisplay();
        Log.Info($"Teleported AccountId : {accountHeroId} Position : ({position.X.ToText()}, {position.Y.ToText()}, {position.Z.ToText()})");
        Put(accountHeroId, position, rotationY);
    }

    public void ResponseTeleportOther(TeleportOtherResponseBody response)
    {
        ReceiveEnterPlayer(response.myAccountHero, response.accountHeroes, response.monsters, response.dropObjects);
        ShowStatues(response.arenaStatue, response.guildBattlefieldStatue);
        GoOnFighting();
    }

    /// <summary>Replies bring the statues of the last winners along wherever the hero arrives. Only the town shows them.</summary>
    protected void ShowStatues(PDArenaStatue arenaStatue, PDGuildBattlefieldStatue guildBattlefieldStatue)
    {
        CreateArenaStatue(arenaStatue);
        CreateGuildBattlefieldStatue(guildBattlefieldStatue);
    }

    public virtual void CreateArenaStatue(PDArenaStatue arenaStatue) { }
    public virtual void CreateGuildBattlefieldStatue(PDGuildBattlefieldStatue guildbattlefieldStatue) { }

    // --- Back to the field ---

    /// <summary>Back to the town or region that the hero has left, after a mode that didn't let him in.</summary>
    public void MovePrevScene() => Ui.Run(Ui.SceneChanger.LoadScene, FieldScene.Of(Hero.LastFieldId));

    public void SendEnterPrevPlaceCommand() => SendGenericCommand(new EnterPrevPlaceCommandBody());

    public void ReceiveEnterPrevPlace(EnterPrevPlaceResponseBody body)
    {
        var own = Hero.MyAccountHero;
        Vector3 position = body.position;
        if (body.isFlying)
        {
            const float ahead = 5;
            position += new Vector3(MathF.Cos(body.rotationY * Degree), 0, MathF.Sin(body.rotationY * Degree)) * ahead;
            Hero.IsRiding = false;
            own.UpdateRiding(false);
        }
        Ui.PetRideButton.UpdateRidePetButton(own.IsRiding);
        own.UpdatePosition(position, body.rotationY);
        own.UpdateHeroHP(body.hp);
        own.UpdateFlying(body.isFlying);
        Hero.Hp = Hero.HpBar = body.hp;
        Hero.IsFlying = body.isFlying;
        Hero.SetFieldOfHonorWaitingTime(Config.FOH.WaitingTime);
        ReceiveEnterPlayer(own.ToPDAccountHero(), body.accountHeroes, body.monsters, body.dropObjects);
        ShowStatues(body.arenaStatue, body.guildBattlefieldStatue);
    }

    /// <summary>
    /// The server doesn't let the hero in where the game has gone. As after a lost connection, it is asked where he stands,
    /// and that scene is loaded.
    /// </summary>
    public void ReturnToWhereabouts()
    {
        Hero.Teleport = false;
        Hero.InDungeonInfo.Location = PlayerLocation.None;
        Requests.SendMyAccountHeroInfo();
    }

    /// <summary>The portal through which the hero leaves his continent for one of those; -1 if there is none.</summary>
    protected static int PortalInto(params int[] continentIds)
    {
        var goals = from id in continentIds
                    from portal in Config.ContinentList.Find(id)?.PortalList ?? []
                    select portal.PotalId;
        return Config.ContinentList.Find(Hero.ContinentId)?.PortalList.Find(portal => goals.Contains(portal.LinkedPotalId))?.PotalId ?? -1;
    }

    // --- The ground ---

    /// <summary>The place nearest to a destination on which a hero can stand, or fly in the air of a region.</summary>
    public Vector3 AdjustDestinationPoint(Vector3 destination, bool flying)
    {
        const float reach = 7.5f;
        bool inAir = flying && Location == PlayerLocation.Region;
        destination.Y = inAir ? MaxHeight : GetMapHeight(destination);
        return Navigation.Nearest(destination, out var found, reach, inAir ? NavigationAreas.Flightable : NavigationAreas.Walkable) ? found : destination;
    }

    static bool IsWay(Vector3 from, Vector3 to, NavigationAreas areas) => Navigation.Path(from, to, areas).State == PathState.Complete;

    public bool IsConnectedToAnyPortals(Vector3 position) =>
        IsField
        && Config.ContinentList.Find(Hero.ContinentId)?.PortalList.Exists(portal =>
            IsWay(position, new(portal.StartXPosition, portal.StartYPosition, portal.StartZPosition), NavigationAreas.Walkable)) == true;

    /// <summary>Puts a hero who stands where no way leads out in front of the nearest portal.</summary>
    public void AdjustHeroPositionToPortal(CPlayerObject playerObject)
    {
        const float inFront = 3;
        if (playerObject.Record.IsFlying)
        {
            Log.Info("Flying");
            playerObject.UpdateFlying(isFlying: true, isAnimated: false, tellsServer: true);
            return;
        }
        if (!IsField) return;
        var portals = SceneObject.Tagged("Portal", _view.Object.Scene);
        if (portals.Length == 0 || Array.Exists(portals, portal => IsWay(playerObject.Position, portal.Position, NavigationAreas.All))) return;
        var nearest = portals.MinBy(portal => Vector3.DistanceSquared(portal.Position, playerObject.Position));
        playerObject.SetPositionByForce(nearest.Position + nearest.Forward * inFront, -1);
        if (playerObject.Control != null) SendPlayerMovement(PlayerId, playerObject.Position, playerObject.Object.Angles.Y, tellsServer: true);
    }
}

// --- Messages ---

sealed class TeleportSameHandler(InGameController scene)
    : ReplyHandler<TeleportSameResponseBody>(scene.ReceiveTeleportSame, refused: _ => Hero.Teleport = false, log: Silent);

sealed class TeleportSameEventHandler(InGameController scene)
    : ServerEventHandler<SEBTeleportSameEventBody>(body => scene.HandleTeleportSameEvent(body.accountHeroId, body.position, body.rotationY));

/// <summary>The reply to a hero's arrival in a scene. It counts as soon as it has a body; without one the hero is somewhere else.</summary>
/// <param name="refused">for an arrival that can be refused with a body, too.</param>
abstract class ArrivalHandler<TBody>(InGameController scene, Action<TBody> arrived, Action<int> refused = null)
    : AnyReplyHandler<TBody>(arrived, withoutBody: _ => scene.ReturnToWhereabouts(), refused: refused) where TBody : ResponseBody, new();

sealed class TeleportOtherHandler(InGameController scene)
    : ArrivalHandler<TeleportOtherResponseBody>(scene, scene.ResponseTeleportOther, refused: _ => scene.ReturnToWhereabouts());

sealed class EnterPrevPlaceHandler(InGameController scene) : ArrivalHandler<EnterPrevPlaceResponseBody>(scene, scene.ReceiveEnterPrevPlace);
