namespace Zererizoz.Client;

public sealed partial class ContinentCard : Behaviour
{
    static readonly Color Chosen = new(190, 60, 30), Other = ColorUtility.Tan;

    [Child("Image")] Image picture;
    [Child("Text")] Text title;
    [Child("Mark")] SceneObject mark;

    public void Show(Sprite sprite, string name, bool isChosen, Action tapped)
    {
        (picture.Sprite, title.Content, title.Color, mark.Active) = (sprite, name, isChosen ? Chosen : Other, isChosen);
        Get<Button>().Does(tapped);
    }
}

/// <summary>A dungeon to choose. It can't be tapped while it is locked, nor when today's entries are used.</summary>
public sealed partial class DungeonCard : Behaviour
{
    public sealed record Face(string Name, Sprite Picture, int RequiredMainQuestId, string Entries, bool IsUsedUp);

    [Child("Frame/ImagePrev")] Image picture;
    [Child("ImageTitle/Text")] Text title;
    [Child("PlayCount")] Text entries;
    [Child("ImagePanel")] SceneObject cover;
    [Child("ImageLock")] SceneObject padlock;
    [Child("ImageLock/Text")] Text requirement;
    [Child("ImageClear")] SceneObject done;

    public void Show(Face face, Action tapped)
    {
        bool isLocked = face.RequiredMainQuestId >= Hero.MainQuestId;
        (picture.Sprite, title.Content, entries.Content) = (face.Picture, face.Name, face.Entries);
        requirement.Content = Say("A10_TXT_115", face.RequiredMainQuestId);
        (padlock.Active, done.Active, cover.Active) = (isLocked, face.IsUsedUp, isLocked || face.IsUsedUp);
        Get<Button>().IsInteractable = !cover.Active;
        Get<Button>().Does(tapped);
    }
}

public sealed partial class StoryDungeonPage : Behaviour
{
    [Child("Continent")] public PagedView Continents;
    [Child("Dungeon")] public PagedView Dungeons;
}
