namespace Zererizoz.Client;

/// <summary>Controls a scene: the messages of the realtime link reach the scene through it.</summary>
public partial class ViewController;

/// <summary>Stands in every scene and makes its controller.</summary>
public partial class View : Behaviour;
