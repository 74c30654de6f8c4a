namespace Zererizoz.Client;

/// <summary>The terms that every player agrees to, and what Europeans are asked besides.</summary>
public sealed partial class AgreementPanel : StartPanel
{
    [Child("Background")] Rectangle background;
    [Child("Background/Panel/Agreement1/Toggle")] Toggle terms;
    [Child("Background/Panel/Agreement2/Toggle")] Toggle privacy;
    [Child("Background/Panel/Agreement3")] SceneObject ageRow;
    [Child("Background/Panel/Agreement3/Toggle")] Toggle age;
    [Child("Background/Panel/Agreement1/Button")] Button showTerms;
    [Child("Background/Panel/Agreement2/Button")] Button showPrivacy;
    [Child("Background/ButtonCustomerCenter")] Button showSupport;
    [Child("Background/Button")] Button agree;

    protected override void Wake()
    {
        terms.Changed.On(this, _ => OfferToAgree());
        privacy.Changed.On(this, _ => OfferToAgree());
        showTerms.Clicked.On(this, () => View.OpenPage("termsOfServiceUrl"));
        showPrivacy.Clicked.On(this, () => View.OpenPage("privacyPolicyUrl"));
        showSupport.Clicked.On(this, () => View.OpenPage("csUrl"));
        agree.Clicked.On(this, () => Flow.Agreement_Agree(age.IsOn));
    }

    protected override void Shown()
    {
        bool asksForAge = Config.CheckCountryCode(Config.CountryCode);
        ageRow.Active = asksForAge;
        background.Size = new(830, asksForAge ? 570 : 470);
        agree.Rectangle.AnchoredPosition = new(0, asksForAge ? -175 : -125, 0);
        OfferToAgree();
    }

    /// <summary>The first two boxes are a condition, the third is not.</summary>
    void OfferToAgree() => agree.Object.Active = terms.IsOn && privacy.IsOn;
}
