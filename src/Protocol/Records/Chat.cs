namespace Zererizoz.Protocol;

/// <summary>Something linked in a chat line.</summary>
public sealed partial class PDChatItem : PDPacketData
{
    public const int kType_Gear = 1;
    public const int kType_Item = 2;
    public const int kType_Pet = 3;

    public int type;
    public int position; // where the link begins in the message, in characters
    public int itemId; // item
    public bool owned; // item
    public Guid accountHeroGearId; // gear
    public bool isBlessed; // gear
}

/// <summary>Fills the next placeholder of a system message.</summary>
public sealed partial class PDSystemMessageValue : PDPacketData
{
    public int type; // 1: the text itself, 2: a text key
    public string value;

    public PDSystemMessageValue() { }

    public PDSystemMessageValue(int type, string value)
    {
        this.type = type;
        this.value = value;
    }
}
