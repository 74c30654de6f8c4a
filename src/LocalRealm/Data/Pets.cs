/*
 * Holds the tables of pets and beads, turns them into catalogue rows and rolls the options of
 * single pets. Fill writes the rows, while RollOptions and Draw work from the same private tables,
 * so what is rolled stays within what the catalogue states. Nearly everything about a pet scales
 * with its tier, which is read from its number. The instance properties at the end describe each
 * pet twice, once as a gift and once as a draw.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>Pets and beads. The thousands of a pet's number are its tier; the two highest tiers share the last of three phases.</summary>
public static class Pets
{
    public const int Button = 1004, MaxLevel = 50, InventorySlots = 60, BeadSteps = 4;
    const int Phases = 3;

    /// <summary>
    /// A pet added here also gets levels, options, a collection entry, instances and a place in the
    /// draws. Its number must lie between 1000 and 4999, because collections and draws know only
    /// tiers 1 to 4.
    /// </summary>
    static readonly (int Id, Words Name, bool Ridable, double Scale)[] All =
    [
        (1001, ("Puffball", "솜뭉치"), false, 0.6), (1002, ("Mossfrog", "이끼개구리"), false, 0.6), (1003, ("Copper Finch", "구리방울새"), false, 0.5),
        (Button, ("Button", "단추"), true, 1),
        (2001, ("Lantern Fox", "등불여우"), false, 0.8), (2002, ("Pebble Turtle", "조약돌 거북"), true, 1),
        (2003, ("Dusk Owl", "황혼 올빼미"), false, 0.7),
        (3001, ("Thunder Ram", "천둥 숫양"), true, 1.2), (3002, ("Tide Otter", "물결 수달"), false, 0.8),
        (3003, ("Ember Cub", "불씨 새끼곰"), true, 1.1), (3004, ("Frost Lynx", "서리 스라소니"), true, 1.1),
        (4001, ("Skywhale Calf", "하늘고래 새끼"), true, 1.5), (4002, ("Amber Drake", "호박 드레이크"), true, 1.4),
        (4003, ("Moonstag", "달사슴"), true, 1.3),
    ];

    /// <summary>
    /// The place plus one is the bead's number, so new beads belong at the end. The value is that
    /// of rank 1 at level 1.
    /// </summary>
    static readonly (Words Name, int Attribute, double Value)[] Beads =
    [
        (("Bead of Life", "생명의 비드"), MaxHp, 60), (("Bead of Might", "완력의 비드"), PhysicalOffense, 4),
        (("Bead of Lore", "지식의 비드"), MagicalOffense, 4),
        (("Bead of Hide", "가죽의 비드"), PhysicalDefense, 3), (("Bead of Will", "의지의 비드"), MagicalDefense, 3),
        (("Bead of Aim", "조준의 비드"), Accuracy, 2),
        (("Bead of Air", "바람의 비드"), Dodge, 2), (("Bead of Thirst", "갈증의 비드"), HpPerHit, 1),
    ];

    /// <summary>The options that every pet rolls, each with its least value.</summary>
    static readonly Dictionary<int, int> Options = new()
    {
        [MaxHp] = 50, [Accuracy] = 4, [Dodge] = 4, [AddDamage] = 4, [DamageReduction] = 4, [HpPerHit] = 2,
    };

    internal static int BeadKinds => Beads.Length;

    static int Tier(int petId) => petId / 1000;

    /// <summary>
    /// The least value is the same for all tiers, and only the upper end grows: MaxHp goes from 50
    /// to 150 in tier 1 and from 50 to 600 in tier 4.
    /// </summary>
    static (int Least, int Most) OptionRange(int petId, int attrId) => (Options[attrId], Options[attrId] * 3 * Tier(petId));

    /// <param name="luck">with null, the options are those that this kind always has as a gift.</param>
    internal static Dictionary<int, int> RollOptions(int petId, Random luck)
    {
        // Seeding with the pet's number makes a gift's options repeatable. They also depend on the
        // order and number of the entries in Options, because the rolls are taken one after
        // another from the same sequence.
        luck ??= new(petId);
        return Options.Keys.ToDictionary(attrId => attrId, attrId =>
        {
            var (least, most) = OptionRange(petId, attrId);
            // The upper bound of Next is exclusive, so the added one lets the greatest value come
            // up.
            return luck.Next(least, most + 1);
        });
    }

    /// <summary>Any kind of pet that all may have; those of each tier are a third as likely as those of the tier below.</summary>
    internal static int Draw(Random luck)
    {
        // Of the 40 outcomes, 27 give tier 1, 9 tier 2, 3 tier 3 and 1 tier 4.
        int tier = luck.Next(40) switch { < 27 => 1, < 36 => 2, < 39 => 3, _ => 4 };
        // Every tier needs at least one pet in ForAll, or there would be nothing to pick from
        // here.
        return luck.OneOf([.. ForAll.Where(id => Tier(id) == tier)]);
    }

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        data.petPhases = [.. Enumerable.Range(1, Phases).Select(phase => new WPDPetPhase { phaseId = phase })];
        data.pets = [.. from pet in All
                        select new WPDPet
                        {
                            // Tiers 3 and 4 both end up in phase 3. The hero levels required below
                            // are 1, 31, 61 and 91 for the four tiers.
                            petId = pet.Id, nameKey = texts.Add("PET_NAME", pet.Id, pet.Name), phaseId = Math.Min(Tier(pet.Id), Phases),
                            requiredHeroLevel = (Tier(pet.Id) - 1) * 30 + 1,
                            ridable = pet.Ridable, viewScale = pet.Scale, advanceViewScale = 1.1,
                        }];
        data.petLevels = [.. from pet in All from level in Enumerable.Range(1, MaxLevel) select Level(pet.Id, level)];
        // Uses the same OptionRange as RollOptions, so the range shown and the range rolled cannot
        // drift apart.
        data.petOptionAttrs =
        [
            .. from pet in All
               from attrId in Options.Keys
               let range = OptionRange(pet.Id, attrId)
               select new WPDPetOptionAttr { petId = pet.Id, attrId = attrId, minValue = range.Least, maxValue = range.Most },
        ];
        data.petEquippedSlotExtendRecipes = [.. Enumerable.Range(1, Classes.Traditions).Select(slot => new WPDPetEquippedSlotExtendRecipe
        {
            slotId = slot, unOwnDia = slot * 100,
        })];
        FillCollections(data);
        FillBeads(data, texts);
    }

    static WPDPetLevel Level(int petId, int level)
    {
        // Most attributes are fractions of power, in whole numbers that round down. A tier 2 pet
        // at level 10 has power 28: offense 28, defense 14, accuracy 9, addDamage 5, hpPerHit 2
        // and maxHp 420. A tier 1 pet at level 1 has power 5 and so gets no hpPerHit.
        int tier = Tier(petId), power = tier * (4 + level);
        return new()
        {
            petId = petId, level = level, requiredHeart = 20 * tier * level, disassembleHeart = 10 * tier * level,
            qualityDisassembleUnOwnDia = 5 * tier,
            qualityDisassembleHeart = 15 * tier * level, physicalOffense = power, magicalOffense = power, physicalDefense = power / 2,
            magicalDefense = power / 2,
            accuracy = power / 3, maxHp = power * 15, moveSpeed = 1 + tier * 0.5, dodge = power / 3, addDamage = power / 5,
            hpPerHit = power / 10, hpAmp = tier * level * 2,
        };
    }

    static void FillCollections(WPDGameDatas data)
    {
        // There is one collection for each tier, and its number is the tier. The entries below
        // find their collection through Tier alone.
        data.petCollections = [.. Enumerable.Range(1, 4).Select(tier => new WPDPetCollection
        {
            petCollectionId = tier, requiredItemId = Items.PetSeal, requiredItemCount = tier * 5, sortNo = tier,
        })];
        data.petCollectionEntries =
        [
            .. from pet in All
               select new WPDPetCollectionEntry
               {
                   petCollectionId = Tier(pet.Id), petId = pet.Id, requiredPetLevel = 5 * Tier(pet.Id),
               },
        ];
        // Reads the collections written above, so it has to come after them. The collection of
        // tier 3 gives 600 MaxHp and 45 of either offense.
        data.petCollectionBuffs =
        [
            .. from collection in data.petCollections
               from buff in new[] { (MaxHp, 200), (PhysicalOffense, 15), (MagicalOffense, 15) }
               select new WPDPetCollectionBuff
               {
                   petCollectionId = collection.petCollectionId, attrId = buff.Item1,
                   value = buff.Item2 * collection.petCollectionId,
               },
        ];
    }

    static void FillBeads(WPDGameDatas data, Texts texts)
    {
        // All ranks and levels of a bead share one name, so it is added once, and the rows below
        // spell out the same key.
        for (int i = 0; i < Beads.Length; i++) texts.Add("BEAD_NAME", i + 1, Beads[i].Name);
        data.beadLevels =
        [
            .. from bead in Enumerable.Range(1, Beads.Length)
               from rank in Enumerable.Range(1, BeadSteps)
               from level in Enumerable.Range(1, Limits.BeadLevel)
               select new WPDBeadLevel
               {
                   // For the Bead of Life at rank 2 and level 3, exp is 100, requiredExp is 50 * 2
                   // * 3 * 4 / 2 = 600 and the value is 60 * 2 * 3 = 360. One of two neighbouring
                   // levels is even, so the halving loses nothing.
                   beadId = bead, nameKey = $"BEAD_NAME_{bead:0000}", beadRankId = rank, level = level, grade = rank,
                   exp = 25 * rank * rank,
                   requiredExp = 50 * rank * level * (level + 1) / 2, attrId = Beads[bead - 1].Attribute,
                   value = Beads[bead - 1].Value * rank * level,
               },
        ];
        // Ten at once cost as much powder as nine single ones.
        data.beadMakeSteps = [.. Enumerable.Range(1, BeadSteps).Select(step => new WPDBeadMakeStep
        {
            stepId = step, make1xBeadPowder = 50 * step, make10xBeadPowder = 450 * step,
        })];
        data.beadSocketExtendRecipes = [.. Enumerable.Range(1, Classes.Traditions).Select(socket => new WPDBeadSocketExtendRecipe
        {
            socketId = socket, unOwnDia = socket * 100,
        })];
    }

    // --- What cards say of a pet before it comes ---

    const int FirstDrawn = 10_000;

    /// <summary>As a gift, a pet is what the instance with its own number says. A draw rolls the options, so its catalogue names the least of each.</summary>
    internal static int DrawnInstance(int petId) => FirstDrawn + petId;

    /// <summary>
    /// Builds a new array on each read, with two rows for each pet. Pet 3002 has instance 3002 as a
    /// gift and 13,002 as a draw; the two ranges stay apart while pet numbers are below 10,000.
    /// </summary>
    internal static WPDPetInstance[] Instances =>
        [.. from pet in All from id in new[] { pet.Id, DrawnInstance(pet.Id) } select new WPDPetInstance { petInstanceId = id, level = 1 }];

    /// <summary>
    /// The gift's options are rolled again on each read but come out the same, because the roll
    /// without luck is seeded by the pet's number.
    /// </summary>
    internal static WPDPetInstanceAttr[] InstanceAttributes =>
    [
        .. from pet in All
           from instance in new[] { (Id: pet.Id, Options: RollOptions(pet.Id, luck: null)), (Id: DrawnInstance(pet.Id), Options: Options) }
           from option in instance.Options
           select new WPDPetInstanceAttr { petInstanceId = instance.Id, attrId = option.Key, value = option.Value },
    ];

    /// <summary>Those that anybody may have. There is only one of the story's ram.</summary>
    internal static IEnumerable<int> ForAll => from pet in All where pet.Id != Button select pet.Id;
}
