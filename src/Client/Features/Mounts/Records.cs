namespace Zererizoz.Client;

public partial class MountAdditionalEnchant;
public partial class MountBreath;
public partial class MountBreathEnchantSet;
public partial class MountTier;
public partial class MountTierLevel;
