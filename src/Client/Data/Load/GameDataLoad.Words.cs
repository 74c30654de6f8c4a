namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadGameTips() => config.GameTipList = Build(data.gameTips, row => new GameTip(row));

    /// <summary>Long words come first, so that they aren't masked in part by shorter ones.</summary>
    void LoadBanWords()
    {
        var words = Build(data.banWords, row => new BanWord(row));
        config.NameBanWordList = OfType(1);
        config.ChatBanWordList = OfType(2);

        Table<BanWord> OfType(int type)
        {
            var table = new Table<BanWord>(words.Where(word => word.Type == type));
            SortForPlay(table, word => -word.Word.Length);
            return table;
        }
    }
}
