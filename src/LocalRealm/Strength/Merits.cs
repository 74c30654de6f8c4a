namespace Zererizoz.LocalRealm;

/// <summary>The lasting bonuses of a hero's titles, VIP level and tradition, and of how far he has come in the world.</summary>
static class Merits
{
    public static IEnumerable<Bonus> Of(GameData data, Hero hero)
    {
        var self = hero.Self;
        foreach (var row in data.Index(static tables => tables.fameBuffs, static row => row.fameId)[self.fameId]) yield return new(row.attrId, row.value);
        foreach (var row in data.Index(static tables => tables.heroAchieveBuffs, static row => (row.heroId, row.achieveId))[(self.heroId, self.achieveId)])
            yield return new(row.attrId, row.value);
        foreach (var row in data.Index(static tables => tables.vipLevelBuffs, static row => row.vipLevel)[self.vipLevel])
            yield return new(row.attrId, row.value);
        foreach (var row in data.Index(static tables => tables.traditionBuffs, static row => (row.heroId, row.tradition))[(self.heroId, self.tradition)])
            yield return new(row.attrId, row.value);
        foreach (var row in data.Index(static tables => tables.mainChapterBuffs, static row => row.chapterId)[self.lastCompletedMainChapterId])
            yield return new(row.attrId, row.value);
    }
}
