using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The small menu that opens beside a hero's card. Its buttons are "ButtonMenuItem0", "ButtonMenuItem1" and so on.</summary>
public sealed partial class CardMenu : Behaviour
{
    [Child("ImageTailLeft")] SceneObject tailLeft;
    [Child("ImageTailRight")] SceneObject tailRight;

    SceneObject card;

    public Button this[int item] => Object.Find<Button>($"ButtonMenuItem{item}");

    /// <summary>Gives an item its action. The menu closes before it acts.</summary>
    public void On(int item, EngineObject owner, Action act) => this[item].Clicked.On(owner, () =>
    {
        Hide();
        act();
    });

    /// <summary>Opens the menu beside a card, or closes it if it is open there.</summary>
    /// <param name="toTheLeft">for a card at the right edge.</param>
    public void Switch(SceneObject beside, bool toTheLeft)
    {
        Object.Active = !Object.Active || beside != card;
        (card, tailLeft.Active, tailRight.Active) = (beside, !toTheLeft, toTheLeft);
        float distance = (beside.Rectangle.Width + Object.Rectangle.Width) / 2 - 30;
        Object.Position = beside.ToWorld(new Vector3(beside.Rectangle.Area.Center + new Vector2(toTheLeft ? -distance : distance, 0), 0));
    }

    public void Hide() => Object.Active = false;

    /// <summary>Its card has gone, or lies elsewhere. What the player presses now is still meant for the menu.</summary>
    public void TakeAway()
    {
        if (Object.Active) App.Ui.Surprise();
        Hide();
    }
}
