using System.Numerics;

namespace Zererizoz.Client;

// The play scene tells the minimap who comes, moves and goes. Before the first scene there is none to hear it.
public sealed partial class GameUI
{
    MapViewHUD minimap;

    internal IMapView Minimap => minimap;

    public void InitializeMinimap()
    {
        minimap = minimapPanel.Find<MapViewHUD>("Map/View");
        minimap.Initialize(InGameController.Inst.SceneName);
    }

    public void CreatePlayerOnMap(Vector3 position, float rotationY) => Minimap?.AddPlayerIcon(position, rotationY);
    public void UpdatePlayerOnMap(Vector3 position, float rotationY) => Minimap?.UpdatePlayerIcon(position, rotationY);

    public void CreateMonsterOnMap(long monsterId, Vector3 position) => Minimap?.AddMonsterIcon(monsterId, position);
    public void UpdateMonsterOnMap(long monsterId, Vector3 position) => Minimap?.UpdateMonsterIcon(monsterId, position);
    public void RemoveMonsterOnMap(long monsterId) => Minimap?.RemoveMonsterIcon(monsterId);

    public void CreateNpcOnMap(int npcId, Vector3 position, bool hasQuestMark) => Minimap?.AddNpcIcon(npcId, position, hasQuestMark);

    public void CreatePartyMemberOnMap(int accountHeroId, Vector3 position) => Minimap?.AddPartyMemberIcon(accountHeroId, position);
    public void RemovePartyMemberOnMap(int accountHeroId) => Minimap?.RemovePartyMemberIcon(accountHeroId);

    public void UpdatePartyMemberOnMap(int accountHeroId, Vector3 position)
    {
        Minimap?.UpdatePartyMemberIcon(accountHeroId, position);
        if (MapPopup != null) MapPopup.UpdatePartyMemberPosition(accountHeroId, position);
    }

    public void AllRemovePartyMemberOnMap()
    {
        if (minimap != null) minimap.AllRemovePartyMemberIcon();
    }

    /// <summary>The hero comes into play without a party. The map may still show one from before.</summary>
    public void ForgetPartyOnMap()
    {
        if (minimap != null) minimap.ForgetParty();
    }

    /// <summary>The switch below the minimap shows or hides all other heroes.</summary>
    public void OnValueChangedUserLoadingToggle()
    {
        bool hides = !minimapPanel.Need<Toggle>("Image/LoadingUserToggle").IsOn;
        App.Preferences.Set(PreferenceKeys.NotLoadingUserId, hides ? 1 : 0);
        if (!IsSceneChanging) InGameController.Inst?.UpdateNotLoadingUsers(hides);
    }

    public void UpdateUserLoadingToggleButton() =>
        minimapPanel.Need<Toggle>("Image/LoadingUserToggle").IsOn = App.Preferences.GetInt(PreferenceKeys.NotLoadingUserId) == 0;

    // --- Called by name only ---

    public void UpdateNpcOnMap(int npcId, Vector3 position, bool hasQuestMark) => Minimap?.UpdateNpcIcon(npcId, position, hasQuestMark);
    public void RemoveNpcOnMap(int npcId) => Minimap?.RemoveNpcIcon(npcId);
}
