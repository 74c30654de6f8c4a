namespace Zererizoz.Client;

/// <summary>Gets the hero on and off his pet.</summary>
public sealed partial class PetRideButton : HudBehaviour
{
    [Child("Canvas/PanelMenuBottom/Default/ButtonMenuPetRide")] SceneObject petRideButton;
    [Child("Canvas/PanelMenuBottom/Default/ButtonMenuPetRide/Arrow")] SceneObject arrow;

    Routine sulking;

    /// <summary>When the next press counts.</summary>
    float restsUntil;

    int rideCount;

    /// <summary>The player looks for the button that his quest is about.</summary>
    internal void PointOut() => arrow.Active = true;

    public void TogglePetRideButton()
    {
        arrow.Active = false;
        if (Hero.Hp < 1 || Clock.RealNow < restsUntil) return;
        if (Hero.IsRiding) UnRidePet();
        else RidePet();
        restsUntil = Clock.RealNow + 0.25f;
    }

    public void RidePet()
    {
        if (!GameUI.HasHero(out var control)) return;
        var result = control.StartRidePet();
        if (control.Doing.Fights && result is RideResult.Asked or RideResult.Attacking) control.LayDownWeapons(); // his next blow would throw him off
        switch (result)
        {
            case RideResult.Attacking: control.Later(Wait.Until(() => !control.Attack), RidePet); break;
            case RideResult.Asked when sulking is { IsRunning: true }: rideCount++; break;
            case RideResult.Asked: sulking = Run(Sulk); break;
            case RideResult.NoPet: Ui.DisplayToastMessage(Say("A31_TXT_035")); break;
            case RideResult.Gathering: Ui.DisplayToastMessage(Say("A31_TXT_032")); break;
        }
    }

    public void UnRidePet()
    {
        if (GameUI.HasHero(out var control)) control.EndRidePet();
    }

    public void UpdateRidePetButton(bool flag)
    {
        (petRideButton.Need("Background_On").Active, petRideButton.Need("Background_Off").Active) = (flag, !flag);
        petRideButton.Need<Text>("Text").Content = Say(flag ? "A02_BTN_062" : "A02_BTN_061");
    }

    /// <summary>The pet has its own opinion about who gets on and off all the time.</summary>
    IEnumerator<Wait> Sulk()
    {
        const int patience = 4;
        const float seconds = 4;
        rideCount = 0;
        for (float t = 0; t < seconds; t += Clock.FrameLength)
        {
            if (rideCount >= patience)
            {
                Ui.DisplayToastMessage(Say("EASTER_DESC_0001"));
                yield break;
            }
            yield return Wait.Frame;
        }
    }
}
