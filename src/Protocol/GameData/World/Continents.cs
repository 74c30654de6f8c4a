/*
 * Holds the world's places and how they are connected. Regions, portals, npcs and link places name
 * their continent by continentId. Portals lead to one another by id, and locationId joins
 * continents and link places to a WPDLocation, as it does for the dungeon modes.
 */
namespace Zererizoz.Protocol;

/// <summary>A field map with its entrance and its field boss.</summary>
public sealed partial class WPDContinent : WPDPacketData
{
    public int continentId;
    public int continentType;
    public string name;
    public string nameKey;
    public double startXPosition; // the entrance
    public double startYPosition;
    public double startZPosition;
    public int enterRequiredMainChapterId; // a WPDMainChapter
    public int locationId;
    public int minLevel;
    public int maxLevel;
    public int townRevivalContinentType;
    public int bossMonsterId; // the field boss
    /// <summary>
    /// The boss has its own position apart from the entrance, so moving startXPosition doesn't move
    /// the boss.
    /// </summary>
    public double spawnXPosition; // the field boss
    public double spawnYPosition;
    public double spawnZPosition;
    public double bossMoveRadius;
    public int recommendPower;
    public int bossTargetingInterval; // seconds
    public bool pkEnabled;
    public int essenceExchangeResetUnOwnDia; // price of starting the essence exchange anew
}

public sealed partial class WPDRegion : WPDPacketData
{
    public int regionId;
    public int continentId;
    public string name;
    public string nameKey;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
}

public sealed partial class WPDPortal : WPDPacketData
{
    public int portalId;
    public string name;
    public string nameKey;
    public int continentId;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    /// <summary>
    /// Holds a portalId, not a continentId. If portal 5 has 8 here, the continent it leads to is
    /// the continentId of portal 8.
    /// </summary>
    public int linkedPortalId; // where it leads
}

public sealed partial class WPDNpc : WPDPacketData
{
    public int npcId;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public int continentId;
    public double xPosition;
    public double yPosition;
    public double zPosition;
    /// <summary>
    /// The one angle given: an npc can be turned about the y axis but not tilted.
    /// </summary>
    public double yRotation;
}

public sealed partial class WPDLocation : WPDPacketData
{
    public int locationId;
    public string name;
    public string nameKey;
    /// <summary>
    /// Belongs to the location, so changing it affects all places that share this locationId.
    /// </summary>
    public bool moneyBuffEnabled;
}

/// <summary>An entrance to somewhere off the continent, such as an air portal.</summary>
public sealed partial class WPDLinkPlace : WPDPacketData
{
    public int placeId;
    public string name;
    public string nameKey;
    /// <summary>
    /// The continent on which the entrance stands, not the place it leads to.
    /// </summary>
    public int continentId;
    public double xPosition;
    public double yPosition;
    public double zPosition;
    public int locationId;
}
