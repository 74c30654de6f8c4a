/*
 * Checks the proofreader alone and inside a whole tour. The first class builds a small canvas by
 * hand; Flaws runs one frame, reads what is shown and joins the kinds of flaw with spaces, so an
 * expected string fixes their order as well as their kinds. The second class plants mistakes in a
 * running client and expects to find them in the exception that the tour throws when it is
 * disposed.
 */
using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public sealed class ProofreaderTests : IDisposable
{
    readonly App app = new();
    readonly SceneObject canvas = new("Canvas");

    public ProofreaderTests() => canvas.Add<Canvas>();

    public void Dispose() => app.Dispose();

    static T Add<T>(SceneObject parent, float width, float height) where T : Component, new()
    {
        var part = new SceneObject(typeof(T).Name, parent).Add<T>();
        (part.Object.Rectangle.Width, part.Object.Rectangle.Height) = (width, height);
        return part;
    }

    /// <summary>
    /// At about twenty units a letter, a box of 200 x 40 takes some ten letters to a line. The
    /// expected flaws rest on this size.
    /// </summary>
    static Text Write(SceneObject parent, string content)
    {
        var text = Add<Text>(parent, 200, 40);
        text.Content = content;
        return text;
    }

    /// <summary>
    /// Without an action nothing moves between the frames, so Read keeps its cuts and overlaps.
    /// </summary>
    string Flaws(Action nextFrame = null)
    {
        app.Frame(1 / 60f);
        return string.Join(' ', Proofreader.Read([.. Proofreader.Shown()], nextFrame ?? (() => { })).Select(finding => finding.Flaw));
    }

    /// <summary>
    /// The 28 letters of the last case can't stay whole in a width of 200. CutWord stands first
    /// because Read tests for it before LeavesBox.
    /// </summary>
    [Theory]
    [InlineData("Gold: <color=#FFD466>1,200</color>", "")]
    [InlineData("골드 1,200", "")]
    [InlineData("A03_TXT_518", "RawKey")]
    [InlineData("@Title", "RawKey")]
    [InlineData("Pay {0:N0}", "Placeholder")]
    [InlineData("System.Int32[]", "Placeholder")]
    [InlineData("Gold \u0378", "UnknownLetter")]
    [InlineData("Too many words for a single line", "LeavesBox")]
    [InlineData("Antidisestablishmentarianism", "CutWord LeavesBox")]
    public void A_text_is_read_in_its_box(string content, string flaws)
    {
        Write(canvas, content);
        Assert.Equal(flaws, Flaws());
    }

    [Fact]
    public void A_line_that_is_too_long_leaves_its_box_or_shrinks_until_nobody_can_read_it()
    {
        var text = Write(canvas, "Too many words for a single line, by far");
        text.Wraps = false;
        Assert.Equal("LeavesBox", Flaws());
        // Shrinking trades one flaw for the other: the line now fits, but only below the smallest
        // size of 14.
        text.FitsBest = true;
        Assert.Equal("TooSmall", Flaws());
        text.Object.Active = false;
        Assert.Equal("", Flaws());
    }

    [Fact]
    public void A_mask_may_cut_only_what_slides_past_it()
    {
        var mask = Add<Mask>(canvas, 60, 40);
        var text = Write(mask.Object, "A long name");
        Assert.Equal("CutOff", Flaws());
        // Read calls this twice, so the text ends two units from its noted place and the cut is
        // dropped as a passing one.
        Assert.Equal("", Flaws(() => text.Object.LocalPosition += Vector3.UnitX));
        var list = mask.Object.Add<ScrollView>();
        list.Viewport = mask.Rectangle;
        // Being a list's viewport isn't enough. While ScrollsWide is false, a cut at the sides
        // still counts.
        Assert.Equal("CutOff", Flaws());
        list.ScrollsWide = true;
        Assert.Equal("", Flaws());
    }

    [Fact]
    public void Texts_overlap_unless_a_picture_covers_the_lower_one_and_a_picture_needs_a_sprite_or_a_colour()
    {
        // The order of adding matters: what comes later lies on top, so the picture covers the
        // first text before the second is compared with it.
        Write(canvas, "Below");
        var picture = Add<Image>(canvas, 300, 100);
        Write(canvas, "Above");
        Assert.Equal("NoSprite", Flaws());
        picture.Color = Color.Black;
        Assert.Equal("", Flaws());
        picture.Enabled = false;
        Assert.Equal("Overlap", Flaws());
    }
}

public sealed class ComplaintTests
{
    [Fact]
    public void A_sitting_ends_with_all_that_was_wrong()
    {
        // Not a using declaration, because Dispose is the call under test and has to throw inside
        // the assertion.
        var tour = new Tour("Korean");
        var window = SceneObject.Named("Canvas/PanelCharacterInfo");
        window.Need<Text>("TextName").Content = Client.Running.Config.Dic["A00_TXT_000"];
        Client.Running.Config.LoadBundleAsset<Sprite>("gui_items", "nothing_like_it");
        new SceneObject("Help", window).Add<Client.PopupHelpControl>();
        // Look does the proofreading, so without it the raw key would go unreported.
        tour.Look("../flawed");
        string said = Assert.ThrowsAny<Exception>(tour.Dispose).Message;
        Assert.All((string[])["no text A00_TXT_000", "nothing_like_it", "has no child", "RawKey at content/resources/gameui/PanelCharacterInfo.xml"],
            flaw => Assert.Contains(flaw, said));
    }
}
