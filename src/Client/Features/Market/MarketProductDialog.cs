namespace Zererizoz.Client;

/// <summary>The terms of a listing. The player sets them for goods that he offers, and reads them of those that he may take back.</summary>
public sealed partial class MarketProductDialog : ClosableDialog
{
    const string Sheet = "PopupBackground/Sheet/";
    const int MostPieces = 99;

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/ButtonRegister")] Button register;
    [Child("PopupBackground/ButtonCancel")] Button cancel;
    [Child("PopupBackground/Sheet")] MarketProductView view;
    [Child(Sheet + "Needs")] SceneObject needs;
    [Child(Sheet + "Needs/TextJob/Text")] Text job;
    [Child(Sheet + "Needs/TextLvl/Text")] Text level;
    [Child(Sheet + "TextDescription")] SceneObject goldHint;
    [Child(Sheet + "TextQuantity")] Text quantityLabel;
    [Child(Sheet + "TextPrice")] Text priceLabel;
    [Child(Sheet + "ButtonValue")] Button typeQuantity;
    [Child(Sheet + "ButtonValue/Text")] Text quantity;
    [Child(Sheet + "Controls")] SceneObject controls;
    [Child(Sheet + "Controls/ButtonMinus")] Button minus;
    [Child(Sheet + "Controls/ButtonPlus")] Button plus;
    [Child(Sheet + "Controls/ButtonMax")] Button most;
    [Child(Sheet + "Controls/ButtonInput")] Button typePrice;
    [Child(Sheet + "WealthSection/ToggleDia")] Toggle forDia;
    [Child(Sheet + "WealthSection/ToggleGold")] Toggle forGold;

    /// <summary>Null while a listing is only read.</summary>
    MarketOffer offer;

    protected override void Wake()
    {
        base.Wake();
        minus.Does(() => SetQuantity(offer.Quantity - 1L));
        plus.Does(() => SetQuantity(offer.Quantity + 1L));
        most.Does(() => SetQuantity(offer.Most));
        typeQuantity.Does(() => Ask("A24_TXT_026", offer.IsGold ? Limits.Money : MostPieces, SetQuantity));
        typePrice.Does(() => Ask("A24_TXT_037", Limits.Money, price => Change(offer with { Price = price })));
        forDia.OnChosen(this, () => SelectWealth(WealthType.Dia));
        forGold.OnChosen(this, () => SelectWealth(WealthType.Gold));
    }

    protected override void Frame()
    {
        if (offer is { IsThere: false }) Hide();
    }

    void Ask(string titleKey, int limit, Action<long> entered) =>
        NumberDialog.Open(this, new(Say(titleKey), 0, limit) { Overflowed = () => { }, Entered = entered });

    /// <param name="send">gets the goods with their terms. The dialog is closed then.</param>
    public void OpenRegisterPopup(MarketOffer goods, Action<MarketOffer> send)
    {
        var product = MarketProduct.Of(goods);
        Fill(product, goods.IsGold ? "A24_TXT_038" : "A24_TXT_016", register, () => send(offer));
        Change(goods with { Quantity = goods.IsGold ? 0 : 1, Wealth = OnlyWealth(product) ?? WealthType.Dia });
    }

    public void OpenProductPopup(MarketProduct product, Action takeBack)
    {
        offer = null;
        Fill(product, product.Type == ProductType.Gold ? "A24_TXT_044" : "A24_TXT_027", cancel, takeBack);
        ShowTerms(product.Count, product.Payment, product.Price);
    }

    /// <summary>Gold is always sold for diamonds.</summary>
    static WealthType? OnlyWealth(MarketProduct product) => product.Type == ProductType.Gold ? WealthType.Dia : PopupExchangeShopControl.OnlyWealth;

    void Fill(MarketProduct product, string titleKey, Button button, Action act)
    {
        bool isOffer = button == register, isGold = product.Type == ProductType.Gold;
        view.Show(product);
        (title.Content, register.Object.Active, cancel.Object.Active) = (Say(titleKey), isOffer, !isOffer);
        controls.Active = typeQuantity.IsInteractable = forDia.IsInteractable = forGold.IsInteractable = isOffer;
        forDia.Object.Active = OnlyWealth(product) != WealthType.Gold || product.Payment == WealthType.Dia;
        forGold.Object.Active = OnlyWealth(product) != WealthType.Dia || product.Payment == WealthType.Gold; // the market may have changed since
        (needs.Active, goldHint.Active) = (!isGold, isGold);
        (quantityLabel.Content, priceLabel.Content) = isGold ? (Say("A24_TXT_041"), Say("A24_TXT_043")) : (Say("A24_TXT_020"), Say("A24_TXT_025"));
        button.Need<Text>("Text").Content = Say(isOffer ? (isGold ? "A24_BTN_060" : "A24_BTN_045") : (isGold ? "A24_BTN_061" : "A24_BTN_057"));
        if (isOffer) NameOffer(product);
        ShowNeeds(product, isOffer);
        button.Does(() =>
        {
            Hide();
            act();
        });
    }

    /// <summary>Only here, an item's name has the colour of its grade.</summary>
    void NameOffer(MarketProduct product)
    {
        var goods = view.Need<Text>("TextName");
        if (product.Type == ProductType.Gold) goods.Content = Say("A24_TXT_039");
        if (product.Item is { } item) goods.Color = MarketProduct.ColorOf(item.Grade);
    }

    void ShowNeeds(MarketProduct product, bool isOffer)
    {
        bool isForAdvanced = product.Item is { ExclusiveAdvancedHero: true };
        int? needed = product.Gear?.RequiredHeroLevel ?? product.Item?.CsRequiredHeroLevel ?? product.Pet?.Pet?.RequiredHeroLevel;
        job.Content = product.Gear?.CharacterName ?? Say(isForAdvanced ? "A21_TXT_093" : "A03_TXT_213");
        level.Content = Say(isOffer || product.Pet != null ? "A03_TXT_187" : "A24_TXT_019", needed);
        job.Color = Tint(product.Gear?.CheckCharacterType ?? (!isForAdvanced || Hero.IsAdvanced));
        level.Color = Tint(!(Hero.TotalLevel < needed));

        static Color Tint(bool isMet) => isMet ? ColorUtility.White : ColorUtility.Red;
    }

    void SetQuantity(long wanted) => Change(offer with { Quantity = (int)Math.Min(Math.Max(wanted, 1), offer.Most) });

    void SelectWealth(WealthType wealth) => Change(offer with { Wealth = wealth, Price = 0 });

    void Change(MarketOffer changed)
    {
        offer = changed;
        ShowTerms(offer.Quantity, offer.Wealth, offer.Price);
    }

    void ShowTerms(long count, WealthType wealth, long price)
    {
        quantity.Content = $"{count:n0}";
        forDia.SetSilently(wealth == WealthType.Dia);
        forGold.SetSilently(wealth == WealthType.Gold);
        view.ShowPrice(new(wealth == WealthType.Dia ? Money.Dia : Money.Gold, price));
    }
}
