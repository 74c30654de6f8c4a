using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The commands of one web server. What a command gives back becomes the reply's JSON: an object with the reply's keys, null
/// for a reply without any, a <see cref="Refusal"/>, or a <see cref="WrittenReply"/>.
/// </summary>
public sealed class WebCommands(string server, Accounts accounts, RealmOptions options)
{
    const int Failed = 1, UnknownToken = 101;

    readonly Dictionary<string, Func<WebCommand, object>> commands = [];

    public bool Plays(string name) => commands.ContainsKey(name);

    public void Add(string name, Func<WebCommand, object> play) => commands.Add(name, play);

    /// <summary>Adds a command for those who have signed in: it comes with their access token.</summary>
    public void Add(string name, Func<WebCommand, Account, object> play) => Add(name, command =>
    {
        string token = command.TextOrNone("userAccessToken") ?? command.Text("accessToken");
        return accounts.SignedIn(token) is { } account
            ? play(command, account)
            : new Refusal(UnknownToken, "The access token isn't valid.");
    });

    /// <returns>the reply, and the command's name as far as there was one.</returns>
    internal (string Reply, string Name) Answer(string request)
    {
        string name = null;
        object answer;
        try
        {
            var command = new WebCommand(JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(request) ?? throw new BadCommandException("null"));
            name = command.Text("cmd");
            answer = commands.TryGetValue(name, out var play) ? play(command) : throw new BadCommandException("not played");
        }
        catch (Exception e) when (e is JsonException or BadCommandException)
        {
            options.Log($"realm: {server} refused {name ?? "a request"}: {e.Message}");
            answer = new Refusal(Failed, e.Message);
        }
        catch (Exception e)
        {
            options.Warn($"realm: {name} at {server} went wrong: {e}");
            answer = new Refusal(Failed, "The command went wrong.");
        }
        return (options.Mouthpiece.Reword(name, answer is WrittenReply written ? written.Json : Compose(answer).ToJsonString()), name);
    }

    internal static WrittenReply Write(object answer) => new(Compose(answer).ToJsonString());

    static JsonObject Compose(object answer)
    {
        if (answer is Refusal refusal) answer = new { result = refusal.Result, errMsg = refusal.Message ?? "" };
        var reply = (JsonObject)JsonSerializer.SerializeToNode(answer ?? new object());
        if (!reply.ContainsKey("result")) reply.Insert(0, "result", 0);
        return reply;
    }

    internal WebAnswer Answer(byte[] request) => WebAnswer.Text(Answer(Encoding.UTF8.GetString(request)).Reply);
}
