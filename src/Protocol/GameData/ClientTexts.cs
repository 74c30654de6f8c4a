namespace Zererizoz.Protocol;

/// <summary>The texts of one language.</summary>
public sealed partial class WPDClientTexts : WPDPacketData
{
    public int languageId;
    public WPDClientText[] clientTexts; // keyed by the values of all ...Key fields and by the client's own fixed names
}

public sealed partial class WPDClientText : WPDPacketData
{
    public string name;
    public string value;
}
