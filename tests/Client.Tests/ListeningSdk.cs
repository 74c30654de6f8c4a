using System.Text.Json.Nodes;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>Stands between the game and its device, keeps what is asked, and can refuse it.</summary>
sealed class ListeningSdk(IDeviceSdk device) : IDeviceSdk
{
    readonly Queue<Action> refusals = [];
    long lastRefusal;

    /// <summary>The names of the commands so far.</summary>
    public List<string> Commands { get; } = [];

    /// <summary>The commands that are refused, with the result of each.</summary>
    public Dictionary<string, int> Results { get; } = [];

    public static ListeningSdk Join(App app)
    {
        var connection = app.Part<ConnectionSettings>();
        var listener = new ListeningSdk(connection.DeviceSdk);
        connection.DeviceSdk = listener;
        app.Each(Phase.Input, listener.Refuse);
        return listener;
    }

    public long Request(string request, string objectName, string methodName)
    {
        string command = (string)JsonNode.Parse(request)["cmd"];
        Commands.Add(command);
        if (!Results.TryGetValue(command, out int result)) return device.Request(request, objectName, methodName);
        var answer = new JsonObject { ["asyncToken"] = --lastRefusal, ["content"] = $$"""{"result":{{result}}}""" };
        refusals.Enqueue(() => SceneObject.SendTo(objectName, methodName, answer.ToJsonString()));
        return lastRefusal;
    }

    void Refuse()
    {
        while (refusals.TryDequeue(out var refuse)) refuse();
    }
}
