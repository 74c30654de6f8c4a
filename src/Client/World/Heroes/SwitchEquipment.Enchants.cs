using System.Numerics;

namespace Zererizoz.Client;

// The look of enchant levels: materials, glowing weapons, and the light around a hero in the best armour.
public sealed partial class SwitchEquipment
{
    const string UpperEffect = "mzorel_UpperFX";

    static readonly int[] LookLevels = [0, 7, 9, 11, 13, 15];

    internal static int LookLevelOf(int enchantLevel) => LookLevels.LastOrDefault(l => l <= enchantLevel, enchantLevel);

    /// <summary>Shows another enchant level of a worn part. The look changes where an odd threshold is crossed.</summary>
    public void SetEquipmentMaterial(int slot, int enchantLevel)
    {
        if (costumeId != 0 && slot is not (Weapon or Shield)) return;
        if (slot == Suit && enchantLevel != 15) RemoveUpperEffect();
        if (slot is Weapon or Shield) PlayWeaponEnchantEffect(slot, enchantLevel);
        if (slot is < Weapon or > Boots || FindPart(slot) is not { } part) return;

        int before = part.EnchantLevel;
        if (before < 7 && enchantLevel < 7) return;
        if (enchantLevel > before && enchantLevel % 2 == 0 || enchantLevel < before && enchantLevel % 2 != 0) return;
        part.EnchantLevel = enchantLevel;

        int level = LookLevelOf(enchantLevel);
        var mesh = DressOf(slot).Mesh;
        if (mesh != null && GetEquipmentMaterial(slot, part.GearId, level) is { } look) mesh.Get<ModelPart>().Material = look;
        if (slot == Suit && level == 15) ShowUpperEffect();
    }

    Material GetEquipmentMaterial(int slot, int gearId, int level)
    {
        string family = slot switch { Weapon => "weapon", Shield => "shield", _ => "armor" };
        bool isSecondLine = slot == Weapon && gearId % 1000 > 7 || slot == Shield && gearId % 1000 > 16;
        return Config.LoadBundleAsset<Material>($"effect_{baseClass}", $"{family}{level}{(isSecondLine ? "_2" : "")}");
    }

    void RemoveUpperEffect()
    {
        if (player != null) player.StopDurationEffect(UpperEffect, false);
        else if (upperAnchor != null) upperAnchor.DestroyChildren();
    }

    void ShowUpperEffect()
    {
        if (player != null) player.PlayUpperEffect();
        else if (upperAnchor != null && upperAnchor.Children.All(child => child == null)) PutEffect(UpperEffect, upperAnchor, default, default);
    }

    void PlayWeaponEnchantEffect(int slot, int enchantLevel)
    {
        if (player != null)
        {
            player.PlayWeaponEnchantEffect(slot, enchantLevel);
            return;
        }
        int weapon = WeaponIndexOf(GetGearid(slot));
        if (slot != Shield && rightHand != null) rightHand.DestroyChildren();
        bool needsLeftHand = slot == Shield || (baseClass, weapon) is (1, 1) or (2, 0) or (2, 1) or (3, 1);
        if (needsLeftHand && leftHand != null) leftHand.DestroyChildren();
        if (enchantLevel < 11) return;

        var (kind, isLeft, position, angles) = EnchantEffectOf(slot, baseClass, weapon);
        string effect = $"wfx_{kind}_{Math.Min(LookLevelOf(enchantLevel), 15)}";
        PutEffect(effect, isLeft ? leftHand : rightHand, position, angles);
        if (kind == "yoyo") PutEffect(effect, leftHand, position, angles);
    }

    /// <summary>Which light a weapon carries, in which hand, and how it lies along the blade.</summary>
    internal static (string Kind, bool IsLeft, Vector3 Position, Vector3 Angles) EnchantEffectOf(int slot, int heroClass, int weapon) =>
        slot == Shield ? ("shield", true, default, default) : (heroClass, weapon) switch
        {
            (1, 0) => ("swd", false, default, new(90, 0, 0)),
            (2, 1) => ("swd", false, new(0, 0, -0.35f), new(90, 5, 0)),
            (3, 0) => ("swd", false, new(0, 0, -0.2f), new(90, 0, 0)),
            (1, 1) => ("axi", false, default, new(90, 0, 0)),
            (3, 1) => ("axi", false, new(0, 0, -0.45f), new(90, 0, 0)),
            (2, 0) => ("bow", true, default, default),
            (2, 2) => ("yoyo", false, default, default),
            _ => ("", false, default, default),
        };

    static void PutEffect(string name, SceneObject anchor, Vector3 position, Vector3 angles)
    {
        if (anchor == null || !Config.ContainsBundleAsset("effect_common", name)) return;
        var effect = Config.LoadBundleAsset<SceneObject>("effect_common", name).Copy(anchor);
        (effect.LocalPosition, effect.LocalAngles) = (position, angles);
    }
}
