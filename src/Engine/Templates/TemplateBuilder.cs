namespace Zererizoz.Engine;

/// <summary>
/// Makes objects from a template file. An element is an object with the component that it is named for, or another template,
/// whose parameters, settings and children it adjusts. Mistakes are logged with file and line, and the rest still stands.
/// </summary>
sealed partial class TemplateBuilder
{
    /// <summary>Templates that include each other would never end.</summary>
    const int DeepestInclude = 16, DeepestObject = 100;

    readonly App app;
    readonly Look look;
    readonly Bundle bundle;
    readonly TemplateReferences references;
    readonly List<TemplateObject> objects = [];
    int depth;

    /// <summary>Attributes of one element, with what their "{names}" mean there.</summary>
    /// <param name="Included">the template that the element is, which takes some of the attributes as its parameters.</param>
    readonly record struct Layer(TemplateNode Node, TemplateScope Scope, TemplateFile Included);

    TemplateBuilder(App app, Bundle bundle)
    {
        (this.app, this.bundle) = (app, bundle);
        look = Look.Of(app);
        references = new(app, bundle);
    }

    /// <returns>none if the file has no object at all.</returns>
    public static SceneObject Template(App app, TemplateFile file, string name, TemplateScope given)
    {
        if (file.Roots.Count == 0) return null;
        var builder = new TemplateBuilder(app, file.Bundle);
        var root = builder.Build(file.Roots[0], builder.ScopeOf(file, given), null, isTemplate: true);
        if (file.Roots[0].Attribute("name") == null) root.Name = name;
        builder.Finish();
        return root;
    }

    /// <summary>Makes a scene's objects.</summary>
    /// <param name="parent">none for the scene that is being built.</param>
    public static void Scene(App app, TemplateFile file, SceneObject parent)
    {
        var builder = new TemplateBuilder(app, file.Bundle);
        var scope = builder.ScopeOf(file, null);
        foreach (var node in file.Roots) builder.AddChild(node, scope, parent);
        builder.Finish();
    }

    TemplateScope ScopeOf(TemplateFile file, TemplateScope given)
    {
        var scope = new TemplateScope(given ?? look.Colors);
        foreach (var (name, value) in file.Parameters)
            if (given?.Has(name) != true) scope[name] = look.Colors.Fill(value);
        return scope;
    }

    // --- Objects ---

    void AddChild(TemplateNode node, TemplateScope scope, SceneObject parent)
    {
        if (node.Attribute("if") is { } condition && scope.Fill(condition) is "" or "false") return;
        if (node.Kind == "Set") Adjust(node, scope, parent);
        else if (node.Attribute("repeat") is { } repeat)
            foreach (string item in Items(node, scope.Fill(repeat))) Build(node, new(scope) { ["#"] = item }, parent);
        else Build(node, scope, parent);
    }

    /// <summary>"1-12" or "Gold, Dia, Exp".</summary>
    static IEnumerable<string> Items(TemplateNode node, string text)
    {
        var ends = text.Split('-');
        if (ends.Length == 2 && int.TryParse(ends[0], out int first) && int.TryParse(ends[1], out int last) && last - first < 10_000)
            return Enumerable.Range(first, Math.Max(last - first + 1, 0)).Select(n => n.ToString());
        if (ends.Length == 2) node.Wrong($"repeat=\"{text}\" is neither like 1-12 nor a list of words");
        return text.Split(',', StringSplitOptions.TrimEntries);
    }

    SceneObject Build(TemplateNode node, TemplateScope scope, SceneObject parent, bool isTemplate = false)
    {
        var layers = LayersOf(node, scope);
        string name = node.Kind;
        foreach (var layer in layers)
            if (layer.Node.Attribute("name") is { } given) name = layer.Scope.Fill(given);

        var made = new TemplateObject(isTemplate ? SceneObject.NewTemplate(name) : new SceneObject(name, parent), app.Components, references);
        objects.Add(made);
        made.Object.Origin = layers.ConvertAll(layer => layer.Node.Line);
        if (parent != null && parent.Rectangle != null) made.Object.NeedRectangle();
        made.AddMain(layers[0].Node);
        foreach (var layer in layers) Set(made, layer);
        if (depth == DeepestObject)
        {
            node.Wrong($"'{node.Kind}' includes itself");
            return made.Object;
        }
        depth++;
        foreach (var layer in layers)
        {
            var inside = layer.Included?.Inside is { } path ? made.Object.Find(path) : made.Object;
            if (inside == null) layer.Node.Wrong($"'{node.Kind}' has no '{layer.Included.Inside}' to put anything into");
            else foreach (var child in layer.Node.Children) AddChild(child, layer.Scope, child.Kind == "Set" ? made.Object : inside);
        }
        depth--;
        return made.Object;
    }

    /// <summary>The element and, if it is another template, what stands there; the innermost first.</summary>
    List<Layer> LayersOf(TemplateNode node, TemplateScope scope)
    {
        var layers = new List<Layer>();
        for (; FileOf(node) is { } file; node = file.Roots[0])
        {
            if (layers.Count == DeepestInclude)
            {
                node.Wrong($"'{node.Kind}' includes itself");
                break;
            }
            layers.Add(new(node, scope, file));
            var inner = ScopeOf(file, null);
            foreach (var (name, value) in node.Attributes)
                if (IsParameter(file, name)) inner[name] = scope.Fill(value);
            scope = inner;
        }
        layers.Add(new(node, scope, null));
        layers.Reverse();
        return layers;
    }

    static bool IsParameter(TemplateFile file, string name) => file != null && file.Parameters.Exists(p => p.Name == name);

    /// <returns>none if the element is no template. In its own file a template's name means the component.</returns>
    TemplateFile FileOf(TemplateNode node)
    {
        var file = node.File.Neighbour(node.Kind) ?? Templates.Find(app, node.File.Bundle, node.Kind) ?? Templates.Find(app, bundle, node.Kind);
        return file == node.File || file is { Roots.Count: 0 } ? null : file;
    }

    /// <summary>Changes an object that an included template brought along.</summary>
    void Adjust(TemplateNode node, TemplateScope scope, SceneObject parent)
    {
        string path = scope.Fill(node.Attribute("name") ?? "");
        var found = parent == null ? null : parent.Find(path);
        if (found == null)
        {
            node.Wrong($"there is no '{path}' to set");
            return;
        }
        Set(objects.Find(o => o.Object == found), new(node, scope, null));
        foreach (var child in node.Children) AddChild(child, scope, found);
    }

    // --- Settings ---

    void Set(TemplateObject made, Layer layer)
    {
        var (node, scope, file) = layer;
        if (node.Attribute("style") is { } names && !IsParameter(file, "style"))
            foreach (string style in scope.Fill(names).Split(' ', StringSplitOptions.RemoveEmptyEntries)) SetStyle(made, node, style);
        // What an element is made of comes before what is set on it.
        if (node.Attribute("with") is { } parts) made.AddParts(node, scope.Fill(parts));
        if (node.Attribute("at") is { } place) made.Set(node, "at", scope.Fill(place), node);
        foreach (var (name, value) in node.Attributes)
            if (name is not ("name" or "style" or "with" or "at" or "repeat" or "if") && !IsParameter(file, name))
                made.Set(node, name, scope.Fill(value), node);
    }

    void SetStyle(TemplateObject made, TemplateNode node, string name)
    {
        var settings = look.Style(name);
        if (settings == null) node.Wrong($"there is no style '{name}'");
        else foreach (var (setting, value) in settings) made.Set(node, setting, look.Colors.Fill(value), settings);
    }

    /// <summary>Settings may refer to any object, so they come when all objects stand.</summary>
    void Finish()
    {
        foreach (var made in objects) made.Finish();
    }
}
