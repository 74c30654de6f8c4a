using System.Numerics;

namespace Zererizoz.Client;

// Flying on a mount, with its gauges, and riding a pet.
public sealed partial class GameUI
{
    const float LandingTime = 5;

    [Child("Canvas/PanelMenuBottom/Default/ButtonMenuFly")] SceneObject flyButton;
    [Child("Canvas/PanelMenuBottom/Default/ButtonMenuPetRide")] SceneObject petRideButton;
    [Child("Canvas/PanelBottomNotice/Layout/PanelCastingGauge")] SceneObject castingGauge;
    [Child("Canvas/PanelBottomNotice/Layout/PanelCastingGauge/Background/Image")] Rectangle castingBar;
    [Child("Canvas/PanelBottomNotice/Layout/PanelFallingGauge")] SceneObject fallingGauge;
    [Child("Canvas/PanelBottomNotice/Layout/PanelFallingGauge/Background")] Rectangle fallingBar;

    Routine _progressFlyingRoutine, easterEgg1;

    /// <summary>Where the shaken bar stands when it is still.</summary>
    Vector3? fallingBarRest;

    /// <summary>When the next press counts.</summary>
    float m_fRideButtonTime;

    int m_nRideCount;

    /// <param name="control">moves the own hero.</param>
    /// <returns>false while he is in no scene.</returns>
    internal static bool HasHero(out PlayerControl control)
    {
        var hero = InGameController.Inst?.FindPlayer();
        control = hero == null ? null : hero.playerControl;
        return control != null;
    }

    // --- Flying ---

    /// <summary>Sends the hero through the air to a place that only fliers reach.</summary>
    /// <param name="nDv">1 the tomb, 2 the trade ship, 3 the hunt for bosses, 4 the arena, 5 the tournament.</param>
    public void EnterFlightDungeon(int nDv)
    {
        int requiredTier = nDv switch
        {
            1 => Config.DararTomb.RequiredMountTier,
            2 => Config.TradeShip.RequiredMountTier,
            3 => Config.BossAnnihilation.RequiredMountTier,
            4 => Config.Arena.RequiredMountTier,
            5 => Config.TournamentArenaTrial.RequiredMountTier,
            _ => 0,
        };
        if (!CanSetOut(requiredTier)) return;
        Hero.SelectedFlyDungeon = nDv;
        if (HasHero(out var control)) control.ForceMoveToFlyDungeon(nDv);
        LeaveTrainingPopup();
    }

    /// <summary>A rider only gets off. Who has no mount of that tier is told so.</summary>
    bool CanSetOut(int requiredTier)
    {
        if (InGameController.Inst.Location == PlayerLocation.Region && Hero.IsRiding)
        {
            UnRidePet();
            LeaveTrainingPopup();
        }
        else if (Hero.MountTier == null) Refuse("A02_TXT_106");
        else if (Hero.MountTierId < requiredTier) Refuse("A02_TXT_137");
        else return true;
        return false;
    }

    void LeaveTrainingPopup()
    {
        if (m_popTrainingCtrl == null) return;
        m_nPopup = 0;
        CloseTrainingPopup();
        UpdateAssignSet(false);
    }

    public void OnClickFlyingButton()
    {
        var hero = Config.SelectedPlayCharacter;
        if (hero.SelectedFlyDungeon != 0 || !HasHero(out var control)) return;
        control.StopAuto(false);
        string refusal = control.Fly(!hero.IsFlying, false) switch
        {
            FlyResult.NotHere => "A02_TXT_092",
            FlyResult.NoLandingSpot => "A02_TXT_094",
            FlyResult.Riding => "A31_TXT_038",
            _ => null,
        };
        if (refusal != null) DisplayToastMessage(Config.Dic[refusal]);
    }

    public void ChangeFlyingButton(bool isFlying)
    {
        (flyButton.Find("On").Active, flyButton.Find("Off").Active) = (!isFlying, isFlying);
        flyButton.Find<Text>("Text").Content = Config.Dic[isFlying ? "A02_BTN_068" : "A02_BTN_055"];
    }

    // --- The gauge of a cast ---

    public void StartFlyCasting() => castingGauge.Active = true;

    public void UpdateFlyCasting(float nMax, float nCurrent) => castingBar.Width = nCurrent / nMax * 472;

    public void EndFlyCasting() => castingGauge.Active = false;

    // --- The mount is tired: the hero will have to land ---

    public void StartCountDownEndFly() => Run(CountDownEndFlyRoutine);

    /// <summary>The server lands him; this only shows it.</summary>
    IEnumerator<Wait> CountDownEndFlyRoutine()
    {
        var (bar, text) = (fallingBar.Find<Image>("Image"), fallingBar.Find<Text>("MainText"));
        var rest = fallingBarRest ??= fallingBar.AnchoredPosition;
        fallingGauge.Active = true;
        for (float left = LandingTime; left >= 0; left -= Clock.FrameLength)
        {
            text.Content = Say("A02_TXT_101", (int)MathF.Ceiling(left));
            bar.FillAmount = left / LandingTime;
            fallingBar.AnchoredPosition = rest + Shake(2);
            yield return Wait.Frame;
        }
        fallingBar.AnchoredPosition = rest;
        fallingGauge.Active = false;
    }

    static Vector3 Shake(float radius)
    {
        var (sin, cos) = MathF.SinCos(Chance.NextSingle() * MathF.Tau);
        return new Vector3(cos, sin, 0) * (MathF.Sqrt(Chance.NextSingle()) * radius);
    }

    // --- Taking off ---

    /// <summary>The hero takes off when the gauge is full, unless something keeps him on the ground.</summary>
    public void StartFlyingProgress(float duration)
    {
        _progressFlyingRoutine?.Stop();
        _progressFlyingRoutine = Run(flyingProgress, duration);
    }

    IEnumerator<Wait> flyingProgress(float duration)
    {
        for (float t = 0.001f; t < duration; t += Clock.FrameLength)
        {
            DisplayFlyingProgress(t / duration);
            yield return Wait.Frame;
        }
        InGameController.Inst?.SendStartTakeOff();
        ClearFlyingProgress();
    }

    public void DisplayFlyingProgress(float progress)
    {
        m_trnfFlyingGauge.Active = true;
        m_sliderGauge.Value = progress;
    }

    public void ClearFlyingProgress()
    {
        m_trnfFlyingGauge.Active = false;
        _progressFlyingRoutine?.Stop();
    }

    // --- Riding a pet ---

    public void TogglePetRideButton()
    {
        var hero = Config.SelectedPlayCharacter;
        if (hero.Hp < 1 || Clock.RealNow < m_fRideButtonTime) return;
        if (hero.IsRiding) UnRidePet();
        else RidePet();
        m_fRideButtonTime = Clock.RealNow + 0.25f;
    }

    public void RidePet()
    {
        if (!HasHero(out var control)) return;
        switch (control.StartRidePet())
        {
            case RideResult.Asked when easterEgg1 is { IsRunning: true }: m_nRideCount++; break;
            case RideResult.Asked: easterEgg1 = Run(EasterEgg1); break;
            case RideResult.NoPet: DisplayToastMessage(Config.Dic["A31_TXT_035"]); break;
            case RideResult.Gathering: DisplayToastMessage(Config.Dic["A31_TXT_032"]); break;
        }
    }

    public void UnRidePet()
    {
        if (HasHero(out var control)) control.EndRidePet();
    }

    public void UpdateRidePetButton(bool flag)
    {
        (petRideButton.Find("Background_On").Active, petRideButton.Find("Background_Off").Active) = (flag, !flag);
        petRideButton.Find<Text>("Text").Content = Config.Dic[flag ? "A02_BTN_062" : "A02_BTN_061"];
    }

    /// <summary>The pet has its own opinion about who gets on and off all the time.</summary>
    IEnumerator<Wait> EasterEgg1()
    {
        const int patience = 4;
        m_nRideCount = 0;
        for (float t = 0; t < 4; t += Clock.FrameLength)
        {
            if (m_nRideCount >= patience)
            {
                DisplayToastMessage(Config.Dic["EASTER_DESC_0001"]);
                yield break;
            }
            yield return Wait.Frame;
        }
    }
}
