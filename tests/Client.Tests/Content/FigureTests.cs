/*
 * Loads the built models, effects, pictures and animators and holds them against the realm's
 * tables and the names that the game uses. The constructor prepares an App whose error lines go
 * into a list, and makes Open the way in which both the tests and the engine get a bundle. Most
 * tests compare names or meshes only. Those about animators also run the app frame by frame,
 * because states and animation events come about only as time passes.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Gears = Zererizoz.LocalRealm.Gears;

namespace Zererizoz.Client.Tests;

/// <summary>What the game expects of the figures that the content brings.</summary>
public sealed class FigureTests : IDisposable
{
    readonly App app = new();
    /// <summary>
    /// Filled by the log handler while assets load, and by tests with what they miss themselves. A
    /// test that wants it empty therefore notices both.
    /// </summary>
    readonly List<string> errors = [];
    readonly Dictionary<string, Bundle> bundles = [];

    public FigureTests()
    {
        // Listens before the first bundle is opened, so that no error from opening or loading is
        // lost.
        app.Logged += (kind, text) =>
        {
            if (kind == LogKind.Error) errors.Add(text);
        };
        app.Components.Add(new Client.ComponentList());
        app.Components.Add(new ComponentList());
        app.Resources = Open("resources");
        // When the engine looks for a bundle by name, it gets the same object from the dictionary
        // as the tests do.
        app.Bundles.Named = Open;
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Opens a bundle at the first call and remembers it. The resources have a path of their own,
    /// and the others lie in the bundles' folder under their names.
    /// </summary>
    Bundle Open(string name) => bundles.GetValueOrDefault(name)
        ?? (bundles[name] = app.Bundles.OpenFile(name == "resources" ? BuiltContent.Resources : Path.Combine(BuiltContent.Bundles, name)));

    [Fact]
    public void Every_model_and_effect_can_be_made()
    {
        int made = 0;
        foreach (string name in new[] { "resources", "equip_1", "equip_2", "equip_3", "equip_4", "costume",
            "monster", "pets", "npc", "effect_common", "effect_1", "effect_2", "effect_3", "effect_4", "effect_mon" })
        {
            var bundle = Open(name);
            // With more than 1000 names every 31st is tried, otherwise every 5th: 1200 names give
            // 39 tries, and 100 give 20. A name with '{' is passed over, but still counts in
            // 'made'.
            var names = bundle.Names<SceneObject>();
            // Long series repeat themselves: every shape in some colours will do.
            for (int i = 0; i < names.Count; i += names.Count > 1000 ? 31 : 5, made++)
                if (!names[i].Contains('{') && bundle.Load<SceneObject>(names[i]) == null) errors.Add($"{name}/{names[i]} is missing");
        }
        // Has to come before the assertion: templates that lack something only because they are
        // loaded by themselves log errors, too.
        errors.RemoveAll(TemplateTests.ShowsOnlyInUse);
        Assert.True(errors.Count == 0, string.Join('\n', errors));
        // Without this, empty bundles would pass, since nothing in them could fail.
        Assert.True(made > 500);
    }

    [Fact]
    public void No_kind_of_gear_has_the_picture_of_another()
    {
        // Gears are grouped by the texture of their picture. Two pieces of the same kind may share
        // one, but a group in which two kinds' names meet is reported as 'one and other'.
        var pictures = Open("gui_equipments");
        var shared = from gear in Gears.All
                     group gear.Kind.Name.English by pictures.Load<Sprite>($"eqmt_{gear.Id}").Texture into kinds
                     where kinds.Distinct().Count() > 1
                     select string.Join(" and ", kinds.Distinct());
        Assert.Empty(shared);
    }

    [Fact]
    public void Whoever_wears_a_costume_keeps_his_own_head()
    {
        // The corners of a model's mesh as pairs of place and colour, so a corner is the same only
        // if both agree. Single fails if the model has no ModelPart or several, hidden ones
        // included.
        HashSet<(Vector3, Color)> Drawn(string bundle, int number)
        {
            var mesh = Open(bundle).Load<SceneObject>($"{number}").GetInChildren<ModelPart>(hidden: true).Single().Mesh;
            return [.. mesh.Points.Zip(mesh.Colors)];
        }
        int[] classes = LocalRealm.Classes.Basic;
        var heads = classes.ToDictionary(hero => hero, hero => Drawn($"equip_{hero}", 8000));
        var costumes = new LocalRealm.GameData(DateTimeOffset.UnixEpoch, []).Tables.costumes;

        // Counts for each class how many corners of its head come back in the costume; the class
        // with the most must be the one the costume is for. MaxBy returns the first of equals, so
        // a costume that shares nothing with any head would go to the first class.
        Assert.All(costumes, costume =>
        {
            var drawn = Drawn("costume", costume.costumeId);
            Assert.Equal(costume.heroId, classes.MaxBy(hero => heads[hero].Count(drawn.Contains)));
        });
    }

    [Fact]
    public void Monsters_of_the_regions_each_have_a_figure_of_their_own_with_its_effects()
    {
        var data = new LocalRealm.GameData(DateTimeOffset.UnixEpoch, []).Tables;
        var bosses = data.continentBossMonsterSpawnSchedules.Select(row => LocalRealm.Monsters.BossOf(row.continentId));
        // Pairs of name and figure, from the herds of the regions and from their bosses. Distinct
        // joins the pairs of a monster that stands in several places, so a figure that is left
        // twice has two different names.
        var names = data.continentMonsterPositions.Select(row => (row.nameKey, Figure: row.monsterCharacterId))
            .Concat(data.monsters.Where(row => bosses.Contains(row.monsterId)).Select(row => (row.nameKey, Figure: row.monsterCharacterId))).Distinct();

        Assert.Empty(names.GroupBy(name => name.Figure).Where(alike => alike.Count() > 1).SelectMany(alike => alike));
        const int firstThing = 5000; // a ship's cargo is struck like a monster, and neither moves nor fights
        // The numbers are padded to four digits: figure 42 needs the model mon_0042 and the effect
        // mon_0042_attack01.
        Assert.All(data.monsters.Where(row => row.monsterCharacterId < firstThing).Select(row => $"mon_{row.monsterCharacterId:0000}").Distinct(), name =>
        {
            Assert.NotNull(Open("monster").Load<SceneObject>(name).Get<Animator>());
            Assert.True(Open("effect_mon").Contains($"{name}_attack01"), $"{name} has no effects");
        });
        Assert.Empty(errors);
    }

    [Fact]
    public void Every_shot_of_a_monsters_skill_is_seen_to_hit_by_the_monsters_own_number()
    {
        // The shape is looked up by the figure's number, but the effect is named after the
        // monster's own. Two monsters with one figure therefore need an effect each.
        const int ghost = 9, drake = 11;
        var shooters = new LocalRealm.GameData(DateTimeOffset.UnixEpoch, []).Tables.monsters
            .Where(row => LocalRealm.Monsters.ShapeOf(row.monsterCharacterId) is ghost or drake).Select(row => $"{row.monsterId:0000}");
        string[] unseen = [.. shooters.Where(number => !Open("effect_mon").Contains($"mon_{number}_skill_BulletHit01"))];
        Assert.True(unseen.Length == 0, string.Join(',', unseen));
    }

    /// <summary>The player looks down from twelve metres, so what is much higher than this is hidden by the HUD or out of the picture.</summary>
    [Fact]
    public void No_monster_is_so_large_that_its_head_is_out_of_sight()
    {
        const double highest = 3.9;
        Assert.All(new LocalRealm.GameData(DateTimeOffset.UnixEpoch, []).Tables.monsters.GroupBy(row => row.monsterCharacterId), kind =>
        {
            // Only the first visible part is measured. A figure without a skeleton, or without a
            // bone called 'head', is passed over.
            var body = Open("monster").Load<SceneObject>($"mon_{kind.Key:0000}").GetInChildren<ModelPart>()[0];
            if (body.Skeleton != null && body.Skeleton.Find("head") is >= 0 and var head)
                Assert.InRange(body.Bones[head].World.Translation.Y * kind.Max(row => row.scale), 0, highest);
        });
    }

    /// <summary>
    /// The whole path is asked for, so moving or renaming a bone above the last one breaks it as
    /// well.
    /// </summary>
    [Theory]
    [InlineData("Bip01/Bip01 Pelvis/pos_middleFX")]
    [InlineData("Bip01/Bip01 Pelvis/Bip01 Spine/pos_fx1")]
    [InlineData("Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/pos_broom")]
    [InlineData("Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 R Clavicle/Bip01 R UpperArm/Bip01 R Forearm/Bip01 R Hand/weapon_box01")]
    [InlineData("Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 L Clavicle/Bip01 L UpperArm/Bip01 L Forearm/Bip01 L Hand/weapon_box02")]
    public void Heroes_have_the_bones_that_effects_and_mounts_hang_on(string path) =>
        Assert.NotNull(app.Resources.Load<SceneObject>("hero/bones").Find(path));

    [Fact]
    public void Animators_know_the_words_of_the_game()
    {
        foreach (int hero in (int[])[1, 2, 3, 4])
            foreach (string name in (string[])["Default", "Collector", "Mount_0001"])
            {
                var controller = app.Resources.Load<Controller>($"Animation/{hero}/HeroController_{name}");
                string[] words = ["run", "dead", "ride", "dig", "collect", "change", "weapon", "weaponidx", "win", "attack1", "attack4", "skill1", "skill10"];
                // Only missing words fail; a controller may have more parameters than these.
                Assert.Empty(words.Except(controller.Parameters.Select(p => p.Name)));
            }

        var monster = Open("monster").Load<SceneObject>("mon_0002").Copy();
        Assert.All(["pos_damage", "pos_top", "pos_bullet"], point => Assert.NotNull(monster.Find(point)));
        var animator = monster.Get<Animator>();
        // The animator gets a frame to settle before the first trigger, and another after each
        // Fire, before its state is read.
        app.Frame(0.02f);
        animator.Fire("attack1");
        app.Frame(0.02f);
        Assert.Equal("attack", animator.State().Tag);
        animator.Fire("dead");
        app.Frame(0.02f);
        Assert.Equal("dead", animator.State().Name);
        Assert.NotNull(Open("pets").Load<SceneObject>("Pet_0001").FindDeep("pos_Ride"));
        Assert.NotNull(app.Resources.Load<SceneObject>("Mount/Mount_Tier01").FindDeep("pos_Ride"));
    }

    /// <summary>
    /// Put beside an animator to note when the attack's animation calls these two methods by their
    /// names. Renaming them would cut that link without an error from the compiler.
    /// </summary>
    sealed class Blow : Behaviour
    {
        /// <summary>
        /// Both stay 0 if no event comes. The difference is then 0, which is below the 0.01 that
        /// the test demands, so a silent animation fails.
        /// </summary>
        public float DrawnAt, HitAt;

        public void AttackEffectEvent(int _) => DrawnAt = App.Time.Now;
        public void AttackEvent(int _) => HitAt = App.Time.Now;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_blade_draws_its_arc_while_it_comes_down(int weapon)
    {
        const float longestLead = 0.14f;
        for (int number = 1; number <= 4; number++)
        {
            // A new fighter for each attack, so that no times are left over from the one before.
            var fighter = new SceneObject("Fighter");
            var animator = fighter.Add<Animator>();
            animator.Controller = app.Resources.Load<Controller>("Animation/1/HeroController_Default");
            animator.Set("weapon", weapon);
            var blow = fighter.Add<Blow>();
            animator.Fire($"attack{number}");
            // 60 frames of 0.01 s make 0.6 s, within which both events have to come. The lower
            // bound in the next check is one such frame.
            for (int frame = 0; frame < 60; frame++) app.Frame(0.01f);
            Assert.InRange(blow.HitAt - blow.DrawnAt, 0.01f, longestLead);
        }
    }

    [Fact]
    public void Enchanted_gear_of_every_class_has_its_looks()
    {
        // The same 25 names, five for each of five levels, have to be in each class's bundle: for
        // level 7 armor7, weapon7, weapon7_2, shield7 and shield7_2.
        foreach (string effects in new[] { "effect_1", "effect_2", "effect_3", "effect_4" })
            foreach (int level in new[] { 7, 9, 11, 13, 15 })
                foreach (string gear in new[] { $"armor{level}", $"weapon{level}", $"weapon{level}_2", $"shield{level}", $"shield{level}_2" })
                    Assert.NotNull(Open(effects).Load<Material>(gear));
    }
}
