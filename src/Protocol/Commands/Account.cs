/*
 * Carries the session and account calls: login, the choice and logout of a hero, withdrawal, ping
 * figures and a review. Each request is a CommandBody paired with a ResponseBody of the same stem.
 * Only the replies to GetTime and MyAccountHeroInfo have fields; the others say no more than that
 * the command was answered, so the client must remember what it asked for.
 */
namespace Zererizoz.Protocol;

public sealed partial class TestCommandBody : CommandBody;
public sealed partial class TestResponseBody : ResponseBody;

public sealed partial class GetTimeCommandBody : CommandBody;
public sealed partial class GetTimeResponseBody : ResponseBody
{
    public DateTime time; // the server's clock
}

public sealed partial class LoginCommandBody : CommandBody
{
    public string accessToken; // given out by the game server's web login
}

public sealed partial class LoginResponseBody : ResponseBody;

public sealed partial class ChangeHeroCommandBody : CommandBody
{
    public int targetAccountHeroId;
}

public sealed partial class ChangeHeroResponseBody : ResponseBody;

public sealed partial class MyAccountHeroInfoCommandBody : CommandBody
{
    public int accountHeroId;
}

public sealed partial class MyAccountHeroInfoResponseBody : ResponseBody
{
    public int continentId;
}

public sealed partial class HeroLogoutCommandBody : CommandBody;
public sealed partial class HeroLogoutResponseBody : ResponseBody;

public sealed partial class UserWithdrawalCheckCommandBody : CommandBody;
public sealed partial class UserWithdrawalCheckResponseBody : ResponseBody;

public sealed partial class UserWithdrawCommandBody : CommandBody;
public sealed partial class UserWithdrawResponseBody : ResponseBody;

public sealed partial class PingLogAddCommandBody : CommandBody
{
    public int pingMin;
    public int pingMax;
    /// <summary>
    /// A float, unlike the two bounds, because a mean of whole numbers need not be whole: 20 and 25
    /// give 22.5.
    /// </summary>
    public float pingAvg;
}

public sealed partial class PingLogAddResponseBody : ResponseBody;

public sealed partial class ReviewRegisterCommandBody : CommandBody
{
    public int satisfaction; // 1 to 5
}

public sealed partial class ReviewRegisterResponseBody : ResponseBody;
