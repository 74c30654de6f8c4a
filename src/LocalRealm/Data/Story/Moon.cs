/*
 * Lays out one chapter of the story as data: steps with a goal, somebody to go to, a level, lines
 * in two languages and a reward. Chores.Between takes the written steps, together with the thanks
 * for the area's small hunts and finds, and returns the list that Quests joins to the other
 * chapters. There a step's place becomes its quest number, and a quest is taken on from the To of
 * the step before, so the order here matters: moving or inserting a step shifts the numbers and
 * text keys of the quests behind it.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The twelfth chapter: it has kept every voice that it ever borrowed, and gives them back.</summary>
static class Moon
{
    /// <summary>
    /// Voice is used twice, by the chores and by the step that gathers four of them. The monster
    /// numbers also bear on experience: Quests.ExpOf subtracts the worth of the monsters that a
    /// goal asks for, priced by their level.
    /// </summary>
    const int Land = 9, Bat = 901, Skeleton = 902, Ogre = 904, Voice = Items.QuestItem + 8;

    /// <summary>
    /// Has to stand above Steps: static fields are set in the order of the text, and the
    /// initializer of Steps uses this one. The six hunts and one find make seven entries, as many
    /// as the ChoresBefore values below add up to (2 + 1 + 1 + 1 + 1 + 1), so change both together.
    /// </summary>
    static readonly Chores Chores = new(Land, Noll, Voice,
        hunts:
        [
            ("Thank you. Softer, next time.", "고맙네. 다음엔 더 조용히."),
            ("(He nods. It seems to be a long speech.)", "(고개를 끄덕인다. 긴 연설인 듯하다.)"),
            ("Hear that? It is a man who laughs like a goose. So there was no goose.", "들리나? 거위처럼 웃는 사내로군. 거위는 없었던 거야."),
            ("They dropped a few voices. It had dusted them. Every one, for a thousand years.", "놈들이 목소리 몇 개를 떨어뜨렸네. 먼지까지 털어 놨더군. 하나하나, 천 년 동안."),
            ("One of them let go of a voice. It says \"Wear a scarf.\" Sound advice.", "한 놈이 목소리를 놓아주었네. \"목도리 해라\"라는군. 옳은 말이야."),
            ("It is getting smaller with each that it gives away.", "하나 돌려줄 때마다 그것이 작아지고 있어."),
        ],
        finds:
        [
            ("\"It concerns a sheep.\" Yours, I think. You sound disappointed.", "\"양 한 마리에 관한 일.\" 자네 것 같군. 실망한 목소리야."),
        ]);

    /// <summary>
    /// Levels must not fall from one step to the next, nor below the end of the chapter before:
    /// ExpOf counts the levels between two steps with Enumerable.Range, which throws on a negative
    /// count.
    /// </summary>
    public static readonly Step[] Steps = Chores.Between(level: 260,
    [
        new(("Where Echoes Go", "메아리가 가는 곳"), Journey, To: Noll, Level: 263)
        {
            // The quest is taken on from the To of the step before, here the last of the previous
            // chapter, so that one has to end at Imri for these lines to fit their speaker.
            Talk =
            [
                (Imri, "A piece of the moon fell there, and nobody has told it. Every echo ends up in it. A hermit lives there, who will be sorry to see you.",
                    "달 조각이 떨어진 곳인데 정작 달은 아직 모르오. 모든 메아리가 거기로 모이지. 은자가 하나 사는데 반기진 않을 거요."),
            ],
            Thanks = ("Thirty years of silence. Then, on Thursday, eleven thousand people and a goose. Is it yours?",
                "삼십 년의 고요였네. 그런데 목요일에 만천 명과 거위 한 마리가 들이닥쳤어. 자네 건가?"),
        },
        new(("Less", "덜어 내기"), Visit(Land, 0, 30, ("Stand still among the stones", "돌들 사이에 가만히 서 있기")), To: Noll, Level: 266)
        {
            // The goal at 30 is what Noll calls north, and the one at -30 further down is south,
            // so change words and numbers together. From level 263 to 266, the reward is reckoned
            // from what levels 263, 264 and 265 take.
            Talk =
            [
                (Noll, "You rattle. Go and stand among the stones, in the north. Until you don't.", "덜그럭거리는군. 북쪽 돌들 사이에 가서 서 있게. 소리가 안 날 때까지."),
            ],
            Thanks = ("Better.", "낫군."),
        },
        new(("An Encore", "앙코르"), Kill(5, Ogre, ("Stop the ogres' choir", "오우거 합창단 말리기")), To: Noll, Level: 276)
        {
            // The only step here with two chores before it. For a Kill, Begin passes the count on
            // as monsterCount, here 5, and leaves itemCount at 0.
            ChoresBefore = 2,
            Talk =
            [
                (Noll, "The ogres have heard eleven thousand people. They believe that they can sing. Tell them.", "오우거들이 만천 명의 목소리를 들었네. 자기들도 노래가 되는 줄 알아. 말해 주게."),
                (Who.Hero, "Tell them what?", "뭐라고요?"),
                (Noll, "(He puts his fingers in his ears.)", "(손가락으로 귀를 막는다.)"),
            ],
            Thanks = ("One of them was almost good. I shan't say which.", "하나는 제법이었네. 누군지는 말 안 하겠네."),
        },
        new(("Everything Ever Said", "말해진 모든 것"), Gather(4, Voice, Bat, ("Catch kept voices", "간직된 목소리 붙잡기")), To: Noll, Level: 284)
        {
            // A Gather is the other way round: itemCount is 4 and monsterCount stays 0, so the
            // goal counts voices and not bats.
            ChoresBefore = 1,
            Talk =
            [
                (Noll, "It has put them all down here, every voice that it ever borrowed. The bats are making off with them. Bring me some. Gently.",
                    "그것이 여태 빌린 목소리를 전부 여기 내려놓았네. 박쥐들이 물어 가고 있어. 몇 개 가져오게. 살살."),
            ],
            Thanks = ("\"Come in, supper is ready.\" \"There you are.\" \"Come home.\" They are all the same. It only kept people who were calling somebody.",
                "\"들어와, 밥 먹자.\" \"거기 있었구나.\" \"집에 오렴.\" 다 똑같군. 누군가를 부르는 목소리만 모았어."),
        },
        new(("Hide and Seek", "숨바꼭질"),
            Try(Venture.SecretChamber, ("Enter the Secret Chamber: press Dungeons, then Party", "던전 메뉴의 파티 던전에서 비밀의 방 입장")), To: Noll, Level: 288)
        {
            // The guide leads through the client's own buttons, so this step has to come after
            // quests 27 and 28, which open Dungeons and the Secret Chamber in Quests.Menus. The
            // earring of the last set is due at 201 + 6 × 14 = 285, and the step before ends at
            // 284, so it can't come before the next step.
            Talk =
            [
                (Noll, "It is hiding. Try the Secret Chamber. It is listed among the party dungeons, which I have always thought a mistake.",
                    "숨어 버렸네. 비밀의 방에 가 보게. 파티 던전 목록에 버젓이 올라 있지. 난 늘 그게 실수라고 생각했어."),
            ],
            Thanks = ("Not there. No. It was behind me.", "거기 없었다고. 그래. 내 뒤에 있었거든."),
        },
        new(("Elsewhere", "다른 데서"),
            Enter(QuestWay.SpecialPage, ("Enter any special mission", "특수 임무 입장"),
                Venture.Tomb, Venture.TradeShip, Venture.BossAnnihilation, Venture.Arena), To: Noll, Level: 296)
        {
            // Any one of the four ventures fulfils this. Quests.Before looks for the first step in
            // the story that names a venture and opens the menu just ahead of it, so this list
            // decides that only for ventures that no earlier step names.
            ChoresBefore = 1,
            Talk =
            [
                (Noll, "It won't come out while you stamp about. Go and be loud elsewhere. Any special mission that takes your broom will do; one opens every few minutes.",
                    "자네가 쿵쿵대는 동안엔 안 나올 걸세. 다른 데 가서 시끄럽게 굴게. 자네 빗자루를 받아 주는 특수 임무면 아무거나 돼. 몇 분마다 하나씩 열리니."),
            ],
            Thanks = ("I heard you from here. But it has come out.", "여기까지 다 들리더군. 그래도 나오긴 했네."),
        },
        new(("Sitting With It", "곁에 앉기"), Visit(Land, 0, -30, ("Sit down beside it", "그 곁에 앉기")), To: Noll, Level: 300)
        {
            // The gold is added to the usual 100 for each level: 100 × 300 + 45,000 = 75,000. The
            // powder is Money, which gives no row among the rewards and is read through
            // Quests.Money instead. Level 300 is also past 299, where the ring of the last set is
            // due, so the next step is the earliest that can carry it.
            Talk =
            [
                (Noll, "It is in the crater to the south. Don't talk. Heroes always talk. Just sit.", "남쪽 분화구에 있네. 말은 하지 말게. 영웅들은 꼭 말을 하더군. 그냥 앉아."),
                (Who.Hero, "And then?", "그다음엔요?"),
                (Noll, "You are doing it already.", "벌써 하고 있잖나."),
            ],
            Thanks = ("Three hours, and then it leaned on the sheep. Good. Pilgrims keep leaving me money. Take it away, it clinks.",
                "세 시간 만에 양에게 기대더라고. 잘했네. 순례자들이 자꾸 돈을 두고 가. 가져가게, 짤랑거려."),
            Gifts = [new Money(Currency.MagicPowder, 900)],
            Gold = 45_000,
        },
        new(("Once More", "한 번 더"), Tradition(3), To: Noll, Level: 303)
        {
            Talk =
            [
                (Noll, "You are full again. Next tradition. You know where.", "또 찼군. 다음 전승. 어딘지는 알겠지."),
            ],
            Thanks = ("Mm.", "음."),
        },
        new(("The Loudest Hour", "가장 시끄러운 때"),
            Use(Facility.Tournament, ("Look up the tournament: press Training, then Missions, page 2", "수련 메뉴의 특수 임무 둘째 쪽에서 토너먼트 살펴보기")), To: Noll, Level: 312)
        {
            // The goal is to use the facility, not to enter a tournament, since entering asks for
            // a broom of the second tier, as the thanks say.
            ChoresBefore = 1,
            Talk =
            [
                (Noll, "The cheering of the tournament ends up here, too. Its card lies beside the arena's. I wish to know when to be out.",
                    "토너먼트의 함성도 결국 여기로 오네. 투기장 카드 옆에 있으니 눌러 보게. 언제 집을 비울지 알아야겠어."),
            ],
            Thanks = ("Four times an hour. Enter it if you must, once your broom has the second tier. Win quietly.",
                "한 시간에 네 번. 빗자루가 2티어가 되거든 나가 보든가. 이길 땐 조용히 이기게."),
        },
        new(("Returned with Thanks", "잘 쓰고 돌려드립니다"), Kill(7, Skeleton, ("Clear the way for the voices", "목소리들의 길 열기")), To: Noll, Level: 322)
        {
            // The thanks lead on to Odo. The next two steps take the hero to him and back, and the
            // way back is needed, because the Hoarder's quest is again taken on from Noll.
            ChoresBefore = 1,
            Talk =
            [
                (Noll, "It wants to give them back. It told me so in my own voice, which I had forgotten. "
                        + "The skeletons snatch them as they rise; they have none.",
                    "돌려주고 싶다더군. 나도 잊고 있던 내 목소리로 말했어. 그런데 떠오르는 족족 해골들이 낚아채. 저들도 목소리가 없거든."),
            ],
            Thanks = ("There they go, home, all over the world. One has come back down. She won't leave without being asked. She wants an Odo.",
                "날아가는군, 온 세상 제집으로. 하나가 도로 내려왔네. 누가 청하기 전엔 안 가겠대. 오도라는 사람을 찾는군."),
        },
        new(("This Side Up", "취급 주의"), Journey, To: Odo, Level: 325)
        {
            Talk =
            [
                (Noll, "Here. In my good jar. Don't shake it, she is in the middle of a sentence.", "여기 있네. 내 아끼는 단지에 담았어. 흔들지 말게, 한창 말하는 중이니."),
                (Who.Hero, "An old man in the Whispering Woods. He put herbs in his ears so as not to hear her.", "속삭이는 숲의 노인이에요. 이 목소리를 안 들으려고 귀에 약초를 꽂았죠."),
            ],
            Thanks = ("\"...and don't stand about in the draught, Odo, your soup is getting cold.\" Forty years I have been trying to remember that voice being cross. Thank you. I'll go in soon.",
                "\"…그리고 바람 맞지 말고 들어와요, 오도, 국 식어요.\" 저렇게 타박하던 목소리가 여태 안 떠올랐는데. 고맙네. 곧 들어가 봐야겠어."),
        },
        new(("Out of Earshot", "들리지 않는 곳으로"), Journey, To: Noll, Level: 327)
        {
            Talk =
            [
                (Odo, "Take these silver herbs away with you. I shan't want them. What should I keep out now?", "이 은빛 약초는 자네가 가져가게. 이제 필요 없어. 막을 소리가 뭐가 있겠나?"),
            ],
            Thanks = ("You were gone for two days. I noticed. Don't tell anybody.", "이틀이나 없었지. 알아챘네. 아무한테도 말하지 말게."),
        },
        new(("The Hoarder", "모으는 나무"), Kill(1, GreatFoe.Hoarder, ("Fell the Hoarder", "모으는 나무 처치")), To: Noll, Level: 340)
        {
            // As the chapter's last step, its level is the one with which LevelBefore lets a hero
            // enter the next chapter, and from which ExpOf reckons the first reward there.
            // Changing 340 therefore changes that reward, too.
            ChoresBefore = 1,
            Talk =
            [
                (Noll, "One tree has grown fat on them, and won't let go. I don't hold with violence. I shall close my eyes.",
                    "나무 하나가 목소리로 살이 쪄서 놓아주질 않네. 난 폭력에 반대야. 그러니 눈을 감고 있겠네."),
                (Noll, "When he is hurt, they will call. Go up to them, one by one. Whoever they were calling never came.",
                    "나무가 다치면 목소리들이 부르기 시작할 걸세. 하나씩 곁에 가 주게. 그들이 부르던 이는 끝내 오지 않았거든."),
            ],
            Thanks = ("That was the last. Now it has nothing at all, and has gone up the mountain to her like that. It is very quiet here. "
                    + "I don't care for it.",
                "그게 마지막이었네. 이제 아무것도 없이 어미에게 올라갔어. 참 조용하군. …별로 마음에 안 들어."),
        },
    ]);
}
