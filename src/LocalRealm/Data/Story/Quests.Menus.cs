/*
 * Tells the client which menus open after which main quest, and on which button of the HUD they
 * lie. The table Menus is built at its first use and then kept. That delay matters, because some
 * entries look up their quest in Story, a static field in another part of this class, and the
 * order in which such parts are initialized isn't fixed. FillMenus, called by Quests.Fill, turns
 * the table into the client's rows and registers their texts, while QuestThatOpens answers from
 * the same table which quest a menu waits for.
 */
namespace Zererizoz.LocalRealm;

// What opens with the story. A new hero has few buttons, and gets the others one at a time.
public static partial class Quests
{
    /// <summary>Where a button is in the client's HUD.</summary>
    enum Group { TopRight = 1, Bottom, Town, TopLeft }

    /// <summary>
    /// Being a record struct, two buttons are equal if icon and group are. FillMenus relies on this
    /// to notice that a button has come up before.
    /// </summary>
    readonly record struct Button(int Icon, Group Group)
    {
        /// <summary>
        /// The icon alone doesn't tell buttons apart: Market and TownMarket share icon 7 and differ
        /// by their group, so each of them appears with its own first menu. Both numbers go to the
        /// client as they are, as iconId and menuType.
        /// </summary>
        public static readonly Button
            Dungeons = new(1, Group.TopLeft), Friends = new(2, Group.Bottom), Guild = new(3, Group.Bottom), Draws = new(4, Group.TopRight),
            Exchange = new(5, Group.TopRight), Refinery = new(6, Group.Bottom), Market = new(7, Group.TopRight), TownMarket = new(7, Group.Town),
            Honor = new(8, Group.TopLeft), Assignments = new(9, Group.TopRight), Book = new(10, Group.Bottom), Essence = new(11, Group.Bottom),
            Training = new(100, Group.TopLeft), QuestLog = new(101, Group.TopRight), Character = new(102, Group.Bottom),
            Pets = new(103, Group.Bottom), Collections = new(104, Group.Bottom);
    }

    /// <param name="Tells">for the first of those that open with the same quest, which is presented to the player.</param>
    readonly record struct Menu(int No, int AfterQuest, Words Title, Button Button, Words? Tells = null);

    /// <summary>In the story's order. A button comes with the first menu that lies behind it.</summary>
    static Menu[] Menus => field ??=
    [
        new(MenuNo.QuestLog, 3, ("Quest Log", "퀘스트 일지"), Button.QuestLog,
            ("Read up on your story, and see what each chapter brings.", "지나온 이야기와 각 장의 보상을 확인해 보세요.")),
        new(MenuNo.Refinery, 5, ("Refinery", "제련소"), Button.Refinery,
            ("Make your gear stronger with orichalcum.", "오리하르콘으로 장비를 강화해 보세요.")),
        new(MenuNo.MonsterBook, 7, ("Monster Book", "몬스터 도감"), Button.Book,
            ("Collect the essences of monsters. Every page makes you stronger.", "몬스터의 정수를 모으세요. 도감을 채울수록 강해집니다.")),
        new(MenuNo.BookTasks, 7, ("Monster Book Tasks", "도감 과제"), Button.Book),
        new(MenuNo.Composition, 8, ("Gear Composition", "장비 합성"), Button.Refinery,
            ("The refinery makes one better piece of three that are alike.", "제련소에서 같은 장비 셋을 더 좋은 하나로 합성할 수 있습니다.")),
        new(MenuNo.Draws, 9, ("Draws", "뽑기"), Button.Draws,
            ("Try your luck for gear and pets. Now and then a draw is free.", "장비와 펫을 뽑아 보세요. 가끔은 무료입니다.")),
        new(MenuNo.Friends, 10, ("Friends", "친구"), Button.Friends,
            ("Keep in touch with those you meet on the road.", "길에서 만난 이들과 친구가 되어 보세요.")),
        new(MenuNo.Inheritance, 11, ("Inheritance", "계승"), Button.Refinery,
            ("At the refinery, new gear can inherit what you have put into the old.", "제련소에서 옛 장비의 강화를 새 장비에 물려줄 수 있습니다.")),
        new(MenuNo.Pets, 12, ("Pets", "펫"), Button.Pets,
            ("A pet keeps you company, and carries you faster than you can run.", "펫은 곁을 지키고, 달리는 것보다 빠르게 태워다 줍니다.")),
        new(MenuNo.Elements, 13, ("Element Enchanting", "속성 강화"), Button.Refinery,
            ("Element stones wake the power in gear of the second tier and above.", "속성석으로 2티어 이상 장비에 깃든 힘을 깨우세요.")),
        new(MenuNo.Constellations, 14, ("Constellations", "별자리"), Button.Character,
            ("Light the stars with star essence. Each one lends you its strength.", "별의 정수로 별을 밝히세요. 별마다 힘을 빌려줍니다.")),
        new(MenuNo.Runes, 15, ("Rune Enchanting", "룬 강화"), Button.Refinery,
            ("The refinery cuts the runes that you find into weapons and armor.", "얻은 룬을 제련소에서 무기와 방어구에 새길 수 있습니다.")),
        new(MenuNo.Flight, 16, ("Flight", "비행"), Button.Character,
            ("The sky is yours. Take off with the wing button below.", "하늘이 열렸습니다. 아래 날개 버튼으로 날아오르세요.")),
        new(MenuNo.Arena, 17, ("Arena", "투기장"), Button.Training,
            ("Measure yourself against other heroes, above the woods and on the battlefields.", "숲 위의 투기장과 전장에서 다른 영웅들과 겨뤄 보세요.")),
        new(MenuNo.Guild, 18, ("Guild", "길드"), Button.Guild,
            ("Join a guild, or found your own.", "길드에 가입하거나 직접 만들어 보세요.")),
        new(MenuNo.Exchange, 19, ("Exchange", "교환소"), Button.Exchange,
            ("Trade what you have for what you need, every day anew.", "가진 것을 필요한 것으로 매일 교환할 수 있습니다.")),
        new(MenuNo.EssenceExchange, 20, ("Essence Exchange", "정수 교환"), Button.Essence,
            ("Hand in essences for tickets, gold and experience.", "정수를 내고 이용권과 골드, 경험치를 받으세요.")),
        new(MenuNo.EssenceTasks, 20, ("Essence Tasks", "정수 과제"), Button.Essence),
        new(MenuNo.Market, 21, ("Market", "거래소"), Button.Market,
            ("Sell your finds to other heroes, and buy theirs.", "다른 영웅들과 물건을 사고팔 수 있습니다.")),
        new(MenuNo.TownMarket, 21, ("Market Stall", "거래소 창구"), Button.TownMarket),
        new(MenuNo.Mine, 22, ("Redevev Mine", "레데베브 광산"), Button.Training,
            ("Dig for gold, diamonds and magic powder.", "광산에서 골드와 다이아, 마법 가루를 캐세요.")),
        new(MenuNo.Collections, 23, ("Collections", "컬렉션"), Button.Collections,
            ("Complete sets of pets and costumes for lasting bonuses.", "펫과 코스튬을 모아 영구 보너스를 받으세요.")),
        new(MenuNo.Beads, 23, ("Beads", "비드"), Button.Pets),
        new(MenuNo.FieldOfHonor, 24, ("Field of Honor", "명예의 전장"), Button.Honor,
            ("Challenge those who stand above you, and take their place.", "나보다 높은 순위의 영웅에게 도전해 그 자리를 차지하세요.")),
        new(MenuNo.Crafting, 25, ("Crafting", "제작"), Button.Refinery,
            ("The refinery now makes marbles from the pieces that you gather.", "모은 조각으로 제련소에서 구슬을 만들 수 있습니다.")),
        new(MenuNo.DailyQuests, 26, ("Daily Quests", "일일 퀘스트"), Button.QuestLog,
            ("Two hunts wait for you every day, below your main quest.", "메인 퀘스트 아래에서 매일 두 가지 사냥이 기다립니다.")),
        new(MenuNo.SuppressionQuests, 26, ("Suppression Quests", "토벌 퀘스트"), Button.QuestLog),
        new(MenuNo.Dungeons, 27, ("Dungeons", "던전"), Button.Dungeons,
            ("The dungeons are open. The day's tasks tell what else is worth doing.", "던전이 열렸습니다. 오늘 할 일은 과제에서 확인하세요.")),
        new(MenuNo.Assignments, 27, ("Tasks", "과제"), Button.Assignments),
        new(MenuNo.CursedDock, 27, ("Cursed Dock", "저주받은 부두"), Button.Dungeons),
        new(MenuNo.ExpDungeon, 27, ("Trial of Growth", "성장의 시험장"), Button.Dungeons),
        new(MenuNo.GoldDungeon, 27, ("Gold Vault", "황금 금고"), Button.Dungeons),
        new(MenuNo.CoralIsland, 27, ("Coral Island", "산호섬"), Button.Training),
        new(MenuNo.AbyssTower, 27, ("Abyss Tower", "심연의 탑"), Button.Training),
        new(MenuNo.PartyDungeons, 28, ("Party Dungeons", "파티 던전"), Button.Dungeons,
            ("Create a party for the dock, the fallen city or the secret chamber, or join one.", "파티를 만들거나 참가해 부두, 몰락한 도시, 비밀의 방에 도전하세요.")),
        new(MenuNo.SecretChamber, 28, ("Secret Chamber", "비밀의 방"), Button.Dungeons),
        new(MenuNo.Tournament, 28, ("Tournament", "토너먼트"), Button.Training),
        new(MenuNo.WorldBuffs, 28, ("World Buffs", "월드 버프"), Button.Character),
        new(MenuNo.FullMoon, 28, ("Full Moon", "보름달"), Button.Character),

        // Each of these opens just before the step that leads into it. Only then does the client play it without its hours.
        new(MenuNo.Tomb, Before(Venture.Tomb), ("Darar's Tomb", "다라르의 무덤"), Button.Training,
            ("The tomb above the canyon opens at set hours, for all who can fly.", "협곡 위의 무덤은 정해진 시간에, 날 수 있는 이들에게 열립니다.")),
        new(MenuNo.TradeShip, Before(Venture.TradeShip), ("Trade Ship", "무역선"), Button.Training,
            ("Board the pirates above the coast, from the stern to the bow.", "해안 상공의 해적선에 올라 선미부터 선수까지 돌파하세요.")),
        new(MenuNo.BossAnnihilation, Before(Venture.BossAnnihilation), ("Boss Annihilation", "우두머리 토벌"), Button.Training,
            ("All against one. Who strikes hardest gets the most.", "모두가 하나를 상대합니다. 가장 큰 피해를 준 이가 가장 많이 받습니다.")),
    ];

    /// <summary>
    /// FirstThat counts quests from 1, so one less is the quest whose completion leads into that
    /// step: if quest 40 is the first with the venture, the menu opens after 39. Since the number
    /// is looked up, it follows when steps are added or moved, unlike the fixed numbers in the
    /// table. Where no step names the venture the result is -1, so a venture used here needs a step
    /// in the story.
    /// </summary>
    static int Before(Venture venture) => FirstThat(goal => goal.Ventures.Contains(venture)) - 1;

    /// <summary>
    /// Gives the quest that has to be done, not the one that follows: 15 for the runes, which are
    /// thus there during quest 16. A number that isn't in the table makes First throw, so ask only
    /// for menus that are listed.
    /// </summary>
    internal static int QuestThatOpens(int menuNo) => Menus.First(menu => menu.No == menuNo).AfterQuest;

    /// <summary>
    /// The menu's number is part of its text keys and is what QuestThatOpens searches for, so it
    /// has to be unique in the table. The rows replace whatever menuActivations held.
    /// </summary>
    static void FillMenus(WPDGameDatas data, Texts texts)
    {
        // Values of displayType. They concern the button, not the menu: a menu on a button that is
        // alwaysThere still waits for its requiredMainQuestId.
        const int hiddenUntilThen = 1, alwaysThere = 2;
        // One text under number 0, shared by the menus without Tells. Monster Book Tasks is such a
        // one: it opens after quest 7 together with the Monster Book, which has a text of its own.
        // No menu may therefore use number 0 for a description.
        string plain = texts.Add("TITLEOPEN_DESC", 0, ("Something new is open to you.", "새로운 기능이 열렸습니다."));
        // Starts with the Character button, which a new hero already has. Without it,
        // Constellations, the first menu on that button, would hide it until quest 14.
        HashSet<Button> there = [Button.Character];
        // Add returns true only the first time, so the first menu on a button hides it until its
        // quest and later ones find it there: Refinery (quest 5) gets hiddenUntilThen, Composition
        // (quest 8) on the same button gets alwaysThere. The first entry of a button must
        // therefore be the one with the lowest quest. The query changes the set as it runs, so it
        // has to run just once and in the table's order, which spreading it into the collection
        // does.
        data.menuActivations = [.. Menus.Select(menu => new WPDMenuActivation
        {
            activationNo = menu.No, requiredMainQuestId = menu.AfterQuest, titleKey = texts.Add("TITLEOPEN_NAME", menu.No, menu.Title),
            descriptionKey = menu.Tells is { } tells ? texts.Add("TITLEOPEN_DESC", menu.No, tells) : plain,
            iconId = menu.Button.Icon, menuType = (int)menu.Button.Group, displayType = there.Add(menu.Button) ? hiddenUntilThen : alwaysThere,
        })];
    }
}
