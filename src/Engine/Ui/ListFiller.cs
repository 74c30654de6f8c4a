namespace Zererizoz.Engine;

/// <summary>Takes the room that the rows of a list leave free below them, so that a short list doesn't end in a hole.</summary>
public sealed partial class ListFiller : Behaviour, IAfterLayout
{
    /// <summary>The rows' parent, which hangs from the top of a view as high as this object's parent.</summary>
    [Setting] public Rectangle Content { get; set; }

    /// <summary>Shown while there is room for it.</summary>
    [Setting] public Rectangle Ornament { get; set; }

    /// <summary>Shown while there is no row. See <see cref="UserInterface.ShowEmptiness"/>.</summary>
    [Setting] public SceneObject Note { get; set; }

    protected override void Shown() => App.Ui.AfterLayout.Add(this);
    protected override void Hidden() => App.Ui.AfterLayout.Remove(this);

    void IAfterLayout.AfterLayout(float seconds)
    {
        if (Content == null) return;
        float room = Math.Max(0, Object.ParentRectangle.Height - Content.Height);
        if (Object.RectangleOrNone.Height != room) Object.RectangleOrNone.Height = room;
        Ornament.Object.Active = room >= Ornament.Height;
        App.Ui.ShowEmptiness(Note, !HasRows());
    }

    bool HasRows()
    {
        foreach (var row in Content.Object.ChildStore.Span)
            if (row.Active) return true;
        return false;
    }
}
