/*
 * Builds the ordered steps of one story chapter as soon as the class is first used, mixing written
 * steps with five that Chores makes by rule. Static initializers run from top to bottom, so the
 * Chores field has to stand above Steps, whose initializer calls it. After the first step, the
 * Talk is opened by whoever received the step before, while Thanks belongs to the one named in To,
 * so a step can't be moved without checking both neighbours. Titles, labels and lines are pairs,
 * English first and Korean second.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The sixth chapter: it is after a ship's bell, and keeps the drowned from their rest.</summary>
static class Coast
{
    /// <summary>
    /// Land goes both to Chores, which picks its monsters from it, and to the Dungeon objective at
    /// the end, so the two can't drift apart. Skeleton serves the written hunt alone: Chores asks
    /// Monsters for the kinds of the land.
    /// </summary>
    const int Land = 4, Skeleton = 401;

    /// <summary>
    /// The five chores asked for below use four lines of hunts and one of finds, in array order,
    /// because the third chore made is a gathering. One more chore needs one more line: reading
    /// past an array throws, and then the class can't be initialized. The instance keeps its
    /// counters, so Between is to be called on it once. Next turns the item into an index by
    /// subtracting QuestItem and 1, which gives entry 3 of ItemData.QuestItems.
    /// </summary>
    static readonly Chores Chores = new(Land, Pia, Items.QuestItem + 4,
        hunts:
        [
            ("Five fewer in my nets. Only forty to go.", "그물에 걸릴 놈이 다섯 줄었네. 이제 마흔 남았어."),
            ("That one had my voice in it. I sing like THAT? Why did nobody tell me?", "방금 그놈한테서 내 노랫소리가 나더라. 내가 저렇게 부른다고? 왜 아무도 말을 안 해 줬지?"),
            ("It never hurts anybody itself, have you noticed? It only calls and calls.", "그거 알아? 그것이 직접 누굴 해친 적은 없어. 그저 부르고 또 부를 뿐이지."),
            ("I can see a mast behind the palms. With a bird's nest in it.", "야자수 뒤로 돛대가 보여. 새 둥지까지 얹혀 있네."),
        ],
        finds:
        [
            ("That is all of them. I shall have to start losing them again.", "이제 다 찾았네. 다시 잃어버리기 시작해야겠어."),
        ]);

    /// <summary>
    /// The 58 would matter only to chores before the first step, which asks for none. After that
    /// Between counts from the level of the last written step, so levels have to rise down the
    /// list.
    /// </summary>
    public static readonly Step[] Steps = Chores.Between(level: 58,
    [
        new(("Down the River", "강을 따라"), Journey, To: Cole, Level: 59)
        {
            // Inari speaks but Cole gives thanks: a Journey is done by reaching the one in To, and
            // that is how the story changes hosts.
            Talk =
            [
                (Inari, "The builders cast three great bells. Ours was the smallest. The second went to sea, on a ship that never arrived.",
                    "그들은 큰 종을 셋 만들었어요. 우리 것이 제일 작고요. 두 번째 종은 배에 실렸는데 그 배는 끝내 도착하지 못했죠."),
                (Inari, "I must go home for a while and be hugged. Cole will ferry you to the coast. Write every week.",
                    "전 잠시 집에 가서 좀 안겨야겠어요. 해안까지는 콜이 태워다 줄 거예요. 매주 편지하세요."),
            ],
            Thanks = ("One hero, one sheep. I had a small fare last night that paid me in my own mother's voice. Told me to wear a scarf.",
                "영웅 하나에 양 하나. 어젯밤 조그만 손님은 뱃삯 대신 우리 어머니 목소리를 내더군. 목도리 하고 다니라고."),
        },
        new(("All Hands Ashore", "전원 상륙"), Kill(7, Skeleton, ("Defeat Drowned Skeletons", "물에 잠긴 해골 처치")), To: Pia, Level: 60)
        {
            // Cole still talks here, and Pia takes over with the thanks. Chores always lead to
            // Pia, so they fit only after this step; earlier they would send the hero to her
            // before Cole has mentioned her.
            Talk =
            [
                (Cole, "Since then the drowned have been walking up the beach. They think that somebody is calling them home.",
                    "그 뒤로 물에 빠져 죽은 이들이 해변으로 걸어 올라와. 누가 집으로 부르는 줄 알고."),
                (Cole, "Pia mends her nets right in their way, and won't move. Clear the beach north-east of her.",
                    "바로 그 길목에서 피아가 그물을 깁고 있는데 꿈쩍도 안 해. 그 북동쪽 해변을 좀 치워 줘."),
            ],
            Thanks = ("Thanks, love. One of them was my great-uncle, so don't feel bad: he was no better alive.",
                "고마워. 그중 하나는 우리 종조부였는데 마음 쓰지 마. 살아서도 저랬어."),
        },
        new(("Next of Kin", "비상 연락처"), Use(Facility.Friends, ("Add a friend: press Friends", "친구 메뉴에서 친구 추가")), To: Pia, Level: 61)
        {
            // The talk and the objective's label both tell the player which menu to open, so a
            // change of wording has to be made in both, and in both languages.
            Talk =
            [
                (Pia, "Who shall I write to if you drown? No, not the sheep. Open Friends in the menu below; it will recommend somebody.",
                    "네가 빠져 죽으면 누구한테 알리지? 아니, 양 말고. 아래 메뉴에서 친구 창을 열어 봐. 몇 사람 추천해 줄 거야."),
            ],
            Thanks = ("There. Somebody will be mildly sorry.", "됐네. 이제 조금은 슬퍼해 줄 사람이 생겼어."),
        },
        new(("The Quartermaster", "보급관"), Enter(QuestWay.CursedDock, ("Escort the quartermaster", "보급관 호위"), Venture.CursedDock), To: Pia, Level: 62)
        {
            // The place is named twice in the objective, once as a QuestWay and once as a Venture.
            // When this step is copied for another place, both have to change.
            Talk =
            [
                (Pia, "A great bell? That would be in the cargo book, and the book is at the far end of the cursed dock.",
                    "큰 종? 그런 건 화물 장부에 있지. 장부는 저주받은 부두 맨 끝에 있고."),
                (Pia, "Finn, the quartermaster, will fetch it if somebody walks with him. I have asked a few others. He stops for nothing, except monsters.",
                    "누가 같이 가 주면 보급관 핀이 가져다줄 거야. 몇 사람 더 불러 놨어. 그 양반은 몬스터 말고는 안 멈춰."),
            ],
            Thanks = ("\"One bell, amber-bronze, aboard the Salt Galleon. Do not ring.\" Ninety years overdue. There will be a fee.",
                "\"호박 청동 종 하나, 소금 범선에 선적. 울리지 말 것.\" 구십 년 연체네. 수수료가 붙겠어."),
        },
        new(("Shore Leave", "상륙 휴가"), Try(Venture.Training, ("Visit Coral Island: press Training", "수련 메뉴에서 산호섬 입장")), To: Pia, Level: 63)
        {
            // The plus sign joins two halves of the English text, and the comma after them starts
            // the Korean. The space before the closing quote keeps the sentences apart.
            Talk =
            [
                (Pia, "The galleon was last seen off Coral Island. You get there by the training window, at the top left. "
                        + "Stay as long as you like; an hour a day is free.",
                    "그 범선이 마지막으로 보인 곳은 산호섬 앞바다야. 왼쪽 위 수련 메뉴로 가면 돼. 하루 한 시간은 공짜니 마음껏 있다 와."),
            ],
            Thanks = ("No wreck? Then she never sank. She is still sailing, and somebody keeps calling her off course.",
                "난파선이 없었다고? 그럼 가라앉은 게 아니네. 아직 항해 중이고, 누가 자꾸 엉뚱한 데로 부르는 거야."),
        },
        new(("The Price of Fish", "생선값"),
            Use(Facility.Market, ("Search for anything: press Market", "거래소 메뉴에서 아무 물건이나 검색")), To: Pia, Level: 65)
        {
            // The first chore comes at level 63 + (65 - 63) * 1 / 2 = 64. Monsters up to level 64
            // * 115 / 100 = 73 are a match then, and kind 1 is let in whatever its level.
            ChoresBefore = 1,
            Talk =
            [
                (Pia, "Whatever washes up here is on the market by noon. Press Market, at the top right, and search it for a ship's bell. Or for anything.",
                    "여기 떠밀려 온 건 점심때면 죄다 거래소에 올라와. 오른쪽 위 거래소를 눌러 배의 종이 있나 찾아봐. 딴것도 좋고."),
            ],
            Thanks = ("No bell, then. But did you see those prices? And here I sit, mending nets. Sell them something of yours some day.",
                "종은 없구나. 그런데 그 값들 봤어? 난 여태 그물이나 깁고 있었네. 언제 네 것도 내다 팔아."),
        },
        new(("The Harbor Wife", "항구의 아낙"), Kill(1, GreatFoe.HarborWife, ("Defeat the Harbor Wife", "항구의 아낙 처치")), To: Pia, Level: 67)
        {
            // The chore is at level 66. The last line by Pia tells the player how to survive the
            // lamp, so keep that instruction when rewording.
            ChoresBefore = 1,
            Talk =
            [
                (Pia, "South-west of here a woman stands, and waves a lamp. She has the voice of every woman who ever waited on this beach. "
                        + "Mine too, and I only waited a week.",
                    "여기서 남서쪽에 등불을 흔드는 여자가 서 있어. 이 해변에서 누굴 기다린 모든 여자의 목소리를 갖고 있지. 내 것도. 난 일주일밖에 안 기다렸는데."),
                (Pia, "If she lifts the lamp, turn your back on her. I looked at somebody's lamp once, and married him.",
                    "등불을 치켜들거든 뒤돌아서. 난 남의 등불 한 번 쳐다봤다가 그 사람하고 결혼했어."),
                (Who.Hero, "Another horn for it to blow. Come, Button. Ring your dinner bell.", "그것이 부는 또 하나의 뿔피리군요. 가자, 단추. 식사 종을 울려."),
            ],
            Thanks = ("Seaweed and a lamp, that is all she was. And the drowned have stopped listening. My great-uncle never began.",
                "해초하고 등불뿐이었네. 이제 죽은 이들도 귀를 기울이지 않아. 종조부는 원래 남의 말을 안 들었지만."),
        },
        new(("A Chart, by Any Means", "해도를 구하는 법"),
            Win(QuestWay.TradeShip, ("Clear the Trade Ship", "무역선 완료"), Venture.TradeShip), To: Pia, Level: 68)
        {
            // No chore comes before this one, so the hero goes straight on from the Harbor Wife at
            // 67 to 68.
            Talk =
            [
                (Pia, "The sky pirates see everything from up there. Their captain has the galleon on his chart, and his chart in his chest.",
                    "하늘 해적들은 위에서 다 내려다봐. 선장의 해도에 그 범선이 있고, 해도는 보물상자 안에 있지."),
                (Pia, "Their gate hangs above the north beach. Hold on to your broom, and wipe your feet: they are particular about the deck.",
                    "놈들의 관문은 북쪽 해변 위에 떠 있어. 빗자루 꽉 잡고, 발은 털고 올라가. 갑판에 까다로운 놈들이거든."),
            ],
            Thanks = ("Here is the cross. But that is two miles inland! No wonder they can't find the harbor.",
                "여기 표시가 있네. 그런데 내륙으로 십 리나 들어간 데잖아! 항구를 못 찾을 만도 하지."),
        },
        new(("Fair Exchange", "공정한 교환"),
            Use(Facility.Exchange, ("Trade something: press Exchange", "교환소 메뉴에서 한 번 교환"), new Money(Currency.MagicPowder, 150)), To: Pia, Level: 71)
        {
            // Two chores share the way from 68 to 71, at 69 and 70. The one at 69 is the third
            // made, so it gathers and uses the only line in finds; the one at 70 hunts again. The
            // 150 magic powder is handed to the objective and not listed under Gifts, and the talk
            // accounts for it.
            ChoresBefore = 2,
            Talk =
            [
                (Pia, "The pirates had magic powder in their chart. It only makes me sneeze. "
                        + "The exchange, at the top right, gives orichalcum for it: look under Magic Powder, among the materials.",
                    "해도에 마법 가루가 잔뜩 묻어 왔어. 난 재채기만 나더라. 오른쪽 위 교환소의 마법 가루 칸에서 재료를 보면 오리하르콘으로 바꿔 줘."),
            ],
            Thanks = ("They have new stock every morning. Which is more than I can say.", "거긴 아침마다 물건이 새로 들어와. 우리 집 생선보다 낫지."),
        },
        new(("Land Ho", "육지다"), Dungeon(Land, ("Clear the Salt Galleon", "소금 범선 완료")), To: Cole, Level: 73)
        {
            // The chore at level 72 takes the last line of hunts, the one about the mast, just
            // before the galleon is entered. Adding or removing a chore further up would shift
            // that line away from its place.
            ChoresBefore = 1,
            Talk =
            [
                (Pia, "The way is clear. Tell Captain Saltbone that he has arrived. He will take it badly.",
                    "길은 열렸어. 소금뼈 선장에게 도착했다고 알려 줘. 순순히 듣진 않을 거야."),
                (Pia, "If he calls \"Attention!\", stand still and keep your hands to yourself. He only flogs those who fidget.",
                    "\"차렷!\" 하거든 꼼짝 말고 손도 대지 마. 꼼지락대는 선원만 매질하거든."),
                (Pia, "And hurry. There are small wet footprints on the gangway.", "그리고 서둘러. 승선 발판에 조그만 젖은 발자국이 나 있어."),
            ],
            Thanks = ("It got there first, and didn't steal the bell? Only sat with its cheek against it, and cried in six voices? Hm. "
                    + "I would have lent it a scarf.",
                "먼저 와 놓고 종을 안 훔쳤다고? 뺨을 대고 앉아 여섯 목소리로 울기만 했다고? 흠. 목도리라도 빌려줄걸."),
        },
    ]);
}
