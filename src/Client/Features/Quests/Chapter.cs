/*
 * Holds a chapter's texts, its size and the buffs it brings. The texts are looked up while the
 * chapter is built, so Config.Dic must be filled by then; the buffs are added afterwards by the
 * loader.
 */
namespace Zererizoz.Client;

/// <summary>A chapter of main quests.</summary>
public partial class Chapter(WPDMainChapter row) : IRecord
{
    public int ChapterId { get; } = row.chapterId; // 1, 2, 3 and so on
    public string Name { get; } = Config.Dic[row.nameKey];
    public string Description { get; } = Config.Dic[row.descriptionKey];
    /// <summary>
    /// ChapterOpenControl adds these up in list order to find a chapter's last quest: counts of 10
    /// and 12 make quest 22 the end of the second.
    /// </summary>
    public int MainQuestCount { get; } = row.mainQuestCount;
    public string BuffName { get; } = Config.Dic[row.buffNameKey];
    public string BuffNameKey { get; } = row.buffNameKey;
    public List<ChapterBuff> ChapterBuffList { get; } = [];
    public int CompletedCount { get; set; } // of its main quests, by the hero

    public float GetBuffValue(int attrId) => ChapterBuffList.ValueOf(attrId);
    int IRecord.Id => ChapterId;
}

public partial class ChapterBuff(WPDMainChapterBuff row) : BaseBuff(row.attrId, (float)row.value)
{
    public int ChapterId { get; } = row.chapterId;
}
