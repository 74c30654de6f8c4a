using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What the monster book and the essence exchange share: the card of a continent, and the way to its monsters.</summary>
static class LandCard
{
    const int WithoutCard = 8, InTheField = 1;

    public static IEnumerable<Continent> Lands => Config.ContinentList.Where(land => land.ContinentId is not (0 or WithoutCard));

    public static void Head(SceneObject card, Continent land, string count)
    {
        (card.Need<Text>("TextName").Content, card.Need<Text>("TextCount").Content) = (land.Name, count);
        card.Need<Image>("ImageContIco").Sprite = Config.LoadBundleAsset<Sprite>("gui_illustrated", $"img_illustrated_{land.ContinentId:00}");
    }

    public static void Mark(SceneObject card, Continent land, bool hasEssences) =>
        (card.Need("ImageRedIcon").Active, card.Need("ImageClosed").Active) = (hasEssences, Hero.OpenedContinentId < land.ContinentId);

    /// <summary>Leads the hero to where a monster lives: in the field, or else in a dungeon.</summary>
    public static void GetThisIllust(int continentId, int monsterCharacterId, Action closeWindow)
    {
        var land = Config.ContinentList.Get(continentId);
        if (!Whereabouts.InScene.IsField()) Ui.Tell("A28_TXT_142");
        else if (Hero.LastCompletedMainChapterId < land.EnterRequiredMainChapterId) Ui.Tell("A02_TXT_050", land.EnterRequiredMainChapterId);
        else
        {
            closeWindow();
            var home = land.ContinentMonsterList.Find(monster => (monster.MonsterCharacterId, monster.Type) == (monsterCharacterId, InTheField));
            if (home == null) Ui.OpenDungeonPopup();
            else WalkTo(land, new(home.XPosition, home.YPosition, home.ZPosition));
        }
    }

    static void WalkTo(Continent land, Vector3 place)
    {
        if (GameUI.HasHero(out var control) && control.SetOut(land.ContinentId, place, stopDistance: 3)) Hero.FightsOnArrival = true;
    }
}
