/*
 * Writes the hero's values into the character panel. Apart from SetBuff, which is given its count,
 * the methods read Hero at the moment of the call and watch nothing, so whoever changes a value
 * must call the matching method. SetLevel and SetHP also renew the warnings and notices that go
 * with them.
 */
namespace Zererizoz.Client;

/// <summary>Who the hero is and how he stands: name, level, HP, FP, experience and battle power.</summary>
public sealed partial class HeroCorner : HudBehaviour
{
    [Child("Canvas/PanelCharacterInfo")] SceneObject panel;
    [Child("Canvas/PanelCharacterInfo/SliderHp")] Slider hpSlider;
    [Child("Canvas/PanelCharacterInfo/SliderHp/Text")] Text hpText;
    [Child("Canvas/PanelCharacterInfo/TextBattlePower")] Text battlePowerText;
    [Child("Canvas/PanelCharacterInfo/ImageFPTimer/Text")] Text fpTimer;

    CountdownText fpCountdown;

    protected override void Wake() => On(panel, "ImageCharacter/Button", () => Ui.Open(GameUI.Popup.Character));

    Text InfoText(string path) => panel.Find<Text>(path);

    public void SetVIPLevel() => InfoText("TextVIP").Content = $"{Hero.VIPLevel}";

    public void SetLevel()
    {
        InfoText("TextLevel").Content = $"{Hero.TotalLevel}";
        Ui.WarningButtons.ShowTraditionWarning();
        Ui.RewardMarks.NoticeLevelReward();
        Ui.WarningButtons.CheckAdvanceNotice();
    }

    public void SetCharacterName() => InfoText("TextName").Content = Hero.Name;

    public void SetCharacterImage()
    {
        panel.Need<Image>("ImageCharacter").Sprite =
            Config.LoadBundleAsset<Sprite>("gui_game", $"img_face_{Hero.ParentHeroId:00}_{Hero.FaceId:00}");
    }

    public void SetFP()
    {
        int most = Hero.MaxFp;
        // Without a maximum the bar is empty, which avoids a division by zero. The cast comes
        // before the division, so 30 of 40 gives 0.75.
        panel.Need<Slider>("SliderMp").Value = most > 0 ? (float)Hero.Fp / most : 0;
        InfoText("SliderMp/Text").Content = $"{Hero.Fp} / {most}";
    }

    public void SetExperience()
    {
        double percentage = Hero.ExperiencePercentage;
        panel.Need<Slider>("SliderExp").Value = (float)percentage / 100;
        // The cast cuts off the fraction: 99.9 still reads 99%.
        InfoText("TextExp").Content = $"{(int)percentage}%";
        panel.Need("SliderExp/TextAhead").Active = Hero.LearnsAhead;
    }

    public void SetPartyMemberCount() => InfoText("ButtonParty/Text").Content = Say("A02_BTN_003", Hero.MyParty?.MemberCount ?? 0);

    public void SetBuff(int count) => panel.Need<Text>("ButtonBuff/Text").Content = Say("A02_BTN_002", count);

    public void SetHP()
    {
        // A negative HpBar stands for no value yet and is filled from Hp.
        if (Hero.HpBar < 0) Hero.HpBar = Hero.Hp;
        // After the maximum has dropped below HpBar, the real Hp is shown instead.
        int shown = Hero.HpBar > Hero.TotalMaxHp ? Hero.Hp : Hero.HpBar;
        hpSlider.Value = shown / Hero.TotalMaxHp;
        hpText.Content = $"{shown}";
        Ui.WarningButtons.ShowHpWarning();
    }

    public void SetBattlePower() => battlePowerText.Content = Say("A02_TXT_001", Hero.BattlePower);

    public void ShowFPTimer()
    {
        fpCountdown ??= new(fpTimer, seconds => Say("A02_TXT_166", GameUI.FormatFPTime(seconds)));
        // Despite its name, the time is a point on the clock of RealNow: 130 at 100 leaves 30
        // seconds, and a past one leaves 0.
        fpCountdown.Show(Math.Max(Hero.FpAutoRecoveryRemainintTime - Clock.RealNow, 0));
    }
}
