/*
 * Checks two analyzers against small programs kept as text, in which a trailing "// no" marks each
 * line that must be reported. AssertFound compiles such a text in memory, runs one analyzer over
 * it and compares the reported lines with the marked ones. Unmarked lines matter just as much,
 * because a report on any of them fails the test too.
 */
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

    /// <summary>Lines marked with "no" go on from a child that they don't know to be there.</summary>
    const string Children = """
        using Zererizoz.Engine;
        static class Wiring { public static void Does(this Button button) { } }
        class Page : Behaviour
        {
            void Fill(SceneObject row, string path)
            {
                row.Need("Mark").Active = Need<Button>(path).IsInteractable;
                var found = row.Find("Mark");
                if (found != null) found.Active = Find(path) == null;
                new System.Collections.Generic.List<string>().Find(s => s == path).Trim();
                Find<Button>("Yes").Does();      // no
                row.Find("Mark").Active = true;  // no
                row.Find(path).Destroy();        // no
            }
        }
        """;

    [Fact]
    public Task Operators_that_miss_a_destroyed_object_do_not_compile() => AssertFound(Source, new EngineObjectNullAnalyzer());

    [Fact]
    public Task A_child_that_may_be_missing_is_not_used_at_once() => AssertFound(Children, new FoundChildAnalyzer());

    /// <summary>
    /// To cover a new case, add a line to one of the texts and end it with the mark if it must be
    /// reported; nothing here needs to change.
    /// </summary>
    static async Task AssertFound(string source, DiagnosticAnalyzer analyzer)
    {
        string platform = Path.GetDirectoryName(typeof(object).Assembly.Location);
        // System.Runtime.dll is named besides the assembly that holds object, because compiled
        // libraries such as the engine refer to the basic types through it.
        var references = new[] { typeof(object).Assembly.Location, Path.Combine(platform, "System.Runtime.dll"), typeof(SceneObject).Assembly.Location };
        var compilation = CSharpCompilation.Create("game", [CSharpSyntaxTree.ParseText(source)],
            references.Select(r => MetadataReference.CreateFromFile(r)), new(OutputKind.DynamicallyLinkedLibrary));
        // The sample must be valid code apart from the analyzer's findings, since a mistyped line
        // could hide a finding or cause a false one. Warnings are let through.
        Assert.DoesNotContain(compilation.GetDiagnostics(), d => d.Severity == DiagnosticSeverity.Error);

        var found = await compilation.WithAnalyzers([analyzer]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(source.Split('\n').Select((line, i) => (line, i)).Where(l => l.line.EndsWith("// no")).Select(l => l.i),
            found.Select(d => d.Location.GetLineSpan().StartLinePosition.Line).Order());
    }
}
