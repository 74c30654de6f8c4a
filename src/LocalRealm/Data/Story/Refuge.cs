/*
 * Holds the ninth chapter as plain data: a chain of main quests whose rewards take the hero from
 * level 102 to 112. Each Step joins a talk, an Objective built by one of that record's factories,
 * and the thanks of the NPC in To. The static usings bring in the factories, NPCs and gift types
 * by their short names. Order matters, since the NPC who gives thanks at the end of one step
 * speaks first in the next talk.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The ninth chapter: nobody goes south without a tradition, and without company.</summary>
static class Refuge
{
    /// <summary>
    /// The first step must keep its number in the whole story, because the quest's line acts on
    /// step 79; a step added or removed in an earlier chapter shifts it. In the last step the bare
    /// Talk handed to the constructor is the factory Objective.Talk, while the Talk set in the
    /// braces is the step's own dialogue.
    /// </summary>
    public static readonly Step[] Steps =
    [
        // At step 79 the quest's line opens the page of traditions.
        new(("Begin Again", "다시 처음부터"), Tradition(1), To: Sael, Level: 102)
        {
            // Tradition(1) asks for level 1 * Levels.OfTradition + 1, one more than a single
            // tradition holds, so experience alone doesn't finish it. The gold that Sael mentions
            // isn't paid here: the step sets neither Gold nor Gifts.
            Talk =
            [
                (Sael, "Beyond the lanterns, a hundred levels are nothing. "
                        + "Take on a tradition, in your character's window: it adds another hundred, and takes nothing away.",
                    "등불 너머에서 100레벨은 아무것도 아닐세. 캐릭터 창에서 전승을 받게. 잃는 것 없이 그 위에 백 레벨이 더 열리지."),
                (Sael, "You may also advance to a higher class now. Its three proofs cost gold, and Una has sent enough for both.",
                    "이제 상급 직업으로 전직할 수도 있네. 세 가지 증명에 골드가 들지만 우나가 둘 다 할 만큼 보냈더군."),
            ],
            Thanks = ("There. You look ten years younger, and twice as dangerous.", "됐군. 십 년은 젊어지고 두 배는 위험해 보여."),
        },
        new(("Stories Bought", "이야기 삽니다"), MakeRoom, To: Quill, Level: 104)
        {
            Talk =
            [
                (Sael, "You will want room for what you find in the south. Take apart or sell the rest, and then see Quill. She looks into every bag.",
                    "남쪽에서 주울 것들 자리가 있어야지. 나머지는 분해하거나 팔고 퀼에게 가 보게. 가방은 꼭 들여다보는 사람이거든."),
            ],
            Thanks = ("Tidy. Your little friend came through. It asked for the place where bells are born, and paid with a lullaby. "
                    + "I haven't slept so well in years.",
                "깔끔하네요. 그 꼬마도 다녀갔어요. 종소리가 태어나는 곳을 묻고는 자장가로 값을 치렀죠. 몇 년 만에 푹 잤어요."),
        },
        new(("Not Alone", "혼자서는 안 돼"),
            Enter(QuestWay.PartyPage, ("Start any party dungeon", "파티 던전 시작"),
                Venture.CursedDock, Venture.FallenCity, Venture.SecretChamber, Venture.SkyDungeon), To: Sael, Level: 107)
        {
            // Entering any one of the four ventures is enough, which is why Quill can say "any
            // dungeon". Enter stores the party page's number in Continent, so that field holds no
            // land here.
            Talk =
            [
                (Quill, "Sael lights a lantern for each who goes south alone. You have seen how bright it is here.",
                    "사엘은 혼자 남쪽으로 간 사람마다 등불을 하나씩 켜요. 여기가 얼마나 밝은지 보셨죠?"),
                (Quill, "Show Sael that you can fight beside others. Join a party, or found one, for any dungeon.",
                    "남과 함께 싸울 줄 안다는 걸 보여 주세요. 어느 던전이든 파티에 들거나 직접 만들면 돼요."),
            ],
            Thanks = ("They say that you were good company, and that the sheep was better.", "자네가 좋은 동료였다더군. 양은 더 좋았고."),
        },
        new(("Somebody to Ask After You", "안부를 물어 줄 사람"),
            Try(Venture.GuildDungeon, ("Face your guild's boss: press Guild", "길드 메뉴에서 길드 던전 보스에 도전")) with { Continent = (int)QuestWay.GuildDungeon }, To: Sael, Level: 110)
        {
            // Try leaves Continent at 0, and the "with" puts the guild dungeon's way there, though
            // the kind stays DeedAlone. The feat is Enter and not Win, as Sael promises: turning
            // up counts. Slots comes to 2, one for the stack of revival stones and one for the
            // mode's prize.
            Talk =
            [
                (Sael, "One thing more. I let nobody pass whom nobody would miss. Join a guild, if you have none; some take anybody.",
                    "하나 더. 아무도 그리워하지 않을 사람은 보내지 않네. 길드가 없다면 가입하게. 누구든 받아 주는 곳도 있어."),
                (Sael, "Then face its boss, on the guild's dungeon page. You needn't win. You need only turn up.",
                    "그리고 길드 던전에서 보스와 맞서게. 이길 필요는 없어. 얼굴만 비치면 돼."),
            ],
            Thanks = ("Then I shall save the oil. The south gate is open.", "그럼 기름은 아껴 두지. 남문은 열려 있네."),
            Gifts = [new Item(Items.RevivalStone, 5)],
        },
        new(("On Credit", "외상"), Talk, To: Quill, Level: 112)
        {
            Talk =
            [
                (Sael, "See Quill before you go. She equips everybody, and is paid in what they tell her afterwards.",
                    "떠나기 전에 퀼을 만나게. 누구에게든 채비를 해 주고 값은 돌아와서 들려주는 이야기로 받지."),
            ],
            Thanks = ("Potions, and a hat for the ram to eat. You owe me one story, with an ending. I am strict about endings.",
                "물약하고, 양이 먹을 모자예요. 이야기 하나 빚지셨어요. 결말까지요. 전 결말에 까다롭답니다."),
            Gifts = [new Item(Items.LargePotion, 20)],
        },
    ];
}
