using System.Numerics;

namespace Zererizoz.Client;

// What goes on shining on a hero: enchanted weapons, armour, casts and the auras of his buffs.
public partial class CPlayerObject
{
    static string KeyOf(string effectName, bool isSecond) => isSecond ? $"{effectName}_1" : effectName;

    /// <summary>Begins or ends an effect. Each runs once, or twice with a second one.</summary>
    /// <param name="parent">whom it goes along with; the hero if there is none.</param>
    /// <param name="isParentPos">whether it begins there, or at the hero's feet.</param>
    public void PlayDurationEffect(string effectName, SceneObject parent, bool isPlay, bool isParentPos, Vector3? position, Vector3? rotation, bool isSecond)
    {
        string key = KeyOf(effectName, isSecond);
        if (!isPlay)
        {
            if (LastingEffects.Remove(key, out var running)) GiveBack(running);
            return;
        }
        if (LastingEffects.ContainsKey(key)) return;
        var place = isParentPos && parent != null ? parent : Object;
        var effect = PlayCommonEffect(effectName, place.Position, place.Rotation, 0);
        if (effect == null) return;
        LastingEffects.Add(key, effect);
        effect.SetParent(parent == null ? Object : parent);
        if (position is { } offset)
        {
            if (parent == null) effect.Position = Position + offset;
            else effect.LocalPosition = offset;
        }
        if (rotation is { } angles) effect.Turn(angles);
    }

    public void StopDurationEffect(string effectName, bool isSecond) => PlayDurationEffect(effectName, null, false, false, null, null, isSecond);

    /// <summary>Effects know their pool by their name.</summary>
    static void GiveBack(SceneObject effect)
    {
        if (effect == null) return;
        if (InGameController.Inst is { } scene && scene.View != null) scene.View.PushObjectInPool(effect.Name, effect);
        else effect.Destroy();
    }

    public void PlayUpperEffect() => PlayDurationEffect("mzorel_UpperFX", Dresser.UpperSpine, true, true, null, null, false);

    // --- Enchanted weapons ---

    /// <summary>Lets a weapon or a shield shine as its enchant level deserves.</summary>
    /// <returns>none if it doesn't shine.</returns>
    public SceneObject PlayWeaponEnchantEffect(int slotId, int enchantLevel)
    {
        const int weaponSlot = (int)EnGearSlot.Weapon, shieldSlot = (int)EnGearSlot.Shield, shines = 11;
        int weapon = SwitchEquipment.WeaponIndexOf(Dresser.GetGearid(slotId));
        var (kind, isLeft, position, angles) = SwitchEquipment.EnchantEffectOf(slotId, BaseClass, weapon);
        bool needsBothHands = (BaseClass, weapon) is (1, 1) or (2, 0) or (2, 1) or (3, 1);
        if (slotId == weaponSlot)
        {
            StopDurationEffect(WeaponShine, false);
            StopDurationEffect(WeaponShine, true);
        }
        if (slotId == shieldSlot || needsBothHands) StopDurationEffect(ShieldShine, false);

        string name = $"wfx_{kind}_{(enchantLevel < shines ? enchantLevel : SwitchEquipment.LookLevelOf(enchantLevel))}";
        if (enchantLevel >= shines)
        {
            PlayDurationEffect(name, isLeft ? Dresser.LeftHand : Dresser.RightHand, true, true, position, angles, false);
            if (kind == "yoyo") PlayDurationEffect(name, Dresser.LeftHand, true, true, position, angles, true);
        }
        if (slotId == weaponSlot) WeaponShine = name;
        else ShieldShine = name;
        return LastingEffects.GetValueOrDefault(name);
    }

    // --- Auras of the strongest buffs ---

    /// <summary>Called by the movement that casts the buff, and for heroes who come into sight with one.</summary>
    public void SkillDurationEffectEvent(int skillId)
    {
        string aura = skillId switch { 102 => "RageAura", 202 => "ArmorAura", 302 => "HandGlow", _ => null };
        if (aura == null || Config.HeroSkillList.Find(skillId)?.AbnormalState is not { } state) return;
        Log.Info($"abnormalState.Duration ::: {state.Duration.ToText()}");
        BuffEffectPosition = skillId switch { 102 => Dresser.UpperSpine, 202 => Object, _ => Dresser.LeftHand };
        if (skillId == 302) ShowAura(ref SecondBuffAura, aura, Dresser.RightHand, state.Duration);
        ShowAura(ref BuffAura, aura, BuffEffectPosition, state.Duration);
    }

    void ShowAura(ref SceneObject shown, string aura, SceneObject place, float seconds)
    {
        EndAura(ref shown);
        shown = PlayCommonEffect($"mzorel_buff_{aura}", place.Position, Quaternion.Identity, seconds);
        if (shown != null) shown.SetParent(place);
    }

    /// <summary>One whose time was over may already shine on somebody else.</summary>
    void EndAura(ref SceneObject shown)
    {
        if (shown != null && shown.GetInParents<CPlayerObject>() == this) GiveBack(shown);
        shown = null;
    }

    /// <summary>Whoever sits on a mount has no room for them.</summary>
    public void SetVisibleDurationEffect(bool isVisible)
    {
        if (BuffAura != null) BuffAura.Active = isVisible;
        if (SecondBuffAura != null) SecondBuffAura.Active = isVisible;
    }
}
