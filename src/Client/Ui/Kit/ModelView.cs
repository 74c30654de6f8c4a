using System.Numerics;

namespace Zererizoz.Client;

/// <summary>How a hero looks. A costume of 0 shows his armour.</summary>
public sealed record HeroLook(int ClassId, IReadOnlyList<(int Slot, int GearId, int EnchantLevel)> Gears, int CostumeId = 0, int MountTier = 0)
{
    public static HeroLook Of(Character hero) => new(
        hero.CharacterId, hero.EquippedHeroGearList.ConvertAll(worn => (worn.SlotId, worn.HeroGear.GearId, worn.HeroGear.EnchantLevel)),
        hero.CostumeVisible ? hero.CostumeId : 0, hero.MountTierId);

    public static HeroLook Of(int classId, PDAccountHeroGear[] gears, int costumeId = 0, int mountTier = 0) =>
        new(classId, [.. gears.Select(gear => (gear.equippedGearSlotId, gear.gearId, gear.enchantLevel))], costumeId, mountTier);

    public void Dress(SwitchEquipment dresser)
    {
        dresser.SetBroom(isFlying: false, MountTier);
        dresser.SetCharacterIdx(ClassId);
        if (CostumeId > 0)
        {
            BareIfEmpty((int)EnGearSlot.Shield);
            dresser.SetCostume(CostumeId, Gears);
            return;
        }
        dresser.RemoveCostume();
        for (int slot = (int)EnGearSlot.Weapon; slot <= (int)EnGearSlot.Boots; slot++) BareIfEmpty(slot);
        foreach (var (slot, gearId, enchantLevel) in Gears) dresser.ChangeEquipment(slot, gearId, enchantLevel);

        void BareIfEmpty(int slot)
        {
            if (!Gears.Any(gear => gear.Slot == slot)) dresser.ChangeEquipment(slot, 0, 0);
        }
    }
}

/// <summary>
/// Shows a hero, a mount, a monster or a pet in its rectangle of a window, and lets the player turn it. Its camera paints over the window, so it
/// rests by itself while something of the same canvas covers the rectangle's middle.
/// </summary>
public sealed partial class ModelView : Behaviour, IWakesFirst, IDragHandler
{
    const float FieldOfView = 20, Pitch = 8, FlyingPitch = 32, DegreesPerUnit = 0.6f;

    /// <summary>Heroes are framed alike, whatever they hold: this high, and this far about their axis.</summary>
    const float HeroHeight = 2.25f, HeroReach = 0.8f;

    const float LongestDressing = 0.5f;

    /// <summary>Each view has a stage of its own, far below the world and out of the others' sight.</summary>
    sealed class Stages { public int Made; }

    [Child("Floor")] Rectangle floor;

    SceneObject stage;
    Camera camera;
    string shownName;
    float bareUntil; // a new hero stays out of sight so long at most, while he is dressed
    float lowest, height, reach;

    /// <summary>Null while nothing is shown.</summary>
    public SceneObject Model { get; private set; }

    /// <summary>For a window that wants the model gone for a while.</summary>
    public bool IsAsleep { get; set; }

    public bool IsPainted => camera != null && camera.Enabled;

    /// <summary>The same hero only changes his clothes, and stays turned as he is.</summary>
    public void ShowHero(HeroLook look)
    {
        string name = $"Player{Config.GetParentHeroId(look.ClassId):00}";
        if (Place(name, () => App.Resources.Load<SceneObject>($"Characters/{name}"), 170)) look.Dress(Model.Get<SwitchEquipment>());
        (lowest, height, reach) = (0, HeroHeight, HeroReach);
    }

    /// <summary>Wings are seen from above.</summary>
    public void ShowMount(int tier)
    {
        Show($"Mount_Tier{tier:00}", () => App.Resources.Load<SceneObject>($"Mount/Mount_Tier{tier:00}"));
        if (Model != null) camera.Object.LocalAngles = new(FlyingPitch, 0, 0);
    }

    /// <param name="headroom">the part of its height that is left free above it, for one that towers when it moves.</param>
    public void ShowMonster(int monsterCharacterId, float headroom = 0)
    {
        Show("monster", $"mon_{monsterCharacterId:0000}");
        height *= 1 + headroom;
    }

    public void ShowPet(int petId) => Show("pets", $"Pet_{petId:0000}");

    /// <summary>Any template with a figure.</summary>
    public void Show(string bundle, string template) => Show(template, () => Config.LoadBundleAsset<SceneObject>(bundle, template));

    public void Show(SceneObject template) => Show(template.Name, () => template);

    void Show(string name, Func<SceneObject> load)
    {
        if (Place(name, load, 145)) Measure();
    }

    public void Clear()
    {
        if (Model != null) Model.Destroy();
        (Model, shownName) = (null, null);
    }

    /// <returns>whether there is such a model.</returns>
    bool Place(string name, Func<SceneObject> load, float yaw)
    {
        if (name == shownName) return true;
        Clear();
        var template = load();
        if (template == null) return false;
        if (stage == null) BuildStage();

        // What acts in the world must be gone before the model wakes.
        var wings = stage.Find("Wings");
        (Model, shownName, bareUntil) = (template.Copy(wings), name, Clock.RealNow + LongestDressing);
        foreach (var part in Model.Components)
            if (part is NavigationAgent or Collider or Behaviour and not SwitchEquipment and not Animator) part.Destroy();
        (Model.Name, Model.Tag) = (name, "");
        Model.SetParent(stage, keepPlacement: false);
        (Model.LocalPosition, Model.LocalAngles) = (Vector3.Zero, new(0, yaw, 0));
        camera.Object.LocalAngles = new(Pitch, 0, 0);
        return true;
    }

    void BuildStage()
    {
        stage = new SceneObject("ModelStage") { Position = new(App.Part<Stages>().Made++ % 16 * 100, -1000, 0) };
        stage.KeepAcrossScenes();
        new SceneObject("Wings", stage).Active = false;
        camera = new SceneObject("Camera", stage).Add<Camera>();
        (camera.Enabled, camera.Backdrop, camera.FieldOfView) = (false, Backdrop.Nothing, FieldOfView);
    }

    void Measure()
    {
        Vector3[] points = [.. from part in Model.GetInChildren<ModelPart>() where part.Mesh != null
                               from index in Enumerable.Range(0, part.Mesh.Points.Length) select stage.ToLocal(PlaceOf(part, index))];
        if (points.Length == 0) points = [Vector3.Zero, Vector3.One];
        lowest = Math.Min(points.Min(point => point.Y), 0);
        (height, reach) = (points.Max(point => point.Y) - lowest, points.Max(point => new Vector2(point.X, point.Z).Length()));
    }

    /// <summary>A point of a figure hangs on its bone, which may be larger than the one that it was drawn on.</summary>
    static Vector3 PlaceOf(ModelPart part, int index)
    {
        var point = part.Mesh.Points[index];
        if (!part.Mesh.IsSkinned || part.Bones is not { Length: > 0 } bones) return part.Object.ToWorld(point);
        int bone = part.Mesh.Bones[index * 4];
        return bones[bone].ToWorld(Vector3.Transform(point, part.Skeleton.InverseBinds[bone]));
    }

    protected override void LateFrame()
    {
        if (camera == null) return;
        var rectangle = Object.Rectangle;
        var canvas = rectangle.Canvas;
        var area = rectangle.Area;
        if (bareUntil > 0 && (Clock.RealNow > bareUntil || Model == null || Model.Get<SwitchEquipment>() is not { IsDressing: true })) bareUntil = 0;
        camera.Enabled = Model != null && !IsAsleep && bareUntil == 0 && canvas.IsShown && area is { Width: > 0, Height: > 0 }
            && !IsCovered(canvas, rectangle.ToScreen(area.Center));
        floor.Object.Active = Model != null;
        if (!camera.Enabled) return;

        Vector2 picture = new(App.Picture.Width, App.Picture.Height), corner = rectangle.ToScreen(new(area.X, area.Y)) / picture;
        var size = rectangle.ToScreen(new(area.X + area.Width, area.Y + area.Height)) / picture - corner;
        (camera.Viewport, camera.Depth) = (new(corner, size.X, size.Y), canvas.Depth + 5);
        Aim(area);
    }

    /// <summary>The model stands on the floor, and fits however it is turned.</summary>
    void Aim(Area area)
    {
        float seen = Math.Max(height * 1.24f, reach * 2.1f * area.Height / area.Width);
        float distance = seen / 2 / MathF.Tan(float.DegreesToRadians(FieldOfView / 2)), feet = Math.Max(seen * 0.13f, (seen - height) * 0.4f);
        camera.Object.LocalPosition = new Vector3(0, lowest - feet + seen / 2, 0) - camera.Object.Forward * distance;
        (camera.Near, camera.Far) = (distance / 4, distance * 2);
        floor.AnchoredPosition = new(0, (feet / seen - 0.5f) * area.Height, 0);
    }

    bool IsCovered(Canvas canvas, Vector2 middle)
    {
        var hits = App.Ui.Hits(middle);
        for (int i = 0; i < hits.Count; i++)
            if (hits[i].Object.GetInParents<Canvas>() == canvas) return hits[i].Object != Object;
        return false;
    }

    protected override void Hidden()
    {
        if (camera != null) camera.Enabled = false;
    }

    protected override void Destroyed()
    {
        if (stage != null) stage.Destroy();
    }

    public void StartDrag(PointerEvent e) { }

    public void Drag(PointerEvent e)
    {
        if (Model != null) Model.Turn(new(0, -e.Move.X / Object.Rectangle.Canvas.Scale * DegreesPerUnit, 0));
    }

    public void EndDrag(PointerEvent e) { }
}
