using System.Reflection;
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>Looks through everything in the built content without opening a window.</summary>
public sealed class TemplateTests
{
    readonly List<string> problems = [];

    [Fact]
    public void Every_template_reads_well_and_has_the_children_that_its_control_needs()
    {
        using var app = new App();
        app.Logged += (kind, line) => { if (kind == LogKind.Error) problems.Add(line); };
        app.Components.Add(new Client.ComponentList());
        app.Resources = app.Bundles.OpenFile(BuiltContent.Resources);
        var bundles = Directory.GetFiles(BuiltContent.Bundles).ToDictionary(Path.GetFileName, app.Bundles.OpenFile);
        app.Bundles.Named = bundles.GetValueOrDefault;

        int count = 0;
        foreach (var (name, bundle) in bundles.Append(new("resources", app.Resources)))
        {
            foreach (string template in bundle.Names<SceneObject>()) Check($"{name}/{template}.xml", bundle.Load<SceneObject>(template));
            // Panels call their scene's root, which only the whole scene has.
            problems.RemoveAll(problem => problem.EndsWith("there is no object 'GameUI'", StringComparison.Ordinal) || problem.EndsWith("there is no object 'Intro'", StringComparison.Ordinal));
            foreach (string scene in bundle.Names<SceneFile>()) Check($"{name}/{scene}.xml", bundle.Load<SceneFile>(scene).ToTemplate());
            count += bundle.Names<SceneObject>().Count;
        }
        Assert.True(count > 20, $"only {count} templates were found in {BuiltContent.Folder}");
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    void Check(string file, SceneObject part)
    {
        if (part == null) return;
        foreach (var component in part.Components.OfType<Behaviour>())
            foreach (var need in ClassOf(component).Children)
            {
                if (need.IsOptional || part.Find(need.Path) is var child && child != null && (need.Type == typeof(SceneObject) || child.Components.Any(need.Type.IsInstanceOfType))) continue;
                problems.Add($"{file}: {component.GetType().Name} has no {need.Type.Name} at '{need.Path}'");
            }
        foreach (var child in part.Children) Check(file, child);
    }

    /// <summary>The build writes one into each class that needs children; the others have their parent's.</summary>
    static ComponentClass ClassOf(Component component)
    {
        for (var type = component.GetType(); ; type = type.BaseType)
            if (type.GetField(nameof(Component.ComponentClass), BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly) is { } field)
                return (ComponentClass)field.GetValue(null);
    }
}
