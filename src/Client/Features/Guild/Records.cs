namespace Zererizoz.Client;

public partial class GuildMember
{
    public int AccountHeroId { get; set; }
    public int Grade { get; set; }
}
