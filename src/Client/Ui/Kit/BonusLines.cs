namespace Zererizoz.Client;

public static class BonusLines
{
    /// <summary>Fills rows of the template "Fact" with the names of attributes, and with what is added to them.</summary>
    public static void Show(this Rows rows, IEnumerable<BaseBuff> bonuses) => rows.Show(bonuses, (Text line, BaseBuff bonus) =>
        (line.Content, line.Need<Text>("Text").Content) = (bonus.Name, Config.FormatAttributeValue(bonus.AttrId, bonus.Value)));
}
