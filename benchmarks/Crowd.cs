using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Benchmarks;

/// <summary>A full town square: dressed heroes, most of them running, and monsters on their way.</summary>
sealed class Crowd
{
    readonly ModelReader models = new();
    readonly AnimationReader animations;
    readonly Dictionary<string, SceneObject> templates = [];

    public Crowd(int heroes = 100, int monsters = 60)
    {
        animations = new(models.Skeleton);
        foreach (string file in Files("models")) models.Add(Path.GetFileName(file), File.ReadAllText(file));
        foreach (string file in Files("clips").Concat(Files("animators"))) animations.Add(Path.GetFileName(file), File.ReadAllText(file));

        var camera = new SceneObject("camera") { Position = new(0, 12, -24) }.Add<Camera>();
        camera.FieldOfView = 50;
        camera.Object.LookAt(new(0, 0, 2));
        new SceneObject("sun") { LocalAngles = new(50, -30, 0) }.Add<Daylight>();
        New("nature/meadow").LocalScale = new(4);
        for (int i = 0; i < heroes; i++) AddHero(i, new(i % 10 * 2.2f - 10, 0, i / 10 * 2.2f - 8));
        for (int i = 0; i < monsters; i++) AddMonster(i, new(i % 12 * 2.2f - 12, 0, i / 12 * 2 + 15));
    }

    static IEnumerable<string> Files(string folder)
    {
        string root = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(root, "content", "models"))) root = Path.GetDirectoryName(root) ?? throw new DirectoryNotFoundException("content/");
        return Directory.GetFiles(Path.Combine(root, "content", folder), "*.txt").Order();
    }

    SceneObject New(string model, SceneObject parent = null)
    {
        if (!templates.TryGetValue(model, out var template)) templates[model] = template = models.Read(model).NewTemplate();
        return template.Copy(parent);
    }

    void AddHero(int number, Vector3 at)
    {
        int kind = number % 3 + 1, tier = number % 20;
        var hero = new SceneObject($"hero {number}") { Position = at, LocalAngles = new(0, number * 37, 0) };
        var body = New("hero/bones", new SceneObject("Skin", hero));
        foreach (int gear in (int[])[8001 + tier * 3, 9001 + tier * 3, 10001 + tier * 3, 11001 + tier * 3, (kind * 2 - 1) * 1000 + 1 + tier])
        {
            var part = new SceneObject("part", body).Add<ModelPart>();
            part.TakeOver(New($"equip_{kind}/{gear}", body).GetInChildren<ModelPart>()[0]);
            part.BindBones(body);
            body.Child(body.ChildCount - 1).Destroy();
        }
        new SceneObject("Shadow", hero).Add<GroundShadow>();
        var animator = hero.Add<Animator>();
        animator.Controller = animations.Controller($"Animation/{kind}/HeroController_Default");
        animator.Set("run", number % 4 != 0);
    }

    void AddMonster(int number, Vector3 at)
    {
        var model = models.Read($"monster/mon_{number + 1:0000}");
        var monster = New($"monster/mon_{number + 1:0000}");
        (monster.Position, monster.LocalAngles) = (at, new(0, 180, 0));
        new SceneObject("Shadow", monster).Add<GroundShadow>();
        var animator = monster.Add<Animator>();
        animator.Controller = animations.Controller(model.Animator);
        animator.Set("run", true);
    }
}
