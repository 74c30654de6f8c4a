/*
 * Copies one row of the table of buffs for sale into read-only values, looking up the display name
 * by its key; its attribute list starts empty.
 */
namespace Zererizoz.Client;

/// <summary>A buff for sale: 1 for gold, 2 for diamonds.</summary>
public partial class MoneyBuff(WPDMoneyBuff row) : IRecord
{
    public int BuffId { get; } = row.buffId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int Duration { get; } = row.duration; // seconds
    public int MoneyType { get; } = row.moneyType;
    public int Price { get; } = row.price;
    public List<BaseBuff> MoneyBuffAttrList { get; } = [];
    int IRecord.Id => BuffId;
}
