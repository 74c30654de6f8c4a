namespace Zererizoz.Client;

/// <summary>The hero has entered a scene. A refusal ends play: the player has to sign in again.</summary>
sealed class EnterTownHandler(InGameController scene) : ReplyHandler<HeroLoginResponseBody>(
    login => new HeroLoginLoad(login, scene).Run(),
    refused: _ => GameUI.Inst.Alert(Config.Dic["A01_TXT_072"], Config.Dic["A04_BTN_016"], GameUI.Inst.GotoLogin));
