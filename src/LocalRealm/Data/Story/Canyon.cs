/*
 * Tells the third chapter of the main story as plain data, in English and Korean. Each step joins
 * a title and an objective with the person to report to, a level, the talk that opens it, the
 * thanks that close it and the gifts. The order of the array is the order of the tale: whoever
 * thanks the hero at the end of one step speaks in the talk of the next, and lines often answer
 * what was said before. Moving or dropping a step therefore means rewriting its neighbours. What
 * follows the chapter's end stands in an array of its own.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The third chapter: what has no voice of its own is shut in again. The fourth begins behind its door.</summary>
static class Canyon
{
    /// <summary>
    /// The monsters' numbers are the region's times 100, plus their kind from 1 to 4. They are
    /// written out, so they don't follow if Land is changed.
    /// </summary>
    const int Land = 3, Goblin = 301, Skeleton = 302, Bat = 303, Golem = 304;

    /// <summary>
    /// Levels only rise, from 32 to 48. Gear follows them: the second tier is handed out piece by
    /// piece up to What the Builders Knew, the third from Out of the River on, so a piece moved to
    /// another step may leave a gap or come twice.
    /// </summary>
    public static readonly Step[] Steps =
    [
        new(("Along the Root", "뿌리를 따라"), Talk, To: Halvar, Level: 32)
        {
            // This Talk is the step's list of lines, each with speaker, English and Korean; the
            // Talk among the arguments above is the objective, which asks for nothing but going to
            // Halvar. Brisa sends the hero off, but Halvar is the one in To, and Thanks names no
            // speaker, so its words have to be his.
            Talk =
            [
                (Brisa, "Follow the root east, into Amber Canyon. All who walked in their sleep went that way.", "뿌리를 따라 동쪽 호박 협곡으로 가. 자면서 걸어간 이들은 모두 그리로 갔어."),
                (Brisa, "If you see a tall lad there who laughs like a goose, that is my brother. Send him home.", "거기서 거위처럼 웃는 꺽다리를 보거든 내 동생이야. 집으로 보내 줘."),
            ],
            Thanks = ("You are awake! And you have boots on! Before you hear it from somebody else: it was my pick.",
                "깨어 있잖아! 장화도 신었고! 남한테 듣기 전에 말해 두는데, 그건 내 곡괭이였어."),
            Gifts = [new Gear(GearKind.Ring, Tier: 2, Grade: 4), new Item(Items.CostumeTicket + 2, 1), new Item(Items.CostumeThread, 10)],
        },
        new(("The Night Shift", "야간 작업조"), Kill(10, Goblin, ("Defeat Canyon Goblins", "협곡 고블린 처치")), To: Halvar, Level: 34)
        {
            // Halvar's deaf ear explains why he is awake to give quests while the others dig. The
            // seal he owns up to breaking is the one whose pieces are gathered in Six of Seven and
            // which he mends in A Fire for Amber.
            Talk =
            [
                (Halvar, "There was a seal on the door. The scholar said \"don't\", and I heard it just after the swing. I am deaf in one ear, you see.",
                    "문에 봉인이 있었어. 학자 양반이 \"안 돼요\" 했는데 내리친 다음에야 들렸지. 내가 한쪽 귀가 먹었거든."),
                (Halvar, "I sleep on the good one, so it never got me. But twenty people are digging that door free, and goblins keep them at it.",
                    "성한 귀를 베고 자는 덕에 난 안 홀렸어. 하지만 스무 명이 그 문을 파내고 있고, 고블린들이 그들을 부리고 있지."),
            ],
            Thanks = ("One ring of that bell, and they all woke! Two guards are asking for their boots, and somebody is laughing like a goose.",
                "방울 한 번에 다들 깨어났어! 경비병 둘은 장화를 찾고, 누군가는 거위처럼 웃고 있군."),
            Gifts = [new Gear(GearKind.Suit, Tier: 2, Grade: 4)],
        },
        new(("An Empty Tent", "빈 천막"), Visit(Land, 0, -30, ("Search Inari's camp", "이나리의 야영지 살피기")), To: Inari, Level: 35)
        {
            // The camp lies at z -30, and the line says south; the door of the last step is at 42,
            // to the north. Whoever moves either place must change the words too. From the Thanks
            // here until Let It Ring, Inari has no voice: each of her texts opens with an action
            // in brackets, and new ones should as well. Where a string is split, the space at the
            // end of the first half keeps the words apart.
            Talk =
            [
                (Who.Hero, "Was the mayor's daughter among them?", "그중에 시장의 딸도 있었나요?"),
                (Halvar,
                    "No. She stood nearest when it broke. She opened her mouth to scream, and the scream came from behind the door. "
                        + "Try her camp, to the south.",
                    "아니. 봉인이 깨질 때 제일 가까이 있었어. 비명을 지르려고 입을 벌렸는데 소리는 문 뒤에서 나더군. 남쪽 야영지에 가 봐."),
            ],
            Thanks = ("(She writes on a slate.) You followed my chalk arrows. Good. Is Father still at home? Tell me he is still at home.",
                "(석판에 글을 쓴다.) 분필 화살표를 따라오셨군요. 아버지는 아직 집에 계시죠? 그렇다고 말해 주세요."),
            Gifts = [new Gear(GearKind.Helmet, Tier: 2, Grade: 4), new Item(Items.Crystal, 80), new Item(Items.ShiningCrystal, 15)],
        },
        new(("What the Builders Knew", "지은 이들이 알던 것"), Kill(11, Skeleton, ("Lay skeletons to rest", "해골 잠재우기")), To: Inari, Level: 38)
        {
            // The hero's first line answers the question in the Thanks before it, so the two must
            // be edited together. The shields are the reason for fighting skeletons, and what
            // Inari reads on them turns the seal into a bell, which she draws in the next step.
            Talk =
            [
                (Who.Hero, "At home, with his boots on. What is behind that door?", "장화를 신고 집에 계십니다. 저 문 뒤에는 뭐가 있죠?"),
                (Inari, "(She writes.) Something with no voice of its own. It borrows. Those who shut it in carved the way to do it on their shields.",
                    "(글을 쓴다.) 제 목소리가 없는 것. 그래서 빌려 써요. 그것을 가둔 이들이 방법을 방패에 새겨 두었어요."),
                (Inari, "(She wipes the slate.) Sadly, they are still carrying them.", "(석판을 지운다.) 안타깝게도 그분들이 아직 들고 다니세요."),
            ],
            Thanks = ("(The chalk squeaks.) I had it wrong! The word is not \"seal\". It is \"bell\". The wind rang it, for a thousand years.",
                "(분필이 끽끽댄다.) 제가 잘못 읽었어요! \"봉인\"이 아니라 \"종\"이에요. 천 년 동안 바람이 울려 온 거예요."),
            Gifts = [new Gear(GearKind.Gauntlet, Tier: 2, Grade: 4), new Gear(GearKind.Boots, Tier: 2, Grade: 4)],
        },
        new(("Six of Seven", "일곱 중 여섯"), Gather(6, Items.QuestItem + 3, Bat, ("Find pieces of the seal", "봉인 조각 찾기")), To: Inari, Level: 41)
        {
            // The number six is in the title, the objective and the Thanks, and the tale needs one
            // piece to be missing: the next step finds it on the ram's neck. A different count
            // would have to be changed in all of them. This is the one step of the chapter that
            // gives no gear.
            Talk =
            [
                (Inari, "(She draws a bell in seven pieces.) The bats carried them off to their roost, the very night it broke.",
                    "(일곱 조각 난 종을 그린다.) 깨진 그날 밤에 박쥐들이 둥지로 물어 갔어요."),
                (Inari, "(She underlines twice.) They will beg you to stop. In my voice. I never beg.",
                    "(밑줄을 두 번 긋는다.) 그만하라고 애원할 거예요. 제 목소리로요. 전 애원 같은 건 안 해요."),
            ],
            Thanks = ("(She counts, and counts again.) Six. The clapper is missing, and this break is old. It fell into the river long ago.",
                "(세고 또 센다.) 여섯. 종의 추가 없어요. 이 자리는 오래전에 부러졌네요. 강에 떨어졌을 거예요."),
            Gifts = [new Item(Items.MagicParchment, 3), new Item(Items.WindStone, 3)],
        },
        new(("Out of the River", "강에서 건진 것"), Talk, To: Halvar, Level: 42)
        {
            Talk =
            [
                (Inari, "(She writes slowly.) So it had been growing weaker for years. And without the seventh piece it will never ring.",
                    "(천천히 쓴다.) 그래서 해마다 약해졌던 거예요. 일곱 번째 조각 없이는 종이 울리지 않아요."),
                (Who.Hero, "Into the river. Lio's grandfather fished something out of the river. Button, come here. Button. Put down the chalk.",
                    "강이라. 리오의 할아버지가 강에서 뭘 건졌다고 했는데. 단추, 이리 와. 단추. 분필 뱉어."),
                (Inari, "(She stares at the ram's neck. The slate says only:) HALVAR. NOW.", "(숫양의 목을 뚫어지게 본다. 석판에는 단 두 마디.) 할바르. 당장."),
            ],
            Thanks = ("It fits! The fate of the world, round the neck of a sheep. He can have my dinner bell for it.",
                "딱 맞아! 세상의 운명이 양 목에 걸려 있었다니. 녀석에겐 대신 내 식사 종을 주지."),
            Gifts = [new Weapon(Tier: 3, Grade: 3), new Gear(GearKind.Suit, Tier: 3, Grade: 3)],
        },
        new(("A Fire for Amber", "호박을 녹일 불"), Kill(7, Golem, ("Break golems", "골렘 처치")), To: Halvar, Level: 45)
        {
            // The fire is only part of the tale: the objective counts fallen golems and, unlike
            // that of the bats, names no item to collect. Halvar has the bell from here on, since
            // Out of the River ended with him.
            Talk =
            [
                (Halvar, "I broke it, so I shall mend it. But no coal melts amber-bronze. It takes the fire that the golems have for a heart.",
                    "내가 깼으니 내가 고쳐야지. 그런데 호박 청동은 석탄으로는 안 녹아. 골렘의 심장에 든 불이 있어야 해."),
                (Halvar, "They were built to guard the door. Now they take their orders from the wrong side of it.",
                    "원래는 문을 지키라고 만든 것들인데, 지금은 문 안쪽의 명령을 듣고 있지."),
            ],
            Thanks = ("There. Not a seam to be seen. It is the first thing I ever made that wasn't a hole.", "됐다. 이음매 하나 안 보이지. 내 평생 구멍 말고 뭘 만들어 본 건 처음이야."),
            Gifts = [new Gear(GearKind.Helmet, Tier: 3, Grade: 3), new Gear(GearKind.Gauntlet, Tier: 3, Grade: 3)],
        },
        new(("The Doorkeeper", "문지기"), Kill(1, GreatFoe.Doorkeeper, ("Defeat the Doorkeeper", "문지기 처치")), To: Halvar, Level: 47)
        {
            // The foe is taken from GreatFoe, as he isn't one of the region's four kinds. Halvar's
            // second line is advice for the fight, so it should stay true to how the Doorkeeper
            // attacks. The bell remains with Halvar during the fight and is handed over in the
            // Thanks, because the next step hangs it on the door.
            Talk =
            [
                (Halvar, "Did you feel that? I took that thing for a part of the cliff. I have been hanging my coat on it.",
                    "방금 느꼈어? 난 저게 절벽인 줄 알았는데. 여태 외투를 걸어 뒀다고."),
                (Halvar, "If he lifts a foot, don't stand there and look up. Walk away from the shadow. I lost my lunch that way.",
                    "발을 들거든 올려다보지 말고 그림자에서 걸어 나와. 난 그렇게 도시락을 잃었어."),
                (Who.Hero, "Nine days I walked, hoping for a dragon. This will do. Keep the bell safe.", "용을 기대하며 아흐레를 걸어왔는데, 저 정도면 됐군요. 종을 잘 지키세요."),
            ],
            Thanks = ("The way is clear, and you have even brought my coat. Here is the bell. I had better not be the one to swing anything.",
                "길이 뚫렸군. 내 외투까지 찾아오고. 자, 종을 받아. 뭘 휘두르는 일은 내가 안 하는 게 좋겠어."),
            Gifts = [new Weapon(Tier: 3, Grade: 4), new Gear(GearKind.Boots, Tier: 3, Grade: 3)],
        },
        new(("Let It Ring", "종을 울려라"), Visit(Land, 0, 42, ("Hang the bell on the door", "문에 종 걸기")), To: Inari, Level: 48)
        {
            // Halvar opens the step but Inari closes it, for her voice is what the bell brings
            // back. Her Thanks is the first text of hers without an action in brackets, and she
            // goes on speaking that way in BehindTheDoor.
            Talk =
            [
                (Halvar, "North, to the door. It will promise you anything, in any voice you like. Hang the bell, and let the wind do the rest.",
                    "북쪽 문으로 가. 놈은 네가 원하는 목소리로 뭐든 약속할 거야. 종을 걸고 나머지는 바람에 맡겨."),
                (Who.Hero, "Come, Button. You have carried it this far.", "가자, 단추. 여기까지 메고 온 건 너니까."),
            ],
            Thanks = ("Is it... oh. Oh, that's me! That is my own voice! Thank you. I must write to Father at once.",
                "이제… 아. 아, 저예요! 제 목소리예요! 고마워요. 당장 아버지께 편지를 써야겠어요."),
            Gifts = [new Gear(GearKind.Necklace, Tier: 3, Grade: 5), new Item(Items.RevivalStone, 3)],
        },
    ];

    /// <summary>
    /// Kept apart from Steps, so that it can be placed on its own, but it has to come later: its
    /// level is 50, and Inari already speaks aloud. Land serves for the dungeon as well, since
    /// Grask's Quarry is number 3 among the story dungeons. SoloDungeons searches the quests for
    /// the one that leads into a dungeon, and with it opens that dungeon and adds the difficulty
    /// meant for the quest.
    /// </summary>
    public static readonly Step[] BehindTheDoor =
    [
        new(("The Other Way In", "또 하나의 입구"), Dungeon(Land, ("Clear Grask's Quarry", "그라스크의 채석장 완료")), To: Inari, Level: 50)
        {
            // Grask's habit of whipping whoever stands about is a hint for the fight, given before
            // the hero goes in. The last answer, that the voice was the hero's own, is what the
            // Thanks depends on: there Inari wants proof of who has come back.
            Talk =
            [
                (Inari, "Everybody sleeps soundly again, and the roads to the coast and the refuge are open. I wish I could stop there.",
                    "이제 모두 편히 잠들고, 해안과 피난처로 가는 길도 열렸어요. 여기서 이야기를 끝낼 수 있으면 좋을 텐데."),
                (Inari, "But Grask's goblins were digging a second shaft, in his quarry. If he shouts, keep walking: he whips whoever stands about.",
                    "그런데 그라스크의 고블린들이 채석장에 갱도를 하나 더 파고 있었어요. 그라스크가 소리치거든 계속 걸으세요. 서 있는 사람만 채찍질한대요."),
                (Inari, "I listened at that shaft last night, and somebody called me.", "어젯밤 그 갱도에 귀를 대 보니 누가 절 부르더군요."),
                (Who.Hero, "With whose voice?", "누구 목소리로요?"),
                (Inari, "Yours.", "당신 목소리로요."),
            ],
            Thanks = ("Say something. Something that only you would say. ... \"It concerns a sheep.\" Yes, that is you. Welcome back.",
                "아무 말이나 해 봐요. 당신만 할 만한 말로. … \"양 한 마리에 관한 일.\" 맞네요. 잘 돌아왔어요."),
            Gifts = [new Gear(GearKind.Ring, Tier: 3, Grade: 5)],
        },
    ];
}
