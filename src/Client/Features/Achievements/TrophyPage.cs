namespace Zererizoz.Client;

/// <summary>The trophies of the achievement window and of the honor window. What an enchantment costs beside its fee is the window's matter.</summary>
public sealed partial class TrophyPage : Behaviour
{
    /// <summary>With the entry that the player wants next.</summary>
    public readonly Signal<TrophySwitchEntry> EnchantPressed = new();

    /// <summary>With the next entry of the trophy on show; null for a full one.</summary>
    public readonly Signal<TrophySwitchEntry> Drawn = new();

    [Child("Shelf/Toggle")] Rows shelf;
    [Child("Shelf/Button")] Button openBuffs;
    [Child("Panel")] SceneObject panel;
    [Child("Panel/Trophy/TrophyImg")] Image picture;
    [Child("Panel/Trophy/Switches")] Rows lights;
    [Child("Panel/Slider/Fill")] Image bar;
    [Child("Panel/Slider/Text")] Text percent;
    [Child("Panel/Option")] Rows options;
    [Child("Panel/Remark")] Text remark;
    [Child("Panel/Resource1/Icon")] Image costIcon;
    [Child("Panel/Resource1/Text")] Text cost;
    [Child("Panel/Resource2/Text")] Text fee;
    [Child("Panel/EnchantButton")] Button enchant;

    readonly WindowPart<TrophyBuffsDialog> buffs = new("gui_achievement", "BackgroundAdditionalBuff");
    TrophySeries series;
    Trophy shown;
    int begun;

    /// <summary>A full bar stands for a second. Whatever is drawn meanwhile ends that.</summary>
    int drawings;

    /// <param name="dialogs">where its window keeps dialogs.</param>
    public void Init(TrophySeries trophies, Sprite costPicture, SceneObject dialogs)
    {
        (series, costIcon.Sprite) = (trophies, costPicture);
        enchant.Does(Enchant);
        fee.Follow(() => (shown, series.EnchantCount), now => now.shown == null ? "" : FeeFor(now.shown));
        openBuffs.Does(() => buffs.Show(dialogs, dialog => dialog.Close.Does(buffs.Hide)).Fill(series));
    }

    /// <summary>Chooses the trophy that the hero is working on, if there are any.</summary>
    public void ShowUnderWay()
    {
        FillShelf();
        if (panel.Active = series.UnderWay != null) shelf.Choose(series.UnderWay.TrophyId - 1);
    }

    /// <summary>Goes on to the next trophy only if the hero's new title has just opened it.</summary>
    public void ShowOpened()
    {
        if (series.Begun.Count > begun) ShowUnderWay();
    }

    void FillShelf()
    {
        begun = series.Begun.Count;
        shelf.Show(series.Trophies, (SceneObject card, Trophy trophy) =>
        {
            card.Need<Image>("Image").Sprite = series.Picture(trophy);
            card.Need("dim").Active = !(card.Get<Button>().IsInteractable = series.IsUnlocked(trophy));
        }, chosen: trophy => Draw(trophy, isFresh: false));
    }

    /// <param name="warning">what else the player would want to know of this cost.</param>
    public void ShowCost(string text, string warning = "") => (cost.Content, remark.Content) = (text, warning);

    /// <summary>An enchantment has filled an entry. A stage or a trophy that is full by it shows so before the next one comes.</summary>
    public void ShowEnchanted(int trophyId)
    {
        FillShelf();
        shelf.Choose(trophyId - 1);
        if (shown == null) return;
        Draw(shown, isFresh: true);
        if (Object.Active && series.NextEntry(shown) is null or { EntryId: 1 }) Run(EnchantProgress(drawings));
    }

    IEnumerator<Wait> EnchantProgress(int drawing)
    {
        yield return Wait.Seconds(1);
        if (drawing == drawings) ShowUnderWay();
    }

    void Draw(Trophy trophy, bool isFresh)
    {
        var place = series.PlaceIn(trophy);
        var (reached, next) = (trophy.GetEntry(place.SwitchId, place.EntryId), series.NextEntry(trophy));
        (shown, picture.Sprite, drawings) = (trophy, series.Picture(trophy), drawings + 1);
        lights.Show(trophy.TrophySwitchList, (SceneObject light, TrophySwitch part) => light.Need("On").Active = part.IsActive);

        int progress = reached == null || (next is { EntryId: 1 } && !isFresh) ? 0 : reached.ProgressPercentage;
        (bar.FillAmount, percent.Content) = (progress / 10_000f, $"{progress / 100}%");
        options.Show(Gain.Between(reached?.SwitchEntryBuffList, next?.SwitchEntryBuffList));

        enchant.IsInteractable = trophy.TrophyId > series.CompleteId;
        Drawn.Raise(next);
    }

    string FeeFor(Trophy trophy) =>
        series.HasFreeEnchant ? Say("A13_TXT_053", series.EnchantCount, series.FreeEnchantCount) : series.NextEntry(trophy) == null ? "" : $"{series.Fee}";

    void Enchant()
    {
        if (shown != null && series.NextEntry(shown) is { } next) EnchantPressed.Raise(next);
    }

    /// <summary>Whether the hero has the diamonds. If not, he is shown the ways to them.</summary>
    public bool CanPayFee(Action closeWindow)
    {
        if (Hero.Dia >= series.Fee) return true;
        Ui.OpenGetWayPopup(ShortageItem.Dia, closeWindow);
        return false;
    }

    /// <summary>Sends at once while it is free.</summary>
    public void AskForFee(Action send)
    {
        if (series.HasFreeEnchant) send();
        else Ui.Confirm(Say("A13_TXT_066"), Say("A01_BTN_026"), Say("A01_BTN_027"), send, null);
    }
}

/// <summary>What the last whole trophy adds, and what the next one would.</summary>
public sealed partial class TrophyBuffsDialog : Behaviour
{
    [Child("PopupBackground/ButtonClose")] Button close;
    [Child("PopupBackground/Current")] Rows current;
    [Child("PopupBackground/TextNone")] SceneObject none;
    [Child("PopupBackground/TextTitleNext")] Text nextTitle;
    [Child("PopupBackground/Next")] Rows next;

    public Button Close => close;

    public void Fill(TrophySeries series)
    {
        int nextId = Math.Max(series.CompleteId, 0) + 1;
        current.Show<Text, TrophyBuff>(series.AdditionalBuffs(series.CompleteId), Write);
        next.Show<Text, TrophyBuff>(series.AdditionalBuffs(nextId), Write);
        (none.Active, nextTitle.Content) = (current.Count == 0, nextId > series.Trophies.Count ? "" : Say("A13_TXT_057", nextId));
    }

    static void Write(Text line, TrophyBuff buff) => line.Content = Say("A13_TXT_058", buff.Name, Config.FormatAttributeValue(buff.AttrId, buff.Value));
}
