namespace Zererizoz.Protocol;

/// <summary>The floors of the secret chamber with a boss.</summary>
public static class ChamberFloor
{
    public const int Boss = 5, Hidden = 6;

    /// <summary>How a floor's portals are turned, in degrees. They stand so that all look at the middle.</summary>
    public static readonly int[] PortalYaws = [260, 315, 45, 90, 180];
}

/// <summary>Whom the heroes lead through the Cursed Dock.</summary>
public static class DockEscort
{
    /// <summary>At which the game reports him, wherever he stands. So the planks lie there.</summary>
    public const float Height = 2.81f;
}

/// <summary>Places on the Field of Honor.</summary>
public static class LadderRank
{
    /// <summary>Of a hero who isn't on the ladder.</summary>
    public const int Unranked = 1001;
}

/// <summary>The party dungeons, as advertisements name them.</summary>
public static class PartyDungeonNo
{
    public const int CursedDock = 1, FallenCity = 2, SecretChamber = 3, SkyDungeon = 101;
}
