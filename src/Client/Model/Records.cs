namespace Zererizoz.Client;

public partial class Attr;
public partial class BaseBuff;
public partial class CharacterLevel;
public partial class DefaultCharacter;
public partial class FullMoonBuff;
public partial class MoneyBuff;
public partial class StatWeightingFactor;
