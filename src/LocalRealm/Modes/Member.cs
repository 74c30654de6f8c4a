namespace Zererizoz.LocalRealm;

/// <summary>How a run has ended for somebody.</summary>
public enum Outcome { Won, Lost, GaveUp }

/// <summary>A hero's part in a <see cref="LocalRealm.Run"/>, from his entry until he leaves. The run keeps it for its ranks.</summary>
sealed class Member
{
    readonly Run run;
    readonly Person person;

    /// <param name="before">his part until his link broke, with which he goes on; null if he hasn't been away.</param>
    public Member(Run run, Person person, Member before = null)
    {
        (this.run, this.person, Player) = (run, person, person.Player);
        if (before == null) return;
        (IsCounted, Points, ScoredAt) = (before.IsCounted, before.Points, before.ScoredAt);
        if (IsCounted) GiveBack = before.GiveBack; // else he has got it back, and has paid anew
        Bought = before.Bought;
        (MonsterKills, HeroKills, Deaths, Damage) = (before.MonsterKills, before.HeroKills, before.Deaths, before.Damage);
    }

    public Run Run => run;
    public Person Person => person;
    public Hero Hero => person.Hero;

    /// <summary>Who plays him here, or did so until he left; null for a resident.</summary>
    public Player Player { get; }

    public bool IsResident => person.IsResident;

    public bool IsPresent => person.Member == this;

    /// <summary>Heroes of different sides are foes: a team, a guild's number, or the hero's own id where all fight all.</summary>
    public int Side { get; set; }

    public int MonsterKills { get; set; }
    public int HeroKills { get; set; }
    public int Deaths { get; set; }

    /// <summary>The HP that monsters have lost to him.</summary>
    public long Damage { get; set; }

    public int Points { get; private set; }
    public DateTimeOffset ScoredAt { get; private set; }

    /// <summary>Null as long as he plays.</summary>
    public Outcome? Outcome { get; set; }

    /// <summary>Null unless he has won reward cards.</summary>
    public Cards Cards { get; set; }

    /// <summary>When he is sent out after the end, by the world's time.</summary>
    public double LeavesAt { get; set; } = double.MaxValue;

    /// <summary>He has been in while the run was played, which is counted once.</summary>
    public bool IsCounted { get; set; }

    /// <summary>Gives back what his entry has cost; null if it was free.</summary>
    public Action GiveBack { get; set; }

    /// <summary>What he had left when he left; null until then.</summary>
    public int? Hp { get; set; }

    /// <summary>How much of the run was done when he left, from 0 to 1. Who gives up is paid for no more of it.</summary>
    public double Done { get; set; }

    /// <summary>He lay on the ground when he left.</summary>
    public bool HasFallen => Hp <= 0;

    /// <summary>He lay on the ground in the field when he set out, and will lie there again.</summary>
    public bool LiesInField { get; init; }

    /// <summary>What he has bought for his stay here, and had when his link broke. He gets it again or is paid for it, and never both.</summary>
    public Boon[] Boons { get; set; } = [];

    /// <summary>All blessings that he has paid for here, also those that are over.</summary>
    public List<Boon> Bought { get; } = [];

    /// <summary>How often he has got up here, once he has left.</summary>
    public int Revivals => Deaths - (HasFallen ? 1 : 0);

    public void Score(int points) => (Points, ScoredAt) = (Points + points, run.Realm.Now);

    /// <summary>The hero as his own player gets him.</summary>
    public PDAccountHero Own => HeroForms.Own(run.Realm.Data, Hero);

    /// <summary>What waits until his client has loaded the scene; null unless it is loading.</summary>
    List<SEBServerEventBody> held;

    public bool IsLoading => held != null;

    public void HoldNews() => held ??= [];

    /// <param name="story">what he has missed, which comes first.</param>
    public void TellAtLast(IEnumerable<SEBServerEventBody> story)
    {
        SEBServerEventBody[] all = [.. story, .. held];
        held = null;
        foreach (var news in all) Send(news);
    }

    /// <summary>Residents, and those who have left, hear nothing.</summary>
    public void Send(SEBServerEventBody news)
    {
        if (held != null) held.Add(news);
        else if (IsPresent) Player?.Send(news);
    }

    /// <summary>Experience, and gold that is bound to him.</summary>
    public void Reward(long exp, long gold = 0)
    {
        Hero.Gain(run.Realm.Data, exp);
        Hero.Earn(Currency.Gold, gold);
    }
}
