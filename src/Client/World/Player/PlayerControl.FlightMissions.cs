namespace Zererizoz.Client;

// Into the places that only fliers reach, the hero is carried from wherever he is.
public partial class PlayerControl
{
    public void ForceMoveToFlyDungeon(int nPlaceId)
    {
        switch (m_character.IsFlying ? PlayerLocation.Town : Whereabouts.InScene)
        {
            case PlayerLocation.Town:
                StopAuto(false);
                EnterDungeonEndLoadingScene(nPlaceId);
                break;
            case PlayerLocation.Region:
                LayDownWeapons();
                m_character.SelectedFlyDungeon = m_character.ForceMovePlaceId = nPlaceId;
                Config.MissionAt(nPlaceId)?.PrepareEntry();
                ForceMovePlay(false);
                break;
            // Out of these the hero must come first. His control in the next scene goes on.
            case var place when Config.ModeAt(place) is { IsLeftAtWill: true }:
                m_character.PlaceId = nPlaceId;
                m_gameUI.TellMode(panel => panel.DungeonExit());
                break;
        }
    }

    /// <summary>The hero has come to the region of the place: he takes off, and is carried on from the air.</summary>
    public void ForceFlyForEnterDungeon()
    {
        m_gameUI.LoadingCtrl.OnEndLoadingScene.Off(ForceFlyForEnterDungeon);
        LayDownWeapons();
        Fly(true, false);
        if (IsFlyingSequence) m_playerObject.OnEndFlyingLiftSequence.On(this, ForceMovePlay);
    }

    /// <summary>In a region the player sees his hero fly away. The server knows nothing of that.</summary>
    public void ForceMovePlay(bool bFly)
    {
        const float flight = 2;
        m_playerObject.OnEndFlyingLiftSequence.Off(ForceMovePlay); // or the end of this flight would begin another
        if (IsCallPending(InvokedOpenLoadingPanel)) return;
        m_character.Errand = m_character.Errand with { Travel = Travel.Carriage };
        Get<Collider>().Enabled = false;
        m_ani.Set("dead", false);
        if (Whereabouts.InScene != PlayerLocation.Region)
        {
            InvokedOpenLoadingPanel();
            return;
        }
        m_playerObject.UpdateFlying(bFlying: true, bAnimated: true, bSend: false);
        m_gameUI.BusySign.SetLoading(true, false);
        CallLater(InvokedOpenLoadingPanel, flight);
    }

    public void InvokedOpenLoadingPanel()
    {
        m_character.SelectedFlyDungeon = 0;
        Get<Collider>().Enabled = true;
        bool isDead = m_character.Hp < 1;
        if (isDead) Tell(Config.Dic["A03_TXT_410"]);
        else Config.MissionAt(m_character.ForceMovePlaceId)?.Enter();
        m_ani.Set("dead", isDead);
        if (!m_gameUI.IsSceneChanging) SetDown();
        m_gameUI.BusySign.SetLoading(false, false);
    }

    /// <summary>The mission hasn't let him in, or he has died on the way. Only who flies by himself stays up.</summary>
    void SetDown()
    {
        m_character.Teleport = false;
        if (!m_character.IsFlying || m_character.Hp < 1) m_playerObject.UpdateFlying(bFlying: false, bAnimated: true, bSend: false);
    }
}
