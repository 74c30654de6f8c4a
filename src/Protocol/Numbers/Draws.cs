namespace Zererizoz.Protocol;

/// <summary>The draws, by the numbers of their categories.</summary>
public static class DrawId
{
    public const int Items = 1, Pets = 2, Costumes = 6, Weapons = 7, Armor = 8, FreeItem = 9, FreePet = 10;
}

/// <summary>What a draw is paid with.</summary>
public static class PickMethod
{
    public const int Dia = 1, Free = 2, Ticket = 3;
}
