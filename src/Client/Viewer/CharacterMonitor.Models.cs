using System.Numerics;

namespace Zererizoz.Client;

// The one model that is shown.
public sealed partial class CharacterMonitor
{
    const int WeaponSlot = (int)EnGearSlot.Weapon;

    [Child("Main Camera")] SoundListener listener;

    /// <summary>It is hidden, so nothing wakes in it.</summary>
    [Child("Backstage")] SceneObject backstage;

    SceneObject shownModel;
    Animator modelAnimator;

    public void ClearObject()
    {
        listener.Enabled = true;
        modelAnimator = null;
        if (shownModel != null) shownModel.Destroy();
    }

    public void CreateHero(int characterId)
    {
        ClearObject();
        var template = App.Resources.Load<SceneObject>($"Avatar/Player1{characterId}");
        if (template == null)
        {
            LogError($"Hero {characterId} is Null!");
            return;
        }
        listener.Enabled = false;
        var hero = Show<CPlayerObject, CharacterMonitorHeroObject>(template);
        hero.Object.Add<SoundListener>();
        hero.Initialize(characterId);
        ShowParameters();
        Run(NextFrame(SetDefaultHeroSkill));
    }

    public void CreateMonster(int monsterId)
    {
        ClearObject();
        if (Config.MonsterList.Find(monsterId) is not { } monster)
        {
            LogError($"Monster {monsterId} is Null!");
            return;
        }
        string model = $"mon_{monster.MonsterCharacterId:0000}";
        var template = Config.LoadBundleAsset<SceneObject>("monster", model);
        if (template == null)
        {
            LogError($"Monster Character {model} is Null!");
            return;
        }
        Show<CMonsterObject, CharacterMonitorMonsterObject>(template).monsterData = monster;
        shownModel.LocalScale *= monster.Scale;
        shownModel.Get<NavigationAgent>().Speed = monster.MoveSpeed;
        Animate(animator => animator.Set("speed", monster.MoveSpeed * 0.3f));
        Run(NextFrame(SetDefaultMonsterSkill));
        LogDebug($"로드 완료 :: [ Monster ID : {monsterId} ][ Monster Character Id : {model} ]");
        ShowParameters();
    }

    void CreateMonsterOfModel(int characterId)
    {
        if (Config.MonsterList.Find(static monster => monster.MonsterCharacterId, characterId) is { } first) CreateMonster(first.MonsterId);
    }

    /// <summary>The game's behaviour needs a play scene, so the viewer's takes its place before the model wakes.</summary>
    TOwn Show<TGames, TOwn>(SceneObject template) where TGames : Behaviour where TOwn : Behaviour, new()
    {
        var model = shownModel = template.Copy(backstage);
        model.Get<TGames>().Destroy();
        model.Add<SoundSource>().Volume = CharacterMonitorUtils.SoundVolume;
        var own = model.Add<TOwn>();
        model.SetParent(null);
        modelAnimator = model.Get<Animator>();
        return own;
    }

    static IEnumerator<Wait> NextFrame(Action action)
    {
        yield return Wait.Frame;
        action();
    }

    /// <returns>null unless the shown model has that behaviour.</returns>
    T ShownAs<T>() where T : Behaviour => shownModel == null ? null : shownModel.Get<T>();

    void Animate(Action<Animator> change)
    {
        if (modelAnimator != null) change(modelAnimator);
    }

    void Turn(float degrees)
    {
        if (shownModel != null) shownModel.Turn(Vector3.UnitY * degrees);
    }

    public void ChangePlayerEquipment(int gearId)
    {
        var hero = ShownAs<CharacterMonitorHeroObject>();
        if (shownModel == null) LogError("Player Object를 먼저 생성해 주세요.");
        else if (Config.GetGear(gearId) is not { } gear) LogError($"Gear ID {gearId} 를 찾을 수 없습니다.");
        else if (hero != null) Dress(hero, gear);
    }

    void Dress(CharacterMonitorHeroObject hero, Gear gear)
    {
        bool isWeapon = gear.EquippedSlotId == WeaponSlot;
        if (isWeapon)
        {
            hero.weaponId = gear.GearId == 0 || gear.GearId / 1000 % 2 != 0 ? 0 : 1;
            modelAnimator.Set("weapon", 1 - hero.weaponId);
            modelAnimator.Set("change", true);
        }
        // The dresser tells the animator only of a change of kind, but the hero must hold every weapon as he does in the game.
        if (hero.ChangeEquipment(gear.EquippedSlotId, gear.GearId) && isWeapon) modelAnimator.Set("weapon", SwitchEquipment.WeaponIndexOf(gear.GearId));
    }
}
