namespace Zererizoz.Client;

/// <summary>The hero has entered play, at first or after a lost link. Without his state play ends: the player has to sign in again.</summary>
sealed class EnterTownHandler(InGameController scene) : AnyReplyHandler<HeroLoginResponseBody>(
    login => new HeroLoginLoad(login, scene).Run(), withoutBody: code => Requests.EndLogin(code));

sealed class MoneyBuffUseHandler(GameUIController ui) : ReplyHandler<MoneyBuffUseResponseBody>(ui.ResponseMoneyBuffUse);

/// <summary>Another hero, as the player asked to see it.</summary>
sealed class AccountHeroInfoHandler(GameUIController ui) : ReplyHandler<AccountHeroInfoResponseBody>(
    ui.ResponseAccountHeroInfo, refused: Only(ui.NotFoundCharacter, 101), log: "GameUIController");
