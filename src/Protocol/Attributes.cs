namespace Zererizoz.Protocol;

/// <summary>
/// On the abstract base of records that write an int32 kind before their fields: it gets a read-only property of this
/// name and a static <c>Create(int nType)</c> that makes the record of a kind.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class KindTaggedAttribute(string property = "type") : Attribute
{
    public string Property => property;
}

/// <summary>On a record of a kind-tagged family: its kind.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class KindAttribute(int kind) : Attribute
{
    public int Kind => kind;
}

/// <summary>On a body whose class is not named after the command or event that carries it: that command or event.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class CarriedByAttribute(object name) : Attribute
{
    public object Name => name;
}
