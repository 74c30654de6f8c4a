namespace Zererizoz.Client;

/// <summary>Lets the bottom menu's buttons jump in and out.</summary>
public sealed partial class BottomMenuAnimController : Behaviour;
