namespace Zererizoz.LocalRealm;

[Saved("Drill")]
sealed class Drill
{
    /// <summary>Null while the hero doesn't train.</summary>
    public DateTimeOffset? Since { get; set; }

    /// <summary>The seconds gathered before <see cref="Since"/>, and not claimed yet.</summary>
    public int Seconds { get; set; }
}

/// <summary>Training by the clock, also while the player is away. Its time turns into experience and star essence when he claims it.</summary>
sealed class OfflineTraining : Feature
{
    const int NotNow = 1, TooPoor = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<StartTrainingCommandBody, StartTrainingResponseBody>(
            (player, _) => Switch(player.Hero, isOn: true) ? new StartTrainingResponseBody() : NotNow);
        commands.Play<EndTrainingCommandBody, EndTrainingResponseBody>(
            (player, _) => Switch(player.Hero, isOn: false) ? new EndTrainingResponseBody() : NotNow);
        commands.Play<ReceiveTrainingExpCommandBody, ReceiveTrainingExpResponseBody>((player, _) =>
            Claim(player.Hero, 1, own => new ReceiveTrainingExpResponseBody { accountHero = own }));
        commands.Play<ReceiveTrainingExp2xCommandBody, ReceiveTrainingExp2xResponseBody>((player, _) =>
            Claim(player.Hero, 2, own => new ReceiveTrainingExp2xResponseBody { accountHero = own }));
        commands.Play<ReceiveTrainingExp4xCommandBody, ReceiveTrainingExp4xResponseBody>((player, _) =>
            Claim(player.Hero, 4, own => new ReceiveTrainingExp4xResponseBody { accountHero = own, dia = player.Hero.Self.dia }));
    }

    public override void Outfit(Hero veteran) => veteran.Of<Drill>().Seconds = Rules.trainingTimeMaxAmount / 4;

    /// <summary>Clients take it that their hero trains until they are told otherwise.</summary>
    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        entry.trainingTime = SecondsOf(player.Hero);
        if (player.Hero.Of<Drill>().Since == null) player.Send(new SEBTrainingEndEventBody());
    }

    int SecondsOf(Hero hero)
    {
        var drill = hero.Of<Drill>();
        return (int)Math.Min(drill.Seconds + Math.Max((Realm.Now - drill.Since)?.TotalSeconds ?? 0, 0), Rules.trainingTimeMaxAmount);
    }

    /// <returns>false if it is so already.</returns>
    bool Switch(Hero hero, bool isOn)
    {
        var drill = hero.Of<Drill>();
        if (isOn == (drill.Since != null)) return false;
        (drill.Seconds, drill.Since) = (SecondsOf(hero), isOn ? Realm.Now : null);
        return true;
    }

    Reply<TReply> Claim<TReply>(Hero hero, int times, Func<PDAccountHero, TReply> reply) where TReply : ResponseBody
    {
        var (drill, rates, vip) = (hero.Of<Drill>(), Realm.Data.TraditionOf(hero.Self), Realm.VipOf(hero));
        int seconds = SecondsOf(hero);
        long exp = (long)(seconds / rates.trainingRewardExpInterval) * rates.trainingRewardExp * times;
        if (exp == 0 || times == 2 && !vip.training2xExpEnabled || times == 4 && !vip.training4xExpEnabled) return NotNow;
        var deal = new Deal(hero)
            .Pay(Currency.Gold, times == 2 ? seconds / Rules.training2xExpInterval * Rules.training2xExpGold : 0, Purse.Bound)
            .Pay(Currency.Dia, times == 4 ? (int)MathF.Ceiling((float)seconds / Rules.training4xExpInterval * Rules.training4xExpUnOwnDia) : 0, Purse.Tradeable)
            .Give(Currency.StarEssence, (long)(seconds / rates.trainingRewardStarEssenseInterval) * rates.trainingRewardStarEssense * times);
        if (deal.Close() != null) return TooPoor;
        hero.Gain(Realm.Data, exp);
        (drill.Seconds, drill.Since) = (0, drill.Since == null ? null : Realm.Now);
        return reply(HeroForms.Own(Realm.Data, hero));
    }
}
