namespace Zererizoz.Client;

/// <summary>Tells that a chapter is complete, and what it brings.</summary>
public sealed partial class ChapterOpenControl : Behaviour
{
    static readonly (string Row, int AttrId)[] Buffs =
    [
        ("PhysicalOffense", AttributeId.PhysicalOffense), ("PhysicalDefense", AttributeId.PhysicalDefense),
        ("MagicalOffense", AttributeId.MagicalOffense), ("MagicalDefense", AttributeId.MagicalDefense),
        ("MaxHp", AttributeId.MaxHp), ("Accuracy", AttributeId.Accuracy), ("Dodge", AttributeId.Dodge),
    ];

    /// <summary>The story can go on: there was no banner to show, or the player has closed it.</summary>
    public readonly Signal OnChapterOpenComplete = new();

    public readonly Signal UpdateBattlePowerEvent = new();

    [Child("ChapterOpenAlert")] SceneObject alert;
    [Child("ChapterOpenAlert/BuffContent")] SceneObject buffRows;
    [Child("ChapterOpenAlert/ChapterText/Text")] Text chapterName;
    [Child("ChapterOpenAlert/Button")] Button close;

    /// <summary>The main quest that the hero was on at the last look, and the chapter of the last banner.</summary>
    int lastClearedQuestId, lastPresentedChapterId;

    public bool IsOpen => alert.Active;

    protected override void Wake()
    {
        UpdateClearQuestId();
        close.Clicked.On(this, CloseChapterOpenPopup);
    }

    public void UpdateClearQuestId() => lastClearedQuestId = Hero?.MainQuest?.MainQuestId ?? int.MaxValue;

    /// <summary>Shows the banner if the quest that the hero has left behind was the last of its chapter.</summary>
    public void UpdateChapterOpen()
    {
        if (Hero.MainQuest != null)
        {
            var chapter = ChapterEndingWith(lastClearedQuestId);
            UpdateClearQuestId();
            if (chapter?.ChapterId > lastPresentedChapterId)
            {
                OpenChapterOpenPopup(chapter);
                return;
            }
        }
        OnChapterOpenComplete.Raise();
    }

    static Chapter ChapterEndingWith(int questId)
    {
        int quests = 0;
        return Config.ChapterList.FirstOrDefault(chapter => (quests += chapter.MainQuestCount) == questId);
    }

    public void OpenChapterOpenPopup(Chapter chapter)
    {
        Ui.ChapterFanfare.PlayChapterMusic();
        lastPresentedChapterId = chapter.ChapterId;
        App.Ui.Surprise();
        alert.Active = true;
        chapterName.Content = Say("A08_TXT_049", chapter.ChapterId, chapter.Name);
        foreach (var (row, attrId) in Buffs) buffRows.Need<Text>($"{row}/Value").Content = $"{chapter.GetBuffValue(attrId):n0}";
    }

    public void CloseChapterOpenPopup()
    {
        alert.Active = false;
        UpdateBattlePowerEvent.Raise();
        OnChapterOpenComplete.Raise();
    }
}
