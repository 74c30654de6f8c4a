namespace Zererizoz.Client;

/// <summary>The hero has entered play, at first or after a lost link. A refusal ends play: the player has to sign in again.</summary>
sealed class EnterTownHandler(InGameController scene) : ReplyHandler<HeroLoginResponseBody>(
    login => new HeroLoginLoad(login, scene).Run(), refused: code => GameUI.Inst._controller.EndLogin(code));

sealed class MoneyBuffUseHandler(GameUIController ui) : ReplyHandler<MoneyBuffUseResponseBody>(ui.ResponseMoneyBuffUse);

/// <summary>Another hero, as the player asked to see it.</summary>
sealed class AccountHeroInfoHandler(GameUIController ui) : ReplyHandler<AccountHeroInfoResponseBody>(
    ui.ResponseAccountHeroInfo, refused: Only(ui.NotFoundCharacter, 101), log: "GameUIController");
