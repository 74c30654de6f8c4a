namespace Zererizoz.Client;

// Pictures that don't come in bundles, each in the version and the language that the server lists.
public sealed partial class IntroController
{
    const int MostAttempts = 3;

    IEnumerator<Wait> GetImageResourcesList()
    {
        var list = Sent(new ImageResourcesASCommand { LanguageId = Config.LanguageId });
        yield return list;
        if (!NeedsRetry(list)) Begin(DownloadImage([.. Config.ImageResourceList.Where(IsMissing)]));
    }

    static bool IsMissing(ImageResource image) =>
        Preferences.GetInt(VersionKey(image), int.MinValue) != image.Version || !File.Exists(PathOf(image));

    static string VersionKey(ImageResource image) => $"{PreferenceKeys.ImageResource}{image.ImageId}";

    /// <summary>In the folder of the player's language, whatever the server calls the picture.</summary>
    static string PathOf(ImageResource image)
    {
        string name = image.ImageUrl[(image.ImageUrl.LastIndexOfAny(['/', '\\']) + 1)..];
        name = string.Concat(name.Split(Path.GetInvalidFileNameChars())).TrimStart('.');
        return Path.Combine(ImageFolder, name == "" ? $"{image.ImageId}.png" : name);
    }

    static string ImageFolder => $"{App.Current.DataFolder}{ConfigStore.ImageResourceDirectory}/{Config.Language}";

    IEnumerator<Wait> DownloadImage(List<ImageResource> missing)
    {
        for (int i = 0, attempts = 0; i < missing.Count;)
        {
            view.ShowImageDownloadProgress(i, missing.Count);
            var request = App.Current.Web.Get(missing[i].ImageUrl);
            yield return request;
            if (request.Error == null)
            {
                DownloadSuccess(missing[i], request.Data);
                (i, attempts) = (i + 1, 0);
            }
            else if (++attempts < MostAttempts) yield return Wait.Seconds(0.5f);
            else
            {
                Log.Error($"{request.Url}: {request.Error}");
                view.ReTry(request.Error);
                yield break;
            }
        }
        if (missing.Count > 0) view.ShowImageDownloadProgress(missing.Count, missing.Count);
        Begin(GameServerLogin());
    }

    /// <summary>A picture that can't be kept is missing where it is shown, and fetched again next time.</summary>
    static void DownloadSuccess(ImageResource image, byte[] data)
    {
        try
        {
            if (PictureFile.Read(data) is not { } picture) throw new InvalidDataException("it is no picture");
            Directory.CreateDirectory(ImageFolder);
            File.WriteAllBytes(PathOf(image), PictureFile.ToPng(picture));
            Preferences.Set(VersionKey(image), image.Version);
            Preferences.Save();
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The picture {image.ImageUrl} can't be kept: {e.Message}");
        }
    }

    // --- Called by name only ---

    public void DownloadFinished() => Begin(GameServerLogin());
}
