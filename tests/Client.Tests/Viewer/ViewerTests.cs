/*
 * Works the viewer as a user does, with buttons, input fields, keys and the pointer, and checks
 * the model, its effects and the drawn skill area in the scene. The constructor waits until the
 * viewer is ready, so a test begins without a model and makes one with CreateHero or Submit.
 * EffectsOf then fires an animator trigger and gathers what appears. Model and Animator are looked
 * up at each use, because a new choice replaces the model. Errors that a test expects must be
 * cleared, or Dispose fails it.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.StartedViewer;

namespace Zererizoz.Client.Tests;

public sealed class ViewerTests : IDisposable
{
    const string Gear = "SetPlayerGroup/SetHeroGearSlotPanel", ById = "CreateMonsterGroup/CreateMonsterPanel";
    const string ByModel = "CreateMonsterGroup/CreateMonsterByCharacterIdPanel", Shape = "LeftBottomPanel/SetShapeGroup";

    readonly StartedViewer viewer = new();
    readonly StartedGame run;

    public ViewerTests() => run = viewer.StartReady();

    public void Dispose() => viewer.Dispose();

    /// <summary>
    /// Gives null if there is no model and throws if there are two, so each use also checks that a
    /// new model has replaced the old one.
    /// </summary>
    static SceneObject Model => SceneObject.Tagged("Player").Concat(SceneObject.Tagged("Mob")).SingleOrDefault();
    static Animator Animator => Model.Get<Animator>();

    void CreateHero(int classId)
    {
        run.Press($"LeftTopPanel/SetPlayerGroup/Classes/Hero{classId}");
        run.Frame(5);
    }

    void Submit(string panel, string text)
    {
        run.Write($"LeftTopPanel/{panel}/InputField", text);
        run.Press($"LeftTopPanel/{panel}/Button");
        run.Frame(5);
    }

    /// <summary>
    /// Both events are queued before a single frame is played, so the key isn't still held down in
    /// later frames.
    /// </summary>
    void Type(Key key)
    {
        run.App.Input.Add(new(InputKind.KeyDown, Key: key));
        run.App.Input.Add(new(InputKind.KeyUp, Key: key));
        run.Frame();
    }

    /// <returns>the effects that appear within two seconds, by name.</returns>
    string[] EffectsOf(string trigger)
    {
        // Effects that are already there are noted first, so that leftovers of an earlier trigger
        // don't count.
        HashSet<SceneObject> before = [.. Effects()], seen = [];
        run.Press($"AnimatorParameterPanel/Parameters/Parameter:{trigger}:Trigger/Button");
        for (int i = 0; i < 2 * StartedGame.FramesPerSecond; i++)
        {
            run.Frame();
            // Gathered in every frame, because a short effect may be gone before the two seconds
            // are over.
            seen.UnionWith(Effects());
        }
        // The sets hold objects and not names, so two new effects of the same name are both listed
        // and would break a comparison that expects one.
        return [.. seen.Except(before).Select(effect => effect.Name.Replace("(Clone)", "")).Order(StringComparer.Ordinal)];
    }

    /// <summary>
    /// Goes from each particle cloud to its root object, and so leaves out clouds that hang on the
    /// model itself. The query runs anew on each enumeration and can repeat a root that has several
    /// clouds.
    /// </summary>
    static IEnumerable<SceneObject> Effects() => SceneObject.All<Particles>().Select(cloud => cloud.Object.Root).Where(root => root != Model);

    [Fact]
    public void A_hero_wears_gear_and_holds_each_weapon_as_in_the_game()
    {
        CreateHero(1);
        foreach (var (gearId, slot, stance) in new[] { (9022, 9, 0), (1008, 6, 0), (2005, 6, 1), (2006, 6, 1) })
        {
            Submit(Gear, $"{gearId}");
            Assert.Equal((gearId, stance), (Model.Get<SwitchEquipment>().GetGearid(slot), Animator.GetInt("weapon")));
        }
        Submit(Gear, "3008"); // an acrobat's
        // The last gear isn't put on: slot 6 still holds 2006 from the end of the loop.
        Assert.Equal((2006, 0), (Model.Get<SwitchEquipment>().GetGearid(6), Model.Get<CharacterMonitorHeroObject>().weaponId));
        Assert.Equal([Model], SceneObject.All<SoundListener>().Where(listener => listener.Enabled).Select(listener => listener.Object));
    }

    [Fact]
    public void Wrong_ids_are_told_and_leave_the_controls_harmless()
    {
        // There is no model yet to wear the gear, which gives the first of the three errors below.
        Submit(Gear, "1008");
        CreateHero(2);
        Submit(Gear, "sword");
        Submit(ByModel, "777");
        Assert.NotNull(Model);
        // Unlike the wrong ids before it, this one takes the model away, so the trigger after it
        // is pressed with nothing to animate.
        Submit(ById, "-5");
        Assert.Null(Model);
        Assert.Empty(EffectsOf("skill1"));
        // The order is that of the submits. "sword" is no number and is reported as id 0, and 777
        // adds no error.
        Assert.Equal(["Player Object를 먼저 생성해 주세요.", "Gear ID 0 를 찾을 수 없습니다.", "Monster -5 is Null!"], run.Errors);
        run.Errors.Clear();
    }

    [Fact]
    public void Keys_work_the_parameters_also_of_a_folded_panel_and_a_drag_turns_the_model()
    {
        CreateHero(1);
        // The panel is folded before the monster is made and stays so, so the monster's parameters
        // must work while their rows are hidden.
        run.Press("AnimatorParameterPanel/Title/Button");
        Assert.False(At("AnimatorParameterPanel/Parameters").Active);
        Submit(ById, "102");
        Assert.Equal(Config.MonsterList.Find(102).MoveSpeed * 0.3f, Animator.GetFloat("speed"));
        run.Write("AnimatorParameterPanel/Parameters/Parameter:speed:Float/InputField", "2.5");
        Type(Key.A);
        Type(Key.C);
        Assert.Equal((true, 2.5f), (Animator.GetBool("run"), Animator.GetFloat("speed")));

        run.App.Input.Add(new(InputKind.PointerDown, new(1000, 500)));
        run.App.Input.Add(new(InputKind.PointerMove, new(960, 500)));
        run.Frame(2);
        // The pointer goes 40 to the left, from 1000 to 960, and the model turns by 40 degrees:
        // one degree for each step of the pointer, with the sign reversed.
        Assert.Equal(40, Model.Angles.Y, 0.01f);
    }

    /// <summary>
    /// The third value names the toggles to switch off, parted by spaces. For hero 3, for example,
    /// switching off the projectile event leaves only the cast effect, while switching off the hit
    /// event keeps the bullet as well.
    /// </summary>
    [Theory]
    [InlineData(1, "skill1", "", "effect_skill01_hit effect_skill1_1_area effect_skill1_1_cast")]
    [InlineData(1, "skill1", "IsPlayCastingEvent IsPlaySummonEvent", "effect_skill01_hit")]
    [InlineData(2, "attack1", "IsPlayBulletHitEvent", "effect_0_attack01_bullet effect_0_attack01_bulletHit effect_0_attack01_cast")]
    [InlineData(3, "skill1", "IsPlayHitEvent", "effect_skill11_1_bullet effect_skill11_1_cast")]
    [InlineData(3, "skill1", "IsPlayProjectileEvent", "effect_skill11_1_cast")]
    [InlineData(4, "attack1", "", "effect_0_attack01_cast effect_0_attackHit")]
    public void A_hero_shows_the_effects_that_are_switched_on_and_they_end(int classId, string trigger, string switchedOff, string effects)
    {
        CreateHero(classId);
        // Empty entries are dropped because splitting "" would otherwise give one empty name, and
        // with it a wrong path.
        foreach (string setting in switchedOff.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            At($"LeftTopPanel/SettingsGroup/{setting}Toggle/ToggleBackground/Toggle").Get<Toggle>().IsOn = false;
        Assert.Equal(effects, string.Join(' ', EffectsOf(trigger)));
        run.Until(() => !Effects().Any(), seconds: 3);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_buff_strikes_nobody_and_a_debuff_shows_beside_the_hit(int buffType, bool strikes)
    {
        CreateHero(1);
        // Skills without an abnormal state are passed over, as null never equals the wanted type.
        var skill = Config.HeroSkillList.Find(skill => skill.AbnormalState?.BuffType == buffType);
        Model.Send("SkillEvent", skill.HeroSkillId);
        Assert.Equal(strikes, Effects().Any(effect => effect.Name == $"mzorel_debuff_{skill.AbnormalState.Type}(Clone)"));
        Assert.Equal(strikes, Effects().Any(effect => effect.Get<SoundSource>() is { IsPlaying: true }));
    }

    [Fact]
    public void A_shot_hits_ahead_unless_it_cannot_fly()
    {
        Submit(ByModel, "9");
        Assert.Equal(["mon_0009_Bullet", "mon_0009_BulletHit"], EffectsOf("attack1"));
        // The target is taken to be four units straight ahead of the model.
        Assert.Equal(new(0, 0, 4), SceneObject.Named("mon_0009_BulletHit(Clone)").Position);

        // The component is taken from the loaded asset itself, so bullets made from it afterwards
        // lack it too: they appear, but never fly or hit.
        Config.LoadBundleAsset<SceneObject>("effect_mon", "mon_0009_Bullet").Get<CProjectileEffect>().Destroy();
        Assert.Equal(["mon_0009_Bullet"], EffectsOf("attack1"));
        Model.Send("SkillProjectileEvent", 7);
        // One line comes from the attack and one from the event that is sent directly.
        Assert.Equal(2, viewer.Logged.Count(line => line.Contains("isn't launched")));
    }

    [Fact]
    public void The_area_of_the_default_skill_follows_the_panel()
    {
        CreateHero(1);
        var gizmo = Tool.Find("Gizmo");
        Assert.Equal(Config.HeroSkillList.Find(1).Radius, gizmo.Need("Sphere").LocalScale.X);
        run.Write($"{Shape}/SetAreaPanel/InputFieldDistance", "3");
        run.Write($"{Shape}/SetValuePanel/InputFieldValue1", "2");
        // Emptying the field must leave the 2 in force, as the edge below shows.
        run.Write($"{Shape}/SetValuePanel/InputFieldValue1", "");
        run.Write($"{Shape}/SetValuePanel/InputFieldValue2", "90");
        run.Press($"{Shape}/SetAnchorTypePanel/ButtonTarget");
        run.Frame();
        // With radius 2 and an angle of 90, the left edge points 45 degrees aside: 2 * sin 45° =
        // 1.414 to the left and as much ahead. The centre lies at z = 7, which is the distance of
        // 3 beyond the target at 4, so the edge ends at 8.414.
        Assert.Equal(0, Vector3.Distance(new(-1.414f, 0, 8.414f), gizmo.Need("LeftEdge").ToWorld(Vector3.UnitZ)), 0.01f);
        Assert.Equal(new(255, 0, 255, 128), gizmo.Need<ModelPart>("Sphere").Material.Color);

        var box = Config.HeroSkillList.Find(skill => skill.AreaType == 3);
        run.Write($"{Shape}/SetSkillPanel/InputField", $"{box.HeroSkillId}");
        run.Press($"{Shape}/SetSkillPanel/Button");
        Assert.Equal("Width & Height", At($"{Shape}/SetValuePanel/Title").Get<Text>().Content);
        run.Frame();
        Assert.Equal((false, new Vector3(box.Width, 5, box.Height)), (gizmo.Need("Sphere").Active, gizmo.Need("Box").LocalScale));

        // With every monster's skill list empty, the new monster has no area to show, and the
        // gizmo must vanish instead of keeping the hero's box.
        foreach (var monster in Config.MonsterList) monster.MonsterSkillList.Clear();
        Submit(ById, "101");
        Assert.False(gizmo.Active);
    }
}
