namespace Zererizoz.Protocol;

/// <summary>Where gear is worn. The twelfth slot has no name.</summary>
public enum EnGearSlot { Necklace = 1, EarringL, EarringR, RingL, RingR, Weapon, Shield, Helmet, Suit, Gauntlet, Boots }
