/*
 * Lets those who report on a scene mark its hero, monsters, NPCs, portals and party on a map
 * without knowing which map it is. Each kind has ids of its own, so a monster and an NPC may share
 * a number.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A scene from above, with markers on it. Positions are the world's, rotations are yaws in degrees.</summary>
public interface IMapView
{
    string SceneName { get; }

    /// <summary>
    /// MapView calls Terminate from here, so a change of scene needs no separate call to it.
    /// </summary>
    void Initialize(string sceneName);
    void Terminate();

    void AddPlayerIcon(Vector3 position, float rotationY);
    void UpdatePlayerIcon(Vector3 position, float rotationY);
    void RemovePlayerIcon();

    void AddMonsterIcon(long monsterId, Vector3 position);
    void UpdateMonsterIcon(long monsterId, Vector3 position);
    void RemoveMonsterIcon(long monsterId);

    void AddNpcIcon(int npcId, Vector3 position, bool hasQuestMark);
    void UpdateNpcIcon(int npcId, Vector3 position, bool hasQuestMark);
    void RemoveNpcIcon(int npcId);

    void AddPortalIcon(int portalId, Vector3 position);
    void RemovePortalIcon(int portalId);

    void AddAirPortalIcon(int portalId, Vector3 position);
    void RemoveAirPortalIcon(int portalId);

    void AddPartyMemberIcon(int accountHeroId, Vector3 position);
    void UpdatePartyMemberIcon(int accountHeroId, Vector3 position);
    void RemovePartyMemberIcon(int accountHeroId);
}
