namespace Zererizoz.Client;

/// <summary>The guild's bosses as cards, or the one that it fights now with his health and the members' ranking.</summary>
public sealed partial class GuildDungeonDisplay : GuildDisplay
{
    enum State { DungeonList, DungeonInfo }

    [Child("Section0/Model")] ModelView model;
    [Child("Section0/ImageHPBg/ImageHP")] Image health;
    [Child("Section1/TextTime")] Countdown week;
    [Child("Section1/ImageRewardBg/Rewards")] Rows rewards;
    [Child("Section2")] GuildCardList ranks;
    [Child("Section3/Scroll View")] PagedView bosses;

    static Monster BossOf(GuildDungeon dungeon) => Config.MonsterList.Find(dungeon.SpawnMonsterId);

    protected override void Wake()
    {
        week.Format = left => SayClock("A27_TXT_171", left);
        week.Follow(GuildWeek.SecondsLeft);
        On("ButtonBack", () => Show(State.DungeonList));
        Hub.GuildDungeonListEvent.Raise();
        Ui.DayChange.Begun.On(this, () =>
        {
            if (Hero.Date.DayOfWeek == DayOfWeek.Monday) Hub.GuildDungeonListEvent.Raise();
        });
    }

    void Show(State state)
    {
        foreach (string part in (string[])["Section0", "Section1", "Section2", "ButtonEntrance", "ButtonBack"]) Need(part).Active = state == State.DungeonInfo;
        foreach (string part in (string[])["Section3", "ImageGoldBg", "ImageWaterBg"]) Need(part).Active = state == State.DungeonList;
    }

    public void UpdateGuildDungeonList(GuildDungeonListResponseBody body)
    {
        Show(State.DungeonList);
        ShowStock(Hero.Guild);
        bosses.Show(Enumerable.Range(0, Config.GuildDungeonList.Count), (SceneObject card, int place) => FillBossCard(card, place, body.currentDungeonId));
        // A page that isn't full keeps its cards in the middle.
        if (Config.GuildDungeonList.Count > 0) bosses[0].Parent.Get<GridLayout>().Columns = Math.Min(Config.GuildDungeonList.Count, bosses.PerPage);
    }

    void FillBossCard(SceneObject card, int place, int currentId)
    {
        var dungeon = Config.GuildDungeonList[place];
        var (boss, isCurrent) = (BossOf(dungeon), dungeon.DungeonId == currentId);
        string state = isCurrent ? Say("A27_TXT_168")
            : currentId == 0 || dungeon.DungeonId < currentId ? Say("A27_TXT_167")
            : Say("A27_TXT_169", place);
        Write(card, ("TextName", boss.Name), ("TextLevel", Say("A27_TXT_051", boss.Level)), ("TextState", state));
        card.Need<Image>("ImageBoss").Sprite = Config.LoadBundleAsset<Sprite>("gui_monsters", $"mon_{boss.MonsterCharacterId}");
        card.Need("ButtonChallenge/Dim").Active = card.Need("ImageBoss/Dim").Active = !isCurrent;
        card.Need<Button>("ButtonChallenge").Does(() => Hub.SendGuildDungeonInfo(currentId, dungeon.DungeonId));
    }

    public void UpdateGuildDungeonInfo(GuildDungeonInfoResponseBody body, int dungeonId)
    {
        var dungeon = Config.GuildDungeonList.Find(dungeonId);
        var boss = BossOf(dungeon);
        long percent = boss.MaxHp == 0 ? 0 : body.monsterHp * 100L / boss.MaxHp;
        Show(State.DungeonInfo);
        model.ShowMonster(boss.MonsterCharacterId, headroom: 0.4f);
        health.FillAmount = percent / 100f;
        Write(Object, ("Section0/ImageHPBg/TextHP", Say("A27_TXT_179", percent)), ("Section1/TextName", boss.Name));
        rewards.Show(dungeon.GuildDungeonAvailableRewardList);
        ranks.Show(body.rankings.OrderBy(rank => rank.ranking), rank => $"GuildDungeonRank{rank.ranking}",
            (row, rank) => Write(row, ("TextRank", rank.ranking), ("TextName", rank.name), ("TextValue", rank.damage)));
        Hero.GuildDungeonDamage = Array.Find(body.rankings, rank => rank.accountHeroId == Hero.CharacterAccountId)?.damage ?? 0;
        On("ButtonEntrance", () => Hub.Unless(Whereabouts.InScene.IsField() ? null : "A28_TXT_142",
            () => Hub.SendGuildDungeonEnter(dungeonId)));
    }

    // --- Called by name only ---

    public void InitGuildDungeon() => Hub.GuildDungeonListEvent.Raise();
}
