namespace Zererizoz.Client;

/// <summary>A line of values: what something is now, and what the next step adds.</summary>
/// <param name="More">null where no step follows.</param>
public readonly record struct Gain(string Name, string Value, string More = null)
{
    public static Gain Of(int attrId, float value, float? next = null) =>
        new(Config.GetAttrName(attrId), Config.FormatAttributeValue(attrId, value),
            next is { } then ? Config.FormatAttributeValue(attrId, then - value) : null);

    /// <summary>The next step brings something other than "0" or "0%".</summary>
    public bool IsChange => More.AsSpan().ContainsAnyInRange('1', '9');

    /// <summary>The attributes of a level and the next one's gains. Before the first level, all are 0.</summary>
    public static IEnumerable<Gain> Between(List<BaseBuff> now, List<BaseBuff> next) =>
        from attrId in (now ?? []).Concat(next ?? []).Select(buff => buff.AttrId).Distinct().Order()
        select Of(attrId, now?.ValueOf(attrId) ?? 0, next?.ValueOf(attrId));
}

public sealed partial class GainRow : Behaviour
{
    [Child("TextName")] Text label;
    [Child("TextValue")] Text value;
    [Child("More/TextUpValue")] Text more;
    [Child("More/ImageUpArrow")] SceneObject arrow;

    public static void Fill(GainRow row, Gain gain)
    {
        (row.label.Content, row.value.Content, row.more.Content) = (gain.Name, gain.Value, gain.More ?? "");
        row.more.Alpha = gain.IsChange ? 1 : 0.45f;
        row.arrow.Active = gain.IsChange && gain.More[0] != '-';
    }
}

static class GainRows
{
    public static void Show(this Rows rows, IEnumerable<Gain> gains) => rows.Show<GainRow, Gain>(gains, GainRow.Fill);
}
