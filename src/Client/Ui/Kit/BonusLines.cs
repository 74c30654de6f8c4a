namespace Zererizoz.Client;

public static class BonusLines
{
    /// <summary>Fills the template "Bonuses" with the names of attributes, and with what is added to them.</summary>
    public static void Show(this Rows rows, IEnumerable<BaseBuff> bonuses) => rows.Show(bonuses, (SceneObject line, BaseBuff bonus) =>
        (line.Need<Text>("Name").Content, line.Need<Text>("Text").Content) = (bonus.Name, Config.FormatAttributeValue(bonus.AttrId, bonus.Value)));
}
