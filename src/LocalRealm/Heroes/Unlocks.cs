namespace Zererizoz.LocalRealm;

/// <summary>Menus and modes open when the main quest that their data names is handed in.</summary>
static class Unlocks
{
    public static bool IsPast(this Hero hero, int questId) => hero.Of<StoryProgress>().QuestId > questId;

    public static bool IsMenuOpen(this Realm realm, Hero hero, int activationNo) =>
        hero.IsPast(realm.Data.Tables.menuActivations.First(menu => menu.activationNo == activationNo).requiredMainQuestId);
}
