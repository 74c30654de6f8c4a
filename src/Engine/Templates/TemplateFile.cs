using System.Xml;

namespace Zererizoz.Engine;

/// <summary>Where an element of a template is written.</summary>
public readonly record struct TemplateLine(string File, int Number)
{
    public override string ToString() => $"{File}({Number})";
}

/// <summary>An element of a template: an object with its settings, still as text.</summary>
sealed class TemplateNode(string kind, TemplateFile file, int line)
{
    public string Kind => kind;
    public TemplateFile File => file;
    public TemplateLine Line => file.Line(line);
    public List<(string Name, string Value)> Attributes { get; } = [];
    public List<TemplateNode> Children { get; } = [];

    public string Attribute(string name) => Attributes.Find(a => a.Name == name).Value;

    public void Wrong(string problem) => file.Wrong(line, problem);
}

/// <summary>
/// A template as it was written: XML in which each element is an object. The outermost element may be a Template, whose
/// attributes are parameters with their defaults, or a Scene, which has any number of objects. The Template's attribute
/// "inside" is no parameter: it is the path of the object that takes what others put into the template.
/// </summary>
sealed class TemplateFile
{
    const string Wrapper = "Template", SceneWrapper = "Scene";

    readonly string path;

    public TemplateFile(AssetFile asset)
    {
        (Name, Bundle) = (asset.Name, asset.Bundle);
        path = asset.Info == "" ? asset.Name : asset.Info;
        var top = ReadNodes(asset.Text);
        if (top is { Kind: Wrapper or SceneWrapper })
        {
            Inside = top.Attribute("inside");
            Parameters = top.Attributes.FindAll(a => a.Name != "inside");
            Roots = top.Children;
            if (top.Kind == Wrapper && Roots.Count != 1) top.Wrong($"a template has one outermost object, not {Roots.Count}");
        }
        else if (top != null) Roots = [top];
    }

    public string Name { get; }
    public Bundle Bundle { get; }
    public List<(string Name, string Value)> Parameters { get; } = [];
    public List<TemplateNode> Roots { get; } = [];
    public string Inside { get; }

    /// <summary>A template of the same folder, where assets are named by their paths.</summary>
    public TemplateFile Neighbour(string name)
    {
        int folder = Name.LastIndexOf('/') + 1;
        return folder == 0 ? null : Bundle.Load<TemplateFile>(Name[..folder] + name);
    }

    public TemplateLine Line(int number) => new(path, number);

    public void Wrong(int line, string problem) => Log.Error($"{Line(line)}: {problem}");

    /// <summary>What stands before a mistake in the XML itself is kept.</summary>
    TemplateNode ReadNodes(string text)
    {
        var settings = new XmlReaderSettings { IgnoreComments = true, IgnoreWhitespace = true, IgnoreProcessingInstructions = true };
        using var reader = XmlReader.Create(new StringReader(text), settings);
        var lines = (IXmlLineInfo)reader;
        var open = new Stack<TemplateNode>();
        TemplateNode top = null;
        try
        {
            while (reader.Read())
            {
                if (reader.NodeType == XmlNodeType.EndElement) open.Pop();
                else if (reader.NodeType == XmlNodeType.Text)
                    Wrong(lines.LineNumber, $"'{reader.Value.Trim()}' stands between the elements; texts are attributes");
                if (reader.NodeType != XmlNodeType.Element) continue;
                var node = new TemplateNode(reader.Name, this, lines.LineNumber);
                top ??= node;
                if (open.TryPeek(out var parent)) parent.Children.Add(node);
                if (!reader.IsEmptyElement) open.Push(node);
                while (reader.MoveToNextAttribute()) node.Attributes.Add((reader.Name, reader.Value.Replace("\\n", "\n")));
            }
        }
        catch (XmlException e)
        {
            Wrong(e.LineNumber, e.Message);
        }
        return top;
    }
}
