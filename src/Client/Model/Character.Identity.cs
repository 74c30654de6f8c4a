namespace Zererizoz.Client;

// Who the hero is.
public partial class Character
{
    public int CharacterAccountId { get; set; }
    public int CharacterId { get; set; }
    public int FaceId { get; set; }
    public string Name { get; set; }
    public bool IsGM { get; set; }
    public AccountHero MyAccountHero { get; set; }
    public int PlaceId { get; set; }
}
