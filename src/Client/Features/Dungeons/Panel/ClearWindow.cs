namespace Zererizoz.Client;

/// <summary>Whose cards are picked.</summary>
public enum DungeonType { CursedDock, ExpDungeon, FallenCity, StoryDungeon, SkyDungeon }

/// <summary>A victory with reward cards.</summary>
/// <param name="Prices">in diamonds: of all cards at once, then of the second, third and fourth.</param>
/// <param name="Prizes">in the server's order.</param>
public sealed record ClearResult(DungeonType Type, int[] Prices, Prize[] Prizes)
{
    /// <summary>From 1, the best; null in a mode without grades.</summary>
    public int? Grade { get; init; }

    public int PlayTime { get; init; }
    public long Exp { get; init; }

    /// <summary>Null in a mode that pays none.</summary>
    public long? Gold { get; init; }

    /// <summary>The cards are shown in any order before they are shuffled.</summary>
    public bool DealsAtRandom { get; init; }
}

/// <summary>
/// The window of a victory. Four cards are shown, turned over and shuffled. The first is free; more cost diamonds, one by one or all at
/// once. Which prize a card holds is the server's choice.
/// </summary>
public sealed partial class ClearWindow : Behaviour
{
    const string Board = "PopupBackground/", Amounts = Board + "ClearInfo/ImageResBg/Toggles/";
    const int PickSeconds = 30, MaxPickCount = 3;

    /// <summary>The player has taken his rewards, or their time is over.</summary>
    public readonly Signal Ended = new();

    [Child(Board + "ImageRank")] Image rank;
    [Child(Board + "ClearInfo/ClearTime/Text1")] Text playTime;
    [Child(Amounts + "Toggle0/TextValue")] Text exp;
    [Child(Amounts + "Toggle1/TextValue")] Text gold;
    [Child(Amounts + "Toggle2")] SceneObject extra;
    [Child(Amounts + "Toggle2/Image")] Image extraPicture;
    [Child(Amounts + "Toggle2/TextTitleValue")] Text extraText;
    [Child(Board + "Toggles")] SceneObject table;
    [Child(Board + "Block")] SceneObject block;
    [Child(Board + "TimeLeft/Text1")] Text timeLeft;
    [Child(Board + "ButtonPick")] Button more;
    [Child(Board + "ButtonPick/Text")] Text moreCaption;
    [Child(Board + "ButtonPick/TextBox/Text")] Text price;
    [Child(Board + "Button")] Button take;
    [Child("EffectCamera")] SceneObject shine;

    DungeonUI panel;
    ClearResult result;
    PrizeCardControl[] cards;
    Routine pickTime;

    /// <summary>How many cards were turned one by one.</summary>
    int PickCount;

    /// <summary>No other card can be touched.</summary>
    bool isCardOpen;

    /// <summary>The cards that the server has been asked for.</summary>
    PrizeCardControl[] asked = [];

    public void Show(ClearResult clear, DungeonUI dungeonUI)
    {
        (result, panel, cards) = (clear, dungeonUI, [.. table.GetInChildren<PrizeCardControl>(hidden: true)]);
        playTime.Content = SayMinutes("A28_TXT_101", result.PlayTime);
        (exp.Content, gold.Content, price.Content) = ($"{result.Exp:n0}", $"{result.Gold:n0}", $"{result.Prices[0]}");
        gold.Object.Parent.Active = result.Gold != null;
        rank.Object.Active = result.Grade != null;
        if (result.Grade != null) rank.Sprite = Config.LoadBundleAsset<Sprite>(DungeonUI.Bundle, $"ico_evaluation_0{result.Grade}");
        foreach (var card in cards) card.Touched.On(this, () => OpenRewardCard(card));
        more.Clicked.On(this, BuyMore);
        take.Clicked.On(this, Ended.Raise);
        Run(DealAfterFanfare);
        StartPickTime();
    }

    /// <summary>A third line beside experience and gold.</summary>
    public void ShowExtra(int itemId, string text) =>
        (extra.Active, extraPicture.Sprite, extraText.Content) = (true, Pictures.Item(itemId), text);

    void AllowTouches(bool isAllowed)
    {
        foreach (var card in cards) card.IsTouchable = isAllowed;
    }

    // --- Dealing ---

    IEnumerator<Wait> DealAfterFanfare()
    {
        AllowTouches(false);
        yield return Wait.Seconds(2.5f);
        Run(Deal);
        yield return Wait.Seconds(5.25f);
        (block.Active, shine.Active) = (false, true);
        Ui.PlaySound("SHUFFLE_EFFECT");
        yield return Wait.Seconds(1);
        AllowTouches(true);
        more.IsInteractable = true;
    }

    IEnumerator<Wait> Deal()
    {
        Prize[] prizes = [.. result.Prizes];
        if (result.DealsAtRandom) Chance.Shuffle(prizes);
        foreach (var (i, card) in cards.Index())
        {
            card.Deal(prizes.ElementAtOrDefault(i));
            Ui.PlaySound("GET_CARD");
            yield return Wait.Seconds(0.167f);
        }
        yield return Wait.Seconds(2.2f);
        foreach (var card in cards) card.Cover();
        yield return Wait.Seconds(PrizeCardControl.TurnSeconds + 0.1f);
        yield return Run(Mix);
    }

    /// <summary>The cards gather in the middle, and spread again.</summary>
    IEnumerator<Wait> Mix()
    {
        const float seconds = 0.6f;
        Ui.PlaySound("SHUFFLE_CARD");
        foreach (var card in cards) card.Slide(table.Position, seconds);
        yield return Wait.Seconds(seconds + 0.15f);
        foreach (var card in cards) card.Slide(card.Object.Position, seconds);
        yield return Wait.Seconds(seconds);
    }

    /// <summary>Cards that were won leave the table.</summary>
    IEnumerator<Wait> ShuffleCards()
    {
        foreach (var card in cards.Where(card => card.IsOpen)) card.Object.Active = false;
        AllowTouches(false);
        yield return Run(Mix);
        AllowTouches(true);
        isCardOpen = false;
    }

    // --- Picking ---

    void OpenRewardCard(PrizeCardControl card)
    {
        if (isCardOpen) panel.Toast(Say("A28_TXT_099"));
        else SendRewardPick([card]);
    }

    void BuyMore()
    {
        if (PickCount > MaxPickCount) panel.Toast(Say("A28_TXT_140"));
        else if (Hero.Dia < result.Prices[PickCount]) panel.Toast(Say("A28_TXT_139"));
        else if (PickCount == 0)
        {
            SendRewardPick(cards);
            Run(OpenRewardCardAllAnim);
        }
        else
        {
            more.IsInteractable = false;
            Run(ShuffleCards);
            StartPickTime();
        }
    }

    void SendRewardPick(PrizeCardControl[] wanted)
    {
        (asked, isCardOpen) = (wanted, true);
        more.IsInteractable = take.IsInteractable = false; // the player sees first what he has paid for
        InGameController.Inst.SendGenericCommand((result.Type, wanted == cards) switch
        {
            (DungeonType.CursedDock, false) => new CursedDockRewardPickCommandBody(),
            (DungeonType.CursedDock, true) => new CursedDockRewardPickAllCommandBody(),
            (DungeonType.ExpDungeon, false) => new ExpDungeonClearRewardPickCommandBody(),
            (DungeonType.ExpDungeon, true) => new ExpDungeonClearRewardPickAllCommandBody(),
            (DungeonType.FallenCity, false) => new FallenCityRewardPickCommandBody(),
            (DungeonType.FallenCity, true) => new FallenCityRewardPickAllCommandBody(),
            (DungeonType.StoryDungeon, false) => new StoryDungeonClearRewardPickCommandBody(),
            (DungeonType.StoryDungeon, true) => new StoryDungeonClearRewardPickAllCommandBody(),
            (_, false) => new SkyDungeonClearRewardPickCommandBody(),
            (_, true) => new SkyDungeonClearRewardPickAllCommandBody(),
        });
    }

    /// <summary>The server has said what the touched card holds.</summary>
    /// <param name="entryId">of the prize. Where no prize has that number, it is its place among them, from 1.</param>
    public void Reveal(int entryId)
    {
        var prize = Array.Find(result.Prizes, prize => prize.Id == entryId) ?? result.Prizes.ElementAtOrDefault(entryId - 1);
        if (asked is [var card]) Run(OpenRewardCardAnim(card, prize));
    }

    IEnumerator<Wait> OpenRewardCardAnim(PrizeCardControl card, Prize prize)
    {
        asked = [];
        Turn(card, prize, isFirst: PickCount == 0);
        yield return Wait.Seconds(PrizeCardControl.TurnSeconds);
        PickCount++;
        (take.IsInteractable, more.IsInteractable) = (true, PickCount <= MaxPickCount);
        moreCaption.Content = Say("A28_TXT_138", MaxPickCount - PickCount + 1, MaxPickCount);
        if (more.IsInteractable) price.Content = $"{result.Prices[PickCount]}";
    }

    IEnumerator<Wait> OpenRewardCardAllAnim()
    {
        foreach (var (i, card) in cards.Index())
        {
            Turn(card, result.Prizes.ElementAtOrDefault(i), isFirst: i == 0);
            yield return Wait.Seconds(0.3f);
        }
        take.IsInteractable = true;
    }

    void Turn(PrizeCardControl card, Prize prize, bool isFirst)
    {
        card.Open(prize, isBound: isFirst);
        Ui.PlaySound("SHUFFLE_CARD");
        Ui.PlaySound("SELECT_CARD");
    }

    /// <summary>The server has refused: the cards lie face down again, and can be picked anew.</summary>
    public void TakeBack()
    {
        Stop(OpenRewardCardAllAnim);
        foreach (var card in asked)
        {
            card.Cover();
            card.IsTouchable = true;
        }
        (asked, isCardOpen) = ([], false);
        (more.IsInteractable, take.IsInteractable) = (PickCount == 0, PickCount > 0);
    }

    // --- The time to choose ---

    void StartPickTime()
    {
        pickTime?.Stop();
        pickTime = Run(DungeonUI.IExitCount(timeLeft, "A28_TXT_036", ServerNow.AddSeconds(PickSeconds), OnTimeOver));
    }

    /// <summary>Who hasn't chosen gets the first card that is left.</summary>
    void OnTimeOver()
    {
        if (isCardOpen)
        {
            Ended.Raise();
            return;
        }
        SendRewardPick([cards.First(card => card.Object.Active)]);
        take.Object.Active = false;
        CallLater(Ended.Raise, 1);
    }
}
