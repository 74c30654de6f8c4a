namespace Zererizoz.Client;

/// <summary>Tells of the missions that begin soon.</summary>
public sealed partial class FlightMissionControl : Behaviour;
