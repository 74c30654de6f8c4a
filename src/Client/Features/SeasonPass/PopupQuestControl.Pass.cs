namespace Zererizoz.Client;

// The season pass's page with its reward popup, and the ways from its missions to where they are done.
public sealed partial class PopupQuestControl
{
    public enum EnQuestType
    {
        ContinuousLogin = 1, DailyAccessReward, Pick, DiaAcquisition, DiaUse, OwnDiaAcquisition, OwnDiaUse, GoldUse, EquipmentComposition,
        WeaponEnchant, ArmorEnchant, AccessoryEnchant, EquipmentDisasssemble, PetLevelUp, PetDisassemble, ConstellationEnchant, MarbleMaking,
        StoryDungeon, ExpDungeon, GoldDungeon, FieldOfHonor, RedevevMine, PartyDungeon, SkyDungeon, GuildDungeon, DararTomb, TradeShip,
        ActualTraining, Arena, BossAnnihilation, TeamBattleField, TournamentArena, DailyQuest, SuppressionQuest, GuildDonation, MonsterKill,
    }

    /// <param name="Menu">the menu that must be open; 0 for none.</param>
    readonly record struct Way(int Menu, Action Open);

    readonly WindowPart<PassRewardPopup> passRewards = new(Bundle, "PanelPopupDeduzPassReward");

    /// <summary>Null without a pass: its tab is hidden then.</summary>
    RunningPass pass;

    void AddPass()
    {
        tabs.Page<PassPage>(Pass, Bundle, "Display3", made: page => page.OpenRewards.Does(OpenDeduzPassRewardPopup), shown: page => page.Open(pass));
        FindPass();
        Ui.DayChange.Begun.On(this, FindPass);
    }

    /// <summary>Its weeks begin at midnight, and so does another pass.</summary>
    void FindPass()
    {
        pass = RunningPass.Find();
        tabs[Pass].Object.Active = pass != null;
        if (pass == null) passRewards.Hide();
        else if (passRewards.IsShown) passRewards.Made.Open(pass);
        if (tabs.Current == Pass) tabs.Show(pass == null ? Story : Pass);
        UpdateDeduzPassRewardPopup();
    }

    void OpenDeduzPassRewardPopup() => passRewards.Show(Object, popup => popup.MissionChosen.On(this, GoToQuestContent)).Open(pass);

    public void ResponsePurchaseSpecialPass() => UpdateDeduzPassRewardPopup();

    /// <summary>Brings all up to date that is shown of the pass.</summary>
    public void UpdateDeduzPassRewardPopup()
    {
        if (pass?.State == null) return;
        tabs.SetNotice(Pass, pass.CheckReceivableLevelReward() || pass.CheckReceivablePointReward() || pass.CheckReceivableSpecialReward());
        tabs.TellShown<PassPage>(page => page.Fill(pass));
        if (passRewards.IsShown) passRewards.Made.Fill();
    }

    public static void GoToQuestContent(EnQuestType enType)
    {
        if (enType == EnQuestType.EquipmentDisasssemble) Ui.OpenInventoryPopup();
        else if (WayTo(enType) is { } way) Ui.ShortCut(way.Menu, Ui.OnCloseQuestPopup, way.Open);
    }

    static Way? WayTo(EnQuestType type) => type switch
    {
        EnQuestType.ContinuousLogin => new(0, () => Ui.OpenRewardsPopup(RewardTab.Streak)),
        EnQuestType.DailyAccessReward => new(0, () => Ui.OpenRewardsPopup(RewardTab.PlayTime)),
        EnQuestType.Pick => new(0, () => Ui.OpenGachaMarketPopup()),
        EnQuestType.DiaAcquisition => new(0, () => Ui.OpenLuxuryMarketPopup(PopupLuxuryShopControl.Charge)),
        EnQuestType.DiaUse => new(0, () => Ui.OpenLuxuryMarketPopup(2)),
        EnQuestType.OwnDiaUse => new(0, () => Ui.OpenLuxuryMarketPopup(1)),
        EnQuestType.GoldUse => new(0, () => Ui.SendVarietyMarketLimitedProduct(-1)),
        EnQuestType.EquipmentComposition => ToRefinery(0, 21),
        EnQuestType.WeaponEnchant or EnQuestType.ArmorEnchant or EnQuestType.AccessoryEnchant => ToRefinery(MenuNo.Refinery, 11),
        EnQuestType.MarbleMaking => ToRefinery(MenuNo.Crafting, 41),
        EnQuestType.PetLevelUp or EnQuestType.PetDisassemble => new(MenuActivation.kPetRidingActivationNo, () => Ui.OpenPetPopup()),
        EnQuestType.ConstellationEnchant => new(MenuNo.Constellations, () => Ui.OpenCharacterPopup(6)),
        EnQuestType.StoryDungeon or EnQuestType.MonsterKill => ToDungeons(MenuNo.Dungeons, 0),
        EnQuestType.ExpDungeon => ToDungeons(MenuNo.ExpDungeon, 1),
        EnQuestType.GoldDungeon => ToDungeons(MenuNo.GoldDungeon, 1),
        EnQuestType.PartyDungeon => ToDungeons(MenuNo.PartyDungeons, 2),
        EnQuestType.SkyDungeon => ToDungeons(MenuNo.Dungeons, 3),
        EnQuestType.ActualTraining => ToTraining(MenuNo.CoralIsland, 1),
        EnQuestType.DararTomb => ToTraining(MenuNo.Tomb, 2),
        EnQuestType.TradeShip => ToTraining(MenuNo.TradeShip, 2),
        EnQuestType.Arena => ToTraining(MenuNo.Arena, 2),
        EnQuestType.BossAnnihilation => ToTraining(MenuNo.BossAnnihilation, 2),
        EnQuestType.TournamentArena => ToTraining(MenuNo.Tournament, 2),
        EnQuestType.OwnDiaAcquisition or EnQuestType.RedevevMine => ToTraining(MenuNo.Mine, 3),
        EnQuestType.FieldOfHonor => ToTraining(MenuNo.FieldOfHonor, 4),
        EnQuestType.TeamBattleField => ToTraining(MenuNo.Arena, 7),
        EnQuestType.GuildDonation => ToGuild(20),
        EnQuestType.GuildDungeon => ToGuild(30),
        EnQuestType.DailyQuest => new(MenuActivation.kDailyQuestActivationNo, Ui.GoToDailyQuest),
        EnQuestType.SuppressionQuest => new(MenuActivation.kSupressQuestActivationNo, Ui.GoToSupressQuest),
        _ => null,
    };

    static Way ToRefinery(int menu, int page) => new(menu, () => Ui.ShortCutRefinery(page, ""));
    static Way ToDungeons(int menu, int page) => new(menu, () => Ui.OpenDungeonPopup(page));
    static Way ToTraining(int menu, int page) => new(menu, () => Ui.OpenTrainingPopup(page));

    /// <summary>A hero without a guild comes to the page on which he joins one.</summary>
    static Way ToGuild(int page) => new(MenuNo.Guild, () => Ui.OpenGuildPopup(Hero.Guild != null ? page : 10));
}
