namespace Zererizoz.Client;

/// <summary>Fills a "Gauge" with so many of so many: <c>&lt;Gauge with="GaugeView" /&gt;</c>.</summary>
public sealed partial class GaugeView : Behaviour, IWakesFirst
{
    [Child("Fill")] public Image Fill;
    [Child("Text")] public Text Text;

    /// <param name="key">of its text, with {0} for the count and {1} for the goal.</param>
    public void Show(string key, long count, long goal) => Show(goal > 0 ? (float)count / goal : 0, Say(key, count, goal));

    public void Show(float share, string text) => (Fill.FillAmount, Text.Content) = (Math.Clamp(share, 0, 1), text);
}
