using SkiaSharp;

namespace Zererizoz.Engine;

/// <summary>Finds and opens the machine's font files, each when the first letter needs it.</summary>
sealed class FontFiles : IDisposable
{
    static readonly string[] Folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".fonts"),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
    ];

    /// <summary>In the order in which they are asked for a letter.</summary>
    static readonly (string Plain, string Bold)[] Names =
    [
        ("NotoSans-Regular.ttf", "NotoSans-Bold.ttf"),
        ("NotoSansCJK-Regular.ttc", "NotoSansCJK-Bold.ttc"),
        ("NotoSansArabic-Regular.ttf", "NotoSansArabic-Bold.ttf"),
        ("NotoSansSymbols-Regular.ttf", "NotoSansSymbols-Bold.ttf"),
        ("NotoSansSymbols2-Regular.ttf", "NotoSansSymbols2-Regular.ttf"),
        ("DejaVuSans.ttf", "DejaVuSans-Bold.ttf"),
    ];

    static readonly (string Plain, string Bold)[] SerifNames =
        [("NotoSerif-Regular.ttf", "NotoSerif-Bold.ttf"), ("NotoSerifCJK-Regular.ttc", "NotoSerifCJK-Bold.ttc"), .. Names];

    readonly Dictionary<string, FontFace> opened = [];
    readonly HashSet<string> reported = [];
    Dictionary<string, string> paths;

    /// <returns>a face that has the letter, or else the first one, which shows a box; none without any font.</returns>
    public FontFace FaceFor(int letter, FontCut cut)
    {
        FontFace first = null;
        foreach (var (plain, bold) in cut.HasFlag(FontCut.Serif) ? SerifNames : Names)
        {
            var face = (cut.HasFlag(FontCut.Bold) ? Open(bold) : null) ?? Open(plain);
            if (face == null) continue;
            if (face.Has(letter)) return face;
            first ??= face;
        }
        if (first == null) Report("There is no font on this machine, so texts stay empty. Install fonts-noto-core and fonts-noto-cjk.");
        else if (letter is >= 0x1100 and < 0xE000 && Open(Names[1].Plain) == null)
            Report("There is no font for Korean, Japanese and Chinese on this machine. Install fonts-noto-cjk.");
        return first;
    }

    FontFace Open(string name)
    {
        if (opened.TryGetValue(name, out var face)) return face;
        paths ??= FindPaths();
        if (paths.TryGetValue(name, out string path) && (face = FontFace.Open(path)) == null) Report($"The font file {path} can't be read.");
        return opened[name] = face;
    }

    public void Dispose()
    {
        foreach (var face in opened.Values) face?.Dispose();
        SKGraphics.PurgeFontCache(); // it holds on to the files whose letters were painted
    }

    static Dictionary<string, string> FindPaths()
    {
        var found = new Dictionary<string, string>();
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (string folder in Folders)
        {
            if (!Directory.Exists(folder)) continue;
            foreach (string path in Directory.EnumerateFiles(folder, "*.?t?", everywhere)) found.TryAdd(Path.GetFileName(path), path);
        }
        return found;
    }

    void Report(string problem)
    {
        if (reported.Add(problem)) Log.Error(problem);
    }
}
