namespace Zererizoz.Client;

/// <summary>
/// Where is the hero? There are two answers, which differ while scenes change, in a party's room and after a lost connection. The first
/// decides what the server would refuse elsewhere, the second what is seen and touched.
/// </summary>
public static class Whereabouts
{
    /// <summary>By the server's account, as <see cref="InDungeonType"/> keeps it. None until the server has let the hero in.</summary>
    public static PlayerLocation ByServer => Hero?.InDungeonInfo?.Location ?? PlayerLocation.None;

    /// <summary>By the scene that was loaded last. None before the first one.</summary>
    public static PlayerLocation InScene => InGameController.Inst?.Location ?? PlayerLocation.None;

    /// <summary>The town or a region, not a play mode.</summary>
    public static bool IsField(this PlayerLocation place) => place is PlayerLocation.Town or PlayerLocation.Region;
}
