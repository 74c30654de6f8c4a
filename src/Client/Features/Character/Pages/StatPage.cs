/*
 * Shows who the hero is and, below tabs, his attributes, his stat points or his orbs. Enter fills
 * in the fixed data and opens the first tab; ShowView switches the panels, and DrawView refreshes
 * the current one when a followed value changes. Points are first placed in the four steppers, and
 * Placed and Remaining are computed from these. Only the confirm button sends them, through
 * ChangeStats. The steppers have to be gathered in Wake before anything counts or clears them.
 */
namespace Zererizoz.Client;

/// <summary>Who the hero is, and three views of his strength: the attributes, the points that he spends on his stats, and what orbs have added.</summary>
public sealed partial class StatPage : CharacterPage
{
    const string Head = "ImageCenterBackground/", Points = "DisplayStat/ImageBackground/";

    /// <summary>In the order in which the server takes them.</summary>
    static readonly string[] StatRows = ["ImageStrength", "ImageAgility", "ImageStemina", "ImageIntelligence"];

    [Child(Head + "ImageCharacterName/Text")] Text heroName;
    [Child(Head + "ImageBattlePoint/Text")] Text power;
    [Child(Head + "Place")] SceneObject place;
    [Child(Head + "ImageLvl/TextVal")] Text level;
    [Child(Head + "ImagePK/TextVal")] Text pkPoints;
    [Child(Head + "ImageJob/TextVal")] Text job;
    [Child(Head + "ImageGuild/TextVal")] Text guild;
    [Child("Toggles")] Tabs views;
    [Child("DisplayAttr")] SceneObject attributeView;
    [Child("DisplayAttr/ImageBackground")] Rows attributes;
    [Child("DisplayStat")] SceneObject pointView;
    [Child(Points + "ImageRemainStat/TextStat")] Text remaining;
    [Child(Points + "ImageRemainStat/Toggle")] Toggle automatic;
    [Child(Points + "ImageRemainStat/Toggle/Label")] Text automaticLabel;
    [Child("DisplayStat/ButtonInitStat")] Button reset;
    [Child("DisplayStat/ButtonRcmdStat")] Button recommend;
    [Child("DisplayStat/ButtonConfirm")] Button confirm;
    [Child("DisplayStat/ButtonCancel")] Button cancel;
    [Child("DisplayOrb")] SceneObject orbView;
    [Child("DisplayOrb/ButtonAcq")] Button getOrbs;

    StepperControl[] steppers;

    int Placed => steppers.Sum(stepper => stepper.Value);
    /// <summary>
    /// Can fall below 0 if the hero's points drop while some are placed; Place allows for that.
    /// </summary>
    int Remaining => Hero.StatPoint - Placed;

    protected override void Wake()
    {
        // The order of StatRows becomes the order of the steppers, and the confirm button passes
        // them by index. ShowOrbs and DrawPoints pair their values with the rows by position too,
        // so a change of order concerns all of them.
        steppers = [.. StatRows.Select(row => Need<StepperControl>($"{Points}{row}/Stepper"))];
        foreach (var stepper in steppers)
        {
            // Buttons and typed numbers end in Place, which keeps them within the points at hand.
            stepper.AddValue.On(this, _ => Place(stepper, stepper.Value + 1));
            stepper.SubtractValue.On(this, _ => Place(stepper, stepper.Value - 1));
            stepper.SetValue.On(this, (_, typed) => Place(stepper, typed));
            stepper.GetRemainStatEvent = () => Remaining;
        }
        views.Changed.On(this, ShowView);
        automatic.Changed.On(this, SetAutomatic);
        reset.Does(() => Window.Pages.OpenInitStat());
        recommend.Does(OpenRecommendStat);
        confirm.Does(() => Window.ChangeStats.Raise(steppers[0].Value, steppers[1].Value, steppers[2].Value, steppers[3].Value));
        cancel.Does(ResetStat);
        getOrbs.Does(() => Window.AcquireOrb.Raise());
        level.Follow(() => Hero.TotalLevel, reached => $"{reached}");
        power.Follow(() => Hero.BattlePower, points => Say("A03_TXT_002", points));
        pkPoints.Follow(() => Hero.PkPoint, points => $"{points}");
        // The values are compared as one tuple, so a change in any of them redraws the current
        // view once.
        this.Follow(
            () => (Hero.BattlePower, Hero.TotalMaxHp, Hero.StatPoint, Hero.StatStrength, Hero.StatAgility, Hero.StatStamina, Hero.StatIntelligence), DrawView);
    }

    public override void Enter()
    {
        Window.ShowHero(place, Hero.CostumeId);
        heroName.Content = Hero.Name;
        job.Content = Config.DefaultCharacterList.Find(Hero.CharacterId)?.Name;
        views.Show(0);
    }

    /// <summary>He may join a guild or lose it at any time.</summary>
    protected override void Frame() => guild.Content = Hero.Guild?.Name ?? "";

    void ShowView(int view)
    {
        (attributeView.Active, pointView.Active, orbView.Active) = (view == 0, view == 1, view == 2);
        // Turning to the page of points starts it afresh with empty steppers; the other views only
        // need drawing.
        if (view == 1) DisplayStatCharacterStats();
        else DrawView();
    }

    /// <summary>The hero may hunt on meanwhile. What the player has placed on the page of points stays.</summary>
    void DrawView()
    {
        if (views.Current == 0) ShowAttributes();
        else if (views.Current == 1) DrawPoints();
        else ShowOrbs();
    }

    void ShowAttributes()
    {
        // MaxFp is formatted on the spot, since its line carries no attribute id; the other lines
        // leave the format to the attribute.
        attributes.Show(
        [
            Line("A03_TXT_005", AttributeId.MaxHp, Hero.TotalMaxHp), new(Say("A03_TXT_282"), $"{Hero.MaxFp:n0}"),
            Line("A03_TXT_007", AttributeId.PhysicalOffense, Hero.TotalPhysicalOffense),
            Line("A03_TXT_008", AttributeId.MagicalOffense, Hero.TotalMagicalOffense),
            Line("A03_TXT_009", AttributeId.PhysicalDefense, Hero.TotalPhysicalDefense),
            Line("A03_TXT_010", AttributeId.MagicalDefense, Hero.TotalMagicalDefense),
            Line("A03_TXT_011", AttributeId.Accuracy, Hero.TotalAccuracy), Line("A03_TXT_012", AttributeId.Dodge, Hero.TotalDodge),
            Line("A03_TXT_013", AttributeId.Critical, Hero.TotalCritical), Line("A03_TXT_014", AttributeId.Block, Hero.TotalBlock),
            Line("A03_TXT_015", AttributeId.AttackSpeed, Hero.TotalAttackSpeed),
        ]);

        static Gain Line(string key, int attrId, float value) => new(Say(key), Config.FormatAttributeValue(attrId, value));
    }

    void ShowOrbs()
    {
        // One limit, set by the hero's tradition, holds for all four stats.
        int limit = Config.TraditionList.Find(Hero.Tradition).MarbleStatLimit;
        foreach (var (row, points) in StatRows.Zip([Hero.Strength, Hero.Agility, Hero.Stamina, Hero.Intelligence]))
        {
            // The cast keeps the fraction: 30 points of 120 fill 0.25 of the bar.
            Need<Image>($"DisplayOrb/ImageBackground/{row}/Slider/Fill").FillAmount = (float)points / limit;
            Need<Text>($"DisplayOrb/ImageBackground/{row}/Slider/Text").Content = $"{points}/{limit}";
        }
    }

    // --- Spending points. Nothing is sent until the player confirms ---

    public void DisplayStatCharacterStats()
    {
        ShowSwitch();
        // Drops what has been placed, which DrawPoints alone would keep.
        ResetStat();
        DrawPoints();
    }

    /// <summary>Beside the points that were spent stands what orbs and elixirs add.</summary>
    void DrawPoints()
    {
        (int Spent, int WithoutGear)[] stats =
        [
            (Hero.StatStrength, Hero.CharacterStrength - Hero.EquipmentStrength), (Hero.StatAgility, Hero.CharacterAgility - Hero.EquipmentAgility),
            (Hero.StatStamina, Hero.CharacterStamina - Hero.EquipmentStamina),
            (Hero.StatIntelligence, Hero.CharacterIntelligence - Hero.EquipmentIntelligence),
        ];
        // With 50 in all, 8 of it from gear and 30 spent, the line shows 30 and 42 - 30 = 12.
        foreach (var (row, (spent, all)) in StatRows.Zip(stats))
            Need<Text>($"{Points}{row}/TextStat").Content = Say("A03_TXT_028", $"{spent:n0}", $"{all - spent:n0}");
        // The hero's free points may have changed as well, and with them the rest and the buttons.
        UpdateRemainStat();
    }

    /// <summary>As the server has it, also after it has refused a change.</summary>
    public void ShowSwitch() => ShowSwitch(Hero.StatAutoDistribution);

    void ShowSwitch(bool isAutomatic)
    {
        // Set silently, because a change reported here would run SetAutomatic and send a request.
        automatic.SetSilently(isAutomatic);
        automaticLabel.Content = Say(isAutomatic ? "A03_BTN_007" : "A03_BTN_010");
        // Points cannot be placed by hand while they are distributed automatically.
        foreach (var stepper in steppers) stepper.Object.Active = !isAutomatic;
    }

    void SetAutomatic(bool isOn)
    {
        // The switch shows the wish at once. If it is refused, ShowSwitch without an argument puts
        // back the hero's setting.
        ShowSwitch(isOn);
        // The steppers are now hidden, so points left in them could still be confirmed unseen.
        if (isOn) ResetStat();
        Window.ChangeAutoDistribute.Raise(isOn);
    }

    void Place(StepperControl stepper, int points)
    {
        // With 10 points, 4 placed here and 3 elsewhere, 3 remain and the most allowed is 4 + 3 =
        // 7, so a typed 9 becomes 7. The inner Max keeps the upper bound from going below 0, on
        // which Clamp would throw.
        stepper.Value = Math.Clamp(points, 0, Math.Max(stepper.Value + Remaining, 0));
        UpdateRemainStat();
    }

    void ResetStat()
    {
        foreach (var stepper in steppers) stepper.Value = 0;
        UpdateRemainStat();
    }

    void UpdateRemainStat()
    {
        remaining.Content = $"{Remaining:n0}";
        // The two pairs of buttons take turns: reset and recommend while nothing is placed,
        // confirm and cancel as soon as something is.
        reset.Object.Active = recommend.Object.Active = Placed == 0;
        // Cannot be pressed while the free points equal the amount that GetInitStatPoint gives.
        reset.IsInteractable = Hero.StatPoint != PopupCharacterPopupControl.GetInitStatPoint();
        confirm.Object.Active = cancel.Object.Active = Placed > 0;
    }

    void OpenRecommendStat()
    {
        // This button shows only while nothing is placed, so the hero's points are all still free
        // here.
        if (Hero.StatPoint > 0) Window.Pages.OpenRecommendStat();
        else Tell("A03_TXT_358");
    }
}
