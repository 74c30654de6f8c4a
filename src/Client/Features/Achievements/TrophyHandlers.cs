namespace Zererizoz.Client;

sealed class AcquireAchieveHandler(GameUIController ui) : ReplyHandler<AcquireAchieveResponseBody>(ui.ResponseAcquireAchieve);

sealed class AcquireFameHandler(GameUIController ui) : ReplyHandler<AcquireFameResponseBody>(ui.ResponseAcquireFame);

sealed class AchieveAccomplishedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBAchieveAccomplishedEventBody>(ui.EventAchieveAccomplishedEventHandler, log: ClassName);

sealed class FameAcquisitionEventHandler(InGameController scene)
    : ServerEventHandler<SEBFameAcquisitionEventBody>(scene.ReceiveFameAcquisition);

// --- Trophies ---

sealed class EnchantAchieveTrophyHandler(GameUIController ui)
    : AnyReplyHandler<EnchantAchieveTrophyResponseBody>(ui.ResponseEnchantTrophy, log: "EnchantAchieveTrophy");

sealed class EnchantFameTrophyHandler(GameUIController ui)
    : AnyReplyHandler<EnchantFameTrophyResponseBody>(ui.ResponseEnchantFameTrophy, log: "EnchantFameTrophy");

sealed class TrophyFreeEnchantCountUpdateHandler : ServerEventHandler<SEBTrophyEnchantCountUpdateEventBody>
{
    public TrophyFreeEnchantCountUpdateHandler(GameUIController _) : base(Update, log: "SEBTrophyFreeEnchantCountUpdateEventBody") { }

    static void Update(SEBTrophyEnchantCountUpdateEventBody body)
    {
        if (body.accountHeroId != Hero.CharacterAccountId) return;
        Hero.TotalEnchantCountAchieveTrophy = body.achieveTrophyEnchantCount;
        Hero.TotalEnchantCountFameTrophy = body.fameTrophyEnchantCount;
        Ui.MarkTrophies();
    }
}
