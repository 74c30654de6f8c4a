/*
 * Lays out the tenth chapter, from level 112 to 180, as written steps with made ones woven in
 * between. The static field Chores holds the land, the NPC, the quest item and the spare lines;
 * its Between takes the written steps and returns the full list, putting in as many chores before
 * each as its ChoresBefore says. Chores has to be initialised before Steps, which uses it. Almost
 * everything leads back to Ketta, who therefore speaks in nearly every talk; only the trip to
 * Halvar breaks the pattern.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The tenth chapter: the foundry's tablets tell what went into the bells.</summary>
static class Wastes
{
    /// <summary>
    /// Land is needed by the chores and the two visits; hunts find their land through the monster's
    /// number. Tablet is the quest item for this land, numbered like the herb of the second
    /// chapter: QuestItem plus the land's number. Both gathering steps use it, for the boars'
    /// tablets and for the ogres' bill.
    /// </summary>
    const int Land = 6, Boar = 601, Apprentice = 602, Stoker = 603, Ogre = 604, Tablet = Items.QuestItem + 6;

    /// <summary>
    /// This field must stay above Steps. Static fields are initialised from top to bottom, so below
    /// it Chores would still be null when Between is called, and the class would fail to load. Six
    /// lines for hunts and two for finds make eight, which is also the sum of ChoresBefore in the
    /// steps: 1 + 1 + 1 + 1 + 1 + 3. Change one and check the other. The last hunting line leaves a
    /// single tablet missing, so it belongs close to the Last Founder.
    /// </summary>
    static readonly Chores Chores = new(Land, Ketta, Tablet,
        hunts:
        [
            ("Have a spoon.", "숟가락 하나 가져."),
            ("Your boots are smoking. That is normal. Worry when they stop.", "장화에서 연기 나네. 정상이야. 안 나면 그때 걱정해."),
            ("The ram is toasted on one side. Turn him round.", "양이 한쪽만 구워졌어. 돌려 세워."),
            ("I have made a fork. I don't know what came over me.", "포크를 만들었어. 내가 왜 그랬는지 모르겠네."),
            ("Could the bells be melted back? No. You can't unbake a cake.", "종을 도로 녹이면 안 되냐고? 안 돼. 구운 떡을 쌀로 되돌릴 순 없잖아."),
            ("One of them had clocked in with a tablet under his arm. Now only one is missing, and I know who has it.",
                "한 녀석이 석판을 옆구리에 끼고 출근했더라. 이제 하나만 없는데, 그걸 누가 가졌는지도 알아."),
        ],
        finds:
        [
            ("\"The king can't sleep for the storms, and will pay anything.\" So that is how it began.",
                "\"왕이 폭풍 소리에 잠을 못 이루어 값은 얼마든 치르겠다 한다.\" 그렇게 시작된 거구나."),
            ("\"It would not stop asking for its mother, so we built a door.\" I need to sit down.", "\"어미를 찾으며 그치질 않기에 문을 지었다.\" 좀 앉아야겠어."),
        ]);

    /// <summary>
    /// The 112 is the level at which the ninth chapter's last step ends, and the first step here
    /// goes on from it to 115. If that chapter comes to end at another level, this number has to
    /// follow.
    /// </summary>
    public static readonly Step[] Steps = Chores.Between(level: 112,
    [
        new(("Still Warm", "아직 따뜻하다"), Journey, To: Ketta, Level: 115)
        {
            // Journey is Talk with IsFar set: there is nothing to do but to meet Ketta, and the
            // hero is brought to her. Quill's cart is the story's reason for it. The two trips
            // between Ketta and Halvar use it again.
            Talk =
            [
                (Quill, "My cart goes as far as the old foundry. Ask for Ketta. Don't admire the spoons, or you will own them.",
                    "제 수레가 옛 주조소까지 가요. 케타를 찾으세요. 숟가락은 칭찬하지 마시고요. 다 떠안게 되니까."),
            ],
            Thanks = ("Forty generations of bellfounders, and I make spoons. The furnace was lit once, a thousand years ago, and we still can't put it out.",
                "사십 대를 이어 온 종 주조공 집안인데 난 숟가락을 만들어. 천 년 전에 한 번 지핀 가마를 아직도 못 끄고 있지."),
        },
        new(("The Family Recipe", "가문의 비법"), Gather(4, Tablet, Boar, ("Find foundry tablets", "주조소 석판 찾기")), To: Ketta, Level: 118)
        {
            // Gather starts as a Kill and swaps in its own kind and the item, so the 4 counts
            // tablets and not boars, while the place is still the boars' haunt.
            Talk =
            [
                (Who.Hero, "What is amber-bronze made of?", "호박 청동은 뭘로 만들죠?"),
                (Ketta, "Grandmother always changed the subject. The recipe was on tablets, and the boars have rooted them up.",
                    "할머니는 그 얘기만 나오면 말을 돌리셨어. 비법은 석판에 적혀 있었는데 멧돼지들이 다 파헤쳤지."),
            ],
            Thanks = ("\"Copper, nine parts. Tin, two parts. One part\"... and there it is broken off. Of course it is.",
                "\"구리 아홉, 주석 둘, 그리고 하나는\"… 여기서 깨졌네. 그럼 그렇지."),
        },
        new(("Closing Time", "퇴근 시간"), Kill(6, Apprentice, ("Send the apprentices home", "견습공들 퇴근시키기")), To: Ketta, Level: 124)
        {
            // Ketta's "south-east" describes the haunt that Monsters gives for the apprentices. No
            // coordinates stand in this step, so a haunt moved there would make her directions
            // wrong without any error.
            Talk =
            [
                (Ketta, "You know the slag heap, south-east of here? The bones beside it are apprentices. They still clock in every morning. "
                        + "Somebody must tell them that the shop has closed.",
                    "남동쪽에 쇠 찌꺼기 더미가 있지? 그 옆의 해골들은 견습공이야. 아직도 아침마다 출근해. 가게 문 닫았다고 누가 말해 줘야지."),
                (Who.Hero, "And if they won't hear of it?", "말을 안 들으면요?"),
                (Ketta, "They are apprentices. Speak up.", "견습공이잖아. 크게 말해."),
            ],
            Thanks = ("A thousand years of overtime. If anybody asks, I inherited the spoons and nothing else.",
                "천 년 치 야근 수당이라. 누가 물으면 난 숟가락만 물려받은 거야."),
        },
        new(("Not a Spoon", "숟가락 말고"),
            Use(Facility.Marbles, ("Make a marble: press Refinery", "제련소 메뉴에서 구슬 제작"),
                new Item(Items.MarblePiece, 10), new Item(Items.RiddlePiece, 3), new Money(Currency.Gold, 3_000)), To: Ketta, Level: 128)
        {
            // One chore comes between the apprentices, at level 124, and this step, at 128. The
            // ten marble pieces, three riddle pieces and 3,000 gold are Needs and not Gifts: they
            // are handed over before this step, for use in it, and aren't its reward. "Four in
            // five" in the thanks is plain text, read from no table, so it has to be kept in line
            // with the refinery's odds by hand.
            ChoresBefore = 1,
            Talk =
            [
                (Ketta, "These pieces were in the slag. Take them to the refinery and make a marble. If I try, it will come out with a handle.",
                    "쇠 찌꺼기 속에서 나온 조각들이야. 제련소에 가져가 구슬을 제작해 봐. 내가 하면 손잡이가 달려 나오거든."),
            ],
            Thanks = ("Four in five come out round, and make you stronger for good. Have a spoon.",
                "다섯에 넷은 동그랗게 나오고, 쓰면 영영 강해져. 숟가락 하나 가져."),
        },
        new(("A Second Opinion", "다른 의견"), Journey, To: Halvar, Level: 134)
        {
            ChoresBefore = 1,
            Talk =
            [
                (Ketta, "One man alive has melted amber-bronze: that friend of yours with the pick. Go and ask him whether it made a sound.",
                    "살아 있는 사람 중에 호박 청동을 녹여 본 건 하나뿐이야. 네 친구, 그 곡괭이 아저씨. 가서 물어봐. 녹을 때 소리가 났느냐고."),
            ],
            Thanks = ("When I melted it? Well, yes. It hummed. I thought that it was me. I am deaf on that side.",
                "녹일 때? 그야, 콧노래 소리가 났지. 난 내가 부르는 줄 알았어. 그쪽 귀가 먹었거든."),
        },
        new(("Back to the Heat", "다시 불구덩이로"), Journey, To: Ketta, Level: 136)
        {
            Talk =
            [
                (Halvar, "It was a cradle song, now that I think of it. Has she tried the pit where they poured? I never met a hole that had nothing to tell.",
                    "생각해 보니 자장가였어. 쇳물 붓던 구덩이는 봤대? 내가 만난 구덩이치고 할 말 없는 놈은 없었지."),
            ],
            Thanks = ("It HUMMED? Metal rings. It doesn't hum. ... There is a pit. We don't talk about the pit.",
                "콧노래를 했다고? 쇠는 울리는 거지 흥얼거리진 않아. …구덩이가 하나 있긴 해. 우리 집안은 그 얘긴 안 해."),
        },
        new(("The Mould", "거푸집"), Visit(Land, 0, -30, ("Look into the casting pit", "주조 구덩이 살피기")), To: Ketta, Level: 140)
        {
            // No chore stands before this step, so it follows straight on Ketta's "There is a
            // pit". The point has z -30, and she says "south": a lower z lies further south.
            Talk =
            [
                (Ketta, "South of here is the pit where they poured. We were never allowed to play there. Go and tell me why.",
                    "남쪽에 쇳물을 붓던 구덩이가 있어. 어릴 때 거기선 절대 못 놀게 했지. 왜 그랬는지 가서 봐 줘."),
            ],
            Thanks = ("Three moulds for bells. And beside them a cage, the size of a cat. I see.", "종 거푸집이 셋. 그 옆에는 고양이만 한 우리가 하나. …그렇구나."),
        },
        new(("The Order Is Cancelled", "주문 취소"), Kill(5, Stoker, ("Stop the stokers", "화부 골렘 멈추기")), To: Ketta, Level: 146)
        {
            // A chore separates this hunt from the discovery in the pit. Ketta's "three" is the
            // number of bells; the hunt's own count is the 5 in the objective, and the guide shows
            // it.
            ChoresBefore = 1,
            Talk =
            [
                (Ketta, "The golems are still feeding the furnace. Three bells, they were told, and nobody ever told them that three is enough.",
                    "골렘들이 아직도 가마에 불을 때. 종 셋을 만들라는 말만 들었지, 셋이면 됐다는 말은 아무도 안 해 줬거든."),
                (Who.Hero, "How does one cancel an order with a golem?", "골렘한테 주문을 어떻게 취소하죠?"),
                (Ketta, "In writing, or with whatever that is in your hand.", "서면으로. 아니면 네 손에 든 그걸로."),
            ],
            Thanks = ("Listen: the bellows have stopped. I was born to that noise. I don't know where to put my hands.",
                "들어 봐, 풀무 소리가 멎었어. 난 저 소리 속에서 태어났는데. 손을 어디다 둬야 할지 모르겠네."),
        },
        new(("An Hour Alone", "혼자만의 한 시간"),
            Enter(QuestWay.DailyPage, ("Enter a daily dungeon", "일일 던전 입장"), Venture.ExpDungeon, Venture.GoldDungeon), To: Ketta, Level: 154)
        {
            // Either of the two ventures will do, so Ketta names both, the trial and the vault.
            // These are the dungeons that the king's chapter introduced one at a time; here they
            // share the daily page as their way. Entering is enough, and Slots keeps one slot for
            // the prize.
            Talk =
            [
                (Ketta, "I need an hour alone, to throw spoons at a wall. Go to the trial or the vault. "
                        + "They have grown with your tradition, and so has their pay.",
                    "한 시간만 혼자 있을게. 벽에 숟가락 좀 던지게. 시험장이나 금고에 다녀와. 전승만큼 어려워졌고 보상도 늘었을 거야."),
            ],
            Thanks = ("I am out of spoons, and I feel better. Let us find the rest of that recipe.", "숟가락이 다 떨어지니 좀 낫네. 비법의 나머지를 찾아보자."),
        },
        new(("Payable on Delivery", "착불"), Gather(4, Tablet, Ogre, ("Take the bill from the ogres", "오우거에게서 청구서 되찾기")), To: Ketta, Level: 160)
        {
            // The bill's pieces are the same item as the boars' tablets; only the monster, and
            // with it the haunt, differs. Ketta says "four pieces", so that word and the count of
            // 4 have to change together.
            ChoresBefore = 1,
            Talk =
            [
                (Ketta, "The ogres are debt collectors. They have been on their way to the king for a thousand years. They stop for lunch a lot.",
                    "저 오우거들은 빚 받으러 가는 중이야. 천 년째 왕한테 가는 길이지. 점심을 자주 먹거든."),
                (Ketta, "They carry the bill, in four pieces. It must say what he ordered.", "청구서를 네 조각으로 나눠 들고 있어. 왕이 뭘 주문했는지 거기 적혀 있을 거야."),
            ],
            Thanks = ("\"Three bells, to sing a king to sleep. One door, for what is left over.\" Left over. They wrote \"left over\".",
                "\"왕을 재울 종 셋. 남은 것을 넣을 문 하나.\" 남은 것이래. 남은 것이라고 썼어."),
        },
        new(("The Good Spoon", "아끼던 숟가락"), Visit(Land, 0, 30, ("Follow the small footprints", "작은 발자국 따라가기")), To: Ketta, Level: 167)
        {
            // The footprints lead to z 30, just as far along that axis as the casting pit at -30
            // but on the other side, hence "north" in the talk. Only the visit is asked for;
            // nothing is picked up or given back.
            ChoresBefore = 1,
            Talk =
            [
                (Ketta, "It sat by the furnace last night, your little one. It asked in my father's voice whether it had hurt.",
                    "어젯밤에 그 꼬마가 가마 곁에 앉아 있었어. 우리 아버지 목소리로, 그때 아팠느냐고 묻더라."),
                (Ketta, "This morning it was gone, and so was my best spoon. The footprints go north. It has no feet, but you could tell.",
                    "아침에 보니 꼬마도 없고 제일 아끼던 숟가락도 없어. 발자국은 북쪽으로 났고. 발은 없지만 딱 보면 알아."),
            ],
            Thanks = ("It had tucked the spoon in? In its own bed? ... Leave it there. I can make another. That is all I ever do.",
                "제 잠자리에 숟가락을 재워 놨다고? …그냥 둬. 또 만들면 돼. 평생 그것만 했는걸."),
        },
        new(("The Last Founder", "마지막 주조공"), Kill(1, GreatFoe.LastFounder, ("Defeat the Last Founder", "마지막 주조공 처치")), To: Ketta, Level: 180)
        {
            // Three chores lead up to this fight, more than to any other step here, and spread the
            // climb from level 167 to 180 over four steps. A count of 1 still gets its counter in
            // the guide. Ketta's middle line teaches the fight: he heals on the ground that he
            // heats, so he must be drawn off it. Keep it true if his skills change.
            ChoresBefore = 3,
            Talk =
            [
                (Ketta, "South-west of here stands a bronze golem, with the missing piece in his fist. "
                        + "My ancestor had himself poured into him, so that nobody should ever read it.",
                    "남서쪽에 청동 골렘이 서 있지? 빠진 조각은 그 손에 있어. 아무도 못 읽게 하려고 우리 조상이 제 몸을 부어 만든 거야."),
                (Ketta, "Where he heats the ground, his cracks close. Lead him off it. He follows anybody; it runs in the family.",
                    "골렘이 땅을 달구면 거기선 갈라진 몸이 도로 붙어. 딴 데로 끌고 가. 아무나 잘 따라와. 우리 집안 내력이야."),
                (Ketta, "Give him the family's regards.", "가문을 대표해 안부 전해 줘."),
            ],
            Thanks = ("\"One part thunder, taken young.\" They caught a storm's child and poured its voice. And look: the furnace has gone out.",
                "\"하나는 천둥, 어릴 때 잡은 것.\" 폭풍의 아이를 잡아 목소리를 녹여 부은 거야. 그리고 봐, 가마가 꺼졌어."),
        },
    ]);
}
