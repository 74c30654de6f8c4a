using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A hero in town, and what the player sees and presses around him.</summary>
public sealed class HudTests : IDisposable
{
    readonly PlayedGame game = new();

    public HudTests() => game.Seconds(2);

    public void Dispose() => game.Dispose();

    void Refuses(string key, Action action)
    {
        Ui.ClearToastQueue(GameUI.ToastPosition.Center);
        game.Seconds(2);
        action();
        game.Seconds(0.3f);
        Assert.Equal([Config.Dic[key]], Toasts);
    }

    // --- Menus and the back key ---

    [Fact]
    public void The_menu_at_the_bottom_covers_what_lies_there_and_gives_it_back()
    {
        var toggle = Hud("PanelMenuBottom/Toggle").Get<Toggle>();
        string[] covered = ["PanelMenuBottom/Default", "JoystickImg", "PanelChat", "PanelMenuRightBottom1", "PanelMenuBottom/Toggle"];
        toggle.IsOn = true;
        Assert.All(covered, path => Assert.False(Hud(path).Active));
        game.Seconds(1);
        var buttons = Hud("PanelMenuBottom/Grid").Children.Where(place => place.Active).Select(place => place.Child(0)).ToArray();
        Assert.All(buttons, button => Assert.Equal((0, 1), (button.LocalPosition.Y, button.LocalScale.Y)));

        game.App.Input.Add(new(InputKind.Back));
        game.Seconds(1.5f);
        Assert.All(covered, path => Assert.True(Hud(path).Active));
        Assert.False(Hud("PanelMenuBottom/Grid").Active);
        Assert.False(Ui.PopupClear.HasHandlers);
    }

    [Fact]
    public void The_menu_at_the_bottom_has_gone_when_the_window_that_it_opened_is_closed()
    {
        Press("PanelMenuBottom/Toggle");
        game.Seconds(1);
        Press("PanelMenuBottom/Grid/ButtonMenuCharacter/Menu");
        game.Seconds(1);
        Press("PanelPopupCharacter/PopupBackground/ButtonClose");
        Assert.Equal((false, true, true), (IsShown("PanelMenuBottom/Grid"), IsShown("JoystickImg"), IsShown("PanelMenuRightBottom1")));
    }

    // --- Buffs ---

    [Fact]
    public void Buffs_show_their_time_and_are_gone_when_it_is_over()
    {
        Ui.UpdateBuffs();
        int before = Icons.Length;
        float now = Clock.RealNow;
        Hero.AddBuff(1, 2000, now + 3);
        // On another server blessings have levels.
        var blessing = Config.NpcBuffList.First(buff => buff.MasterySkillId == 10);
        var stronger = new NpcBuff(new() { buffId = 99, masterySkillId = 10, masterySkillLevel = 2 });
        stronger.NpcBuffAttrList.Add(new(new() { attrId = blessing.NpcBuffAttrList[0].AttrId, value = 900 }));
        Config.NpcBuffList.Add(stronger);
        Hero.AddNpcBuff([stronger.BuffId]);
        Hero.SetGuildBuff(2, 5, 100);
        Ui.SaveCurrentBattlePower();
        int weaker = Hero.BattlePower;
        Ui.UpdateBuffs();
        Assert.Equal(before + 3, Icons.Length);
        Assert.Equal(3, Icons.Intersect(["BuffItem:4", "BuffItem:20", "BuffItem:17"]).Count());
        Assert.Equal(Say("A02_BTN_002", Icons.Length), TextOf("PanelCharacterInfo/ButtonBuff/Text"));
        Assert.True(Hero.BattlePower > weaker);

        Ui.BuffPanel.OnSelectBuffItem(17);
        Assert.Equal((Config.GuildBuffList.Find(2).Name, "5.00%"), Assert.Single(Lines));
        Hud("PanelBuff/ImageBuffList/Grid/BuffItem:20").Get<Toggle>().IsOn = true;
        Assert.Equal("9%", Assert.Single(Lines).Item2);

        Ui.BuffPanel.OpenBuffPopup();
        game.Frame();
        Assert.Equal("00:00:02", TextOf("PanelBuff/ImageBuffList/Grid/BuffItem:4/Label"));
        Assert.Equal("00:01:39", TextOf("PanelBuff/ImageBuffList/Grid/BuffItem:17/Label"));
        game.Seconds(3);
        Assert.DoesNotContain("BuffItem:4", Icons);
        Assert.Contains("BuffItem:17", Icons);
        Assert.Empty(Hero.BuffList);
    }

    static string[] Icons => [.. Hud("PanelBuff/ImageBuffList/Grid").Children.Select(icon => icon.Name)];

    static (string, string)[] Lines =>
        [.. Hud("PanelBuff/ImageBuffInfo/Buffs").Children.Select(line => (line.Get<Text>().Content, line.Need<Text>("Text").Content))];

    [Fact]
    public void A_buff_for_gold_is_bought()
    {
        var buff = Config.MoneyBuffList.Find(1);
        var purse = game.Saved.Self;
        (Hero.Gold, Hero.OwnGold, purse.ownGold) = (0, 0, 0);
        Refuses("A06_TXT_009", () => Ui.SendMoneyBuffUse(1));
        Hero.Gold = purse.gold = 3 * buff.Price;
        Ui.SendMoneyBuffUse(1);
        game.Settle();
        Assert.Equal(2 * buff.Price, Hero.Gold);
        Assert.Contains("BuffItem:12", Icons);
    }

    // --- Potions ---

    [Fact]
    public void Potions_are_chosen_drunk_and_waited_for()
    {
        const int small = 1001;
        int count = Hero.GetItemCount(small);
        Ui.PotionSlots.SetHpPotionSlot(small, small);
        Assert.Equal($"{count}", TextOf("PanelMenuRight/ButtonPotion/TextCount"));
        Ui.PotionSlots.OpenPotionPopup(1); // nobody holds the button
        Assert.False(Hud("PanelPotion").Active);
        for (int i = 0; i < 2; i++)
        {
            Ui.PotionSlots.OnPotionPointerDown();
            Ui.PotionSlots.OpenPotionPopup(1);
        }
        Assert.Single(Hud("PanelPotion/Background/ScrollView/Viewport/Content").Children).Get<Button>().Press();
        Assert.False(Hud("PanelPotion").Active);

        game.Saved.Self.hp = Hero.Hp = Hero.HpBar = 700;
        var button = Hud("PanelMenuRight/ButtonPotion").Get<Button>();
        button.Press();
        game.Settle();
        Assert.Equal(count - 1, Hero.GetItemCount(small));
        Assert.True(Hero.Hp > 700);
        Assert.Equal($"{Hero.HpBar}", TextOf("PanelCharacterInfo/SliderHp/Text"));
        Assert.True(Hud("PanelMenuRight/ButtonPotion/CoolTime").Active);
        Refuses("A03_TXT_270", button.Press);

        // Who presses it six times a second drinks the next one as soon as it is ready.
        game.Saved.Self.hp = Hero.Hp = Hero.HpBar = 700;
        while (Hud("PanelMenuRight/ButtonPotion/CoolTime").Active && Hero.GetItemCount(small) == count - 1) TapQuickly();
        TapQuickly();
        game.Settle();
        Assert.Equal(count - 2, Hero.GetItemCount(small));
        game.Seconds(Config.GameConfig.ManualHpPotionCoolTime);
        Assert.False(Hud("PanelMenuRight/ButtonPotion/CoolTime").Active);
        Hero.InventoryList.Clear();
        Refuses("A02_TXT_179", button.Press);

        void TapQuickly()
        {
            game.Tap(button.Object);
            game.Frame(8);
        }
    }

    // --- Skills ---

    [Fact]
    public void A_skill_comes_into_the_slot_that_it_was_chosen_for()
    {
        Ui.HudMenus.ShowRightBottomBattleMenu(true);
        var skills = Hero.AccountHeroSkillList;
        Hero.Level = 60;
        Ui.SkillBar.UpdateHeroSkills();
        Ui.SkillBar.UpdateSkillPopup();
        Assert.True(skills.Count(skill => skill.IsOpened) >= 3);
        foreach (var skill in skills) skill.SlotId = -1;
        Choose(slot: 0, skill: 1);
        Choose(slot: 2, skill: 2); // before the first answer has come
        game.Settle();
        Assert.Equal((0, 2), (skills[1].SlotId, skills[2].SlotId));

        skills[1].ResetHeroSkill();
        game.Frame();
        var cover = Hud("PanelMenuRightBottom2/ButtonSkill0/ImageCover");
        Assert.Equal($"{MathF.Ceiling(skills[1].RemainCoolTime)}", cover.Need<Text>("Text").Content);
        Ui.SkillBar.OnSkillPointerDown(0);
        Ui.SkillBar.OpenSkillPopup(0); // it cools down
        Assert.False(Ui.SkillBar.SkillPopup.Active);
        game.Seconds(skills[1].HeroSkill.CoolTime + 0.1f);
        Assert.False(cover.Active);
    }

    void Choose(int slot, int skill)
    {
        Ui.SkillBar.OnSkillPointerDown(slot);
        Ui.SkillBar.OpenSkillPopup(slot);
        Ui.SkillBar.OnSkillPointerUp();
        Assert.True(Ui.SkillBar.SkillPopup.Active);
        Ui.SkillBar.SkillPopup.Need<Button>($"Background/ButtonSkill{skill}").Press();
        Assert.False(Ui.SkillBar.SkillPopup.Active);
    }

    // --- Toasts ---

    [Theory]
    [InlineData(1000, 39, 0.025f)]
    [InlineData(-200, 8, 0.025f)]
    [InlineData(10, 1, 0.05f)]
    public void A_change_of_the_battle_power_counts_up_and_flies_to_its_place(int change, int step, float interval)
    {
        Ui.DisplayToastMessage($"{change}", ToastType.BattlePower, GameUI.ToastPosition.BattlePower);
        game.Frame();
        var toast = Hud("Toast Panel").Children.Last(child => child.Name == "gui_toast:Toast05");
        var number = toast.Find<Text>("Message/Text");
        Assert.Equal(Say("A02_TXT_013", 0), number.Content);
        game.Seconds(interval + 0.01f);
        Assert.Equal(Say("A02_TXT_013", step), number.Content);
        game.Seconds(1.2f);
        Assert.Equal(Say("A02_TXT_013", Math.Abs(change)), number.Content);
        game.Seconds(1.6f);
        Assert.False(toast.Active);
    }

    // --- Times ---

    [Fact]
    public void Countdowns_that_overlap_leave_their_bar_where_it_was()
    {
        var bar = Hud("PanelBottomNotice/Layout/PanelFallingGauge/Background").Rectangle;
        var rest = bar.AnchoredPosition;
        Ui.FlightControls.StartCountDownEndFly();
        game.Seconds(1.5f);
        Assert.Equal(Say("A02_TXT_101", 4), bar.Object.Need<Text>("MainText").Content);
        Ui.FlightControls.StartCountDownEndFly();
        game.Seconds(6);
        Assert.Equal(rest, bar.AnchoredPosition);
        Assert.False(bar.Object.Parent.Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_day_begins_once(bool isGameFirst)
    {
        Config.FOH.FreePlayCount = 2;
        game.Skip(game.Realm.Now.Date.AddDays(1) - game.Realm.Now.DateTime - TimeSpan.FromSeconds(2), isGameFirst);
        Assert.Equal(2, Config.FOH.FreePlayCount);
        game.Seconds(2);
        Assert.Equal((0, 2), (Config.FOH.FreePlayCount, Config.FOH.FreePlayCountOfLastDate));
        Config.FOH.FreePlayCount = 1;
        game.Seconds(65); // the game asks for the time again
        Assert.Equal(1, Config.FOH.FreePlayCount);
    }

    [Fact]
    public void A_free_pick_is_marked_as_what_it_is()
    {
        Config.GameConfig.PickFreeInterval = Hero.CurrentFreeItemPickDuration + 5;
        Config.GameConfig.PickPetFreeInterval = Hero.CurrentFreePetPickDuration + 5;
        var (pets, shop) =
            (Hud("PanelMenuBottom/Grid/ButtonMenuPets/Menu/ContentsNoticeMark"), Hud("PanelMenuRightTop/Grid/ButtonMenuSelect/ContentsNoticeMark"));
        Hero.MainQuest = null; // the story is told: all menus are open
        Ui.Stop(Ui.MenuMarks.NoticeFreeGacha);
        Ui.Run(Ui.MenuMarks.NoticeFreeGacha);
        game.Seconds(4);
        Assert.Equal((false, false), (pets.Active, shop.Active));
        game.Seconds(2);
        Assert.Equal((true, true), (pets.Active, shop.Active));
        game.Seconds(2);
        Assert.True(Hud("PanelMenuBottom/Toggle/Background/ContentsNoticeMark").Active);
    }

    // --- Questions to the player and the device ---

    [Theory]
    [InlineData(0, false, "Y", true)]
    [InlineData(0, true, "Y", false)]
    [InlineData(101, true, "Y", true)]
    [InlineData(0, false, "y", false)]
    [InlineData(5, false, "Y", false)]
    public void Who_should_move_his_account_is_told(int result, bool isDone, string setting, bool isTold)
    {
        Config.SystemSettingList["serviceRelocationAutoPopupYn"] = Config.SystemSettingList["serviceRelocationRequestBtnYn"] = setting;
        game.Started.Answers["ServiceRelocationInfo"] = $$"""{"result":{{result}},"emailAddress":"","requestCompleted":{{(isDone ? "true" : "false")}}}""";
        Ui.SendServiceRelocationInfo();
        game.Seconds(1);
        Assert.Equal(isTold ? 3000 : 0, Ui.PopupCode);
        game.Errors.RemoveAll(line => line.Contains("ServiceRelocationInfo")); // refused ones are logged
    }

    [Fact]
    public void Consent_is_kept_and_asked_for_once_at_a_time()
    {
        game.App.Preferences.Delete(PreferenceKeys.AgeSetting);
        Ui.ConsentDialog.OpenAgreementPopup(1, true);
        Ui.ConsentDialog.OpenAgreementPopup(2, true);
        var popup = Hud("PopupAgreement");
        popup.Need<Toggle>("Background/Image/Toggle").IsOn = false;
        popup.Need<Button>("Background/ButtonAgree").Press();
        Assert.Null(Ui.MainCanvas.Find("PopupAgreement"));
        Assert.False(game.App.Preferences.Has(PreferenceKeys.AgeSetting));

        Ui.ConsentDialog.OpenAgreementPopup(2, true);
        Hud("PopupAgreement/Background/ButtonAgree").Get<Button>().Press();
        game.Seconds(0.2f);
        Assert.True(Config.CheckPermission);
        Assert.Equal((1, 1), (game.App.Preferences.GetInt(PreferenceKeys.AgreeViewAds), game.App.Preferences.GetInt(PreferenceKeys.AgreeAccessAuthority)));
    }

    [Fact]
    public void A_hint_waits_until_a_busy_player_has_pressed_it()
    {
        Hero.Level = Config.HelpEntryList.First(help => help.Type == 1).RequiredHeroLevel;
        Ui.HelpHints.StartHelpMessage(1);
        game.Seconds(15);
        Press("PanelGame/HelpMessage");
        Assert.True(IsShown("PanelPopupHelp"));
    }

    [Fact]
    public void A_hint_doesnt_run_out_behind_a_window()
    {
        Hero.Level = Config.HelpEntryList.First(help => help.Type == 1).RequiredHeroLevel;
        Ui.HelpHints.StartHelpMessage(1);
        Ui.OpenConfigPopup();
        game.Seconds(Config.GameConfig.HelpDisplayDuration + 5);
        Ui.CloseWindows();
        game.Seconds(Config.GameConfig.HelpDisplayDuration - 5);
        Assert.True(IsShown("PanelGame/HelpMessage"));
        game.Seconds(10);
        Assert.False(IsShown("PanelGame/HelpMessage"));
    }

    [Fact]
    public void A_hint_comes_and_goes_until_the_hero_has_outgrown_it()
    {
        var entry = Config.HelpEntryList.First(help => help.Type == 1 && help.DisplayLimitHeroLevel > help.RequiredHeroLevel + 1);
        (Config.GameConfig.HelpDisplayDuration, Config.GameConfig.HelpDisplayInterval) = (2, 5);
        Hero.Level = entry.RequiredHeroLevel;
        Ui.HelpHints.StartHelpMessage(1);
        Assert.Equal(entry.Title, TextOf("PanelGame/HelpMessage/ImageMask/Text"));
        var hint = Hud("PanelGame/HelpMessage");
        for (int i = 0; i < 2; i++)
        {
            Assert.True(hint.Active);
            game.Seconds(2.5f);
            Assert.False(hint.Active);
            game.Seconds(3);
        }
        Hero.Level = entry.DisplayLimitHeroLevel;
        Ui.HelpHints.StartHelpMessage(1);
        game.Seconds(6);
        Assert.False(hint.Active);
    }
}
