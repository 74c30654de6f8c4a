using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Pets, in four phases; the thousands of a pet's number are its phase. Beads raise what an active pet gives.</summary>
public static class Pets
{
    public const int First = 1001, Button = 1004, MaxLevel = 50;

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

    static readonly (Words Name, int Attribute, double Value)[] Beads =
    [
        (("Bead of Life", "생명의 비드"), Attr.MaxHp, 60), (("Bead of Might", "완력의 비드"), Attr.PhysicalOffense, 4),
        (("Bead of Lore", "지식의 비드"), Attr.MagicalOffense, 4),
        (("Bead of Hide", "가죽의 비드"), Attr.PhysicalDefense, 3), (("Bead of Will", "의지의 비드"), Attr.MagicalDefense, 3),
        (("Bead of Aim", "조준의 비드"), Attr.Accuracy, 2),
        (("Bead of Air", "바람의 비드"), Attr.Dodge, 2), (("Bead of Thirst", "갈증의 비드"), Attr.HpPerHit, 1),
    ];

    static int Phase(int petId) => petId / 1000;

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        data.petPhases = [.. Enumerable.Range(1, 4).Select(phase => new WPDPetPhase { phaseId = phase })];
        data.pets = [.. from pet in All
                        select new WPDPet
                        {
                            petId = pet.Id, nameKey = texts.Add("PET_NAME", pet.Id, pet.Name), phaseId = Phase(pet.Id),
                            requiredHeroLevel = (Phase(pet.Id) - 1) * 30 + 1,
                            ridable = pet.Ridable, viewScale = pet.Scale, advanceViewScale = 1.1,
                        }];
        data.petLevels = [.. from pet in All from level in Enumerable.Range(1, MaxLevel) select Level(pet.Id, level)];
        data.petOptionAttrs = [.. from pet in All
                                  from option in new[] { (Attr.MaxHp, 50), (Attr.Accuracy, 4), (Attr.Dodge, 4), (Attr.AddDamage, 4),
                                      (Attr.DamageReduction, 4), (Attr.HpPerHit, 2) }
                                  select new WPDPetOptionAttr
                                  {
                                      petId = pet.Id, attrId = option.Item1, minValue = option.Item2,
                                      maxValue = option.Item2 * 3 * Phase(pet.Id),
                                  }];
        data.petEquippedSlotExtendRecipes = [.. Enumerable.Range(1, Classes.Traditions).Select(slot => new WPDPetEquippedSlotExtendRecipe
        {
            slotId = slot, unOwnDia = slot * 100,
        })];
        FillCollections(data);
        FillBeads(data, texts);
    }

    static WPDPetLevel Level(int petId, int level)
    {
        int phase = Phase(petId), power = phase * (4 + level);
        return new()
        {
            petId = petId, level = level, requiredHeart = 20 * phase * level, disassembleHeart = 10 * phase * level,
            qualityDisassembleUnOwnDia = 5 * phase,
            qualityDisassembleHeart = 15 * phase * level, physicalOffense = power, magicalOffense = power, physicalDefense = power / 2,
            magicalDefense = power / 2,
            accuracy = power / 3, maxHp = power * 15, moveSpeed = 1 + phase * 0.5, dodge = power / 3, addDamage = power / 5,
            hpPerHit = power / 10, hpAmp = phase * level * 2,
        };
    }

    static void FillCollections(WPDGameDatas data)
    {
        data.petCollections = [.. Enumerable.Range(1, 4).Select(phase => new WPDPetCollection
        {
            petCollectionId = phase, requiredItemId = Items.PetSeal, requiredItemCount = phase * 5, sortNo = phase,
        })];
        data.petCollectionEntries = [.. from pet in All
                                        select new WPDPetCollectionEntry
                                        {
                                            petCollectionId = Phase(pet.Id), petId = pet.Id, requiredPetLevel = 5 * Phase(pet.Id),
                                        }];
        data.petCollectionBuffs = [.. from collection in data.petCollections
                                      from buff in new[] { (Attr.MaxHp, 200), (Attr.PhysicalOffense, 15), (Attr.MagicalOffense, 15) }
                                      select new WPDPetCollectionBuff
                                      {
                                          petCollectionId = collection.petCollectionId, attrId = buff.Item1,
                                          value = buff.Item2 * collection.petCollectionId,
                                      }];
    }

    static void FillBeads(WPDGameDatas data, Texts texts)
    {
        for (int i = 0; i < Beads.Length; i++) texts.Add("BEAD_NAME", i + 1, Beads[i].Name);
        data.beadLevels = [.. from bead in Enumerable.Range(1, Beads.Length)
                              from rank in Enumerable.Range(1, 4)
                              from level in Enumerable.Range(1, 100)
                              select new WPDBeadLevel
                              {
                                  beadId = bead, nameKey = $"BEAD_NAME_{bead:0000}", beadRankId = rank, level = level, grade = rank,
                                  exp = 10 * rank * level,
                                  requiredExp = 50 * rank * level * (level + 1) / 2, attrId = Beads[bead - 1].Attribute,
                                  value = Beads[bead - 1].Value * rank * level,
                              }];
        data.beadMakeSteps = [.. Enumerable.Range(1, 5).Select(step => new WPDBeadMakeStep
        {
            stepId = step, make1xBeadPowder = 50 * step, make10xBeadPowder = 450 * step,
        })];
        data.beadSocketExtendRecipes = [.. Enumerable.Range(1, Classes.Traditions).Select(socket => new WPDBeadSocketExtendRecipe
        {
            socketId = socket, unOwnDia = socket * 100,
        })];
    }

    /// <summary>Pets as rewards and draws give them: one of each, by its own number.</summary>
    internal static WPDPetInstance[] Instances => [.. from pet in All select new WPDPetInstance { petInstanceId = pet.Id, level = 1 }];

    internal static WPDPetInstanceAttr[] InstanceAttributes =>
        [.. from pet in All select new WPDPetInstanceAttr { petInstanceId = pet.Id, attrId = Attr.MaxHp, value = 100 * Phase(pet.Id) }];

    internal static IEnumerable<int> Ids => All.Select(pet => pet.Id);
}
