/*
 * Checks how scene objects are found, ordered, re-parented, turned and destroyed. The look-up
 * tests let Grow build a small tree from an outline and compare PathOf of the result, whose
 * sibling indices keep two children of one name apart. The other tests make objects directly and
 * compare names, vectors or what the stage was told. xUnit makes a new instance for each case, so
 * each case has a stage of its own, made before its objects and disposed after them.
 */
using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class TreeTests : IDisposable
{
    readonly Stage stage = new();
    public void Dispose() => stage.Dispose();

    /// <summary>Makes objects from an outline: "a{b,-c{d}}"; "-" begins a hidden one.</summary>
    static SceneObject Grow(string outline, SceneObject parent = null)
    {
        int at = 0;
        return GrowOne(outline, ref at, parent);
    }

    /// <summary>
    /// Reads one object and, by calling itself, its children. The shared position is left just past
    /// what was read, on ',' or '}' or at the end, and that tells the caller whether a sibling
    /// follows.
    /// </summary>
    static SceneObject GrowOne(string outline, ref int at, SceneObject parent)
    {
        int end = at;
        while (end < outline.Length && outline[end] is not ('{' or ',' or '}')) end++;
        string name = outline[at..end];
        // A name needs at least one character, as name[0] throws on an empty one.
        var grown = new SceneObject(name.TrimStart('-'), parent) { Active = name[0] != '-' };
        at = end;
        if (at == outline.Length || outline[at] != '{') return grown;
        do
        {
            // Steps over '{' the first time and over ',' after that.
            at++;
            GrowOne(outline, ref at, grown);
        }
        while (outline[at] == ',');
        at++;
        return grown;
    }

    static string PathOf(SceneObject o) => o == null ? "none" : o.Parent == null ? o.Name : $"{PathOf(o.Parent)}/{o.Name}#{o.SiblingIndex}";

    /// <summary>
    /// The children are b#0, hidden#1, b#2, Cell(Clone)#3 and #4. "b/Text : 1" must go on to the
    /// second b because the first has no such child, and likewise x is found under #4. Hidden
    /// children count, a path descends one level per part, ".." goes back up, and an empty part
    /// finds nothing.
    /// </summary>
    [Theory]
    [InlineData("b", "top/b#0")]
    [InlineData("b/Text : 1", "top/b#2/Text : 1#0")]
    [InlineData("-hidden", "none")]
    [InlineData("hidden/deep", "top/hidden#1/deep#0")]
    [InlineData("Cell(Clone)/x", "top/Cell(Clone)#4/x#0")]
    [InlineData("deep", "none")]
    [InlineData("", "none")]
    [InlineData("b/", "none")]
    [InlineData("b/..", "top")]
    public void Children_are_found_by_path(string path, string found) =>
        Assert.Equal(found, PathOf(Grow("top{b,-hidden{deep},b{Text : 1},Cell(Clone),Cell(Clone){x}}").Find(path)));

    /// <summary>
    /// Only the first part of a relative path must be active: "b" skips the hidden a/b#0, yet
    /// "b/hidden/c" leads through a hidden child. A leading slash starts at a root, and there even
    /// the hidden a/b#0 is found. An active object under a hidden parent, such as c, counts as
    /// hidden.
    /// </summary>
    [Theory]
    [InlineData("b", "a/b#1")]
    [InlineData("b/hidden/c", "a/b#1/hidden#0/c#0")]
    [InlineData("/a/b", "a/b#0")]
    [InlineData("hidden", "none")]
    [InlineData("c", "none")]
    [InlineData("only there", "there/only there#1")]
    [InlineData("both", "a/both#2")]
    public void Anywhere_only_active_objects_are_found_the_own_scene_first(string path, string found)
    {
        var there = Grow("there{both,only there}");
        there.KeepAcrossScenes();
        Grow("-b");
        var own = Grow("a{-b,b{-hidden{c}},both}");
        Assert.Equal(found, PathOf(SceneObject.Named(path, own.Scene)));
        // The replacement changes only the "both" row: asked from the other scene, that scene's
        // own child comes first.
        Assert.Equal(found.Replace("a/both#2", "there/both#0"), PathOf(SceneObject.Named(path, there.Scene)));
    }

    [Fact]
    public void A_child_that_is_needed_and_missing_is_named_with_its_template()
    {
        var list = new SceneObject("List", new SceneObject("PanelMail"));
        var row = new SceneObject("Row", list);
        Assert.Same(row, list.Need("Row"));
        Assert.Equal("'PanelMail/List' has no child 'Row/Icon'", Assert.Throws<InvalidOperationException>(() => list.Need("Row/Icon")).Message);
        Assert.Equal("'PanelMail/List': its child 'Row' has no Text", Assert.Throws<InvalidOperationException>(() => list.Need<Text>("Row")).Message);
    }

    [Fact]
    public void Look_ups_follow_names_tags_and_components_as_they_change()
    {
        var a = Grow("a{b,b,-c{d}}");
        foreach (var child in a.Children) child.Tag = "monster";
        a.Need("b").Add<Teller>();
        a.Need("c/d").Add<Teller>();
        Assert.Equal([a.Child(0), a.Child(1)], SceneObject.Tagged("monster"));
        // The Teller on d is left out of the first two counts because its parent c is hidden.
        Assert.Equal((1, 1, 2), (SceneObject.All<Teller>().Count, a.GetInChildren<Teller>().Count, a.GetInChildren<Teller>(hidden: true).Count));
        Assert.Same(a.Find("c/d"), a.FindDeep("d"));

        // The second b moves up to index 0 at once, so the next line renames that one. The child c
        // keeps its tag but is hidden, which leaves one tagged object.
        a.Child(0).Destroy();
        a.Child(0).Name = "renamed";
        Assert.True(SceneObject.Named("b") == null && SceneObject.Any<Teller>() == null && SceneObject.Tagged("monster").Length == 1);
        Assert.Same(a.Child(0), SceneObject.Named("renamed"));
        Assert.Same(a.Add<Teller>(), a.Child(0).GetInParents<Behaviour>());
    }

    [Fact]
    public void Loops_over_children_do_not_mind_what_happens_to_them()
    {
        var a = Grow("a{0,1,2,3,4}");
        var seen = new List<string>();
        // The loop has to run over the children as they were at its start: "3" is still seen after
        // it was destroyed, and "new" is not seen at all.
        foreach (var child in a.Children)
        {
            seen.Add(child.Name);
            if (child.Name == "0") a.Child(3).Destroy();
            if (child.Name == "1") Grow("new", a).MoveFirst();
            if (child.Name == "2") child.Parent = null;
        }
        Assert.Equal("01234", string.Concat(seen));
        Assert.Equal("new014", string.Concat(a.Children.Select(c => c.Name)));
        // From new,0,1,4 this makes new,1,4,0; then "4" goes from index 2 to the front.
        a.Child(1).MoveLast();
        a.Child(2).SiblingIndex = 0;
        Assert.Equal("4new10", string.Concat(a.Children.Select(c => c.Name)));
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_one()
    {
        var parent = new SceneObject("parent") { Position = new(10, 0, 0), Angles = new(0, 90, 0), LocalScale = new(2, 2, 2) };
        var a = new SceneObject("a") { Position = new(10, 0, 4) };
        var b = new SceneObject("b") { Position = new(0, 0, 4) };
        a.SetParent(parent);
        b.SetParent(parent, keepPlacement: false);
        Near(new(10, 0, 4), a.Position);
        // The parent's right points to -z after a yaw of 90, so the world offset of 4 along z is
        // -4 to its right, halved by the scale of 2. In the same way b's local 4 along z becomes 8
        // along x, from 10 to 18.
        Near(new(-2, 0, 0), a.LocalPosition);
        Near(Vector3.One, a.WorldScale);
        Near(new(18, 0, 0), b.Position);
        parent.Position = Vector3.Zero;
        Near(new(0, 0, 4), a.Position);
        a.Parent = null;
        Near(new(0, 0, 4), a.Position);
    }

    /// <summary>x right, y up, z forward; yaw grows clockwise seen from above, positive pitch looks down.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0, 0, 1)]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(0, 180, 0, 0, 0, -1)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(270, 30, 0, 0, 1, 0)]
    [InlineData(30, 90, 20, 0.8660254f, -0.5f, 0)]
    [InlineData(330, 200, 0, -0.2961981f, 0.5f, -0.8137977f)]
    public void Angles_turn_as_in_a_left_handed_world(float pitch, float yaw, float roll, float x, float y, float z)
    {
        var o = new SceneObject("o") { Angles = new(pitch, yaw, roll) };
        Near(new(x, y, z), o.Forward);
        // Angles read back as they were set, 330 and not -30. Roll leaves Forward alone: pitch 30
        // and yaw 90 give (cos 30, -sin 30, 0) even with a roll of 20.
        Near(new(pitch, yaw, roll), o.Angles);
        o.LookAt(new Vector3(x, y, z) * 5);
        Near(new(x, y, z), o.Forward);
    }

    static void Near(Vector3 wanted, Vector3 found) =>
        Assert.True((wanted - found).Length() < 1e-3f, $"wanted {wanted}, found {found}");

    [Fact]
    public void A_destroyed_parent_takes_nothing_alive_with_it_and_nothing_new_to_life()
    {
        var parent = stage.Teller("parent");
        var alive = stage.Teller("alive");
        var template = SceneObject.NewTemplate("late");
        template.Add<Teller>();
        parent.Destroy();
        stage.Told();

        alive.Parent = parent;
        Assert.True(alive != null && alive.Parent == null && alive.IsActiveInTree);
        // A copy made under a destroyed parent equals null at once, yet its members can still be
        // used without an exception. Its Tellers, the later call and the new child must leave no
        // trace in what is told.
        var late = template.Copy(parent);
        late.Get<Teller>().Enabled = false;
        late.Add<Teller>().CallLater(() => stage.Tell("called"), 0);
        new SceneObject("later", late).Active = false;
        Assert.True(late == null);
        stage.Frame(2);
        // Takes out what the living object tells, so that only the end of the parent is compared.
        Assert.Equal("parent hidden, parent ends", stage.Told().Replace("alive starts, alive frame, ", "").Replace(", alive frame", ""));
        Assert.Empty(stage.Logged);
    }
}
