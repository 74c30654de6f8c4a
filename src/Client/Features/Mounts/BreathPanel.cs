namespace Zererizoz.Client;

/// <summary>The mount's breaths. The chosen one is reinforced level by level, by hand or once a second, and evolves at the end of a tier.</summary>
public sealed partial class BreathPanel : CharacterPage
{
    const string Feeding = "BackgroundMaterial/PanelMaterial/", Sets = "BackgroundAdditionalBuff";

    [Child("BackgroundList/ButtonBack")] internal Button Back;
    [Child("BackgroundList/List")] Rows list;
    [Child("BackgroundBreath/ImageTitle/TextTier")] Text progress;
    [Child("BackgroundBreath/ImageTitle/TextName")] Text breathName;
    [Child("BackgroundBreath/ImageBreath")] Image picture;
    [Child("BackgroundBreath/ButtonAdditionalBuff")] Button openSets;
    [Child("BackgroundOption/Rows")] Rows options;
    [Child(Feeding + "Material")] MaterialLine material;
    [Child(Feeding + "ButtonReinforce")] Button reinforce;
    [Child(Feeding + "ButtonReinforce/Text")] Text reinforceLabel;
    [Child(Feeding + "ButtonAutoReinforce")] Button beginAuto;
    [Child(Feeding + "ButtonCancelAutoReinforce")] Button endAuto;
    [Child(Sets)] SceneObject sets;
    [Child(Sets + "/ButtonClose")] Button closeSets;
    [Child(Sets + "/ListOption/TextCurrent")] SceneObject noSet;
    [Child(Sets + "/ListOption/Current")] Rows currentSet;
    [Child(Sets + "/ListOption/TextTitleNext")] Text nextSetTitle;
    [Child(Sets + "/ListOption/Next")] Rows nextSet;

    MountBreath breath;
    bool isAuto;

    /// <summary>The tier whose material the next level takes.</summary>
    MountBreathTier Supplier => breath.CurrentTier < 1 || breath.CurrentLevel < 1 ? breath.GetNextMountBreathTier() : breath.GetCurrentMountBreathTier();

    protected override void Wake()
    {
        reinforce.Does(Feed);
        beginAuto.Does(() => Window.Confirm.Raise(Say("A30_TXT_011"), BeginAuto, null));
        endAuto.Does(StopAuto);
        openSets.Does(ShowSets);
        closeSets.Does(() => sets.Active = false);
    }

    protected override void Hidden()
    {
        isAuto = false;
        Stop(KeepFeeding);
    }

    static bool IsOpen(MountBreath breath) => Hero.MountTierId >= breath.RequiredMountTier;

    public override void Enter() => Choose(Config.MountBreathList.First(IsOpen));

    /// <summary>A breath that is still locked leaves the choice as it was.</summary>
    void Choose(MountBreath chosen)
    {
        sets.Active = false;
        if (chosen != breath) Hidden();
        if (IsOpen(chosen)) breath = chosen;
        else Tell("A30_TXT_012");
        Redraw();
    }

    public void Redraw()
    {
        list.Show(Config.MountBreathList, (SceneObject row, MountBreath each) =>
        {
            row.Need<Image>("ImageIcon").Sprite = Picture($"ico_breath_{each.BreathId:00}");
            (row.Need<Text>("Label").Content, row.Need("Mark").Active, row.Need("ImageLock").Active) = (each.Name, each == breath, !IsOpen(each));
            row.Get<Button>().Does(() => Choose(each));
        });
        (progress.Content, breathName.Content) = (Say("A30_TXT_002", breath.CurrentTier, breath.CurrentLevel), breath.Name);
        picture.Sprite = Picture($"img_breath_{breath.BreathId:00}");
        options.Show(Gain.Between(
            breath.GetCurrentMountBreathLevel()?.MountBreathTierLevelAttrList, breath.GetNextMountBreathLevel()?.MountBreathTierLevelAttrList));

        bool isComplete = breath.IsLastLevel && breath.IsLastTier;
        var (itemId, count) = isComplete ? default : Price;
        material.Show(itemId, count);
        reinforceLabel.Content = Say(breath.IsLastLevel ? "A03_BTN_096" : "A03_BTN_037");
        (reinforce.IsInteractable, beginAuto.IsInteractable) = (!isComplete && !isAuto, !breath.IsLastLevel);
        (beginAuto.Object.Active, endAuto.Object.Active) = (!isAuto, isAuto);
    }

    (int ItemId, int Count) Price => Supplier is not { } tier ? default
        : breath.IsLastLevel ? (tier.EvolutionItemId, tier.EvolutionItemCount) : (tier.EnchantItemId, tier.EnchantItemCount);

    void Feed()
    {
        sets.Active = false;
        bool evolves = breath.IsLastLevel;
        if (GameUI.MustWaitFor(evolves ? ClientCommandName.kCommand_MountBreathEvolve : ClientCommandName.kCommand_MountBreathEnchant)) return;
        if (Hero.GetInventoryItemCount(Price.ItemId) >= Price.Count)
        {
            (evolves ? Window.SendMountBreathEvolveEvent : Window.SendMountBreathEnchantEvent).Raise(breath.BreathId);
            return;
        }
        StopAuto();
        Ui.OpenGetWayPopup(evolves ? ShortageItem.ShiningCrystal : ShortageItem.Crystal, Window.Object);
    }

    void BeginAuto()
    {
        if (!IsRunning || breath.IsLastLevel) return;
        isAuto = true;
        Redraw();
        Run(KeepFeeding);
    }

    /// <summary>It never evolves a breath. On the last tier it takes one step at a time.</summary>
    IEnumerator<Wait> KeepFeeding()
    {
        do
        {
            Feed();
            yield return Wait.Seconds(1);
        }
        while (isAuto && !breath.IsLastTier && !breath.IsLastLevel);
        StopAuto();
    }

    void StopAuto()
    {
        Hidden();
        Redraw();
    }

    void ShowSets()
    {
        var reached = Hero.GetCurrentMountBreathEnchantSet();
        var next = Config.MountBreathEnchantSetList.Where(set => set.MountBreathEnchantSetId > (reached?.MountBreathEnchantSetId ?? 0))
            .MinBy(set => set.MountBreathEnchantSetId);
        sets.Active = true;
        noSet.Active = reached == null;
        currentSet.Show(reached?.MountBreathEnchantSetBuffList ?? []);
        nextSet.Show(next?.MountBreathEnchantSetBuffList ?? []);
        nextSetTitle.Content = next == null ? "" : Say("A30_TXT_010", next.BreathCount, next.Tier);
    }
}
