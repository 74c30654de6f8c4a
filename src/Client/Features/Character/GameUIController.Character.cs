namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseAcquireConstellation(AcquireConstellationResponseBody body) => NotBuilt();
    public void ResponseAcquireConstellationStep(AcquireConstellationStepResponseBody body) => NotBuilt();
    public void ResponseAcquireTradition(AcquireTraditionResponseBody body) => NotBuilt();
    public void ResponseEquipSkill(EquipSkillResponseBody body) => NotBuilt();
    public void ResponseLevelUpSkill(LevelUpSkillResponseBody body) => NotBuilt();
    public void SendAcquireConstellation(int nConstelId, int nStep, int nCycle, int nEntryId) => NotBuilt();
    public void SendAcquireConstellationStep(int nConstelId, int nStep) => NotBuilt();
    public void SendAcquireTradition() => NotBuilt();
    public void SendEquipSkill(int nSlotId, int nSkillId) => NotBuilt();
    public void SendLevelUpSkill(int nSkillId) => NotBuilt();
}
