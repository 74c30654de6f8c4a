namespace Zererizoz.Client;

// What is downloaded after signing in: the asset bundles.
public sealed partial class IntroController
{
    /// <summary>Failures in a row until the player is asked. A train comes out of its tunnel before.</summary>
    const int MostFailures = 1000;

    IEnumerator<Wait> GetGameAssetBundleList()
    {
        var list = Sent(new GameAssetBundlesASCommand());
        yield return list;
        if (NeedsRetry(list)) yield break;
        Config.VersionList = list.Response.AssetBundleList;
        if (Config.PlatformID == EnPlatformID.ONESTORE && !Config.MarketMoneyTypeServerSetting)
        {
            view.ShowUseGradeScreen();
            yield return Wait.Seconds(3);
        }
        view.Loding_Open();
        view.ShowLoading(Config.Dic["A01_TXT_075"], 0);
        Begin(DownloadAssets());
    }

    /// <summary>What is kept on the disk opens at once, the rest is downloaded one after another.</summary>
    IEnumerator<Wait> DownloadAssets()
    {
        var bundles = App.Current.Bundles;
        (bundles.Expiry, bundles.SizeLimit) = (TimeSpan.FromDays(15), 1 << 30);
        yield return Wait.Until(() => bundles.IsReady);

        Config.SendTrackEvent("Start_Downloading_Resources");
        var wanted = Config.VersionList.Select(Config.GetAssetBundleAddress).Distinct().Where(b => Config.GetAssetBundle(b.Url, b.Version) == null).ToList();
        var kept = wanted.Where(b => bundles.IsCached(b.Url, b.Version)).Select(b => bundles.Request(b.Url, b.Version)).ToList();
        foreach (var (i, request) in kept.Index())
        {
            view.ShowLoading(Config.Dic["A01_TXT_075"], (float)i / kept.Count);
            if (!request.IsDone) yield return request;
        }
        foreach (var request in kept.Where(request => request.Bundle != null)) Keep(request);

        var missing = wanted.Where(b => Config.GetAssetBundle(b.Url, b.Version) == null).ToList();
        for (int i = 0, failures = 0; i < missing.Count;)
        {
            var request = bundles.Request(missing[i].Url, missing[i].Version);
            string title = Say("A01_TXT_037", i + 1, missing.Count);
            while (!request.IsDone)
            {
                view.ShowLoading(title, (i + request.Progress) / missing.Count);
                yield return Wait.Frame;
            }
            if (request.Error == null)
            {
                Keep(request);
                (i, failures) = (i + 1, 0);
                continue;
            }
            Log.Error($"{request.Url} :: {request.Version} :: request.error : {request.Error}");
            Config.SendLogRirarovev($"AssetBundle Download Error : {request.Error}");
            if (++failures > MostFailures)
            {
                view.ReTry($"{Config.Dic["A01_TXT_080"]}\n{request.Error}");
                yield break;
            }
            yield return Wait.Seconds(0.2f);
        }
        Config.SendTrackEvent("Complete_Downloading_Resources");
        Begin(LoadResources(hasDownloaded: missing.Count > 0));
    }

    static void Keep(BundleRequest request) => Config.AssetBundleRefList[(request.Url, request.Version)] = request.Bundle;

    /// <summary>
    /// Pools and models are made. After a download the bar takes its time, so that the banners can be read; otherwise it moves
    /// only with the work.
    /// </summary>
    IEnumerator<Wait> LoadResources(bool hasDownloaded)
    {
        const float poolsAt = 0.3f, seconds = 2.8f;
        string title = Config.Dic["A01_TXT_036"];
        float filled = 0;
        foreach (float stop in new[] { poolsAt, 0.8f, 1 })
        {
            while (filled < stop)
            {
                view.ShowLoading(title, filled);
                yield return Wait.Frame;
                filled = hasDownloaded ? Math.Min(filled + Clock.FrameLength / seconds, stop) : stop;
            }
            if (stop == poolsAt) PreloadPools();
        }
        view.ShowLoading(title, 1);
        view.FinishLoading();
        if (hasDownloaded) yield return Wait.Seconds(1.5f);
        Config.SendTrackEvent("Complete_Caching_Resources");
        Begin(GetNoticeList());
        OpenGameStart();
    }

    /// <summary>It goes on while the player is at the heroes or in play already.</summary>
    static void PreloadPools()
    {
        if (ResourceContainer.Instance != null) return;
        var container = new SceneObject(nameof(ResourceContainer)).Add<ResourceContainer>();
        container.BundleLoadTagList.AddRange(new("effect_1", 1), new("effect_2", 1), new("effect_3", 1), new("effect_common", 1), new("effect_mon", 1));
        container.ResourcesLoadTagList.Add(new("DropItem", 2));
        var pools = container.ObjectPoolManager;
        foreach (var (bundle, count) in container.BundleLoadTagList) container.Run(pools.AddObjectPoolByAssetBundleAsync(bundle, count));
        foreach (var (folder, count) in container.ResourcesLoadTagList) pools.AddObjectPoolByResources(folder, count);
    }

    /// <summary>With the publisher's accounts its SDK has a page of news.</summary>
    IEnumerator<Wait> GetNoticeList()
    {
        var notices = Sent(new NoticesASCommand());
        yield return notices;
        if (HasFailed(notices))
        {
            if (notices.Result == CommandResult.WebError) view.Alert(Config.Dic["A01_TXT_080"], Config.Dic["A01_BTN_019"], App.Current.Quit);
            yield break;
        }
        if (Config.ServiceMode != EnServiceMode.Rirarovev) yield break;
        var page = Sent(new OpenIntroNACommand());
        yield return page;
        if (page.IsOK) NeedsRetry(page);
        else Log.Error(page.Trace());
    }
}
