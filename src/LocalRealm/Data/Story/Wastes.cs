using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The tenth chapter: the foundry's tablets tell what went into the bells.</summary>
static class Wastes
{
    const int Land = 6, Boar = 601, Tablet = Items.QuestItem + 6, LastFounder = 609;

    static readonly Errands Chores = new(Land, Ketta, Tablet,
    [
        ("Have a spoon.", "숟가락 하나 가져."),
        ("Your boots are smoking. That is normal. Worry when they stop.", "장화에서 연기 나네. 정상이야. 안 나면 그때 걱정해."),
        ("A laundry list, a laundry list, and a rude drawing of King Darar. Keep looking.", "빨래 목록, 빨래 목록, 그리고 다라르 왕을 그린 낙서. 더 찾아봐."),
        ("It sat by the furnace all night, your little one. It asked in my father's voice whether it had hurt.",
            "그 꼬마가 밤새 가마 곁에 앉아 있었어. 우리 아버지 목소리로, 그때 아팠느냐고 묻더라."),
        ("Have another spoon. No, I insist.", "숟가락 하나 더 가져. 아니, 사양하지 마."),
        ("\"The king can't sleep for the storms, and will pay anything.\" So that is how it began.",
            "\"왕이 폭풍 소리에 잠을 못 이루어 값은 얼마든 치르겠다 한다.\" 그렇게 시작된 거구나."),
        ("The ram is toasted on one side. Turn him round.", "양이 한쪽만 구워졌어. 돌려 세워."),
        ("It has not rained here in a thousand years. I used to think that was bad luck.", "여긴 천 년 동안 비가 안 왔어. 난 그냥 운이 나쁜 줄 알았지."),
        ("\"It would not stop asking for its mother, so we built a door.\" I need to sit down.", "\"어미를 찾으며 그치질 않기에 문을 지었다.\" 좀 앉아야겠어."),
        ("I have made a fork. I don't know what came over me.", "포크를 만들었어. 내가 왜 그랬는지 모르겠네."),
        ("The bill. Three bells and one door, never paid. That is kings for you.", "청구서야. 종 셋에 문 하나, 미납. 왕들이 그렇지 뭐."),
        ("Could the bells be melted back? No. You can't unbake a cake.", "종을 도로 녹이면 안 되냐고? 안 돼. 구운 떡을 쌀로 되돌릴 순 없잖아."),
        ("It has gone on south, dragging its feet. It hasn't any, but you could tell.", "그것은 발을 질질 끌며 남쪽으로 갔어. 발은 없지만 딱 보면 알아."),
        ("That is every tablet but one. And I know who has it.", "이제 하나만 빼고 다 모았어. 그걸 누가 가졌는지도 알아."),
    ]);

    public static readonly Step[] Steps = Chores.Between(level: 112,
    [
        new(("Still Warm", "아직 따뜻하다"), Journey, To: Ketta, Level: 115)
        {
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
            Talk =
            [
                (Who.Hero, "What is amber-bronze made of?", "호박 청동은 뭘로 만들죠?"),
                (Ketta, "Grandmother always changed the subject. The recipe was on tablets, and the boars have rooted them up.",
                    "할머니는 그 얘기만 나오면 말을 돌리셨어. 비법은 석판에 적혀 있었는데 멧돼지들이 다 파헤쳤지."),
            ],
            Thanks = ("\"Copper, nine parts. Tin, two parts. One part\"... and there it is broken off. Of course it is.",
                "\"구리 아홉, 주석 둘, 그리고 하나는\"… 여기서 깨졌네. 그럼 그렇지."),
        },
        new(("Not a Spoon", "숟가락 말고"),
            Use(Facility.Marbles, ("Make a marble at the refinery", "제련소에서 구슬 제작"),
                new Item(Items.MarblePiece, 10), new Item(Items.RiddlePiece, 3), new Money(Currency.Gold, 3_000)), To: Ketta, Level: 128)
        {
            ErrandsBefore = 2,
            Talk =
            [
                (Ketta, "These pieces were in the slag. Take them to the refinery and make a marble. If I try, it will come out with a handle.",
                    "쇠똥 속에서 나온 조각들이야. 제련소에 가져가 구슬을 제작해 봐. 내가 하면 손잡이가 달려 나오거든."),
            ],
            Thanks = ("Four in five come out round, and make you stronger for good. Have a spoon.",
                "다섯에 넷은 동그랗게 나오고, 쓰면 영영 강해져. 숟가락 하나 가져."),
        },
        new(("The Mould", "거푸집"), Visit(Land, 0, -30, ("Look into the casting pit", "주조 구덩이 살피기")), To: Ketta, Level: 138)
        {
            ErrandsBefore = 2,
            Talk =
            [
                (Ketta, "South of here is the pit where they poured. We were never allowed to play there. Go and tell me why.",
                    "남쪽에 쇳물을 붓던 구덩이가 있어. 어릴 때 거기선 절대 못 놀게 했지. 왜 그랬는지 가서 봐 줘."),
            ],
            Thanks = ("Three moulds for bells. And beside them a cage, the size of a cat. I see.", "종 거푸집이 셋. 그 옆에는 고양이만 한 우리가 하나. …그렇구나."),
        },
        new(("Fireproof", "불에 견디려면"),
            Enter(QuestWay.DailyPage, ("Enter a daily dungeon", "일일 던전 입장"), Venture.ExpDungeon, Venture.GoldDungeon), To: Ketta, Level: 154)
        {
            ErrandsBefore = 4,
            Talk =
            [
                (Ketta, "I need an hour alone, to throw spoons at a wall. Go to the trial or the vault. "
                        + "They have grown with your tradition, and so has their pay.",
                    "한 시간만 혼자 있을게. 벽에 숟가락 좀 던지게. 시험장이나 금고에 다녀와. 전승만큼 어려워졌고 보상도 늘었을 거야."),
            ],
            Thanks = ("I am out of spoons, and I feel better. Let us find the rest of that recipe.", "숟가락이 다 떨어지니 좀 낫네. 비법의 나머지를 찾아보자."),
        },
        new(("The Last Founder", "마지막 주조공"), Kill(1, LastFounder, ("Defeat the Last Founder", "마지막 주조공 처치")), To: Ketta, Level: 180)
        {
            ErrandsBefore = 6,
            Talk =
            [
                (Ketta, "The missing piece is in the fist of that bronze golem. My ancestor had himself poured into it, so that nobody should ever read it.",
                    "빠진 조각은 저 청동 골렘이 쥐고 있어. 아무도 못 읽게 하려고 우리 조상이 제 몸을 부어 만든 거야."),
                (Ketta, "Give him the family's regards.", "가문을 대표해 안부 전해 줘."),
            ],
            Thanks = ("\"One part thunder, taken young.\" They caught a storm's child and poured its voice. And look: the furnace has gone out.",
                "\"하나는 천둥, 어릴 때 잡은 것.\" 폭풍의 아이를 잡아 목소리를 녹여 부은 거야. 그리고 봐, 가마가 꺼졌어."),
        },
    ]);
}
