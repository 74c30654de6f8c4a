using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>
/// What the interface has asked and the server has not yet answered, equal commands included. Each is kept until its reply is
/// there: replies carry results, not the slot or the gear that they are about. The server answers equal commands in the order
/// in which they were sent.
/// </summary>
public sealed class UnansweredCommands
{
    /// <param name="Kept">what the reply will need.</param>
    /// <param name="Link">that took it; null if there was none.</param>
    /// <param name="Press">the player's last one when it was sent, by its number.</param>
    sealed record Sent(ClientCommandName Name, object Kept, LinkClient Link, int Press)
    {
        public bool IsAwaited { get; set; } = true;
    }

    readonly List<Sent> all = [];
    Sent answered;

    /// <summary>A reply has come, and its handler has failed halfway: whoever waits for it would wait for ever.</summary>
    public readonly Signal BrokenOff = new();

    /// <summary>What was kept of the command whose reply is being handled; none if nothing was.</summary>
    public object Answered => answered?.Kept;

    /// <summary>Since the command whose reply is being handled was sent, the player has pressed something else.</summary>
    public bool IsOvertaken => answered != null && answered.Press != App.Current.Ui.Presses;

    /// <summary>The same has been asked anew meanwhile, and the reply to that is still to come.</summary>
    public bool IsAskedAnew => all.Exists(sent => sent != answered && sent.IsAwaited && sent.Name == answered?.Name);

    /// <summary>The commands that somebody waits for, in the order in which they were sent.</summary>
    public IEnumerable<ClientCommandName> Names => from sent in all where sent.IsAwaited select sent.Name;

    public int Count => Names.Count();

    public bool IsAny
    {
        get
        {
            // Asked in every frame, so without a query.
            foreach (var sent in all)
                if (sent.IsAwaited) return true;
            return false;
        }
    }

    public bool Contains(ClientCommandName name)
    {
        // Asked in every frame, so without a query.
        foreach (var sent in all)
            if (sent.IsAwaited && sent.Name == name) return true;
        return false;
    }

    /// <summary>
    /// For commands that tell several settings of which the player changes one: the others are as he has set them last, whether the server has said so
    /// already or not.
    /// </summary>
    /// <returns>the last command of that class which still awaits its reply; null if there is none.</returns>
    public TCommand Last<TCommand>() where TCommand : CommandBody => all.FindLast(sent => sent.IsAwaited && sent.Kept is TCommand)?.Kept as TCommand;

    /// <param name="kept">what the reply will need, if that doesn't stand in the command.</param>
    public void Add(CommandBody command, object kept = null) => all.Add(new(command.Name, kept ?? command, OpenLink, App.Current.Ui.Presses));

    static LinkClient OpenLink => PeerEngine.Instance.State == GameState.Connected ? PeerEngine.Instance.Peer : null;

    /// <summary>Nobody waits any longer. Replies that are still on their way find what was kept for them.</summary>
    public void Clear()
    {
        all.RemoveAll(sent => sent.Link == null || sent.Link != OpenLink); // what a lost link took along is never answered
        foreach (var sent in all) sent.IsAwaited = false;
    }

    /// <summary>A reply has come. Its command is under way until <see cref="EndReply"/>.</summary>
    public void BeginReply(ClientCommandName? name) => answered = all.Find(sent => sent.Name == name && sent.Link == OpenLink);

    public void EndReply()
    {
        all.Remove(answered);
        answered = null;
    }
}
