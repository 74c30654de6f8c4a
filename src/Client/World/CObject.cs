using System.Numerics;

namespace Zererizoz.Client;

public enum PlayerLocation
{
    None, Town, Region, Dungeon, ExpDungeon, GoldDungeon, PartyDungeon, CursedDock, DararTomb, BossAnnihilation, TradeShip,
    RedevevMine, FieldOfHonor, Arena, ActualTraining, AbyssTower, GuildDungeon, FallenCity, SecretChamber, TeamBattleField,
    GuildBattleField, JobBattleField, SkyDungeon, TournamentArenaTrial, TournamentArenaFinal,
}

/// <summary>A character in the world: a hero or a monster.</summary>
public abstract partial class CObject : Behaviour
{
    public bool m_bDead;
    public readonly Signal<bool> OnMoveStateChanged = new();

    public abstract void PlayDeadSound();
    public abstract void UpdateSkill(float fRotationY, int nSkillId, Vector3 targetPosition);
    public abstract void RemoveObject();
    public abstract void AddDamage(int nDmg, int nCharIdx, int nWeaponIdx);
    public abstract void AddHp(int nHeal);
    public abstract void AddSkillDamage(int nDmg);
    public abstract void AddAbnormalState(AbnormalState abnormalState, long lnAbnormalStateInstanceId, int nSkillLevel, int nSkillId, int attackerId);
    public abstract void RemoveAbnormalState(long lnAbnormalStateInstanceId, object body);
    public abstract void SetPositionByForce(Vector3 position, float fRotationY);
    public abstract bool SetDestination(Vector3 position);
}
