using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>
/// The controller of a play mode's scene, with what all runs have in common: the way in, a boss, victory, defeat and the way out.
/// A mode's constructor adds its handlers and asks to enter.
/// </summary>
public abstract class ModeController : InGameController
{
    protected ModeController(ModeView view, PlayerLocation location, int dungeonId, int difficulty) : base(view)
    {
        Location = location;
        Hero.InDungeonInfo.Set(location, dungeonId, difficulty);
        Hero.Errand = Hero.Errand with { Goal = Goal.Nothing, To = null };
        view.FollowBackCamera(false);
        playsBefore = Mode?.PlaysLeft ?? 0;
        Return = App.Current.Part<KeptPlace>().TakeIn(location);
    }

    /// <summary>Null unless the hero comes back after a broken link.</summary>
    public RunCall Return { get; }

    /// <summary>The run counts as one of today's plays, and for the day's tasks, only once.</summary>
    protected bool IsCounted => Return?.IsCounted == true;

    /// <summary>How often the hero could play it today when he came.</summary>
    readonly int playsBefore;

    /// <summary>Null in every other scene.</summary>
    public static new ModeController Inst => InGameController.Inst as ModeController;

    /// <summary>Null until the boss has come.</summary>
    protected CMonsterObject BossInScene { get; private set; }

    protected ModeView Scene => (ModeView)_view;

    /// <summary>What the game knows of this mode outside of the run.</summary>
    protected PlayMode Mode => Config.ModeAt(Location);

    // --- The way in ---

    /// <summary>A hero who comes with the reply to his entry has been let in already.</summary>
    protected void AskToEnter(CommandBody command, bool isReliable = true, bool isEncrypted = false)
    {
        if (!Ui.SceneChanger.BringsEntry) SendGenericCommand(command, isReliable, isEncrypted);
    }

    /// <summary>The run has used up one of today's plays. That of a quest doesn't, and some modes count only victories.</summary>
    public bool HasTakenEntry => Mode?.PlaysLeft < playsBefore;

    public override void ReceiveEnterPlayer(PDAccountHero myAccountHero, PDAccountHero[] accountHeroes, PDMonsterInstance[] monsters, PDDropObject[] drops)
    {
        base.ReceiveEnterPlayer(myAccountHero, accountHeroes, monsters, drops);
        Ui.MenuMarks.UpdateAssignmentButton();
        // Heroes arrive on foot, and are still on foot on the next floor and when they come back.
        Hero.MyAccountHero?.UpdateRiding(myAccountHero.isRiding);
        Ui.PetRideButton.UpdateRidePetButton(myAccountHero.isRiding);
    }

    /// <summary>The hero goes back to where he came from, and hears why as far as his game knows: each server has codes of its own.</summary>
    public void ReceiveRefusal(int returnCode)
    {
        MovePrevScene();
        bool isTired = Mode is FlightMission mission && Hero.Fp < mission.FlightCost;
        Ui.Run(Ui.DisplayToastMessageWithDelay(Say(!Mode.HasEntriesLeft ? "A07_TXT_017" : isTired ? "A28_TXT_910" : "A28_TXT_900")));
    }

    // --- Monsters ---

    protected void AddMonsters(IEnumerable<PDMonsterInstance> monsters)
    {
        foreach (var monster in monsters)
        {
            AddMonsterData(monster);
            CreateMonster(monster);
        }
    }

    /// <summary>Automatic battle rests from now until the boss has shown himself.</summary>
    protected void AnnounceBoss(PDMonsterInstance[] monsters)
    {
        const int bossBattle = 2;
        Ui.UpdateDungeonState(bossBattle);
        if (!GameUI.HasHero(out var control)) return;
        bool wasAuto = control.IsAutoAttack;
        control.StopAuto(false);
        control.AutoBattle(false);
        _view.CallLater(() => DisplayDungeonBoss(monsters, wasAuto), 2);
    }

    /// <summary>The last of the monsters is the boss.</summary>
    void DisplayDungeonBoss(PDMonsterInstance[] monsters, bool fightsOn)
    {
        AddMonsters(monsters);
        BossInScene = monsters is [.., var last] ? FindMonster(last.instanceId) : null;
        if (BossInScene != null) Scene.DungeonBossAppears(BossInScene.Object, DungeonName, BossInScene.Record.Name, fightsOn);
    }

    // --- The end ---

    protected void ReviveAll()
    {
        foreach (var hero in HeroManager.Values.ToArray())
            if (hero != null && hero.Dead) hero.ReviveHero(hero.Record.MaxHp);
    }

    /// <param name="accountHero">with all that he has won; null if the event doesn't tell.</param>
    protected void Win(Body body, PDAccountHero accountHero)
    {
        var player = FindPlayer();
        if (player != null) _view.cameraControl.FocusAction(player.Object, 3);
        _view.Run(Scene.DungeonClear(body));
        Settle(accountHero);
    }

    /// <inheritdoc cref="Win"/>
    protected void Lose(Body body, PDAccountHero accountHero)
    {
        Ui.DisplayDungeonFail(body, false, 0);
        Settle(accountHero);
    }

    void Settle(PDAccountHero accountHero)
    {
        if (accountHero != null) UpdateCharacter(accountHero, showsBattlePower: false);
        StopAutoPlay();
    }

    /// <summary>Most modes have to be given up first.</summary>
    public override void LeaveFallen() => Ui.TellMode(panel => panel.AbandonDungeon());

    /// <summary>A main quest that leads into this mode is done.</summary>
    protected void CompleteQuest()
    {
        if (Mode.IsOnQuest) Hero.MainQuest.ObjectiveCompleted = true;
    }

    /// <summary>Quest play goes on only if the quest is done: it would lead straight back in.</summary>
    protected void GoOnWithQuest()
    {
        if (Config.GameConfig.AutoQuestBaseSetting && Mode.IsOnQuest && Hero.MainQuest.ObjectiveCompleted) Hero.AutoQuest = true;
    }

    /// <summary>The server has let the hero go.</summary>
    public virtual void ReceiveExitDungeonEvent(int continentId) => Ui.ReturnTo(continentId);

    /// <summary>The server has let the hero go, and told his health.</summary>
    public void ReturnWith(int hp, int continentId)
    {
        Hero.Hp = Hero.HpBar = hp;
        ReceiveExitDungeonEvent(continentId);
    }
}

/// <summary>The reply to a mode's entry. Whoever isn't let in goes back.</summary>
/// <param name="anyCode">a reply with a body lets the hero in, whatever its return code.</param>
abstract class EnterModeHandler<TBody>(ModeController mode, Action<TBody> entered, bool anyCode = false)
    : AnyReplyHandler<TBody>(entered, withoutBody: mode.ReceiveRefusal, refused: anyCode ? null : mode.ReceiveRefusal) where TBody : ResponseBody, new();
