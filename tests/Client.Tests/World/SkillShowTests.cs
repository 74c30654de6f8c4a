/*
 * Casts the skills of one hero class in a hunt and compares the effects that appear in the scene
 * with the clips that the sound device was given. Cast prepares and uses one skill and gathers
 * effect names for 90 frames. The test then builds the expected clip names from the skill's id,
 * the part and the moment found in those names.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What is seen and heard of each skill.</summary>
public class SkillShowTests
{
    const int Treant = 204, Level = 200;

    static CPlayerObject Body => PlayedGame.Player;

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    [InlineData(1, 11)]
    [InlineData(1, 12)]
    [InlineData(2, 21)]
    [InlineData(2, 22)]
    [InlineData(3, 31)]
    [InlineData(3, 32)]
    public void Every_skill_of_a_class_has_its_own_effects_and_their_sounds(int baseClass, int heroId)
    {
        using var game = Hunt.Begin((realm, hero) =>
        {
            Hunt.Harmless(realm, hero);
            Array.ForEach(realm.Data.Tables.heroSkills, skill => (skill.factor, skill.as_factor) = (0.1, 0.01));
            (hero.Self.heroId, hero.Self.mp) = (heroId, 1000);
            // The hunt begins with the base class, so an advanced class has to be given its own
            // skills as well.
            if (heroId != baseClass) hero.Skills.AddRange(Skills.FirstOnes(heroId));
        }, baseClass, Treant);
        Own.Level = Level;
        game.Until(() => !Ui.LoadingCtrl.IsLoadingActiveSelf);
        var ear = new Ear();
        game.App.SoundDevice = ear;
        // An effect that can't be found is merely logged, so the log is what fails the test here.
        game.App.Logged += (_, line) => Assert.DoesNotContain("Cannot Found Hero Effect", line);

        int hits = 0;
        foreach (var skill in Own.AccountHeroSkillList.Where(skill => skill.HeroSkill.HeroId == heroId))
        {
            int id = skill.HeroSkillId;
            game.Seconds(1); // whoever was thrown back lands first
            // Cleared after the pause, so that sounds still ringing from the skill before don't
            // count for this one.
            ear.Heard.Clear();
            var (seen, isStruck) = Cast(game, skill);
            string[] heard = [.. ear.Heard.Select(clip => clip.Name)];

            Assert.Contains($"{id}_1_cast", seen);
            Assert.Contains($"sound_p_{baseClass}_skill{id:00}_cast", heard);
            if (isStruck) Assert.Contains($"sound_p_{baseClass}_skill{id:00}_hit", heard);
            // An effect "101_2_area" of base class 1 asks for "sound_p_1_skill101_02_area". Names
            // with other moments or more pieces are passed over.
            foreach (string effect in seen)
                if (effect.Split('_') is [var number, var part, ("cast" or "area") and var moment] && number == $"{id}")
                    Assert.Contains($"sound_p_{baseClass}_skill{id:00}_0{part}_{moment}", heard);
            Assert.Equal(id is 102 or 202 or 302, Body.BuffAura != null);
            // The aura is taken off again, or the next skill would seem to have one.
            Body.ResetBuffSkill();
            if (isStruck) hits++;
        }
        // Enough skills have to strike, or the check of the hit sounds could be skipped
        // throughout.
        Assert.InRange(hits, 3, Skills.PerClass);
    }

    /// <returns>the ends of the names of the skill effects that showed meanwhile, and whether the target was struck: some skills pass it by.</returns>
    static (HashSet<string> Seen, bool IsStruck) Cast(PlayedGame game, AccountHeroSkill skill)
    {
        // Leaves this skill alone in slot 0, the slot that OnSkill is given below.
        foreach (var other in Own.AccountHeroSkillList) other.SlotId = other == skill ? 0 : -1;
        var control = Body.Control;
        game.StepTo((control.Target != null ? control.Target : game.Meet()).Position - Vector3.UnitZ * 1.5f);
        Assert.True(control.OnSkill(0, 0, false), $"skill {skill.HeroSkillId} wasn't cast");
        game.Until(() => control.Attack, 0.2f);
        const int longest = 90; // frames
        var seen = new HashSet<string>();
        // The record is held from before the blow, so its HP can be compared even if the hero
        // changes his target meanwhile.
        var target = ((CMonsterObject)control.Target).Record;
        int hp = target.Hp;
        for (int frame = 0; frame < longest; frame++)
        {
            game.Frame();
            // Looked through in each frame, since an effect may be gone again by the end. The
            // particles can sit deep inside an effect, so the search climbs to the parent that
            // bears the name; what follows "effect_skill" is kept.
            foreach (var particles in SceneObject.All<Particles>())
                for (var effect = particles.Object; effect != null; effect = effect.Parent)
                    if (effect.Name.Split("effect_skill") is [_, var name]) seen.Add(name);
        }
        return (seen, skill.HeroSkill.SkillType != SkillAim.Directly && target.Hp < hp);
    }
}
