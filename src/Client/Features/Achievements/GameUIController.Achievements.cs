namespace Zererizoz.Client;

// Titles that the hero's points earn, and the trophies that hang on them.
public partial class GameUIController
{
    // --- Titles ---

    public void SendAcquireAchieve() => SendForStrength(new AcquireAchieveCommandBody());

    public void ResponseAcquireAchieve(AcquireAchieveResponseBody body)
    {
        Hero.UpdateAchieve(body.achieveId, body.achieveTitleKey, body.achievePoint);
        new AchieveTrophies(Hero).Reckon();
        Config.SendOfferwallTracking("Achievement Titles", mayRepeat: true);
        Toast("A13_TXT_042");
        Ui.PlaySound("GET_TITLE");
        Ui.UpdateAcquireAchieve();
    }

    public void SendAcquireFame() => SendForStrength(new AcquireFameCommandBody());

    public void ResponseAcquireFame(AcquireFameResponseBody body)
    {
        Hero.UpdateFame(body.fameId, body.fameTitleKey);
        Hero.FameTrophies.Reckon();
        Config.SendOfferwallTracking("Honor Titles", mayRepeat: true);
        Ui.PlaySound("GET_TITLE");
        Ui.UpdateAcquireFame();
    }

    public void EventAchieveAccomplishedEventHandler(SEBAchieveAccomplishedEventBody body)
    {
        (Hero.OwnDia, Hero.AchievePoint) = (body.ownDia, body.achievePoint);
        foreach (int entryId in body.entries) Config.FindAchieveEntry(entryId)?.Completed = true;
        Ui.SaveCurrentBattlePower(); // a mission changes nothing of it, so no old change is told again
        Ui.UpdateAcquireAchieve();
        GainBanners.DisplayAchieveAccomplishedEvent(body.entries);
    }

    // --- Trophies ---

    public void SendAchieveTrophyEnchant() => SendForStrength(new EnchantAchieveTrophyCommandBody());

    public void ResponseEnchantTrophy(EnchantAchieveTrophyResponseBody body)
    {
        Hero.SetDia(body.dia);
        (Hero.AchievePoint, Hero.TotalEnchantCountAchieveTrophy) = (body.achievePoint, body.enchantCount);
        new AchieveTrophies(Hero).Advance(body.trophyId, body.switchId, body.entryId);
        Ui.UpdateTrophyImage(body.trophyId);
        Ui.ShowNewPower();
    }

    /// <param name="itemCount">how many stones the player spends at once.</param>
    public void SendFameTrophyEnchant(int itemCount) => SendForStrength(new EnchantFameTrophyCommandBody(), new StonesSpent(itemCount));

    sealed record StonesSpent(int Count);

    public void ResponseEnchantFameTrophy(EnchantFameTrophyResponseBody body)
    {
        Ui.DayChange.Hear(body.date);
        Hero.SetDia(body.dia);
        Hero.TotalEnchantCountFameTrophy = body.enchantCount;
        Hero.FameTrophies.Advance(body.trophyId, body.switchId, body.entryId);
        Config.AddItemTypeUseCount(body.date, ItemKind.HonorSymbol, Request<StonesSpent>().Count);
        UpdateInventorySlots(body.changedInventorySlot, null, offersItems: true);
        Ui.UpdateFameTrophyImage(body.trophyId);
        Ui.ShowNewPower();
    }
}
