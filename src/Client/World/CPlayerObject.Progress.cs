namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void LevelChange(int nLevel, int nMaxHp) => NotBuilt();
    public void PlayLevelUpEffect() => NotBuilt();
    public void UpdateHud() => NotBuilt();
}
