using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>
/// What was asked and the server has not yet answered, equal commands included. Each is kept until its reply is there: replies
/// carry results, not the slot or the gear that they are about. The server answers equal commands in the order in which they
/// were sent.
/// </summary>
public sealed class UnansweredCommands
{
    /// <summary>A server that has gone on speaking for so long won't answer any more, and the player can ask again.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <param name="kept">what the reply will need.</param>
    /// <param name="link">that took it; null if there was none.</param>
    sealed class Sent(CommandBody command, object kept, LinkClient link, bool isOfWorld)
    {
        readonly TimeSpan heardBefore = link?.Heard ?? default;

        public ClientCommandName Name { get; } = command.Name;
        public object Kept { get; } = kept ?? command;
        public LinkClient Link { get; } = link;

        /// <summary>The player's last one when he asked for it, by its number.</summary>
        public int Press { get; set; }

        /// <summary>Answered, or gone with its link.</summary>
        public bool IsOver { get; set; }

        /// <summary>Whoever waited for it is gone, such as a scene.</summary>
        public bool IsForgotten { get; set; }

        /// <summary>The server has let the time pass in which it would have answered.</summary>
        public bool IsGivenUp => Link != null && Link.Heard - heardBefore >= Patience;

        public bool IsUnderWay => !IsOver && !IsGivenUp;

        /// <summary>The interface waits for it.</summary>
        public bool IsAwaited => !isOfWorld && !IsForgotten && IsUnderWay;

        public bool Asks(CommandBody other) => Body.SerializeRaw(command).AsSpan().SequenceEqual(Body.SerializeRaw(other));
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

    /// <summary>The interface's commands that are under way, in the order in which they were sent.</summary>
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
            if (sent.Name == name && sent.IsAwaited) return true;
        return false;
    }

    /// <summary>
    /// For commands that tell several settings of which the player changes one: the others are as he has set them last, whether the server has said so
    /// already or not.
    /// </summary>
    /// <typeparam name="T">of the command, or of what was kept in its place.</typeparam>
    /// <returns>the last one of that class which still awaits its reply; null if there is none.</returns>
    public T Last<T>() where T : class => all.FindLast(sent => sent.IsAwaited && sent.Kept is T)?.Kept as T;

    /// <summary>
    /// To be called before a command is sent. One press asks, and pays, once: a further one that asks for the same before the answer is there means the
    /// first, whichever button it is on. The button looks pressed until then.
    /// </summary>
    /// <param name="kept">what the reply will need, if that doesn't stand in the command.</param>
    /// <param name="isOfWorld">whoever asks what is under way doesn't hear of it.</param>
    /// <param name="isOnce">for what can be had once: it means the first also if another one of its kind was sent since, or if nobody has pressed.</param>
    /// <returns>whether the command has to be sent.</returns>
    public bool Add(CommandBody command, object kept = null, bool isOfWorld = false, bool isOnce = false)
    {
        var (ui, link) = (App.Current.Ui, OpenLink);
        bool IsOfItsKind(Sent sent) => sent.Name == command.Name && sent.Link == link && sent.IsUnderWay;
        var sent = isOnce ? all.Find(sent => IsOfItsKind(sent) && sent.Asks(command)) : ui.IsHandlingPress ? all.FindLast(IsOfItsKind) : null;
        bool isNew = sent?.Asks(command) != true;
        if (isNew) all.Add(sent = new(command, kept, link, isOfWorld));
        (sent.Press, sent.IsForgotten) = (ui.Presses, false);
        ui.LookPressedWhile(() => sent.IsUnderWay);
        return isNew;
    }

    static LinkClient OpenLink => PeerEngine.Instance.State == GameState.Connected ? PeerEngine.Instance.Peer : null;

    /// <summary>Nobody waits any longer. Replies that are still on their way find what was kept for them, and until then nothing is asked twice.</summary>
    public void Clear()
    {
        foreach (var sent in all)
        {
            sent.IsForgotten = true;
            sent.IsOver = sent.Link == null || sent.Link != OpenLink; // what a lost link took along is never answered
        }
        all.RemoveAll(sent => sent.IsOver);
    }

    /// <summary>A reply has come, to the first command that isn't given up. That one is under way until <see cref="EndReply"/>.</summary>
    public void BeginReply(ClientCommandName? name) =>
        answered = all.Where(sent => sent.Name == name && sent.Link == OpenLink).MinBy(sent => sent.IsGivenUp);

    public void EndReply()
    {
        answered?.IsOver = true;
        all.Remove(answered);
        answered = null;
    }
}
