namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>What the fallen hero is told on his return.</summary>
    internal DeadTipLowLevelEntry m_DeadTipLowLevelEntry;
    internal DeadTipHighLevelEntry m_DeadTipHighLevelEntry;

    public void DisplayDeadTip() => NotBuilt();
    public void DisplayDeadTipHightLevelEntry() => NotBuilt();
    public void DisplayDeadTipLowLevelEntry() => NotBuilt();
    public object GetDeadTipLowLevelEntryList() => NotBuilt<object>();
    public object GetHeroLevelDeadTipHighLevelEntryList() => NotBuilt<object>();
    public bool IsDeadTipHightLevelEntryMonsterBook(int nValue) => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryExchange() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntryFreeCacha() => NotBuilt<bool>();
    public void ResetDeadTipHighLevelEntryList() => NotBuilt();
    public void SetDeadTipHighLevelIcon(object sprite, object entry, string sCurrent, string sRecommand) => NotBuilt();
    public void SetDeadTipHighLevelItem(object entry, object equippedHeroGear, object recommandGear, int nValue) => NotBuilt();
    public void SettingDeadTip(bool bExistDeadTipLowLevel, bool bExistDeadTipHighLevel) => NotBuilt();
    public void ShowDeadTipHighLevel() => NotBuilt();
    public void ShowDeadTipLowLevel() => NotBuilt();
    public void ToggleDeadTipHighLevelSlot(bool bUseItem) => NotBuilt();
}
