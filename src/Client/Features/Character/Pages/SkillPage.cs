/*
 * Lists the hero's skills and shows the terms of the next level for the chosen one. Show refills
 * the rows, chooses one and refreshes the alarm; Enter, Celebrate and a change in Prospects go
 * through it. SkillRow fills a row and works out the strength, which GainOf also uses. CanGrow
 * decides the notice mark in a row and feeds Prospects. The button only raises LevelUpSkill; the
 * new values are drawn by a later Show.
 */
namespace Zererizoz.Client;

/// <summary>The hero's skills, and what the next level of the chosen one brings and takes.</summary>
public sealed partial class SkillPage : CharacterPage
{
    const string Values = "ImageInfo1/", Terms = "ImageInfo2/";

    [Child("ImageCenterBackground/ScrollView")] Rows list;
    [Child(Values + "Image1/TextCurr")] Text now;
    [Child(Values + "Image2/TextNext")] Text next;
    [Child(Terms + "TextReqLvl/Text")] Text heroLevel;
    [Child(Terms + "ImageMastery/Slider/Fill")] Image mastery;
    [Child(Terms + "ImageMastery/Slider/Text")] Text masteryText;
    [Child(Terms + "TextReqRes/ImageGold")] PriceTag gold;
    [Child(Terms + "TextReqRes/ImageMagic")] PriceTag powder;
    [Child("ButtonSkillLevelUp")] Button levelUp;

    /// <summary>A level that was mastered by use costs nothing.</summary>
    public static bool CanGrow(AccountHeroSkill skill) => skill.IsOpened && skill.Level < Math.Min(skill.MaxHeroSkillLevel, skill.CurrentMaxHeroSkillLevel)
        && (skill.SkillDegree >= skill.RequiredSkillDegree || (Hero.TotalGold >= skill.RequiredGold && Hero.MagicPowder >= skill.RequiredMagicPowder));

    /// <summary>
    /// CanGrow leaves the hero's level out of account; here it counts too.
    /// </summary>
    public static bool CanGrowNow(AccountHeroSkill skill) => CanGrow(skill) && Hero.TotalLevel >= skill.RequiredHeroLevel;

    /// <summary>
    /// The redraw keeps the chosen row, whereas Enter goes back to the first.
    /// </summary>
    protected override void Wake() => this.Follow(Prospects, () => Show(list.ChosenIndex));

    /// <summary>Another number as soon as a skill has been mastered further, or can grow.</summary>
    static int Prospects()
    {
        var mark = new HashCode();
        // Gold and powder enter only through CanGrow, so an income that makes no skill affordable
        // causes no redraw. The hash is good for comparison within one run only.
        foreach (var skill in Hero.AccountHeroSkillList) mark.Add((skill.SkillDegree, skill.IsOpened, CanGrow(skill)));
        return mark.ToHashCode();
    }

    public override void Enter() => Show(0);

    void Show(int chosen)
    {
        // The rows are filled before one is chosen, and ShowDetails is handed along for the chosen
        // skill.
        list.Show(Hero.AccountHeroSkillList, (SkillRow row, AccountHeroSkill skill) => row.Fill(skill), ShowDetails);
        list.Choose(chosen);
        Window.UpdateSkillAlarm();
    }

    void ShowDetails(AccountHeroSkill skill)
    {
        // A required level of 0 marks a skill that has no next level.
        bool hasNext = skill.RequiredHeroLevel != 0;
        now.Content = skill.Description;
        next.Content = hasNext ? Brightened(skill.NextDescription) : Say("A03_TXT_236");
        heroLevel.Content = Say("A03_TXT_201", hasNext ? skill.RequiredHeroLevel : Config.GameConfig.MaxHeroLevel);
        // A requirement of 0 would divide by zero, so the bar stays empty. A degree of 30 out of
        // 120 fills 0.25 of it.
        mastery.FillAmount = skill.RequiredSkillDegree == 0 ? 0 : (float)skill.SkillDegree / skill.RequiredSkillDegree;
        masteryText.Content = $"{skill.SkillDegree}/{skill.RequiredSkillDegree}";
        // Reads the bar, which therefore has to be set first. A full bar, or the lack of a next
        // level, shows both prices as 0.
        bool isFree = mastery.FillAmount >= 1 || !hasNext;
        gold.Show(Money.TotalGold, isFree ? 0 : skill.RequiredGold);
        powder.Show(Money.MagicPowder, isFree ? 0 : skill.RequiredMagicPowder);
        levelUp.IsInteractable = hasNext;
        levelUp.Does(() => Window.LevelUpSkill.Raise(skill));
    }

    /// <summary>The value behind the last "=" is the one that grows.</summary>
    static string Brightened(string description)
    {
        // In "a=#526609 b=#526609" only the second colour is changed. Without any "=" the search
        // gives -1, the split falls at 0 and the whole text is treated as the value.
        int value = description.LastIndexOf('=') + 1;
        return description[..value] + description[value..].Replace("#526609", "#80f12e");
    }

    public void Celebrate(AccountHeroSkill skill)
    {
        // Redrawn first, so that the effect plays on a row that already shows the new level.
        Show(list.ChosenIndex);
        Sparkle("fx_skillup", list[Hero.GetSkillIndex(skill)].Find("ImageBackground"));
    }

    /// <returns>what the last level has added, in words.</returns>
    public static string GainOf(AccountHeroSkill skill)
    {
        // With a factor of 0.1 and 0.02 per level, level 3 gives 14 and level 2 gives 12, so the
        // gain reads 2.
        string gain = $"{SkillRow.Strength(skill, skill.Level) - SkillRow.Strength(skill, skill.Level - 1):0.##}", kind = SkillRow.KindOf(skill);
        // The six ids named here are the keys of SkillRow.Buffs. One added there but not here
        // would get the last text, which leaves out the kind.
        return skill.HeroSkillId switch
        {
            5 => Say("A02_TXT_153", Say("A03_TXT_421"), kind, gain),
            10 => Say("A02_TXT_153", Say("A03_TXT_422"), kind, gain),
            15 => Say("A02_TXT_153", Say("A03_TXT_423"), kind, gain),
            102 or 202 or 302 => $"{skill.HeroSkill.Name}: {kind} {gain}%",
            _ => Say("A02_TXT_152", skill.HeroSkill.Name, gain),
        };
    }
}

/// <summary>A skill in the list: its strength now and at the next level, or what opens it.</summary>
public sealed partial class SkillRow : Behaviour
{
    /// <summary>The skills that strengthen their hero, and the text of what each raises.</summary>
    static readonly Dictionary<int, string> Buffs = new()
    {
        [5] = "A03_TXT_416", [10] = "A03_TXT_417", [15] = "A03_TXT_418", [102] = "A03_TXT_418", [202] = "A03_TXT_417", [302] = "A03_TXT_441",
    };

    [Child("ImageBackground/Image")] Image picture;
    [Child("ImageBackground/ImageLock")] SceneObject padlock;
    [Child("Open")] SceneObject open;
    [Child("Open/TextName")] Text skillName;
    [Child("Open/TextLevel")] Text level;
    [Child("Open/Text")] Text kind;
    [Child("Open/TextValue")] Text value;
    [Child("Open/TextNextValue")] Text nextValue;
    [Child("TextUnlockLevel")] Text condition;
    [Child("ContentsNoticeMark")] SceneObject notice;

    /// <summary>
    /// A skill outside the table gets the general text.
    /// </summary>
    public static string KindOf(AccountHeroSkill skill) => Say(Buffs.GetValueOrDefault(skill.HeroSkillId, "A03_TXT_415"));

    /// <returns>per cent.</returns>
    public static float Strength(AccountHeroSkill skill, int level)
    {
        // A skill of the table takes its numbers from its abnormal state if it has one; otherwise
        // its own factors count.
        var (factor, perLevel) = Buffs.ContainsKey(skill.HeroSkillId) && skill.HeroSkill.AbnormalState is { } state
            ? (state.Factor, state.FactorPerLevel)
            : (skill.HeroSkill.Factor, skill.HeroSkill.FactorPerLevel);
        // Level 1 is the bare factor. With 1.2 and 0.05 per level, level 4 gives (1.2 + 3 * 0.05)
        // * 100 = 135.
        return MathF.Round((factor + (level - 1) * perLevel) * 100, 2);
    }

    /// <summary>
    /// An open skill shows its values and a closed one its padlock and condition. The other texts
    /// are filled in either way, and the next value is hidden once the highest level is reached.
    /// </summary>
    public void Fill(AccountHeroSkill skill)
    {
        var row = skill.HeroSkill;
        Get<Button>().IsInteractable = open.Active = picture.Object.Active = skill.IsOpened;
        condition.Object.Active = padlock.Active = !skill.IsOpened;
        notice.Active = SkillPage.CanGrow(skill);
        picture.Sprite = Config.LoadBundleAsset<Sprite>("gui_skills", $"sk_{skill.HeroSkillId:000}");
        (skillName.Content, level.Content) = (row.Name, Say("A03_TXT_414", skill.Level, skill.CurrentMaxHeroSkillLevel));
        (kind.Content, value.Content) = (KindOf(skill), Say("A03_TXT_419", Strength(skill, skill.Level)));
        (nextValue.Object.Active, nextValue.Content) = (skill.Level < skill.MaxHeroSkillLevel, Say("A03_TXT_419", Strength(skill, skill.Level + 1)));
        // An unusable skill has a text of its own. An ultimate skill adds a second line with the
        // level that it asks of all skills.
        condition.Content = !row.IsUsable ? Say("A03_TXT_440")
            : Say("A03_TXT_197", row.RequiredHeroLevel) + (row.IsUltimateSkill ? "\n" + Say("A03_TXT_439", row.RequiredAllSkillLevel) : "");
    }
}
