namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void CounterAttackTraceTargetSetting() => NotBuilt();
}
