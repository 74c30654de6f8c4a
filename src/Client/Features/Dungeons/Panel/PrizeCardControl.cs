using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What a card holds: gear, or so many of an item. With neither, the card is blank.</summary>
/// <param name="Id">by which the server names it when its card is turned.</param>
public sealed record Prize(int Id, HeroGear Gear, Item Item, int Count)
{
    public static Prize Of(int id, int type, PDPickEntryGear rewardGear, int itemId, int count = 1) =>
        type == ThingKind.Gear ? new(id, new(rewardGear), null, 1) : new(id, null, Config.ItemList.Find(itemId), count);
}

/// <summary>One of the four cards, in its place on the table.</summary>
public sealed partial class PrizeCardControl : Behaviour
{
    public const float TurnSeconds = 0.6f;

    public readonly Signal Touched = new();

    [Child("Toggle")] Toggle card;
    [Child("Toggle/ImageClose")] SceneObject back;
    [Child("Toggle/ImageOpen")] SceneObject front;
    [Child("CardCreateEffect")] SceneObject sparkle;
    [Child("Toggle/ImageOpen/ImageItem")] ThingPicture face;
    [Child("Toggle/ImageOpen/Text")] Text caption;

    public bool IsOpen => front.Active;
    public bool IsTouchable { set => card.IsInteractable = value; }

    protected override void Wake() => card.Changed.On(this, _ =>
    {
        card.SetSilently(false);
        Touched.Raise();
    });

    /// <summary>Lays the card on the table, face up.</summary>
    public void Deal(Prize prize)
    {
        (card.Object.Active, card.Object.LocalScale) = (true, new(0.2f));
        ShowSide(isFront: true);
        Fill(prize, isBound: false);
        Tween.Scale(card.Object, Vector3.One, 0.25f);
    }

    public void Open(Prize prize, bool isBound)
    {
        Fill(prize, isBound);
        (IsTouchable, sparkle.Active) = (false, true);
        Flip(toFront: true);
    }

    public void Cover()
    {
        sparkle.Active = false;
        Flip(toFront: false);
    }

    public void Slide(Vector3 to, float seconds) => Tween.Move(card.Object, to, seconds);

    void Flip(bool toFront)
    {
        Stop<bool>(CardRotateAnimation);
        card.Object.LocalAngles = default;
        if (toFront != IsOpen) Run(CardRotateAnimation, toFront);
    }

    /// <summary>The sides change when the card is seen from its edge.</summary>
    IEnumerator<Wait> CardRotateAnimation(bool toFront)
    {
        for (float time = 0; time < TurnSeconds; time += Clock.FrameLength)
        {
            float angle = 180 * time / TurnSeconds;
            if (angle >= 90) ShowSide(toFront);
            card.Object.LocalAngles = new(0, angle < 90 ? angle : angle - 180, 0);
            yield return Wait.Frame;
        }
        ShowSide(toFront);
        card.Object.LocalAngles = default;
    }

    void ShowSide(bool isFront) => (front.Active, back.Active) = (isFront, !isFront);

    /// <param name="prize">null leaves the face blank.</param>
    void Fill(Prize prize, bool isBound)
    {
        var (gear, item) = (prize?.Gear, prize?.Item);
        (face.Object.Active, caption.Content) = (gear != null || item != null, gear?.Name ?? item?.Name ?? "");
        if (gear != null)
        {
            gear.Owned = isBound;
            face.Show(gear, hasArrow: true, isLocked: !Hero.IsWearable(gear));
        }
        else if (item != null) face.Show(item, prize.Count > 1 ? prize.Count : 0, isBound, isLocked: false);
    }
}
