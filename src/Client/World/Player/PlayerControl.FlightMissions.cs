namespace Zererizoz.Client;

// Into the places that only fliers reach, the hero is carried from wherever he is.
public partial class PlayerControl
{
    public void ForceMoveToFlyDungeon(int placeId)
    {
        switch (Hero.IsFlying ? PlayerLocation.Town : Whereabouts.InScene)
        {
            case PlayerLocation.Town:
                StopAuto(false);
                EnterDungeonEndLoadingScene(placeId);
                break;
            case PlayerLocation.Region:
                LayDownWeapons();
                Hero.SelectedFlyDungeon = Hero.ForceMovePlaceId = placeId;
                Config.MissionAt(placeId)?.PrepareEntry();
                ForceMovePlay(false);
                break;
            // Out of these the hero must come first. His control in the next scene goes on.
            case var place when Config.ModeAt(place) is { IsLeftAtWill: true }:
                Hero.PlaceId = placeId;
                Ui.TellMode(panel => panel.DungeonExit());
                break;
        }
    }

    /// <summary>On his way to such a place the hero has come to a region: he takes off, and is carried on from the air. Who can't yet goes on by himself.</summary>
    public void ForceFlyForEnterDungeon()
    {
        Ui.LoadingCtrl.OnEndLoadingScene.Off(ForceFlyForEnterDungeon);
        if (Hero.IsFlying || !CanLift) return;
        LayDownWeapons();
        Fly(true, false);
        Later(Wait.While(() => IsFlyingSequence), () =>
        {
            if (Hero.IsFlying) ForceMovePlay(true);
        });
    }

    /// <summary>In a region the player sees his hero fly away. The server knows nothing of that.</summary>
    public void ForceMovePlay(bool hasTakenOff)
    {
        const float flight = 2;
        if (IsCallPending(InvokedOpenLoadingPanel)) return;
        Hero.Errand = Hero.Errand with { Travel = Travel.Carriage };
        Get<Collider>().Enabled = false;
        animator.Set("dead", false);
        if (Whereabouts.InScene != PlayerLocation.Region)
        {
            InvokedOpenLoadingPanel();
            return;
        }
        figure.UpdateFlying(isFlying: true, isAnimated: true, tellsServer: false);
        Ui.BusySign.SetLoading(true, false);
        CallLater(InvokedOpenLoadingPanel, flight);
    }

    public void InvokedOpenLoadingPanel()
    {
        Hero.SelectedFlyDungeon = 0;
        Get<Collider>().Enabled = true;
        bool isDead = Hero.Hp < 1;
        if (isDead) Tell(Config.Dic["A03_TXT_410"]);
        else Config.MissionAt(Hero.ForceMovePlaceId)?.Enter();
        animator.Set("dead", isDead);
        if (!Ui.IsSceneChanging) SetDown();
        Ui.BusySign.SetLoading(false, false);
    }

    /// <summary>The mission hasn't let him in, or he has died on the way. Only who flies by himself stays up.</summary>
    void SetDown()
    {
        Hero.Teleport = false;
        if (!Hero.IsFlying || Hero.Hp < 1) figure.UpdateFlying(isFlying: false, isAnimated: true, tellsServer: false);
    }
}
