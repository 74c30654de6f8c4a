namespace Zererizoz.LocalRealm;

/// <summary>From signing in at the realtime server to standing in the world, and back.</summary>
sealed class Entry : Feature
{
    public override void Add(RealtimeCommands commands)
    {
        commands.Play<LoginCommandBody, LoginResponseBody>(Login, Standing.Connected);
        commands.Play<ChangeHeroCommandBody, ChangeHeroResponseBody>(ChangeHero, Standing.SignedIn);
        commands.Play<MyAccountHeroInfoCommandBody, MyAccountHeroInfoResponseBody>(Whereabouts);
        commands.Play<HeroLoginCommandBody, HeroLoginResponseBody>((player, _) => Realm.Describe(player));
        commands.Play<HeroLogoutCommandBody, HeroLogoutResponseBody>(Logout);
        commands.Play<GetTimeCommandBody, GetTimeResponseBody>(GetTime, Standing.Connected);
        commands.Play<UserWithdrawalCheckCommandBody, UserWithdrawalCheckResponseBody>(CheckWithdrawal, Standing.SignedIn);
        commands.Play<UserWithdrawCommandBody, UserWithdrawResponseBody>(Withdraw, Standing.SignedIn);
    }

    Reply<LoginResponseBody> Login(Player player, LoginCommandBody command)
    {
        if (Realm.Accounts.SignedIn(command.accessToken) is not { } account) return Refused;
        player.SignIn(account);
        return new LoginResponseBody();
    }

    static Reply<ChangeHeroResponseBody> ChangeHero(Player player, ChangeHeroCommandBody command)
    {
        var hero = player.Account.Heroes.Find(hero => hero.Id == command.targetAccountHeroId);
        if (hero == null) return Refused;
        player.Play(hero);
        player.Account.LastHeroId = hero.Id;
        return new ChangeHeroResponseBody();
    }

    static Reply<MyAccountHeroInfoResponseBody> Whereabouts(Player player, MyAccountHeroInfoCommandBody command) =>
        new MyAccountHeroInfoResponseBody { continentId = player.Hero.ContinentId };

    static Reply<HeroLogoutResponseBody> Logout(Player player, HeroLogoutCommandBody command)
    {
        player.Play(null);
        return new HeroLogoutResponseBody();
    }

    Reply<GetTimeResponseBody> GetTime(Player player, GetTimeCommandBody command) =>
        new GetTimeResponseBody { time = Realm.Now.DateTime };

    static Reply<UserWithdrawalCheckResponseBody> CheckWithdrawal(Player player, UserWithdrawalCheckCommandBody command) =>
        new UserWithdrawalCheckResponseBody();

    Reply<UserWithdrawResponseBody> Withdraw(Player player, UserWithdrawCommandBody command)
    {
        var account = player.Account;
        player.Leave();
        account.Heroes.ForEach(hero => Realm.World.ForgetWaysBack(hero));
        Realm.Accounts.Delete(account);
        return new UserWithdrawResponseBody();
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => snapshot.accountHero = hero.Self;

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var hero = player.Hero;
        var self = hero.Self;
        (entry.continentId, entry.date) = (hero.ContinentId, Today);
        (entry.vipLevel, entry.fp, entry.pkPoint) = (self.vipLevel, self.fp, self.pkPoint);
        (entry.dia, entry.totalPurchasedDia, entry.heart) = (self.dia, self.totalPurchasedDia, self.heart);
        entry.myAccountHero = HeroForms.Own(Realm.Data, hero);
    }
}
