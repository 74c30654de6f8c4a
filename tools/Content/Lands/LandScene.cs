/*
 * Turns a shaped land into the XML text of its scene. Write lays out the light, ground, camera and
 * gates, then what the shaper left in Standing, then the plan's additions, and the View object
 * last. It needs a finished LandShaper made from the same plan and places, since it reads heights
 * and standing things from it. Things are given from the land's middle and get places.Center
 * added, while portals and the start are already places in the world. Numbers become attribute
 * text through Text.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>Writes the scene of a land: the light, the ground, what stands on it, and the ways to other places.</summary>
static class LandScene
{
    /// <summary>
    /// Layers are kept as text because they only go into attributes.
    /// </summary>
    const string Town = "Town", CullMiddle = "14", CullFar = "15", MapObject = "8";

    /// <summary>Above it a thing can be seen from afar.</summary>
    const float Large = 4;

    public static string Write(string name, LandPlan plan, LandShaper shaped, Places places)
    {
        var land = shaped.Land;
        // The order of the children is their order in the scene. Portals stand on the ground; air
        // portals hang 2 below land.Sky, which is 18 with the shaper's height of 20, as a land
        // with air portals always gets that height.
        var scene = new XElement("Scene",
            new XElement("Daylight", new XAttribute("name", "Sun"), new XAttribute("angles", Text(plan.SunAngles.X, plan.SunAngles.Y, 0)),
                new XAttribute("sun", plan.Sun), new XAttribute("shade", plan.Shade), new XAttribute("skyTop", plan.SkyTop),
                new XAttribute("skyBottom", plan.SkyBottom), new XAttribute("fog", plan.Fog),
                new XAttribute("fogStart", Text(plan.FogFrom.X)), new XAttribute("fogEnd", Text(plan.FogFrom.Y))),
            new XElement("Ground", new XAttribute("name", "Ground"), new XAttribute("land", name)),
            new XElement("Camera", new XAttribute("name", "Main Camera"), new XAttribute("isMain", "true"), new XAttribute("fieldOfView", "35"),
                new XAttribute("position", Text(OnGround(places.Start) + new Vector3(0, 12, -14))), new XAttribute("angles", "36 0 0")),
            Object("HeightMap_Zero", new(land.Origin.X, LandPictures.ZeroOf(land), land.Origin.Y)),
            places.Portals.Select(portal => Gate("Portal", portal.Id, OnGround(portal.At), places)),
            places.AirPortals.Select(portal => Gate("AirPortal", portal.Id, portal.At with { Y = land.Sky - 2 }, places)),
            shaped.Standing.Select(Stand));
        if (plan.IsEnclosed) scene.Add(Object("MapImage_Offset", default));
        // Runs after the rest of the scene is built, so an addition's path can also lead into an
        // object that is already there.
        plan.Additions.ForEach(Add);
        // Last, so that everything stands when the view wakes.
        scene.Add(new XElement("Object", new XAttribute("name", "View"), new XAttribute("with", plan.View ?? (name == Town ? Town : "Region"))));
        return scene.ToString();

        Vector3 OnGround(Vector3 at) => at with { Y = land.HeightAt(at.X, at.Z) };

        // What was built around rooms stands as high as their floor, be there rock or water.
        float HeightOf(LandPlan.Thing thing) =>
            plan.IsEnclosed && !thing.IsGrown ? plan.Level : land.HeightAt(thing.At.X + places.Center.X, thing.At.Y + places.Center.Y);

        // A name like "Stage/Noway_01" puts the template into an object of the scene, which is made for the first that names it.
        void Add(LandPlan.Thing thing)
        {
            // "Stage/Noway_01" gives the step "Stage" and the last part "Noway_01", the element's
            // own name. Without a slash there are no steps, and the element goes straight into the
            // scene.
            string[] path = (thing.Name ?? thing.Model).Split('/');
            var parent = scene;
            foreach (string step in path[..^1])
            {
                var child = parent.Elements().FirstOrDefault(element => (string)element.Attribute("name") == step);
                if (child == null) parent.Add(child = Object(step, default));
                parent = child;
            }
            var at = thing.At + places.Center;
            // Model is the element's name here, so it must be a valid XML name, without a slash.
            // Name and position are borrowed from a passing Object; LINQ to XML copies attributes
            // that already have a parent. The height is the plan's level, not the ground's.
            parent.Add(new XElement(thing.Model, Object(path[^1], new(at.X, plan.Level, at.Y)).Attributes(), new XAttribute("angles", Text(0, thing.Turn, 0))));
        }

        XElement Stand(LandPlan.Thing thing)
        {
            var at = thing.At + places.Center;
            // Without a name, the model's part after its first slash serves: "town/portal" gives
            // "portal". With no slash IndexOf gives -1, so the cut starts at 0 and keeps the
            // whole.
            var made = Object(thing.Name ?? thing.Model[(thing.Model.IndexOf('/') + 1)..], new(at.X, HeightOf(thing), at.Y));
            // Stretch works along X only: size 2 with stretch 1.5 gives "3 2 2". These attributes
            // must be there before Story is called, for it takes them over.
            made.Add(new XAttribute("model", thing.Model), new XAttribute("angles", Text(0, thing.Turn, 0)),
                new XAttribute("scale", Text(thing.Size * thing.Stretch, thing.Size, thing.Size)));
            if (thing.Appearance is { } appearance) return Story(made, appearance);
            if (thing.Blocks == default && thing.Hides == default) return made;
            var body = BodyOf(thing);
            // The layer goes by the scaled width: a body 2.4 wide is 3.6 at size 1.5 and stays in
            // the middle, but is 4.8 at size 2 and counts as far. The box itself is written
            // unscaled, since the scale is on the same object, and is raised by half its height to
            // stand on the object's foot.
            made.Add(new XAttribute("layer", body.X * thing.Size > Large ? CullFar : CullMiddle), new XAttribute("with", "BoxCollider, SemiTransparentProp"),
                new XAttribute("BoxCollider.center", Text(0, body.Y / 2, 0)), new XAttribute("BoxCollider.size", Text(body)));
            return made;
        }
    }

    /// <summary>The thing itself comes and goes inside an object that stays.</summary>
    static XElement Story(XElement thing, LandPlan.Appearance appearance)
    {
        // An attribute missing from the thing would be null here, and LINQ to XML drops null
        // content without a word.
        var stays = new XElement("Object", thing.Attribute("name"), thing.Attribute("position"), thing.Attribute("angles"),
            new XAttribute("with", "StoryThing"), new XAttribute("from", appearance.From), new XAttribute("until", appearance.Until),
            new XAttribute("through", appearance.Through));
        // XAttribute throws on a null value, so what is not set has to be left out.
        foreach (var (name, value) in new[] { ("says", appearance.Says), ("sounds", appearance.Sounds), ("shines", appearance.Shines) })
            if (value != null) stays.Add(new XAttribute(name, value));
        stays.Add(new XElement("Object", new XAttribute("name", "Thing"), thing.Attribute("model"), thing.Attribute("scale")));
        // Each key of a step becomes an attribute beside "name" and "with"; a key with one of
        // these names would throw as a duplicate.
        stays.Add(appearance.Steps.Select(step => new XElement("Object", new XAttribute("name", "Step"), new XAttribute("with", "StoryStep"),
            step.Select(setting => new XAttribute(setting.Key, setting.Value)))));
        return stays;
    }

    /// <summary>What of a thing can come between the camera and the hero: of a tree that is the crown, not the trunk.</summary>
    static Vector3 BodyOf(LandPlan.Thing thing)
    {
        // Equal sides that are not zero count as round. Blocks of 1 by 1 without Hides give a body
        // 2.4 wide, 4 high and 2.4 deep; a wall of 6 by 0.5 gives 6, 4 and 1.5.
        bool isRound = thing.Blocks.X == thing.Blocks.Y && thing.Blocks != default;
        var front = thing.Hides != default ? thing.Hides : new(MathF.Max(thing.Blocks.X, isRound ? 2.4f : 0), 4);
        return new(front, isRound ? front.X : MathF.Max(thing.Blocks.Y, 1.5f));
    }

    /// <summary>Smaller than 3 metres: a hero whose link broke in it comes back 3 metres in front.</summary>
    static XElement Gate(string kind, int id, Vector3 at, Places places)
    {
        // The gate faces the middle. Yaw 0 looks along +Z, so a gate 10 to the +X side has inwards
        // (-10, 0) and turns by -90.
        var inwards = places.Center - new Vector2(at.X, at.Z);
        var gate = Object($"{kind}:{id}", at);
        gate.Add(new XAttribute("tag", kind), new XAttribute("layer", MapObject), new XAttribute("model", "town/portal"),
            new XAttribute("angles", Text(0, MathF.Round(MathF.Atan2(inwards.X, inwards.Y) * 180 / MathF.PI), 0)), new XAttribute("with", "BoxCollider"),
            new XAttribute("BoxCollider.isTrigger", "true"), new XAttribute("BoxCollider.center", "0 1.4 0"),
            new XAttribute("BoxCollider.size", "2.6 2.8 1.6"));
        return gate;
    }

    static XElement Object(string name, Vector3 at) => new("Object", new XAttribute("name", name), new XAttribute("position", Text(at)));

    static string Text(Vector3 v) => Text(v.X, v.Y, v.Z);
    /// <summary>
    /// At most two decimals, and a point in every culture: 0, 1.5 and 36 give "0 1.5 36".
    /// </summary>
    static string Text(params float[] numbers) => string.Join(' ', numbers.Select(n => n.ToString("0.##", CultureInfo.InvariantCulture)));
}
