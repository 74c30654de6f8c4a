/*
 * Loads each template and scene of the built bundles and gathers what is wrong with them in one
 * list, so that a single run shows it all. Entries come from two sides: the app logs errors while
 * it loads, and Check walks through each tree of parts. Check compares the children that a
 * behaviour needs with those it has, and the calls of its components with the methods of their
 * targets. It finds both by reflection, through ClassOf, CallsOf and HasMethod.
 */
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
        // All bundles are opened before anything is loaded from them, so that a template can refer
        // to one that comes later in the list.
        var bundles = Directory.GetFiles(BuiltContent.Bundles).ToDictionary(Path.GetFileName, app.Bundles.OpenFile);
        app.Bundles.Named = bundles.GetValueOrDefault;

        int count = 0;
        foreach (var (name, bundle) in bundles.Append(new("resources", app.Resources)))
        {
            foreach (string template in bundle.Names<SceneObject>()) Check($"{name}/{template}.xml", bundle.Load<SceneObject>(template));
            // Goes through everything gathered so far, Check's own findings included.
            problems.RemoveAll(ShowsOnlyInUse);
            foreach (string scene in bundle.Names<SceneFile>()) Check($"{name}/{scene}.xml", bundle.Load<SceneFile>(scene).ToTemplate());
            count += bundle.Names<SceneObject>().Count;
        }
        // Guards against passing on an empty folder. Scenes are not counted.
        Assert.True(count > 20, $"only {count} templates were found in {BuiltContent.Folder}");
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>Parts get their parameters, and panels the root that they call, where they are used.</summary>
    internal static bool ShowsOnlyInUse(string problem)
    {
        // Log lines start like 'gui_pet/Egg.xml(3): ...'. What comes before the bracket is the
        // source's path, looked up two folders above the built content. Without a bracket the path
        // stays a folder, for which File.Exists is false.
        string file = Path.Combine(BuiltContent.Folder, "../..", problem[..Math.Max(problem.IndexOf('('), 0)]);
        return problem.EndsWith("no object 'GameUI'", StringComparison.Ordinal) || problem.EndsWith("no object 'Intro'", StringComparison.Ordinal)
            || File.Exists(file) && File.ReadAllText(file).Contains("<Template ");
    }

    void Check(string file, SceneObject part)
    {
        if (part == null) return;
        if (part.Rectangle != null && part.Components.Any(component => component is Collider or NavigationAgent))
            problems.Add($"{file}: '{part.Name}' stands in the world, and has a place in a window; its collider's height is 'CapsuleCollider.height'");
        foreach (var component in part.Components.OfType<Behaviour>())
            foreach (var need in ClassOf(component).Children)
            {
                // A need is met if the child is there and either the object itself is wanted or
                // one of its components is of that type or derived from it.
                if (need.IsOptional || part.Find(need.Path) is var child && child != null
                    && (need.Type == typeof(SceneObject) || child.Components.Any(need.Type.IsInstanceOfType))) continue;
                problems.Add($"{file}: {component.GetType().Name} has no {need.Type.Name} at '{need.Path}'");
            }
        // Exactly one behaviour of the target must have the method: with none the call goes
        // nowhere, with two it is unclear which is meant. A call without a target is passed over.
        foreach (var component in part.Components)
            foreach (var call in CallsOf(component))
                if (call.Target != null && call.Target.Components.Count(listener => HasMethod(listener.GetType(), call.Method)) is not 1 and var listeners)
                    problems.Add($"{file}: '{part.Name}' calls {call.Target.Name}.{call.Method}, which {listeners} of its behaviours have");
        foreach (var child in part.Children) Check(file, child);
    }

    /// <summary>
    /// Finds the calls by the type of the property, so a new control is covered without a change
    /// here. Such a property has to hold an array, because null would end the search with an
    /// exception.
    /// </summary>
    static IEnumerable<TemplateCall> CallsOf(Component component) =>
        component.GetType().GetProperties().Where(property => property.PropertyType == typeof(TemplateCall[]))
            .SelectMany(property => (TemplateCall[])property.GetValue(component));

    /// <summary>
    /// Methods that aren't public count, too, but reflection does not show the private ones of a
    /// base class. One with two or more parameters does not count.
    /// </summary>
    static bool HasMethod(Type type, string name) =>
        Array.Exists(type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic),
            method => method.Name == name && method.GetParameters().Length <= 1);

    /// <summary>The build writes one into each class that needs children; the others have their parent's.</summary>
    static ComponentClass ClassOf(Component component)
    {
        // Climbs from the component's own class, and DeclaredOnly makes the nearest field win. The
        // loop has no other end, so some class on the way up must have the field.
        for (var type = component.GetType(); ; type = type.BaseType)
            if (type.GetField(nameof(Component.ComponentClass), BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly) is { } field)
                return (ComponentClass)field.GetValue(null);
    }
}
