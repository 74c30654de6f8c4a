namespace Zererizoz.Client;

/// <summary>The view of the town, continent 0.</summary>
public sealed partial class Town : InGame
{
    protected override InGameController NewController() => new TownController(this);

    protected override void Start()
    {
        base.Start();
        Requests.RegisterHandlers(Controller);
        gameUI.HudMenus.ShowRightBottomTownMenu(true);
        gameUI.HudMenus.ShowLeftTopMenu(true);
        gameUI.HudMenus.ShowRightTopMenu(true);
        gameUI.MainQuestLine.ShowQuestInfo(true);
    }

    public override void PlayStartBGM()
    {
        PlayBGM("BGM_S_Town", loop: true);
        SoundController.Instance.OnTimeEndPlayingBGM = PlayStartBGM;
    }
}
