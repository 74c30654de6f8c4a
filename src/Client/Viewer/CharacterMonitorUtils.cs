using System.Globalization;
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What the viewer's heroes, monsters and fields share.</summary>
static class CharacterMonitorUtils
{
    /// <summary>Nobody is there to be struck, so shots and areas land this far ahead.</summary>
    public const float TargetDistance = 4;

    /// <summary>The seconds that a shot needs to get there.</summary>
    public const float FlightTime = 0.2f;

    /// <summary>Sounds are as loud as a fight needs them, from which distance takes most. Nothing is far away here.</summary>
    public const float SoundVolume = 0.25f;

    public const string CommonEffects = "effect_common";

    const float EffectTime = 3;

    /// <returns>0 if the text is no number.</returns>
    public static T NumberIn<T>(string text) where T : INumber<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number) ? number : T.Zero;

    /// <summary>The viewer has no pools: each effect is a new object that ends by itself.</summary>
    /// <returns>null if the template is missing.</returns>
    public static SceneObject PlayEffect(string bundleName, string assetName, Vector3 position, Quaternion rotation)
    {
        var template = Config.LoadBundleAsset<SceneObject>(bundleName, assetName);
        if (template == null) return null;
        var effect = template.Copy(position, rotation);
        effect.Destroy(EffectTime);
        return effect;
    }

    public static void PlayOnce(SoundSource source, string bundleName, string soundName)
    {
        if (Config.LoadBundleAsset<SoundClip>(bundleName, soundName) is { } clip && source != null) source.PlayOnce(clip);
    }

    /// <returns>whether the shot flies. The log names one that is missing or can't.</returns>
    public static bool Launch(SceneObject shot, string name, Vector3 target)
    {
        var flight = shot == null ? null : shot.Get<CProjectileEffect>();
        if (flight == null) Log.Warning($"{name} isn't launched: {(shot == null ? "it is missing" : $"it has no {nameof(CProjectileEffect)}")}");
        else flight.Init(target, FlightTime);
        return flight != null;
    }

    /// <summary>A shot and its hit. Whoever runs the routine takes the hit with him when he goes.</summary>
    public static IEnumerator<Wait> ProjectileSequence(
        string bundleName, string shotName, string hitName, Vector3 position, Quaternion rotation, Vector3 target)
    {
        if (!Launch(PlayEffect(bundleName, shotName, position, rotation), shotName, target)) yield break;
        yield return Wait.Seconds(FlightTime);
        PlayEffect(bundleName, hitName, target, rotation);
    }
}
