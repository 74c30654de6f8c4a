/*
 * Lists the steps of one chapter in playing order, from level 2 to 15, as a plain array with no
 * steps made by rule in between. Each step's To receives the hero, thanks him and then opens the
 * next step's Talk, so moving a step means mending the talk on both sides of it. Gifts come with
 * the Thanks, and later steps count on them: the necklace has to be given before the step that
 * asks for it to be worn. The pieces of gear are spread over the steps so that the hero is fitted
 * out bit by bit.
 */
using static Zererizoz.LocalRealm.Gift;
using static Zererizoz.LocalRealm.Objective;
using static Zererizoz.LocalRealm.Who;

namespace Zererizoz.LocalRealm;

/// <summary>The first chapter: a ram is missing, and so are a month's letters.</summary>
static class Meadow
{
    /// <summary>
    /// The hundreds are the land and the rest is the kind, so 104 is the fourth kind of land 1. The
    /// numbers are written out and don't follow Land if it changes. The steps use them in rising
    /// order, from the jellies at level 5 to the goblins at level 13.
    /// </summary>
    const int Land = 1, Jelly = 101, Wolf = 102, Boar = 103, Goblin = 104;

    /// <summary>
    /// Levels have to rise from step to step, though not evenly: 8 is followed by 11, since the
    /// step between them has the hero train. Each kind of armor or jewelry is given just once, and
    /// the weapons climb from grade 3 to 4 to 5, so a new gift should keep to that order. The
    /// readonly guards the array itself and not its elements, which callers should leave alone.
    /// </summary>
    public static readonly Step[] Steps =
    [
        new(("Help Wanted", "일손 구함"), Talk, To: Oswin, Level: 2)
        {
            // Nobody has sent the hero yet, so he does all the talking here himself. His nine days
            // of walking come up again before the dragon in Heights. The name Talk has two
            // meanings in this step: among the arguments above it is the objective, while here it
            // is the step's own property that holds the lines.
            Talk =
            [
                (Who.Hero, "\"Wanted: somebody brave. Apply to the mayor of Eldermoor.\" Nine days I have walked for this scrap of paper.",
                    "\"용감한 사람 구함. 엘더무어 시장에게 문의.\" 이 종이 한 장 때문에 아흐레를 걸었지."),
                (Who.Hero, "A dragon, surely. Or bandits at the least. That must be him, beyond the fountain.",
                    "분명 용이겠지. 못해도 산적일 테고. 분수 너머에 있는 저 사람이 시장인가 보군."),
            ],
            Thanks = ("You came about the notice? Splendid! It concerns a sheep.", "공고를 보고 왔다고? 잘됐군! 양 한 마리에 관한 일일세."),
            Gifts = [new Item(Items.RevivalStone, 2)],
        },
        new(("It Concerns a Sheep", "양 한 마리에 관한 일"), Talk, To: Ysolde, Level: 3)
        {
            Talk =
            [
                (Who.Hero, "A sheep.", "양이라고요."),
                (Oswin, "A ram, to be fair. I sent two guards after him. They walked off to the east in the night, and left their boots behind.",
                    "정확히는 숫양이지. 경비병 둘을 보냈는데, 한밤중에 장화도 벗어 둔 채 동쪽으로 걸어가 버렸네."),
                (Oswin, "My daughter Inari works in the east. She wrote every week, until a month ago. See Captain Ysolde at the north gate.",
                    "내 딸 이나리도 동쪽에서 일한다네. 매주 오던 편지가 한 달째 없어. 북문의 이졸데 대장을 만나 보게."),
            ],
            Thanks = ("So you are the third. Take this necklace. The first two wouldn't wear it.", "자네가 세 번째로군. 이 목걸이를 받아. 앞의 둘은 끝내 걸지 않았지."),
            Gifts = [new Gear(GearKind.Necklace, Tier: 1, Grade: 3)],
        },
        new(("Cold Iron", "차가운 쇠"), Do(Feat.WearNecklace, ("Put on the necklace", "목걸이 착용")), To: Lio, Level: 4)
        {
            // Can only be done with the necklace that the step before gives, so the two have to
            // stay together and in this order. The weapon among this step's Gifts comes just ahead
            // of the first fight, the jellies.
            Talk =
            [
                // Who has closed the mayor's talk hears here what it is all about.
                (Ysolde, "So: a ram is gone, and a month of letters from the mayor's daughter. Whoever goes to look gets up at night and walks east, asleep.",
                    "정리하면 이래. 숫양이 사라졌고, 시장 딸의 편지도 한 달째 끊겼어. 그리고 찾으러 간 자들은 밤중에 일어나 잠든 채 동쪽으로 걸어가지."),
                (Ysolde, "It is cold, and it itches. It will keep you awake, and out there the trouble begins when you doze.",
                    "차갑고 따가울 거야. 덕분에 잠은 안 오지. 저 밖에서는 조는 순간 일이 터지거든."),
                (Ysolde, "Whenever better gear comes your way, put it on there and then. Now go through the gate and find Lio, the shepherd.",
                    "더 좋은 장비가 생기면 그 자리에서 바로 걸치도록. 이제 문을 지나 양치기 리오를 찾아가."),
            ],
            Thanks = ("Thirty-eight, thirty-nine... and no Button. Are you here for Button? Oh, thank the hills!", "서른여덟, 서른아홉… 단추만 없어. 단추를 찾으러 오셨어요? 아, 살았다!"),
            Gifts = [new Weapon(Tier: 1, Grade: 3)],
        },
        new(("Tracks in the Dew", "이슬 속 발자국"), Kill(5, Jelly, ("Defeat jellies", "젤리 처치")), To: Lio, Level: 5)
        {
            // Lio sends the hero out and also receives him, so the Thanks can take up what was
            // found: paws over the hoofprints, which lead into the next step with the wolves. The
            // helmet given here fills the place that the inheritance in Heights later counts on.
            Talk =
            [
                (Lio, "He is white and round, and he wears my grandfather's bell. Grandfather fished it out of the river. There is no other like it.",
                    "하얗고 동그란 녀석인데, 할아버지의 방울을 달고 있어요. 강에서 건지신 건데 세상에 하나뿐이죠."),
                (Lio, "His tracks lead up the hill, but the jellies are sitting on them. And I think they are eating them.",
                    "발자국이 언덕 위로 이어지는데 젤리들이 깔고 앉았어요. 아무래도 먹고 있는 것 같아요."),
            ],
            Thanks = ("There, his hoofprints! And over them... paws. Big ones.", "보세요, 단추 발자국이에요! 그 위에 찍힌 건… 늑대 발이네요. 아주 큰."),
            Gifts = [new Gear(GearKind.Helmet, Tier: 1, Grade: 3), new Item(Items.BonusDiamonds, 1)],
        },
        new(("Wolves, or So They Say", "늑대라고들 하지만"), Kill(7, Wolf, ("Frighten the wolves", "늑대 놀래 주기")) with { Knack = Knack.Startling }, To: Lio, Level: 7)
        {
            // The with makes a copy of the objective that Kill returns and sets Knack on the copy,
            // so other kills keep theirs. It still counts seven wolves; the knack goes with Lio's
            // advice to press the big button and strike one himself, which startles the pack.
            // Without that line the player would not learn what the label means by frightening
            // them.
            Talk =
            [
                (Lio, "I can't look. Will you? If there is wool between their teeth, break it to me gently.",
                    "전 못 보겠어요. 대신 봐 주실래요? 이빨에 양털이 끼어 있거든 살살 말해 주세요."),
                (Lio, "And don't doze while you fight! Everybody does, out there. Press the big button, and strike one yourself. The whole pack gets a fright.",
                    "그리고 졸면서 싸우지 마세요! 저 밖에서는 다들 그래요. 큰 버튼을 눌러 직접 한 대 치세요. 한 마리가 놀라면 다 놀라요."),
                (Who.Hero, "Stay with your flock. I shall ask them in a way that they understand.", "양 떼 곁에 있어요. 녀석들이 알아듣는 방식으로 물어보고 올 테니."),
            ],
            Thanks = ("No wool at all? And they fought with their eyes shut? But then they were asleep!", "양털은 없었다고요? 게다가 눈을 감고 덤볐다고요? 그럼 자고 있었다는 거잖아요!"),
            // With the great weapon and the ore the client teaches enchanting. Its card offers the other weapon.
            Gifts = [new Weapon(Tier: 1, Grade: 4, IsGreat: true), new Item(Items.Orichalcum, 10), new Weapon(Tier: 1, Grade: 4)],
        },
        new(("Where the Tracks End", "발자국이 끝나는 곳"), Visit(Land, 0, 42, ("Follow the tracks north", "북쪽으로 발자국 따라가기")), To: Nessa, Level: 8)
        {
            // Unlike the visit to the pond in Heights, this one doesn't lead back to the sender:
            // Lio sends the hero north and Nessa receives him. Her Thanks goes on from what he has
            // just seen, the end of the hoofprints, so the place given to Visit and the label's
            // "north" have to agree.
            Talk =
            [
                (Lio, "Come to think of it, my sheep never walked in their sleep. Not while Button was here, with his bell.",
                    "그러고 보니 우리 양들은 자면서 걸은 적이 없어요. 방울 단 단추가 있는 동안에는요."),
                (Lio, "Follow the tracks north, and tell Nessa what you find. She's the scout. She sees everything, and says so.",
                    "발자국을 따라 북쪽으로 가 보고, 찾은 걸 네사에게 알려 주세요. 정찰병인데 뭐든 보고, 본 건 꼭 말하거든요."),
            ],
            Thanks = ("The hooves stop and a wheelbarrow begins. I saw. Goblins, six to push and one to hold the bell still.",
                "발굽 자국이 끝나고 손수레 자국이 시작되지? 내가 봤어. 고블린 여섯이 밀고 하나는 방울을 꼭 쥐고 있더라."),
            Gifts = [new Gear(GearKind.Suit, Tier: 1, Grade: 3)],
        },
        new(("Not Like That, You Won't", "그 실력으로는 안 돼"), Reach(9, Boar), To: Nessa, Level: 11)
        {
            Talk =
            [
                (Who.Hero, "Then I'll pay the goblins a visit.", "그럼 고블린들을 찾아가야겠군요."),
                (Nessa, "I watched you with the wolves. You drop your elbow. Practise on the boars first; they have been digging up my tree.",
                    "늑대랑 싸우는 거 봤는데, 팔꿈치가 처지더라. 멧돼지로 연습부터 해. 마침 내 나무를 파헤치고 있거든."),
            ],
            Thanks = ("Better. I would almost stand behind you now.", "좀 낫네. 이제 네 뒤에 서도 될 것 같아. 거의."),
            Gifts = [new Gear(GearKind.Gauntlet, Tier: 1, Grade: 3), new Gear(GearKind.Shield, Tier: 1, Grade: 3)],
        },
        new(("The Stolen Letters", "도난당한 편지"), Gather(5, Items.QuestItem + 1, Goblin, ("Catch the stolen letters", "도난당한 편지 잡기")) with { Knack = Knack.Catching }, To: Nessa, Level: 13)
        {
            // Takes the count, the item, the monster that has it and the label, in that order.
            // Quest items are numbered from QuestItem + 1, and Errands looks them up at itemId -
            // QuestItem - 1, so this one is at index 0. The Catching knack belongs with Nessa's
            // second line, which tells the player to run after the letters that a fallen goblin
            // throws into the wind.
            Talk =
            [
                (Nessa, "The ram went east days ago. But here is an odd thing: those goblins have robbed the post five times, and they can't read.",
                    "숫양은 며칠 전에 동쪽으로 실려 갔어. 그런데 이상하지. 저 고블린들, 글도 모르면서 우편 마차를 다섯 번이나 털었어."),
                (Nessa, "When one falls, he throws his post into the wind. Run and catch it, or you can thrash goblins until supper.",
                    "놈들은 쓰러질 때 편지를 바람에 날려 버려. 뛰어가서 잡아. 안 그러면 저녁때까지 고블린만 패게 될걸."),
                (Who.Hero, "Somebody doesn't want those letters to arrive. Let us see why.", "편지가 도착하지 않기를 바라는 자가 있군요. 이유를 알아봅시다."),
            ],
            Thanks = ("All from Inari, the mayor's girl. \"We found a door.\" \"It hums.\" \"It knows my name.\" And the last page is torn off.",
                "전부 시장 딸 이나리가 보낸 거야. \"문을 찾았어요.\" \"문이 웅웅거려요.\" \"제 이름을 알아요.\" 마지막 장은 찢겨 나갔네."),
            Gifts = [new Gear(GearKind.Boots, Tier: 1, Grade: 3), new Item(Items.BonusDiamonds, 2)],
        },
        new(("The Last Page", "마지막 장"), Kill(1, GreatFoe.Snatch, ("Defeat Snatch", "날치기 처치")), To: Oswin, Level: 15)
        {
            // Ends the chapter with the host who began it, and so Nessa's last line has to send
            // the hero back to Oswin. His Thanks picks up the boots that the guards left behind in
            // the second step. Nessa also tells how the fight is won: the cook's soup heals
            // Snatch, so the cook has to be struck first.
            Talk =
            [
                (Nessa, "Their chief has it. Snatch, they call him. He has just come out to see who is thinning his ranks, and he wears it as a hat.",
                    "두목이 갖고 있어. 이름은 날치기. 누가 부하를 줄이나 보러 방금 나왔는데, 그 종이를 모자로 쓰고 있네."),
                (Nessa, "If he whistles, his cook comes with soup, and he is as good as new. Go up to the cook, and strike him first.",
                    "놈이 휘파람을 불면 요리사가 수프를 들고 와. 한 숟갈마다 멀쩡해지지. 그땐 요리사한테 다가가서 먼저 쳐."),
                (Nessa, "Mind your elbow. And take the page straight to her father.", "팔꿈치 조심하고. 되찾으면 곧장 그 애 아버지에게 가져가."),
            ],
            Thanks = ("\"Father, if you hear me calling, it is not me.\" But I have heard her. Every night. I had my boots off already.",
                "\"아버지, 제가 부르는 소리가 들려도 그건 제가 아니에요.\" …매일 밤 들었네. 나도 벌써 장화를 벗어 두었었지."),
            Gifts = [new Weapon(Tier: 1, Grade: 5, IsGreat: true), new Gear(GearKind.Ring, Tier: 1, Grade: 3)],
        },
    ];
}
