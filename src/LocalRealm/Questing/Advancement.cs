using static Zererizoz.Protocol.AdvanceQuestState;

namespace Zererizoz.LocalRealm;

/// <summary>The advancement quests that a hero has paid for, with his clears of each.</summary>
[Saved("AdvanceQuests")]
sealed class AdvanceQuests
{
    public Dictionary<int, int> Clears { get; init; } = [];
}

/// <summary>The way to an advanced class: quests that are paid for and cleared in story dungeons, and then the choice.</summary>
sealed class Advancement : Feature
{
    const int NotNow = 101, TooPoor = 102;

    /// <summary>By the quests' money type, from 1.</summary>
    static readonly Currency[] Currencies = [Currency.Dia, Currency.Gold, Currency.MagicPowder, Currency.StarEssence, Currency.Hearts, Currency.BeadPowder];

    WPDHeroAdvanceQuest[] All => Tables.heroAdvanceQuests;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<AccountHeroAdvanceQuestReceiveCommandBody, AccountHeroAdvanceQuestReceiveResponseBody>(TakeOn);
        commands.Play<AccountHeroAdvanceCommandBody, AccountHeroAdvanceResponseBody>(Advance);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.advanceQuest = [.. All.Select(quest => StateOf(player.Hero, quest))];

    static PDAccountHeroAdvanceQuest StateOf(Hero hero, WPDHeroAdvanceQuest quest)
    {
        bool isTaken = hero.Of<AdvanceQuests>().Clears.TryGetValue(quest.advanceQuestId, out int clears);
        return new() { advanceQuestId = quest.advanceQuestId, targetCount = clears, status = !isTaken ? 0 : clears < quest.targetCount ? Taken : Cleared };
    }

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is not Deed.Cleared { Venture: Venture.StoryDungeon } clear) return;
        foreach (var quest in All)
        {
            if ((quest.storyDungeonId, quest.dungeonDifficulty) != (clear.Id, clear.Difficulty) || StateOf(hero, quest).status != Taken) continue;
            int clears = ++hero.Of<AdvanceQuests>().Clears[quest.advanceQuestId];
            hero.Player?.Send(new SEBHeroAdvanceQuestClearCountChangedEventBody
            {
                heroAdvanceQuestId = quest.advanceQuestId, status = StateOf(hero, quest).status, clearCount = clears,
            });
        }
    }

    bool IsOpenTo(Hero hero) => Classes.Basic.Contains(hero.Self.heroId) && hero.TotalLevel >= Rules.heroAdvanceActivationLevel;

    Reply<AccountHeroAdvanceQuestReceiveResponseBody> TakeOn(Player player, AccountHeroAdvanceQuestReceiveCommandBody command)
    {
        var (hero, self, clears) = (player.Hero, player.Hero.Self, player.Hero.Of<AdvanceQuests>().Clears);
        var quest = Array.Find(All, row => row.advanceQuestId == command.advanceQuestId);
        if (quest == null || !IsOpenTo(hero) || clears.ContainsKey(quest.advanceQuestId)) return NotNow;
        if (!hero.Pay(Currencies[quest.moneyType - 1], quest.moneyCount)) return TooPoor;
        clears[quest.advanceQuestId] = 0;
        return new AccountHeroAdvanceQuestReceiveResponseBody
        {
            gold = self.gold, ownGold = self.ownGold, dia = self.dia, ownDia = self.ownDia, magicPowder = self.magicPowder,
            starEssence = self.starEssense, heart = self.heart, beadPowder = self.beadPowder,
        };
    }

    Reply<AccountHeroAdvanceResponseBody> Advance(Player player, AccountHeroAdvanceCommandBody command)
    {
        var (hero, self) = (player.Hero, player.Hero.Self);
        bool isOffered = Array.Exists(Tables.heros, row => row.heroId == command.advanceHeroId && row.parentHeroId == self.heroId);
        if (!isOffered || !IsOpenTo(hero) || All.Any(quest => StateOf(hero, quest).status != Cleared)) return NotNow;
        self.heroId = command.advanceHeroId;
        PDAccountHeroSkill[] skills = [.. Skills.FirstOnes(self.heroId)];
        foreach (var skill in skills) skill.slotId = -1;
        hero.Skills.AddRange(skills);
        player.Show(new SEBHeroAdvanceEventBody { accountHeroId = hero.Id, heroId = self.heroId });
        return new AccountHeroAdvanceResponseBody { changedHeroId = self.heroId, advanceSkills = skills };
    }
}
