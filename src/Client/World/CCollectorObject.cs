namespace Zererizoz.Client;

/// <summary>What heroes collect smoke with in the mine.</summary>
public partial class CCollectorObject : Behaviour;
