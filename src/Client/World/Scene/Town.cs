namespace Zererizoz.Client;

/// <summary>The view of the town, continent 0.</summary>
public sealed partial class Town : InGame
{
    protected override InGameController NewController() => new TownController(this);

    protected override void Start()
    {
        base.Start();
        Requests.RegisterHandlers(Controller);
        Ui.HudMenus.ShowRightBottomTownMenu(true);
        Ui.HudMenus.ShowLeftTopMenu(true);
        Ui.HudMenus.ShowRightTopMenu(true);
        Ui.MainQuestLine.ShowQuestInfo(true);
    }

    public override void PlayStartBGM()
    {
        PlayBGM("BGM_S_Town", loop: true);
        SoundController.Instance.OnTimeEndPlayingBGM = PlayStartBGM;
    }
}
