namespace Zererizoz.LocalRealm;

/// <summary>On how many days a hero has been in play.</summary>
[Saved("LoginDays")]
sealed class LoginDays
{
    public DateTime Last { get; set; }
    public int InARow { get; set; }
    public int InAll { get; set; }

    /// <summary>Counts a day, unless it is counted already.</summary>
    public LoginDays On(DateTime today)
    {
        if (today > Last) (InARow, InAll, Last) = (Last == today.AddDays(-1) ? InARow + 1 : 1, InAll + 1, today);
        return this;
    }
}

sealed class Logins : Feature
{
    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var days = player.Hero.Of<LoginDays>().On(Today);
        (entry.continuationLoginCount, entry.accumulateLoginCount) = (days.InARow, days.InAll);
    }

    public override void OnMidnight(Player player) => player.Hero.Of<LoginDays>().On(Today);
}
