namespace Zererizoz.Client;

/// <summary>An amount that a run has brought.</summary>
public readonly record struct RewardLine(DungeonUI.RewardType Type, long Value);

// What results list: amounts in lines, and things in slots.
public sealed partial class DungeonUI
{
    public enum RewardType { EXP, OWNGOLD, GOLD, OWNDIA, DIA, ACHIEVE, FAME, SCORE }

    static readonly Dictionary<RewardType, (string Icon, string Label)> rewardLooks = new()
    {
        [RewardType.EXP] = ("ico_exp_01", "A28_TXT_066"), [RewardType.OWNGOLD] = ("ico_gold_02", "A28_TXT_065"),
        [RewardType.ACHIEVE] = ("ico_menu_02", "A28_TXT_098"), [RewardType.FAME] = ("ico_menu_03", "A28_TXT_084"),
        [RewardType.SCORE] = ("ico_1st_01", "A28_TXT_075"),
    };

    public static void CreateRewardText(RewardType type, long value, SceneObject parentObj)
    {
        var line = CreateObject(parentObj, "BossReward0");
        line.Need<Text>("Value").Content = $"{value:n0}";
        if (!rewardLooks.TryGetValue(type, out var look)) return;
        line.Need<Image>("Image").Sprite = Config.LoadBundleAsset<Sprite>(Bundle, look.Icon);
        line.Need<Text>("Text").Content = Say(look.Label);
    }

    /// <summary>Adds to what a boss has left.</summary>
    public void CreateItemReward(int itemId, int count) => AddBossItem(Pictures.Item(itemId), Config.ItemList.Find(itemId)?.Grade ?? 1, $"{count:n0}");

    /// <inheritdoc cref="CreateItemReward(int, int)"/>
    public void CreateItemReward(string gearId) => AddBossItem(Config.LoadBundleAsset<Sprite>("gui_equipments", $"eqmt_{gearId}"), grade: 1, null);

    public void CreateTrainingItemReward(Item item, int count) =>
        AddSlot("DisplayTrainingWin/PopupBackground/ImageBackground/RewardBackground/List", "TrainingReward",
            Pictures.Item(item.ItemId), item.Grade, "Value", count > 1 ? $"{count:n0}" : null);

    void AddBossItem(Sprite picture, int grade, string count) => AddSlot("DisplayBossWin/PopupBackground/ItemList", "BossItem0", picture, grade, "Text", count);

    /// <param name="count">null hides it.</param>
    void AddSlot(string list, string template, Sprite picture, int grade, string countName, string count)
    {
        var slot = CreateObject(resultPanel.Find(list), template);
        (slot.Get<Image>().Sprite, slot.Need<Image>("Image").Sprite) = (CardParts.Picture($"grd_{grade:00}"), picture);
        var text = slot.Find<Text>(countName);
        (text.Content, text.Object.Active) = (count ?? "", count != null);
    }

    // --- The answers to picked cards, which may come when the cards are gone ---

    ClearWindow Cards => resultPanel == null ? null : resultPanel.Find<ClearWindow>("NewDisplayDungeonWin");

    public void UpdateRewardPick(int pickedPickEntryId)
    {
        if (Cards != null) Cards.Reveal(pickedPickEntryId);
    }

    public void RefuseRewardPick()
    {
        if (Cards != null) Cards.TakeBack();
    }

    // --- Called by name only ---

    /// <param name="hasPicked">a card was picked already; otherwise the result goes.</param>
    public void ReceiveReward(bool hasPicked)
    {
        if (hasPicked) Toast(Say("A28_TXT_099"));
        else DestroyResultPopup();
    }
}

/// <summary>The window of a defeat.</summary>
public sealed partial class LoseWindow : Behaviour
{
    [Child("PopupBackground/TextTitle")] Text title;
    [Child("PopupBackground/Reason")] Text why;
    [Child("PopupBackground/RewardList")] SceneObject list;
    [Child("PopupBackground/Image/Text")] public Text Count;
    [Child("PopupBackground/Button")] public Button Leave;

    public void Show(string text, string reason, RewardLine[] rewards)
    {
        (title.Content, why.Content) = (text, reason);
        foreach (var (type, value) in rewards) DungeonUI.CreateRewardText(type, value, list);
    }
}
