/*
 * Pages through the continents that have a boss, six cards at a time, and describes the boss of
 * the chosen card. Choosing a card requests news of its continent; ShowBoss then keeps that
 * Continent in shown and fills in name, power, hours, model and rewards from it. The move button
 * and the reward pages read shown without a null check, so they are wired only in ShowBoss.
 * Whether a boss is up is read from the Continent objects of Config, which GameUI changes, and
 * ShowStatus draws it anew.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The bosses of the regions: how they look, when they come, what they leave, and the way to them.</summary>
public sealed partial class FieldBossPage : TrainingPage
{
    const int CardsOnPage = 6, RewardsOnPage = 5;

    [Child("LeftTop/CharacterModel")] ModelView model;
    [Child("RightTop/NameTag/Text")] Text bossName;
    [Child("RightTop/Status/Value")] Text status;
    [Child("RightTop/BattlePower/Value")] Text power;
    [Child("RightTop/Time/TimeList/Text")] Text times;
    [Child("RightTop/MoveButton")] Button move;
    [Child("RightTop/Reward/RewardList")] Rows rewards;
    [Child("RightTop/Reward/LeftButton")] Button earlierRewards;
    [Child("RightTop/Reward/RightButton")] Button laterRewards;
    [Child("Bottom/BossList")] Rows cards;
    [Child("Bottom/LeftButton")] Button earlierCards;
    [Child("Bottom/RightButton")] Button laterCards;

    Continent[][] pages;
    int cardPage, rewardPage;

    /// <summary>Whose boss is described; null until the server has told of one.</summary>
    Continent shown;

    protected override void Init()
    {
        // Eight continents with a boss make two pages, of six and of two. With none, pages is
        // empty, which TurnCards and the lookups by ElementAtOrDefault allow for.
        pages = [.. Config.ContinentList.Where(land => land.BossMonsterId != 0).Chunk(CardsOnPage)];
        earlierCards.Does(() => TurnCards(cardPage - 1));
        laterCards.Does(() => TurnCards(cardPage + 1));
        TurnCards(0);
    }

    void TurnCards(int page)
    {
        // The handlers pass the neighbouring page unchecked, so it is held in range here. Without
        // pages the length minus one is -1; Math.Max lifts it to 0, because Math.Clamp throws when
        // its maximum is below its minimum.
        cardPage = Math.Clamp(page, 0, Math.Max(pages.Length - 1, 0));
        (earlierCards.IsInteractable, laterCards.IsInteractable) = (cardPage > 0, cardPage < pages.Length - 1);
        ShowStatus();
        // Comes after ShowStatus, which puts the new page's cards into the list from which the
        // first is chosen.
        cards.Choose(0);
    }

    /// <summary>Marks those who are up.</summary>
    public void ShowStatus()
    {
        cards.Show(pages.ElementAtOrDefault(cardPage) ?? [], (FieldBossCard card, Continent land) => card.Show(land),
            chosen: land => Requests.SendContinentBossInfo(land.ContinentId));
        if (shown != null) status.Content = Say(shown.IsSpawned ? "A10_TXT_168" : "A10_TXT_169");
    }

    /// <summary>Unless the player has chosen another since.</summary>
    public void ShowBoss(int continentId)
    {
        // Looks up the card chosen now, not the one chosen when the request went out. No such
        // card, another continent or an unknown monster leaves shown and the whole description as
        // they were.
        var chosen = pages.ElementAtOrDefault(cardPage)?.ElementAtOrDefault(cards.ChosenIndex);
        if (chosen is not { } land || land.ContinentId != continentId || Config.MonsterList.Find(land.BossMonsterId) is not { } boss) return;
        (shown, bossName.Content, power.Content) = (land, boss.Name, $"{land.RecommendPower:n0}");
        // OpenTime counts seconds from midnight: 45000 gives the hour 12 and the minute 30.
        times.Content = string.Join($" {Say("A10_TXT_173")} ", from hour in land.ContinentBossMonsterSpawnScheduleList
                                                                      let time = TimeSpan.FromSeconds(hour.OpenTime)
                                                                      select Say("A10_TXT_172", $"{time.Hours:00}", $"{time.Minutes:00}"));
        model.ShowMonster(boss.MonsterCharacterId);
        move.Does(GoToBoss);
        earlierRewards.Does(() => TurnRewards(rewardPage - 1));
        laterRewards.Does(() => TurnRewards(rewardPage + 1));
        TurnRewards(0);
        ShowStatus();
    }

    /// <summary>The last page has at least one empty slot.</summary>
    void TurnRewards(int page)
    {
        var all = shown.ContinentBossMonsterAvailableRewardList;
        // With 7 rewards last is 1, and the second page covers slots 5 to 9; slots 7 to 9 find no
        // reward and pass item 0 to their cells.
        int last = all.Count / RewardsOnPage;
        rewardPage = Math.Clamp(page, 0, last);
        (earlierRewards.IsInteractable, laterRewards.IsInteractable) = (rewardPage > 0, rewardPage < last);
        rewards.Show(Enumerable.Range(rewardPage * RewardsOnPage, RewardsOnPage),
            (ThingCell cell, int slot) => cell.ShowItem(all.ElementAtOrDefault(slot)?.ItemId ?? 0, card: CardOptions.OfPrize));
    }

    /// <summary>
    /// The checks run in order and the first that applies decides: the boss must be up, then the
    /// chapter completed, then a VIP level with teleport takes the hero there directly. Otherwise
    /// he sets out by himself and the window closes; without a hero in the scene nothing happens.
    /// </summary>
    void GoToBoss()
    {
        const float stopsBefore = 3;
        Vector3 lair = new(shown.SpawnXPosition, shown.SpawnYPosition, shown.SpawnZPosition);
        if (!shown.IsSpawned) Toast("A10_TXT_174");
        else if (Hero.LastCompletedMainChapterId < shown.EnterRequiredMainChapterId)
            Ui.DisplayToastMessage(Say("A02_TXT_050", shown.EnterRequiredMainChapterId));
        else if (Hero.MyVIPLevel is { TeleportEnabled: true }) Ui.Teleport(shown.ContinentId, lair, Hero.TeleportRotationY);
        else if (GameUI.HasHero(out var control))
        {
            control.SetOut(shown.ContinentId, lair, stopsBefore);
            Ui.CloseTrainingPopup();
        }
    }
}

public sealed partial class FieldBossCard : Behaviour
{
    [Child("BossImage")] Image boss;
    [Child("WorldImage")] Image world;
    [Child("WorldName")] Text title;
    [Child("ContentsNoticeMark")] SceneObject isUp;

    public void Show(Continent land)
    {
        // The id is padded to two digits, so continent 3 needs the pictures img_worldboss_03 and
        // ico_bossworld_03.
        boss.Sprite = PopupTrainingControl.Picture($"img_worldboss_{land.ContinentId:00}");
        world.Sprite = PopupTrainingControl.Picture($"ico_bossworld_{land.ContinentId:00}");
        (title.Content, isUp.Active) = (land.Name, land.IsSpawned);
    }
}
