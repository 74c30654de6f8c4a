using System.Numerics;

namespace Zererizoz.Client;

// Effects in the world, out of the shared pools. A lifetime of 0 is endless. Who gets none goes on without.
public partial class InGame
{
    public SceneObject PlayCommonEffect(string effectName, Vector3 position, Quaternion rotation, float lifeTime) =>
        PopObjectInPoolAssetBundle("effect_common", effectName, position, rotation, lifeTime);

    public SceneObject PlayHeroEffect(int characterIdx, string effectName, Vector3 position, Quaternion rotation, float lifeTime) =>
        PopObjectInPoolAssetBundle($"effect_{characterIdx}", effectName, position, rotation, lifeTime);

    public SceneObject PlayMonsterAttackEffect(int monsterId, int skillId, Vector3 position, Quaternion rotation, float lifeTime) =>
        PlayMonsterEffect($"mon_{monsterId:0000}_attack{skillId:00}", position, rotation, lifeTime);

    public SceneObject PlayMonsterAttackBulletEffect(int monsterId, int skillId, Vector3 position, Quaternion rotation, float lifeTime) =>
        PlayMonsterEffect($"mon_{monsterId:0000}_attack_Bullet{skillId:00}", position, rotation, lifeTime);

    public SceneObject PlayMonsterDeadEffect(int monsterId, int skillId, Vector3 position, Quaternion rotation, float lifeTime) =>
        PlayMonsterEffect($"mon_{monsterId:0000}_dead{skillId:00}", position, rotation, lifeTime);

    public SceneObject PlayMonsterSkillEffect(int monsterId, int skillId, Vector3 position, Quaternion rotation, float lifeTime) =>
        PlayMonsterEffect($"mon_{monsterId:0000}_skill{skillId:00}", position, rotation, lifeTime);

    public SceneObject PlayMonsterBulletEffect(int monsterId, int skillId, Vector3 position, Quaternion rotation, float lifeTime) =>
        PlayMonsterEffect($"mon_{monsterId:0000}_skill_Bullet{skillId:00}", position, rotation, lifeTime);

    public SceneObject PlayMonsterBulletHitEffect(int monsterId, int skillId, Vector3 position, Quaternion rotation, float lifeTime) =>
        PlayMonsterEffect($"mon_{monsterId:0000}_skill_BulletHit{skillId:00}", position, rotation, lifeTime);

    // These two look the same for all monsters.
    public SceneObject PlayMonsterCastEffect(int monsterId, int skillId, Vector3 position, Quaternion rotation, float lifeTime) =>
        PlayMonsterEffect($"mon_skill_cast{skillId:00}", position, rotation, lifeTime);

    public SceneObject PlayMonsterHitEffect(int monsterId, int skillId, Vector3 position, Quaternion rotation, float lifeTime) =>
        PlayMonsterEffect($"mon_skill_hit{skillId:00}", position, rotation, lifeTime);

    SceneObject PlayMonsterEffect(string name, Vector3 position, Quaternion rotation, float lifeTime) =>
        PopObjectInPoolAssetBundle("effect_mon", name, position, rotation, lifeTime);

    // --- The pools ---

    static ObjectPoolManager Pools => ResourceContainer.Instance is var container && container != null ? container.ObjectPoolManager : null;

    public SceneObject PopObjectInPoolAssetBundle(string bundleName, string assetName, Vector3 position, Quaternion rotation, float lifeTime)
    {
        if (Pools == null) return Copied(Config.LoadBundleAsset<SceneObject>(bundleName, assetName), position, rotation, lifeTime);
        var taken = PopObjectInPool($"{bundleName}:{assetName}", position, rotation, lifeTime);
        if (taken == null) Log.Info($"NullNull:{bundleName}:{assetName}");
        return taken;
    }

    /// <param name="key">the path of a built-in template.</param>
    public SceneObject PopObjectInPoolResources(string key, Vector3 position, Quaternion rotation, float lifeTime) => Pools == null
        ? Copied(App.Resources?.Load<SceneObject>(key), position, rotation, lifeTime)
        : PopObjectInPool(key, position, rotation, lifeTime);

    static SceneObject PopObjectInPool(string key, Vector3 position, Quaternion rotation, float lifeTime)
    {
        var taken = Pools.PopObject(key, lifeTime);
        if (taken != null) (taken.Position, taken.Rotation) = (position, rotation);
        return taken;
    }

    static SceneObject Copied(SceneObject template, Vector3 position, Quaternion rotation, float lifeTime)
    {
        if (template == null) return null;
        var copy = template.Copy(position, rotation);
        if (lifeTime > 0) copy.Destroy(lifeTime);
        return copy;
    }

    public void PushObjectInPool(string key, SceneObject pushObject)
    {
        if (Pools != null) Pools.PushObject(key, pushObject);
        else if (pushObject != null) pushObject.Destroy();
    }
}
