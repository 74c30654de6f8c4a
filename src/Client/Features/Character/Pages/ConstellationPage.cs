/*
 * Switches between the sky, with a button for each configured constellation, and the view of a
 * single constellation. Enter shows the sky; a button leads to DisplayConstellationInfo, which
 * sets the constellation, places its chart and asks ShowStep for step one. ShowStep sets the
 * current step and draws the cards, stars, buffs and price from it. The two buttons for cycle
 * buffs and for lighting a star send whatever constellation and step are current at the press.
 * ShowNewStep and ShowAttempt redraw after a change, and do nothing while the sky is up.
 */
namespace Zererizoz.Client;

/// <summary>The sky with all constellations, and one of them with its steps, its stars and the price of the next star.</summary>
public sealed partial class ConstellationPage : CharacterPage
{
    const string Sky = "ImageCenterBackground/ImageMain", One = "ImageCenterBackground/Constel", Terms = One + "/ImageCnd/";

    static readonly int[] Attributes =
    [
        AttributeId.PhysicalOffense, AttributeId.MagicalOffense, AttributeId.PhysicalDefense, AttributeId.MagicalDefense, AttributeId.Accuracy,
        AttributeId.Dodge, AttributeId.MaxHp,
    ];

    [Child(Sky)] SceneObject sky;
    [Child(Sky + "/Constels")] GridLayout constellations;
    [Child(Sky + "/ImageAttrs/Rows")] Rows allBuffs;
    [Child(One)] SceneObject one;
    [Child(One + "/ButtonBack")] Button back;
    [Child(One + "/Steps")] Rows steps;
    [Child(One + "/Chart")] SceneObject chartPlace;
    [Child(One + "/ImageConstel")] Image emblem;
    [Child(One + "/ImageConstel/TextNm")] Text title;
    [Child(One + "/ImageConstel/Text Lvl")] Text stepText;
    [Child(One + "/ImageAttrs/Text")] Text buffTitle;
    [Child(One + "/ImageAttrs/Rows")] Rows buffs;
    [Child(One + "/ImageAttrs/Button")] Button cycleBuffs;
    [Child(Terms + "Terms")] SceneObject terms;
    [Child(Terms + "Terms/TextAttr0/Text")] Text heroLevel;
    [Child(Terms + "Terms/TextAttr1/Price")] PriceTag essence;
    [Child(Terms + "Terms/TextAttr2/Price")] PriceTag gold;
    [Child(Terms + "Terms/TextAttr3/Text")] Text chance;
    [Child(Terms + "Button")] Button light;
    [Child(Terms + "TextComplete")] SceneObject complete;

    Constellation constellation;
    ConstellationStep step;
    SceneObject chart;

    protected override void Wake()
    {
        back.Does(Enter);
        // A new level can lift veils in the sky. A constellation that is being looked at stays
        // open, since the sky is drawn again on the way back.
        this.Follow(() => Hero.TotalLevel, () =>
        {
            if (sky.Active) Enter();
        });
        cycleBuffs.Does(() => Window.Pages.OpenConstellationBuff(constellation, step.Step));
        light.Does(() => Window.AcquireConstellation.Raise(constellation, step.Step));
    }

    public override void Enter()
    {
        (sky.Active, one.Active) = (true, false);
        allBuffs.Show(Attributes.Select(attrId => Gain.Of(attrId, Hero.GetConstellationBuff(attrId))));
        // The grid's buttons are hidden first, so that one without a configured constellation
        // stays out of sight.
        foreach (var place in constellations.Object.Children) place.Active = false;
        foreach (var each in Config.ConstellationList)
        {
            var button = ButtonOf(each);
            button.Object.Active = true;
            // The veil and the text only show that the level is too low. The press still arrives,
            // and DisplayConstellationInfo answers it with a message.
            bool isOpen = Hero.TotalLevel >= each.RequiredHeroLevel;
            (button.Need<Image>("Image").Sprite, button.Need("Image/Veil").Active) = (Picture($"btn_constell_{each.ConstellationId}"), !isOpen);
            (button.Need<Text>("Text").Content, button.Need<Text>("Text2").Content) = (each.Name, isOpen ? "" : Say("A03_TXT_301", each.RequiredHeroLevel));
            button.Does(() => DisplayConstellationInfo(each));
        }
    }

    /// <summary>There is room for all of a server's constellations: a third row makes the cells lower.</summary>
    Button ButtonOf(Constellation each)
    {
        const float room = 780;
        string name = $"ButtonConstel{each.ConstellationId:00}";
        // Constellation 7 looks for ButtonConstel07. A button made on an earlier visit is found
        // here, so entering again adds no copies.
        if (constellations.Find<Button>(name) is { } known) return known;
        var made = constellations.Object.Child(0).Copy(constellations.Object);
        made.Name = name;
        // Rounds up, with the new copy counted. With 4 columns, 9 buttons give (9 + 3) / 4 = 3
        // rows of 780 / 3 = 260; the vertical spacing becomes 0 so that the rows fill the room
        // exactly.
        int rows = (constellations.Object.ChildCount + constellations.Columns - 1) / constellations.Columns;
        constellations.Object.Rectangle.Height = room;
        (constellations.Spacing, constellations.CellSize) = (new(constellations.Spacing.X, 0), new(constellations.CellSize.X, room / rows));
        return made.Get<Button>();
    }

    public void DisplayConstellationInfo(Constellation chosen)
    {
        if (Hero.TotalLevel < chosen.RequiredHeroLevel)
        {
            Tell("A03_TXT_397", chosen.RequiredHeroLevel);
            return;
        }
        (constellation, sky.Active, one.Active) = (chosen, false, true);
        // The chart of the constellation seen before has to go first. The new one must be in place
        // before ShowStep, which looks up the stars in it by name.
        chartPlace.DestroyChildren();
        chart = Config.LoadBundleAsset<SceneObject>(PopupCharacterControl.Bundle, $"Constel{chosen.ConstellationId:00}").Copy(chartPlace);
        (chart.Name, emblem.Sprite) = ("Constel", Picture($"btn_constell_{chosen.ConstellationId}"));
        (title.Content, buffTitle.Content) = (chosen.Name, Say("A03_NAME_013", chosen.Name));
        ShowStep(1);
    }

    public void ShowStep(int number)
    {
        // The view is tested first because no constellation is set until one has been chosen. A
        // step that is not activated leaves the display as it was.
        if (!one.Active || constellation.GetConstellationStep(number) is not { IsActivated: true } chosen) return;
        (step, stepText.Content) = (chosen, Say("A03_TXT_296", number));
        // The step is set before the cards are drawn, because DrawStep marks the card that equals
        // it.
        steps.Show<SceneObject, ConstellationStep>(constellation.ConstellationStepList, DrawStep);
        UpdateConstellationStar();
        // Null when no further star can be lit in this step. The buffs then have no coming value,
        // and the terms give way to the text of completion.
        var next = step.GetNextConstellationStepEntry();
        buffs.Show(Attributes.Select(attrId =>
            Gain.Of(attrId, step.GetBuffAttrValue(attrId), next == null ? null : step.GetBuffAttrValue(attrId) + step.GetIncreaseBuffAttrValue(attrId))));
        (terms.Active, light.Object.Active, complete.Active) = (next != null, next != null, next == null);
        if (next == null) return;
        heroLevel.Content = Say("A03_TXT_301", constellation.RequiredHeroLevel);
        essence.Show(Money.StarEssence, next.StarEssense);
        gold.Show(Money.TotalGold, next.RequiredGold);
        // Fail points are held in hundredths: 250 is shown as 2.5.
        string ofFailures = Say("A05_TXT_013", $"{next.CurrentFailPoint / 100f:0.0}");
        chance.Content = $"{Say("A03_TXT_302", $"{next.SuccessRate:0.0}")} <color=#9BD65A>{ofFailures}</color>";
    }

    /// <summary>A step has been opened, and comes into view for whoever still waits for it.</summary>
    public void ShowNewStep(int number)
    {
        // If the player has turned away, the step on view is only drawn again instead of jumping
        // to the new one.
        if (one.Active) ShowStep(GameUI.HasTurnedAway ? step.Step : number);
    }

    /// <summary>The answer to an attempt has come.</summary>
    public void ShowAttempt(bool isLit)
    {
        if (!one.Active) return;
        // Redrawn before the effect, so that the star sparkles with its new picture.
        ShowStep(step.Step);
        // Stars are numbered from 0: with a MaxEntryId of 3 the last one lit is Star2.
        if (isLit && !GameUI.HasTurnedAway && chart.Find($"Star{step.MaxEntryId - 1}") is { } star) Sparkle("fx_star", star);
    }

    /// <summary>A star keeps the light of the cycle before until it is lit again.</summary>
    void UpdateConstellationStar()
    {
        // With MaxCycle 2 and MaxEntryId 3, stars 0 to 2 take picture 02 and the rest picture 01.
        // In cycle 1 the rest take picture 00.
        for (int star = 0; star < Limits.StarsACycle; star++)
            chart.Need<Image>($"Star{star}").Sprite = Picture($"ico_interene_{(star < step.MaxEntryId ? step.MaxCycle : step.MaxCycle - 1):00}");
    }

    void DrawStep(SceneObject card, ConstellationStep each)
    {
        // An activated step tells its cycle, one that can be activated its price, and any other
        // names the step before it. Only the last kind is locked and cannot be pressed.
        bool isFull = each.MaxEntryId == Limits.StarsACycle, isOpen = each.IsActivated || each.CanActivate;
        card.Need<Text>("Title").Content = Say("A03_BTN_105", each.Step);
        (card.Need<Text>("TextCycle").Content, card.Need<Text>("State").Content) = each switch
        {
            { IsActivated: true } => (
                isFull && each.MaxCycle == Limits.StarCycles ? Say("A03_TXT_427") : Say("A03_TXT_425", each.MaxCycle),
                Say(isFull ? "A03_TXT_432" : "A03_TXT_430")),
            { CanActivate: true } => (Say("A03_TXT_428"), Say("A03_TXT_429", each.RequiredUnOwnDia)),
            _ => (Say("A03_TXT_426", each.Step - 1, 1), Say("A03_TXT_431")),
        };
        (card.Need("Mark").Active, card.Need("ContentsNoticeMark").Active) = (each == step, each.CanActivate);
        (card.Get<Button>().IsInteractable, card.Need("ImageLock").Active) = (isOpen, !isOpen);
        card.Get<Button>().Does(() =>
        {
            // A step that can still be opened asks for consent first; nothing is raised if the
            // player declines.
            if (each.CanActivate) Window.Confirm.Raise(Say("A03_TXT_434", each.RequiredUnOwnDia), OpenNextStep, null);
            else ShowStep(each.Step);
        });
    }

    void OpenNextStep()
    {
        // The answer may come after the page is gone. The constellation is read now, not when the
        // question was put.
        if (!IsDestroyed) Window.AcquireConstellationStep.Raise(constellation);
    }
}
