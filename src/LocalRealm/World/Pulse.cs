namespace Zererizoz.LocalRealm;

/// <summary>Lets a feature, which is served every frame, do something only now and then. Both times are in seconds.</summary>
sealed class Pulse(double every, double firstAfter = 0)
{
    double next = firstAfter;

    /// <returns>whether the time has come. If so, the wait begins anew.</returns>
    public bool IsDue(World world)
    {
        if (world.Now < next) return false;
        next = world.Now + every;
        return true;
    }
}
