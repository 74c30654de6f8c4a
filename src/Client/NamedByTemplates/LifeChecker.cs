/*
 * Writes a log line when its object is shown, hidden or destroyed, provided that the flag for that
 * moment is set.
 */
namespace Zererizoz.Client;

/// <summary>Logs when its object comes and goes, for whoever looks for a leak.</summary>
public sealed partial class LifeChecker : Behaviour
{
    /// <summary>
    /// Powers of two, so that moments can be combined: 5 reports showing and destroying.
    /// </summary>
    [Flags]
    public enum LifeCheckOption { None = 0, OnEnable = 1, OnDisable = 2, OnDestroy = 4 }

    [Setting] public LifeCheckOption _lifeCheckOption { get; set; }

    protected override void Shown() => Report(LifeCheckOption.OnEnable);
    protected override void Hidden() => Report(LifeCheckOption.OnDisable);
    protected override void Destroyed() => Report(LifeCheckOption.OnDestroy);

    void Report(LifeCheckOption moment)
    {
        if (_lifeCheckOption.HasFlag(moment)) Log.Info($"{moment} : {Name} :: {Object.GetHashCode()}");
    }
}
