namespace Zererizoz.Client;

// Titles that the hero's points earn, and the trophies that hang on them.
public partial class GameUIController
{
    const int EnchantStone = 72; // the type of item that fame trophies take

    // --- Titles ---

    public void SendAcquireAchieve() => SendGenericCommand(new AcquireAchieveCommandBody());

    public void ResponseAcquireAchieve(AcquireAchieveResponseBody body)
    {
        Hero.UpdateAchieve(body.achieveId, body.achieveTitleKey, body.achievePoint);
        Config.SendOfferwallTracking("Achievement Titles", mayRepeat: true);
        _view.UpdateAcquireAchieve();
    }

    public void SendAcquireFame() => SendGenericCommand(new AcquireFameCommandBody());

    public void ResponseAcquireFame(AcquireFameResponseBody body)
    {
        Hero.UpdateFame(body.fameId, body.fameTitleKey);
        Config.SendOfferwallTracking("Honor Titles", mayRepeat: true);
        _view.UpdateAcquireFame();
    }

    public void EventAchieveAccomplishedEventHandler(SEBAchieveAccomplishedEventBody body)
    {
        (Hero.OwnDia, Hero.AchievePoint) = (body.ownDia, body.achievePoint);
        _view.UpdateAcquireAchieve();
        foreach (int entryId in body.entries) Config.FindAchieveEntry(entryId)?.Completed = true;
        _view.DisplayAchieveAccomplishedEvent(body.entries);
    }

    // --- Trophies ---

    public void SendAchieveTrophyEnchant() => SendGenericCommand(new EnchantAchieveTrophyCommandBody());

    public void ResponseEnchantTrophy(EnchantAchieveTrophyResponseBody body)
    {
        Hero.SetDia(body.dia);
        (Hero.AchievePoint, Hero.TotalEnchantCountAchieveTrophy) = (body.achievePoint, body.enchantCount);
        bool isComplete = Advance(Hero.ActivateAchieveTrophy, Config.AchieveTrophyList.Find(body.trophyId), body.trophyId, body.switchId, body.entryId);
        if (isComplete) _view.NextTrophyActivate(body.trophyId, body.switchId, body.entryId);
        else _view.UpdateTrophyImage(body.trophyId - 1, body.switchId, body.entryId);
        _view.ResponseEnchantAchieveTrophy();
    }

    /// <param name="nEnchantItemUseCount">how many stones the player spends at once.</param>
    public void SendFameTrophyEnchant(int nEnchantItemUseCount) =>
        SendGenericCommand(new EnchantFameTrophyCommandBody(), new StonesSpent(nEnchantItemUseCount));

    sealed record StonesSpent(int Count);

    public void ResponseEnchantFameTrophy(EnchantFameTrophyResponseBody body)
    {
        Hero.SetDia(body.dia);
        Hero.TotalEnchantCountFameTrophy = body.enchantCount;
        bool isComplete = Advance(Hero.ActivateFameTrophy, Config.FameTrophyList.Find(body.trophyId), body.trophyId, body.switchId, body.entryId);
        Config.AddItemTypeUseCount(body.date, EnchantStone, Request<StonesSpent>().Count);
        if (isComplete) _view.NextFameTrophyActivate(body.trophyId, body.switchId, body.entryId);
        else _view.UpdateFameTrophyImage(body.trophyId - 1, body.switchId, body.entryId);
        _view.ResponseEnchantFameTrophy();
        UpdateInventorySlots(body.changedInventorySlot, null, bUsePopup: true);
        _view.ChangeEnchantItemCount();
    }

    /// <summary>The hero has reached an entry of a trophy.</summary>
    /// <param name="reached">how far he has come with each.</param>
    /// <returns>whether it was the trophy's last.</returns>
    static bool Advance(List<ActivateTrophy> reached, Trophy trophy, int trophyId, int switchId, int entryId)
    {
        if (reached.Find(position => position.TrophyId == trophyId) is { } position) (position.SwitchId, position.EntryId) = (switchId, entryId);
        else reached.Add(new(trophyId, switchId, entryId));

        var part = trophy?.TrophySwitchList.Find(part => part.SwitchId == switchId);
        if (part?.GetEntry(entryId) is not { } entry) return false;
        entry.IsActivate = true;
        if (part.SwitchEntryList.Count == entryId) part.IsActive = true;
        return part.IsActive && trophy.TrophySwitchList.Count == switchId;
    }
}
