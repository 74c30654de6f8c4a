namespace Zererizoz.Client;

/// <summary>A picture in one language that is downloaded when its version is new.</summary>
public sealed record ImageResource(int LanguageId, int ImageId, string ImageUrl, int Version);

/// <summary>A picture that is shown in the start scene for a time.</summary>
public sealed record Banners(
    string BannerId, string StartTime, string EndTime, int SortNo, int MaxRepetitionCount, int DailyRepetitionCount, string ImageUrl);

/// <summary>A point in the game whose passing is reported, with its ids on this platform and on all.</summary>
public sealed record TrackingLocation(string LocationId, string TrackingId, string CommonTrackingId, bool MultipleCalling);
