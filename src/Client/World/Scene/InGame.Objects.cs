namespace Zererizoz.Client;

// What the server tells becomes objects, one a frame.
public partial class InGame
{
    /// <summary>Under this name the publisher hears how far the loading has come.</summary>
    protected virtual string LogName => Object.Scene.Name;

    // --- Much at once ---

    /// <summary>Builds the scene that the player has come into. His own hero stands in it when the call ends.</summary>
    public void CreateObjects(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes,
        PDMonsterInstance[] monsters, PDDropObject[] dropObjects, List<Npc> npcList)
    {
        Register(accountHeroes, monsters);
        Run(CreateObjectsRoutine(myAccountHero, accountHeroes, monsters, dropObjects, npcList, isFirst: true));
    }

    /// <summary>Adds what has come into sight.</summary>
    public void CreateObjects(PDAccountHero[] accountHeroes, PDMonsterInstance[] monsters, PDDropObject[] dropObjects)
    {
        Register(accountHeroes, monsters);
        Run(CreateObjectsRoutine(null, accountHeroes, monsters, dropObjects, null, isFirst: false));
    }

    void Register(PDAccountHero[] accountHeroes, PDMonsterInstance[] monsters)
    {
        foreach (var monster in monsters ?? []) Controller.AddMonsterData(monster);
        foreach (var hero in accountHeroes ?? []) Controller.AddHeroData(hero);
    }

    public IEnumerator<Wait> CreateObjectsRoutine(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes,
        PDMonsterInstance[] monsters, PDDropObject[] dropObjects, List<Npc> npcList, bool isFirst)
    {
        (accountHeroes, monsters, dropObjects) = (accountHeroes ?? [], monsters ?? [], dropObjects ?? []);
        if (isFirst) Controller.CreatePlayerObject(myAccountHero);
        LogStep(0);

        ShowProgress(0.58f);
        for (int i = 0; i < accountHeroes.Length; i++)
        {
            if (!Controller.CreateUserObject(accountHeroes[i])) continue;
            ShowProgress(0.58f, i, accountHeroes.Length);
            yield return Wait.Frame;
        }
        LogStep(20);

        ShowProgress(0.66f);
        for (int i = 0; i < monsters.Length; i++)
        {
            if (!Controller.CreateMonster(monsters[i])) continue;
            ShowProgress(0.66f, i, monsters.Length);
            yield return Wait.Frame;
        }
        LogStep(40);

        ShowProgress(0.74f);
        for (int i = 0; i < dropObjects.Length; i++)
        {
            Controller.CreateDropItem(dropObjects[i]);
            ShowProgress(0.74f, i, dropObjects.Length);
            yield return Wait.Frame;
        }
        LogStep(60);

        ShowProgress(0.82f);
        if (npcList != null) Log.Info($"Npc Count : {npcList.Count}");
        if (npcList != null && Object.Scene.Name == "Town") Run(Controller.CreateBuffNpcAsync(Config.NpcBuffMaster));
        for (int i = 0; i < npcList?.Count; i++)
        {
            Run(Controller.CreateNpcAsync(npcList[i]));
            ShowProgress(0.82f, i, npcList.Count);
            yield return Wait.Frame;
        }
        LogStep(80);

        ShowProgress(0.9f);
        if (isFirst) OpenScene();

        void LogStep(int step)
        {
            if (isFirst) Ui.SendLog(LogName, step);
        }
    }

    void ShowProgress(float start, int index = 0, int count = 1)
    {
        const float stretch = 0.08f;
        if (Ui != null) Ui.SetLoadingProgressValue(start + index * stretch / count);
    }

    /// <summary>All is there: the loading screen goes.</summary>
    void OpenScene()
    {
        Log.Info($"MainQuest :: {Hero.MainQuestId}");
        if (Ui == null) return;
        Ui.MainQuestLine.SetQuest1();
        Ui.SetContinent();
        Ui.EndSceneChange();
        Ui.SceneChanger.ReleaseSceneData();
        Ui.SendLog(LogName, 100);
        if (Hero.IsFlying && Hero.SelectedFlyDungeon == 0) Ui.FlightControls.OnClickFlyingButton();
        Controller.LieWhereHeFell();
    }

    // --- Those who come near, one by one ---

    IEnumerator<Wait> CreateHeroRoutine()
    {
        var queue = Controller.CreateHeroList;
        while (true)
        {
            if (queue.Count == 0) yield return Wait.Until(() => queue.Count > 0);
            int id = queue[0];
            queue.RemoveAt(0);
            if (Controller.FindHeroData(id) is { } record && Controller.FindHero(id) == null && Controller.BeginHero(record)) yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> CreateMonsterRoutine()
    {
        var queue = Controller.CreateMonsterList;
        while (true)
        {
            if (queue.Count == 0) yield return Wait.Until(() => queue.Count > 0);
            long id = queue[0];
            queue.RemoveAt(0);
            if (Controller.FindMonsterData(id) is not { } record || Controller.FindMonster(id) != null) continue;
            Controller.CreateMonsterByData(record);
            yield return Wait.Frame;
        }
    }

    // --- After a monster's death ---

    public IEnumerator<Wait> RemoveObject(int killerId, long instanceId)
    {
        yield return Wait.Seconds(3);
        if (Controller.FindMonster(instanceId) != null) Controller.FellMonster(killerId, instanceId);
        if (Controller.FindMonsterData(instanceId) is not { } unseen) yield break;
        unseen.HasFallen = true;
        Controller.RemoveMonsterManger(killerId, instanceId);
        Controller.UpdateMonsterCount();
    }

    /// <summary>What a monster leaves behind appears when it has fallen.</summary>
    public IEnumerator<Wait> CreateDropObject(PDDropObject dropObject, long monsterInstanceId)
    {
        if (Controller.FindMonsterData(monsterInstanceId) is { } monster) yield return Wait.Until(() => monster.HasFallen);
        if (Controller.AwaitedDrops.Remove(dropObject.id)) Controller.CreateDropItem(dropObject);
    }
}
