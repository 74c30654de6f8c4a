/*
 * Gives each hero a daily and a suppression hunt, each a single round against a fixed kind of
 * monster. OnDeed counts the kills in the day's Tally, and Of builds the quests from those counts
 * when Describe fills the login reply. Only the counts are stored, so both hunts start at 0 with a
 * new day.
 */
using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The day's two hunts, for heroes who are far enough in the story: their first rounds, in the canyon.</summary>
sealed class DailyHunts : Feature
{
    const int DailyMenu = 15, SuppressionMenu = 16, Canyon = 3, DailyGoal = 10, SuppressionGoal = 20;
    const string DailyKills = "DailyKills", SuppressionKills = "SuppressionKills";

    static readonly int DailyPrey = Monsters.KindOf(Canyon, 1), SuppressionPrey = Monsters.KindOf(Canyon, 2);

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.dailyQuest, entry.suppressionQuest) = Of(player.Hero, Realm.Today(player.Hero));

    /// <returns>none for a hunt that isn't open to him yet.</returns>
    public static (PDAccountHeroDailyQuest, PDAccountHeroSuppressionQuest) Of(Hero hero, Tally today)
    {
        // The chapter follows from the hero's place in the story and also serves as the reward's
        // id; it is worked out anew at each call.
        int chapter = Quests.ChapterBefore(hero.Of<StoryProgress>().QuestId).Chapter;
        var daily = new PDAccountHeroDailyQuest
        {
            chapterId = chapter, rewardId = chapter, rewardItemGroupId = chapter,
            currentRound = new()
            {
                no = 1, starGrade = 1, monsterId = DailyPrey, monsterCount = DailyGoal, monsterKillCount = today[DailyKills],
                rewardId = chapter, rewardItemGroupId = chapter,
            },
        };
        var suppression = new PDAccountHeroSuppressionQuest
        {
            chapterId = chapter,
            currentRound = new()
            {
                no = 1, monsterId = SuppressionPrey, monsterCount = SuppressionGoal, monsterKillCount = today[SuppressionKills], rewardId = chapter,
            },
        };
        return (Has(hero, DailyMenu) ? daily : null, Has(hero, SuppressionMenu) ? suppression : null);
    }

    public override void OnDeed(Player player, Deed deed)
    {
        // An assist counts as much as a kill.
        int prey = deed switch { Deed.Slew slew => slew.MonsterId, Deed.Assisted assisted => assisted.MonsterId, _ => 0 };
        var hero = player.Hero;
        // TryAdd refuses to pass the goal: an eleventh kill leaves the count at 10.
        if (prey == DailyPrey && Has(hero, DailyMenu)) Realm.Today(hero).TryAdd(DailyKills, DailyGoal);
        if (prey == SuppressionPrey && Has(hero, SuppressionMenu)) Realm.Today(hero).TryAdd(SuppressionKills, SuppressionGoal);
    }

    /// <summary>
    /// The comparison is strict: a hero who is still on the quest that opens the menu doesn't have
    /// it yet.
    /// </summary>
    static bool Has(Hero hero, int menu) => hero.Of<StoryProgress>().QuestId > Quests.QuestThatOpens(menu);
}
