namespace Zererizoz.Client;

// Short messages, and the sounds of the interface.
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
}
