namespace Zererizoz.Client;

/// <summary>
/// What was asked, kept until its reply is there: replies carry results, not the slot or the gear that they are about. The
/// server answers equal commands in the order in which they were sent.
/// </summary>
sealed class UnansweredCommands
{
    readonly Dictionary<short, Queue<object>> waiting = [];
    object link;

    /// <summary>A reply has come, and its handler has failed halfway: whoever waits for it would wait for ever.</summary>
    public readonly Signal BrokenOff = new();

    /// <summary>What was kept of the command whose reply is being handled; none if nothing was.</summary>
    public object Answered { get; private set; }

    public void Add(CommandBody command, object kept)
    {
        var engine = PeerEngine.Instance;
        if (engine.State != GameState.Connected) return;
        if (link != engine.Peer) waiting.Clear(); // what a lost link took along is never answered
        link = engine.Peer;
        short name = (short)command.Name;
        if (!waiting.TryGetValue(name, out var queue)) waiting[name] = queue = [];
        queue.Enqueue(kept);
    }

    public void OnReply(short name) =>
        Answered = waiting.TryGetValue(name, out var queue) && queue.TryDequeue(out object kept) ? kept : null;
}
