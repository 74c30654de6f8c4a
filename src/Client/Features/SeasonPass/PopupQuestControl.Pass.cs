/*
 * Adds the season pass to the quest window: its tab, its page and its reward popup. FindPass looks
 * up the running pass when the tab is added and again at each change of day, and keeps it in a
 * field that the page and the popup are opened with. UpdateDeduzPassRewardPopup redraws them after
 * a reply. GoToQuestContent leads from an unfinished mission to the place where it is done.
 */
using Popup = Zererizoz.Client.GameUI.Popup;

namespace Zererizoz.Client;

// The season pass's page with its reward popup, and the ways from its missions to where they are done.
public sealed partial class PopupQuestControl
{
    public enum EnQuestType
    {
        /// <summary>
        /// The numbers run on from 1, so Pick is 3 and WeaponEnchant is 10. A mission's Type is
        /// cast straight to this enum, so a name put in the middle would shift all that follow.
        /// </summary>
        ContinuousLogin = 1, DailyAccessReward, Pick, DiaAcquisition, DiaUse, OwnDiaAcquisition, OwnDiaUse, GoldUse, EquipmentComposition,
        WeaponEnchant, ArmorEnchant, AccessoryEnchant, EquipmentDisasssemble, PetLevelUp, PetDisassemble, ConstellationEnchant, MarbleMaking,
        StoryDungeon, ExpDungeon, GoldDungeon, FieldOfHonor, RedevevMine, PartyDungeon, SkyDungeon, GuildDungeon, DararTomb, TradeShip,
        ActualTraining, Arena, BossAnnihilation, TeamBattleField, TournamentArena, DailyQuest, SuppressionQuest, GuildDonation, MonsterKill,
    }

    /// <param name="Menu">the menu that must be open; 0 for none.</param>
    readonly record struct Way(int Menu, Action Open);

    /// <summary>
    /// Made is read only after IsShown has been checked. Keep to that order.
    /// </summary>
    readonly WindowPart<PassRewardPopup> passRewards = new(Bundle, "PanelPopupDeduzPassReward");

    /// <summary>Null without a pass: its tab is hidden then.</summary>
    RunningPass pass;

    void AddPass()
    {
        // The page must be added before FindPass, which reaches for its tab. Both lambdas run
        // later and read the pass field then, so they get the pass that FindPass found last.
        tabs.Page<PassPage>(Pass, Bundle, "Display3", made: page => page.OpenRewards.Does(OpenPassRewards), shown: page => page.Open(pass));
        FindPass();
        Ui.DayChange.Begun.On(this, FindPass);
    }

    /// <summary>Its weeks begin at midnight, and so does another pass.</summary>
    void FindPass()
    {
        // A new object is needed even if the same pass runs on, because RunningPass works out its
        // week only once, when it is made.
        pass = RunningPass.Find();
        tabs[Pass].Object.Active = pass != null;
        // A popup left open moves on to the new pass and its current week, or is hidden with the
        // old one.
        if (pass == null) passRewards.Hide();
        else if (passRewards.IsShown) passRewards.Made.Open(pass);
        // A player who is on the pass's tab is sent to the story when no pass runs. Otherwise the
        // tab is shown again, so that the page is opened with the new object.
        if (tabs.Current == Pass) tabs.Show(pass == null ? Story : Pass);
        UpdateDeduzPassRewardPopup();
    }

    /// <summary>
    /// Relies on a running pass: the button is on the pass's page, whose tab is hidden without one.
    /// </summary>
    void OpenPassRewards() => passRewards.Show(Object).Open(pass);

    public void ResponsePurchaseSpecialPass() => UpdateDeduzPassRewardPopup();

    /// <summary>Brings all up to date that is shown of the pass.</summary>
    public void UpdateDeduzPassRewardPopup()
    {
        // State is looked up in the hero at each use, so it can be null now even if FindPass saw
        // one. The checks and Fill below would throw on it.
        if (pass?.State == null) return;
        // The tab's mark gathers all three kinds of reward, while the marks on the page tell them
        // apart.
        tabs.SetNotice(Pass, pass.CheckReceivableLevelReward() || pass.CheckReceivablePointReward() || pass.CheckReceivableSpecialReward());
        tabs.TellShown<PassPage>(page => page.Fill(pass));
        if (passRewards.IsShown) passRewards.Made.Fill();
    }

    public static void GoToQuestContent(EnQuestType type)
    {
        // Dismantling goes straight to the bag, without a menu to check or the quest window's
        // closing callback. A type without a way does nothing.
        if (type == EnQuestType.EquipmentDisasssemble) Ui.OpenInventoryPopup();
        else if (WayTo(type) is { } way) Ui.ShortCut(way.Menu, Ui.OnCloseQuestPopup, way.Open);
    }

    /// <summary>
    /// Within the enum only EquipmentDisasssemble has no arm here, so null is left for that and for
    /// numbers outside the enum. Types may share a page and still need different menus: ExpDungeon
    /// and GoldDungeon both open DungeonDaily, each under its own number.
    /// </summary>
    static Way? WayTo(EnQuestType type) => type switch
    {
        EnQuestType.ContinuousLogin => new(0, () => Ui.OpenRewardsPopup(RewardTab.Streak)),
        EnQuestType.DailyAccessReward => new(0, () => Ui.OpenRewardsPopup(RewardTab.PlayTime)),
        EnQuestType.Pick => new(0, () => Ui.OpenGachaMarketPopup()),
        EnQuestType.DiaAcquisition => To(Popup.LuxuryMarketCharge),
        EnQuestType.DiaUse => To(Popup.LuxuryMarketConsumables),
        EnQuestType.OwnDiaUse => To(Popup.LuxuryMarketOwnDia),
        EnQuestType.GoldUse => To(Popup.ShopVariety),
        EnQuestType.EquipmentComposition => To(Popup.Enchant),
        EnQuestType.WeaponEnchant or EnQuestType.ArmorEnchant or EnQuestType.AccessoryEnchant => To(Popup.Reinforcement, MenuNo.Refinery),
        EnQuestType.MarbleMaking => To(Popup.Making, MenuNo.Crafting),
        EnQuestType.PetLevelUp or EnQuestType.PetDisassemble => new(MenuActivation.kPetRidingActivationNo, () => Ui.OpenPetPopup()),
        EnQuestType.ConstellationEnchant => To(Popup.Constellation, MenuNo.Constellations),
        EnQuestType.StoryDungeon or EnQuestType.MonsterKill => To(Popup.DungeonStory, MenuNo.Dungeons),
        EnQuestType.ExpDungeon => To(Popup.DungeonDaily, MenuNo.ExpDungeon),
        EnQuestType.GoldDungeon => To(Popup.DungeonDaily, MenuNo.GoldDungeon),
        EnQuestType.PartyDungeon => To(Popup.DungeonParty, MenuNo.PartyDungeons),
        EnQuestType.SkyDungeon => new(MenuNo.Dungeons, () => Ui.OpenDungeonPopup(PopupDungeonControl.SkyPage)),
        EnQuestType.ActualTraining => To(Popup.TrainingChoral, MenuNo.CoralIsland),
        EnQuestType.DararTomb => To(Popup.TrainingSpecial, MenuNo.Tomb),
        EnQuestType.TradeShip => To(Popup.TrainingSpecial, MenuNo.TradeShip),
        EnQuestType.Arena => To(Popup.TrainingSpecial, MenuNo.Arena),
        EnQuestType.BossAnnihilation => To(Popup.TrainingSpecial, MenuNo.BossAnnihilation),
        EnQuestType.TournamentArena => To(Popup.TrainingSpecial, MenuNo.Tournament),
        EnQuestType.OwnDiaAcquisition or EnQuestType.RedevevMine => To(Popup.TrainingCloud, MenuNo.Mine),
        EnQuestType.FieldOfHonor => To(Popup.TrainingFOH, MenuNo.FieldOfHonor),
        EnQuestType.TeamBattleField => new(MenuNo.Arena, () => Ui.OpenTrainingPopup(PopupTrainingControl.BattlefieldPage)),
        EnQuestType.GuildDonation => ToGuild(PopupGuildControl.House),
        EnQuestType.GuildDungeon => ToGuild(PopupGuildControl.Dungeon),
        EnQuestType.DailyQuest => new(MenuActivation.kDailyQuestActivationNo, Ui.GoToDailyQuest),
        EnQuestType.SuppressionQuest => new(MenuActivation.kSupressQuestActivationNo, Ui.GoToSupressQuest),
        _ => null,
    };

    /// <summary>
    /// The page is opened only when the way's action runs, so making a Way changes nothing on the
    /// screen.
    /// </summary>
    static Way To(Popup page, int menu = 0) => new(menu, () => Ui.Open(page));

    /// <summary>A hero without a guild comes to the page on which he joins one.</summary>
    static Way ToGuild(int page) => new(MenuNo.Guild, () => Ui.OpenGuildPopup(Hero.Guild != null ? page : PopupGuildControl.Management));
}
