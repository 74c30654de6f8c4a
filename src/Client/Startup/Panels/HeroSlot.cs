namespace Zererizoz.Client;

/// <summary>One of the account's heroes, as the list beside him shows him.</summary>
public sealed partial class HeroSlot : Behaviour
{
    static readonly Color Ink = new(109, 60, 30), Tan = new(219, 167, 113), Cream = new(251, 239, 214);

    [Child("SelectFX")] SceneObject mark;
    [Child("frame/Face")] Image face;
    [Child("frame/Job")] Text job;
    [Child("frame/NickName")] Text name;
    [Child("frame/Level")] Text level;

    /// <summary>The chosen hero lies on parchment.</summary>
    public bool IsChosen
    {
        set
        {
            mark.Active = value;
            job.Color = level.Color = value ? Ink : Tan;
            name.Color = value ? Ink : Cream;
        }
    }

    public void CharacterSelect_Open_InitData(Character hero)
    {
        Object.Active = true;
        face.Sprite = App.Resources.Load<Sprite>($"common/img_face_{hero.ParentHeroId:00}_{hero.FaceId:00}");
        job.Content = Config.DefaultCharacterList.Find(hero.CharacterId).Name;
        name.Content = hero.Name;
        level.Content = $"Lv.{hero.TotalLevel}";
        IsChosen = false;
    }
}
