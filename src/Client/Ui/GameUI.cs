namespace Zererizoz.Client;

/// <summary>
/// The root of the in-game interface: one behaviour in the scene "GameUI", which stays while play scenes come and go. It
/// owns the request controller and the open windows, wires their requests, and passes news on to them. Each piece of the HUD is a
/// class of its own, reached by a property of the same name; <see cref="Frame"/> gives them their turns.
/// </summary>
public sealed partial class GameUI : HudBehaviour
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

    public GameUIController _controller;

    /// <summary>The interface of the running game; none before and after play.</summary>
    public static GameUI Inst => App.Current.Part<Roots>().Ui;

    /// <summary>A pick event runs just now.</summary>
    public bool IsPickEvent { get; set; }

    /// <summary>The character window's choice to ask before gear is taken apart, kept from one opening to the next.</summary>
    public bool DisassembleCheck { get; set; }

    /// <summary>The player may move the hero.</summary>
    public bool IsMovable { get; set; } = true;

    public bool IsSceneChanging { get; set; }

    /// <summary>The next order to do a daily or suppression quest teleports.</summary>
    public bool IsTeleport { get; set; }

    /// <summary>
    /// Whoever calls a request by its name needn't know whether the interface has a say in it: what neither this class nor a piece of the HUD has
    /// is the controller's.
    /// </summary>
    public override bool Call(string method, object argument = null) =>
        base.Call(method, argument) || CloseNamed(method)
        || (!Object.GetAll<HudBehaviour>().Any(piece => Has(piece.GetType(), method)) && CallOn(_controller, method, argument));

    /// <param name="control">moves the own hero.</param>
    /// <returns>false while he is in no scene.</returns>
    internal static bool HasHero(out PlayerControl control)
    {
        var hero = InGameController.Inst?.FindPlayer();
        control = hero == null ? null : hero.Control;
        return control != null;
    }

    public bool GetIsMovvable() => IsMovable;
    public bool GetIsChangingScene() => IsSceneChanging;
}
