/*
 * Checks where layouts and scrolling views put their children. Most tests build a container from
 * boxes, run a frame so that the layout is done, and compare the text from PlacesIn, which
 * measures from the parent's upper left corner although y grows upwards on the stage. MakeRow and
 * MakeScrollView build the containers for the scrolling tests, and one test puts the first inside
 * the second. Drags and wheel turns go through the stage's input, and Run lets movement come to
 * rest before it is measured.
 */
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly UiStage stage = new();
    public void Dispose() => stage.Dispose();

    /// <summary>Each child's left, top, width and height in its parent.</summary>
    static string PlacesIn(SceneObject parent) => string.Join(" ", parent.Children.Where(c => c.Active).Select(c =>
    {
        // A local position is where the pivot stands, and the rectangle's own area is measured
        // from there, so adding the two gives the edge whatever the pivot is.
        var (r, area) = (c.Rectangle, parent.Rectangle.Area);
        return $"{c.LocalPosition.X + r.Area.X - area.X:0},{area.Top - c.LocalPosition.Y - r.Area.Top:0},{r.Width:0},{r.Height:0}";
    }));

    [Fact]
    public void Rows_leave_no_gap_for_hidden_and_ignored_children()
    {
        var row = stage.Box<RowLayout>("Row", 0, 0, 500, 100);
        (row.Spacing, row.Padding) = (10, new(5, 6, 7, 8));
        // The pivots differ, even beyond the rectangle, because the places may not depend on them.
        for (int i = 0; i < 4; i++) stage.Box($"C{i}", 0, 0, 50 + i * 10, 20, row.Object).Rectangle.Pivot = new(0.5f, i);
        row.Rectangle.ArrangeNow();
        // The padding is left, bottom, right, top: children start at 5 and 8 and are stretched to
        // 100 - 8 - 6 = 86. Each starts 10 after the one before: 5 + 50 + 10 = 65.
        Assert.Equal("5,8,50,86 65,8,60,86 135,8,70,86 215,8,80,86", PlacesIn(row.Object));

        row.Object.Child(1).Active = false;
        row.Object.Child(0).Add<LayoutElement>().IsIgnored = true;
        row.Object.Child(3).MoveFirst();
        stage.Frame();
        // The order is now C3, C0, C2. The ignored C0 keeps its old place and takes no room, so C2
        // follows C3 at 5 + 80 + 10 = 95.
        Assert.Equal("5,8,80,86 5,8,50,86 95,8,70,86", PlacesIn(row.Object));

        row.Object.Child(0).Add<LayoutElement>().GrowsWide = 1;
        (row.Stretches, row.Alignment) = (false, Alignment.BottomRight);
        foreach (var child in row.Object.Children) child.Rectangle.Height = 20;
        stage.Frame();
        // The growing child gets what is left: 500 - 5 - 7 - 10 - 70 = 408. At the bottom, the top
        // is 100 - 6 - 20 = 74. The ignored C0 also has 74, but only because its pivot is on its
        // lower edge, which stayed put when the height shrank.
        Assert.Equal("5,74,408,20 5,74,50,20 423,74,70,20", PlacesIn(row.Object));
    }

    [Fact]
    public void A_list_grows_with_its_texts_and_asks_nobody_when_nothing_changes()
    {
        var list = stage.Box<RowLayout>("List", 0, 0, 200, 10);
        (list.Direction, list.Spacing) = (Axis.Vertical, 4);
        list.Object.Add<SizeFitter>().FitsHeight = true;
        var text = new SceneObject("Text", list.Object).Add<Text>();
        (text.FontSize, text.Content) = (20, "one line");
        var panel = stage.Box("Panel", 0, 0, 10, 50, list.Object);
        var inner = new SceneObject("Inner", panel).Add<GridLayout>();
        inner.Rectangle.Fill();
        inner.CellSize = new(60, 20);
        for (int i = 0; i < 4; i++) stage.Box($"Cell{i}", 0, 0, 1, 1, inner.Object);

        stage.Frame();
        // A line at size 20 is 24 high, and 24 + 4 + 50 = 78. The panel's own width of 10 gives
        // way to the list's 200.
        Assert.Equal((78, "0,0,200,24 0,28,200,50"), (list.Rectangle.Height, PlacesIn(list.Object)));
        // The grid stands in a panel that got its width from the list.
        Assert.Equal("0,0,60,20 60,0,60,20 120,0,60,20 0,20,60,20", PlacesIn(inner.Object));

        text.Content = "many words that need more than a single line";
        panel.Add<LayoutElement>().PreferredHeight = 30;
        stage.Frame();
        // At least two lines of 24; the exact number depends on where the words break.
        Assert.True(text.Rectangle.Height >= 48);
        // 34 is the spacing of 4 and the preferred height of 30, which wins over the panel's 50.
        Assert.Equal(text.Rectangle.Height + 34, list.Rectangle.Height);
        text.Object.Active = false;
        stage.Frame();
        // A hidden text takes its spacing with it.
        Assert.Equal(30, list.Rectangle.Height);
    }

    /// <summary>
    /// Without a set number, as many columns are used as fit: three need 170 of 200, four would
    /// need 230. A set number of rows fills column by column instead. With 7 columns only the five
    /// real cells are aligned: they need 290, so they end at the right edge and start at -90.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0,0,50,40 60,0,50,40 120,0,50,40 0,45,50,40 60,45,50,40")]
    [InlineData(2, 0, "0,0,50,40 60,0,50,40 0,45,50,40 60,45,50,40 0,90,50,40")]
    [InlineData(0, 2, "0,0,50,40 0,45,50,40 60,0,50,40 60,45,50,40 120,0,50,40")]
    [InlineData(7, 0, "-90,0,50,40 -30,0,50,40 30,0,50,40 90,0,50,40 150,0,50,40", Alignment.TopRight)]
    public void Grids_fill_row_by_row_or_column_by_column(int columns, int rows, string places, Alignment alignment = Alignment.TopLeft)
    {
        var grid = stage.Box<GridLayout>("Grid", 0, 0, 200, 200);
        (grid.CellSize, grid.Spacing, grid.Columns, grid.Rows, grid.Alignment) = (new(50, 40), new(10, 5), columns, rows, alignment);
        for (int i = 0; i < 5; i++) stage.Box($"Cell{i}", 0, 0, 1, 1, grid.Object);
        stage.Frame();
        Assert.Equal(places, PlacesIn(grid.Object));
    }

    /// <summary>
    /// Returns the inner row, which fills a ground of 200 × 200; tests that move or resize it must
    /// do so on its parent. Five children of 100 need 500, so it starts out with too little room.
    /// </summary>
    SceneObject MakeRow(SceneObject parent, Axis direction)
    {
        var row = stage.Box("Ground", 50, 50, 200, 200, parent);
        var inner = new SceneObject("Row", row);
        var layout = inner.Add<RowLayout>();
        (layout.Direction, layout.Alignment, layout.Stretches) = (direction, Alignment.Center, false);
        inner.Rectangle.Fill();
        for (int i = 0; i < 5; i++) stage.Box($"C{i}", 0, 0, 100, 100, inner);
        inner.Add<LayoutScroll>();
        return inner;
    }

    /// <summary>
    /// The alignment is centred, yet a row that is too long starts at 0, or its first children
    /// could not be reached. Across the row the children stay centred at (200 - 100) / 2 = 50. The
    /// end is 200 - 500 = -300.
    /// </summary>
    [Theory]
    [InlineData(Axis.Horizontal, "0,50 100,50 200,50 300,50 400,50", "-60,50 40,50 140,50 240,50 340,50", "-300,50 -200,50 -100,50 0,50 100,50")]
    [InlineData(Axis.Vertical, "50,0 50,100 50,200 50,300 50,400", "50,-60 50,40 50,140 50,240 50,340", "50,-300 50,-200 50,-100 50,0 50,100")]
    public void A_row_scrolls_only_while_it_has_no_room_for_its_children(Axis direction, string atFirst, string dragged, string atEnd)
    {
        var row = MakeRow(null, direction);
        string Places() => string.Join(' ', PlacesIn(row).Split(' ').Select(place => place.Replace(",100,100", "")));
        void Expect(string places, bool isScrolling = true) => Assert.Equal((places, isScrolling, isScrolling), (Places(), row.Get<LayoutScroll>().Enabled, row.Get<Mask>().Enabled));

        stage.Frame();
        Expect(atFirst);
        // y grows upwards, so a drag of +60 moves a column up, towards its later children.
        stage.Drag(row.Child(0), direction == Axis.Horizontal ? -60 : 0, direction == Axis.Vertical ? 60 : 0);
        stage.Frame();
        Expect(dragged);
        row.Get<LayoutScroll>().Reveal(row.Child(4).Rectangle);
        stage.Frame();
        Expect(atEnd);

        // One child of 100 fits into 200: it is centred at 50, the old offset is dropped, and
        // scroll and mask switch off together.
        foreach (var child in row.Children.Skip(1)) child.Active = false;
        stage.Frame();
        Expect("50,50", isScrolling: false);
    }

    [Fact]
    public void A_row_leaves_the_wheel_and_drags_across_to_the_list_around_it()
    {
        var list = MakeScrollView(500);
        var row = MakeRow(list.Content.Object, Axis.Horizontal).Get<LayoutScroll>();
        // Puts the row at the top of the 500 high content, where the view shows it and the pointer
        // meets it.
        row.Object.Parent.Rectangle.AnchoredPosition = new(0, 400, 0);
        row.Object.Parent.Rectangle.Height = 100;
        stage.Frame();
        stage.App.Input.Add(new(InputKind.Wheel, new(100, 50), Wheel: -1));
        stage.Frame();
        // One notch of the wheel moves the list by 80, although the pointer is over the row.
        Assert.Equal((80, 0), (list.Content.AnchoredPosition.Y, row.Offset));
        stage.App.Input.Add(new(InputKind.Wheel, new(100, 50), Wheel: 1));
        stage.Frame();
        stage.Drag(row.Object.Child(0), 0, 40);
        Assert.Equal((true, 0), (list.Content.AnchoredPosition.Y > 20, row.Offset));
        // The list may still be running on from the drag; it must rest before the sideways drag is
        // measured.
        stage.Run(3);
        list.VerticalPosition = 1;
        stage.Drag(row.Object.Child(0), -40, 0);
        Assert.Equal(0, list.Content.AnchoredPosition.Y, 0.1f);
        Assert.Equal(40, row.Offset);
    }

    ScrollView MakeScrollView(float contentHeight)
    {
        var view = stage.Box<ScrollView>("View", 0, 0, 200, 100);
        view.Object.Add<Mask>();
        view.Content = stage.Box("Content", 0, 0, 200, contentHeight, view.Object).Rectangle;
        (view.Content.AnchorMin, view.Content.AnchorMax, view.Content.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        view.Content.AnchoredPosition = default;
        view.HighBar = stage.Box<ScrollBar>("Bar", 220, 0, 20, 100);
        view.HighBar.Direction = Axis.Vertical;
        return view;
    }

    [Fact]
    public void A_scroll_view_is_dragged_flicked_turned_and_set()
    {
        var view = MakeScrollView(500);
        stage.Frame();
        // Position 1 is the top. The bar's length is the visible share, 100 of 500.
        Assert.Equal((1, 1, 0.2f), (view.VerticalPosition, view.HighBar.Value, view.HighBar.Length));

        view.VerticalPosition = 0;
        // The end is 500 - 100 = 400; setting the bar to half then moves the content to 200.
        Assert.Equal(400, view.Content.AnchoredPosition.Y);
        view.HighBar.Value = 0.5f;
        Assert.Equal(200, view.Content.AnchoredPosition.Y);

        // The content runs on when it is let go, and stops.
        stage.Drag(view.Content.Object, 0, 40);
        float atRelease = view.Content.AnchoredPosition.Y;
        stage.Run(3);
        float rest = view.Content.AnchoredPosition.Y;
        // The drag itself brings 200 to at least 240, and the run after it adds more than 20
        // without passing the end at 400.
        Assert.True(atRelease >= 240 && rest > atRelease + 20 && rest <= 400, $"{atRelease} {rest}");
        stage.Frame();
        Assert.Equal(rest, view.Content.AnchoredPosition.Y);

        // It comes back from beyond its end.
        view.VerticalPosition = 1;
        stage.Press(new(100, 50));
        // Pulls down at the top, beyond the beginning. The content gives way while it is held and
        // is back at exactly 0 a second after it is let go.
        stage.Move(new(0, -80));
        Assert.True(view.Content.AnchoredPosition.Y < -20);
        stage.Lift();
        stage.Run(1);
        Assert.Equal(0, view.Content.AnchoredPosition.Y);

        stage.App.Input.Add(new(InputKind.Wheel, new(100, 50), Wheel: -1));
        stage.Frame();
        Assert.True(view.VerticalPosition < 1);

        // A list that shrinks doesn't leave the player in the empty.
        view.VerticalPosition = 0;
        view.Content.Height = 60;
        stage.Run(1);
        // A content of 60 is shorter than the view, so there is nothing to scroll: it returns to
        // the top and the bar hides.
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.1f);
        Assert.False(view.HighBar.Object.Active);
    }

    [Fact]
    public void A_page_view_turns_one_page_a_swipe_and_minds_pages_that_come_and_go()
    {
        var view = stage.Box<PageView>("View", 0, 0, 200, 100);
        var content = stage.Box<RowLayout>("Content", 0, 0, 1000, 100, view.Object);
        view.Content = content.Rectangle;
        for (int i = 0; i < 5; i++) stage.Box($"Page{i}", 0, 0, 200, 100, content.Object);
        view.PageChanged.On(view, page => stage.Told.Add($"{page}"));
        // Waits a second, so that the turning ends, before it compares. The middle of the page
        // must then be at 100, the middle of the view.
        void Expect(string told, int page, Action act)
        {
            act();
            stage.Run(1);
            Assert.Equal((told, page), (stage.TakeTold(), view.Page));
            Assert.Equal(100, UiStage.MiddleOf(content.Object.Child(page)).X);
        }

        stage.Frame();
        // Almost a full page width turns one page; the 15 of the next drag are too short, and the
        // view springs back without an event.
        Expect("1", 1, () => stage.Drag(view.Object, -190, 0));
        Expect("", 1, () => stage.Drag(view.Object, -15, 0));
        Expect("0", 0, () => stage.App.Input.Add(new(InputKind.Wheel, new(100, 50), Wheel: 1)));
        Expect("1", 1, () => stage.App.Input.Add(new(InputKind.Wheel, new(100, 50), Wheel: -1)));

        // A touch pad tells one stroke in many parts, a fine wheel each notch in eighths.
        Expect("2", 2, () => Turn(-0.07f, -0.6f, -0.9f, -0.7f, -0.03f));
        Expect("3 4", 4, () => Turn([.. Enumerable.Repeat(-1 / 8f, 16)]));
        Expect("3 2 1", 1, () => Turn(1, 1, 1));
        content.Object.Child(2).Active = false;
        // Page numbers are child indices with hidden pages counted, so the swipe goes from 1
        // straight to 3. GoTo a hidden page does nothing.
        Expect("3", 3, () => stage.Drag(view.Object, -100, 0));
        Expect("", 3, () => view.GoTo(2));
        Expect("4", 4, () => view.GoTo(4));
        Expect("", 4, () => stage.Drag(view.Object, -100, 0));
        // The page being shown disappears, so the view goes to the one before it and tells that.
        Expect("3", 3, () => content.Object.Child(4).Destroy());
        view.CanSwipe = false;
        Expect("", 3, () => stage.Drag(view.Object, 100, 0));
        // Code can still turn pages when swiping is off, and the pages passed on the way are not
        // told.
        Expect("0", 0, () => view.GoTo(0));

        void Turn(params float[] parts)
        {
            foreach (float part in parts)
            {
                stage.App.Input.Add(new(InputKind.Wheel, new(100, 50), Wheel: part));
                // Each part gets a frame of its own, as the parts of a real stroke would.
                stage.Frame();
            }
        }
    }
}
