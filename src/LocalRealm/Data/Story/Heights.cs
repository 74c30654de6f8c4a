/*
 * Builds the steps of two chapters that share one land, from level 74 to 87 in Steps and from 88
 * to 100 in Roost. Each list is written by hand in playing order and handed to Chores.Between with
 * the level from which it starts; a step asks for chores ahead of it through ChoresBefore. The
 * written steps form a chain: To names who receives the hero and speaks Thanks, and that host as a
 * rule opens the Talk of the next step. Static fields are set from top to bottom on first use, so
 * Essences and Chores have to stand above the two lists that read them.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The seventh and eighth chapters: it tries a thousand bells for its own voice, and a dragon sleeps on the greatest.</summary>
static class Heights
{
    /// <summary>
    /// Monster numbers carry the land in their hundreds, 501 here and 101 to 104 in Meadow. Wolf is
    /// written out and not worked out from Land, so the two change together.
    /// </summary>
    const int Land = 5, Wolf = 501;

    /// <summary>
    /// Takes the essence from the first page of the monster book that belongs to this land, five of
    /// it. First throws if no page has this continentId, and since that happens while the class is
    /// being set up, neither list could then be used. Two steps hand out this same bundle: one for
    /// the book, one for the exchange.
    /// </summary>
    static readonly Item Essences = new(Monsters.Book().First(page => page.continentId == Land).essenceItemId, 5);

    /// <summary>
    /// One instance serves both lists, so whatever it keeps between calls runs on from Steps into
    /// Roost, which is built second. The ChoresBefore values add up to four in each list, eight in
    /// all, which is just the six hunts and two finds given here; whoever adds a chore should look
    /// at these lines too. Wick hosts the chores, and each step that asks for them follows one that
    /// ends with him, so the hero is already in his company.
    /// </summary>
    static readonly Chores Chores = new(Land, Wick, Items.QuestItem + 5,
        hunts:
        [
            ("Must you breathe in B flat? Thank you all the same.", "꼭 내림 나 음으로 숨을 쉬어야겠나? 어쨌든 고맙네."),
            ("One more bell is ringing. Flat, but ringing.", "종 하나가 다시 울리는군. 음은 낮지만 울리긴 해."),
            ("The little one tries each bell for so long, and so hopefully. Then it goes on to the next.",
                "그 꼬마는 종 하나하나를 참 오래, 기대에 차서 울려 보더군. 그러고는 다음 종으로 가."),
            ("The last one was humming. I can bear a great deal, but not humming.", "마지막 놈은 콧노래를 부르더군. 웬만한 건 참아도 콧노래는 못 참아."),
            ("Yes, it is a real dragon. Please stop asking.", "그래, 진짜 용이라니까. 그만 좀 묻게."),
            ("The path is clear. That wind? That is her, breathing in. I have written something for your funeral, just in case. It is rather good.",
                "길이 열렸네. 이 바람? 용이 숨을 들이쉬는 거야. 혹시 몰라 자네 장송곡을 써 뒀어. 꽤 잘 나왔지."),
        ],
        finds:
        [
            ("Careful, don't thaw them! Last time I had a waltz in my pocket for a week.", "조심해, 녹이면 안 돼! 지난번엔 주머니에서 일주일 내내 왈츠가 나왔다고."),
            ("That is the thousandth. Listen. No, don't say anything. Just listen.", "이게 천 번째야. 들어 보게. 아니, 말하지 말고. 그냥 들어."),
        ]);

    /// <summary>
    /// Starts from 73, one below the first step. In both lists a step lies ChoresBefore + 1 levels
    /// above the written one before it, which leaves a level free for each chore: 75 to 76 without
    /// any, 76 to 78 with one. Keep to this when a level or a count changes.
    /// </summary>
    public static readonly Step[] Steps = Chores.Between(level: 73,
    [
        new(("Uphill from Here", "여기서부터 오르막"), Journey, To: Una, Level: 74)
        {
            // Cole hosts no step here; he only sends the hero off, and Una speaks the Thanks on
            // arrival. Journey is given no monster, place or count, so To alone says where this
            // step leads.
            Talk =
            [
                (Cole, "It went up the mountain, to the third bell. I can row you as far as the water is soft.",
                    "그것은 세 번째 종을 찾아 산으로 올라갔어. 물이 말랑한 데까지는 태워다 주지."),
            ],
            Thanks = ("Shh. Hear that? No. Nor do I. There were a thousand bells here on Monday.", "쉿. 들려요? 안 들리죠. 저도요. 월요일만 해도 여기 종이 천 개 울렸는데."),
        },
        new(("Thin Ice", "살얼음"), Visit(Land, 34, 2, ("Try the ice on the pond", "연못의 얼음 밟아 보기")), To: Una, Level: 75)
        {
            // Una both sends the hero out and receives him, so her Thanks is worded for someone
            // who has been on the ice and come back. The spot given to Visit has to remain the
            // pond that she describes.
            Talk =
            [
                (Una, "The tuner's hut is west of here, across the pond. The ice bears one hero or one sheep. Go and try it. If it creaks, think of something light.",
                    "조율사의 오두막은 서쪽, 연못 건너예요. 얼음은 영웅 하나나 양 하나까지만 버텨요. 가서 밟아 보세요. 삐걱대면 가벼운 생각을 하시고요."),
            ],
            Thanks = ("Good. The last one insisted on his collection of helmets. We expect him in spring.",
                "좋아요. 지난번 분은 투구 수집품을 고집하셨죠. 봄에는 떠오르실 거예요."),
        },
        new(("Perfect Pitch", "절대 음감"), Kill(7, Wolf, ("Defeat frozen wolves", "얼어붙은 늑대 처치")), To: Wick, Level: 76)
        {
            // Hands the hero over from Una to Wick, who receives him in all the later steps of
            // this list. No chore may come earlier than this, as Wick would be thanking a hero
            // whom he has not met.
            Talk =
            [
                (Una, "It goes from bell to bell, takes the sound, tries it on and drops it in the snow. Then the wolves eat it.",
                    "그것은 종마다 찾아가 소리를 꺼내 걸쳐 보고는 눈밭에 버려요. 그러면 늑대들이 주워 먹죠."),
                (Una, "Our tuner is out there, and he is not coping.", "우리 조율사가 저기 나가 있는데, 상태가 안 좋아요."),
            ],
            Thanks = ("That last wolf howled in F sharp. That was MY F sharp. Eleven years I worked on it.",
                "마지막 늑대가 올림 바 음으로 울더군. 그건 내 올림 바였어. 십일 년을 다듬은 거라고."),
        },
        new(("Know Your Wolf", "늑대를 알라"), Use(Facility.Book, ("Hand essences to the book: press Monsters", "도감 메뉴에서 정수 등록"), Essences), To: Wick, Level: 78)
        {
            // What follows the label in Use is given to the hero for the task itself, as Wick's
            // words say; Gifts go with the Thanks and would come too late. The essences are of
            // this land's page, hence the advice to turn to these heights.
            ChoresBefore = 1,
            Talk =
            [
                (Wick, "I must know who has eaten what. Press Monsters in the menu below, turn to these heights, and hand in the essences that I gave you.",
                    "누가 뭘 삼켰는지 알아야겠어. 아래 메뉴에서 몬스터 도감을 열고 이 고원 쪽을 펴서 내가 준 정수를 등록하게."),
            ],
            Thanks = ("Fill a page, and you will be the stronger for it. I have never seen why. Reading does that.",
                "한 쪽을 다 채우면 그만큼 강해질 걸세. 이유는 나도 몰라. 독서란 게 원래 그래."),
        },
        new(("The Lowest Note", "가장 낮은 음"), Try(Venture.Tower, ("Enter the Abyss Tower: press Training", "수련 메뉴에서 심연의 탑 입장")), To: Wick, Level: 80)
        {
            // The label asks the hero to enter and Wick says that the first floor will do, so
            // neither text may promise more than an attempt. Compare Win further down, whose label
            // asks for a defeat.
            ChoresBefore = 1,
            Talk =
            [
                (Wick, "The low notes are heavy, and have rolled into the Abyss Tower. You find it in the training window. The first floor will do.",
                    "낮은 음들은 무거워서 심연의 탑으로 굴러떨어졌어. 수련 메뉴에 있네. 1층이면 충분해."),
            ],
            Thanks = ("My bottom C! A little dented. Climb on whenever you like; I am told that the view gets worse.",
                "내 낮은 다 음! 좀 찌그러졌군. 탑은 언제든 더 올라가 보게. 갈수록 경치가 나빠진다더군."),
        },
        new(("Second-Hand Howls", "중고 울음소리"),
            Use(Facility.Essences, ("Hand in essences: press Essences", "정수 메뉴에서 정수 제출"), Essences), To: Wick, Level: 81)
        {
            // Hands out the same five essences again, since the first five were meant for the book
            // and the hero may have none left for the exchange. Wick's "five more" repeats the
            // amount in Essences and has to change with it.
            Talk =
            [
                (Wick, "Here are five more, and they hum. The essence exchange, beside the book in your menu, pays for them. Please hurry. They are flat.",
                    "다섯 개가 더 나왔는데 웅웅거려. 메뉴의 도감 옆에 있는 정수 교환에서 값을 쳐 주네. 서두르게. 음이 낮아."),
            ],
            Thanks = ("Silence. And they want more every day? There is no accounting for ears.", "조용하군. 그런 걸 날마다 더 달란다고? 귀도 참 가지가지야."),
        },
        new(("A Matter of Metal", "쇠의 문제"), Try(Venture.Mine, ("Enter the mine: press Training", "수련 메뉴에서 레데베브 광산 입장")), To: Wick, Level: 83)
        {
            // The label asks only for entering the mine. The answer to Wick's question reaches the
            // player through the Thanks, so that line has to tell what was learned there.
            ChoresBefore = 1,
            Talk =
            [
                (Wick, "Why does it care for bells? Go to the Redevev Mine, by the training window, and ask where amber-bronze is dug.",
                    "그것은 왜 종에 집착할까? 수련 메뉴에서 레데베브 광산에 가서 호박 청동을 어디서 캐는지 물어보게."),
            ],
            Thanks = ("Nowhere? There is no such ore, and never was? Then what have I been tuning?",
                "아무 데서도 안 난다고? 그런 광석은 있었던 적이 없다고? 그럼 난 여태 뭘 조율한 거지?"),
        },
        new(("In Tune", "조율"),
            Use(Facility.Element, ("Raise an element: press Refinery", "제련소 메뉴에서 속성 강화"),
                new Item(Items.ElementStone + Gears.WeaponElement, 1), new Money(Currency.Gold, 500)), To: Wick, Level: 84)
        {
            // The stone's number is a base plus the element of weapons, which makes it the one
            // that the weapon can take. The talk calls it a thunder stone, so the words depend on
            // Gears.WeaponElement. The 500 gold comes along so that the hero needn't have saved
            // any for the refinery.
            Talk =
            [
                (Wick, "Your weapon is a quarter tone off, and I can bear it no longer. Take this thunder stone to the refinery and raise its element.",
                    "자네 무기는 사분음이 어긋나 있어. 더는 못 참겠네. 이 번개 속성석을 제련소에 가져가 속성을 강화하게."),
            ],
            Thanks = ("A clean A. Now it will be a pleasure to hear you hit things.", "깨끗한 가 음이로군. 이제 자네가 뭘 때리는 소리도 들을 만하겠어."),
        },
        new(("Hush", "쉿"), Kill(1, GreatFoe.Hush, ("Defeat Hush", "쉿 처치")), To: Wick, Level: 86)
        {
            // A single great foe, taken from GreatFoe and not from the land's own numbers. The
            // second line of talk tells the player how to win: when the jaws open, go and strike
            // the last bell. Keep it in step with how the fight runs.
            ChoresBefore = 1,
            Talk =
            [
                (Wick, "One wolf has eaten three hundred notes, and they cancel out. Where he walks you can't hear yourself scream. I have tried.",
                    "늑대 한 마리가 음을 삼백 개나 삼켰는데 서로 상쇄돼 버렸어. 놈 곁에서는 제 비명도 안 들려. 내가 해 봤네."),
                (Wick, "When he opens his jaws, go up to the last bell and strike it. One note more, and they all come up.",
                    "놈이 입을 쩍 벌리거든 달려가서 마지막 종을 치게. 한 음만 더 들어가면 죄다 토해 낼 걸세."),
            ],
            Thanks = ("All three hundred at once! Magnificent! Dreadful! Is the mountain supposed to be getting up?",
                "삼백 음이 한꺼번에! 장엄해! 끔찍해! 그런데 산이 원래 저렇게 일어서는 건가?"),
        },
        new(("The Mountain Gets Up", "산이 일어서다"),
            Win(QuestWay.BossAnnihilation, ("Defeat the Colossus", "거신 처치"), Venture.BossAnnihilation), To: Wick, Level: 87)
        {
            // The same fight is named twice, once as a QuestWay and once as a Venture, and both
            // have to point to it. This step's level, 87, is also the level from which Roost
            // starts, so a change here has to be made there as well.
            Talk =
            [
                (Wick, "The bells were a lullaby. That is what they were FOR. I have sent for everybody who can hold a weapon.",
                    "종소리는 자장가였어. 원래 그러라고 단 거라고. 무기를 들 수 있는 사람은 전부 불렀네."),
                (Who.Hero, "How big is it?", "얼마나 큰데요?"),
                (Wick, "You have been standing on its knee.", "자넨 여태 그 무릎 위에 서 있었어."),
            ],
            Thanks = ("Asleep again. He will be up every quarter of an hour now, like a baby. But we shall manage.",
                "다시 잠들었군. 이제 아기처럼 십오 분마다 깰 걸세. 그래도 어떻게든 해 봐야지."),
            Gifts = [new Item(Items.ShiningCrystal, 20)],
        },
    ]);

    /// <summary>
    /// Starts at 87, where Steps ends, and goes on with the same Chores. It is a list of its own,
    /// so its first step counts its level gap from that argument and not from the last step above:
    /// 87 to 88, no chore.
    /// </summary>
    public static readonly Step[] Roost = Chores.Between(level: 87,
    [
        new(("Hand-Me-Down", "물려받은 모자"),
            Use(Facility.Inheritance, ("Try an inheritance: press Refinery", "제련소 메뉴에서 계승 시도"),
                new Gear(GearKind.Helmet, Tier: 1, Grade: 2, Enchant: 3), new Money(Currency.Gold, 6_000)), To: Wick, Level: 88)
        {
            // Wick's "enchanted three times" is the Enchant of 3 on the helmet handed out. It is
            // meant to be used up on the hero's own helmet, a kind of gear that Meadow gives him
            // early on. The label says "try", because an inheritance can fail.
            Talk =
            [
                (Wick, "That old helmet was my teacher's. Rubbish, but enchanted three times. At the refinery yours can inherit that, with luck.",
                    "그 낡은 투구는 스승님 걸세. 고물이지만 세 번이나 강화했지. 제련소에서 자네 투구에 계승할 수 있어. 대개는 성공하네."),
            ],
            Thanks = ("He would have been proud. No, he would have said that you were dragging.", "스승님이 자랑스러워하셨을 거야. 아니, 박자가 늦다고 하셨겠지."),
        },
        new(("By Right of Arms", "결투로 정한다"), Try(Venture.FieldOfHonor, ("Fight for your honor: press Training", "수련 메뉴에서 명예의 전장 결투")), To: Wick, Level: 90)
        {
            // The Thanks holds whether the duel is won or lost: the others saw the fight and went
            // home, some of them laughing. Keep it so, as the step is a Try and not a Win.
            ChoresBefore = 1,
            Talk =
            [
                (Wick, "The third great bell is at the summit, under a dragon. You have gone quite pink. Are you well?",
                    "세 번째 큰 종은 정상에, 용 밑에 깔려 있네. 자네 얼굴이 발그레한데, 괜찮나?"),
                (Who.Hero, "A dragon. A real one.", "용이라고요. 진짜 용."),
                (Wick, "There is a queue. Places in it are settled on the Field of Honor: press Training, at the top left, and then Honor.",
                    "줄을 서야 해. 순서는 명예의 전장에서 정하지. 왼쪽 위 수련을 누르고 명예의 전장 탭을 열게."),
            ],
            Thanks = ("They have seen you fight, and gone home. Some were laughing. You are next.", "자네가 싸우는 걸 보더니 다들 집에 갔네. 몇은 웃으면서. 자네 차례야."),
        },
        new(("Something for the Ram", "양에게도 하나"),
            Use(Facility.Beads, ("Make a bead: press Pets", "펫 메뉴에서 비드 제작"), new Money(Currency.BeadPowder, 50)), To: Wick, Level: 91)
        {
            // Bead powder is a currency, so it is given as Money and not as an Item. The 50 is
            // there to pay for the bead that the step asks for; if beads come to cost more, raise
            // it too.
            Talk =
            [
                (Wick, "You can't take a sheep to a dragon in nothing but a dinner bell. Here is some powder: press Pets, and make him a bead.",
                    "식사 종 하나 달랑 단 양을 용 앞에 데려갈 순 없지. 비드 가루를 좀 쓸어 모아 뒀네. 펫 창에서 비드를 만들어 주게."),
            ],
            Thanks = ("Put it in a socket, and it works while he is with you. Don't let him taste it.",
                "소켓에 끼우면 양이 곁에 있는 동안 효과가 있네. 맛보게 두진 말고."),
        },
        new(("For Luck", "행운을 빌며"), Journey, To: Mirelle, Level: 93)
        {
            ChoresBefore = 1,
            Talk =
            [
                (Wick, "Nobody goes up without luck, and we are out of it. Mirelle sells it, in Eldermoor. It is all downhill, so you will be there before you know it.",
                    "운 없이 올라가는 사람은 없는데 여긴 다 떨어졌어. 엘더무어의 미렐이 팔지. 줄곧 내리막이니 눈 깜짝할 새에 닿을 걸세."),
            ],
            Thanks = ("A dragon? Oh, you poor dear, you came to the right stall. Is that snow in your ears?", "용이요? 어머나, 제대로 찾아오셨어요. 귀에 든 건 눈인가요?"),
        },
        // The client shows the shop of draws at step 72.
        new(("The First One Is Free", "첫 번째는 공짜"), Do(Feat.Draw, ("Make a free item draw: press Draws", "뽑기 메뉴에서 무료 아이템 뽑기")), To: Mirelle, Level: 94)
        {
            // The draw is free, so this step hands out nothing beforehand, unlike the Use steps
            // around it; the diamonds come afterwards with the Thanks. Its place in the order
            // matters to the client, and adding or dropping steps or chores ahead of it would
            // shift that place.
            Talk =
            [
                (Mirelle, "Go on, take the free draw. Whatever comes out is exactly what you needed. It says so on the sign.",
                    "자, 무료 뽑기를 해 보세요. 뭐가 나오든 그게 꼭 필요한 물건이에요. 간판에 그렇게 쓰여 있잖아요."),
            ],
            Thanks = ("There, you are lucky now. No refunds from inside a dragon.", "자, 이제 운이 붙었어요. 용 배 속에서는 환불이 안 돼요."),
            Gifts = [new Item(Items.BonusDiamonds, 3)],
        },
        new(("Back Up the Hill", "다시 산으로"), Journey, To: Wick, Level: 95)
        {
            Talk =
            [
                (Inari, "There you are! I have been reading. The old word for \"cast a bell\" is the same as for \"cut out a tongue\". "
                        + "I hope that it is a pun.",
                    "여기 있었군요! 책을 읽었는데요, 옛말로 \"종을 붓다\"와 \"혀를 자르다\"가 같은 단어예요. 말장난이면 좋겠어요."),
            ],
            Thanks = ("You look no luckier. Never mind. Let us clear the path to the summit.", "운이 좋아진 것 같진 않군. 됐네. 정상 가는 길이나 치우세."),
        },
        new(("Small Print", "깨알 글씨"),
            Use(Facility.Runes, ("Enchant a rune: press Refinery", "제련소 메뉴에서 룬 강화"),
                new Item(Items.WeaponRune + 1, 3), new Money(Currency.Gold, 15_000)), To: Wick, Level: 96)
        {
            // The + 1 picks the kind that the talk calls steel runes, so number and words go
            // together. The Thanks speaks of runes that don't take, and therefore also suits a
            // hero whose enchanting failed.
            Talk =
            [
                (Wick, "Dragons respect a weapon with writing on it. Here are steel runes; the refinery cuts them in. I believe that they say \"this way up\".",
                    "용은 글자가 새겨진 무기를 존중하지. 강철 룬일세. 제련소에서 새겨 줄 거야. \"이쪽이 위\"라는 뜻인 것 같네."),
            ],
            Thanks = ("They don't always take. Nor did my lessons, and I was paid all the same.", "늘 먹히는 건 아닐세. 내 수업도 그랬지만 수업료는 꼬박꼬박 받았지."),
        },
        new(("Icewing", "얼음날개"), Dungeon(Land, ("Clear Icewing's Roost", "얼음날개의 둥지 완료")), To: Una, Level: 99)
        {
            // The only step with two chores, hence the three levels from 96 to 99. Shared out as
            // in Errands.Between they would fall on 96 + 3 * 1 / 3 = 97 and 96 + 3 * 2 / 3 = 98.
            // Wick's second line is the player's guide to the fight: go to the egg when she draws
            // breath, then leave it again.
            ChoresBefore = 2,
            Talk =
            [
                (Wick, "She has sat on that bell for six hundred years. She believes that it is an egg.", "그 용은 육백 년째 종을 품고 있네. 알인 줄 알거든."),
                (Wick, "She would never breathe frost on it. If she draws breath, run to the egg. But don't stay there: she counts.",
                    "알에는 절대 서리를 안 뿜어. 숨을 들이쉬거든 알 곁으로 뛰게. 그래도 오래 있진 말게. 알이 몇 개인지 세어 보니까."),
                (Who.Hero, "Nine days I walked, Button. Try to look like a horse.", "아흐레를 걸어왔다, 단추야. 최대한 말처럼 보여 봐."),
            ],
            Thanks = ("So the voice that warned you in there was the little one? And it tried the bell, said \"only a third of me\", and went south?",
                "안에서 조심하라고 일러 준 게 그 꼬마였다고요? 종을 울려 보더니 \"이건 내 삼분의 일뿐이야\" 하고 남쪽으로 갔다고요?"),
        },
        // Its gold pays for the first tradition and for the quests of advancement.
        new(("Where the Map Ends", "지도가 끝나는 곳"), Journey, To: Sael, Level: 100)
        {
            Talk =
            [
                (Una, "Three bells, one voice. It isn't a thief. It has been robbed, and we have been ringing it for breakfast.",
                    "종 셋에 목소리 하나. 그것은 도둑이 아니라 도둑맞은 쪽이에요. 우린 그걸 아침 식사 종으로 썼고요."),
                (Una, "South lies the Lantern Refuge, and then nothing good. Take the bell fund. I don't think that we want new ones.",
                    "남쪽에는 등불 피난처가 있고 그 너머엔 좋은 게 없어요. 종 기금을 가져가세요. 새 종은 이제 필요 없을 것 같네요."),
            ],
            Thanks = ("So you are the one with the sheep. You have come as far as one life goes. Warm yourself.",
                "자네가 양을 데리고 다닌다는 그 사람이군. 한 생으로 올 수 있는 데까지 왔네. 불 좀 쬐게."),
            Gifts = [new Money(Currency.MagicPowder, 100)],
            Gold = 1_815_000,
        },
    ]);
}
