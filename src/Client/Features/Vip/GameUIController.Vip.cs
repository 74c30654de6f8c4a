/*
 * Claims the gift of a VIP level and takes over a changed level. The reply to a claim updates the
 * level, the hero's currencies and both inventories before the window is refreshed. TakeVipLevel
 * applies a new level to the hero, the display and the buffs.
 */
namespace Zererizoz.Client;

public partial class GameUIController
{
    public void SendAcquireVipLevelReward(int vipLevel) => SendOnce(new AcquireVipLevelRewardCommandBody { vipLevel = vipLevel });

    public void ResponseAcquireVipLevelReward(AcquireVipLevelRewardResponseBody response)
    {
        var level = Config.VIPLevelList.Get(Request<AcquireVipLevelRewardCommandBody>().vipLevel);
        // Has to precede the refresh at the end, since the gift page decides by this flag whether
        // to show the claim button or the mark for a claimed gift.
        level.SetRewardable(false);
        (Hero.StarEssense, Hero.MagicPowder) = (response.starEssence, response.magicPowder);
        MergeSlots(response.changedInventorySlots, new() { KeepsOthers = true, OffersItems = true });
        // Items are merged into the slots, but pets are appended, which relies on the reply naming
        // only pet slots that the list doesn't hold yet.
        foreach (var pet in response.changedPetInventorySlots)
            Hero.PetInventorySlotList.Add(new(pet.inventorySlotNo, new(pet) { AccountHeroId = Hero.CharacterAccountId }));
        Ui.UpdateAcquireVipLevelReward(level);
    }

    /// <summary>A new level is celebrated, and its bonuses count at once.</summary>
    void TakeVipLevel(int level)
    {
        // A level that hasn't changed stops here, so hearing the same level again doesn't replay
        // the effect.
        if (level == Hero.VIPLevel) return;
        Ui.ShowVipLevelUpEffect(level);
        // Must run before the level is set and the buffs are updated, or the battle power saved
        // would no longer be the one from before.
        Ui.SaveCurrentBattlePower();
        Hero.VIPLevel = level;
        Ui.HeroCorner.SetVIPLevel();
        Ui.UpdateBuffs();
    }
}

sealed class AcquireVipLevelRewardHandler(GameUIController ui)
    : ReplyHandler<AcquireVipLevelRewardResponseBody>(ui.ResponseAcquireVipLevelReward, refused: Toasts((101, "A22_TXT_039")), log: "acquireVipLevelReward");
