namespace Zererizoz.LocalRealm;

/// <summary>Menus and modes open when the main quest that their data names is handed in.</summary>
static class Unlocks
{
    public static bool IsPast(this Hero hero, int questId) => hero.Of<StoryProgress>().QuestId > questId;

    /// <summary>What comes by itself (banners, sales, calendar, votes) leaves a hero alone until he has done the story's first chapter.</summary>
    public static bool PromotesTo(this Realm realm, Hero hero) => realm.Options.Promotes && hero.IsPast(Meadow.Steps.Length);

    /// <summary>Some of it is offered to all players of a server or to none. Veterans are no new players.</summary>
    public static bool PromotesOn(this Realm realm, int serverId) =>
        realm.Options.Promotes && (serverId == GameServers.ForVeterans || realm.Accounts.Heroes.Any(realm.PromotesTo));

    public static bool IsMenuOpen(this Realm realm, Hero hero, int activationNo) =>
        hero.IsPast(realm.Data.Tables.menuActivations.First(menu => menu.activationNo == activationNo).requiredMainQuestId);
}
