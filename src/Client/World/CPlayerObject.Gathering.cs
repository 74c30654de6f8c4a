namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public readonly Signal<bool> OnChangeCollectState = new();

    public bool IsCollecting { get => NotBuilt<bool>(); set => NotBuilt(); }
    void SetUpCollector() => NotBuilt();
}
