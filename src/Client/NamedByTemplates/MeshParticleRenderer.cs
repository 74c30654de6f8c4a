/*
 * Fills a pool with maximumParticles child objects that carry the mesh when it is shown, and
 * destroys them when it is hidden.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Keeps a mesh ready for each particle of an effect. Whoever moves the particles shows them.</summary>
public sealed partial class MeshParticleRenderer : Behaviour
{
    [Setting] public int maximumParticles { get; set; } = 1;
    [Setting] public Mesh particleMesh { get; set; }
    [Setting] public Material particleMaterial { get; set; }
    [Setting] public float meshScale { get; set; } = 1;
    [Setting] public Vector3 rotationAxis { get; set; } = Vector3.UnitY;

    SceneObject[] particlePool = [];

    protected override void Shown() => ResetSubParticles();
    protected override void Hidden() => RemoveSubParticles();

    void ResetSubParticles()
    {
        if (particleMesh == null || maximumParticles < 1) return;
        // Without this, the objects of an earlier pool would stay behind as children with nothing
        // here to destroy them.
        RemoveSubParticles();
        particlePool = [.. Enumerable.Range(0, maximumParticles).Select(_ => NewParticle())];
    }

    SceneObject NewParticle()
    {
        var particle = new SceneObject("ParticleMesh", Object) { LocalScale = new(meshScale) };
        // The part starts disabled, so a particle stays unseen until other code enables it.
        var mesh = particle.Add<ModelPart>();
        (mesh.Enabled, mesh.Mesh, mesh.Material) = (false, particleMesh, particleMaterial);
        return particle;
    }

    void RemoveSubParticles()
    {
        foreach (var particle in particlePool) particle.Destroy();
        // Emptied so that a second call doesn't destroy the same objects again.
        particlePool = [];
    }
}
