using System.Numerics;
using System.Text.RegularExpressions;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

enum Flaw { RawKey, Placeholder, UnknownLetter, CutWord, TooSmall, LeavesBox, CutOff, Overlap, NoSprite, LeavesFrame }

sealed record Finding(Flaw Flaw, SceneObject Object, string Detail)
{
    /// <summary>The line to mend. The rows of a list share it.</summary>
    public string Place => Object.Origin.Count > 0 ? Object.Origin[^1].ToString() : Object.FullPath;

    public override string ToString() => $"{Flaw} at {Place}: {Detail.ReplaceLineEndings(" / ")}, in {Object.FullPath}";
}

/// <summary>Reads all that the canvases show, also what a window covers.</summary>
static partial class Proofreader
{
    /// <summary>In the canvas's units, of which a letter has about twenty.</summary>
    const float Tolerance = 1;

    /// <summary>Decorations may lie on the frame.</summary>
    const float FrameWidth = 10;

    /// <summary>A text that shrinks to fit its box can't be read below this size.</summary>
    const float SmallestFont = 14;

    [GeneratedRegex(@"^@\w|[A-Z][A-Z0-9]+_[A-Z0-9_]*[A-Z0-9]{2}")]
    private static partial Regex Key();

    /// <summary>A place without its value, a tag that wasn't understood, or a value that has no words for itself.</summary>
    [GeneratedRegex(@"\{[\w#]+([:,][^{}]*)?\}|</?color|\\n|\b(System|Zererizoz)\.[A-Z]|\bNaN\b")]
    private static partial Regex Placeholder();

    public static IEnumerable<SceneObject> Shown() => SceneObject.All<Canvas>().Where(canvas => canvas.IsShown).SelectMany(canvas => Shown(canvas.Object));

    static IEnumerable<SceneObject> Shown(SceneObject top)
    {
        if (!top.Active || top.Get<CanvasGroup>() is { Enabled: true, Alpha: 0 }) yield break;
        yield return top;
        foreach (var child in top.Children)
            foreach (var below in Shown(child)) yield return below;
    }

    /// <param name="nextFrame">tells what moves: a text may be cut or crossed on its way, as one that runs through a banner is.</param>
    public static List<Finding> Read(List<SceneObject> shown, Action nextFrame)
    {
        List<Finding> findings = [.. shown.SelectMany(Read), .. Overlaps(shown)];
        var places = shown.ToDictionary(one => one, one => one.Position);
        // What moves with the steps of physics rests in every sixth frame.
        for (int i = 0; i < 2; i++) nextFrame();
        findings.RemoveAll(finding => finding.Flaw is Flaw.CutOff or Flaw.Overlap && finding.Object.Position != places[finding.Object]);
        return findings;
    }

    static IEnumerable<Finding> Read(SceneObject shown) => shown.Get<Graphic>() switch
    {
        Text { Enabled: true, Alpha: > 0, Content: not "" } text => Read(text),
        Image { Enabled: true, Sprite: null, NeedsSprite: false } image when image.Color == Color.White && shown.Get<Gradient>() == null =>
            [new(Flaw.NoSprite, shown, "a white box")],
        _ => [],
    };

    static IEnumerable<Finding> Read(Text text)
    {
        var (print, box) = (text.Print(), text.Rectangle.Area);
        Finding Found(Flaw flaw, string detail = "") => new(flaw, text.Object, $"\"{print.Letters}\"{detail}");

        if (Key().IsMatch(print.Letters)) yield return Found(Flaw.RawKey);
        if (Placeholder().IsMatch(print.Letters)) yield return Found(Flaw.Placeholder);
        if (print.UnknownLetters != "") yield return Found(Flaw.UnknownLetter, $" has U+{(int)print.UnknownLetters[0]:X4}");
        if (print.CutsWord) yield return Found(Flaw.CutWord, $" in a width of {box.Width:0}");
        if (print.FontSize < SmallestFont) yield return Found(Flaw.TooSmall, $" has the size {print.FontSize:0} in {box.Width:0} x {box.Height:0}");
        if (Excess(print.Area, box).Length() > Tolerance)
            yield return Found(Flaw.LeavesBox, $" takes {print.Area.Width:0} x {print.Area.Height:0} of {box.Width:0} x {box.Height:0}");
        if (Cutter(text.Object, print.Area) is { } mask) yield return Found(Flaw.CutOff, $" by {mask.Name}");
    }

    /// <summary>Texts that are written over each other, with no picture between them. Names over heads go where their owners go.</summary>
    static IEnumerable<Finding> Overlaps(List<SceneObject> shown)
    {
        List<(Text Text, Area Area)> below = [];
        foreach (var one in shown)
        {
            var graphic = one.Get<Graphic>();
            if (graphic is Image { Enabled: true, Alpha: > 0.3f })
            {
                var cover = Seen(one, one.Rectangle.Area);
                below.RemoveAll(lower => Crosses(lower.Area, cover));
            }
            if (graphic is not Text { Enabled: true, Alpha: > 0, Content: not "" } text || one.FullPath.Contains("/PanelHUD/")) continue;
            var area = Seen(one, text.Print().Area);
            foreach (var lower in below.Where(lower => Crosses(lower.Area, area)))
                yield return new(Flaw.Overlap, one, $"\"{text.Content}\" lies on \"{lower.Text.Content}\"");
            below.Add((text, area));
        }
    }

    /// <summary>Texts and controls that stick out of their panel or of their window's frame, as those of a row do that has got too long.</summary>
    public static IEnumerable<Finding> Outside(List<SceneObject> shown)
    {
        foreach (var one in shown)
        {
            var area = one.Get<Graphic>() is Text { Enabled: true, Alpha: > 0, Content: not "" } text ? text.Print().Area.Overlap(one.Rectangle.Area)
                : one.Get<Control>() is { IsUsable: true } ? one.Rectangle.Area : default;
            if (area.Width * area.Height == 0 || FrameOf(one) is not { } frame) continue;
            var seen = Seen(one, area);
            if (seen.Width * seen.Height > 0 && Excess(seen, OnScreen(frame.Rectangle, frame.Rectangle.Area)).Length() > FrameWidth)
                yield return new(Flaw.LeavesFrame, one, $"{seen.X:0}..{seen.Right:0} x {seen.Y:0}..{seen.Top:0}");
        }
    }

    /// <summary>The title and the close button belong to the frame itself.</summary>
    static SceneObject FrameOf(SceneObject one)
    {
        for (var (below, above) = (one, one.Parent); above != null; (below, above) = (above, above.Parent))
        {
            if (above.Name == "PopupBackground") return below.Name is "ImageTitle" or "ButtonClose" ? null : above;
            if (above.Origin.Any(line => Path.GetFileName(line.File) is "Panel.xml" or "Section.xml")) return above;
        }
        return null;
    }

    static bool Crosses(Area one, Area other) => one.Overlap(other) is { Width: > 2 * Tolerance, Height: > 2 * Tolerance };

    /// <summary>What the masks leave of a part of an object, on the screen.</summary>
    static Area Seen(SceneObject one, Area area) =>
        Masks(one).Aggregate(OnScreen(one.Rectangle, area), (seen, mask) => seen.Overlap(OnScreen(mask.Rectangle, mask.Rectangle.Area)));

    static IEnumerable<SceneObject> Masks(SceneObject one)
    {
        for (var above = one.Parent; above != null; above = above.Parent)
            if (above.Get<Mask>() is { Enabled: true }) yield return above;
    }

    /// <summary>The mask that shows only a part of a text. What slides past its mask, as a list does, may be cut on its way.</summary>
    static SceneObject Cutter(SceneObject text, Area area)
    {
        area = OnScreen(text.Rectangle, area);
        foreach (var above in Masks(text))
        {
            var opening = OnScreen(above.Rectangle, above.Rectangle.Area);
            var seen = area.Overlap(opening);
            if (seen.Width * seen.Height == 0) return null;
            if ((Excess(area, opening) * FixedWays(above)).Length() > Tolerance) return above;
            area = seen;
        }
        return null;
    }

    static Vector2 FixedWays(SceneObject mask) => mask.Get<LayoutScroll>() is { Enabled: true } row
        ? row.Direction == Axis.Horizontal ? Vector2.UnitY : Vector2.UnitX
        : mask.GetInParents<ScrollView>() is { } list && list.Viewport == mask.Rectangle
        ? new(list.ScrollsWide ? 0 : 1, list.ScrollsHigh ? 0 : 1)
        : mask.GetInParents<PageView>() != null || mask.GetInParents<InputField>() != null ? Vector2.UnitY : Vector2.One;

    static Vector2 Excess(Area area, Area box) =>
        Vector2.Max(Vector2.Zero, Vector2.Max(new(box.X - area.X, box.Y - area.Y), new(area.Right - box.Right, area.Top - box.Top)));

    static Area OnScreen(Rectangle rectangle, Area area)
    {
        Vector2 one = rectangle.ToScreen(new(area.X, area.Y)), other = rectangle.ToScreen(new(area.Right, area.Top));
        Vector2 low = Vector2.Min(one, other), size = Vector2.Abs(one - other);
        return new(low.X, low.Y, size.X, size.Y);
    }
}
