namespace Zererizoz.Client;

/// <summary>The shop in which one kind of money buys another, a few times a day.</summary>
public sealed partial class PopupDailyExchangeShopControl : Behaviour
{
    public readonly Signal<string> PlaySound = new();
}
