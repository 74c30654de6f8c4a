namespace Zererizoz.Wire;

/// <summary>Listens for clients and serves them, pumped like everything else.</summary>
public sealed class LinkServer : IDisposable
{
    /// <summary>This machine only, on a port that is free.</summary>
    public const string AnyLoopbackPort = "127.0.0.1:0";

    readonly List<LinkConnection> connections = [];
    readonly Func<LinkConnection, ILinkSession> open;
    readonly LinkSettings settings;
    readonly LinkPort port;

    /// <param name="open">makes the session of a client that has just connected.</param>
    public LinkServer(Func<LinkConnection, ILinkSession> open, LinkSettings settings = null, string address = AnyLoopbackPort)
    {
        // Queue warnings are for the player's end.
        this.settings = (settings ?? new()) with { WarningSize = int.MaxValue };
        this.open = open;
        port = this.settings.Network.Listen(address);
    }

    /// <summary>Where clients find it.</summary>
    public string Address => port.Address;

    /// <summary>Accepts, receives, delivers and sends. Called once a frame.</summary>
    public void Service()
    {
        while (port.Accept() is { } pipe) connections.Add(new(pipe, settings, open));
        for (int i = 0; i < connections.Count; i++) connections[i].Pump();
        connections.RemoveAll(connection => connection.IsGone && !connection.HasNews);
    }

    /// <summary>Says goodbye to every client and stops listening.</summary>
    public void Dispose()
    {
        port.Dispose();
        foreach (var connection in connections)
        {
            connection.Disconnect();
            connection.Pump();
            connection.Close();
        }
        connections.Clear();
    }
}
