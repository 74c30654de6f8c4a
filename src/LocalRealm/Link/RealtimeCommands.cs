using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>How far a player must be for a command.</summary>
public enum Standing { Connected, SignedIn, InPlay }

/// <summary>
/// The commands that the realm plays. All others are refused: the game copies balances out of replies, so that a success
/// full of zeros would empty the purse.
/// </summary>
public sealed class RealtimeCommands(RealmOptions options)
{
    internal const short Refused = 1;

    delegate (short Code, LinkParameters Reply) Answer(Player player, LinkMessage operation);

    readonly Dictionary<ClientCommandName, (Standing Needs, Answer Answer)> commands = [];
    readonly Dictionary<ClientEventName, Action<Player, LinkMessage>> events = [];

    /// <summary>A command has come, whatever the answer will be.</summary>
    public event Action<Player, ClientCommandName> Taken;

    /// <summary>Lets a test answer in the realm's place. A command for which it has neither a body nor a refusal is played.</summary>
    internal Func<ClientCommandName, Reply<ResponseBody>> Instead { get; set; }

    public bool Plays(ClientCommandName name) => commands.ContainsKey(name);

    /// <summary>Plays a command. The two bodies tell which one.</summary>
    public void Play<TRequest, TReply>(Func<Player, TRequest, Reply<TReply>> play, Standing needs = Standing.InPlay)
        where TRequest : CommandBody, new() where TReply : ResponseBody, new()
    {
        var name = new TRequest().Name;
        if (new TReply().Name != name) throw new ArgumentException($"{typeof(TReply).Name} is no answer to {name}");
        commands.Add(name, (needs, (player, operation) =>
        {
            var request = Envelope.CommandBody<TRequest>(operation);
            options.Mouthpiece.Understand(request);
            var reply = play(player, request);
            return (reply.Code, Envelope.Reply(name, reply.Body == null ? null : options.Mouthpiece.Reword(reply.Body)));
        }));
    }

    /// <summary>Hears what players in play report without waiting for an answer. Events that nobody hears are dropped.</summary>
    public void Hear<TEvent>(Action<Player, TEvent> hear) where TEvent : CEBClientEventBody, new() =>
        events.Add(new TEvent().Name, (player, report) => hear(player, Envelope.EventBody<TEvent>(report)));

    internal void Take(Player player, LinkMessage operation)
    {
        if (Envelope.NameOf(operation) is not { } number) options.Log($"realm: {player} sent operation {operation.Code} without a name");
        else if (operation.Code == Envelope.CommandOperation) Command(player, operation, (ClientCommandName)number);
        else if (operation.Code == Envelope.EventOperation) Event(player, (ClientEventName)number, operation);
        else options.Log($"realm: {player} sent the unknown operation {operation.Code}");
    }

    void Command(Player player, LinkMessage operation, ClientCommandName name)
    {
        Taken?.Invoke(player, name);
        var (code, reply) = Answered(player, name, operation);
        options.Mouthpiece.Answer(player, operation, reply, code);
    }

    (short Code, LinkParameters Reply) Answered(Player player, ClientCommandName name, LinkMessage operation)
    {
        if (Instead?.Invoke(name) is { } answer and not { Body: null, Code: 0 }) return (answer.Code, Envelope.Reply(name, answer.Body));
        if (!commands.TryGetValue(name, out var command)) return Refuse(player, name, "isn't played");
        if (player.Standing < command.Needs) return Refuse(player, name, $"needs a player who is {command.Needs}");
        try
        {
            return command.Answer(player, operation);
        }
        catch (CodecException e)
        {
            return Refuse(player, name, $"has a body that can't be read: {e.Message}");
        }
        catch (Exception e)
        {
            options.Warn($"realm: {name} of {player} went wrong: {e}");
            return (Refused, Envelope.Reply(name));
        }
    }

    (short, LinkParameters) Refuse(Player player, ClientCommandName name, string why)
    {
        options.Log($"realm: refused {player}: {name} {why}");
        return (Refused, Envelope.Reply(name));
    }

    void Event(Player player, ClientEventName name, LinkMessage report)
    {
        if (player.Standing < Standing.InPlay || !events.TryGetValue(name, out var hear)) return;
        try
        {
            hear(player, report);
        }
        catch (CodecException e)
        {
            options.Log($"realm: {name} of {player} has a body that can't be read: {e.Message}");
        }
        catch (Exception e)
        {
            options.Warn($"realm: {name} of {player} went wrong: {e}");
        }
    }
}
