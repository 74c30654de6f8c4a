namespace Zererizoz.Client;

// Items that change one total of the hero. Each type has a command of its own; all of them work alike.
public partial class GameUIController
{
    // --- Money ---

    public void SendUseGoldBar(int slotNo, int count, bool isExtraSlot) => SendUse<UseGoldBarCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseGoldBar(UseGoldBarResponseBody response) =>
        FinishUse("A02_TXT_115", (Hero.OwnGold, Hero.OwnGold = response.ownGold), Ui.UpdateInventorySlot, (ItemKind.GoldBar, response.date));

    public void SendUseGoldPocket(int slotNo, int count, bool isExtraSlot) => SendUse<UseGoldPocketCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseGoldPocket(UseGoldPocketResponseBody response) =>
        FinishUse("A02_TXT_070", (Hero.OwnGold, Hero.OwnGold = response.ownGold), Ui.UpdateInventorySlot);

    public void SendUseOwnDiaPocket(int slotNo, int count, bool isExtraSlot) => SendUse<UseOwnDiaPocketCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseOwnDiaPocket(UseOwnDiaPocketResponseBody response) =>
        FinishUse("A02_TXT_075", (Hero.OwnDia, Hero.OwnDia = response.ownDia), Ui.UpdateInventorySlot);

    public void SendUseBonusDiaPocket(int slotNo, int count, bool isExtraSlot) => SendUse<UseBonusDiaPocketCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseBonusDiaPocket(UseBonusDiaPocketResponseBody response)
    {
        int before = Hero.Dia;
        Hero.SetDia(response.dia);
        FinishUse("A02_TXT_150", (before, response.dia), Ui.UpdateInventorySlot);
    }

    // --- Materials ---

    public void SendUseMagicPowderBundle(int slotNo, int count, bool isExtraSlot) =>
        SendUse<UseMagicPowderBundleCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseMagicPowderBundle(UseMagicPowderBundleResponseBody response) =>
        FinishUse("A02_TXT_073", (Hero.MagicPowder, Hero.MagicPowder = response.magicPowder), Ui.UpdateInventorySlot);

    public void SendUseStarEssensePocket(int slotNo, int count, bool isExtraSlot) =>
        SendUse<UseStarEssensePocketCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseStarEssensePocket(UseStarEssensePocketResponseBody response) =>
        FinishUse("A02_TXT_113", (Hero.StarEssense, Hero.StarEssense = response.starEssense), Ui.UpdateInventorySlot);

    public void SendUseNormalStarEssensePocket(int slotNo, int count, bool isExtraSlot) =>
        SendUse<UseNormalStarEssensePocketCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseNormalStarEssensePocket(UseNormalStarEssensePocketResponseBody response) => FinishUse("A02_TXT_170",
        (Hero.StarEssense, Hero.StarEssense = response.starEssense), Ui.UpdateInventorySlot, (ItemKind.NormalStarEssensePocket, response.date));

    public void SendUseHeart(int slotNo, int count, bool isExtraSlot) => SendUse<UseHeartCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseHeart(UseHeartResponseBody response) => FinishUse("A02_TXT_129", (Hero.Heart, Hero.Heart = response.heart), Ui.UpdateInventorySlot);

    public void SendUseBeadPocket(int slotNo, int count, bool isExtraSlot) => SendUse<UseBeadPocketCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseBeadPocket(UseBeadPocketResponseBody response) =>
        FinishUse("A02_TXT_124", (Hero.BeadPowder, Hero.BeadPowder = response.beadPowder), Ui.UpdateInventorySlot, (ItemKind.BeadPocket, response.date));

    public void SendUseBeadPowder(int slotNo, int count, bool isExtraSlot) => SendUse<UseBeadPowderCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseBeadPowder(UseBeadPowderResponseBody response) =>
        FinishUse("A02_TXT_128", (Hero.BeadPowder, Hero.BeadPowder = response.beadPowder), Ui.UpdateInventorySlot);

    // --- Points ---

    public void SendUseGuildPoint(int slotNo, int count, bool isExtraSlot) => SendUse<UseGuildPointCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseGuildPoint(UseGuildPointResponseBody response)
    {
        // Who was let into his guild later doesn't know yet how many he had, and by now he may have left it again.
        int? before = Hero.Guild?.KnownPoints;
        Hero.Guild?.GuildPoint = response.guildPoint;
        FinishUse(before == null ? "A02_TXT_907" : "A02_TXT_127", (before ?? 0, response.guildPoint), Ui.UpdateInventorySlot);
    }

    public void SendUseAchieveSeal(int slotNo, int count, bool isExtraSlot) => SendUse<UseAchieveSealCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseAchieveSeal(UseAchieveSealResponseBody response)
    {
        FinishUse("A02_TXT_116", (Hero.AchievePoint, Hero.AchievePoint = response.achievePoint), Ui.UpdateInventorySlot, (ItemKind.AchieveSeal, response.date));
        Ui.NoticeAcquirableAchieve();
    }

    public void SendUseHighRankAchieveSeal(int slotNo, int count, bool isExtraSlot) =>
        SendUse<UseHighRankAchieveSealCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseHighRankAchieveSeal(UseHighRankAchieveSealResponseBody response)
    {
        FinishUse("A02_TXT_071", (Hero.AchievePoint, Hero.AchievePoint = response.achievePoint), Ui.UpdateInventorySlot);
        Ui.NoticeAcquirableAchieve();
    }

    public void SendUseFameSeal(int slotNo, int count, bool isExtraSlot) => SendUse<UseFameSealCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseFameSeal(UseFameSealResponseBody response)
    {
        FinishUse("A02_TXT_117", (Hero.FamePoint, Hero.FamePoint = response.famePoint), Ui.UpdateInventorySlot, (ItemKind.FameSeal, response.date));
        Ui.MenuMarks.UpdateTrainingNotice();
    }

    public void SendUseHighRankFameSeal(int slotNo, int count, bool isExtraSlot) => SendUse<UseHighRankFameSealCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseHighRankFameSeal(UseHighRankFameSealResponseBody response)
    {
        FinishUse("A02_TXT_072", (Hero.FamePoint, Hero.FamePoint = response.famePoint), Ui.UpdateInventorySlot);
        Ui.MenuMarks.UpdateTrainingNotice();
    }

    public void SendUseAtonePotion(int slotNo, int count, bool isExtraSlot) => SendUse<UseAtonePotionCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseAtonePotion(UseAtonePotionResponseBody response) =>
        FinishUse("A02_TXT_125", (Hero.PkPoint, Hero.PkPoint = response.pkPoint), Ui.UpdateUseAtonePotion, (ItemKind.AtonePotion, response.date));

    // --- What all uses have in common ---

    void SendUse<TCommand>(int slotNo, int count, bool isExtraSlot) where TCommand : UseItemCommandBody, new() =>
        SendForSlot(new TCommand { slotNo = slotNo, count = count, isExtraSlot = isExtraSlot });

    void SendUseOne<TCommand>(int slotNo, bool isExtraSlot) where TCommand : UseSlotCommandBody, new() =>
        SendForSlot(new TCommand { slotNo = slotNo, isExtraSlot = isExtraSlot });

    /// <param name="text">tells what was gained, and how many more can be used today.</param>
    /// <param name="total">of the hero, before and after.</param>
    /// <param name="limit">the type of item that can be used only so many times a day, and the day of the use.</param>
    void FinishUse(string text, (long Before, long Now) total, Action<int, bool> update, (int ItemType, DateTime Day)? limit = null)
    {
        UpdateInventory();
        ShowUsed(update);
        long gain = total.Now - total.Before;
        if (limit is not var (itemType, day)) Toast(text, gain);
        else
        {
            Ui.DayChange.Hear(day);
            Toast(text, gain, Config.AddItemTypeUseCount(day, itemType, Request<UseItemCommandBody>().count));
        }
    }

    /// <summary>What was used leaves its slot.</summary>
    void UpdateInventory()
    {
        var request = Request<UseSlotCommandBody>();
        if (Hero.GetInventorySlot(request.slotNo, request.isExtraSlot) is not { } slot) return;
        TakeOut(Hero.InventoryList, slot, request is UseItemCommandBody { count: var count } ? count : 1);
    }

    static void ShowUsed(Action<int, bool> update)
    {
        var request = Request<UseSlotCommandBody>();
        update(request.slotNo, request.isExtraSlot);
    }
}
