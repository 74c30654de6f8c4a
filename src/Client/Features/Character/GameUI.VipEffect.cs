/*
 * Plays a level-up effect for two seconds on the second canvas with the VIP level in its text, and
 * reports levels from 1 upwards to the offerwall tracking.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ShowVipLevelUpEffect(int nVip)
    {
        const float seconds = 2;
        var effect = Config.LoadBundleAsset<SceneObject>("gui_vip", "LevelUpEffect").Copy(m_trnfCanvas2);
        (effect.Name, effect.Find<Text>("TextVip").Content) = ("LevelUpEffect", Say("A23_TXT_001", nVip));
        effect.Destroy(seconds);
        if (nVip >= 1) Config.SendOfferwallTracking($"Become VIP{nVip}", mayRepeat: false);
    }
}
