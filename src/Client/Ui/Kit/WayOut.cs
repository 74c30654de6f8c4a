namespace Zererizoz.Client;

/// <summary>
/// Marks the button by which the player leaves a window, a card or a question. The back key presses it, so that it closes what a
/// click would close, and asks what a click would ask.
/// </summary>
public sealed partial class WayOut : Behaviour
{
    [Child(".")] Button button;

    /// <summary>Presses the way out of whatever lies in front.</summary>
    /// <returns>false if the player sees none.</returns>
    public static bool TakeFrontmost()
    {
        var backToFront = new[] { Ui.MainCanvas, Ui.TopCanvas }.SelectMany(canvas => canvas.GetInChildren<WayOut>());
        var frontmost = backToFront.Reverse().FirstOrDefault(way => way.button.IsWithinReach);
        if (frontmost == null) return false;
        App.Current.Ui.Clicked.Raise(frontmost.button.Object);
        frontmost.button.Press();
        return true;
    }

    /// <summary>Something dims all of the world, such as a question that the player must answer.</summary>
    public static bool IsWorldCovered
    {
        get
        {
            var screen = Ui.MainCanvas.Rectangle;
            return App.Current.Ui.Hits(screen.ToScreen(screen.Area.Center)).Any(graphic =>
                graphic.Color.A > 0 && graphic.Object.Rectangle is var ground && ground.Width >= screen.Width && ground.Height >= screen.Height);
        }
    }
}
