namespace Zererizoz.Client;

/// <summary>A part of a window that lies elsewhere, on the upper canvas for example, ends with the window.</summary>
public sealed partial class Annex : Behaviour
{
    public SceneObject Outside { get; set; }

    protected override void Destroyed() => Outside.Destroy();
}
