namespace Zererizoz.Client;

/// <summary>A hero on an upright card: his face, name, level and battle power, and where he is.</summary>
public sealed partial class HeroCard : Behaviour
{
    [Child("ImageFace")] Image face;
    [Child("ImageFace/ImageOff")] SceneObject shade;
    [Child("TextName")] Text heroName;
    [Child("TextJob")] Text job;
    [Child("Level/TextLevel")] Text level;
    [Child("TextBP")] Text power;
    [Child("Place")] SceneObject placeLine;
    [Child("Place/TextPlace")] Text place;
    [Child("Place/ImagePlace")] Image placeIcon;
    [Child("TextOff")] SceneObject offline;
    [Child("Ico_Leader")] SceneObject crown;

    /// <param name="locationId">null for a hero who is away.</param>
    /// <param name="nowhereKey">the text for a hero who is in no known place.</param>
    public void Show(HeroBadge hero, int? locationId, string nowhereKey = "A16_TXT_056", bool isLeader = false)
    {
        (face.Sprite, heroName.Content, level.Content) = (NameCard.Face(hero.ClassId, hero.FaceId), hero.Name, $"{hero.Level}");
        (job.Content, power.Content) = (Config.DefaultCharacterList.Find(hero.ClassId)?.Name, hero.Value);
        shade.Active = offline.Active = locationId == null;
        (placeLine.Active, crown.Active) = (locationId != null, isLeader);
        if (locationId is { } id) ShowPlace(id, nowhereKey);
    }

    void ShowPlace(int locationId, string nowhereKey)
    {
        int icon = locationId switch
        {
            >= 1 and <= 11 => locationId,
            >= LocationNo.StoryDungeon and <= LocationNo.PartyDungeon or LocationNo.SkyDungeon => 101,
            >= LocationNo.Mission and <= LocationNo.Battlefield => 104,
            _ => 0,
        };
        place.Content = Config.LocationList.Find(locationId)?.Name ?? Say(nowhereKey);
        placeIcon.Object.Active = icon != 0;
        if (icon != 0) placeIcon.Sprite = Config.LoadBundleAsset<Sprite>("gui_friend", $"ico_location_{icon:00}");
    }
}
