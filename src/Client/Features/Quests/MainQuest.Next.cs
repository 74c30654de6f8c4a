namespace Zererizoz.Client;

// The quest that follows a completed one comes in another form than the one in the hero's snapshot.
public partial class MainQuest
{
    public static MainQuest Next(PDMainQuest next)
    {
        var quest = new MainQuest(RowOf(next));
        foreach (var line in next.dialogues)
        {
            var row = new WPDMainQuestDialogue { mainQuestId = line.mainQuestId, dialogueId = line.id, npcId = line.npcId, dialogueKey = line.dialogueKey };
            quest.MainQuestDialogueList.Add(new(row));
        }
        foreach (var reward in next.rewards) quest.MainQuestRewardList.Add(MakeReward(reward));
        return quest;
    }

    static WPDMainQuest RowOf(PDMainQuest next) => new()
    {
        mainQuestId = next.id, chapterId = next.mainChapterId, nextMainQuestId = next.nextMainQuestId, type = next.type,
        nameKey = next.nameKey, targetGuideKey = next.targetGuideKey, completeGuideKey = next.completeGuideKey,
        completeDialogueKey = next.completeDialogueKey, npcId = next.npcId, completeNpcId = next.completeNpcId,
        itemId = next.itemId, itemCount = next.itemCount, monsterId = next.monsterId, monsterCount = next.monsterCount,
        exp = next.exp, gold = next.gold, requiredHeroLevel = next.requiredHeroLevel, moveType = next.moveType,
        targetContinentId = next.targetContinentId, targetXPosition = next.targetPosition.x, targetYPosition = next.targetPosition.y,
        targetZPosition = next.targetPosition.z, radius = next.radius,
    };

    static MainQuestReward MakeReward(PDMainQuestReward reward)
    {
        if (reward.petInstance is { } pet && Config.PetInstanceList.Find(pet.id) == null) Config.PetInstanceList.Add(Make(pet));
        var row = new WPDMainQuestReward
        {
            mainQuestId = reward.mainQuestId, rewardId = reward.id, itemType = reward.type, gearId = reward.gearId, itemId = reward.itemId,
            count = reward.count, petId = reward.petId, petInstanceId = reward.petInstance?.id ?? 0,
        };
        return new(row, reward.gearInstance is { } gear ? Make(gear) : null);
    }

    static PetInstance Make(PDPetInstance record)
    {
        var pet = new PetInstance(record.id, record.level);
        foreach (var attr in record.attributes) pet.PetInstanceAttrList.Add(new(attr.petInstanceId, attr.id, attr.value));
        return pet;
    }

    static GearInstance Make(PDGearInstance record)
    {
        var gear = new GearInstance(record.id, record.grade, record.owned, record.enchantLevel, record.elemental, record.elementalLevel, record.socketCount);
        foreach (var attr in record.attributes) gear.GearInstanceAttrList.Add(new(attr.type, attr.id, attr.value));
        return gear;
    }
}
