namespace Zererizoz.Client;

// What the realtime server tells the start scene.

sealed class LoginHandler(IntroController start) : ReplyHandler<LoginResponseBody>(start.ResponseLoginHandler, refused: start.OnLoginRefused);

sealed class ChangeHeroHandler(IntroController start) : ReplyHandler<ChangeHeroResponseBody>(start.SendMyAccountHeroInfo, refused: start.OnEntryRefused);

sealed class MyAccountHeroInfoHandler(IntroController start)
    : ReplyHandler<MyAccountHeroInfoResponseBody>(start.OnWhereabouts, refused: start.OnEntryRefused);

sealed class LoginDuplicatedEventHandler(IntroController start) : ServerEventHandler<SEBUserLoginDuplicatedEventBody>(_ => start.EventLoginDuplicatedEvent());
