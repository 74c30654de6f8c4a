namespace Zererizoz.Client;

/// <summary>
/// A play mode's part of <see cref="DungeonUI"/>. It adds its lines, starts the clock and opens a result, each with one call,
/// and overrides those news of the run that it shows.
/// </summary>
public abstract partial class ModePanel : Behaviour
{
    const int ResultSeconds = 10;

    protected DungeonUI Panel;

    /// <summary>The run is over: who leaves now gives nothing up.</summary>
    protected bool IsOver;

    /// <summary>The limit of a run that hasn't begun yet.</summary>
    int? awaitedLimit;

    /// <summary>When the run's time is over, if the server has told it.</summary>
    DateTime? endsAt;

    Routine clock, countdown;

    /// <summary>For so many seconds the hero may stay after a victory, and for a sixth of them after a defeat.</summary>
    protected virtual int RewardDuration => 0;

    /// <summary>Who leaves loot on the ground is asked first.</summary>
    protected virtual bool WarnsOfDrops => false;

    protected static DateTime In(double seconds) => ServerNow.AddSeconds(seconds);

    protected override void Wake()
    {
        Panel = Get<DungeonUI>();
        Panel.OutButton.Clicked.On(this, OnClickOut);
        Panel.BuffButton.Clicked.On(this, Panel.OpenBuffPopup);
        Panel.BuffButton.Object.Active = true;
    }

    /// <summary>Builds what is shown during the run.</summary>
    public abstract void AdaptDisplay();

    // --- News of the run ---

    public virtual void DisplayDungeonClear(Body eventBody) { }
    public virtual void DisplayDungeonFail(Body eventBody) { }
    public virtual void UpdateDungeonAbandon(Body responseBody) { }
    public virtual void UpdateDungeonState(int state) { }
    public virtual void UpdateDungeonMonsterCount(int monsterCount) { }
    public virtual void UpdateDungeonWaveCount(int wave) { }
    public virtual void UpdateDungeonScore(int score) { }
    public virtual void UpdateDungeonNPCHP(int hp) { }
    public virtual void UpdateDungeonStep(int stepId, string objectName) { }
    public virtual void UpdateDungeonDamage(int damage) { }
    public virtual void UpdateKilledMonster(int monsterType) { }
    public virtual void UpdateRemainDungeonTime(float remainTime, int turn, DateTime date) { }
    public virtual void UpdateDungeonKillCount() { }
    public virtual void BattlefieldBattleStart() { }

    /// <summary>The standings of a battle between heroes, in the mode's own records.</summary>
    public virtual void UpdateMembers(IReadOnlyList<object> members) { }

    public virtual void DisplayRedevevMineMiningProgress(float progress) { }
    public virtual void ClearRedevevMineMiningProgress() { }
    public virtual void UpdateRedevevMineMiningCount() { }

    public virtual void UpdateBossAnnihilationTrainingHP(float bossHp) { }
    public virtual void UpdateBossAnnihiliationTrainingRanking(List<HeroDamageRanking> ranking) { }
    public virtual void UpdateBossAnnihiliationTrainingPartyRanking(List<PartyDamageRanking> ranking) { }

    // --- Lines and the clock ---

    protected InfoLine AddLine(string key)
    {
        var line = Panel.CreateTextInfo();
        line.Label = Say(key);
        return line;
    }

    /// <summary>The last minute of a run is announced.</summary>
    protected virtual bool WarnsOfTime => true;

    protected void StartClock(double seconds) => clock = Run(Panel.ITimeLimit(In(seconds), 0, WarnsOfTime));

    /// <summary>A clock that doesn't run yet goes by it from its start on.</summary>
    public void SetClock(RunClock told)
    {
        endsAt = told.EndsAt?.DateTime;
        if (clock == null || IsOver) return;
        clock.Stop();
        if (endsAt is { } end) StartClock(DungeonUI.SecondsTo(end));
        else Panel.ShowTime(told.SecondsLeft);
    }

    /// <summary>Counts down to the start. The clock stands at the limit until <see cref="DungeonStart"/>.</summary>
    protected void AwaitStart(int delay, int limit)
    {
        awaitedLimit = limit;
        Panel.ShowTime(limit);
        Panel.ShowWaiting(true);
        countdown = Run(Panel.ICountDown(delay));
    }

    /// <summary>Some modes tell this with every wave; only the first time counts.</summary>
    public virtual void DungeonStart()
    {
        if (awaitedLimit is not { } limit) return;
        awaitedLimit = null;
        countdown.Stop(); // which may not have begun, if the game has hung
        Panel.ShowWaiting(false);
        StartClock(TimeLeft(limit));
    }

    /// <summary>How many seconds of the limit are left when this client hears that the fight is on. Who is late has no more time than the others.</summary>
    protected virtual double TimeLeft(int limit) =>
        (endsAt ?? ModeController.Inst?.Return?.EndsAt.DateTime) is { } end ? DungeonUI.SecondsTo(end) : limit;

    // --- Leaving ---

    /// <summary>Leaves after the run.</summary>
    protected abstract void Exit();

    /// <summary>Gives the run up. Some modes know no difference.</summary>
    public virtual void AbandonDungeon() => Exit();

    /// <summary>Leaves without a question.</summary>
    public virtual void DungeonExit()
    {
        if (IsOver) Exit();
        else AbandonDungeon();
    }

    protected virtual void OnClickOut()
    {
        bool leavesLoot = WarnsOfDrops && InGameController.Inst.IsExistDropItem();
        bool losesEntry = !IsOver && ModeController.Inst is { HasTakenEntry: true };
        if (IsOver && !leavesLoot) Exit();
        else Panel.OpenAlertPopup(Say(leavesLoot ? "A28_TXT_172" : "A28_TXT_086") + (losesEntry ? "\n" + Say("A28_TXT_905") : ""), DungeonExit);
    }

    // --- Results ---

    /// <summary>Stops the clock, and makes room for a result.</summary>
    protected void Finish(bool isWon)
    {
        InGameController.Inst.View.PlayBGM(isWon ? "BGM_A_DungeonClear" : "BGM_A_DungeonFail", loop: false);
        Panel.InitResultDisplay();
        StopRoutines();
        IsOver = true;
    }

    /// <summary>Opens the window of a victory, with its four cards.</summary>
    protected ClearWindow ShowClear(ClearResult result)
    {
        Finish(isWon: true);
        var window = Panel.CreateResult("NewDisplayDungeonWin").Get<ClearWindow>();
        window.Ended.On(this, () =>
        {
            BeginStay();
            Ui.OfferCards.OpenMarblePopup();
        });
        window.Show(result, Panel);
        return window;
    }

    /// <summary>Takes the result away. The clock tells how long the hero may stay, a little less than the server allows.</summary>
    protected void BeginStay()
    {
        Panel.DestroyResultPopup();
        Run(Panel.ITimeLimit(In(RewardDuration), -3, announcesEnd: false));
    }

    /// <summary>Opens the window of a defeat, which leads out by its button or after a while.</summary>
    protected void ShowLoss(string titleKey, params RewardLine[] rewards)
    {
        Finish(isWon: false);
        var window = Panel.CreateResult("DisplayDungeonLose").Get<LoseWindow>();
        window.Show(Say(titleKey), ReasonOfLoss, rewards);
        window.Leave.Clicked.On(this, Exit);
        Run(DungeonUI.IExitCount(window.Count, "A28_TXT_043", In(RewardDuration / 6), Exit));
    }

    string ReasonOfLoss => Panel.IsTimeOver ? Say("A28_TXT_918") : Hero.Hp <= 0 ? Say("A28_TXT_919") : "";

    /// <summary>A result outlives the panel, so its buttons must no longer need it.</summary>
    public virtual void KeepResult(SceneObject result) { }

    /// <summary>Counts a result's last seconds down, and leaves.</summary>
    protected IEnumerator<Wait> PopupTimer(Text count) => DungeonUI.PopupTimer(count, ResultSeconds, Exit);

    /// <summary>Turns a line into the day's count of entries, and offers the next one.</summary>
    /// <param name="retry">null if the run can't be repeated, however many entries are left.</param>
    protected void OfferRetry(InfoLine line, int played, int allowed, Action retry)
    {
        bool isUsedUp = retry != null && played >= allowed;
        line.HideValue();
        line.Label = Say("A28_TXT_170") + Dye.RedOrWhite(isUsedUp, Say("A28_TXT_171", played, allowed));
        Panel.ShowNextButton(isUsedUp ? null : retry);
    }
}

/// <summary>A line of the panel: what is counted, and how much.</summary>
public sealed partial class InfoLine : Behaviour
{
    [Child("Text")] Text label;
    [Child("Value")] Text value;

    public string Label { set => label.Content = value; }
    public string Value { set => this.value.Content = value; }

    public void HideValue() => value.Object.Active = false;
}
