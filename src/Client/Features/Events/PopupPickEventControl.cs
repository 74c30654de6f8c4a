namespace Zererizoz.Client;

/// <summary>Shows how the race of the draws stands. Nothing is claimed here: its rewards come by themselves.</summary>
public sealed partial class PopupPickEventControl : Behaviour
{
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/LeftDisplay/Model")] ModelView model;
    [Child("PopupBackground/LeftDisplay/Prize")] ThingCell prize;
    [Child("PopupBackground/LeftDisplay/Name")] Text prizeName;
    [Child("PopupBackground/LeftDisplay/Time")] Countdown time;
    [Child("PopupBackground/Tiers/Rows")] Rows tiers;
    [Child("PopupBackground/Tiers/ButtonHelp")] Button help;
    [Child("PopupBackground/Ranking/Rows")] Rows ranking;
    [Child("PopupBackground/Ranking/Own")] SceneObject own;
    [Child("PopupBackground/Points/Rows")] Rows pointRewards;
    [Child("PopupBackground/PopupHelp")] SceneObject helpPopup;
    [Child("PopupBackground/PopupCostumeInfo")] SceneObject costumePopup;

    protected override void Wake()
    {
        help.Does(() => helpPopup.Active = true);
        foreach (var popup in (SceneObject[])[helpPopup, costumePopup]) popup.Need<Button>("PopupBackground/ButtonClose").Does(() => popup.Active = false);
    }

    public void UpdatePickeventInfo()
    {
        if (Config.PickEventList.Find(Hero.EventId) is not { } race) return;
        bool isForCostume = race.EventType == 1;
        if (isForCostume)
            ShowCostume(Config.CostumeList.LastOrDefault(one => one.Type == race.DisplayCostumeType && one.CostumeId % 1000 == Hero.ParentHeroId));
        else ShowPet(Config.PetList.Find(race.DisplayPetId));
        title.Content = Say(isForCostume ? "A45_NAME_003" : "A45_NAME_004");
        helpPopup.Need<Text>("PopupBackground/ImageTitle/Text").Content = Say(isForCostume ? "A45_TXT_006" : "A45_TXT_007");
        helpPopup.Need<Text>("PopupBackground/Paper/Text").Content = Say(isForCostume ? "A45_TXT_008" : "A45_TXT_009");
        time.Format = left => Say("A45_NAME_005", left.Days, left.Hours, left.Minutes, left.Seconds);
        time.Until(race.EventEndTime);

        tiers.Show(race.PickEventRankingList, (SceneObject row, PickEventRanking tier) =>
            Write(row, tier.Ranking, RewardsOf(tier), Say("A45_TXT_004", tier.RequiredPoint)));
        var ranked = Config.PickEventRankingInfoList ?? [];
        ranking.Show(ranked.Index(), (SceneObject row, (int Index, PickEventRankingInfo Hero) one) => Write(row, one.Index + 1, one.Hero.Name,
            $"{one.Hero.Point}"));
        Write(own, ranked.FindIndex(one => one.Name == Hero.Name) + 1, Hero.Name, $"{Hero.PickEventPoint}");
        pointRewards.Show(race.PickEventPointRewardList, (SceneObject row, PickEventPointReward reward) =>
        {
            var cell = row.Need<ThingCell>("Cell");
            cell.ShowItem(reward.ItemId, reward.Count, reward.Owned);
            cell.IsTicked = Hero.PickEventLastRewardedPoint >= reward.TargetPoint;
            row.Need<Text>("TextPoint").Content = Say("A45_TXT_004", reward.TargetPoint);
        });
    }

    /// <summary>The first two are named.</summary>
    static string RewardsOf(PickEventRanking tier) => tier.PickEventRankingRewardList switch
    {
        [var first, var second, ..] =>
            Say("A45_TXT_002", Config.ItemList.Find(first.ItemId)?.Name, first.Count, Config.ItemList.Find(second.ItemId)?.Name, second.Count),
        [var only] => EventStep.Name(only.ItemId, only.Count),
        _ => "",
    };

    static void Write(SceneObject row, int rank, string name, string points) =>
        (row.Need<Text>("TextRank").Content, row.Need<Text>("TextName").Content, row.Need<Text>("TextPoint").Content) =
            (rank > 0 ? $"{rank}" : "-", name, points);

    void ShowCostume(Costume costume)
    {
        if (costume == null) return;
        model.ShowHero(HeroLook.Of(Hero) with { CostumeId = costume.CostumeId });
        prize.ShowCostume(costume.CostumeId);
        prizeName.Content = costume.Name;
        prize.Tapped = () =>
        {
            costumePopup.Active = true;
            costumePopup.Need<Text>("PopupBackground/Panel/Text").Content = costume.Description;
            costumePopup.Need<Rows>("PopupBackground/Panel/Options").Show(Gain.Between(Values(0), Values(1)));
        };

        List<BaseBuff> Values(int level) => costume.CostumeLevelList.Find(row => row.Level == level)?.CostumeLevelAttrList;
    }

    void ShowPet(Pet pet)
    {
        if (pet == null) return;
        model.ShowPet(pet.PetId);
        prize.ShowPet(pet.PetId);
        prizeName.Content = pet.Name;
        prize.Tapped = () => InfoCard.Over(Object).Show(SheetOf(pet).AsPrize());
    }

    /// <summary>The prize's rare values aren't rolled yet, so the card says what they can be.</summary>
    static PetSheet SheetOf(Pet pet)
    {
        var level = pet.PetLevelList[0];
        PetValue[] best = [.. PetSheet.RareValuesOf(new()).Select(value => value with { Value = level.GetAttrMinMaxValue(value.AttrId, max: true) })];
        return new(pet, level, level.MaxBattlePower, pet.TypeName, PetSheet.BaseValuesOf(new() { PetId = pet.PetId, Level = level.Level }), best)
        {
            PowerText = Range($"{level.MinBattlePower:n0}", $"{level.MaxBattlePower:n0}"),
            Format = (id, value) => best.Contains(new(id, value))
                ? Range(Config.FormatAttributeValue(id, level.GetAttrMinMaxValue(id, max: false)), Config.FormatAttributeValue(id, value))
                : Config.FormatAttributeValue(id, value),
        };

        static string Range(string least, string most) => least == most ? most : Say("A45_TXT_010", least, most);
    }

    // --- Called by name only ---

    public static void OnPlaySound(string sound) => Ui.PlaySound(sound);
}
