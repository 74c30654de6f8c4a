using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What a card shows when it has turned.</summary>
/// <param name="Grade">decides on its back and its face. Plain items all have 1, and give nothing away.</param>
/// <param name="Show">gets the card's cell, and the root over which a tap opens the thing in full.</param>
public sealed record DrawnPrize(string Name, int Grade, Action<ThingCell, SceneObject> Show)
{
    public static DrawnPrize Of(HeroPet pet) => new(pet.Pet.Name, pet.Pet.Grade, (cell, root) =>
    {
        cell.Show(pet);
        cell.Tapped = () => PickPetWarehousePage.OpenCard(root, pet);
    });

    public static DrawnPrize Of(InventorySlot slot, bool isCostume)
    {
        var (gear, item) = (slot.SlotItem as HeroGear, (slot.SlotItem as HeroItem)?.Item);
        return new(gear?.ItemName ?? item?.Name, gear?.Grade ?? (isCostume ? item?.Grade : null) ?? 1, (cell, root) =>
        {
            cell.Show(slot);
            cell.Tapped = () => PickWarehousePage.OpenCard(root, slot);
        });
    }
}

/// <summary>The reveal: a chest shakes, bursts open and deals its cards face down. A single card turns by itself.</summary>
public sealed partial class DrawBox : Behaviour
{
    const float ShakeOfOne = 2, ShakeOfTen = 5, SecondTune = 1.75f, BetweenDeals = 0.167f, BetweenTurns = 0.2f;
    const int Columns = 5;
    static readonly Vector2 Spacing = new(264, 340);

    [Child("GachaBox")] SceneObject chest;
    [Child("GachaBox/Closed")] SceneObject closed;
    [Child("GachaBox/Opened")] SceneObject opened;
    [Child("GachaBox/Light")] Image light;
    [Child("ImageItem")] DrawCard single;
    [Child("ImageItems10")] SceneObject table;
    [Child("ButtonOpen")] Button openAll;
    [Child("Buttons")] SceneObject buttons;
    [Child("Buttons/Button1")] DrawButton one;
    [Child("Buttons/Button10")] DrawButton ten;
    [Child("Buttons/ButtonOk")] Button confirm;

    public readonly Signal Confirmed = new();

    DrawCard[] cards = [];
    bool isDealt;

    public bool IsPick1X => cards.Length == 1;

    /// <param name="prizes">there are cards for ten; any more are found in the warehouse.</param>
    /// <param name="again">draws once or ten times.</param>
    public void Open(DrawCategory category, DrawnPrize[] prizes, Action<int> again)
    {
        cards = prizes.Length == 1 ? [single] : [.. table.GetInChildren<DrawCard>(hidden: true).Take(prizes.Length)];
        foreach (var (card, prize) in cards.Zip(prizes))
        {
            card.Lay(prize, Object);
            card.Turning.On(this, () => Ui.PlaySound("SELECT_CARD"));
        }
        buttons.Active = true;
        one.Offer(category, 1, "A21_BTN_067", again);
        ten.Offer(category, 10, "A21_BTN_068", again);
        HideButtons();
        confirm.Does(Confirmed.Raise);
        openAll.Does(() => Run(TurnOverAllCards));
        Run(ShakeBox);
        Run(PlayGachaSound);
    }

    /// <summary>They come back when no draw is under way.</summary>
    public void HideButtons() => buttons.Active = false;

    protected override void Frame()
    {
        bool isRevealed = isDealt && Array.TrueForAll(cards, static card => card.HasTurned);
        buttons.Active = isRevealed && !PopupGachaShopControl.IsDrawing;
        if (isRevealed) openAll.Object.Active = false;
    }

    public static bool IsOwnTune(string music) => music is "BGM_A_Gacha_1" or "BGM_A_Gacha10_1" or "BGM_A_Gacha10_2";

    IEnumerator<Wait> PlayGachaSound()
    {
        Play(IsPick1X ? "BGM_A_Gacha_1" : "BGM_A_Gacha10_1");
        if (IsPick1X) yield break;
        yield return Wait.Seconds(SecondTune);
        Play("BGM_A_Gacha10_2");

        static void Play(string tune)
        {
            if (InGameController.Inst?.ControlledView is InGame view) view.PlayBGM(tune, loop: false);
        }
    }

    IEnumerator<Wait> ShakeBox()
    {
        float seconds = IsPick1X ? ShakeOfOne : ShakeOfTen;
        for (float time = 0; time < seconds; time += Clock.FrameLength)
        {
            // It rattles in fits, each stronger than the one before.
            float strain = time / seconds, fit = MathF.Abs(MathF.Sin(time * MathF.PI * 1.25f));
            closed.LocalAngles = new(0, 0, MathF.Sin(time * 34) * fit * (2 + 8 * strain));
            closed.LocalScale = new(1 + 0.25f * strain * strain + 0.04f * fit);
            (light.Alpha, light.Object.LocalScale) = (0.15f + 0.85f * strain, new(0.6f + strain));
            yield return Wait.Frame;
        }
        Ui.PlaySound("BOX_OPEN");
        (closed.Active, opened.Active, light.Object.Active, openAll.Object.Active) = (false, true, false, !IsPick1X);
        if (IsPick1X) CardInvoker();
        else
            foreach (var (index, card) in cards.Index())
            {
                card.Deal(chest.LocalPosition, new((index % Columns - Columns / 2) * Spacing.X, (0.75f - index / Columns) * Spacing.Y, 0), size: 1);
                Ui.PlaySound("GET_CARD");
                yield return Wait.Seconds(BetweenDeals);
            }
        isDealt = true;
    }

    /// <summary>Deals and turns the single card, unless that has been done.</summary>
    public void CardInvoker()
    {
        if (!IsPick1X || single.Object.Active) return;
        single.Deal(chest.LocalPosition, new(0, 90, 0), size: 1.6f);
        single.TurnOverCard();
    }

    /// <summary>Turns a copy of the single card that lies elsewhere.</summary>
    public void TurnOver(DrawCard copy, bool isUnique)
    {
        copy.LayLike(single, isUnique);
        copy.TurnOverCard();
    }

    IEnumerator<Wait> TurnOverAllCards()
    {
        openAll.Object.Active = false;
        yield return Wait.Until(() => isDealt);
        foreach (var card in cards)
            if (card.TurnOverCard()) yield return Wait.Seconds(BetweenTurns);
    }
}

public sealed partial class DrawCard : Behaviour
{
    const float Flight = 0.35f, HalfTurn = 0.4f;
    const int Unique = 4;

    [Child("Effect")] SceneObject aura;
    [Child("Burst")] SceneObject burst;
    [Child("Paper")] Image paper;
    [Child("Paper/Item")] SceneObject content;
    [Child("Paper/Item/Cell")] ThingCell cell;
    [Child("Paper/Item/Text")] Text title;

    public readonly Signal Turning = new();

    DrawnPrize prize;
    SceneObject root;
    bool isTouched;

    public bool HasTurned { get; private set; }

    public void Lay(DrawnPrize drawn, SceneObject box) => (prize, root) = (drawn, box);

    public void LayLike(DrawCard other, bool isUnique) => Lay(other.prize with { Grade = isUnique ? Unique : 1 }, other.root);

    static Sprite Picture(int number) => Config.LoadBundleAsset<Sprite>("gui_shop", $"frm_gachacard_{number:00}");

    public void Deal(Vector3 from, Vector3 to, float size)
    {
        Object.Active = true;
        (paper.Sprite, aura.Active) = (Picture(prize.Grade == Unique ? 3 : 1), prize.Grade == Unique);
        paper.Get<Button>().Clicked.On(this, () => TurnOverCard());
        Run(Animate(Flight, part =>
        {
            float eased = 1 - (1 - part) * (1 - part) * (1 - part);
            (Object.LocalPosition, Object.LocalScale) = (Vector3.Lerp(from, to, eased), new(size * (0.2f + 0.8f * eased)));
            Object.LocalAngles = new(0, 0, 50 * (1 - eased));
        }));
    }

    /// <returns>false if it is turning or has turned already.</returns>
    public bool TurnOverCard()
    {
        if (isTouched) return false;
        isTouched = true;
        Turning.Raise();
        Run(Turn);
        return true;
    }

    IEnumerator<Wait> Turn()
    {
        yield return Run(Animate(HalfTurn, part => Narrow(1 - part * part)));
        (content.Active, burst.Active, paper.Sprite) = (true, true, Picture(prize.Grade >= Unique ? 4 : 2));
        (title.Content, title.Color) = (prize.Name, ColorUtility.GetGradeColor32(prize.Grade));
        prize.Show(cell, root);
        yield return Run(Animate(HalfTurn, part => Narrow(1 - (1 - part) * (1 - part) * (1 - part))));
        HasTurned = true;
    }

    /// <summary>The card is lifted a little while it stands on its edge.</summary>
    void Narrow(float width) => paper.Object.LocalScale = new(Math.Max(width, 0.02f), 1.1f - 0.1f * width, 1);

    static IEnumerator<Wait> Animate(float seconds, Action<float> show)
    {
        for (float time = 0; time < seconds; time += Clock.FrameLength)
        {
            show(time / seconds);
            yield return Wait.Frame;
        }
        show(1);
    }
}
