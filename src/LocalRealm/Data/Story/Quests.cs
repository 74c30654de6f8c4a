using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>The story, and what opens with it.</summary>
public static partial class Quests
{
    /// <summary>The number of a hero who has done all main quests.</summary>
    public const int AllDone = int.MaxValue;

    /// <summary>So near to a place is there. Heroes who walk by themselves stop a metre nearer.</summary>
    internal const float Radius = 4;

    static readonly (Words Name, Words Description, Words Buff, Step[] Steps)[] Chapters =
    [
        (("Lost on the Meadow", "초원의 실종"), ("A shepherd misses one sheep, and a father his letters.", "양치기는 양 한 마리를, 아버지는 편지를 기다립니다."),
            ("Courage of the Meadow", "초원의 용기"), Meadow.Steps),
        (("What the Woods Whisper", "숲이 속삭이는 것"), ("Somebody has taught the trees to lie.", "누군가 나무에게 거짓말을 가르쳤습니다."),
            ("Patience of the Woods", "숲의 인내"), Woods.Steps),
        (("The Bell in the Amber", "호박 속의 종"), ("The canyon's builders left a door, and a lock.", "협곡을 지은 이들은 문과 자물쇠를 남겼습니다."),
            ("Heart of Amber", "호박의 심장"), Canyon.Steps),
        (("A Borrowed Voice", "빌린 목소리"), ("It has kept one, and left by the second shaft.", "그것은 목소리 하나를 남겨 두었고, 두 번째 갱도로 빠져나갔습니다."),
            ("A Voice of One's Own", "나만의 목소리"), [.. Canyon.BehindTheDoor, .. Tomb.Research]),
        (("The King Who Can't Sleep", "잠 못 드는 왕"), ("He had the door made, and has not closed an eye since.", "문을 만들게 한 뒤로 그는 한숨도 자지 못했습니다."),
            ("Vigil of the King", "왕의 불침번"), Tomb.Steps),
        (("Ninety Years from Port", "항구까지 구십 년"), ("On the coast, a drowned bell is calling ships home.", "해안에서는 가라앉은 종이 배들을 부릅니다."),
            ("Salt in the Blood", "핏속의 소금"), Coast.Steps),
        (("A Thousand Bells", "천 개의 종"), ("One after the other, they fall silent.", "종들이 하나씩 소리를 잃어 갑니다."),
            ("Breath of the Frost", "서리의 숨결"), Heights.Steps),
        (("The Dragon, at Last", "드디어, 용"), ("Nine days you walked for this.", "이걸 위해 아흐레를 걸었습니다."),
            ("Icewing's Respect", "얼음날개의 인정"), Heights.Roost),
        (("The Last Lantern", "마지막 등불"), ("Nobody goes south as he came.", "온 모습 그대로 남쪽에 가는 이는 없습니다."),
            ("Light of the Refuge", "피난처의 불빛"), Refuge.Steps),
        (("Where Bells Are Born", "종소리가 태어나는 곳"), ("What did the founders melt?", "주조공들은 무엇을 녹였을까요?"),
            ("Ember of the Foundry", "주조소의 불씨"), Wastes.Steps),
        (("What the Glass Saw", "유리가 본 것"), ("The desert has kept a picture of every stroke of lightning.", "사막은 모든 번개의 모습을 간직하고 있습니다."),
            ("Clarity of Glass", "유리의 맑음"), Desert.Steps),
        (("Everything Ever Said", "말해진 모든 것"), ("It has not lost a single one of the voices.", "그것은 목소리를 하나도 잃어버리지 않았습니다."),
            ("Stillness of the Moon", "달의 고요"), Moon.Steps),
        (("Lightning Without Thunder", "천둥 없는 번개"), ("One voice is owed. Whose?", "목소리 하나를 갚아야 합니다. 누구의 것으로?"),
            ("Crown of Storms", "폭풍의 왕관"), Crown.Steps),
        (("Forty", "마흔"), ("It concerned a sheep.", "양 한 마리에 관한 일이었습니다."), ("Somebody Brave", "용감한 사람"), Crown.Homecoming),
    ];

    /// <summary>From number 1.</summary>
    internal static readonly Step[] Story = Outfits.HandOut([.. Chapters.SelectMany(chapter => chapter.Steps)]);

    /// <summary>So many slots of the bag hold all that any one step needs.</summary>
    internal static readonly int MostNeeded = Story.Max(step => step.Objective.Needs.Count(need => need is not Gift.Money));

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        data.mainChapters = [.. Chapters.Select((chapter, i) => new WPDMainChapter
        {
            chapterId = i + 1, nameKey = texts.Add("CHAPTER_NAME", i + 1, chapter.Name),
            descriptionKey = texts.Add("CHAPTER_DESC", i + 1, chapter.Description),
            buffNameKey = texts.Add("CHAPTER_BUFF", i + 1, chapter.Buff), mainQuestCount = chapter.Steps.Length,
        })];
        data.mainChapterBuffs =
        [
            .. from chapter in data.mainChapters
               from buff in new[] { (MaxHp, 300), (PhysicalOffense, 15), (MagicalOffense, 15),
                   (PhysicalDefense, 10), (MagicalDefense, 10), (Accuracy, 4), (Dodge, 2) }
               select new WPDMainChapterBuff
               {
                   chapterId = chapter.chapterId, attrId = buff.Item1, value = buff.Item2 * chapter.chapterId,
               },
        ];
        data.mainQuestAdjustTokens = [.. Enumerable.Range(1, Story.Length).Select(id => new WPDMainQuestAdjustToken
        {
            mainQuestId = id, token = $"quest{id}",
        })];
        FillMenus(data, texts);
        AddStoryTexts(texts);
        Reminders.AddTexts(texts);
    }

    static void AddStoryTexts(Texts texts)
    {
        foreach (var (index, step) in Story.Index())
        {
            int id = index + 1;
            var (english, korean) = Continents.Npcs.First(npc => npc.Id == (int)step.To).Name;
            Words go = ($"Go to {english}", $"{korean}에게 가기");
            texts.Add("QUEST_NAME", id, step.Name);
            texts.Add("QUEST_GUIDE", id, step.Objective.Kind == QuestKind.Talk ? go : step.Objective.Guide);
            texts.Add("QUEST_DONE", id, go);
            texts.Add("QUEST_THANKS", id, step.Thanks);
            foreach (var (i, line) in step.Talk.Index()) texts.Add(LineKey(id, i + 1), (line.English, line.Korean));
        }
    }

    static string LineKey(int questId, int line) => $"QUEST_TALK_{questId:0000}_{line}";

    // --- Chapters ---

    public static IEnumerable<int> ChapterIds => Enumerable.Range(1, Chapters.Length);

    /// <summary>The chapter of a hero on this quest, and how many quests of it he has done.</summary>
    public static (int Chapter, int Completed) ChapterBefore(int questId)
    {
        var (chapter, completed) = (1, Math.Min(questId - 1, Story.Length));
        while (chapter < Chapters.Length && completed >= Chapters[chapter - 1].Steps.Length) completed -= Chapters[chapter++ - 1].Steps.Length;
        return (chapter, completed);
    }

    /// <summary>The number of the chapter's first quest.</summary>
    internal static int FirstOf(int chapter) => 1 + Chapters.Take(chapter - 1).Sum(done => done.Steps.Length);

    /// <summary>With which a hero comes to a chapter who plays nothing but the story.</summary>
    internal static int LevelBefore(int chapter) => chapter == 1 ? 1 : Story[FirstOf(chapter) - 2].Level;

    // --- One quest ---

    /// <returns>none after the last quest.</returns>
    internal static Objective ObjectiveOf(int questId) => Story.ElementAtOrDefault(questId - 1)?.Objective;

    /// <returns>the number of the first quest with such an objective; 0 if there is none.</returns>
    internal static int FirstThat(Func<Objective, bool> isWanted) => Array.FindIndex(Story, step => isWanted(step.Objective)) + 1;

    /// <summary>A main quest as the hero takes it on; none after the last.</summary>
    public static WPDMainQuest Begin(int questId)
    {
        if (questId > Story.Length) return null;
        var step = Story[questId - 1];
        var goal = step.Objective;
        var place = goal.Position;
        return new()
        {
            mainQuestId = questId, chapterId = ChapterBefore(questId).Chapter, type = (int)goal.Kind,
            npcId = (int)Story[Math.Max(questId - 2, 0)].To, completeNpcId = (int)step.To,
            nameKey = $"QUEST_NAME_{questId:0000}", targetGuideKey = $"QUEST_GUIDE_{questId:0000}",
            completeGuideKey = $"QUEST_DONE_{questId:0000}", completeDialogueKey = $"QUEST_THANKS_{questId:0000}",
            itemId = goal.ItemId, itemCount = goal.Kind == QuestKind.Gather ? goal.Count : 0,
            monsterId = goal.MonsterId, monsterCount = goal.Kind == QuestKind.Kill ? goal.Count : 0,
            exp = ExpOf(questId), gold = 100 * step.Level + step.Gold, requiredHeroLevel = 1,
            targetContinentId = goal.Continent, targetXPosition = place.x, targetYPosition = place.y, targetZPosition = place.z, radius = Radius,
            nextMainQuestId = questId < Story.Length ? questId + 1 : AllDone, moveType = goal.IsFar ? QuestTravel.ByTeleport : QuestTravel.OnFoot,
        };
    }

    /// <summary>What is missing for the step's level after the monsters that it asks for, as a round number.</summary>
    static long ExpOf(int questId)
    {
        var step = Story[questId - 1];
        var goal = step.Objective;
        int from = goal.Feat == Feat.ReachLevel ? goal.Count : questId == 1 ? 1 : Story[questId - 2].Level;
        long missing = Enumerable.Range(from, step.Level - from).Sum(Classes.ExpAfter);
        if (goal.MonsterId != 0) missing -= goal.Count * Monsters.Worth(Monsters.LevelOf(goal.MonsterId));
        // The next step needs the last level of the tradition, also of a hero who has shared his kills. What is too much counts in the next one.
        if (step.Level % Levels.OfTradition == 0) missing += 2 * Classes.ExpAfter(from);
        long unit = missing < 10_000 ? 50 : 1_000;
        return (missing + unit - 1) / unit * unit;
    }

    public static WPDMainQuestDialogue[] Dialogues(int questId) =>
        [.. (Story.ElementAtOrDefault(questId - 1)?.Talk ?? []).Select((line, i) => new WPDMainQuestDialogue
        {
            mainQuestId = questId, dialogueId = i + 1, npcId = (int)line.Speaker, dialogueKey = LineKey(questId, i + 1),
        })];

    // --- Rewards ---

    /// <summary>Gear comes in a kind for each base class; the hero gets the one that fits.</summary>
    public static WPDMainQuestReward[] Rewards(int questId) => [.. Graded(questId).Select(row => row.Reward)];

    internal static IEnumerable<Gift.Money> Money(int questId) => Story[questId - 1].Gifts.OfType<Gift.Money>();

    /// <summary>The gear that <see cref="Rewards"/> names, one for each reward.</summary>
    public static WPDGearInstance[] GearInstances(int questId) =>
        [.. from row in Graded(questId)
            where row.Reward.itemType == PDMainQuestReward.kType_Gear
            select new WPDGearInstance
            {
                rewardId = row.Reward.rewardId, gearInstanceId = row.Reward.gearInstanceId, grade = row.Gear.Grade, enchantLevel = row.Gear.Enchant,
                owned = true,
            }];

    /// <returns>each reward, and for gear the gift that it is of.</returns>
    static (WPDMainQuestReward Reward, Gift.Gear Gear)[] Graded(int questId)
    {
        if (Story.ElementAtOrDefault(questId - 1) is not { } step) return [];
        var rows = step.Gifts.Append(Supplies(questId, step.Level)).SelectMany(Rows).ToArray();
        foreach (var (i, (reward, _)) in rows.Index())
        {
            (reward.mainQuestId, reward.rewardId) = (questId, i + 1);
            if (reward.itemType == PDMainQuestReward.kType_Gear) reward.gearInstanceId = questId * 100 + reward.rewardId;
        }
        return rows;
    }

    /// <summary>Potions as long as a hero has few. Later they take turns with what his gear and his stars need.</summary>
    static Gift Supplies(int questId, int level)
    {
        const int hasEnough = 30;
        int count = 3 + level / Levels.OfTradition;
        return (level < hasEnough ? 0 : questId % 4) switch
        {
            1 => new Gift.Item(Items.Orichalcum, 2 * count),
            3 => new Gift.Item(Items.Crystal, count),
            _ => new Gift.Item(ItemData.PotionFor(level), count),
        };
    }

    static IEnumerable<(WPDMainQuestReward Reward, Gift.Gear Gear)> Rows(Gift gift) => gift switch
    {
        Gift.Gear gear => ForEachClass(_ => gear),
        Gift.Weapon weapon => ForEachClass(heroId => new(GearKind.WeaponOf(heroId) + (weapon.IsGreat ? 1 : 0), weapon.Tier, weapon.Grade)),
        Gift.Item item => [(new() { itemType = PDMainQuestReward.kType_Item, itemId = item.Id, count = item.Count }, null)],
        Gift.Money => [],
        Gift.Pet pet => [(new() { itemType = PDMainQuestReward.kType_Pet, petId = pet.Id, petInstanceId = pet.Id, count = 1 }, null)],
        _ => [(new() { itemType = PDMainQuestReward.kType_Mount, count = 1 }, null)],
    };

    /// <summary>Jewelry is the same for all, and named once.</summary>
    static IEnumerable<(WPDMainQuestReward, Gift.Gear)> ForEachClass(Func<int, Gift.Gear> gearOf) =>
        (from heroId in Classes.Basic
         let gear = gearOf(heroId)
         select (Reward: new WPDMainQuestReward { itemType = PDMainQuestReward.kType_Gear, gearId = Gears.Id(gear.Type, heroId, gear.Tier), count = 1 }, gear))
        .DistinctBy(row => row.Reward.gearId);
}
