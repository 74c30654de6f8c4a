namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventPickEventChange(SEBPickEventChangeEventBody body) => NotBuilt();
    public void ResponseArrangePickWarehouse() => NotBuilt();
    public void ResponseLimitedPickEventInfo(LimitedPickEventInfoResponseBody body) => NotBuilt();
    public void ResponseLimitedPickEventPick(LimitedPickEventPickResponseBody body) => NotBuilt();
    public void ResponseLimitedPickEventPickTotally(LimitedPickEventPickTotallyResponseBody body) => NotBuilt();
    public void ResponsePickEventInfo(PickEventInfoResponseBody body) => NotBuilt();
    public void ResponsePickProduct(PickProductResponseBody body, int responseCode) => NotBuilt();
    public void ResponsePickTenProduct(PickTenProductResponseBody body, int responseCode) => NotBuilt();
    public void ResponsePickWarehouseWithdrawItem(PickWarehouseWithdrawItemResponseBody body, object code) => NotBuilt();
    public void SendArrangePickWarehouse() => NotBuilt();
    public void SendLimitedPickEventInfo(int nEventId) => NotBuilt();
    public void SendLimitedPickEventPick(int nEventId) => NotBuilt();
    public void SendLimitedPickEventPickTotally(int nEventId) => NotBuilt();
    public void SendPickEventInfo() => NotBuilt();
    public void SendPickProduct(object pickMethod, int categoryId) => NotBuilt();
    public void SendPickTenProduct(int categoryId) => NotBuilt();
    public void SendPickWarehouseWithdrawItem(int itemCount, int nSlotNo) => NotBuilt();
}
