namespace Zererizoz.Client;

/// <summary>
/// The root of the in-game interface: one behaviour in the scene "GameUI", which stays while play scenes come and go. It
/// owns the request controller, the HUD and every open window.
/// </summary>
public sealed partial class GameUI : Behaviour
{
    public enum EnSubQuestType { None, Daily, Supression }
    public enum StatueType { ARENA = 1, GUILD, NONE }
    public enum ContentsNotice { Character, Achieve, Illust, Honor, Pet, Guild, Refinery, Count }

    /// <summary>Where a toast shows.</summary>
    public enum ToastPosition { Top, Center, Bottom, BattlePower, Center2 }

    public readonly Signal<int, bool> UpdateQuestNpc = new();
    public readonly Signal PopupClear = new();
    public readonly Signal ExitScene = new();
    public readonly Signal EnterNewScene = new();
    public readonly Signal UpdateQuestPanel = new();
    public readonly Signal<bool, bool> OnMissionNoticeUpdated = new();
    public readonly Signal<bool> OnBattleFieldNoticeUpdated = new();

    public GameUIController _controller;

    /// <summary>The open window and its page as one code; 0 for none.</summary>
    public int m_nPopup;

    /// <summary>The interface of the running game; none before and after play.</summary>
    public static GameUI Inst => App.Current.Part<Roots>().Ui;

    public bool IsPickEvent { get; set; }
    public bool DisassembleCheck { get; set; }
    public bool IsMovable { get; set; } = true;
    public bool IsSceneChanging { get; set; }

    /// <summary>The next order to do a daily or suppression quest teleports.</summary>
    public bool IsTeleport { get; set; }
    public int OldBattlePower { get; set; }
    public int ReConnTryCount { get; set; }
    public int ReConnAutoTryCount { get; set; }
}
