namespace Zererizoz.Client;

/// <summary>A word that names or chat lines must not hold.</summary>
public partial class BanWord(WPDBanWord row)
{
    public int Type { get; } = row.type;
    public string Word { get; } = row.word;
}
