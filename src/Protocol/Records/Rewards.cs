/*
 * Carries one reward, either gear or items: the Kind numbers on the two sealed classes tell a
 * reader which one to expect under the common base.
 */
namespace Zererizoz.Protocol;

/// <summary>Something given to the hero.</summary>
[KindTagged]
public abstract partial class PDReward : PDPacketData
{
    public const int kType_Gear = 1;
    public const int kType_Item = 2;

    public bool owned;
}

[Kind(kType_Gear)]
public sealed partial class PDGearReward : PDReward
{
    /// <summary>
    /// Nullable, so check it before use: a reward of gear may come without the id of an actual
    /// piece.
    /// </summary>
    public Guid? accountHeroGearId;
    public int gearId;
    public int grade;
}

[Kind(kType_Item)]
public sealed partial class PDItemReward : PDReward
{
    public int itemId;
    public int count;
}
