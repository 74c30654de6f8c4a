/*
 * Supplies two runs of main quests, Research and then Steps, which carry the hero from level 51 to
 * 55 and from 56 to 58. Research mixes lessons about the bag and the repeatable quests with a
 * visit and a hunt; Steps leads through two dungeons into the king's tomb. The runs are separate
 * arrays but one conversation: Research ends with Inari's thanks, and Inari opens Steps. Within
 * each, the NPC in To speaks in the next talk, so steps can't be reordered without rewriting their
 * lines.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The end of the fourth chapter, in which Inari reads while the hero learns the day's work. In the fifth he asks the king who shut the door.</summary>
static class Tomb
{
    /// <summary>
    /// Land serves only the visit to the shaft. The hunt takes its continent and place from
    /// Monsters, by the golem's number.
    /// </summary>
    const int Land = 3, Golem = 304;

    /// <summary>
    /// Nothing here sets Gifts, so Slots is 0 except in the two steps of repeatable quests, where
    /// it keeps one slot for a prize.
    /// </summary>
    public static readonly Step[] Research =
    [
        new(("Travelling Light", "짐은 가볍게"), MakeRoom, To: Inari, Level: 51)
        {
            // MakeRoom asks for Objective.Room slots, 30, and writes that number into the guide
            // itself, so the talk needn't name it. Inari explains the two ways to get there,
            // taking gear apart and selling.
            Talk =
            [
                (Inari, "Nothing calls in your voice any more, but the shaft was empty. Something the size of a cat went down the river last night, asking the way. As me.",
                    "당신 목소리로 부르던 소리는 그쳤지만 갱도는 비어 있었어요. 어젯밤 고양이만 한 것이 길을 물으며 강을 내려갔대요. 제 말투로요."),
                (Inari, "It will be a long road, and you clank. Open your bag: take apart the gear that you have outgrown, and sell what you don't need.",
                    "먼 길이 될 텐데 당신은 걸을 때마다 덜그럭거려요. 가방을 열어 안 쓰는 장비는 분해하고 필요 없는 건 파세요."),
            ],
            Thanks = ("Much better. Keep the powder, it will be wanted. Now let me read. Go and bother Halvar.",
                "훨씬 낫네요. 가루는 쓸 데가 있으니 챙겨 두세요. 이제 책 좀 읽게 할바르한테나 가 보세요."),
        },
        new(("A Day's Work", "하루치 일"), Do(Feat.DailyRound, ("Finish a round of the daily quest", "일일 퀘스트 1회 완료")), To: Halvar, Level: 52)
        {
            // Do makes a deed without place, monster or count, so the guide and Halvar's note are
            // all that tell the player where to press. If the daily quest's line moves on the
            // screen, "just below this one" must change too.
            Talk =
            [
                (Inari, "He has left you a note. \"Saving the world is fine, but it isn't regular. See the daily quest, just below this one? "
                        + "Press it, hunt, and press it again for your pay. H.\"",
                    "할바르가 쪽지를 남겼네요. \"세상 구하는 일도 좋지만 고정 수입은 아니잖아. 바로 아래 일일 퀘스트 보이지? 눌러서 사냥하고, 다시 눌러 품삯을 받아.\""),
            ],
            Thanks = ("Ten rounds a day, every day. My mother would have loved you.", "하루 열 번, 날마다 있어. 우리 어머니가 널 참 좋아하셨을 텐데."),
        },
        new(("And Overtime", "그리고 잔업"),
            Do(Feat.SuppressionRound, ("Finish a round of suppression: turn the line below", "아래 줄을 넘겨 토벌 퀘스트 1회 완료")), To: Halvar, Level: 53)
        {
            // It is built like the step before, but with its own feat, so a daily round doesn't
            // stand in for it. Suppression shares its line with the daily quest, which is why both
            // the guide and Halvar explain how to turn it.
            Talk =
            [
                (Who.Hero, "Has she found anything yet?", "이나리는 뭘 좀 찾았나요?"),
                (Halvar, "She said \"hm\" an hour ago. Take a round of suppression meanwhile: the arrow by the daily quest turns to it. "
                        + "It is the same work, but they pay in diamonds.",
                    "한 시간 전에 \"흠\" 하더군. 그동안 토벌 퀘스트나 한 번 해. 일일 퀘스트 옆 화살표로 넘기면 나와. 일은 똑같은데 다이아로 주거든."),
            ],
            Thanks = ("She has said \"aha\"! And then \"oh dear\".", "방금 \"아하\"라고 했어! 그러고는 \"저런\"이라더군."),
        },
        new(("Oh Dear", "저런"), Visit(Land, -36, 0, ("Look at the second shaft", "두 번째 갱도 살피기")), To: Inari, Level: 54)
        {
            // The place is x -36, z 0, and Halvar says "west": a lower x lies further west.
            // Whoever moves the point must check that word in both languages.
            Talk =
            [
                (Halvar, "\"Aha\" was a line about the second shaft, west of here. It says that the rock there is scratched. \"Oh dear\" was for the height of the scratches.",
                    "\"아하\"는 서쪽 두 번째 갱도 얘기였어. 거기 바위가 긁혀 있다고 방패에 적혀 있대. \"저런\"은 긁힌 높이를 보고 한 말이고."),
                (Halvar, "She would like to know from which side. So would I, but not enough to go.", "어느 쪽에서 긁었는지 알고 싶다더군. 나도 궁금하긴 한데, 직접 갈 만큼은 아니야."),
            ],
            Thanks = ("From the inside. And no higher than my knee. We have been afraid of the wrong size of monster.",
                "안쪽에서요. 제 무릎보다 낮은 데를요. 우리가 무서워한 괴물은 크기부터 틀렸네요."),
        },
        new(("Standing Orders", "천 년 묵은 명령"), Kill(6, Golem, ("Stop the golems", "골렘 막기")), To: Inari, Level: 55)
        {
            // Kill adds the counter "{0}/{1}" to the guide in both languages, so the guide passed
            // in carries no numbers of its own. Count is 6, and the place is the golems' haunt.
            Talk =
            [
                (Inari, "The golems have turned round. They are about to march down the river, after it. "
                        + "Their orders are a thousand years old: \"Bring it back.\"",
                    "골렘들이 돌아섰어요. 그것을 쫓아 강을 따라 떠나려 해요. 천 년 전에 받은 명령대로요. \"도로 데려와라.\""),
                (Who.Hero, "Isn't that what we want?", "우리도 그걸 바라는 거 아닌가요?"),
                (Inari, "They tread on things. And I should like to ask it a question first.", "골렘들은 다 밟고 다녀요. 그리고 전 먼저 물어보고 싶은 게 있어요."),
            ],
            Thanks = ("Thank you. I still don't know what it is. I only know that I don't want it trodden on.",
                "고마워요. 그게 뭔지는 아직 몰라요. 밟히지 않았으면 좋겠다는 것만 알아요."),
        },
    ];

    /// <summary>
    /// The first two steps are done on entering, the last only on winning, so the tomb is the one
    /// place here where a defeat holds the story up.
    /// </summary>
    public static readonly Step[] Steps =
    [
        new(("Fit for a King", "왕을 뵐 자격"), Enter(QuestWay.ExpDungeon, ("Enter the Trial of Growth", "성장의 시험장 입장"), Venture.ExpDungeon), To: Halvar, Level: 56)
        {
            // Enter takes the way and the venture separately: the way, kept in Continent, says
            // where the player is led, and the venture says which dungeon counts.
            Talk =
            [
                (Inari, "The shields say how it was shut in, never why. Only King Darar knows. He has been dead for a thousand years, but he is awake.",
                    "방패에는 가둔 방법만 있고 이유는 없어요. 아는 건 다라르 왕뿐이죠. 죽은 지 천 년이지만 깨어 있대요."),
                (Inari, "He receives those who have stood in his Trial of Growth. It is mostly being bitten.",
                    "왕은 성장의 시험장을 거친 사람만 만나 줘요. 주로 물리는 시험이에요."),
            ],
            Thanks = ("Bitten? Good. That leaves the matter of the present.", "물렸어? 좋아. 이제 선물 문제만 남았군."),
        },
        new(("Never Empty-Handed", "빈손으로는 안 돼"),
            Enter(QuestWay.GoldDungeon, ("Enter the Gold Vault", "황금 금고 입장"), Venture.GoldDungeon), To: Inari, Level: 57)
        {
            // The coin for the king is only talk. The objective has no Needs and the step asks for
            // no payment, so the hero loses nothing from his purse by it.
            Talk =
            [
                (Halvar, "You can't call on a king without gold. Luckily, goblins are carrying it out of his vault by the sack. Stand in their way.",
                    "왕을 뵈는데 금이 없으면 쓰나. 마침 고블린들이 왕의 금고에서 자루째 퍼 나르고 있어. 가서 길을 막아."),
                (Who.Hero, "I am to give him his own gold?", "왕의 금을 왕에게 선물하라고요?"),
            ],
            Thanks = ("That is how taxes work, only backwards. One coin will do. Keep the rest.", "세금이랑 같은 거예요, 방향만 반대죠. 한 닢이면 돼요. 나머지는 가지세요."),
        },
        new(("Darar the Sleepless", "잠들지 않는 다라르"), Win(QuestWay.Tomb, ("Clear Darar's Tomb", "다라르의 무덤 완료"), Venture.Tomb), To: Inari, Level: 58)
        {
            // Win builds on Enter and then replaces the feat, so going in isn't enough. Slots is
            // 3: two for the prizes of a victory and one for the stack of three revival stones.
            // Inari's second line teaches the fight, a sign and the answer to it, and has to stay
            // true to what the king does.
            Talk =
            [
                (Inari, "His tomb hangs above the canyon, and your broom knows the way. He is said to be short-tempered. You would be, too.",
                    "무덤은 협곡 위에 떠 있어요. 길은 빗자루가 알아요. 성미가 고약하다던데, 천 년을 못 잤으면 누구라도 그렇겠죠."),
                (Inari, "If he tosses and turns, get well away from him. He kicks. So does my aunt.",
                    "왕이 뒤척이거든 멀찍이 떨어지세요. 발길질을 해요. 우리 고모처럼요."),
                (Inari, "Ask him what it wants. You may have to knock him down first.", "그것이 뭘 원하는지 물어보세요. 먼저 때려눕혀야 할지도 몰라요."),
            ],
            Thanks = ("\"It wants what we took. Follow the bells.\" And then he fell asleep? A thousand years, and all he needed was to tell somebody.",
                "\"우리가 빼앗은 것을 원한다. 종을 따라가라.\" 그러고는 잠들었다고요? 천 년 동안 털어놓을 사람이 필요했던 거군요."),
            Gifts = [new Item(Items.RevivalStone, 3)],
        },
    ];
}
