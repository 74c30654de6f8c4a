/*
 * Carries a rewarded video from the request to the reward. The reply to a start stores the log id
 * and plays the video; a video watched to its end is reported to the server, whose reply updates
 * the progress. The reward is then claimed at once, or left to the player for assignments and
 * dungeons, and the reply to the claim updates the hero and the windows. The handlers below feed
 * the replies in. The place is read back from the request through Request, and progress is shared
 * through Config.AccountHeroAdvertisementList.
 */
namespace Zererizoz.Client;

// Videos that are rewarded: the server hears of the start, the device plays, and the server hears of the end.
public partial class GameUIController
{
    public void SendReviewRegister(int satisfaction) => SendGenericCommand(new ReviewRegisterCommandBody { satisfaction = satisfaction });

    public void SendAdvertisementStart(int contentId)
    {
        Log.Info("### SendAdvertisementStart ###");
        SendGenericCommand(new AdvertisementStartCommandBody { contentId = contentId });
    }

    public void ResponseAdvertisementStart(AdvertisementStartResponseBody body)
    {
        // Has to be stored before the video is shown, because ShowVideo sends it along as the
        // LogId.
        Config.AddLogId = body.logId;
        // If the place isn't in the list, no video plays and nothing more is sent.
        if (Config.AdvertisementList.Find(Request<AdvertisementStartCommandBody>().contentId) is { } offer) ShowVideo(offer);
    }

    void ShowVideo(Advertisement offer)
    {
        // Type 2 plays the video, whereas GameUI.AdopReward passes type 1 to get one ready.
        var video = new AdopRewardNACommand
        {
            ZoneId = offer.ZoneId, Type = 2, LogId = $"{Config.AddLogId}", UserAccessToken = Config.CurrentUser.accessToken, Url = Config.AuthServerApiUrl,
            ServerId = Config.SelectedServerId, AccountHeroId = Hero.CharacterAccountId,
        };
        video.Run(() =>
        {
            // There are three ways out. A command that failed is logged; one that ran but wasn't
            // watched to the end stops silently, so no progress is made; only a complete one is
            // reported to the server.
            if (!video.IsOK) Log.Error($"{video.Command}: {video.Result}");
            else if (video.Response is { IsOK: true, IsComplete: true }) SendAdvertisementComplete(offer.ContentId);
        });
    }

    public void SendAdvertisementComplete(int contentId) => SendGenericCommand(new AdvertisementCompleteCommandBody { contentId = contentId });

    public void ResponseAdvertisementComplete(AdvertisementCompleteResponseBody body)
    {
        int contentId = Request<AdvertisementCompleteCommandBody>().contentId;
        // The reply gives a time span, while the progress keeps a moment on the real-time clock:
        // with the clock at 100 and 30 left, 130 is stored, and the next video is due once the
        // clock gets there.
        var progress = ProgressOf(contentId);
        (progress.RemainingTime, progress.ProgressCount) = (Clock.RealNow + body.remainingTime, body.progressCount);
        // Elsewhere the claim is sent by itself when the count reaches the target: with a target
        // of 3, counts 1 and 2 send nothing and 3 claims. A place that isn't in the list compares
        // with null, which is false, so nothing is claimed.
        if (contentId is VideoPlace.Assignments or VideoPlace.Dungeons) Ui.CompleteAdmobVideo(contentId);
        else if (body.progressCount >= Config.AdvertisementList.Find(contentId)?.TargetCount) SendAdvertisementRewardReceive(contentId);
    }

    static AccountHeroAdvertisement ProgressOf(int contentId)
    {
        // Unlike Advertisement.ProgressOf, this never returns null: a missing entry is added with
        // zero counts and no wait. The object returned is the one in the list, so what the callers
        // set on it is kept.
        if (Advertisement.ProgressOf(contentId) is not { } known) Config.AccountHeroAdvertisementList.Add(known = new(contentId, ServerNow, 0, 0, 0));
        return known;
    }

    public void SendAdvertisementRewardReceive(int contentId) => SendGenericCommand(new AdvertisementRewardReceiveCommandBody { contentId = contentId });

    public void ResponseAdvertisementRewardReceive(AdvertisementRewardReceiveResponseBody body)
    {
        int contentId = Request<AdvertisementRewardReceiveCommandBody>().contentId;
        // RemainingTime is left alone, so a wait that began with the last video goes on after the
        // claim.
        var progress = ProgressOf(contentId);
        (progress.RewardDate, progress.RewardCount, progress.ProgressCount) = (body.rewardDate, body.rewardCount, body.progressCount);
        // The training fields of the body are read only when the claim was for training; for other
        // places they are ignored.
        if (contentId == VideoPlace.Training)
        {
            Config.ActualTraining.SetRemainTime(body.actualTrainingRemainingTime);
            Config.ActualTraining.ActualTrainingTurn = body.actualTrainingTurn;
        }
        // A second copy of the reward count, which is why ForgetVideos has to reset it along with
        // the list.
        if (contentId == VideoPlace.FieldOfHonor) Config.FOH.AddChallengeCount = body.rewardCount;
        Hero.Fp = body.fp;
        Hero.MyAccountHero?.UpdateHeroFP(body.fp);
        Ui.HeroCorner.SetFP();
        // Comes last, because the windows are refreshed from the state that was set above.
        Ui.ResponseAdvertisementRewardReceive(contentId);
    }

    /// <summary>
    /// The event's body isn't read: its arrival alone clears the progress of all places.
    /// </summary>
    public static void EventAdvertisementPlayUpdate(SEBAdvertisementPlayUpdatedEventBody body) => ForgetVideos();

    /// <summary>A new day: every offer is as if it had never been watched.</summary>
    internal static void ForgetVideos()
    {
        // Emptying the list is enough, since a missing entry counts as never watched and
        // ProgressOf adds a new one when needed. The counters on the next line are kept apart from
        // the list and have to be zeroed themselves.
        Config.AccountHeroAdvertisementList?.Clear();
        Config.FreePetPickAdvertisementCount = Config.FreeItemPickAdvertisementCount = Config.FOH.AddChallengeCount = 0;
    }

    public void OpenFyberOfferWall()
    {
        var wall = new FyberOfferWallNACommand();
        wall.Run(() =>
        {
            // IsOK without IsAllOK means that the command ran but its response failed, so the
            // alert then traces the response instead of the command.
            if (wall.IsAllOK) return;
            Log.Error(wall.Trace());
            Ui.Alert(wall.IsOK ? wall.TraceResponse() : wall.Trace(), "Close", App.Current.Quit);
        });
    }

    // --- Called by name only ---

    /// <summary>As <see cref="AdopReward"/>, with a video of another network.</summary>
    public void AdmobVidioReward(int contentId)
    {
        // Sends the log id that the last ResponseAdvertisementStart stored, so a start has to have
        // been answered first. It ends in the same SendAdvertisementComplete as the other network.
        var video = new AdmobVidioRewardNACommand
        {
            LogId = $"{Config.AddLogId}", UserAccessToken = Config.CurrentUser.accessToken, Url = Config.AuthServerApiUrl,
            ServerId = Config.SelectedServerId, AccountHeroId = Hero.CharacterAccountId,
        };
        video.Run(() =>
        {
            if (video.IsAllOK) SendAdvertisementComplete(contentId);
            else Log.Error(video.Trace());
        });
    }

    public void SendAdvertisementCancel(Guid gLogId) => SendGenericCommand(new AdvertisementCancelCommandBody { logId = gLogId });
}

sealed class AdvertisementStartHandler(GameUIController ui)
    : ReplyHandler<AdvertisementStartResponseBody>(ui.ResponseAdvertisementStart, refused: Toasts((101, "A25_TXT_062")));

sealed class AdvertisementCompleteHandler(GameUIController ui) : ReplyHandler<AdvertisementCompleteResponseBody>(ui.ResponseAdvertisementComplete);

sealed class AdvertisementRewardReceiveHandler(GameUIController ui)
    : ReplyHandler<AdvertisementRewardReceiveResponseBody>(ui.ResponseAdvertisementRewardReceive);

/// <summary>A video that was given up has changed nothing.</summary>
sealed class AdvertisementCancelHandler : ReplyHandler<AdvertisementCancelResponseBody>
{
    public AdvertisementCancelHandler(GameUIController _) : base(static () => { }) { }
}

sealed class AdvertisementPlayUpdatedEventHandler : ServerEventHandler<SEBAdvertisementPlayUpdatedEventBody>
{
    public AdvertisementPlayUpdatedEventHandler(GameUIController _) : base(GameUIController.EventAdvertisementPlayUpdate) { }
}
