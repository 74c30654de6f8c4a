/*
 * Numbers the events a client can send, as 16-bit values, with 0 for none. The numbers are written
 * out, so moving a line changes nothing, but changing a number changes which event a reader takes
 * it for.
 */
namespace Zererizoz.Protocol;

/// <summary>The events that the client sends.</summary>
public enum ClientEventName : short
{
    kEvent_None = 0,
    kEvent_HeartBeat = 1,
    kEvent_HeroMoveStart = 2,
    kEvent_HeroMoveEnd = 3,
    kEvent_HeroMove = 4,
    kEvent_HeroBeginAttack = 5,
    kEvent_HeroAttackHit = 6,
    kEvent_HeroBeginCast = 7,
    kEvent_HeroBeginSkill = 8,
    kEvent_HeroSkillHit = 9,
    kEvent_MonsterMove = 10,
    kEvent_Chat = 11,
    kEvent_StoryDungeonAbandon = 12,
    kEvent_StoryDungeonExit = 13,
    kEvent_ExpDungeonAbandon = 14,
    kEvent_ExpDungeonExit = 15,
    kEvent_GoldDungeonAbandon = 16,
    kEvent_GoldDungeonExit = 17,
    kEvent_CursedDockNpcMove = 18,
    kEvent_CounterAttackTraceTargetClear = 19,
}
