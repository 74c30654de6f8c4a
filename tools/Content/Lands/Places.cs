using System.Globalization;
using System.Numerics;
using Zererizoz.LocalRealm;

namespace Zererizoz.Content;

/// <summary>What the realm's game data has in a continent, in the world's coordinates: the land is made to fit.</summary>
sealed class Places
{
    static readonly Lazy<GameData> data = new(() => new(DateTimeOffset.UnixEpoch, []));

    public sealed record Place(int Id, Vector3 At);

    public Places(int continentId)
    {
        var tables = data.Value.Tables;
        var continent = tables.continents.First(c => c.continentId == continentId);
        Id = continentId;
        Center = Continents.MiddleOf(continentId);
        Radius = Continents.RadiusOf(continentId);
        Start = new((float)continent.startXPosition, 0, (float)continent.startZPosition);
        Portals = [.. from p in tables.portals where p.continentId == continentId select At(p.portalId, p.startXPosition, 0, p.startZPosition)];
        AirPortals = [.. from p in tables.linkPlaces where p.continentId == continentId select At(p.placeId, p.xPosition, p.yPosition, p.zPosition)];
        People = [.. from n in tables.npcs where n.continentId == continentId select At(n.npcId, n.xPosition, 0, n.zPosition)];
        if (tables.npcBuffMaster is { } sister && sister.continentId == continentId) People.Add(At(3, sister.xPosition, 0, sister.zPosition));
        Herds = [.. (from m in tables.continentMonsterPositions where m.continentId == continentId
            select At(m.monsterCharacterId, m.xPosition, 0, m.zPosition)).Distinct()];
    }

    /// <summary>An enclosed place is told by its plan alone.</summary>
    public Places(string scene, LandPlan plan)
    {
        Id = scene.Sum(letter => letter);
        Radius = plan.Rooms.Max(room => MathF.Max(MathF.Abs(room.At.X), MathF.Abs(room.At.Y)) + MathF.Max(room.Half.X, room.Half.Y));
        Rooms = [.. plan.Rooms.Select((room, i) => At(i, room.At.X, plan.Level, room.At.Y))];
        Start = Rooms[0].At;
    }

    static Place At(int id, double x, double y, double z) => new(id, new((float)x, (float)y, (float)z));

    /// <summary>Scenes are called "Town", "Region_01" and so on.</summary>
    public static int IdOf(string scene) => scene == "Town" ? 0 : int.Parse(scene.AsSpan(scene.IndexOf('_') + 1), CultureInfo.InvariantCulture);

    public int Id { get; }
    public Vector2 Center { get; }
    public float Radius { get; }
    public Vector3 Start { get; }
    public List<Place> Portals { get; } = [];
    public List<Place> AirPortals { get; } = [];
    public List<Place> People { get; } = [];
    public List<Place> Herds { get; } = [];
    public List<Place> Rooms { get; } = [];

    public IEnumerable<Vector3> All => Portals.Concat(People).Concat(Herds).Concat(Rooms).Select(place => place.At).Prepend(Start);

    /// <summary>Changes whenever a land would have to be made anew.</summary>
    public static string Everything => string.Join(' ', Continents.Ids.Select(id => new Places(id)).SelectMany(p =>
        p.Portals.Concat(p.AirPortals).Concat(p.People).Concat(p.Herds).Select(place => $"{place}").Append($"{p.Center} {p.Radius} {p.Start}")));
}
