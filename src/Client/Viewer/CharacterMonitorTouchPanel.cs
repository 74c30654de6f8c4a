namespace Zererizoz.Client;

/// <summary>Lies behind the viewer's controls. A drag over it turns the model, by a degree for each pixel.</summary>
public sealed partial class CharacterMonitorTouchPanel : Behaviour, IDragHandler
{
    public readonly Signal<float> OnDragYRotation = new();

    public void StartDrag(PointerEvent e) { }

    public void Drag(PointerEvent e) => OnDragYRotation.Raise(-e.Move.X);

    public void EndDrag(PointerEvent e) { }
}
