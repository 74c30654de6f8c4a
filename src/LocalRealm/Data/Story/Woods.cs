/*
 * Tells the second chapter as a list of main quests, from level 16 to 31, in which hunts alternate
 * with visits and first lessons in riding and flying. Each step is a talk, an Objective from the
 * static factories, the thanks of the NPC in To, and gifts that build up the hero's gear. Two
 * gifts are also keys: the ram is given just before the step that rides him, and the broom just
 * before the step that flies. The talks chain as well, since whoever gives thanks speaks in the
 * next one.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The second chapter: the trees call with the voices of those who are missed.</summary>
static class Woods
{
    /// <summary>
    /// Land is used only for the visit to the glade; the hunts look up continent and haunt by the
    /// monster's number. The Liar isn't in this list, because his number comes from GreatFoe.
    /// </summary>
    const int Land = 2, Wolf = 201, Spider = 202, Bat = 203, Treant = 204;

    /// <summary>
    /// The step that gives the ram has to be the twelfth quest of the whole story, as its pet is
    /// the one that the client sends out. It is third here, so nine quests must come before this
    /// chapter, and none may be slipped in ahead of it without changing the client.
    /// </summary>
    public static readonly Step[] Steps =
    [
        new(("Where the Path Forgets", "길이 잊은 곳"), Talk, To: Odo, Level: 16)
        {
            // The objective is bare talk with an empty guide: walking to Odo is the whole task.
            // Slots is 1, for the earring; the magic powder is Money, goes to the purse and takes
            // no room.
            Talk =
            [
                (Oswin, "I hired you for a sheep, and now I ask you for my daughter. The east gate is open to you.",
                    "양 한 마리 찾으라고 불러 놓고 이제 딸을 부탁하는군. 동문을 열어 두겠네."),
                (Oswin, "The calling comes out of the Whispering Woods. Old Odo lives there. If anybody knows what has got into the trees, he does.",
                    "그 소리는 속삭이는 숲에서 들려오네. 거기 사는 오도 영감이라면 나무들에게 무슨 일이 생겼는지 알 걸세."),
            ],
            Thanks = ("WHAT? Speak up! Oh, wait. There. I keep herbs in my ears these days.", "뭐라고? 크게 말해! 아, 잠깐. 됐다. 요즘은 귀에 약초를 꽂고 살거든."),
            Gifts = [new Gear(GearKind.Earring, Tier: 1, Grade: 3), new Money(Currency.MagicPowder, 300)],
        },
        new(("Silver in Your Ears", "귀에는 은빛 약초를"), Gather(6, Items.QuestItem + 2, Wolf, ("Gather silver herbs", "은빛 약초 모으기")), To: Brisa, Level: 18)
        {
            // The 6 counts herbs, not wolves, though the place is the wolves' haunt. Odo gives the
            // task but Brisa is in To, which moves the story on to her for the next talk.
            Talk =
            [
                (Odo, "Forty years the trees talked to me, mostly about rain. Now they talk like my late wife, and ask me to come east and dig.",
                    "나무들은 사십 년 동안 내게 비 얘기만 했어. 그런데 이제는 죽은 아내 목소리로 동쪽에 와서 땅을 파라는구먼."),
                (Odo, "She hated digging. Silver herb keeps it out. The wolves have rolled in my whole bed of it, so comb them, and bring some to Brisa.",
                    "그 사람은 땅 파는 걸 질색했는데 말이야. 은빛 약초면 막을 수 있어. 늑대들이 내 밭에서 뒹굴었으니 털에서 걷어다 브리사에게도 나눠 주게."),
            ],
            Thanks = ("Quiet at last. It had my brother's laugh. Now that I can hear myself think... is that a bell?",
                "이제야 조용하군. 내 동생 웃음소리를 흉내 내더라니. 그런데 가만… 저거 방울 소리 아닌가?"),
            Gifts = [new Gear(GearKind.Ring, Tier: 1, Grade: 4)],
        },
        // The client sends out by itself the pet of the twelfth quest.
        new(("Eight Legs Too Many", "다리가 여덟 개나"), Kill(9, Spider, ("Defeat spiders", "거미 처치")), To: Brisa, Level: 21)
        {
            // The reward matters more than the nine spiders: without Button the next step would
            // have nothing to ride. A pet counts as one slot of the bag like any gift that isn't
            // Money.
            Talk =
            [
                (Brisa, "A wheelbarrow lies in the spiders' hollow. The goblins got away. Their load is hanging in a web, and it is complaining.",
                    "거미 골짜기에 손수레가 엎어져 있어. 고블린들은 달아났고, 짐은 거미줄에 매달려 투덜대는 중이지."),
                (Who.Hero, "White and round? Hold on, Button!", "하얗고 동그란가요? 버텨라, 단추!"),
            ],
            Thanks = ("One ram, a little sticky. Look: where his bell rings, the trees fall silent. So that is why he was stolen.",
                "숫양 한 마리, 좀 끈적하군. 봐, 방울이 울리는 곳마다 나무들이 입을 다물어. 그래서 훔쳐 간 거야."),
            Gifts = [new Pet(Pets.Button)],
        },
        new(("A Friend for the Road", "길동무"), Do(Feat.Ride, ("Get on the ram: press Ride", "탑승 버튼으로 숫양 타기")), To: Odo, Level: 22)
        {
            // Ride is a deed without place or counter, done wherever the hero stands, so Brisa has
            // to say which button to press. The weapon leaves IsGreat at false and so is of the
            // kind that the class begins with.
            Talk =
            [
                (Brisa, "I sent word to the shepherd. He says Button has never liked anybody before, and you are to keep him till this is over.",
                    "양치기에게 소식을 보냈어. 단추가 누굴 따르는 건 처음이라며, 일이 끝날 때까지 데리고 다니라더군."),
                (Brisa, "He is stronger than he looks, and faster than you. Press Ride at the bottom of the screen, get on, and show Odo that bell.",
                    "보기보다 힘이 세고 너보다 빨라. 화면 아래 탑승 버튼을 눌러 올라타고, 오도에게 그 방울을 보여 줘."),
            ],
            Thanks = ("That is no sheep's bell. That is amber-bronze, from the canyon. And he has eaten my hat.",
                "이건 양 방울이 아니야. 협곡에서 나는 호박 청동이지. 그리고 이 녀석, 내 모자를 먹었어."),
            Gifts = [new Weapon(Tier: 2, Grade: 3), new Gear(GearKind.Suit, Tier: 2, Grade: 3)],
        },
        new(("Wings at Dusk", "해 질 녘의 날개"), Kill(10, Bat, ("Defeat bats", "박쥐 처치")), To: Odo, Level: 24)
        {
            // Slots is 2 for three gifts. The diamonds come as an item and need room, like the
            // helmet, whereas the star essence is Money and needs none.
            Talk =
            [
                (Odo, "Trees can't invent. They only repeat what they are told. So who tells them how my wife sounded?",
                    "나무는 말을 지어내지 못해. 들은 걸 되풀이할 뿐이지. 그럼 내 아내 목소리는 누가 알려 줬을까?"),
                (Who.Hero, "There were bats under every roof in Eldermoor. They listen at the windows while people dream.",
                    "엘더무어의 처마마다 박쥐가 있었어요. 사람들이 꿈꾸는 동안 창가에서 엿듣는 겁니다."),
            ],
            Thanks = ("Eavesdroppers, on the very eaves! That is the end of new voices. The old ones are still about.",
                "처마 밑의 염탐꾼들이라니! 이제 새 목소리는 늘지 않겠군. 옛것들은 아직 떠돌지만."),
            Gifts = [new Gear(GearKind.Helmet, Tier: 2, Grade: 3), new Item(Items.BonusDiamonds, 3), new Money(Currency.StarEssence, 100)],
        },
        new(("The Listening Glade", "귀 기울이는 빈터"), Visit(Land, 0, 42, ("Ring the bell in the glade", "빈터에서 방울 울리기")), To: Odo, Level: 25)
        {
            // The feat is a visit to x 0, z 42, and a higher z lies further north, as Odo says.
            // Ringing the bell belongs to the story; the objective holds only the place. The
            // shield is for mercenaries alone, yet Slots counts 2 whatever the class, so for
            // others it is an upper limit.
            Talk =
            [
                (Odo, "North of here stands a willow who has never told a lie, not even a kind one. Take Button there and let him ring.",
                    "북쪽에 거짓말을 한 번도 안 한 버드나무가 있어. 선의의 거짓말조차도. 단추를 데려가 방울을 울려 보게."),
                (Odo, "If she wakes, remember every word. She doesn't repeat herself.", "깨어나거든 한마디도 놓치지 말게. 두 번 말하는 법이 없으니."),
            ],
            Thanks = ("\"One of us drinks from under the canyon. My children guard him, and can't wake.\" Oh, my poor old friend.",
                "\"우리 중 하나가 협곡 밑의 물을 마신다. 내 아이들은 깨어나지 못한 채 그를 지킨다.\" 아, 가엾은 친구 같으니."),
            Gifts = [new Gear(GearKind.Gauntlet, Tier: 2, Grade: 3), new Gear(GearKind.Shield, Tier: 2, Grade: 3)],
        },
        new(("A Hard Pruning", "모진 가지치기"), Kill(7, Treant, ("Fell treants", "나무 정령 처치")), To: Odo, Level: 27)
        {
            // The broom is the Mount among the gifts, and the next step can't be done without it,
            // so it mustn't be moved to a later reward. Slots is 3: it counts gifts and not
            // pieces, so the twenty crystals weigh as much as the one pair of boots.
            Talk =
            [
                (Who.Hero, "They are her children. Is there no other way?", "버드나무의 아이들이잖아요. 다른 방법은 없나요?"),
                (Odo, "They are willows. Cut them to the stump, and they will come back in spring with clear heads. I wish it worked for mayors.",
                    "버드나무잖나. 밑동까지 쳐 내면 봄에 맑은 정신으로 다시 돋아. 시장들한테도 통하면 좋으련만."),
            ],
            Thanks = ("She dropped a bough for you, and I bound it into a broom. Hold it tight. It has always wanted to see the sky.",
                "버드나무가 자네 몫으로 가지 하나를 떨궈 주기에 빗자루로 엮었네. 꽉 잡게. 늘 하늘을 보고 싶어 하던 가지거든."),
            Gifts = [new Mount(), new Item(Items.Crystal, 20), new Gear(GearKind.Boots, Tier: 2, Grade: 3)],
        },
        new(("Off the Ground", "땅을 떠나"), Do(Feat.Fly, ("Take off: press Fly", "비행 버튼으로 날아오르기")), To: Brisa, Level: 28)
        {
            // Flying is a deed like riding, with no place of its own. Odo tells the player to get
            // off the ram first, because the last lesson left him on its back. What the hero saw
            // from above is told only in Brisa's thanks, and it points to the Liar.
            Talk =
            [
                (Odo, "From down here one tree looks like the next. From above you will see which of them moves when there is no wind.",
                    "밑에서는 그 나무가 그 나무지. 위에서 보면 바람도 없는데 흔들리는 놈이 보일 걸세."),
                (Odo, "Get off the ram, press the wing at the bottom of the screen, and don't look at your feet. Then tell Brisa what you saw.",
                    "양에서 내린 다음 화면 아래 날개 버튼을 누르게. 발밑은 보지 말고. 본 것은 브리사에게 알려 주게."),
            ],
            Thanks = ("A black crown in the north-west, and one root running all the way to the canyon? Then we have him.",
                "북서쪽의 검은 우듬지, 그리고 협곡까지 뻗은 뿌리 하나라고? 그럼 찾은 거야."),
            Gifts = [new Gear(GearKind.Necklace, Tier: 2, Grade: 3), new Item(Items.PatternScroll + 1, 1)],
        },
        new(("The Liar's Tree", "거짓말쟁이 나무"), Kill(1, GreatFoe.Liar, ("Fell the Liar", "거짓말쟁이 처치")), To: Brisa, Level: 31)
        {
            // Brisa's second line teaches the fight: a skill cast by hand while he breathes in
            // stops what he is about to do. The weapon is of the same tier as the one given with
            // the riding lesson but a grade higher, 4 over 3, and the earring is a tier above the
            // one from the chapter's first step.
            Talk =
            [
                (Brisa, "He will speak to you, herbs or no herbs, as somebody whom you miss. I went twice, and twice I put my bow down.",
                    "약초를 꽂아도 놈은 네가 그리워하는 사람의 목소리로 말을 걸 거야. 난 두 번 갔다가 두 번 다 활을 내려놓았어."),
                (Brisa, "He has to breathe in before he speaks. Keep a skill for that moment, and cast it yourself: nobody can lie without breath.",
                    "놈도 말하기 전엔 숨을 들이마셔. 스킬 하나는 아껴 뒀다가 그때 직접 써. 숨이 막히면 거짓말도 못 해."),
                (Who.Hero, "If I falter, Button will ring. Or bite. He has not decided about me yet.", "제가 머뭇거리면 단추가 방울을 울리겠죠. 아니면 물거나."),
            ],
            Thanks = ("Listen. Leaves, only leaves. But he was hollow, like a horn. Whoever blew it is still in the canyon.",
                "들어 봐. 나뭇잎 소리뿐이야. 그런데 놈은 뿔피리처럼 속이 비어 있었어. 그걸 분 자는 아직 협곡에 있다는 거지."),
            Gifts = [new Weapon(Tier: 2, Grade: 4), new Gear(GearKind.Earring, Tier: 2, Grade: 3)],
        },
    ];
}
