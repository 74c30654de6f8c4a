namespace Zererizoz.Client;

/// <summary>What cameras and rays tell apart.</summary>
public static class Layers
{
    public const int Default = 0, UI = 5, MapObject = 8, Player = 9, User = 10, Mob = 11, Npc = 12, CullNear = 13, CullMiddle = 14, CullFar = 15,
        Pet = 16, Effect = 17;
}
