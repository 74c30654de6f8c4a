namespace Zererizoz.Client;

/// <summary>The area of a skill, which finds out whom it hits.</summary>
public partial class CSkillObject : Behaviour
{
    public void Init(int nAttackerId, HeroSkill heroskill, int nSkillIdx, bool bSendType) => NotBuilt();
}
