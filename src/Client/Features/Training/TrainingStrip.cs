namespace Zererizoz.Client;

/// <summary>A hero in training gathers experience by the clock. A strip on the HUD tells how much waits for him.</summary>
public sealed partial class TrainingStrip : HudBehaviour
{
    [Child("Canvas/PanelBottomNotice/Layout/PopupTrainingRes")] SceneObject m_trnfPopTrainingRes;

    bool m_bTrainingPopupFirstOpen;

    static long PendingTrainingExp => Config.TraditionList.Find(Hero.Tradition) is { TrainingRewardExpInterval: not 0 } tradition
        ? (long)tradition.TrainingRewardExp * (Hero.CurrentTrainingTime / tradition.TrainingRewardExpInterval)
        : 0;

    protected override void Wake()
    {
        On(m_trnfPopTrainingRes, "Button", Ui.OpenTrainingPopup);
        // The training window closes on the way into a mode, and would leave the strip there.
        Ui.EnterNewScene.On(this, () =>
        {
            if (!Whereabouts.InScene.IsField()) CloseTrainingResPopup();
        });
    }

    public void CheckPlayerTraining()
    {
        Log.Info($"StartCheckPlayerTraining :: {m_bTrainingPopupFirstOpen}");
        // The first check comes before the server has said where the hero plays; the scene knows.
        if (!Hero.IsTraining || !Whereabouts.InScene.IsField()) CloseTrainingResPopup();
        else if (m_bTrainingPopupFirstOpen) OpenTrainingResPopup();
        else
        {
            m_bTrainingPopupFirstOpen = true;
            Run(OpenLoginTrainingPopup);
        }
    }

    /// <summary>Who has just come into play, or fights in a mode, has other things to look at.</summary>
    IEnumerator<Wait> OpenLoginTrainingPopup()
    {
        yield return Wait.Seconds(60);
        yield return Wait.While(() => !Whereabouts.InScene.IsField());
        if (Hero.IsTraining) OpenTrainingResPopup();
    }

    public void OpenTrainingResPopup()
    {
        if (PendingTrainingExp < 1) return;
        CloseTrainingResPopup();
        ShowTrainingResult();
        Run(TrainingTime);
        Ui.PopupClear.On(this, CloseTrainingResPopup);
        m_trnfPopTrainingRes.Active = true;
    }

    public void CloseTrainingResPopup()
    {
        Ui.PopupClear.Off(CloseTrainingResPopup);
        Stop(TrainingTime);
        m_trnfPopTrainingRes.Active = false;
    }

    IEnumerator<Wait> TrainingTime()
    {
        while (true)
        {
            yield return delay;
            ShowTrainingResult();
        }
    }

    void ShowTrainingResult()
    {
        var time = TimeSpan.FromSeconds(Hero.CurrentTrainingTime);
        m_trnfPopTrainingRes.Need<Text>("TextTime").Content = Say("A10_TXT_011", $"{(int)time.TotalHours:00}", $"{time.Minutes:00}");
        m_trnfPopTrainingRes.Need<Text>("TextExp").Content = Say("A10_TXT_012", $"{PendingTrainingExp:n0}");
    }

    /// <summary>The player may have collected the experience in the window.</summary>
    public void CheckTrainingAfterWindow()
    {
        if (PendingTrainingExp != 0) CheckPlayerTraining();
        else CloseTrainingResPopup();
    }
}
