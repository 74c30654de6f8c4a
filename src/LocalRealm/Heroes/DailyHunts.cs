using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What a hero has struck down for the hunts of one day.</summary>
[Saved("HuntProgress")]
sealed class HuntProgress
{
    public DateTime Day { get; set; }
    public int DailyKills { get; set; }
    public int SuppressionKills { get; set; }
}

/// <summary>The day's two hunts, for heroes who are far enough in the story: their first rounds, in the canyon.</summary>
sealed class DailyHunts : Feature
{
    const int DailyMenu = 15, SuppressionMenu = 16, Canyon = 3, DailyGoal = 10, SuppressionGoal = 20;

    static readonly int DailyPrey = Monsters.KindOf(Canyon, 1), SuppressionPrey = Monsters.KindOf(Canyon, 2);

    public override void Open() => Realm.World.Slain += (creature, by) => Count(by.Hero, creature.Record.monsterId);

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.dailyQuest, entry.suppressionQuest) = Of(player.Hero, Realm.Now.Date);

    /// <returns>none for a hunt that isn't open to him yet.</returns>
    public static (PDAccountHeroDailyQuest, PDAccountHeroSuppressionQuest) Of(Hero hero, DateTime day)
    {
        var progress = ProgressOf(hero, day);
        int chapter = Quests.ChapterBefore(hero.Of<StoryProgress>().QuestId).Chapter;
        var daily = new PDAccountHeroDailyQuest
        {
            chapterId = chapter, rewardId = chapter, rewardItemGroupId = chapter,
            currentRound = new()
            {
                no = 1, starGrade = 1, monsterId = DailyPrey, monsterCount = DailyGoal, monsterKillCount = progress.DailyKills,
                rewardId = chapter, rewardItemGroupId = chapter,
            },
        };
        var suppression = new PDAccountHeroSuppressionQuest
        {
            chapterId = chapter,
            currentRound = new()
            {
                no = 1, monsterId = SuppressionPrey, monsterCount = SuppressionGoal, monsterKillCount = progress.SuppressionKills, rewardId = chapter,
            },
        };
        return (Has(hero, DailyMenu) ? daily : null, Has(hero, SuppressionMenu) ? suppression : null);
    }

    void Count(Hero hero, int monsterId)
    {
        var progress = ProgressOf(hero, Realm.Now.Date);
        if (monsterId == DailyPrey && Has(hero, DailyMenu)) progress.DailyKills = Math.Min(progress.DailyKills + 1, DailyGoal);
        if (monsterId == SuppressionPrey && Has(hero, SuppressionMenu)) progress.SuppressionKills = Math.Min(progress.SuppressionKills + 1, SuppressionGoal);
    }

    static bool Has(Hero hero, int menu) => hero.Of<StoryProgress>().QuestId > Quests.QuestThatOpens(menu);

    static HuntProgress ProgressOf(Hero hero, DateTime day)
    {
        var progress = hero.Of<HuntProgress>();
        if (progress.Day != day) (progress.Day, progress.DailyKills, progress.SuppressionKills) = (day, 0, 0);
        return progress;
    }
}
