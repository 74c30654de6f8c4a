/*
 * Builds the steps of one chapter when the class is first used: written steps, with seven chores
 * laid between them by level. The Chores field must stay above Steps, because static initializers
 * run in the order they are written and the second one calls the first. Chores hands out its lines
 * in turn, and several of them refer to the written steps around them, so moving a chore also
 * moves a piece of the story. Nearly everything starts and ends with Imri, apart from the opening
 * by Ketta and a visit to Inari.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The eleventh chapter: the glass shows who has been searching for it all this time.</summary>
static class Desert
{
    /// <summary>
    /// Glass is used by the chores and by the written gathering, so both ask for the same item. It
    /// becomes entry 6 of ItemData.QuestItems, because Next subtracts QuestItem and 1.
    /// </summary>
    const int Land = 7, Spider = 701, Jelly = 702, Glass = Items.QuestItem + 7;

    /// <summary>
    /// Of the seven chores the third and the sixth gather, which takes the two lines of finds, and
    /// the other five take the lines of hunts. The order matters to the plot: the letter in the
    /// third line comes before the step that speaks of another letter, and last night's stroke is
    /// mentioned only after the hero has been to see it. With too few lines an index runs past its
    /// array and the class can't be initialized.
    /// </summary>
    static readonly Chores Chores = new(Land, Imri, Glass,
        hunts:
        [
            ("I see that you have been fighting. That one is free.", "싸우고 오셨구려. 이건 공짜요."),
            ("One of them had glass in it. It shows a lizard, looking surprised. Most of them do.", "한 놈한테서 유리가 나왔소. 놀란 도마뱀이 찍혔군. 대개 그렇소."),
            ("A letter from Inari. \"You said every week.\" It is underlined.", "이나리의 편지요. \"매주 쓴다면서요.\" 밑줄이 그어져 있소."),
            ("Last night's stroke made no sound, have you noticed? She has been holding her breath, to listen.",
                "어젯밤 번개는 소리가 없었다는 걸 아시오? 귀를 기울이느라 숨을 참고 있는 거요."),
            ("One of them was guarding a piece. Small footprints, going in circles. And then going off.",
                "한 놈이 유리 한 조각을 지키고 있었소. 작은 발자국이 빙빙 돌다가 어디론가 이어지는구려."),
        ],
        finds:
        [
            ("The same well, four hundred times. She must have thought that it fell in.", "같은 우물만 사백 번이오. 거기 빠진 줄 알았던 게지."),
            ("I have read glass for fifty years, and never before wished to be wrong.", "오십 년 유리를 읽었지만 틀렸기를 바란 건 처음이오."),
        ]);

    /// <summary>
    /// No chore precedes the first step, so 180 isn't used in any sum yet. Each later gap is
    /// measured from the written step before it, and chores never shift that starting point.
    /// </summary>
    public static readonly Step[] Steps = Chores.Between(level: 180,
    [
        new(("Mind the Edges", "모서리 조심"), Journey, To: Imri, Level: 183)
        {
            // Ketta only sends the hero on. No chores can sensibly come before this step, since
            // they would lead to Imri before the hero has been told to look for him.
            Talk =
            [
                (Ketta, "A child has a mother. Ask in the Glass Desert: something struck that sand a million times, and I doubt that it was for fun.",
                    "아이가 있으면 어미도 있겠지. 유리 사막에 가서 물어봐. 뭔가가 그 모래를 백만 번이나 내리쳤는데 재미로 그랬을 리 없어."),
            ],
            Thanks = ("Welcome! I tell the past. You have come a long way, with a sheep. That will be two gold.",
                "어서 오시오! 나는 과거를 점친다오. 양을 데리고 먼 길을 오셨군. 두 닢이오."),
        },
        new(("A Reading", "점괘"), Visit(Land, 0, 30, ("Look into the well", "우물 들여다보기")), To: Imri, Level: 187)
        {
            // The well is north, at 30 in the second number, and the talk says so. The thanks
            // answer something that the hero has seen there, and a later chore line about the same
            // well counts on this visit.
            Talk =
            [
                (Imri, "I see a hero who goes to the old well, north of here, and looks in. It takes a moment to come true. Off you go.",
                    "북쪽의 옛 우물에 가서 안을 들여다보는 영웅이 보이는구려. 이루어지려면 시간이 좀 걸리니 어서 가 보시오."),
            ],
            Thanks = ("I see somebody who has looked into a well. Uncanny, is it not? ... A FACE, you say?", "우물을 들여다본 사람이 보이는구려. 신통하지 않소? …얼굴이 있었다고?"),
        },
        new(("Where She Looked First", "맨 처음 찾아본 곳"),
            Try(Venture.FallenCity, ("Enter the Fallen City: press Dungeons, then Party", "던전 메뉴의 파티 던전에서 몰락한 도시 입장")), To: Imri, Level: 195)
        {
            // The chore is at level 187 + (195 - 187) * 1 / 2 = 191, where monsters up to 191 *
            // 115 / 100 = 219 are a match. No kind has been used yet, so the first match in the
            // order given by Monsters is taken.
            ChoresBefore = 1,
            Talk =
            [
                (Imri, "The very first stroke hit a city, and it fell. You find it among the party dungeons. Join any party; they are always one short.",
                    "맨 처음 번개는 어느 도시에 떨어졌고 도시는 무너졌소. 파티 던전에 있소. 아무 파티에나 드시오. 늘 한 명이 모자라니."),
            ],
            Thanks = ("Every roof lifted off, and set down beside its house? That is no way to be angry.",
                "지붕마다 들어다 집 옆에 내려놓았더라고? 화난 이가 할 짓은 아니구려."),
        },
        new(("Every Stroke a Picture", "번개마다 그림 하나"), Gather(4, Glass, Spider, ("Gather the oldest glass", "가장 오래된 유리 모으기")), To: Imri, Level: 200)
        {
            // The gifts and the gold are the savings that Imri offers in his thanks, so the words
            // and the reward belong together. As the step gathers, a chore placed right before or
            // after it would be turned into a hunt, even if it was the third in turn.
            Talk =
            [
                (Imri, "Where lightning strikes, the glass keeps what it saw. The oldest pieces are the clearest, and the spiders line their nests with them.",
                    "번개가 친 자리의 유리는 그때 본 것을 간직하오. 오래된 것일수록 선명한데 거미들이 둥지에 깔아 버렸지."),
            ],
            Thanks = ("Behind a rock. Under a bush. Down that well. She wasn't angry, my friend. She was LOOKING. Take my savings; I can't charge for this.",
                "바위 뒤. 덤불 밑. 우물 속. 화가 난 게 아니었소. 찾고 있었던 거요. 내 저금을 가져가시오. 이런 걸로 돈을 받을 순 없지."),
            Gifts = [new Money(Currency.MagicPowder, 400)],
            Gold = 30_000,
        },
        new(("A Second Wind", "두 번째 숨"), Tradition(2), To: Imri, Level: 203)
        {
            Talk =
            [
                (Imri, "I see a hero who has filled another hundred levels, and stands about. Open your character's window and take the next tradition.",
                    "또 100레벨을 채우고 멀뚱히 서 있는 영웅이 보이는구려. 캐릭터 창을 열고 다음 전승을 받으시오."),
            ],
            Thanks = ("I knew that you would. Afterwards, but I knew.", "그럴 줄 알았소. 지나고 나서지만, 알긴 알았지."),
        },
        new(("What You Wore", "그날의 옷차림"),
            Use(Facility.Collections, ("Shuffle the costume collection: press Character, then Costumes", "캐릭터 메뉴의 코스튬에서 컬렉션 섞기"), new Item(Items.CostumeShuffle, 1)), To: Imri, Level: 210)
        {
            // The chore is at level 203 + (210 - 203) * 1 / 2 = 206, the half being dropped. The
            // shuffle item is passed to the objective and not put under Gifts, next to the task
            // that it is for.
            ChoresBefore = 1,
            Talk =
            [
                (Imri, "I see that you have worn the same thing for weeks. Open the costumes in your character's window, and shuffle their collection.",
                    "몇 주째 같은 옷을 입으셨구려. 캐릭터 창에서 코스튬을 열고 컬렉션을 섞어 보시오."),
            ],
            Thanks = ("Own all that it shows, and it pays a bonus. Pets have such sets, too. The ram considers himself complete.",
                "거기 나온 걸 다 모으면 보너스가 붙소. 펫도 마찬가지고. 저 양은 저 하나로 완성이라 여기는 모양이오만."),
        },
        new(("Please Be Seated", "앉으시지요"), Kill(6, Jelly, ("Defeat glass jellies", "유리 젤리 처치")), To: Imri, Level: 214)
        {
            // The next chore sees this step as the last one done, so the jellies' kind is put
            // behind the others when its prey is chosen.
            Talk =
            [
                (Imri, "Don't sit down. Anywhere. Ever. The jellies here are hard to tell from glass, and my last customer took one for a cushion.",
                    "앉지 마시오. 어디에도. 절대로. 여기 젤리는 유리하고 똑같아서, 지난번 손님이 방석인 줄 알았지 뭐요."),
                (Who.Hero, "How do I tell them apart?", "그럼 어떻게 구별하죠?"),
                (Imri, "The sheep can. Follow his opinion.", "양은 구별하는 모양이오. 그 표정을 따라가시오."),
            ],
            Thanks = ("Now I see a customer who sits in comfort. Two gold, please. And careful with that chair, it is the real one.",
                "이제 편히 앉은 손님이 보이는구려. 두 닢이오. 그 의자는 조심하시오, 하나뿐인 진짜니."),
        },
        new(("From Above", "위에서 보면"), Do(Feat.Fly, ("Take off: press Fly", "비행 버튼으로 날아오르기")), To: Imri, Level: 222)
        {
            // The chore at level 218 is the third made, and neither the jellies before it nor the
            // flight after it is a gathering, so it asks for three pieces of glass. The pattern
            // seen from above is told in the thanks, because the objective holds only the feat.
            ChoresBefore = 1,
            Talk =
            [
                (Imri, "The strokes make a pattern, just west of here, but I am too near to see it. Get on that broom, and look down for me.",
                    "바로 서쪽 번개 자국에 무늬가 있는데 너무 가까워 안 보이오. 그 빗자루를 타고 올라가 내려다봐 주시오."),
            ],
            Thanks = ("A house? With the door open, and a light in the window? That says \"come home\". And it was behind another door, and never saw it.",
                "집이라고? 문은 열려 있고 창에는 불까지 켜진? \"집에 오렴\"이라는 거요. 그런데 그 애는 다른 문 뒤에 갇혀서 못 봤지."),
        },
        new(("A Glimpse of the Future", "미래 엿보기"),
            Use(Facility.Arena, ("Look up the arena: press Training", "수련 메뉴에서 투기장 살펴보기")), To: Imri, Level: 230)
        {
            // The chore at level 226 takes the third line of hunts, the letter from Inari, and the
            // next written step opens with another one. Keep a hunt in this place, or the second
            // letter arrives without a first. The label asks the player to look up the arena and
            // not to fight in it.
            ChoresBefore = 1,
            Talk =
            [
                (Imri, "A customer asks when the arena opens next. That is the future, and not my field. Press Training, then Missions, and turn the page.",
                    "손님이 투기장이 다음에 언제 열리느냐고 묻는구려. 그건 미래라 내 분야가 아니오. 수련 메뉴의 특수 임무 둘째 쪽에 있소."),
            ],
            Thanks = ("Every quarter of an hour! You have the gift. Go and fight there when it suits you; I shall tell you how it went.",
                "십오 분마다라니! 신통력이 있으시구려. 내킬 때 가서 싸워 보시오. 결과는 내가 나중에 맞혀 드리리다."),
        },
        new(("Every Week", "매주"), Journey, To: Inari, Level: 235)
        {
            Talk =
            [
                (Imri, "Another letter. It says only \"HM.\" I tell the past, and even I can see where this is going. Visit her.",
                    "편지가 또 왔소. \"흠.\" 한 글자뿐이오. 과거만 점치는 나도 앞날이 훤하구려. 찾아가 보시오."),
            ],
            Thanks = ("You came! I had forty angry lines ready. Never mind. Look at this shield: there is one more line, under the boss. \"SHE IS STILL LOOKING.\"",
                "왔군요! 화내는 편지를 마흔 줄이나 써 놨는데. 됐어요. 이 방패 좀 봐요. 장식 밑에 한 줄이 더 있어요. \"어미가 아직 찾고 있다.\""),
        },
        new(("A Pencil", "연필 한 자루"), Journey, To: Imri, Level: 237)
        {
            Talk =
            [
                (Who.Hero, "They knew. They heard her search, and they kept the door shut.", "알고 있었군요. 어미가 찾는 소리를 들으면서도 문을 닫아 둔 거예요."),
                (Inari, "One of them couldn't bear it, and carved it where nobody would look. Tell your glassreader. And take this. It is a pencil. It is a HINT.",
                    "한 사람은 차마 못 견디고 아무도 안 볼 곳에 새겼나 봐요. 유리 읽는 분께 전해 주세요. 이것도 받아요. 연필이에요. 눈치 좀 채라고요."),
            ],
            Thanks = ("So I was right all along? How unpleasant. I shall go back to lizards.", "그럼 내 점괘가 다 맞았던 거요? 거참 언짢구려. 도마뱀이나 다시 봐야겠소."),
        },
        new(("The Newest Glass", "가장 새 유리"), Visit(Land, 0, -30, ("Find last night's stroke", "어젯밤의 번개 자국 찾기")), To: Imri, Level: 243)
        {
            // The stroke lies south, at -30, opposite the well. This visit has to come before the
            // fourth line of hunts, which speaks of last night's stroke as known.
            Talk =
            [
                (Imri, "Lightning struck last night, just south of here, for the first time in centuries. The little one was standing there. "
                        + "Go, while it is warm.",
                    "어젯밤 바로 남쪽에 수백 년 만에 번개가 쳤소. 그 꼬마가 서 있던 자리요. 식기 전에 가 보시오."),
            ],
            Thanks = ("It called to her as a mayor, a ferryman and a wolf. She looked straight at it, and went on looking. "
                    + "She doesn't know it without its voice.",
                "시장 목소리로, 뱃사공 목소리로, 늑대 소리로 불렀구려. 어미는 빤히 보고도 계속 찾았소. 제 목소리가 아니니 못 알아본 거요."),
        },
        new(("The Mirror Weaver", "거울 짜는 거미"), Kill(1, GreatFoe.MirrorWeaver, ("Defeat the Mirror Weaver", "거울 짜는 거미 처치")), To: Imri, Level: 260)
        {
            // Three chores share the 17 levels from 243 to 260, in quarters rounded down: 17 * 1 /
            // 4 = 4, 17 * 2 / 4 = 8 and 17 * 3 / 4 = 12, which gives 247, 251 and 255. They are
            // the fifth, sixth and seventh made, so the order is hunt, gather, hunt, and both
            // arrays are used up. Imri's second line explains the fight: her new mirrors heal her
            // and have to be broken first.
            ChoresBefore = 3,
            Talk =
            [
                (Imri, "It ran into the Weaver's web, where everybody sees what he wishes. It will sit there until it fades. Break the mirrors.",
                    "그 애가 거미의 그물로 뛰어들었소. 누구나 바라는 것만 보이는 곳이지. 사라질 때까지 앉아 있을 거요. 거울을 깨시오."),
                (Imri, "When she is hurt, she hangs up new ones, and feels better for looking at herself. Go up to those, and break them first.",
                    "거미는 다치면 새 거울을 걸고 제 모습을 보며 기운을 차린다오. 다가가서 그것부터 깨시오."),
                (Who.Hero, "It won't thank me.", "고마워하진 않겠군요."),
            ],
            Thanks = ("It called you something that Halvar once said to a hammer, and fled to the Hollow Moon. But it is alive. No charge.",
                "할바르가 망치에 대고 했던 말을 당신에게 퍼붓고는 텅 빈 달로 달아났소. 그래도 살아 있지. 복채는 됐소."),
        },
    ]);
}
