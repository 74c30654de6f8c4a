using System.Net;
using System.Net.Sockets;
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz;

/// <summary>The realm as a process of its own, in which several games of this machine meet.</summary>
static class ServedRealm
{
    static readonly TimeSpan FrameLength = TimeSpan.FromSeconds(1 / 60.0);

    /// <summary>Serves until it is told to end, and saves its heroes then.</summary>
    public static int Run(Options options)
    {
        using var end = new ManualResetEventSlim();
        using var endRequests = new EndRequests(end.Set);
        using var realm = Open(options);
        if (realm == null) return 1;
        ServerFolder.ServeFrom(options.DataFolder, realm.Web.GateAddress);
        Console.WriteLine($"The realm is open until Ctrl+C. Play in it with: ./play --realm {realm.Web.GateAddress}");
        while (!end.Wait(FrameLength)) realm.Service();
        realm.CallOffFights();
        return 0;
    }

    static Realm Open(Options options)
    {
        try
        {
            return new(OwnRealm.OptionsFor(options.FindServerFolder(), options.Passphrase) with
            {
                Network = new TcpNetwork(), WebPort = options.ServedPort, LinkPort = options.ServedLinkPort, Log = Console.WriteLine,
                Seed = Random.Shared.Next(),
            });
        }
        catch (Exception e) when (e is HttpListenerException or SocketException)
        {
            Console.Error.WriteLine($"The realm can't open at port {options.ServedPort} and the next: {e.Message}");
            return null;
        }
    }
}
