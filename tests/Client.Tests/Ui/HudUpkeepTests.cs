using System.Text.Json;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the play screen keeps up by itself, and its controls under a real finger.</summary>
public sealed class HudUpkeepTests : IDisposable
{
    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    void Hold(string path) => game.Tap(Hud(path).Rectangle.ToScreen(Hud(path).Rectangle.Area.Center), heldSeconds: 0.6f);

    // --- Clocks and logs ---

    [Fact]
    public void The_servers_clock_is_asked_for_every_minute()
    {
        game.Seconds(1);
        game.Clock.Pass(3600);
        game.Seconds(50);
        Assert.InRange(Lag(), 3599, 3601);
        game.Seconds(10);
        Assert.InRange(Lag(), -1, 1);
        Assert.Equal("3-4 10:01", TextOf("JoystickImg/Text2"));

        double Lag()
        {
            game.Seconds(1);
            return (game.Realm.Now.DateTime - Config.GameConfig.GetCurrentServerTime()).TotalSeconds;
        }
    }

    [Fact]
    public void Long_before_a_silent_link_counts_as_lost_the_player_hears_why_nothing_moves()
    {
        game.Cable.IsSilent = true;
        game.Seconds(4);
        Assert.DoesNotContain(Say("A02_TXT_906"), Toasts);
        HashSet<float> heights = [];
        for (int again = 0; again < 4; again++)
        {
            game.UntilToast("A02_TXT_906");
            heights.Add(Hud("Toast Panel").GetInChildren<Text>()[0].Object.Position.Y);
            game.Until(() => Toasts.Length == 0, seconds: 3);
        }
        Assert.Single(heights); // it doesn't wander down the screen

        game.Cable.IsSilent = false;
        game.Seconds(4);
        Assert.DoesNotContain(Say("A02_TXT_906"), Toasts);
        Assert.False(ModalPanel.Instance().IsOpen);
    }

    /// <summary>A device that notes what it is asked, and can't do any of it.</summary>
    sealed class FailingDevice : IDeviceSdk
    {
        public List<string> Requests { get; } = [];

        public long Request(string request, string objectName, string methodName)
        {
            Requests.Add(request);
            string answer = JsonSerializer.Serialize(new { asyncToken = Requests.Count, content = """{"result":1}""" });
            Ui.CallLater(() => SceneObject.SendTo(objectName, methodName, answer), 0.1f);
            return Requests.Count;
        }
    }

    [Fact]
    public void Status_logs_go_out_in_their_interval_and_one_that_fails_is_told_unless_there_is_another_question()
    {
        const string question = "Modal Panel/Model Dialogue Panel/Question Panel/Text";
        var device = new FailingDevice();
        game.App.Part<ConnectionSettings>().DeviceSdk = device;
        (Config.SystemSettingList["statusLoggingYn"], Config.SystemSettingList["statusLoggingInterval"]) = ("Y", "2000");
        Config.SystemSettingList["statusLoggingUrl"] = "http://logs.test/status";
        Ui.Alert("Are you there?", "Yes", null);
        Ui.Run(Ui.StatusMeter.StatusLoggingRoutine);
        game.Seconds(1);
        Assert.Equal("Are you there?", TextOf(question));
        ModalPanel.Instance().ClosePanel();
        game.Seconds(2);

        Assert.Equal(2, device.Requests.Count(request => request.Contains("StatusLogging") && request.Contains("logs.test")));
        Assert.Equal((true, "StatusLoggingNAResponse Error"), (ModalPanel.Instance().IsOpen, TextOf(question)));
        Assert.NotEmpty(game.Errors);
        game.Errors.Clear();
    }

    [Theory]
    [InlineData("Y", 1)]
    [InlineData("y", 0)]
    public void Steps_are_logged_where_the_service_wants_it(string setting, int count)
    {
        var asked = new List<string>();
        game.App.Web.Serve("http://logs.test/", call =>
        {
            asked.Add(call.Url);
            call.Answer("ok");
        });
        (Config.SystemSettingList["loggingYn"], Config.SystemSettingList["loggingUrl"]) = (setting, "http://logs.test/steps");
        Ui.SendLog("FallenCity", 40);
        game.Settle();
        Assert.Equal(Enumerable.Repeat($"http://logs.test/steps?SVR_ID={Config.SelectedServerId}&ACNT_ID={Hero.CharacterAccountId}&SCN_NM=FallenCity&STEP=40",
            count), asked);
    }

    // --- Bars and buttons ---

    [Fact]
    public void The_hp_bar_shows_the_real_hp_where_its_own_number_makes_no_sense()
    {
        int most = (int)Hero.TotalMaxHp;
        Hero.Hp = 500;
        foreach (var (bar, shown) in ((int, int)[])[(-1, 500), (most + 200, 500), (most, most), (300, 300)])
        {
            Hero.HpBar = bar;
            Ui.HeroCorner.SetHP();
            Assert.Equal(($"{shown}", shown / Hero.TotalMaxHp),
                (TextOf("PanelCharacterInfo/SliderHp/Text"), Hud("PanelCharacterInfo/SliderHp").Get<Slider>().Value));
        }
    }

    [Fact]
    public void Every_blessing_of_the_town_has_an_icon()
    {
        Ui.UpdateBuffs();
        var icons = Hud("PanelBuff/ImageBuffList/Grid");
        int before = icons.ChildCount;
        Hero.AddNpcBuff([.. Config.NpcBuffList.Select(buff => buff.BuffId)]);
        Ui.UpdateBuffs();
        Assert.Equal(before + Config.NpcBuffList.Count, icons.ChildCount);

        Hero.NpcBuffList[^1].EndTime = Clock.RealNow;
        game.Frame();
        Assert.Equal((before, false), (icons.ChildCount, Hero.IsNpcBuff));
    }

    [Fact]
    public void Holding_the_potion_opens_the_choice_and_drinks_none()
    {
        int potion = Hero.ManualHpPotionId, count = Hero.GetItemCount(potion);
        game.Saved.Self.hp = Hero.Hp = Hero.HpBar = 100;
        Hold("PanelMenuRight/ButtonPotion");
        game.Frame(5);
        Assert.True(IsShown("PanelPotion"));
        Assert.Equal(count, Hero.GetItemCount(potion));
    }

    [Fact]
    public void Automatic_drinking_stays_off_without_potions()
    {
        var toggle = Hud("PanelMenuRight/ToggleAutoPotion").Get<Toggle>();
        toggle.IsOn = false;
        Ui.PotionSlots.SetHpPotionUseAutomatic(true);
        Assert.True(IsShown("PanelMenuRight/ToggleAutoPotion/ImageEffect"));

        toggle.IsOn = false;
        game.Frame(5);
        Hero.InventoryList.Clear();
        toggle.IsOn = true;
        game.Frame(2);
        Assert.False(toggle.IsOn || IsShown("PanelMenuRight/ToggleAutoPotion/ImageEffect"));
        Assert.Contains(Say("A02_TXT_178"), Toasts);
    }

    [Fact]
    public void Without_a_weapon_skills_are_grey_but_can_still_be_exchanged()
    {
        const string skill = "PanelMenuRightBottom2/ButtonSkill0";
        Ui.HudMenus.ShowRightBottomBattleMenu(true);
        Assert.True(IsUsable(skill));

        Hero.EquippedHeroGearList.Clear();
        Ui.SkillBar.UpdateHeroSkills();
        Assert.False(IsUsable(skill));
        Assert.Equal(0.3f, Hud($"{skill}/Image").Get<Image>().Alpha, 0.01f);
        Hold(skill);
        Assert.Contains(Say("A02_TXT_083"), Toasts);
        Assert.True(IsShown("PanelSkill/Background/ButtonSkill0/ImageCheck"));
    }
}
