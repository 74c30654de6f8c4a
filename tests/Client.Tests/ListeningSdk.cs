using System.Text.Json.Nodes;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>Stands between the game and its device, and keeps what is asked.</summary>
sealed class ListeningSdk(IDeviceSdk device) : IDeviceSdk
{
    /// <summary>The names of the commands so far.</summary>
    public List<string> Commands { get; } = [];

    public static ListeningSdk Join(App app)
    {
        var connection = app.Part<ConnectionSettings>();
        var listener = new ListeningSdk(connection.DeviceSdk);
        connection.DeviceSdk = listener;
        return listener;
    }

    public long Request(string request, string objectName, string methodName)
    {
        Commands.Add((string)JsonNode.Parse(request)["cmd"]);
        return device.Request(request, objectName, methodName);
    }
}
