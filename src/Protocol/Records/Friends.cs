/*
 * Describes other heroes to a player, as entries of his lists or as recommendations; accountHeroId
 * names the person and heroId his class.
 */
namespace Zererizoz.Protocol;

public sealed partial class PDFriend : PDPacketData
{
    public int accountHeroId;
    /// <summary>
    /// One record serves all three lists, so entries have to be told apart by this before they are
    /// shown.
    /// </summary>
    public int type; // which of the three lists
    public DateTime regTime;
    public string name;
    public int tradition;
    public int heroId;
    public int faceId;
    public int level;
    public int battlePower;
    public bool isOnline;
    public int locationId;
}

public sealed partial class PDFriendRecommendAccountHero : PDPacketData
{
    public int accountHeroId;
    public int heroId;
    public int tradition;
    public int level;
    public string name;
}
