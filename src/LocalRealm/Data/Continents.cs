/*
 * Holds the geography of the realm as fixed tables and turns them into rows of game data:
 * continents, regions, characters, portals, locations, link places and blessings. Offsets in the
 * tables are counted from a continent's middle, and At makes a world position of them. Fill is the
 * way in: it adds the continents' names, builds rows with Row, Portal and DungeonGate, then hands
 * over to FillPlaces and FillBlessings. MiddleOf, RadiusOf, HasSky, Contains and Gates answer
 * questions from the same tables and change nothing. A continent's id is also its index in All,
 * and the lookups rest on that.
 */
using System.Numerics;
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The world: the town, continent 0, and ten regions, of which the eighth is a refuge for those who have come far. Places are
/// given from the middle of a continent, which is the middle of its map picture.
/// </summary>
public static class Continents
{
    /// <summary>
    /// Both serve as indexes into All, as in At(Town, ...), so they have to agree with the ids of
    /// their rows there.
    /// </summary>
    public const int Town = TownNo.Eldermoor, Refuge = TownNo.Refuge;

    /// <summary>Heroes can strike each other from there on.</summary>
    public const int FirstLawless = 6;

    /// <summary>Half the width of the ground on which heroes walk.</summary>
    public const float TownRadius = 60, RegionRadius = 110;

    /// <summary>How high heroes fly.</summary>
    public const float Sky = 20;

    /// <summary>
    /// The bound on height in Contains, above and below zero. The strict comparisons there also
    /// turn away NaN and infinity in a position, which is why only the rotation needs its own check
    /// for being finite.
    /// </summary>
    const float HighestPlace = 500;

    /// <summary>
    /// Ids of the link places that FillPlaces writes; they number the PLACE_NAME texts too. Within
    /// this class a bare Arena means this 4, not LocationNo.Arena.
    /// </summary>
    public const int Tomb = 1, TradeShip = 2, BossAnnihilation = 3, Arena = 4;

    /// <summary>
    /// X and Z are the continent's middle in world coordinates, to which At adds an offset. Chapter
    /// ends up in enterRequiredMainChapterId.
    /// </summary>
    internal sealed record Land(int Id, Words Name, float X, float Z, int MinLevel, int MaxLevel, int Chapter);

    /// <summary>
    /// Rows must stay in order of id and without a gap, because At, MiddleOf and Contains look up
    /// All[continentId] directly; a row out of place would lend its position to another continent.
    /// The length counts as well: the LOCATION_NAME keys of the modes begin at All.Length + 1, so a
    /// new row moves them all.
    /// </summary>
    internal static readonly Land[] All =
    [
        new(0, ("Eldermoor", "엘더무어"), 8, 10, 1, 500, 0),
        new(1, ("Meadow of Mornings", "아침의 초원"), 290, 290, 1, 15, 0),
        new(2, ("Whispering Woods", "속삭이는 숲"), 244, 244, 12, 32, 1),
        new(3, ("Amber Canyon", "호박 협곡"), 225, 193, 28, 52, 2),
        new(4, ("Drowned Coast", "잠긴 해안"), 240, 240, 48, 76, 3),
        new(5, ("Frostbell Heights", "서리종 고원"), 250, 233, 70, 100, 3),
        new(6, ("Ashen Wastes", "잿빛 황무지"), 250, 248, 100, 180, 3),
        new(7, ("Glass Desert", "유리 사막"), 83, -2, 170, 260, 3),
        new(8, ("Lantern Refuge", "등불 피난처"), 9, 10, 100, 500, 3),
        new(9, ("Hollow Moon", "텅 빈 달"), 310, 250, 250, 360, 3),
        new(10, ("Crown of Storms", "폭풍의 왕관"), 358, 283, 330, 500, 3),
    ];

    public static IEnumerable<int> Ids => All.Select(land => land.Id);
    /// <summary>
    /// The Y of the vector carries the world's Z. An id outside All throws, so it has to be a known
    /// one.
    /// </summary>
    public static Vector2 MiddleOf(int continentId) => new(All[continentId].X, All[continentId].Z);
    /// <summary>
    /// The gates in Ways keep within these radii: at most 56 of 60 from the middle in the town, and
    /// about 97 of 110 in a region. A new gate has to do the same to be within reach.
    /// </summary>
    public static float RadiusOf(int continentId) => continentId is Town or Refuge ? TownRadius : RegionRadius;

    /// <summary>Whether heroes may fly there: not in the town or the refuge.</summary>
    internal static bool HasSky(int continentId) => continentId is not (Town or Refuge);

    /// <summary>
    /// Gives a point on the ground, y being 0. At(Town, 36, 36) is (44, 0, 46), since Eldermoor's
    /// middle is (8, 10). Where height matters the caller sets it, as FillPlaces does.
    /// </summary>
    internal static PDVector3 At(int continentId, float x, float z) => new(All[continentId].X + x, 0, All[continentId].Z + z);

    /// <summary>Whether somebody can be there. What clients tell may be anything.</summary>
    internal static bool Contains(int continentId, PDVector3 position, float rotationY) =>
        (uint)continentId < (uint)All.Length && float.IsFinite(rotationY) && MathF.Abs(position.y) < HighestPlace
        && MathF.Abs(position.x - All[continentId].X) < RegionRadius && MathF.Abs(position.z - All[continentId].Z) < RegionRadius;

    /// <summary>
    /// X and Z are offsets from the continent's middle. Id numbers the NPC_NAME and NPC_DESC texts
    /// as well, so it has to be unique across all continents, not just within one.
    /// </summary>
    internal readonly record struct Npc(int Id, int Continent, Words Name, Words Description, float X, float Z);

    /// <summary>
    /// Id 3 is taken: FillBlessings adds NPC_NAME and NPC_DESC texts under that number for the
    /// sister who blesses, so a character with id 3 here would clash with her.
    /// </summary>
    internal static readonly Npc[] Npcs =
    [
        new(1, 0, ("Mayor Oswin", "시장 오스윈"), ("Keeps the town's books, and its worries.", "마을의 장부와 걱정을 맡고 있습니다."), 0, 22),
        new(2, 0, ("Mirelle", "미렐"), ("Sells luck by the draw.", "운을 뽑기로 팝니다."), 18, 14),
        new(4, 0, ("Smith Borga", "대장장이 보르가"), ("No blade leaves her forge blunt.", "그녀의 대장간에서 무딘 칼은 나오지 않습니다."), -13, 17),
        new(5, 0, ("Keeper Tam", "창고지기 탐"), ("Forgets names, never a chest.", "이름은 잊어도 상자는 잊지 않습니다."), -27, -10),
        new(6, 0, ("Captain Ysolde", "대장 이졸데"), ("Commands the guard at the north gate.", "북문 경비대를 지휘합니다."), 4, 44),
        new(11, 1, ("Shepherd Lio", "양치기 리오"), ("Counts his sheep, and comes out one short.", "양을 세지만 늘 한 마리가 모자랍니다."), 12, -6),
        new(12, 1, ("Scout Nessa", "정찰병 네사"), ("Sees more from a tree than others from a tower.", "탑보다 나무 위에서 더 많은 것을 봅니다."), -22, 0),
        new(21, 2, ("Herbalist Odo", "약초꾼 오도"), ("Talks to plants. Some answer.", "식물에게 말을 겁니다. 가끔은 대답도 듣습니다."), -16, 2),
        new(22, 2, ("Hunter Brisa", "사냥꾼 브리사"), ("Tracks what she would rather not find.", "찾고 싶지 않은 것을 쫓습니다."), 30, 0),
        new(31, 3, ("Digger Halvar", "광부 할바르"), ("Dug too deep, twice.", "너무 깊이 판 적이 두 번 있습니다."), -8, 8),
        new(32, 3, ("Scholar Inari", "학자 이나리"), ("Reads what the canyon's builders wrote.", "협곡을 지은 이들의 글을 읽습니다."), 2, -56),
        new(41, 4, ("Ferryman Cole", "뱃사공 콜"), ("The last boat is his.", "마지막 배의 주인입니다."), 72, -10),
        new(42, 4, ("Netmender Pia", "그물장이 피아"), ("Mends nets, and whatever comes up in them.", "그물도, 그물에 걸려 온 것도 고칩니다."), 8, 6),
        new(51, 5, ("Bellkeeper Una", "종지기 우나"), ("Rings when the frost moves.", "서리가 움직이면 종을 울립니다."), 70, 10),
        new(52, 5, ("Tuner Wick", "조율사 윅"), ("Has perfect pitch, and suffers for it.", "절대 음감 때문에 늘 괴롭습니다."), 6, 8),
        new(61, 6, ("Founder Ketta", "주조공 케타"), ("The last of her trade. She casts spoons.", "마지막 종 주조공. 지금은 숟가락을 만듭니다."), 8, 8),
        new(71, 7, ("Glassreader Imri", "유리 읽는 임리"), ("Tells the past, which pays less than the future.", "과거를 점칩니다. 미래보다 벌이가 못합니다."), -8, 8),
        new(81, 8, ("Warden Sael", "파수꾼 사엘"), ("Lit the first lantern.", "첫 등불을 밝혔습니다."), 0, 20),
        new(82, 8, ("Trader Quill", "상인 퀼"), ("Buys stories, sells supplies.", "이야기를 사고 물자를 팝니다."), 16, 6),
        new(91, 9, ("Listener Noll", "듣는 이 놀"), ("Came for the quiet, thirty years ago.", "삼십 년 전에 고요를 찾아 왔습니다."), 8, 8),
        new(95, 10, ("Stormwatcher Thora", "폭풍지기 토라"), ("Counts the seconds after lightning. Still.", "번개가 친 뒤 초를 셉니다. 아직도."), -8, 8),
    ];

    /// <summary>Ways between two continents, and where each begins.</summary>
    static readonly (int From, float FromX, float FromZ, int To, float ToX, float ToZ)[] Ways =
    [
        (0, 0, 56, 1, 0, -95), (0, 52, 10, 2, -95, 0), (0, -52, 10, 4, 95, 0), (0, 0, -52, 8, 0, 52), (2, 95, 20, 3, -95, 0),
        (4, -95, 20, 5, 95, 0), (8, 0, -52, 6, 0, 95), (6, 0, -95, 7, 0, 95), (7, 0, -95, 9, 0, 95), (9, 0, -95, 10, 0, 95),
    ];

    /// <summary>The positions of a continent's gates, from its middle.</summary>
    internal static IEnumerable<(float X, float Z)> Gates(int continentId) =>
    [
        .. from way in Ways where way.From == continentId select (way.FromX, way.FromZ),
        .. from way in Ways where way.To == continentId select (way.ToX, way.ToZ),
    ];

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        // The rows made from here on spell these keys out by hand, as CONTINENT_NAME_ and four
        // digits, for example CONTINENT_NAME_0003. Prefix and width have to stay alike in the
        // regions below, Row, Portal and FillPlaces.
        foreach (var land in All) texts.Add("CONTINENT_NAME", land.Id, land.Name);
        data.continents = [.. from land in All select Row(land)];
        // One region covers each continent and shares its id. It starts at the continent's middle,
        // unlike the continent's own row, whose start is chosen in Row.
        data.regions = [.. from land in All
                           select new WPDRegion
                           {
                               regionId = land.Id, continentId = land.Id, nameKey = $"CONTINENT_NAME_{land.Id:0000}",
                               startXPosition = land.X, startZPosition = land.Z,
                           }];
        // texts.Add yields the key that goes into the row, so names and descriptions are
        // registered while the rows are built. The collection expression runs the query on the
        // spot, so they are all in before Fill goes on.
        data.npcs = [.. from npc in Npcs
                        let at = At(npc.Continent, npc.X, npc.Z)
                        select new WPDNpc
                        {
                            npcId = npc.Id, continentId = npc.Continent, nameKey = texts.Add("NPC_NAME", npc.Id, npc.Name),
                            descriptionKey = texts.Add("NPC_DESC", npc.Id, npc.Description),
                            xPosition = at.x, yPosition = at.y, zPosition = at.z, yRotation = 180,
                        }];
        // Added under its whole key, because DungeonGate refers to it by that key and the gate has
        // no continent to be named after.
        texts.Add("PORTAL_NAME_0000", ("Dungeon Gate", "던전 관문"));
        // Each way becomes two portals that link to each other. Way i gets the ids 2i + 1 and 2i +
        // 2: the way from 2 to 3 has index 4, so portal 9 stands in continent 2 and portal 10 in
        // continent 3. Ids thus follow from the order of Ways, and a way inserted in the middle
        // renumbers those after it. Ten ways use up 1 to 20; a fiftieth would reach the dungeon
        // gate's 100.
        data.portals = [.. Ways.SelectMany((way, i) => new[]
        {
            Portal(i * 2 + 1, way.From, way.FromX, way.FromZ, i * 2 + 2, way.To),
            Portal(i * 2 + 2, way.To, way.ToX, way.ToZ, i * 2 + 1, way.From),
        }), DungeonGate()];
        FillPlaces(data, texts);
        FillBlessings(data, texts);
    }

    static WPDContinent Row(Land land)
    {
        bool isSafe = land.Id is Town or Refuge;
        // In the town and the refuge heroes start 10 below the middle in Z, which in Eldermoor is
        // (8, 0). Monsters is asked only about the other lands.
        var (startX, startZ) = isSafe ? (0, -10) : Monsters.OutlookOf(land.Id);
        var start = At(land.Id, startX, startZ);
        // For the town and the refuge this is (0, 0), so their spawn position comes out 8 below
        // the middle, in a row whose bossMonsterId is 0.
        var (bossX, bossZ) = isSafe ? default : Monsters.BossLairOf(land.Id);
        var beforeBoss = At(land.Id, bossX, bossZ - 8); // who is brought there sees him, since his camera looks north
        // continentType is 1 for the town, 3 for the refuge and 2 for the rest; the town is tested
        // first, since isSafe holds for both. townRevivalContinentType uses the same numbers: the
        // town's 1 up to region 5, the refuge's 3 from region 6 on. The refuge's id 8 lies above
        // FirstLawless, so pkEnabled has to leave it out, and 6, 7, 9 and 10 remain.
        // recommendPower is reckoned from the highest level of the land, not the lowest.
        return new()
        {
            continentId = land.Id, continentType = land.Id == Town ? 1 : isSafe ? 3 : 2, nameKey = $"CONTINENT_NAME_{land.Id:0000}",
            startXPosition = start.x, startZPosition = start.z, enterRequiredMainChapterId = land.Chapter, locationId = land.Id + 1,
            minLevel = land.MinLevel, maxLevel = land.MaxLevel, townRevivalContinentType = land.Id > 5 ? 3 : 1,
            bossMonsterId = isSafe ? 0 : Monsters.BossOf(land.Id), spawnXPosition = beforeBoss.x, spawnZPosition = beforeBoss.z, bossMoveRadius = 25,
            recommendPower = Classes.UsualPower(land.MaxLevel), bossTargetingInterval = 5, pkEnabled = land.Id >= FirstLawless && !isSafe,
            essenceExchangeResetUnOwnDia = 30,
        };
    }

    /// <summary>
    /// Takes its name from the continent to which it leads, not from the one in which it stands.
    /// The linked id is that of the portal at the other end, which Fill works out from the same
    /// index.
    /// </summary>
    static WPDPortal Portal(int id, int continentId, float x, float z, int linked, int leadsTo)
    {
        var at = At(continentId, x, z);
        return new()
        {
            portalId = id, nameKey = $"CONTINENT_NAME_{leadsTo:0000}", continentId = continentId, startXPosition = at.x,
            startZPosition = at.z, linkedPortalId = linked,
        };
    }

    /// <summary>This portal leads nowhere: the client opens the list of dungeons.</summary>
    static WPDPortal DungeonGate()
    {
        var at = At(Town, 36, 36);
        // The id is kept apart from those counted up from Ways. As this gate is not in Ways, Gates
        // does not return it, and linkedPortalId keeps its default.
        return new() { portalId = 100, nameKey = "PORTAL_NAME_0000", continentId = Town, startXPosition = at.x, startZPosition = at.z };
    }

    /// <summary>Places of play that are no continent.</summary>
    internal static readonly (int Id, Words Name)[] Modes =
    [
        (LocationNo.Mine, ("Redevev Mine", "레데베브 광산")), // The first, because the mine's map asks for its name by key.
        (LocationNo.StoryDungeon, ("Story Dungeon", "스토리 던전")), (LocationNo.DailyDungeon, ("Daily Dungeon", "일일 던전")),
        (LocationNo.PartyDungeon, ("Party Dungeon", "파티 던전")),
        (LocationNo.Mission, ("Special Mission", "특수 임무")), (LocationNo.FieldOfHonor, ("Field of Honor", "명예의 전장")),
        (LocationNo.AbyssTower, ("Abyss Tower", "심연의 탑")), (LocationNo.Arena, ("Arena", "투기장")), (LocationNo.CoralIsland, ("Coral Island", "산호섬")),
        (LocationNo.GuildDungeon, ("Guild Dungeon", "길드 던전")), (LocationNo.Battlefield, ("Battlefield", "전장")),
        (LocationNo.SkyDungeon, ("Sky Dungeon", "천공 던전")),
    ];

    static void FillPlaces(WPDGameDatas data, Texts texts)
    {
        // Continents take the locations 1 to 11, their id plus one, and Row has to reckon alike.
        // Modes bring their own ids from LocationNo, but their text keys go by position: after
        // eleven continents the first mode gets LOCATION_NAME_012 and the twelfth
        // LOCATION_NAME_023. Reordering Modes therefore changes keys, though not ids.
        data.locations =
        [
            .. from land in All
               select new WPDLocation { locationId = land.Id + 1, nameKey = $"CONTINENT_NAME_{land.Id:0000}", moneyBuffEnabled = true },
            .. Modes.Select((mode, i) => new WPDLocation
            {
                locationId = mode.Id, nameKey = texts.Add($"LOCATION_NAME_{All.Length + 1 + i:000}", mode.Name),
                moneyBuffEnabled = mode.Id is not (106 or 108 or 111),
            }),
        ];
        (int Id, int Continent, float X, float Z, int Location, Words Name)[] places =
        [
            (Tomb, 3, 60, -30, 104, ("Darar's Tomb", "다라르의 무덤")), (TradeShip, 4, -20, 85, 104, ("Trade Ship", "무역선")),
            (BossAnnihilation, 5, 60, 40, 104, ("Boss Annihilation", "우두머리 토벌")), (Arena, 2, -20, 80, 108, ("Arena", "투기장")),
        ];
        // At puts a place on the ground, so its height is replaced by Sky. The four places lie in
        // continents 2 to 5, where HasSky holds.
        data.linkPlaces =
        [
            .. from place in places
               let at = At(place.Continent, place.X, place.Z)
               select new WPDLinkPlace
               {
                   placeId = place.Id, continentId = place.Continent,
                   nameKey = texts.Add("PLACE_NAME", place.Id, place.Name),
                   xPosition = at.x, yPosition = Sky, zPosition = at.z, locationId = place.Location,
               },
        ];
    }

    static void FillBlessings(WPDGameDatas data, Texts texts)
    {
        var at = At(Town, 22, -6);
        // She is no row of Npcs and goes into npcBuffMaster alone, standing at (30, 4) in the
        // world.
        data.npcBuffMaster = new()
        {
            nameKey = texts.Add("NPC_NAME", 3, ("Sister Ailin", "수녀 아일린")),
            descriptionKey = texts.Add("NPC_DESC", 3, ("Blesses all who pay their respects.", "경의를 표하는 모든 이를 축복합니다.")),
            continentId = Town, xPosition = at.x, yPosition = at.y, zPosition = at.z, yRotation = 270, duration = 1800,
            requiredGold = 1_000,
        };
        // The client knows a picture for each of these three skills.
        (int Skill, int[] Attributes, double Value)[] blessings =
        [
            (15, [PhysicalOffenseAmp, MagicalOffenseAmp], 300),
            (10, [Critical], 300), (5, [PhysicalDefenseAmp, MagicalDefenseAmp], 500),
        ];
        // buffId is the position in blessings plus one. The attributes below are numbered in the
        // same way, and only that joins the two tables.
        data.npcBuffs = [.. blessings.Select((blessing, i) => new WPDNpcBuff
        {
            buffId = i + 1, masterySkillId = blessing.Skill, masterySkillLevel = 1,
        })];
        // One row for each attribute, with the full value in each and not a share of it: buff 1
        // has two rows of 300, buff 2 one of 300 and buff 3 two of 500, which makes five.
        data.npcBuffAttrs = [.. blessings.SelectMany((blessing, i) => blessing.Attributes.Select(attribute => new WPDNpcBuffAttr
        {
            buffId = i + 1, attrId = attribute, value = blessing.Value,
        }))];
    }
}
