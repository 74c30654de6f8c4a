namespace Zererizoz.Protocol;

/// <summary>A game of another version than the server's asks its player to update.</summary>
public static class GameVersion
{
    public const string Current = "1.0.12";
}
