/*
 * Offers a signal for changes of collecting, beside methods and a property that go to NotBuilt.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    /// <summary>
    /// Made with the object and never replaced, so a listener can attach at any time.
    /// </summary>
    public readonly Signal<bool> OnChangeCollectState = new();

    /// <summary>
    /// Has no field behind it: a value that is set is not kept here.
    /// </summary>
    public bool IsCollecting { get => NotBuilt<bool>(); set => NotBuilt(); }
    void SetUpCollector() => NotBuilt();
    public void AwakeCollect() => NotBuilt();
    public void SleepCollect() => NotBuilt();
    public void UserStartCollectSmoke() => NotBuilt();
    public void UserStopCollectSmoke() => NotBuilt();
    public void UserCompleteCollectSmoke() => NotBuilt();
}
