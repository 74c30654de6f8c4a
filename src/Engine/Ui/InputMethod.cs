namespace Zererizoz.Engine;

/// <summary>What the system has to know of a text that the player writes. A window passes it on.</summary>
public sealed class InputMethod
{
    /// <summary>The place in the picture where he writes; none while no field takes text.</summary>
    public Area? Caret { get; internal set; }
}
