namespace Zererizoz.Client;

/// <summary>The selected hero's guild.</summary>
public partial class Guild(string guildId)
{
    public string GuildId { get; } = guildId; // as text with small letters
    public string Name { get; set; }
    public List<GuildMember> GuildMemberList { get; set; } // none as long as it isn't known
    public int GuildPoint { get; set; } // the hero's own
    public int GuildMemberGrade { get; set; } // the hero's own: 1 the master, 2, 3; 0 as long as it isn't known
}
