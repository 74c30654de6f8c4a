using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What a hero can sit on: his pet, or his flying mount.</summary>
public interface IRidingObject
{
    bool IsRiding { get; }

    /// <summary>Where the rider's body sits.</summary>
    SceneObject RidePositionTransform { get; }

    Vector3 Position { get; set; }

    void SetOwner(CPlayerObject owner);
    void StartRiding();
    void EndRiding();
    void SetRunningAnimation(bool isOn);
    void Kill();
}
