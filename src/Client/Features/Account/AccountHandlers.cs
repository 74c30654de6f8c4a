namespace Zererizoz.Client;

sealed class UserWithdrawalCheckHandler(GameUIController ui) : ReplyHandler<UserWithdrawalCheckResponseBody>(
    () => ui.ResponseUserWithdrawalCheck(0), refused: ui.ResponseUserWithdrawalCheck);

sealed class UserWithdrawHandler(GameUIController ui) : ReplyHandler<UserWithdrawResponseBody>(ui.ResponseUserWithdraw);

sealed class UserLoginDuplicatedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBUserLoginDuplicatedEventBody>(_ => ui.EventLoginDuplicatedEvent());

sealed class GamePreferencesSettingHandler(GameUIController ui) : ReplyHandler<GamePreferencesSettingResponseBody>(ui.ResponseGamePreferencesSetting);

/// <summary>The server has counted the opinion; there is nothing to show.</summary>
sealed class ReviewRegisterHandler : ReplyHandler<ReviewRegisterResponseBody>
{
    public ReviewRegisterHandler(GameUIController _) : base(static () => { }, refused: TellWhy) { }

    static void TellWhy(int code)
    {
        if (code == 101) Log.Info("이미 리뷰에 참여하셨습니다.");
        if (code == 102) Log.Info("리뷰를 남길 수 있는 레벨이 아닙니다.");
    }
}
