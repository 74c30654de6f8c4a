namespace Zererizoz.Client;

/// <summary>The view of the guild dungeon.</summary>
public sealed partial class GuildDungeonView() : ModeView("BGM_A_GuildDungeon")
{
    protected override InGameController NewController() => new GuildDungeonController(this);
}

/// <summary>The guild dungeon: members come and go, and the boss keeps his wounds.</summary>
public sealed class GuildDungeonController : ModeController
{
    long bossId;

    public GuildDungeonController(GuildDungeonView view) : base(view, PlayerLocation.GuildDungeon, 1, Hero.Tradition)
    {
        AddHandlers(this);
        SendEnterDungeon(Hero.GuildDungeonId);
    }

    /// <summary>Null in every other scene.</summary>
    public static new GuildDungeonController Inst => InGameController.Inst as GuildDungeonController;

    public int BossMaxHp { get; private set; }

    protected override bool ShowsHeroCount => true;

    public void SendEnterDungeon(long instanceId) => SendGenericCommand(new GuildDungeonEnterCommandBody { instanceId = instanceId });

    public void SendExitDungeon()
    {
        Log.Info("Send Exit Dungeon :: ");
        GiveUp(new GuildDungeonExitCommandBody());
    }

    public void ReceiveGuildDungeonEnter(GuildDungeonEnterResponseBody body)
    {
        Ui.HudMenus.ShowAutoPlayerButton(true);
        ReceiveEnterPlayer(body.myAccountHero, body.accountHeroes, body.monsters, null);
        if (body.monsters.FirstOrDefault(monster => monster is not PDGuildDungeonSummonMonsterInstance) is { } boss)
            (bossId, BossMaxHp) = (boss.instanceId, boss.maxHP);
        if (Return != null) Hero.GuildDungeonDamage = body.damage; // he hasn't seen the ranking
        ShowShare();
        Ui.UpdateDungeonState(HeroDataManager.Count);
        GoOnFighting();
    }

    public void ReceiveGuildDungeonSummonedEvent(SEBGuildDungeonSummonedEventBody body) => AddMonsters(body.monsters);

    // --- The hero's share ---

    public override void ReceiveMonsterHitEvent(SEBMonsterHitEventBody body)
    {
        base.ReceiveMonsterHitEvent(body);
        if (body.hitResult is { } hit) Count(body.monsterInstanceId, hit.attacker, hit.hpDamage);
    }

    public override void ReceiveMonsterReflectionHitEvent(SEBMonsterReflectionDamageHitEventBody body)
    {
        base.ReceiveMonsterReflectionHitEvent(body);
        Count(body.monsterInstanceId, body.attacker, body.hpDamage);
    }

    public override void ReceiveMonsterAbnormalStateHitEvent(SEBMonsterAbnormalStateHitEventBody body)
    {
        base.ReceiveMonsterAbnormalStateHitEvent(body);
        Count(body.monsterInstanceId, body.attacker, body.hpDamage);
    }

    void Count(long monsterId, PDAttacker attacker, int hpDamage)
    {
        if (monsterId != bossId || !IsOwn(attacker)) return;
        Hero.GuildDungeonDamage += hpDamage;
        ShowShare();
    }

    void ShowShare() => Ui.UpdateDungeonDamage(BossMaxHp == 0 ? 0 : (int)(Hero.GuildDungeonDamage * 100L / BossMaxHp));

    // --- The end ---

    public void ReceiveGuildDungeonClearEvent(SEBGuildDungeonClearEventBody body)
    {
        CompleteQuest();
        ReviveAll();
        TakeRewards(body);
        Win(body, null);
        Ui.DeathPanel.CloseDeadPopup();
        Ui.MainQuestLine.OnUpdateMainQuest();
    }

    void TakeRewards(SEBGuildDungeonClearEventBody body)
    {
        bool hasRisen = body.level > Hero.Level;
        (Hero.Experience, Hero.Level, Hero.OwnGold, Hero.StatPoint) = (body.exp, body.level, body.ownGold, body.statPoint);
        (Hero.StatStrength, Hero.StatAgility) = (body.statStrength, body.statAgility);
        (Hero.StatIntelligence, Hero.StatStamina) = (body.statIntelligence, body.statStamina);
        Hero.Guild?.GuildPoint = body.guildPoint;
        SetHp(body.hp);
        Ui.HeroCorner.SetLevel();
        Ui.HeroCorner.SetExperience();
        if (hasRisen) PlayerLevelUp();
    }

    public void ReceiveGuildDungeonFailEvent(SEBGuildDungeonFailEventBody body)
    {
        ReviveAll();
        SetHp(body.hp);
        Ui.DeathPanel.CloseDeadPopup();
        Lose(body, null);
    }

    /// <param name="hp">-1 leaves it as it is.</param>
    public void HandleGuildDungeonExit(int continentId, int hp)
    {
        if (hp != -1) SetHp(hp);
        ReceiveExitDungeonEvent(continentId);
    }

    void SetHp(int hp)
    {
        Hero.Hp = Hero.HpBar = hp;
        Ui.HeroCorner.SetHP();
    }
}

// --- Messages ---

sealed class GuildDungeonEnterHandler(GuildDungeonController lair) : EnterModeHandler<GuildDungeonEnterResponseBody>(lair, lair.ReceiveGuildDungeonEnter);

sealed class GuildDungeonExitHandler(GuildDungeonController lair)
    : ReplyHandler<GuildDungeonExitResponseBody>(body => lair.HandleGuildDungeonExit(body.continentId, body.hp));

sealed class GuildDungeonClearEventHandler(GuildDungeonController lair) : ServerEventHandler<SEBGuildDungeonClearEventBody>(lair.ReceiveGuildDungeonClearEvent);

sealed class GuildDungeonFailEventHandler(GuildDungeonController lair)
    : ServerEventHandler<SEBGuildDungeonFailEventBody>(lair.ReceiveGuildDungeonFailEvent, log: ClassName);

sealed class GuildDungeonExitEventHandler(GuildDungeonController lair)
    : ServerEventHandler<SEBGuildDungeonExitEventBody>(body => lair.HandleGuildDungeonExit(body.continentId, -1), log: ClassName);

sealed class GuildDungeonSummonedEventHandler(GuildDungeonController lair)
    : ServerEventHandler<SEBGuildDungeonSummonedEventBody>(lair.ReceiveGuildDungeonSummonedEvent);
