using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Brings the hero into the town, and shows there who has won the last great battles.</summary>
public sealed class TownController : InGameController
{
    public TownController(Town view) : base(view)
    {
        Location = PlayerLocation.Town;
        AddHandlers(this);
        Arrive(Hero.InDungeonInfo);
        Hero.InDungeonInfo.Set(PlayerLocation.Town);
    }

    /// <summary>None in every other scene.</summary>
    public static new TownController Inst => InGameController.Inst as TownController;

    // --- Arrival ---

    /// <summary>Tells the server how the hero comes. At the beginning of play, and after a lost connection, the interface does it.</summary>
    void Arrive(InDungeonType from)
    {
        bool isFromField = from.Location.IsField();
        if (from.Location == PlayerLocation.None) return;
        if (from.DungeonId == 0)
        {
            if (Hero.Hp == 0) SendTownRevivalCommand();
            else if (Hero.Errand.Travel == Travel.Teleport) GoOnByTeleport();
            else if (isFromField) SendEnterTownByPortal();
        }
        else if (isFromField) return;
        // Who falls in a battle against other heroes is up again when it is over.
        else if (Hero.Hp == 0 && Config.ModeAt(from.Location) is not { IsBattle: true }) SendTownRevivalCommand();
        else SendEnterPrevPlaceCommand();
    }

    public override void LeaveFallen() { }

    public void SendTownRevivalCommand() => SendGenericCommand(new TownRevivalCommandBody());

    public void SendEnterTownByPortal() => SendGenericCommand(new EnterPortalCommandBody { portalId = PortalInto(TownNo.Eldermoor, TownNo.Refuge) });

    internal void ReceiveEnterPortal(EnterPortalResponseBody body)
    {
        ShowStatues(body.arenaStatue, body.guildBattlefieldStatue);
        ReceiveEnterPlayer(body.myAccountHero, body.accountHeroes, null, null);
    }

    internal void ReceiveTownRevival(TownRevivalResponseBody body)
    {
        ShowStatues(body.arenaStatue, body.guildBattlefieldStatue);
        ReceiveEnterPlayer(body.myAccountHero, body.accountHeroes, null, null);
    }

    // --- Statues of the winners ---

    const string Arena = "ArenaStatue", Guilds = "GuildBattlefieldStatue";

    public void ReceiveArenaStatueChange(SEBArenaStatueChangeEventBody body)
    {
        RemoveStatue(Arena);
        CreateArenaStatue(body.statue);
    }

    public void ReceiveGuildBattlefieldStatueChange(SEBGuildBattlefieldStatueChangeEventBody body)
    {
        RemoveStatue(Guilds);
        CreateGuildBattlefieldStatue(body.statue);
    }

    public override void CreateArenaStatue(PDArenaStatue arenaStatue)
    {
        if (arenaStatue == null) return;
        if (Config.ArenaStatue == null) Config.ArenaStatue = new(arenaStatue);
        else Config.ArenaStatue.Update(arenaStatue);
        PlaceStatue(Arena, "PvpWinnerPlatform", new(-11.8f, 3.21f, 15.78f), Config.ArenaStatue.Look);
    }

    public override void CreateGuildBattlefieldStatue(PDGuildBattlefieldStatue guildbattlefieldStatue)
    {
        var winner = guildbattlefieldStatue;
        if (winner == null) return;
        if (Config.GuildBattlefieldStatue == null) Config.GuildBattlefieldStatue = new(winner);
        else Config.GuildBattlefieldStatue.Update(winner);
        PlaceStatue(Guilds, "PvpWinnerPlatform_Guild", new(-17.53f, 4.01f, 8.63f), Config.GuildBattlefieldStatue.Look);
    }

    void RemoveStatue(string name)
    {
        var old = SceneObject.Named(name, _view.Object.Scene);
        if (old != null) old.Destroy();
    }

    /// <summary>Puts a hero's model, larger than life, in the place of an earlier winner's.</summary>
    void PlaceStatue(string name, string platformName, Vector3 position, HeroLook look)
    {
        RemoveStatue(name);
        var platform = SceneObject.Named(platformName, _view.Object.Scene);
        var template = App.Current.Resources?.Load<SceneObject>(OtherHero(look.ClassId));
        if (platform == null || template == null) return;

        var statue = template.Copy(platform.Position, platform.Rotation);
        statue.Get<NavigationAgent>().Enabled = false;
        statue.Get<CPlayerObject>().Destroy();
        (statue.Name, statue.Tag, statue.Layer) = (name, "Untagged", Layers.MapObject);
        (statue.Position, statue.LocalScale) = (position, new(1.5f));
        look.Dress(statue.Get<SwitchEquipment>());
    }

    // --- Called by name only ---

    public void ExitTownEvent()
    {
        Log.Info("Exit Town :: ");
        ResetObjects();
    }
}

// --- Messages ---

sealed class EnterPortalHandler(TownController town) : ArrivalHandler<EnterPortalResponseBody>(town, town.ReceiveEnterPortal);

sealed class TownRevivalHandler(TownController town) : ArrivalHandler<TownRevivalResponseBody>(town, town.ReceiveTownRevival);

sealed class ArenaStatueChangeEventHandler(TownController town) : ServerEventHandler<SEBArenaStatueChangeEventBody>(town.ReceiveArenaStatueChange);

sealed class GuildBattlefieldStatueChangeEventHandler(TownController town)
    : ServerEventHandler<SEBGuildBattlefieldStatueChangeEventBody>(town.ReceiveGuildBattlefieldStatueChange);
