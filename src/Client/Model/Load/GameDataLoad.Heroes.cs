namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadAttributes() => config.AttrList = Build(data.attrs, row => new Attr(row));

    void LoadTraditionsAndLevels()
    {
        // What a tradition grants and costs stands in each of its levels, too.
        var traditions = new WPDTradition[data.traditions.Length];
        config.TraditionList = Build(data.traditions, row => new Tradition(traditions[row.tradition] = row));
        config.CharacterLevelList = Build(data.heroLevels, row => new CharacterLevel(row, traditions[row.tradition]));
    }

    void LoadHeroes()
    {
        config.DefaultCharacterList = Build(data.heros, row => new DefaultCharacter(row));
        Attach(data.faces, row => row.heroId, config.DefaultCharacterList, (hero, row) => hero.FaceList.Add(new(row)));
    }

    void LoadTraditionBuffs()
    {
        Attach(
            data.traditionBuffs, row => row.tradition, config.TraditionList,
            (tradition, row) => tradition.TraditionBuffList.Add(new(row)));
    }

    void LoadStatWeights() => config.StatWeightingFactorList = Build(data.statWeightingFactors, row => new StatWeightingFactor(row));
}
