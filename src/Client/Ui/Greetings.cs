namespace Zererizoz.Client;

/// <param name="Open">shows nothing if there is nothing to tell.</param>
/// <param name="Window">that it opens; null for one that only the player closes.</param>
internal readonly record struct Greeting(Action Open, FeatureWindow Window = null);

/// <summary>
/// The windows that greet a hero on his entry. They come one after the other, each as soon as the player can be spoken to, and again if anything but he
/// has closed it.
/// </summary>
public sealed class Greetings
{
    readonly List<Greeting> due = [];

    /// <summary>What the last entry has left to tell is told anew.</summary>
    internal void Begin(IEnumerable<Greeting> greetings)
    {
        due.Clear();
        due.AddRange(greetings);
    }

    /// <summary>It comes after the others, unless it is due already.</summary>
    internal void Add(Greeting greeting)
    {
        if (!due.Contains(greeting)) due.Add(greeting);
    }

    /// <summary>A window of the player's own must not be lost, and comes before all others if anything but he closes it.</summary>
    internal void KeepOpen(Greeting greeting)
    {
        End(greeting.Window);
        due.Insert(0, greeting);
    }

    public void GoOnWhenFree()
    {
        if (due.Count == 0 || !Ui.CanBeSpokenTo) return;
        var next = due[0];
        next.Open();
        if (next.Window == null || !Ui.IsOpen(next.Window)) due.Remove(next);
    }

    /// <summary>The player has closed that window.</summary>
    internal void End(FeatureWindow window) => due.RemoveAll(greeting => greeting.Window == window);
}
