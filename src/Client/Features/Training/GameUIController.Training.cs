namespace Zererizoz.Client;

// A hero counts as training until the server says otherwise.
public partial class GameUIController
{
    public void EventTrainingStart()
    {
        Hero.StartTraining();
        if (InGameController.Inst is { IsField: true }) _view.OpenTrainingResPopup();
    }

    public void EventTrainingEnd()
    {
        Hero.EndTraining();
        _view.CloseTrainingResPopup();
    }
}

sealed class TrainingStartEventHandler(GameUIController ui) : ServerEventHandler<SEBTrainingStartEventBody>(_ => ui.EventTrainingStart());

sealed class TrainingEndEventHandler(GameUIController ui) : ServerEventHandler<SEBTrainingEndEventBody>(_ => ui.EventTrainingEnd());
