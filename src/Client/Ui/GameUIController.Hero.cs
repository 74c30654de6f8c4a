namespace Zererizoz.Client;

// The player's own hero as replies describe him, and what others show of theirs.
public partial class GameUIController
{
    FirebaseDynamicLinkRewardNACommand invitationReward;

    /// <summary>A chapter of the story has just ended. Until its banner is over, the HUD keeps the battle power to itself.</summary>
    public bool ChapterComplete { get; set; }

    public void UpdateAccountHero(PDAccountHero accountHero)
    {
        var (totalLevel, tradition) = (Hero.TotalLevel, Hero.Tradition);
        Hero.MyAccountHero?.Update(accountHero);
        Hero.Update(accountHero);
        if (Hero.TotalLevel != totalLevel && Hero.Tradition == tradition) Ui.UpdateMenuActivationByLevel();
        UpdateMyInfo(totalLevel);
    }

    /// <summary>Lets everything know that depends on the hero's level and values.</summary>
    /// <param name="previousLevel">before the change.</param>
    public void UpdateMyInfo(int previousLevel)
    {
        AskForInvitationReward();
        if (InGameController.Inst is { } scene && previousLevel < Hero.TotalLevel)
        {
            Config.SetOfferwallUser();
            scene.PlayLevelupEffect(scene.PlayerId);
            Ui.UpdateCharacterButton();
            Ui.HelpHints.StartHelpMessage(HintCause.Level);
        }
        Ui.HeroCorner.SetLevel();
        Ui.HeroCorner.SetExperience();
        Ui.ShowPowerInItsTime();
        Ui.HeroCorner.SetHP();
        Ui.HeroCorner.SetFP();
        Ui.SkillBar.UpdateHeroSkills();
        Ui.Overheads.UpdatePlayerHUD();
        Ui.SkillBar.UpdateSkillPopup();
        Ui.MainQuestLine.OnUpdateMainQuest();
        Ui.HudMenus.UpdateAdvanceQuestButton();
    }

    /// <summary>A hero who came by invitation and has grown enough brings a reward to who invited him, once.</summary>
    void AskForInvitationReward()
    {
        var sharing = Config.SharingEventList.Find(static _ => true);
        var now = Clock.DeviceTime.DateTime;
        if (sharing == null || Hero.TotalLevel < sharing.TargetLevel || Hero.IsSharingEventRewarded) return;
        if (now < sharing.StartTime || now > sharing.EndTime) return;
        bool isAskedOrGiven = invitationReward is { IsAllOK: true };
        if (!isAskedOrGiven) FirebaseDynamicLinkReward();
    }

    public void FirebaseDynamicLinkReward()
    {
        invitationReward = new()
        {
            EventId = Config.SharingEventList[0].EventId, GameServerId = Config.SelectedServerId, AccountHeroId = Hero.CharacterAccountId,
            AuthUrl = Config.SystemSettingList.GetValueOrDefault("authUrl", ""),
        };
        invitationReward.Finished += () =>
        {
            if (invitationReward.IsAllOK) return;
            Log.Error(invitationReward.Trace());
            Ui.Alert(invitationReward.FailureName, "Close", null);
        };
        invitationReward.Run();
    }

    // --- Other heroes ---

    public void SendAccountHeroInfo(int accountHeroId) => SendGenericCommand(new AccountHeroInfoCommandBody { accountHeroId = accountHeroId });

    public void ResponseAccountHeroInfo(AccountHeroInfoResponseBody body)
    {
        var hero = body.accountHeroInfo;
        HeroGear[] gears = [.. hero.equippedGearExs.Select(MakeHeroGear)];
        Ui.OpenDetailPopup(new AccountHero(hero), body.vipLevel, hero.battlePower, gears, body.friendType, body.friendCount, body.blockCount, body.enemyCount);
    }

    public void NotFoundCharacter() => Ui.NotFoundCharacter();
}
