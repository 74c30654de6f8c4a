using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A scene from above, with markers on it. Positions are the world's, rotations are yaws in degrees.</summary>
public interface IMapView
{
    string SceneName { get; }

    void Initialize(string sceneName);
    void Terminate();

    void AddPlayerIcon(Vector3 position, float fRotationY);
    void UpdatePlayerIcon(Vector3 position, float fRotationY);
    void RemovePlayerIcon();

    void AddMonsterIcon(long lnMonsterId, Vector3 position);
    void UpdateMonsterIcon(long lnMonsterId, Vector3 position);
    void RemoveMonsterIcon(long lnMonsterId);

    void AddNpcIcon(int nNpcId, Vector3 position, bool bVisibleQuestMark);
    void UpdateNpcIcon(int nNpcId, Vector3 position, bool bVisibleQuestMark);
    void RemoveNpcIcon(int nNpcId);

    void AddPortalIcon(int portalId, Vector3 position);
    void RemovePortalIcon(int portalId);

    void AddAirPortalIcon(int portalId, Vector3 position);
    void RemoveAirPortalIcon(int portalId);

    void AddPartyMemberIcon(int nAccountHeroId, Vector3 position);
    void UpdatePartyMemberIcon(int nAccountHeroId, Vector3 position);
    void RemovePartyMemberIcon(int nAccountHeroId);
}
