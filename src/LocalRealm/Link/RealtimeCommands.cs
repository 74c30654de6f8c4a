using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>How far a player must be for a command.</summary>
public enum Standing { Connected, SignedIn, InPlay }

/// <summary>
/// The commands that the realm plays. All others are refused: the game copies balances out of replies, so that a success
/// full of zeros would empty the purse.
/// </summary>
public sealed class RealtimeCommands(Action<string> log, Action<string> warn)
{
    const byte Name = 0, EventBody = 1, CommandBodyKey = 2;
    const byte CommandOperation = 0, EventOperation = 1;
    internal const short Refused = 1;

    delegate (short Code, byte[] Body) Answer(Player player, byte[] request);

    readonly Dictionary<ClientCommandName, (Standing Needs, Answer Answer)> commands = [];
    readonly Dictionary<ClientEventName, Action<Player, byte[]>> events = [];

    /// <summary>A command has come, whatever the answer will be.</summary>
    public event Action<Player, ClientCommandName> Taken;

    /// <summary>Lets a test answer in the realm's place. A command for which it has no body is played.</summary>
    internal Func<ClientCommandName, ResponseBody> Instead { get; set; }

    /// <summary>Lets a test put other words into the realm's mouth.</summary>
    internal Func<ResponseBody, ResponseBody> Retold { get; set; } = reply => reply;

    public bool Plays(ClientCommandName name) => commands.ContainsKey(name);

    /// <summary>Plays a command. The two bodies tell which one.</summary>
    public void Play<TRequest, TReply>(Func<Player, TRequest, Reply<TReply>> play, Standing needs = Standing.InPlay)
        where TRequest : CommandBody, new() where TReply : ResponseBody, new()
    {
        var name = new TRequest().Name;
        if (new TReply().Name != name) throw new ArgumentException($"{typeof(TReply).Name} is no answer to {name}");
        commands.Add(name, (needs, (player, request) =>
        {
            var reply = play(player, Read<TRequest>(request));
            return (reply.Code, reply.Body == null ? [] : Retold(reply.Body).Serialize());
        }));
    }

    /// <summary>Hears what players in play report without waiting for an answer. Events that nobody hears are dropped.</summary>
    public void Hear<TEvent>(Action<Player, TEvent> hear) where TEvent : CEBClientEventBody, new() =>
        events.Add(new TEvent().Name, (player, body) => hear(player, Read<TEvent>(body)));

    static T Read<T>(byte[] bytes) where T : Body, new()
    {
        var body = new T();
        body.Deserialize(bytes);
        return body;
    }

    internal void Take(Player player, LinkMessage operation)
    {
        var values = operation.Parameters;
        if (values[Name].AsInt16 is not { } number) log($"realm: {player} sent operation {operation.Code} without a name");
        else if (operation.Code == CommandOperation) Command(player, operation, (ClientCommandName)number);
        else if (operation.Code == EventOperation) Event(player, (ClientEventName)number, values[EventBody].AsBytes ?? []);
        else log($"realm: {player} sent the unknown operation {operation.Code}");
    }

    void Command(Player player, LinkMessage operation, ClientCommandName name)
    {
        Taken?.Invoke(player, name);
        var (code, body) = Answered(player, name, operation.Parameters[CommandBodyKey].AsBytes ?? []);
        player.Connection.Respond(operation, new() { [Name] = (short)name, [CommandBodyKey] = body }, code);
    }

    (short Code, byte[] Body) Answered(Player player, ClientCommandName name, byte[] request)
    {
        if (Instead?.Invoke(name) is { } body) return (0, body.Serialize());
        if (!commands.TryGetValue(name, out var command)) return Refuse(player, name, "isn't played");
        if (player.Standing < command.Needs) return Refuse(player, name, $"needs a player who is {command.Needs}");
        try
        {
            return command.Answer(player, request);
        }
        catch (CodecException e)
        {
            return Refuse(player, name, $"has a body that can't be read: {e.Message}");
        }
        catch (Exception e)
        {
            warn($"realm: {name} of {player} went wrong: {e}");
            return (Refused, []);
        }
    }

    (short, byte[]) Refuse(Player player, ClientCommandName name, string why)
    {
        log($"realm: refused {player}: {name} {why}");
        return (Refused, []);
    }

    void Event(Player player, ClientEventName name, byte[] body)
    {
        if (player.Standing < Standing.InPlay || !events.TryGetValue(name, out var hear)) return;
        try
        {
            hear(player, body);
        }
        catch (CodecException e)
        {
            log($"realm: {name} of {player} has a body that can't be read: {e.Message}");
        }
        catch (Exception e)
        {
            warn($"realm: {name} of {player} went wrong: {e}");
        }
    }
}
