namespace Zererizoz.LocalRealm;

/// <summary>What an item's description says: what things of its type are for, or what it is for itself where they differ.</summary>
static class ItemPurposes
{
    static readonly Words CountsAhead =
        ("What a hero of level 100 learns counts in his next tradition.", "레벨 100에서 얻은 경험치는 다음 전승에 반영됩니다.");

    static Words Lesson(int percent) =>
        new Words($"For half an hour, monsters bring {percent}% more experience.", $"30분 동안 몬스터에게서 얻는 경험치가 {percent}% 늘어납니다.") + CountsAhead;

    public static Words OfElixir(Words stat, int gain) =>
        ($"Raises your {stat.English.ToLowerInvariant()} by {gain} for half an hour.", $"30분 동안 {stat.Korean} 수치가 {gain} 증가합니다.");

    public static Words OfMarble(Words stat, int gain) =>
        ($"Raises your {stat.English.ToLowerInvariant()} by {gain} for good.", $"{stat.Korean} 수치를 영구히 {gain} 올려 줍니다.");

    public static readonly Dictionary<int, Words> OfItem = new()
    {
        [Items.ElixirOfLearning] = Lesson(50), [Items.GreatElixirOfLearning] = Lesson(100),
        [Items.CostumeShuffle] = ("Draws another costume collection for you. Strong monsters drop it, from level 30 on.",
            "다른 코스튬 컬렉션을 새로 뽑습니다. 레벨 30 이상의 몬스터가 떨어뜨립니다."),
        [Items.CostumeSeal] = ("Activates your costume collection once you own all of it. It doesn't draw another one.",
            "모두 모은 코스튬 컬렉션을 활성화합니다. 다른 컬렉션을 뽑을 수는 없습니다."),
        [Items.PetSeal] = ("Activates pet collections.", "펫 컬렉션을 활성화합니다."),
    };

    public static Words Of(int itemType) => itemType switch
    {
        ItemKind.HpPotion => ("Restores health at once.", "생명력을 즉시 회복합니다."),
        ItemKind.MpPotion => ("Restores mana, which never runs out here. Merchants pay for it.", "마나를 회복하지만, 이곳에서는 마나가 줄지 않습니다. 상인에게 팔 수 있습니다."),
        ItemKind.ElementStone => ("Holds the power of an element, for gear at the refinery.", "속성의 힘이 담겨 있어 제련소에서 장비에 사용합니다."),
        ItemKind.Rune => ("The refinery works it into a weapon or into armor, where it raises an attribute.", "제련소에서 무기나 방어구에 새겨 능력치를 올립니다."),
        ItemKind.JewelShard => ("What is left of gear that was taken apart. Merchants pay for it.", "장비를 분해하고 남은 조각입니다. 상인에게 팔 수 있습니다."),
        ItemKind.Jewel => ("A cut stone. Merchants pay well for it.", "세공된 보석입니다. 상인에게 비싸게 팔 수 있습니다."),
        ItemKind.Orichalcum or ItemKind.ShiningOrichalcum or ItemKind.BrilliantOrichalcum =>
            ("A rare metal for enchanting gear at the refinery.", "제련소에서 장비를 강화하는 데 쓰는 귀한 금속입니다."),
        ItemKind.Moonstone => ("A pale stone for working on gear at the refinery.", "제련소에서 장비를 손질하는 데 쓰는 창백한 돌입니다."),
        ItemKind.MonsterEssence => ("Enter it in the monster book, or hand it in for rewards.", "몬스터 도감에 등록하거나 제출해 보상을 받습니다."),
        ItemKind.Quest => ("Somebody is waiting for it. Follow your quest.", "누군가 기다리고 있는 물건입니다. 퀘스트를 진행하세요."),
        ItemKind.ProtectionScroll => ("Protects your gear when enchanting fails.", "강화에 실패했을 때 장비를 보호합니다."),
        ItemKind.Elixir => ("Drink it for a boon that lasts a while.", "마시면 한동안 이로운 효과를 얻습니다."),
        ItemKind.MarblePiece => ("Several pieces make a marble at the refinery.", "제련소에서 여러 개를 모아 구슬을 만듭니다."),
        ItemKind.Marble => ("Raises an attribute for good.", "능력치를 영구히 올려 줍니다."),
        ItemKind.WaterOfLife => ("Give it to your guild, whose buffs grow by it.", "길드에 기부하면 길드 버프가 성장합니다."),
        ItemKind.GoldBar or ItemKind.GoldPocket => ("Use it to receive gold.", "사용하면 골드를 얻습니다."),
        ItemKind.GearDrawTicket => ("Good for one free draw of gear or materials.", "장비나 재료가 나오는 무료 뽑기를 한 번 할 수 있습니다."),
        ItemKind.GearBox => ("Holds a piece of gear of its grade.", "같은 등급의 장비가 하나 들어 있습니다."),
        ItemKind.UnknownMarble => ("Nobody knows yet which attribute this marble raises.", "어떤 능력치를 올려 줄지 아직 알 수 없는 구슬입니다."),
        ItemKind.AchieveSeal or ItemKind.HighRankAchieveSeal => ("Use it to receive achievement points.", "사용하면 업적 점수를 얻습니다."),
        ItemKind.FameSeal or ItemKind.HighRankFameSeal => ("Use it to receive fame.", "사용하면 명성을 얻습니다."),
        ItemKind.MagicPowderBundle => ("Use it to receive magic powder for the refinery.", "사용하면 제련소에서 쓰는 마법 가루를 얻습니다."),
        ItemKind.ExpTicket => new Words("Use it to receive experience.", "사용하면 경험치를 얻습니다.") + CountsAhead,
        ItemKind.OwnDiaPocket => ("Use it to receive bound diamonds.", "사용하면 귀속 다이아를 얻습니다."),
        ItemKind.Crystal => ("Makes your flying mount and its breaths stronger.", "비행 탈것과 숨결을 강화할 때 사용합니다."),
        ItemKind.FPPotion or ItemKind.NormalFPPotion => ("Restores the points that flying uses up.", "비행에 쓰는 포인트를 회복합니다."),
        ItemKind.StarEssensePocket or ItemKind.NormalStarEssensePocket =>
            ("Use it to receive star essence, which lights constellations.", "사용하면 별자리를 밝히는 별의 정수를 얻습니다."),
        ItemKind.PetDrawTicket => ("Good for one draw of a pet.", "펫 뽑기를 한 번 할 수 있습니다."),
        ItemKind.BeadPocket or ItemKind.BeadPowder => ("Use it to receive powder for making beads.", "사용하면 비드 제작에 쓰는 가루를 얻습니다."),
        ItemKind.AtonePotion => ("Takes away PK points, which come from slaying other heroes.", "다른 영웅을 쓰러뜨려 쌓인 PK 점수를 줄여 줍니다."),
        ItemKind.Heart => ("Use it to receive hearts, with which pets grow.", "사용하면 펫을 키우는 하트를 얻습니다."),
        ItemKind.GuildPoint => ("Use it to receive guild points.", "사용하면 길드 포인트를 얻습니다."),
        ItemKind.RevivalStone => ("Lets you rise again where you fell.", "쓰러진 자리에서 바로 부활할 수 있습니다."),
        ItemKind.UniqueGearTicket => ("Use it to receive unique gear.", "사용하면 유니크 장비를 얻습니다."),
        ItemKind.EventItem => ("Monsters drop it during the event. Exchange it among the special events.", "이벤트 기간에 몬스터가 떨어뜨립니다. 스페셜 이벤트에서 교환하세요."),
        ItemKind.ExchangeTicket => ("Use it, and a pet of any kind comes to you.", "사용하면 임의의 펫을 얻습니다."),
        ItemKind.BonusDiaPocket => ("Use it to receive diamonds.", "사용하면 다이아를 얻습니다."),
        ItemKind.PatternScroll => ("Grants a pattern that draws loot from further away.", "더 먼 곳의 전리품을 끌어오는 문양을 얻습니다."),
        ItemKind.CostumeTicket => ("Use it to receive its costume.", "사용하면 해당 코스튬을 얻습니다."),
        ItemKind.AttributeStone => ("Spent on strengthening attributes.", "능력치를 강화할 때 사용합니다."),
        ItemKind.UltimateGemPiece => ("Strong monsters leave these. Several make an ultimate gem.", "강한 몬스터가 남깁니다. 여러 개를 모아 궁극 젬을 만듭니다."),
        ItemKind.UltimateGem => ("Set into ultimate gear, it raises an attribute.", "궁극 장비에 장착하면 능력치가 오릅니다."),
        ItemKind.BlessScroll => ("Raises the chance that composed gear is blessed.", "합성한 장비가 축복받을 확률을 높여 줍니다."),
        ItemKind.EnchantAid => ("Raises the chance that enchanting succeeds.", "강화 성공 확률을 높여 줍니다."),
        ItemKind.AwakeningBoard => ("Needed to awaken ultimate gear.", "궁극 장비를 각성할 때 필요합니다."),
        ItemKind.CostumeThread => ("Spent on improving a costume.", "코스튬을 강화할 때 사용합니다."),
        ItemKind.CollectionSeal => ("Spent on choosing and activating collections.", "컬렉션을 고르고 활성화할 때 사용합니다."),
        ItemKind.Seed => ("Raises the chance to compose and to awaken ultimate gear.", "궁극 장비의 합성과 각성 성공 확률을 높여 줍니다."),
        ItemKind.Catalyst => ("Ultimate gear gains more from the gear that it is fed.", "궁극 장비가 재료 장비에서 더 많은 힘을 얻게 합니다."),
        ItemKind.NameTicket => ("Lets you give your hero a new name.", "영웅의 이름을 바꿀 수 있습니다."),
        ItemKind.FlightMaterial => ("Spent on becoming a better flyer.", "비행 능력을 키울 때 사용합니다."),
        ItemKind.HonorSymbol => ("Spent on enchanting the trophy of fame.", "명성 트로피를 강화할 때 사용합니다."),
        ItemKind.CostumeCollectionTicket => ("Lets you pick a costume collection yourself.", "코스튬 컬렉션을 직접 고를 수 있습니다."),
        ItemKind.VipPointToken => ("Use it to receive VIP points.", "사용하면 VIP 포인트를 얻습니다."),
        _ => throw new ArgumentOutOfRangeException(nameof(itemType), itemType, "Nothing says what items of this type are for."),
    };
}
