namespace Zererizoz.Client;

// How a hero comes into the scene, and out of it again.
public partial class CPlayerObject
{
    protected override void Wake()
    {
        Dresser = Get<SwitchEquipment>();
        FetchParts();
        OriginalScale = Object.LocalScale;
        OnStartFlyingLiftSequence.On(this, _ => IsInFlyingLiftSequence = true);
        OnEndFlyingLiftSequence.On(this, _ => IsInFlyingLiftSequence = false);
    }

    /// <summary>Makes this the player's own hero.</summary>
    public void SetPlayer(AccountHero hero)
    {
        Record = hero;
        (Hero.IsFlying, Hero.IsRiding) = (hero.IsFlying, hero.IsRiding);
        Control = Get<PlayerControl>();
        BaseClass = Hero.ParentHeroId;
        IsOwn = true;
        RefreshMoveSpeed();
        BeginPlay();
    }

    /// <summary>Makes this another player's hero.</summary>
    public void InitUser(AccountHero hero)
    {
        Record = hero;
        Log.Info($":: User {hero.AccountHeroId} :: MoveSpeed : {hero.MoveSpeed.ToText()}");
        BaseClass = Config.GetParentHeroId(hero.HeroId);
        SetHUD(hero.ColoredName, hero.FameId, hero.FameTitle, hero.Tradition, hero.GuildName, hero.AchieveId, hero.AchieveTitle, 0);
        NavAgentMoveSpeed = hero.TotalMoveSpeed;
        BeginPlay();
    }

    void BeginPlay()
    {
        if (InGameController.Inst is { HasTools: true }) SetUpCollector();
        ContinuousKillCount = 0;
        CallLater(DelayedInitialize, Clock.FrameLength);
    }

    public void DelayedInitialize()
    {
        if (Whereabouts.InScene == PlayerLocation.Region) UpdateFlying();
        UpdateParticipatePet();
    }

    public bool Dead
    {
        get => IsFallen;
        set
        {
            IsFallen = value;
            if (!value) return;
            FellAt = Position;
            IsStunned = false;
        }
    }

    public bool IsArenaWinner => Record.AccountHeroId == Hero.ArenaWinnerId;
    public bool IsTournamentArenaWinner => Record.AccountHeroId == Hero.TournamentArenaWinnerId;

    // --- HP and level ---

    public void LevelChange(int level, int maxHp) =>
        (Record.Level, Record.MaxHp, Record.Hp, Record.HpBar) = (level, maxHp, maxHp, maxHp);

    public override void AddHp(int amount)
    {
        if (!IsOwn) return;
        Hero.Hp += amount;
        Hero.HpBar += amount;
    }

    // Hits on heroes come as results from the server.
    public override void AddDamage(int damage, int baseClass, int weaponIndex) { }
    public override void AddSkillDamage(int damage) { }

    public void SendCounterAttackTargetSetting()
    {
        Log.Info("SendCounterAttackTargetSetting");
        InGameController.Inst.SendCounterAttackTraceTargetSetting(AttackerId);
    }

    // --- Size ---

    public void ChangeScale(float factor) => Object.LocalScale = OriginalScale * factor;

    /// <summary>Heroes of advanced classes are larger, and so are their pets.</summary>
    public void AdvanceCharacterScale(int newHeroId)
    {
        if (newHeroId < 11) return;
        if (Config.DefaultCharacterList.Find(newHeroId) is { } heroClass) ChangeScale(heroClass.ViewScale);
        if (Pet != null && Config.PetList.Find(Record.ParticipatePetId) is { } pet) Pet.ChangeScale(pet.AdvanceViewScale);
    }

    // --- The end ---

    public void RemoveEffect() => TakeOffEffect();

    public override void RemoveObject()
    {
        SettleHits();
        EndCompany();
        if (Vehicle != null) UpdateFlying(false, false, true);
        Stop(resetCCRoutine);
        Object.Tag = "Dead";
        Object.Destroy();
    }

    protected override void Destroyed() => EndCompany();

    /// <summary>Takes away what stands beside the hero's own object.</summary>
    void EndCompany()
    {
        if (plateArea != null) plateArea.Object.Destroy();
        RemoveEffect();
        RemovePet();
    }

    // --- Called by name only ---

    public void UpdateTargetHp(bool isDead, int hp, long instanceId)
    {
        var player = InGameController.Inst.FindPlayer();
        if (player != null && player.Control != null) player.Control.UpdateTargetHpBar(isDead, hp, instanceId);
    }

    /// <summary>Brings the bar to where the last hit left it.</summary>
    public void SyncHP()
    {
        if (LastHp != 0) Record.HpBar = LastHp;
    }
}
