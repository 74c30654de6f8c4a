namespace Zererizoz.Client;

/// <summary>Seconds that are left, in a text that is written anew only when they change.</summary>
sealed class CountdownText(Text text, Func<int, string> write)
{
    int shown = -1;

    public void Show(float secondsLeft)
    {
        int whole = (int)secondsLeft;
        if (whole == shown) return;
        shown = whole;
        text.Content = write(whole);
    }
}
