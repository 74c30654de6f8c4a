namespace Zererizoz.Client;

// What shows while a main quest is handed in: its rewards, the menus that open with the next one, and the end of a chapter.
public sealed partial class GameUI
{
    static readonly Window<PopupQuestRewardControl> QuestRewardWindow = new("popup", "PanelPopupQuestReward")
    {
        IsOnTop = true, CloseButtons = [], Closed = ui => ui.IsMovable = true,
    };

    static readonly Window<PopupQuestEqmtControl> RewardInfoWindow = new("popup", "PanelPopupQuestEquipment") { IsOnTop = true };

    [Child(".")] public HandIn HandIn { get; private set; }

    public PopupQuestRewardControl QuestRewardPopup => Find(QuestRewardWindow);

    public ChapterFanfare ChapterFanfare { get; } = new();

    // --- The rewards ---

    public void OpenQuestRewardPopup(string npcName) => Open(QuestRewardWindow, window =>
    {
        Log.Info("OpenQuestRewardPopup");
        IsMovable = false;
        window.SetNpcName(npcName);
        if (CheckPopupControl(GetWay.DailyQuest)) WhenOpen(GetWayWindow, ways => ways.CloseCallPopup());
    });

    /// <summary>The player has answered. Whatever else closes the window only interrupts the offer.</summary>
    public void CloseQuestRewardPopup()
    {
        HandIn.EndOffer();
        Close(QuestRewardWindow);
    }

    /// <summary>Shows one reward in full: the gear, or else the pet, or else the item.</summary>
    public void OpenQuestEqmtInfoPopup(int itemId, int itemCount, GearInstance gearIns, PetInstance petIns) => OpenRewardInfo(window =>
    {
        if (gearIns != null) window.DisplayHeroGearInfo(itemId, gearIns);
        else if (petIns != null) window.DIsplayHeroPetInfo(itemId, petIns);
        else window.DisplayHeroItemInfo(itemId, itemCount);
    });

    internal void OpenRewardInfo(Action<PopupQuestEqmtControl> show) => Open(RewardInfoWindow, window =>
    {
        show(window);
        if (window.Card.IsOpen) window.Card.Closed.On(this, CloseQuestEqmtInfoPopup);
        else CloseQuestEqmtInfoPopup();
    });

    public void CloseQuestEqmtInfoPopup() => Close(RewardInfoWindow);

    // --- What opens with the next quest ---

    public void UpdateMenuActivationByQuest()
    {
        UpdateMenuActivationByQuest(playActivationEffect: true);
        HudMenus.UpdateMarketButton();
    }

    public void UpdateMenuActivationByLevel() => menuActivation.UpdateMenuActivationByLevel();

    // --- The end of a chapter ---

    public void UpdateChapterOpen() => ChapterOpening.UpdateChapterOpen();
    public void OpenChapterOpenPopup(Chapter chapter) => ChapterOpening.OpenChapterOpenPopup(chapter);

    // --- Called by name only ---

    public void OnQuestComplete() => HandIn.SendCompleteMainQuest();
}
