namespace Zererizoz.Client;

public partial class Party
{
    public List<PartyMember> PartyMemberList { get; set; }
}

public partial class PartyMember
{
    public int AccountHeroId { get; set; }
}
