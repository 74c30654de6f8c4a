namespace Zererizoz.Client;

/// <summary>The view of a play mode's scene: the HUD is cleared for a fight, and shows the mode's panel.</summary>
/// <param name="music">plays from the end of the loading screen on.</param>
public abstract partial class ModeView(string music) : InGame
{
    protected override void Start()
    {
        base.Start();
        Requests.RegisterHandlers(Controller);
        if (!WaitsForEntry) Initialize();
    }

    /// <summary>Its controller calls <see cref="Initialize"/> when the server has let the hero in.</summary>
    protected virtual bool WaitsForEntry => false;

    public void Initialize()
    {
        Ui.HudMenus.ShowRightBottomBattleMenu(true);
        Ui.MainQuestLine.ShowQuestInfo(false);
        Ui.HudMenus.ShowRightTopMenu(false);
        Ui.HudMenus.ShowLeftTopMenu(false);
        Ui.OpenDungeonPanel(Controller.Location);
    }

    public override void PlayStartBGM() => PlayBGM(music, loop: true);

    /// <summary>The hero rejoices before he sees what he has won.</summary>
    public virtual IEnumerator<Wait> DungeonClear(Body body)
    {
        Ui.ClearPopup();
        yield return Wait.Seconds(1);
        var player = Controller.FindPlayer();
        if (player != null) player.Get<Animator>().Fire("win");
        yield return Wait.Seconds(2);
        Ui.DisplayDungeonClear(body, false, 0);
    }

    /// <summary>The hero stands still while the camera shows him whom he has to beat.</summary>
    /// <param name="fightsOn">automatic battle goes on afterwards.</param>
    public void DungeonBossAppears(SceneObject boss, string dungeonName, string bossName, bool fightsOn)
    {
        Ui.IsMovable = false;
        Ui.DisplayDungeonBossAppears(boss, cameraControl, dungeonName, bossName, fightsOn);
        PlayBGM("BGM_A_BossBattle", loop: true);
    }
}
