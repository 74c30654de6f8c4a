namespace Zererizoz.Client;

public partial class HeroGearRune;
