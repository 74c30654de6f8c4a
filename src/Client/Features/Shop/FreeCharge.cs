namespace Zererizoz.Client;

/// <summary>A service where the player earns diamonds without paying.</summary>
public sealed record FreeCharge(int ServiceId, string NameKey, string ImageUrl);
