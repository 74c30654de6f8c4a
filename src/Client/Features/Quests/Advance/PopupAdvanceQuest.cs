/*
 * Leads the hero from the quests to the new class. Each quest row can take its quest on, which
 * raises a signal, or ask for its dungeon, which waits in a field until StoryDungeonEnter brings
 * the play count. The two class views are opened from here and come back through AskToAdvance,
 * which raises the other signal once the player confirms. The window changes no quest itself: it
 * is drawn again when the server's reply has been stored.
 */
namespace Zererizoz.Client;

/// <summary>The way to an advanced class: quests that are paid for and done in story dungeons, and two views of the classes on offer.</summary>
public sealed partial class PopupAdvanceQuest : Behaviour
{
    const string Bundle = "gui_advance";

    /// <summary>With the quest.</summary>
    public readonly Signal<int> SendAccountHeroAdvanceQuestReceiveEvent = new();

    /// <summary>With the class.</summary>
    public readonly Signal<int> SendAccountHeroAdvanceEvent = new();

    [Child("Popup/ImageAchievement/Slider")] GaugeView progress;
    [Child("Popup/QuestList")] Rows quests;
    [Child("Popup/ButtonSelect")] Button openInfo;
    [Child("Popup/ButtonChoose")] Button openChoice;

    readonly WindowPart<AdvanceInfoView> infoView = new(Bundle, "PanelAdvanceInfo");
    readonly WindowPart<AdvanceSelectView> selectView = new(Bundle, "PanelAdvanceSelect");

    /// <summary>Waits for the server to say how often its dungeon was played today; null while none does.</summary>
    StoryDungeonEntry awaited;

    protected override void Wake()
    {
        openInfo.Does(OpenInfo);
        openChoice.Does(OpenChoice);
        ShowQuests();
    }

    // --- The quests ---

    void ShowQuests()
    {
        var all = Config.HeroAdvanceQuestList;
        progress.Show("A03_TXT_468", all.Count(quest => quest.IsCleared), all.Count);
        quests.Show(all, (AdvanceQuestRow row, HeroAdvanceQuest quest) =>
        {
            row.Show(quest);
            row.Accept.Does(() => AcceptQuest(quest));
            row.Go.Does(() => AskForDungeon(quest));
        });
    }

    /// <summary>
    /// Draws the whole list again, as the reply has changed the quest's status in Config.
    /// </summary>
    public void UpdateAccountHeroAdvanceQuestReceive() => ShowQuests();

    void AcceptQuest(HeroAdvanceQuest quest)
    {
        // Taken and cleared quests are both above 0, so neither can be paid for again.
        if (quest.Status > 0) return;
        // A free quest is sent at once, and an affordable one hands Send to Pay. If money is
        // short, the ways to get it are offered only in a field; elsewhere the player just gets a
        // message.
        if (quest.Cost is not { } cost) Send();
        else if (cost.IsAffordable) cost.Pay(Send);
        else if (!Whereabouts.InScene.IsField()) Ui.Tell("A28_TXT_143");
        else Ui.OpenGetWayPopup(BoundKindOf(cost.Money).Shortage().Value, Object);

        void Send() => SendAccountHeroAdvanceQuestReceiveEvent.Raise(quest.AdvanceQuestId);
        // The shortage is looked up for the own kind of money: a price in TotalGold leads to the
        // ways to get OwnGold. Other kinds stay as they are.
        static Money BoundKindOf(Money money) => money switch { Money.TotalDia => Money.OwnDia, Money.TotalGold => Money.OwnGold, _ => money };
    }

    void AskForDungeon(HeroAdvanceQuest quest)
    {
        if (quest.Dungeon is not { } dungeon) return;
        // Set before the request, so that the reply finds it. Asking for another dungeon replaces
        // it, and a reply for the earlier one is then ignored.
        awaited = new(dungeon, quest.DungeonDifficulty, IsForAdvancement: true);
        Requests.SendStoryDungeonInfo(dungeon.StoryDungeonId);
    }

    /// <summary>Other windows ask for the same news, and lead nowhere from here.</summary>
    public void StoryDungeonEnter(int storyDungeonId, StoryDungeonInfoResponseBody body)
    {
        if (awaited is not { } entry || entry.Dungeon.StoryDungeonId != storyDungeonId) return;
        // Cleared before the offer, so that a second reply for the same dungeon doesn't offer it
        // again.
        awaited = null;
        if (!entry.Offer(body.playCount)) Ui.Alert(Say("A03_TXT_499", entry.Dungeon.Name), Say("A03_BTN_011"), null);
    }

    // --- The classes ---

    void OpenInfo() => infoView.Show(Object).Open();

    void OpenChoice()
    {
        if (MayAdvance()) selectView.Show(Object).Open();
    }

    static bool MayAdvance()
    {
        // All is also true for an empty list, so without any quests the hero may advance.
        bool isDone = Config.HeroAdvanceQuestList.All(quest => quest.IsCleared);
        if (!isDone) Ui.Tell("A03_TXT_490");
        return isDone;
    }

    /// <param name="chosen">null while the player hasn't chosen.</param>
    internal void AskToAdvance(DefaultCharacter chosen)
    {
        // Checked here too, because the info view opens without the check and has an advance
        // button of its own.
        if (!MayAdvance()) return;
        if (chosen == null) Ui.Tell("A03_TXT_484");
        else Ui.Confirm(Say("A03_TXT_483", chosen.Name), Send);

        void Send() => SendAccountHeroAdvanceEvent.Raise(chosen.CharacterId);
    }
}

public sealed partial class AdvanceQuestRow : Behaviour, IWakesFirst
{
    [Child("ButtonStart")] public Button Accept;
    [Child("QuestIng")] public Button Go;
    [Child("QuestComplete")] SceneObject done;
    [Child("Frame/ImageDungeon")] Image picture;
    [Child("TextQuestName")] Text title;
    [Child("Slider")] GaugeView gauge;
    [Child("Resources/ImageResourceBack")] PriceTag price;
    [Child("Resources/Text")] Text clears;

    public void Show(HeroAdvanceQuest quest)
    {
        // Exactly one of three states holds: below Taken is new, Taken is under way, and whatever
        // else counts as done. Each shows its own button or mark.
        bool isNew = quest.Status < AdvanceQuestState.Taken, isUnderWay = quest.Status == AdvanceQuestState.Taken;
        (Accept.Object.Active, Go.Object.Active, done.Active) = (isNew, isUnderWay, !isNew && !isUnderWay);
        title.Content = Say(quest.NameKey, StoryDungeonEntry.GetDifficultyName(quest.DungeonDifficulty));
        picture.Sprite = quest.Dungeon == null ? null : Config.LoadBundleAsset<Sprite>("gui_popupdungeon", $"dungeon_{quest.StoryDungeonId:000}");
        // The cast keeps the fraction: 1 clear of 4 fills 0.25, where whole numbers would give 0.
        // A new quest shows an empty gauge whatever its count.
        gauge.Show(isNew ? 0 : (float)quest.ClearCount / quest.TargetCount, Say(quest.TargetGuideKey, quest.TargetCount));
        // Reads the mark that was set above, so it must stay below that step.
        gauge.Fill.Sprite = Pictures.Common(done.Active ? "gauge_green" : "gauge_gold");
        (clears.Object.Active, clears.Content) = (isUnderWay, Say("A03_TXT_468", quest.ClearCount, quest.TargetCount));
        price.Object.Active = isNew && quest.Cost != null;
        if (quest.Cost is { } cost) price.Show(cost);
    }
}
