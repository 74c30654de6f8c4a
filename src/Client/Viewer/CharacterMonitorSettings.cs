namespace Zererizoz.Client;

/// <summary>Which of a hero's effects the viewer shows. A monster's are always shown.</summary>
public sealed class CharacterMonitorSettings
{
    public static CharacterMonitorSettings Current => App.Current.Part<CharacterMonitorSettings>();

    public bool IsPlayCastingEvent { get; set; } = true;
    public bool IsPlayHitEvent { get; set; } = true;

    /// <summary>The areas of skills.</summary>
    public bool IsPlaySummonEvent { get; set; } = true;

    public bool IsPlayProjectileEvent { get; set; } = true;

    /// <summary>No effect asks for it: the hits of bullets follow <see cref="IsPlayHitEvent"/>.</summary>
    public bool IsPlayBulletHitEvent { get; set; } = true;
}
