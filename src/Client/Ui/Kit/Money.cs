namespace Zererizoz.Client;

/// <summary>What a hero pays with. "Own" is bound to him; a total is both kinds, of which the bound one is spent first.</summary>
/// <remarks>The game data numbers its money differently from table to table, so each feature maps its own numbers to these.</remarks>
public enum Money { Gold, OwnGold, TotalGold, Dia, OwnDia, TotalDia, MagicPowder, StarEssence, Heart, BeadPowder, PickPoint, AchievePoint, FamePoint }

public static class Purses
{
    public static long Balance(this Money money) => money switch
    {
        Money.Gold => Hero.Gold, Money.OwnGold => Hero.OwnGold, Money.TotalGold => Hero.TotalGold,
        Money.Dia => Hero.Dia, Money.OwnDia => Hero.OwnDia, Money.TotalDia => (long)Hero.Dia + Hero.OwnDia,
        Money.MagicPowder => Hero.MagicPowder, Money.StarEssence => Hero.StarEssense, Money.Heart => Hero.Heart, Money.BeadPowder => Hero.BeadPowder,
        Money.PickPoint => Hero.PickPoint, Money.AchievePoint => Hero.AchievePoint, Money.FamePoint => Hero.FamePoint,
        _ => throw new ArgumentOutOfRangeException(nameof(money)),
    };

    public static string IconName(this Money money) => $"money_{money}";

    public static Sprite Icon(this Money money) => Pictures.Common(money.IconName());

    public static string Name(this Money money) => Say($"A99_MONEY_{money}");

    /// <returns>null for money to which the game shows no way.</returns>
    public static ShortageItem? Shortage(this Money money) => money switch
    {
        Money.Gold => ShortageItem.Gold, Money.OwnGold => ShortageItem.OwnGold, Money.TotalGold => ShortageItem.TotalGold,
        Money.Dia or Money.TotalDia => ShortageItem.Dia, Money.OwnDia => ShortageItem.OwnDia, Money.MagicPowder => ShortageItem.MagicPowder,
        Money.StarEssence => ShortageItem.StarEssense, Money.Heart => ShortageItem.Heart, Money.BeadPowder => ShortageItem.BeadPowder,
        _ => null,
    };
}

/// <summary>An amount to pay.</summary>
public readonly record struct Cost(Money Money, long Amount)
{
    public bool IsAffordable => Money.Balance() >= Amount;

    /// <summary>The bound part of a total doesn't cover it.</summary>
    public bool TakesTradeable => Money switch { Money.TotalGold => Hero.OwnGold < Amount, Money.TotalDia => Hero.OwnDia < Amount, _ => false };

    /// <summary>Buys if the hero can pay. If he can't, he is shown where to get the money; if bound money doesn't reach, he is asked first.</summary>
    /// <param name="closeCaller">closes the window when he follows a way to the money.</param>
    /// <param name="question">the key of the question; null doesn't ask.</param>
    public void Pay(Action buy, Action closeCaller = null, string question = "A05_TXT_058")
    {
        if (!IsAffordable && Money.Shortage() is { } shortage) Ui.OpenGetWayPopup(shortage, closeCaller);
        else if (!IsAffordable) Ui.Tell("A99_TXT_930", Money.Name());
        else if (question != null && TakesTradeable) Ui.Confirm(Say(question), buy);
        else buy();
    }
}

/// <summary>What the hero has of one kind of money. It keeps itself true.</summary>
public sealed partial class PurseView : Behaviour
{
    [Child("Text")] Text amount;

    long? shown;

    [Setting] public Money Money { get; set; }

    protected override void LateFrame()
    {
        if (Hero == null || shown == Money.Balance()) return;
        shown = Money.Balance();
        amount.Content = $"{shown:n0}";
    }
}

/// <summary>A price with its money's picture. It is red for as long as the hero can't pay it.</summary>
public sealed partial class PriceTag : Behaviour, IWakesFirst
{
    internal static readonly Color Short = new(255, 96, 72);

    [Child("Icon")] Image icon;
    [Child("Text")] Text amount;

    /// <summary>Its colour while the hero can pay.</summary>
    [Setting] Color ink;

    /// <summary>Its thousands aren't set apart.</summary>
    [Setting] bool isPlain;

    public Cost Cost { get; private set; }

    public void Show(Money money, long price) => Show(new(money, price));

    public void Show(Cost cost)
    {
        (Cost, icon.Sprite, amount.Content) = (cost, cost.Money.Icon(), isPlain ? $"{cost.Amount}" : $"{cost.Amount:n0}");
        LateFrame();
    }

    protected override void LateFrame() => amount.Color = Hero == null || Cost.IsAffordable ? ink : Short;
}
