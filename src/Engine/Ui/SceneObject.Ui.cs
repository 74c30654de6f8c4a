namespace Zererizoz.Engine;

public sealed partial class SceneObject
{
    /// <summary>Asked for without a check: it is part of an object that stands, or of none.</summary>
    internal Rectangle RectangleOrNone { get; private set; }

    internal Rectangle ParentRectangle => (object)parent == null ? null : parent.RectangleOrNone;

    /// <summary>While a template is written or copied, or a scene built, settings are set and nothing has happened yet.</summary>
    internal bool IsBeingMade => scene is not { IsAwake: true };

    /// <summary>The place and size in the interface; none for objects of the world.</summary>
    public Rectangle Rectangle => RectangleOrNone;

    internal void TakeRectangle(Rectangle rectangle) => RectangleOrNone = rectangle;

    /// <summary>Parts that are drawn or laid out bring a rectangle with them. It comes first, so that copies have it before those parts.</summary>
    internal Rectangle NeedRectangle()
    {
        if ((object)RectangleOrNone != null) return RectangleOrNone;
        var rectangle = new Rectangle { Object = this };
        components.Insert(0, rectangle);
        rectangle.Attached();
        return rectangle;
    }

    /// <summary>Calls the parts of one type that are there and switched on; they may come and go meanwhile.</summary>
    internal bool Tell<T, TArgument>(Action<T, TArgument> call, TArgument argument) where T : class
    {
        bool told = false;
        for (int i = 0; i < components.Count; i++)
        {
            if (!Hears<T>(components[i])) continue;
            told = true;
            try
            {
                call((T)(object)components[i], argument);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{typeof(T).Name} of '{Name}'");
            }
        }
        return told;
    }

    /// <summary>Whether a part takes events of this type.</summary>
    internal bool Hears<T>() where T : class
    {
        foreach (var component in components)
            if (Hears<T>(component)) return true;
        return false;
    }

    static bool Hears<T>(Component component) where T : class =>
        component is T && !component.IsDestroyed && component is not (Behaviour { IsRunning: false } or UiPart { Enabled: false }) &&
        (component is not PointerTrigger trigger || trigger.HasHandlersFor<T>());

    partial void ChildrenChanged()
    {
        Canvas.OrderChanged(this);
        if ((object)RectangleOrNone != null) RectangleOrNone.LayoutChanged();
    }

    partial void ParentChanged() => ParentResized();

    internal void ParentResized()
    {
        if ((object)RectangleOrNone != null) RectangleOrNone.SizeChanged();
    }
}
