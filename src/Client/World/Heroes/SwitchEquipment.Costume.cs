using System.Numerics;

namespace Zererizoz.Client;

// What is worn over the armour, and what is ridden.
public sealed partial class SwitchEquipment
{
    CVehicleObject broom;

    /// <summary>What this hero flies on; 0 for nothing.</summary>
    public int MountTierId => mountTierId;

    /// <param name="gears">weapon and shield stay in the hands; none leaves them as they are.</param>
    public void SetCostume(int newCostumeId, IReadOnlyList<(int Slot, int GearId, int EnchantLevel)> gears)
    {
        if (gears != null)
        {
            if (!gears.Any(g => g.Slot == Weapon)) ChangeEquipment(Weapon, 0, 0);
            foreach (var (slot, gearId, enchantLevel) in gears)
                if (slot is Weapon or Shield) ChangeEquipment(slot, gearId, enchantLevel);
        }
        var worn = DressOf(Wear).Part;
        if (worn != null && costumeId == newCostumeId) return;
        if (worn != null) TakeCostumeOff();
        else TakeArmourOff();
        costumeId = newCostumeId;
        Place(Wear, Config.LoadBundleAsset<SceneObject>("costume", newCostumeId.ToString()), 0);
    }

    void TakeArmourOff()
    {
        for (int slot = Helmet; slot <= Boots; slot++)
        {
            RemoveEquipment(slot);
            if (DressOf(slot).Part != null) DressOf(slot).Part.Active = false;
        }
        parts.RemoveAll(p => p.SlotNo is >= Helmet and <= Boots);
    }

    void TakeCostumeOff()
    {
        RemoveEquipment(Wear);
        if (DressOf(Wear).Part != null) DressOf(Wear).Part.Destroy();
    }

    /// <summary>The caller puts the armour on again.</summary>
    public void RemoveCostume()
    {
        costumeId = 0;
        TakeCostumeOff();
    }

    /// <summary>Shows the folded mount on the hero's back, or takes it off in flight.</summary>
    /// <param name="tierId">-1 for the one that the hero has.</param>
    /// <returns>whether the hero has a mount.</returns>
    public bool SetBroom(bool isFlying, int tierId)
    {
        if (broom != null) broom.Kill();
        broom = null;
        if (tierId != -1) mountTierId = tierId;
        if (mountTierId == 0) return false;
        if (isFlying || broomPlace == null) return true;
        var template = App.Resources?.Load<SceneObject>($"Mount/Mount_Tier{mountTierId:00}");
        if (template == null) return true;

        var mount = template.Copy(broomPlace);
        // It hangs nose up, its underside against the back. A mount's body floats this high over its origin.
        const float Hover = 0.86f;
        var size = FoldedSize(mountTierId);
        (mount.LocalPosition, mount.LocalAngles, mount.LocalScale) = (new(0, -0.1f, Hover * size.Y - 0.05f), new(-90, 0, 0), size);
        foreach (var own in mount.GetInChildren<Animator>(hidden: true)) own.Enabled = false;
        SetLayer(mount, Layers.Player);
        broom = mount.Get<CVehicleObject>();
        return true;
    }

    static Vector3 FoldedSize(int tier) => tier switch
    {
        1 or 2 => new(0.45f),
        3 => new(0.5f),
        4 => new(0.55f),
        5 => new(0.6f),
        6 => new(0.65f, 0.55f, 0.55f),
        _ => new(0.7f),
    };

    static void SetLayer(SceneObject o, int layer)
    {
        o.Layer = layer;
        foreach (var child in o.Children) SetLayer(child, layer);
    }
}
