namespace Zererizoz.Client;

/// <summary>Colours a piece of a text by a tag.</summary>
public static class Dye
{
    public static string Green(string text) => ColorUtility.Cover(ColorUtility.Green, text);
    public static string Red(string text) => ColorUtility.Cover(ColorUtility.Red, text);
    public static string Yellow(string text) => ColorUtility.Cover(ColorUtility.Yellow, text);

    public static string RedIf(bool isLacking, string text) => isLacking ? Red(text) : text;

    /// <summary>For a value in a line of another colour.</summary>
    public static string RedOrWhite(bool isLacking, string text) => isLacking ? Red(text) : ColorUtility.Cover(ColorUtility.White, text);

    /// <summary>In the softer red of a price that the hero can't pay.</summary>
    public static string ShortIf(bool isShort, string text) => isShort ? ColorUtility.Cover(PriceTag.Short, text) : text;
}
