namespace Zererizoz.Client;

/// <summary>The opponent in the field of honor: another player's hero, fought by this client.</summary>
public partial class CPvpUserObject : CPlayerObject
{
    public bool m_bAttack;

    public bool Attack { get => m_bAttack; set => NotBuilt(); }
    public SceneObject Target => NotBuilt<SceneObject>();
    public int TargetInstanceId => NotBuilt<int>();

    public HeroSkill RandomSkill() => NotBuilt<HeroSkill>();
    public void SkillSequence() => NotBuilt();
}
