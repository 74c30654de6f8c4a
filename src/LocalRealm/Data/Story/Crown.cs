/*
 * Lays out the end of the story as two step lists: Steps, which has two chores mixed in by rule,
 * and Homecoming, which is taken just as written. Steps ends with Thora and Homecoming opens with
 * her, so they are meant to be played in that order. Steps reads the fields Chores and ToTheSummit
 * while it is being initialized, and static initializers run from top to bottom, so both have to
 * stay above it. The plot leans on details repeated from step to step, such as the count, the
 * gloves and the lost voice, so a changed line may need its echo changed too.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The last two chapters: the storm gets her child back, and the shepherd his fortieth sheep.</summary>
static class Crown
{
    /// <summary>
    /// Feather is shared by Chores and by the written gathering, so both mean the same quest item.
    /// The four monsters serve the written steps; Chores works out its own prey from Land.
    /// </summary>
    const int Land = 10, Ghost = 1001, Treant = 1002, Drake = 1003, Ogre = 1004, Feather = Items.QuestItem + 9;

    /// <summary>
    /// The chapter asks for two chores, and a gathering can come only with the third one made, so
    /// finds may be empty. A third chore would need a new line in one of the arrays: in finds as a
    /// rule, or in hunts if a step beside it gathers already. Without it the index runs past the
    /// end and the class fails to initialize. The lines are used in order, the first at level 355
    /// and the second at 382, close to the climb.
    /// </summary>
    static readonly Chores Chores = new(Land, Thora, Feather,
        hunts:
        [
            ("Next time hold on to a stone. A bigger stone.", "다음엔 돌이라도 붙잡아. 더 큰 돌로."),
            ("If the thunder does come, I shan't know how far away it was. Isn't that silly?", "정말 천둥이 치면, 얼마나 먼 데서 친 건지 계산도 못 할 거야. 우습지?"),
        ],
        finds: []);

    /// <summary>With these gloves the client teaches composing.</summary>
    static readonly Objective ToTheSummit = Visit(Land, 0, 30, ("Take the little one to the summit", "꼬마를 정상으로 데려가기")) with
    {
        Needs = [.. Enumerable.Repeat(new Gear(GearKind.Gauntlet, Tier: 7, Grade: 5), 3), new Money(Currency.MagicPowder, 6_400)],
    };

    /// <summary>
    /// The starting level of 340 has no effect while the first step asks for no chores, since
    /// Between replaces it with 343 once that step is added. Between copies the written steps in
    /// their order and never sorts them, so the rising levels are up to whoever edits the list.
    /// </summary>
    public static readonly Step[] Steps = Chores.Between(level: 340,
    [
        new(("One, Two, Three", "하나, 둘, 셋"), Journey, To: Thora, Level: 343)
        {
            // Noll sends the hero off and Thora receives him. Her count stands at seven here, goes
            // on to nine when the hero counts for her, and ends with nine and the thunder on the
            // summit.
            Talk =
            [
                (Noll, "Go after it. The woman up there counts aloud. Don't interrupt her.", "따라가게. 저 위의 여자는 소리 내어 수를 세네. 끊지 말게."),
            ],
            Thanks = ("...billion and six, and seven. We count from the flash to the thunder, my family. It is still the first flash. What do you want?",
                "…억 여섯, 일곱. 우리 집안은 번개에서 천둥까지 초를 세. 아직 첫 번째 번개야. 무슨 일이지?"),
        },
        new(("Something Pointed", "뾰족한 것"), Journey, To: Ketta, Level: 346)
        {
            Talk =
            [
                (Thora, "Your hair is standing on end. That means that you are next. I could do with something tall and pointed, to draw the strokes away from here.",
                    "머리카락이 곤두섰네. 다음은 네 차례라는 뜻이야. 번개를 딴 데로 끌어 줄 높고 뾰족한 게 있으면 좋겠는데."),
                (Who.Hero, "I know a smith. She makes spoons.", "아는 대장장이가 있어요. 숟가락을 만들죠."),
                (Thora, "Then ask her for a pointed spoon.", "그럼 뾰족한 숟가락을 부탁해 봐."),
            ],
            Thanks = ("A pointed spoon, as tall as a house? That is a FORK. Forty generations we have waited for somebody to ask.",
                "집채만 한 뾰족한 숟가락? 그게 포크야. 누가 부탁해 주기를 사십 대째 기다렸어."),
        },
        new(("Forked Lightning", "갈래 번개"), Journey, To: Thora, Level: 349)
        {
            Talk =
            [
                (Ketta, "Here. Don't eat with it. And stand it well away from the sheep.", "자, 받아. 이걸로 먹진 말고. 양하고는 멀찍이 세워 둬."),
            ],
            Thanks = ("Struck four times already, once for each prong. I feel quite left out.", "벌써 네 번 맞았어. 살마다 한 번씩. 나만 빼놓으니 좀 서운하네."),
        },
        new(("Hold This Number", "숫자 좀 맡아 줘"), Visit(Land, -34, 0, ("Count at the lookout", "전망대에서 대신 세기")), To: Thora, Level: 352)
        {
            // In Visit the two numbers after the land are a position. The talk sends the player
            // west and the first number is -34, while the steps that say north or south change the
            // second. Keep words and numbers in agreement, because the talk is the player's
            // direction.
            Talk =
            [
                (Thora, "I have had to sneeze for eleven years. Go to the lookout, west of here, and count for me. Grandfather lost count once. We don't mention him.",
                    "재채기가 나려고 해. 십일 년째야. 서쪽 전망대에 가서 나 대신 세 줘. 할아버지는 한 번 놓치셨어. 우린 그분 얘긴 안 해."),
            ],
            Thanks = ("ACHOO! ... What was it? Nine? You are sure that it was nine? I shall trust you. I have never done that before.",
                "에취! …몇이었어? 아홉? 정말 아홉 맞아? 믿을게. 누굴 믿어 보는 건 처음이야."),
        },
        new(("Into the Wind", "맞바람"), Gather(4, Feather, Ghost, ("Gather storm feathers", "폭풍 깃털 모으기")), To: Thora, Level: 358)
        {
            // The chore before this step is at level 352 + (358 - 352) * 1 / 2 = 355, so monsters
            // up to 355 * 115 / 100 = 408 are a match. Next sorts the kinds of the neighbouring
            // objectives behind the others, so that the hero isn't sent after the same monster
            // twice running. They are put last and not left out: if nothing else is a match, such
            // a kind is still taken.
            ChoresBefore = 1,
            Talk =
            [
                (Thora, "A scrap of cloud came by, and the wind keeps throwing it down the hill. Its own mother's wind. She takes it for fog.",
                    "구름 한 조각이 지나갔는데 바람이 자꾸 언덕 아래로 내동댕이쳐. 제 어미의 바람이. 안개인 줄 아는 거야."),
                (Thora, "With storm feathers I can make it a coat that the wind lets through.", "폭풍 깃털이 있으면 바람이 통과시켜 줄 외투를 지을 수 있어."),
            ],
            Thanks = ("It fits. And somebody has sent it a scarf, by ferry.", "잘 맞네. 그리고 누가 나룻배 편으로 목도리를 보냈어."),
        },
        new(("Somebody at the Bottom", "언덕 아래 누군가"),
            Visit(Land, 0, -30, ("Wait at the foot of the hill", "언덕 아래에서 기다리기")), To: Thora, Level: 361)
        {
            // The position mirrors the summit, with -30 where the summit has 30, so the player
            // walks the whole hill between the two. The thanks have the little one look for the
            // hero, which prepares the later steps where he carries it.
            Talk =
            [
                (Thora, "In its coat it gets as far as the third rock. Then the wind turns, and down it goes. Go and stand at the foot of the hill, in the south.",
                    "외투를 입으니 세 번째 바위까지는 가. 그러다 바람이 바뀌면 굴러떨어지지. 남쪽 언덕 아래에 가서 서 있어."),
                (Who.Hero, "To catch it?", "받아 주라고요?"),
                (Thora, "You can't catch a cloud. But somebody ought to be there.", "구름을 어떻게 받아. 그래도 누가 있어 주긴 해야지."),
            ],
            Thanks = ("Forty times down that hill, and it gets up. This time it looked round for you first.", "마흔 번을 굴러떨어지고도 일어나. 이번엔 먼저 너부터 찾더라."),
        },
        new(("Room for One More", "한 자리 더"), Do(Feat.Ride, ("Take it up the hill: press Ride", "탑승 버튼으로 언덕까지 태워 주기")), To: Thora, Level: 365)
        {
            // The objective holds only the feat and its label, with no position. That the ride
            // goes up the hill is told in words, so the label has to name the button to press.
            Talk =
            [
                (Thora, "It is tired, and it hasn't even got feet. How is your sheep with passengers?", "지쳤어. 발도 없는데 용케 왔지. 네 양은 손님도 태워?"),
                (Who.Hero, "He never asks anybody to get on. He stands still, and looks the other way.", "타라고 한 적은 없어요. 가만히 서서 딴 데를 볼 뿐이죠."),
            ],
            Thanks = ("It held on to his ears all the way up. He pretended that it was the wind.", "올라오는 내내 양 귀를 붙잡고 있더라. 양은 바람인 척했고."),
        },
        new(("Go Fly a Kite", "연날리기"), Kill(5, Ogre, ("Bring down the ogres' kites", "오우거들의 연 끌어내리기")), To: Thora, Level: 368)
        {
            // What is counted is five ogres; the kites exist only in the label and the talk.
            // Without the talk the player couldn't tell why he fights ogres to bring kites down.
            Talk =
            [
                (Thora, "The ogres are flying kites. In this. She sees something small go up, and comes rushing down for it, every time.",
                    "오우거들이 연을 날려. 이 날씨에. 조그만 게 떠오를 때마다 어미가 보고 정신없이 달려 내려와."),
                (Who.Hero, "And every time it is a kite.", "그런데 매번 연인 거군요."),
            ],
            Thanks = ("Thank you. I have been struck nineteen times, and that never hurt. This did.", "고마워. 벼락은 열아홉 번 맞아도 안 아팠는데, 그건 보고 있기 아프더라."),
        },
        new(("One Got Away", "하나 놓쳤다"), Do(Feat.Fly, ("Fetch the last kite: press Fly", "비행 버튼으로 마지막 연 가져오기")), To: Thora, Level: 371)
        {
            // As with the ride, the objective names a feat and no target, so the kite on the cloud
            // is story only. It follows on from the ogres' kites and makes no sense before them.
            Talk =
            [
                (Thora, "One kite has caught on a cloud. Get it down before she sees it. I can't watch that again.", "연 하나가 구름에 걸렸어. 어미가 보기 전에 내려 줘. 그 꼴은 두 번 못 봐."),
            ],
            Thanks = ("It has a tail of socks. They are mine. I had wondered.", "꼬리를 양말로 달았네. 내 양말이야. 어디 갔나 했지."),
        },
        new(("Dragons, Plural", "용, 그것도 여럿"), Kill(5, Drake, ("Defeat storm drakes", "폭풍 드레이크 처치")), To: Thora, Level: 374)
        {
            // This hunt is written and has no chores around it, so it doesn't touch the counters
            // or the last kind in Chores. The next chore won't know of the drakes either, as
            // Between looks back just one step.
            Talk =
            [
                (Thora, "Drakes nest along the last stretch. Dozens. I suppose that is a treat for somebody like you.",
                    "마지막 구간엔 드레이크가 둥지를 틀었어. 수십 마리. 너 같은 사람한텐 신나는 일이겠지."),
                (Who.Hero, "It would have been, once. Are they in the child's way?", "예전 같으면 그랬겠죠. 그 애가 가는 길을 막고 있나요?"),
            ],
            Thanks = ("You didn't even keep a tooth. You have changed, whoever you were.", "이빨 하나 안 챙겼네. 원래 어땠는진 몰라도 너 변했구나."),
        },
        new(("It Won't Sleep", "잠이 안 온대"), Journey, To: Noll, Level: 377)
        {
            Talk =
            [
                (Thora, "It lies there with its eyes open, and listens. Not to the wind. To something that isn't here. What did it hear, where it was before?",
                    "눈을 뜬 채 누워서 귀를 기울여. 바람 소리가 아니야. 여기 없는 소리야. 전에 있던 데선 뭘 들었는데?"),
                (Who.Hero, "Nothing. A hermit who said nothing.", "아무것도요. 은자 한 분이 아무 말도 안 하고 계셨죠."),
            ],
            Thanks = ("Hm. I haven't slept, either. It was quieter with two.", "흠. 나도 못 잤네. 둘이 조용한 게 더 조용했어."),
        },
        new(("A Jar of Quiet", "고요 한 단지"), Journey, To: Thora, Level: 380)
        {
            Talk =
            [
                (Noll, "Here. I have put some quiet into my other jar. The kind that has somebody in it.", "여기 있네. 다른 단지에 고요를 좀 담았어. 누가 옆에 있는 고요로."),
                (Who.Hero, "You could come along.", "같이 가시죠."),
                (Noll, "And who would be here, if it comes back?", "그럼 그 애가 돌아오면 누가 맞아 주나?"),
            ],
            Thanks = ("I opened it, just a little. It sleeps beside me now. I pretend not to know.", "살짝만 열어 봤어. 이젠 내 곁에서 자더라. 난 모르는 척하고."),
        },
        new(("As Far as You Dare", "갈 수 있는 데까지"),
            Visit(Land, 0, 18, ("Walk up to where the grass ends", "풀이 끝나는 곳까지 올라가기")), To: Thora, Level: 385)
        {
            // The chore is at level 380 + (385 - 380) * 1 / 2 = 382, as the division drops the
            // half. It takes the second and last line of hunts. The position lies on the line to
            // the summit, at 18 of 30, which is why the talk calls the way half clear.
            ChoresBefore = 1,
            Talk =
            [
                (Thora, "Your way to the summit is half clear. The other half is lightning. Go as far as you dare, and see what she does.",
                    "정상 가는 길이 절반은 열렸어. 나머지 절반은 번개야. 갈 수 있는 데까지 가서 어미가 어쩌는지 봐 줘."),
            ],
            Thanks = ("The wind has dropped! She smelled it on you. And on the sheep. Mostly on the sheep.", "바람이 잦아들었어! 너한테서 그 애 냄새를 맡은 거야. 양한테서도. 실은 거의 양한테서."),
        },
        new(("Three Pairs of Gloves", "장갑 세 켤레"), Kill(6, Treant, ("Fell storm treants", "폭풍 나무 정령 처치")), To: Thora, Level: 388)
        {
            // The thanks prepare the next objective, ToTheSummit, whose Needs list three gauntlets
            // of tier 7 and grade 5 and 6,400 magic powder. The title, the thanks and the refinery
            // hint all speak of three made into one, so a different number there has to be changed
            // here as well.
            Talk =
            [
                (Thora, "Somebody must carry it the last steps, and it is full of lightning. Clear the trees that draw the strokes, and I'll find you gloves.",
                    "마지막 몇 걸음은 누가 안고 가야 하는데 그 애는 번개투성이야. 벼락을 끄는 나무들을 치워 줘. 장갑을 찾아 둘게."),
            ],
            Thanks = ("Mine, my mother's and her mother's. One pair won't be enough. Take them to the refinery and make one of the three.",
                "내 것, 어머니 것, 할머니 것. 한 켤레로는 어림없어. 제련소에서 셋을 하나로 합성해."),
        },
        new(("The Last Steps", "마지막 몇 걸음"), ToTheSummit, To: Thora, Level: 391)
        {
            Talk =
            [
                (Thora, "North, where the clouds touch the ground. Hold the little one up, as high as you can.",
                    "북쪽, 구름이 땅에 닿는 곳이야. 꼬마를 최대한 높이 들어 올려."),
                (Who.Hero, "Come here, you. Into my coat. I have been carrying a sheep's opinion of me for four hundred levels. You weigh nothing.",
                    "이리 와, 외투 속으로. 양의 눈총도 사백 레벨 가까이 지고 왔는데, 넌 가볍기만 하구나."),
            ],
            Thanks = ("It opened its mouth, and nothing came, and she looked past it. Oh no. It is getting bigger. It is getting very much bigger.",
                "입을 벌렸는데 아무 소리도 안 났고, 어미는 그냥 지나쳤어. 이런. 커지고 있어. 아주 많이 커지고 있어."),
        },
        new(("A Tantrum", "생떼"), Kill(1, GreatFoe.Borrower, ("Wear out the Borrower, below the summit", "정상 아래에서 빌리는 자 진정시키기")), To: Thora, Level: 395)
        {
            // The last line by Thora is advice for the fight: get behind it when it counts, and
            // hold back when it sits down. Keep both parts in both languages, since the label says
            // only whom to wear out.
            Talk =
            [
                (Thora, "There, below the summit. It is going to take every voice in the world, all at once, and see whether that is loud enough.",
                    "저기, 정상 아래야. 세상의 목소리를 한꺼번에 다 빼앗을 셈이야. 그러면 들릴까 싶어서."),
                (Who.Hero, "It is a thousand years old and it has missed its nap. I'll stand in the way until it is tired.",
                    "천 살이나 먹고 낮잠을 놓친 아이일 뿐이에요. 지칠 때까지 제가 받아 주죠."),
                (Thora, "Then mind its feet. If it counts, hide behind its back. And if it sits down and sniffs, don't you dare hit it. Stay beside it.",
                    "그럼 발밑을 조심해. 수를 세거든 등 뒤에 숨어 주고. 주저앉아 훌쩍일 땐 때리기만 해 봐. 곁에 있어 줘."),
            ],
            Thanks = ("Small again, and hiccuping. Borrowed ones won't do, you see. It needs one that is given, and for good.",
                "다시 작아져서 딸꾹질을 하네. 빌린 걸로는 안 되는 거야. 누가 아주 줘야 해."),
        },
        new(("One Voice, Hardly Used", "목소리 하나, 거의 새것"), Visit(Land, 0, 30, ("Give it a voice, on the summit", "정상에서 목소리 건네주기")), To: Thora, Level: 398)
        {
            // The spot is the same as in ToTheSummit, but this is a fresh Visit without Needs, so
            // the gloves are not asked for again. The talk never says outright that the sheep
            // gives up his voice; the thanks do, with the thunder's bleat, and the first step of
            // Homecoming relies on it.
            Talk =
            [
                (Who.Hero, "Then it shall have mine. It has had it before, and I only use it to complain. I can get a slate.",
                    "그럼 제 걸 주죠. 한 번 써 본 목소리고, 전 투덜대는 데만 쓰니까요. 석판을 하나 구하면 돼요."),
                (Thora, "That is the bravest thing that I ever... where is your sheep going?", "내 평생 그렇게 용감한 말은… 그런데 네 양은 어디 가는 거야?"),
                (Who.Hero, "Button? Button, come back here. BUTTON!", "단추? 단추, 돌아와. 단추!"),
            ],
            Thanks = ("...and nine, and THUNDER! She has it, she is raining all over it! A thousand years we have waited, and the sky says \"Baa\".",
                "…아홉, 그리고 천둥! 어미가 알아봤어, 온통 비를 쏟고 있어! 천 년을 기다렸는데 하늘이 \"매애\" 하고 우네."),
            Gifts = [new Item(Items.BonusDiamonds, 10)],
        },
    ]);

    /// <summary>
    /// This list doesn't go through Between, so a ChoresBefore set here would add nothing. That
    /// also leaves the two lines of hunts to the chapter above. The levels carry on from 398 with
    /// 399 and 400.
    /// </summary>
    public static readonly Step[] Homecoming =
    [
        new(("Thirty-Nine", "서른아홉"), Journey, To: Lio, Level: 399)
        {
            // Thora opens because she received the last step of the chapter before. The thanks
            // finish the shepherd's count at forty and answer the voice given away on the summit.
            Talk =
            [
                (Thora, "She will blow you home, and rain on the Wastes on her way. What shall I do now? I might try the alphabet.",
                    "폭풍이 집까지 날려다 줄 거야. 가는 길에 황무지에 비도 뿌리고. 난 이제 뭘 하지? 글자나 외워 볼까."),
                (Who.Hero, "You needn't look so pleased, Button. You never said much anyway. Thank you.", "그렇게 뿌듯해할 것 없어, 단추. 원래 말수도 적었잖아. …고맙다."),
            ],
            Thanks = ("Thirty-nine... forty! He has lost his bleat? But I heard it this morning, all over the sky. Keep him. I can count him from here.",
                "서른아홉… 마흔! 울음소리를 잃었다고요? 오늘 아침 온 하늘에서 들리던데요. 데리고 다니세요. 여기서도 셀 수 있으니까."),
        },
        // The fee pays for the last tradition.
        // All are there: see the town's land.
        new(("Help Wanted, Again", "또 일손 구함"),
            Visit(Continents.Town, 0, 15, ("Come to the square of Eldermoor", "엘더무어 광장으로 가기")) with { IsFar = true }, To: Oswin, Level: 400)
        {
            // The with expression copies the objective and sets IsFar on the copy, for a place in
            // the town and not on this chapter's Land. Lio reads one letter aloud in two parts,
            // and each part has its own escaped quotation marks because the hero speaks in
            // between. Gold is a property of its own, apart from the list in Gifts.
            Talk =
            [
                (Lio, "Four pigeons have brought you a letter from Inari. \"Quill wants her story, and Ketta has made you a fork of your own. You never wrote once.\"",
                    "이나리 씨 편지가 왔어요. 비둘기 네 마리가 물고 왔네요. \"퀼은 이야기를 내놓으라 하고 케타는 당신 몫의 포크를 만들었어요. 편지는 끝내 한 번도 안 썼네요.\""),
                (Who.Hero, "It was only about a sheep. There was not much to tell.", "양 한 마리에 관한 일이었는걸요. 쓸 얘기가 별로 없었어요."),
                (Lio, "\"Come to the square. Father has a speech, and he has put his boots on for it.\" I'll run ahead. Somebody must count the guests.",
                    "\"광장으로 와요. 아버지가 연설을 준비하셨어요. 장화까지 신으시고요.\" 전 먼저 뛰어갈게요. 손님도 누군가는 세야죠."),
            ],
            Thanks = ("One sheep, found. Here is your fee, and Eldermoor's thanks for ever. I have another small matter. It concerns a goat. "
                    + "She says that you are to see to yourself first: a tradition and a higher class are waiting in your character's window.",
                "양 한 마리, 찾았음. 여기 보수와 엘더무어의 영원한 감사를 받게. 작은 일이 또 하나 있네. 염소에 관한 일일세. "
                    + "그런데 염소가 자네 일부터 챙기라는군. 캐릭터 창에서 전승과 상급 직업이 자네를 기다린다네."),
            Gifts = [new Gear(GearKind.Earring, Tier: 8, Grade: 5), new Money(Currency.MagicPowder, 32_000)],
            Gold = 8_000_000,
        },
    ];
}
