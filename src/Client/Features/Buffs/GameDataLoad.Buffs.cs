/*
 * Builds the records of money buffs and full moon buffs; the money buffs must exist before their
 * attribute rows are attached by buffId.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadMoneyBuffs()
    {
        config.MoneyBuffList = Build(data.moneyBuffs, row => new MoneyBuff(row));
        Attach(
            data.moneyBuffAttrs, row => row.buffId, config.MoneyBuffList,
            (buff, row) => buff.MoneyBuffAttrList.Add(new(row.attrId, (float)row.value)));
    }

    void LoadFullMoonBuffs() => config.FullMoonBuffList = Build(data.fullMoonBuffs, row => new FullMoonBuff(row));
}
