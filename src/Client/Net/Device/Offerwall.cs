namespace Zererizoz.Client;

/// <summary>
/// The service that lets players earn diamonds with the offers of other companies. On a desktop it has no offers, so it
/// only takes part: it connects, listens, and answers that there is nothing to show. All answers come in a later frame.
/// </summary>
public sealed class Offerwall
{
    readonly Queue<(long Frame, Action Tell)> answers = new();

    public Offerwall() => App.Current.Each(Phase.Input, Answer);

    public bool IsConnected { get; private set; }

    /// <summary>Whether placements find something to show.</summary>
    public bool HasOffers { get; set; }

    public event Action Connected;
    public event Action<OfferwallPlacement> ContentReady, ContentDismissed, RequestFailed;

    public void Connect(string key) => Later(() =>
    {
        IsConnected = true;
        Connected?.Invoke();
    });

    /// <param name="groups">by which the service chooses its offers.</param>
    /// <param name="answered">called with whether the service knows the player now.</param>
    public void SetUser(string id, int level, IEnumerable<string> groups, Action<bool> answered)
    {
        Log.Info($"Offerwall: user {id}, level {level}, groups {string.Join(", ", groups)}");
        Later(() => answered(true));
    }

    public void SetLevel(int level) => Log.Info($"Offerwall: level {level}");
    public void TrackEvent(string name, int value) => Log.Info($"Offerwall: {name} {value}");
    public void TrackPurchase(string storeDetails) => Log.Info($"Offerwall: purchase {storeDetails}");

    internal void Request(OfferwallPlacement placement) => Later(() =>
    {
        placement.IsContentReady = HasOffers;
        (HasOffers ? ContentReady : RequestFailed)?.Invoke(placement);
    });

    internal void Show(OfferwallPlacement placement) => Later(() =>
    {
        placement.IsContentReady = false;
        ContentDismissed?.Invoke(placement);
    });

    void Later(Action tell) => answers.Enqueue((Clock.FrameCount, tell));

    void Answer()
    {
        while (answers.TryPeek(out var answer) && answer.Frame < Clock.FrameCount) answers.Dequeue().Tell();
    }
}

/// <summary>A place in the game where offers are shown.</summary>
public sealed class OfferwallPlacement(string name)
{
    public string Name => name;
    public bool IsContentReady { get; internal set; }

    public void RequestContent() => App.Current.Part<Offerwall>().Request(this);
    public void Show() => App.Current.Part<Offerwall>().Show(this);
}
