using System.Collections.Concurrent;

namespace Zererizoz.Content;

/// <summary>
/// The texts of the screens. A line holds a key and its languages side by side, <c>A01_BTN_019 | Close | 닫기</c>; \n breaks a
/// line of the text, # begins a comment. The realm reads them as they are; what it couldn't read stays out.
/// </summary>
static class TextFolder
{
    public static void Build(string folder, string output, ConcurrentBag<string> mistakes)
    {
        var texts = new ServedFolder(output);
        var keys = new Dictionary<string, string>();
        foreach (string path in Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal))
        {
            int number = 0;
            var good = new List<string>();
            foreach (string line in File.ReadLines(path))
            {
                number++;
                if (string.IsNullOrWhiteSpace(line) || line[0] == '#') continue;
                string place = $"{path}({number})", key = line.Split('|')[0].Trim();
                if (line.Split('|').Length != 3) mistakes.Add($"{place}: not a key, its English and its Korean text with | between them");
                else if (!keys.TryAdd(key, place)) mistakes.Add($"{place}: {key} is also in {keys[key]}");
                else good.Add(line);
            }
            texts.Save(Path.GetFileName(path), draft => File.WriteAllLines(draft, good));
        }
        texts.DeleteOthers();
    }
}
