namespace Zererizoz.Client;

// Short messages, sounds of the interface, and what flies over the heads.
public sealed partial class GameUI
{
    /// <summary>Tells in the middle of the screen why something can't be done.</summary>
    void Refuse(string key) => OnDisplayMessage(Config.Dic[key]);

    public void ClearToastQueue(ToastPosition position) => m_toastCtrl.ClearToastQueue(position);

    public IEnumerator<Wait> DisplayToastMessageWithDelay(string sMsg)
    {
        yield return Wait.Seconds(2);
        OnDisplayMessage(sMsg);
    }

    public void PlaySound(string sDv)
    {
        if (!IsSceneChanging && App.Preferences.GetInt(PreferenceKeys.SfxSoundId, 1) != 0) SoundController.Instance.PlayGUISound(sDv);
    }

    public void PlayButtonSound() => PlaySound("BTN");

    /// <summary>Combat texts go back to their pools, plates are gone with their heroes.</summary>
    public void ClearAllHUDs()
    {
        foreach (var plate in m_trnfPanelHUD.Children)
            if (m_gameUIObjectPool.ContainsKey(plate.Name)) m_gameUIObjectPool.PushObject(plate.Name, plate);
            else plate.Destroy();
    }
}
