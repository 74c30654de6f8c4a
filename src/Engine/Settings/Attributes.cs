namespace Zererizoz.Engine;

/// <summary>
/// A field or property that a template can set, and that copies take over. The class must be partial:
/// <code>
/// public sealed partial class Spinner : Behaviour
/// {
///     [Setting] float speed = 90;        // speed="45"
///     [Setting] Vector3 axis;            // axis="0, 1, 0"
///     [Setting] Sprite picture;          // picture="item_12", found by the template's reader
///     [Setting] SceneObject[] lamps;     // lamps="Lamps/Left; Lamps/Right"; inside a copy they lead to the copied ones
/// }
/// </code>
/// The name in the template is the member's, letter case ignored. Numbers, bool, text, enums, vectors, colours and every
/// type with <see cref="IParsable{T}"/> or a static <c>Read(string, IReferences)</c> are read from text; whatever else is a
/// class is asked for by <see cref="IReferences"/>. Fields without this attribute start in a copy as the constructor leaves them.
/// <see cref="ComponentClass"/> lists and sets them by name.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SettingAttribute : Attribute;

/// <summary>
/// A child that a behaviour needs, found by its path and bound before the behaviour wakes: the object itself, or the
/// component of the field's type on it. The class must be partial:
/// <code>
/// [Child("PopupBackground/ButtonClose")] Button close;
/// [Child("Badge", Optional = true)] SceneObject badge;
/// </code>
/// A missing child is reported once, with the behaviour's name and the path. <c>MyWindow.ComponentClass.Children</c> lists
/// what a class needs, so a test can check a template without opening it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ChildAttribute(string path) : Attribute
{
    public string Path => path;

    /// <summary>The child may be missing in silence.</summary>
    public bool Optional { get; set; }
}
