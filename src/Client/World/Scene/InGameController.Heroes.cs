using System.Numerics;

namespace Zererizoz.Client;

// The objects that show heroes.
public partial class InGameController
{
    /// <summary>Heroes who wait for an object. The view makes one a frame.</summary>
    public readonly List<int> CreateHeroList = [];

    /// <summary>Heroes whose model is being loaded.</summary>
    public readonly HashSet<int> DicAccountAsyn = [];

    // --- The player's own ---

    public virtual void CreatePlayerObject(PDAccountHero myAccountHero)
    {
        Log.Info($"Create Player :: {myAccountHero.accountHeroId}");
        var old = SceneObject.Named("Player", _view.Object.Scene);
        if (old != null) old.Destroy();
        (Config.FieldOfHonor ??= new()).MyAccountHero = myAccountHero;

        var template = App.Current.Resources?.Load<SceneObject>($"Avatar/Player0{Hero.ParentHeroId}");
        if (template == null) return;
        var body = template.Copy(AdjustDestinationPoint(myAccountHero.position, Hero.IsFlying), Angles3D.ToRotation(0, myAccountHero.rotationY, 0));
        (body.Name, body.Tag) = ("Player", "Untagged");
        TakeOver(myAccountHero);

        var player = body.Get<CPlayerObject>();
        player.Id = PlayerId;
        player.SetPlayer(HeroDataManager[PlayerId] = new(myAccountHero));
        Scale(player, myAccountHero.heroId);
        player.RemoveEffect();
        foreach (var effect in myAccountHero.abnormalStateEffects) ShowLasting(player, effect);
        Dress(player.Dresser, Hero.CharacterId, myAccountHero.mountTier, Hero.CostumeId, Hero.CostumeVisible, WornGears());

        HeroManager[PlayerId] = player;
        AdjustHeroPositionToPortal(player);
        body.Tag = "Player";
        player.SetHUD(Hero.ColoredName, Hero.FameId, Hero.FameTitle, Hero.Tradition, Hero.Guild?.Name ?? "",
            Hero.AchieveId, Hero.AchieveTitle, Hero.FullMoonBuffId);
        Ui.HeroCorner.SetHP();
        Ui.HeroCorner.SetFP();
        Ui.CreatePlayerOnMap(player.Position, body.Angles.Y);
    }

    /// <summary>The hero is here now, as the server says.</summary>
    void TakeOver(PDAccountHero hero)
    {
        Hero.ClearGoodsBuffs();
        if (this is ModeController { Return: not null }) Hero.ResumeGoodsBuffs();
        Ui.SaveCurrentBattlePower();
        Ui.UpdateBuffs();
        // A scene with a name of three parts lies in whatever continent the hero was sent to.
        int continentId = SceneName.Split('_').Length > 2 ? Hero.ContinentId : FieldScene.ContinentOf(SceneName);
        if (IsField) Hero.LastFieldId = continentId;
        if (Whereabouts.ByServer == PlayerLocation.Region) Hero.InDungeonInfo.DungeonDifficultyLevel = continentId;
        Hero.Hp = Hero.HpBar = hero.hp;
        Hero.Fp = hero.fp;
        Ui.HeroCorner.SetFP();
        PlayerId = Hero.CharacterAccountId;
        Hero.ContinentId = continentId;
        Hero.OpenedContinentId = Math.Max(Hero.OpenedContinentId, continentId);
    }

    static PDAccountHeroGear[] WornGears() =>
    [
        .. from worn in Hero.EquippedHeroGearList
           select new PDAccountHeroGear { equippedGearSlotId = worn.SlotId, gearId = worn.HeroGear.GearId, enchantLevel = worn.HeroGear.EnchantLevel },
    ];

    // --- Others ---

    /// <returns>whether the hero's object is on its way. Who is too far away or known to nobody gets none.</returns>
    public virtual bool CreateUserObject(PDAccountHero hero)
    {
        if (hero == null || FindHeroData(hero.accountHeroId) is not { } record) return false;
        return (!IsInField || DistanceTo(record) < EntersSight) && BeginHero(record);
    }

    /// <returns>false if the hero's object is on its way already.</returns>
    internal bool BeginHero(AccountHero record)
    {
        if (!DicAccountAsyn.Add(record.AccountHeroId)) return false;
        _view.Run(CreateUserAsync(record));
        return true;
    }

    public IEnumerator<Wait> CreateUserAsync(AccountHero accountHero)
    {
        int id = accountHero.AccountHeroId;
        var load = App.Current.Resources?.LoadLater<SceneObject>(OtherHero(accountHero.HeroId));
        yield return load;
        DicAccountAsyn.Remove(id);
        // Meanwhile he may have left, or left and come back.
        if (load?.Asset != null && !HeroManager.ContainsKey(id) && FindHeroData(id) is { } record) ShowHero(load.Asset, record);
    }

    protected static string OtherHero(int heroId) => $"Avatar/Player1{Config.GetParentHeroId(heroId)}";

    void ShowHero(SceneObject template, AccountHero record)
    {
        Log.Info("Create User Object");
        var user = MakeUser(template, record);
        user.Position = record.Position with { Y = user.Position.Y };
        Dress(user.Dresser, record.HeroId, record.MountTier, record.CostumeId, record.CostumeVisible, record.EquippedGears);
        FinishUser(user);
        foreach (var effect in record.States)
            if (ShowLasting(user, effect) is { } state) user.AddAbnormalState(state, effect.instanceId, effect.skillLevel, effect.skillId, 0);
    }

    /// <summary>Makes another hero's object at once, with neither mount nor costume.</summary>
    public virtual void CreateUser(AccountHero accountHero)
    {
        if (HeroManager.ContainsKey(accountHero.AccountHeroId)) return;
        var template = App.Current.Resources?.Load<SceneObject>(OtherHero(accountHero.HeroId));
        if (template == null) return;
        var user = MakeUser(template, accountHero);
        user.Dresser.Init(accountHero.HeroId, accountHero.EquippedGears);
        StartChangeEquipment(user.Dresser, accountHero.EquippedGears);
        FinishUser(user);
    }

    /// <summary>The body stays hidden until it is dressed.</summary>
    CPlayerObject MakeUser(SceneObject template, AccountHero record)
    {
        var body = template.Copy(AdjustDestinationPoint(record.Position, record.IsFlying), Angles3D.ToRotation(0, record.RotationY, 0));
        body.Name = record.AccountHeroId.ToString();
        body.Need("Skin").Active = false;
        Mark(body, isFriendly: !IsRival(record.AccountHeroId) && IsFriendly(record));
        var user = body.Get<CPlayerObject>();
        user.Id = record.AccountHeroId;
        user.InitUser(record);
        Scale(user, record.HeroId);
        HeroManager[record.AccountHeroId] = user;
        return user;
    }

    protected virtual void FinishUser(CPlayerObject user)
    {
        user.Need("Skin").Active = ShowsEverybody || App.Current.Preferences.GetInt(PreferenceKeys.NotLoadingUserId) != 1;
        if (user.Record.Hp < 1)
        {
            user.Dead = true;
            user.Animator.Set("dead", true);
            user.Object.Tag = "Dead";
            user.EndRidePet();
            user.SleepCollect();
        }
        AdjustHeroPositionToPortal(user);
    }

    // --- What all of them have in common ---

    /// <summary>Puts on what a hero has: the costume over the gear, as far as it is shown, and the folded mount.</summary>
    internal static void Dress(SwitchEquipment dresser, int heroId, int mountTier, int costumeId, bool costumeVisible, PDAccountHeroGear[] gears)
    {
        dresser.SetBroom(false, mountTier);
        Clothe(dresser, heroId, costumeId, costumeVisible, gears);
    }

    static void Clothe(SwitchEquipment dresser, int heroId, int costumeId, bool costumeVisible, PDAccountHeroGear[] gears)
    {
        if (costumeId > 0 && costumeVisible)
        {
            dresser.SetCharacterIdx(heroId);
            ChangeWeapon(dresser, gears);
            dresser.SetCostume(costumeId, null);
            return;
        }
        dresser.Init(heroId, gears);
        dresser.RemoveCostume();
        StartChangeEquipment(dresser, gears);
    }

    /// <summary>Heroes of advanced classes are larger.</summary>
    protected static void Scale(CPlayerObject hero, int heroId)
    {
        if (heroId > 10 && Config.DefaultCharacterList.Find(heroId) is { } heroClass) hero.ChangeScale(heroClass.ViewScale);
    }

    /// <summary>Shows an effect that a hero brings along.</summary>
    /// <returns>the state behind it; none if no skill causes such a state.</returns>
    static AbnormalState ShowLasting(CPlayerObject hero, PDAbnormalStateEffect effect)
    {
        Log.Info($"Abnormal State :: {effect.abnormalStateId}");
        var state = Config.HeroSkillList.Find(skill => skill.AbnormalState?.AbnormalStateId == effect.abnormalStateId)?.AbnormalState;
        int duration = state?.AbnormalStateId switch { 13 => 102, 14 => 202, 15 => 302, _ => 0 };
        if (duration > 0) hero.SkillDurationEffectEvent(duration);
        return state;
    }
}
