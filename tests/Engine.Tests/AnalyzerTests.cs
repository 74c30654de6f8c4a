using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Xunit;
using Zererizoz.Generators;

namespace Zererizoz.Engine.Tests;

public sealed class AnalyzerTests
{
    /// <summary>Lines marked with "no" take a destroyed object for alive, so they must not compile.</summary>
    const string Source = """
        using Zererizoz.Engine;
        class Holder { public SceneObject Held; public string Text; public SceneObject Look() => null; }
        class Game
        {
            SceneObject o; Behaviour b; Holder h; SceneObject[] list;
            void Play<T>(T any, T[] more) where T : Component
            {
                _ = o == null || b != null;
                _ = h?.Text ?? "";
                _ = list is null || h is { Text: null } || h is { } known;
                _ = (object)o is null;
                _ = b is Behaviour || b.Get<Behaviour>() is { } other || h?.Look() is { } seen;
                o?.Destroy();            // no
                _ = o ?? o;              // no
                o ??= o;                 // no
                _ = b is null;           // no
                _ = b is not null;       // no
                _ = o is { };            // no
                _ = o is { } x;          // no
                _ = any is null;         // no
                _ = h is { Held: null }; // no
                _ = h?.Held?.Name;       // no
                _ = o switch
                {
                    null => 1,           // no
                    _ => 2,
                };
            }
        }
        """;

    [Fact]
    public async Task Operators_that_miss_a_destroyed_object_do_not_compile()
    {
        string platform = Path.GetDirectoryName(typeof(object).Assembly.Location);
        var references = new[] { typeof(object).Assembly.Location, Path.Combine(platform, "System.Runtime.dll"), typeof(SceneObject).Assembly.Location };
        var compilation = CSharpCompilation.Create("game", [CSharpSyntaxTree.ParseText(Source)],
            references.Select(r => MetadataReference.CreateFromFile(r)), new(OutputKind.DynamicallyLinkedLibrary));
        Assert.DoesNotContain(compilation.GetDiagnostics(), d => d.Severity == DiagnosticSeverity.Error);

        var found = await compilation.WithAnalyzers([new EngineObjectNullAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(Source.Split('\n').Select((line, i) => (line, i)).Where(l => l.line.EndsWith("// no")).Select(l => l.i),
            found.Select(d => d.Location.GetLineSpan().StartLinePosition.Line).Order());
    }
}
