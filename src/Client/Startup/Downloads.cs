namespace Zererizoz.Client;

/// <summary>A picture in one language that is downloaded when its version is new.</summary>
public sealed record ImageResource(int LanguageId, int ImageId, string ImageUrl, int Version);

/// <summary>A picture that is shown for a time.</summary>
public sealed record Banners(
    string BannerId, string StartTime, string EndTime, int SortNo, int MaxRepetitionCount, int DailyRepetitionCount, string ImageUrl)
{
    /// <summary>Those whose time has come, in their order. One that doesn't say when it begins counts as begun.</summary>
    public static List<Banners> Begun(IEnumerable<Banners> banners) =>
        [.. banners.Where(HasBegun).OrderBy(banner => banner.SortNo).ThenBy(banner => banner.StartTime, StringComparer.Ordinal)];

    static bool HasBegun(Banners banner) => ServerDate.MomentOf(banner.StartTime) is not { } start || start <= Clock.DeviceTime;
}

/// <summary>A point in the game whose passing is reported, with its ids on this platform and on all.</summary>
public sealed record TrackingLocation(string LocationId, string TrackingId, string CommonTrackingId, bool MultipleCalling);
