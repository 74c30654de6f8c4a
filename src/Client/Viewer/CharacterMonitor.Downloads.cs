namespace Zererizoz.Client;

// The asset bundles, one after another. A failure begins a new pass over those that are still missing.
public sealed partial class CharacterMonitor
{
    const int MostRetries = 1000;

    /// <summary>How many bundles the cache lacked when this pass began.</summary>
    int missingFiles;

    /// <summary>Failures in a row.</summary>
    int retries;

    public void GetAssetBundleList() => controller.GetGameAssetBundleList();

    public void StartDownloadBundles()
    {
        LogDebug($"StartDownloadBundles :: {this}");
        Run(CheckVersion);
    }

    IEnumerator<Wait> CheckVersion()
    {
        yield return Wait.Until(static () => Config.SystemSettingList.ContainsKey("assetBundleUrl"));
        LogDebug("CheckVersion");
        missingFiles = 0;
        LogDebug($"AssetBundle URL = {Config.SystemSettingList["assetBundleUrl"]}");
        foreach (var (url, version) in Config.VersionList.Select(Config.GetAssetBundleAddress))
        {
            if (!App.Bundles.IsCached(url, version)) missingFiles++;
            yield return Wait.Frame;
        }
        Run(DownloadAssets);
    }

    IEnumerator<Wait> DownloadAssets()
    {
        var bundles = App.Bundles;
        int downloads = 0;
        LogDebug("DownloadAssets()");
        while (!bundles.IsReady) yield return Wait.Frame;

        foreach (var (url, version) in Config.VersionList.Select(Config.GetAssetBundleAddress))
        {
            if (Config.GetAssetBundle(url, version) != null) continue;
            if (bundles.IsCached(url, version)) bundles.MarkUsed(url, version);
            else LogDebug(Say("A01_TXT_037", ++downloads, missingFiles));

            var request = bundles.Request(url, version);
            yield return request;
            if (request.Error != null)
            {
                LogError($"m_www.errorm_www.error : {request.Error}:{Clock.RealNow.ToText()}");
                yield return Wait.Seconds(0.2f);
                if (++retries <= MostRetries) Run(CheckVersion);
                yield break;
            }
            Config.AssetBundleRefList[(url, version)] = request.Bundle;
            retries = 0;
        }
        yield return Wait.Frame;
        GoOnAfterDownload();
    }

    void GoOnAfterDownload()
    {
        LogDebug("에셋 번들 로드 성공!");
        controller.GameServerLogin();
    }
}
