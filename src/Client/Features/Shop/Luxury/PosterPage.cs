namespace Zererizoz.Client;

/// <summary>The banners of the shop's events, one at a time. Their pictures are fetched once.</summary>
public sealed partial class PosterPage : Behaviour
{
    const int MostBanners = 10;

    [Child("Image")] Image picture;
    [Child("Toggles")] Tabs numbers;
    [Child("ButtonPrev")] Button previous;
    [Child("ButtonNext")] Button next;

    Banners[] banners;

    /// <summary>By the device's clock. An end that can't be read has come.</summary>
    public static void DropEnded()
    {
        foreach (var ended in Config.StoreBannersList?.FindAll(HasEnded) ?? [])
        {
            Config.StoreBannersList.Remove(ended);
            Config.PurchaseEventBannerImageList.Remove(ended.BannerId);
        }
    }

    static bool HasEnded(Banners banner)
    {
        if (ServerDate.MomentOf(banner.EndTime) is { } end) return end < Clock.DeviceTime;
        Log.Info("TryParse Fail");
        return true;
    }

    public void Begin()
    {
        banners = [.. Config.StoreBannersList.Take(MostBanners)];
        numbers.Label(banners.Select((_, index) => $"{index + 1}"));
        if (banners.Length == 0) return;
        numbers.Changed.On(this, Show);
        previous.Does(() => Step(-1));
        next.Does(() => Step(1));
        numbers.Show(0);
    }

    void Step(int by) => numbers.Show((numbers.Current + by + banners.Length) % banners.Length);

    void Show(int index) =>
        picture.ShowFetched(Config.PurchaseEventBannerImageList, banners[index].BannerId, banners[index].ImageUrl, () => numbers.Current == index);
}

static class FetchedPictures
{
    /// <summary>Shows a picture of the web, which is kept for the next time. While it is on its way, or if it fails, the one before stays.</summary>
    /// <param name="isStillWanted">when it has come.</param>
    public static void ShowFetched<TKey>(this Image image, Dictionary<TKey, Sprite> kept, TKey key, string url, Func<bool> isStillWanted)
    {
        if (kept.TryGetValue(key, out var known)) image.Sprite = known;
        else Ui.Run(GameUI.LoadPicture(url, fetched =>
        {
            kept.TryAdd(key, fetched);
            if (image != null && isStillWanted()) image.Sprite = fetched;
        }));
    }
}
