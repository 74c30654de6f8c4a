using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>The player's buttons, and whom the hero turns against.</summary>
public sealed class FightingTests : IDisposable
{
    readonly PlayGround ground = new();

    public void Dispose() => ground.Dispose();

    PlayerControl Control => ground.Control;

    void Press(string button) => ground.Hud.Need<Button>($"PanelMenuRightBottom2/{button}").Press();

    string State
    {
        get
        {
            ground.Frame(2);
            return ground.Hero.Animator.State().Name;
        }
    }

    [Fact]
    public void A_blow_falls_on_the_nearest_monster_in_reach_or_on_air()
    {
        Press("ButtonAction");
        Assert.Null(Control.Target);
        Assert.Equal("attack0", State);

        float reach = Config.DefaultCharacterList.Get(1).AttackRange;
        ground.AddMonster(0, -reach - 0.1f);
        ground.AddMonster(-0.8f * reach, 0).Object.Tag = "Dead";
        var near = ground.AddMonster(0.9f * reach, 0);
        ground.AddMonster(0, 0.95f * reach);
        Press("ButtonAction");
        Assert.Equal((near, near.InstanceId), (Control.Target, Control.TargetInstanceId));
        Assert.Equal(90, ground.Hero.Object.Angles.Y, 0.1f);

        near.Object.Tag = "Dead";
        ground.Frame();
        Assert.Null(Control.Target);
    }

    [Fact]
    public void A_blow_on_air_misses_the_monster_that_the_hero_has_let_go_of()
    {
        var monster = ground.AddMonster(1, 0);
        Control.OnAttack();
        Control.StopAuto(false);
        monster.Position = new(20, 0, 0);
        Press("ButtonAction");
        Assert.Equal("attack0", State);
        Assert.Null(Control.Target);
    }

    [Fact]
    public void Somebody_out_of_reach_whom_the_player_has_touched_is_gone_for_and_struck()
    {
        var monster = ground.AddMonster(12, 0);
        ground.Controller.MonsterManager[monster.InstanceId] = monster;
        GameUI.Inst.TargetPanels.OpenTargetInfo(0, monster.InstanceId, "Wolf", 1, 100, 100);
        Press("ButtonAction");
        Assert.Equal("run", State);
        Stun();
        Press("ButtonAction"); // impatience doesn't stop him
        for (int frame = 0; frame < 300 && !Control.Attack; frame++) ground.Frame();
        Assert.Equal((true, monster), (Control.Attack, Control.Target));
        Assert.InRange(Vector3.Distance(ground.Hero.Position, monster.Position), 0, Config.DefaultCharacterList.Get(1).AttackRange);
        ground.Frame(120);
        Assert.False(Control.ActsByHand);
    }

    void Stun()
    {
        const int earthbreaker = 4;
        ground.Hero.AddAbnormalState(Config.HeroSkillList.Get(earthbreaker).AbnormalState, 1, 1, earthbreaker, 0);
        for (int frame = 0; frame < 300 && ground.Hero.IsStunned; frame++) ground.Frame();
    }

    static void Teach(int skillId)
    {
        var hero = Config.SelectedPlayCharacter;
        hero.AccountHeroSkillList = [new(skillId, 1, 0, 0, 0, 0, 0, 0, 10)];
        hero.EquippedHeroGearList.Add(new() { SlotId = 6, HeroGear = new() { GearId = 1001, EquipRequirementIgnored = true } });
    }

    [Theory, InlineData("ButtonAction"), InlineData("ButtonSkill0")]
    public void Who_was_stunned_on_his_way_to_cast_does_not_strike_the_air(string pressedNext)
    {
        Teach(1);
        var monster = ground.AddMonster(1, 0);
        Press("ButtonAction");
        ground.Frame(100);
        monster.Position = new(14, 0, 0);
        Press("ButtonSkill0");
        Assert.Equal("run", State);
        Stun();
        Press(pressedNext);
        for (int frame = 0; frame < 300 && !Control.Attack; frame++) ground.Frame();
        Assert.Equal((true, monster), (Control.Attack, Control.Target));
    }

    [Fact]
    public void Who_takes_over_an_automatic_battle_between_two_monsters_strikes_the_next()
    {
        var monster = ground.AddMonster(12, 0);
        Control.AutoBattle(true);
        ground.Frame(20);
        Press("ButtonAction");
        for (int frame = 0; frame < 300 && !Control.Attack; frame++) ground.Frame();
        Assert.Equal((true, monster), (Control.Attack, Control.Target));
        Assert.Equal((false, false), (Control.IsAutoAttack, Control.m_bAutoAttack));
    }

    /// <param name="skillId">the first of each class.</param>
    [Theory]
    [InlineData("ButtonAction", 1, false)]
    [InlineData("ButtonAction", 1, true)]
    [InlineData("ButtonSkill0", 1, false)]
    [InlineData("ButtonSkill0", 1, true)]
    [InlineData("ButtonSkill0", 6, true)]
    [InlineData("ButtonSkill0", 11, true)]
    public void A_press_while_he_runs_up_to_a_monster_in_automatic_battle_is_meant_for_it(string button, int skillId, bool goesOn)
    {
        Teach(skillId);
        ground.App.Preferences.Set(PreferenceKeys.MaintainAutoBattleId, goesOn ? 1 : 0);
        var monster = ground.AddMonster(30, 0, hp: 10000);
        GameUI.Inst.MainCanvas.Need<Toggle>("PanelMenuRight/ToggleAuto").IsOn = true;
        Assert.Equal("run", State);
        Press(button);
        for (int frame = 0; frame < 600 && !Control.Attack; frame++) ground.Frame();
        bool isSkill = button != "ButtonAction";
        Assert.Equal((true, monster, false), (Control.Attack, Control.Target, isSkill ? Control.IsSkillAutomatic : Control.IsBlowAutomatic));
        float reach = isSkill ? Config.HeroSkillList.Get(skillId).CastRange : Control.AttackRange;
        Assert.InRange(Vector3.Distance(ground.Hero.Position, monster.Position), 0, reach);
        ground.Frame(200);
        Assert.Equal(goesOn, Control.IsAutoAttack);
    }

    [Theory, InlineData("ButtonAction"), InlineData("ButtonSkill0")]
    public void The_stick_takes_him_over_at_once_who_was_sent_up_to_a_monster_in_automatic_battle(string button)
    {
        Teach(1);
        ground.App.Preferences.Set(PreferenceKeys.MaintainAutoBattleId, 1);
        ground.AddMonster(30, 0);
        GameUI.Inst.MainCanvas.Need<Toggle>("PanelMenuRight/ToggleAuto").IsOn = true;
        ground.Frame(10);
        Press(button);
        ground.Frame(10);
        ground.HoldStick(180);
        ground.Frame(5);
        var place = ground.Hero.Position;
        ground.Frame(10);
        Assert.NotEqual(place, ground.Hero.Position);
    }

    [Fact]
    public void Automatic_battle_goes_on_at_once_if_somebody_else_slays_the_monster_that_a_skill_was_meant_for()
    {
        Teach(1);
        ground.App.Preferences.Set(PreferenceKeys.MaintainAutoBattleId, 1);
        var monster = ground.AddMonster(30, 0);
        GameUI.Inst.MainCanvas.Need<Toggle>("PanelMenuRight/ToggleAuto").IsOn = true;
        ground.Frame(10);
        Press("ButtonSkill0");
        ground.Frame(10);
        Assert.False(Control.IsAutoAttack);
        monster.Object.Tag = "Dead";
        ground.Frame(5);
        Assert.True(Control.IsAutoAttack);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whom_the_player_touches_in_a_fight_is_struck_next_though_others_are_nearer(bool fightsByHimself)
    {
        var boss = ground.AddMonster(1, 0, hp: 10000);
        if (fightsByHimself) Control.AutoBattle(true);
        else Press("ButtonAction");
        for (int frame = 0; frame < 100 && Control.Target != boss; frame++) ground.Frame();
        Assert.Equal(boss, Control.Target);

        var cook = ground.AddMonster(4, 5);
        Control.PointAt(cook.Object);
        if (!fightsByHimself) Press("ButtonAction");
        bool IsStruck() => Control.Attack && Control.Target == cook;
        for (int frame = 0; frame < 300 && !IsStruck(); frame++) ground.Frame();
        Assert.True(IsStruck());
        Assert.InRange(Vector3.Distance(ground.Hero.Position, cook.Position), 0, Config.DefaultCharacterList.Get(1).AttackRange);
    }

    [Fact]
    public void A_touched_monster_out_of_reach_turns_him_to_nobody_else()
    {
        var boss = ground.AddMonster(1, 0, hp: 10000);
        Control.OnAttack();
        ground.AddMonster(0.5f, 0);
        Control.PointAt(ground.AddMonster(9, 0).Object);
        Control.OnAttack();
        Assert.Equal(boss, Control.Target);
    }

    [Fact]
    public void The_hero_strikes_as_long_as_the_button_is_held()
    {
        GameUI.Inst.HudMenus.ShowRightBottomBattleMenu(true);
        var button = ground.Hud.Need("PanelMenuRightBottom2/ButtonAction").Rectangle;
        var finger = button.ToScreen(button.Area.Center);
        ground.App.Input.Add(new(InputKind.PointerDown, finger));
        int blows = 0;
        for (int frame = 0; frame < 300; frame++)
        {
            bool wasStriking = Control.Attack;
            ground.Frame();
            if (Control.Attack && !wasStriking) blows++;
        }
        Assert.InRange(blows, 2, 10);
        ground.App.Input.Add(new(InputKind.PointerUp, finger));
        ground.Frame(180);
        Assert.False(Control.Attack || Control.ActsByHand);
    }

    [Fact]
    public void Of_two_monsters_at_one_distance_the_elder_is_taken()
    {
        var first = ground.AddMonster(2, 0);
        ground.AddMonster(-2, 0);
        Assert.Equal(first.Object, Control.FindTarget(9, 0));
        Assert.Null(Control.FindTarget(9, 77));
        Assert.Null(Control.FindTarget(4, 0));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("cooling", false)]
    [InlineData("unarmed", false)]
    [InlineData("too young", false)]
    [InlineData("empty slot", false)]
    [InlineData("shown in the panel", false)]
    public void A_skill_that_cannot_be_cast_leaves_the_hero_free(string hindrance, bool casts)
    {
        var hero = Config.SelectedPlayCharacter;
        var skill = new AccountHeroSkill(1, 1, 0, hindrance == "empty slot" ? 2 : 0, 0, 0, 0, 0, 10) { RemainCoolTime = hindrance == "cooling" ? 1 : 0 };
        hero.AccountHeroSkillList = [skill];
        if (hindrance != "unarmed") hero.EquippedHeroGearList.Add(new() { SlotId = 6, HeroGear = new() { GearId = 1001, EquipRequirementIgnored = true } });
        if (hindrance == "too young") hero.Level = -1;
        if (hindrance == "shown in the panel")
        {
            GameUI.Inst.SkillBar.OnSkillPointerDown(0);
            GameUI.Inst.SkillBar.OpenSkillPopup(0);
        }

        Press("ButtonSkill0");
        Assert.Equal(casts ? "skill1" : "idle", State);
        Assert.Equal(casts, Control.ActsByHand);
        Assert.Equal(casts ? 1 : 0, Control.CastingSkillIndex);
    }

    [Fact]
    public void What_a_skill_has_done_counts_at_the_latest_when_its_movement_ends()
    {
        Config.SelectedPlayCharacter.AccountHeroSkillList = [new(1, 1, 0, 0, 0, 0, 0, 0, 10)];
        Control.CastingSkillIndex = 1;
        foreach (int skill in (int[])[1, 2, 1])
            ground.Hero.SkillReceivedPlayerBodyList.Add(new() { accountHeroId = 8, hp = 1, hitResult = new() { skillId = skill, hpDamage = skill } });
        ground.Hero.Animator.Fire("skill1");
        ground.Frame();
        Assert.True(Control.Attack);
        Assert.Empty(ground.Damages);
        ground.Hero.Animator.Set("dead", true);
        ground.Frame(2);
        Assert.False(Control.Attack);
        Assert.Equal([1, 1], ground.Damages);
        Assert.Equal(2, Assert.Single(ground.Hero.SkillReceivedPlayerBodyList).hitResult.skillId);
    }

    [Fact]
    public void Automatic_battle_goes_from_blow_to_blow()
    {
        ground.AddMonster(1, 0);
        Control.AutoBattle(true);
        var blows = new List<string>();
        for (int frame = 0; frame < 300; frame++)
            if (State is var state && state.StartsWith("attack", StringComparison.Ordinal) && (blows.Count == 0 || blows[^1] != state)) blows.Add(state);
        Assert.Equal(["attack0", "attack1", "attack2", "attack3", "attack0"], blows.Take(5));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(5, 5)]
    [InlineData(13, 3)]
    [InlineData(101, 6)]
    [InlineData(205, 10)]
    public void Each_skill_has_its_movement(int skillId, int movement) => Assert.Equal(movement, PlayerControl.MotionOf(skillId));

    [Fact]
    public void A_hero_dies_and_forgets_what_he_was_doing()
    {
        var hero = Config.SelectedPlayCharacter;
        ground.HoldStick(0);
        ground.Frame(5);
        (hero.Hp, hero.AutoDailyQuest) = (50, true);
        Control.Dead = true;
        Assert.Equal((0, 0, false, true), (hero.Hp, hero.HpBar, hero.AutoDailyQuest, Control.IsAutoDailyQuestBeforeDead));
        var place = ground.Hero.Position;
        Assert.Equal("dead", State);
        ground.Frame(10);
        Assert.Equal(place, ground.Hero.Position);
        Control.OnAttack();
        Assert.Equal("dead", State);
        Control.HeroRevive(30);
        Assert.Equal((30, false), (hero.Hp, Control.Dead));
    }

    [Fact]
    public void Who_dies_in_his_last_blow_before_a_journey_lies_still()
    {
        var place = ground.Hero.Position;
        Control.Attack = true;
        Control.SetOut(Config.SelectedPlayCharacter.ContinentId, place + new Vector3(20, 0, 0), 1);
        Control.Dead = true;
        Control.Attack = false;
        ground.Frame(30);
        Assert.Equal((place, -1), (ground.Hero.Position, Config.SelectedPlayCharacter.AutomoveContinentId));
    }
}
