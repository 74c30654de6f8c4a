namespace Zererizoz.Client;

/// <summary>What the mine yields, at which hours it yields more, and how often the hero may still dig.</summary>
public sealed partial class MinePage : TrainingPage
{
    [Child("Image/Crystal1/Image/Text1")] Text diamonds;
    [Child("ImageNotice/Hours/Text")] Text hours;
    [Child("TextTime/Image/Text")] Text count;
    [Child("Button")] Button enter;

    protected override void Init()
    {
        var mine = Config.RedevevMine;
        float richest = mine.RedevevMineEventScheduleList.Select(rich => rich.RewardFactor).Append(1).Max();
        int most = (int)(richest * mine.RedevevMineMineralList.Select(mineral => mineral.OwnDia).Append(0).Max());
        diamonds.Content = most > 0 ? Say("A10_TXT_130", most) : "";
        hours.Content = string.Join(' ', from rich in mine.RedevevMineEventScheduleList
                                         select Say("A10_TXT_137", TimeOfDay(rich.StartTime), TimeOfDay(rich.EndTime), rich.RewardFactor));
        enter.Does(EnterRedevevMine);

        static string TimeOfDay(int seconds) => $"{seconds / 3600:00}:{seconds % 3600 / 60:00}";
    }

    public override void Activate()
    {
        int left = Config.GameConfig.RedevevMineMiningCount;
        count.Content = Dye.RedOrWhite(left < 1, $"{left}");
    }

    protected override void BeginDay() => Activate();

    void EnterRedevevMine()
    {
        int quest = Config.RedevevMine.RequiredMainQuestId;
        if (quest < Hero.MainQuestId) Ui.GoInto(Config.RedevevMine.SceneName);
        else Toast("A10_TXT_152", quest);
    }
}
