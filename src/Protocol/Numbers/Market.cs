namespace Zererizoz.Protocol;

/// <summary>The kinds of goods, as the market's listings and its log number them. A request to list something has numbers of its own.</summary>
public enum ProductType { Gear = 1, Item, Gold, Pet }

/// <summary>What a buyer pays with.</summary>
public enum WealthType { Dia = 1, Gold }
