namespace Zererizoz.Client;

public partial class CharacterLevel;
public partial class DefaultCharacter;
public partial class MoneyBuff;
public partial class StatWeightingFactor;
