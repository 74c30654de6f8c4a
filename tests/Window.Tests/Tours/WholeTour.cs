namespace Zererizoz.WindowTests;

/// <summary>The other tours are its chapters, so it passes only after them: <c>./test window --filter Tour</c>.</summary>
public sealed class WholeTour
{
    [Theory, InBothLanguages]
    public void Every_window_page_and_mode_is_in_a_picture(string language)
    {
        string[] missing = [.. Album.Of(language).Missing];
        Assert.True(missing.Length == 0, $"No tour of this run has looked at:\n{string.Join('\n', missing)}");
    }
}
