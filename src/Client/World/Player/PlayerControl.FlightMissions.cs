namespace Zererizoz.Client;

// Into the places that only fliers reach, the hero is carried from wherever he is.
public partial class PlayerControl
{
    public void ForceMoveToFlyDungeon(int placeId)
    {
        switch (character.IsFlying ? PlayerLocation.Town : Whereabouts.InScene)
        {
            case PlayerLocation.Town:
                StopAuto(false);
                EnterDungeonEndLoadingScene(placeId);
                break;
            case PlayerLocation.Region:
                LayDownWeapons();
                character.SelectedFlyDungeon = character.ForceMovePlaceId = placeId;
                Config.MissionAt(placeId)?.PrepareEntry();
                ForceMovePlay(false);
                break;
            // Out of these the hero must come first. His control in the next scene goes on.
            case var place when Config.ModeAt(place) is { IsLeftAtWill: true }:
                character.PlaceId = placeId;
                ui.TellMode(panel => panel.DungeonExit());
                break;
        }
    }

    /// <summary>On his way to such a place the hero has come to a region: he takes off, and is carried on from the air. Who can't yet goes on by himself.</summary>
    public void ForceFlyForEnterDungeon()
    {
        ui.LoadingCtrl.OnEndLoadingScene.Off(ForceFlyForEnterDungeon);
        if (character.IsFlying || !CanLift) return;
        LayDownWeapons();
        Fly(true, false);
        Later(Wait.While(() => IsFlyingSequence), () =>
        {
            if (character.IsFlying) ForceMovePlay(true);
        });
    }

    /// <summary>In a region the player sees his hero fly away. The server knows nothing of that.</summary>
    public void ForceMovePlay(bool hasTakenOff)
    {
        const float flight = 2;
        if (IsCallPending(InvokedOpenLoadingPanel)) return;
        character.Errand = character.Errand with { Travel = Travel.Carriage };
        Get<Collider>().Enabled = false;
        animator.Set("dead", false);
        if (Whereabouts.InScene != PlayerLocation.Region)
        {
            InvokedOpenLoadingPanel();
            return;
        }
        hero.UpdateFlying(isFlying: true, isAnimated: true, tellsServer: false);
        ui.BusySign.SetLoading(true, false);
        CallLater(InvokedOpenLoadingPanel, flight);
    }

    public void InvokedOpenLoadingPanel()
    {
        character.SelectedFlyDungeon = 0;
        Get<Collider>().Enabled = true;
        bool isDead = character.Hp < 1;
        if (isDead) Tell(Config.Dic["A03_TXT_410"]);
        else Config.MissionAt(character.ForceMovePlaceId)?.Enter();
        animator.Set("dead", isDead);
        if (!ui.IsSceneChanging) SetDown();
        ui.BusySign.SetLoading(false, false);
    }

    /// <summary>The mission hasn't let him in, or he has died on the way. Only who flies by himself stays up.</summary>
    void SetDown()
    {
        character.Teleport = false;
        if (!character.IsFlying || character.Hp < 1) hero.UpdateFlying(isFlying: false, isAnimated: true, tellsServer: false);
    }
}
