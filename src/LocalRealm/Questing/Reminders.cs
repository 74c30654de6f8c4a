namespace Zererizoz.LocalRealm;

/// <summary>
/// Better gear than the hero wears is soon forgotten in his bag, since its card goes after a few seconds. Whoever sends him on a quest
/// reminds him, once for each piece.
/// </summary>
static class Reminders
{
    /// <summary>By the slots of gear. The Korean lines address nobody, so anyone can say them.</summary>
    static readonly Dictionary<int, Words> Lines = new()
    {
        [Gears.SlotOf(Gears.Necklace)] = ("Wait. The necklace in your bag is better than the one on your neck. Open the bag, and put it on.",
            "참, 가방 속의 그 목걸이! 지금 건 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.SlotOf(Gears.Earring)] = ("Wait. There is a better earring in your bag than on your ear. Open the bag, and put it on.",
            "참, 가방 속의 그 귀걸이! 지금 건 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.SlotOf(Gears.Ring)] = ("Wait. There is a better ring in your bag than on your finger. Open the bag, and put it on.",
            "참, 가방 속의 그 반지! 지금 낀 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.WeaponSlot] = ("Wait. The weapon in your bag is better than the one in your hand. Open the bag, and take it out.",
            "참, 가방 속의 그 무기! 지금 든 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.ShieldSlot] = ("Wait. The shield in your bag is better than the one on your arm. Open the bag, and take it out.",
            "참, 가방 속의 그 방패! 지금 든 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.SlotOf(Gears.Helmet)] = ("Wait. The helmet in your bag is better than the one on your head. Open the bag, and put it on.",
            "참, 가방 속의 그 투구! 지금 쓴 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.SlotOf(Gears.Suit)] = ("Wait. The suit in your bag is better than the one on your back. Open the bag, and put it on.",
            "참, 가방 속의 그 갑옷! 지금 입은 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.SlotOf(Gears.Gauntlet)] = ("Wait. The gauntlets in your bag are better than those on your hands. Open the bag, and put them on.",
            "참, 가방 속의 그 장갑! 지금 낀 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.SlotOf(Gears.Boots)] = ("Wait. The boots in your bag are better than those on your feet. Open the bag, and put them on.",
            "참, 가방 속의 그 장화! 지금 신은 것보다 좋은 물건. 가방을 열고 바로 착용!"),
        [Gears.SlotOf(Gears.Emblem)] = ("Wait. The emblem in your bag is better than the one you wear. Open the bag, and put it on.",
            "참, 가방 속의 그 문장! 지금 단 것보다 좋은 물건. 가방을 열고 바로 착용!"),
    };

    public static void AddTexts(Texts texts)
    {
        foreach (var (slot, line) in Lines) texts.Add("GEAR_WAITS", slot, line);
    }

    /// <summary>Chooses the piece that the talk of the hero's next quest mentions, if one waits. Before an errand nobody talks.</summary>
    public static void Choose(GameData data, Hero hero)
    {
        var (progress, bag) = (hero.Of<StoryProgress>(), new Bag(hero));
        progress.MentionedSlot = 0;
        if (Quests.Dialogues(progress.QuestId + 1).Length == 0) return;
        var waiting = hero.Gears.Where(gear => bag.SlotOf(gear) != null && !progress.Mentioned.Contains(gear.id) && IsBetter(data, hero, gear))
            .GroupBy(gear => Gears.SlotOf(data.Gear(gear.gearId).gearType)).FirstOrDefault();
        progress.MentionedSlot = waiting?.Key ?? 0;
        foreach (var gear in waiting?.ToArray() ?? []) progress.Mentioned.Add(gear.id);
    }

    /// <summary>As the client's card does, this leaves him his way to fight: with both hands, or with one.</summary>
    static bool IsBetter(GameData data, Hero hero, PDAccountHeroGearEx gear)
    {
        var kind = data.Gear(gear.gearId);
        int slot = Gears.SlotOf(kind.gearType);
        bool changesHands = slot is Gears.WeaponSlot or Gears.ShieldSlot && hero.Weapon is { } weapon && data.Gear(weapon.gearId).twoHand != kind.twoHand;
        bool isPaired = kind.gearType is Gears.Earring or Gears.Ring;
        return !changesHands && Gearing.CanWear(data, hero, gear, slot) && (Strengthens(slot) || isPaired && Strengthens(slot + 1));

        bool Strengthens(int place)
        {
            int before = HeroValues.BattlePower(data, hero);
            var worn = hero.Worn.FirstOrDefault(own => own.equippedGearSlotId == place);
            worn?.equippedGearSlotId = 0;
            gear.equippedGearSlotId = place;
            int after = HeroValues.BattlePower(data, hero);
            gear.equippedGearSlotId = 0;
            worn?.equippedGearSlotId = place;
            return after > before;
        }
    }

    /// <summary>The line that follows a quest's written ones, from the one who sends him.</summary>
    public static WPDMainQuestDialogue[] Extend(WPDMainQuestDialogue[] talk, Hero hero, WPDMainQuest quest) =>
        talk.Length == 0 || hero.Of<StoryProgress>().MentionedSlot is not (> 0 and var slot) ? talk :
        [
            .. talk,
            new()
            {
                mainQuestId = quest.mainQuestId, dialogueId = talk.Length + 1, npcId = quest.npcId, dialogueKey = $"GEAR_WAITS_{slot:0000}",
            },
        ];
}
