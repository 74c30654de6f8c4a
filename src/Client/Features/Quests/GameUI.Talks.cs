namespace Zererizoz.Client;

// Talks: the one that begins a main quest, and those in dungeons. The hero stands still while he listens.
public sealed partial class GameUI
{
    static readonly Window<PopupNpcTalkControl> NpcTalkWindow = new("popup", "PanelPopupNpcTalk") { CloseButtons = [], Closed = ui => ui.IsMovable = true };

    static readonly Window<PopupDungeonTalkControl> DungeonTalkWindow = new("popup", "PanelPopupDungeonTalk")
    {
        Name = "PanelPopupNpcTalk", CloseButtons = [], Closed = ui => ui.AfterDungeonTalk(),
    };

    static readonly Window<StoryTalkControl> StoryTalkWindow = new("popup", "PanelPopupStoryTalk")
    {
        Name = "PanelPopupNpcTalk", IsOnTop = true, CloseButtons = [],
    };

    /// <summary>Only the player closes it before the scene's end.</summary>
    static readonly Window<SceneObject> SkipWindow = new("popup", "PanelStorySkip")
    {
        IsOnTop = true, StaysOpen = true, CoversNothing = true, CloseButtons = ["ButtonSkip"],
    };

    public PopupDungeonTalkControl DungeonTalkPopup => Find(DungeonTalkWindow);

    /// <summary>Somebody tells the hero of his quest, at the bottom of the screen.</summary>
    internal bool IsListening => Find(NpcTalkWindow) != null;

    public void OpenNpcTalkPopup()
    {
        if (Hero.MainQuest is not { } quest) return;
        if (quest.MainQuestDialogueList.Count == 0) HandIn.EndTalk();
        else
        {
            Open(NpcTalkWindow, _ => IsMovable = false);
            HandIn.BeginTalk();
        }
    }

    /// <summary>The player has heard enough. Whatever else closes the window only interrupts the talk.</summary>
    public void CloseNpcTalkPopup()
    {
        HandIn.ForgetTalk();
        Close(NpcTalkWindow);
    }

    public void OpenDungeonTalkPopup(TalkScriptElement[] scripts)
    {
        bool isOpen = Open(DungeonTalkWindow, talk =>
        {
            IsMovable = false;
            talk.StartTalk(scripts);
        });
        if (!isOpen) Log.Info("OpenDungeonTalkPopup::trnfDungeonTalk is null.");
    }

    public void CloseDungeonTalkPopup() => Close(DungeonTalkWindow);

    /// <summary>Somebody speaks in a scene of the story, which also holds the hero and closes the window.</summary>
    /// <param name="key">of the words.</param>
    public StoryTalkControl OpenStoryTalk(int npcId, string key)
    {
        Open(StoryTalkWindow, window => window.Object.MoveFirst()); // the way to skip it lies before it
        var talk = Find(StoryTalkWindow);
        if (talk != null) talk.Show(npcId, Running.Say(key));
        return talk;
    }

    /// <returns>whether somebody was speaking.</returns>
    public bool CloseStoryTalk()
    {
        bool isOpen = Find(StoryTalkWindow) != null;
        Close(StoryTalkWindow);
        return isOpen;
    }

    /// <summary>A scene of the story begins, and the player may have enough of it.</summary>
    internal void OfferToSkip() => Open(SkipWindow);
    internal bool CanSkip => Find(SkipWindow) != null;
    internal void CloseSkip() => Close(SkipWindow);

    void AfterDungeonTalk()
    {
        IsMovable = true;
        if (Config.GameConfig.AutoBattleBaseSetting) Hero.FightsAtOnce = true;
    }
}
