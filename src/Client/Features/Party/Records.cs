using System.Numerics;

namespace Zererizoz.Client;

public partial class Party
{
    public List<PartyMember> PartyMemberList { get; set; }
}

public partial class PartyMember
{
    public int AccountHeroId { get; set; }
    public string Name { get; set; }
    public bool IsSamePlace { get; set; } // as the own hero
    public Vector3 position { get; set; }
}
