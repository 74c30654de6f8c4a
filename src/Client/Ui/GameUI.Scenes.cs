namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public LoadingControl LoadingCtrl { get; private set; }

    public void ClearSoundControllerEvents() => NotBuilt();
    public void EndLoadingDisplay() => NotBuilt();
    public void EndSceneChange() => NotBuilt();
    public void FirstLoadScene(string sSceneName) => NotBuilt();
    public object GetIsChangingScene() => NotBuilt<object>();
    public object GetIsMovvable() => NotBuilt<object>();

    public IEnumerator<Wait> LoadScene(string sSceneName)
    {
        NotBuilt();
        yield break;
    }

    public void LoadSceneWithDataRoutine() => NotBuilt();
    public void LockMovement() => NotBuilt();
    public void MoveScene() => NotBuilt();
    public void NoticeActiveReward() => NotBuilt();
    public void ReleaseMovement() => NotBuilt();
    public void ReleasePreviousSceneData() => NotBuilt();
    public void ReleaseSceneData() => NotBuilt();

    public IEnumerator<Wait> ReloadScene(string sSceneName)
    {
        NotBuilt();
        yield break;
    }

    public void RotateLoadingIcon(object icon, bool showIcon) => NotBuilt();
    public void SavePreviousScene(string sSceneName) => NotBuilt();
    public void SetLoading(bool isActive, bool showIcon) => NotBuilt();
    public void SetLoadingProgressValue(float value) => NotBuilt();
    public void StartLoadScene() => NotBuilt();
    public void StartLoadingDisplay() => NotBuilt();
    public void StartLoadingDisplayWhile(float fTime) => NotBuilt();
}
