/*
 * Builds the whole scene in one constructor: the content is opened first, then camera, sun, ground
 * and a flat walkable grid are made, and last heroes and monsters are placed. Gear, place and gait
 * follow from each one's running number, so the crowd is alike in each run. Afterwards Patrol
 * keeps the monsters moving, by asking the agent for a new path when the old one has ended.
 */
using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Benchmarks;

/// <summary>A full town square, made of the game's own content: dressed heroes, most of them running, and monsters on their way.</summary>
sealed class Crowd
{
    const int Heroes = 100, Monsters = 60;

    /// <summary>The square's side in metres.</summary>
    const int Side = 64;

    readonly App app;
    readonly Dictionary<string, Bundle> bundles;

    public Crowd(App app)
    {
        this.app = app;
        app.Resources = app.Bundles.OpenFile(BuiltContent.Resources);
        // The key is the file name with any extension, so the files must be called just "monster"
        // and "equip_1" to "equip_3". AddHero and AddMonster look their models up here, so this
        // comes before them.
        bundles = Directory.GetFiles(BuiltContent.Bundles).ToDictionary(Path.GetFileName, app.Bundles.OpenFile);

        var camera = new SceneObject("Camera") { Position = new(0, 12, -24) }.Add<Camera>();
        camera.FieldOfView = 50;
        camera.Object.LookAt(new(0, 0, 2));
        new SceneObject("Sun") { LocalAngles = new(50, -30, 0) }.Add<Daylight>();
        New(app.Resources, "nature/meadow").LocalScale = new(4);
        bool[] open = [.. Enumerable.Repeat(true, Side * Side)];
        Navigation.Add(app.Scenes.Active, new(NavigationAreas.Walkable, new(-Side / 2), 1, Side, Side, open, new float[(Side + 1) * (Side + 1)]));
        for (int i = 0; i < Heroes; i++) AddHero(i, new(i % 10 * 2.2f - 10, 0, i / 10 * 2.2f - 8));
        for (int i = 0; i < Monsters; i++) AddMonster(i, new(i % 12 * 2.2f - 12, 0, i / 12 * 2 + 15));
    }

    static SceneObject New(Bundle bundle, string model, SceneObject parent = null) => bundle.Load<Model>(model).NewTemplate().Copy(parent);

    void AddHero(int number, Vector3 at)
    {
        // Hero 25 has kind 2 and tier 5: he wears 8016, 9016, 10016, 11016 and, from his kind's
        // own thousand, 3006, all out of equip_2.
        int kind = number % 3 + 1, tier = number % 20;
        var hero = new SceneObject($"Hero {number}") { Position = at, LocalAngles = new(0, number * 37, 0) };
        var body = New(app.Resources, "hero/bones", hero);
        foreach (int gear in (int[])[8001 + tier * 3, 9001 + tier * 3, 10001 + tier * 3, 11001 + tier * 3, (kind * 2 - 1) * 1000 + 1 + tier])
            New(bundles[$"equip_{kind}"], $"{gear}", body);
        new SceneObject("Shadow", hero).Add<GroundShadow>();
        var animator = hero.Add<Animator>();
        animator.Controller = app.Resources.Load<Controller>($"Animation/{kind}/HeroController_Default");
        animator.Set("run", number % 4 != 0);
    }

    void AddMonster(int number, Vector3 at)
    {
        var monster = New(bundles["monster"], $"mon_{number + 1:0000}");
        monster.Position = at;
        new SceneObject("Shadow", monster).Add<GroundShadow>();
        monster.Get<Animator>().Set("run", true);
        monster.Add<NavigationAgent>();
        // Patrol fetches the agent in Wake, so the agent is added before it.
        monster.Add<Patrol>();
    }

    /// <summary>Walks to and fro.</summary>
    sealed class Patrol : Behaviour
    {
        NavigationAgent agent;
        Vector3 way = new(0, 0, 6);

        protected override void Wake() => agent = Get<NavigationAgent>();

        protected override void Frame()
        {
            if (agent.HasPath) return;
            // Turned before use, so the first leg leads to z - 6 and the next one back.
            way = -way;
            if (!agent.SetDestination(Position + way)) throw new InvalidOperationException("The monster finds no way.");
        }
    }
}
