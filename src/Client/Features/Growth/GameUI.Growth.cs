namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseGetWayPopup() => NotBuilt();
    public void CloseGrowthPopup(bool bCamAct) => NotBuilt();
    public object GetWayPopup(object shortage) => NotBuilt<object>();
    public void OnCloseGrowthPopup() => NotBuilt();
    public void OpenGetWayPopup(ShortageItem shortage, Action closeCaller) => NotBuiltWindow();
    public void OpenGrowthPopup() => NotBuiltWindow();
    public void ShortCutRefineryEvent(int nIdx) => NotBuilt();
}
