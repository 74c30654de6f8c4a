namespace Zererizoz.Client;

/// <summary>The view of a region: one continent of the field.</summary>
public sealed partial class Region : InGame
{
    const int Tracks = 3;

    /// <summary>The last piece of music outlives its scene, so that the next one differs.</summary>
    sealed class LastTrack { public int Number; }

    protected override InGameController NewController() => new RegionController(this);

    protected override void Wake()
    {
        base.Wake();
        PreinstantiateMonsterAll(FieldScene.ContinentOf(Object.Scene));
    }

    protected override void Start()
    {
        base.Start();
        Requests.RegisterHandlers(Controller);
        Ui.HudMenus.ShowRightBottomBattleMenu(!FieldScene.IsHaven(Object.Scene));
        Ui.HudMenus.ShowLeftTopMenu(true);
        Ui.HudMenus.ShowRightTopMenu(true);
        Ui.MainQuestLine.ShowQuestInfo(true);
        Ui.MainQuestLine.SetQuest1();
        for (int track = 1; track <= Tracks; track++) SoundController.Instance.PreloadBgm(NameOf(track));
    }

    // --- Monsters ---

    /// <summary>Loads the models of those who live here, so that the first meeting doesn't jerk.</summary>
    public void PreinstantiateMonsterAll(int continentId)
    {
        if (Config.ContinentList.Find(continentId) is { } continent)
            Run(StartInstantiateMonsterAll, continent.MonstersOnMap.ToList());
    }

    public IEnumerator<Wait> StartInstantiateMonsterAll(List<ContinentMonster> list)
    {
        var known = Controller.MonsterResManager;
        foreach (var monster in list)
        {
            if (known.ContainsKey(monster.MonsterCharacterId) || Config.GetAssetBundleFromDic("monster") is not { } bundle) continue;
            var load = bundle.LoadLater<SceneObject>($"mon_{monster.MonsterCharacterId:0000}");
            yield return load;
            if (load.Asset != null) known.TryAdd(monster.MonsterCharacterId, load.Asset);
        }
    }

    // --- Music ---

    static string NameOf(int track) => $"BGM_S_Region_{track:00}";

    /// <summary>Goes on where a dungeon has interrupted; otherwise another piece follows.</summary>
    public override void PlayStartBGM()
    {
        var last = App.Part<LastTrack>();
        var sounds = SoundController.Instance;
        if (sounds.ContainsPausedBgm(NameOf(last.Number)))
        {
            PlayedBgmKey = NameOf(last.Number); // it comes back when the music is switched off and on
            sounds.ResumeBgm(PlayedBgmKey);
        }
        else
        {
            int next = last.Number;
            while (next == last.Number) next = Chance.Next(1, Tracks + 1);
            last.Number = next;
            PlayBGM(NameOf(next), loop: false);
        }
        sounds.OnTimeEndPlayingBGM = PlayStartBGM;
    }
}
