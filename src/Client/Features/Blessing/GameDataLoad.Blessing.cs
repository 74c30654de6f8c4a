/*
 * Turns the blessing tables into records; the buffs are built first, since attribute rows are then
 * attached to them.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadNpcBuffs()
    {
        config.NpcBuffMaster = new(data.npcBuffMaster);
        config.NpcBuffList = Build(data.npcBuffs, row => new NpcBuff(row));
        Attach(data.npcBuffAttrs, row => row.buffId, config.NpcBuffList, (buff, row) => buff.NpcBuffAttrList.Add(new(row)));
    }
}
