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

    /// <summary>Closes every open window.</summary>
    public readonly Signal PopupClear = new();

    /// <summary>The play scene is about to go.</summary>
    public readonly Signal ExitScene = new();

    /// <summary>A play scene is there, with everything in it.</summary>
    public readonly Signal EnterNewScene = new();

    public readonly Signal UpdateQuestPanel = new();
    public readonly Signal<bool, bool> OnMissionNoticeUpdated = new();
    public readonly Signal<bool> OnBattleFieldNoticeUpdated = new();

    /// <summary>One second, for all that counts down.</summary>
    static readonly Wait delay = Wait.Seconds(1);

    public GameUIController _controller;

    /// <summary>The interface of the running game; none before and after play.</summary>
    public static GameUI Inst => App.Current.Part<Roots>().Ui;

    public bool IsPickEvent { get; set; }

    /// <summary>The character window's choice to ask before gear is taken apart, kept from one opening to the next.</summary>
    public bool DisassembleCheck { get; set; }

    /// <summary>The player may move the hero.</summary>
    public bool IsMovable { get; set; } = true;

    public bool IsSceneChanging { get; set; }

    /// <summary>The next order to do a daily or suppression quest teleports.</summary>
    public bool IsTeleport { get; set; }
    public int OldBattlePower { get; set; }

    /// <summary>Which menus have something new to show, and the button that carries each mark.</summary>
    internal readonly bool[] _isShowingNotice = new bool[(int)ContentsNotice.Count];
    internal static readonly string[] _noticeButtonName =
        ["ButtonMenuCharacter", "ButtonMenuAchieve", "ButtonMenuIllust", "", "ButtonMenuPets", "ButtonMenuGuild", "ButtonMenuRefinery"];

    /// <summary>Quest windows that wait to be shown.</summary>
    internal readonly List<EnSubQuestType> m_listSubQuestQueue = [];

    /// <summary>The day's contents in the order in which the assignment line offers them.</summary>
    internal static readonly string[] selectedEntryList =
    [
        "moco", "anku", "sanche", "coral", "arena", "teamfight", "guildfight", "fight",
        "colo", "cloud", "eren", "seint", "infinite", "atown", "secret", "tournamentarena",
    ];
}
