namespace Zererizoz.Client;

/// <summary>Training by the clock: how much has gathered, and three ways to claim it.</summary>
public sealed partial class OfflineTrainingPage : TrainingPage
{
    const string Buttons = "ImageBottom/Buttons/";

    [Child("ImageTop/Image/ImageGauge")] Image gauge;
    [Child("ImageTop/Image/Text")] Text time;
    [Child("ImageTop/TextRes/ImageExpBg/Text")] Text exp;
    [Child("ImageTop/TextRes/ImageStarBg/Text")] Text essence;
    [Child("ImageTop/TextAhead")] SceneObject ahead;
    [Child(Buttons + "Button0")] Button twice;
    [Child(Buttons + "Button0/TextCost")] PriceTag goldCost;
    [Child(Buttons + "Button1")] Button once;
    [Child(Buttons + "Button2")] Button fourTimes;
    [Child(Buttons + "Button2/TextCost")] PriceTag diaCost;
    [Child(Buttons + "Button3")] Button startOrStop;
    [Child(Buttons + "Button3/ButtonGreen")] SceneObject start;

    /// <summary>As the page shows it; after a claim, as it was claimed.</summary>
    long trainingExp;

    static readonly ClientCommandName[] claims =
        [ClientCommandName.kCommand_ReceiveTrainingExp, ClientCommandName.kCommand_ReceiveTrainingExp2x, ClientCommandName.kCommand_ReceiveTrainingExp4x];

    /// <summary>The figures stand still until the server has answered.</summary>
    static bool IsClaiming => Array.Exists(claims, GameUI.IsUnanswered);

    static Tradition Rates => Config.TraditionList.Find(Hero.Tradition);
    static long Exp => Gathered(Rates.TrainingRewardExpInterval, Rates.TrainingRewardExp);

    static long Gathered(int interval, int amount) => interval == 0 ? 0 : (long)(Hero.CurrentTrainingTime / interval) * amount;

    protected override void Init()
    {
        ahead.Active = Hero.LearnsAhead;
        startOrStop.Does(() => (Hero.IsTraining ? Window.EndTrainingEvent : Window.StartTrainingEvent).Raise());
        once.Does(() => Claim(1, vipLevel: 0, new(Money.OwnGold, 0), Window.ReceiveTrainingEvent));
        twice.Does(() => Claim(2, vipLevel: 2, goldCost.Cost, Window.ReceiveTraining2xEvent));
        fourTimes.Does(() => Claim(4, vipLevel: 5, diaCost.Cost, Window.ReceiveTraining4xEvent));
    }

    public override void Activate()
    {
        Stop(UpdateTrainingTime);
        if (Object.Active) Run(UpdateTrainingTime);
    }

    IEnumerator<Wait> UpdateTrainingTime()
    {
        while (true)
        {
            if (IsClaiming) yield return Wait.While(static () => IsClaiming);
            var (rules, seconds) = (Config.GameConfig, Hero.CurrentTrainingTime);
            start.Active = !Hero.IsTraining;
            (gauge.FillAmount, time.Content) = ((float)seconds / rules.TrainingTimeMaxAmount, SayClock("A10_TXT_004", seconds));
            exp.Content = Say("A10_TXT_006", $"{trainingExp = Exp:n0}");
            essence.Content = Say("A10_TXT_154", $"{Gathered(Rates.TrainingRewardStarEssenseInterval, Rates.TrainingRewardStarEssense):n0}");
            goldCost.Show(Money.OwnGold, Gathered(rules.Training2xExpInterval, rules.Training2xExpGold));
            diaCost.Show(Money.Dia, (int)MathF.Ceiling((float)seconds / rules.Training4xExpInterval * rules.Training4xExpUnOwnDia));
            Window.SetMark(seconds >= rules.TrainingTimeMaxAmount, PopupTrainingControl.OfflinePage);
            yield return Wait.Seconds(1);
        }
    }

    void Claim(int times, int vipLevel, Cost cost, Signal receive)
    {
        if (GameUI.MustWaitFor(claims)) return;
        if (trainingExp == 0) Toast("A10_TXT_111");
        else if (Hero.VIPLevel < vipLevel) Window.OpenAlertPopup(Say("A10_TXT_112", vipLevel), Window.OpenChargePopup);
        else cost.Pay(() =>
        {
            trainingExp = Exp * times;
            receive.Raise();
        }, closeCaller: Ui.CloseTrainingPopup);
    }

    public void UpdateTrainingButton()
    {
        Toast(Hero.IsTraining ? "A10_TXT_009" : "A10_TXT_008");
        Activate();
    }

    public void UpdateReceiveTraining()
    {
        Ui.Tell("A10_TXT_007", $"{trainingExp:n0}");
        Activate();
    }
}
