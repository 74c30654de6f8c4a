namespace Zererizoz.LocalRealm;

/// <summary>
/// Better gear than the hero wears is soon forgotten in his bag, since its card goes after a few seconds, and in letters, which bring what his bag
/// had no room for. Whoever sends him on a quest reminds him: once in a chapter, and once for each piece.
/// </summary>
static class Reminders
{
    /// <summary>What each one says, in his own way, with the piece in it. No word around it depends on whether it is one thing or a pair.</summary>
    static readonly Dictionary<Who, Words> Lines = new()
    {
        [Who.Oswin] = ("One more worry for my books: you have {0} in your bag. Open it, and change, or I shan't sleep.",
            "장부에 걱정 하나 더 적어야겠군. 가방에 {0}도 있는데 왜 안 쓰나? 열어서 바꾸게. 안 그러면 내가 잠을 못 자."),
        [Who.Mirelle] = ("You have {0} in your bag, dear. That is luck lying idle. Open it, and change.",
            "어머, 가방에 {0}도 있네요. 운을 놀리면 안 돼요. 어서 열고 바꾸세요."),
        [Who.Ysolde] = ("Inspection. You have {0} in your bag. Open it, and change. On the double.", "장비 검사. 가방에 든 {0}, 그건 장식인가? 열고 바꿔. 지금 바로."),
        [Who.Lio] = ("I have counted your things while we talked. You have {0} in your bag! Open it, and change.",
            "얘기하면서 짐을 세어 봤는데요, 가방에 {0}도 있던데요! 열어서 바꾸세요."),
        [Who.Nessa] = ("I can see into your bag from my tree. You have {0} in there. Open it, and change.", "내 나무에서는 네 가방 속이 다 보여. {0}, 안에 있잖아. 열고 바꿔."),
        [Who.Odo] = ("My fern says that you have {0} in your bag. Open it, and change. Ferns don't lie.",
            "우리 고사리가 그러는데 자네 가방에 {0}도 있다는구먼. 열고 바꾸게. 고사리는 거짓말 안 해."),
        [Who.Brisa] = ("Your bag rattles. You have {0} in it, and every wolf knows. Open it, and change.", "가방이 덜그럭거려. 안에 든 {0}, 늑대들도 다 알아. 열고 바꿔."),
        [Who.Halvar] = ("Take it from a digger: dig in your bag. You have {0} in there. Then change.", "파는 건 내가 좀 알지. 네 가방 좀 파 봐. {0}, 거기 묻혀 있어. 꺼내서 바꿔."),
        // For a while she writes all that she says.
        [Who.Inari] = ("P.S. You have {0} in your bag. Open it, and change. That was underlined.", "추신. 가방에 {0}도 있어요. 열고 바꾸세요. 밑줄 쫙."),
        [Who.Cole] = ("You have {0} in your bag. I don't ferry ballast. Open it, and change.", "가방에 든 {0}, 그건 바닥짐이야? 배 가라앉기 전에 꺼내서 바꿔."),
        [Who.Pia] = ("I can't mend what you have on any more, love. You have {0} in your bag. Open it, and change.",
            "지금 그건 나도 더는 못 고쳐. 가방에 {0}도 있으면서. 열고 바꿔."),
        [Who.Una] = ("Shh. That was your bag. You have {0} in it. Open it, and change.", "쉿. 방금 그거 가방 소리죠? 안에 {0}도 있네요. 열고 바꾸세요."),
        [Who.Wick] = ("Your bag is out of tune. You have {0} in there. Open it, and change, for the sake of my ears.",
            "자네 가방에서 틀린 음이 나. 안에 든 {0}, 그 소리야. 열고 바꾸게. 내 귀를 봐서."),
        [Who.Ketta] = ("You have {0} in your bag, and you go about like that? Open it, and change. I make spoons, and even I can tell.",
            "가방에 {0}도 있는데 그 꼴로 다녀? 열고 바꿔. 숟가락쟁이 눈에도 보여."),
        [Who.Imri] = ("I see that you have put {0} into your bag. Open it, and change. That was the past, so it is free.",
            "가방에 넣어 둔 {0}, 내 눈엔 다 보이오. 열고 바꾸시오. 과거 일이니 공짜요."),
        [Who.Sael] = ("You have {0} in your bag. Some of these lanterns are for people who meant to change later. Open it.",
            "가방에 {0}도 있군. 이 등불 몇 개는 나중에 바꾸겠다던 사람들 몫일세. 지금 열고 바꾸게."),
        [Who.Quill] = ("I have looked into your bag; I always do. You have {0} in there. Open it, and change.", "가방은 벌써 들여다봤어요. 늘 그러거든요. {0}도 있던데요. 열고 바꾸세요."),
        [Who.Noll] = ("You have {0} in your bag. I can hear it from here. Change.", "가방에 {0}도 있군. 여기까지 들려. 바꾸게."),
        [Who.Thora] = ("I count everything. You have {0} in your bag. Open it, and change.", "난 뭐든 세거든. 네 가방에 {0}도 있어. 열고 바꿔."),
    };

    /// <summary>What each one says if the piece has come by letter.</summary>
    static readonly Dictionary<Who, Words> PostedLines = new()
    {
        [Who.Oswin] = ("The postman has complained to me: you have {0} in your mailbox. Open it, and change. He needs the space.",
            "집배원이 민원을 넣었네. 자네 우편함에 {0}도 있다는군. 열어서 바꾸게. 자리가 없다잖나."),
        [Who.Mirelle] = ("You have {0} in your mailbox, dear. Luck has even paid the postage. Open it, and change.",
            "어머, 우편함에 {0}도 와 있네요. 행운이 우표까지 붙여 보냈는데. 어서 열고 바꾸세요."),
        [Who.Ysolde] = ("Inspection. You have {0} in your mailbox. A mailbox doesn't fight. Open it, and change.",
            "장비 검사. 우편함에 {0}도 있군. 우편함은 안 싸워. 열고 바꿔."),
        [Who.Lio] = ("The postman let me count your letters. You have {0} in your mailbox! Open it, and change.",
            "집배원 아저씨랑 편지를 세어 봤는데요, 우편함에 {0}도 있던데요! 열어서 바꾸세요."),
        [Who.Nessa] = ("I can see your mailbox from my tree, too. You have {0} in there. Open it, and change.", "내 나무에서는 네 우편함도 다 보여. {0}도 왔잖아. 열고 바꿔."),
        [Who.Odo] = ("My fern has been reading your post. You have {0} in your mailbox. Open it, and change. Ferns are nosy.",
            "우리 고사리가 자네 우편물을 봤다는구먼. 우편함에 {0}도 있다네. 열고 바꾸게. 고사리가 원래 참견이 심해."),
        [Who.Brisa] = ("I crossed the postman's tracks. Deep ones. You have {0} in your mailbox. Open it, and change.",
            "집배원 발자국을 봤는데 깊더라. 우편함에 {0}도 있어. 열고 바꿔."),
        [Who.Halvar] = ("Take it from a digger: dig through your post. You have {0} in your mailbox. Then change.",
            "파는 건 내가 좀 알지. 우편함도 좀 파 봐. {0}도 묻혀 있어. 꺼내서 바꿔."),
        [Who.Inari] = ("P.S. You have {0} in your mailbox. Open it, and change. That is what letters are for.", "추신. 우편함에 {0}도 있어요. 열고 바꾸세요. 편지는 열어 보라고 있는 거예요."),
        [Who.Cole] = ("I rowed your post across. You have {0} in your mailbox. Open it, and change. I don't row it back.",
            "네 우편물도 내가 실어 왔어. 우편함에 {0}도 있어. 도로 싣고 가기 전에 열고 바꿔."),
        [Who.Pia] = ("You have {0} in your mailbox, love, and you go out in that? Open it, and change.", "우편함에 {0}도 왔는데 그러고 나가? 열고 바꿔."),
        [Who.Una] = ("Shh. That was your mailbox, groaning. You have {0} in it. Open it, and change.", "쉿. 방금 그거 우편함이 끙끙대는 소리죠? 안에 {0}도 있네요. 열고 바꾸세요."),
        [Who.Wick] = ("Your mailbox rattles in five-four time. You have {0} in there. Open it, and change, before I have to dance.",
            "자네 우편함이 오 박자로 덜컹거려. 안에 {0}도 있네. 내가 춤추기 전에 열고 바꾸게."),
        [Who.Ketta] = ("You have {0} in your mailbox. Open it, and change. All that I ever get is orders for spoons.", "우편함에 {0}도 왔더라. 열고 바꿔. 나한테는 숟가락 주문밖에 안 오는데."),
        [Who.Imri] = ("I see that somebody has sent you {0}. Open your mailbox, and change. That was the past, too.", "누가 {0}도 부쳤구려. 우편함을 열고 바꾸시오. 이것도 과거 일이니 공짜요."),
        [Who.Sael] = ("You have {0} in your mailbox. One of these lanterns is for somebody who never opened his post. Open it.",
            "우편함에 {0}도 와 있군. 이 등불 하나는 편지를 끝내 안 열어 본 사람 몫일세. 지금 열고 바꾸게."),
        [Who.Quill] = ("I never read other people's letters. I only weigh them. You have {0} in your mailbox. Open it, and change.",
            "남의 편지는 안 읽어요. 무게만 달아 보죠. 우편함에 {0}도 있던데요. 열고 바꾸세요."),
        [Who.Noll] = ("You have {0} in your mailbox. I heard the flap. Open it, and change.", "우편함에 {0}도 왔군. 뚜껑 닫히는 소리를 들었어. 열고 바꾸게."),
        [Who.Thora] = ("I have counted your letters. You have {0} in your mailbox. Open it, and change.", "네 편지도 세어 봤어. 우편함에 {0}도 있더라. 열고 바꿔."),
    };

    static readonly Dictionary<int, Words> Pieces = new()
    {
        [GearKind.SlotOf(GearKind.Necklace)] = ("a better necklace", "더 좋은 목걸이"),
        [GearKind.SlotOf(GearKind.Earring)] = ("a better earring", "더 좋은 귀걸이"),
        [GearKind.SlotOf(GearKind.Ring)] = ("a better ring", "더 좋은 반지"),
        [Gears.WeaponSlot] = ("a better weapon", "더 좋은 무기"),
        [Gears.ShieldSlot] = ("a better shield", "더 좋은 방패"),
        [GearKind.SlotOf(GearKind.Helmet)] = ("a better helmet", "더 좋은 투구"),
        [GearKind.SlotOf(GearKind.Suit)] = ("a better suit", "더 좋은 갑옷"),
        [GearKind.SlotOf(GearKind.Gauntlet)] = ("better gauntlets", "더 좋은 장갑"),
        [GearKind.SlotOf(GearKind.Boots)] = ("better boots", "더 좋은 장화"),
        [GearKind.SlotOf(GearKind.Emblem)] = ("a better emblem", "더 좋은 문장"),
    };

    public static void AddTexts(Texts texts)
    {
        foreach (bool isPosted in (bool[])[false, true])
            foreach (var (speaker, line) in isPosted ? PostedLines : Lines)
                foreach (var (slot, piece) in Pieces)
                    texts.Add(KeyOf((int)speaker, slot, isPosted), (line.English.Replace("{0}", piece.English), line.Korean.Replace("{0}", piece.Korean)));
    }

    internal static string KeyOf(int speaker, int slot, bool isPosted) => $"GEAR_{(isPosted ? "IS_POSTED" : "WAITS")}_{speaker:0000}_{slot:00}";

    /// <summary>
    /// Chooses the piece that the talk of the hero's next quest mentions, if one waits that he had before. Before a chore nobody talks.
    /// </summary>
    /// <param name="rewards">A card offers them before the talk, and once he wears one, older gear of its kind may no longer be better.</param>
    public static void Choose(Realm realm, Hero hero, PDAccountHeroGearEx[] rewards)
    {
        var (data, progress, bag) = (realm.Data, hero.Of<StoryProgress>(), new Bag(hero));
        int next = progress.QuestId + 1, chapter = Quests.ChapterBefore(next).Chapter;
        progress.MentionedSlot = 0;
        if (progress.RemindedIn == chapter || Quests.Dialogues(next).Length == 0) return;
        var offered = rewards.Select(SlotOf).ToHashSet();
        var posted = Mail.GearWithoutRoom(realm, hero).ToHashSet();
        var waiting = hero.Gears.Where(gear => bag.SlotOf(gear) != null).Concat(posted)
            .Where(gear => !progress.Mentioned.Contains(gear.id) && IsBetter(data, hero, gear))
            .GroupBy(gear => (Slot: SlotOf(gear), IsPosted: posted.Contains(gear))).FirstOrDefault(kind => !offered.Contains(kind.Key.Slot));
        if (waiting == null) return;
        (progress.MentionedSlot, progress.IsMentionedPosted, progress.RemindedIn) = (waiting.Key.Slot, waiting.Key.IsPosted, chapter);
        foreach (var gear in waiting) progress.Mentioned.Add(gear.id);

        int SlotOf(PDAccountHeroGearEx gear) => GearKind.SlotOf(data.Gear(gear.gearId).gearType);
    }

    /// <summary>As the client's card does, this leaves him his shield.</summary>
    internal static bool IsBetter(GameData data, Hero hero, PDAccountHeroGearEx gear)
    {
        var kind = data.Gear(gear.gearId);
        int slot = GearKind.SlotOf(kind.gearType);
        bool lacksHand = slot == Gears.ShieldSlot && hero.Weapon is { } weapon && data.Gear(weapon.gearId).twoHand
            || slot == Gears.WeaponSlot && kind.twoHand && hero.Worn.Any(own => own.equippedGearSlotId == Gears.ShieldSlot);
        bool isPaired = kind.gearType is GearKind.Earring or GearKind.Ring;
        return !lacksHand && Gearing.CanWear(data, hero, gear, slot) && (Strengthens(slot) || isPaired && Strengthens(slot + 1));

        bool Strengthens(int place)
        {
            int before = HeroValues.BattlePower(data, hero);
            var worn = hero.Worn.FirstOrDefault(own => own.equippedGearSlotId == place);
            bool isPosted = !hero.Gears.Contains(gear);
            if (isPosted) hero.Gears.Add(gear);
            worn?.equippedGearSlotId = 0;
            gear.equippedGearSlotId = place;
            int after = HeroValues.BattlePower(data, hero);
            gear.equippedGearSlotId = 0;
            worn?.equippedGearSlotId = place;
            if (isPosted) hero.Gears.Remove(gear);
            return after > before;
        }
    }

    /// <summary>The line that follows a quest's written ones, from the one who sends him.</summary>
    public static WPDMainQuestDialogue[] Extend(WPDMainQuestDialogue[] talk, Hero hero, WPDMainQuest quest) =>
        talk.Length == 0 || hero.Of<StoryProgress>() is not { MentionedSlot: > 0 and var slot, IsMentionedPosted: var isPosted } ? talk :
        [
            .. talk,
            new()
            {
                mainQuestId = quest.mainQuestId, dialogueId = talk.Length + 1, npcId = quest.npcId, dialogueKey = KeyOf(quest.npcId, slot, isPosted),
            },
        ];
}
