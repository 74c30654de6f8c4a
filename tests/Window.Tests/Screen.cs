using SDL;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]

namespace Zererizoz.WindowTests;

/// <summary>Opens a real window on a picture, for as long as a test looks at it.</summary>
static class Screen
{
    /// <summary>Paints passes and returns what the window showed.</summary>
    public static Texture Show(params Pass[] passes)
    {
        Texture shown = null;
        using var app = new App();
        app.Each(Phase.Draw, () =>
        {
            foreach (var pass in passes) app.Picture.Add(pass);
        });
        Run(app, Look);
        return shown;

        IEnumerable<int> Look(DesktopWindow window)
        {
            yield return 1;
            shown = window.ReadPicture();
        }
    }

    /// <param name="isLive">frames last as long as they do; else they all last the same and come one after the other.</param>
    public static void Run(App app, Func<DesktopWindow, IEnumerable<int>> script, bool isLive = false, int height = 360) =>
        Assert.Equal(0, DesktopWindow.Run(app, new() { Width = 640, Height = height, FrameLength = isLive ? null : 1 / 60f, Script = script }));

    /// <summary>The window that is open, for what only the desktop does with it.</summary>
    public static unsafe SDL_Window* Window => SDL3.SDL_GetWindows()[0];

    /// <summary>The colour at a point with its origin at the lower left.</summary>
    public static Color At(this Texture picture, int x, int y)
    {
        int i = ((picture.Height - 1 - y) * picture.Width + x) * 4;
        return new(picture.Pixels[i], picture.Pixels[i + 1], picture.Pixels[i + 2]);
    }
}
