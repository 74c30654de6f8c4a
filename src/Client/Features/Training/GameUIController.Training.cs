namespace Zererizoz.Client;

// A hero counts as training until the server says otherwise.
public partial class GameUIController
{
    public void SendStartTraining() => SendGenericCommand(new StartTrainingCommandBody());
    public void SendEndTraining() => SendGenericCommand(new EndTrainingCommandBody());
    public void SendReceiveTraining() => SendForStrength(new ReceiveTrainingExpCommandBody());
    public void SendReceiveTraining2x() => SendForStrength(new ReceiveTrainingExp2xCommandBody());
    public void SendReceiveTraining4x() => SendForStrength(new ReceiveTrainingExp4xCommandBody());

    public void ResponseStartTraining()
    {
        Hero.StartTraining();
        Ui.ResponseActiveTraining();
    }

    public void ResponseEndTraining()
    {
        Hero.EndTraining();
        Ui.ResponseActiveTraining();
    }

    public void ResponseReceiveTraining(ReceiveTrainingExpResponseBody body) => TakeTraining(body.accountHero);
    public void ResponseReceiveTraining2x(ReceiveTrainingExp2xResponseBody body) => TakeTraining(body.accountHero);
    public void ResponseReceiveTraining4x(ReceiveTrainingExp4xResponseBody body) => TakeTraining(body.accountHero, body.dia);

    /// <param name="dia">what is left; null if no diamonds were paid.</param>
    void TakeTraining(PDAccountHero accountHero, int? dia = null)
    {
        UpdateAccountHero(accountHero);
        if (dia is { } left) Hero.SetDia(left);
        Hero.ResetTraining();
        Ui.UpdateReceiveTraining();
    }

    public void RefuseReceiveTraining(int returnCode) => Ui.RefuseReceiveTraining();

    public void RefuseReceiveTraining2x(int returnCode)
    {
        const int tooPoor = 101;
        if (returnCode == tooPoor) Toast("A22_TXT_039");
        Ui.RefuseReceiveTraining();
    }

    public void EventTrainingStart()
    {
        Hero.StartTraining();
        if (InGameController.Inst is { IsField: true }) Ui.TrainingStrip.OpenTrainingResPopup();
    }

    public void EventTrainingEnd()
    {
        Hero.EndTraining();
        Ui.TrainingStrip.CloseTrainingResPopup();
    }
}

sealed class StartTrainingHandler(GameUIController ui) : ReplyHandler<StartTrainingResponseBody>(ui.ResponseStartTraining);

sealed class EndTrainingHandler(GameUIController ui) : ReplyHandler<EndTrainingResponseBody>(ui.ResponseEndTraining);

sealed class ReceiveTrainingExpHandler(GameUIController ui)
    : ReplyHandler<ReceiveTrainingExpResponseBody>(ui.ResponseReceiveTraining, refused: ui.RefuseReceiveTraining);

sealed class ReceiveTrainingExp2xHandler(GameUIController ui)
    : ReplyHandler<ReceiveTrainingExp2xResponseBody>(ui.ResponseReceiveTraining2x, refused: ui.RefuseReceiveTraining2x);

sealed class ReceiveTrainingExp4xHandler(GameUIController ui)
    : ReplyHandler<ReceiveTrainingExp4xResponseBody>(ui.ResponseReceiveTraining4x, refused: ui.RefuseReceiveTraining);

sealed class TrainingStartEventHandler(GameUIController ui) : ServerEventHandler<SEBTrainingStartEventBody>(_ => ui.EventTrainingStart());

sealed class TrainingEndEventHandler(GameUIController ui) : ServerEventHandler<SEBTrainingEndEventBody>(_ => ui.EventTrainingEnd());
