using System.Numerics;

namespace Zererizoz.Client;

// Who comes into the scene and who leaves it.
public partial class InGameController
{
    /// <summary>The hero's place by the server's account, not the scene's kind: a mode may be played in the field's scenes.</summary>
    static bool IsInField => Whereabouts.ByServer.IsField();

    /// <summary>The server has let the hero in, and tells who and what is there.</summary>
    public virtual void ReceiveEnterPlayer(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes, PDMonsterInstance[] monsters, PDDropObject[] dropObjects)
    {
        // Until then it told of the place that the hero has left.
        ResetObjects();
        _view.CreateObjects(myAccountHero, accountHeroes, monsters, dropObjects, NpcsHere());
        Hero.Teleport = false;
        CountFighters();
    }

    List<Npc> NpcsHere() => IsField
        ? Config.ContinentList.Find(FieldScene.ContinentOf(_view.Object.Scene))?.NpcList
        : null;

    /// <summary>
    /// Somebody comes near, or into the place. Who is known already is moved to where he is now. If it is the player's own hero with the details of
    /// his gear, something has changed him from afar; without them it is what others may see of him, and lacks all that he owns.
    /// </summary>
    public virtual void ReceiveEnterUser(PDAccountHero hero)
    {
        int id = hero.accountHeroId;
        var shown = FindHero(id);
        if (id == PlayerId)
        {
            if (hero.equippedGearExs is [_, ..]) Requests.UpdateAccountHero(hero);
            else if (shown != null)
            {
                shown.Position = hero.position;
                if (!Hero.IsFlying) AdjustHeroPositionToPortal(shown);
            }
            return;
        }
        if (!HeroDataManager.ContainsKey(id) && FindPlayer() == null) return;
        AddHeroData(hero);
        if (shown != null) shown.Position = hero.position;
        else CreateUserObject(hero);
        CountFighters();
    }

    public virtual void ReceiveExitUser(int characterAccountId)
    {
        HideHero(characterAccountId);
        HeroDataManager.Remove(characterAccountId);
        CountFighters();
    }

    /// <summary>Takes a hero's object away. That he is here stays known.</summary>
    void HideHero(int id)
    {
        var shown = FindHero(id);
        if (shown != null) shown.RemoveObject(); // his last blows count only while he is in the scene
        HeroManager.Remove(id);
    }

    /// <summary>Where heroes fight each other or a boss, the panel shows how many there are.</summary>
    void CountFighters()
    {
        if (ShowsHeroCount) Ui.UpdateDungeonState(HeroDataManager.Count);
    }

    protected virtual bool ShowsHeroCount => false;

    public void AddHeroData(PDAccountHero hero)
    {
        if (hero == null) Log.Warning("PDAccountHero is Null");
        else if (FindHeroData(hero.accountHeroId) is { } known) known.Update(hero);
        else HeroDataManager.Add(hero.accountHeroId, new(hero));
    }

    public void AddMonsterData(PDMonsterInstance monster)
    {
        if (monster == null) Log.Warning("PDMonsterInstance is Null");
        else if (FindMonster(monster.instanceId) == null) MonsterDataManager[monster.instanceId] = new(monster);
    }

    /// <summary>Empties the scene.</summary>
    public void ResetObjects()
    {
        MonsterManager.Clear();
        MonsterDataManager.Clear();
        foreach (var monster in SceneObject.All<CMonsterObject>()) monster.Object.Destroy();
        HeroManager.Clear();
        HeroDataManager.Clear();
        foreach (var hero in SceneObject.All<CPlayerObject>()) hero.RemoveObject();
        ItemManager.Clear();
        foreach (var item in SceneObject.All<ItemObject>()) item.Kill();
    }

    public void ReceiveHeroLogout() => App.Current.Scenes.Load("Intro");

    // --- People who live here ---

    public IEnumerator<Wait> CreateNpcAsync(Npc npc)
    {
        if (npc != null) return CreateNpc(npc.NpcId, new(npc.XPosition, npc.YPosition, npc.ZPosition), npc.YRotation);
        Log.Warning("Npc is null.");
        return Enumerable.Empty<Wait>().GetEnumerator();
    }

    /// <summary>The one in town who sells buffs.</summary>
    public IEnumerator<Wait> CreateBuffNpcAsync(NpcBuffMaster npc)
    {
        const int id = 3;
        if (npc != null) return CreateNpc(id, new((float)npc.XPosition, (float)npc.YPosition, (float)npc.ZPosition), npc.YRotation);
        Log.Warning("BuffNpc is null.");
        return Enumerable.Empty<Wait>().GetEnumerator();
    }

    IEnumerator<Wait> CreateNpc(int id, Vector3 position, float rotationY)
    {
        string name = $"npc_{id:0000}";
        if (Config.GetAssetBundleFromDic("npc") is not { } bundle) yield break;
        var load = bundle.LoadLater<SceneObject>(name);
        yield return load;
        if (load.Asset == null)
        {
            load = bundle.LoadLater<SceneObject>("npc_0002");
            yield return load;
        }
        if (load.Asset == null) yield break;
        var npc = load.Asset.Copy(position, Angles3D.ToRotation(0, rotationY, 0));
        npc.Name = name;
        Ui.CreateNpcOnMap(id, npc.Position, false);
    }

    // --- What the player doesn't want to see ---

    /// <summary>The player hides all other heroes, or shows them again.</summary>
    public void UpdateNotLoadingUsers(bool areHidden)
    {
        Ui.UpdateUserLoadingToggleButton();
        if (ShowsEverybody) return;
        foreach (var hero in HeroManager.Values.ToArray())
        {
            if (hero == null || hero.Record.AccountHeroId == PlayerId) continue;
            hero.Need("Skin").Active = !areHidden;
            hero.EndRidePet();
            hero.RemovePet();
            if (!areHidden) ShowAgain(hero);
        }
    }

    static void ShowAgain(CPlayerObject hero)
    {
        var record = hero.Record;
        hero.Dresser.SetCharacterIdx(record.HeroId);
        StartChangeEquipment(hero.Dresser, record.EquippedGears);
        if (record.ParticipatePetId == 0 || record.IsFlying) return;
        if (record.IsRiding) hero.UpdateRidePet();
        else hero.UpdateParticipatePet();
    }

    /// <summary>In duels nobody can be hidden.</summary>
    protected virtual bool ShowsEverybody => false;

    /// <summary>The player hides his own pet, or shows it again.</summary>
    public void UpdateNotLoadingMyPet(bool isHidden)
    {
        var player = FindPlayer();
        if (player == null) return;
        if (!isHidden) player.UpdateParticipatePet();
        else if (Hero.IsRiding) player.Control.EndRidePet();
        else player.RemovePet();
    }
}

// --- Messages ---

sealed class LorEdeVevdler(InGameController scene) : ReplyHandler<HeroLogoutResponseBody>(scene.ReceiveHeroLogout);

sealed class HeroEnterEventHandler(InGameController scene) : ServerEventHandler<SEBHeroEnterEventBody>(body =>
{
    if (IsInRoom) Ui.UpdatePartyDungeonAddMember(body.accountHero);
    else scene.ReceiveEnterUser(body.accountHero);
}, log: ClassName)
{
    /// <summary>Before a party dungeon begins, its members gather in a panel instead of the scene.</summary>
    internal static bool IsInRoom => Whereabouts.ByServer == PlayerLocation.PartyDungeon;
}

sealed class HeroExitEventHandler(InGameController scene) : ServerEventHandler<SEBHeroExitEventBody>(body =>
{
    if (HeroEnterEventHandler.IsInRoom) Ui.UpdatePartyDungeonCheckExistingMember(body.accountHeroId);
    else scene.ReceiveExitUser(body.accountHeroId);
}, log: ClassName);

sealed class HeroInterestAreaEnterEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroInterestAreaEnterEventBody>(body => scene.ReceiveEnterUser(body.accountHero));

sealed class HeroInterestAreaExitEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroInterestAreaExitEventBody>(body => scene.ReceiveExitUser(body.accountHeroId));

sealed class MonsterInterestAreaEnterHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterInterestAreaEnterEventBody>(body => scene.ReceiveMonsterAddEvent(body.monster));

sealed class MonsterAddEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterAddEventBody>(body => scene.ReceiveMonsterAddEvent(body.monster));
