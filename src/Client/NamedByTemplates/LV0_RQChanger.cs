namespace Zererizoz.Client;

/// <summary>Gives a see-through surface its place in the order of painting, and goes.</summary>
public sealed partial class LV0_RQChanger : Behaviour
{
    [Setting] public int _renderQueue { get; set; }
    [Setting] public ModelPart _meshRender { get; set; }

    protected override void Start()
    {
        if (_meshRender != null && _meshRender.OwnMaterial is { } material) material.Order = _renderQueue;
        Destroy();
    }
}
