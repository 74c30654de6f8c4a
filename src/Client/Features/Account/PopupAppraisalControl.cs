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

    bool IsSatisfied => Satisfaction >= Config.GameConfig.StoreReviewAvailableSatisfaction;

    protected override void Wake()
    {
        foreach (var (index, step) in steps.GetInChildren<Button>().Index()) step.Clicked.On(this, () => TakeAnswer(index + 1));
        close.Clicked.On(this, Ui.OnCloseAppraisalPopup);
        goOn.Clicked.On(this, () =>
        {
            if (IsSatisfied) GoToStore();
            else GoToService();
        });
        ShowQuestion(true);
    }

    /// <param name="isOpen">true shows the question, false what follows the answer.</param>
    void ShowQuestion(bool isOpen)
    {
        question.Active = steps.Active = isOpen;
        answer.Active = close.Object.Active = goOn.Object.Active = !isOpen;
    }

    void TakeAnswer(int satisfaction)
    {
        Satisfaction = satisfaction;
        RememberAnswer();
        Requests.SendReviewRegister(Satisfaction);
        ShowQuestion(false);
        thanks.Content = Say(IsSatisfied ? "A03_TXT_508" : "A03_TXT_507");
        goOnCaption.Content = Say(IsSatisfied ? "A03_BTN_123" : "A03_BTN_122");
    }

    /// <summary>Before the server hears of it: whatever becomes of the request, the player isn't asked again.</summary>
    void RememberAnswer()
    {
        Ui.Greetings.End(GameUI.AppraisalWindow);
        string key = $"{Hero.CharacterAccountId}";
        if (App.Preferences.Has(key)) return;
        App.Preferences.Set(key, $"{Satisfaction}");
        App.Preferences.Save();
    }

    static void GoToStore()
    {
        Ui.OnCloseAppraisalPopup();
        Ui.OpenMarketReview();
    }

    static void GoToService()
    {
        Ui.OnCloseAppraisalPopup();
        Ui.OpenCustomServicePopup();
    }
}
