namespace Zererizoz.Client;

/// <summary>Every tier of the mount, with its model, its values and the contents that it opens. The hero's own is enchanted and evolves here.</summary>
public sealed partial class FlightPage : CharacterPage
{
    const string Center = "ImageCenterBackground/", Legend = Center + "FlyContents/ContentListBg";
    const int Spell = 1, Blessing = 2;
    const float AutoSeconds = 0.5f;

    internal static readonly int[] Attributes =
    [
        AttributeId.PhysicalOffense, AttributeId.MagicalOffense, AttributeId.PhysicalDefense, AttributeId.MagicalDefense, AttributeId.Accuracy,
        AttributeId.Dodge, AttributeId.MaxHp, AttributeId.HpPerHit, AttributeId.MoveSpeed,
    ];

    static readonly (string Content, string Key)[] Contents =
    [
        ("DararTomb", "A03_TXT_380"), ("TradeShip", "A03_TXT_381"), ("FallenCity", "A03_TXT_382"), ("Fly", "A03_TXT_383"), ("CursedDock", "A03_TXT_384"),
        ("SecretChamber", "A03_TXT_385"), ("Arena", "A03_TXT_386"), ("BossAnnihilation", "A03_TXT_387"), ("TeamBattleField", "A03_TXT_392"),
        ("GuildBattleField", "A03_TXT_394"), ("SkyDungeon", "A03_TXT_407"),
    ];

    [Child("ImageCondition")] SceneObject left;
    [Child("ImageCondition/Scroll View")] Rows tiers;
    [Child("ImageCenterBackground")] SceneObject center;
    [Child(Center + "ImageNameBg/Tier")] Text tierText;
    [Child(Center + "ImageNameBg/Text")] Text mountName;
    [Child(Center + "MountModel")] ModelView model;
    [Child(Center + "FlyAttrs/Rows")] Rows values;
    [Child(Center + "FlyContents/Marks")] Rows marks;
    [Child(Center + "FlyContents/ButtonHelp")] Button help;
    [Child(Legend)] SceneObject legend;
    [Child(Legend + "/ContentsList")] Rows legendRows;
    [Child(Legend + "/ButtonClose")] Button closeLegend;
    [Child(Center + "ButtonReinforcementBreath")] Button openBreaths;
    [Child(Center + "ButtonSpellOfTheWitch")] Button openSpell;
    [Child(Center + "ButtonBlessingOfTheWind")] Button openBlessing;
    [Child("ImageEnchant")] SceneObject right;
    [Child("ImageEnchant/ImageSeed")] MaterialLine material;
    [Child("ImageEnchant/Slider/Fill")] Image progress;
    [Child("ImageEnchant/Slider/Text")] Text progressText;
    [Child("ImageEnchant/ButtonEnchant")] Button enchant;
    [Child("ImageEnchant/ButtonEnchant/Text")] Text enchantLabel;
    [Child("ImageEnchant/ButtonAutoEnchant")] Button auto;
    [Child("ImageEnchant/ButtonAutoEnchant/Text")] Text autoLabel;

    readonly WindowPart<BreathPanel> breaths = new(PopupCharacterControl.Bundle, "BackgroundReinforcementBreath");
    readonly WindowPart<AdditionalEnchantPanel> additional = new(PopupCharacterControl.Bundle, "BackgroundFlightAssist");
    MountTier chosen;
    bool isAuto, looksAtOther;

    bool IsOwn => chosen == Hero.MountTier;

    /// <summary>The hero's own mount is chosen, and its tier has no further level.</summary>
    bool Evolves => IsOwn && chosen.GetLevel(Hero.MountLevel + 1) == null;

    MountTier NextTier => Config.MountTierList.Find(chosen.Tier + 1);

    protected override void Wake()
    {
        enchant.Does(Feed);
        auto.Does(SwitchAuto);
        help.Does(() => legend.Active = !legend.Active);
        closeLegend.Does(() => legend.Active = false);
        openBreaths.Does(OpenBreaths);
        openSpell.Does(() => OpenAdditional(Spell));
        openBlessing.Does(() => OpenAdditional(Blessing));
    }

    protected override void Hidden()
    {
        isAuto = false;
        Stop(KeepFeeding);
    }

    public override void Enter()
    {
        ShowAreas(true);
        legend.Active = true;
        legendRows.Show(Contents, (SceneObject row, (string Content, string Key) each) =>
            (row.Need<Image>("Image").Sprite, row.Need<Text>("Text").Content) = (Picture($"ico_contents_{each.Content}"), Say(each.Key)));
        (legend.Active, looksAtOther) = (false, false);
        ShowOwnMount();
    }

    // --- Tiers ---

    /// <summary>As it is now. Who looks at another tier meanwhile isn't disturbed.</summary>
    public void ShowOwnMount()
    {
        if (!center.Active) return;
        var shown = looksAtOther ? chosen : Hero.MountTier;
        tiers.Show<SceneObject, MountTier>(Config.MountTierList, FillTier, ShowTier);
        tiers.Choose(Config.MountTierList.Index().FirstOrDefault(each => each.Item == shown).Index);
    }

    static string NameOf(MountTier tier) => tier == Hero.MountTier ? $"{tier.Name} {Say("A02_TXT_131", Hero.MountLevel)}" : tier.Name;

    static void FillTier(SceneObject row, MountTier tier)
    {
        (row.Need<Text>("Text").Content, row.Need<Image>("ItemBg/ImageItem").Sprite) = (NameOf(tier), CardParts.Picture($"mount_{tier.Tier:00}"));
        (row.Need("ItemBg/ImageDim").Active, row.Need("ImageCheck").Active) = (Hero.MountTierId < tier.Tier, Hero.MountTierId == tier.Tier);
        DrawMarks(row.Find<Rows>("FlyContents"), tier);
    }

    static void DrawMarks(Rows marks, MountTier tier) => marks.Show(
        tier.GetUsableContents().Where(content => content.Value).Select(content => content.Key),
        (Image mark, string content) => mark.Sprite = Picture($"ico_contents_{content}"));

    /// <summary>Another tier is shown at its first level, with what that would add to the hero's mount.</summary>
    void ShowTier(MountTier tier)
    {
        chosen = tier;
        looksAtOther = !IsOwn;
        if (looksAtOther) StopAuto();
        (tierText.Content, mountName.Content) = ($"{Say("A03_TXT_364")} {tier.Tier}", NameOf(tier));
        model.ShowMount(tier.Tier);
        DrawMarks(marks, tier);

        var (own, shown) = (Hero.MountTierLevel, tier.GetLevel(IsOwn ? Hero.MountLevel : 1));
        var next = !IsOwn ? (tier.Tier > Hero.MountTierId ? shown : null)
            : tier.GetLevel(Hero.MountLevel + 1) ?? NextTier?.GetLevel(1);
        values.Show([.. Attributes.Select(attrId => Line(attrId, Config.GetAttrName(attrId))), Line(AttributeId.FpConsume, Say("A30_TXT_001"))]);
        DrawFeeding();

        Gain Line(int attrId, string name) =>
            Gain.Of(attrId, ValueOf(own, attrId), next == null ? null : ValueOf(next, attrId))
                with { Name = name, Value = Config.FormatAttributeValue(attrId, ValueOf(shown, attrId)) };

        static float ValueOf(MountTierLevel level, int attrId) =>
            attrId switch { AttributeId.MoveSpeed => level?.MoveSpeed, AttributeId.FpConsume => level?.FpConsume, _ => level?.GetValue(attrId) } ?? 0;
    }

    // --- Enchanting and evolving ---

    void DrawFeeding()
    {
        var tier = Hero.MountTier ?? chosen;
        if (Evolves) material.Show(tier.EvolutionMaterialItemId, tier.EvolutionMaterialItemCount);
        else material.Show(tier.EnchantMaterialItemId, IsOwn ? tier.EnchantMaterialItemCount : null);
        (progress.FillAmount, progressText.Content) = !IsOwn ? (0, "")
            : Evolves ? ((float)Hero.MountTierExp / tier.EvolutionTierUpRequiredExp, "")
            : ((float)Hero.MountLevelExp / tier.EnchantLevelUpRequiredExp, $"{Hero.MountLevelExp}/{tier.EnchantLevelUpRequiredExp}");
        enchantLabel.Content = Say(Evolves ? "A03_BTN_096" : "A03_BTN_037");
        autoLabel.Content = Say(Evolves ? (isAuto ? "A03_BTN_098" : "A03_BTN_097") : isAuto ? "A03_BTN_095" : "A03_BTN_094");
        (enchant.IsInteractable, auto.IsInteractable) = (IsOwn && !isAuto, IsOwn);
    }

    void Feed()
    {
        if (!Evolves) Window.EnchantMount.Raise(chosen);
        else if (NextTier != null) Window.EvolveMount.Raise(chosen);
        else
        {
            Tell("A03_TXT_361");
            StopAuto();
        }
    }

    void SwitchAuto()
    {
        if (isAuto)
        {
            StopAuto();
            return;
        }
        isAuto = true;
        DrawFeeding();
        Window.Confirm.Raise(Say(Evolves && NextTier != null ? "A03_TXT_367" : "A03_TXT_366"), () =>
        {
            if (isAuto) Run(KeepFeeding);
        }, StopAuto);
    }

    /// <summary>It goes on until the mount has reached its tier's last level, or the next tier. Each answer is awaited, so none goes beyond.</summary>
    IEnumerator<Wait> KeepFeeding()
    {
        var (tier, evolves) = (Hero.MountTierId, Evolves);
        while (isAuto && Hero.MountTierId == tier && Evolves == evolves)
        {
            Feed();
            yield return Wait.Seconds(AutoSeconds);
            yield return Wait.While(() => GameUI.IsUnanswered(Evolves ? ClientCommandName.kCommand_EvolveMount : ClientCommandName.kCommand_EnchantMount));
        }
        StopAuto();
    }

    public void StopAuto()
    {
        if (!isAuto) return;
        Hidden();
        DrawFeeding();
    }

    // --- The panels that take the page's place ---

    void ShowAreas(bool areShown)
    {
        StopAuto();
        left.Active = center.Active = right.Active = areShown;
        breaths.Hide();
        additional.Hide();
    }

    bool MakesWay(int? requiredTier)
    {
        bool isReached = Hero.MountTierId >= requiredTier;
        if (isReached) ShowAreas(false);
        else Tell("A30_TXT_012");
        return isReached;
    }

    void OpenBreaths()
    {
        if (MakesWay(Config.MountBreathList.Min(breath => (int?)breath.RequiredMountTier))) breaths.Show(Object, panel => panel.Back.Does(Enter)).Enter();
    }

    void OpenAdditional(int enchantId)
    {
        var line = Config.MountAdditionalEnchantList.Find(enchantId);
        if (MakesWay(line?.RequiredMountTier)) additional.Show(Object, panel => panel.Back.Does(Enter)).Show(line, isSpell: enchantId == Spell);
    }

    public void RedrawPanels()
    {
        if (breaths.Made is { IsActiveInTree: true }) breaths.Made.Redraw();
        if (additional.Made is { IsActiveInTree: true }) additional.Made.Enter();
    }
}

/// <summary>An item that is used up, and its name.</summary>
public sealed partial class MaterialLine : Behaviour
{
    [Child("SlotMaterial")] MaterialCell cell;
    [Child("TextName")] Text itemName;

    /// <param name="itemId">0 empties the line.</param>
    /// <param name="needed">with null, it shows no numbers.</param>
    public void Show(int itemId, int? needed)
    {
        cell.Show(itemId, itemId == 0 ? null : needed);
        itemName.Content = Config.ItemList.Find(itemId)?.Name ?? "";
    }
}
