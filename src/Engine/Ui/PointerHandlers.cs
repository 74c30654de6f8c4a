using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>What a finger or the mouse does. All of one touch's events share one object.</summary>
public sealed class PointerEvent
{
    /// <summary>The finger's number; the mouse is 0.</summary>
    public int Touch { get; internal init; }

    /// <summary>In pixels of the picture, with the origin at the lower left.</summary>
    public Vector2 Point { get; internal set; }

    /// <summary>Where the touch began.</summary>
    public Vector2 Start { get; internal set; }

    /// <summary>How far the pointer came since its last event.</summary>
    public Vector2 Move { get; internal set; }

    /// <summary>The touch was meant for something else: it is the second half of a double click, or something has just come up there or ended.</summary>
    public bool IsVoid { get; internal set; }

    public float Wheel { get; internal set; }

    /// <summary>1 or -1 where the wheel turns a page: at each notch, or once in a stroke over a touch pad. Otherwise 0.</summary>
    public int PageTurn { get; internal set; }

    /// <summary>The object that is dragged; none before the touch has moved far enough.</summary>
    public SceneObject Dragged { get; internal set; }
}

// A component with one of these gets the events of its object and of everything below it, unless something nearer to the
// touched graphic takes them.

public interface IPressHandler
{
    void Press(PointerEvent e);

    /// <summary>The finger is lifted, wherever it is, or began to drag something else. It comes before the click.</summary>
    void Release(PointerEvent e);
}

public interface IClickHandler
{
    void Click(PointerEvent e);
}

public interface IHoverHandler
{
    void Enter(PointerEvent e);
    void Leave(PointerEvent e);
}

public interface IDragHandler
{
    void StartDrag(PointerEvent e);
    void Drag(PointerEvent e);
    void EndDrag(PointerEvent e);
}

/// <summary>Something that was dragged is let go over the object.</summary>
public interface IDropHandler
{
    void Drop(PointerEvent e);
}

public interface IWheelHandler
{
    void Turn(PointerEvent e);
}

/// <summary>The object became the selected one, or is no longer.</summary>
interface ISelectHandler
{
    void Select(bool isSelected);
}

/// <summary>Keys and text go to the selected object.</summary>
public interface IKeyHandler
{
    void Take(InputEvent e);
}
