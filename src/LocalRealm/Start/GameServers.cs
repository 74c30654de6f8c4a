using System.Net;

namespace Zererizoz.LocalRealm;

/// <summary>The list of game servers, in one group and one region. Both lead into the same world; each has heroes of its own.</summary>
sealed class GameServers : Feature
{
    public const int ForBeginners = 1, ForVeterans = 2, Group = 1;
    const int Region = 1, ServiceCode = 6, Quiet = 1;

    static readonly Words GroupName = ("Lanterns", "등불"), Beginners = ("Lantern", "등불"), Veterans = ("Veterans", "베테랑");

    public override void Add(WebServers web)
    {
        web.Auth.Add("GameServers", _ => new
        {
            gameServerRegions = new[] { new { regionId = Region, name = Name(Continents.All[Continents.Town].Name) } },
            gameServerGroups = new[]
            {
                new
                {
                    groupId = Group, name = Name(GroupName), regionId = Region, serviceCode = ServiceCode, recommendServerAuto = true,
                    recommendServerConditionType = 1, isAccessRestriction = false, accessAllowed = true,
                },
            },
            gameServers = new[] { Server(ForBeginners), Server(ForVeterans) },
        });
        web.Auth.Add("GameServerInfo", command => new { gameServer = Server(Known(command.Number("gameServerId"))) });
    }

    string Name(Words name) => name.In(Realm.Options.PlayersLanguage());

    public static int Known(int id) => id == ForVeterans ? ForVeterans : ForBeginners;

    object Server(int id)
    {
        var link = IPEndPoint.Parse(Realm.LinkAddress);
        return new
        {
            virtualGameServerId = id, gameServerId = id, groupId = Group, displayNo = id,
            name = Name(id == ForVeterans ? Veterans : Beginners),
            apiUrl = Realm.Web.GameAddress, proxyGameServerIp = $"{link.Address}", proxyGameServerPort = link.Port,
            isMaintenance = false, stateCode = Quiet, currentUserCount = Realm.Players.Count, recommendDisplayNo = id, recommendable = id == ForBeginners,
            timeZone = $"UTC{Realm.Now:zzz}", openTime = Attendance.OpenTime(Realm), heroCreateEnabled = true, beforehandCreateable = false,
            pkEnabled = true, isWorldcup = Realm.PromotesOn(id), isTransUserEnabled = false,
        };
    }
}
