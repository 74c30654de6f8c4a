/*
 * Follows a hero through guild life: looking at other guilds, founding one, managing it, spending
 * in its house and shop, and fighting its boss. What would need other players, such as joining,
 * applying and donating, is done straight in the realm, while the hero's own steps go through the
 * window. Manage, Spend and Fight must run in that order, as each ends on the page from which the
 * next one starts. The second test joins an existing guild and loses to the boss.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class GuildTour
{
    const string Hub = "PanelPopupGuild", Outside = $"{Hub}/PopupBackground/NonGuildManagement", Inside = $"{Hub}/PopupBackground/GuildManagement",
        House = $"{Hub}/PopupBackground/GuildHouseManagement", Lair = $"{Hub}/PopupBackground/GuildDungeon/Displays/DisplayGuildDungeon";

    [Theory, InBothLanguages]
    public void A_veteran_looks_at_the_guilds_founds_his_own_and_fights_its_boss(string language)
    {
        // These waters are what Spend later donates.
        using var tour = new Tour(language, (_, hero) => new Bag(hero).Put(Items.WaterOfLife, 12));
        var realm = tour.Realm;
        tour.Open("Guild");
        // The field is tapped first so that the typing goes to it. The name stays there while the
        // other tabs are visited and is used when the guild is established below.
        tour.Tap($"{Outside}/Displays/DisplayGuildEstablish/Display/ImageBg/InputField");
        tour.Type("Owls");
        tour.Look("guild-found");
        tour.Tap($"{Outside}/Toggles/Toggle1");
        tour.Visit($"{Outside}/Displays/DisplayGuildList/ButtonSearch", "guild-search");
        tour.Tap($"{Hub}/PopupSearch/PopupBackground/ButtonClose");
        // Rows are named by the guild's id, so the path comes from the realm's register.
        tour.Tap($"{Outside}/Displays/DisplayGuildList/Display/Viewport/Content/{realm.Register.Guilds[0].Id}");
        tour.Look("guild-list");
        tour.Tap($"{Outside}/Displays/DisplayGuildList/Display/ImageMenuBg/ButtonExplore");
        tour.Look("guild-other");
        // Invitations arrive in the realm by themselves, so the tab is opened only once there is
        // one to show.
        tour.Until("invitations", () => realm.Register.Guilds[0].Invited.Count > 0);
        tour.Tap($"{Outside}/Toggles/Toggle2");
        tour.Look("guild-invitations");
        tour.Tap($"{Outside}/Toggles/Toggle0");
        tour.Tap($"{Outside}/Displays/DisplayGuildEstablish/ToggleAuto/Background");
        tour.Tap($"{Outside}/Displays/DisplayGuildEstablish/ButtonEstablish");
        // Once the inner page shows, the guild exists in the realm too, and GuildOf can find it.
        tour.Until(Inside);

        var guild = realm.GuildOf(tour.Saved);
        // Five heroes become members and two merely apply, which fills both lists that Manage
        // looks at. LadyVex can be given a grade, and Korvath can donate, only after being
        // admitted.
        foreach (string name in (string[])["LadyVex", "Korvath", "Bluebell", "Larkspur", "Quillon"]) realm.Admit(guild, realm.HeroNamed(name));
        foreach (string name in (string[])["Tamsin", "Sunnivar"]) realm.Apply(guild, realm.HeroNamed(name));
        realm.Regrade(guild, realm.HeroNamed("LadyVex"), GuildGrade.Officer);
        GuildHouse.Donate(realm, guild, realm.HeroNamed("Korvath"), GuildDonation.Gold, 7, _ => true);
        // Two entries of different size give the boss page a ranking to show before the hero has
        // fought.
        realm.SiegeOf(guild).Add(realm.HeroNamed("Korvath").Id, 23_456);
        realm.SiegeOf(guild).Add(realm.HeroNamed("Quillon").Id, 4_310);
        Manage(tour);
        Spend(tour);
        Fight(tour, guild, wins: true);
    }

    [Theory, InBothLanguages]
    public void A_veteran_falls_before_the_boss_of_his_guild(string language)
    {
        using var tour = new Tour(language, (realm, hero) => realm.Admit(realm.Register.Guilds[0], hero, GuildGrade.Officer));
        tour.Open("Guild");
        // A member sees the inner page at once, and Button2 leads from there to the boss, where
        // Fight begins.
        tour.Tap($"{Inside}/Toggles/Button2");
        Fight(tour, tour.Realm.GuildOf(tour.Saved), wins: false);
    }

    static void Manage(Tour tour)
    {
        const string own = $"{Inside}/Displays/DisplayMyGuild", members = $"{Inside}/Displays/DisplayGuildMember";
        tour.Tap($"{own}/Section1/ButtonInput");
        // The text holds bold tags, so the picture of the guild's page shows what becomes of
        // markup typed by a player.
        tour.Type("We meet at the boss on Saturday. <b>Bring potions!</b>");
        tour.Tap($"{own}/Section1/ButtonApply");
        tour.Tap($"{own}/ButtonBreak");
        tour.Look("guild-question");
        // The guild has to outlast this answer, since the steps after it still use its inner page.
        tour.Tap($"{Hub}/PopupAlert/PopupBackground/ButtonApply");
        tour.Look("guild-own");
        tour.Tap($"{Inside}/Toggles/Toggle1");
        tour.Wait(1); // the members come one by one
        // Larkspur's row is named by her id, and she must be selected before ButtonAssign can
        // offer her a grade.
        tour.Tap($"{members}/Display/Viewport/Content/{tour.Realm.HeroNamed("Larkspur").Id}");
        tour.Look("guild-members");
        tour.Tap($"{members}/Display/ImageMenuBg/ButtonAssign");
        tour.Look("guild-grade");
        tour.Tap($"{Hub}/PopupMemberManagement/PopupBackground/ButtonCancel");
        tour.Tap($"{members}/ButtonApplicationList");
        tour.Look("guild-applications");
        tour.Tap($"{Inside}/Toggles/Toggle3");
        tour.Look("guild-journal");
    }

    static void Spend(Tour tour)
    {
        const string water = $"{House}/Displays/DisplayGuildDonation/Section1/ImageWaterDonationBg";
        tour.Tap($"{Inside}/Toggles/Button0");
        // Raises the amount by three, well within the twelve waters in the bag.
        for (int i = 0; i < 3; i++) tour.Tap($"{water}/ButtonQuantity/ButtonPlus");
        tour.Look("guild-donations");
        tour.Tap($"{water}/ButtonDonation");
        tour.Tap($"{House}/Toggles/Toggle1");
        tour.Look("guild-buffs", after: 3);
        tour.Tap($"{House}/Toggles/Button5");
        tour.Look("guild-shop");
        // Leaves the shop for the boss page, which Fight expects to find open.
        tour.Tap($"{Hub}/PopupBackground/GuildShop/Toggles/Button6");
    }

    /// <summary>
    /// Enters through the window but decides the fight in the realm; wins chooses who strikes whom.
    /// </summary>
    static void Fight(Tour tour, GuildRecord guild, bool wins)
    {
        tour.Look("guild-bosses");
        tour.Tap($"{Lair}/Section3/Scroll View/ScrollView/Viewport/Content/Page0/GuildBossCard0/ButtonChallenge");
        tour.Look("guild-boss");
        tour.Tap($"{Lair}/ButtonEntrance");
        // A maximum above zero shows that the client knows its boss; the scene change must be over
        // as well, or the picture would catch the transition.
        tour.Until("the boss", () => GuildDungeonController.Inst is { BossMaxHp: > 0 } && !GameUI.Inst.IsSceneChanging);
        tour.Look("guild-fight", after: 5);
        // Looked up after entering, because the siege's run and its creatures are needed here.
        var (hero, boss) = (tour.Realm.World.Find(tour.Saved.Id), tour.Realm.RunOf(guild.Siege).Creatures.First());
        // The casts give both pairs the common type Fighter. The loop below watches the run and
        // not the victim's life: it ends when the phase is no longer Playing, or when the struck
        // one has no place any more, since the comparison with null is then false.
        var (striker, struck) = wins ? ((Fighter)hero, (Fighter)boss) : (boss, hero);
        while (struck.Place?.Run.Phase == Phase.Playing) tour.Realm.World.Combat.Strike(striker, struck, new(1_000));
        tour.Look(wins ? "guild-won" : "guild-lost", after: 4);
    }
}
