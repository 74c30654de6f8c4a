using System.Numerics;

namespace Zererizoz.Client;

// The play scene tells the minimap who comes, moves and goes. Before the first scene there is none to hear it.
public sealed partial class GameUI
{
    MapViewHUD m_minimapCtrl;

    internal IMapView Minimap => m_minimapCtrl;

    public void InitializeMinimap()
    {
        m_minimapCtrl = m_trnfPanelMinimap.Find<MapViewHUD>("Map/View");
        m_minimapCtrl.Initialize(InGameController.Inst.SceneName);
    }

    public void CreatePlayerOnMap(Vector3 position, float fRotationY) => Minimap?.AddPlayerIcon(position, fRotationY);
    public void UpdatePlayerOnMap(Vector3 position, float fRotationY) => Minimap?.UpdatePlayerIcon(position, fRotationY);

    public void CreateMonsterOnMap(long lnMonsterId, Vector3 position) => Minimap?.AddMonsterIcon(lnMonsterId, position);
    public void UpdateMonsterOnMap(long lnMonsterId, Vector3 position) => Minimap?.UpdateMonsterIcon(lnMonsterId, position);
    public void RemoveMonsterOnMap(long lnMonsterId) => Minimap?.RemoveMonsterIcon(lnMonsterId);

    public void CreateNpcOnMap(int nNpcId, Vector3 position, bool bVisibleQuestMark) => Minimap?.AddNpcIcon(nNpcId, position, bVisibleQuestMark);

    public void CreatePartyMemberOnMap(int nAccountHeroId, Vector3 position) => Minimap?.AddPartyMemberIcon(nAccountHeroId, position);
    public void RemovePartyMemberOnMap(int nAccountHeroId) => Minimap?.RemovePartyMemberIcon(nAccountHeroId);

    public void UpdatePartyMemberOnMap(int nAccountHeroId, Vector3 position)
    {
        Minimap?.UpdatePartyMemberIcon(nAccountHeroId, position);
        if (m_popMapCtrl != null) m_popMapCtrl.UpdatePartyMemberPosition(nAccountHeroId, position);
    }

    public void AllRemovePartyMemberOnMap()
    {
        if (m_minimapCtrl != null) m_minimapCtrl.AllRemovePartyMemberIcon();
    }

    /// <summary>The hero comes into play without a party. The map may still show one from before.</summary>
    public void ForgetPartyOnMap()
    {
        if (m_minimapCtrl != null) m_minimapCtrl.ForgetParty();
    }

    /// <summary>The switch below the minimap shows or hides all other heroes.</summary>
    public void OnValueChangedUserLoadingToggle()
    {
        bool hides = !m_trnfPanelMinimap.Need<Toggle>("Image/LoadingUserToggle").IsOn;
        App.Preferences.Set(PreferenceKeys.NotLoadingUserId, hides ? 1 : 0);
        if (!IsSceneChanging) InGameController.Inst?.UpdateNotLoadingUsers(hides);
    }

    public void UpdateUserLoadingToggleButton() =>
        m_trnfPanelMinimap.Need<Toggle>("Image/LoadingUserToggle").IsOn = App.Preferences.GetInt(PreferenceKeys.NotLoadingUserId) == 0;

    // --- Called by name only ---

    public void UpdateNpcOnMap(int nNpcId, Vector3 position, bool bVisibleQuestMark) => Minimap?.UpdateNpcIcon(nNpcId, position, bVisibleQuestMark);
    public void RemoveNpcOnMap(int nNpcId) => Minimap?.RemoveNpcIcon(nNpcId);
}
