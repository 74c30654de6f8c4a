namespace Zererizoz.Client;

/// <summary>What lies behind a tab of the character window, or over one.</summary>
public abstract partial class CharacterPage : Behaviour
{
    const float SparkleSeconds = 1;

    protected PopupCharacterControl Window => Object.GetInParents<PopupCharacterControl>();

    /// <summary>Fills the page as the player finds it when he comes to it.</summary>
    public abstract void Enter();

    protected void Tell(string key, params object[] values) => Window.DisplayMessage.Raise(Say(key, values));

    protected static Sprite Picture(string name) => Config.LoadBundleAsset<Sprite>(PopupCharacterControl.Bundle, name);

    /// <summary>Plays an effect on the thing that has grown.</summary>
    protected static void Sparkle(string effect, SceneObject on) =>
        Config.LoadBundleAsset<SceneObject>(PopupCharacterControl.Bundle, effect).Copy(on).Destroy(SparkleSeconds);
}

/// <summary>A line of values: what something is now, and what the next step adds.</summary>
/// <param name="More">null where no step follows.</param>
public readonly record struct Gain(string Name, string Value, string More = null)
{
    public static Gain Of(int attrId, float value, float? next = null) =>
        new(Config.GetAttrName(attrId), Config.FormatAttributeValue(attrId, value),
            next is { } then ? Config.FormatAttributeValue(attrId, then - value) : null);

    /// <summary>The attributes of a level and the next one's gains. Before the first level, all are 0.</summary>
    public static IEnumerable<Gain> Between(List<BaseBuff> now, List<BaseBuff> next) =>
        from buff in now ?? next ?? []
        orderby buff.AttrId
        select Of(buff.AttrId, now?.ValueOf(buff.AttrId) ?? 0, next?.ValueOf(buff.AttrId));
}

public sealed partial class GainRow : Behaviour
{
    [Child("TextName")] Text label;
    [Child("Values/TextValue")] Text value;
    [Child("More/TextUpValue")] Text more;
    [Child("More/ImageUpArrow")] SceneObject arrow;

    public static void Fill(GainRow row, Gain gain)
    {
        (row.label.Content, row.value.Content, row.more.Content) = (gain.Name, gain.Value, gain.More is null or "0" ? "" : gain.More);
        row.arrow.Active = row.more.Content is not ("" or ['-', ..]);
    }
}

static class GainRows
{
    public static void Show(this Rows rows, IEnumerable<Gain> gains) => rows.Show<GainRow, Gain>(gains, GainRow.Fill);
}
