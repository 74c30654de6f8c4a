namespace Zererizoz.Client;

/// <summary>How far a hero has gone in killing others.</summary>
public partial class ChaoticStep(WPDChaoticStep row) : IRecord
{
    public int ChaoticStepId { get; } = row.chaoticStepId;
    public int RequiredPkPoint { get; } = row.requiredPkPoint;
    public float Factor { get; } = (float)row.factor;
    public int PkPoint { get; } = row.pkPoint;
    public bool Punishable { get; } = row.punishable;
    public string ColorCode { get; } = row.colorCode; // of the names of heroes at this step
    int IRecord.Id => ChaoticStepId;
}
