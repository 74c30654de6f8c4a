/*
 * Describes the training ground, its start and time limits, and the price of additional entries.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDActualTraining : WPDPacketData
{
    public int requiredMainQuestId;
    public int availableTime; // seconds
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public int additionalAvailableTime; // seconds
    public int locationId;
    public bool pkEnabled;
}

/// <summary>The price of entering once more.</summary>
public sealed partial class WPDActualTrainingAdditionalEnter : WPDPacketData
{
    /// <summary>
    /// The price is looked up by this number, not calculated, so turns may differ freely in price.
    /// </summary>
    public int turn; // which additional entry
    public int unOwnDia;
}
