namespace Zererizoz.Client;

/// <summary>The chapters that the hero has reached, and his main quest with its rewards.</summary>
public sealed partial class StoryPage : Behaviour, IWakesFirst
{
    [Child("ImageCenterBg/ButtonChapterComplete")] public Button Buffs;
    [Child("ImageRightBottomBg/ButtonMoveImmediately")] public Button Go;
    [Child("ImageCenterBg/ButtonBeforePage")] Button before;
    [Child("ImageCenterBg/ButtonAfterPage")] Button after;
    [Child("ImageCenterBg/Frame/ImageChapter")] Image picture;
    [Child("ImageCenterBg/ImageChapterPage/TextTitle")] Text chapterName;
    [Child("ImageCenterBg/ImageChapterPage/TextBody")] Text chapterText;
    [Child("ImageCenterBg/ImageGaugeBg")] GaugeView gauge;
    [Child("ImageRightUpperBg/ImageTitle/Text")] Text title;
    [Child("ImageRightUpperBg/ImageQuestMission/TextMission/Text0")] Text mission;
    [Child("ImageRightCenterBg/ImageExp/Text")] Text exp;
    [Child("ImageRightCenterBg/ImageGold/Text")] Text gold;
    [Child("ImageRightCenterBg/ImageItemList/List")] Rows rewards;
    [Child("ImageRightCenterBg/ImageNothing")] SceneObject noRewards;

    int chapterIndex;

    /// <summary>The one on the page.</summary>
    public Chapter Chapter => Config.ChapterList[chapterIndex];

    /// <summary>The place of the hero's chapter among them.</summary>
    int Reached
    {
        get
        {
            int chapterId = Hero.MainQuest?.ChapterId ?? Hero.LastCompletedMainChapterId;
            return Math.Max(Config.ChapterList.Count(chapter => chapter.ChapterId <= chapterId) - 1, 0);
        }
    }

    protected override void Wake()
    {
        before.Does(() => ShowChapter(chapterIndex - 1));
        after.Does(() => ShowChapter(chapterIndex + 1));
    }

    public void Fill(bool hasJustEnded = false)
    {
        var quest = Hero.MainQuest;
        ShowChapter(Reached);
        title.Content = quest != null ? $"{quest.MainQuestId}.{quest.Name}" : Say(hasJustEnded ? "A08_TXT_047" : "A08_TXT_052");
        mission.Content = MissionOf(quest);
        Go.Object.Active = exp.Object.Parent.Active = gold.Object.Parent.Active = rewards.Object.Active = quest != null;
        noRewards.Active = quest == null;
        if (quest == null) return;
        (exp.Content, gold.Content) = ($"{quest.Exp:#,###}", $"{quest.Gold:#,###}");
        rewards.Show<ThingCell, MainQuestReward>(quest.MainQuestRewardList.Where(reward => reward.IsFor(Hero)), QuestRewards.Show);
    }

    static string MissionOf(MainQuest quest) => quest switch
    {
        null => Say("A08_TXT_006"),
        { IsMet: true } => quest.CompleteGuide,
        { Progress: var (count, goal) } => string.Format(quest.TargetGuide, count, goal),
        _ => quest.TargetGuide,
    };

    void ShowChapter(int index)
    {
        chapterIndex = Math.Clamp(index, 0, Reached);
        bool isPast = chapterIndex < Reached;
        (before.Object.Active, after.Object.Active) = (chapterIndex > 0, isPast);
        gauge.Show("A08_TXT_001", isPast ? Chapter.MainQuestCount : Chapter.CompletedCount, Chapter.MainQuestCount);
        (chapterName.Content, chapterText.Content) = (Say("A08_TXT_049", Chapter.ChapterId, Chapter.Name), Chapter.Description);
        picture.Sprite = Config.LoadBundleAsset<Sprite>("gui_quests", $"chapter_{Chapter.ChapterId}");
    }
}

/// <summary>What a finished chapter adds to the hero.</summary>
public sealed partial class ChapterBuffDialog : ClosableDialog, IWakesFirst
{
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/TextDetail/List")] Rows buffs;

    public void Show(Chapter chapter)
    {
        title.Content = chapter.BuffName;
        buffs.Show(chapter.ChapterBuffList, (Text row, ChapterBuff buff) => (row.Content, row.Need<Text>("Text").Content) = (buff.Name, $"{buff.Value}"));
    }
}
