namespace Zererizoz.LocalRealm;

/// <summary>How heroes come into the town and the regions: at the beginning of play, through portals, from death or from a mode, and by teleport.</summary>
sealed class Arrivals : Feature
{
    const int Home = -1;

    /// <summary>Heroes arrive this far in front of a portal, so that they don't go through it again.</summary>
    const float InFront = 6;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<EnterPortalCommandBody, EnterPortalResponseBody>(EnterPortal);
        commands.Play<TownRevivalCommandBody, TownRevivalResponseBody>(ReviveInTown);
        commands.Play<EnterPrevPlaceCommandBody, EnterPrevPlaceResponseBody>(ReturnFromMode);
        commands.Play<TeleportOtherCommandBody, TeleportOtherResponseBody>(Teleport);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        entry.myAccountHero = HeroForms.Own(Realm.Data, player.Hero);
        var around = Realm.World.Enter(player).Surroundings;
        (entry.accountHeroes, entry.monsters, entry.dropObjects) = (around.Heroes, around.Monsters, around.Drops);
    }

    public override void OnLeft(Player player) => Realm.World.Leave(player);

    // --- Portals ---

    Reply<EnterPortalResponseBody> EnterPortal(Player player, EnterPortalCommandBody command)
    {
        var hero = player.Hero;
        // The refuge has no revival command: the client of a fallen hero asks for it through a portal.
        if (hero.Self.hp <= 0) BringHome(player);
        else if (Exit(command.portalId, hero.ContinentId) is { } exit && IsOpen(exit.continentId, hero)) Arrive(player, exit);
        else
        {
            // A client that names no portal may be in any scene. After the refusal it asks where its hero is, and goes there.
            if (command.portalId == Home) BringHome(player);
            return Refused;
        }

        var around = Realm.World.Find(player).Surroundings;
        var (arena, guilds) = Champions.Statues(Realm);
        return new EnterPortalResponseBody
        {
            myAccountHero = HeroForms.Own(Realm.Data, hero), accountHeroes = around.Heroes, monsters = around.Monsters, dropObjects = around.Drops,
            arenaStatue = arena, guildBattlefieldStatue = guilds,
        };
    }

    /// <returns>the portal on the other side; null if this one isn't here or leads nowhere.</returns>
    WPDPortal Exit(int portalId, int continentId)
    {
        var portals = Tables.portals;
        var portal = Array.Find(portals, portal => portal.portalId == portalId && portal.continentId == continentId);
        return portal == null ? null : Array.Find(portals, other => other.portalId == portal.linkedPortalId);
    }

    /// <summary>The regions open one by one as the story goes on.</summary>
    static bool IsOpen(int continentId, Hero hero) => Continents.All[continentId].Chapter <= hero.Self.lastCompletedMainChapterId;

    void Arrive(Player player, WPDPortal exit)
    {
        var middle = Continents.At(exit.continentId, 0, 0);
        double x = middle.x - exit.startXPosition, z = middle.z - exit.startZPosition, way = Math.Max(Math.Sqrt(x * x + z * z), 1);
        var position = new PDVector3((float)(exit.startXPosition + x / way * InFront), 0, (float)(exit.startZPosition + z / way * InFront));
        Realm.World.Enter(player, exit.continentId, position, Headings.Along((float)x, (float)z));
    }

    // --- Home: the town, or the refuge for those who have gone far ---

    void BringHome(Player player)
    {
        var hero = player.Hero;
        const int toRefuge = 3;
        int home = Tables.continents[hero.ContinentId].townRevivalContinentType == toRefuge ? Continents.Refuge : Continents.Town;
        Realm.World.LeaveRun(player); // after which he may lie in the field again
        if (hero.Self.hp <= 0) hero.Self.hp = HeroValues.MaxHp(Realm.Data, hero);
        var start = Tables.continents[home];
        Realm.World.Enter(player, home, new((float)start.startXPosition, 0, (float)start.startZPosition), 0);
    }

    Reply<TownRevivalResponseBody> ReviveInTown(Player player, TownRevivalCommandBody command)
    {
        BringHome(player);
        var (arena, guilds) = Champions.Statues(Realm);
        return new TownRevivalResponseBody
        {
            myAccountHero = HeroForms.Own(Realm.Data, player.Hero), accountHeroes = Realm.World.Find(player).Surroundings.Heroes,
            arenaStatue = arena, guildBattlefieldStatue = guilds,
        };
    }

    // --- Back from a mode, and by teleport ---

    /// <summary>Modes leave alone where and how a hero was before them. A hero who is still lying dead in one goes home.</summary>
    Reply<EnterPrevPlaceResponseBody> ReturnFromMode(Player player, EnterPrevPlaceCommandBody command)
    {
        var hero = player.Hero;
        if (Realm.World.Find(player) is { Member: not null, IsAlive: false }) BringHome(player);
        var around = Realm.World.Enter(player).Surroundings;
        var (arena, guilds) = Champions.Statues(Realm);
        return new EnterPrevPlaceResponseBody
        {
            continentId = hero.ContinentId, position = hero.Position, rotationY = hero.RotationY, hp = hero.Self.hp,
            accountHeroes = around.Heroes, monsters = around.Monsters, dropObjects = around.Drops, arenaStatue = arena, guildBattlefieldStatue = guilds,
        };
    }

    Reply<TeleportOtherResponseBody> Teleport(Player player, TeleportOtherCommandBody command)
    {
        if (player.Hero.Self.hp <= 0) return Refused;
        if (!Continents.Contains(command.continentId, command.position, command.rotationY) || !IsOpen(command.continentId, player.Hero)) return Refused;
        var around = Realm.World.Enter(player, command.continentId, command.position, command.rotationY).Surroundings;
        var (arena, guilds) = Champions.Statues(Realm);
        return new TeleportOtherResponseBody
        {
            myAccountHero = HeroForms.Own(Realm.Data, player.Hero), accountHeroes = around.Heroes, monsters = around.Monsters, dropObjects = around.Drops,
            arenaStatue = arena, guildBattlefieldStatue = guilds,
        };
    }
}
