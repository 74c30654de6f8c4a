namespace Zererizoz.Client;

// What strengthens the hero for a time.
public partial class Character
{
    public List<BaseBuff> BuffList { get; set; }
    public List<BaseBuff> GoldBuffList { get; set; }
    public List<BaseBuff> DiaBuffList { get; set; }
    public List<NpcBuff> NpcBuffList { get; set; }
    public bool IsNpcBuff { get; set; }
    public BaseBuff WorldBuff { get; set; }
    public List<BaseBuff> ElixirList { get; set; }
    public List<BaseBuff> GuildBuffList { get; set; }
    public BaseBuff FullMoonBuff { get; set; }
    public int FullMoonBuffId { get; set; }
}
