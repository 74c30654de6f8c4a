/*
 * Holds the main story, its chapters and the menus that open with it, and turns them into the
 * client's rows. Fill writes the fixed tables and adds the texts; Begin, Dialogues, Rewards and
 * GearInstances then build the rows of a single quest on demand, naming those texts by keys made
 * from the quest's number. Quest numbers start at 1 and are places in Story plus one. Past the
 * last quest, these methods answer with null or an empty array. A chapter's number also serves as
 * the number of the region where its monsters live.
 */
using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What a main quest asks for, by the client's numbers.</summary>
public enum QuestKind { Talk = 1, Kill = 2, Gather = 3, Deed = 4, DeedAlone = 5, Mode = 6 }

/// <summary>Deeds of which only the realm knows that they are done.</summary>
public enum Deed { None, OpenStoryDungeon, EnchantGear, SendOutPet, AcquireConstellation, Fly, ReachLevel }

/// <summary>The story, the quests of the day, and what opens with the story.</summary>
public static class Quests
{
    /// <summary>The number of a hero who has done all main quests.</summary>
    public const int AllDone = int.MaxValue;

    /// <summary>For <see cref="QuestKind.Mode"/>, in place of a continent.</summary>
    const int StoryDungeon = -1, GoldDungeon = -5, GrowthDungeon = -6;

    /// <summary>
    /// Used both for the menus and in Rewards, so the pet and the mount arrive together with their
    /// menus. The quests right after them, 13 and 17, ask the hero to use what he got. A quest
    /// inserted earlier in Story shifts these numbers, those in Menus and Chapters, and the cases
    /// in Rewards and GearRewards.
    /// </summary>
    const int PetQuest = 12, MountQuest = 16;

    /// <summary>
    /// LastQuest must rise from chapter to chapter, and the last one must equal the length of
    /// Story, now 26. A quest beyond it would belong to no chapter.
    /// </summary>
    static readonly (Words Name, Words Description, Words Buff, int LastQuest)[] Chapters =
    [
        (("Lost on the Meadow", "초원의 실종"), ("A shepherd misses one sheep. Then a village.", "양치기가 양 한 마리를 잃고, 이내 마을이 사라집니다."),
            ("Courage of the Meadow", "초원의 용기"), 8),
        (("What the Woods Whisper", "숲이 속삭이는 것"), ("Somebody has taught the trees to lie.", "누군가 나무에게 거짓말을 가르쳤습니다."),
            ("Patience of the Woods", "숲의 인내"), 17),
        (("Amber and Ash", "호박과 재"), ("The canyon's builders left a door, and a lock.", "협곡을 지은 이들은 문과 자물쇠를 남겼습니다."),
            ("Heart of Amber", "호박의 심장"), 26),
    ];

    /// <param name="From">who gives it, and <paramref name="To"/>: who hears of its end.</param>
    /// <param name="Goal">kind of monster in the region, item or mode.</param>
    internal sealed record MainQuest(Words Name, QuestKind Kind, int From, int To, int Goal = 0, int Count = 0, int Monster = 0,
        Deed Deed = Deed.None);

    /// <summary>From number 1.</summary>
    internal static readonly MainQuest[] Story =
    [
        new(("A Town Like Any Other", "여느 마을"), QuestKind.Talk, 1, 6),
        new(("One Sheep Short", "양 한 마리"), QuestKind.Talk, 6, 11),
        new(("Tracks in the Dew", "이슬 속 발자국"), QuestKind.Kill, 11, 11, 1, 5),
        new(("Wolves, or So They Say", "늑대라고들 하지만"), QuestKind.Kill, 11, 12, 2, 8),
        new(("The Stolen Letters", "도난당한 편지"), QuestKind.Gather, 12, 12, Items.QuestItem + 1, 5, 4),
        new(("An Edge for the Road", "길을 위한 칼날"), QuestKind.Deed, 12, 4, Deed: Deed.EnchantGear),
        new(("Under the Old Mill", "낡은 방앗간 아래"), QuestKind.Mode, 4, 12, StoryDungeon),
        new(("Old Bristleback", "늙은 강털"), QuestKind.Kill, 12, 1, 3, 10),
        new(("Where the Path Forgets", "길이 잊은 곳"), QuestKind.Talk, 1, 21),
        new(("Silver Herbs", "은빛 약초"), QuestKind.Gather, 21, 21, Items.QuestItem + 2, 8, 1),
        new(("Eight Legs Too Many", "다리 여덟 개"), QuestKind.Kill, 21, 22, 2, 12),
        new(("A Friend for the Road", "길동무"), QuestKind.Talk, 22, 2),
        new(("Two Pairs of Eyes", "두 쌍의 눈"), QuestKind.Deed, 2, 22, Deed: Deed.SendOutPet),
        new(("Wings at Dusk", "해 질 녘의 날개"), QuestKind.Kill, 22, 22, 3, 15),
        new(("Stars above the Canopy", "수관 위의 별"), QuestKind.Deed, 22, 21, Deed: Deed.AcquireConstellation),
        new(("The Liar's Tree", "거짓말쟁이의 나무"), QuestKind.Kill, 21, 4, 4, 15),
        new(("Off the Ground", "땅을 떠나"), QuestKind.DeedAlone, 4, 1, Deed: Deed.Fly),
        new(("News from the Canyon", "협곡의 소식"), QuestKind.Talk, 1, 31),
        new(("Uninvited Miners", "불청객 광부들"), QuestKind.Kill, 31, 31, 1, 15),
        new(("A Vault of One's Own", "나만의 금고"), QuestKind.Mode, 31, 31, GoldDungeon),
        new(("Bones with Lanterns", "등불을 든 뼈"), QuestKind.Kill, 31, 32, 2, 18),
        new(("Pieces of a Seal", "봉인의 조각"), QuestKind.Gather, 32, 32, Items.QuestItem + 3, 10, 3),
        new(("Not Yet Ready", "아직은 아니다"), QuestKind.DeedAlone, 32, 32, Deed: Deed.ReachLevel),
        new(("A Trial of Growth", "성장의 시험"), QuestKind.Mode, 32, 32, GrowthDungeon),
        new(("Stone That Walks", "걷는 돌"), QuestKind.Kill, 32, 31, 4, 20),
        new(("The Door in the Amber", "호박 속의 문"), QuestKind.Talk, 31, 1),
    ];

    /// <param name="Icon">of the client's buttons; the town's menu and the bottom one hold most of them.</param>
    readonly record struct Menu(int No, int AfterQuest, Words Title, int Icon, int Group, bool IsNewIcon = false);

    /// <summary>
    /// A menu has to open no later than the quest before the one that needs it. The refinery opens
    /// after quest 5 and quest 6 asks for enchanting; the constellations open after 14 for quest
    /// 15, and the Gold Vault after 19 for quest 20. The numbers in the first column are unique,
    /// which QuestThatOpens relies on.
    /// </summary>
    static readonly Menu[] Menus =
    [
        new(36, 2, ("Monster Book", "몬스터 도감"), 10, 2, true), new(10, 2, ("Monster Book Tasks", "도감 과제"), 10, 2),
        new(24, 4, ("Trial of Growth", "성장의 시험장"), 1, 4),
        new(6, 5, ("Refinery", "제련소"), 6, 2, true), new(1, 6, ("Dungeons", "던전"), 1, 4, true),
        new(15, 7, ("Daily Quests", "일일 퀘스트"), 101, 1), new(4, 8, ("Draws", "뽑기"), 4, 1, true),
        new(9, 9, ("Assignments", "과제"), 9, 1, true), new(17, 10, ("Gear Composition", "장비 합성"), 6, 2),
        new(16, 11, ("Suppression Quests", "토벌 퀘스트"), 101, 1),
        new(35, PetQuest, ("Pets", "펫"), 103, 2, true), new(5, 13, ("Exchange", "교환소"), 5, 1, true),
        new(34, 14, ("Constellations", "별자리"), 102, 2), new(51, 15, ("Essence Exchange", "정수 교환"), 11, 2, true),
        new(11, 15, ("Essence Tasks", "정수 과제"), 11, 2), new(32, MountQuest, ("Flight", "비행"), 102, 2),
        new(3, 17, ("Guild", "길드"), 3, 2, true), new(30, 17, ("Element Enchanting", "속성 강화"), 6, 2),
        new(8, 18, ("Field of Honor", "명예의 전장"), 8, 4, true), new(25, 19, ("Gold Vault", "황금 금고"), 1, 4),
        new(18, 19, ("Inheritance", "계승"), 6, 2), new(29, 20, ("Abyss Tower", "심연의 탑"), 100, 4, true),
        new(19, 20, ("Crafting", "제작"), 6, 2), new(22, 21, ("Redevev Mine", "레데베브 광산"), 100, 4), new(7, 21, ("Market", "거래소"), 7, 1, true),
        new(23, 22, ("Coral Island", "산호섬"), 100, 4),
        new(50, 22, ("Rune Enchanting", "룬 강화"), 6, 2), new(13, 23, ("Darar's Tomb", "다라르의 무덤"), 100, 4),
        new(43, 23, ("Beads", "비드"), 103, 2), new(14, 24, ("Trade Ship", "무역선"), 100, 4),
        new(52, 24, ("Collections", "수집"), 104, 2, true), new(20, 25, ("Boss Annihilation", "우두머리 토벌"), 100, 4),
        new(21, 25, ("Arena", "투기장"), 100, 4), new(26, 25, ("Cursed Dock", "저주받은 부두"), 1, 4),
        new(27, 26, ("World Buffs", "월드 버프"), 102, 2), new(28, 26, ("Full Moon", "보름달"), 102, 2),
        new(44, 26, ("Fallen City", "몰락한 도시"), 1, 4), new(45, 26, ("Secret Chamber", "비밀의 방"), 1, 4),
        new(53, 26, ("Tournament", "토너먼트"), 100, 4),
    ];

    /// <summary>
    /// Throws if the menu is not in the table, so a dungeon that asks for an unlisted menu fails
    /// while the catalogue is being filled.
    /// </summary>
    internal static int QuestThatOpens(int menuNo) => Menus.First(menu => menu.No == menuNo).AfterQuest;

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        // Carries the start of the next chapter from one step of the Select to the next. This
        // works because the collection is built at once, in order and only one time.
        int firstQuest = 1;
        data.mainChapters = [.. Chapters.Select((chapter, i) =>
        {
            // The chapters end with quests 8, 17 and 26, which gives counts of 8, 9 and 9.
            int count = chapter.LastQuest - firstQuest + 1;
            firstQuest += count;
            return new WPDMainChapter
            {
                chapterId = i + 1, nameKey = texts.Add("CHAPTER_NAME", i + 1, chapter.Name),
                descriptionKey = texts.Add("CHAPTER_DESC", i + 1, chapter.Description),
                buffNameKey = texts.Add("CHAPTER_BUFF", i + 1, chapter.Buff), mainQuestCount = count,
            };
        })];
        // Needs data.mainChapters from the step before. Values grow with the chapter's number: the
        // second gives 600 MaxHp, 30 of either offense and 20 of either defense.
        data.mainChapterBuffs = [.. from chapter in data.mainChapters
                                    from buff in new[] { (Attr.MaxHp, 300), (Attr.PhysicalOffense, 15), (Attr.MagicalOffense, 15),
                                        (Attr.PhysicalDefense, 10), (Attr.MagicalDefense, 10) }
                                    select new WPDMainChapterBuff
                                    {
                                        chapterId = chapter.chapterId, attrId = buff.Item1, value = buff.Item2 * chapter.chapterId,
                                    }];
        data.mainQuestAdjustTokens = [.. Enumerable.Range(1, Story.Length).Select(id => new WPDMainQuestAdjustToken
        {
            mainQuestId = id, token = $"quest{id}",
        })];
        // All menus share one description, whose key is written out here and whose text is added
        // below under number 0.
        data.menuActivations = [.. from menu in Menus
                                   select new WPDMenuActivation
                                   {
                                       activationNo = menu.No, requiredMainQuestId = menu.AfterQuest,
                                       titleKey = texts.Add("TITLEOPEN_NAME", menu.No, menu.Title),
                                       descriptionKey = "TITLEOPEN_DESC_0000", iconId = menu.Icon, menuType = menu.Group,
                                       displayType = menu.IsNewIcon ? 1 : 2,
                                   }];
        texts.Add("TITLEOPEN_DESC", 0, ("Something new is open to you.", "새로운 기능이 열렸습니다."));
        FillDailyQuests(data);
        AddStoryTexts(texts);
    }

    static void FillDailyQuests(WPDGameDatas data)
    {
        // The chapter's number is the key of all the reward rows below, so whoever looks up a
        // daily or suppression reward does so by chapter.
        var chapters = ChapterIds;
        // Experience grows with the square of the chapter: 5000, 20,000 and 45,000. The round
        // rewards below follow the same curve from 800 and 1000.
        data.dailyQuestRewards = [.. from chapter in chapters
                                     select new WPDDailyQuestReward { rewardId = chapter, exp = 5_000 * chapter * chapter }];
        // The counts grow in step with the chapter, so chapter 2 gives 6 riddle pieces and 2 star
        // essences.
        data.dailyQuestRewardItems = [.. from chapter in chapters
                                         from item in new[] { (Items.RiddlePiece, 3), (Items.StarEssence, 1) }
                                         select new WPDDailyQuestRewardItem
                                         {
                                             rewardItemGroupId = chapter, itemId = item.Item1, count = item.Item2 * chapter,
                                         }];
        data.dailyQuestRoundRewards = [.. from chapter in chapters
                                          select new WPDDailyQuestRoundReward
                                          {
                                              rewardId = chapter, exp = 800 * chapter * chapter, starEssense = 5 * chapter,
                                          }];
        data.dailyQuestRoundRewardItems = [.. from chapter in chapters
                                              select new WPDDailyQuestRoundRewardItem
                                              {
                                                  rewardItemGroupId = chapter, itemId = Items.RiddlePiece, count = chapter,
                                              }];
        data.suppressionQuestRoundRewards = [.. from chapter in chapters
                                                select new WPDSuppressionQuestRoundReward
                                                {
                                                    rewardId = chapter, exp = 1_000 * chapter * chapter, ownDia = 2 * chapter,
                                                }];
    }

    /// <summary>
    /// Adds the texts that Begin and Dialogues refer to. Those methods only compose the keys, so a
    /// prefix changed here must be changed there too.
    /// </summary>
    static void AddStoryTexts(Texts texts)
    {
        for (int id = 1; id <= Story.Length; id++)
        {
            var quest = Story[id - 1];
            // Throws if the quest's To is not among the Npcs, so a wrong number in Story shows up
            // as soon as the catalogue is filled.
            Words target = Continents.Npcs.First(npc => npc.Id == quest.To).Name;
            texts.Add("QUEST_NAME", id, quest.Name);
            // The braces in the Kill and Gather texts are kept as they are, since those strings
            // are not interpolated; they are places for the progress and the target. The name in
            // the Talk text is put in right here. Deed and DeedAlone both fall through to GuideTo.
            texts.Add("QUEST_GUIDE", id, quest.Kind switch
            {
                QuestKind.Talk => new($"Go to {target.English}.", $"{target.Korean}에게 가세요."),
                QuestKind.Kill => new("Defeat monsters {0}/{1}", "몬스터 처치 {0}/{1}"),
                QuestKind.Gather => new("Find what was lost {0}/{1}", "잃어버린 물건 찾기 {0}/{1}"),
                QuestKind.Mode => new("Show what you can do in there.", "그곳에서 실력을 보여 주세요."),
                _ => GuideTo(quest.Deed),
            });
            texts.Add("QUEST_DONE", id, new($"Report to {target.English}.", $"{target.Korean}에게 보고하세요."));
            texts.Add("QUEST_TALK", id, ("I have been waiting for somebody like you.", "당신 같은 사람을 기다리고 있었습니다."));
            texts.Add("QUEST_THANKS", id, ("Well done. There is more to do.", "잘하셨습니다. 할 일이 더 있습니다."));
        }
    }

    /// <summary>
    /// Deeds without a line of their own get the general text. The level 30 is written into both
    /// languages and must be kept in step by hand with the level that counts as reached.
    /// </summary>
    static Words GuideTo(Deed deed) => deed switch
    {
        Deed.EnchantGear => ("Enchant a piece of gear.", "장비를 강화하세요."),
        Deed.SendOutPet => ("Let a pet come along.", "펫과 함께하세요."),
        Deed.AcquireConstellation => ("Light a star in a constellation.", "별자리의 별을 밝히세요."),
        Deed.Fly => ("Take off on your mount.", "탈것을 타고 날아오르세요."),
        Deed.ReachLevel => ("Reach level 30.", "30레벨을 달성하세요."),
        _ => ("Do what has to be done.", "해야 할 일을 하세요."),
    };

    public static IEnumerable<int> ChapterIds => Enumerable.Range(1, Chapters.Length);

    /// <summary>
    /// Finds the first chapter that ends at or after the quest: 8 gives 1 and 9 gives 2. Past the
    /// last quest nothing is found, and -1 + 1 makes 0, which is why ChapterBefore checks for that
    /// case itself.
    /// </summary>
    static int ChapterOf(int questId) => Array.FindIndex(Chapters, chapter => questId <= chapter.LastQuest) + 1;

    /// <summary>The chapter of a hero on this quest, and how many quests of it he has done.</summary>
    public static (int Chapter, int Completed) ChapterBefore(int questId)
    {
        // A number past the story, such as AllDone, counts as the last chapter.
        int chapter = questId > Story.Length ? Chapters.Length : ChapterOf(questId);
        // On quest 10 the hero has done 10 - 1 - 8 = 1 quest of chapter 2. AllDone is first cut
        // down to 27, which gives 27 - 1 - 17 = 9, the whole of chapter 3.
        return (chapter, Math.Min(questId, Story.Length + 1) - 1 - (chapter > 1 ? Chapters[chapter - 2].LastQuest : 0));
    }

    /// <summary>A main quest as the hero takes it on; none after the last.</summary>
    public static WPDMainQuest Begin(int questId)
    {
        // Only the upper end is checked; the number must be at least 1, or the index below fails.
        if (questId > Story.Length) return null;
        var quest = Story[questId - 1];
        // The kind of monster comes from Goal for a Kill quest, because Goal holds the item or the
        // mode for others. A Gather quest names its monster separately: quest 5 wants an item and
        // points at kind 4. For the rest, kind is 0 and means no monster.
        int chapter = ChapterOf(questId), kind = quest.Kind == QuestKind.Kill ? quest.Goal : quest.Monster;
        // With a monster, the hero is led to its home in the chapter's region, otherwise to
        // whoever hears of the quest's end. A Mode quest gets that person's place as well,
        // although its targetContinentId is the negative number of the mode.
        var place = kind > 0 ? Monsters.HomeOf(chapter, kind) : Place(quest.To);
        // Quest 10 pays 10,200 experience and 2000 gold and asks for level 8, while the Max keeps
        // the first quests at level 1. After quest 26 the next number is AllDone, for which this
        // method returns null.
        return new()
        {
            mainQuestId = questId, chapterId = chapter, type = (int)quest.Kind, npcId = quest.From, completeNpcId = quest.To,
            nameKey = $"QUEST_NAME_{questId:0000}", targetGuideKey = $"QUEST_GUIDE_{questId:0000}",
            completeGuideKey = $"QUEST_DONE_{questId:0000}",
            completeDialogueKey = $"QUEST_THANKS_{questId:0000}",
            itemId = quest.Kind == QuestKind.Gather ? quest.Goal : 0, itemCount = quest.Kind == QuestKind.Gather ? quest.Count : 0,
            monsterId = kind > 0 ? Monsters.KindOf(chapter, kind) : 0, monsterCount = quest.Kind == QuestKind.Kill ? quest.Count : 0,
            exp = 100L * questId * questId + 200, gold = 200 * questId, requiredHeroLevel = Math.Max(1, questId - 2),
            targetContinentId = quest.Kind == QuestKind.Mode ? quest.Goal : kind > 0 ? chapter : ContinentOf(quest.To),
            targetXPosition = place.x, targetYPosition = place.y, targetZPosition = place.z, radius = 10,
            nextMainQuestId = questId < Story.Length ? questId + 1 : AllDone, moveType = 1,
        };
    }

    static int ContinentOf(int npcId) => Continents.Npcs.First(npc => npc.Id == npcId).Continent;

    /// <summary>
    /// Looks up the npc's flat X and Z and lets Continents.At turn them into a full position. An
    /// unknown number throws.
    /// </summary>
    static PDVector3 Place(int npcId)
    {
        var npc = Continents.Npcs.First(one => one.Id == npcId);
        return Continents.At(npc.Continent, npc.X, npc.Z);
    }

    /// <summary>
    /// Quests that ask for no such deed, and numbers past the story, give Deed.None, so callers can
    /// compare without checking the range.
    /// </summary>
    public static Deed DeedOf(int questId) => questId <= Story.Length ? Story[questId - 1].Deed : Deed.None;

    /// <summary>
    /// One line for each quest, spoken by the one who gives it, not by the one who hears of its
    /// end.
    /// </summary>
    public static WPDMainQuestDialogue[] Dialogues(int questId) =>
        questId > Story.Length
            ? []
            : [new()
            {
                mainQuestId = questId, dialogueId = 1, npcId = Story[questId - 1].From, dialogueKey = $"QUEST_TALK_{questId:0000}",
            }];

    /// <summary>Gear comes in a kind for each base class; the hero gets the one that fits.</summary>
    public static WPDMainQuestReward[] Rewards(int questId)
    {
        if (questId > Story.Length) return [];
        // The potion changes every nine quests: 1 to 9 give SmallPotion, 10 to 18 the item after
        // it and 19 to 26 the one after that. This relies on the three having consecutive item
        // numbers.
        var rewards = new List<WPDMainQuestReward> { new() { itemType = 2, itemId = Items.SmallPotion + (questId - 1) / 9, count = 10 } };
        // Quest 6 asks for enchanting, so the material comes one quest earlier, together with the
        // weapon from GearRewards.
        if (questId == 5) rewards.Add(new() { itemType = 2, itemId = Items.Orichalcum, count = 10 });
        // An instance number equal to the pet's own number stands for the gift, whose options are
        // fixed.
        if (questId == PetQuest) rewards.Add(new() { itemType = 4, petId = Pets.First, petInstanceId = Pets.First, count = 1 });
        // Comes with quest 16 because quest 17 asks the hero to fly.
        if (questId == MountQuest) rewards.Add(new() { itemType = 3, count = 1 });
        if (questId == MountQuest) rewards.Add(new() { itemType = 2, itemId = Items.Crystal, count = 20 });
        // Adds the piece once for each base class, so the list holds rows for classes that the
        // hero is not. Picking the fitting one is left to the reader of the list.
        rewards.AddRange(from heroId in Classes.Basic
                         from type in GearRewards(questId, heroId)
                         select new WPDMainQuestReward
                         {
                             // Gear of the later quests is one step higher, from 18 on. All
                             // classes' rows share the quest's number as gearInstanceId, so
                             // rewardId is what tells them apart.
                             itemType = 1, gearId = Gears.Id(type, heroId, questId < 18 ? 1 : 2), gearInstanceId = questId, count = 1,
                         });
        // Numbers the rewards last, when the list is complete. The place in the list is the
        // rewardId, so a reward added in the middle shifts the numbers of those after it.
        for (int i = 0; i < rewards.Count; i++) (rewards[i].mainQuestId, rewards[i].rewardId) = (questId, i + 1);
        return [.. rewards];
    }

    /// <summary>
    /// Each armour type comes twice, once below quest 18 and once from there on, in line with the
    /// step up in Rewards. Other quests give an empty array, so they add no gear rows.
    /// </summary>
    static int[] GearRewards(int questId, int heroId) => questId switch
    {
        // The great weapon of the class, with which the client teaches enchanting.
        5 => [Gears.WeaponOf(heroId) + 1],
        4 or 18 => [Gears.Helmet], 8 or 20 => [Gears.Suit], 10 or 22 => [Gears.Gauntlet], 14 or 24 => [Gears.Boots],
        _ => [],
    };

    /// <summary>The gear that <see cref="Rewards"/> names, one for each reward.</summary>
    public static WPDGearInstance[] GearInstances(int questId) =>
        [.. from reward in Rewards(questId)
            where reward.itemType == 1
            select new WPDGearInstance
            {
                // Takes its numbers from a fresh call of Rewards, which gives the same rewardId
                // for the same quest, so both lists match. The weapon of quest 5 has grade 4, the
                // armour pieces grade 3.
                rewardId = reward.rewardId, gearInstanceId = reward.gearInstanceId, grade = questId == 5 ? 4 : 3, owned = true,
                elemental = 1,
            }];
}
