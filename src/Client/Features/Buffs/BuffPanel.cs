/*
 * Draws the row of buff icons and the description of the chosen one. ShowBuffIcons makes a toggle
 * for each Bonus that Buffs yields and turns the first on; a toggle's handler fills the info box
 * through Describe. The icon number ties this together: it names sprite and texts, and LinesOfBuff
 * finds the values by it, except for blessings, which bring their own. Timed icons are kept in
 * runningBuffs, whose labels ShowBuffTimes counts down while the panel is open. LoadBuffTemplates
 * must run before the first icons are made.
 */
namespace Zererizoz.Client;

/// <summary>An icon for each bonus that the hero has at the moment, and what the chosen one gives.</summary>
public sealed partial class BuffPanel : HudBehaviour
{
    // Icons that are named more than once
    const int WorldIcon = 6, ElixirIcon = 7, GoldIcon = 12, DiaIcon = 13, ArenaIcon = 15, GuildIcon = 16, FullMoonIcon = 20, BattlefieldIcon = 27,
        TournamentIcon = 35;

    /// <summary>
    /// The last of the elixir icons, ElixirIcon + 4; its line has a text of its own instead of the
    /// attribute's name.
    /// </summary>
    const int ElixirOfAll = 11;

    [Child("Canvas/PanelBuff")] SceneObject panel;
    [Child("Canvas/PanelBuff/ImageBuffList/Grid")] SceneObject buffGrid;
    [Child("Canvas/PanelBuff/ImageBuffInfo")] SceneObject buffInfo;
    [Child("Canvas/PanelBuff/ImageBuffInfo/Buffs")] SceneObject buffLines;

    /// <summary>The icons that show how long their buff still runs.</summary>
    readonly List<(CountdownText Label, float EndTime)> runningBuffs = [];

    /// <summary>The buff panel is open.</summary>
    bool isOpen;

    SceneObject itemTemplate, lineTemplate;

    public void LoadBuffTemplates()
    {
        itemTemplate = Config.LoadBundleAsset<SceneObject>("gui_game", "ToggleBuffItem");
        lineTemplate = Config.LoadBundleAsset<SceneObject>("gui_game", "TextBuff");
    }

    public void ShowBuffTimes()
    {
        if (!isOpen) return;
        // The rest is worked out from the end time at each call, so calls skipped while the panel
        // is closed cost no accuracy.
        foreach (var (label, endTime) in runningBuffs) label.Show(endTime - Clock.RealNow);
    }

    public void ShowBuffIcons()
    {
        // Icons and their labels go together: a label left in runningBuffs would belong to a
        // destroyed item.
        buffGrid.DestroyChildren();
        runningBuffs.Clear();
        Toggle first = null;
        int count = 0;
        foreach (var buff in Buffs())
        {
            var item = MakeBuffItem(buffGrid, buff);
            if (buff.EndTime > 0) runningBuffs.Add((new(item.Find<Text>("Label"), seconds => GameUI.FormatTime(seconds)), buff.EndTime));
            if (count++ == 0) first = item;
        }
        Ui.HeroCorner.SetBuff(count);
        // With no bonus there is no toggle to fill the info box, so it is hidden; Describe shows
        // it again.
        if (first == null) buffInfo.Active = false;
        else first.IsOn = true;
    }

    /// <param name="EndTime">0 for what lasts.</param>
    /// <param name="Blessing">has its icon in common with a skill.</param>
    readonly record struct Bonus(int Icon, float EndTime = 0, NpcBuff Blessing = null);

    /// <summary>What strengthens the hero now.</summary>
    static IEnumerable<Bonus> Buffs()
    {
        if (Hero.CurrentFame != null) yield return new(1);
        if (Hero.CurrentAchieve != null) yield return new(2);
        if (Hero.MyVIPLevel != null) yield return new(3);
        foreach (var kind in BuffExpiry.skillBuffs)
            if (kind.FindIn(Hero.BuffList) is { IsLive: true } buff) yield return new(kind.Icon, buff.EndTime);
        if (Hero.WorldBuff is { Value: > 0 }) yield return new(WorldIcon);
        // The place in the list sets the icon: the third elixir has 7 + 2 = 9. BonusesOf reckons
        // back from it, so ended elixirs must keep their place.
        for (int i = 0; i < Hero.ElixirList.Count; i++)
            if (Hero.ElixirList[i].IsLive) yield return new(ElixirIcon + i, Hero.ElixirList[i].EndTime);
        if (FindBought(Hero.GoldBuffList) is { IsLive: true } gold) yield return new(GoldIcon, gold.EndTime);
        if (FindBought(Hero.DiaBuffList) is { IsLive: true } dia) yield return new(DiaIcon, dia.EndTime);
        // A null EndTime fails the comparison, so Value is read only when there is one. A blessing
        // whose skill has no icon is left out.
        foreach (var blessing in Hero.NpcBuffList)
            if (blessing.EndTime > Clock.RealNow && IconOfBlessing(blessing.MasterySkillId) is { } icon) yield return new(icon, blessing.EndTime.Value, blessing);
        if (Config.Arena?.ArenaWinnerBuffList is [{ IsLive: true } arena, ..]) yield return new(ArenaIcon, arena.EndTime);
        if (Config.TournamentArenaFinal?.TournamentArenaWinnerBuffList is [{ IsLive: true } final, ..]) yield return new(TournamentIcon, final.EndTime);
        for (int i = 0; i < Hero.GuildBuffList.Count; i++)
            if (Hero.GuildBuffList[i].IsLive) yield return new(GuildIcon + i, Hero.GuildBuffList[i].EndTime);
        // The id moves the icon up: id 3 gives 20 + 3 = 23.
        if (Hero.FullMoonBuff is { IsLive: true } moon) yield return new(FullMoonIcon + Hero.FullMoonBuffId, moon.EndTime);
        if (Config.GuildBattlefield?.GuildBattlefieldWinnerBuffList is [{ IsLive: true } field, ..]) yield return new(BattlefieldIcon, field.EndTime);
    }

    /// <summary>
    /// One attribute is enough to find a purchase, as its end time is taken for the whole list.
    /// </summary>
    public static BaseBuff FindBought(List<BaseBuff> buffs) => buffs.Find(static buff => buff.AttrId, AttributeId.PhysicalOffenseAmp);

    /// <summary>A villager's blessing looks like the skill that does the same.</summary>
    static int? IconOfBlessing(int masterySkillId) => masterySkillId switch { 15 => 4, 10 => 20, 5 => 5, _ => null };

    Toggle MakeBuffItem(SceneObject parent, Bonus buff)
    {
        int icon = buff.Icon;
        var item = itemTemplate.Copy(parent);
        item.Name = $"BuffItem:{icon}";
        item.Need<Image>("Background").Sprite = Config.LoadBundleAsset<Sprite>("gui_game", $"ico_buff_{icon:00}");
        item.Need("Label").Active = buff.EndTime > 0;
        var toggle = item.Get<Toggle>();
        toggle.Group = parent.Get<ToggleGroup>();
        // The handler keeps the bonus itself, so a blessing shows its own attributes though a
        // skill has the same icon. Being turned off is ignored, as the next toggle fills the box
        // anew.
        toggle.Changed.On(this, isOn =>
        {
            if (isOn) Describe(icon, buff.Blessing == null ? LinesOfBuff(icon) : LinesOf(buff.Blessing));
        });
        return toggle;
    }

    // --- The chosen one ---

    public void OnSelectBuffItem(int icon) => Describe(icon, LinesOfBuff(icon));

    void Describe(int icon, IEnumerable<(string Name, string Value)> lines)
    {
        buffInfo.Active = true;
        buffLines.DestroyChildren();
        // Texts are looked up by the icon in two digits: icon 4 reads BUFF_TXT_04_01 and
        // BUFF_TXT_04_02.
        buffInfo.Need<Text>("TextBuffName").Content = Say($"BUFF_TXT_{icon:00}_01");
        buffInfo.Need<Text>("TextBuffDes").Content = Say($"BUFF_TXT_{icon:00}_02", SourceOfBuff(icon));
        foreach (var (name, value) in lines)
        {
            var line = lineTemplate.Copy(buffLines);
            line.Name = $"BuffText:{icon}";
            line.Get<Text>().Content = name;
            line.Need<Text>("Text").Content = value;
        }
    }

    /// <summary>The title, level or skill that the buff comes from, where its description names it.</summary>
    static string SourceOfBuff(int icon) => icon switch
    {
        1 => Hero.CurrentFame?.Title,
        2 => Hero.CurrentAchieve?.Title,
        3 => Hero.VIPLevel.ToString(),
        4 => Say("S-BUFF_NAME_002"),
        5 => Say("S-BUFF_NAME_001"),
        20 => Say("S-BUFF_NAME_003"),
        32 => Say("S-BUFF_NAME_006"),
        33 => Say("S-BUFF_NAME_005"),
        34 => Say("S-BUFF_NAME_004"),
        _ => "",
    };

    static IEnumerable<(string Name, string Value)> LinesOfBuff(int icon)
    {
        // The world and guild buffs hold a percentage and a factor, so they are formatted here;
        // the others go through BonusesOf.
        switch (icon)
        {
            case WorldIcon: return [(Say("W-BUFF_TXT_01"), $"{Hero.WorldBuff?.Value ?? 0:0.00}%")];
            case >= GuildIcon and < GuildIcon + 4:
                // Icon 18 gives place 2 in the hero's list and id 3 in the config, one higher. The
                // value is a factor: 1.05 shows as 5.00%.
                int guildBuff = icon - GuildIcon;
                return [(Config.GuildBuffList.Find(guildBuff + 1)?.Name ?? "", $"{(Hero.GuildBuffList[guildBuff].Value - 1) * 100:0.00}%")];
        }
        return BonusesOf(icon).Select(buff =>
            (icon == ElixirOfAll ? Say("A02_TXT_168") : buff.Name, Config.FormatAttributeValue(buff.AttrId, buff.Value)));
    }

    static IEnumerable<BaseBuff> BonusesOf(int icon)
    {
        // Full moon icons run from 21 to 25, since 20 is taken by a skill. An icon outside the
        // cases gives no lines.
        return icon switch
        {
            1 => Hero.CurrentFame?.FameBuffList ?? [],
            2 => Hero.CurrentAchieve?.AchieveBuffList ?? [],
            3 => Hero.MyVIPLevel?.VipLevelBuffList ?? [],
            4 or 5 or 20 => Hero.BuffList.Where(buff => BuffExpiry.KindOfIcon(icon).Attributes.Contains(buff.AttrId)),
            32 or 33 or 34 => Hero.BuffList.Where(BuffExpiry.KindOfIcon(icon).Includes),
            >= ElixirIcon and <= ElixirOfAll => [Hero.ElixirList[icon - ElixirIcon]],
            GoldIcon => Hero.GoldBuffList,
            DiaIcon => Hero.DiaBuffList,
            ArenaIcon => Config.Arena.ArenaWinnerBuffList,
            > FullMoonIcon and <= FullMoonIcon + 5 when Hero.FullMoonBuff != null => [Hero.FullMoonBuff],
            BattlefieldIcon => Config.GuildBattlefield.GuildBattlefieldWinnerBuffList,
            TournamentIcon => Config.TournamentArenaFinal.TournamentArenaWinnerBuffList,
            _ => [],
        };
    }

    static IEnumerable<(string Name, string Value)> LinesOf(NpcBuff blessing) =>
        blessing.NpcBuffAttrList.Select(bonus => (Config.GetAttrName(bonus.AttrId), Config.FormatAttributeValue(bonus.AttrId, (float)bonus.Value)));

    // --- The panel ---

    public void OpenBuffPopup()
    {
        Log.Info("OpenBuffPopup");
        // Read first, because CloseBuffPopup sets isOpen to false; read afterwards, it would make
        // each call open the panel.
        bool opens = !isOpen;
        CloseBuffPopup();
        isOpen = panel.Active = opens;
        if (opens) Ui.PopupClear.On(this, HideBuffPanel);
    }

    public void CloseBuffPopup()
    {
        HideBuffPanel();
        Ui.TargetPanels.CloseTargetPlayerInfo();
    }

    public void HideBuffPanel()
    {
        // Runs on each way of closing, even if the panel is closed already, so that the handler
        // from OpenBuffPopup neither stays nor piles up.
        Ui.PopupClear.Off(HideBuffPanel);
        isOpen = panel.Active = false;
    }
}
