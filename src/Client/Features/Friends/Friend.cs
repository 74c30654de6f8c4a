/*
 * Turns a friend record from the server into a read-only object for the windows, from either a
 * full record or a recommendation. Static lookups map a FriendKind to its displayed name and to
 * the configured size of its list; for other types they give an empty text and 0.
 */
namespace Zererizoz.Client;

/// <summary>Another hero on one of the player's three lists, or one who is recommended to him.</summary>
public sealed class Friend(PDFriend record)
{
    /// <summary>
    /// A recommendation carries fewer values, so it is passed on as a PDFriend with just these five
    /// set. The other properties, such as IsOnline and BattlePower, keep that record's defaults and
    /// tell nothing about the hero.
    /// </summary>
    public Friend(PDFriendRecommendAccountHero hero)
        : this(new PDFriend { accountHeroId = hero.accountHeroId, heroId = hero.heroId, level = hero.level, name = hero.name, tradition = hero.tradition }) { }

    public int AccountHeroId { get; } = record.accountHeroId;
    public int BattlePower { get; } = record.battlePower;
    public int CharacterId { get; } = record.heroId; // the class
    public int FaceId { get; } = record.faceId;
    public bool IsOnline { get; } = record.isOnline;
    public int Level { get; } = record.level;
    public string Name { get; } = record.name;
    public DateTime RegTime { get; } = record.regTime;
    public int Type { get; } = record.type; // 0: only recommended
    public int LocationId { get; } = record.locationId;
    public int Tradition { get; } = record.tradition;

    public int TotalLevel => Levels.Total(Level, Tradition);
    public string TypeName => FriendTypeToTypeName(Type);

    public static string FriendTypeToTypeName(int type) => type switch
    {
        FriendKind.Befriended => Say("A16_TXT_053"), FriendKind.Blocked => Say("A16_TXT_055"), FriendKind.Enemy => Say("A16_TXT_054"), _ => "",
    };

    /// <summary>How many heroes a list holds.</summary>
    public static int LimitOf(int type) => type switch
    {
        FriendKind.Befriended => Config.GameConfig.MaxFriendCount,
        FriendKind.Blocked => Config.GameConfig.MaxBlockFriendCount,
        FriendKind.Enemy => Config.GameConfig.MaxEnemyFriendCount,
        _ => 0,
    };
}
