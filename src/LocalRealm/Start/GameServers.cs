using System.Net;

namespace Zererizoz.LocalRealm;

/// <summary>The list of game servers: one, in a group and a region of its own.</summary>
sealed class GameServers : Feature
{
    public const int TheServer = 1, Group = 1;
    const int Region = 1, ServiceCode = 6, Quiet = 1;
    const string Name = "Lantern";

    public override void Add(WebServers web)
    {
        web.Auth.Add("GameServers", _ => new
        {
            gameServerRegions = new[] { new { regionId = Region, name = "Eldermoor" } },
            gameServerGroups = new[]
            {
                new
                {
                    groupId = Group, name = "Lanterns", regionId = Region, serviceCode = ServiceCode, recommendServerAuto = true,
                    recommendServerConditionType = 1, isAccessRestriction = false, accessAllowed = true,
                },
            },
            gameServers = new[] { Server() },
        });
        web.Auth.Add("GameServerInfo", _ => new { gameServer = Server() });
    }

    object Server()
    {
        var link = IPEndPoint.Parse(Realm.LinkAddress);
        return new
        {
            virtualGameServerId = TheServer, gameServerId = TheServer, groupId = Group, name = Name, displayNo = 1,
            apiUrl = Realm.Web.GameAddress, proxyGameServerIp = $"{link.Address}", proxyGameServerPort = link.Port,
            isMaintenance = false, stateCode = Quiet, currentUserCount = Realm.Players.Count, recommendDisplayNo = 1, recommendable = true,
            timeZone = $"{Realm.Now:zzz}", openTime = Season.Always.From, heroCreateEnabled = true, beforehandCreateable = false,
            pkEnabled = true, isWorldcup = false, isTransUserEnabled = false,
        };
    }
}
