namespace Zererizoz.Client;

/// <summary>What a name card says of a hero. What is 0 or null is left out.</summary>
/// <param name="ClassId">a base class or an advanced one.</param>
public sealed record HeroBadge(string Name, int ClassId, int FaceId = 1)
{
    public int Level { get; init; }
    public int Rank { get; init; }

    /// <summary>Follows the level and the class: his guild, or where he is.</summary>
    public string Note { get; init; }

    /// <summary>Stands at the right: his battle power, or what he is ranked by.</summary>
    public string Value { get; init; }
}

/// <summary>A hero in a row: his rank, face, name, level and class.</summary>
public sealed partial class NameCard : Behaviour, IWakesFirst
{
    static readonly Color[] Medals = [new(255, 212, 102), new(220, 228, 238), new(222, 150, 92)];

    [Child("Line/Rank")] SceneObject place;
    [Child("Line/Rank/Medal")] Image medal;
    [Child("Line/Rank/Text")] Text rank;
    [Child("Line/Portrait/ImageFace")] Image face;
    [Child("Line/Words/TextName")] Text heroName;
    [Child("Line/Words/TextLevel")] Text details;
    [Child("Line/TextValue")] Text value;

    public static Sprite Face(int classId, int faceId) =>
        Pictures.Common($"img_face_{Config.GetParentHeroId(classId):00}_{faceId:00}");

    public void Show(HeroBadge hero)
    {
        string[] facts = [hero.Level > 0 ? Say("A99_TXT_931", hero.Level) : null, Config.DefaultCharacterList.Find(hero.ClassId)?.Name, hero.Note];
        (face.Sprite, heroName.Content) = (Face(hero.ClassId, hero.FaceId), hero.Name);
        details.Content = string.Join(" · ", facts.Where(fact => !string.IsNullOrEmpty(fact)));
        (value.Object.Active, value.Content) = (hero.Value != null, hero.Value ?? "");
        (place.Active, rank.Content, medal.Object.Active) = (hero.Rank > 0, $"{hero.Rank}", hero.Rank is >= 1 and <= 3);
        if (medal.Object.Active) medal.Color = Medals[hero.Rank - 1];
    }
}
