namespace Zererizoz.Client;

// --- Called by name only ---

/// <summary>A game server as the publisher lists it.</summary>
public sealed class RirarovevServer(
    string id, string server, string zoneid, string name, string addr, string port, string vers, string md5,
    int status, int best, string info, string role, string userdata)
{
    public string Id { get; set; } = id;
    public string Server { get; set; } = server;
    public string Zoneid { get; set; } = zoneid;
    public string Name { get; set; } = name;
    public string Addr { get; set; } = addr;
    public string Port { get; set; } = port;
    public string Vers { get; set; } = vers;
    public string Md5 { get; set; } = md5;
    public int Status { get; set; } = status;
    public int Best { get; set; } = best;
    public string Info { get; set; } = info;
    public string Role { get; set; } = role;
    public string Userdata { get; set; } = userdata;

    public string State => Status switch
    {
        0 => Config.Dic["A01_TXT_017"],
        1 => Config.Dic["A01_TXT_019"],
        2 => Config.Dic["A01_TXT_063"],
        3 => Config.Dic["A01_TXT_064"],
        _ => "",
    };

    /// <summary>Takes the news of this server, and none of another one.</summary>
    public void Update(
        string id, string server, string zoneid, string name, string addr, string port, string vers, string md5,
        int status, int best, string info, string role, string userdata)
    {
        if (id != Id) return;
        (Server, Zoneid, Name, Addr, Port, Vers, Md5) = (server, zoneid, name, addr, port, vers, md5);
        (Status, Best, Info, Role, Userdata) = (status, best, info, role, userdata);
    }
}
