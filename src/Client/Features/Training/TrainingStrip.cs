namespace Zererizoz.Client;

/// <summary>A hero in training gathers experience by the clock. A strip on the HUD tells how much waits for him.</summary>
public sealed partial class TrainingStrip : HudBehaviour
{
    [Child("Canvas/PanelBottomNotice/Layout/PopupTrainingRes")] SceneObject panel;

    bool wasOpenedOnEntry;

    static long PendingTrainingExp => Config.TraditionList.Find(Hero.Tradition) is { TrainingRewardExpInterval: not 0 } tradition
        ? (long)tradition.TrainingRewardExp * (Hero.CurrentTrainingTime / tradition.TrainingRewardExpInterval)
        : 0;

    protected override void Wake()
    {
        On(panel, "Button", Ui.OpenTrainingPopup);
        // The training window closes on the way into a mode, and would leave the strip there.
        Ui.EnterNewScene.On(this, () =>
        {
            if (!Whereabouts.InScene.IsField()) CloseTrainingResPopup();
        });
    }

    public void CheckPlayerTraining()
    {
        Log.Info($"StartCheckPlayerTraining :: {wasOpenedOnEntry}");
        // The first check comes before the server has said where the hero plays; the scene knows.
        if (!Hero.IsTraining || !Whereabouts.InScene.IsField()) CloseTrainingResPopup();
        else if (wasOpenedOnEntry) OpenTrainingResPopup();
        else
        {
            wasOpenedOnEntry = true;
            Run(OpenLater);
        }
    }

    /// <summary>Who has just come into play, or fights in a mode, has other things to look at.</summary>
    IEnumerator<Wait> OpenLater()
    {
        yield return Wait.Seconds(60);
        yield return Wait.While(() => !Whereabouts.InScene.IsField());
        if (Hero.IsTraining) OpenTrainingResPopup();
    }

    public void OpenTrainingResPopup()
    {
        if (PendingTrainingExp < 1) return;
        CloseTrainingResPopup();
        ShowYield();
        Run(KeepShowing);
        Ui.PopupClear.On(this, CloseTrainingResPopup);
        panel.Active = true;
    }

    public void CloseTrainingResPopup()
    {
        Ui.PopupClear.Off(CloseTrainingResPopup);
        Stop(KeepShowing);
        panel.Active = false;
    }

    IEnumerator<Wait> KeepShowing()
    {
        while (true)
        {
            yield return delay;
            ShowYield();
        }
    }

    void ShowYield()
    {
        var time = TimeSpan.FromSeconds(Hero.CurrentTrainingTime);
        panel.Need<Text>("TextTime").Content = Say("A10_TXT_011", $"{(int)time.TotalHours:00}", $"{time.Minutes:00}");
        panel.Need<Text>("TextExp").Content = Say("A10_TXT_012", $"{PendingTrainingExp:n0}");
    }

    /// <summary>The player may have collected the experience in the window.</summary>
    public void CheckTrainingAfterWindow()
    {
        if (PendingTrainingExp != 0) CheckPlayerTraining();
        else CloseTrainingResPopup();
    }
}
