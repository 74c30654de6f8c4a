namespace Zererizoz.Client;

/// <summary>Lets an effect's particles begin turned as whoever makes the effect.</summary>
public sealed partial class ParticleRotationY : Behaviour
{
    public void SetRotationY(float angleY)
    {
        var particles = Get<Particles>();
        if (InGameController.Inst == null) Log.Info("Null Of InGameController.Inst");
        else if (InGameController.Inst.FindPlayer() == null) Log.Info("Null Of FindPlayer()");
        else if (particles == null) Log.Info("Null Of particleSystem");
        else
        {
            particles.StartRotation = new(0, angleY, 0);
            particles.Play();
        }
    }
}
