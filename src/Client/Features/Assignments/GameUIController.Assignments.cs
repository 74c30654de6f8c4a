namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseLastTaskInfo(LastTaskInfoResponseBody response) => NotBuilt();
    public void SendLastTaskInfo() => NotBuilt();
    public void SendLastTaskRewardGoldAccomplished(int nEntryId) => NotBuilt();
}
