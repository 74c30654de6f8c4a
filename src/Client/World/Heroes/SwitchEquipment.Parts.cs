using System.Numerics;

namespace Zererizoz.Client;

// Parts: a slot's gear is loaded, placed and copied onto the model's bones.
public sealed partial class SwitchEquipment
{
    int partsToCome;

    /// <summary>Something that he wears is still being read.</summary>
    public bool IsDressing => partsToCome > 0;

    /// <summary>Puts gear on a slot; 0 is the slot's plain part. What was asked for last is what is seen, however long each takes to load.</summary>
    public void ChangeEquipment(int slotId, int gearId, int enchantLevel)
    {
        if (slotId == Weapon) HoldWeapon(WeaponIndexOf(gearId));
        if (slotId < Weapon || gearId is >= 15000 and <= 15999) return;
        if (gearId == 0 && slotId is > Weapon and < Hat) gearId = slotId == 12 ? 15000 : slotId * 1000;
        Run(StartLoadBundleAssetAsync(slotId, gearId, enchantLevel));
    }

    /// <summary>Which hands a weapon needs, as the animator counts: 0 is a class's own kind, 1 its second, 2 its third.</summary>
    internal static int WeaponIndexOf(int gearId) =>
        gearId is >= 4000 and <= 4999 && gearId % 1000 >= 9 ? 2 : gearId != 0 && gearId / 1000 % 2 == 0 ? 1 : 0;

    void HoldWeapon(int index)
    {
        bool isFirst = index != 0 && DressOf(Weapon).Part == null;
        if (isFirst || index != weaponIndex)
        {
            if (animator != null)
            {
                animator.Set("weapon", index);
                if (!isFirst)
                {
                    animator.Set("weaponidx", weaponIndex);
                    animator.Set("change", true);
                }
            }
            weaponIndex = index;
        }
        if (player != null) player.WeaponIndex = weaponIndex;
    }

    IEnumerator<Wait> StartLoadBundleAssetAsync(int slot, int gearId, int enchantLevel)
    {
        int request = ++DressOf(slot).Request;
        if (Config.GetAssetBundleFromDic($"equip_{baseClass}") is not { } bundle) yield break;
        var load = bundle.LoadLater<SceneObject>(gearId.ToString());
        partsToCome++;
        yield return load;
        partsToCome--;
        if (request == DressOf(slot).Request) SetEquipment(load.Asset, slot, gearId, enchantLevel);
    }

    void SetEquipment(SceneObject part, int slot, int gearId, int enchantLevel)
    {
        if (costumeId != 0 && slot is not (Weapon or Shield)) return;
        if (parts.RemoveAll(p => p.SlotNo == slot) > 0) RemoveEquipment(slot);
        parts.Add(new(slot, gearId, enchantLevel));
        switch (slot)
        {
            case >= Weapon and <= Boots: Place(slot, part, enchantLevel); break;
            case Hat: Cover(slot, gearId, enchantLevel, Helmet); break;
            case Wear: Cover(slot, gearId, enchantLevel, Suit, Gauntlet, Boots); break;
        }
    }

    void Place(int slot, SceneObject template, int enchantLevel)
    {
        var dress = DressOf(slot);
        if (dress.Part != null) dress.Part.Destroy();
        if (template != null) dress.Part = template.Copy(Object.Position, Quaternion.Identity, body);
        AddEquipment(slot, enchantLevel);
    }

    /// <summary>Hats and costume parts stand in for armour, which comes back when they are taken off.</summary>
    void Cover(int slot, int gearId, int enchantLevel, params int[] covered)
    {
        bool isOn = gearId != 0;
        if (!isOn && DressOf(slot).Part != null) DressOf(slot).Part.Destroy();
        foreach (int below in covered)
        {
            if (isOn) RemoveEquipment(below);
            if (DressOf(below).Part != null) DressOf(below).Part.Active = !isOn;
            if (!isOn) AddEquipment(below, 0);
        }
        if (isOn) Place(slot, App.Resources?.Load<SceneObject>($"Costume/{baseClass}/{gearId}"), enchantLevel);
    }

    /// <summary>Draws the slot's part on the model's own bones instead of where it lies.</summary>
    void AddEquipment(int slot, int enchantLevel)
    {
        var dress = DressOf(slot);
        var source = dress.Part == null ? null : dress.Part.GetInChildren<ModelPart>(hidden: true).FirstOrDefault();
        if (source == null)
        {
            SetEquipmentMaterial(slot, 0); // the light of what was there goes, too
            return;
        }
        if (dress.Mesh != null) dress.Mesh.Destroy();
        dress.Mesh = FitToBody(source);
        dress.Part.Active = false;
        if (slot == Weapon) dress.Mesh.Active = showsWeapon;
        if (slot == Shield) dress.Mesh.Active = showsShield;
        SetEquipmentMaterial(slot, enchantLevel);
    }

    SceneObject FitToBody(ModelPart source)
    {
        var copy = new SceneObject(source.Name, body) { Layer = layer };
        var mesh = copy.Add<ModelPart>();
        mesh.TakeOver(source);
        mesh.BindBones(player != null && player.Body != null ? player.Body : Object);
        copy.Position = source.Position;
        return copy;
    }

    void RemoveEquipment(int slot)
    {
        var dress = DressOf(slot);
        if (dress.Mesh != null) dress.Mesh.Destroy();
        dress.Mesh = null;
        if (dress.Part != null) dress.Part.Active = true;
    }
}
