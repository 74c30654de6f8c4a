namespace Zererizoz.Client;

/// <summary>Asks once how the player likes the game. Who does is led to the store, who doesn't to customer service.</summary>
public sealed partial class PopupAppraisalControl : Behaviour
{
    [Child("PopupBackground/Image1")] SceneObject question;

    /// <summary>A button for each step, from 1 to 5.</summary>
    [Child("PopupBackground/Panel")] SceneObject steps;

    [Child("PopupBackground/Image2")] SceneObject answer;
    [Child("PopupBackground/Image2/Text")] Text thanks;
    [Child("PopupBackground/Button1")] Button close;
    [Child("PopupBackground/Button2")] Button goOn;
    [Child("PopupBackground/Button2/Text")] Text goOnCaption;

    /// <summary>From 1, not at all, to 5.</summary>
    public int Satisfaction { get; private set; }

    static GameUI UiRoot => Ui;

    bool IsSatisfied => Satisfaction >= Config.GameConfig.StoreReviewAvailableSatisfaction;

    protected override void Wake()
    {
        InitButton();
        ActivateTransform(true);
    }

    void InitButton()
    {
        foreach (var (index, step) in steps.GetInChildren<Button>().Index()) step.Clicked.On(this, () => OpenReviewPopup(index + 1));
        close.Clicked.On(this, CloseAppraisalPopup);
        goOn.Clicked.On(this, () =>
        {
            if (IsSatisfied) OnGoMarketReview();
            else OnGoCustomerCenter();
        });
    }

    /// <param name="isActive">true shows the question, false what follows the answer.</param>
    void ActivateTransform(bool isActive)
    {
        question.Active = steps.Active = isActive;
        answer.Active = close.Object.Active = goOn.Object.Active = !isActive;
    }

    void OpenReviewPopup(int satisfaction)
    {
        Satisfaction = satisfaction;
        RememberAnswer();
        Requests.SendReviewRegister(Satisfaction);
        ActivateTransform(false);
        thanks.Content = Say(IsSatisfied ? "A03_TXT_508" : "A03_TXT_507");
        goOnCaption.Content = Say(IsSatisfied ? "A03_BTN_123" : "A03_BTN_122");
    }

    /// <summary>Before the server hears of it: whatever becomes of the request, the player isn't asked again.</summary>
    void RememberAnswer()
    {
        UiRoot.Greetings.End(GameUI.AppraisalWindow);
        string key = $"{Hero.CharacterAccountId}";
        if (App.Preferences.Has(key)) return;
        App.Preferences.Set(key, $"{Satisfaction}");
        App.Preferences.Save();
    }

    static void OnGoMarketReview()
    {
        CloseAppraisalPopup();
        UiRoot.OpenMarketReview();
    }

    static void OnGoCustomerCenter()
    {
        CloseAppraisalPopup();
        UiRoot.OpenCustomServicePopup();
    }

    static void CloseAppraisalPopup() => UiRoot.OnCloseAppraisalPopup();
}
