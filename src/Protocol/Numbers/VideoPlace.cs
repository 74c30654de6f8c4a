namespace Zererizoz.Protocol;

/// <summary>Where the game offers videos. Each place has an offer in the game data, by this number.</summary>
public static class VideoPlace
{
    public const int Assignments = 1, Training = 2, FieldOfHonor = 3, Dungeons = 4, ItemDraw = 5, PetDraw = 6;
}
