/*
 * Draws the season pass's page in two stages. Open writes what stays the same for the pass, such
 * as its name, period, price and extra rewards, then calls Fill and scrolls the strip. Fill writes
 * what depends on the hero's state and can be called again by itself after a reply, which leaves
 * the strip where the player scrolled it. PassLevelView draws one column of the strip and serves
 * the reward popup as well.
 */
namespace Zererizoz.Client;

/// <summary>The season pass: the hero's level, both tracks of rewards, and the special pass with its extra reward.</summary>
public sealed partial class PassPage : Behaviour, IWakesFirst
{
    const string Moment = "yyyy-MM-dd HH:mm:ss";

    [Child("ImageCenterBg/ImageTitle/Text")] Text heading;
    [Child("ImageCenterBg/ImageCompleteDisplay/ButtonReceiveReward")] public Button OpenRewards;
    [Child("ImageCenterBg/ImageCompleteDisplay/ButtonReceiveReward/ContentsNoticeMark")] SceneObject rewardsWait;
    [Child("ImageCenterBg/ImageCompleteDisplay/ImageLevel/TextLevel")] Text level;
    [Child("ImageCenterBg/ImageCompleteDisplay/Slider")] GaugeView points;
    [Child("ImageCenterBg/ImageCompleteDisplay/TextRemainingPoint")] Text remaining;
    [Child("ImageCenterBg/PanelReward/Scroll View")] Rows strip;
    [Child("ImageCenterBg/ButtonDescription")] Button describe;
    [Child("PopupDescription")] SceneObject description;
    [Child("PopupDescription/ButtonClose")] Button closeDescription;
    [Child("ImageRightUpperBg/ImagePeriod/Text")] Text period;
    [Child("ImageRightUpperBg/TextDescription")] Text deadline;
    [Child("ImageRightCenterBg/TextSpecialPassReward")] Text extraCondition;
    [Child("ImageRightCenterBg/List")] Rows extras;
    [Child("ImageRightBottomBg/ButtonBuySpecialPass")] Button buy;
    [Child("ImageRightBottomBg/ButtonBuySpecialPass/TextPrice")] Text price;
    [Child("ImageRightBottomBg/ButtonReceive")] Button takeExtra;
    [Child("ImageRightBottomBg/ButtonReceive/ContentsNoticeMark")] SceneObject extraWaits;
    [Child("ImageRightBottomBg/ButtonReceive/ImageDim")] SceneObject extraTaken;

    protected override void Wake()
    {
        describe.Does(() => description.Active = true);
        closeDescription.Does(() => description.Active = false);
    }

    /// <summary>The strip begins at the last level of which the hero has taken all.</summary>
    public void Open(RunningPass pass)
    {
        // This is the whole list, with the row of level 0 that pass.Levels leaves out. The scroll
        // position below counts in its indexes.
        var (info, levels) = (pass.Event, pass.Event.DeduzPassEventLevelList);
        description.Active = false;
        heading.Content = Config.Dic.Find(info.NameKey) ?? Say("A46_NAME_001"); // not every server names its pass
        period.Content = Say("A46_TXT_005", info.StartTime.ToString(Moment), info.EndTime.ToString(Moment));
        deadline.Content = Say("A46_TXT_006", info.EndTime.ToString(Moment));
        extraCondition.Content = Say("A46_TXT_007", info.SpecialRewardLevel);
        extras.Show(info.DeduzPassEventSpecialRewardItemList, (ThingCell cell, ItemReward item) => cell.ShowReward(item.ItemId, item.Count, item.Owned));
        Offer(Config.DeduzPassProductList.Find(info.ProductId));
        // Wired here and not in Wake, because the event id is known only once a pass is opened.
        takeExtra.Does(() => Requests.SendDeduzPassSpecialPassRewardReceive(info.EventId));
        Fill(pass);
        // Gives -1 if no level is fully taken. With the special pass a level counts only when both
        // of its rewards are taken.
        int last = levels.FindLastIndex(row => row.Level != 0 && pass.IsFullyTaken(row.Level));
        // Both -1 and 0 leave the strip at its start. With 32 rows and last = 15 the position is
        // 15 * 0.00242 + 15 / 30 = 0.5363. With last = 30 it would be 1.0726, so it is cut to 1.
        // The 2f keeps the division from being done in whole numbers, which would give 0 for
        // nearly all levels.
        strip.Get<ScrollView>().HorizontalPosition = last < 1 ? 0 : Math.Min(last * 0.00242f + last / (levels.Count - 2f), 1);
    }

    /// <param name="product">null if the game data lacks it: nothing can be bought then.</param>
    void Offer(DeduzPassProduct product)
    {
        // Null as well if the in-app product isn't found. The price then stays empty.
        var prices = product == null ? null : Config.InAppProductList.Find(product.InAppProductId)?.InAppProductPriceList;
        price.Content = prices?.Find(row => row.StoreType == Config.GetStoreType())?.PriceString ?? "";
        buy.IsInteractable = product != null;
        // Product is read only when the button is pressed, so the button must stay disabled while
        // product is null.
        buy.Does(() => Ui.SendPurchaseProductBegin(product.ProductId, product.InAppProductId, ProductKind.Pass));
    }

    /// <summary>
    /// Needs a hero's state for the pass: nearly every line reads it, and a null one would throw.
    /// </summary>
    public void Fill(RunningPass pass)
    {
        level.Content = Say("A46_BTN_007", pass.State.Level);
        pass.ShowPoints(points);
        // With 500 points needed and 120 gathered this says 380. At the top level Points equals
        // PointsNeeded, so it says 0.
        remaining.Content = Say("A46_TXT_009", pass.PointsNeeded - pass.Points);
        strip.Show(pass.Levels, (PassLevelView column, DeduzPassEventLevel row) => column.Show(pass, row, "A46_TXT_003"));
        // This mark stands for level rewards and finished missions, the two things the popup
        // behind the button hands out. The extra reward has a mark of its own.
        rewardsWait.Active = pass.CheckReceivableLevelReward() || pass.CheckReceivablePointReward();
        (buy.Object.Active, takeExtra.Object.Active) = (!pass.IsSpecial, pass.IsSpecial);
        // True only with the special pass, at the required level and before the reward is taken.
        // Afterwards the button stays visible but disabled, under the dim image.
        takeExtra.IsInteractable = extraWaits.Active = pass.CheckReceivableSpecialReward();
        extraTaken.Active = pass.State.RewardedSpecialLevelReward;
    }
}

/// <summary>One level of the pass with its two rewards. What has been taken is ticked.</summary>
public sealed partial class PassLevelView : Behaviour, IWakesFirst
{
    [Child("ImageLevel/Text")] Text label;
    [Child("ImageLevel/ImageReached")] SceneObject reached;
    [Child("ImageNormalReward")] ThingCell normal;
    [Child("ImageSpecialReward")] ThingCell special;
    [Child("ImageSpecialReward/ImageLock")] SceneObject locked;

    /// <param name="key">of the label, with {0} for the level.</param>
    public void Show(RunningPass pass, DeduzPassEventLevel row, string key)
    {
        // One record holds both tracks of a level. A hero who took the normal reward before he
        // bought the special pass has a record with RewardedSpecialPass false, so only the normal
        // cell is ticked.
        var taken = pass.TakenOf(row.Level);
        (label.Content, reached.Active) = (Say(key, row.Level), row.Level <= pass.State.Level);
        normal.ShowReward(row.NormalRewardItemId, row.NormalRewardItemCount, row.NormalRewardItemOwned);
        special.ShowReward(row.SpecialRewardItemId, row.SpecialRewardItemCount, row.SpecialRewardItemOwned);
        (normal.IsTicked, special.IsTicked) = (taken != null, taken is { RewardedSpecialPass: true });
        // The lock depends on the purchase alone, not on the level reached.
        special.IsCovered = locked.Active = !pass.IsSpecial;
    }
}
