using System.Diagnostics;

namespace Zererizoz.Content;

static class Program
{
    const string Help = """
        Usage: dotnet run --project tools/Content [--] [CONTENT OUTPUT]
        Builds each folder of CONTENT (content) into a bundle in OUTPUT (artifacts/content); only what changed is built anew.
        """;

    static int Main(string[] arguments)
    {
        if (arguments.Length is not (0 or 2))
        {
            Console.Error.WriteLine(Help);
            return 2;
        }
        var (content, output) = arguments.Length == 2 ? (arguments[0], arguments[1]) : ("content", Path.Combine("artifacts", "content"));
        if (!Directory.Exists(content))
        {
            Console.Error.WriteLine($"There is no folder {Path.GetFullPath(content)}.\n{Help}");
            return 2;
        }
        var watch = Stopwatch.StartNew();
        var builder = new ContentBuilder(content, output);
        builder.Build();
        foreach (string mistake in builder.Mistakes) Console.Error.WriteLine(mistake);
        if (builder.BuiltCount > 0) Console.WriteLine($"Content: {builder.BuiltCount} bundles built in {watch.Elapsed.TotalSeconds:0.0} s");
        return 0;
    }
}
