namespace Zererizoz.Client;

/// <summary>The selected hero's guild, or another one that he looks at.</summary>
public partial class Guild(string guildId)
{
    public string GuildId { get; set; } = guildId; // as text with small letters
    public string Name { get; set; }
    public int Level { get; set; }
    public int MasterId { get; set; }
    public string MasterName { get; set; }
    public int MemberCount { get; set; }
    public long Gold { get; set; }
    public int Water { get; set; }
    public string Message { get; set; }
    public int GuildMemberGrade { get; set; } // the hero's own; 0 as long as it isn't known
    public bool GuildAutoJoin { get; set; }
    public List<GuildMember> GuildMemberList { get; set; } = [];
    public bool IsDisbanding { get; set; }
    public float DisbandRemainingTime { get; set; } // when it ends, by the real clock

    /// <summary>The hero's own points. Null until the server has told them: whoever is let in later, or accepts an invitation, doesn't hear of them.</summary>
    public int? KnownPoints { get; private set; }

    public int GuildPoint { get => KnownPoints ?? 0; set => KnownPoints = value; }

    /// <summary>As long as the points aren't known, the server decides.</summary>
    public bool Affords(int price) => !(KnownPoints < price);

    public void Pay(int price) => KnownPoints -= price;

    public static string GetGradeName(int grade) => grade switch
    {
        GuildGrade.Master => Say("A27_BTN_038"),
        GuildGrade.Officer => Say("A27_BTN_039"),
        GuildGrade.Plain => Say("A27_BTN_040"),
        _ => "",
    };

    /// <returns>null if the list has no such member.</returns>
    public GuildMember GetMember(int accountHeroId) => GuildMemberList.Find(member => member.AccountHeroId == accountHeroId);

    public void DisbandIn(float seconds) => (IsDisbanding, DisbandRemainingTime) = (true, Clock.RealNow + seconds);

    /// <summary>Keeps the list, the master's name and the hero's own grade in step.</summary>
    public void SetGrade(int accountHeroId, int grade)
    {
        var member = GetMember(accountHeroId);
        bool isOwn = accountHeroId == Hero.CharacterAccountId;
        member?.SetGrade(grade);
        if (isOwn) GuildMemberGrade = grade;
        if (grade == GuildGrade.Master) (MasterId, MasterName) = (accountHeroId, isOwn ? Hero.Name : member?.Name);
    }

    // --- Called by name only ---

    public long BattlePower { get; set; }
}
