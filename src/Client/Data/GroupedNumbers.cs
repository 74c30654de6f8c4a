namespace Zererizoz.Client;

/// <summary>Whole numbers are written with their separators wherever a text doesn't say how it wants them.</summary>
sealed class GroupedNumbers : IFormatProvider, ICustomFormatter
{
    public static readonly GroupedNumbers Instance = new();

    public object GetFormat(Type formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string format, object arg, IFormatProvider formatProvider) => arg switch
    {
        int or long when string.IsNullOrEmpty(format) => $"{arg:n0}",
        IFormattable value => value.ToString(format, null),
        _ => $"{arg}",
    };
}
