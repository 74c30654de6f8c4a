namespace Zererizoz.LocalRealm;

static class OpenMenus
{
    /// <summary>Whether the hero is past the step of the story that opens a menu.</summary>
    public static bool IsMenuOpen(this Realm realm, Hero hero, int activationNo) =>
        hero.Of<StoryProgress>().QuestId > realm.Data.Tables.menuActivations.First(menu => menu.activationNo == activationNo).requiredMainQuestId;
}
