namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public IEnumerator<Wait> CheckContentsNotice() => NotBuiltSteps();
    public float GetPlayTime() => NotBuilt<float>();
    public void InitPingData() => NotBuilt();
    public void SendGetTime() => NotBuilt();
    public void SendLog(string sScnNm, int nStep) => NotBuilt();
    public void SendPingLogAdd(int nMax, int nMin, float fAvg) => NotBuilt();
    public void StartSendLog(string sScnNm, int nStep) => NotBuilt();
    public IEnumerator<Wait> StartTimer() => NotBuiltSteps();
    public void StatusLogging() => NotBuilt();
    public IEnumerator<Wait> StatusLoggingRoutine() => NotBuiltSteps();
    public void StatusLoggingNACommand_Finished(object e) => NotBuilt();
}
