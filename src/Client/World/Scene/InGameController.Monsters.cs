using System.Numerics;

namespace Zererizoz.Client;

// Monsters, and whose clients move them.
public partial class InGameController
{
    /// <summary>Monsters that wait for an object. The view makes one a frame.</summary>
    public readonly List<long> CreateMonsterList = [];

    /// <summary>The templates that this scene has needed, by model.</summary>
    public readonly Dictionary<int, SceneObject> MonsterResManager = [];

    /// <summary>Told how many monsters are shown, after one came or left.</summary>
    public readonly Signal<int> OnUpdateMonsterCount = new();

    readonly HashSet<long> doubles = [];

    /// <summary>Monsters of two models come with a second body, which stays when they go.</summary>
    static bool HasDouble(int model) => model is 189 or 6009;

    public virtual void ReceiveMonsterAddEvent(PDMonsterInstance monster)
    {
        AddMonsterData(monster);
        CreateMonster(monster);
    }

    /// <returns>whether the monster got an object. In the regions only those near the player get one.</returns>
    public virtual bool CreateMonster(PDMonsterInstance monster)
    {
        var player = FindPlayer();
        if (monster == null || player == null || FindMonsterData(monster.instanceId) is not { } record) return false;
        if (Location == PlayerLocation.Region && (!record.CanCreateUser(player.Position) || CreateMonsterList.Contains(record.InstanceId))) return false;
        if (MonsterManager.ContainsKey(record.InstanceId)) return false;
        CreateMonsterByData(record);
        return MonsterManager.ContainsKey(record.InstanceId);
    }

    public virtual void CreateMonsterByData(Mob monster)
    {
        if (monster == null || MonsterManager.ContainsKey(monster.InstanceId)) return;
        var template = MonsterTemplate(monster.MonsterCharacterId);
        if (template == null) return;
        var rotation = Angles3D.ToRotation(0, monster.RotationY, 0);
        var body = template.Copy(monster.Position, rotation);
        body.Name = monster.InstanceId.ToString();
        if (HasDouble(monster.MonsterCharacterId) && doubles.Add(monster.InstanceId)) CreateDouble(monster, rotation);
        var shown = MonsterManager[monster.InstanceId] = BehaviourOf(monster, body);
        shown.Init(monster, monster.SpawnedPosition, monster.SpawnedRotationY);
        Ui.CreateMonsterOnMap(monster.InstanceId, shown.Position);
        UpdateMonsterCount();
    }

    /// <summary>A mode in which monsters have ways of their own names them, since the server may choose any figure for them.</summary>
    protected virtual CMonsterObject BehaviourOf(Mob monster, SceneObject body) => body.Get<CMonsterObject>();

    protected static T Turn<T>(SceneObject body) where T : CMonsterObject, new()
    {
        if (body.Get<T>() is var behaviour && behaviour != null) return behaviour;
        body.Get<CMonsterObject>().Destroy();
        return body.Add<T>();
    }

    protected SceneObject MonsterTemplate(int model)
    {
        if (MonsterResManager.TryGetValue(model, out var template)) return template;
        template = Config.LoadBundleAsset<SceneObject>("monster", $"mon_{model:0000}");
        if (template != null) MonsterResManager.Add(model, template);
        return template;
    }

    static void CreateDouble(Mob monster, Quaternion rotation)
    {
        var template = Config.LoadBundleAsset<SceneObject>("monster", $"mon_{monster.MonsterCharacterId:0000}_2");
        if (template != null) template.Copy(monster.Position, rotation);
    }

    /// <summary>Takes a monster's object away. That it is here stays known.</summary>
    public virtual void RemoveMonsterInScene(long instanceId)
    {
        if (!MonsterManager.Remove(instanceId, out var monster)) return;
        if (monster != null) monster.Object.Destroy();
        Ui.RemoveMonsterOnMap(instanceId);
    }

    /// <summary>Forgets a monster, whose object goes by itself.</summary>
    /// <param name="killerId">matters to some modes.</param>
    public virtual void RemoveMonsterManger(int killerId, long instanceId)
    {
        MonsterManager.Remove(instanceId);
        MonsterDataManager.Remove(instanceId);
    }

    public int MonstersCount() => MonsterManager.Count;

    public void UpdateMonsterCount() => OnUpdateMonsterCount.Raise(MonsterManager.Count);

    // --- What the server lets the player see ---

    public void ReceiveMonsterInterestTargetExit(long monsterInstanceId)
    {
        RemoveMonsterInScene(monsterInstanceId);
        MonsterDataManager.Remove(monsterInstanceId);
        ownerships.Remove(monsterInstanceId);
        CreateMonsterList.Remove(monsterInstanceId);
    }

    /// <summary>Much has come into sight or left it at once. Who is named twice has come.</summary>
    public void ReceiveInterestTargetChagneEvent(PDAccountHero[] addedAccountHeroes, PDDropObject[] addedDropObjects, PDMonsterInstance[] addedMonsters,
        int[] removedAccountHeroes, long[] removedDropObjects, long[] removedMonsters)
    {
        foreach (int id in removedAccountHeroes)
        {
            HideHero(id);
            HeroDataManager.Remove(id);
        }
        foreach (long id in removedMonsters) ReceiveMonsterInterestTargetExit(id);
        foreach (long id in removedDropObjects) ForgetDrop(id);
        _view.CreateObjects(addedAccountHeroes, addedMonsters, addedDropObjects);
    }

    // --- Whose client moves a monster ---

    /// <summary>What the server last said of each monster. Its object takes it over, whenever it gets one.</summary>
    readonly Dictionary<long, SEBMonsterOwnershipChangeEventBody> ownerships = [];

    public void ReceiveMonsterOwnershipChangeEvent(SEBMonsterOwnershipChangeEventBody body)
    {
        ownerships[body.monsterInstanceId] = body;
        var monster = FindMonster(body.monsterInstanceId);
        if (monster == null) return;
        var owner = FindHero(body.ownerId);
        monster.SetMonsterOwnership(body.ownerType, body.ownerId, owner == null ? null : owner.Object);
    }

    /// <returns>the last change of the monster's ownership; null if there was none.</returns>
    public SEBMonsterOwnershipChangeEventBody OwnershipOf(long instanceId) => ownerships.GetValueOrDefault(instanceId);

    /// <summary>Lets go of the player: he leaves.</summary>
    public void ChangeMonsterTarget()
    {
        foreach (var monster in MonsterManager.Values.ToArray())
            if (monster != null) monster.ChangeTarget();
    }
}

// --- Messages ---

sealed class MonsterInterestAreaExitHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterInterestAreaExitEventBody>(body => scene.ReceiveMonsterInterestTargetExit(body.monsterInstanceId));

sealed class InterestTargetChangeEventHandler(InGameController scene)
    : ServerEventHandler<SEBInterestTargetChangeEventBody>(body => scene.ReceiveInterestTargetChagneEvent(body.addedAccountHeroes,
        body.addedDropObjects, body.addedMonsters, body.removedAccountHeroes, body.removedDropObjects, body.removedMonsters));

sealed class MonsterOwnershipChangeEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterOwnershipChangeEventBody>(scene.ReceiveMonsterOwnershipChangeEvent);
