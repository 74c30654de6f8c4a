namespace Zererizoz.Client;

// The end of a main quest: its objective is met, the player hands it in, and the reply brings the rewards and the next one.
public partial class GameUIController
{
    /// <summary>A pet that the hero is to take along, unless another one goes with him already.</summary>
    public string QuestPetId = "";

    public void EventMainQuestObjectiveCompleted(int questId)
    {
        if (questId != Hero.MainQuestId || Hero.MainQuest == null) return;
        Hero.MainQuest.ObjectiveCompleted = true;
        Ui.MainQuestLine.OnUpdateMainQuest();
        Ui.MainQuestLine.PointOutWayOn();
    }

    public void SendCompleteMainQuest()
    {
        Ui.SaveCurrentBattlePower();
        Log.Info($"현재 메인 퀘스트 Id : {Hero.MainQuestId}");
        SendGenericCommand(new CompleteMainQuestCommandBody { mainQuestId = Hero.MainQuestId });
    }

    public void ResponseCompleteMainQuest(CompleteMainQuestResponseBody response)
    {
        var quest = Hero.MainQuest;
        ChapterComplete = false;
        OpenTasks(quest, response.date);
        bool hasGot = TakeInRewards(response) || response.rewardPet != null || response.mountTier > 0;
        if (!hasGot && quest.MainQuestRewardList.Exists(reward => reward.MainQuestId == quest.MainQuestId)) Toast("A07_TXT_122");
        TakeInMount(response);
        TakeInPetOfQuest(response.rewardPet);

        bool isOfToday = Ui.DayChange.Hear(response.date);
        if (isOfToday && response.dailyQuest != null) Hero.DailyQuest = new(response.dailyQuest);
        Ui.SubQuestLines.UpdateDailyQuest();
        if (isOfToday && response.suppressionQuest != null) Hero.SuppressionQuest = new(response.suppressionQuest);
        Ui.SubQuestLines.UpdateSupressionQuest();

        Config.SendTrackEvent($"Qst_{quest.MainQuestId}");
        if (response.nextMainQuest != null) GoOn(quest, response);
        else EndStory(quest, response.accountHero);
        Ui.UpdateStoryPage();
        Config.PlayerInfo(isQuestCompleted: true);
    }

    /// <summary>Some of the day's tasks open with this quest.</summary>
    static void OpenTasks(MainQuest quest, DateTime date)
    {
        foreach (var task in Config.TaskEntryList)
            if (task.OpenDate == null && Config.MenuActivationList.Find(task.ActivationNo)?.RequiredMainQuestId == quest.MainQuestId) task.OpenDate = date;
    }

    // --- Rewards ---

    /// <returns>whether anything has come into the bag. What the hero hands in changes slots, too.</returns>
    bool TakeInRewards(CompleteMainQuestResponseBody response)
    {
        var merge = new SlotMerge { Gears = [.. response.rewardGears.Select(MakeHeroGear)], OffersGear = true, OffersItems = true, BookDelay = 5 };
        var gains = MergeSlots(response.changedInventorySlots, merge).FindAll(change => change.Gain > 0);
        foreach (var change in gains)
        {
            string key = change.Slot.SlotItem is HeroGear ? "A08_TXT_033" : "A08_TXT_034";
            Ui.DisplayToastMessage(Say(key, change.Name, change.Gain), ToastType.Gain, GameUI.ToastPosition.Top);
        }
        return gains.Count > 0;
    }

    static void TakeInMount(CompleteMainQuestResponseBody response)
    {
        if (response.mountTier <= 0) return;
        (Hero.MountTierId, Hero.MountTierExp) = (response.mountTier, response.mountTierExp);
        (Hero.MountLevel, Hero.MountLevelExp) = (response.mountLevel, response.mountLevelExp);
    }

    void TakeInPetOfQuest(PDAccountHeroPetEx record)
    {
        if (record == null || Config.PetList.Find(record.petId) == null) return;
        var pet = TakeInPet(record);
        if (Hero.EquippedPetList.Exists(place => place.HeroPet != null)) return;
        QuestPetId = pet.AccountHeroPetId;
        SendEquipPet(pet.AccountHeroPetId);
    }

    // --- What comes next ---

    void GoOn(MainQuest quest, CompleteMainQuestResponseBody response)
    {
        if (quest.ChapterId == response.nextMainQuest.mainChapterId) CountInChapter(quest);
        else
        {
            Log.Info("챕터 완료");
            ChapterComplete = true;
            Hero.LastCompletedMainChapterId = quest.ChapterId;
        }
        (Hero.PrevMainQuest, Hero.MainQuest) = (quest, MainQuest.Next(response.nextMainQuest));
        UpdateAccountHero(response.accountHero);
        Ui.HandIn.UpdateCompleteMainQuest();
        Ui.HelpHints.StartHelpMessage(HintCause.MainQuest);
    }

    void EndStory(MainQuest quest, PDAccountHero rewarded)
    {
        CountInChapter(quest);
        bool isNewChapter = quest.ChapterId > Hero.LastCompletedMainChapterId;
        (Hero.LastCompletedMainChapterId, Hero.PrevMainQuest, Hero.MainQuest) = (quest.ChapterId, quest, null);
        UpdateAccountHero(rewarded);
        if (isNewChapter) Ui.OpenChapterOpenPopup(Config.ChapterList.Find(quest.ChapterId));
        Ui.MainQuestLine.SetQuest1();
        Ui.OfferCards.OpenGearPopup();
        Ui.OfferNewItems();
        if (GameUI.HasHero(out var control)) control.StopAuto(false); // he had set out for the next quest already
    }

    static void CountInChapter(MainQuest quest)
    {
        if (Config.ChapterList.Find(quest.ChapterId) is { } chapter) chapter.CompletedCount++;
    }

    // --- The names by which others know them ---

    public string m_sAccountHeroPetId { get => QuestPetId; set => QuestPetId = value; }
}

sealed class CompleteMainQuestHandler(GameUIController ui) : ReplyHandler<CompleteMainQuestResponseBody>(
    ui.ResponseCompleteMainQuest, refused: Toasts((101, "A21_TXT_066"), (102, "A22_TXT_039")) + (_ => Ui.HandIn.OnCompleteMainQuestRefused()));
