using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

namespace Zererizoz;

static class Program
{
    static int Main(string[] arguments)
    {
        if (!Options.TryRead(arguments, out var options, out string message))
        {
            Console.Error.WriteLine(message);
            return 2;
        }
        if (options.WantsHelp)
        {
            Console.WriteLine(Options.Help);
            return 0;
        }
        using var app = new App();
        app.Logged += (kind, text) => (kind == LogKind.Info ? Console.Out : Console.Error).WriteLine(text);
        app.Display.IsFullScreen = options.IsFullScreen;
        if (options.Shown == null) Demo.Start(app);
        else Showcase.Show(app, options.Shown);
        return Window.Run(app, options.ForWindow());
    }
}
