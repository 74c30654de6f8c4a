namespace Zererizoz.Protocol;

public sealed partial class WPDAccountHeroAchieveEntry : WPDPacketData
{
    public int achieveEntryId;
    public int achieveMasterId;
    public string title;
    public string titleKey;
    public string description;
    public string descriptionKey;
    public int value;
    public int count;
    public int ownDia;
    public int achievePoint;
    public bool completed;
    public int type;
}
