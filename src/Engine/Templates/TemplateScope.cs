using System.Globalization;
using System.Text;

namespace Zererizoz.Engine;

/// <summary>What "{name}" stands for in a template: its parameters, around them the look's colours, and "{#}" in repeated elements.</summary>
sealed class TemplateScope(TemplateScope outer)
{
    readonly Dictionary<string, string> values = [];

    public string this[string name] { set => values[name] = value; }

    /// <summary>Whether the name has a meaning of its own here, not one from around.</summary>
    public bool Has(string name) => values.ContainsKey(name);

    /// <summary>Fills in what is known; "{0}" and other unknown names stay as they are.</summary>
    public string Fill(string text)
    {
        int start = text.IndexOf('{');
        if (start < 0) return text;
        var filled = new StringBuilder(text, 0, start, text.Length + 16);
        while (start < text.Length)
        {
            int end = text[start] == '{' ? text.IndexOf('}', start) : -1;
            if (end > 0 && Find(text[(start + 1)..end]) is { } value)
            {
                filled.Append(value);
                start = end + 1;
            }
            else filled.Append(text[start++]);
        }
        return filled.ToString();
    }

    string Find(string name)
    {
        if (name.Length > 1 && name.AsSpan().Trim('#').IsEmpty) return Padded(name.Length);
        return values.TryGetValue(name, out string value) ? value : outer?.Find(name);
    }

    /// <summary>"{##}" is the number of a repeated element with two digits.</summary>
    string Padded(int digits) =>
        int.TryParse(Find("#"), CultureInfo.InvariantCulture, out int number) ? number.ToString($"D{digits}") : Find("#");
}
