namespace Zererizoz.Client;

/// <summary>A bead of a kind, rank and level. Beads in sockets raise one attribute each.</summary>
public partial class BeadLevel(WPDBeadLevel row)
{
    public int BeadId { get; } = row.beadId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int BeadRankId { get; } = row.beadRankId;
    public int Level { get; } = row.level;
    public int Exp { get; } = row.exp; // for the bead that consumes it
    public int Grade { get; } = row.grade; // colour of its frame
    public int RequiredExp { get; } = row.requiredExp; // for the next level
    public int AttrId { get; } = row.attrId;
    public float Value { get; } = (float)row.value;

    /// <summary>Amplifying beads have none.</summary>
    public float BattlePower =>
        AttributeId.IsAmplifier(AttrId) && AttrId != AttributeId.MpAmp ? 0 : MathF.Floor(Value * Config.GetAttrWeightingFactor(AttrId));
}

/// <summary>What making beads costs; each success leads to a dearer step.</summary>
public partial class BeadMakeStep(WPDBeadMakeStep row) : IRecord
{
    public int StepId { get; } = row.stepId;
    public int Make1xBeadPowder { get; } = row.make1xBeadPowder;
    public int Make10xBeadPowder { get; } = row.make10xBeadPowder;
    int IRecord.Id => StepId;
}

/// <summary>What opening a socket early costs.</summary>
public partial class BeadSocketExtendRecipe(WPDBeadSocketExtendRecipe row) : IRecord
{
    public int SocketId { get; } = row.socketId; // from 1
    public int UnOwnDia { get; } = row.unOwnDia;
    int IRecord.Id => SocketId;
}
