namespace Zererizoz.Client;

/// <summary>Rewards of quests in cells. A tap shows one in full.</summary>
static class QuestRewards
{
    public static void ShowReward(this ThingCell cell, int itemId, int count, bool isBound = true)
    {
        cell.ShowItem(itemId, count, isBound);
        cell.Tapped = () => Ui.OpenQuestEqmtInfoPopup(itemId, count, null, null);
    }

    public static void Show(ThingCell cell, MainQuestReward reward)
    {
        switch (reward.ItemType)
        {
            case PDMainQuestReward.kType_Gear:
                cell.ShowGear(reward.GearId, reward.GearInstance);
                cell.Tapped = () => Ui.OpenRewardInfo(window => window.DisplayHeroGearInfo(reward.GearId, reward.GearInstance));
                break;
            case PDMainQuestReward.kType_Item: cell.ShowReward(reward.ItemId, reward.Count); break;
            case PDMainQuestReward.kType_Pet:
                cell.ShowPet(reward.PetId, count: reward.Count, isBound: true);
                cell.Tapped = () => Ui.OpenRewardInfo(window => window.DIsplayHeroPetInfo(reward.PetId, reward.PetInstance));
                break;
            default: cell.ShowPicture(CardParts.Picture("mount_01"), count: reward.Count, isBound: true); break;
        }
    }
}
