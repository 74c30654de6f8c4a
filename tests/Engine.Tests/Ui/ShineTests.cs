using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class ShineTests : IDisposable
{
    readonly UiStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>The colour of each quad, back to front.</summary>
    Color[] Drawn() => [.. ((QuadPass)stage.App.Picture.Passes.Single()).Corners.ToArray().Where((_, i) => i % 4 == 0).Select(corner => corner.Color)];

    void PointAt(Vector2 point)
    {
        stage.App.Input.Add(new(InputKind.PointerMove, point));
        stage.Frame();
    }

    [Fact]
    public void A_cell_shows_its_state_on_its_picture_but_not_on_a_button_inside()
    {
        var cell = stage.Box<Button>("Cell", 0, 0, 200, 100);
        stage.Box("Picture", 0, 0, 100, 100, cell.Object);
        stage.Box<Button>("Inner", 100, 0, 100, 100, cell.Object);
        Color white = Color.White, light = cell.HoverLight.WithAlpha(0), grey = cell.DisabledColor.Premultiplied;

        PointAt(new(50, 50));
        Assert.Equal([white, light, white, light, white], Drawn());
        Assert.True(stage.App.Ui.PointsAtControl);
        stage.Press(new(50, 50));
        Assert.Equal([cell.PressedColor, cell.PressedColor, white], Drawn());
        stage.Lift();
        PointAt(new(500, 500));
        Assert.Equal([white, white, white], Drawn());
        cell.IsInteractable = false;
        PointAt(new(50, 50));
        Assert.Equal([grey, grey, white], Drawn());
        Assert.False(stage.App.Ui.PointsAtControl);
    }

    [Fact]
    public void A_button_looks_pressed_until_what_it_has_begun_is_over()
    {
        var button = stage.Box<Button>("Buy", 0, 0, 100, 100);
        bool isUnderWay = true;
        button.Clicked.On(button, () => stage.App.Ui.LookPressedWhile(() => isUnderWay));
        button.Press();
        stage.Frame();
        Assert.Equal([button.PressedColor], Drawn());
        isUnderWay = false;
        stage.Frame();
        Assert.Equal([Color.White], Drawn());
    }

    [Fact]
    public void A_backdrop_that_takes_clicks_stays_as_it_is()
    {
        stage.Box<Button>("Backdrop", 0, 0, 1920, 1080);
        PointAt(new(50, 50));
        Assert.Equal([Color.White], Drawn());
        Assert.False(stage.App.Ui.PointsAtControl);
    }

    [Theory]
    [InlineData(0, true, true)]
    [InlineData(100, true, false)]
    [InlineData(350, false, false)]
    public void A_list_fills_the_room_that_its_rows_leave(float rowHeight, bool showsOrnament, bool showsNote)
    {
        var list = stage.Box("List", 0, 0, 400, 400);
        var content = stage.Box("Content", 0, 0, 400, rowHeight, list);
        stage.Box("Row", 0, 0, 400, rowHeight, content).Active = rowHeight > 0;
        var filler = stage.Box<ListFiller>("Filler", 0, 0, 400, 0, list);
        (filler.Content, filler.Ornament) = (content.Rectangle, stage.Box("Crest", 0, 0, 100, 100, filler.Object).Rectangle);
        filler.Note = stage.Box("Note", 0, 0, 100, 20, filler.Object);
        stage.Frame();
        Assert.Equal((400 - rowHeight, showsOrnament, showsNote), (filler.Object.Rectangle.Height, filler.Ornament.Object.Active, filler.Note.Active));
    }
}
